/*
 * Draws four-legged animals from one row of measures for their species and the colours, things and
 * stance of the animal at hand. drawBeast finds the row and makes a Beast for a single drawing.
 * There the posture picks a method that places trunk, legs, tail and head, and those parts look up
 * their own shapes and colours. Nothing is sorted by depth: what is drawn later covers what came
 * before, so the order of calls in the posture methods has to follow the view, from the front or
 * from behind.
 */
#include <algorithm>

#include "figures/Framing.h"
#include "figures/animals/Animal.h"

namespace art {
namespace {

using namespace color;

enum class Ears { Pointed, Round, Small, Long, Leaf };
enum class Tail { Thin, Bushy, Plume, Puff, Tuft, Flat, Curl };
enum class Snout { Cat, Button, Muzzle, Disc };

// The length of the legs lifts the trunk of a walking animal and moves its head; from 15 on it
// also means hooves. Wool, horns, whiskers and the like are not in the row but hang on words
// tested in the methods below, so a new species may need a word there too.
struct Species {
    std::string_view words;
    Ears ears;
    Tail tail;
    Snout snout;
    double legs;
    Point trunk;  // radii
};

// clang-format off
constexpr Species species[] = {
    {"cat|kitten",                  Ears::Pointed, Tail::Thin,  Snout::Cat,    11, {24, 16}},
    {"tiger|lion",                  Ears::Round,   Tail::Thin,  Snout::Cat,    12, {25, 18}},
    {"rabbit|hare",                 Ears::Long,    Tail::Puff,  Snout::Cat,     5, {21, 17}},
    {"squirrel",                    Ears::Pointed, Tail::Plume, Snout::Button,  6, {19, 15}},
    {"chipmunk|dormouse",           Ears::Small,   Tail::Plume, Snout::Button,  6, {19, 15}},
    {"mouse",                       Ears::Round,   Tail::Thin,  Snout::Button,  6, {20, 15}},
    {"fox|wolf",                    Ears::Pointed, Tail::Bushy, Snout::Button, 12, {23, 15}},
    {"raccoon|badger",              Ears::Round,   Tail::Bushy, Snout::Button,  8, {24, 18}},
    {"bear",                        Ears::Round,   Tail::Puff,  Snout::Button, 11, {29, 22}},
    {"monkey",                      Ears::Small,   Tail::Thin,  Snout::Cat,     9, {20, 17}},
    {"otter|ermine|marten",         Ears::Small,   Tail::Thin,  Snout::Button,  6, {27, 13}},
    {"beaver",                      Ears::Small,   Tail::Flat,  Snout::Button,  6, {23, 18}},
    {"hedgehog",                    Ears::Small,   Tail::Puff,  Snout::Button,  4, {25, 20}},
    {"piglet",                      Ears::Leaf,    Tail::Curl,  Snout::Disc,    7, {25, 19}},
    {"capybara",                    Ears::Small,   Tail::Puff,  Snout::Muzzle,  8, {26, 19}},
    {"sheep",                       Ears::Leaf,    Tail::Puff,  Snout::Button, 12, {28, 20}},
    {"reindeer|deer|fawn",          Ears::Leaf,    Tail::Puff,  Snout::Button, 20, {23, 14}},
    {"donkey",                      Ears::Long,    Tail::Tuft,  Snout::Muzzle, 15, {25, 16}},
    {"horse|pony",                  Ears::Pointed, Tail::Tuft,  Snout::Muzzle, 20, {27, 16}},
    {"cow|ox",                      Ears::Leaf,    Tail::Tuft,  Snout::Muzzle, 12, {28, 20}},
};
// clang-format on

constexpr Color patchOrange = 0xF2A04E, patchBlack = 0x5A4A52, innerEar = 0xF9B4B8;

class Beast {
public:
    // Canvas, species, animal and stance are held by reference and must outlive the Beast. Patches
    // in the colours, as in "white with orange and black patches", switch on calico: white is the
    // coat, and the patches take fixed tones.
    Beast(Canvas& c, const Species& kind, const Animal& animal, const Stance& stance)
        : c(c), kind(kind), animal(animal), stance(stance), coat(animal.coat), calico(animal.colors.has("patches")) {}

    void draw() {
        switch (stance.posture) {
        case Posture::Walking: walking(); break;
        case Posture::Sitting: erect(0); break;
        case Posture::Upright: erect(10); break;
        case Posture::Curled: curled(); break;
        case Posture::OnBack: onBack(); break;
        case Posture::Peeking: headAndPaws({0, -23 + stance.stoop * 5}); break;
        case Posture::Swimming: swimming(); break;
        }
    }

private:
    // The origin is on the ground. Trunk, legs and head are measured from the sloping line through
    // the trunk, so they tilt together.
    void walking() {
        const Point r = kind.trunk;
        const double slope = stance.back ? .22 : -.16;  // the end that is farther away lies higher
        // For a cat with legs of 11 and a trunk radius of 16 the middle is 25 above the ground,
        // and up to 1.2 higher in mid-stride.
        const Point centre{7, -kind.legs - r.y + 2 - std::abs(stance.stride) * 1.2};
        const Point front = centre - polar(r.x * .6, slope), rear = centre + polar(r.x * .6, slope);
        // Stooping lowers the head by 16 plus the length of the legs, so that long-legged animals
        // reach the ground too. A cat's goes down by 27, from about 41 above the ground to 14.
        const Point face = front + Point{-8 - stance.stoop * 6, -15 - kind.legs * .3 + stance.stoop * (16 + kind.legs)};
        const double step = stance.stride * 5.5;
        groundShadow(c, r.x + 10);
        // The end farther away comes first and the near one after the trunk: from the front that
        // is tail, then head, from behind the reverse.
        stance.back ? head(face) : tail(rear + Point{r.x * .3, -4});
        // The far pair of legs comes first, then the near pair, then the trunk over their tops.
        // Swing has opposite signs for front and rear and for near and far, so legs that are
        // diagonal to each other move together.
        for (const bool near : {false, true}) {
            const double swing = near ? step : -step, x = near == stance.back ? -5 : 4;
            leg(front + Point{x, 4}, {front.x + x + swing, front.y - centre.y - (near ? 3 : 6)}, near);
            leg(rear + Point{x, 4}, {rear.x + x - swing, rear.y - centre.y - (near ? 3 : 6)}, near);
        }
        turnedAt(c, centre, slope, [&] { trunk(r); });
        stance.back ? tail(rear + Point{r.x * .1, -3}) : head(face);
    }

    // Sitting, or with `rise` standing on its hind legs.
    void erect(double rise) {
        // The radii change places because the trunk now stands on end: a cat's 24 by 16 becomes 19
        // wide and 19.7 high to a side.
        const Point r{kind.trunk.y + 3, kind.trunk.x * .82};
        const Point centre{2, -r.y - rise + 1};
        const Point face = centre + Point{-3 - stance.stoop * 9, -r.y - 9 + stance.stoop * 15};
        // Returns ahead of the shadow, so the head and paws can be laid over an item with no trace
        // of the body.
        if (stance.bodiless) return headAndPaws(face);
        groundShadow(c, r.x + 6);
        stance.back ? head(face) : tail({r.x - 3, -7 - rise});
        // The sign of the stride picks the hind foot that is lifted, by up to 4; the other one
        // stays down.
        for (const double side : {-1, 1})
            leg({2 + side * 9, -8 - rise},
                {1 + side * (rise ? 10 : r.x - 3), -4 - std::max(0., side * stance.stride * 4)}, true);
        c.at(centre, 1, [&] { trunk(r, !stance.back); });
        // From behind, the tail lies over the trunk and the forelegs stay hidden, as the head went
        // beneath at the start.
        if (stance.back) return tail({4, -7 - rise});
        head(face);
        for (const double side : {-1, 1}) {
            const Point shoulder = centre + Point{side * (rise ? r.x - 5 : 6.5) - 2, rise ? -6 : 2};
            const Point resting = rise ? shoulder + Point{side * 9, 8} : Point{shoulder.x, -4};
            // A paw of 1 moves the left foreleg from its resting place to a point beside the head,
            // -1 the right one. The other sign is cut off at 0, so one leg rests while the other
            // rises.
            leg(shoulder,
                resting.towards(centre + Point{side * (r.x + 10) - 2, -r.y + 3}, std::max(0., -side * stance.paw)),
                true);
        }
    }

    void curled() {
        // The stride changes the height as if the animal breathed. Its middle moves along by the
        // same amount, so the underside stays on the ground.
        const Point r{kind.trunk.x + 5, kind.trunk.y + 1 + stance.stride};
        c.at({9, -r.y}, 1, [&] { trunk(r); });
        // The tip of the tail is 4 above the ground at rest, 13 at a wag of 1 and 5 at -1, so it
        // flicks in one direction.
        c.path({r.x + 5, -11})
            .curveTo({r.x + 4, 0}, {12, -4 - std::abs(stance.wag) * 5 - stance.wag * 4})
            .tube(tailColor(), 8);
        head({-15, -19 + stance.stoop * 2}, false);
        for (const double x : {-27, -6}) c.ellipse({x, -3}, 6.5, 4.2).paint(pawColor());
    }

    void onBack() {
        tail({26, -7});
        // The roots are closer together than the feet, so the legs spread upwards, and the first
        // two swing against the last two. The trunk follows to cover the roots.
        for (const double x : {0, 9, 21, 29})
            leg({x * .8 + 2, -18}, {x + stance.stride * (x < 15 ? 5 : -5), -36}, true);
        c.at({10, -15}, 1, [&] { trunk(kind.trunk, true); });
        turnedAt(c, {-19, -20}, -.6, [&] { head({}, false); });
    }

    void headAndPaws(Point face) {
        head(face, false);
        for (const double x : {-13, 11}) c.ellipse(face + Point{x, 19}, 6.5, 5).paint(pawColor());
    }

    // Shows the upper half of an ellipse, the same for any species, with neither marks nor things
    // on the trunk. Head and tail overlap its ends.
    void swimming() {
        drawRipples(c, 46 + stance.stride * 3);
        tail({30, -7});
        c.arc({12, -6}, 23, 15, pi, 2 * pi).close().ball(coat);
        head({-12, -21 + stance.stride * 1.5}, false);
    }

    Color pawColor() const { return animal.what.has("sheep") ? black : animal.colorOf("paw|toe"); }
    // When a tail tip is named, its colour must not spread over the whole tail, so the rest takes
    // the coat.
    Color tailColor() const {
        if (kind.tail == Tail::Tuft) return maneColor();
        return calico ? patchOrange : animal.colors.has("tail tip") ? coat : animal.colorOf("tail");
    }
    Color maneColor() const { return animal.colors.colorOf("mane").value_or(coat.darker(.7)); }
    // Stripes need to differ from the fur. colorOf falls back on the coat when they have no colour
    // of their own, and a black animal's coat was lightened while its phrase still says black;
    // both cases give a darker coat here.
    Color stripeColor() const {
        const Color named = animal.colorOf("stripes|striped");
        return animal.colors.has("five") || named == animal.colors.color(coat) || named == coat ? coat.darker(.6)
                                                                                                : named;
    }

    void leg(Point top, Point foot, bool near) {
        // Deer, horses and donkeys have hooves by the length of their legs; the shorter-legged
        // ones have to be named.
        const bool hoofed = kind.legs >= 15 || animal.what.has("cow|ox|piglet|sheep");
        const Color fur = animal.what.has("sheep") ? black : coat, shade = hoofed ? coat.darker(.8) : pawColor();
        // Legs thicken with the trunk: a cat's come to 16 * .3 + 4 = 8.8. The far ones get a
        // darker tone, which sets them apart from the near pair.
        const double tone = near ? 0 : -.25, width = kind.trunk.y * .3 + 4;
        c.line({top, foot}).tube(fur.toned(tone), width);
        c.ellipse(foot + Point{-.6, .8}, width * .58, width * .45).paint(shade.toned(tone));
    }

    // The shapes start near the origin, which is turned about the root: a full wag is .26, about
    // 15 degrees either way.
    void tail(Point root) {
        const Color color = tailColor();
        turnedAt(c, root, stance.wag * .26, [&] {
            switch (kind.tail) {
            case Tail::Thin: thinTail(color); break;
            case Tail::Bushy:
                c.leaf({-3, 2}, {20, -26}, 21).ball(color).clip([&] { c.circle({21, -27}, 12).fill(cream); }).edge();
                break;
            case Tail::Plume: c.blob({{-3, 3}, {0, -16}, {-3, -34}, {14, -41}, {24, -28}, {15, -5}}).ball(color); break;
            case Tail::Puff: c.puff({3, 0}, 7, 7, 7).ball(color); break;
            case Tail::Tuft:
                c.path({-2, -3}).curveTo({18, -10}, {15, 12}, {12, 23}).curveTo({0, 14}, {-2, -3}).ball(color);
                break;
            case Tail::Flat: turnedAt(c, {10, 5}, .3, [&] { c.ellipse({}, 14, 7).ball(coat.darker(.6)); }); break;
            case Tail::Curl: c.curve({{0, 0}, {8, -2}, {9, -8}, {4, -7}, {12, -1}}).tube(color, 3.4); break;
            }
        });
    }

    void thinTail(Color color) {
        const auto draw = [&] {
            c.path({0, 0}).curveTo({16, -2}, {6, -18}, {13, -26}).tube(color, 7.5);
            if (calico || animal.colors.has("tail tip")) c.line({{11, -22}, {13, -26}}).tube(patchBlack, 7.5);
        };
        draw();
        // The second tail is among the things worn, not a trait of the species. It repeats the
        // first one, tip included, at another angle.
        if (wears("second tail")) c.rotated({}, -.6, draw);
    }

    bool wears(std::string_view words) const {
        return std::ranges::any_of(animal.things, [&](const Phrase& thing) { return thing.has(words); });
    }

    // Wool, pumpkins and spines have outlines of their own and show no marks. What is worn comes
    // last for any of them, so it lies on top.
    void trunk(Point r, bool bellyShown = false) {
        if (animal.what.has("sheep|musk")) {
            c.puff({}, r.x + 2, r.y + 3, 11).ball(coat);
        } else if (animal.what.has("pumpkin")) {
            c.lit([&] {
                for (const double part : {1., .7, .3}) c.ellipse({}, r.x * part, r.y + 2).ball(orange);
            });
        } else if (animal.what.has("hedgehog")) {
            // The map squeezes height by the ratio of the radii, 20 / 25 = .8 for a hedgehog,
            // which turns round stars into an oval coat of spines.
            c.mapped({}, {1, 0}, {0, r.y / r.x}, [&] {
                for (const double part : {1.25, .8}) c.star({}, r.x * part, 15, .76).ball(coat);
            });
        } else {
            // The edge is drawn after the marks, which would otherwise paint over the inner half
            // of the outline.
            fur(c.ellipse({}, r.x, r.y), coat).clip([&] { trunkMarks(r, bellyShown); }).edge();
        }
        dressTrunk(c, animal, r);
    }

    static Shape fur(Shape shape, Color color) { return shape.vertical(color.lighter(.1), color.darker(.16)); }

    // Places are fractions of the radii and so fit any trunk, with the head's end at negative x.
    // Marks may reach over the rim, as the caller clips them.
    void trunkMarks(Point r, bool bellyShown) {
        if (calico) {
            c.ellipse({r.x * .25, -r.y * .75}, r.x * .48, r.y * .62).fill(patchOrange);
            c.ellipse({r.x * .95, r.y * .1}, r.x * .38, r.y * .45).fill(patchBlack);
        }
        // The mention of a face means that the stripes belong there, and headMarks draws those.
        if (animal.colors.has("stripes|striped") && !animal.colors.has("face"))
            for (const double x : {-.15, .25, .65})
                c.leaf({r.x * x, -r.y * 1.5}, {r.x * x + 2, r.y * .25}, 6).fill(stripeColor());
        if (const auto spots = animal.colors.colorOf("spots|dots"))
            for (const Point at : {Point{0, -.6}, {.35, .1}, {.55, -.55}, {.85, .1}, {-.2, .2}})
                c.circle({at.x * r.x, at.y * r.y}, animal.colors.has("dots") ? 2.2 : 5).fill(*spots);
        if (animal.colors.has("star")) c.star({r.x * .3, -r.y * .3}, 8).fill(white);
        if (animal.colors.has("grey back")) c.ellipse({r.x * .4, -r.y * .7}, r.x * .8, r.y).fill(grey);
        const auto chest = animal.colors.colorOf("chest|belly|throat|bib");
        // A belly turned to the viewer gets a paler coat if no colour is named. From the side, a
        // chest appears only when the look names one, and not from behind.
        if (bellyShown) {
            c.ellipse({-2, r.y * .15}, r.x * .58, r.y * .8).fill(chest.value_or(coat.lighter(.4)));
        } else if (chest && !stance.back) {
            c.ellipse({-r.x * .7, r.y * .3}, r.x * .5, r.y).fill(*chest);
        }
    }

    // Takes the middle of the head. The neck's things go first so that the chin covers their upper
    // edge; postures that hide the throat pass false. Without a head the collar is left out as
    // well.
    void head(Point at, bool withNeck = true) {
        if (stance.headless) return;
        if (withNeck) c.at(at + Point{2, 18}, 1, [&] { dressNeck(c, animal, stance.back); });
        turnedAt(c, at, stance.tilt - stance.stoop * .2, [&] {
            if (animal.what.has("lion") || wears("mane"))
                c.puff({0, 0}, 31, 28, 12).ball(animal.colors.colorOf("mane").value_or(brick));
            // ear() draws the right ear, and mirroring makes the left one of it. The side is still
            // passed on, since colour and swing may differ between the two.
            for (const double side : {-1, 1}) mirroredIf(c, side < 0, [&] { ear(side); });
            const Color color = wears("sheet")                ? white
                                : animal.what.has("sheep")    ? patchBlack
                                : animal.what.has("hedgehog") ? cream
                                                              : coat;
            fur(c.blob({{0, -19}, {18, -13}, {23.5, 5}, {15, 17}, {-1, 19}, {-16, 17}, {-23.5, 5}, {-18, -13}}), color)
                .clip([&] { headMarks(); })
                .edge();
            crest();
            // Moved to the left and narrowed, as the head looks a little that way. headMarks uses
            // the same -3.5 to keep paired marks centred on the face.
            if (!stance.back) c.at({-3.5, 2}, .82, [&] { face(color); });
            dressHead(c, animal, stance.back);
        });
    }

    void ear(double side) {
        // With "one" in the colours the left ear keeps the coat. Pink ears and ear tips describe
        // the lining or the tip, so the outside keeps the coat as well.
        const bool odd = animal.colors.has("one") && side < 0, lined = animal.colors.has("pink ears|ear tips");
        Color color = odd || lined ? coat : animal.colorOf("ear");
        if (calico) color = side < 0 ? patchOrange : patchBlack;
        const auto lining = [&](Shape shape) {
            if (!stance.back) shape.fill(innerEar);
        };
        switch (kind.ears) {
        case Ears::Pointed:
            c.path({4, -17}).curveTo({12, -28}, {19, -29}).curveTo({24, -20}, {21, -7}).close().paint(color);
            return lining(c.polygon({{11, -17}, {18, -24}, {19, -13}}));
        case Ears::Round:
        case Ears::Small: {
            const double radius = animal.what.has("mouse") ? 11 : kind.ears == Ears::Round ? 7.5 : 5.5;
            c.circle({16, -16}, radius).paint(color);
            return lining(c.circle({16, -16}, radius * .55));
        }
        case Ears::Long:
            // The left ear is mirrored, so the sign of side makes both sway the same way: at a
            // stride of 1 the right one leans by .3 and the left one by -.1 instead of -.2.
            return turnedAt(c, {10, -28}, .2 + side * stance.stride * .1, [&] {
                c.ellipse({}, 6.5, 16).paint(color).clip([&] {
                    c.circle({0, -17}, 8).fill(animal.colorOf("ear tips"));
                });
                lining(c.ellipse({0, 3}, 2.8, 10));
            });
        case Ears::Leaf: c.leaf({15, -8}, {33, -16}, 12).paint(color); return lining(c.leaf({20, -10}, {30, -15}, 5));
        }
    }

    // Runs inside the clip of the head's outline, so shapes may overshoot. Patches and stripes
    // show from behind too; what follows the return belongs to the face.
    void headMarks() {
        if (calico) {
            c.ellipse({-18, -12}, 14, 14).fill(patchOrange);
            c.ellipse({18, -16}, 13, 11).fill(patchBlack);
        }
        if (animal.colors.has("striped face")) {
            c.ellipse({-3, 2}, 21, 21).fill(white);
            bothSides(
                c,
                [&] {
                    c.ellipse({6, -3}, 5.5, 19).fill(slate);
                },
                -3.5);
        } else if (animal.colors.has("stripes|striped")) {
            for (const double x : {-10, -3, 4}) c.leaf({x, -24}, {x, -8}, 4.4).fill(stripeColor());
        }
        if (stance.back) return;
        if (animal.colors.has("mask"))
            bothSides(
                c,
                [&] {
                    c.ellipse({8, 4}, 9, 7.5).fill(coat.darker(.7));
                },
                -3.5);
        // Left out for stripes, which have been drawn, and for sheep, whose whole head is dark
        // already.
        if (const auto face = animal.colors.colorOf("face");
            face && !animal.colors.has("striped") && !animal.what.has("sheep"))
            c.ellipse({-3.5, 6}, 17, 13).fill(face->mixed(cream, .3));
        if (animal.what.has("fox") || animal.colors.has("cheeks|chin|chest")) c.ellipse({-3.5, 15}, 19, 9).fill(white);
    }

    // Horns, antlers and forelocks.
    void crest() {
        if (animal.what.has("sheep")) c.puff({-1, -16}, 15, 8, 7).ball(coat);
        // From the front this is a low forelock on the brow; from behind it grows tall and narrow
        // and runs down the head.
        if (animal.what.has("horse|pony|donkey"))
            c.puff({0, stance.back ? -3 : -16}, stance.back ? 7 : 10, stance.back ? 20 : 7, 7).ball(maneColor());
        bothSides(c, [&] {
            if (animal.what.has("cow|ox")) c.path({10, -17}).curveTo({19, -19}, {19, -27}).tube(cream, 5);
            if (animal.what.has("reindeer|deer"))
                c.line({{8, -18}, {13, -32}}).moveTo({11, -26}).lineTo({19, -29}).tube(beige, 4);
        });
    }

    // Gets the colour that the head was really painted in, which under a sheet or on a sheep is
    // not the coat, so that eyes and lines stand out against it.
    void face(Color skin) {
        drawEyesOn(c, skin, stance.mood.eyes, 11.5, animal.colors.colorOf("eyes"));
        snout(isDark(skin) ? silver : ink);
    }

    void snout(Color lines) {
        const Color pale = animal.colors.colorOf("snout").value_or(coat.lighter(.6));
        // Muzzles and discs are complete in themselves and return here. A disc has no mouth, so a
        // piglet shows its mood by the eyes alone.
        if (kind.snout == Snout::Muzzle || kind.snout == Snout::Disc) {
            const bool disc = kind.snout == Snout::Disc;
            c.ellipse({-1, disc ? 9 : 14}, disc ? 8.5 : 16, disc ? 6 : 10)
                .paint(disc ? innerEar : animal.colors.colorOf("nose").value_or(pale));
            bothSides(
                c,
                [&] {
                    c.ellipse({disc ? 2 : 5, disc ? 9 : 11}, 1.4, 2).fill(ink);
                },
                -1);
            if (!disc) drawMouth(c, stance.mood.mouth, {-1, 17});
            return;
        }
        if (kind.snout == Snout::Button) {
            c.ellipse({-.5, 9}, 8.5, 7).fill(pale);
            // The pad beneath is pale even on dark fur, so silver lines would be lost on it.
            lines = ink;
        }
        // The two curves below already make a closed, smiling mouth. Other mouths are drawn ahead
        // of them, so the curves and the nose stay on top.
        if (stance.mood.mouth != Mouth::Smile && stance.mood.mouth != Mouth::Full)
            c.at({0, 10}, .75, [&] { drawMouth(c, stance.mood.mouth, {}); });
        bothSides(c, [&] {
            c.path({0, 7}).curveTo({1, 11.5}, {5, 11}, {5.6, 8.4}).stroke(lines, 1.3);
            if (animal.what.has("cat|kitten|tiger|otter|mouse"))
                c.line({{20, 4}, {27, 2.5}}).moveTo({20, 8}).lineTo({27, 9}).stroke(lines.faded(.6), .9);
        });
        const bool small = kind.snout == Snout::Cat;
        c.ellipse({0, 5.6}, small ? 2.3 : 3.4, small ? 1.7 : 2.6)
            .fill(animal.colors.colorOf("nose").value_or(small ? rose : ink));
    }

    Canvas& c;
    const Species& kind;
    const Animal& animal;
    const Stance& stance;
    const Color coat;
    const bool calico;
};

}  // namespace

// An unknown animal leaves the canvas untouched and gives false, from the null pointer, so that
// drawAnimal can go on or throw.
bool drawBeast(Canvas& c, const Animal& animal, const Stance& stance) {
    const Species* kind = animal.what.firstOf(species);
    if (kind) Beast(c, *kind, animal, stance).draw();
    return kind;
}

}  // namespace art
