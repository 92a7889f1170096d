#pragma once

#include "ui/Face.h"

namespace art::ui {

// Draws what the column `icons` names, its longer side `size` long: one of the game's own signs ("gold", "check"),
// an emoji, another frame ("mikecat_01.png") or an item ("nature:roundLeafTree").
void symbol(const Face& f, const std::string& name, Point centre, double size);
// The same, as large as fits the box.
void symbolIn(const Face& f, const std::string& name, Rect box);
// A frame or item at a scale, standing on the point.
void stand(const Face& f, const std::string& name, Point foot, double scale);

}  // namespace art::ui
