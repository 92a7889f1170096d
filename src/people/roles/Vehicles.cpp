// Items that go for an outing.
#include "people/roles/Script.h"

namespace roles {
namespace {

constexpr int firstCanoeist = 104;

void setOut(People& vehicle, int kind, int tile) {
    vehicle.takeRole({false, kind});
    vehicle.onBuilding = true;
    vehicle.buildingTile = tile;
}

}  // namespace

void setShirne(People& shrine, int tile) { setOut(shrine, PersonKind::portableShrine, tile); }
void setOxCart(People& cart, int tile) { setOut(cart, PersonKind::oxCart, tile); }
void setReindeert(People& sled, int tile) { setOut(sled, PersonKind::sled, tile); }

void setCanoe(People& rider, int tile) {
    setOut(rider, firstCanoeist + dice(2), tile);
    rider.inWater = true;
}

}  // namespace roles
