/*
 * These tests check which items, shops and missions still count as new and which menu tabs carry a
 * badge for them. Play is simulated by unlocking something or raising the town level, and the
 * queries are then asked whether there is news. For most queries the last argument decides between
 * asking and looking: with true the call also marks the entry as seen. Because the marks are
 * saved, some tests compare the stored strings too, or restart between the actions and the
 * questions.
 */
#include "missions/Achievements.h"
#include "missions/DailyMissions.h"
#include "missions/ItemTexts.h"
#include "missions/LoginGifts.h"
#include "missions/MissionsFixture.h"
#include "missions/NewMarks.h"
#include "missions/ShopMissions.h"
#include "missions/TownMissions.h"
#include "missions/Unlocks.h"
#include "town/Tutorials.h"

using namespace BuildType;

namespace {

class NewMarks : public MissionsFixture {
protected:
    void lookAtBaseMaterials() {
        for (const int type : materialTypes) {
            for (int number = 0; number < getBaseMaterialCount(type); ++number) {
                if (isUnlocked(type, number)) isNewIcon(type, number, true);
            }
        }
    }

    // The order of these answers is a contract with the expected list in the last test, which
    // compares by position alone.
    std::vector<bool> badges() {
        GameManager& town = game();
        return {isNewMission(-1),      isNewDaily(),
                isNewTown(),           isNewShopMission(0),
                isNewLockMaterial(-1), isNewMaterial(0),
                isNewMaterial(1),      isNewMaterial(2),
                getMiniMission() >= 0, town.isNewCombineShop(RecipeKind::facility, -1, false)};
    }
};

TEST_F(NewMarks, TheCatalogueHasNewsWheneverSomethingUnseenJoinsIt) {
    lookAtBaseMaterials();
    EXPECT_FALSE(isNewMaterial(BuildMenu::materials));

    unlockMaterial(nature, 5);
    EXPECT_TRUE(isNewMaterial(nature + 1));
    EXPECT_FALSE(isNewMaterial(ground + 1));
    // Item 1005 is what the unlock brought. Once it is seen the catalogue has no news left, so the
    // next two checks depend on the login gifts alone.
    isNewIcon(nature, 1005, true);

    getSpLogin(1, 0);  // listed on the tab of another type
    EXPECT_FALSE(isNewMaterial(BuildMenu::materials));
    getSpLogin(0, 0);
    EXPECT_TRUE(isNewMaterial(BuildMenu::materials));
    isNewIcon(property, 2000, true);

    game().progress.townLv = 1;
    unlockRanks();
    EXPECT_TRUE(isNewMaterial(object + 1));
}

TEST_F(NewMarks, EachAreaHasItsOwnShopsAndTheSecondComesALevelLater) {
    EXPECT_TRUE(isNewShop(4));
    EXPECT_TRUE(isNewIcon(shop, firstAreaShop.number, true));
    // A seen mark is stored as 0, while `saved` gives an empty string for a key that was never
    // written, so this also proves that looking wrote something.
    EXPECT_EQ(saved("isnew_0_6"), "0");
    EXPECT_FALSE(isNewMaterial(BuildMenu::shops));

    game().progress.townLv = 1;
    EXPECT_TRUE(isNewShop(0));
    game().changeArea(pearlIsland);
    EXPECT_FALSE(isNewMaterial(BuildMenu::shops));
    game().changeArea(11);
    isNewIcon(shop, secondAreaShop.number, true);
    EXPECT_EQ(saved("isnew_0_19"), "0");
}

TEST_F(NewMarks, TheMaterialShopLeadsToItsFirstNewRow) {
    EXPECT_FALSE(isNewLockIcon(nature, 11, false));
    const int position = getNewLockIcon(nature);
    unlockMaterial(nature, 5);
    // The row that leaves the list stood before the first new one, so the new one moves up by one
    // place.
    EXPECT_EQ(getNewLockIcon(nature), position - 1);

    for (int index = 0; index < getLockedMaterialSize(property); ++index) isNewLockIcon(property, index, true);
    EXPECT_FALSE(isNewLockMaterial(property));
    EXPECT_EQ(getNewLockIcon(property), -1);

    // Taking on shop mission 3 brings news to row 82, so a tab that had just answered -1 gets its
    // mark back.
    game().missions.shop.set(3, ShopMissionStatus::taken);
    EXPECT_TRUE(isNewLockIcon(property, 82, false));
    EXPECT_TRUE(isNewLockMaterial(property));
}

// The last argument of `addNewSub` adds with 1, removes with 0 and only asks with -1, and the
// result tells whether the category was listed before the call. The list goes from 2!5!7! to
// 2!7!5! when 5 is marked again, and to 7!5! when 2 is removed.
TEST_F(NewMarks, ACategoryThatIsMarkedAgainMovesToTheEnd) {
    for (const int category : {2, 5, 7}) EXPECT_FALSE(addNewSub(nature, category, 1));
    EXPECT_TRUE(addNewSub(nature, 5, 1));
    EXPECT_EQ(saved("sub_data_3"), "2!7!5!");
    EXPECT_TRUE(addNewSub(nature, 2, 0));
    EXPECT_TRUE(addNewSub(nature, 7, -1));
    EXPECT_EQ(saved("sub_data_3"), "7!5!");
}

TEST_F(NewMarks, ACategoryThatTheTabLacksLeavesNoBadge) {
    DataManager::get().saveData("sub_data_3", "3!-2!");
    DataManager::get().saveData("sub_data_4", "7!6!");
    restart();
    EXPECT_FALSE(addNewSub(nature, -1, -1));
    EXPECT_EQ(saved("sub_data_4"), "6!");
}

// Each badge is brought to the opposite of what an empty save gives, and then the save is taken away.
TEST_F(NewMarks, BadgesAreAnsweredWithoutTheStore) {
    lookAtBaseMaterials();
    endTutor(TutorialId::badGimmick);
    isNewIcon(shop, firstAreaShop.number, true);
    game().isNewCombineShop(RecipeKind::facility, 0, true);
    shopMissionFinish(0, ShopMissionStep::open);
    addMiniMission(0);
    for (const int n : {0, 1}) getDailyStatus(false, n, true);
    for (const int type : materialTypes) {
        for (int index = 0; index < getLockedMaterialSize(type); ++index) isNewLockIcon(type, index, true);
    }
    // Position by position these answer the list in `badges`; a badge added there needs its value
    // here.
    const std::vector<bool> expected = {true, false, true, true, false, false, false, true, true, false};
    restart();
    EXPECT_EQ(badges(), expected);

    // No restart follows, so the second comparison sees what is in memory. An answer that still
    // read the store would fall back to that of an empty save and differ.
    emptyTheStore();
    EXPECT_EQ(badges(), expected);
}

}  // namespace
