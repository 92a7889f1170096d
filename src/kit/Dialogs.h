#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/action/Action.h"
#include "foundation/widgets/SmartButton.h"
#include "foundation/widgets/SmartText.h"

// The pieces that all windows are made of.

inline constexpr double popSeconds = 0.2;
inline constexpr int popTag = 7001;  // of the action by which something opens or closes
inline constexpr uint8_t dimOpacity = 125;

// The name of a picture that carries words, in the language in force.
std::string inLanguage(std::string_view name);
std::string localizedName(std::string_view name);  // for tables: only one that begins with "%s" carries words

// A text in the game's font and brown.
engine::Ref<SmartText> makeText(std::string_view markup, float size);

// A text that wraps and shrinks to stay in the box: from its left edge, in the middle of its height.
SmartText* addTextBlock(engine::Node& parent, std::string_view markup, float size, const engine::Rect& box);

// A button with one picture for all its states.
engine::Ref<SmartButton> makeButton(std::string_view frame, std::function<void()> onClick);
// The cross or the arrow that leads out of a window; the back key presses it too.
engine::Ref<SmartButton> makeWayOut(std::string_view frame, std::function<void()> onClick);
// A button of the frames "<stem>_off.png" and, while pressed, "<stem>_on.png".
engine::Ref<SmartButton> makeOnOffButton(std::string_view stem, std::function<void()> onClick);
// Gives it those frames anew; a chosen one has them the other way round.
void showOnOff(engine::Button& button, std::string_view stem, bool chosen = false);

// One of a row of such buttons; the chosen one is disabled, and shows "on".
engine::Ref<SmartButton> makeTabButton(std::string_view stem, std::function<void()> onClick);
// A button that is not seen.
engine::Ref<SmartButton> makeTapArea(engine::Size size, std::function<void()> onClick);
// Takes the taps that none of its controls takes: they are meant neither for the backdrop nor for the town.
void keepTaps(engine::Node& frame);
// The arrow that leaves a screen without a frame. `screen` has the screen's coordinates.
SmartButton* addBackButton(engine::Node& screen, std::function<void()> onClick);

// As large as the screen; takes every touch from what lies below.
engine::Ref<SmartButton> makeBackdrop(uint8_t opacity = dimOpacity);
// The same, behind a page that any tap turns.
engine::Ref<SmartButton> makePageBackdrop(std::function<void()> onTap, uint8_t opacity = dimOpacity);
// The same veil, but touches pass through it.
engine::Ref<engine::Node> makeDimming();
// On the strip along the top of the dialog's frame.
SmartText* addTitle(engine::Node& frame, std::string_view title);
// At the upper right corner of the dialog's frame, which keeps its taps.
SmartButton* addCloseButton(engine::Node& frame, std::function<void()> onClick);
// With its upper right corner that far from the frame's.
SmartButton* addCornerCloseButton(engine::Node& frame, engine::Vec2 offset, std::function<void()> onClick);
// In the middle of a small dialog's lower edge: the button that agrees.
SmartButton* addAgreeButton(engine::Node& frame, std::string_view file, std::function<void()> onClick);

// Grows from nothing; busy() meanwhile.
void popOpen(engine::Node& dialog, double seconds = popSeconds);
// Shrinks to nothing, then does `after`.
void popShut(engine::Node& dialog, const engine::Action& after);

// Moves there and back for ever, `seconds` each way.
void bob(engine::Node& node, engine::Vec2 by, double seconds = 0.4);
// The bobbing exclamation mark that announces something new.
engine::Node* addAttentionMark(engine::Node& parent, engine::Vec2 at, int z = 0, float rise = 5);
// A dark copy of a picture, to lay over what cannot be used.
engine::Ref<engine::Node> makeShade(const engine::FrameRef& picture);

// The sound of every button.
void playButtonSound();
std::function<void()> withButtonSound(std::function<void()> handler);
