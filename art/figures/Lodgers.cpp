/*
 * Paints people and animals that sit on or in some larger item, in a frame that lines up with it.
 * The name of the shot picks an entry from a table of places, which gives the foot, the scale and
 * sometimes a look or posture that overrides the figure's own. Carousel riders have no entry, as
 * their place is worked out from the turning of the carousel. The look then decides whether a
 * person or an animal is drawn, and a shot that fits neither way is handed back to the caller
 * undrawn.
 */
#include "figures/Lodgers.h"

#include "figures/Framing.h"
#include "figures/animals/Animals.h"
#include "figures/people/Act.h"
#include "kit/Iso.h"

namespace art {
namespace {

// Pixels of the canvas. An empty look means the figure's own from its table row, and no posture
// means the one its stance already has.
struct Perch {
    std::string_view words;  // of the frame's name
    Point foot;              // on the item as it is not turned
    double scale;
    std::string_view look = {};  // where the figure's own tells of several
    std::optional<Posture> posture = {};
};

// Shared by the perches of the monkeys, so that they all look alike.
constexpr std::string_view monkey = "monkey; small; grey brown fur, red face; white towel";

// clang-format off
constexpr Perch perches[] = {
    {"monky 01", {300, 300}, 1, monkey, Posture::Peeking},
    {"monky 02", {400, 290}, 1, monkey, Posture::Peeking},
    {"monky 03", {470, 330}, 1, monkey, Posture::Peeking},
    {"monky 04", {270, 350}, 1, monkey, Posture::Peeking},
    {"monky 05", {370, 370}, .8, monkey, Posture::Peeking},
    {"monky 06", {170, 380}, .9, monkey, Posture::Sitting},
    {"monky 07", {560, 400}, .9, monkey, Posture::Sitting},
    {"setaria cat a", {235, 235}, 1.15, "kitten; tiny; cream; -"},
    {"setaria cat b", {160, 225}, 1.15, "kitten; tiny; grey striped; -"},
    {"catgrass cat", {250, 235}, .85, "cat; small; black with a white chest and paws; -", Posture::Sitting},
    {"flower bed ef cat 01", {240, 235}, .85, "cat; small; orange striped; -"},
    {"flower bed ef cat 02", {160, 215}, .85, "cat; small; white; -", Posture::Curled},
    {"dokan cat 1", {126, 212}, .85, "cat; small; brown striped; -"},
    {"dokan cat 2", {195, 135}, .95, "cat; small; black; -", Posture::Curled},
    {"dokan cat 3", {160, 281}, .85, "cat; small; cream; -", Posture::Peeking},
    {"carpstreamer cat", {232, 122}, .8},
    {"cat fountain cat", {296, 257}, .8},
    {"bird house ef", {164, 146}, .75, {}, Posture::Sitting},
    {"tipi tent cat 01", {92, 146}, 1.1, "cat; small; grey; -", Posture::Sitting},
    {"tipi tent cat 02", {52, 196}, 1.1, "cat; small; orange striped; -", Posture::Curled},
    {"footbath cat", {50, 108}, 1, {}, Posture::Sitting},
    {"action 11 009", {70, 92}, .62},
    {"shop 55 chara 01", {243, 320}, .62},
    {"shop 55 chara 02", {243, 320}, .62, "young man, slim; light; brown messy; -; green apron, white shirt, grey trousers; pencil"},
    {"toyshop 02 santa", {150, 575}, 1},
};
// clang-format on

void drawPersonOn(Canvas& c, const Person& person, const Shot& shot) {
    // Only a scene describes an act. Other shots start from a stroll, and a view is then made
    // merry with one hand up; a portrait keeps the plain stroll.
    Act act = shot.use == Shot::Use::Scene ? actOf(person, shot) : stroll(person, 0, false);
    if (shot.use == Shot::Use::View) {
        act.pose.mood = mood::merry;
        act.pose.hands[1] = hands::up[1];
    }
    perform(c, person, act);
}

void drawLodger(Canvas& c, const Perch& perch, const Shot& shot) {
    // A view into the table's row or the constant list above, both of which outlive this call.
    const std::string_view look = perch.look.empty() ? (*shot.figure)["look"] : perch.look;
    // Leaves before the test below, so a beat of "nothing" empties the frame for animals only.
    if (isPersonLook(look)) return drawPersonOn(c, Person(look), shot);
    if (shot.beat.has("nothing")) return;
    Stance stance = stanceOf(shot);
    // The perch has the last word, because the posture has to suit the spot on the item.
    stance.posture = perch.posture.value_or(stance.posture);
    drawAnimal(c, Animal(look), stance);
}

// Each rider has one of four horses, which move on by a place in three frames and face left on the near side.
void paintCarouselRider(Canvas& c, const Shot& shot) {
    constexpr double radius = 116, saddleHeight = 104;
    // A whole number is a quarter turn, and each frame adds a third of one. Kind 1 goes from 90 to
    // 120 and 150 degrees; a fourth frame would stand where kind 2 began, so the loop of three
    // closes without a jump.
    const Point at = polar(radius, (shot.figure->number("kind") + shot.frame / 3.) * pi / 2);
    const Point foot = Iso::onTiles(c, false, 2, 2).at({at.x, at.y, saddleHeight});
    drawAt(c, foot, .8, [&] {
        // The sum of x and y tells near from far. Kind 1 has 116 in frame 0 and about 42 in frame
        // 1, then about -42 in frame 2, where the rider is turned round.
        mirroredIf(c, at.x + at.y <= 0, [&] {
            // Shifted inside the mirroring, so the 20 changes sides together with the rider.
            c.at({20, 0}, 1, [&] { drawPersonOn(c, Person((*shot.figure)["look"]), shot); });
        });
    });
}

}  // namespace

// False means that nothing was drawn, and the caller goes on to the ordinary painters for people
// and animals.
bool paintLodger(Canvas& c, const Shot& shot) {
    // Asked first, since riders have no entry among the perches and would be turned away below.
    if (shot.words.has("carousel")) {
        paintCarouselRider(c, shot);
        return true;
    }
    const Perch* perch = shot.words.firstOf(perches);
    if (!perch) return false;
    const Drawing lodger = [&] { drawAt(c, perch->foot, perch->scale, [&] { drawLodger(c, *perch, shot); }); };
    // The feet are given for the item as it is not turned, so for an "l" frame the whole canvas is
    // mirrored about its middle, which moves the place and turns the lodger at once.
    shot.words.has("l") ? c.mirrored(c.width() / 2., lodger) : lodger();
    return true;
}

}  // namespace art
