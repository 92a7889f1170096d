/*
 * Paints a visitor, an animal or a person, on top of or inside some setting such as a tub or a
 * rocket. Both painters pass drawVisitor to fillFrame; it looks up the figure's name among the
 * entrances and calls that row's setting. The setting draws its props and calls back for the
 * figure at the point where it belongs between them, so the order of calls in a setting decides
 * what hides what. A name without a row gets a plain setting with no props.
 */
#include "figures/Visitors.h"

#include "figures/Framing.h"
#include "figures/animals/Animal.h"
#include "figures/people/Act.h"

namespace art {
namespace {

using namespace color;

constexpr double luckySize = 118;  // the height that a lucky visitor has at a scale of 1

// The seat is how far the figure's ground is lifted, as y grows downwards: the cheese is 62 high
// and its rider stands at 40, overlapping the top.
void onEmoji(Canvas& c, std::string_view emoji, double size, double seat, const Drawing& figure) {
    groundShadow(c, size * .45);
    c.emojiOn(emoji, {0, 2}, size);
    c.at({0, -seat}, .85, figure);
}

// Water, figure, wall, in this order: the wall comes last to hide the figure's lower part, whose
// ground lies 10 below the middle of the water.
void inTub(Canvas& c, const Drawing& figure) {
    c.ellipse({0, -24}, 40, 10).fill(water).tube(wood, 4);
    c.at({0, -14}, 1, figure);
    drawTubWall(c, 41, 24);
}

void inWave(Canvas& c, const Drawing& figure) {
    turnedAt(c, {-14, -26}, .7, figure);
    for (const Point at : {Point{-22, -10}, {24, -12}, {0, -6}}) c.puff(at, 21, 13, 7).vertical(white, water).edge();
}

// Only the rocket is turned. The figure is drawn outside the turn and so stays level.
void onRocket(Canvas& c, const Drawing& figure) {
    turnedAt(c, {0, -18}, .25, [&] {
        c.star({42, 0}, 16, 7, .5).paint(yellow);
        c.rect(-30, -10, 62, 20, 4).paint(white);
        c.polygon({{-28, -14}, {-50, 0}, {-28, 14}}).paint(red);
    });
    c.at({0, -22}, .9, figure);
}

void onCushion(Canvas& c, const Drawing& figure) {
    c.rect(-34, -14, 68, 17, 8).ball(red);
    c.at({0, -7}, 1, figure);
}

// Runs the callback once for either side, so the callback must give the same figure again when
// repeated.
void twice(Canvas& c, const Drawing& figure) {
    bothSides(c, [&] { c.at({-30, 0}, .9, figure); });
}

void onScooter(Canvas& c, const Drawing& figure) {
    c.puff({44, -18}, 11, 9, 6).ball(slate);
    c.emojiOn("🛵", {0, 3}, 78);
    c.at({9, -24}, .82, figure);
}

void onCheese(Canvas& c, const Drawing& figure) { onEmoji(c, "🧀", 62, 40, figure); }
void onApple(Canvas& c, const Drawing& figure) { onEmoji(c, "🍎", 50, 36, figure); }
void onRock(Canvas& c, const Drawing& figure) { onEmoji(c, "🪨", 62, 34, figure); }
void alone(Canvas&, const Drawing& figure) { figure(); }

struct Entrance {
    std::string_view words;  // of the figure's name
    void (*setting)(Canvas&, const Drawing& figure);
    Posture posture = Posture::Upright;
};

// clang-format off
constexpr Entrance entrances[] = {
    {"capybara|monkey", inTub, Posture::Sitting}, {"carp", inWave}, {"rocket", onRocket}, {"luck imp", onCushion},
    {"comedians", twice}, {"biker", onScooter}, {"mouse", onCheese, Posture::Walking}, {"apple", onApple},
    {"wild cat", onRock, Posture::Sitting}, {"lion", onCushion, Posture::Sitting},
    {"deer|tiger|piglet", alone, Posture::Walking},
};
// clang-format on

void drawVisitor(Canvas& c, const Shot& shot, Mood mood) {
    const std::string& look = (*shot.figure)["look"];
    const Entrance* named = Phrase((*shot.figure)["name"]).firstOf(entrances);
    const Entrance entrance = named ? *named : Entrance{{}, alone};
    entrance.setting(c, [&] {
        // An animal's stance does not depend on the frame; the two looks by frame below are for
        // people.
        if (!isPersonLook(look))
            return drawAnimal(c, Animal(look), {.posture = entrance.posture, .mood = mood, .stride = .6, .paw = -1});
        const Person person(look);
        Act act = stroll(person, 1, false);
        act.pose.mood = shot.frame ? mood::merry : mood;
        act.pose.hands[1] = shot.frame ? hands::wide[1] : hands::up[1] + Point{3, 8};
        act.pose.legs = shot.frame ? legs::apart : legs::gliding;
        act.pose.tilt = shot.frame ? .08 : -.06;
        // A named person gets no shadow here, since the setting decides about it, as onEmoji does.
        if (!named) groundShadow(c, 24);
        perform(c, person, act);
    });
}

}  // namespace

void paintLuckyVisitor(Canvas& c, const Shot& shot) {
    // A canvas 236 high gives a scale of 2 and so an outline of 3.4: lines thicken along with the
    // figure.
    const double scale = c.height() / luckySize;
    c.setOutline(scale * 1.7);
    drawHalo(c, .75);
    fillFrame(c, scale * 1.15, [&](Canvas& c) { drawVisitor(c, shot, mood::glad); });
    c.below([&] {
        for (const Point at : {Point{.11, .2}, {.9, .14}, {.91, .8}})
            c.star({at.x * c.width(), at.y * c.height()}, 6.5 * scale, 4, .36).fill(white).stroke(gold, scale * .8);
    });
}

void paintTroublemaker(Canvas& c, const Shot& shot) {
    fillFrame(c, 1.2, [&](Canvas& c) { drawVisitor(c, shot, mood::sly); });
}

}  // namespace art
