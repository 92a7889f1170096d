#include "figures/FigurePainter.h"

#include <memory>

#include "figures/Framing.h"
#include "figures/Lodgers.h"
#include "figures/Story.h"
#include "figures/Troupes.h"
#include "figures/Visitors.h"
#include "figures/animals/Animals.h"
#include "figures/people/People.h"
#include "figures/people/Person.h"

namespace art {
namespace {

// Night frames belong to those who shine, so they stay brighter than a lit house.
constexpr Color ownLight = 0xD2D2EC;

struct Balloon {
    std::string_view words;
    Color color;
    Mood mood;
};

// clang-format off
constexpr Balloon balloons[] = {
    {"emotion happy", color::pink, mood::merry}, {"emotion normal", color::yellow, mood::calm},
    {"bad", color::sky, mood::sad}, {"emotion verybad", color::lilac, {Eyes::Sly, Mouth::Frown}},
};
// clang-format on

bool paintBalloon(Canvas& c, const Picture& picture) {
    const Balloon* balloon = Phrase(picture.name).firstOf(balloons);
    if (!balloon) return false;
    c.polygon({{21, 42}, {28, 52}, {35, 42}}).fill(color::white);
    c.ellipse({28, 25}, 24, 21).fill(color::white);
    c.ellipse({28, 25}, 20.5, 17.5).vertical(balloon->color.lighter(.45), balloon->color);
    drawFace(c, {28, 23}, .76, balloon->mood);
    return true;
}

// Named like a frame of the bell ringer, but laid over the tower: the ring of the struck bell.
bool paintBellRinging(Canvas& c, const Picture& picture) {
    if (picture.name != "action_1_100_03") return false;
    constexpr Point bell{126, 280};
    bothSides(
        c,
        [&] {
            for (const double radius : {66, 82}) c.arc(bell, radius, radius, -.6, .25).stroke(color::yellow, 5);
        },
        bell.x);
    return true;
}

void paintFigure(Canvas& c, const Shot& shot) {
    const std::string& group = (*shot.figure)["group"];
    if (group == "family") return paintFamily(c, shot);
    if (group == "good gimmick" || group == "event gimmick") return paintLuckyVisitor(c, shot);
    if (group == "hindrance person") return paintTroublemaker(c, shot);
    if (paintTroupe(c, shot) || paintLodger(c, shot)) return;
    isPersonLook((*shot.figure)["look"]) ? paintPerson(c, shot) : paintAnimal(c, shot);
}

// Inside a name "_ef" mostly marks a moving part of an item, not a night frame.
void lightUp(Canvas& c, const Shot& shot) {
    if (!shot.name.ends_with("_ef") && !(shot.words.has("ef") && shot.scene.has("at night"))) return;
    c.nightfall(ownLight);
    if ((*shot.figure)["group"] != "item figure") drawHalo(c, .55);
}

}  // namespace

Painter makeFigurePainter(const std::string& data) {
    return [cast = std::make_shared<const Cast>(data)](Canvas& c, const Picture& picture) {
        const Shot* shot = cast->find(picture.name);
        if (!shot) return paintBalloon(c, picture) || paintBellRinging(c, picture);
        lightUp(c, *shot);
        paintFigure(c, *shot);
        return true;
    };
}

}  // namespace art
