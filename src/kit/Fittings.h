#pragma once

#include "engine/sprite/Sprite.h"
#include "kit/Dialogs.h"

// The small things that the lists and menus of the town are fitted out with.

// By the middle of its left edge, or of its right edge.
template <class T>
T* addFromLeft(engine::Node& parent, const engine::Ref<T>& node, engine::Vec2 at, int z = 0) {
    node->anchor = {0, 0.5f};
    return parent.add(node, at, z);
}
template <class T>
T* addFromRight(engine::Node& parent, const engine::Ref<T>& node, engine::Vec2 at, int z = 0) {
    node->anchor = {1, 0.5f};
    return parent.add(node, at, z);
}

engine::Ref<engine::Sprite> wordPicture(std::string_view frame);  // in the language in force
// The frame of a card that shows things before a patch of sky. By night both are in their night look.
std::string underSky(std::string_view card);
// A text about that point, which shrinks to stay in the box.
SmartText* addCaption(engine::Node& parent, engine::Vec2 at, engine::Size box, std::string_view text, float size);
void addNewMark(engine::Node& parent, engine::Vec2 at);

// One of the wide tabs on a window's upper edge. Its caption is "<stem>_on.png" if it is chosen, else "<stem>_off.png".
engine::Ref<SmartButton> makeWindowTab(std::string_view stem, bool chosen, std::function<void()> onClick);
// Beside the coin that is painted on the button.
void addGoldPrice(engine::Node& button, int gold, float height, int z = 0);
// Darkens what the button has so far; it still answers.
engine::Node* addShade(engine::Button& button, int z = 0);

// It rises and fades in, stands a moment, and begins again.
void keepRising(engine::Node& node, float height, double seconds);

// The neighbor who sits on a small dialog's upper left corner.
void addSittingSquirrel(engine::Node& panel);
std::string_view happyPlayerPicture();
