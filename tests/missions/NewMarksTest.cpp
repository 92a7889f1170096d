#include "missions/MissionsFixture.h"

using namespace BuildType;

namespace {

class NewMarks : public MissionsFixture {
protected:
    void lookAtBaseMaterials() {
        for (const int type : materialTypes) {
            for (int number = 0; number < game().getBaseMaterialCount(type); ++number) {
                if (game().isUnlocked(type, number)) game().isNewIcon(type, number, true);
            }
        }
    }

    std::vector<bool> badges() {
        GameManager& town = game();
        return {town.isNewMission(-1),      town.isNewDaily(),
                town.isNewTown(),           town.isNewShopMission(0),
                town.isNewLockMaterial(-1), town.isNewMaterial(0),
                town.isNewMaterial(1),      town.isNewMaterial(2),
                town.getMiniMission() >= 0, town.isNewCombineShop(RecipeKind::facility, -1, false)};
    }
};

TEST_F(NewMarks, TheCatalogueHasNewsWheneverSomethingUnseenJoinsIt) {
    lookAtBaseMaterials();
    EXPECT_FALSE(game().isNewMaterial(BuildMenu::materials));

    game().unlockMaterial(nature, 5);
    EXPECT_TRUE(game().isNewMaterial(nature + 1));
    EXPECT_FALSE(game().isNewMaterial(ground + 1));
    game().isNewIcon(nature, 1005, true);

    game().getSpLogin(1, 0);  // listed on the tab of another type
    EXPECT_FALSE(game().isNewMaterial(BuildMenu::materials));
    game().getSpLogin(0, 0);
    EXPECT_TRUE(game().isNewMaterial(BuildMenu::materials));
    game().isNewIcon(property, 2000, true);

    game().progress.townLv = 1;
    game().unlockRanks();
    EXPECT_TRUE(game().isNewMaterial(object + 1));
}

TEST_F(NewMarks, EachAreaHasItsOwnShopsAndTheSecondComesALevelLater) {
    EXPECT_TRUE(game().isNewShop(4));
    EXPECT_TRUE(game().isNewIcon(shop, firstAreaShop.number, true));
    EXPECT_EQ(saved("isnew_0_6"), "0");
    EXPECT_FALSE(game().isNewMaterial(BuildMenu::shops));

    game().progress.townLv = 1;
    EXPECT_TRUE(game().isNewShop(0));
    game().changeArea(pearlIsland);
    EXPECT_FALSE(game().isNewMaterial(BuildMenu::shops));
    game().changeArea(11);
    game().isNewIcon(shop, secondAreaShop.number, true);
    EXPECT_EQ(saved("isnew_0_19"), "0");
}

TEST_F(NewMarks, TheMaterialShopLeadsToItsFirstNewRow) {
    EXPECT_FALSE(game().isNewLockIcon(nature, 11, false));
    const int position = game().getNewLockIcon(nature);
    game().unlockMaterial(nature, 5);
    EXPECT_EQ(game().getNewLockIcon(nature), position - 1);

    for (int index = 0; index < game().getLockedMaterialSize(property); ++index)
        game().isNewLockIcon(property, index, true);
    EXPECT_FALSE(game().isNewLockMaterial(property));
    EXPECT_EQ(game().getNewLockIcon(property), -1);

    game().missions.shop.set(3, ShopMissionStatus::taken);
    EXPECT_TRUE(game().isNewLockIcon(property, 82, false));
    EXPECT_TRUE(game().isNewLockMaterial(property));
}

TEST_F(NewMarks, ACategoryThatIsMarkedAgainMovesToTheEnd) {
    for (const int category : {2, 5, 7}) EXPECT_FALSE(game().addNewSub(nature, category, 1));
    EXPECT_TRUE(game().addNewSub(nature, 5, 1));
    EXPECT_EQ(saved("sub_data_3"), "2!7!5!");
    EXPECT_TRUE(game().addNewSub(nature, 2, 0));
    EXPECT_TRUE(game().addNewSub(nature, 7, -1));
    EXPECT_EQ(saved("sub_data_3"), "7!5!");
}

TEST_F(NewMarks, ACategoryThatTheTabLacksLeavesNoBadge) {
    DataManager::get().saveData("sub_data_3", "3!-2!");
    DataManager::get().saveData("sub_data_4", "7!6!");
    restart();
    EXPECT_FALSE(game().addNewSub(nature, -1, -1));
    EXPECT_EQ(saved("sub_data_4"), "6!");
}

// Each badge is brought to the opposite of what an empty save gives, and then the save is taken away.
TEST_F(NewMarks, BadgesAreAnsweredWithoutTheStore) {
    lookAtBaseMaterials();
    game().endTutor(TutorialId::badGimmick);
    game().isNewIcon(shop, firstAreaShop.number, true);
    game().isNewCombineShop(RecipeKind::facility, 0, true);
    game().shopMissionFinish(0, ShopMissionStep::open);
    game().addMiniMission(0);
    for (const int n : {0, 1}) game().getDailyStatus(false, n, true);
    for (const int type : materialTypes) {
        for (int index = 0; index < game().getLockedMaterialSize(type); ++index)
            game().isNewLockIcon(type, index, true);
    }
    const std::vector<bool> expected = {true, false, true, true, false, false, false, true, true, false};
    restart();
    EXPECT_EQ(badges(), expected);

    emptyTheStore();
    EXPECT_EQ(badges(), expected);
}

}  // namespace
