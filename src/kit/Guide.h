#pragma once

#include <string_view>

#include "engine/sprite/Sprite.h"
#include "engine/widget/Button.h"
#include "foundation/widgets/SmartText.h"

// The pieces with which the family explains things. None takes a touch. Each answers its nodes, so that a page can
// shift them.

// Someone at the lower left of the screen, and what they say. `parent` has the screen's coordinates.
struct Guide {
    engine::Sprite *speaker, *frame;
    SmartText* text;
    engine::Node* arrow;
};
Guide addGuide(engine::Node& parent, std::string_view speaker, std::string_view words);
// The cat has the last word, in place of the text.
engine::Sprite* showCat(const Guide& guide, std::string_view picture);

// The small frame with a title and a few lines.
struct NotePanel {
    engine::Sprite* panel;
    SmartText *title, *body;
    engine::Node* arrow;
};
NotePanel addNotePanel(engine::Node& parent, engine::Vec2 at, std::string_view title, std::string_view body);

// Says that a tap goes on. It bobs in the lower right corner of a small frame, once it has been hidden for a while.
engine::Node* addNextArrow(engine::Node& panel, double hiddenSeconds = 1);

enum class Finger { down, left, right };  // as it points
engine::Sprite* addFinger(engine::Node& parent, Finger finger, engine::Vec2 at, engine::Vec2 bobBy, int z = 10);

// The button's picture in the button's place, to stand out above a veil. Nothing above either may be scaled.
engine::Sprite* addCopy(engine::Node& parent, const engine::Button& button);

// Gives the marked words of a guide's text their colours.
void colorMarkedWords(SmartText& text);
