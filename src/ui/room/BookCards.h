#pragma once

#include "engine/sprite/Sprite.h"
#include "ui/room/BookEntries.h"

// The cards of the encyclopedia, and the way in which pictures stand on its pages.

inline constexpr engine::Size cardSize{200, 330};

// `page` is a BookPage.
engine::Ref<engine::Node> makeEntryCard(int book, const BookEntry& entry, int page);
// Without `onDesigns` it has no button.
engine::Ref<engine::Node> makeShopCard(const BookShop& shop, const engine::Ref<engine::Sprite>& picture,
                                       std::function<void()> onDesigns);

engine::Node* addUnseenMark(engine::Node& parent, engine::Vec2 left);

// The painted part stands in the middle of the box's lower edge, and shrinks until it fits.
void standPicture(engine::Node& parent, const engine::Ref<engine::Sprite>& picture, const engine::Rect& box,
                  float scale);
// Its outline, filled, takes the place of a picture that stands somewhere.
void turnIntoSilhouette(engine::Sprite& picture, engine::Color color);
