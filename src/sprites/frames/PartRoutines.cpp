/*
 * Puts parts on a host sprite where chance picks the picture, the number of figures or the pause
 * between motions. The draws are made when a routine runs, so the same look can give different
 * results. The table in StillParts.cpp names these routines, and the helpers here turn a draw into
 * a figure. Parts that must move together share one drawn pause and have rounds of equal length,
 * because nothing else ties them.
 */
#include "sprites/frames/PartRoutines.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "sprites/animations/Scripts.h"
#include "sprites/frames/StillFrame.h"
#include "sprites/guests/GuestBook.h"
#include "sprites/guests/Townsfolk.h"
#include "town/FigureNames.h"

using namespace engine;

namespace {

struct Dancer {
    std::string_view frames;
    int frameCount;
    std::optional<Figure> star = {};  // whom only a stage brings
};

// The last one only dances alone.
constexpr Dancer dancers[] = {{"action_078_0{i}.png", 4, figures::stageGuitarHero},
                              {"action_079_0{i}.png", 3, figures::stageKeyboardGirl},
                              {"action_080_0{i}.png", 3, figures::stageRapStar},
                              {"action_3_015_0{i}.png", 2}};

struct StableAnimal {
    std::string_view frames;
    FrameNumbers order;
    Vec2 shift;
    bool hasRider;
};

constexpr StableAnimal stableAnimals[] = {
    {"action_animal_1_100_0{i}.png", {1, 2, 3, 4, 5, 6, 7, 8, 7, 8, 7, 8}, {0, 0}, false},
    {"action_animal_1_099_0{i}.png", {1, 2, 3, 2, 3, 2, 3, 2, 3}, {20, -50}, true},
};
constexpr Vec2 stalls[] = {{225, 200}, {160, 160}};

void addReader(Sprite& library, const Look& look, Vec2 seat, Flip flip) {
    const Figure reader = drawLocal();
    const Vec2 shift = seatShiftOf(reader);
    // The shift is meant for a figure that is not mirrored, so it changes sign for one that is:
    // with a shift of 10, seat 485 becomes 475 when mirrored and 495 when not.
    addSitter(library, look, reader, standing(seat.x + (look.mirrors(flip) ? -shift.x : shift.x), seat.y + shift.y),
              flip);
}

void addDancer(Sprite& stage, const Look& look, int choices, Vec2 at) {
    // choices counts rows from the top of dancers, so the order of that table matters: 4 reaches
    // the last row, 3 stops before it.
    const Dancer& dancer = dancers[dice(choices)];
    const Loop loop{upTo(dancer.frameCount), 0.5};
    Sprite* part = addPart(stage, look, {dancer.frames, loop, Night::lit, Flip::always, standing(at.x, at.y), 0, true});
    if (dancer.star) introduce(part, *dancer.star);
}

void addStableAnimal(Sprite& stable, const Look& look, const StableAnimal& animal, Vec2 stall) {
    Part part{.frame = animal.frames, .night = Night::dark, .at = {{}, stall + animal.shift}, .z = 4, .figure = true};
    if (!happens(40)) {
        addPart(stable, look, part);
        return;
    }
    const int rest = Seconds{10, 19}.draw();
    const auto nowAndThen = [&](std::string_view frames, const FrameNumbers& order) {
        // For the animal with a rider, nine frames of 0.5 played three times take 13.5 seconds;
        // with a rest of 10 a round is 23.5. The rider's list must stay as long as the animal's,
        // or the two drift apart.
        return forever(sequence(wait(rest), repeat(3, framesOf(look, frames, order, 0.5))));
    };
    addPart(stable, look, part, nowAndThen(animal.frames, animal.order));
    if (!animal.hasRider) return;
    part.frame = "action_11_009_06.png";
    part.z = 8;
    addPart(stable, look, part, nowAndThen("action_11_009_0{i}.png", {1, 2, 3, 4, 5, 6, 6, 6, 6}));
}

}  // namespace

void addShopkeeper(Sprite& shop, const Look& look) {
    addPart(shop, look, {.frame = fillIn("pearl_shop_55_chara_0%d.png", 1 + dice(2)), .flip = Flip::turned});
}

void addHauntedGround(Sprite& shop, const Look& look) {
    constexpr std::string_view frames = "pearl_shop_57_bg_{i}.png";
    const auto nowAndThen = [](const Action& action) { return forever(sequence(hide(), wait(5), show(), action)); };
    // Six frames of 0.5 and, below, five rounds of two frames of 0.3 both take 3 seconds. With the
    // wait of 5, both parts come back together every 8 seconds.
    addPart(shop, look, {"pearl_shop_57_bg_1.png"}, nowAndThen(framesOf(look, frames, {1, 2, 2, 2, 2, 1}, 0.5)));
    addPart(shop, look, {"pearl_shop_57_bg_3.png"}, nowAndThen(repeat(5, framesOf(look, frames, {3, 4}, 0.3))));
}

// It circles the shop: its third frame is shown by a part in front.
void addWhirlwind(Sprite& shop, const Look& look) {
    constexpr std::string_view frames = "pearl_shop_57_kamaitachi_{i}.png";
    const int rest = Seconds{3, 5}.draw();
    const Action behind = sequence(hide(), wait(rest), show(), wait(0.8), hide(), wait(0.4), show(), wait(0.4));
    // With a rest of 3 this part shows from 3.8 to 4.2, just when the one behind is hidden; that
    // one shows from 3 to 3.8 and from 4.2 to 4.6. Both rounds last 4.6, as do four frames of 0.4
    // with the same rest, so the frames and the two parts stay in step.
    const Action inFront = sequence(hide(), wait(rest + 0.8), show(), wait(0.4), hide(), wait(0.4));
    addPart(shop, look, {frames}, together(loopOf(look, frames, {upTo(4), 0.4, {rest}}), forever(behind)));
    addPart(shop, look, {.frame = "pearl_shop_57_kamaitachi_3.png", .z = 5}, forever(inFront));
}

void addReadingRoom(Sprite& library, const Look& look) {
    addPart(library, look, {fillIn("public_13_middle_%s.png", look.night ? "ef" : happens(51) ? "a" : "b")});
}

void addReaders(Sprite& library, const Look& look) {
    if (happens(30)) addReader(library, look, {485, 165}, Flip::always);
    if (happens(30)) addReader(library, look, {575, 205}, Flip::never);
    if (happens(30)) addReader(library, look, {665, 180}, Flip::never);
}

void addAcornAndPinecone(Sprite& tree, const Look& look) {
    constexpr float pineconeScale = 1.3352273f;
    constexpr std::string_view pinecone = "mat_pinecone_0{i}.png";
    const Place beside{{0.5, 0.5}, {20, 10}, {0.5, 0.5}, Flip::unturned};
    addPart(tree, look, shining(figure("mat_donguri_0{i}.png", beside, scripted(rollingAcorn), Flip::unturned)));
    const Action fall = sequence(wait(3), framesOf(look, pinecone, upTo(3), 0.5));
    if (Sprite* part = addPart(tree, look, {.frame = pinecone, .flip = Flip::unturned}, fall))
        part->setScale(pineconeScale);
}

void addDancers(Sprite& stage, const Look& look) {
    if (outsideBuildMode(look)) (happens(50) ? addDuet : addSoloist)(stage, look);
}

void addSoloist(Sprite& stage, const Look& look) { addDancer(stage, look, 4, {510, 300}); }

void addDuet(Sprite& stage, const Look& look) {
    addDancer(stage, look, 3, {460, 270});
    addDancer(stage, look, 3, {590, 330});
}

void addStableAnimals(Sprite& stable, const Look& look) {
    const int first = dice(2);
    // first ^ stall gives 0 and 1, or 1 and 0, so the two stalls never hold the same animal. Each
    // stall also draws on its own whether it stays empty.
    for (int stall : {0, 1})
        if (!happens(40)) addStableAnimal(stable, look, stableAnimals[first ^ stall], stalls[stall]);
}

void addCompanion(Sprite& host, const Look& look, int property, Vec2 at) {
    const StillFrame still = stillFrameOf(Look::of({BuildType::property, property}, look.turned));
    Sprite* part = addPart(host, look, {.frame = still.name, .night = Night::dark, .at = {{}, at}});
    // Set after the part exists, because the width comes from its picture: an x of 20 on a picture
    // 100 wide becomes 80.
    if (part && look.turned) part->position.x = part->size().w - part->position.x;
}
