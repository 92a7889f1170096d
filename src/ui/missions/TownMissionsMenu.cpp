/*
 * Runs the menu of daily, town and shop missions as one dialog whose content is thrown away and
 * rebuilt on every change. showTab picks the filler for the remembered tab, and the fillers hand
 * their missions to createTownPageView, which pages them and marks them as seen when shown. Tab,
 * page and filters live in the MissionsMemory passed in, so they survive both rebuilding and
 * closing. Claims pay out first, then rebuild the tab and return to the page they were made on.
 */
#include "ui/missions/TownMissionsMenu.h"

#include "kit/Guide.h"
#include "kit/PagedList.h"
#include "kit/Tutorial.h"
#include "missions/DailyMissions.h"
#include "missions/ShopMissions.h"
#include "missions/TownMissions.h"
#include "town/GameManager.h"
#include "town/Tutorials.h"
#include "ui/missions/DailyNotice.h"
#include "ui/missions/MissionPieces.h"

using namespace engine;

namespace {

constexpr int perPage = 4, lastCountedDay = 21;

bool rankTutorialRuns() { return GameManager::get().currentTutorial == TutorialId::rankMissions; }

}  // namespace

// Leaves the content empty, so showTab has to follow. The memory is kept by address and must
// outlive the menu.
void TownMissionsMenu::init(MissionsMemory& memory, Exits exits) {
    memory_ = &memory;
    exits_ = std::move(exits);
    addBackdrop();
    content_ = add(make<Node>());
}

// Passing last rebuilds the current tab. Clearing the content destroys the old frame and list, so
// frame_ is replaced here and list_ by the next page view; nodes kept from before are no longer
// valid.
void TownMissionsMenu::showTab(int tab) {
    if (tab != TownMenuTab::last) memory_->townTab = tab;
    content_->clear();
    frame_ = addMenuFrame(*content_, [this] { close(); });
    switch (memory_->townTab) {
    case TownMenuTab::daily: fillDailyTab(); break;
    case TownMenuTab::town: fillTownTab(); break;
    default: fillOrdersTab();
    }
    addTabs();  // after the list, which marks what it shows as seen
    exits_.filled();
}

void TownMissionsMenu::addTabs() {
    constexpr const char* labels[] = {"dailymission", "townmission", "tab_shopmission"};
    constexpr bool (*hasNews[])() = {isNewDaily, isNewTown, [] { return isNewShopMission(0); }};
    // The views of the orders part all belong to the third tab: allShops is 3 and shops start at
    // 4, and both come down to 2.
    const int shown = std::min<int>(memory_->townTab, TownMenuTab::orders);
    for (int tab = TownMenuTab::daily; tab <= TownMenuTab::orders; ++tab) {
        Node* button = addMenuTab(*frame_, tab, labels[tab], tab == shown, [this, tab] { chooseTab(tab); });
        Node* mark = addAttentionMark(*button, {button->size().w - 40, button->middle().y});
        // The tab on show starts without a mark, since its visible missions are about to be marked
        // as seen. The repeated check has no such exception, so news left on other pages can still
        // light it.
        mark->visible = tab != shown && hasNews[tab]();
        button->every(0, [=](float) { mark->visible = hasNews[tab](); });
        // While the rank tutorial runs, a finger points to the town tab until that tab is open.
        if (tab == TownMenuTab::town && shown != tab && rankTutorialRuns())
            addFinger(*frame_, Finger::left, {button->bounds().middle().x, button->position.y - 35}, {0, -35}, 20);
    }
}

void TownMissionsMenu::addTopRow(MissionFilter& filter, int completed) {
    // The box flips the filter through a reference after this function has returned, so the filter
    // has to be one in memory_, not a local copy.
    const auto boxOf = [this](bool& ticked) {
        return makeCheckBox(ticked, [this, &ticked] {
            if (!Tutorial::get().mayAct(Control::missionClaim)) return;
            ticked = !ticked;
            showTab(TownMenuTab::last);
            playButtonSound();
        });
    };
    // The row of boxes answers where it begins, and the count of completed missions ends 30 points
    // to the left of that.
    const Vec2 boxes = addRow(
        *frame_, {frame_->size().w - 50, frame_->size().h - 42},
        {boxOf(filter.running), wordPicture("not_achieved.png"), boxOf(filter.achieved), wordPicture("achieved.png")});
    addRow(*frame_, boxes - Vec2{30, 0},
           {Sprite::file(inLanguage("missing_plist/clear_count.png")), moneyStrip.make(std::to_string(completed)),
            Sprite::file(inLanguage("missing_plist/count.png"))});
}

void TownMissionsMenu::fillDailyTab() {
    const GameManager& game = GameManager::get();
    addTopRow(memory_->dailyFilter, getCompletedDaily());
    // The login day is shown up to day 21 and left out afterwards.
    if (const int day = getDailyDay(); day <= lastCountedDay) {
        addRow(*frame_, {210, frame_->size().h - 42},
               {wordPicture("tx_login.png"), moneyStrip.make(std::to_string(day)), wordPicture("tx_day.png")});
    }
    const std::vector<ListedMission> missions = listDailyMissions(memory_->dailyFilter);
    // An empty list means all done only if the player asked for running missions alone; otherwise
    // the note says there is nothing here.
    if (missions.empty()) addEmptyNote(*frame_, memory_->dailyFilter.asksOnlyForRunning());
    createTownPageView(missions, {inLanguage("frame_daily_mission.png"), createDailySmallFrame,
                                  &TownMissionsMenu::dailyMissionBtnCallback,
                                  [](const ListedMission& seen) { getDailyStatus(seen.row, seen.number, true); }});
    // The notice waits for a running tutorial to end, and opens over the list that has just been
    // filled.
    if (game.currentTutorial != TutorialId::none || !DailyNotice::isDue()) return;
    openOver<DailyNotice>(*this, {}, frameZ);
    exits_.told();
}

void TownMissionsMenu::fillTownTab() {
    addTopRow(memory_->townFilter, getCompletedTown());
    const std::vector<ListedMission> missions = listTownMissions(memory_->townFilter);
    if (missions.empty()) addEmptyNote(*frame_, memory_->townFilter.asksOnlyForRunning());
    createTownPageView(
        missions, {inLanguage("frame_mission.png"), createTownSmallFrame, &TownMissionsMenu::townMissionBtnCallback,
                   [](const ListedMission& seen) { getTownStatus(seen.row, seen.number, true); }});
    Tutorial::get().report(Cue::townTabOpened);
}

void TownMissionsMenu::createTownPageView(const std::vector<ListedMission>& missions, const ListKind& kind) {
    // The first unseen mission decides the page and overrides the remembered one: at index 9, with
    // four to a page, it opens page 2, counted from 0.
    const auto unseen = std::ranges::find_if(missions, &ListedMission::unseen);
    if (unseen != missions.end()) memory_->townPage = int(unseen - missions.begin()) / perPage;

    const bool orders = memory_->townTab == TownMenuTab::orders;
    const Size view{frame_->size().w - 50, frame_->size().h - 100};
    const auto makeEntry = [=, this](Node& page, int index, int slot) {
        Sprite* cell = page.add(Sprite::frame(kind.picture));
        // Two columns around the view's middle, two rows down: slot 3 is at the lower right.
        // Orders stand closer together than missions, with 8 points between rows instead of 22.
        cell->position = {view.w / 2 + (slot % 2 - 0.5f) * (cell->size().w + 20),
                          view.h - 15 - (slot / 2 + 0.5f) * (cell->size().h + (orders ? 8 : 22))};
        // Each button carries its own copy of the mission, and kind.onButton says which method of
        // the menu receives it.
        kind.fill(*cell, missions[index],
                  [this, act = kind.onButton, mission = missions[index]] { (this->*act)(mission); });
    };
    PagedList* list = list_ =
        frame_->add(make<PagedList>(view, int(missions.size()), perPage, makeEntry), {25, orders ? 35 : 50}, 5);
    list->anchor = {};
    // During the rank tutorial the daily list doesn't take touches, so the player can't page
    // through it instead of going to the town tab.
    list->takesTouches = !(rankTutorialRuns() && memory_->townTab == TownMenuTab::daily);
    // The list may have become shorter since the page was remembered, for example after a box was
    // unticked, so the page is held to the last one.
    list->setPage(std::min(memory_->townPage, list->pageCount() - 1));
    list->onPage = [this](int page) { memory_->townPage = page; };
    // Marks missions as seen only when their page is on show. It works on its own copy of the
    // list, whose unseen flags it uses up; with 6 missions, page 1 covers indexes 4 and 5.
    list->every(0, [=, left = missions](float) mutable {
        const size_t first = list->page() * perPage, end = std::min(first + perPage, left.size());
        for (size_t shown = first; shown < end; ++shown) {
            // Only once: a mission that is finished meanwhile is new again.
            if (std::exchange(left[shown].unseen, false)) kind.markSeen(left[shown]);
        }
    });
    if (!orders) list->addSlider(*frame_, {frame_->middle().x, 36}, 20);
}

void TownMissionsMenu::chooseTab(int tab) {
    if (!Tutorial::get().mayAct(Control::missionsTab, tab)) return;
    playButtonSound();
    // A page number means nothing on another tab, so the new one starts at its first page, unless
    // an unseen mission moves it on.
    memory_->townPage = 0;
    showTab(tab);
}

void TownMissionsMenu::dailyMissionBtnCallback(const ListedMission& mission) {
    if (!settled() || !Tutorial::get().mayAct(Control::missionClaim)) return;
    // The page is noted before the rebuild, which may overwrite townPage when the claim has
    // brought up an unseen mission.
    const int page = memory_->townPage;
    playClaimSound();
    // The reward is paid before showTab, so the new list already shows this mission as claimed.
    getDailyBonus(mission.row, mission.number);
    showTab(TownMenuTab::daily);
    stayOn(page);
}

void TownMissionsMenu::townMissionBtnCallback(const ListedMission& mission) {
    if (!settled() || !Tutorial::get().mayAct(Control::missionClaim)) return;
    const int page = memory_->townPage;
    playClaimSound();
    getTownBonus(mission.row, mission.number);
    showTab(TownMenuTab::town);
    stayOn(page);
    // Asked for after the rebuild, and with each claim until the tutorial counts as done.
    if (!getTutor(TutorialId::townMissions)) exits_.tutorial(TutorialId::townMissions);
}

// A claim may open a mission on another page, which is no reason to leave this one.
void TownMissionsMenu::stayOn(int page) { list_->setPage(page); }
