#pragma once

#include "engine/sprite/Sprite.h"

// Whoever fades the children of a sprite leaves the one with this tag alone.
inline constexpr int nightOverlayTag = 2;

// Lays a dark copy of its present picture over the host. `running` is the action that the host has just started: the
// copy runs it too. The painter draws the two as one picture, as long as no other child lies between them.
engine::Sprite* addNightOverlay(engine::Sprite& host, const engine::Action& running = {});

// The tag alone tells only parts of a sprite apart: a building on the map has its tile as its tag.
bool isNightOverlay(const engine::Node& node);

// Hides the dark copies of an item and its parts: in the hand or in a window, it would be a mere silhouette.
void keepDaylight(engine::Node& item);
