#pragma once

#include <span>
#include <string_view>

#include "kit/Celebration.h"

// What the small frame holds when it tells of something received. Each filling adds the arrow that asks for a tap.

std::string receivedTitle(Item item);

void fillWithGold(engine::Node& panel, int amount);

// One thing over its name. The picture is one of the map's.
void fillWithPicture(engine::Node& panel, const engine::Ref<engine::Sprite>& picture, std::string_view name);
void fillWithItem(engine::Node& panel, Item item);

// Items side by side, each over its name, six to a row. Their sheets must be loaded.
inline constexpr int itemsPerRow = 6;
void fillWithItems(engine::Node& panel, std::span<const Item> items, bool turned);
