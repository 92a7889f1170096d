/*
 * Keeps the figures of an area in two lists, walkers and companions, and draws, places, hides and
 * removes them. resetPeople() is the full round: it surveys the streets, settles kinds and moods,
 * gives places, and then adds the figures of items and the followers. That order counts, since
 * swimmers need water tiles and followers stand beside a leader already placed. A walker with tile
 * -1 has no place. Walkers are dropped through dismiss(), which takes their followers along.
 */
#include "map/crowd/Crowd.h"

#include <ranges>

#include "foundation/Chance.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "map/crowd/BuildingFigures.h"
#include "map/crowd/Population.h"
#include "services/AudioManager.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/Gimmicks.h"
#include "town/PeopleLimits.h"
#include "town/ShopExtras.h"
#include "town/tables/SoundTables.h"

using namespace engine;
using namespace figures;

namespace {

constexpr int scaresHalf = coldGerm, scaresAll = fluGerm;  // kinds of hindrance
constexpr int happy = 3;

bool isCircus(const People& figure) { return figure.is({circusParadeDrummer, circusTrumpetClown}); }
// Walkers that belong to an item sit in the same list but come and go with the items, so removal
// and moods pass them over.
bool isResident(const People& figure) { return !figure.isHindrance && !figure.onBuilding; }
bool inBuildMode() { return GameManager::get().placement.buildMode; }

int countWithoutHindrances(const Crowd::List& walkers) {
    return int(std::ranges::count(walkers, false, &People::isHindrance));
}

int scaredCount(int walkers) {
    const int kind = getGimmickNum();
    // Of 7 walkers coldGerm scares 3 and fluGerm 7; other gimmicks scare nobody.
    return kind == scaresAll ? walkers : kind == scaresHalf ? walkers / 2 : 0;
}

void put(People& walker, Vec2 point, int tile, int z) {
    walker.visible = !inBuildMode();
    walker.setZ(walker.isHindrance ? z + hindranceLead : z);
    walker.resetPos(point, tile);
}

void putAway(People& walker) {
    walker.stopEverything();
    walker.visible = walker.ready = walker.entersShop = false;
    walker.tile = -1;
}

}  // namespace

Crowd::Crowd(Node& mapNode, const TileLayout& layout, Buildings& buildings)
    : mapNode(mapNode), buildings(buildings), streets(layout, buildings) {}

People& Crowd::addWalker(int z) {
    return *walkers.emplace_back(mapNode.add(make<People>(streets.grid().area, false), z));
}

People& Crowd::addCompanion(Node& parent, int z) {
    return *companions.emplace_back(parent.add(make<People>(streets.grid().area, false), z));
}

void Crowd::standIn(Node& item) { absentItems_.emplace_back(&item)->visible = false; }

void Crowd::addPeople(int count) {
    if (streets.grid().area == pearlIsland) return;
    for (int i = 0; i < count; ++i) addWalker().visible = false;
}

void Crowd::removePeople(int count) {
    // The countdown stands last, so walkers that fail the other tests do not use it up.
    dismiss([&](const People& walker) { return isResident(walker) && !isCircus(walker) && count-- > 0; });
}

void Crowd::addHindrances(bool withSound) {
    const int area = streets.grid().area, count = area == pearlIsland ? 0 : hindranceCount();
    if (count == 0) return;
    // The free tiles must be current before the hindrances are put on them.
    streets.survey();
    for (int i = 0; i < count; ++i) putOnFreeTile(*walkers.emplace_back(mapNode.add(make<People>(area, true))));
    if (withSound) AudioManager::get().playSfx(BAD_GIMMICK_SEF[walkers.back()->kind]);
    if (!inBuildMode()) setPeopleEmo(false);
}

int Crowd::clearGimmick() {
    const size_t before = walkers.size();
    dismiss([](const People& walker) { return walker.isHindrance; });
    if (!inBuildMode()) {
        // Brings back those whom the gimmick scared away, but not the ones for whom there was no
        // place.
        for (People* walker : walkers) walker->visible |= isResident(*walker) && walker->tile >= 0;
        for (People* companion : companions) companion->visible |= companion->leader != nullptr;
    }
    return int(before - walkers.size());
}

void Crowd::addCircusPeople(bool add) {
    if (!add) {
        int left = 2;
        return dismiss([&](const People& walker) { return isResident(walker) && isCircus(walker) && left-- > 0; });
    }
    if (streets.freeTiles().empty()) return;
    const int tile = oneOf(streets.freeTiles());
    // Both on one tile and next to each other in the list, where partnerOf() looks for them.
    for (int which : {0, 1}) {
        People& artist = addWalker();
        artist.setCircusPeople(which);
        artist.setEmotion(happy);
        put(artist, streets.standingPoint(tile), tile, streets.z(tile));
    }
}

void Crowd::clear() {
    setEventPeopleVisible(false);
    dismiss([](const People&) { return true; });
}

// Their followers go with them.
void Crowd::dismiss(const std::function<bool(const People&)>& goes) {
    // Asks once for each walker and in list order, since some callers count inside goes.
    for (People* walker : walkers) {
        if (goes(*walker)) walker->leave();
    }
    // Must run while the departed leaders are still in walkers; they are erased below.
    for (People* companion : companions) {
        if (companion->leader && !companion->leader->parent()) companion->leave();
    }
    // The list's Ref keeps a figure alive after leave(), so that its missing parent can be read
    // here.
    for (List* list : {&companions, &walkers})
        std::erase_if(*list, [](const People* figure) { return !figure->parent(); });
}

void Crowd::resetPeople() {
    hideAll();
    streets.survey();
    setPeopleEmo(true);
    setAllPeoplePos();
    setEventPeopleVisible(true);
}

void Crowd::hideAll() {
    for (People* walker : walkers) walker->visible = false;
    setEventPeopleVisible(false);
}

void Crowd::setEventPeopleVisible(bool rebuild) {
    for (People* companion : std::exchange(companions, {})) companion->leave();
    dismiss([](const People& walker) { return walker.onBuilding; });
    for (Node* item : std::exchange(absentItems_, {})) item->visible = true;
    // In build mode the figures are just taken away, and the items they stood in for show again.
    if (!rebuild || inBuildMode()) return;
    checkBuildEventPeople(*this);
    checkPeopleEventPeople(*this);
}

void Crowd::setPeopleEmo(bool reroll) {
    hideTheScared();
    if (reroll) resetPeopleLimit();
    const Shares shares;
    const bool raining = isRaining(), hindered = getGimmickNum() >= 0;
    const int shops = getShopNum(-1), all = countWithoutHindrances(walkers);
    // Moods are shared out among those left: of 10 walkers under coldGerm 5 count as persons, less
    // one for each resident animal met.
    int persons = all - scaredCount(all), given = 0;
    for (int index = 0; index < std::ssize(walkers); ++index) {
        People& walker = *walkers[index];
        if (!isResident(walker)) continue;
        if (reroll) {
            shares.drawKind(walker, index);
            walker.checkRain(raining);
        }
        if (walker.isAnimal) {
            --persons;
            continue;
        }
        const int mood = moodOf(given++, persons, shops, hindered);
        if (!walker.isRooted()) walker.setEmotion(isCircus(walker) ? happy : mood);
        walker.ready |= !walker.busy() && !walker.isRooted();
    }
}

// From the end of the list.
void Crowd::hideTheScared() {
    int count = scaredCount(countWithoutHindrances(walkers));
    for (People* walker : walkers | std::views::reverse) {
        if (isResident(*walker) && count-- > 0) walker->visible = false;
    }
    for (People* companion : companions) companion->visible &= !companion->leader || companion->leader->visible;
}

// There is room for two on each free tile.
void Crowd::setAllPeoplePos() {
    // With 12 free tiles the first 24 places in the list get one and later walkers are put away.
    // Tiles are drawn at random, so two is an average, not a limit for one tile. Hindrances are
    // placed regardless.
    const int room = 2 * int(streets.freeTiles().size());
    for (int index = 0; index < std::ssize(walkers); ++index) {
        People& walker = *walkers[index];
        walker.setNight();
        if (walker.onBuilding) continue;
        // The clown takes over the place of its leader, which has been dealt with by now, being
        // earlier in the list.
        if (index > 0 && partnerOf(index - 1)) {
            const People& leader = *walkers[index - 1];
            leader.tile < 0 ? putAway(walker) : put(walker, leader.homePos, leader.tile, leader.z());
        } else if (walker.inWater || walker.swimmer) {
            const std::vector<int>& water = streets.waterTiles(!walker.inWater);
            const int tile = water.empty() ? -1 : oneOf(water);
            tile < 0 ? putAway(walker) : put(walker, streets.centre(tile), tile, streets.z(tile));
        } else {
            walker.isHindrance || index < room ? putOnFreeTile(walker) : putAway(walker);
        }
    }
    // Needed again, as put() has just made the scared visible.
    hideTheScared();
}

void Crowd::putOnFreeTile(People& walker) {
    if (streets.freeTiles().empty()) return putAway(walker);
    const int tile = oneOf(streets.freeTiles());
    put(walker, streets.standingPoint(tile), tile, streets.z(tile));
}

People* Crowd::partnerOf(int index) const {
    // Holds only if the clown directly follows the drummer, so the order of the list must be kept.
    const bool leads = walkers[index]->is(circusParadeDrummer) && index + 1 < std::ssize(walkers);
    return leads && walkers[index + 1]->is(circusTrumpetClown) ? walkers[index + 1].get() : nullptr;
}

bool Crowd::isRaining() const { return DataManager::get().loadData(saveKey::rain(streets.grid().area), false); }

void Crowd::changeRain(bool raining) {
    for (People* walker : walkers) walker->checkRain(raining);
}
