/*
 * Plays the map at random for 100 rounds of 40 actions, checking after each action that no
 * building has vanished and that the pictures agree with the list of buildings. An action is one
 * piece of input followed by some frames, often too few for a menu to finish moving. Each round
 * ends by sending the game to the background and back and closing what is open, after which the
 * map must be idle. The seed is fixed, so the random choices start from the same sequence in every
 * run.
 */
#include <random>

#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "map/MapFixture.h"
#include "town/BuildsByIndex.h"
#include "town/ItemNames.h"

using namespace engine;
using namespace items;

namespace {

// Taps, drags and holds at random, with two fingers and faster than the menus open and close.
class RestlessPlayer : public MapFixture {
protected:
    void act() {
        const int finger = below(4) == 0, tile = below(64);
        switch (below(12)) {
        case 0:
        // With a building in hand, the finger goes down on its own tile, so that it is grabbed
        // instead of missed most of the time.
        case 1: play(fillIn("down %d%s", finger, at(game().placement.buildMode ? layer().choiceTile() : tile))); break;
        case 2: play(fillIn("move %d%s", finger, at(tile))); break;
        case 3: play(fillIn("up 0%s; up 1%s", at(tile), at(tile))); break;
        case 4:
        case 5: play("tap" + at(tile)); break;
        case 6: buySomething(); break;
        case 7: below(4) ? layer().cancelAllMenu() : void(play(fillIn("night %d", below(2)))); break;
        default: pressSomething();
        }
        // Two times in three a single frame passes, otherwise 1 to 40, so input also arrives in
        // the middle of an animation.
        play(fillIn("step %d", below(3) ? 1 : below(40) + 1));
    }

    void expectPicturesMatchTheTown() {
        for (int index = 0; index < game().getBuildPileSize(); ++index) {
            if (game().builds[index].isFlat()) continue;
            const Buildings::Standing* standing = map().buildings.find(index);
            ASSERT_TRUE(standing && standing->build.getItem() == game().builds[index].getItem());
            ASSERT_TRUE(standing->build.standsAs(game().builds[index]));
        }
    }

    static int buildingsOwned() {
        // A lifted building is out of the list, so it is added back here; otherwise lifting one
        // would look like a loss.
        return int(std::ranges::count(game().builds, false, &Build::isFlat)) + game().placement.isMoving;
    }

private:
    int below(int n) { return int(chance_() % n); }

    void buySomething() {
        using namespace BuildType;
        constexpr Item wares[] = {ramenShop, sportsStore, dirtPath, yellowFlowerPatch, straightRiver, timeBellTower};
        const Item item = wares[below(std::size(wares))];
        if (layer().menuMode == MenuMode::buildMenu) game().buyShop(item.number, item.type);
    }

    void pressSomething() {
        constexpr std::string_view names[] = {"btn_decision_on.png", "btn_cancel_on.png", "btn_rotation_on.png"};
        for (const Node* button : visibleNodes(names[below(std::size(names))])) {
            const Vec2 middle = button->toWorld(button->middle());
            play(fillIn("down 2 %.1f %.1f; step; up 2 %.1f %.1f", middle.x, middle.y, middle.x, middle.y));
        }
    }

    std::mt19937 chance_{1};
};

TEST_F(RestlessPlayer, LosesNoBuildingAndIsNeverStuck) {
    game().wallet.money = TrillionNumber("1000000000000000000000000");
    const int ruins = buildingsOwned();
    for (int round = 0; round < 100; ++round) {
        for (int turn = 0; turn < 40; ++turn) {
            const int before = buildingsOwned();
            play("sounds");
            act();
            ASSERT_NO_FATAL_FAILURE(expectPicturesMatchTheTown()) << round;
            const bool removedOnPurpose = std::ranges::count(namesOf("sounds"), "CLOSE_SEF") > 0;
            // The bool counts as 1: with 5 buildings before, 4 are accepted if the removal sound
            // was heard, and 5 are needed if not.
            ASSERT_GE(buildingsOwned(), before - removedOnPurpose) << round;
        }
        play("background; foreground; step");
        layer().cancelAllMenu();
        play("wait 0.4");
        ASSERT_EQ(layer().menuMode, MenuMode::none) << round;
        ASSERT_EQ(count("btn_decision_on.png") + count("btn_put_shop.png") + count("ground_target.png"), 0) << round;
        play("area 2; area 4");  // closes any window that a stray tap has opened
    }
    EXPECT_GT(buildingsOwned(), ruins);
}

}  // namespace
