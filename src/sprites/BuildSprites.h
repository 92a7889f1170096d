#pragma once

#include "engine/sprite/Sprite.h"

// The sprites of items, for the map and the menus. Load an item's sheets before asking for its sprite.

// `level` is a shop's design level, -1 for its own. The sprites come with their night look.
engine::Ref<engine::Sprite> setBuildSpriteWithAnimation(int type, int num, bool turn, int level = -1,
                                                        bool small = false, bool noExtras = false);
void setBuildSpriteFrame(engine::Sprite* sprite, int type, int num, bool turn, int level = -1, bool small = false);
void setShopSpriteWithAnimation(engine::Sprite* sprite, int shop, bool turn, int level = -1);
void setGroundSpriteWithAnimation(engine::Sprite* sprite, int type, int num, bool turn);
void setBuildSpriteFrameSameTile(engine::Sprite* sprite, int index);
void setMenuSpSprite(engine::Sprite* sprite, int type, int num, int variant);
