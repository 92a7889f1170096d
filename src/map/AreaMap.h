#pragma once

#include "foundation/widgets/SmartScrollView.h"
#include "map/Background.h"
#include "map/Buildings.h"
#include "map/Cursor.h"
#include "map/Ground.h"
#include "map/crowd/Crowd.h"

// One area on the screen, in a view that the player drags and zooms. An area change makes a new one.
struct AreaMap {
    AreaMap(engine::Node& parent, int area);
    AreaMap(const AreaMap&) = delete;

    int posToTile(engine::Vec2 onScreen) const { return layout.tileAt(mapNode->toLocal(onScreen)); }
    engine::Vec2 tileToPos(int tile) const { return mapNode->toWorld(layout.centre(tile)); }
    engine::Rect boxOf(int tile) const { return {mapNode->toWorld(layout.corner(tile)), tileSize * view->zoom()}; }
    float markScale() const;  // on the screen, of what floats over the map: 1 from afar, 2 from close by

    const engine::Ref<SmartScrollView> view;
    const engine::Ref<engine::Node> mapNode;      // landscape, ground, buildings and people
    const engine::Ref<engine::Node> overlayNode;  // over them: the cursor, incomes, effects
    const engine::Ref<engine::Node> groundNode;   // in the map, beneath all: landscape and tiles
    Background background;
    const engine::Size size;
    const TileLayout layout;
    Ground ground;
    Buildings buildings;
    Crowd crowd;
    Cursor cursor;
};
