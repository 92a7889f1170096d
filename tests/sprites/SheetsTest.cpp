/*
 * Checks which picture sheets are in memory after items are loaded, released, placed, held or
 * changed. `loadedSheets` leaves out the sheets the fixture loaded at its start, so the expected
 * lists name only what the test itself brought in. Nearly all cases have the same path: ask for
 * sheets, compare the names, then release and compare again.
 */
#include <gmock/gmock.h>

#include "engine/core/Log.h"
#include "engine/sprite/Pictures.h"
#include "sprites/BuildSprites.h"
#include "sprites/sheets/Sheets.h"
#include "support/SpriteFixture.h"
#include "town/ItemNames.h"
#include "town/ShopExtras.h"

using namespace engine;
using namespace BuildType;
using namespace items;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAreArray;

namespace {

class Sheets : public SpriteFixture {
protected:
    // Two calls, as the tests expect nothing to be left only after both. Without this between the
    // cases, the sheets of one item would be counted for the next.
    void releaseAll() {
        removeAllBuildPlist();
        removePlistWithType(shop);
    }
};

TEST_F(Sheets, AnItemBringsItsOwnAndNoOthers) {
    struct Case {
        Item item;
        bool night;
        std::vector<std::string> sheets;
    };
    // The night cases expect only `_ef` sheets, so loading the day's sheets beside them would
    // fail. An empty list passes only if nothing at all was loaded.
    std::vector<Case> cases = {
        {grandConcertHall, false, {"facility02", "facility03", "facility04", "facility05"}},
        {publicLibrary, false, {"facility11-1", "facility11-2"}},
        {glassGreenhouse, true, {"facility00_ef"}},
        {goldenPavilion, false, {"sp_public_property1", "sp_public_property2", "sp_public_property3"}},
        {butcherShop, true, {"common_shop_5_lv1_ef"}},
        {ghostStoryTavern, false, {"shop_57_lv1", "shop_57_effect"}},
        {meadowGround, false, {}},
        {{6, 0}, false, {}},
    };
    // Shop numbers without sheets go through the same check: asking for them must load nothing.
    for (const int unknown : unknownShops) cases.push_back({{shop, unknown}, false, {}});
    for (const auto& [item, night, sheets] : cases) {
        game().nightMode = night;
        addBuildPlist(item.type, item.number, false);
        EXPECT_THAT(loadedSheets(), UnorderedElementsAreArray(sheets));
        releaseAll();
    }
}

TEST_F(Sheets, StayWhileTheAreaOrTheHandUsesThem) {
    ASSERT_GE(placeAnywhere(ramenShop), 0);
    ASSERT_GE(placeAnywhere(yellowGinkgoTree), 0);
    ASSERT_TRUE(hold(woodenFootbridge, 40));
    // Relies on the building types being consecutive values from `shop` to `object`.
    for (int type = shop; type <= object; ++type) addPlistWithType(type);
    EXPECT_GT(loadedSheets().size(), 300u);
    EXPECT_THAT(MissingLog::get().lines, IsEmpty());

    for (int type = shop; type <= object; ++type) removePlistWithType(type);
    addBuildPlist(shop, 0, true);
    addBuildPlist(nature, 14, true);
    EXPECT_THAT(loadedSheets(), ElementsAre("common_shop_1_lv1", "lock_public_property7", "nature4"));

    // With the footbridge no longer in hand and the property lock gone, only the sheets of the
    // shop and the tree that stand in the area may remain.
    game().cancelBuilding();
    removeLockPlist(property);
    EXPECT_THAT(loadedSheets(), ElementsAre("common_shop_1_lv1", "nature4"));
}

TEST_F(Sheets, AllGoWithTheAreaWhateverTimeOfDayOrDesignTheyWereFor) {
    startInEmpty(1);
    for (Item item : {firstAreaShop, riceShop, glassGreenhouse, publicLibrary, retroDepartmentStore, goldenPavilion})
        ASSERT_GE(placeAnywhere(item), 0);
    addAllBuildPlist();
    // The first loading was by day with the design as it was; the second is by night with another
    // design of shop 18. Sheets of both must go later, although the game then asks for neither
    // state.
    game().setNight();
    setDesign(18, 2);
    addAllBuildPlist();
    const auto frame = Pictures::get().find("common_shop_19_r_lv1.png");
    ASSERT_TRUE(frame);

    startInEmpty(2);
    releaseAll();
    EXPECT_THAT(loadedSheets(), IsEmpty());
    // The one owner left is this test's own pointer, so the released sheets no longer hold the
    // picture.
    EXPECT_EQ(frame.use_count(), 1);
}

TEST_F(Sheets, FollowAShopToItsNextDesignAndItsExtraLook) {
    ASSERT_GE(placeAnywhere(ramenShop), 0);
    Sprite* sprite = show(ramenShop);

    // Raising the level does not touch the sprite by itself; the call after it gives it the new
    // look.
    raiseShop(ramenShop.number, 100);
    setShopSpriteWithAnimation(sprite, 0, false);
    EXPECT_EQ(frameOf(*sprite), "shop_01_r_lv2.png");

    setShopExtraLook(ramenShop.number);
    setShopSpriteWithAnimation(sprite, 0, false);
    pass(0.7);
    EXPECT_EQ(frameOf(*sprite), "shop_01_r_lv2_sign_02.png");
    EXPECT_THAT(loadedSheets(), ElementsAre("common_shop_1_lv1", "common_shop_upgrade_01_lv2"));

    setShopExtraLook(ramenShop.number);
    setShopSpriteWithAnimation(sprite, 0, false);
    // The same wait that showed the second sign picture before now shows the plain shop, so the
    // sign's animation has ended too.
    pass(0.7);
    EXPECT_EQ(frameOf(*sprite), "shop_01_r_lv2.png");
    EXPECT_THAT(loadedSheets(), ElementsAre("common_shop_1_lv1", "common_shop_1_lv2"));
}

}  // namespace
