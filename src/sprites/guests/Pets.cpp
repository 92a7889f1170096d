// Pets in their beds, at their bowls and in their boxes.
#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "sprites/guests/Guests.h"
#include "sprites/guests/Townsfolk.h"
#include "town/FigureNames.h"
#include "town/ItemNames.h"
#include "town/tables/FigureTables.h"

using namespace engine;
using namespace figures;
using namespace items;
using enum Flip;

namespace {

constexpr Figure rarePet = familyCalicoCat;
// The last of the New Year guests counts against this slot too.
constexpr int rarePetSlot = 2;
// The rare pet must stay last, because drawBoxPet cuts it off with end() - 1. Routines that draw
// from this list directly can get it without asking for its slot.
constexpr std::array pets{brownTabbyCat,    silverVineBlackCat, sleepyWhiteCat,  tuxedoFishingCat,
                          creamPawKitten,   towerClimbingCat,   clayPipeGrayCat, bandagedOrangeCat,
                          spottedRibbonCat, cafeWaiterCat,      rarePet};
constexpr Figure bodilessPet = bandagedOrangeCat;  // at a stand, its head is all there is to see
constexpr Loop munching{upTo(2), 0.3};

// One of these, or the rare pet while it is not out.
Figure drawPetOrRare(std::vector<Figure> choices) {
    // The caller's list must not hold the rare pet already, or it could come while its slot is
    // full. Added to the ten box pets, it has one chance in eleven.
    if (isRareSlotFree(rarePetSlot)) choices.push_back(rarePet);
    const Figure pet = oneOf(choices);
    // The slot is taken only when the rare pet is really drawn, not when it was merely among the
    // choices.
    if (pet == rarePet) takeRareSlot(rarePetSlot);
    return pet;
}

Figure drawBoxPet() { return drawPetOrRare({pets.begin(), pets.end() - 1}); }

// It curls up, and stays so.
void addSleeper(Sprite& bed, const Look& look, Figure pet, const Place& at, Flip flip) {
    // This cat has a picture set of its own, with three frames of half a second where the others
    // have two of one second.
    const bool rollsOver = pet == sleepyWhiteCat;
    const std::string frames = rollsOver
                                   ? "animal_front_032_action_0{i}.png"
                                   : fillIn("front_%s_action_%d_0{i}.png", frameNumberOf(pet), pet == rarePet ? 1 : 2);
    addPart(bed, look, figure(frames, at, {}, flip),
            rollsOver ? framesOf(look, frames, upTo(3), 0.5) : framesOf(look, frames, upTo(2), 1));
}

// x counts from the middle of the bed, so a negative value lies to the left of it.
constexpr Place onBed(float x, float y) { return {{0.5, 0}, {x, y}}; }

// The pictures of these pets' meals are numbered one lower.
int mealOf(Figure pet, int usual) {
    // For a usual meal of 4, the tuxedo cat gets 3 and the brown tabby 4.
    return pet.is({sleepyWhiteCat, tuxedoFishingCat, towerClimbingCat, rarePet}) ? usual - 1 : usual;
}

// What addDiner and addBody share, so that a head and its body get the same place and flip.
struct Diner {
    Figure pet;
    int meal;
    bool facesUs;
    Vec2 at;
    Flip flip;
};

void addDiner(Sprite& dish, const Look& look, const Diner& diner, int z) {
    // The side picks the picture set, and the meal number continues the name: meal 4 of a pet that
    // faces us gives "front_..._action_4_0{i}.png", and its sip "front_..._action_5.png".
    const std::string stem = fillIn("%s_%s_action_", diner.facesUs ? "front" : "back", frameNumberOf(diner.pet));
    const std::string frames = fillIn("%s%d_0{i}.png", stem, diner.meal),
                      sip = fillIn("%s%d.png", stem, diner.meal + 1);
    // At the water dishes the pet keeps to its first picture and the sip; at other dishes it
    // chews, with a longer pattern when it faces us.
    const bool drinks = catWaterStand.to(catWaterBowl).contains(look.item);
    const Loop loop = drinks ? Loop{{1}, 0.3, {}, sip} : diner.facesUs ? Loop{{1, 3, 2, 1, 2}, 0.3} : munching;
    addPart(dish, look, figure(frames, {{}, diner.at}, loop, diner.flip, z));
}

// Only front pictures exist by this name rule, so it is called just for pets that face us.
void addBody(Sprite& dish, const Look& look, const Diner& diner, int z) {
    addPart(dish, look,
            figure(fillIn("front_%s_action_body_0{i}.png", frameNumberOf(diner.pet)), {{}, diner.at}, munching,
                   diner.flip, z));
}

// The dish must stand between the head and the body of a pet that faces us.
void bringForward(Sprite& dish, const Look& look) {
    // The dish's own picture is made invisible and added again as a part with z 5. Heads get 10 to
    // 12 and bodies 0 to 2, so new z values must stay on their side of 5. Both callers do this
    // before they add a pet.
    dish.clear();
    dish.opacity = 0;
    if (const FrameRef whole = dish.picture()) addPart(dish, look, cover(whole->name, Night::dark, 5));
}

void addFountainSitter(Sprite& fountain, const Look& look, float x, Flip flip) {
    const Figure who = drawLocal();
    // The shift belongs to the figure's sitting picture: the grandmother's of -20 and -10 turns
    // 270 and 60 into 250 and 50.
    const Vec2 at = Vec2(x, 60) + seatShiftOf(who);
    addSitter(fountain, look, who, standing(at.x, at.y), flip);
}

}  // namespace

void addCalicoBedSleeper(Sprite& bed, const Look& look) {
    const Figure pet = oneOf(pets);
    // The waiter cat's picture needs a place of its own here, and the white cat is the one that is
    // not mirrored.
    addSleeper(bed, look, pet, pet == cafeWaiterCat ? onBed(-10, 160) : onBed(10, 170),
               pet == sleepyWhiteCat ? never : always);
}

void addEaredBedSleeper(Sprite& bed, const Look& look) {
    const Figure pet = oneOf(pets);
    addSleeper(bed, look, pet, pet == cafeWaiterCat ? onBed(5, 175) : onBed(10, 180), always);
}

void addFurBedSleeper(Sprite& bed, const Look& look) { addSleeper(bed, look, oneOf(pets), onBed(0, 190), never); }

void addSofaPet(Sprite& sofa, const Look& look) {
    constexpr Loop stretching{{1, 2, 3, 3, 2, 1}, 0.3}, grooming{{1, 2, 3, 4, 3, 4, 1, 2, 1, 2, 1, 2}, 0.3};
    const Figure pet = oneOf(pets);
    // Worked out for whichever pet was drawn, though the two animated ones below do not use it.
    const std::string still =
        fillIn("front_%s_action_%d.png", frameNumberOf(pet), pet == sleepyWhiteCat || pet == rarePet ? 2 : 3);
    addPart(sofa, look,
            pet == tuxedoFishingCat   ? figure("animal_front_033_action_0{i}.png", onBed(0, 170), stretching)
            : pet == towerClimbingCat ? figure("animal_front_035_action_0{i}.png", onBed(0, 190), grooming, always)
                                      : figure(still, onBed(0, 120)));
}

void addBasketPet(Sprite& basket, const Look& look) {
    const Figure pet = oneOf(pets);
    // These two have a single picture for the basket, so they leave before the two-frame name is
    // built.
    if (pet == brownTabbyCat || pet == sleepyWhiteCat) {
        addPart(basket, look,
                figure(pet == brownTabbyCat ? "front_018_action_9.png" : "back_052_action_9.png", centre));
        return;
    }
    const std::string frames = fillIn("front_%s_action_9_0{i}.png", frameNumberOf(pet));
    addPart(basket, look, figure(frames, centre), framesOf(look, frames, upTo(2), 1));
}

// A cat at the first place draws others to the second, but seldom another cat.
void addFountainVisitors(Sprite& fountain, const Look& look) {
    // Both are percentages, and the second applies to those who come: a cat sits at the first
    // place in 24 of 100 cases.
    int anyone = 40, cats = 60;
    for (const bool first : {true, false}) {
        const float x = first ? 270 : 100;
        const bool comes = happens(anyone);
        const int who = dice(100);
        const bool isCat = comes && who < cats;
        if (isCat) {
            addPart(fountain, look,
                    figure("mat_cat_fountain_cat_0{i}.png", centre, {upTo(2), 0.25}, first ? never : always));
        } else if (comes && who < (100 - cats) / 2) {
            const Figure pet = oneOf(pets);
            addSleeper(fountain, look, pet, point(x, 180), happens(50) ? always : never);
        } else if (comes) {
            addFountainSitter(fountain, look, x, first ? always : never);
        }
        // After a cat, the second place gets a visitor in 80 of 100 cases and a cat in 8. After
        // anyone else, or nobody, it is 60 and 12.
        anyone = isCat ? 80 : 60;
        cats = isCat ? 10 : 20;
    }
}

void addPetsAtStand(Sprite& stand, const Look& look) {
    // Decided once for the whole stand, as the stand is redrawn for pets that face us and both
    // places must agree with it.
    const bool facesUs = happens(50);
    if (facesUs) bringForward(stand, look);
    std::vector<Figure> choices(pets.begin(), pets.end());
    // From behind there would be nothing to show of this pet.
    if (!facesUs) std::erase(choices, bodilessPet);
    for (int place : {0, 1}) {
        if (!look.extras || !happens(30)) continue;
        const Figure pet = oneOf(choices);
        const Vec2 first = facesUs ? Vec2(35, 105) : Vec2(pet == cafeWaiterCat ? 85 : 65, 80);
        // The second place lies 55 to the right of the first and 25 higher, whichever way the pets
        // face.
        const Diner diner{pet, mealOf(pet, 4), facesUs, first + Vec2(55, 25) * float(place), always};
        // The second pet is drawn behind the first: facing us, the heads get 12 and 11 and the
        // bodies 2 and 1, with the stand at 5 in between.
        addDiner(stand, look, diner, (facesUs ? 12 : 2) - place);
        if (facesUs && pet != bodilessPet) addBody(stand, look, diner, 2 - place);
    }
}

void addPetAtBowl(Sprite& bowl, const Look& look) {
    const bool facesUs = happens(50);
    const Figure pet = oneOf(pets);
    if (!facesUs) {
        // From behind the bodiless pet uses meal 4; the others use 6, or 5 where mealOf counts one
        // lower.
        const int meal = pet == bodilessPet ? 4 : mealOf(pet, 6);
        return addDiner(bowl, look, {pet, meal, facesUs, Vec2(pet == cafeWaiterCat ? 0 : 20, 60), never}, 0);
    }
    const Diner diner{pet, mealOf(pet, 6), facesUs, {45, 85}, never};
    // Comes before the head at 10 and the body at 0, which have to end up on either side of the
    // redrawn bowl.
    bringForward(bowl, look);
    addDiner(bowl, look, diner, 10);
    addBody(bowl, look, diner, 0);
}

void addPetAtTap(Sprite& tap, const Look& look) {
    const Figure pet = oneOf(pets);
    addPart(
        tap, look,
        figure(fillIn("front_%s_action_%d_0{i}.png", frameNumberOf(pet), mealOf(pet, 8)), point(50, 160), munching));
}

// Two models of scratcher share the routine, and look.serial tells them apart. Each has its own
// five pets, and the rare pet can join either.
void addScratchingPet(Sprite& scratcher, const Look& look) {
    const bool first = look.serial == 1;
    const Figure pet = drawPetOrRare(
        first ? std::vector{brownTabbyCat, silverVineBlackCat, tuxedoFishingCat, clayPipeGrayCat, spottedRibbonCat}
              : std::vector{sleepyWhiteCat, creamPawKitten, towerClimbingCat, bandagedOrangeCat, cafeWaiterCat});
    const std::string frames =
        fillIn("action_animal_%d_%s_0{i}.png", !first && pet == rarePet ? 13 : 12, frameNumberOf(pet));
    addPart(scratcher, look, figure(frames, first ? offCentre(-20, 50) : offCentre(20, 90), {upTo(2), 0.5}));
}

void addCatCarDriver(Sprite& car, const Look& look) {
    const Figure driver = oneOf(std::array{rainBootsGirl, balloonChasingBoy, freckledCandyBoy, chalkDrawingGirl,
                                           kittenGirl, kittenBalloonBoy, kittenCandyBoy, kittenChalkGirl});
    addPart(car, look, figure(fillIn("front_%s_01.png", frameNumberOf(driver)), point(110, 190)));
}

void addCardboardSleeper(Sprite& house, const Look& look) {
    // Sleeper, peeker and box draw through the rare slot, unlike the beds, so the rare pet stays
    // away from them while its slot is full.
    const Figure pet = drawBoxPet();
    addSleeper(house, look, pet, point(60, pet == bandagedOrangeCat ? 160 : 150),
               pet == sleepyWhiteCat ? always : never);
}

void addCardboardPeeker(Sprite& house, const Look& look) {
    const Figure pet = drawBoxPet();
    // These two pets are added at a lower z than the others, and the bandaged one also sits 10
    // higher.
    const int z = pet == bandagedOrangeCat || pet == cafeWaiterCat ? 0 : 5;
    addPart(house, look,
            figure(fillIn("action_animal_11_%s.png", frameNumberOf(pet)),
                   point(130, pet == bandagedOrangeCat ? 130 : 120), {}, never, z));
}

void addPetInBox(Sprite& box, const Look& look) {
    const std::string frame = fillIn("action_animal_10_%s.png", frameNumberOf(drawBoxPet()));
    // A turned box mirrors the pet and moves it 10 to the left.
    addPart(box, look, figure(frame, point(look.turned ? 55 : 65, 150), {}, turned));
}
