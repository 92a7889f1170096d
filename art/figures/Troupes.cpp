/*
 * Draws figures that take more than one body, a vehicle, water or light to show. paintTroupe()
 * finds the painter by the figure's name; the painter sets up its own place on the canvas and
 * moves its parts by the shot's stride, swing or frame number. The two draught teams share
 * drawnBy(), the two sea figures share surfacing(). Depth comes from painting order, back to
 * front.
 */
#include "figures/Troupes.h"

#include <algorithm>

#include "figures/Framing.h"
#include "figures/animals/Animal.h"
#include "figures/people/Act.h"

namespace art {
namespace {

using namespace color;

void rabbitCouple(Canvas& c, const Shot& shot) {
    const Person man("man, slim; light; brown short; rabbit ears; white fur suit, white paws; mallet");
    const Person woman("woman, small; fair; black bob; pink rabbit ears; pink fur suit, white paws; dough");
    Act his = stroll(man, shot.stride(1), shot.back()), hers = stroll(woman, -shot.stride(1), shot.back());
    if (shot.use == Shot::Use::Scene) {
        // Just his hands follow the beat: raised on "up" and low otherwise, which makes the mallet
        // pound.
        his.pose.hands = shot.beat.has("up") ? hands::raised : hands::low;
        his.pose.mood = hers.pose.mood = mood::merry;
    }
    stand(c, .8, [&](Canvas& c) {
        groundShadow(c, 50);
        mirroredIf(c, shot.mirrored(), [&] {
            // He stands 6 higher and is drawn first, so she comes out in front.
            c.at({27, -5}, 1, [&] { perform(c, man, his); });
            c.at({-26, 1}, 1, [&] { perform(c, woman, hers); });
        });
    });
}

void goldenShrine(Canvas& c) {
    c.rect(-32, -14, 64, 14, 3).column(black);
    c.rect(-23, -48, 46, 35, 2).column(red);
    c.arch(-9, -42, 18, 29).paint(gold);
    c.path({0, -80})
        .curveTo({-16, -52}, {-43, -54})
        .lineTo({-36, -44})
        .lineTo({36, -44})
        .lineTo({43, -54})
        .curveTo({16, -52}, {0, -80})
        .column(gold);
    c.circle({0, -83}, 7).ball(gold);
    bothSides(c, [&] {
        c.path({38, -48}).curveTo({42, -24}, {31, -8}).tube(red, 4);
        c.circle({39, -28}, 4.5).ball(gold);
    });
}

void portableShrine(Canvas& c, const Shot& shot) {
    const Person bearer(
        "man, sturdy; tan; black short; white headband; blue festival coat, white shorts, white socks; -");
    // Two men and the bar over them make one row. It is called once before the shrine and once
    // after it, so the shrine rides between a back row, 20 higher, and a front row with the
    // opposite stride.
    const auto bearers = [&](Point shift, double stride) {
        Act act = stroll(bearer, stride, false);
        act.pose.mood = mood::merry;
        act.pose.hands[0] = {-28, 8};
        for (const double x : {-76, 68}) c.at(shift + Point{x, 0}, .78, [&] { perform(c, bearer, act); });
        c.line({shift + Point{-112, -38}, shift + Point{100, -38}}).tube(wood, 7);
    };
    drawAt(c, {c.width() / 2., c.height() - groundMargin}, 1, [&] {
        mirroredIf(c, shot.mirrored(), [&] {
            groundShadow(c, 105);
            bearers({16, -20}, shot.stride(1));
            // The shrine's foot at y -48 lies halfway between the bars, at y -58 behind and -38 in
            // front.
            turnedAt(c, {2, -48 + shot.swing() * 3}, shot.swing() * .04,
                     [&] { c.at({}, 1.2, [&] { goldenShrine(c); }); });
            bearers({-4, 0}, -shot.stride(1));
        });
    });
}

void lacqueredCart(Canvas& c, const Shot& shot) {
    c.rect(4, -128, 100, 88, 6).column(red);
    c.rect(18, -114, 46, 44, 3).paint(straw);
    for (int y = -108; y < -72; y += 7) c.line({{20, y}, {62, y}}).stroke(brown, 1);
    c.path({-8, -122}).curveTo({54, -166}, {116, -122}).close().ball(black);
    // Eight spokes stand pi / 4 apart and each frame turns them by a quarter of that, so after
    // four frames the wheel looks as at first: a loop of a multiple of four frames closes without
    // a jump. The minus makes it roll to the left, towards the ox.
    for (int i = 0; i < 8; ++i)
        c.line({{62, -40}, Point{62, -40} + polar(35, (i - shot.frame / 4.) * pi / 4)}).tube(gold, 4);
    c.circle({62, -40}, 36).tube(black, 8).stroke(gold, 2);
    c.circle({62, -40}, 7).ball(gold);
}

void sleigh(Canvas& c, const Shot& shot) {
    c.emoji("🎁", {78, -76 + shot.swing() * 2}, 48, {.outline = 1.2});
    c.emoji("🧸", {42, -68 - shot.swing() * 2}, 42, {.outline = 1.2});
    for (const double x : {34, 88}) c.line({{x, -20}, {x, -4}}).tube(gold, 5);
    c.path({114, -4}).lineTo({14, -4}).curveTo({-6, -4}, {0, -22}).tube(gold, 5);
    c.path({6, -62})
        .curveTo({30, -40}, {70, -40}, {112, -76})
        .curveTo({122, -16}, {90, -16})
        .lineTo({30, -16})
        .curveTo({6, -18}, {6, -62})
        .ball(red)
        .stroke(gold, 2.6);
}

// The strap goes first so that vehicle and animal hide its ends. The look is given by the caller
// and not read from the shot.
void drawnBy(Canvas& c, const Shot& shot, std::string_view look, void (*vehicle)(Canvas&, const Shot&)) {
    stand(c, .96, [&](Canvas& c) {
        c.ellipse({56, -3}, 60, 8).shadow();
        c.line({{-50, -44}, {20, -50}}).tube(red, 5);
        vehicle(c, shot);
        c.at({-62, 0}, 1.3, [&] { drawAnimal(c, Animal(look), {.stride = shot.stride(1), .wag = shot.swing()}); });
    });
}

void oxCart(Canvas& c, const Shot& shot) {
    drawnBy(c, shot, "ox; medium; black with a beige nose; red blanket", lacqueredCart);
}
void reindeerSled(Canvas& c, const Shot& shot) {
    drawnBy(c, shot, "reindeer; medium; brown with a red nose; green collar with a bell", sleigh);
}

void choir(Canvas& c, const Shot& shot) {
    // On the two lower steps of the stage, from back to front.
    // clang-format off
    constexpr std::pair<std::string_view, Point> singers[] = {
        {"boy, slim; tan; black short", {160, 188}}, {"girl, slim; fair; blond braids", {216, 214}},
        {"boy, round; dark; black curls", {98, 230}}, {"girl, small; light; brown bob", {146, 251}},
        {"boy, small; fair; red messy", {194, 272}}};
    // clang-format on
    for (const auto& [singer, foot] : singers) {
        // The row gives build, skin and hair; clothes and book are the same for all.
        const Person child(std::string(singer) + "; -; white gown, red collar, black shoes; song book");
        Act act = stroll(child, 0, false);
        act.pose.mood = shot.beat.has("open") ? mood::singing : mood::calm;
        act.pose.tilt = shot.swing() * .08;
        drawAt(c, foot, .66, [&] { perform(c, child, act); });
    }
}

// Comes up in the first frames of a long sequence and goes down in the last.
void surfacing(Canvas& c, const Shot& shot, double scale, double height, const Drawing& figure) {
    // Of 12 frames the first shows .25 of the rise, then .5, .75 and 1; the last three go back
    // through .75 and .5 to .25. Sequences of up to four frames stay fully up.
    const double risen = shot.frames > 4 ? std::min({4, shot.frame + 1, shot.frames - shot.frame}) / 4. : 1;
    drawAt(c, {c.width() / 2., c.height() - 24}, scale, [&] {
        drawRipples(c, 50 + shot.swing() * 2);
        // The clip is set before the shift, so the waterline stays at y -4 while the figure sinks:
        // at .25 and a height of 80 it lies 60 lower. The foam then covers the cut.
        c.rect(-100, -200, 200, 196).clip([&] { c.at({0, (1 - risen) * height}, 1, figure); });
        c.puff({0, -3}, 30 + risen * 15, 7, 12, shot.frame).vertical(white, ice).edge();
    });
}

void seaMaiden(Canvas& c, const Shot& shot) {
    const Person maiden((*shot.figure)["look"]);
    Act act = stroll(maiden, 0, shot.back());
    act.pose.hands[0] = {-33, shot.swing() * 6};
    act.pose.mood = shot.beat.has("combs") ? mood::content : mood::calm;
    act.pose.tilt = shot.swing() * .06;
    surfacing(c, shot, 1.55, 80, [&] {
        turnedAt(c, {24, 0}, .35 + shot.swing() * .12, [&] {
            bothSides(c, [&] { c.leaf({0, -24}, {15, -44}, 14).paint(mint); });
            c.polygon({{-10, 4}, {0, -28}, {10, 4}}).column(teal);
        });
        c.at({-6, 12}, 1, [&] { perform(c, maiden, act); });
    });
}

void seaGiant(Canvas& c, const Shot& shot) {
    // The two lists cross: 156 2 is large and asleep, 156 3 small and awake, 156 4 small and
    // asleep.
    const bool small = shot.words.has("156 3|156 4"), sleepy = shot.words.has("156 2|156 4");
    const Stance stance{.mood = sleepy ? mood::asleep : mood::calm, .stride = shot.swing(), .back = shot.back()};
    surfacing(c, shot, small ? 1.1 : c.width() / 118., 90,
              [&] { drawAnimal(c, Animal((*shot.figure)["look"]), stance); });
}

void fireflyFairy(Canvas& c, const Shot& shot) {
    constexpr Color light = 0xEFFF8A;
    if (shot.words.has("light")) {
        // frame + .6 stays between 0 and frames, so the sine is above 0 and the radius keeps
        // between .7 and 1 of the half width, swelling and shrinking once in the sequence.
        const double radius = c.width() / 2. * (.7 + .3 * std::sin(pi * (shot.frame + .6) / shot.frames));
        c.glow(c.middle(), radius, light, .9);
        if (!shot.words.has("loop")) c.glow(c.middle(), radius * .6, white, 1);
        return;
    }
    c.glow(c.middle(), c.width() / 2., light, .3);
    if (shot.beat.has("eyes")) return drawAt(c, c.middle(), .6, [&] { drawEyes(c, Eyes::Wide, 11); });
    const Person fairy((*shot.figure)["look"]);
    Act act = stroll(fairy, 0, false);
    act.pose.sway = 1 - shot.frame * 1.2;
    stand(c, .62, [&](Canvas& c) { perform(c, fairy, act); });
}

struct Troupe {
    std::string_view words;  // of the figure's name
    void (*paint)(Canvas&, const Shot&);
};

// clang-format off
constexpr Troupe troupes[] = {
    {"rabbit couple", rabbitCouple}, {"portable shrine", portableShrine}, {"ox cart", oxCart},
    {"reindeer sled", reindeerSled}, {"choir children", choir}, {"sea maiden", seaMaiden}, {"sea shadow", seaGiant},
    {"firefly fairy", fireflyFairy},
};
// clang-format on

}  // namespace

bool paintTroupe(Canvas& c, const Shot& shot) {
    // Goes by the figure's name, where the painters' own tests go by the frame's and the beat. The
    // Phrase is temporary, but the row lies in the static table, so the pointer outlives it. With
    // no row nothing is painted and the result is false.
    const Troupe* troupe = Phrase((*shot.figure)["name"]).firstOf(troupes);
    if (troupe) troupe->paint(c, shot);
    return troupe;
}

}  // namespace art
