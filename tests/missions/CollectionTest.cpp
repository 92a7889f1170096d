/*
 * Checks how things come to be owned and how that is stored: unlocks, recipes, combined items,
 * book pages and login gifts. Many tests write a save entry and call restart(), which makes the
 * game read it back, so the write must come first. Lists are saved as entries that end in an
 * exclamation mark, with parts joined by an underscore.
 */
#include "missions/Books.h"
#include "missions/ItemTexts.h"
#include "missions/ListedMaterials.h"
#include "missions/LoginGifts.h"
#include "missions/MissionsFixture.h"
#include "missions/NewMarks.h"
#include "missions/Recipes.h"
#include "missions/Unlocks.h"
#include "town/ItemNames.h"
#include "town/tables/LoginGiftTables.h"

using namespace BuildType;
using namespace items;
using testing::Contains;
using testing::IsEmpty;

namespace {

class Collecting : public MissionsFixture {};

TEST_F(Collecting, RanksPrizesAndRecipesUnlockTheirItems) {
    EXPECT_TRUE(isUnlocked(nature, 14));
    EXPECT_TRUE(isUnlocked(nature, 0));
    for (const Item item : {fishingBoat, pearlSand, tofuCatHouse, pearlMuseum, fishMarket}) {
        EXPECT_FALSE(isUnlocked(item.type, item.number)) << item.number;
    }

    // The two saved values act only after restart(), and getLoginItem adds a gift as a third
    // source. The four items checked below then have to be open, while ground 9 stays locked.
    DataManager::get().saveData("townLv", 7);
    DataManager::get().saveData("combine_facility_data", "0!");
    getLoginItem(facility, 8);
    restart();
    for (const Item item : {fishingBoat, pearlSand, tofuCatHouse, pearlMuseum}) {
        EXPECT_TRUE(isUnlocked(item.type, item.number)) << item.number;
    }
    EXPECT_FALSE(isUnlocked(ground, 9));
}

TEST_F(Collecting, TheWithdrawnGroundsAreRefundedOnce) {
    DataManager::get().saveData("check_material_shop_1", false);
    DataManager::get().saveData("gold_unlock_material", "2_24!3_5!2_25!2_24!");
    restart();
    // Both withdrawn grounds leave the list, the doubled 2_24 included, while 3_5 stays.
    EXPECT_EQ(saved("gold_unlock_material"), "3_5!");
    // Ground 24 is unlocked again after the refund. If the next start repeated the refund, this
    // unlock would be gone and the gold would be more than 60.
    unlockMaterial(ground, 24);
    restart();
    EXPECT_EQ(game().getMyGold(), 60);
    EXPECT_TRUE(isUnlockedMaterial(ground, 24));
}

TEST_F(Collecting, OneMemberOfAPropertySetBringsTheOthersAtTheNextStart) {
    std::vector<int> members;
    for (int index = 0; index < getLockedMaterialSize(property); ++index) {
        const std::string set = getLockedMaterialData(property, index, LockedField::set);
        if (set.empty()) continue;
        // The first entry with a set decides which set is gathered, and later entries join if
        // theirs is the same. The indices come out ascending, as the final comparison needs.
        if (members.empty() || set == getLockedMaterialData(property, members[0], LockedField::set))
            members.push_back(index);
    }
    ASSERT_GT(members.size(), 1u);
    // Unlocks the last member, so the earlier ones can come only from completing the set at the
    // start.
    unlockMaterial(property, members.back());
    restart();
    EXPECT_EQ(getUnlockedMaterials(property), members);
}

TEST_F(Collecting, ARecipeIsAnnouncedWhenItBecomesPossible) {
    // A reference, so it shows the marks as they are after each check.
    const auto& ready = game().collection.newCombineMarks;
    saveLayout(pearlIsland, {{blueCarpet, 1}, {clearGlassFloor, 2}});
    // The materials are in place and 149 pearls are one too few. The pearl added next brings 150
    // and sets the third mark.
    game().addPearl(149);
    checkAllCombine();
    EXPECT_EQ(ready, (std::array{false, false, false}));

    game().addPearl(1);
    checkAllCombine();
    EXPECT_EQ(ready, (std::array{false, false, true}));
    EXPECT_THAT(takeNews(), Contains(NewsId::canCombine));
    // The mark is already set, so a second check must stay silent.
    checkAllCombine();
    EXPECT_THAT(takeNews(), IsEmpty());
}

TEST_F(Collecting, ALockedRecipeIsNotReadyUntilItIsGiven) {
    saveLayout(pearlIsland, {{boardedUpShop, 1}, {concreteTelephonePole, 2}, {streetNamePole, 3}});
    // Materials and pearls suffice from here on. The gift of shop 1039 is the one thing that
    // changes between the two checks.
    game().addPearl(400);
    checkAllCombine();
    EXPECT_FALSE(game().collection.newCombineMarks[RecipeKind::shop]);
    getLoginItem(shop, 1039);
    checkAllCombine();
    EXPECT_TRUE(game().collection.newCombineMarks[RecipeKind::shop]);
}

TEST_F(Collecting, CombinedItemsAreListedWithoutDamagedRecordsAndASetOnceIfAsked) {
    // Entry 2 stands for shop 1002 and entry 5 for 1005. The entries 99 and -3 match no recipe and
    // are dropped.
    DataManager::get().saveData("combine_data", "2!99!5!-3!");
    DataManager::get().saveData("combine_material_data", "4_3009!4_3015!4_3016!2_3000!4_7!4_3001!");
    restart();
    EXPECT_EQ(getCombinedNumbers(shop, false), (std::vector{1002, 1005}));
    // With true, 3015 and 3016 are left out as further members of a set already listed through
    // 3009. Without it, index -1 gives the count 4: 3009, 3015, 3016 and 3001.
    EXPECT_EQ(getCombinedNumbers(property, true), (std::vector{3009, 3001}));
    EXPECT_EQ(getCombinedNumber(property, -1, false), 4);
    EXPECT_EQ(getCombinedNumber(shop, 1, false), 1005);
    EXPECT_EQ(getCombinedNumber(shop, 2, false), -1);
}

TEST_F(Collecting, APageIsRecordedOnceAndKeepsItsPlace) {
    for (const int entry : {7, 3, 7}) addBook(Book::gifts, entry);
    // Reading with true marks the page as seen but returns the state from before. The saved entry
    // for 7 therefore ends in 1 although the call answers unseen.
    EXPECT_EQ(isBooked(Book::gifts, 7, true), BookPage::unseen);
    EXPECT_EQ(isBooked(Book::gifts, 8, true), BookPage::missing);
    EXPECT_EQ(saved("book_2"), "7_1!3_0!");
}

TEST_F(Collecting, TheThirteenthGhostBringsItsShopUnlessThatIsOwned) {
    for (int entry = 155; entry <= 167; ++entry) {
        // Entries 155 to 167 are thirteen. The mark is tested before each is added, so it must
        // still be off after twelve.
        EXPECT_FALSE(game().collection.ghostBookEntryMark);
        addBook(Book::people, entry);
    }
    EXPECT_TRUE(game().collection.ghostBookEntryMark);
    unlockCombineShop(40);
    restart();
    EXPECT_FALSE(game().collection.ghostBookEntryMark);
}

TEST_F(Collecting, EveryLoginGiftIsOwnedOnceItIsGiven) {
    std::vector<Item> given;
    for (const LoginCalendar& calendar : LOGIN_GIFT_DATA) {
        for (const LoginGift& day : calendar) {
            for (const Item item : day.items) {
                // The calendars can hold the same item more than once. It must count as a repeat
                // exactly if an earlier day has already given it.
                EXPECT_EQ(isRepeatLoginItem(item.type, item.number), std::ranges::count(given, item) > 0)
                    << item.number;
                getLoginItem(item.type, item.number);
                given.push_back(item);
            }
        }
    }
    restart();
    for (const Item item : given) EXPECT_TRUE(isRepeatLoginItem(item.type, item.number)) << item.number;
    EXPECT_TRUE(addNewSub(property, 4, -1));  // for property 2233
}

}  // namespace
