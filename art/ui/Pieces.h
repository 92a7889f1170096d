#pragma once

#include "ui/Face.h"

// What windows and buttons are put together from.
namespace art::ui {

inline constexpr Color ink = 0x6E472C;    // of the texts that the game writes
inline constexpr Color paper = 0xFFF3D8;  // of windows
inline constexpr Color card = 0xFFFDF5;   // of what lies on them
inline constexpr Color honey = 0xF8CF8A;  // of bands that carry brown titles
inline constexpr Color shine = 0xFFFFFF;

// Paper in a rim; `header` widens the rim at the top. Answers the paper.
Rect panel(const Face& f, Rect r, Color rim, double header = 0, Color inside = paper, double rimWidth = 6);
// A hollow for digits, lists and pictures.
void well(const Face& f, Rect r, Color color = 0xF6E2B8, double radius = 12);
// A shop's striped blind, scalloped below.
void awning(const Face& f, Rect r, Color color);
void ribbon(const Face& f, Rect r, Color color, const std::string& words);
// A glossy key standing on its lip, or sunk. Answers its top.
Rect key(const Face& f, Rect r, Color color, bool pressed = false, double radius = 999);
// A speech bubble whose tail ends at the tip.
void bubble(const Face& f, Rect r, Point tip, Color color = card);
void sparkle(Canvas& c, Point centre, double radius, Color color = shine);
void cloud(Canvas& c, Point centre, double width, Color color = shine);
// Wedges of light from the centre, fading outwards.
void rays(Canvas& c, Point centre, double radius, int count, Color color, double turn = 0);

// Lettering, as large as the box allows, up to `size`: plain, white in a dark line, and poster letters.
void write(const Face& f, const std::string& words, Rect box, double size, Color color = ink, double align = .5);
void label(const Face& f, const std::string& words, Rect box, double size, Color ground = color::brown);
void headline(const Face& f, const std::string& words, Rect box, double size, Color color);

}  // namespace art::ui
