/*
 * Runs a season's calendar: the frame slides in, today's cell is stamped, the caption with the
 * gift appears, and a tap sends the board away. Pictures, places and times come from the
 * SeasonLook of the calendar, so the steps are shared and only a few calendars need cases of their
 * own. Each part is created in init and revealed by its own delay. receive ends the show and calls
 * onReceive_.
 */
#include "ui/login/SeasonBoard.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "kit/MoneyRow.h"
#include "kit/Motions.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "ui/login/GiftCaption.h"

using namespace engine;

namespace {

constexpr int daysInARow = 5, stampZ = 5;

void addDayNumber(Node& cell, const NumberStrip& strip, int number) {
    cell.add(strip.make(std::to_string(number)), {6, cell.size().h - 4}, stampZ)->anchor = {0, 1};
}

Ref<Sprite> makeSpringCell(int day) {
    // One icon for each day from 0 to 9; the presents stand at 4 and 9, the ends of the two rows.
    constexpr const char* icons[] = {"flower_01", "flower_02", "flower_01", "flower_02", "present_01",
                                     "flower_02", "flower_02", "flower_01", "flower_02", "present_02"};
    const Ref<Sprite> cell = Sprite::frame("login_base.png");
    cell->add(Sprite::frame(fillIn("btn_img_%s.png", icons[day])), cell->middle());
    addDayNumber(*cell, {"UI/num/num_login_day.png", {22, 28}, '0'}, day + 1);
    return cell;
}

Ref<Sprite> makeJuneCell(int day) {
    // The cells bear dates and not day numbers: day 0 shows 11 and day 9 shows 20. The colour
    // index picks the cell and its digits together, so both tables must keep the same order.
    constexpr int firstDate = 11, colorOfDay[] = {0, 1, 0, 1, 2, 0, 2, 0, 1, 2};
    constexpr const char* cells[] = {"btn_img_blu.png", "btn_img_pnk.png", "btn_img_pur.png"};
    constexpr const char* strips[] = {"UI/num/num_blu.png", "UI/num/num_pnk.png", "UI/num/num_prp.png"};
    const Ref<Sprite> cell = Sprite::frame(cells[colorOfDay[day]]);
    addDayNumber(*cell, {strips[colorOfDay[day]], {26, 34}, '0'}, firstDate + day);
    return cell;
}

Sprite* addStamp(Node& cell, const StampFrames& stamp, double after, bool stays) {
    const std::string pattern = localizedName(stamp.pattern);
    // Frames before slowFrom run at the stamp's own pace, the rest at 0.5 seconds each. With 8
    // frames and slowFrom 5, frames 1 to 4 are quick and 5 to 8 slow. A slowFrom of 0 makes them
    // all quick.
    const int quick = stamp.slowFrom > 0 ? stamp.slowFrom - 1 : stamp.count;
    std::vector<Action> steps{wait(after), show(), numberedFrames(pattern, 1, quick, stamp.delay)};
    if (quick < stamp.count) steps.push_back(numberedFrames(pattern, quick + 1, stamp.count, 0.5));
    if (!stays) steps.push_back(removeSelf());

    Sprite* sprite = cell.add(Sprite::frame(fillIn(pattern, 1)), cell.middle(), stampZ);
    // Hidden until show() in the steps, otherwise the first frame would lie on the cell during the
    // wait.
    sprite->visible = false;
    sprite->run(sequence(steps));
    return sprite;
}

}  // namespace

void SeasonBoard::init(const SeasonLogin& login, std::function<void()> onReceive) {
    login_ = login;
    look_ = &lookOf(login.calendar);
    onReceive_ = std::move(onReceive);
    if (login.calendar == Calendar::christmas) AudioManager::get().stopBgm();

    // Has to come before addCaption, because makeGiftCaption needs the item's sheets loaded.
    if (login.gift.item) leaseSheetsOf(*login.gift.item);
    addBackdrop();
    // The layer that takes the taps appears only after its delay, so an early tap cannot skip the
    // stamp.
    showAfter(*add(makePageBackdrop([this] { receive(); }, 0)), look_->times.receive);

    addFrame();
    addCaption();
    for (int day = 0; day < calendarDays; ++day) {
        Sprite* cell = addCell(day);
        // Days received before get their mark at once, with a delay of 0; today's goes through
        // stamp.
        if (isIn(day, login.daysBefore)) markReceived(*cell, day, 0);
        if (day == login.day) stamp(*cell);
    }
    if (!look_->openingSound.empty()) AudioManager::get().playSfx(look_->openingSound);
}

void SeasonBoard::addFrame() {
    frame_ = add(Sprite::frame(localizedName(look_->frame)));
    frame_->setScale(look_->scale);
    frame_->position.y = Game::SCREEN_CENTER.y + frame_->size().h;
    const float mostRoom = Game::SCREEN_BASE_SIZE.h / 2;  // else it would stick to the edge of a tall screen
    const float top = std::min(Game::SCREEN_SAFE_TOP - Game::SCREEN_CENTER.y, mostRoom);
    // Taking off half the frame's height turns the wanted upper edge into a centre: an edge at 300
    // and a frame 400 high give 100.
    frame_->run(moveTo(0.3, {0, top - frame_->middle().y}));
    if (login_.calendar == Calendar::spring)
        frame_->run(forever(numberedFrames(inLanguage("spring_bonus_0%d.png"), 1, 2, 0.3)));
}

Sprite* SeasonBoard::addCell(int day) {
    // An empty cell name in the look means that the cell is put together here from a base and a
    // number.
    const bool drawnWhole = !look_->cell.empty();
    const Ref<Sprite> cell = drawnWhole                            ? Sprite::frame(fillIn(look_->cell, day + 1))
                             : login_.calendar == Calendar::spring ? makeSpringCell(day)
                                                                   : makeJuneCell(day);
    cell->setScale(drawnWhole ? 1 : 0.9f);
    // With a step of 122.5, left 130, top 328.75 and drop 122.5, day 7 lands at x 436.25 and y
    // 206.25. Today's cell is drawn above the others, so its stamp may reach over them.
    const auto& [step, left, top, drop] = look_->rows;
    return frame_->add(cell, {(day % daysInARow + 0.5f) * step + left, top - day / daysInARow * drop},
                       day == login_.day);
}

void SeasonBoard::markReceived(Sprite& cell, int day, double after) {
    Sprite* mark = cell.add(Sprite::frame(fillIn(localizedName(look_->receivedCell), day + 1)), cell.middle());
    if (after > 0) showAfter(*mark, after);
}

// Where the cells are put together, the stamp's last frame is the mark.
void SeasonBoard::stamp(Sprite& cell) {
    const RevealTimes& times = look_->times;
    // For cells drawn whole the stamp removes itself, and the picture of the received cell takes
    // over at times.mark.
    const bool stays = look_->cell.empty();
    Sprite* sprite = addStamp(cell, look_->stamp, times.stamp, stays);
    cell.run(sequence(wait(times.stamp), AudioManager::playSfxWithAction(std::string(look_->stampSound))));
    if (!stays) markReceived(cell, login_.day, times.mark);

    if (login_.calendar == Calendar::christmas) sprite->position.y = 110;
    // A second effect runs along with the stamp and removes itself. The day is filled in first,
    // and the doubled percent sign leaves a %d for the frame number: day 2 gives
    // "catday/day_03_ef_0%d.png".
    if (login_.calendar == Calendar::catDay)
        addStamp(cell, {fillIn("catday/day_%02d_ef_0%%d.png", login_.day + 1), 3, 0.3}, times.stamp, false);
}

void SeasonBoard::addCaption() {
    const float aboveCells = frame_->size().h - 122;
    Node* caption = frame_->add(makeGiftCaption(login_, look_->captionSize), {frame_->middle().x, aboveCells}, stampZ);
    showAfter(*caption, look_->times.gift);
}

void SeasonBoard::receive() {
    // Drops a tap that comes while the board is moving, so that it does not call onReceive_.
    if (!settled()) return;
    if (login_.calendar == Calendar::june) {
        dismiss();
    } else {
        const Action slideUp = moveBy(popSeconds, {0, Game::SCREEN_SIZE.h});
        // The board closes only when the slide has ended, whereas the sound and onReceive_ below
        // do not wait for it.
        mover().run(sequence(slideUp, call([this] { closeAtOnce(); })), popTag);
    }
    // Relies on the order of Calendar: anniversary and the calendars after it set the music again,
    // spring and june leave it alone.
    if (login_.calendar >= Calendar::anniversary) GameManager::get().setBGM();
    AudioManager::get().playSfx("LVUP_SEF");
    onReceive_();
}
