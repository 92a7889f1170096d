/*
 * Pins down the looks of chosen items by the names of their frames, where the walk over the whole
 * table cannot tell right from wrong. Most tests put an item on the stage, change one thing such
 * as the design, the area or the time of day, and read frame, mirroring and parts back from the
 * sprite. Animations are sampled while time passes, and looks left to chance are built often
 * enough to see every outcome.
 */
#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "sprites/BuildSprites.h"
#include "sprites/sheets/Sheets.h"
#include "support/SpriteFixture.h"
#include "town/ItemNames.h"

using namespace engine;
using namespace BuildType;
using namespace items;
using testing::ElementsAre;

namespace {

class Looks : public SpriteFixture {
protected:
    // The frames in the middle of so many equal stretches of time.
    std::vector<std::string> watch(Sprite* sprite, int count, double stretch) {
        std::vector<std::string> seen;
        for (; count > 0; --count) {
            // Sampling in the middle keeps clear of the moment when a frame changes, where a small
            // error in time would give the neighbour.
            pass(stretch / 2);
            seen.push_back(frameOf(*sprite));
            pass(stretch / 2);
        }
        return seen;
    }
};

TEST_F(Looks, FacingDesignAreaAndTimeOfDayChooseTheFrame) {
    // A row that ends early means an unmirrored picture by day, at design 1 and in area 4.
    struct Case {
        Item item;
        bool turned;
        std::string frame;
        bool mirrored = false, night = false;
        int design = 1, area = 4;
    };
    // An item that is not turned may still show its left picture, as movieTheater does, or a
    // mirrored one, as redEventTent does. The same two area shops stand for different pictures: in
    // area 12 they are 30 and 31, and in area 13 the first is 32.
    const Case cases[] = {
        {butcherShop, true, "shop_05_l_lv2_ef.png", false, true, 2},
        {dentalClinic, false, "common_shop_18_r_lv1.png"},
        {movieTheater, false, "shop_16_03_l.png", false, false, 3},
        {steamedBunShop, false, "pearl_shop_42_l_lv1.png"},
        {saladDiner, false, "pearl_shop_45_r_lv1.png"},
        {ghostStoryTavern, true, "pearl_shop_57_bg.png", true},
        {firstAreaShop, false, "shop_07_19_l_lv1.png", false, false, 1, 7},
        {secondAreaShop, false, "shop_11_29_lv3_r_01.png", false, false, 3, 11},
        {secondAreaShop, false, "shop_11_29_r_lv3_ef.png", false, true, 3, 11},
        {secondAreaShop, false, "shop_12_31_l_lv1.png", false, false, 1, 12},
        {secondAreaShop, false, "shop_12_31_r_lv1_ef.png", false, true, 1, 12},
        {firstAreaShop, false, "shop_12_30_l_lv1_ef.png", false, true, 1, 12},
        {firstAreaShop, false, "shop_13_32_l_lv1.png", false, false, 1, 13},
        {elementarySchool, true, "public_06_l_01_ef.png", false, true},
        {oldTownRoad, true, "mat_tile_50.png", true},
        {terraceGrass, true, "mat_tile_a11_l.png"},
        {watersideGrass, false, "mat_waterside_grass_river_01_l_01.png"},
        {nohTheaterStage, false, "mat_nohstage_l_01.png"},
        {redEventTent, false, "mat_event_tent_01.png", true},
        {rockWaterfall, true, "mat_waterfall_l_01.png"},
        {tulipWindTower, false, "limited_gift_l_07.png"},
        {goldenIbisStatue, false, "limited_gift_r_11.png"},
        {giantSnowMonkey, true, "limited_gift_13.png", true},
    };
    for (const Case& each : cases) {
        // Area, time and design are set anew for each row, before the sprite is built, so nothing
        // carries over from the row above.
        game().changeArea(each.area);
        game().nightMode = each.night;
        if (each.item.type == shop) setDesign(each.item.number, each.design);
        const Sprite* sprite = show(each.item, each.turned);
        EXPECT_EQ(frameOf(*sprite), each.frame);
        EXPECT_EQ(sprite->mirrored, each.mirrored) << each.frame;
    }
}

TEST_F(Looks, LoopsKeepTheirOrderAndPace) {
    // Samples fall at 0.15, 0.45, 0.75 and 1.05 seconds; the fourth shows the first frame again,
    // so the loop has three.
    EXPECT_THAT(watch(show(potatoStewPot), 4, 0.3),
                ElementsAre("mat_pot_fire_01.png", "mat_pot_fire_02.png", "mat_pot_fire03.png", "mat_pot_fire_01.png"));
    EXPECT_THAT(watch(show(riverPool, true), 3, 0.3),
                ElementsAre("mat_river_07_l_01.png", "mat_river_07_l_02.png", "mat_river_07_l_01.png"));

    setDesign(1017, 3);
    Sprite* resting = show(seafoodBoat);
    // The samples reach from 0.1 to 4.9 seconds and all show the first frame. The next six seconds
    // must contain the third, so the boat rests long but not for good.
    EXPECT_THAT(watch(resting, 25, 0.2), testing::Each("shop_34_01_r_lv3.png"));
    EXPECT_THAT(watch(resting, 30, 0.2), testing::Contains("shop_34_03_r_lv3.png"));
}

TEST_F(Looks, AShopMovesOnlyFromTheDesignThatHasFramesForIt) {
    Sprite* sprite = show(catCafe);
    EXPECT_FALSE(sprite->busy());

    setDesign(1022, 2);
    // The sheets are loaded while design 2 is set, and the design then goes back to 1. The last
    // argument below can thus ask for the look of design 2 while the shop itself has design 1.
    addBuildPlist(shop, 1022, false);
    setDesign(1022, 1);
    setShopSpriteWithAnimation(sprite, 1022, false, 2);
    EXPECT_THAT(watch(sprite, 2, 0.5), ElementsAre("shop_39_01_r_lv2.png", "shop_39_02_r_lv2.png"));

    // Without that argument the shop's own design counts again, and the animation left from design
    // 2 has to stop.
    setShopSpriteWithAnimation(sprite, 1022, false);
    EXPECT_FALSE(sprite->busy());
}

TEST_F(Looks, AShopThatIsDressedAgainKeepsItsFacing) {
    game().changeArea(12);
    game().nightMode = true;
    // In area 12 at night the first shop shows its left picture and the second its right one,
    // though neither is turned. Dressing has to arrive at the same side as building.
    for (const Item item : {firstAreaShop, secondAreaShop}) {
        Sprite* sprite = show(item);
        const std::string builtAs = frameOf(*sprite);
        setShopSpriteWithAnimation(sprite, item.number, false);
        EXPECT_EQ(frameOf(*sprite), builtAs);
    }
}

TEST_F(Looks, GuestsComeToANewShopButNotToOneThatIsDressedAgain) {
    std::set<int> counts;
    for (int tries = 0; tries < 200; ++tries) {
        Sprite* sprite = show(charcoalGrillBar);
        // The set has to end up as exactly 0, 1 and 2, so 200 tries must show each number of
        // guests at least once and no other.
        counts.insert(sprite->childCount());
        setShopSpriteWithAnimation(sprite, 1004, false);
        // Guests from the building are removed as well, and a single action remains, so dressing a
        // shop repeatedly does not pile anything up.
        EXPECT_EQ(sprite->childCount(), 0);
        EXPECT_EQ(sprite->actionCount(), 1);
    }
    EXPECT_THAT(counts, ElementsAre(0, 1, 2));
}

TEST_F(Looks, PartsChangeSidesWithTheFacing) {
    const Sprite* pier = show(ferryPier, true);
    const auto parts = pier->children();
    ASSERT_EQ(parts.size(), 3u);
    // On the turned pier the x of a part is measured from the right edge: with a pier 600 wide
    // this one would be at 140. Heights do not depend on the facing.
    EXPECT_EQ(parts[1]->position, Vec2(pier->size().w - 460, pier->size().h - 10));
    EXPECT_EQ(parts[1]->anchor, Vec2(0, 1));
    EXPECT_EQ(parts[2]->position, Vec2(pier->size().w - 250, 23));
}

TEST_F(Looks, EachHalfOfTheCountrySendsItsOwnReadersToTheLibrary) {
    const auto readersIn = [&](int area) {
        game().changeArea(area);
        std::set<std::string> frames;
        for (int tries = 0; tries < 200; ++tries) {
            for (Node* part : show(publicLibrary)->children())
                if (frameOf(*part).starts_with("action")) frames.insert(frameOf(*part));
        }
        return frames;
    };
    // The number of different frames shows that the whole group turns up, and the named frame
    // shows which group it is.
    EXPECT_THAT(readersIn(3), testing::AllOf(testing::SizeIs(9), testing::Contains("action_2_002.png")));
    EXPECT_THAT(readersIn(4), testing::AllOf(testing::SizeIs(10), testing::Contains("action_3_001.png")));
}

TEST_F(Looks, AMissingPictureLeavesTheOldOne) {
    Sprite* sprite = show(timeBellTower);
    // Numbers outside the table, negative ones included, must leave the sprite wholly as it was:
    // even the facing stays, although true is passed. A newly built sprite comes back without a
    // picture instead.
    for (Item item : {smallFountain, {6, 0}, {-1, -1}, {shop, 500}, {nature, 1999}}) {
        setBuildSpriteFrame(sprite, item.type, item.number, true);
        EXPECT_EQ(frameOf(*sprite), "mat_time_bell.png");
        EXPECT_EQ(sprite->childCount(), 0);
        EXPECT_FALSE(sprite->mirrored);
        EXPECT_FALSE(setBuildSpriteWithAnimation(item.type, item.number, true)->picture());
    }
}

TEST_F(Looks, TheSecondMorningGloryOfATileDiffers) {
    constexpr Item glory = morningGloryPot;
    game().nightMode = true;
    const int tile = placeAnywhere(glory);
    Sprite* sprite = show(glory);
    const auto frameFor = [&](int index) {
        setBuildSpriteFrameSameTile(sprite, index);
        return frameOf(*sprite);
    };
    ASSERT_TRUE(hold(glory, tile));
    // While the first one is still held, -1 gives the second picture. Once it is placed, index 0
    // has the first picture and index 1 the second.
    EXPECT_EQ(frameFor(-1), "mat_morningglory_02.png");
    ASSERT_TRUE(place(glory, tile));
    EXPECT_EQ(frameFor(0), "mat_morningglory_01.png");
    EXPECT_EQ(frameFor(1), "mat_morningglory_02.png");
    EXPECT_EQ(frameFor(2), "mat_morningglory_02.png");  // no such building: nothing changes

    // The dark copy has to change along with the picture beneath it, and must not be added anew
    // with each change.
    ASSERT_EQ(overlaysOf(*sprite).size(), 1u);
    EXPECT_EQ(frameOf(*overlaysOf(*sprite)[0]), "mat_morningglory_02.png");
}

TEST_F(Looks, OnlyThePearlTreesHaveMenuIcons) {
    for (int type : {property, object}) {
        Sprite* tree = show({type, 3000});
        for (int variant : {1, 2, 3}) {
            setMenuSpSprite(tree, type, 3000, variant);
            // The first number in the name is the type less 3: a type of 4 with variant 2 would
            // give mat_pearl_01_tree_02.png.
            EXPECT_EQ(frameOf(*tree), fillIn("mat_pearl_0%d_tree_0%d.png", type - 3, variant));
        }
    }
    Sprite* fountain = show(pearlWaterBasin);
    // For a number without menu icons the call changes nothing, so the animation goes on.
    setMenuSpSprite(fountain, property, 3003, 2);
    EXPECT_TRUE(fountain->busy());
}

}  // namespace
