// Gestures without a plan.

#include "app/monkey/Monkey.h"
#include "map/AreaMap.h"
#include "map/MainLayer.h"
#include "services/Game.h"
#include "town/BuildsByIndex.h"
#include "town/GameManager.h"
#include "ui/UILayer.h"

using namespace engine;
using enum Event::Kind;

// Whole units from 0 to one less than the size, so the point lies within the screen.
Vec2 Monkey::anywhere() { return {below(int(Game::SCREEN_SIZE.w)), below(int(Game::SCREEN_SIZE.h))}; }

// Mostly where something stands, or next to the last choice.
Vec2 Monkey::somewhereOnTheMap() {
    if (!inTown()) return anywhere();
    // The offset is -1, 0 or 1. Next to tile 0 that can give -1, which is raised to 0 before it is
    // turned into a position.
    const int built = game().getBuildPileSize(), near = hud().mainLayer->choiceTile() + below(3) - 1;
    const int tile = built > 0 && oneIn(3) ? getBuildLocation(below(built)) : near;
    const Vec2 point = map().tileToPos(std::max(tile, 0));
    // One time in three, and whenever the tile has been scrolled off the screen, any point will
    // do.
    return !oneIn(3) && Rect{{}, Game::SCREEN_SIZE}.contains(point) ? point : anywhere();
}

// It is curious: of a few controls it takes the one that it has pressed least, or the header would get most taps.
Vec2 Monkey::someControl() {
    const Controls controls = controlsInReach();
    if (controls.empty()) return somewhereOnTheMap();
    // A picture not seen before starts at zero, which makes new buttons attractive. Buttons with
    // the same picture share one count.
    const auto pressesOf = [this](const Node* node) -> int& { return presses_[node->describe().picture]; };
    // Three draws that may repeat: with counts of 9, 2 and 5 it takes the one with 2.
    const Node* chosen = std::ranges::min({oneOf(controls), oneOf(controls), oneOf(controls)}, {}, pressesOf);
    ++pressesOf(chosen);
    // A backdrop is listed even when its middle is off the screen, so a random point stands in for
    // that middle.
    return isBackdrop(*chosen) ? anywhere() : middleOf(*chosen);
}

// Each move has a frame of its own. Four steps from x 0 to 100 pass 25, 50, 75 and 100; no steps
// make a tap, and equal ends make a long press.
void Monkey::stroke(Vec2 from, Vec2 to, int steps) {
    session->send({down, 0, from});
    for (int i = 1; i <= steps; ++i) {
        frames(1);
        session->send({move, 0, from + (to - from) * (float(i) / float(steps))});
    }
    frames(1);
    session->send({up, 0, to});
    frames(1);
}

// The fingers shift by the same amount in opposite directions, and the first one leaves first.
// With a pause of 0 both are lifted within the same frame.
void Monkey::twoFingers(Vec2 first, Vec2 second, Vec2 spread, int pause) {
    session->send({down, 0, first});
    session->send({down, 1, second});
    frames(1);
    session->send({move, 0, first - spread});
    session->send({move, 1, second + spread});
    frames(1);
    session->send({up, 0, first - spread});
    frames(pause);
    session->send({up, 1, second + spread});
    frames(1);
}

void Monkey::tapTwice() {
    const Vec2 at = someControl();
    tap(at);
    frames(below(15));
    // The same point again, even if the first tap has put something else there.
    tap(at);
}

void Monkey::holdControl() {
    const Vec2 at = someControl();
    stroke(at, at, 30 + below(60));
}

void Monkey::drag() {
    const Vec2 from = anywhere(), to = anywhere();
    stroke(from, to, 1 + below(12));
}

void Monkey::carry() {
    const Vec2 to = somewhereOnTheMap();
    stroke(map().tileToPos(game().getBuildingLocation()), to, 1 + below(6));
}

void Monkey::pressTwo() {
    const Vec2 first = someControl(), second = oneIn(3) ? somewhereOnTheMap() : someControl();
    twoFingers(first, second, {}, oneIn(2) ? 0 : below(30));
}

void Monkey::pinch() {
    // The fingers start 160 apart and spread by -60 to 139 each, so they end between 40 and 438
    // apart and never cross.
    const Vec2 middle = anywhere(), spread{below(200) - 60, 0};
    twoFingers(middle - Vec2{80, 0}, middle + Vec2{80, 0}, spread, 0);
}

// It comes down, and stays through the moves that follow until it is lifted the same way.
void Monkey::restThumb() {
    // Finger 2 is used by no other gesture here, so strokes and pinches can go on around it. It
    // must rise where it came down, hence the stored point.
    if (thumb_) {
        session->send({up, 2, *std::exchange(thumb_, std::nullopt)});
    } else {
        thumb_ = oneIn(2) ? someControl() : somewhereOnTheMap();
        session->send({down, 2, *thumb_});
    }
    frames(1);
}

void Monkey::spinWheel() {
    session->send({.kind = wheel, .position = Game::SCREEN_CENTER, .notches = float(below(13) - 6)});
}
