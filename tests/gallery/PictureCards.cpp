/*
 * Fills the cards for sprites, clipping, actions and easing. Three of them share a grid of eight
 * captioned places and put their samples on the node at a place's middle, so {} in an action means
 * that middle. The samples keep moving through actions that repeat forever, which therefore have
 * to end in a state that looks like their start.
 */
#include "engine/action/Actions.h"
#include "engine/draw/DrawList.h"
#include "engine/sprite/Bar.h"
#include "engine/sprite/Clip.h"
#include "engine/sprite/Digits.h"
#include "engine/sprite/Pictures.h"
#include "engine/sprite/Shapes.h"
#include "gallery/Cards.h"

using namespace engine;

namespace gallery {
namespace {

// One of eight captioned places, in two rows; answers a node at its middle.
Node& place(Node& card, int index, std::string_view caption) {
    // Index 5, for example, falls in the second column of the lower row, at {94, 43}.
    const Vec2 middle{31 + 63 * (index % 4), index < 4 ? 117 : 43};
    addCaption(card, caption, middle - Vec2{0, 36});
    return *card.add(make<Node>(), middle);
}

Sprite* addStar(Node& parent, Color color) {
    Sprite* star = parent.add(Sprite::frame("star.png"));
    star->color = color;
    return star;
}

void addClipped(Node& card, float x, std::string_view caption, const Ref<Node>& stencil, float threshold) {
    // The picture is a child of the clip node, so it shows only where the stencil lets it through.
    card.add(make<Clip>(stencil, threshold), Vec2{x, 108})->add(Sprite::file("gallery/sunset.png"));
    addCaption(card, caption, {x, 66});
}

}  // namespace

void showSprites(Node& card) {
    const auto house = [&](int index, std::string_view caption) {
        return place(card, index, caption).add(Sprite::frame("house.png"));
    };
    house(0, "frame");
    house(1, "mirrored")->mirrored = true;
    Sprite* turned = house(2, "turned");
    turned->rotation = 25;
    turned->setScale(0.8f);
    house(3, "faint")->opacity = 100;
    house(4, "tinted")->color = hex("90e0ff");

    Sprite* dark = house(5, "night");
    // The same picture laid exactly on top keeps the night tint within the outline of the house.
    Sprite* overlay = dark->add(Sprite::frame("house.png"), dark->middle());
    overlay->color = nightTint.color;
    overlay->opacity = nightTint.opacity;

    place(card, 6, "file part").add(make<Sprite>(Pictures::get().file("gallery/sunset.png")->part({16, 6, 48, 48})));
    Shapes* shapes = place(card, 7, "shapes").add(Shapes::rectangle({-24, -24, 32, 32}, gold));
    shapes->addRectangle({-8, -8, 32, 32}, sky, 170);
}

void showClipping(Node& card) {
    addClipped(card, 38, "rectangle", Shapes::rectangle({-30, -24, 60, 48}), 0);
    const Ref<Shapes> cross = Shapes::rectangle({-32, -12, 64, 24});
    cross->addRectangle({-12, -32, 24, 64});
    // The action turns the stencil and not the sunset, which stays upright while the cross sweeps
    // over it once in 12 seconds.
    cross->run(forever(rotateBy(12, 360)));
    addClipped(card, 125, "turning shapes", cross, 0);
    addClipped(card, 212, "picture", Sprite::frame("big_star.png"), 0.5f);

    card.add(Sprite::frame("track.png"), Vec2{88, 42});
    Bar* bar = card.add(Bar::frame("filling.png"), Vec2{88, 42});
    bar->run(forever(sequence(progress(1.5, 0, 100), progress(1.5, 100, 0))));
    Digits* percent = card.add(Digits::file("0", "gallery/digits.png", {16, 26}, '0'), Vec2{212, 42});
    percent->color = coral;
    // Reads the bar instead of running a second timer, so number and bar cannot disagree. The
    // lambda keeps plain pointers to two children of the same card.
    percent->every(0, [=](float) { percent->setText(std::to_string(std::lround(bar->percent()))); });
    Digits* all = card.add(Digits::file("0123456789", "gallery/digits.png", {16, 26}, '0'), Vec2{88, 14});
    all->color = navy;
}

void showActions(Node& card) {
    // Each loop comes back to its start. The tint adds 168, 24 and -181 to sky, 79, 159, 232, and
    // arrives at gold, 247, 183, 51. The turn of -144 degrees is never undone, but it is two
    // fifths of a circle, after which a star of five points looks the same.
    const std::pair<const char*, Action> loops[] = {
        {"move", sequence(moveBy(0.7, {0, 10}), moveTo(1.4, {0, -10}), moveTo(0.7, {}))},
        {"curve", sequence(bezierTo(1.5, {-30, 25}, {30, 25}, {10, -8}), moveTo(0.4, {}))},
        {"scale", sequence(scaleTo(0.8, 1.4f), scaleTo(0.8, 1.2f, 0.6f), scaleTo(0.4, 1))},
        {"rotate", sequence(rotateBy(3, 360), rotateTo(0, 0))},
        {"fade", sequence(fadeOut(1.6), fadeTo(0.3, 90), fadeIn(0.6))},
        {"tint", sequence(tintTo(1.2, sky), tintBy(1.2, 168, 24, -181))},
        {"together", sequence(together(rotateBy(1.6, -144), scaleTo(1.6, 0.4f), tintTo(1.6, coral)),
                              repeat(2, sequence(hide(), wait(0.1), show(), wait(0.1))),
                              together(scaleTo(0.3, 1), tintTo(0.3, gold)))},
    };
    int index = 0;
    // The seven loops take places 0 to 6 and leave index at 7 for the coin.
    for (const auto& [caption, loop] : loops) addStar(place(card, index++, caption), gold)->run(forever(loop));

    Node& mint = place(card, index, "frames");
    // Holds the node's address by value, because it is called long after this function has
    // returned.
    const auto spark = [parent = &mint] {
        Sprite* star = addStar(*parent, coral);
        star->setScale(0.35f);
        // Every spin adds a spark, so each must remove itself or they would pile up.
        star->run(sequence(together(moveBy(0.8, {24, 28}), fadeOut(0.8)), removeSelf()));
    };
    // The middle width appears twice, on the way to the thin coin and back, which closes the turn.
    const Action spin = frames({"coin_1.png", "coin_2.png", "coin_3.png", "coin_2.png"}, 0.18);
    mint.add(Sprite::frame("coin_1.png"))->run(forever(sequence(spin, call(spark))));
}

void showEasing(Node& card) {
    constexpr std::pair<const char*, Ease> curves[] = {
        {"linear", Ease::linear},      {"expo in", Ease::exponentialIn}, {"expo out", Ease::exponentialOut},
        {"sine out", Ease::sineOut},   {"back in", Ease::backIn},        {"back out", Ease::backOut},
        {"bounce in", Ease::bounceIn},
    };
    // The plot leaves 8 free above and below inside its well, room for the back curves, which run
    // past their ends.
    constexpr Vec2 start{-22, -19}, way{44, 38};
    int index = 0;
    for (const auto& [caption, curve] : curves) {
        Node& plot = place(card, index++, caption);
        addWell(plot, {-28, -27, 56, 54});
        // Sixty steps need 61 dots to show both ends of the curve.
        for (int i = 0; i <= 60; ++i) {
            const float share = float(i) / 60;
            Sprite* dot = plot.add(Sprite::frame("dot.png"), start + Vec2{way.x * share, way.y * eased(curve, share)});
            dot->setScale(0.25f);
            dot->color = teal;
        }
        // The carriage runs evenly to the right, and the ball in it rises by the curve.
        Node* carriage = plot.add(make<Node>(), start);
        carriage->run(forever(sequence(moveBy(1.6, {way.x, 0}), wait(0.4), moveTo(0, start))));
        Sprite* ball = carriage->add(Sprite::frame("dot.png"));
        ball->color = coral;
        // Positions here are relative to the carriage, so only y changes. Both loops last 1.6 +
        // 0.4 seconds; altering one alone would take the ball off its dotted curve.
        ball->run(forever(sequence(ease(curve, moveBy(1.6, {0, way.y})), wait(0.4), moveTo(0, {}))));
    }
}

}  // namespace gallery
