#pragma once

#include "kit/Iso.h"
#include "kit/Random.h"

namespace art {

// A tile seen from above, from (0, 0) in its far corner to (tileSide, tileSide).
struct Floor {
    Canvas& c;
    Random random;
    int step = 1;  // of an animation
};

// Runs the drawing on the floor of the tile at the foot of the canvas, or of `tiles` x `tiles` of them.
void onTileFloor(Canvas& c, bool turned, const Drawing& drawing, int tiles = 1);
// Fills the tile and keeps the drawing inside. It is a pixel too large, or seams would show between neighbours.
void fillTile(Canvas& c, Color ground, const Drawing& drawing);
void clipToTile(Canvas& c, const Drawing& drawing);
// A small wave, which rises and falls from step to step.
void paintRipple(Floor& floor, Point at, Color color);

// Layers of which a ground is made. All of them continue on the next tile.
using Pattern = std::function<void(Floor&)>;
using Colors = std::vector<Color>;

namespace pattern {

Pattern patches(Color color, int count = 7, double size = 30);
Pattern specks(Colors colors, int count, double size = 2);
Pattern pebbles(Colors colors, int count, double size);
Pattern chips(Colors colors, int count, double length);
Pattern tufts(Color color, int count, double height = 11);
Pattern blossoms(Colors colors, int count, double size = 6);
Pattern sparkles(Color color, int count, double size = 8);
Pattern strewn(std::string_view emoji, int count, double size, std::optional<Color> material = {});
Pattern ripples(Color color, int count);
Pattern cracks(Color color, double width = 2.5);

Pattern squares(int count, Colors colors, double gap = 3, double rounding = 4);
Pattern bricks(int rows, int columns, Color color, double rounding = 3);
Pattern herringbone(Color color);
Pattern hexagons(Color color);
Pattern discs(int count, Colors colors, double fill = .9);
Pattern stripes(int count, Colors colors, bool slanted = false);
Pattern furrows(int count, Color color, double width, double sway = 0);
// Foam that a wave has left; it glows at night.
Pattern surf(Color glow);
Pattern lattice(int count, Color color, double width, bool slanted = false);
// From edge to edge through the middle, both ways.
Pattern cross(Color color, double width);
Pattern logs(int count, Color color, bool knotted);
Pattern terraces(int count, Color color);
Pattern crops(Color color);
// Rows of them in a round field.
Pattern pumpkins();

Pattern border(Color color, double inset = 10, double width = 6);
Pattern disc(Color color, double radius);
Pattern rings(Color color, int count, double width = 3);
Pattern rays(Color color, int count);
Pattern star(Color color, double radius, bool hollow = false);
Pattern motif(std::string_view emoji, double size, std::optional<Color> material = {});
Pattern rails(Color sleepers);
Pattern tracks(Color color, bool footprints);
Pattern rug(Color color, Color trim);
Pattern fishBone(Color color);
Pattern paperCrane(Color color);
Pattern jigsaw();
Pattern hopscotch();
Pattern lamps();
Pattern lightSquares(Color color, int steps);

// In its own colours at night too.
Pattern shining(Pattern pattern);

}  // namespace pattern
}  // namespace art
