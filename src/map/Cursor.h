#pragma once

#include "engine/sprite/Sprite.h"
#include "map/TileLayout.h"

// What shows the player's choice on the map: the marker on the chosen tile, the item in hand, the veil behind it.
class Cursor {
public:
    Cursor(engine::Node& overlayNode, const TileLayout& layout, engine::Size mapSize);

    engine::Sprite& target() const { return *cursorTarget_; }
    engine::Sprite& item() const { return *cursorSprite_; }

    void mark(int tile);    // the marker goes there and pulses anew
    void takeInHand();      // the veil falls, and the item shows before it
    void setChoiceBuild();  // look and place of the item in hand, with the marker under it
    void setHeld(bool held);
    void hop();
    void fadeAway(double seconds);
    void reset();

    // On the screen, for the menus.
    engine::Vec2 markerTip() const;
    engine::Vec2 aboveItem() const;

private:
    void setOpacity(uint8_t opacity);

    const TileLayout& layout_;
    engine::Ref<engine::Sprite> buildBlackout_, cursorTarget_, cursorSprite_;
};
