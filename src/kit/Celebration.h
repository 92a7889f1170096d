#pragma once

#include <string_view>

#include "engine/sprite/Sprite.h"
#include "town/Item.h"

// The pieces with which a prize is shown. They only show: the rules have paid before.

inline constexpr int prizeZ = 15;

engine::Sprite* addRays(engine::Node& parent, engine::Vec2 at = {});  // they turn for ever
void addConfetti(engine::Node& parent, engine::Vec2 at = {0, 50}, double delay = 0, bool loop = false);
engine::Sprite* addGetMark(engine::Node& parent, engine::Vec2 at);  // it rises and fades in, again and again

// The plate grows with a long name.
engine::Sprite* addNamePlate(engine::Node& parent, engine::Vec2 at, std::string_view name);
// Where the catalogue lists a material: its tab and its category, side by side. Nothing for shops and facilities.
void addCategoryTags(engine::Node& parent, engine::Vec2 at, Item item);

struct PictureBox {
    engine::Vec2 at;
    float scale = 0.5f;
    engine::Size most;  // a larger picture shrinks; 0 is no limit
    bool turned = false;
};

engine::Rect paintedPart(const engine::Sprite& sprite);  // of its own box, with the parts that stand on it

// Pictures of the map have wide and uneven margins: it is their painted part that is centred and held to the box.
// They come at the same size on both sets of sheets.
engine::Sprite* addMapPicture(engine::Node& parent, const engine::Ref<engine::Sprite>& picture, const PictureBox& box);
engine::Rect paintedBounds(const engine::Sprite& picture);  // of such a picture, in its parent's space

// The item as it moves on the map. Its sheets must be loaded: Dialog::leaseSheetsOf.
engine::Ref<engine::Sprite> makeItemPicture(Item item, bool turned);
engine::Sprite* addItemPicture(engine::Node& parent, Item item, const PictureBox& box);

// All of it round the parent's origin: rays, picture, get mark, name and tags. Answers the picture.
engine::Sprite* addPrize(engine::Node& parent, Item item);
// The same with confetti.
void showMaterialFlashEffet(engine::Node& parent, Item item);
