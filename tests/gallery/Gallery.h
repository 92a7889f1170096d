#pragma once

#include "engine/scene/Scene.h"

// One scene with every kind of node, widget, action, easing, clipping and text of the layer, all alive.
// It paints its own pictures into the writable folder.
engine::Ref<engine::Scene> makeGallery();
