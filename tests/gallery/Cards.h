#pragma once

#include <string_view>

#include "engine/text/Label.h"

// The gallery's cards. Each fills a node whose lower left corner is that of the room below the card's title.
namespace gallery {

inline constexpr engine::Size room{250, 146};  // of a card that is one column wide
inline constexpr float columnPitch = 280;

inline constexpr engine::Color ink = engine::hex("4a3b32"), faint = engine::hex("94847a"), well = engine::hex("f3ebdb"),
                               coral = engine::hex("ee6a55"), teal = engine::hex("1fa39a"),
                               gold = engine::hex("f7b733"), sky = engine::hex("4f9fe8"), navy = engine::hex("22384f");

// Paints the sheet "gallery/sheet.plist" and the files "gallery/sunset.png" and "gallery/digits.png"; loads the sheet.
void preparePictures();

engine::Label* addText(engine::Node& parent, std::string_view text, engine::Vec2 at, float size,
                       engine::Color color = ink);
void addCaption(engine::Node& parent, std::string_view text, engine::Vec2 at);
void addWell(engine::Node& parent, const engine::Rect& rect);

void showSprites(engine::Node& card);
void showClipping(engine::Node& card);
void showActions(engine::Node& card);
void showEasing(engine::Node& card);

void showLanguages(engine::Node& card);  // two columns wide
void showLettering(engine::Node& card);

void showControls(engine::Node& card);
void showScrollView(engine::Node& card);
void showTableView(engine::Node& card);
void showPageView(engine::Node& card);
void showMapView(engine::Node& card);

}  // namespace gallery
