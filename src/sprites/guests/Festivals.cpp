// Performers, and the guests of the New Year.
#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "sprites/guests/Guests.h"
#include "sprites/guests/Townsfolk.h"
#include "town/FigureNames.h"
#include "town/tables/FigureTables.h"

using namespace engine;
using namespace figures;
using enum Flip;

namespace {

constexpr Figure dancers[] = {festivalDrumMaster, goldfishYukataGirl};
constexpr Vec2 danceRing[] = {{180, 310}, {400, 300}, {460, 250}, {385, 215}, {220, 215}, {140, 260}};
constexpr int ringSize = std::size(danceRing);
// Six points of 3.5 seconds each make a round of 21 seconds, of which a dancer is hidden for 7.
// passingTheTower needs the hidden time to be shorter than the round.
constexpr double danceStep = 3.5, danceRound = ringSize * danceStep, behindTower = 2 * danceStep;

// Out of sight from half a step before the ring's first point to half a step after its second.
Action passingTheTower(int start) {
    // Start 2 vanishes at 21 - 2.5 * 3.5 = 12.25 and returns at 19.25, so its hidden time lies
    // within one round.
    const double vanishes = danceRound - (start + 0.5) * danceStep, returns = vanishes + behindTower;
    if (returns < danceRound)
        return sequence(wait(vanishes), hide(), wait(behindTower), show(), wait(danceRound - returns));
    // For starts 0 and 1 the hidden time runs over the end of the round and is cut in two. Start 0
    // would return at 26.25, so it hides for the first 5.25 seconds, shows for 14 and hides for
    // the last 1.75. Both forms last 21 seconds, or they would drift away from the moves.
    return sequence(hide(), wait(returns - danceRound), show(), wait(danceRound - behindTower), hide(),
                    wait(danceRound - vanishes));
}

// The order of the rows matters: addStandGuests takes the first three by seat number, so a row
// without a stand picture must come after them.
struct NewYearGuest {
    std::string_view onStand, onBench;
    FrameNumbers frames;
    // Limits how often the guest comes, or is none for a guest without a limit. Pets, bathers and
    // drivers count against the same slot numbers.
    int rareSlot;
    float benchLift;
    bool pauses = true;
};

// clang-format off
constexpr NewYearGuest newYearGuests[] = {
    {"action_2_172_0{i}.png", "action_1_172_0{i}.png", {1, 2, 3, 4, 3, 4, 2, 3, 4, 1}, 0, 0},
    {"action_2_173_0{i}.png", "action_1_173_0{i}.png", {1, 2, 3, 4, 5, 6, 5, 6, 4, 2, 3, 4, 5, 6, 5, 6, 1}, 1, -10},
    {"action_animal_1_115_0{i}.png", "action_animal_1_115_0{i}.png", {1, 2}, 2, -50, false},
    {{}, "action_2_087_0{i}.png", {1, 2, 1, 2, 1, 2, 3, 4, 5, 4, 5, 4, 5, 1}, none, -10},
};
// clang-format on

Loop feasting(const FrameNumbers& frames, bool pauses = true) {
    return resting(frames, 0.5, pauses ? Seconds{3, 5}.draw() : 0);
}

}  // namespace

void addNohPerformer(Sprite& stage, const Look& look) {
    const Reel play{look, "action_1_059_0{i}_{F}.png"};
    // Eleven frames of 0.3 seconds, played twice, last 6.6 seconds and end on the first picture.
    addPart(stage, look, shining(figure(play.pattern, look.turned ? point(180, 210) : point(420, 250))),
            sequence(wait(1), repeat(2, play({1, 2, 3, 4, 5, 4, 5, 4, 3, 2, 1}, 0.3))));
}

void addRingDancers(Sprite& stage, const Look& look) {
    for (int start = 0; start < ringSize; ++start) {
        const std::string frames = fillIn("action_1_%s_0{i}.png", frameNumberOf(oneOf(dancers)));
        const Place at = standing(danceRing[start].x, danceRing[start].y);
        Sprite* dancer = addPart(stage, look, shining(figure(frames, at, {upTo(7), 0.5}, never, 6)));
        if (!dancer) continue;
        std::vector<Action> round;
        // The order wraps around: start 4 visits the points 4, 5, 0, 1, 2 and 3.
        for (int step : upTo(ringSize))
            round.push_back(moveTo(danceStep, danceRing[(start + step) % ringSize] * look.unit));
        dancer->run(forever(sequence(round)));
        // This runs beside the moves as a loop of its own, so both must start together and last
        // equally long.
        dancer->run(forever(passingTheTower(start)));
    }
}

void addSoupCustomer(Sprite& stand, const Look& look) {
    const Place at = look.turned ? Place{{look.unit, 0}, {-260, 110}} : point(260, 110);
    const Loop sipping = feasting({1, 1, 1, 1, 2, 3, 4, 5, 4, 5, 3, 4, 5, 4, 5, 4, 5, 3});
    addPart(stand, look, figure("action_2_127_0{i}_{f}.png", at, sipping, never, 5));
}

void addStandGuests(Sprite& stand, const Look& look) {
    constexpr Place seats[] = {point(235, 190), point(160, 205), point(215, 95)};
    for (int seat : {0, 1, 2}) {
        const NewYearGuest& guest = newYearGuests[seat];
        // The chance is tested first, so that a guest who does not come uses up no rare slot.
        if (!happens(71) || !takeRareSlot(guest.rareSlot)) continue;
        const Flip flip = seat == 1 ? always : never;
        addPart(stand, look, figure(guest.onStand, seats[seat], feasting(guest.frames, guest.pauses), flip, 5));
    }
}

void addBenchGuests(Sprite& bench, const Look& look) {
    std::vector<const NewYearGuest*> waiting;
    // Here the slots are only looked at. One is taken further down, once its guest has really been
    // drawn.
    for (const NewYearGuest& guest : newYearGuests)
        if (guest.rareSlot == none || isRareSlotFree(guest.rareSlot)) waiting.push_back(&guest);
    for (Vec2 seat : {Vec2(190, 230), Vec2(285, 180), Vec2(240, 160)}) {
        if (!happens(31) || waiting.empty()) continue;
        const NewYearGuest* guest = oneOf(waiting);
        // Nobody sits on the bench twice, and a short list can run out before the seats do.
        std::erase(waiting, guest);
        if (guest->rareSlot != none) takeRareSlot(guest->rareSlot);
        const Place at = point(seat.x, seat.y + guest->benchLift);
        addPart(bench, look, figure(guest->onBench, at, feasting(guest->frames, guest->pauses), always, 5));
    }
}
