#include "map/tutorials/Pointers.h"

#include "kit/Dialogs.h"
#include "map/AreaMap.h"

using namespace engine;

Ref<Node> addMapVeil(AreaMap& map, int z) {
    Sprite* veil = map.mapNode->add(Sprite::file("UI/bg_blackout.png"), map.size.middle(), z);  // one point
    veil->scale = {map.size.w, map.size.h};
    veil->opacity = dimOpacity;
    return veil;
}
