#include "ui/Greetings.h"

#include "engine/action/Actions.h"
#include "engine/scene/Stage.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "foundation/Today.h"
#include "kit/Dialogs.h"
#include "kit/Tutorial.h"
#include "missions/SeasonLogins.h"
#include "platform/CommonFunction.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "town/OfflineMoney.h"
#include "town/Season.h"
#include "town/Tutorials.h"
#include "ui/UILayer.h"
#include "ui/events/EventInfo.h"
#include "ui/events/Fortune.h"
#include "ui/offers/Offers.h"
#include "ui/rewards/RewardDialogs.h"

struct Greeting {
    bool (*isDue)(const Greetings&);
    void (UILayer::*show)();
    float pause = 0;  // in which the player sees what has brought it about
};

namespace {

constexpr float restSeconds = 0.5f;  // since the last touch: it does not come under quick taps
constexpr double readingSeconds = 1;
constexpr int aboveAllZ = Tutorial::overlayZ + 1;

// Takes all taps, but hides nothing: what the player sees behind it has already come, and waits no longer when it goes.
struct Shield : engine::Node {
    engine::Size size() const override { return Game::SCREEN_SIZE; }
    bool touchable() const override { return true; }
    engine::Take touchBegan(const engine::Touch&) override { return engine::Take::swallow; }
};

bool isAreaDue(const Greetings&) {
    const TownProgress& progress = GameManager::get().progress;
    return progress.targetFlags[TownTarget::nextArea] && progress.openAreaCount < progress.areasOfLevel();
}

// The first day begins with the end of the first lessons.
bool isDayDue(const Greetings&) {
    return getTutor(TutorialId::levelUp) && DataManager::get().loadData(saveKey::loginDay, "") != todayText();
}

bool isMoneyDue(const Greetings&) { return pendingOfflineMoney() > 0; }

// In China the money comes first.
bool isCalendarDue(const Greetings& greetings) {
    return isSeasonLoginDue() && !(CommonFunction::get().isChinaRelease() && isMoneyDue(greetings));
}

bool isRiseDue(const Greetings&) { return GameManager::get().progress.targetFlags[TownTarget::levelUp]; }

bool areAllGhostsFound(const Greetings&) {
    const GameManager& game = GameManager::get();
    return game.collection.ghostBookEntryMark && isInEvent() == SeasonEventId::halloween2021;
}

bool isNameDue(const Greetings& greetings) { return greetings.townNamed && !getTutor(TutorialId::naming); }

// The first that is due is the next to come.
constexpr Greeting greetings[] = {
    {isAreaDue, &UILayer::openNextArea},
    {isDayDue, &UILayer::showLoginBonus},
    {isCalendarDue, &UILayer::checkEventLogin},
    {isMoneyDue, &UILayer::createOutGameCheck},
    {[](const Greetings&) { return NewShopNotice::isDue(); }, &UILayer::createNewInfor},
    {isRiseDue, &UILayer::raiseTownLevel, 1},
    {areAllGhostsFound, &UILayer::giveGhostReward},
    {[](const Greetings&) { return EventInfo::isDue(0); }, &UILayer::createinforDialog},
    {[](const Greetings&) { return Fortune::isDue(); }, &UILayer::createFortune},
    {isNameDue, &UILayer::showTownNameParent},
};

}  // namespace

void Greetings::process(float dt) {
    const auto next = std::ranges::find_if(greetings, [this](const Greeting& row) { return row.isDue(*this); });
    next_ = next == std::end(greetings) ? nullptr : next;
    if (arrival_ > 0) arrival_ = isDayDue(*this) ? arrival_ - dt : 0;
    const bool ready = next_ && arrival_ <= 0 && mayCome();
    calm_ = ready ? calm_ + dt : 0;
    untouched_ = engine::Stage::get().touches.areDown() ? 0 : untouched_ + dt;
    const bool isMoment = ready && calm_ >= next_->pause && untouched_ > restSeconds;
    if (isMoment && hud_.comeHome()) {
        (hud_.*next_->show)();
        telling = true;
    }
    if (telling) letRead();
}

// What comes by itself takes no tap in its first second: it would be the second of two that were meant for what was
// there before. Nor does the town when the next greeting follows. The pages that the player turns keep to his own pace.
void Greetings::letRead() {
    const Dialog* front = hud_.frontDialog();
    telling = front && !front->mayBeLeft();
    if (telling && hud_.offers->isVideoUnderWay()) return;
    const engine::Ref<engine::Node> page = telling ? front->children().front() : nullptr;  // each has a veil of its own
    const engine::Ref<engine::Node> last = std::exchange(page_, page);
    if (page == last || (!page && !next_)) return;
    const bool turned = page && last && front->settled();  // all others pop open
    const double seconds = turned ? popSeconds : readingSeconds;
    hud_.add(engine::make<Shield>(), aboveAllZ)->run(engine::sequence(engine::wait(seconds), engine::removeSelf()));
}

// Not while the player learns, builds or has something to read.
bool Greetings::mayCome() const {
    const GameManager& game = GameManager::get();
    if (!playerLooks || game.currentTutorial != TutorialId::none || game.placement.buildMode) return false;
    const Dialog* front = hud_.frontDialog();
    return !hud_.offers->isVideoUnderWay() && (!front || front->mayBeLeft());
}
