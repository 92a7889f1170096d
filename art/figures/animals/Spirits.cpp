/*
 * Draws spirits and living objects, each with its own function chosen from the table at the end
 * through drawByTable. Many of them pass their body as a callback to onLegs() or afloat(), which
 * lay the shadow, move the origin and rock the body with the beat. Such bodies are drawn with y =
 * 0 as their lower end and negative y above it. The rest place themselves directly on the canvas.
 * arms(), oneEye(), flameShape() and figurine() are parts shared between figures.
 */
#include "figures/Framing.h"
#include "figures/animals/Creature.h"

// Ghosts, germs and things that came alive.
namespace art {
namespace {

using namespace color;

// The colour of the legs on umbrella, sandal, barrel and lute, and of the sandal's arms.
constexpr Color bare = 0xFFDFC0;

// Two short legs, and the body drawn on top of them, rocking.
void onLegs(const Creature& k, Color legs, const Drawing& body) {
    groundShadow(k.c, 26);
    for (const double side : {-1, 1}) {
        // One foot lifts at a time, by the sign of the beat: at beat 1 the right foot is at y = -9
        // and the left at -4, both drawn in to 8 from the middle.
        const Point foot{side * (11 - k.beat * 3), -4 - std::max(0., side * k.beat * 5)};
        k.c.line({{side * 9, -20}, foot}).tube(legs, 7);
        k.c.ellipse(foot + Point{-2, 1}, 7, 4).paint(legs);
    }
    // The body's origin lies 13 above the ground while the legs begin at 20, so a body drawn from
    // y = 0 upward hides the leg tops.
    turnedAt(k.c, {0, -13}, k.beat * .07, body);
}

// Without legs the body hovers 16 up at rest and sinks to 13 at beat 1. The shadow stays outside
// the turn and so keeps to the ground.
void afloat(const Creature& k, const Drawing& body) {
    groundShadow(k.c, 16);
    turnedAt(k.c, {0, -16 + k.beat * 3}, k.beat * .08, body);
}

// shoulder.x is the distance from the middle, used for both sides. The hands swing against each
// other: at beat 1 the right one is 1 above its shoulder and the left one 13. Callers draw the
// arms before the body, which covers the shoulder ends.
void arms(const Creature& k, Point shoulder, Color color) {
    for (const double side : {-1, 1})
        k.c.line({{side * shoulder.x, shoulder.y}, {side * (shoulder.x + 12), shoulder.y - 7 + side * k.beat * 6}})
            .tube(color, 6.5);
}

// Checks for the back view itself, so callers need not. The eye stays open whatever the mood, and
// the mouth only laughs or shows its tongue.
void oneEye(const Creature& k, Point at) {
    if (k.stance.back) return;
    k.c.circle(at, 10).fill(0xFFFFFF).stroke(ink, 1.3);
    k.c.at(at, 1.4, [&] { drawEyes(k.c, Eyes::Open, 0); });
    const bool open = k.stance.mood.mouth == Mouth::Laugh;
    k.c.at(at + Point{0, 16}, 1.8, [&] { drawMouth(k.c, open ? Mouth::Laugh : Mouth::Tongue, {}); });
}

// Stands on {0, 0} and rises to 62. lean moves only the tip, by 8 for each unit, so passing the
// beat makes the flame flicker while its foot stays put.
void flameShape(Canvas& c, double lean, Color color) {
    c.path({0, 0})
        .curveTo({-34, 0}, {-24, -34}, {-10, -42})
        .curveTo({-8, -34}, {lean * 8, -62})
        .curveTo({6, -46}, {36, -6}, {0, 0})
        .radial({0, -16}, 38, {{0, white}, {.45, color.lighter(.6)}, {1, color}})
        .edge();
}

void flame(const Creature& k) {
    k.c.lit([&] {
        afloat(k, [&] {
            flameShape(k.c, k.beat, sky);
            drawFace(k.c, {-2, -19}, .62);
        });
    });
}

// The arms go first to tuck in under the sheet. One point of the hem moves out by 3 at beat 1,
// which lets the sheet sway beyond the rocking of afloat().
void ghost(const Creature& k) {
    Canvas& c = k.c;
    c.lit([&] {
        afloat(k, [&] {
            arms(k, {19, -22}, white);
            c.path({-24, -30})
                .curveTo({-24, -66}, {24, -66}, {24, -30})
                .curveTo({24, -14}, {32 + k.beat * 3, -6})
                .curveTo({20, 3}, {13, -3})
                .curveTo({5, 4}, {-4, -3})
                .curveTo({-26, 4}, {-24, -30})
                .vertical(white, ice)
                .edge();
            k.face({-4, -35}, .75);
            k.hat({0, -36}, 48);
        });
    });
}

void candle(const Creature& k) {
    afloat(k, [&] {
        // At this scale the flame is about 28 high, and its foot sits just above the wax, whose
        // top is at -40.
        k.c.at({0, -42}, .45, [&] { flameShape(k.c, k.beat, blue); });
        k.c.rect(-16, -40, 32, 38, 7).column(k.coat);
        k.c.ellipse({0, -2}, 23, 5).paint(gold);
        k.face({-1, -24}, .55);
    });
}

void wall(const Creature& k) {
    onLegs(k, stone, [&] {
        // The shoulders at 30 lie inside the wall's half-width of 32, so no gap shows.
        arms(k, {30, -34}, stone);
        k.c.rect(-32, -84, 64, 84, 8).column(stone.lighter(.2));
        for (const Point brick : {Point{8, -20}, {-26, -13}, {-8, -12}})
            k.c.rect(brick.x, brick.y, 16, 7, 2).stroke(grey, 1.2);
        k.c.puff({-8, -83}, 25, 8, 8).ball(leaf);
        k.face({-4, -52}, 1);
    });
}

void umbrella(const Creature& k) {
    Canvas& c = k.c;
    groundShadow(c, 18);
    // Hops on its single leg: a positive beat lifts it by up to 14 at beat 1, while a negative one
    // only tilts it. The shadow drawn before stays on the ground.
    turnedAt(c, {0, -std::max(0., k.beat) * 14}, k.beat * .1, [&] {
        c.line({{0, -34}, {0, -7}}).tube(bare, 8);
        c.rect(-12, -6, 21, 6, 2).paint(wood);
        c.polygon({{0, -106}, {33, -30}, {16, -34}, {0, -27}, {-16, -34}, {-33, -30}}).column(k.coat);
        for (const double x : {-16, 16}) c.line({{0, -104}, {x, -34}}).stroke(k.coat.darker(.5), 1);
        c.rectAround({0, -104}, 12, 10, 3).paint(black);
        oneEye(k, {-2, -66});
    });
}

void lantern(const Creature& k) {
    afloat(k, [&] {
        k.c.rect(-15, -82, 30, 78, 4).paint(black);
        // The paper spans y = -76 to -10 over a box from -82 to -4, so 6 of black remain as a cap
        // at the top and at the bottom.
        k.c.ellipse({0, -43}, 30, 33)
            .ball(k.coat)
            .clip([&] {
                // Seven ribs, from -70 to -16. They run past the paper's sides and are trimmed by
                // the clip.
                for (int y = -70; y < -10; y += 9)
                    k.c.path({-32, y}).curveTo({0, y + 7}, {32, y}).stroke(k.coat.darker(.3), 1);
            })
            .edge();
        oneEye(k, {-4, -52});
    });
}

void sandal(const Creature& k) {
    onLegs(k, bare, [&] {
        arms(k, {20, -34}, bare);
        // The straw lines are wider than the sole, so the clip cuts them to its rounded shape, and
        // edge() then draws the outline over their ends.
        k.c.rect(-23, -80, 46, 80, 22)
            .column(straw)
            .clip([&] {
                for (int y = -74; y < 0; y += 7) k.c.line({{-24, y}, {24, y}}).stroke(straw.darker(.3), 1);
            })
            .edge();
        k.c.line({{-21, -48}, {0, -70}, {21, -48}}).tube(red, 6);
        oneEye(k, {-2, -42});
    });
}

void barrel(const Creature& k) {
    onLegs(k, bare, [&] {
        k.c.path({-22, 0})
            .curveTo({-38, -34}, {-22, -68})
            .lineTo({22, -68})
            .curveTo({38, -34}, {22, 0})
            .close()
            .column(wood);
        for (const double y : {-58, -10}) k.c.path({-26, y}).curveTo({0, y + 6}, {26, y}).tube(silver, 5);
        k.c.ellipse({0, -68}, 22, 6).paint(brown);
        // The barrel keeps its own open eyes and teeth whatever the mood, so drawFace is used and
        // the back view has to be checked here.
        if (!k.stance.back) drawFace(k.c, {-3, -38}, .95, {Eyes::Open, Mouth::Teeth});
    });
}

void bottle(const Creature& k) {
    afloat(k, [&] {
        // Cork, neck and belly are stacked so that each covers the end of the one before: the neck
        // overlaps the cork by 4 and the belly overlaps the neck by 8.
        k.c.rect(-8, -96, 16, 14, 3).column(wood);
        k.c.rect(-11, -86, 22, 26, 4).column(mint);
        k.c.rect(-27, -68, 54, 68, 18).column(mint);
        k.c.arch(-18, -56, 36, 46).vertical(white, ice).edge();
        k.face({-2, -37}, .65);
    });
}

void lute(const Creature& k) {
    onLegs(k, bare, [&] {
        k.c.polygon({{-14, -32}, {14, -32}, {21, 2}, {-21, 2}}).column(purple);
        k.c.rectAround({0, -12}, 36, 6).paint(gold);
        k.c.rect(-5, -104, 10, 40, 3).column(timber);
        for (const double y : {-99, -91}) k.c.line({{-11, y}, {11, y}}).tube(cream, 4);
        // Painted after the neck to hide its lower end, and before the strings, which run down
        // onto it.
        k.c.blob({{0, -82}, {24, -48}, {16, -27}, {-16, -27}, {-24, -48}}).ball(wood);
        for (const double x : {-2, 2}) k.c.line({{x, -100}, {x, -60}}).stroke(white, .9);
        k.face({-2, -48}, .72);
    });
}

void kettle(const Creature& k) {
    Canvas& c = k.c;
    // The word "raccoon" chooses between two figures: a pot with tail, legs and a peeking animal,
    // or a hovering pot with spout, steam and a face of its own.
    const bool furry = k.animal.what.has("raccoon");
    const Color iron = slate;
    const auto pot = [&] {
        if (furry) c.leaf({22, -14}, {46, -40}, 20).ball(brown);
        if (!furry) bothSides(c, [&] { c.puff({34, -44}, 15, 11, 6).ball(white); });
        if (!furry) c.path({-20, -20}).curveTo({-38, -18}, {-41, -34}).tube(iron, 9);
        c.arc({0, -42}, 20, 24, pi, 2 * pi).tube(gold, 4);
        c.ellipse({0, -24}, 30, 24).ball(iron);
        c.ellipse({0, -46}, 14, 5).paint(iron.lighter(.2));
        c.circle({0, -51}, 4).ball(gold);
        if (!furry) return c.at({-3, -27}, .8, [&] { drawFaceOn(c, black, k.stance.mood); });
        // Builds a second animal from text and gives it a fresh stance. Fields other than posture
        // take their defaults, so it does not follow this creature's mood or beat.
        if (!k.stance.back)
            c.at({-18, -6}, .9,
                 [&] { drawBeast(c, Animal("raccoon; small; brown with a mask; -"), {.posture = Posture::Peeking}); });
    };
    // pot captures by reference, which is fine because both helpers are called before this
    // function ends.
    furry ? onLegs(k, brown, pot) : afloat(k, pot);
}

void cloth(const Creature& k) {
    // Neighbouring points move in opposite directions, which makes the ripple. The first point
    // does not move, so the face near it keeps still, and the tail leaf follows the last one.
    const double wave = k.beat * 9;
    k.c.curve({{-28, -84}, {-8, -70 + wave}, {14, -62 - wave}, {24, -40 + wave}}).tube(white, 27);
    k.c.leaf({22, -46 + wave}, {42 - wave, -14}, 22).paint(white);
    k.face({-24, -82}, .62);
}

void neonSign(const Creature& k) {
    onLegs(k, black, [&] {
        k.c.rect(-32, -70, 64, 68, 12).column(navy);
        // The return leaves only the callback: from behind, the panel and legs remain and a plug
        // replaces the lit face.
        if (k.stance.back) {
            k.c.emoji("🔌", {0, -36}, 30);
            return;
        }
        // Frame and mouth swap colours with the sign of the beat, so the sign blinks as it walks.
        // A beat of 0 counts as the pink frame.
        k.c.rect(-26, -64, 52, 56, 9).stroke(k.beat > 0 ? sky : pink, 4);
        k.c.at({-1, -41}, 1.1, [&] { drawEyes(k.c, Eyes::Happy, 10, ink, yellow); });
        k.c.arc({-1, -32}, 11, 10, .2, pi - .2).stroke(k.beat > 0 ? pink : sky, 3.4);
    });
}

// Germs, dust and imps.
void fluff(const Creature& k) {
    Canvas& c = k.c;
    onLegs(k, k.coat.darker(.2), [&] {
        arms(k, {28, -28}, k.coat.darker(.2));
        // Features are switched on by words in the animal's colours. Ears go under the body;
        // scarf, nose, crown and hat go over it, in that order.
        if (k.animal.colors.has("ears")) bothSides(c, [&] { c.circle({22, -60}, 10).fill(pink).tube(k.coat, 4); });
        (k.animal.what.has("spiky") ? c.star({0, -34}, 43, 13, .74) : c.puff({0, -32}, 35, 34, 14)).ball(k.coat);
        if (k.animal.colors.has("scarf")) c.path({-26, -12}).curveTo({0, 0}, {26, -12}).tube(blue, 9);
        k.face({-4, -38}, 1);
        if (k.animal.colors.has("red")) c.circle({-5, -34}, 4.6).ball(red);
        if (k.animal.colors.has("crown")) c.emoji("👑", {0, -76}, 30, {.outline = 1});
        k.hat({-16, -56}, 54);
    });
}

void sun(const Creature& k) {
    k.c.star({0, -52}, 50, 12, .7).ball(orange);
    k.c.circle({0, -52}, 33).ball(yellow);
    k.face({0, -55}, 1.05);
}

void cloud(const Creature& k) {
    // The trailing wisp goes first so that the puff covers its upper end.
    k.c.path({0, -40}).curveTo({26, -20}, {-14, -16}, {4, -4}).tube(white, 12);
    k.c.puff({0, -56}, 44, 29, 9).vertical(white, ice).edge();
    k.face({-2, -57}, 1);
    k.hat({0, -58}, 54);
}

void egg(const Creature& k) {
    onLegs(k, gold, [&] {
        arms(k, {24, -28}, gold);
        k.c.blob({{0, -70}, {22, -48}, {25, -14}, {0, 0}, {-25, -14}, {-22, -48}}).ball(white);
        k.c.circle({-2, -30}, 19).ball(yellow);
        k.face({-2, -33}, .68);
    });
}

// Head colour also sets the mood: a stone head sleeps and others look content. The face shows from
// behind too, since drawFace is used.
void figurine(const Creature& k, Color body, Color head) {
    k.c.rect(-17, -48, 34, 46, 13).column(body);
    k.c.ellipse({0, -60}, 23, 21).ball(head);
    drawFace(k.c, {-1, -58}, .72, head == stone ? mood::asleep : mood::content);
}

void stoneChild(const Creature& k) {
    figurine(k, stone, stone);
    k.c.path({-15, -41}).curveTo({0, -8}, {15, -41}).close().paint(red);
    k.c.puff({0, -3}, 32, 9, 10).ball(leaf);
}

void dolls(const Creature& k) {
    for (const double side : {-1, 1}) {
        // The figures stand 20 to either side of the middle, each leaning slightly outward about
        // its own foot.
        turnedAt(k.c, {side * 20, 0}, side * .1, [&] {
            figurine(k, side < 0 ? red : blue, cream);
            // The upper half of an ellipse, slightly higher than the head. It must follow
            // figurine(), or the head would cover the hair.
            k.c.arc({0, -65}, 23, 17, pi, 2 * pi).close().ball(black);
            k.c.emoji("🌸", {0, -22}, 18);
        });
    }
}

void seaGiant(const Creature& k) {
    k.c.rotated({}, k.beat * .05, [&] {
        // Reaches 18 below the origin, so rocking, which lifts a lower corner by about 2 at beat
        // 1, does not bring the bottom edge into view above the ground line.
        k.c.arch(-40, -92, 80, 110).ball(k.coat);
        k.face({-4, -56}, 1.2);
    });
}

// clang-format off
constexpr Drawer spirits[] = {
    {"flame", flame}, {"ghost", ghost}, {"candle", candle}, {"wall", wall}, {"umbrella", umbrella},
    {"lantern", lantern}, {"sandal", sandal}, {"barrel", barrel}, {"bottle", bottle}, {"lute", lute},
    {"kettle", kettle}, {"cloth", cloth}, {"neon sign", neonSign}, {"germ|dust|imp", fluff}, {"sun", sun},
    {"cloud", cloud}, {"egg", egg}, {"stone figure", stoneChild}, {"doll", dolls}, {"giant", seaGiant},
};
// clang-format on

}  // namespace

// Returns false, with nothing drawn, when no row matches.
bool drawSpirit(Canvas& c, const Animal& animal, const Stance& stance) {
    return drawByTable(c, animal, stance, spirits);
}

}  // namespace art
