/*
 * Takes the day's gift and draws it above two rows of day slots. init calls takeDayGift before it
 * draws anything, and the day and amount from there decide the reward line, the icons and the
 * stamps. The reward line and the close button appear a little later than the board.
 */
#include "ui/login/DailyBoard.h"

#include "engine/action/Actions.h"
#include "foundation/LocaleManager.h"
#include "kit/MoneyRow.h"
#include "kit/Motions.h"
#include "missions/DailyGift.h"
#include "services/AudioManager.h"
#include "town/GameLanguage.h"

using namespace engine;

namespace {

constexpr int slots = 10, slotsInARow = 5;  // the tenth is drawn, but never comes
constexpr NumberStrip dayStrip{"UI/num/num_loginbonus.png", {26, 34}, '0'};

const char* iconOf(bool gold) { return gold ? "gold.png" : "money.png"; }

void slam(Node& stamp) {
    stamp.setScale(2);
    stamp.run(sequence(ease(Ease::bounceIn, scaleTo(0.5, 1)), AudioManager::playSfxWithAction("RECEIVED_SEF")));
}

}  // namespace

void DailyBoard::init() {
    const auto [today, amount] = takeDayGift();

    addBackdrop();
    Sprite* board = add(Sprite::frame(inLanguage("framne_loginbonus.png")));
    addReward(*board, isGoldDay(today), amount);
    addDays(*board, today);
    showAfter(*addCornerCloseButton(*board, {20, -10}, [this] { close(); }), 0.8);
}

void DailyBoard::addReward(Node& board, bool gold, const TrillionNumber& amount) {
    Node* row = board.add(make<Node>(), {0, board.size().h - 120});
    showAfter(*row, 0.7);
    Node* place = row->add(make<Node>(), {board.middle().x - 20, 0});
    const MoneyRow digits = MoneyRow::addTo(*row, gold ? dayStrip : moneyStrip, 5);
    setTrillionImg(digits, amount, *place, {.digitWidth = gold ? 26 : 20});

    // The digits are laid out first, since the icon ends 15 to the left of the first one.
    row->add(Sprite::frame(iconOf(gold)), {digits.labels[0]->position.x - 15, 0})->anchor.x = 1;
    float end = 0;
    // Hidden nodes leave `end` as it is, so it stops at the right edge of the last visible one.
    // What follows is lined up from there.
    for (const Node* node : digits.nodes()) end = node->visible ? node->bounds().right() : end;
    if (!gold && !isEnglish()) {
        Sprite* mark = row->add(make<Sprite>(), {end + 3, 0});
        showCurrencyMark(*mark);
        mark->anchor.x = 0;
        scaleToHeight(*mark, 26);
        // Read after the scaling, or the words would be placed by the mark's unscaled width.
        end = mark->bounds().right();
    }
    row->add(makeText(LocalizedString("OUT_GAME", {2}), 26), {end + 15, 0})->anchor.x = 0;
}

void DailyBoard::addDays(Node& board, int today) {
    for (int day = 0; day < slots; ++day) {
        // Today's slot lies above its neighbours, so they do not cover the stamp while it is still
        // at double size.
        Sprite* slot = board.add(Sprite::frame("login_base.png"), day == today);
        const Size size = slot->size();
        // Day 7 falls in column 2 of row 1: x is 2.5 steps plus 35, and y is 270 less one row.
        slot->position = {(day % slotsInARow + 0.5f) * (size.w + 5) + 35, 270 - day / slotsInARow * (size.h + 10)};
        slot->add(dayStrip.make(std::to_string(day + 1)), {20, size.h - 10})->anchor = {0.5f, 0.5f};
        slot->add(Sprite::frame(iconOf(isGoldDay(day))), slot->middle());
        if (day > today) continue;
        Sprite* stamp = slot->add(Sprite::frame(inLanguage("complete.png")), slot->middle());
        // Earlier days carry their stamp from the start; today's alone comes down with a sound.
        if (day == today) slam(*stamp);
    }
}
