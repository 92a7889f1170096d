#pragma once

#include "engine/widget/Button.h"

// The notes with which the catalogue explains a control when the player first reaches for it. They lie over the
// window, which must lie about its origin, lock nothing else, and remove themselves at their end.

enum class Hint { layouts = 19, bookmarks = 21, extraLooks = 23 };  // saved among the tutorials

bool isDue(Hint hint);  // it has not been read to its end, and no tutorial runs

engine::Node* showThumTutor(engine::Node& window, const engine::Button& thumbnailButton);
engine::Node* showBookMarkTutor(engine::Node& window, const engine::Button* bookmarkButton);  // if the window has one
engine::Node* showShopUpgradeTutor(engine::Node& window);
