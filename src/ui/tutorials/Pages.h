#pragma once

#include "kit/Guide.h"
#include "kit/Speakers.h"
#include "kit/Tutorial.h"

class UILayer;

inline constexpr engine::Vec2 downAndBack{0, -35};

// The small frame in the middle of the screen, with two entries of those texts.
NotePanel addNote(engine::Node& overlay, std::string_view key, int title, int body);

// Lifts a button above the veil, and points at it from below.
void pointAt(engine::Node& overlay, const engine::Button& button, Finger finger);

// The two pages that lead to a button of the fan.
TutorialPage openTheFan(UILayer& hud);
TutorialPage pressInFan(UILayer& hud, FooterButton button, Cue pressed);
bool isFanOpen(const UILayer& hud);
