/*
 * Builds one card for each lottery machine, with its prizes and either a draw button or the set
 * bonus, and runs a draw from tap to prize. A tap goes through gachaBtnCallback, which draws at
 * once and then plays the show; when that closes, endGachaAni presents the pieces won and reloads
 * the cards. The member drawn_ links these steps: it blocks a second draw while one is under way,
 * and tells the reloaded cards which prize's mark should drop in.
 */
#include "ui/materials/LotteryPage.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "kit/Fittings.h"
#include "missions/Draws.h"
#include "missions/SpecialItems.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "town/tables/SpecialItemTables.h"
#include "ui/materials/PrizeDialog.h"
#include "ui/rewards/DrawShow.h"

using namespace engine;

namespace {

constexpr Size cellSize{700, 490};
constexpr int showZ = 10;
// Rows hold five slots. The second value is the one machine whose first two prizes addPrizeIcon
// shows in exchanged places.
constexpr int slotsInARow = 5, machineWithSwappedFirstPrizes = ItemSet::summerFestival;
constexpr double setBonusPercent = 5;

// Machine and item count from 0 but the pictures from 1, so machine 2, item 0 gives
// "speciial_icon_03_01.png". The spelling is part of the file name.
std::string iconOf(int machine, int item) { return fillIn("speciial_icon_%02d_%02d.png", machine + 1, item + 1); }
// The text's second index is item + 1, which leaves index 0 for the machine's own title:
// makeMachine asks for it with item -1.
std::string nameOf(int machine, int item) { return LocalizedString("GACHA_ITEM_SET_ICON_NAME", {machine, item + 1}); }

void addLimitedTag(Node& card, std::string_view key) {
    Sprite* tag = card.add(Sprite::file("missing_plist/tag_base.png"), {card.size().w - 10, card.size().h - 30});
    // With the anchor at the right edge, the tag ends 10 short of the card's right side whatever
    // the width of its picture.
    tag->anchor.x = 1;
    SmartText* words = tag->add(makeText(LocalizedString(key), 20), tag->middle());
    words->fitInto({tag->size().w - 14, 26});
    words->setTextColor({white});
}

void addSetBonus(Node& card) {
    Sprite* plate = card.add(Sprite::frame(inLanguage("complete_bonus_base.png")), {card.middle().x, 45}, 10);
    SmartText* bonus = plate->add(makeText(fillIn(LocalizedString("GACHA_COMPLETE_ADD"), setBonusPercent), 21),
                                  plate->middle() - Vec2{0, 15});
    bonus->fitInto({plate->size().w - 20, 30});
    bonus->setTextColor({hex("00a940")});
}

}  // namespace

bool LotteryPage::init(Dialog& window, Size frame) {
    window_ = &window;
    markLotterySeen();
    machines_ = lotteryMachines();
    // The cards are made from machines_ by index, so the list must be filled before the table is
    // shown and must keep its order while the table stands.
    const auto makeCard = [this](int index) { return makeMachine(machines_[index]); };
    table_ = add(make<CardRow>(Size{frame.w - 50, frame.h - 50}, cellSize, makeCard), {25, 15}, 5);
    table_->show(int(machines_.size()));
    return true;
}

Ref<Node> LotteryPage::makeMachine(const LotteryMachine& machine) {
    const bool complete = isSpGroupComplete(machine.group);
    const Ref<Sprite> card = Sprite::frame(complete ? "frame_special_complete.png" : "frame_special.png");
    addTitle(*card, nameOf(machine.group, -1))->fitInto({240, 30});
    if (!machine.limited.empty()) addLimitedTag(*card, machine.limited);
    for (int slot = 0; slot < Collection::drawnPerGroup; ++slot) addPrizeIcon(*card, machine.group, slot);
    // A complete group gets the bonus plate in place of the button, so nothing more can be drawn
    // from its card.
    complete ? addSetBonus(*card) : addDrawButton(*card, machine.group);
    return card;
}

void LotteryPage::addPrizeIcon(Node& card, int machine, int slot) {
    // On that one machine slot 0 shows item 1 and slot 1 shows item 0; other slots show the item
    // of their own number. From here on only the position goes by slot: picture, name, ownership
    // and the fresh mark must all use item.
    const int item = machine == machineWithSwappedFirstPrizes && slot < 2 ? 1 - slot : slot;
    Sprite* icon = card.add(Sprite::frame(iconOf(machine, item)));
    const Size size = icon->size();
    // The division is between integers and gives the row. Slot 7 lies in column 2 of row 1: its
    // centre is 2.5 * (w + 10) + 15 from the left, and one step of h + 20 below the first row.
    icon->position = {(slot % slotsInARow + 0.5f) * (size.w + 10) + 15,
                      card.size().h - 60 - size.h / 2 - slot / slotsInARow * (size.h + 20)};
    card.add(makeText(nameOf(machine, item), 18), icon->position - Vec2{0, size.h / 2 + 9}, 5)->fitInto({size.w, 25});
    if (!isSPItemGet(machine, item)) return;

    Sprite* mark = card.add(Sprite::frame(inLanguage("atari.png")), 5);
    // Half the difference of the two sizes brings the mark's top left corner onto the icon's top
    // left corner.
    mark->position = icon->position + Vec2{mark->size().w - size.w, size.h - mark->size().h} * 0.5f;
    // Marks won earlier simply stand there. Only the prize named by drawn_ goes on to shrink from
    // double size to its own in half a second.
    if (drawn_.machine != machine || drawn_.item != item) return;
    mark->setScale(2);
    mark->run(ease(Ease::exponentialIn, scaleTo(0.5, 1)));
}

void LotteryPage::addDrawButton(Node& card, int machine) {
    SmartButton* button =
        card.add(makeButton(inLanguage("btn_kuji.png"), [this, machine] { gachaBtnCallback(machine); }));
    button->position = {card.middle().x, button->middle().y + 10};
    // The gold is compared when the card is built; the button does not follow later changes by
    // itself.
    button->setEnabled(GameManager::get().getMyGold() >= drawPrice);
    if (!button->enabled()) addShade(*button);
    addGoldPrice(*button, drawPrice, 35);
}

void LotteryPage::gachaBtnCallback(int machine) {
    // drawn_.machine stays at 0 or above from a draw until endGachaAni resets it, so further taps
    // do nothing during the show and the prize dialog.
    if (!window_->settled() || drawn_.machine >= 0) return;
    const int item = gachaSPItem(machine);
    // A negative item means that nothing was drawn. Leaving before drawn_ is set keeps the page
    // open for another try.
    if (item < 0) return;
    playButtonSound();
    // This must be set before the show opens, because endGachaAni looks up the pieces by it.
    drawn_ = {machine, item};
    const DrawnPrize prize{iconOf(machine, item), nameOf(machine, item), false, [] { AudioManager::get().stopSfx(); }};
    Dialog::showOver<DrawShow>(*window_, {}, showZ, prize).onClosed = [this] { endGachaAni(); };
}

void LotteryPage::endGachaAni() {
    std::vector<Item> pieces;
    for (const SubItem piece : SP_ITEM_DATA[drawn_.machine][drawn_.item]) pieces.push_back(piece.item());
    // The reload comes before the reset: addPrizeIcon compares each prize with drawn_ while the
    // cards are rebuilt, and after a reset no mark would drop in.
    PrizeDialog::present(*window_, pieces).onClosing = [this] {
        table_->reload();
        drawn_ = {};
    };
}
