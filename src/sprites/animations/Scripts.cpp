/*
 * Builds the timed scripts behind animations that need more than a plain loop. A script gets a
 * Reel, calls it with frame numbers and a delay to make steps, and joins these with waits, sounds,
 * hiding and showing into one Action, which the private helper cycle usually repeats for ever.
 * Random numbers are rolled while the Action is being built, not while it runs, so one sprite
 * keeps its rhythm from round to round while another, built separately, can get a different one.
 * Some scripts are timed to match another one, so their waits and frame counts have to be changed
 * together.
 */
#include "sprites/animations/Scripts.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "services/AudioManager.h"
#include "sprites/night/NightOverlay.h"

using namespace engine;

namespace {

// Takes any number of steps and repeats the whole series without end, so nothing placed after a
// cycle in a sequence would get its turn. A new round does not undo the last one: a script that
// ends hidden has to call show() itself before its frames can be seen again.
template <class... Steps>
Action cycle(const Steps&... steps) {
    return forever(sequence(steps...));
}

// Frames before and after a stretch that comes several times, after a wait of 5 to 14 seconds.
Action surprise(const Reel& play, double delay, const FrameNumbers& opening, int runs, const FrameNumbers& run,
                const FrameNumbers& closing) {
    // The wait is rolled here and runs was rolled by the caller, both once per build, so each
    // round of the same sprite is equally long. With a delay of 0.3, an opening of 3 frames, 2
    // runs of 2 frames and a closing of 3, the movement takes 0.9 + 1.2 + 0.9 = 3 seconds after
    // the wait.
    return cycle(waitBetween(5, 14), play(opening, delay), repeat(runs, play(run, delay)), play(closing, delay));
}

// Shared by both fountain scripts, so changing it stretches the rest, the jets and the colored
// ending alike.
constexpr double fountainDelay = 0.3;
// Twenty frames, 6 seconds at fountainDelay. They start and end with the resting pair 1, 2, so the
// jets join on to fountainAtRest without a jump; 6 and 7 alternate to hold the water at its
// height.
constexpr FrameNumbers fountainJets{1, 2, 1, 2, 3, 4, 5, 6, 7, 6, 7, 6, 7, 6, 7, 8, 9, 2, 1, 2};

// One time is two frames, or 0.6 seconds, so 5 times give a rest of 3 seconds.
Action fountainAtRest(const Reel& play, int times) { return repeat(times, play({1, 2}, fountainDelay)); }

// Runs the jets and then an ending of 11 frames, 6 + 3.3 = 9.3 seconds in all. The color comes
// from the Reel that is passed in, so its picture set needs every frame from 1 to 11.
Action fountainInColor(const Reel& play) {
    return sequence(play(fountainJets, fountainDelay), play({10, 11, 10, 11, 10, 11, 10, 11, 10, 9, 2}, fountainDelay));
}

}  // namespace

// Rolls whole seconds, and only once: inside a cycle the same wait comes back every round. Both
// ends can be rolled.
Action waitBetween(int least, int most) { return wait(diceBetween(least, most)); }

// Makes a step that plays a sound effect when the sequence reaches it. The lambda owns the key,
// since the step runs long after this call has returned, and leaves it unchanged so that a
// repeated step can play it again.
Action sound(std::string key) {
    return change([key = std::move(key)](Node& node) {
        // A night overlay can run the same script as the sprite it belongs to. It stays silent
        // here, or the sound would be played twice.
        if (!isNightOverlay(node)) AudioManager::get().playSfx(key);
    });
}

// The three blowing frames come from a different picture name, so the closing play({1}) is needed
// to bring back the plant's own picture. The original Reel is not altered by of().
Action blowingDandelion(const Reel& play) {
    return cycle(waitBetween(3, 6), play.of("mat_dandelion_ef_0{i}.png")(upTo(3), 0.4), play({1}, 0.4));
}

// The swaying frames have their own name ending in _l, while the still frame before and after them
// comes from the Reel passed in. The number of sways is rolled once and kept.
Action swayingFoxtail(const Reel& play) {
    const Action sway = repeat(diceRuns(3, 4), play.of("mat_setaria_0{i}_l.png")({1, 2}, 0.4));
    return cycle(waitBetween(2, 9), play({1}, 0.4), sway, play({1}, 0.4));
}

// Lurks slowly at 0.4 seconds a frame, then pounces three times at 0.2. Each pounce ends on frame
// 4, the frame with which the next lurk begins, so the wait between rounds does not break the
// movement.
Action pouncingCat(const Reel& play) {
    const Action lurk = sequence(play({4}, 0.4), repeat(diceRuns(3, 4), play({2, 3}, 0.4)), play({1, 5}, 0.4));
    return cycle(waitBetween(2, 4), lurk, repeat(3, play({1, 4}, 0.2)));
}

// Both the pause and the number of bites are fixed when the script is built. Three bites take 3 x
// 2 x 0.2 = 1.2 seconds.
Action nibblingCat(const Reel& play) {
    const int bites = diceBetween(3, 5);
    return cycle(wait(1.5 + fraction()), repeat(bites, play({1, 2}, 0.2)));
}

Action rollingAcorn(const Reel& play) {
    const Action roll = repeat(diceRuns(3, 5), play({2, 3}, 0.1));
    return cycle(waitBetween(1, 5), play({1}, 0.1), roll, play({1}, 0.1));
}

// One round lasts exactly 10 seconds: 5.4 for the three blinking runs, 1.5 for the climb to frame
// 3, 1.6 for the quick frames 4 to 7, and 1.5 for the way back. treeSparkle relies on these times.
Action treeLights(const Reel& play) {
    return cycle(repeat(3, play({2, 3, 2, 3, 2, 1}, 0.3)), play({1, 2, 3}, 0.5), repeat(2, play({4, 5, 6, 7}, 0.2)),
                 play({3, 2, 1}, 0.5));
}

Action treeSparkle(const Reel& play) {
    return cycle(hide(), wait(6.9), show(), play({1, 2, 3, 4, 5, 6, 4, 6}, 0.2), hide(), wait(1.5));
}

// Trickles for 30 x 2 x 0.2 = 12 seconds, then tips over in 0.4.
Action tippingBamboo(const Reel& play) { return cycle(repeat(30, play({1, 2}, 0.2)), play({3, 4}, 0.2)); }

Action hauntedWell(const Reel& play) {
    return cycle(wait(5), play({2}, 0.2), repeat(diceRuns(3, 5), play({3, 4}, 0.5)), play({5}, 0.5), wait(2),
                 play({2, 1}, 0.2));
}

// Six swings of 1.2 seconds, each followed by 0.8 of rest, make 12 seconds of ringing. With the
// waits of 0.5 and 299.5 around them, a round takes 312 seconds. Every swing returns to frame 1,
// so the long wait leaves the bell hanging straight.
Action swingingBell(const Reel& play) {
    return cycle(wait(0.5), repeat(6, sequence(play({2, 1, 3, 1}, 0.3), wait(0.8))), wait(299.5));
}

// Frame 2 is given twice to hold it for 0.6 seconds; a repeated number is how these lists make a
// single frame last longer.
Action stirringPuddle(const Reel& play) { return surprise(play, 0.3, {2, 2, 3}, diceRuns(2, 4), {4, 5}, {3, 2, 1}); }

// The sound step sits between the two plays, so it starts as the sign passes from frame 5 to frame
// 6. The way back is quicker, at 0.2 a frame instead of 0.3.
Action creakingSignboard(const Reel& play) {
    return cycle(wait(5), play(upTo(5), 0.3), sound("HALLOWEEN2021_SIGNBOARD1_SFX"),
                 play({6, 7, 6, 5, 4, 3, 2, 1}, 0.2));
}

// The sound is part of the repeated step, so it starts anew with each rattle, two or three times a
// round. One rattle lasts 1.2 seconds.
Action rattlingSignboard(const Reel& play) {
    const Action rattle = sequence(sound("HALLOWEEN2021_SIGNBOARD3_SFX"), play({2, 1, 2, 1}, 0.3));
    return cycle(wait(5), repeat(diceBetween(2, 3), rattle));
}

// Starts with show() because the round before ended hidden. The eye glares for 0.4 seconds per
// repeat and is then gone for 5.
Action glaringEye(const Reel& play) {
    return cycle(show(), repeat(diceBetween(2, 4), play({1, 2}, 0.2)), hide(), wait(5));
}

// The added 1 makes the first rest 3 to 7 times long, or 1.8 to 4.2 seconds; the rest after the
// jets takes 3 to 6.6. Across the seam between two rounds these rests join into one.
Action fountainShow(const Reel& play) {
    const Action before = fountainAtRest(play, diceBetween(2, 6) + 1);
    return cycle(before, play(fountainJets, fountainDelay), fountainAtRest(play, diceBetween(5, 11)));
}

// A few shows in the first color, then one in each of the others, in any order.
Action fountainLightShow(const Reel& play) {
    // Built from the plain Reel, so the same frame 12 separates all the colors, whichever picture
    // set came before it.
    const Action blackout = play({12}, fountainDelay);
    std::vector<Action> finale;
    // Each pass draws one color and removes it, so the loop ends after four passes with every
    // color used exactly once. The order is drawn during the build and stays the same in each
    // later round.
    for (std::vector colors{2, 3, 4, 5}; !colors.empty();) {
        const int color = oneOf(colors);
        std::erase(colors, color);
        // %d is filled in now with the color, while {I} is left in the name for the Reel to fill
        // in frame by frame.
        finale.push_back(
            sequence(fountainInColor(play.of(fillIn("mat_xmas_fountain_ef_%d_{I}.png", color))), blackout));
    }
    // The rolls are made before the cycle is put together, so the same interval follows every show
    // in the repeated part.
    const Action opening = fountainAtRest(play, diceBetween(2, 6)), interval = fountainAtRest(play, diceBetween(5, 11));
    const Action once = fountainInColor(play);
    // The first color is shown 2 to 5 times: 1 to 4 with an interval after it, then once more
    // leading straight into the blackout. The finale takes 4 x (9.3 + 0.3) = 38.4 seconds.
    return cycle(opening, repeat(diceBetween(1, 4), sequence(once, interval)), once, blackout, sequence(finale));
}

// Picks one of several light programs when the script is built; the tree keeps it for as long as
// the Action runs.
Action illuminatedTree(const Reel& play) {
    constexpr double delay = 0.8;
    // One roll gives both choices: the remainder picks the color and the half picks the figure. A
    // program of 1 gives color 2 and figure 1, and a program of 2 gives color 1 and figure 2.
    const int program = dice(4), color = program % 2 + 1, figure = program / 2 + 1;
    const std::string frames = fillIn("mat_tree_illumination_ef_0%d_0%d_0{i}.png", color, figure);
    // Six frames of 0.8 seconds make 4.8, the same length as the other figure's five frames and
    // its closing picture.
    if (figure == 1) return forever(play.of(frames)({1, 2, 3, 2, 3, 4}, delay));
    return cycle(play.of(frames)(upTo(5), delay), play.of("mat_tree_illumination_ef_02_02_03.png")({1}, delay));
}

// Hidden for 5 seconds, then seen for six frames, 1.8 seconds. The hide() that opens the next
// round ends the appearance.
Action toiletGhost(const Reel& play) { return cycle(hide(), wait(5), show(), play(upTo(6), 0.3)); }

// The repeated 1s hold the hand still for 0.8 seconds between its moves. A round lasts 3.29 + 9 x
// 0.4 = 6.89 seconds.
Action toiletHand(const Reel& play) {
    return cycle(hide(), wait(3.29), show(), play({1, 1, 2, 1, 1, 3, 1, 2, 4}, 0.4));
}

// Lasts 0.3 + 1.5 + 3.3 = 5.1 seconds, which matches the rabbitGoddessStatue row's own loop of
// five frames at 0.3 with a rest of 3.6.
Action statueGlint(const Reel& play) { return cycle(hide(), wait(0.3), show(), play(upTo(5), 0.3), hide(), wait(3.3)); }

// Starts at 1.8 seconds, the moment statueGlint goes dark, and runs for 11 x 0.3 = 3.3, so it
// fills the same 5.1 seconds. Keep the glint, the beam and the statue's loop equally long, or they
// will drift apart.
Action statueBeam(const Reel& play) { return cycle(hide(), wait(1.8), show(), play(upTo(11), 0.3)); }

// Plays the glitter frames from another picture name and then returns to the statue's own frame 1.
// Its round is also 5.1 seconds: 1.8 + 0.3 + 3.
Action glitteringStatue(const Reel& play) {
    return cycle(play.of("mat_usagikannon_01_ef_0{i}_{f}.png")(upTo(6), 0.3), play({1}, 0.3), wait(3));
}

Action rustlingBamboo(const Reel& play) {
    // By day the bamboo goes back to frame 1 before the long wait. By night an empty Action takes
    // that place in the sequence, so the rustling ends on frame 2.
    const Action settle = play.look.night ? Action() : play({1}, 0);
    return cycle(repeat(3, play({1, 2}, 0.5)), settle, wait(5 + fraction()));
}

// The second burst is separated from the first by a 1 second wait and is the only one to use frame
// 4. Both end on frame 1, where the skull rests for 7 seconds.
Action chatteringSkull(const Reel& play) {
    return cycle(wait(7), play({1, 2, 1, 3, 1, 2, 1}, 0.2), wait(1), play({3, 4, 2, 1}, 0.2));
}

// Two stirrings share frames 1 and 2 and differ in the last, 3 and then 4. Each pair of wait and
// stirring takes 2.6 seconds.
Action wakingMummy(const Reel& play) { return cycle(wait(2), play({1, 2, 3}, 0.2), wait(2), play({1, 2, 4}, 0.2)); }

// Opens as far as frame 3, waits there for 7 seconds, then goes on through 8 and back to 1.
// Without the closing 1 the next round would begin from the wrong picture.
Action openingTomb(const Reel& play) {
    return cycle(wait(7), play({1, 2, 3}, 0.2), wait(7), play({4, 5, 6, 7, 8, 1}, 0.2));
}

// Not a cycle: the first four frames are an opening that is played once, in 1.2 seconds, and only
// frames 5 to 7 go on repeating.
Action fallingSnow(const Reel& play) { return sequence(play(upTo(4), 0.3), forever(play({5, 6, 7}, 0.5))); }

// Takes its frames and delay from swinging, which the occupied swing's row uses as well, so both
// swing at the same pace. After four passes the swing hangs for 600 seconds.
Action emptySwing(const Reel& play) { return cycle(repeat(4, play(swinging.frames, swinging.delay)), wait(600)); }

// The winner and the number of spins are drawn once, so this roulette comes to the same result
// every round.
Action spinningRoulette(const Reel& play) {
    const int winner = diceBetween(1, 2), spins = diceBetween(5, 14);
    // 3 - winner is the other of the two frames: a winner of 1 ends with 1, 2, 1 and a winner of 2
    // with 2, 1, 2. At a second each, these read as the wheel slowing down after the 0.3 second
    // frames.
    return cycle(repeat(spins, play({2, 1}, 0.3)), play({winner, 3 - winner, winner}, 1), waitBetween(5, 7));
}

// One jump is four frames at 0.5, or 2 seconds. Going back through 3 lets the next jump start
// again at 2 without a break.
Action springingJack(const Reel& play) { return surprise(play, 0.5, {1}, diceRuns(3, 5), {2, 3, 4, 3}, {1}); }

// Frame 1 stands on both sides of the shots, so the cannon is at rest during the wait; each shot
// takes 0.9 seconds.
Action firingCannon(const Reel& play) { return surprise(play, 0.3, {1}, diceRuns(1, 3), {2, 3, 4}, {1}); }

// The closing frames are the opening ones reversed, so the apparition leaves the way it came and
// the mirror waits on frame 1.
Action hauntedMirror(const Reel& play) { return surprise(play, 0.3, {1, 2, 3}, diceRuns(4, 6), {4, 5}, {3, 2, 1}); }

// The bird is hidden for 3 to 5 seconds, comes out in two frames of a second each, stays for 2 to
// 4 and goes back in reverse order. Both waits are drawn before the cycle is built, so every visit
// of the same bird has the same length.
Action peepingBird(const Reel& play) {
    const Action away = waitBetween(3, 5), out = waitBetween(2, 4);
    return cycle(hide(), away, show(), play({1, 2}, 1), out, play({2, 1}, 1));
}
