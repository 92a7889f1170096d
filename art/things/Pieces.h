#pragma once

#include "things/Thing.h"

// The small parts that many models share.
namespace art::things {

// Greenery and stones
void clump(Canvas& c, Point centre, double radiusX, double radiusY, Color color);
// A mass of `count` clumps, lighter towards the top.
void foliage(Canvas& c, Point centre, double radiusX, double radiusY, Color color, int count);
void tuft(Canvas& c, Point foot, double height, Color color, int blades = 5, double lean = 0);
// `kind` is "" (five round petals), daisy, star, cup, ball, rose, spike, bell, plume or berry.
void blossom(Canvas& c, std::string_view kind, Point centre, double radius, Color color);
void frond(Canvas& c, Point stem, Point tip, double width, Color color);
void rock(Canvas& c, Point foot, double width, double height, Color color);
void coralBranch(Canvas& c, Point foot, double height, Color color);
void mushroom(Canvas& c, Point foot, double size, Color cap);
void melon(Canvas& c, Point centre, double radius);
void flowerpot(const Thing& t, Spot foot, double radius, double height, Color color);
// A rounded patch of turf, sand or snow.
void patch(const Thing& t, double radius, Color color);

// Water, fire and air; they move with the animation.
void waterIn(const Thing& t, Shape shape, Point centre, double reach, Color color = color::water);
void basin(const Thing& t, Spot foot, double radius, double height, Color wall, Color liquid = color::water);
void jet(Thing& t, Point from, Point to, double rise, double width = 6, Color color = color::ice);
void wake(const Thing& t, Point centre, double radiusX, double radiusY);
void steam(const Thing& t, Point foot, double height, Color color = color::white);
void flame(Thing& t, Point foot, double height, Color color = color::orange);

// Lights and bunting
void sparkle(Thing& t, Point centre, double radius, Color color = color::white);
void bulb(Thing& t, Point centre, double radius, Color color = color::lamp);
void stoneLantern(Thing& t);
void paperLantern(Thing& t, Point centre, double radius, Color color);
// A cord that sags between two points, hung with `count` things.
void festoon(Canvas& c, Point from, Point to, double sag, int count, const std::function<void(Point, int)>& hang);
void fairyLights(Thing& t, Point from, Point to, double sag, int count);
void pennant(Canvas& c, Point top, double size, Color color);
void sacredRope(Canvas& c, Point from, Point to, double width);
void bow(Canvas& c, Point centre, double size, Color color);

// Odds and ends
void smile(Canvas& c, Point centre, double size, bool asleep = false);
void catEars(Canvas& c, Point head, double radius, Color color);
void pumpkin(Thing& t, Point centre, double radius);
void parcel(const Thing& t, Spot foot, double size, Color paper, Color ribbon);
void shell(Canvas& c, Point hinge, double radius, Color color);
void wheel(Canvas& c, Point hub, double radius, Color tyre, Color spokes);
// Fill a rectangle from (0, 0) with joints or stripes.
void courses(Canvas& c, double width, double height, double brickWidth, double brickHeight, Color joint);
void stripes(Canvas& c, double width, double height, int count, Color first, Color second);

}  // namespace art::things
