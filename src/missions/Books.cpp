/*
 * Keeps the pages of the picture books and works out from the people book which ghost marks to
 * raise. Meeting something puts in an unseen page once, and a look with `markSeen` turns it to
 * seen. A new page from the ghosts' range leads straight on to the ghost check, which reads the
 * pages back and compares them with the saved list of shown ghosts. Claiming the reward lowers the
 * entry mark and opens the reward shop.
 */
#include "missions/Books.h"

#include <algorithm>

#include "foundation/SaveKeys.h"
#include "foundation/SavedList.h"
#include "missions/Achievements.h"
#include "missions/GhostPages.h"
#include "missions/MissionIds.h"
#include "missions/Recipes.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Tutorials.h"

namespace {

constexpr int lastCheckedEntry = 169;  // two pages past the ghosts

int pageOf(const RememberedList& book, int entry) {
    const auto page = std::ranges::find(book.records(), entry, &RememberedList::Record::first);
    return page == book.records().end() ? BookPage::missing : page->second;
}

}  // namespace

void addBook(int book, int entry) {
    GameManager& game = GameManager::get();
    if (pageOf(game.collection.books[book], entry) != BookPage::missing) return;
    game.collection.books[book].append({entry, BookPage::unseen});
    if (book == Book::people && entry >= firstGhostEntry && entry <= lastCheckedEntry) checkNewObakeMark();
}

int isBooked(int book, int entry, bool markSeen) {
    RememberedList& pages = GameManager::get().collection.books[book];
    const int page = pageOf(pages, entry);
    if (markSeen && page == BookPage::unseen) {
        auto records = pages.records();
        // The search can't miss here: `page` came from this very record.
        std::ranges::find(records, entry, &RememberedList::Record::first)->second = BookPage::seen;
        pages.replace(std::move(records));
    }
    // The answer is the page from before the marking, so the first look still gets unseen.
    return page;
}

// Only ever sets the marks: the screens clear them.
void checkNewObakeMark() {
    GameManager& game = GameManager::get();
    if (!getTutor(TutorialId::ghostBook)) game.collection.ghostBookMark = true;

    const SavedList shown = SavedList::load(saveKey::shownGhosts);
    int found = 0;
    for (int ghost = 0; ghost < ghostCount; ++ghost) {
        // Passes false, or counting the ghosts would itself mark them as seen.
        if (isBooked(Book::people, firstGhostEntry + ghost, false) == BookPage::missing) continue;
        ++found;
        if (!shown.contains({ghost})) game.collection.ghostBookMark = true;
    }
    // A full count is not enough: the shop that takeGhostReward unlocks is asked about as well, by
    // the same offset.
    if (found == ghostCount && lockCombineShop(ghostRewardShop - firstPearlShop))
        game.collection.ghostBookEntryMark = true;
}

void takeGhostReward() {
    GameManager::get().collection.ghostBookEntryMark = false;
    unlockCombineShop(ghostRewardShop - firstPearlShop);
    checkAllCombine();
    hideMissionAdd(HiddenMissionId::allGhosts, false);
}
