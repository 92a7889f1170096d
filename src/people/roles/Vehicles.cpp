// Items that go for an outing.
#include "people/roles/Script.h"

#include "town/FigureNames.h"

using namespace figures;

namespace roles {
namespace {

// The draw in setCanoe adds 0 or 1, so the kind numbered right after this one must be a canoeist
// too.
constexpr int firstCanoeist = riverScoutBoy.kind;

void setOut(People& vehicle, int kind, int tile) {
    // Takes the role without cast, so neither the acting state nor a position is set here.
    vehicle.takeRole({false, kind});
    vehicle.onBuilding = true;
    vehicle.buildingTile = tile;
}

}  // namespace

void setShirne(People& shrine, int tile) { setOut(shrine, travellingPortableShrine.kind, tile); }
void setOxCart(People& cart, int tile) { setOut(cart, travellingOxCart.kind, tile); }
void setReindeert(People& sled, int tile) { setOut(sled, travellingReindeerSled.kind, tile); }

void setCanoe(People& rider, int tile) {
    setOut(rider, firstCanoeist + dice(2), tile);
    rider.inWater = true;
}

}  // namespace roles
