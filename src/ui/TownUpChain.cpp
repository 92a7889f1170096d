// A rise: the rank page, then the friend's present, the gold and the level's gift, or the next area in its place.

#include "ads/AdsManager.h"
#include "foundation/LocaleManager.h"
#include "kit/Tutorial.h"
#include "map/MainLayer.h"
#include "services/Game.h"
#include "services/NotificationManager.h"
#include "town/GameManager.h"
#include "town/Tutorials.h"
#include "ui/UILayer.h"
#include "ui/header/Header.h"
#include "ui/townup/LimitGift.h"
#include "ui/townup/ParentGuide.h"
#include "ui/townup/ReviewPrompt.h"
#include "ui/townup/TownUpDialog.h"

using namespace engine;

namespace {

constexpr int reviewTownLevel = 2;
constexpr int rankRewardsTab = 1;

}  // namespace

void UILayer::raiseTownLevel() {
    // Empty when no rise is due; otherwise the level before the rise, which is why 1 is added
    // below.
    const std::optional<int> oldLevel = GameManager::get().townLvupIfDue();
    if (!oldLevel) return;
    if (*oldLevel + 1 == islandTownLevel) createFooter();  // the island's tutorial begins with a closed fan
    showTownUp(TownUpDialog::rank, *oldLevel);
}

void UILayer::showTownUp(int page, int level) {
    const auto paid = [this, page](int gold) {
        addGoldAnimation(Game::SCREEN_CENTER, gold);
        // A page other than the rank page may have been opened from the achievements. They are
        // then refilled on their rewards tab, without `animate`, so that the open menu is kept.
        const bool fromAchievements = page != TownUpDialog::rank && dialogs[Container::achievements].visible;
        if (fromAchievements) createAchMenu(rankRewardsTab, false);
    };
    const TownUpDialog::Exits exits{
        .guide = [this](int at) { showTownUpParent(at); }, .paid = paid, .gift = [this] { showLimitGift(0); }};
    dialogs.turnTo<TownUpDialog>(Container::townUp, page, level, exits);
}

void UILayer::openNextArea() {
    GameManager& game = GameManager::get();
    game.nextTown();
    // The map changes only if the player now stands in the area opened last.
    if (game.nowArea == areaOpenedAs(game.progress.openAreaCount)) mainLayer->changeArea();  // ruins lie here now
    createAreaMenu(true);
}

void UILayer::showTownUpParent(int page) {
    Dialog& guide = Dialog::showOver<TownUpGuide>(*this, {}, Tutorial::overlayZ, page);
    guide.tag = overlayTag;
    // Page 0 of the guide closes with nothing after it; a later page leads on to the gift.
    if (page > 0) guide.onClosed = [this] { showLimitGift(0); };
}

// Turns the town-up container to the gift, and marks what shows as come by itself, so that what
// follows counts as a greeting too.
void UILayer::showLimitGift(int page) {
    greetings.telling = true;
    auto& gift = dialogs.turnTo<LimitGift>(Container::townUp, page);
    // Set on closing, not on closed: finishLimitGift may still hang its own onClosed on the same
    // dialog.
    gift.onClosing = [this, &gift] { finishLimitGift(gift); };
}

void UILayer::finishLimitGift(Dialog& gift) {
    GameManager& game = GameManager::get();
    game.unlockAreaLimit();
    const int level = game.progress.townLv;
    if (level == reviewTownLevel) showReviewDialog();
    // The island's tutorial is only noted as pending here, and not again once it is done.
    if (level == islandTownLevel && !getTutor(TutorialId::pearlIsland)) game.pendingTutorial = TutorialId::pearlIsland;
    // At level 0 the permission for notifications is asked for only after the gift has gone.
    if (level == 0) gift.onClosed = [] { NotificationManager::get().grantPermission(); };
}

void UILayer::showReviewDialog() {
    // The review prompt depends on what the ads manager reports; without it nothing opens.
    if (!AdsManager::get().getHasDialogAds()) return;
    Dialog::openOver<ReviewPrompt>(*this, Game::SCREEN_CENTER, Tutorial::overlayZ).tag = overlayTag;
}

void UILayer::onClickYes(const char* text) {
    if (!text) return;
    header->townNamePlate->rename(text);
    // A name equal to the start name does not count as naming the town. Otherwise the parents hear
    // of it half a second later.
    if (text != LocalizedString("START_NAME")) after(0.5, [this] { greetings.townNamed = true; });
}

void UILayer::showTownNameParent() {
    Dialog& guide = Dialog::showOver<TownNameGuide>(*this, {}, Tutorial::overlayZ);
    guide.tag = overlayTag;
    // The naming tutorial ends when the guide closes, not when it opens.
    guide.onClosed = [] { endTutor(TutorialId::naming); };
}
