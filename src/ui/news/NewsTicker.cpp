#include "ui/news/NewsTicker.h"

#include "engine/action/Actions.h"
#include "foundation/LocaleManager.h"
#include "kit/Dialogs.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr double slideSeconds = 0.2;
constexpr float gap = 10;

}  // namespace

void NewsTicker::takeNews() {
    GameManager& game = GameManager::get();
    for (int id; (id = game.getNews()) != NewsId::none;) showNews(id);
    for (int id; (id = game.getEndNews()) != NewsId::none;) cancelNews(id);
}

void NewsTicker::showNews(int id) {
    AudioManager::get().playSfxSparingly("NEWS_SEF");
    SmartButton* entry = add(makeButton(inLanguage("news.png"), [this, id] { newsBtnCallback(id); }));
    entry->tag = id;
    addTextBlock(*entry, LocalizedString("NEWS", {id}), 17, {30, 10, entry->size().w - 46, 30});

    const Vec2 place = placeOf(*entry, newsEntries_.size());
    entry->position = {-entry->middle().x, place.y};
    entry->visible = fits(*entry, newsEntries_.size());
    entry->run(moveTo(slideSeconds, place - Vec2{10, 0}));
    newsEntries_.push_back(entry);
}

void NewsTicker::newsBtnCallback(int id) {
    playButtonSound();
    cancelNews(id);
}

void NewsTicker::cancelNews(int id) {
    const auto found = std::ranges::find(newsEntries_, id, &Node::tag);
    if (found == newsEntries_.end()) return;
    auto& entry = static_cast<Button&>(**found);
    const size_t index = found - newsEntries_.begin();
    newsEntries_.erase(found);
    GameManager::get().endNews(id);

    const float half = entry.middle().x, y = entry.position.y;
    entry.onClick = [](Button&) {};
    entry.stopAll();
    entry.run(sequence(moveTo(0.1, {left_ + half, y}), moveTo(slideSeconds, {-half, y}), removeSelf()));
    restack(index, slideSeconds);
}

void NewsTicker::resetNewsPos(float top) {
    if (std::exchange(top_, top) != top) restack(0, 0);
}

void NewsTicker::forgetEntries() {
    newsEntries_.clear();
    clear();
}

void NewsTicker::restack(size_t from, double delay) {
    for (size_t index = from; index < newsEntries_.size(); ++index) {
        Node& entry = *newsEntries_[index];
        entry.stopAll();
        entry.run(
            sequence(wait(delay), fits(entry, index) ? show() : hide(), moveTo(slideSeconds, placeOf(entry, index))));
    }
}

bool NewsTicker::fits(const Node& entry, size_t index) const {
    return placeOf(entry, index).y - entry.middle().y >= floor_;
}

Vec2 NewsTicker::placeOf(const Node& entry, size_t index) const {
    return {left_ + entry.middle().x, top_ - (float(index) + 0.5f) * (entry.size().h + gap)};
}
