/*
 * Writes the player's money and gold, and animates what is gained or spent. Each frame, process
 * takes the change flags from the game's HudFlags and redraws just the figures they name. Money
 * has two complete looks on the same spot, of which one is visible, depending on whether a gimmick
 * is active. Gold is held back for a moment after its pieces have started, so the figure does not
 * run ahead of them.
 */
#include "ui/header/MoneyCounter.h"

#include <utility>

#include "engine/action/Actions.h"
#include "foundation/Chance.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/Gimmicks.h"
#include "town/Tutorials.h"

using namespace engine;

namespace {

constexpr int figureZ = 5, coinZ = 10, goldPieceZ = 20;
constexpr float goldHoldSeconds = 1;
constexpr int goldForTutorial = 50;

void fly(Sprite& piece, Vec2 target) {
    const double delay = fraction() * 0.5;
    // With both fractions at 0.5 a piece waits 0.25 seconds and flies for 0.55. The fade takes 0.2
    // seconds longer than the flight, so the piece can still be seen when it arrives.
    const double flight = fraction() * 0.5 + 0.3;
    piece.opacity = 0;
    piece.run(sequence(wait(delay), fadeIn(0), together(moveTo(flight, target), fadeOut(flight + 0.2)), removeSelf()));
}

void offerGoldTutorial(GameManager& game) {
    if (game.getMyGold() < goldForTutorial || getTutor(TutorialId::gold)) return;
    if (game.currentTutorial == TutorialId::badGimmick || game.currentTutorial == TutorialId::gold) return;
    // A tutorial that is already pending keeps its place. The gold one then gets another chance
    // when the gold figure is next refreshed by process.
    if (game.pendingTutorial == TutorialId::none) game.pendingTutorial = TutorialId::gold;
}

}  // namespace

bool MoneyCounter::init() {
    setFrame("maney_gold_frame.png");
    const float middle = size().h / 2;
    hindered_.yenSign = add(make<Sprite>(), {251, middle - 3});
    normal_.yenSign = add(make<Sprite>(), {251, middle - 2});
    moneyAnchor_ = add(make<Node>(), {145, middle - 3});
    normal_.row = MoneyRow::addTo(*this, moneyStrip, figureZ);
    hindered_.row = MoneyRow::addTo(*this, decreaseStrip, figureZ);
    goldLabel_ = add(goldStrip.make(), {size().w - 50, middle - 5});
    showWallet();
    return true;
}

void MoneyCounter::process(float dt) {
    GameManager& game = GameManager::get();
    HudFlags& hud = game.hud;
    // The exchange clears the flag as it reads it, so one change is shown once.
    if (std::exchange(hud.moneyChanged, false)) updateHeaderMoney();
    if (hud.lastMoneyChange != 0) showMoneyAnimation(std::exchange(hud.lastMoneyChange, TrillionNumber()));

    if (goldHoldTimer_ >= 0) goldHoldTimer_ -= dt;
    // The timer has to be tested first: while it runs, goldChanged stays set and the new figure is
    // written after the wait.
    if (goldHoldTimer_ < 0 && std::exchange(hud.goldChanged, false)) {
        updateGold();
        offerGoldTutorial(game);
    }
}

void MoneyCounter::showWallet() {
    updateHeaderMoney();
    updateGold();
}

void MoneyCounter::updateHeaderMoney() {
    const GameManager& game = GameManager::get();
    const bool hindered = getGimmickNum() >= 0;
    const Look& shown = hindered ? hindered_ : normal_;
    const Look& other = hindered ? normal_ : hindered_;
    // Both looks share one place, so the unused row and its sign must be hidden, or the two would
    // overlap after a gimmick comes or goes.
    for (Node* node : other.row.nodes()) node->visible = false;
    other.yenSign->visible = false;

    setTrillionImg(shown.row, game.getMyMoney(), *moneyAnchor_,
                   {.digitWidth = hindered ? 18 : 20, .fit = true, .suffix = hindered ? "_b" : ""});
    showCurrencyMark(*shown.yenSign, hindered);
    shown.yenSign->visible = !isEnglish();
    // Comes after setTrillionImg, because the sign takes its height from the first label of the
    // finished row.
    scaleToHeight(*shown.yenSign, shown.row.labels[0]->bounds().h);
}

void MoneyCounter::updateGold() {
    constexpr float room = 78;
    goldLabel_->setText(std::to_string(GameManager::get().getMyGold()));
    // Shrinks but never enlarges: a figure 104 wide gets the scale 0.75, one of 60 stays at 1.
    goldLabel_->setScale(std::min(1.f, room / goldLabel_->size().w));
}

void MoneyCounter::showMoneyAnimation(const TrillionNumber& change) {
    const bool spent = change < 0;
    Node* place = add(make<Node>(), {120, size().h});
    const MoneyRow row = MoneyRow::addTo(*this, spent ? decreaseStrip : increaseStrip, figureZ);
    setTrillionImg(row, spent ? change * -1 : change, *place, {.suffix = spent ? "_b" : "_r", .leadingPoint = true});
    // The node only told setTrillionImg where to write. The digits hang on the counter, so they
    // outlive it.
    place->remove();

    const Action rise = sequence(together(moveBy(1.2, {0, 10}), sequence(wait(0.8), fadeOut(0.4))), removeSelf());
    for (Node* node : row.nodes()) node->run(rise);
}

void MoneyCounter::addMoneyAnimation(Vec2 from) {
    for (int coins = dice(3) + 4; coins > 0; --coins) {
        Sprite* coin = parent()->add(Sprite::frame("money.png"), from, coinZ);
        fly(*coin, {bounds().x + coin->size().w / 2 + 3, position.y - 3});
    }
}

void MoneyCounter::addGoldAnimation(Node& layer, Vec2 from, int count) {
    goldHoldTimer_ = goldHoldSeconds;
    for (int i = 0; i < count; ++i)
        fly(*layer.add(Sprite::frame("gold.png"), from, goldPieceZ), {bounds().right() - 140, position.y});
}
