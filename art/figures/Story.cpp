/*
 * Draws one family member large, as a person or as the cat, in the setting that the frame's name
 * asks for. paintFamily() reads the look and the name and hands over to a badge, a cheering
 * figure, a speaker, a walk or the cat. Standing poses come from one table searched by frame name,
 * while a walking figure gets its pose from the progress of the beat.
 */
#include "figures/Story.h"

#include <stdexcept>

#include "figures/Framing.h"
#include "figures/animals/Animal.h"
#include "figures/people/Puppet.h"

namespace art {
namespace {

constexpr double boldOutline = 3.2;
constexpr double motherFloor = 52;  // the pages set her lower than the others

// Rows are tried from the top and the first match holds, so "btn girl on" has to stand above the
// plain "btn", or a lit button would get the resting pose.
struct Gesture {
    std::string_view words;  // of the frame's name
    Pose pose;
};

constexpr Legs running{23, {{{-15, -1}, {16, -11}}}}, hopping{26, {{{-6, -1}, {13, -10}}}};
constexpr Pair waving{{{-22, 27}, {37, 1}}}, presenting{{{-34, 10}, {15, 24}}}, cheering{{{-31, 3}, {31, 3}}},
    thinking{{{-8, 4}, {2, 19}}}, pointing{{{-34, 0}, {15, 24}}};

// clang-format off
constexpr Gesture gestures[] = {
    {"girl 01|boy 01", {}},
    {"girl 02|boy 02", {.hands = {{{-26, 11}, {26, 19}}}, .legs = running, .mood = mood::glad, .lean = -.05, .tilt = .05, .sway = 1}},
    {"girl 03|boy 03", {.hands = hands::chest, .mood = mood::glad, .tilt = .06}},
    {"girl 04|boy 04", {.hands = hands::fists, .legs = legs::apart, .mood = mood::startled}},
    {"girl 05|boy 05", {.hands = hands::lap, .mood = mood::sad, .tilt = -.07}},
    {"girl 06|boy 06", {.hands = {{{-31, 2}, {15, 24}}}, .mood = {Eyes::Starry, Mouth::Laugh}, .tilt = .04}},
    {"girl 07|boy 07|happy", {.hands = cheering, .legs = hopping, .mood = mood::merry, .tilt = .04}},
    {"btn girl on|btn boy on", {.hands = waving, .mood = mood::merry, .tilt = -.06}},
    {"btn|user", {}},
    {"father 01", {.hands = presenting}},
    {"father 02", {.hands = thinking, .mood = mood::sad, .tilt = -.06}},
    {"father 03", {.hands = {{{-30, 5}, {30, 5}}}, .legs = legs::apart, .mood = mood::startled, .tilt = .04}},
    {"father 04", {.hands = pointing, .mood = mood::glad, .tilt = .04}},
    {"father 05", {.hands = hands::hips, .legs = legs::apart, .mood = mood::merry, .tilt = .06}},
    {"mother 01", {.hands = hands::lap, .mood = {Eyes::Sad, Mouth::Oh}, .tilt = -.04}},
    {"mother 02", {.hands = hands::folded, .mood = mood::merry, .tilt = .1}},
    {"mother 03", {.hands = pointing, .mood = mood::cheeky, .tilt = .05}},
    {"mother 04", {.hands = hands::bothAtMouth, .mood = mood::startled}},
};
// clang-format on

const Pose& poseOf(const Shot& shot) {
    const Gesture* gesture = shot.words.firstOf(gestures);
    if (!gesture) throw std::runtime_error("no gesture for this frame");
    return gesture->pose;
}

// Near to, the town's big heads need longer bodies.
Person grown(Person person, double by) {
    // person is a copy, so the caller's stays as it was. By 1.42 the legs grow to about 2.02
    // times, the torso to 1.42 and the width to 1.19; the head is left alone.
    person.legs *= by * by;
    person.torso *= by;
    person.width *= std::sqrt(by);
    return person;
}

// Parents stand at the left of a page and children at its right: they face each other.
void paintSpeaker(Canvas& c, const Person& person, const Shot& shot) {
    const Person figure = grown(person, person.child ? 1.42 : 1.28);
    const double floor = shot.words.has("mother") ? motherFloor : 16;
    c.setOutline(boldOutline);
    place(c, {c.width() / 2., c.height() - floor}, person.child ? 2.1 : 2.62, [&](Canvas& c) {
        groundShadow(c, 24);
        mirroredIf(c, !person.child, [&] { drawPerson(c, figure, poseOf(shot)); });
    });
}

// Head and shoulders in a plate.
void paintBadge(Canvas& c, const Person& person, const Shot& shot) {
    const bool round = shot.words.has("user"), dimmed = shot.words.has("off");
    const Color paper = person.female ? color::pink : color::sky;
    const double w = c.width(), h = c.height(), scale = round ? .92 : 1.62;

    c.tinted(dimmed ? 0xF0ECEA : 0xFFFFFF, [&] {
        // Less inset means a larger corner radius: 30 at inset 4 and 22 at 12, so the two square
        // plates keep an even gap of 8 round the corners.
        const auto plate = [&](double inset) {
            return c.rect(inset, inset, w - 2 * inset, h - 2 * inset, round ? w : 34 - inset);
        };
        plate(4).paint(shot.words.has("on") ? color::yellow : color::white);
        // When dimmed, both ends of the gradient are lightened by .7 and the plate is flat. The
        // edge comes last, over the clipped figure.
        plate(round ? 8 : 12)
            .vertical(paper.lighter(.7), paper.lighter(dimmed ? .7 : .1))
            .clip([&] {
                // Places the feet from the head: the point headHeight() above them lands at .38 of
                // the plate's height, or .52 in a round one, for tall and short alike.
                const Point foot{w / 2, h * (round ? .52 : .38) + person.headHeight() * scale};
                drawAt(c, foot, scale, [&] { drawPerson(c, person, poseOf(shot)); });
            })
            .edge();
    });
}

void paintCat(Canvas& c, const Shot& shot) {
    const Animal cat((*shot.figure)["look"]);
    // Each match below replaces the whole stance, so the later one wins and fields it doesn't name
    // go back to their defaults.
    Stance stance{.posture = Posture::Sitting, .wag = shot.swing()};
    if (shot.words.has("walk")) stance = {.stride = shot.swing(), .wag = shot.swing()};
    if (shot.words.has("sleepcat"))
        stance = {.posture = Posture::Curled, .mood = mood::asleep, .stride = shot.swing(), .wag = shot.swing() * .5};
    if (shot.words.has("info") || shot.beat.has("prize"))
        stance = {.posture = Posture::Sitting, .mood = mood::merry, .tilt = .1, .paw = 1};
    // As sinceBeat goes from 0 to 1, the tilt passes from -.15 to .15 and the paw from 1 to -1,
    // both through 0 halfway.
    if (shot.beat.has("turns"))
        stance = {.posture = Posture::Sitting,
                  .mood = mood::glad,
                  .tilt = shot.sinceBeat * .3 - .15,
                  .paw = 1. - 2 * shot.sinceBeat};
    const double scale = stance.posture == Posture::Curled ? 1.75 : c.height() / 76.;
    place(c, {c.width() / 2., c.height() - 5}, scale,
          [&](Canvas& c) { mirroredIf(c, shot.words.has("walk"), [&] { drawAnimal(c, cat, stance); }); });
    if (stance.posture == Posture::Curled)
        c.text("z", {88 + shot.frame * 12, 19 - shot.frame * 5}, {.size = 20. + shot.frame * 6, .color = color::sky});
}

}  // namespace

// shot.figure has to be set. The order of the tests matters: a button is a badge even when its use
// is View, and a person that none of them takes walks.
void paintFamily(Canvas& c, const Shot& shot) {
    const std::string& look = (*shot.figure)["look"];
    if (!isPersonLook(look)) return paintCat(c, shot);
    const Person person(look);
    if (shot.words.has("btn|user")) return paintBadge(c, person, shot);
    if (shot.words.has("happy")) return stand(c, 1.42, [&](Canvas& c) { drawPerson(c, person, poseOf(shot)); });
    if (shot.use == Shot::Use::View) return paintSpeaker(c, person, shot);
    stand(c, 1.6, [&](Canvas& c) {
        mirroredIf(c, shot.beat.has("right"), [&] { drawPerson(c, person, walking(1 - 2 * shot.sinceBeat, false)); });
    });
}

}  // namespace art
