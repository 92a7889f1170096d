// Crowded towns, in which the player lifts, turns, moves and puts back what a finger finds.

#include <gmock/gmock.h>

#include <map>
#include <random>

#include "driver/Builder.h"
#include "engine/core/Random.h"
#include "engine/draw/Display.h"
#include "engine/draw/DrawList.h"
#include "engine/scene/Stage.h"
#include "map/ItemPosition.h"
#include "map/MapFixture.h"
#include "sprites/BuildSprites.h"
#include "sprites/sheets/Sheets.h"
#include "support/engine/Colors.h"
#include "town/BuildsByIndex.h"
#include "town/ItemTable.h"
#include "town/Tiles.h"
#include "town/tables/PlacementTables.h"
#include "ui/offers/Offers.h"

using namespace engine;
using namespace items;

namespace {

constexpr int roundedApart = 2;  // by GL, as another run keeps the pictures elsewhere on their pages

// An item and its facing, and the place, size and side of its picture.
using Seen = std::tuple<int, int, bool, long, long, long, bool>;
// What stands on each tile, from below.
using Piles = std::map<int, std::vector<Seen>>;

// Compares two views of a crowded town: the list of builds the game holds and the sprites the map
// shows for it. Snapshots from town() check position, facing and stacking exactly, while picture()
// checks the drawn pixels. Both must come out the same after lifting, putting back or restarting.
class WholeTown : public MapFixture {
protected:
    WholeTown() {
        play("set townLv 23; restart");  // no rank is left to rise to
        passSplash();
        play("wait 0.5");
    }

    // A build that covers several tiles is entered under each of its cells, and builds are visited
    // by index, so a pile also records their order. Two snapshots are therefore equal only if
    // items, facings, pictures and stacking all agree.
    static Piles town() {
        Piles piles;
        for (int index = 0; index < game().getBuildPileSize(); ++index) {
            const Build& build = game().builds[index];
            const Buildings::Standing* standing = map().buildings.find(index);
            if (build.isFlat()) continue;
            // The map keeps its own copy of what stands at this index. A copy that lags behind the
            // game's list fails here, even if both snapshots would carry the same error.
            EXPECT_TRUE(standing && standing->build.getItem() == build.getItem() && standing->build.standsAs(build));
            if (!standing) continue;
            const Sprite& body = *standing->body;
            // Positions are rounded to whole units and the scale to hundredths, so tiny float
            // differences do not count: a scale of 0.4999 and one of 0.5 both give 50.
            const Seen seen{build.getType(),
                            build.getNum(),
                            build.getTurn(),
                            std::lround(body.position.x),
                            std::lround(body.position.y),
                            std::lround(body.scale.x * 100),
                            body.mirrored};
            for (int cell = 0; cell < build.getSize(); ++cell) piles[build.getTileNum(cell)].push_back(seen);
        }
        return piles;
    }

    static long itemsStanding() { return std::ranges::count(game().builds, false, &Build::isFlat); }

    // Every free tile, and then whatever fits on top.
    void crowd() {
        fillArea();
        const int tiles = map().layout.grid.tileCount();
        for (const Item cover : {snowCover, christmasGarlandSet, oldFilmPoster, paperTalisman, treeLightChain}) {
            for (int tile = 0; tile < tiles; ++tile) placeItem(cover, tile);
        }
        for (const Item fence : {whitePicketFence, redPennantString, longWhiteWall, bambooFence}) {
            // Fences are 1 to 5 tiles apart and turned at random. The generator has a fixed seed,
            // so the same sequence of draws comes back in each run.
            for (int tile = 0; tile < tiles; tile += 1 + int(chance() % 5)) placeItem(fence, tile, chance() % 2);
        }
        layer().resetPeople();
    }

    // All that stands on the map, without those who walk there and whatever chance or the hour has changed meanwhile.
    static Pixels picture() {
        // Seeding again and resetting or hiding the people gives two calls the same starting
        // point, so a difference between their pictures comes from what stands on the map.
        Random::get().seed(1);
        layer().resetPeople();
        map().crowd.hideAll();
        map().groundNode->visible = false;
        DrawList list;
        list.reset(Stage::get().view);
        // Painting the map node alone, with its parent's transform, leaves the interface out but
        // keeps the map where it is on screen. The ground is hidden just for this paint and shown
        // again afterwards.
        map().mapNode->paint(list, map().mapNode->parent()->worldTransform());
        map().groundNode->visible = true;
        return Display::get().read(list);
    }

    // Limits random taps to tiles whose position lies strictly inside x 330 to 900 and y 80 to
    // 500.
    bool canReach(int tile) const {
        const Vec2 at = map().tileToPos(tile);
        return at.x > 330 && at.x < 900 && at.y > 80 && at.y < 500;
    }

    // GoogleTest builds a new fixture for each test, so each one starts this sequence from the
    // beginning, whichever tests ran before.
    std::mt19937 chance{3};
};

TEST_F(WholeTown, HasTwoTilesUnderEachPictureThatIsTooWideForOne) {
    constexpr float widest = 400;
    int wide = 0;
    clearArea();
    for (const ListedItem& listed : readItemTable()) {
        const auto [type, number] = listed.item;
        if (!listed.existsIn(game().nowArea)) continue;
        // The game's held build supplies the tile size, while the sprite built below supplies the
        // width. The two are compared for the same item.
        game().startBuildMode(number, type);
        addBuildPlist(type, number, false);
        const Ref<Sprite> picture = setBuildSpriteWithAnimation(type, number, false);
        picture->setScale(1);
        setShopPosition(*picture, -1, map().layout);
        const Build& held = game().placement.cursor;
        // The width is measured after the shop scale is applied: a picture 500 wide at scale 0.9
        // gives 450, exceeds 400 and must belong to a build of at least two tiles.
        if (held.isFlat() || picture->size().w * picture->scale.x <= widest) continue;
        ++wide;
        EXPECT_GT(held.getSize(), 1) << listed.name;
    }
    game().cancelBuilding();
    // Without this count the test would also pass if the loop skipped the whole item table.
    EXPECT_GT(wide, 50);
}

TEST_F(WholeTown, WhatIsInHandShowsHowItWillStand) {
    const std::pair<Item, std::span<const Item>> covers[] = {{snowCover, SNOW_ITEM},
                                                             {christmasGarlandSet, DECO_ITEM},
                                                             {oldDrinkPoster, POSTER_ITEM},
                                                             {paperTalisman, CHARM_ITEM}};
    for (const auto& [cover, hosts] : covers) {
        for (const Item host : hosts) {
            for (const bool turned : {false, true}) {
                if (host == firTreeBirdhouse || host == movieTheater) continue;
                SCOPED_TRACE(testing::Message() << cover.number << " on " << host.number << (turned ? " turned" : ""));
                clearArea();
                put(host, 27, turned);
                game().startBuildMode(cover.number, cover.type);
                // The cover is moved to where build 0, the host, stands, so the cursor must show
                // it fitted to that host.
                game().setBuildingLocation(getBuildLargeLocation(0), false);
                map().cursor.takeInHand();
                const Sprite& inHand = map().cursor.item();
                const auto look = [](const Sprite& sprite) {
                    return std::tuple(sprite.position.x, sprite.position.y, sprite.scale.x, sprite.mirrored);
                };
                // The tuple holds copies of the values. They have to be taken before
                // cancelBuilding(), since inHand refers to the cursor's own sprite.
                const auto shown = look(inHand);
                game().cancelBuilding();
                put(cover, 27);
                // The area was cleared first, so the host is build 0 and the cover, put second, is
                // build 1.
                EXPECT_EQ(look(spriteOf(1)), shown);
            }
        }
    }
}

TEST_F(WholeTown, CombiningTakesFromTheMapWhatItTakesFromTheTown) {
    constexpr int recipe = 3;  // two ruins and four birches
    play("area 10; step");
    clearArea();
    for (const int tile : {7, 8}) put(ruinedShop, tile);
    for (const int tile : {1, 2, 3, 4}) put(whiteBirchTree, tile);
    // The garland hangs on the birch at tile 2, which the recipe takes away. Of seven builds, two
    // ruins and four birches go, and the garland must remain and move up to index 0.
    put(christmasGarlandSet, 2);
    game().addPearl(200);
    layer().showCombineEffect(game().combine(RecipeKind::shop, recipe));
    ASSERT_EQ(itemsStanding(), 1);
    EXPECT_EQ(game().builds[0].getItem(), christmasGarlandSet);
}

// Lifts random builds in each area, moves or returns them, and checks that none is lost and that a
// restart shows the same town.
TEST_F(WholeTown, IsShownAsItIsHeldWhateverIsLifted) {
    for (int area = 1; area <= areaTotal; ++area) {
        SCOPED_TRACE(area);
        play("area " + std::to_string(area) + "; step");
        clearArea();
        crowd();
        const long items = itemsStanding();
        const int tiles = map().layout.grid.tileCount();
        int lifted = 0;
        for (int round = 0; round < 24; ++round) {
            int tile = 0;
            // Draws again until the tile is within reach and has something built on it.
            do tile = int(chance() % tiles);
            while (!canReach(tile) || !isBuiltTile(tile));
            SCOPED_TRACE(testing::Message() << "round " << round << ", tile " << tile);
            const Piles before = town();
            hud().offers->hideVideoButtons();  // they would take the tap
            tapTile(tile);
            if (layer().menuMode != MenuMode::moveMenu) continue;  // somebody walks there
            hud().offers->hideVideoButtons();
            ++lifted;
            // The remainders of the round mix the cases. Round 3 stays and is not confirmed, round
            // 4 is dragged, turned and confirmed, and round 7 is dragged and turned but left to
            // cancelAllMenu().
            const bool stays = round % 3 == 0;
            if (!stays) dragTile(tile, int(chance() % tiles));
            if (round % 3 == 1) press("btn_rotation_on.png");
            if (round % 2 == 0) press("btn_decision_on.png");
            layer().cancelAllMenu();
            play("wait 0.4");
            // Only a build that was not dragged has a known outcome, so the full comparison is
            // limited to these rounds.
            if (stays) {
                ASSERT_EQ(town(), before);
            }
        }
        // Rounds in which the tap did not open the move menu are skipped, so at least 13 of the 24
        // must have lifted something for the area to count as tested.
        EXPECT_GT(lifted, 12);
        const Piles after = town();
        // Moves may change places and facings, but the number of standing builds has to stay what
        // it was.
        ASSERT_EQ(itemsStanding(), items);
        play("restart");
        passSplash();
        // After the restart the sprites are built anew from saved data, so this catches a
        // difference between what was shown and what was stored.
        EXPECT_EQ(town(), after);
    }
}

TEST_F(WholeTown, LooksAsBeforeWhenEachBuildingWasTappedAndPutBack) {
    clearArea();
    crowd();
    const Piles before = town();
    const Pixels shown = picture();
    ASSERT_FALSE(shown.empty());
    hud().offers->hideVideoButtons();
    for (int tile = 0; tile < map().layout.grid.tileCount(); ++tile) {
        tapTile(tile);
        // A tap that opens some other menu, or none, is simply cancelled. The town must be
        // unchanged in either case.
        if (layer().menuMode == MenuMode::moveMenu) press("btn_decision_on.png");
        layer().cancelAllMenu();
        play("wait 0.4");
        ASSERT_EQ(town(), before) << tile;
    }
    // Within one run the pixels must match exactly. After the restart below, a small distance is
    // allowed.
    EXPECT_EQ(distance(picture(), shown), 0);
    play("restart");
    passSplash();
    EXPECT_EQ(town(), before);
    EXPECT_LE(distance(picture(), shown), roundedApart);
}

}  // namespace
