/*
 * Runs a prize wheel whose disc turns by itself until the stop button is pressed, then slows down
 * onto a slot that startSpin names at that moment. init builds the wheel and, depending on
 * luckyDay, either a stop button or one that plays a video. spin puts the remaining steps on the
 * mover, and they end in getLucky, which lays a prize panel over the wheel and lets addPrize fetch
 * and draw the winnings. mayBeLeft reads closeButton_ and stopButton_, so both must point to
 * living nodes from init on.
 */
#include "ui/events/LuckyDraw.h"

#include <numbers>

#include "ads/VideoDialogs.h"
#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "engine/scene/Stage.h"
#include "foundation/Chance.h"
#include "kit/Fittings.h"
#include "kit/MoneyRow.h"
#include "kit/Motions.h"
#include "missions/LuckyWheel.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr int wheelZ = 5, resultZ = 20;
constexpr double degreesASecond = 60;
constexpr NumberStrip prizeStrip{"UI/num/num_roulette.png", {30, 38}, '0'};
constexpr float labelRadius = 96;  // inside the icons

Action pawing(double delay) { return forever(numberedFrames("mikecat_0%d.png", 2, 3, delay)); }

void addPawPrint(Node& panel, Vec2 from, int index) {
    constexpr const char* prints[] = {"a1", "a2", "b1", "b2"};
    Sprite* print = panel.add(Sprite::frame(fillIn("ef_catspad_%s.png", prints[index % std::size(prints)])), from, 15);
    print->mirrored = from.x < 0;
    print->opacity = 0;
    // The drift is rolled once per print, so each round of the same print follows the same path.
    const Vec2 fall{dice(41) - 20, -200};
    // The fades add up to 0.5 + 0.5 + 0.5 = 1.5 seconds, the length of the fall, so the print is
    // invisible when it jumps back to its start.
    const Action drop = together(moveBy(1.5, fall), sequence(fadeIn(0.5), wait(0.5), fadeOut(0.5)));
    // Starts are staggered by index: 0, 1 and 2 wait 0, 0.3 and 0.6 seconds, and 3 begins at 0
    // again.
    print->run(sequence(wait(0.3 * (index % 3)), forever(sequence(drop, moveTo(0, from)))));
}

void addDecoration(Node& panel) {
    int index = 0;
    for (const float burst : {-600, 0, 600}) {
        for (const Vec2 piece : {Vec2{0, 150}, Vec2{-220, 60}, Vec2{220, 60}}) {
            const Vec2 at = piece + Vec2{burst, 0};
            panel.add(Sprite::frame("confetti_01.png"), at, 15)
                ->run(forever(numberedFrames("confetti_%02d.png", 1, 10, 0.15)));
            addPawPrint(panel, at + Vec2{0, 120}, index++);
        }
    }
}

}  // namespace

void LuckyDraw::init(bool open, ScreenVideo video) {
    video_ = std::move(video);
    if (open) {
        popOpen(mover(), 0.3);
        AudioManager::get().playBgm("LUCKYDRAW_BGM");
    }
    addBackdrop();
    frame_ = add(Sprite::frame("roulette_frame_base.png"), wheelZ);
    closeButton_ = addCornerCloseButton(*frame_, {20, -30}, [this] { close(); });
    closeButton_->visible = open;
    addWheel();

    stopButton_ = luckyDay() == LuckyDay::videoOffered
                      ? addOneMoreButton(*frame_, 0)
                      : frame_->add(makeOnOffButton(inLanguage("btn_stop"), [this] { spin(); }));
    stopButton_->position = {frame_->middle().x, stopButton_->middle().y + 30};
}

void LuckyDraw::addWheel() {
    const Vec2 hub = frame_->middle() + Vec2{0, 10};
    frame_->add(Sprite::frame("roulette_frame_light_01.png"), frame_->middle(), wheelZ)
        ->run(forever(numberedFrames("roulette_frame_light_0%d.png", 1, 2, 0.2)));
    frame_->add(Sprite::frame(inLanguage("mike_roulette.png")), {hub.x, frame_->size().h - 35}, wheelZ);
    const Sprite* rim = frame_->add(Sprite::frame("roulette_base.png"), hub, wheelZ);

    disc_ = frame_->add(Sprite::frame("disk.png"), hub, wheelZ);
    // Putting the rotation back to 0 after each full turn keeps it within one turn for
    // degreesToSlot, which reads it when the player stops the wheel.
    disc_->run(forever(sequence(rotateBy(3, 360), change([](Node& disc) { disc.rotation = 0; }))));
    for (int slot = 0; slot < std::ssize(wheelSlots); ++slot) {
        if (wheelSlots[slot].prize == WheelPrize::money) continue;
        const double angle = (slot + 0.5) * wheelSlotDegrees * std::numbers::pi / 180;  // anticlockwise from the top
        // Angle 0 is the top, and the minus sign sends growing angles to the left: a quarter turn
        // puts the label 96 to the left of the disc's middle.
        const Vec2 at = disc_->middle() + Vec2{-std::sin(angle), std::cos(angle)} * labelRadius;
        Node* label = disc_->add(moneyStrip.make(std::to_string(wheelSlots[slot].amount)), at, wheelZ);
        label->anchor = {0.5f, 0.5f};
        label->rotation = float(337 - wheelSlotDegrees * slot);
    }
    frame_->add(Sprite::frame("center.png"), hub, wheelZ);
    cat_ = frame_->add(Sprite::frame("mikecat_04.png"), hub + Vec2{-30, rim->middle().y - 10}, wheelZ);
    cat_->run(pawing(0.1875));
}

SmartButton* LuckyDraw::addOneMoreButton(Node& parent, int z) {
    const auto askForVideo = [this] {
        if (!settled()) return;
        playButtonSound();
        video_.play();
    };
    const char* picture = bringsGifts() ? "btn_gift_onemore" : "btn_admovie_onemore";
    return parent.add(makeOnOffButton(inLanguage(picture), askForVideo), z);
}

// The wait runs on the container, so nothing closes the wheel meanwhile.
void LuckyDraw::spin() {
    if (!settled()) return;
    playButtonSound();
    stopButton_->setEnabled(false);
    addShade(*stopButton_);

    const int slot = startSpin();
    // The outcome is settled before the disc slows down; the turn is measured from where the disc
    // stands now, so it has to be read before anything else moves it.
    const int degrees = degreesToSlot(disc_->rotation, slot);
    const double seconds = degrees / degreesASecond;
    // The endless turn must go first, or it would add to the measured one and the disc would miss
    // its slot.
    disc_->stopAll();
    // 60 degrees a second is the average, so 720 degrees take 12 seconds; the easing starts faster
    // than that and ends at a standstill.
    disc_->run(ease(Ease::sineOut, rotateBy(seconds, float(degrees))));
    cat_->stopAll();
    cat_->run(pawing(0.375));
    const auto rest = [this] {
        cat_->stopAll();
        cat_->setFrame("mikecat_01.png");
    };
    mover().run(sequence(wait(seconds), call(rest), wait(0.5), call([this, slot] { getLucky(slot); })), popTag);
}

void LuckyDraw::getLucky(int slot) {
    AudioManager::get().playSfx("RECEIVED_SEF");
    // Both buttons were placed inside the frame, while the panel lies in the dialog itself, so the
    // frame's origin is added to their positions.
    const Vec2 corner = frame_->bounds().origin();
    Node* panel = add(make<Node>(), resultZ);
    panel->add(makeBackdrop());
    // A new one: who clicks the old one while the wheel turns has not seen the prize.
    const Vec2 place = closeButton_->position + corner;
    closeButton_->remove();
    closeButton_ = panel->add(makeWayOut("btn_close.png", [this] { close(); }), place, 25);
    panel->add(Sprite::frame("ef_yellow.png"), 10)->run(forever(rotateBy(8, 360)));
    addPrize(*panel, slot);
    addDecoration(*panel);
    if (luckyDay() == LuckyDay::videoOffered)
        addOneMoreButton(*panel, resultZ)->position = stopButton_->position + corner;
    // Hidden and not removed, because mayBeLeft still asks for its visibility; from here on it
    // answers false.
    stopButton_->visible = false;
    Stage::get().touches.clickActsNow();
}

void LuckyDraw::addPrize(Node& panel, int slot) {
    // Indexed by the value of WheelPrize, so the order here must follow that enum.
    constexpr const char* icons[] = {"coins.png", "miketicket.png", "gold.png"};
    // Called for each kind of prize, though only the money branch draws the result; the other
    // kinds show the amount of their slot.
    const TrillionNumber money = payWheelPrize();
    const auto [prize, amount] = wheelSlots[slot];
    Sprite* icon = panel.add(Sprite::frame(icons[int(prize)]), {0, 20}, resultZ);
    keepRising(*icon->add(wordPicture("mike_get.png"), {icon->middle().x, icon->size().h + 30}), 80, 0.5);
    if (prize == WheelPrize::money) {
        Node* place = panel.add(make<Node>(), {0, -40}, 25);
        setTrillionImg(MoneyRow::addTo(panel, moneyStrip, 25), money, *place, {.digitWidth = 20, .currencyMark = true});
        return;
    }
    panel.add(prizeStrip.make(std::to_string(amount)), {0, -icon->middle().y - 5}, resultZ)->anchor = {0.5f, 0.5f};
}

Dialog::Leave LuckyDraw::closing() {
    // Checked before the music is changed, so a refused close leaves everything as it was.
    if (video_.isUnderWay()) return Leave::ignore;
    GameManager::get().setBGM();
    return Leave::shrink;
}
