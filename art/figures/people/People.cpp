/*
 * Turns a shot of a person into a picture. The look becomes a Person, and the scene may add to the
 * clothes or replace them. Portraits then go their own way, as a bust, a dark shape or the whole
 * figure. Other shots get an Act, from the scene or from a plain stroll, and are staged standing,
 * raised and mirrored as the shot asks.
 */
#include "figures/people/People.h"

#include <algorithm>
#include <stdexcept>

#include "core/Strings.h"
#include "figures/Framing.h"
#include "figures/Props.h"
#include "figures/people/Stage.h"

namespace art {
namespace {

constexpr int standingFrame = 1;
constexpr double usualHeight = 150;

// Some scenes put something on.
Person dressedFor(const Shot& shot) {
    Person person((*shot.figure)["look"]);
    if (const auto color = shot.scene.colorOf("kimono"))
        person.clothes = {
            {Phrase("flowered kimono"), *color}, {Phrase("sash"), color::gold}, {Phrase("socks"), color::white}};
    // Has to follow the kimono, which replaces all clothes and would take the blanket with it.
    if (shot.scene.has("blanket")) person.clothes.push_back({Phrase("checked blanket"), color::red});
    if (shot.scene.has("goggles")) person.headwear.emplace_back("blue glasses");
    return person;
}

// The game sets some scenes lower than their figure walked; the picture makes up for as much as it has room for.
double riseOf(const Shot& shot, const Person& person) {
    constexpr double aboveHead = 42;
    const std::string& rule = (*shot.figure)["rule"];
    if (shot.use != Shot::Use::Scene || !rule.ends_with(" lower") || shot.scene.has("drives|love seat")) return 0;
    const std::vector<int> points = numbersIn(rule);
    if (points.empty()) throw std::runtime_error("its rule does not tell how much lower");
    // The last number in the rule counts, limited to what keeps 42 free above the head in a
    // picture 150 high.
    return std::min<double>(points.back(), usualHeight - groundMargin - person.headHeight() - aboveHead);
}

// Head and shoulders, rounded off below.
void paintBust(Canvas& c, const Person& person) {
    Act act = stroll(person, 0, false);
    act.pose.mood = mood::glad;
    if (const Prop* prop = propIn(person.carried)) act.pose.hands[0] = {-30, prop->grip == Grip::Hanging ? -2 : 15};
    act.lift = 0;
    // The lower edge lies 49 below the head height: for a head height of 80 it is at -31, and the
    // shift by -cut brings it to 0, where the frame expects the feet of a whole figure.
    const double cut = 22 + 27 - person.headHeight();
    fillFrame(c, c.width() / 90., [&](Canvas& c) {
        c.at({0, -cut}, 1, [&] { c.rect(-60, cut - 130, 120, 130, 26).clip([&] { perform(c, person, act); }); });
    });
}

void paintWhole(Canvas& c, const Person& person) {
    Act act = stroll(person, 0, false);
    act.pose.mood = mood::glad;
    act.pose.hands[1] = {33, 2};
    fillFrame(c, 1, [&](Canvas& c) { perform(c, person, act); });
}

void paintSilhouette(Canvas& c, const Person& person) {
    Canvas figure(c.width(), c.height(), c.fonts());
    figure.setOutline(0);
    paintWhole(figure, person);
    Pixels shape = figure.finish();
    // Black times any colour is black, so only the form remains. It then goes down as one picture,
    // so overlapping limbs do not show through at .62.
    multiply(shape, 0x000000);
    c.translucent(.62, [&] { c.picture(shape, c.middle()); });
    c.setOutline(0);
    c.text("?", {c.width() / 2., c.height() * .4}, {.size = 38, .color = color::cream});
}

void paintPortrait(Canvas& c, const Person& person, const Shot& shot) {
    // Comes before the icon, so an unknown person stays a dark shape there too.
    if (shot.words.has("unknown")) return paintSilhouette(c, person);
    shot.words.has("icon") ? paintBust(c, person) : paintWhole(c, person);
}

}  // namespace

void paintPerson(Canvas& c, const Shot& shot) {
    const Person person = dressedFor(shot);
    if (shot.use == Shot::Use::Portrait) return paintPortrait(c, person, shot);
    const bool scene = shot.use == Shot::Use::Scene;
    const Act act = scene ? actOf(person, shot) : stroll(person, shot.stride(standingFrame), shot.back());
    // The scale is 1 at a height of 150 and 2 at 300, but stays at .85 for anything below 127.5.
    // The rise lies inside it and grows with the picture.
    stand(c, std::max(.85, c.height() / usualHeight), [&](Canvas& c) {
        c.at({0, -riseOf(shot, person)}, 1,
             [&] { mirroredIf(c, shot.mirrored(), [&] { stageScene(c, person, act, shot); }); });
    });
}

}  // namespace art
