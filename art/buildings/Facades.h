#pragma once

#include "kit/Iso.h"

// Walls and what is set into them. Whatever takes a Canvas draws flat, inside Iso::onWall. Glass is lit at night.
namespace art {

enum class Walls { Plaster, Planks, Logs, Bricks, Timbered, Tiled, Stone };

// A part of a wall.
struct Panel {
    double x, y, width, height;

    Point middle() const { return {x + width / 2, y + height / 2}; }
    double bottom() const { return y + height; }
    Panel grown(double by) const { return {x - by, y - by, width + 2 * by, height + 2 * by}; }
};

using Wares = std::vector<std::string>;  // emoji

void paintWalls(const Iso& iso, const Box& box, Walls walls, Color color, Color trim);

void paintGlass(Canvas& c, Shape shape, const Panel& extent);
void paintWindow(Canvas& c, const Panel& panel, Color frame, bool arched = false);
void paintLattice(Canvas& c, const Panel& panel, Color wood);
void paintShowWindow(Canvas& c, const Panel& panel, Color frame, const Wares& wares, bool arched = false);
void paintFlowerBox(Canvas& c, const Panel& window, Color blossom);
void paintDoor(Canvas& c, const Panel& panel, Color color, bool arched = false);
void paintGlassDoor(Canvas& c, const Panel& panel, Color frame);
// A dim, warm room seen through an opening.
void paintOpening(Canvas& c, const Panel& panel);
void paintCurtain(Canvas& c, const Panel& panel, Color cloth);
// As many evenly spaced panels of that size as fit the width.
std::vector<Panel> rowOfPanels(double width, Panel model, double gap);

// Along a wall of the box, fixed at height z.
void paintAwning(const Iso& iso, const Box& box, Side side, double z, Color color);
// Along both walls, from their far ends round the corner, `reach` before it: pennants by day, bulbs at night.
void paintGarland(const Iso& iso, const Box& walls, double z, double reach);

}  // namespace art
