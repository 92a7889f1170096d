// Townspeople at tables and stands, on benches and behind the wheel.
#include "engine/core/Format.h"
#include "sprites/guests/Guests.h"
#include "sprites/guests/Townsfolk.h"
#include "town/FigureNames.h"
#include "town/ItemNames.h"

using namespace engine;
using namespace items;
using namespace figures;
using enum Flip;

namespace {

// driverSlot counts every driver but the usual one, and coupleSlot counts the couple on top of
// that. New Year guests and bathers use the same two numbers.
constexpr int driverSlot = 0, coupleSlot = 1;
constexpr std::string_view couple = "action_2_142.png", usualDriver = "action_7_014_0{i}.png",
                           rareDriver = "action_2_078_0{i}.png";

// Called once for each side of a table, so both sides may be empty, or show the same person.
// Whoever is on the list needs a picture that poseOf can name.
void addBehindTable(Sprite& table, const Look& look, const Place& at, Flip flip) {
    constexpr Figure guests[] = {
        cheerfulOfficeWorker,  weekendHiker,        dreamyMusicStudent,       sportyTrackRunner, rainBootsGirl,
        freckledCandyBoy,      chalkDrawingGirl,    freshLaundryMother,       roundHamburgerFan, strawHatGardener,
        croquetteShoppingAunt, friendlyMailCarrier, flowerGardenPhotographer, livelyGrandmother, festivalDrumMaster};
    if (happens(50)) addPart(table, look, figure(poseOf(oneOf(guests)), at, {}, flip));
}

void addBeforeTable(Sprite& table, const Look& look, const Place& at, Flip flip) {
    if (happens(50)) addPart(table, look, figure(drawPoseFromBehind(), at, {}, flip));
}

// Rattan chairs and camp benches use these shifts instead of seatShiftOf, whose values suit the
// fountain.
Vec2 benchShiftOf(Figure who) { return {who == livelyGrandmother ? 10.f : 0, 0}; }

Vec2 campShiftOf(Figure who) {
    if (who.is({freshLaundryMother, roundHamburgerFan, friendlyMailCarrier})) return {-15, 0};
    if (who.is({iceHockeyBoy, cocoaMugCamper, campfireGuitarBoy})) return {-10, 0};
    // Whoever has no camp shift falls back to the bench shift, which is zero for all but the
    // grandmother.
    return who == blanketWrappedKid ? Vec2{-10, 10} : benchShiftOf(who);
}

// Looks at the slots but takes none; addWheelOrDriver does that once the driver is known.
std::string_view drawDriver(Item car) {
    constexpr std::array all{couple, usualDriver, rareDriver};
    constexpr std::array single{usualDriver, rareDriver};
    // The couple can only appear in this car. With both slots free it draws from three drivers,
    // other cars from two.
    const bool hasTwoSeats = car == redClassicCar;
    if (hasTwoSeats && !isRareSlotFree(coupleSlot)) return oneOf(single);
    if (!isRareSlotFree(driverSlot)) return usualDriver;
    return hasTwoSeats ? oneOf(all) : oneOf(single);
}

}  // namespace

void addBehindChocolateTable(Sprite& table, const Look& look) {
    // Behind a table the guest with the smaller x is mirrored, before it the one with the larger
    // x. A new table should keep to this.
    addBehindTable(table, look, standing(100, 125), always);
    addBehindTable(table, look, standing(270, 125), never);
}

void addBeforeChocolateTable(Sprite& table, const Look& look) {
    addBeforeTable(table, look, standing(115, 65), never);
    addBeforeTable(table, look, standing(265, 65), always);
}

void addBehindResinTable(Sprite& table, const Look& look) {
    addBehindTable(table, look, standing(260, 110), never);
    addBehindTable(table, look, standing(130, 110), always);
}

void addBeforeResinTable(Sprite& table, const Look& look) {
    addBeforeTable(table, look, standing(120, 60), never);
    addBeforeTable(table, look, standing(250, 70), always);
}

void addRattanSitters(Sprite& chair, const Look& look) {
    // The first seat gets the higher z, so its guest is drawn over the neighbour on the second.
    for (const auto& [seat, z] : {std::pair{Vec2(130, 170), 5}, {Vec2(230, 220), 0}}) {
        if (!happens(20)) continue;
        const Figure who = drawLocal({mirrorBallDancer});
        const bool lounges = who == mirrorBallDancer;
        // The lounging dancer has a shift of its own and is not mirrored, so three choices depend
        // on this one test.
        const Vec2 shift = lounges ? Vec2(-10, -30) : benchShiftOf(who);
        addSitter(chair, look, who, {{}, seat + shift}, lounges ? never : always, z);
    }
}

void addCampSitters(Sprite& bench, const Look& look) {
    for (const auto& [seat, z] : {std::pair{Vec2(110, 180), 5}, {Vec2(190, 220), 0}}) {
        if (!happens(40)) continue;
        // The five visitors join the locals with equal weight: 5 of 15 in the later areas, 5 of 14
        // in the first ones.
        const Figure who =
            drawLocal({cocoaMugCamper, campfireGuitarBoy, blanketWrappedKid, skatingChristmasElf, iceHockeyBoy});
        const Flip flip = who.is({skatingChristmasElf, iceHockeyBoy}) ? never : always;
        addSitter(bench, look, who, {{}, seat + campShiftOf(who)}, flip, z);
    }
}

void addFortuneSeeker(Sprite& stand, const Look& look) {
    // The flip goes to both the point and the picture, so that place and mirroring change together
    // when the stand turns.
    addPart(stand, look, figure(drawPoseFromBehind(), point(170, 180, unturned), {}, unturned, 5));
}

void addOdenCustomers(Sprite& stand, const Look& look) {
    constexpr std::array unturnedStools{point(175, 165), point(260, 205)};
    constexpr std::array turnedStools{point(190, 160, always), point(270, 205, always)};
    // The turned stand has its own coordinates, because its stools are not an exact mirror image
    // of the others.
    for (const Place& stool : look.turned ? turnedStools : unturnedStools) {
        if (!happens(29)) continue;
        // Gives customer 1 or 2, drawn for each stool, so both may look alike.
        const std::string frames = fillIn("shop_21_chara_%d_0{i}.png", 1 + dice(2));
        addPart(stand, look, shining(figure(frames, stool, {upTo(2), 1.2}, unturned)));
    }
}

void addWheelOrDriver(Sprite& car, const Look& look) {
    // Without a driver the steering wheel has to be drawn by itself, and the car's model picks its
    // picture.
    if (!look.extras || !happens(30)) {
        const int model = look.item == redClassicCar ? 1 : 2;
        addPart(car, look, cover(fillIn("mat_classic_car_0%d_handle.png", model), Night::dark));
        return;
    }
    const std::string_view driver = drawDriver(look.item);
    // The couple passes both tests and takes both slots, the rare driver only the first, and the
    // usual driver none.
    if (driver != usualDriver) takeRareSlot(driverSlot);
    if (driver == couple) takeRareSlot(coupleSlot);
    // The couple is a single still picture, so it gets an empty loop.
    addPart(car, look, figure(driver, centre, driver == couple ? Loop{} : Loop{upTo(2), 0.5}));
}
