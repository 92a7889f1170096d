#pragma once

#include "kit/Canvas.h"

// Puts figures into their frames. A figure is drawn round (0, 0), the ground between its feet, facing left.
namespace art {

using Sketch = std::function<void(Canvas&)>;

inline constexpr double groundMargin = 9;  // leaves room for a foot put forward, the outline and the shadow

// Just there, with the warm, fine lines of all figures.
void drawAt(Canvas& c, Point foot, double scale, const Drawing& drawing);
// At its scale and place, moved or shrunk only as far as keeps all of it on the canvas.
void place(Canvas& c, Point foot, double scale, const Sketch& sketch);
// The same in the middle of the lower edge.
void stand(Canvas& c, double scale, const Sketch& sketch);
// In the middle of the lower edge and as large as fits, up to a limit.
void fillFrame(Canvas& c, double largestScale, const Sketch& sketch);

// A warm light behind the figure, as wide as the frame.
void drawHalo(Canvas& c, double strength);
void groundShadow(Canvas& c, double radius);
void drawRipples(Canvas& c, double radius);
// The near side of a wooden tub.
void drawTubWall(Canvas& c, double radius, double height);
void mirroredIf(Canvas& c, bool mirrored, const Drawing& drawing);
// Draws it, then its mirror image.
void bothSides(Canvas& c, const Drawing& drawing, double axisX = 0);
// With the origin moved there and turned.
void turnedAt(Canvas& c, Point origin, double angle, const Drawing& drawing);

}  // namespace art
