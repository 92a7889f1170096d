/*
 * Places the pearl shells on the map and lets the player harvest them. Each shell keeps asking
 * GameManager whether its spot has a pearl, and then changes to the full look with buttons over
 * pearl and shell. A tap collects the pearl, puts the shell back to sleep and shows the number
 * found, after which the asking goes on. pearlReady_ tells which of the two looks is on.
 */
#include "map/gimmicks/PearlShells.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "kit/Dialogs.h"
#include "kit/MoneyRow.h"
#include "kit/Motions.h"
#include "map/AreaMap.h"
#include "platform/CommonFunction.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr NumberStrip pearlCountStrip{"UI/num/num_perl.png", {20, 27}, '.'};
constexpr int mirroredShells[] = {1, 4, 7};
constexpr Vec2 pearlPlace{30, 60};

Action twoFrames(std::string_view pattern) { return forever(numberedFrames(pattern, 1, 2, 0.3)); }

void showLook(Sprite& shell, std::string_view pattern) {
    shell.stopAll();
    // The pearl and the buttons are children of the shell and have to go with the old look, so
    // whatever should stay must be added after this call.
    shell.clear();
    shell.setFrame(fillIn(pattern, 1));
    shell.run(twoFrames(pattern));
}

class PearlShell : public Sprite {
public:
    bool init(AreaMap& map, int spot) {
        map_ = &map;
        spot_ = spot;
        setScale(2);
        mirrored = isIn(spot, mirroredShells);
        showLook(*this, "shellfish_sleep_%02d.png");
        // Asked at once as well, so a shell that is already full does not first appear asleep.
        checkPearlCount();
        every(0, [this](float) { checkPearlCount(); });
        return true;
    }

private:
    void checkPearlCount() {
        // pearlReady_ stops the repeated checks from adding another pearl and more buttons to a
        // full shell.
        if (pearlReady_ || !GameManager::get().canGetPearl(spot_)) return;
        pearlReady_ = true;
        Sprite* pearl = showFullShell(*this);
        coverWithButton(*pearl, "peral_01.png");
        coverWithButton(*this, "shellfish_harvestable_01.png");
    }

    void coverWithButton(Node& node, std::string_view picture) {
        node.add(makeButton(picture, [this] { pearlBtnCallback(); }), node.middle())->opacity = 0;
    }

    void pearlBtnCallback() {
        GameManager& game = GameManager::get();
        // Two buttons lead here, so the pearl is checked again before it is paid.
        if (!game.canGetPearl(spot_)) return;
        AudioManager::get().playSfx("PEARL_SEF");
        const int found = game.getPearl(spot_);
        pearlReady_ = false;
        showLook(*this, "shellfish_sleep_%02d.png");

        Sprite* pearl = add(Sprite::frame("peral_01.png"), pearlPlace + Vec2{0, 3});
        // The fade below ends after 0.1 + 0.2 seconds, together with this rise.
        pearl->run(sequence(moveTo(0.3, {pearlPlace.x, 110}), removeSelf()));
        pearl->run(sequence(wait(0.1), fadeOut(0.2)));
        showCount(found);
    }

    void showCount(int found) {
        // Added to the shell's parent, so the number takes on neither the shell's double size nor
        // its mirroring.
        Node* count = parent()->add(pearlCountStrip.make(fillIn(".%d", found)), position + Vec2{0, 110});
        count->anchor = {0.5f, 0.5f};
        count->setScale(map_->markScale() / map_->view->zoom());
        count->visible = false;
        // Hidden until the pearl has risen. It is removed after 0.3 + 0.8 seconds, just when the
        // fade of 0.5 + 0.6 ends.
        count->run(sequence(wait(0.3), show(), moveBy(0.8, {0, 50}), removeSelf()));
        count->run(sequence(wait(0.5), fadeOut(0.6)));
    }

    AreaMap* map_ = nullptr;
    int spot_ = 0;
    bool pearlReady_ = false;
};

// Clear of the news at the left. A wide screen cuts off the lowest, and its header covers the highest: they form a row.
std::vector<Vec2> shellPlaces(const AreaMap& map, float shellHeight) {
    std::vector<Vec2> places = {{1305, 530}, {1820, 240}, {650, 600},  {1300, 250},
                                {1600, 250}, {2050, 450}, {2100, 900}, {1900, 1100}};
    const float lowest = map.mapNode->toLocal({0, Game::SCREEN_SAFE_BOTTOM}).y + shellHeight;
    // With lowest at 300, the places 3, 7, 4 and 1 end up at x 900, 1120, 1600 and 1820, all at
    // height 300. The new x values keep the shells apart once they share a height.
    if (lowest > places[3].y) {
        places[3].x = 900;
        places[7] = {1120, lowest};
        for (Vec2& place : places) place.y = std::max(place.y, lowest);
    }
    if (CommonFunction::get().isTablet()) {
        places[5].x = 1900;
        places[6].x = 2000;
    }
    return places;
}

}  // namespace

Sprite* showFullShell(Sprite& shell) {
    showLook(shell, "shellfish_harvestable_%02d.png");
    Sprite* pearl = shell.add(Sprite::frame("peral_01.png"), pearlPlace);
    pearl->run(twoFrames("peral_%02d.png"));
    // The pearl jumps up by 3 and back in time with its two pictures, which also change after 0.3
    // seconds.
    pearl->run(forever(sequence(wait(0.3), moveBy(0, {0, 3}), wait(0.3), moveBy(0, {0, -3}))));
    return pearl;
}

void addPearlShells(AreaMap& map) {
    // This sprite is made only to measure the height. The list has eight places, so pearlSpotCount
    // must not be larger.
    const std::vector<Vec2> places = shellPlaces(map, Sprite::frame("shellfish_harvestable_01.png")->size().h);
    for (int spot = 0; spot < pearlSpotCount; ++spot) map.view->add(make<PearlShell>(map, spot), places[spot]);
}
