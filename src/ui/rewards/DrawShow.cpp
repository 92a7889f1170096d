#include "ui/rewards/DrawShow.h"

#include <numbers>

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "engine/core/Random.h"
#include "kit/Celebration.h"
#include "kit/Motions.h"
#include "services/AudioManager.h"
#include "services/Game.h"

using namespace engine;

namespace {

constexpr auto rattleSound = "GACHA_SEF_1", ballSound = "GACHA_SEF_2", fanfareSound = "GACHA_SEF_3";
constexpr Vec2 stage{0, 50};
constexpr int ballZ = 10, starsInBurst = 252;
constexpr double ballDrops = 3.02, ballRises = 4.22, ballOpens = 4.72;

// From where the ball comes out.
struct Bounce {
    double seconds;
    Vec2 control1, control2, end;
};

constexpr Bounce bounces[] = {
    {0.3, {-12, 0}, {-54, -120}, {-60, -150}},
    {0.3, {-68, -50}, {-96, -90}, {-100, -150}},
    {0.2, {-106, -100}, {-127, -140}, {-130, -150}},
    {0.1, {-134, -125}, {-148, -145}, {-150, -150}},
};
constexpr Vec2 ballRests{-160, -150};

Action changeSound(const char* from, const char* to) {
    return sequence(AudioManager::stopSfxWithAction(from), AudioManager::playSfxWithAction(to));
}

}  // namespace

void DrawShow::init(DrawnPrize prize) {
    prize_ = std::move(prize);
    AudioManager::get().playSfx(rattleSound);
    addBackdrop()->onClick = [this](Button&) { gachaBtnCallback(); };
    dropBall(rollMachine());
    reveal({.appears = ballOpens, .growsFor = 1, .settles = 5.72, .leaves = 6.72});
}

void DrawShow::gachaBtnCallback() {
    clear();
    AudioManager::get().stopSfx();
    addBackdrop();
    reveal({.appears = 0, .growsFor = 0, .settles = 1.47, .leaves = 1.97});
}

Vec2 DrawShow::rollMachine() {
    Sprite* machine = add(Sprite::frame("lottery_01.png"), prizeZ);
    const Vec2 half = machine->middle(), corner = Game::SCREEN_CENTER;
    const Vec2 stand{corner.x - half.x - 50, 100};
    machine->position = corner + Vec2{half.x, 0};
    machine->run(sequence(moveTo(0.5, stand), numberedFrames("lottery_%02d.png", 1, 21, 0.12), wait(0.5), fadeOut(0.2),
                          removeSelf()));
    createStar(stand, starsInBurst, 0.5);
    return stand - half + Vec2{70, 70};
}

void DrawShow::dropBall(Vec2 start) {
    std::vector<Action> way{wait(ballDrops), changeSound(rattleSound, ballSound), show()};
    for (const auto& [seconds, control1, control2, end] : bounces)
        way.push_back(bezierTo(seconds, start + control1, start + control2, start + end));
    way.push_back(ease(Ease::exponentialOut, together(moveTo(0.2, start + ballRests), rotateTo(0.2, 360))));
    Sprite* plain = add(Sprite::frame("ball.png"), start, ballZ);
    plain->visible = false;
    plain->run(sequence(sequence(way), removeSelf()));

    const double flight = ballOpens - ballRises;
    Sprite* colored = add(Sprite::frame(inBallColor("ball")), start + ballRests, ballZ);
    colored->setScale(plain->size().w / colored->size().w);
    colored->visible = false;
    colored->run(sequence(wait(ballRises), show(), together(moveTo(flight, stage), scaleTo(flight, 1)), removeSelf()));
}

void DrawShow::reveal(const Timing& timing) {
    const double grown = timing.appears + timing.growsFor;
    Sprite* glow = add(Sprite::frame(inBallColor("ef")), stage, prizeZ);
    glow->setScale(0);
    glow->run(sequence(wait(timing.appears),
                       together(scaleTo(timing.growsFor, 1), rotateTo(timing.growsFor + 1.47, 500)), removeSelf()));
    createStar(stage, starsInBurst, grown);
    addConfetti(*this, stage, grown);

    Sprite* picture = add(Sprite::frame(prize_.picture), stage, prizeZ);
    picture->setScale(0);
    picture->run(sequence(wait(timing.appears), changeSound(ballSound, fanfareSound), scaleTo(timing.growsFor, 1.5f)));
    if (prize_.onSettled) picture->run(sequence(wait(timing.settles), call(prize_.onSettled)));
    const Action leave = prize_.slot ? moveTo(0.5, *prize_.slot - Game::SCREEN_CENTER) : fadeOut(0.2);
    picture->run(sequence(wait(timing.leaves), scaleTo(0.3, 1), leave, AudioManager::stopSfxWithAction(fanfareSound),
                          call([this] { closeAtOnce(); })));
    addName(prize_.name, *picture, timing);
}

void DrawShow::addName(std::string_view name, const Node& picture, const Timing& timing) {
    Node* plate = add(Sprite::file("missing_plist/name_base.png"), prizeZ);
    plate->position = stage - Vec2{0, plate->size().h + picture.size().h * 0.75f};
    Node* label = add(makeText(name, 26), plate->position, prizeZ);
    plate->scale.x = std::max(1.f, (label->size().w + 52) / plate->size().w);

    const double fade = timing.growsFor / 2;
    for (Node* node : {plate, label}) {
        node->opacity = 0;
        node->run(sequence(wait(timing.appears + fade), fadeIn(fade)));
        node->run(sequence(wait(timing.leaves), fadeOut(0.5)));
    }
}

void DrawShow::createStar(Vec2 at, int count, double delay) {
    Random& random = Random::get();
    for (int degrees = 0; count > 0; --count) {
        const float distance = 5.f * float(random.between(50, 120));
        degrees = (degrees + random.below(10) + 2) % 360;
        const double angle = degrees * std::numbers::pi / 180;  // clockwise from straight up
        const double start = delay + random.below(147) * 0.01, flight = random.rand() / 0x1p31 + 0.5;

        Sprite* star = add(Sprite::frame("particle.png"), at, ballZ);
        star->setScale(0);
        const Action fly = together(moveBy(flight, Vec2{std::sin(angle), std::cos(angle)} * distance),
                                    scaleTo(flight - 0.2, distance / 500));
        star->run(sequence(wait(start), fly, fadeOut(0.2), removeSelf()));
    }
}

std::string DrawShow::inBallColor(std::string_view stem) const {
    return fillIn("%s_%s.png", stem, prize_.rare ? "lv3" : "lv1_lv2");
}
