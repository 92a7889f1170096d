// Which items now and then leave their place for a tour of the town.
#include "foundation/Chance.h"
#include "map/crowd/venues/Venue.h"
#include "people/roles/Roles.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"

using namespace items;
using namespace roles;

namespace {

// The item's own sprite is handed to standIn, and a new walker takes the role and starts from the
// item's tile. The role is set before the position.
void sendOut(const Venue& v, int percent, void (*role)(People&, int tile)) {
    if (v.streets.grid().area == pearlIsland || !happens(percent)) return;
    v.crowd.standIn(v.sprite());
    People& vehicle = v.crowd.addWalker(v.z);
    role(vehicle, v.tile);
    vehicle.resetPos(v.streets.standingPoint(v.tile), v.tile);
}

void canoe(const Venue& v) {
    constexpr int leastOaks = 9;
    // Nine broad oaks must stand before there is a draw at all; with eight the canoe stays.
    if (GameManager::get().countStanding(broadOakTree) >= leastOaks) sendOut(v, 30, setCanoe);
}

// The lambdas capture nothing, which lets them convert to the plain function pointer that a rule
// holds.
const VenueRule rules[] = {
    {{portableShrine}, [](const Venue& v) { sendOut(v, 20, setShirne); }},
    {{festivalOxCart}, [](const Venue& v) { sendOut(v, 20, setOxCart); }},
    {{reindeerSled}, [](const Venue& v) { sendOut(v, 20, setReindeert); }},
    {{redCanoe}, canoe},
};

}  // namespace

std::span<const VenueRule> vehicleRules() { return rules; }
