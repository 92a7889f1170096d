// The catalogue over the fullest town, with all that can be owned in its lists.
#include "GameRig.h"
#include "Measure.h"
#include "Screens.h"
#include "catalogue/MenuLayer.h"
#include "driver/Owning.h"
#include "missions/Collection.h"
#include "ui/UILayer.h"

using namespace engine;

namespace {

// Quick flicks from right to left, each with the glide after it.
std::vector<double> framesOfScrolling(GameRig& rig) {
    constexpr int flicks = 6, framesOfFlick = 15, framesOfGlide = 20;
    constexpr Vec2 from{900, 300}, way{-600, 0};
    std::vector<double> times;
    // Times the step alone; the events are sent outside the clock.
    const auto frame = [&] { times.push_back(millisecondsOf([&] { rig.step(); })); };
    for (int flick = 0; flick < flicks; ++flick) {
        rig.send({Event::Kind::down, 0, from});
        for (int i = 1; i <= framesOfFlick; ++i) {
            // The finger moves in equal parts: at i = 3 it is at x = 900 - 120 = 780, and at i =
            // 15 it reaches 300, where it is lifted. Six flicks of 15 + 20 frames give 210 times.
            rig.send({Event::Kind::move, 0, from + way * (float(i) / framesOfFlick)});
            frame();
        }
        rig.send({Event::Kind::up, 0, from + way});
        for (int i = 0; i < framesOfGlide; ++i) frame();
    }
    return times;
}

}  // namespace

void browseCatalogue(GameRig& rig, const Timing& timed) {
    ownEverything();
    rig.play("wait 1");
    MenuLayer menu;
    Node& hud = rig.hud();
    // An interval of 0 runs the menu's work in every step, as the menu is no node of the tree
    // itself.
    Timer ticker = hud.every(0, [&](float dt) { menu.process(dt); });
    const auto measure = [&](const std::string& list, const std::function<void()>& open) {
        // Opening comes first because the scrolling below needs the list it leaves open.
        timed(list + ", worst frame of opening", rig.worstFrameOfOpening(open));
        const std::vector<double> times = framesOfScrolling(rig);
        timed(list + ", median frame of scrolling", medianOf(times));
        timed(list + ", worst frame of scrolling", std::ranges::max(times));
    };

    measure("catalogue of shops", [&] { menu.createMenu(BuildMenu::shops, hud, false); });
    menu.closeMenu();
    measure("catalogue of materials", [&] { menu.createMenu(BuildMenu::materials, hud, false); });
    // The next two lists are reached by tapping buttons in the open catalogue of materials, so
    // they have to stay in this order and before `closeMenu`.
    measure("catalogue of public property", [&] { rig.play("tap btn_public_property_off.png"); });
    measure("the same as thumbnails", [&] { rig.play("tap btn_thumbnail_off.png"); });
    menu.closeMenu();
    // The timer's function refers to the local `menu` and must stop before that goes away, since
    // the rig lives on in the caller.
    hud.cancel(ticker);
}

void benchCatalogue() {
    GameRig rig;
    rig.enterFullTown();
    browseCatalogue(rig, reportMilliseconds);
}
