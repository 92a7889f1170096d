/*
 * Shows the area's name with its total income and plays a short effect when that has risen. The
 * income's node is made once and refilled from the game's current figures, so showRise() has to be
 * called after the level has changed. The coin and sparkles remove themselves.
 */
#include "ui/shops/IncomePlate.h"

#include "engine/action/Actions.h"
#include "engine/core/Random.h"
#include "foundation/Chance.h"
#include "foundation/LocaleManager.h"
#include "kit/Dialogs.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "ui/shops/ShopPieces.h"

using namespace engine;

namespace {

constexpr double riseSeconds = 0.5;
constexpr int sparkleZ = 100;

// The two pictures alternate without end, so whoever calls this must also see to the sprite's
// removal.
Sprite* addTwinkling(Node& parent, const std::string& stem, Vec2 at, int z) {
    Sprite* sprite = parent.add(Sprite::frame(stem + "_01.png"), at, z);
    sprite->run(forever(frames({stem + "_01.png", stem + "_02.png"}, 0.15)));
    return sprite;
}

}  // namespace

bool IncomePlate::init() {
    const GameManager& game = GameManager::get();
    setFrame("area_money_amount.png");
    // Area 1 has the text with index 0.
    Label* name = add(makeText(LocalizedString("AREA_NAME", {game.nowArea - 1}), 17), {43, middle().y});
    name->setLineHeight(18);
    name->fitInto({72, isEnglish() ? 40 : 19});  // only English names can be broken between words
    income_ = add(make<Node>(), {231, 18});
    showIncome();
    return true;
}

void IncomePlate::showIncome() {
    showAmount(*income_, GameManager::get().getAllGain(), moneyStrip, {.digitWidth = 20}, 205);
}

void IncomePlate::showRise() {
    showIncome();
    Sprite* coin = addTwinkling(*this, "lvup_coin", {104, middle().y}, 0);
    coin->run(sequence(wait(riseSeconds), removeSelf()));
    for (int left = dice(4) + 4; left > 0; --left) addSparkle(coin->position + Vec2{140, 0});
}

void IncomePlate::addSparkle(Vec2 start) {
    Random& random = Random::get();
    const Vec2 way{random.between(-80, 80), random.between(-30, 30)};
    // For a way of {80, 30} the curve is drawn first towards 16 across and at least 50 up, then
    // towards 88 across and 40 up, and ends at 80 and 30. Each sparkle thus rises before it drifts
    // aside.
    const Action flight = bezierTo(riseSeconds, start + Vec2{way.x / 5, 50 + random.below(50)},
                                   start + Vec2{way.x * 1.1f, 40}, start + way);
    Sprite* sparkle = addTwinkling(*this, "lvup_ef", start, sparkleZ);
    sparkle->setScale(0.8f);
    // The fade stops at 125, still visible, so the removal is what ends the sparkle.
    sparkle->run(sequence(together(flight, fadeTo(riseSeconds, 125)), removeSelf()));
}
