// Who a figure is to be next.
#include "foundation/Chance.h"
#include "missions/Encounters.h"
#include "people/People.h"
#include "people/tables/Pools.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Season.h"
#include "town/TakenPlaces.h"
#include "town/TicketCat.h"

using namespace figures;
using namespace items;

namespace {

// The die is thrown last, and only for these three kinds in a town with enough sea.
bool goesSwimming(Figure who) {
    return who.is({rainBootsGirl, freckledCandyBoy, tubBoatRower}) && GameManager::get().counts.seaCount >= 10 &&
           happens(20);
}

bool drawVariant(Figure who, bool plain) {
    const GameManager& game = GameManager::get();
    if (who.is({snowHutPenguin, bigForestBear, hoppingSnowBunny, babyMuskOx, redWinterFox.to(snowWolfCub)}))
        return isInXmas() && happens(40);
    // The switch below compares kind numbers alone, so an animal must not reach it: it could be
    // taken for the townsperson of the same number.
    if (who.isAnimal) return false;
    switch (who.kind) {
    case freshLaundryMother.kind: return game.countStanding(fortunePaperBooth) > 0 && happens(49);
    case giftWrappingLady.kind:
    case whiteCoatTraveler.kind: return isInXmas() && !plain && happens(40);
    // No die here: while both conditions hold, he always wears his other look.
    case logHouseWoodcutter.kind: return isInXmas() && game.countStanding(snowyLogHouse) > 0;
    case furHatGrandfather.kind: return game.countStanding(darumaDollStall) > 0 && happens(40);
    case wheeledSledBoy.kind: return happens(49);
    case bambooStiltsBoy.kind: return happens(40);
    default: return false;
    }
}

}  // namespace

// Replaces only the Figure part; the node, its area and its tile stay. Since resetStatus clears
// variant, swimmer, inWater and hasTicket, callers set these afterwards, and before stand, which
// picks the frames by them.
void People::become(Figure who) {
    stopAll();
    resetStatus();
    static_cast<Figure&>(*this) = who;
    balloon->visible = !isAnimal;
    if (const int slot = limitSlotOf(who); slot >= 0) addPeopleLimit(slot);
}

void People::randPeopleNum() { become({false, oneOf(personPool(area))}); }

// Needs an area that has ghosts to pick from; randPeople makes sure of that.
void People::randAreaObake() { become({false, oneOf(areaGhosts(area))}); }

void People::randPeople(bool plain) {
    GameManager& game = GameManager::get();
    const bool haunted = game.counts.halloween2021Count > 0 && happens(20) && !areaGhosts(area).empty();
    haunted ? randAreaObake() : randPeopleNum();
    swimmer = !plain && goesSwimming(*this);
    variant = drawVariant(*this, plain);
    countSight(*this);
    stand(false);

    if (plain || !is(balloonChasingBoy) || game.countStanding(newYearPineStand) == 0 || !happens(70)) return;
    // Comes after stand, which may write actionType itself and clears the body. With action 2 this
    // boy is rooted until he is drawn anew.
    actionType = 2;
    spAction();
}

void People::randChild() {
    const GameManager& game = GameManager::get();
    // In the Halloween case, draws 2 to 7 give the six kinds from littleBroomWitch on, so six in
    // eight are dressed up. Draws 0 and 1 pick from the usual pair, as they do on other days.
    const int draw = dice(game.counts.halloweenCount > 0 && isInHalloween() ? 8 : 2);
    const Figure dressedUp{false, littleBroomWitch.kind + draw - 2};
    const Figure usual[] = {area <= 3 ? balloonChasingBoy : rainBootsGirl,
                            area <= 3 ? chalkDrawingGirl : freckledCandyBoy};
    become(draw >= 2 ? dressedUp : usual[draw]);
    swimmer = goesSwimming(*this);
    stand(false);
}

void People::randAnimal() {
    become({true, oneOf(animalPool(area))});
    // The goose bathes only half the time, and only where there is a river; the kinds listed below
    // are always in water.
    const bool bathes = is(proudTownGoose) && GameManager::get().counts.riverCount > 0 && happens(50);
    inWater = bathes || is({riverOtter, whiteFarmDuck, yellowDuckling, greenHeadedDrake, brownMallardHen,
                            stripedDuckling, blueKingfisher, whiteWinterSwan});
    swimmer = is(floatingSeaOtter.to(redSeaOctopus));
    hasTicket = is(familyCalicoCat) && catBringsTickets();
    variant = drawVariant(*this, false);
    stand(false);
}

void People::randCat() {
    become({true, oneOf(catPool(area))});
    stand(false);
}

void People::randGhost() {
    become(floatingLittleGhost);
    countSight(*this);
    stand(false);
}

// Unlike randGhost, this does not count as a sight.
void People::randGhostFire() {
    become(wanderingFireSoul);
    stand(false);
}

// 11 draws in 18 give a townsperson, about 61 percent; the other 7 give an animal.
void People::randAny() { dice(18) < 11 ? randPeople(false) : randAnimal(); }

void People::setCircusPeople(int which) {
    become(which == 0 ? circusParadeDrummer : circusTrumpetClown);
    stand(false);
}

void People::setDuckBaby(int grown) {
    become(grown == 1 ? stripedDuckling : yellowDuckling);
    // Has to stand between the two calls: become clears it, and stand needs it to show the
    // swimming frames.
    inWater = true;
    stand(false);
}
