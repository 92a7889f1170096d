/*
 * Draws one piece of head wear at a time on a head whose middle is the origin. drawHeadwear looks
 * the phrase up in a table that ties words to a drawing function and a usual colour, packs canvas,
 * phrase, colour and view into a Hat and hands it to that function. The functions read the phrase
 * again for variants such as a feather or a star, and many look at `back` to move, change or leave
 * out what shows from one side only.
 */
#include "figures/Framing.h"
#include "figures/people/Head.h"

namespace art {
namespace {

using namespace color;

// Lives for one drawing call: it refers to the canvas and the phrase without owning them, so it
// must not outlive either. The colour is already settled when it gets here.
struct Hat {
    Canvas& c;
    const Phrase& words;
    Color color;
    bool back;
};

// Hugs the head from the brow up.
Shape dome(Canvas& c, double brow, double top, double width = 34) {
    return c.path({-width, brow})
        .curveTo({-width, top + 6}, {-16, top}, {0, top})
        .curveTo({16, top}, {width, top + 6}, {width, brow})
        .curveTo({0, brow - 6}, {-width, brow});
}

// An open line, so it wants a stroke or a tube. `y` holds at both ends, and the middle arches
// higher.
Shape band(Canvas& c, double y, double width = 32) { return c.path({-width, y}).curveTo({0, y - 7}, {width, y}); }

void bow(Canvas& c, Point at, double size, Color color) {
    turnedAt(c, at, .35, [&] {
        c.at({}, size, [&] {
            bothSides(c, [&] { c.path({0, 0}).curveTo({16, -17}, {19, 15}, {0, 0}).ball(color); });
            c.circle({}, 3.2).paint(color.darker(.12));
        });
    });
}

void blossom(Canvas& c, Point at, double radius, Color color) {
    c.puff(at, radius, radius, 5).paint(color);
    c.circle(at, radius * .3).fill(yellow);
}

void cap(const Hat& h) {
    const auto peak = [&] { h.c.blob({{-39, -12}, {-27, -20}, {9, -17}, {-14, -10}}).paint(h.color.darker(.2)); };
    // From behind, the peak comes first and 4 higher, so that the dome covers what lies over the
    // head. From the front it comes last and lies on the dome.
    if (h.back) h.c.at({0, -4}, 1, peak);
    h.c.ellipse({1, -38}, 3.4, 2.4).paint(h.color.darker(.2));
    dome(h.c, h.back ? -6 : -12, -38).ball(h.color);
    h.c.path({1, -37}).curveTo({14, -30}, {15, -16}).stroke(h.color.darker(.4), 1);
    if (h.back) {
        h.c.arch(-1, -17, 12, 8).paint(h.color.darker(.6));
        return;
    }
    peak();
    h.c.circle({-9, -26}, 4).fill(h.words.has("navy|blue|black|captain") ? gold : white);
}

void brimmed(const Hat& h) {
    // The first match sets the brim, so a straw cloche reaches 46 and not 37.
    const double reach = h.words.has("straw|sun|flower") ? 46 : h.words.has("cloche") ? 37 : 41;
    h.c.ellipse({0, -18}, reach, 10).ball(h.color);
    h.c.path({-25, -20}).curveTo({-27, -50}, {27, -50}, {25, -20}).curveTo({0, -12}, {-25, -20}).ball(h.color);
    h.c.path({-23, -23})
        .curveTo({0, -16}, {23, -23})
        .stroke(h.words.has("straw|white") ? red : h.color.darker(.7), 4.5);
    if (h.words.has("feather")) h.c.leaf({18, -22}, {36, -48}, 9).paint(red);
    // The middle blossom sits at -24 and the outer two at -27, which follows the sag of the hat
    // band.
    if (h.words.has("flower"))
        for (const double x : {-22, 0, 22}) blossom(h.c, {x, -27 + (x == 0) * 3}, 9, red);
}

void topHat(const Hat& h) {
    h.c.ellipse({0, -23}, 34, 7).paint(h.color);
    h.c.rect(-20, -51, 40, 29, 5).column(h.color);
    h.c.rect(-20, -31, 40, 6).paint(red);
}

void chefHat(const Hat& h) {
    // A black one has another shape altogether, a single arch without puff or band.
    if (h.words.has("black")) {
        h.c.arch(-14, -54, 30, 31).column(h.color);
        return;
    }
    h.c.puff({0, -38}, 31, 15, 7).ball(h.color);
    h.c.rect(-24, -31, 48, 14, 4).column(h.color);
}

void pointedHat(const Hat& h) {
    h.c.ellipse({0, -19}, h.words.has("green") ? 34 : 45, 9).ball(h.color);
    h.c.path({-23, -21})
        .curveTo({-8, -58}, {22, -56})
        .curveTo({12, -46}, {23, -21})
        .curveTo({0, -14}, {-23, -21})
        .ball(h.color);
    h.c.path({-20, -24}).curveTo({0, -18}, {20, -24}).stroke(orange, 4.5);
}

void nightcap(const Hat& h) {
    h.c.path({-30, -17}).curveTo({-22, -54}, {30, -52}, {40, -16}).curveTo({32, -26}, {30, -17}).close().ball(h.color);
    band(h.c, -15, 29).tube(white, 10);
    h.c.puff({40, -13}, 7, 7, 7).ball(white);
}

void pillbox(const Hat& h) {
    turnedAt(h.c, {4, -31}, .15, [&] {
        h.c.rectAround({0, -3}, 32, 16, 5).column(h.color);
        h.c.line({{-15, 1}, {15, 1}}).stroke(gold, 2.4);
    });
}

void paperHat(const Hat& h) {
    h.c.polygon({{-30, -22}, {0, -48}, {30, -22}}).column(h.color);
    h.c.polygon({{-35, -27}, {35, -27}, {30, -17}, {-30, -17}}).paint(h.color.darker(.1));
}

void furHat(const Hat& h) {
    dome(h.c, -16, -42, 29).ball(h.color);
    h.c.puff({0, -20}, 37, 10, 13).ball(h.color.lighter(.2));
}

void beret(const Hat& h) {
    h.c.line({{5, -36}, {7, -43}}).tube(h.color, 3);
    turnedAt(h.c, {4, -26}, .16, [&] { h.c.ellipse({}, 34, 13).ball(h.color); });
    if (h.words.has("cap") && !h.back) h.c.ellipse({-20, -18}, 18, 4.5).paint(h.color.darker(.2));
}

void helmet(const Hat& h) {
    dome(h.c, -9, -40, 36).ball(h.color);
    band(h.c, -10, 35).tube(h.color.darker(.15), 5);
    h.c.line({{-3, -38}, {-5, -18}}).stroke(h.color.lighter(.6), 5);
}

void headband(const Hat& h) {
    band(h.c, -13).tube(h.color, 6);
    if (h.words.has("feather")) {
        h.c.leaf({14, -17}, {26, -52}, 13).ball(pink);
        return;
    }
    bow(h.c, {h.back ? 6 : 31, -15}, .6, h.color);
}

void headscarf(const Hat& h) {
    dome(h.c, h.back ? 4 : -9, -36, 35).ball(h.color);
    if (h.words.has("dotted"))
        for (const Point dot : {Point{-20, -22}, {-6, -28}, {8, -21}, {21, -24}}) h.c.circle(dot, 2).fill(navy);
    // Wings take the place of the knot, so this leaves before the bow.
    if (h.words.has("winged")) return bothSides(h.c, [&] { h.c.leaf({28, -6}, {47, -24}, 13).paint(h.color); });
    bow(h.c, h.back ? Point{5, 3} : Point{33, -7}, .7, h.color);
}

void hood(const Hat& h) {
    if (h.words.has("dumpling")) h.c.puff({0, -37}, 11, 9, 5).paint(h.color);
    Shape shape = h.c.ellipse({0, -4}, 37, 33);
    if (!h.back) {
        const bool slit = h.words.has("black");
        const Point opening{faceShift + 1, slit ? 3 : 6};
        // Moving to the right end of the arc first avoids a line across the hood. The arc runs
        // backwards, from 2 pi to 0; keep that, since under a winding fill rule the direction
        // decides whether an inner outline cuts a hole. The opening reaches from -12 to 24, the
        // slit only from -6 to 12.
        shape.moveTo(opening + Point{24, 0}).arc(opening, 24, slit ? 9 : 18, 2 * pi, 0);
    }
    shape.ball(h.color);
}

void pointedEars(const Hat& h) {
    bothSides(h.c, [&] {
        h.c.path({9, -30}).curveTo({19, -44}, {28, -46}).curveTo({33, -34}, {29, -19}).close().paint(h.color);
        if (!h.back) h.c.polygon({{17, -30}, {26, -39}, {26, -25}}).fill(pink);
    });
}

void longEars(const Hat& h) {
    bothSides(h.c, [&] {
        turnedAt(h.c, {15, -42}, .25, [&] {
            h.c.ellipse({}, 7, 16).paint(h.color);
            if (!h.back) h.c.ellipse({0, 1}, 3, 11).fill(pink);
        });
    });
}

void roundEars(const Hat& h) {
    bothSides(h.c, [&] { h.c.circle({24, -29}, 9).ball(h.color); });
}

void antlers(const Hat& h) {
    bothSides(h.c, [&] {
        h.c.curve({{14, -28}, {21, -39}, {21, -50}}).moveTo({20, -38}).lineTo({31, -43}).tube(wood, 5);
    });
}

void earphones(const Hat& h) {
    // From pi to 2 pi the arc passes over the top of the head, as y grows downwards.
    h.c.arc({0, -2}, 33, 32, pi, 2 * pi).tube(h.color, 4.5);
    bothSides(h.c, [&] { h.c.ellipse({31, 5}, 7, 10.5).ball(h.color); });
}

void ribbon(const Hat& h) { bow(h.c, {h.back ? -12 : 17, -28}, 1.05, h.color); }

void flower(const Hat& h) {
    // A star is drawn alone, while a crown adds three blossoms to the one at the side.
    if (h.words.has("star")) {
        h.c.star({21, -21}, 9).paint(yellow);
        return;
    }
    if (h.words.has("crown"))
        for (const Point at : {Point{-24, -21}, {-9, -28}, {8, -28}}) blossom(h.c, at, 8, h.color);
    h.c.leaf({23, -19}, {36, -8}, 6).paint(leaf);
    blossom(h.c, {23, -21}, 9, h.color);
}

void coronet(const Hat& h) {
    h.c.polygon({{-14, -27}, {-18, -44}, {-8, -36}, {0, -48}, {8, -36}, {18, -44}, {14, -27}}).column(gold);
    h.c.circle({0, -33}, 2.6).fill(red);
}

void folded(const Hat& h) { h.c.rectAround({1, -33}, 30, 11, 4).column(h.color); }

void dish(const Hat& h) {
    h.c.star({0, -27}, 17, 9, .7).paint(pine);
    h.c.ellipse({0, -31}, 16, 6).paint(white);
    h.c.ellipse({0, -31}, 11, 3.4).fill(water);
}

void leafCap(const Hat& h) {
    h.c.line({{0, -30}, {4, -44}}).tube(pine, 4);
    bothSides(h.c, [&] { h.c.leaf({0, -32}, {26, -20}, 14).paint(leaf); });
}

void tulip(const Hat& h) {
    // The middle petal comes last to overlap the other two, which spread from 2.4 off the middle
    // at the top to 36 at the bottom.
    for (const double x : {-24, 24, 0}) h.c.leaf({x * .1, -46}, {x * 1.5, -8}, 30).ball(h.color);
    h.c.line({{0, -44}, {5, -54}}).tube(leaf, 4);
}

// The frame uses the same shift of {faceShift, 5} and the same 11.5 from the middle as the eyes
// that drawHead paints, so a change to those has to be made here too.
void glasses(const Hat& h) {
    if (h.back) return;
    const bool dark = h.words.has("sunglasses|dark");
    const double radius = h.words.has("small") ? 6.6 : 8.6;
    h.c.line({{faceShift + 11.5 + radius, 4}, {28, 2}}).stroke(h.color, 1.3);
    h.c.at({faceShift, 5}, 1, [&] {
        // The bridge fills the gap between round lenses: with a radius of 8.6 it runs from -2.9 to
        // 2.9, with 6.6 from -4.9 to 4.9.
        h.c.path({radius - 11.5, -1}).curveTo({0, -3}, {11.5 - radius, -1}).stroke(h.color, 1.3);
        bothSides(h.c, [&] {
            Shape lens = h.words.has("star")     ? h.c.star({11.5, 0}, 11, 5, .62)
                         : h.words.has("square") ? h.c.rectAround({11.5, 0}, 17, 14, 3)
                                                 : h.c.circle({11.5, 0}, radius);
            lens.fill(dark ? Color(0x3B3350) : white.faded(.16)).stroke(h.color, 1.3);
            if (dark) h.c.line({{8, 1}, {12, -4}}).stroke(white.faded(.6), 1.4);
        });
    });
}

void clownNose(const Hat& h) {
    if (!h.back) h.c.circle({faceShift - 1, 9}, 5).ball(red);
}

void pumpkin(const Hat& h) {
    const auto gourd = [&] {
        h.c.line({{0, -30}, {4, -39}}).tube(pine, 6);
        // From wide to narrow, so that the inner ellipses show as ribs on the outer ones.
        for (const double width : {37, 26, 11}) h.c.ellipse({0, -2}, width, 30).ball(orange);
    };
    // As a hat the gourd shrinks to .55, moves up and gets no face.
    if (h.words.has("hat")) return h.c.at({0, -30}, .55, gourd);
    gourd();
    if (h.back) return;
    // The eyes are mirrored about faceShift, the last argument. The mouth has the shift in its own
    // points instead: it runs from -23 to 13, which is centred on -5.
    h.c.lit([&] {
        const Color hole = h.c.isNight() ? lamp : timber;
        bothSides(
            h.c,
            [&] {
                h.c.polygon({{0, 2}, {7, -11}, {14, 2}}).fill(hole);
            },
            faceShift);
        h.c.polygon({{-23, 8}, {-12, 12}, {-5, 9}, {2, 12}, {13, 8}, {5, 20}, {-15, 20}}).fill(hole);
    });
}

// The layers go from back to front: mane, horns, plate, then eyes and mouth. The plate has to
// follow the horns to hide their lower ends. From behind only the mane is drawn.
void beastMask(const Hat& h) {
    h.c.puff({0, -4}, 39, 34, 12).ball(h.words.has("lion") ? white : black);
    if (h.back) return;
    if (h.words.has("demon")) bothSides(h.c, [&] { h.c.polygon({{10, -20}, {24, -44}, {23, -16}}).paint(cream); });
    h.c.rectAround({-3, 2}, 54, 47, 18).ball(h.color);
    h.c.at({faceShift, -1}, 1.2, [&] {
        bothSides(h.c, [&] { h.c.ellipse({11, -9}, 8, 3).paint(gold); });
        drawEyes(h.c, Eyes::Wide, 11);
    });
    h.c.at({faceShift, 14}, 1.8, [&] { drawMouth(h.c, Mouth::Teeth, {}); });
}

// Sits tilted at the side of the head and not over the face, so both views draw it alike.
void foxMask(const Hat& h) {
    turnedAt(h.c, {21, -20}, .5, [&] {
        h.c.polygon({{-13, -19}, {-4, -11}, {4, -11}, {13, -19}, {14, 2}, {0, 15}, {-14, 2}}).paint(white);
        bothSides(h.c, [&] { h.c.line({{3, 1}, {9, -3}}).moveTo({10, -10}).lineTo({11, -14}).stroke(red, 2); });
        h.c.circle({0, 11}, 1.8).fill(ink);
    });
}

void eyeMask(const Hat& h) {
    h.c.rect(-30, -3, 59, 16, 8).fill(black);
    h.c.at({faceShift, 5}, .9, [&] { drawEyes(h.c, Eyes::Wide, 12.5); });
}

void faceMask(const Hat& h) {
    if (h.back) {
        band(h.c, 0).stroke(white, 2);
        return;
    }
    h.c.lit([&] { h.c.ellipse({faceShift + 1, 4}, 24, 22).ball(white); });
    h.c.at({faceShift, 3}, 1, [&] {
        // The skull leaves early with teeth for a mouth; other masks go on to closed eyes and a
        // red mouth.
        if (h.words.has("skull")) {
            bothSides(h.c, [&] { h.c.ellipse({10, -1}, 6, 7).fill(ink); });
            return drawMouth(h.c, Mouth::Teeth, {0, 13});
        }
        drawEyes(h.c, Eyes::Shut, 10);
        bothSides(h.c, [&] { h.c.ellipse({9, -10}, 3.4, 2).fill(grey); });
        h.c.ellipse({0, 13}, 4, 2.2).fill(red);
    });
}

void oneEye(const Hat& h) {
    if (h.back) return;
    h.c.ellipse({faceShift, 2}, 18, 11).fill(0xFFFFFF).stroke(ink, 1.4);
    // A distance of 0 puts both eyes on the same spot, which makes a single large one.
    h.c.at({faceShift, 2}, 1.8, [&] { drawEyes(h.c, Eyes::Open, 0); });
}

void beak(const Hat& h) {
    if (!h.back) h.c.ellipse({faceShift - 1, 15}, 10, 5).moveTo({-15, 15}).lineTo({3, 15}).paint(yellow);
}

void secondMouth(const Hat& h) {
    h.c.at(h.back ? Point{4, 4} : Point{24, -14}, h.back ? 2.2 : 1.2, [&] { drawMouth(h.c, Mouth::Teeth, {}); });
}

void bandage(const Hat& h) {
    // The two bands are turned opposite ways about the middle of the head, so they cross.
    turnedAt(h.c, {}, .22, [&] { band(h.c, -15, 28).tube(white, 8); });
    turnedAt(h.c, {}, -.3, [&] { band(h.c, -18, 26).tube(white, 8); });
}

// The order of the rows matters: a longer name has to stand above a shorter one it contains, or
// "top hat" and "leaf cap" would end as a plain hat and cap. "flower" likewise stands above
// "crown", because `flower` draws the flower crown itself.
struct Style {
    std::string_view words;
    void (*draw)(const Hat&);
    std::optional<Color> color;  // unless one is named; none: that of the hair
};

// clang-format off
constexpr Style styles[] = {
    {"glasses|sunglasses", glasses, timber}, {"nose", clownNose, red}, {"one eye", oneEye, white},
    {"beak", beak, yellow}, {"second mouth", secondMouth, red}, {"bandage", bandage, white},
    {"pumpkin", pumpkin, orange}, {"lion mask|demon mask", beastMask, red}, {"fox mask", foxMask, white},
    {"eye mask", eyeMask, black}, {"mask", faceMask, white},
    {"top hat", topHat, black}, {"tall hat", chefHat, white}, {"pointed hat|witch hat", pointedHat, black},
    {"small red hat|round red hat", pillbox, red}, {"red hat|bobble hat", nightcap, red}, {"fur hat", furHat, brown},
    {"newspaper hat|paper cap", paperHat, white}, {"leaf cap", leafCap, leaf}, {"tulip", tulip, pink},
    {"beret|flat cap", beret, red}, {"captain hat|sailor hat", cap, white}, {"cap", cap, navy},
    {"hat", brimmed, straw}, {"helmet", helmet, white}, {"headband", headband, white},
    {"headscarf|bonnet", headscarf, white}, {"hood", hood, white},
    {"rabbit ears", longEars, white}, {"panda ears", roundEars, black}, {"wolf ears", pointedEars, brown},
    {"cat ears", pointedEars, {}}, {"antlers", antlers, wood}, {"headphones|earmuffs", earphones, sky},
    {"ribbon|bow", ribbon, red}, {"flower|hairpin", flower, pink}, {"tiara|crown", coronet, gold},
    {"towel|comb", folded, white}, {"water dish", dish, white},
};
// clang-format on

}  // namespace

// A colour in the phrase wins over that of the row, and the row's over `hair`: plain cat ears
// match the hair, while a blue hat is the brimmed one in blue instead of straw. Without a matching
// row nothing is drawn and the result is false.
bool drawHeadwear(Canvas& c, const Phrase& thing, bool back, Color hair) {
    const Style* style = thing.firstOf(styles);
    if (style) style->draw({c, thing, thing.color(style->color.value_or(hair)), back});
    return style;
}

}  // namespace art
