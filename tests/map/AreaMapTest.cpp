/*
 * Checks the town map as it is shown: where tiles and items lie, what stands before what, how
 * night changes the pictures and how the map fills screens of different shapes. Tests put items
 * through the fixture or by script commands and then compare sprites, depths and picture counts
 * with the game's list of builds; an item's index in that list also finds its sprite. Some tests
 * run once for each area, the others start in the area the fixture provides. Several repeat their
 * checks after a restart or on a second set of sheets, since the sprites must come out the same
 * there.
 */
#include <gmock/gmock.h>

#include "driver/Builder.h"
#include "engine/draw/Display.h"
#include "engine/scene/Stage.h"
#include "map/MapFixture.h"
#include "map/tutorials/Pointers.h"
#include "support/engine/Colors.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/tables/CombineTables.h"

using namespace engine;
using namespace items;

namespace {

using Map = MapFixture;

class EveryArea : public MapFixture, public testing::WithParamInterface<int> {
protected:
    // The base fixture is ready before this runs, so each test body starts with its area already
    // shown.
    EveryArea() { play("area " + std::to_string(GetParam())); }
};

// Some tile of `a` lies before one of `b` along a row, a column or both.
bool isNearer(const Build& a, const Build& b, int width) {
    // The column is the remainder and the row the quotient. With a width of 8, a at 10 (row 1,
    // column 2) is nearer than a b that ends at 27 (row 3, column 3), but not the other way round.
    const int nearest = a.getLocation(), farthest = b.getLargeNum();
    return nearest % width <= farthest % width && nearest / width <= farthest / width;
}

// Looks at direct children alone and counts those tagged 2.
int overlaysOf(const Node& sprite) {
    return int(std::ranges::count(sprite.children(), 2, [](const Ref<Node>& child) { return child->tag; }));
}

TEST_F(Map, ANewPlayerSeesSixRuinsOnSixtyFourTilesInTheMiddle) {
    EXPECT_EQ(count("mat_tile_01_l.png"), 64);
    // The loop below asks for sprites by index, so a wrong size has to end the test here.
    ASSERT_EQ(game().getBuildPileSize(), 6);
    for (int index = 0; index < 6; ++index) EXPECT_GT(spriteOf(index).size().w, 0);
    // The middle of the map must fall on the middle of a screen of 1136 by 640.
    EXPECT_LT((map().mapNode->toWorld(map().size.middle()) - Vec2(568, 320)).length(), 1);
    EXPECT_FLOAT_EQ(map().view->zoom() * map().size.w, 1136);
    EXPECT_EQ(map().layout.centre(0), Vec2(2304 - 30, 1536 - 720 + 80));
    // One tile along the row moves the centre by 190 and 90, which are also half the width and
    // half the height of a tile's diamond.
    EXPECT_EQ(map().layout.centre(7) - map().layout.centre(0), Vec2(7 * 190, 7 * 90));
}

TEST_F(Map, ItFillsScreensOfEveryShape) {
    for (const char* options : {"--screen 1024x768 --device tablet=1", "--screen 1280x800 --device tablet=1",
                                "--screen 1024x768", "--screen 2436x1125", "--screen 720x1280"}) {
        enterTown(options);
        for (const int area : {firstArea, pearlIsland}) {
            play(fillIn("area %d; step", area));
            // What is cut to the screen keeps the screen's full size only if the map leaves no
            // edge uncovered.
            const Rect shown = map().view->content().worldBounds(), screen = map().view->worldBounds();
            EXPECT_NEAR(shown.cutTo(screen).w, screen.w, 0.1) << options;
            EXPECT_NEAR(shown.cutTo(screen).h, screen.h, 0.1) << options;
        }
    }
}

TEST_P(EveryArea, EachUsableTileLiesOnTheBackgroundAndIsFoundByItsDiamond) {
    const TileLayout& layout = map().layout;
    const Rect background{{}, map().size};
    for (int tile = 0; tile < layout.grid.tileCount(); ++tile) {
        const bool usable = !layout.grid.isDisabled(tile);
        // The tips lie 190 and 90 from the centre, so these points are just inside them. A small
        // error in the layout would hand them to a neighbour.
        for (Vec2 nearTip : {Vec2{-185, 0}, Vec2{185, 0}, Vec2{0, -87}, Vec2{0, 87}}) {
            const Vec2 point = layout.centre(tile) + nearTip;
            // A disabled tile must not be found at all. Its diamond may reach past the background,
            // so the next check leaves it out.
            ASSERT_EQ(map().posToTile(map().mapNode->toWorld(point)), usable ? tile : -1);
            ASSERT_TRUE(!usable || background.contains(point)) << tile;
        }
    }
}

TEST_P(EveryArea, WhenFullNothingStandsBeforeWhatIsNearer) {
    play("fill " + std::to_string(GetParam()));
    const std::vector<Build>& builds = game().builds;
    // Items that lie low are left out, since others may stand on them. The pointers stay valid
    // because nothing is built after this.
    std::vector<std::pair<const Build*, int>> upright;
    for (int index = 0; index < std::ssize(builds); ++index) {
        if (!liesLow(builds[index].getItem())) upright.emplace_back(&builds[index], spriteOf(index).z());
    }
    // Proves that the area really is full; with gaps the comparison below would pass too easily.
    for (int tile = 0; tile < map().layout.grid.tileCount(); ++tile)
        ASSERT_TRUE(map().layout.grid.isDisabled(tile) || game().getTouchBuild(tile, false, true) >= 0);

    for (const auto& [a, depthOfA] : upright) {
        for (const auto& [b, depthOfB] : upright) {
            if (a == b || !isNearer(*a, *b, map().layout.grid.width)) continue;
            // A front part stands 3 above its own item, so the nearer item needs a larger lead
            // than that to cover the front part too.
            ASSERT_GT(depthOfA, depthOfB + 3) << "tiles " << a->getLocation() << " and " << b->getLocation();
        }
    }
}

TEST_P(EveryArea, NightDarkensEachItemOnceAndEveryPictureIsThere) {
    // Takes the ground and the map together, since the tiles' pictures and the items hang under
    // different parents.
    const auto expectOverlaysUpTo = [](int most) {
        for (const Ref<Node>& parent : {map().groundNode, map().mapNode})
            for (const Ref<Node>& sprite : parent->children()) EXPECT_LE(overlaysOf(*sprite), most) << sprite->tag;
    };
    // The night falls on items that are already in place, and a second dark copy on any of them
    // would exceed the limit of one.
    play("fill " + std::to_string(GetParam()) + "; night 1; step");
    expectOverlaysUpTo(1);
    play("night 0; step");
    expectOverlaysUpTo(0);
    EXPECT_THAT(missing(), testing::IsEmpty());
}

// The end of the range is left out, hence the added one.
INSTANTIATE_TEST_SUITE_P(Map, EveryArea, testing::Range(1, areaTotal + 1));

TEST_F(Map, ATutorialsVeilDimsOnlyWhatLiesBelowItsDepth) {
    clearArea();
    const auto screen = [] { return Display::get().read(Stage::get().drawList()); };
    // Taken once, before any veil, as the picture that each later one is compared with.
    const Pixels plain = screen();
    const auto isDimmed = [&](Vec2 at, int z) {
        const Ref<Node> veil = addMapVeil(map(), z);
        const uint32_t pixel = pixelAt(screen(), int(at.x), int(at.y));
        // Removed before returning, so the veils of successive calls never add up.
        veil->remove();
        return pixel != pixelAt(plain, int(at.x), int(at.y));
    };
    const int tiles = map().layout.grid.tileCount();
    const Vec2 landscape{1100, 250}, tile = map().tileToPos(tiles / 2 + 3);
    EXPECT_TRUE(isDimmed(landscape, 0));
    EXPECT_FALSE(isDimmed(tile, 0));
    // A depth above the number of tiles puts the veil over the ground tiles too, while at depth 0
    // it reaches just the landscape behind them.
    EXPECT_TRUE(isDimmed(tile, tiles + 1));
}

TEST_F(Map, PicturesStandOnTheirTilesOnBothSetsOfSheets) {
    struct Case {
        Item item;
        bool turned;
        Rect fromTileCentre;  // the height is the painter's
    };
    using namespace BuildType;
    // Turning mirrors the picture about the centre of its tile. The sports store reaches from -215
    // to 355, so when turned it starts at -355 with the same width of 570.
    const Case cases[] = {
        {ramenShop, false, {-190, -90, 380, 0}},        {sportsStore, false, {-215, -90, 570, 0}},
        {sportsStore, true, {-355, -90, 570, 0}},       {elementarySchool, false, {-570, -100, 1140, 0}},
        {publicLibrary, false, {-380, -90, 950, 0}},    {publicLibrary, true, {-570, -90, 950, 0}},
        {redToriiGate, true, {-165, -55, 380, 0}},      {newYearShrine, true, {-570, -90, 950, 0}},
        {steamLocomotive, true, {-1140, -90, 1330, 0}}, {christmasPresentPile, false, {-190, -90, 380, 0}},
    };
    for (const char* options : {"", "--device memory=1024"}) {
        enterTown(options);
        for (const auto& [item, turned, expected] : cases) {
            SCOPED_TRACE(testing::Message() << item.type << ':' << item.number << ' ' << turned << options);
            clearArea();
            put(item, 9, turned);
            // Only the lower left corner and the width are compared, with a little room for the
            // edges of the pictures.
            const Rect bounds = spriteOf(0).bounds();
            EXPECT_LT((bounds.origin() - map().layout.centre(9) - expected.origin()).length(), 2);
            EXPECT_NEAR(bounds.w, expected.w, 3);
        }
    }
}

TEST_F(Map, AFrontPartStandsJustBeforeItsItemAndIsLiftedWithIt) {
    clearArea();
    put(timeBellTower, 27);
    // The reference outlives the lifting of the item, so the last check can ask whether the front
    // part has left the scene.
    const Ref<Node> front = map().buildings.find(0)->front.sprite;
    EXPECT_EQ(front->z(), spriteOf(0).z() + 3);
    EXPECT_EQ(front->position, spriteOf(0).position);
    tapTile(27);
    EXPECT_FALSE(front->inScene());
}

TEST_F(Map, AFenceOnABridgeStandsBehindItsNearSide) {
    clearArea();
    put(brickArchBridge, 27);
    put(whitePicketFence, 27);
    const int fence = spriteOf(1).z();
    // The fence has to fit between the two parts of the bridge, from the depth of the item itself
    // to just below that of its front part.
    EXPECT_GE(fence, spriteOf(0).z());
    EXPECT_LT(fence, map().buildings.find(0)->front.sprite->z());
}

TEST_F(Map, PetalsCoverPondsAndDecksAndLieUnderWhatStandsOrFloats) {
    const Item hosts[] = {catPond,         wadingPool,        largePlazaFountain, woodenFootbath,     frogFountain,
                          openPaddyField,  stoneWaterChannel, woodenFootbridge,   floatingWoodenDeck, steppingStones,
                          waterLilyLeaves, woodenRowboat,     bananaBoat,         fishingBoat,        vendingMachine,
                          redBrickHouse};
    const ItemList above = {waterLilyLeaves, woodenRowboat, bananaBoat, fishingBoat, vendingMachine, redBrickHouse};
    clearArea();
    for (int place = 0; const Item host : hosts) {
        // With rows of 8, four blocks fit side by side: place 5 starts at 16 + 2 = 18, and the
        // last, place 15, at 48 + 6 = 54. The sixteen hosts fill the area exactly.
        const int tile = place / 4 * 16 + place % 4 * 2;  // 2x2 tiles for each
        // Water has to be there before what floats on it, or the host would be refused.
        if (host == bananaBoat) placeItem(openSea, tile);
        if (isOnlyRiverMaterial(host.type, host.number)) placeItem(riverPool, tile);
        ASSERT_TRUE(placeItem(host, tile));
        // The petals come last on each tile, so their order in depth cannot simply follow from
        // being placed first.
        ASSERT_TRUE(placeItem(floatingCherryPetals, tile));
        ++place;
    }
    const auto expectThemInPlace = [&](const char* when) {
        const std::vector<Build>& builds = game().builds;
        for (int index = 0; index < std::ssize(builds); ++index) {
            if (builds[index].getItem() != floatingCherryPetals) continue;
            const auto isHost = [&](const Build& other) {
                return other.overlaps(builds[index]) && !liesLow(other.getItem());
            };
            // If no host is found the index equals the size of the list, and at() below throws
            // instead of reading past the end.
            const int under = int(std::ranges::find_if(builds, isHost) - builds.begin());
            const Item host = builds.at(under).getItem();
            const bool isUnder = spriteOf(index).z() < spriteOf(under).z();
            EXPECT_EQ(isUnder, isAmong(host, above)) << host.type << ':' << host.number << when;
        }
    };
    layer().resetPeople();
    expectThemInPlace(" at first");
    // 53 is the second tile of the block at 52, where the vending machine leaves room.
    ASSERT_TRUE(placeItem(redBrickHouse, 53));
    map().buildings.addNewest(game().placement.newest);
    expectThemInPlace(" when a large item has changed all depths");
    play("step; kill; wait 2.2");
    expectThemInPlace(" after a restart");
}

TEST_F(Map, ACombinationTakesAwayWhatItUsedUp) {
    play("area 10");
    game().addPearl(150);
    put(blueCarpet, 1);
    put(clearGlassFloor, 2);
    // Two of the area's 8 plain tiles are covered by the carpet and the glass floor. The
    // combination uses up both, so 8 show again.
    EXPECT_EQ(count("mat_tile_34_l.png"), 6);
    // combine() takes the number of a row, so the row's place in the table is worked out from its
    // distance to the start.
    const int recipe = int(rowOf(redPearlCarpet, PEARL_MATERIAL_DATA) - PEARL_MATERIAL_DATA.data());
    EXPECT_FLOAT_EQ(layer().showCombineEffect(game().combine(RecipeKind::material, recipe)), 1.4f);
    EXPECT_EQ(count("mat_tile_34_l.png"), 8);
}

TEST_F(Map, ItemsThatShareATileStandApartWhicheverWayTheyFace) {
    using namespace BuildType;
    const std::vector<Item> stacks[] = {
        {vendingMachine, vendingMachine},
        {calicoCatBed, strawCatHouse},
        {longNeckSignboard, umbrellaGhostSignboard, lanternGhostSignboard, skeletonSignboard},
        {ghostGrassMound, longNeckSignboard, umbrellaGhostSignboard, lanternGhostSignboard},
        {catFoodStand, catWaterStand},
        {tallCatScratcher, roundCatScratcher, cardboardCatBox, orangeFruitBox},
        {standingSantaBalloon, snowmanBalloon, standingSantaBalloon},
    };
    for (const std::vector<Item>& stack : stacks) {
        clearArea();
        // exchange hands out the old value and stores its opposite, so the items face false, true,
        // false and so on, and each stack mixes both ways.
        for (bool turned = false; const Item item : stack) put(item, 27, std::exchange(turned, !turned));
        // Each pair in the stack is compared once, so not just neighbours but also the first and
        // the last must stand apart.
        for (int upper = 1; upper < std::ssize(stack); ++upper) {
            for (int lower = 0; lower < upper; ++lower)
                EXPECT_GT(std::abs(spriteOf(upper).position.x - spriteOf(lower).position.x), 15) << stack[upper].number;
        }
    }
}

TEST_F(Map, TheSecondOfAPairFacesTheFirstAlsoWhileItIsInHand) {
    using namespace BuildType;
    for (const Item item : {sittingCatLamp, stretchingCatLamp, boneSignpost, redPinwheel}) {
        for (const bool turned : {false, true}) {
            SCOPED_TRACE(testing::Message() << item.number << ' ' << turned);
            clearArea();
            put(item, 27, turned);
            choose(item, 28);
            // Beside the first one the item keeps its own direction; it turns when it is moved
            // onto the shared tile.
            EXPECT_FALSE(map().cursor.item().mirrored);
            dragTile(28, 27);
            EXPECT_EQ(map().cursor.item().mirrored, !turned);
            // The changes to night and back give the sprites new pictures, and the directions have
            // to survive that.
            play("tap btn_decision_on.png; night 1; night 0");
            EXPECT_EQ(spriteOf(0).mirrored, turned);
            EXPECT_EQ(spriteOf(1).mirrored, !turned);
        }
    }
}

TEST_F(Map, NightPutsDownWhatIsLiftedAndLastsThroughJourneysAndRestarts) {
    clearArea();
    put(ramenShop, 27);
    const auto look = [] { return spriteOf(0).describe().picture; };
    const std::string byDay = look();
    tapTile(27);
    // The second command asks for a night that has already fallen and must not add another dark
    // copy. The lifted shop is put down, which is why the layer is home again.
    play("night 1; night 1; wait 0.4");
    EXPECT_TRUE(layer().isHome());
    const std::string byNight = look();
    EXPECT_NE(byNight, byDay);
    EXPECT_EQ(count("mat_tile_01_l.png"), 2 * 64);  // each with its dark copy

    // The journey rebuilds the map and the restart reads the saved state, and both must show the
    // shop by night.
    play("area 2; area 4; step; kill; wait 2.2");
    EXPECT_EQ(look(), byNight);
    play("night 0");
    EXPECT_EQ(look(), byDay);
    EXPECT_EQ(count("mat_tile_01_l.png"), 64);
}

}  // namespace
