#pragma once

#include "kit/Guide.h"
#include "kit/Tutorial.h"

class UILayer;

// Who speaks.
inline constexpr auto father = "father_01.png", fatherExplains = "father_04.png", fatherLaughs = "father_05.png";
inline constexpr auto fatherWorries = "tutorial_father_02.png", fatherWonders = "tutorial_father_03.png";
inline constexpr auto mother = "mother_03.png", motherSmiles = "mother_02.png";

inline constexpr engine::Vec2 downAndBack{0, -35};

// The small frame in the middle of the screen, with two entries of those texts.
NotePanel addNote(engine::Node& overlay, std::string_view key, int title, int body);

// Lifts a button above the veil, and points at it from below.
void pointAt(engine::Node& overlay, const engine::Button& button, Finger finger);

// The two pages that lead to a button of the fan.
TutorialPage openTheFan(UILayer& hud);
TutorialPage pressInFan(UILayer& hud, FooterButton button, Cue pressed);
bool isFanOpen(const UILayer& hud);
