/*
 * Runs the materials list with its filters. The tab, the ticks, the bookmark mode and the river
 * choice decide the rows, and the thumbnail mode decides their layout. Each change that goes
 * through ends in showRows, which lists anew, updates the new marks and may open a hint. The two
 * modes are saved data, the panel's open state lives in the shared memory, and the ticks last only
 * as long as the tab is shown.
 */
#include "catalogue/MaterialWindow.h"

#include "catalogue/CategoryPanel.h"
#include "catalogue/Hints.h"
#include "catalogue/MaterialLooks.h"
#include "engine/action/Actions.h"
#include "engine/scene/Stage.h"
#include "foundation/DataManager.h"
#include "kit/Dialogs.h"
#include "missions/NewMarks.h"
#include "services/Game.h"
#include "sprites/sheets/Sheets.h"
#include "town/GameManager.h"
#include "town/tables/ShopTables.h"

using namespace engine;

namespace {

constexpr auto bookmarkKey = "save_bookmark_menu", thumbnailKey = "save_thumbnail_menu";
constexpr int tabCount = std::size(materialTabStems);

}  // namespace

bool MaterialWindow::init(CatalogueMemory& memory, bool riverOnly) {
    riverOnly_ = riverOnly;
    // The player may have been here by way of a placed item, and have left it so that the tutorial's road is not seen.
    const bool guided = GameManager::get().currentTutorial == TutorialId::materials;
    // A guided visit starts with both modes off, but the saved choices are only passed over here,
    // not overwritten.
    bookmarkMode_ = !guided && DataManager::get().loadData(bookmarkKey, false);
    thumbnailMode_ = !guided && DataManager::get().loadData(thumbnailKey, false);
    build("town_material.png", memory, guided ? BuildType::ground : memory.materialTab(), riverOnly);

    // The tabs come before the view buttons, because addViewButton measures the first tab.
    for (int i = 0; i < tabCount; ++i)
        tabs_.push_back(addTabButton(materialTabStems[i], i, tabCount, 10, [this, i] { chooseTab(materialTypes[i]); }));
    bookmarkButton_ = addViewButton(0, [this] { toggleBookmarkMode(); });
    thumbnailButton_ = addViewButton(1, [this] { chooseLayout(true); });
    listButton_ = addViewButton(2, [this] { chooseLayout(false); });
    showViewButtons();

    panel_ = add(make<CategoryPanel>(), 10);
    panel_->onFold = gated([this] { togglePanel(); });
    // The category is known only when the tick arrives, so the gated function is made and called
    // on the spot.
    panel_->onTick = [this](int category) { gated([&] { toggleCategory(category); })(); };
    // With 0 seconds the list takes its width and place at once, before the first rows are laid
    // out.
    makeRoomForPanel(0);
    // Fills ticks_, which showRows reads, so it must come before the first listing.
    showTab();
    showRememberedPlace();
    return true;
}

SmartButton* MaterialWindow::addViewButton(int index, std::function<void()> choose) {
    SmartButton* button = add(makeOnOffButton("btn_default", gated(std::move(choose))), 5);
    // With buttons 50 wide, indexes 0, 1 and 2 stand 0, 60 and 120 to the right of the first
    // place.
    button->position = {2 * tabs_[0].button->size().w + 70 + (button->size().w + 10) * index, tabHeight()};
    return button;
}

void MaterialWindow::chooseTab(int tab) {
    // exchange hands back the old tab, so the call gets the type being left while tab_ already
    // holds the new one.
    removePlistWithType(std::exchange(tab_, tab));
    showTab();
    showRows(std::nullopt);
}

void MaterialWindow::chooseLayout(bool thumbnails) {
    // While the hint is due, it takes the place of the tap: the layout stays as it is, and the
    // player taps again after reading.
    if (isDue(Hint::layouts)) return void(dialog_ = showThumTutor(*this, *thumbnailButton_));
    thumbnailMode_ = thumbnails;
    DataManager::get().saveData(thumbnailKey, thumbnailMode_);
    showViewButtons();
    showRows(std::nullopt);
}

void MaterialWindow::toggleBookmarkMode() {
    // If this answers true, the hint is already open and the mode must stay as it is.
    if (explainsBookmarksFirst()) return;
    bookmarkMode_ = !bookmarkMode_;
    DataManager::get().saveData(bookmarkKey, bookmarkMode_);
    showViewButtons();
    showRows(std::nullopt);
}

void MaterialWindow::toggleCategory(int category) {
    ticks_->toggle(category);
    panel_->show(*ticks_, memory_->subMenuOpen);
    showRows(std::nullopt);
}

void MaterialWindow::togglePanel() {
    memory_->subMenuOpen = !memory_->subMenuOpen;
    panel_->slideTo(*ticks_, memory_->subMenuOpen);
    makeRoomForPanel(CategoryPanel::slideSeconds);
    // Only the width has changed and not the choice of rows, so the scroll place is kept.
    showRows(list_->offset());
}

void MaterialWindow::showTab() {
    for (int i = 0; i < tabCount; ++i) tabs_[i].setChosen(materialTypes[i] == tab_);
    // Starts with new ticks each time, so those set on another tab are not carried over.
    ticks_.emplace(tab_);
    panel_->show(*ticks_, memory_->subMenuOpen);
}

void MaterialWindow::showViewButtons() {
    showOnOff(*bookmarkButton_, "btn_page_bookmark", bookmarkMode_);
    showOnOff(*thumbnailButton_, "btn_thumbnail", thumbnailMode_);
    showOnOff(*listButton_, "btn_default", !thumbnailMode_);
    // Only the layout that is not in use can be tapped.
    thumbnailButton_->setEnabled(!thumbnailMode_);
    listButton_->setEnabled(thumbnailMode_);
}

void MaterialWindow::showNewMarks() {
    isTabNew(tab_, true);
    for (int i = 0; i < tabCount; ++i) tabs_[i].newMark->visible = isTabNew(materialTypes[i], false);
}

// The panel stands at the edge of the screen: on a wide one it does not reach the list.
void MaterialWindow::makeRoomForPanel(double seconds) {
    const bool open = memory_->subMenuOpen;
    const float panelEdge = Stage::get().view.safeArea.x + 150 - Game::SCREEN_CENTER.x;
    // For a frame 800 wide, a safe area from 0 and a screen centre at 480, the panel's edge is at
    // -330 and the overlap is 400 - 330 = 70. The list then loses 70 of its width and starts at 25
    // + 75 = 100.
    const float overlap = open ? std::max(0.f, frame_->middle().x + panelEdge) : 0;
    const Vec2 corner = listCorner + Vec2{overlap > 0 ? overlap + 5 : 0, 0};
    list_->setWidth(fullListWidth() - overlap);
    if (seconds == 0) {
        list_->position = corner;
    } else {
        // When the panel opens, the list waits for its slide before it moves; when it closes, the
        // list moves straight away.
        list_->run(sequence(wait(open ? seconds : 0), moveTo(seconds, corner)));
    }
}

void MaterialWindow::showRows(std::optional<float> offset) {
    const Rows rows = materialRows({*ticks_, riverOnly_, bookmarkMode_});
    list(rows, thumbnailMode_ ? thumbnailLayout : cardLayout, offset);
    showNewMarks();

    const auto extraLook =
        std::ranges::find_if(rows, [](Item item) { return rowOf(item, SHOP_EXTRA_DATA) != nullptr; });
    // The hint waits for a listing that really holds an extra look, since it is about a card on
    // view.
    if (extraLook == rows.end() || !isDue(Hint::extraLooks)) return;
    list_->scrollTo(*extraLook);
    dialog_ = showShopUpgradeTutor(*this);
}

const Button* MaterialWindow::bookmarkFilter() const { return bookmarkButton_; }
