/*
 * Fills a layer with things that fall, each a sprite that runs its own actions, with y counted
 * from 0 at the ground up to the screen's height. Flakes, drops and petals draw their chances once
 * when made, then repeat the same way and jump back to the start. Plankton falls once, and each
 * makes way for a new one with fresh chances. Only showEsa looks at how many children the layer
 * has; a second call of the others adds a second set.
 */
#include "ui/weather/Falling.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "engine/core/Random.h"
#include "engine/sprite/Sprite.h"
#include "foundation/Chance.h"
#include "services/Game.h"

using namespace engine;

namespace {

constexpr int snowColumns = 8, snowWaves = 3;
constexpr int rainColumns = 21, rainWaves = 10;
constexpr int petalCount = 10;

int below(float n) { return dice(int(n)); }

Action jumpTo(Vec2 place) {
    return change([place](Node& node) { node.position = place; });
}

// Six seconds from `start` to the ground; each column sways in its own way.
Action snowPath(int column, Vec2 start) {
    // `aside` is counted from the start and `height` is a share of the screen: on one 800 high,
    // at(100, 0.75) lies 100 to the right of the start at y 600.
    const auto at = [&](float aside, float height) { return Vec2{start.x + aside, height * Game::SCREEN_SIZE.h}; };
    const auto shift = [&](float aside) { return jumpTo(start + Vec2{aside, 0}); };
    // The times in each case add up to 6, as 1.2 + 2.4 + 2.4 for column 2; the fading in addFlake,
    // after 4 seconds and for 2, relies on it.
    switch (column) {
    case 0: return bezierTo(6, at(100, 0.75), at(150, 0.4), at(100, 0));
    case 2:
        return sequence(moveTo(1.2, at(-20, 0.8)), bezierTo(2.4, at(-40, 0.7), at(-20, 0.5), at(0, 0.4)),
                        bezierTo(2.4, at(20, 0.35), at(10, 0.2), at(-40, 0)));
    case 3: return sequence(shift(50), moveTo(1.5, at(0, 0.75)), bezierTo(4.5, at(-40, 0.6), at(-10, 0.4), at(20, 0)));
    case 5: return sequence(shift(80), moveTo(1.2, at(30, 0.8)), bezierTo(4.8, at(-10, 0.7), at(0, 0.5), at(0, 0)));
    case 6:
        return sequence(bezierTo(3, at(-50, 0.8), at(-50, 0.6), at(0, 0.5)),
                        bezierTo(3, at(50, 0.3), at(40, 0.15), at(0, 0)));
    case 7: return sequence(shift(80), bezierTo(6, at(-60, 0.7), at(-40, 0.2), at(80, 0)));
    default: return bezierTo(6, at(40, 0.75), at(40, 0.4), at(0, 0));
    }
}

void addFlake(Node& layer, int column, int wave) {
    const Size screen = Game::SCREEN_SIZE;
    Sprite* flake = layer.add(Sprite::frame(fillIn("snow_%02d.png", below(6) + 1)));
    const Vec2 start{screen.w / (snowColumns - 1) * float(column), screen.h + flake->size().h};
    flake->position = start;
    const Action fall =
        together(sequence(snowPath(column, start), jumpTo(start)), sequence(fadeIn(0), wait(4), fadeOut(2)));
    // The wait stands outside the loop, so it happens once: the waves start at 0, 2 and 4 seconds
    // and stay a third of the fall apart.
    flake->run(sequence(wait(2 * wave), change([fall](Node& node) { node.run(forever(fall)); })));
    flake->run(forever(sequence(rotateTo(0, 0), rotateBy(6, 180))));
}

void addDrop(Node& layer, int column, int wave) {
    const Size screen = Game::SCREEN_SIZE;
    const float columnWidth = screen.w / (rainColumns - 1);
    Sprite* drop = layer.add(Sprite::frame(fraction() < 0.5 ? "ef_rain_04.png" : "ef_rain_03.png"));
    const Vec2 start{columnWidth * float(column) + float(below(columnWidth)), screen.h + drop->size().h};
    const double delay = 0.2 * wave + fraction();
    drop->position = start;
    // Multiplied before the division, which drops the remainder: 1 gives 25 and 7 gives 178, so no
    // drop is quite opaque.
    drop->opacity = uint8_t((below(7) + 1) * 255 / 10);
    drop->run(forever(sequence(wait(delay), moveTo(3, {start.x, 0}), jumpTo(start))));
}

// On the upper part of the left edge, or on the top edge.
Vec2 petalStart() {
    const auto [w, h] = Game::SCREEN_SIZE;
    // With w 600 and h 1000, lots of 100 and 400 both give a height of 800 on the left edge, and
    // 700 gives x 100 on the top edge.
    const auto lot = float(below(0.6f * h + 0.7f * w));
    if (lot < 0.3f * h) return {0, 0.7f * h + lot};
    return lot < 0.6f * h ? Vec2{0, 0.4f * h + lot} : Vec2{lot - 0.6f * h, h};
}

// Round the lower corner across the screen.
Vec2 petalEnd(bool leftwards) {
    const auto [w, h] = Game::SCREEN_SIZE;
    auto lot = float(below(0.4f * h));
    lot += float(below(0.4f * w));
    // On the same screen, going right, a lot of 500 gives x 360 + 100 = 460 near the ground, and
    // 300 gives the right edge at height 300.
    if (lot > 0.4f * h) return {(leftwards ? 0 : 0.6f * w) + lot - 0.4f * h, 1};
    return {leftwards ? 1 : w, lot};
}

void addPetal(Node& layer) {
    const int kind = below(2) + 1;
    const std::vector<std::string> looks{fillIn("ef_sakura_0%d_01.png", kind), fillIn("ef_sakura_0%d_02.png", kind)};
    const Vec2 start = petalStart();
    const bool leftwards = start.x > Game::SCREEN_CENTER.x;
    const Vec2 end = petalEnd(leftwards);
    // Picks a point between start and end. The ranges stay positive: a leftward petal starts
    // beyond half the width and ends within 0.4 of it, and starts lie at 0.7 of the height or
    // above, ends at 0.4 or below.
    const auto onTheWay = [&] {
        const float x = leftwards ? end.x + float(below(start.x - end.x)) : float(below(end.x));
        return Vec2{x, end.y + float(below(start.y - end.y))};
    };
    const Vec2 first = onTheWay(), second = onTheWay();
    const double delay = fraction();

    Sprite* petal = layer.add(Sprite::frame(looks[0]), start);
    petal->setScale(0.5f);
    petal->visible = false;
    petal->run(
        forever(sequence(hide(), wait(delay), show(), bezierTo(below(3) + 3, first, second, end), jumpTo(start))));
    petal->run(forever(frames(looks, 0.5)));
}

}  // namespace

void showSnow(Node& layer) {
    for (int wave = 0; wave < snowWaves; ++wave)
        for (int column = 0; column < snowColumns; ++column) addFlake(layer, column, wave);
}

void showRain(Node& layer) {
    for (int wave = 0; wave < rainWaves; ++wave)
        for (int column = 0; column < rainColumns; ++column) addDrop(layer, column, wave);
}

void showSakura(Node& layer) {
    for (int i = 0; i < petalCount; ++i) addPetal(layer);
}

void showEsa(Node& layer) {
    if (layer.childCount() >= planktonSwarm) return;
    const int kind = below(5) + 1;
    const std::vector<std::string> looks{fillIn("plankton_0%d_01.png", kind), fillIn("plankton_0%d_02.png", kind)};
    const Vec2 start{Game::SCREEN_SIZE.w / 12 * float(below(12)) + 15, Game::SCREEN_SIZE.h};
    Sprite* plankton = layer.add(Sprite::frame(looks[0]), start);
    plankton->mirrored = below(2) == 0;
    plankton->visible = false;
    plankton->run(forever(frames(looks, 0.1)));

    const double delay = Random::get().real(0, 3), seconds = 3 + fraction();
    const Vec2 end{start.x + float(Random::get().between(-100, 100)), -plankton->size().h};
    const auto giveWay = [&layer](Node& fallen) {
        // Removed first: in a full layer showEsa would otherwise count the fallen one and add
        // nothing.
        fallen.remove();
        showEsa(layer);
    };
    plankton->run(sequence(wait(delay), show(), moveTo(seconds, end), change(giveWay)));
}
