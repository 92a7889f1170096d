// Of a town that stands still, only what changes is painted again. Nobody may see that.
#include "driver/Builder.h"
#include "engine/draw/OffscreenContext.h"
#include "engine/draw/Painter.h"
#include "map/MainLayer.h"
#include "support/GameFixture.h"
#include "support/engine/Colors.h"
#include "town/ItemNames.h"
#include "ui/UILayer.h"

using namespace engine;
using namespace items;

namespace {

constexpr int roundedApart = 4;  // by GL: newer software ones draw a part of a quad not quite as the whole

// Paints each frame twice: where it has changed, and whole.
class Twins : public Display {
public:
    bool live() const override { return true; }

    void show(const DrawList& list) override {
        const Pixels inParts = read(list);
        whole_.forgetFrame();
        whole_.paint(list, Pages::Fill::exact);
        ++frames;
        mostDistance = std::max(mostDistance, distance(inParts, whole_.read()));
    }

    Pixels read(const DrawList& list) override {
        inParts_.paint(list, Pages::Fill::exact);
        return inParts_.read();
    }

    int frames = 0, mostDistance = 0;

private:
    OffscreenContext context_;
    Painter inParts_, whole_;
};

using Repainting = GameFixture;

TEST_F(Repainting, FramesPaintedInPartsLookLikeWholeOnes) {
    launchTown();
    play("area 1; fill");
    makeRoomFor({snowCannon, blueHydrangeaBush});  // they bring the buttons for snow and rain
    hud().mainLayer->changeArea();
    play("wait 5");
    session->display = nullptr;
    session->display = std::make_unique<Twins>();
    auto& twins = static_cast<Twins&>(*session->display);
    for (const char* script :
         {"wait 1.5", "drag 300 300 700 400 0.3; wait 0.5", "wheel 568 320 4; wait 0.7",
          "tap btn_snow_off.png; tap btn_rain_off.png; wait 1", "tap btn_achievement.png; wait 0.8",
          "tap btn_close.png; wait 0.8", "night 1; wait 1", "wheel 568 320 9; wait 0.7"}) {
        twins.frames = twins.mostDistance = 0;
        play(script);
        EXPECT_GT(twins.frames, 20) << script;
        EXPECT_LE(twins.mostDistance, roundedApart) << script;
    }
}

}  // namespace
