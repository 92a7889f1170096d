/*
 * Plays the shaken cylinder as sprites that are all added at once, each waiting for its own
 * moment. Nothing but the times links them, counted in seconds from the start, so a change to one
 * sequence must be matched in the others. The burst's sequence calls ended as its last step, and
 * clearing the stage is left to the caller.
 */
#include "ui/events/FortuneShow.h"

#include "engine/action/Actions.h"
#include "engine/sprite/Sprite.h"
#include "kit/Motions.h"
#include "services/AudioManager.h"

using namespace engine;

namespace {

constexpr double tipped = 1.75, stickOut = 2.15, burst = 2.75;

Sprite* addUnseen(Node& stage, std::string_view frame, Vec2 at, const Action& life) {
    Sprite* sprite = stage.add(Sprite::frame(frame), at);
    sprite->opacity = 0;
    sprite->run(life);
    return sprite;
}

Action glimpse(double from) { return sequence(wait(from), fadeIn(0), wait(0.2), removeSelf()); }

void addCylinder(Node& stage) {
    const Action shake = sequence(wait(0.15), rotateTo(0.15, 115), rotateTo(0.15, 135));
    // Fading in, tipping, two shakes and a pause take 0.2 + 0.5 + 2 * 0.45 + 0.15 = 1.75, which is
    // tipped. The cylinder then hides while two other pictures replace it, and returns at
    // stickOut.
    const Action life =
        sequence(fadeIn(0.2), rotateTo(0.5, 135), AudioManager::playSfxWithAction("FORTUNE_SEF1"), repeat(2, shake),
                 wait(0.15), hide(), wait(stickOut - tipped), rotateTo(0, 115), show(), wait(0.2), fadeOut(0.2));
    addUnseen(stage, "fortune_stick_01.png", {}, life)->anchor = {0.5f, 1};

    // Two glimpses of 0.2 seconds follow each other, from 1.75 and from 1.95, and fill the gap
    // until stickOut at 2.15.
    Sprite* second = addUnseen(stage, "fortune_stick_02.png", {45, -45}, glimpse(tipped));
    second->anchor = {1, 0};
    const Rect box = second->bounds();
    addUnseen(stage, "fortune_stick_03.png", {box.x, box.top()}, glimpse(tipped + 0.2))->anchor = {0, 1};
}

void addSparkles(Node& stage) {
    constexpr struct {
        Vec2 at;  // x in widths of a sparkle
        double from;
    } sparkles[] = {{{0.4f, 100}, burst}, {{-0.4f, 100}, burst}, {{}, burst}, {{0.6f, 50}, 3.25}, {{-0.6f, 50}, 3.25}};
    for (const auto& [at, from] : sparkles) {
        const Action life =
            sequence(wait(from), fadeIn(0), numberedFrames("ef_completion_0%d.png", 1, 7, 0.2), fadeOut(0.3));
        Sprite* sparkle = addUnseen(stage, "ef_completion_01.png", at, life);
        sparkle->setScale(0.8f);
        // Until here x was a share of the width: 0.4 becomes 80 for a sparkle 200 wide.
        sparkle->position.x *= sparkle->size().w;
    }
}

}  // namespace

void playFortuneShow(Node& stage, std::function<void()> ended) {
    addUnseen(stage, "ef_lv1_lv2.png", {}, sequence(fadeIn(0.2), rotateBy(2.47, 500)));
    addCylinder(stage);

    // The stick appears at 2.15, rests for 0.2 and rises for 0.4, so it vanishes at 2.75, just as
    // the burst begins.
    const Action rise = together(rotateTo(0.4, 170), moveTo(0.4, {}), scaleTo(0.4, 1.2f));
    addUnseen(stage, "stick.png", {50, -120}, sequence(wait(stickOut), fadeIn(0), wait(0.2), rise, removeSelf()))
        ->rotation = 190;
    addUnseen(
        stage, "fortune_ef_01.png", {},
        sequence(wait(burst), fadeIn(0.7), numberedFrames("fortune_ef_0%d.png", 1, 3, 0.2), wait(0.1), call(ended)));
    addSparkles(stage);
}
