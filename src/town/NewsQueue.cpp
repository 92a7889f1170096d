/*
 * Passes news ids from waiting to shown to ended. takeNext() moves an id from the first list to
 * the second, and close() copies shown ids to the third, where takeEnded() fetches them. An id
 * stays among the shown until end() is called for it, and add() turns it away until then.
 */
#include "town/NewsQueue.h"

#include <utility>

#include "town/Ids.h"
#include "town/Item.h"

namespace {

int takeFirst(std::vector<int>& ids) {
    if (ids.empty()) return NewsId::none;
    const int id = ids.front();
    ids.erase(ids.begin());
    return id;
}

}  // namespace

void NewsQueue::add(int id) {
    // The flag outlasts the news itself: this id is accepted once, and again only after restart().
    if (id == NewsId::muchNature && std::exchange(natureNewsGiven_, true)) return;
    if (!isIn(id, newsQueue_) && !isIn(id, newsShown_)) newsQueue_.push_back(id);
}

int NewsQueue::takeNext() {
    if (!newsQueue_.empty()) newsShown_.push_back(newsQueue_.front());
    return takeFirst(newsQueue_);
}

void NewsQueue::close(int first, int last) {
    for (int id : newsShown_) {
        if (id >= first && id <= last && !isIn(id, newsEnded_)) newsEnded_.push_back(id);
    }
}

int NewsQueue::takeEnded() { return takeFirst(newsEnded_); }

void NewsQueue::end(int id) { std::erase(newsShown_, id); }

void NewsQueue::showAgain() {
    // When nothing shows, the waiting news are kept.
    if (!newsShown_.empty()) newsQueue_ = std::exchange(newsShown_, {});
}

void NewsQueue::restart() {
    newsQueue_.clear();
    newsShown_.clear();
    natureNewsGiven_ = false;
}
