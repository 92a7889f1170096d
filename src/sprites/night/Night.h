#pragma once

#include "engine/action/Action.h"
#include "engine/sprite/Sprite.h"

// The night looks that the map asks for.

// `running` is the whole action that the sprite has just started; its overlay runs it too.
void nightBuild(engine::Sprite* sprite, int type, int num, bool turn, const engine::Action& running = {});
void nightTile(engine::Sprite* sprite, int kind);
void setBuildSpriteWithLight(engine::Sprite* sprite, int index);
