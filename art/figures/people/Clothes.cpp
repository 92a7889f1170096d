/*
 * Draws the clothes around the torso and works out how far sleeves and trouser legs reach, going
 * by the words of a person's garments. drawTorso hands its job to a Tailor, which paints the lower
 * half, then the upper half, then the trimmings on top. innermost settles which garment lies
 * closest to the body, and torso, sleeves and legs consult it so that they agree. drawTrain
 * handles cape, wings, shell and tail separately. Heights are measured from the hips at 0 with y
 * growing downwards, so the neck lies at minus the torso length.
 */
#include "figures/people/Clothes.h"

#include <algorithm>

#include "figures/Framing.h"

namespace art {
namespace {

using namespace color;

// These lists serve both isKnown and the choice of how to draw, so a word added to one of them
// changes both.
constexpr std::string_view robes = "kimono|yukata|robe", gowns = "dress|gown|sheet|blanket",
                           shirts = "shirt|blouse|undershirt|sweater|hoodie|swimsuit|smock",
                           onePieces = "suit|uniform|bandages|armour", coats = "coat|jacket|cardigan|tailcoat";
// Listed for isKnown, which would otherwise return false for them. Shoes, gloves and the like are
// not drawn here.
constexpr std::string_view extras =
    "skirt|wrap|trousers|shorts|tights|overalls|waders|socks|shoes|sneakers|boots|sandals|clogs|paws|gloves|vest|cape|"
    "apron|sash|belt|tie|ribbon|necklace|scarf|shawl|collar|ruff|bones|stripes|shell|tail|wings";
constexpr double middle = -3;  // of the chest, which is turned a little

// The order settles what counts when several are worn: a suit comes before the shirt under it, and
// a robe before both. Null means that none of these kinds is worn.
const Garment* innermost(const Person& person) {
    for (const std::string_view kind : {robes, gowns, onePieces, shirts})
        if (const Garment* garment = person.wears(kind)) return garment;
    // A coat counts when there is nothing under it. upperHalf recognises that case by finding the
    // same pointer for inner and outer.
    return person.wears(coats);
}

// Fills a fixed area, 60 wide with rows from y -56 to 40, whatever the garment's size, so it
// relies on the clip set by paintCloth. Several patterns can apply to one garment.
void drawPattern(Canvas& c, const Garment& garment) {
    // White thread would hardly show on pale cloth, so that gets a darker shade of its own colour.
    const Color thread = garment.words.has("white|yellow|gold") ? garment.color.darker(.5) : white.faded(.75);
    for (int row = -7; row < 6; ++row) {
        const double y = row * 8;
        if (garment.words.has("striped")) c.path({-30, y}).curveTo({0, y + 4}, {30, y}).stroke(thread, 3);
        if (garment.words.has("bandages")) c.line({{-30, y + row % 2 * 7}, {30, y + 2}}).stroke(thread.darker(.5), 1.3);
        // y doubles as the x of the upright line, which makes a square grid with a spacing of 8.
        if (garment.words.has("checked"))
            c.line({{-30, y}, {30, y}}).moveTo({y, -60}).lineTo({y, 40}).stroke(garment.color.darker(.7).faded(.4), 3);
        // Staggers odd rows by half the spacing of 12. The remainder is negative for negative
        // rows, so row -7 starts at -32 and row 5 at -20; they differ by a full step and their
        // dots still line up.
        for (double x = -26 + row % 2 * 6; x < 30; x += 12) {
            if (garment.words.has("dotted|spotted")) c.circle({x, y}, 1.9).fill(thread);
            // A yukata gets flowers without being called flowered, but stripes keep them off.
            if (garment.words.has("flowered|yukata") && !garment.words.has("striped"))
                c.puff({x, y}, 3, 3, 5).fill(garment.words.has("yellow") ? red : thread);
        }
    }
}

// The edge comes last so that the pattern does not run over it.
void paintCloth(Canvas& c, Shape shape, const Garment& garment) {
    shape.column(garment.color).clip([&] { drawPattern(c, garment); }).edge();
}

// Holds the measures that the drawing methods share for one person in one pose. It keeps
// references to the canvas and the person and must not outlive them. neck is negative, so
// fractions of it climb from the hips, and sizes derived from it need a minus sign.
class Tailor {
public:
    Tailor(Canvas& c, const Person& person, double hipHeight, double sway, bool back)
        : c(c), person(person), w(person.width), neck(-person.torso), floor(hipHeight), sway(sway), back(back) {}

    void dress() {
        lowerHalf();
        upperHalf();
        const Trimming trimmings[] = {
            {"bones", &Tailor::bones},         {"stripes", &Tailor::stripes},
            {"overalls|waders", &Tailor::bib}, {"sash|belt", &Tailor::sash},
            {"apron", &Tailor::apron},         {"tie|ribbon", &Tailor::tie},
            {"necklace", &Tailor::necklace},   {"scarf|shawl|collar|ruff|cape", &Tailor::scarf},
        };
        // Goes in table order, so a scarf lies over an apron. A row draws one garment at most:
        // someone with both sash and belt gets a single band.
        for (const auto& [words, draw] : trimmings)
            if (const Garment* garment = person.wears(words)) (this->*draw)(*garment);
    }

private:
    struct Trimming {
        std::string_view words;
        void (Tailor::*draw)(const Garment&);
    };

    // From the shoulders down to a hem.
    Shape trunk(double hem, double flare) const {
        // A hem at 6 or higher up hangs still, and a longer one follows the sway.
        const double swing = hem > 6 ? sway * 1.5 : 0, side = w + flare;
        return c.path({0, neck - 1})
            .curveTo({-w * 1.05, neck - 1}, {-w, neck * .6}, {-side + swing, hem - 2})
            .curveTo({-side * .6 + swing, hem + 3}, {side * .6 + swing, hem + 3}, {side + swing, hem - 2})
            .curveTo({w, neck * .6}, {w * 1.05, neck - 1}, {0, neck - 1});
    }

    // Hems ride up on whoever sits, so that the knees show.
    double hemAt(double part) const {
        // With legs of 40, hips less than 30 above the ground count as sitting, and the hem stops
        // at 4. A part of .8 asks for 32: hips at 40 allow it, while hips at 32 cut it to 28, 4
        // clear of the ground.
        const bool sitting = floor < person.legs * .75;
        return std::min(person.legs * part, sitting ? 4 : floor - 4);
    }

    void lowerHalf() {
        if (const Garment* skirt = person.wears("skirt|wrap")) {
            const double hem = hemAt(.42);
            paintCloth(c,
                       c.path({1 - w, -8})
                           .lineTo({-w - 6 + sway, hem - 2})
                           .curveTo({0, hem + 5}, {w + 6 + sway, hem - 2})
                           .lineTo({w - 1, -8})
                           .close(),
                       *skirt);
            for (const double x : {-.6, 0., .6})
                c.line({{x * w, 0}, {x * w * 1.2, hem}}).stroke(skirt->color.darker(.4), 1);
        } else {
            // Closes the space between torso and legs. The colour is used even when trouserLegOf
            // reports a length of 0, so a swimsuit covers the hips above bare legs.
            c.rect(-w + 2, -10, 2 * w - 4, 16, 6).fill(trouserLegOf(person).color.darker(.06));
        }
    }

    void upperHalf() {
        const Garment* inner = innermost(person);
        const Garment* outer = person.wears(std::string(coats) + "|vest");
        if (!inner) {
            // A vest, coat or cape with nothing under it implies a white shirt; sleeveOf makes the
            // same choice for a vest or cape. Otherwise the chest is bare.
            trunk(-2, 0).column(outer || person.wears("cape") ? white : person.skin);
        } else if (inner->words.has(robes)) {
            robe(*inner);
        } else if (inner->words.has(gowns)) {
            paintCloth(c, trunk(hemAt(inner->words.has("gown|long|sheet") ? .8 : .45), 8), *inner);
            if (inner->words.has("dress")) collar(white);
        } else if (inner != outer) {
            // Not reached when the coat is itself the innermost garment, since coat() paints that
            // one below.
            shirt(*inner);
        }
        if (outer) coat(*outer, inner != outer);
    }

    void collar(Color color) {
        if (back) {
            c.ellipse({0, neck + 3}, 11, 4.5).paint(color);
            return;
        }
        bothSides(
            c,
            [&] {
                c.ellipse({middle + 5.5, neck + 5.5}, 6, 4).paint(color);
            },
            middle);
    }

    void buttons(Color color, double x = middle) {
        if (back) return;
        // With a torso of 40 the buttons sit at -24, -16 and -8.
        for (const double part : {.6, .4, .2}) c.circle({x, neck * part}, 1.5).fill(color);
    }

    // Handles one-pieces as well as shirts. Special kinds are tested first and return early: a cat
    // suit seen from the front also contains the word "suit" and would otherwise get gold buttons.
    void shirt(const Garment& shirt) {
        paintCloth(c, trunk(-1, 1), shirt);
        if (shirt.words.has("hoodie")) {
            c.ellipse({0, neck + (back ? 9 : 3)}, 14, 7).paint(shirt.color);
            return;
        }
        if (shirt.words.has("sweater")) {
            c.path({-w + 1, -6}).curveTo({0, -2}, {w - 1, -6}).stroke(shirt.color.darker(.3), 1);
            if (!back) c.star({middle, neck * .5}, 5, 5, .55).fill(shirt.color.lighter(.8));
            return collar(white);
        }
        if (shirt.words.has("cat suit|fur suit|dumpling") && !back) {
            c.ellipse({middle, neck * .42}, w * .55, -neck * .33).fill(cream);
            return;
        }
        // These go without buttons and collar, and bones or stripes need the chest free for
        // themselves.
        if (shirt.words.has("t shirt|undershirt|swimsuit|bandages") || person.wears("bones|stripes")) return;
        buttons(shirt.words.has("uniform|suit") ? gold : shirt.color.darker(.5));
        collar(shirt.words.has("suit") ? white : shirt.color.lighter(.3));
    }

    void robe(const Garment& robe) {
        // Over trousers the robe ends at a fifth of the leg length, so that they show.
        paintCloth(c, trunk(hemAt(person.wears("trousers") ? .2 : .8), 2), robe);
        if (!back) c.line({{middle - 8, neck + 2}, {middle, neck * .6}, {middle + 9, neck + 2}}).tube(white, 3.4);
        // A robe needs something to tie it. A sash that is worn is left to the trimmings;
        // otherwise a narrow band in a darker shade of the robe is drawn here.
        if (!person.wears("sash")) sash({{}, robe.color.darker(.6)});
    }

    void coat(const Garment& coat, bool open) {
        // Coats reach down 30 percent of the leg length unless hemAt shortens them, while jackets,
        // cardigans and vests end at 1, just below the hips.
        const double hem = coat.words.has("coat|tailcoat") ? hemAt(.3) : 1;
        paintCloth(c, trunk(hem, 2), coat);
        if (back) {
            c.line({{2, neck * .25}, {2, hem + 1}}).stroke(coat.color.darker(.5), 1);
            if (coat.words.has("festival|jacket"))
                c.lit([&] { c.star({2, neck * .52}, 6.5).fill(coat.words.has("black") ? yellow : white); });
            return collar(coat.color.darker(.12));
        }
        const Garment* inner = innermost(person);
        c.line({{middle, neck}, {middle, hem + 1}}).stroke(coat.color.darker(.6), 1.1);
        // The V at the neck shows the colour of what lies beneath. inner is null for a vest worn
        // alone, and is the coat itself when open is false; both give white.
        c.polygon({{middle - 9, neck + 1}, {middle, neck * .42}, {middle + 10, neck + 1}})
            .paint(open && inner ? inner->color : white);
        for (const double part : {.3, .12}) c.circle({middle + 3, neck * part}, 1.5).fill(coat.color.darker(.7));
        for (const double x : {-w * .72, w * .5})
            c.line({{x - 2.5, neck * .22}, {x + 3, neck * .22}}).stroke(coat.color.darker(.5), 1.2);
    }

    void bones(const Garment& bones) {
        c.lit([&] {
            c.line({{middle, neck + 5}, {middle, -3}}).stroke(bones.color, 3);
            for (const double part : {.7, .5, .3})
                c.line({{middle - 8, neck * part}, {middle + 9, neck * part}}).stroke(bones.color, 2.6);
        });
    }

    void stripes(const Garment& stripes) {
        // Repeats the outline that shirt() uses, so the stripes end at the shirt's edge. The two
        // calls have to change together.
        trunk(-1, 1).clip([&] {
            for (const double part : {.7, .45, .2})
                c.line({{-30, neck * part}, {30, neck * part}}).stroke(stripes.color, 4);
        });
    }

    void straps(Color color, double down) {
        bothSides(
            c,
            [&] {
                // From behind, the straps cross: they start 8 to one side of the middle and end 4
                // to the other. In front they run from 8 to 6 on the same side.
                c.line({{middle + 8, neck + 3}, {middle + (back ? -4 : 6), down}}).tube(color, 3.4);
            },
            middle);
    }

    void bib(const Garment& overalls) {
        straps(overalls.color, neck * .3);
        if (!back) c.rect(middle - 9, neck * .62, 18, -neck * .5, 3).paint(overalls.color);
        // Runs from neck * .28 down to 4, so a torso of 40 gives a top of -11.2 and a height of
        // 15.2. Painted after the bib, it covers the bib's lower edge.
        c.rect(-w - 1, neck * .28, 2 * w + 2, 4 - neck * .28, 5).column(overalls.color);
        if (!back)
            bothSides(
                c,
                [&] {
                    c.circle({middle + 6, neck * .54}, 1.5).fill(yellow);
                },
                middle);
    }

    void knot(Point at, double size, Color color) {
        c.at(at, size, [&] {
            bothSides(c, [&] { c.path({0, 0}).curveTo({11, -10}, {11, 10}, {0, 0}).paint(color); });
            c.circle({}, 2).paint(color);
        });
    }

    void sash(const Garment& sash) {
        // The broad band takes both a female person and the word "sash"; others stay at 5.5. The
        // knot at the back tests the height and so goes with the broad one.
        const double height = person.female && sash.words.has("sash") ? 10 : 5.5;
        c.rectAround({0, neck * .3}, 2 * w + 2, height, 2).column(sash.color);
        if (back && height > 6) knot({2, neck * .32}, 1.5, sash.color);
    }

    void apron(const Garment& apron) {
        const double waist = neck * .34, hem = hemAt(.3), half = w * .8;
        c.line({{-w, waist}, {w, waist}}).tube(apron.color, 3);
        straps(apron.color, waist);
        // From behind, the band, the straps and this knot are the whole apron; bib, skirt and
        // pocket belong to the front.
        if (back) return knot({2, waist}, 1, apron.color);
        c.rect(middle - 8, neck * .66, 16, -neck * .4, 3).paint(apron.color);
        paintCloth(c,
                   c.path({middle - half + 2, waist})
                       .lineTo({middle + half - 1, waist})
                       .curveTo({middle + half + 4, hem}, {middle + half, hem}, {middle, hem})
                       .curveTo({middle - half, hem}, {middle - half - 3, hem}, {middle - half + 2, waist}),
                   apron);
        c.rect(middle - 5, waist + 5, 10, 7, 2.5).stroke(apron.color.darker(.4), .9);
    }

    void tie(const Garment& tie) {
        if (back) return;
        if (tie.words.has("bow|ribbon")) return knot({middle, neck + 8}, .9, tie.color);
        c.polygon({{middle, neck + 5}, {middle + 3.4, neck + 18}, {middle, neck + 22}, {middle - 3.4, neck + 18}})
            .paint(tie.color);
    }

    void necklace(const Garment& beads) {
        // For a back view the condition fails before the first bead. The middle bead hangs 12
        // below the neck and the outer ones 12 - 6.3 = 5.7, which bends the row into an arc.
        for (int i = -3; i <= 3 && !back; ++i)
            c.circle({middle + i * 3.2, neck + 12 - i * i * .7}, 1.8).fill(beads.color);
    }

    // Also draws the neck band of a cape, whose body comes from drawTrain. The loose end goes with
    // the word "scarf", so shawls and capes have none.
    void scarf(const Garment& scarf) {
        if (scarf.words.has("ruff|collar")) {
            c.puff({0, neck + 4}, w + 4, 7, 10).paint(scarf.color);
            return;
        }
        if (scarf.words.has("scarf")) c.line({{6, neck + 6}, {8 + sway * 2, neck + 20}}).tube(scarf.color, 7);
        c.path({-w + 4, neck + 3}).curveTo({0, neck + 10}, {w - 4, neck + 3}).tube(scarf.color, 7.5);
    }

    Canvas& c;
    const Person& person;
    const double w, neck, floor, sway;
    const bool back;
};

}  // namespace

// A word missing from the lists leaves a garment unknown even if a method above draws it, so lists
// and drawing have to grow together.
bool isKnown(const Garment& garment) {
    for (const std::string_view kind : {robes, gowns, shirts, onePieces, coats, extras})
        if (garment.words.has(kind)) return true;
    return false;
}

// A coat decides first because it covers the other sleeves. A vest is not among the coats, so it
// leaves the choice to the garment beneath. The second value is the reach: 0 is bare, .3 short and
// 1 full.
Cover sleeveOf(const Person& person) {
    const Garment* garment = person.wears(coats);
    if (!garment) garment = innermost(person);
    if (!garment) return {white, person.wears("vest|cape") ? 1. : 0., 10};
    if (garment->words.has("undershirt|swimsuit|gown")) return {garment->color, 0, 0};
    if (garment->words.has("t shirt|dress|flowered shirt")) return {garment->color, .3, 11};
    return {garment->color, 1, garment->words.has(robes) ? 13. : 10.};
}

// The first match wins, so shorts worn with a uniform leave the legs short instead of taking its
// full length.
Cover trouserLegOf(const Person& person) {
    if (const Garment* garment = person.wears("shorts")) return {garment->color, .38, 13.5};
    if (const Garment* garment = person.wears("trousers|overalls|waders")) return {garment->color, 1, 12.5};
    if (const Garment* garment = person.wears("tights")) return {garment->color, 1, 9};
    if (const Garment* garment = person.wears(onePieces)) return {garment->color, 1, 12.5};
    const Garment* inner = innermost(person);
    // Someone dressed in a coat alone gets trousers in a darker shade of it, unless a skirt is
    // worn.
    if (inner && inner->words.has(coats) && !person.wears("skirt")) return {inner->color.darker(.55), 1, 12};
    return {inner ? inner->color : person.skin, 0, 0};
}

void drawTorso(Canvas& c, const Person& person, double hipHeight, double sway, bool back) {
    Tailor(c, person, hipHeight, sway, back).dress();
}

void drawTrain(Canvas& c, const Person& person, double hipHeight, double sway) {
    // The cape ends halfway down the legs, or 3 above the ground when the hips are low: with legs
    // of 40, hips at 40 give 20 and hips at 20 give 17.
    const double w = person.width, neck = -person.torso, hem = std::min(hipHeight - 3, person.legs * .5);
    if (const Garment* cape = person.wears("cape"))
        c.path({-w + 3, neck})
            .lineTo({-w - 8 + sway * 3, hem})
            .curveTo({0, hem + 6}, {w + 12 + sway * 4, hem - 2})
            .lineTo({w - 3, neck})
            .close()
            .column(cape->color);
    if (const Garment* wings = person.wears("wings"))
        bothSides(c, [&] {
            c.leaf({3, neck * .6}, {w + 20, 2}, 15).ball(wings->color.lighter(.4));
            c.leaf({3, neck * .6}, {w + 29 + sway * 4, neck - 16}, 24).ball(wings->color.lighter(.5));
        });
    if (const Garment* shell = person.wears("shell")) {
        c.ellipse({4, neck * .42}, w + 5, -neck * .62).ball(shell->color);
        c.star({4, neck * .42}, 9, 3, 1).stroke(shell->color.darker(.6), 1.2);
    }
    // A cat or fur suit brings a tail in its own colour. The sway grows from nothing at the root
    // to five times at the tip, so the tail bends instead of sliding.
    if (const Garment* tail = person.wears("tail|cat suit|fur suit"))
        c.curve({{5, -2}, {w + 9, 0}, {w + 15 + sway * 2, -11}, {w + 14 + sway * 5, -22}}).tube(tail->color, 6.5);
}

}  // namespace art
