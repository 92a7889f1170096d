/*
 * Builds the small frames that tell of something received. Where items are shown, their sheets are
 * leased first, since the pictures are made from them. Then comes the page behind, which takes the
 * tap that ends the dialog, and last the panel, which the filling functions complete with content
 * and arrow.
 */
#include "ui/rewards/RewardDialogs.h"

#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "foundation/SaveKeys.h"
#include "kit/Guide.h"
#include "services/AudioManager.h"
#include "town/Catalogue.h"
#include "town/ItemNames.h"
#include "town/TownProgress.h"
#include "ui/rewards/RewardPanels.h"

using namespace engine;
using namespace items;

namespace {

constexpr Item ruins[] = {ruinedShop, boardedUpShop};

// Holds the dialog by reference, so the answer must not outlive it. A tap that comes before the
// dialog has settled does nothing.
std::function<void()> leaveAtOnce(Dialog& dialog) {
    return [&dialog] {
        if (dialog.settled()) dialog.closeAtOnce();
    };
}

}  // namespace

void ItemDialog::init(const std::vector<Item>& items) {
    for (Item item : items) leaseSheetsOf(item);
    addClosingPage();
    // The title follows the first item, so the list must not be empty, and a mixed list is named
    // after its first kind.
    Sprite* panel = addPanel(receivedTitle(items[0]));
    items.size() == 1 ? fillWithItem(*panel, items[0]) : fillWithItems(*panel, items, true);
    playButtonSound();
}

Dialog::Leave ItemDialog::closing() {
    AudioManager::get().playSfx("RECEIVED_SEF");
    return Leave::shrink;
}

void RecipeDialog::init(int shop) {
    leaseSheetsOf({BuildType::shop, shop});
    addPageBackdrop(leaveAtOnce(*this));
    fillWithItem(*addPanel(LocalizedString("GET_COMBINE_SHOP")), {BuildType::shop, shop});
    playButtonSound();
}

void RankLimitNotice::init(int shop) {
    addPageBackdrop(leaveAtOnce(*this));
    Sprite* panel = addPanel(LocalizedString("GET_COMBINE_SHOP"));
    const std::string name = getBuildName(BuildType::shop, shop);
    SmartText* text = panel->add(makeText(fillIn(LocalizedString("RANK_LIMIT"), name, islandTownLevel), 22));
    text->position = panel->middle() - Vec2{0, 10};
    text->fitInto({440, 100}, Align::left);
    colorMarkedWords(*text);
    addNextArrow(*panel);
}

void GoldDialog::init(int amount) {
    addClosingPage();
    fillWithGold(*addPanel(LocalizedString("GET_GOLD")), amount);
}

bool NewShopNotice::isDue() { return !DataManager::get().loadData(saveKey::newShopTold, false); }

void NewShopNotice::init() {
    // Saved before anything is shown, so isDue() turns false even if the dialog is cut short.
    DataManager::get().saveData(saveKey::newShopTold, true);
    for (Item item : ruins) leaseSheetsOf(item);
    addClosingPage();
    fillWithItems(*addPanel(LocalizedString("GET_NEW_MATERIALYA")), ruins, true);
}
