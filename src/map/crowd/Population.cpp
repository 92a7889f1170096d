/*
 * Turns the state of the town into numbers of figures. The total and the shares are built from the
 * same counts and facilities, so a new source of people has to go into both. What one item brings
 * or takes is reckoned apart from that, so that placing or removing it can be answered without
 * counting the whole area again. The share ends then tell which sort of figure belongs to an index
 * in the list of walkers, and moods are spread over the same kind of index.
 */
#include "map/crowd/Population.h"

#include "missions/SpecialItems.h"
#include "missions/StandingItems.h"
#include "people/People.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/Gimmicks.h"
#include "town/ItemNames.h"
#include "town/Season.h"
#include "town/ShopExtras.h"

using namespace figures;
using namespace items;

namespace {

// Each of the first two brings a share of people, the third one more for each shop.
constexpr int crowdFacility = touristOffice.number, childrenFacility = elementarySchool.number,
              shoppersFacility = grandConcertHall.number;
constexpr int itemsPerHaunting = 5, ghostsPerHaunting = 3, soulsPerHaunting = 7;

// One figure for every twenty tiles, rounded down: an area of 400 tiles gives 20.
int shareOfTiles() { return Grid(GameManager::get().nowArea).tileCount() / 20; }
int shopCount() { return getShopNum(-1); }

bool stands(int facility) {
    const GameManager& game = GameManager::get();
    return game.amenities[game.nowArea].facilityPresent[facility];
}

int peopleOfFacility(int number) {
    if (number == crowdFacility || number == childrenFacility) return shareOfTiles();
    return number == shoppersFacility ? shopCount() : 0;
}

// The 2021 items are also part of halloweenCount, so they are subtracted before the rest is
// divided. Both divisions round down: with 12 items, 5 of them from 2021, there are 7 * 1 + 3 * 1
// = 10.
int ghostCount(const ItemCounts& counts) {
    return soulsPerHaunting * (counts.halloween2021Count / itemsPerHaunting) +
           ghostsPerHaunting * ((counts.halloweenCount - counts.halloween2021Count) / itemsPerHaunting);
}

// Every fifth Halloween item brings ghosts. `uncounted` is 1 for an item that has left the counts.
int peopleOfMaterial(Item item, int uncounted) {
    const GameManager& game = GameManager::get();
    if (const int cats = checkCatNeedAdd(item.type, item.number); cats > 0) return cats;
    const int set = getSetNumber(item.type, item.number);
    if (set == ItemSet::playground) return item.type == BuildType::ground ? 0 : 1;
    // Placing the fifth item finds a count of 5 and brings ghosts. Once it is removed the count is
    // 4, and adding `uncounted` gives 5 again, so the same number leaves.
    const auto isFifth = [&](int count) { return isInHalloween() && (count + uncounted) % itemsPerHaunting == 0; };
    if (set == ItemSet::halloween || set == ItemSet::halloweenCircus)
        return isFifth(game.counts.halloweenCount) ? ghostsPerHaunting : 0;
    return set == ItemSet::ghostNight && isFifth(game.counts.halloween2021Count) ? soulsPerHaunting : 0;
}

}  // namespace

int populationSize() {
    const GameManager& game = GameManager::get();
    int size = shareOfTiles() + shopCount();
    // The concert hall adds the shop count a second time, which is why a new shop brings two
    // people while the hall stands.
    for (int facility : {crowdFacility, childrenFacility, shoppersFacility})
        size += stands(facility) ? peopleOfFacility(facility) : 0;
    return size + game.fevers.gainFever + game.counts.catCount + game.counts.set5Count + ghostCount(game.counts);
}

int hindranceCount() {
    // A negative kind means that there is no gimmick. Three kinds grow with the area, the others
    // come as four.
    const int kind = getGimmickNum();
    return kind < 0 ? 0 : isIn(kind, std::array{litterLout, trashRascal, dustSprite}) ? shareOfTiles() : 4;
}

int peopleBroughtBy(Item item, bool isFirst) {
    // A second facility of the same kind adds nobody, as the total asks only whether one is
    // present.
    if (item.type == BuildType::facility) return isFirst ? peopleOfFacility(item.number) : 0;
    if (item.type == BuildType::shop) return stands(shoppersFacility) ? 2 : 1;
    return peopleOfMaterial(item, 0);
}

int peopleLeavingWith(Item item, int walkers) {
    if (item.type == BuildType::shop) return 1;
    if (item.type != BuildType::facility) return peopleOfMaterial(item, 1);
    // Nobody leaves while another facility of that kind still stands. The next line also refuses
    // to take the last walkers: with 20 to go and 20 there, none go.
    const int count = stands(item.number) ? 0 : peopleOfFacility(item.number);
    return count < walkers ? count : 0;
}

Shares::Shares() {
    const GameManager& game = GameManager::get();
    // As a bool it counts as 0 or 1, so the doubled value below reserves indexes 0 and 1 for the
    // two circus figures.
    circus_ = game.fevers.gainFever;
    cats_ = 2 * circus_ + game.counts.catCount;
    // Six of every seven souls are ghost fires, and the seventh falls into the ghosts' share. Ten
    // such items give 14 souls, 12 of them fires.
    fireSouls_ = cats_ + (soulsPerHaunting - 1) * (game.counts.halloween2021Count / itemsPerHaunting);
    ghosts_ = cats_ + ghostCount(game.counts);
    children_ = ghosts_ + game.counts.set5Count;
    animals_ = ghosts_ + shareOfTiles();
    shoppers_ = animals_ + shopCount();
    pupils_ = shoppers_ + (stands(childrenFacility) ? shareOfTiles() : 0);
}

// The tests go upwards through the ends, so each needs its upper end alone. Pupils need both,
// because the shoppers just before them are grown-ups, as is everyone past the last end. Circus
// figures return early and are not added to the book here.
void Shares::drawKind(People& walker, int index) const {
    if (circus_ && index <= 1) return walker.setCircusPeople(index);
    // clang-format off
    if (index < cats_) walker.randCat();
    else if (index < fireSouls_) walker.randGhostFire();
    else if (index < ghosts_) walker.randGhost();
    else if (index < children_) walker.randChild();
    else if (index < animals_) walker.randAnimal();
    else if (index >= shoppers_ && index < pupils_) walker.randChild();
    else walker.randPeople(false);
    // clang-format on
    walker.addToBook();
}

int moodOf(int n, int persons, int shops, bool hindered) {
    // Four shops and no hindrance make 0.4 happy and half of the remaining 0.6 unhappy. Of 7
    // persons, 0 to 2 get mood 3, 3 and 4 get mood 1, and 5 and 6 get mood 2. From ten shops on
    // the happy share covers everybody, so a negative `unhappy` is not reached.
    const float miserable = hindered ? 0.3f : 0, happy = shops * 0.1f * (1 - miserable);
    const float unhappy = (1 - miserable - happy) * 0.5f;
    if (miserable * persons > n) return 0;
    if ((miserable + happy) * persons > n) return 3;
    return (miserable + happy + unhappy) * persons > n ? 1 : 2;
}
