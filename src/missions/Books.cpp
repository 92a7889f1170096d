// The picture books fill with whatever the player meets.
#include <algorithm>

#include "foundation/SavedList.h"
#include "missions/Ghosts.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"

namespace {

constexpr int lastGhostEventEntry = 169;  // two pages after the ghosts belong to their event
constexpr int ghostRewardRecipe = items::ghostStoryTavern.number - firstPearlShop;

int pageOf(const RememberedList& book, int entry) {
    const auto page = std::ranges::find(book.records(), entry, &RememberedList::Record::first);
    return page == book.records().end() ? BookPage::missing : page->second;
}

}  // namespace

void GameManager::addBook(int book, int entry) {
    if (pageOf(collection.books[book], entry) != BookPage::missing) return;
    collection.books[book].append({entry, BookPage::unseen});
    if (book == Book::people && entry >= firstGhostEntry && entry <= lastGhostEventEntry) checkNewObakeMark();
}

int GameManager::isBooked(int book, int entry, bool markSeen) {
    RememberedList& pages = collection.books[book];
    const int page = pageOf(pages, entry);
    if (markSeen && page == BookPage::unseen) {
        auto records = pages.records();
        std::ranges::find(records, entry, &RememberedList::Record::first)->second = BookPage::seen;
        pages.replace(std::move(records));
    }
    return page;
}

// Only ever sets the marks: the screens clear them.
void GameManager::checkNewObakeMark() {
    if (!getTutor(TutorialId::ghostBook)) collection.ghostBookMark = true;

    const SavedList shown = SavedList::load(shownGhostsKey);
    int found = 0;
    for (int ghost = 0; ghost < ghostCount; ++ghost) {
        if (isBooked(Book::people, firstGhostEntry + ghost, false) == BookPage::missing) continue;
        ++found;
        if (!shown.contains({ghost})) collection.ghostBookMark = true;
    }
    if (found == ghostCount && lockCombineShop(ghostRewardRecipe)) collection.ghostBookEntryMark = true;
}
