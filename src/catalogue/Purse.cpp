/*
 * Builds a gold frame sprite whose refresh closure reads money and gold from GameManager, once at
 * creation and then as a repeating callback on the sprite itself.
 */
#include "catalogue/Purse.h"

#include "kit/MoneyRow.h"
#include "town/GameManager.h"

using namespace engine;

Ref<Node> makePurse() {
    constexpr float goldRoom = 78;
    const Ref<Sprite> purse = Sprite::frame("maney_gold_frame.png");
    Node* place = purse->add(make<Node>(), {155, purse->middle().y - 3});
    const MoneyRow money = MoneyRow::addTo(*purse, moneyStrip);
    Digits* gold = purse->add(goldStrip.make(), {purse->size().w - 50, purse->middle().y - 5});
    const auto refresh = [=](float) {
        const GameManager& game = GameManager::get();
        setTrillionImg(money, game.getMyMoney(), *place, {.digitWidth = 20, .fit = true});
        gold->setText(std::to_string(game.getMyGold()));
        // Shrinks only: text 104 wide gets scale 0.75, and anything up to 78 stays at 1.
        gold->setScale(std::min(1.f, goldRoom / gold->size().w));
    };
    refresh(0);
    purse->every(0, refresh);
    return purse;
}
