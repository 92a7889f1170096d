// On the rink. A skater's way and its frames are two loops of the same length.
#include <span>

#include "people/roles/Script.h"

#include "town/FigureNames.h"
#include "town/tables/FigureTables.h"

using namespace engine;
using namespace figures;

namespace roles {
namespace {

struct Skater {
    FigureKind kind;
    int action;

    // The doubled percent sign leaves room for the frame number, which frameNames or a second
    // fillIn puts in.
    std::string pattern() const { return fillIn("action_%d_%s_%%02d.png", action, frameNumberOf({false, kind})); }
};

constexpr Skater figureSkater{balloonChasingBoy, 3};
constexpr Skater roundSkaters[] = {
    {chalkDrawingGirl, 11}, {skatingChristmasElf, 1}, {iceHockeyBoy, 1}, {whiteCoatTraveler, 5}};

constexpr Vec2 starts[] = {{485, 345}, {550, 320}, {420, 370}};
constexpr Vec2 innerRound[] = {{730, 250}, {880, 310}, {560, 470}, {430, 400}}, spinPlace{650, 360};
constexpr Vec2 outerRound[] = {{765, 200}, {1010, 310}, {975, 330}, {625, 489},
                               {540, 490}, {320, 415},  {355, 375}, {685, 210}};
constexpr int behindZ = 1, middleZ = 2, frontZ = 3;

struct Leg {
    double seconds;
    int point;
    int z = 0;  // from its end on
};

// clang-format off
constexpr Leg outerLap[]         = {{1, 0}, {2, 1, behindZ}, {0.5, 2}, {2, 3}, {1, 4}, {2, 5, frontZ}, {0.5, 6}, {2, 7}};
// The round backwards, because the mirrored rink flips x as well; the two together keep the sense
// of the round. Either lap takes 11 seconds, the length of the strides in skateRounds.
constexpr Leg mirroredOuterLap[] = {{1, 5, behindZ}, {2, 4}, {0.5, 3}, {2, 2}, {1, 1, frontZ}, {2, 0}, {0.5, 7}, {2, 6}};
// clang-format on

struct Rink {
    bool mirrored;
    float width;

    // The tables hold the points of the unmirrored rink. On the mirrored one x is counted from the
    // other edge, and y stays.
    Vec2 at(Vec2 point) const { return {mirrored ? width - point.x : point.x, point.y}; }
    Action glide(double seconds, Vec2 point) const { return moveTo(seconds, at(point) + Vec2{0, 40}); }
};

// `lead` and `other` take a second; `out` and `back`, two strides and a turn, take three.
struct Moves {
    Action lead, other, out, back;
};

Moves movesOf(const Skater& who, bool mirrored) {
    const auto pair = [&](int first, int second) {
        FrameNames names = frameNames(who.pattern(), {first, second});
        // This one picture has a three-digit number in its name, which the pattern with two digits
        // would not give.
        if (who.kind == whiteCoatTraveler.kind && second == 6) names.back() = "action_5_088_016.png";
        return frames(names, 0.5);
    };
    // She has four frames and none for turning, so her strides serve as turns too. The others use
    // 1 to 3 in one view and 4 to 6 in the other.
    const bool plain = who.kind == chalkDrawingGirl.kind;
    const Action towards = plain ? pair(2, 1) : pair(1, 2), turnTowards = plain ? towards : pair(1, 3);
    const Action away = plain ? pair(4, 3) : pair(4, 5), turnAway = plain ? away : pair(4, 6);
    const auto side = [&](const Action& stride, const Action& turn) {
        // Two strides one way and a turn the other way round, 1 second each, make the three
        // seconds that out and back must last.
        return sequence(mirror(mirrored), repeat(2, stride), mirror(!mirrored), turn);
    };
    // On the mirrored rink the views change places, so a skater starts with the one that is second
    // on the other rink.
    if (mirrored) return {away, towards, side(away, turnTowards), side(towards, turnAway)};
    return {towards, away, side(away, turnAway), side(towards, turnTowards)};
}

// Twice round, and a pirouette in the middle.
void skateFigures(People& skater, const Rink& rink, const Moves& moves) {
    // Counts the corners backwards on the mirrored rink: i = 1 gives corner 2 there, and i = 5
    // does again.
    const auto corner = [&](int i) { return innerRound[rink.mirrored ? 3 - i % 4 : i % 4]; };
    std::vector<Action> lap;
    for (int i = 1; i < 8; ++i) lap.push_back(rink.glide(2, corner(i)));
    // Seven glides of 2 seconds and these 4 make 18, ending at corner 0, where the next lap
    // begins.
    lap.insert(lap.end(), {rink.glide(1, spinPlace), wait(2), rink.glide(1, corner(0))});
    skater.setZ(middleZ);
    skater.body->run(sequence(wait(2), rink.glide(2, corner(0)), forever(sequence(lap))));

    const Action round = sequence(moves.out, wait(1), moves.back);
    const Action spin = repeat(4, frames(frameNames("action_4_006_%02d.png", 1, 2), 0.25));
    // Also 18 seconds: 7 + 1 + 7 + 2 + 1. The spin starts at 15, just as the lap has reached
    // spinPlace, and any change of a time here needs its match in the lap.
    skater.play(sequence(wait(2), repeat(2, moves.lead), forever(sequence(round, wait(1), round, spin, moves.lead))));
}

void skateRounds(People& skater, const Rink& rink, const Moves& moves, bool late) {
    std::vector<Action> lap;
    for (const Leg& leg : std::span(rink.mirrored ? mirroredOuterLap : outerLap)) {
        lap.push_back(rink.glide(leg.seconds, outerRound[leg.point]));
        if (leg.z > 0) lap.push_back(call([&skater, z = leg.z] { skater.setZ(z); }));
    }
    const Action delay = wait(late ? 4.5 : 0);
    // The lap ends at point 7, so the skater first glides there. The mirrored lap is entered
    // straight from the start, by its first leg.
    const Action joining = rink.mirrored ? Action{} : together(rink.glide(2, outerRound[7]), repeat(2, moves.lead));
    const Action strides = sequence(moves.lead, moves.out, wait(1.5), moves.other, moves.back, wait(1.5));
    // Lap and strides both last 1 + 3 + 1.5 + 1 + 3 + 1.5 = 11 seconds, so neither waits for the
    // other and they stay in step.
    skater.play(sequence(delay, joining, forever(together(sequence(lap), strides))));
}

}  // namespace

void setSkatingPeopole(People& skater, int pattern) {
    const int number = pattern % 3;
    const Rink rink{pattern >= 3, hostWidth(skater)};
    const Skater who = number == 0 ? figureSkater : oneOf(roundSkaters);
    cast(skater, {false, who.kind}, rink.at(starts[number]));
    skater.body->mirrored = !rink.mirrored;
    skater.body->inLamplight = true;
    // The mirrored rink begins with the other view, whose frames start at 3 for the girl with four
    // frames and are 4 to 6 for the rest.
    const int firstFrame = !rink.mirrored ? 1 : who.kind == chalkDrawingGirl.kind ? 3 : 5;
    skater.show(fillIn(who.pattern(), firstFrame));

    const Moves moves = movesOf(who, rink.mirrored);
    if (number == 0) return skateFigures(skater, rink, moves);
    skateRounds(skater, rink, moves, number == (rink.mirrored ? 1 : 2));
}

}  // namespace roles
