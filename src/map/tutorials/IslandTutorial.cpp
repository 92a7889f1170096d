// The map's page in the HUD's tour of the island.

#include "kit/Guide.h"
#include "kit/Motions.h"
#include "map/AreaMap.h"
#include "map/MainLayer.h"
#include "map/tutorials/Pointers.h"

using namespace engine;

// Veil and fingers of an earlier call go first, so repeated calls do not pile up.
void MainLayer::showPearlTutor(bool remove) {
    clearAway(islandVeil_);
    clearAway(islandFingers_);
    if (remove) return;
    islandVeil_ = addMapVeil(*map_, 0);
    islandFingers_ = map_->overlayNode->add(make<Node>());
    constexpr int tilesAboveTheNote[] = {8, 5, 7};
    for (int tile : tilesAboveTheNote) {
        Sprite* finger = addFinger(*islandFingers_, Finger::down, map_->layout.centre(tile) + Vec2{0, 35}, {0, 35});
        // Dividing by the zoom cancels the map's own scaling: a mark scale of 1 at zoom 0.5 gives
        // 2, which looks like 1 on the screen.
        finger->setScale(map_->markScale() / map_->view->zoom());
    }
}
