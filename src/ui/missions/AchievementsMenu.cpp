/*
 * Shows achievements and ranks in pages of six and handles their claims. Each change of tab,
 * filter or reward state ends in fill, which clears content_ and builds the frame, tabs, top row
 * and pages anew from fresh lists. What must survive this, the filter and the page, is kept in the
 * MissionsMemory given to init. A single claim leads on to the prompt for claiming the rest.
 */
#include "ui/missions/AchievementsMenu.h"

#include "kit/PagedList.h"
#include "missions/Achievements.h"
#include "town/GameLanguage.h"
#include "ui/missions/AchievementDialogs.h"
#include "ui/missions/AchievementFrame.h"
#include "ui/missions/MissionPieces.h"

using namespace engine;

namespace {

constexpr int perPage = 6;
constexpr double boxRestSeconds = 0.5;

Ref<Node> makeCount(size_t count) { return moneyStrip.make(std::to_string(count)); }

Ref<Node> makeBoxCaption(const std::string& name) {
    // When getLanguageFile is empty, the caption's picture has a 2 before its ending.
    return wordPicture(name + (getLanguageFile().empty() ? "2.png" : ".png"));
}

}  // namespace

void AchievementsMenu::init(MissionsMemory& memory, int tab, std::function<void(int)> showGift) {
    // Only the address is kept, and callbacks write through it, so the memory must outlive the
    // menu.
    memory_ = &memory;
    showGift_ = std::move(showGift);
    addClosingBackdrop();
    // Holds all that fill replaces. The backdrop and the dialogs are not its children and stay
    // when it is cleared.
    content_ = add(make<Node>());
    showTab(tab);
}

void AchievementsMenu::showTab(int tab) {
    tab_ = tab;
    fill(true);
}

void AchievementsMenu::fill(bool seekReward) {
    content_->clear();
    Sprite* frame = addMenuFrame(*content_, [this] { close(); });
    addTabs(*frame);
    // Ranks have no filter and no top row, and the page is not moved to a reward, since a rank is
    // never claimable.
    if (tab_ == popularity) return addPages(*frame, listRanks(), false);

    std::vector<Achievement> entries = listAchievements();
    // The top row counts all entries, so it is built before the filter removes any.
    addTopRow(*frame, entries);
    std::erase_if(entries, [this](const Achievement& entry) { return !memory_->achFilter.shows(entry.achieved()); });
    if (entries.empty()) addEmptyNote(*frame, memory_->achFilter.asksOnlyForRunning());
    addPages(*frame, std::move(entries), seekReward);
}

void AchievementsMenu::addTabs(Node& frame) {
    constexpr const char* labels[] = {"achievement", "popularity"};
    for (const int tab : {achievements, popularity}) {
        Node* button = addMenuTab(frame, tab, labels[tab], tab == tab_, [this, tab] { chooseTab(tab); });
        if (isNewMission(tab)) addNewMark(*button, {50, button->size().h - 15});
    }
}

void AchievementsMenu::addTopRow(Node& frame, const std::vector<Achievement>& all) {
    // Refers to the filter in memory_, not to a local copy, so the callbacks may keep the
    // reference and their changes last beyond the next fill.
    MissionFilter& filter = memory_->achFilter;
    const Vec2 boxes = addRow(
        frame, {frame.size().w - 50, frame.size().h - 42},
        {makeOnOffButton("btn_hidden_achive_hint", [this] { showAchHintsDialog(); }),
         makeCheckBox(filter.running, [this, &filter] { toggle(filter.running); }), makeBoxCaption("not_achieved"),
         makeCheckBox(filter.achieved, [this, &filter] { toggle(filter.achieved); }), makeBoxCaption("achieved")});
    // Each row is laid from the point the one before it returned, so the order of these three
    // calls is fixed.
    const Vec2 hidden =
        addRow(frame, boxes - Vec2{10, 0}, {wordPicture("notclear.png"), makeCount(undiscoveredMissions().size())});
    addRow(frame, hidden - Vec2{25, 0},
           {wordPicture("clear_achievement.png"), makeCount(std::ranges::count_if(all, &Achievement::achieved)),
            Sprite::frame("slash.png"), makeCount(all.size())});
}

void AchievementsMenu::addPages(Node& frame, std::vector<Achievement> entries, bool seekReward) {
    const auto reward = std::ranges::find_if(entries, &Achievement::claimable);
    // Opens the page of the first reward to claim: index 13 is on page 2, counted from 0. Without
    // one, the remembered page stands.
    if (seekReward && reward != entries.end()) memory_->achPage = int(reward - entries.begin()) / perPage;

    const Size view{frame.size().w - 50, frame.size().h - 100};
    // The entries are captured by copy, since pages can be made after this call has returned.
    const auto makeEntry = [this, entries, view](Node& page, int index, int slot) {
        Sprite* cell = page.add(Sprite::frame("small_frame.png"));
        // Two columns, filled row by row: slot 3 is in the right column, at three quarters of the
        // width, and in the second row.
        cell->position = {view.w * (slot % 2 + 0.5f) / 2, view.h - 8 - (slot / 2 + 0.5f) * (cell->size().h + 2)};
        createAchFrame(*cell, entries[index], [this, entry = entries[index]] { achBtnCallback(entry); });
    };
    PagedList* list = frame.add(make<PagedList>(view, int(entries.size()), perPage, makeEntry), {25, 40}, 5);
    list->anchor = {};
    // The remembered page may lie past the end, for instance after a filter has shortened the
    // list.
    list->setPage(std::min(memory_->achPage, list->pageCount() - 1));
    list->addSlider(frame, {frame.middle().x, 36}, 20);
    list->onPage = [this](int page) { memory_->achPage = page; };
}

void AchievementsMenu::chooseTab(int tab) {
    playButtonSound();
    // Starts from the first page; showTab may then move on to the first one with a reward.
    memory_->achPage = 0;
    showTab(tab);
}

void AchievementsMenu::toggle(bool& box) {
    // Sets the flag and reads its old value in one step, so taps within half a second of an
    // accepted one are dropped. The flag belongs to the menu because the boxes themselves are
    // rebuilt by each toggle.
    if (std::exchange(boxesResting_, true)) return;
    after(boxRestSeconds, [this] { boxesResting_ = false; });
    // Must change before chooseTab, whose fill reads the filter.
    box = !box;
    chooseTab(achievements);
}

void AchievementsMenu::achBtnCallback(const Achievement& entry) {
    if (!settled()) return;
    if (entry.kind == Achievement::Kind::rank) {
        // Entry 3 asks for gift 6.
        showGift_(2 * entry.id);
        return playButtonSound();
    }
    // The entry comes from the tapped button's callback, and fill clears that button, so it is
    // read before and not after. False keeps the player on the same page.
    entry.claim();
    fill(false);
    playClaimSound();
    showAchAllReceiveDialog();
}

void AchievementsMenu::showAchAllReceiveDialog() {
    // Asked of a fresh list, after the claim, and without the filter: rewards in entries that are
    // filtered out count too.
    if (std::ranges::none_of(listAchievements(), &Achievement::claimable)) return;
    openOver<ClaimAllPrompt>(*this, {}, frameZ, [this] {
        playButtonSound();
        // Lists again at the moment of consent, so the claims follow the current state and not
        // that of when the prompt opened.
        for (const Achievement& entry : listAchievements())
            if (entry.claimable()) entry.claim();
        fill(false);
        playClaimSound();
    });
}

void AchievementsMenu::showAchHintsDialog() {
    playButtonSound();
    openOver<HintsDialog>(*this, {}, frameZ);
}
