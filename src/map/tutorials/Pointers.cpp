/*
 * Puts veils, fingers and instructions on the screen for the map's tutorials. What is added to an
 * overlay belongs to that node, while veils in the map and shades on buttons lie outside it and
 * are therefore removed through a callback at the page's end. The veil from addMapVeil alone is
 * left for the caller to remove. A finger at a tile is placed once; one at a button is placed anew
 * in every frame.
 */
#include "map/tutorials/Pointers.h"

#include "kit/Dialogs.h"
#include "kit/Guide.h"
#include "kit/Tutorial.h"
#include "map/AreaMap.h"
#include "map/MenuPieces.h"
#include "services/Game.h"

using namespace engine;

namespace {

constexpr float leastFingerHeight = 20;  // on the screen: a button may stand at its lower edge

// The callback holds its own reference, so the node is still valid when the page ends, even if its
// parent has let go of it.
void keepForPage(const Ref<Node>& node) {
    Tutorial::get().atPageEnd([node] { node->remove(); });
}

}  // namespace

Ref<Node> addMapVeil(AreaMap& map, int z) {
    // With 100 tiles, a z of 100 still goes into the ground node and 101 into the map node.
    Node& parent = z <= map.layout.grid.tileCount() ? *map.groundNode : *map.mapNode;     // the depths of the tiles
    Sprite* veil = parent.add(Sprite::file("UI/bg_blackout.png"), map.size.middle(), z);  // one point
    // As the picture is one point in size, its scale is the size of the map in points.
    veil->scale = {map.size.w, map.size.h};
    veil->opacity = dimOpacity;
    return veil;
}

void veilMap(AreaMap& map, int z) { keepForPage(addMapVeil(map, z)); }

void shade(Button& button) { keepForPage(dim(button)); }

void addInstruction(Node& overlay, std::string_view picture) {
    overlay.add(Sprite::frame(inLanguage(picture)), {Game::SCREEN_CENTER.x, 100}, 5);
}

void pointAtTile(Node& overlay, const AreaMap& map, int tile) {
    const float scale = map.markScale();
    Sprite* finger = addFinger(overlay, Finger::down, map.tileToPos(tile), {0, 35 * scale});
    // With the anchor at the tip, a larger scale lets the finger grow upwards and the tip stays at
    // its distance from the tile.
    finger->anchor.y = 0;  // its tip
    finger->setScale(scale);
}

void pointAt(Node& overlay, Button& button, bool withCopy) {
    Node* pointer = overlay.add(make<Node>(), 10);
    if (withCopy) pointer->add(make<Sprite>(button.picture()));
    Node* hand = pointer->add(make<Node>());
    addFinger(*hand, Finger::right, {-35, 0}, {0, 35});

    // The reference keeps the button alive for as long as the pointer looks at it.
    const auto follow = [pointer, hand, target = Ref<Button>(&button)](float) {
        pointer->visible = target->inScene() && target->shown();
        pointer->position = target->toWorld(target->middle());
        pointer->scale = target->scale;
        // The hand hangs one button height below the middle, but no lower than the least height.
        // At scale 1, a button 80 high with its middle at 60 gets min(80, 40), so the hand ends at
        // 20.
        hand->position.y = -std::min(target->size().h, pointer->position.y - leastFingerHeight);
    };
    // Called once by hand, so that the pointer is in place before its first frame.
    follow(0);
    pointer->every(0, follow);
}
