/*
 * Makes, recognises and hides the dark copies that turn a sprite's picture into its night look. A
 * copy is an ordinary child sprite with the night's tint, and its tag is what the other two
 * functions go by.
 */
#include "sprites/night/NightOverlay.h"

#include "engine/draw/Shade.h"

using namespace engine;

Sprite* addNightOverlay(Sprite& host, const Action& running) {
    // The copy takes the picture of this moment, so the host must have its final frame before the
    // call.
    Sprite* overlay = host.add(make<Sprite>(host.picture()), host.middle());
    overlay->color = nightTint.color;
    overlay->opacity = nightTint.opacity;
    overlay->tag = nightOverlayTag;
    // Without an action the copy keeps its first picture, even if the host changes.
    if (!running.empty()) overlay->run(running);
    // The copy belongs to the host's children; the pointer lets the caller adjust it, as darken
    // does with the scale.
    return overlay;
}

bool isNightOverlay(const Node& node) {
    // A node without a parent gives a null pointer here, and so the answer is false.
    return node.tag == nightOverlayTag && dynamic_cast<const Sprite*>(node.parent());
}

void keepDaylight(Node& item) {
    if (item.tag == nightOverlayTag) item.visible = false;
    // Goes down through parts of parts, since each may have a dark copy. The copies are hidden and
    // not removed, so the lists of children stay unchanged during the walk.
    for (const Ref<Node>& child : item.children()) keepDaylight(*child);
}
