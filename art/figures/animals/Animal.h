#pragma once

#include "figures/Face.h"
#include "figures/Phrase.h"

namespace art {

// What a look in kinds.tsv says: "what; size; colours; worn or carried things".
struct Animal {
    explicit Animal(std::string_view look);

    // The colour named for a part of the body, else that of the whole.
    Color colorOf(std::string_view parts) const { return colors.colorOf(parts).value_or(coat); }

    Phrase what, colors;
    std::vector<Phrase> things;
    Color coat;
    double scale = 1;
};

inline constexpr std::string_view familyCat = "cat; small; white with orange and black patches; red collar with a bell";

enum class Posture {
    Walking,
    Sitting,
    Curled,
    Upright,  // on its hind legs; of a bird, with open wings
    OnBack,
    Peeking,  // only head and paws
    Swimming,
};

struct Stance {
    Posture posture = Posture::Walking;
    Mood mood = mood::calm;
    double stride = 0;  // of legs, wings or fins, -1 to 1
    double wag = 0;     // of the tail, -1 to 1
    double stoop = 0;   // 1: the nose is at the ground
    double tilt = 0;    // of the head
    double paw = 0;     // 1: the leading paw is raised, -1: the other one
    bool back = false;  // then it faces up left: mirror that
    // An item is drawn between the two halves of a cat that sits behind it.
    bool headless = false, bodiless = false;
};

// Each body plan draws the kinds it knows, at a scale of 1, and returns false for others.
bool drawBeast(Canvas& c, const Animal& animal, const Stance& stance);
bool drawBird(Canvas& c, const Animal& animal, const Stance& stance);
bool drawCritter(Canvas& c, const Animal& animal, const Stance& stance);
bool drawSeaAnimal(Canvas& c, const Animal& animal, const Stance& stance);
bool drawSpirit(Canvas& c, const Animal& animal, const Stance& stance);

// By whichever plan knows it, at its size. Throws if none does.
void drawAnimal(Canvas& c, const Animal& animal, const Stance& stance);

// What animals wear and carry. The origin is the middle of a head 46 wide, the throat, and the middle of the trunk.
void dressHead(Canvas& c, const Animal& animal, bool back);
void dressNeck(Canvas& c, const Animal& animal, bool back);
void dressTrunk(Canvas& c, const Animal& animal, Point radius);

}  // namespace art
