#pragma once

#include "ui/Face.h"

// What backdrops, banners and calendars share.
namespace art::ui {

void sky(const Face& f, Rect r, Color zenith, Color horizon);
// Patches of sky on a card, behind the thing on show.
void skyBehind(const Face& f, Rect r);
void eveningBehind(const Face& f, Rect r);
// Fills the box below a rolling line along its top; each seed rolls differently.
void hills(const Face& f, Rect r, Color color, int seed);
void windowPane(const Face& f, Rect r, Color glass);
// A string of pennants that sags between two points.
void bunting(const Face& f, Point from, Point to, int flags, int firstColor = 0);

}  // namespace art::ui
