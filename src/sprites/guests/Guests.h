/*
 * Lets a row name a routine as one of an item's parts. The routines share one signature, so that a
 * pointer to any of them fits into a Part, and they return nothing, so a row cannot learn whether
 * somebody came. A routine may roll chances of its own on top of the row's: addStandGuests, for
 * one, tests 71 percent for each seat.
 */
#pragma once

#include "sprites/Part.h"

// Routines for the rows: people and animals whom chance brings to an item each time that its sprite is made.

// Guests who stay away from the small pictures of menus.
constexpr Part extra(int percent, void (*routine)(engine::Sprite&, const Look&)) {
    // The percentage decides once for the whole routine. With 50 here and a routine that tests 20
    // for a seat, that seat is filled in about 10 of 100 cases.
    return {.chance = percent, .when = withExtras, .routine = routine};
}

// Wildlife.cpp
void addAnimalPair(engine::Sprite& bush, const Look& look);
void addMonkeys(engine::Sprite& spring, const Look& look);
void addFoxtailGame(engine::Sprite& grass, const Look& look);
void addFlowerBedCat(engine::Sprite& bed, const Look& look);
void addPipeCats(engine::Sprite& pipes, const Look& look);
void addTentCats(engine::Sprite& tent, const Look& look);

// Pets.cpp
void addCalicoBedSleeper(engine::Sprite& bed, const Look& look);
void addEaredBedSleeper(engine::Sprite& bed, const Look& look);
void addFurBedSleeper(engine::Sprite& bed, const Look& look);
void addSofaPet(engine::Sprite& sofa, const Look& look);
void addBasketPet(engine::Sprite& basket, const Look& look);
void addFountainVisitors(engine::Sprite& fountain, const Look& look);
// Looks at look.extras itself, because it may also redraw the stand.
void addPetsAtStand(engine::Sprite& stand, const Look& look);
void addPetAtBowl(engine::Sprite& bowl, const Look& look);
void addPetAtTap(engine::Sprite& tap, const Look& look);
void addScratchingPet(engine::Sprite& scratcher, const Look& look);
void addCatCarDriver(engine::Sprite& car, const Look& look);
void addCardboardSleeper(engine::Sprite& house, const Look& look);
void addCardboardPeeker(engine::Sprite& house, const Look& look);
void addPetInBox(engine::Sprite& box, const Look& look);

// Seated.cpp
void addBehindChocolateTable(engine::Sprite& table, const Look& look);
void addBeforeChocolateTable(engine::Sprite& table, const Look& look);
void addBehindResinTable(engine::Sprite& table, const Look& look);
void addBeforeResinTable(engine::Sprite& table, const Look& look);
void addRattanSitters(engine::Sprite& chair, const Look& look);
void addCampSitters(engine::Sprite& bench, const Look& look);
void addFortuneSeeker(engine::Sprite& stand, const Look& look);
void addOdenCustomers(engine::Sprite& stand, const Look& look);
// Not a routine to wrap in extra: it tests look.extras itself, and where extras are off it still
// has to add the steering wheel, which withExtras would leave out.
void addWheelOrDriver(engine::Sprite& car, const Look& look);

// Outings.cpp
void addPicnickers(engine::Sprite& sheet, const Look& look);
void addSunbathers(engine::Sprite& parasol, const Look& look);
void addFloater(engine::Sprite& shell, const Look& look);
void addAnglers(engine::Sprite& pond, const Look& look);
void addNoodleEaters(engine::Sprite& flume, const Look& look);
void addCampers(engine::Sprite& fire, const Look& look);

// Festivals.cpp
void addNohPerformer(engine::Sprite& stage, const Look& look);
void addRingDancers(engine::Sprite& stage, const Look& look);
void addSoupCustomer(engine::Sprite& stand, const Look& look);
void addStandGuests(engine::Sprite& stand, const Look& look);
void addBenchGuests(engine::Sprite& bench, const Look& look);
