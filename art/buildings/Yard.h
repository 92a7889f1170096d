/*
 * Declares the painters for the things on a building's lot, from paving and plants to goods, seats
 * and lights. Those that take an Iso place their thing by a Spot or a Box, those that take a
 * Canvas by a Point. Only flag, smoke and flame also take a step.
 */
#pragma once

#include "buildings/Facades.h"

// What stands round a building.
namespace art {

void paintPaving(const Iso& iso, const Box& lot, Color color, bool jointed = true);
// Without a blossom the optional is empty, which differs from any colour a caller could pass.
void paintBush(const Iso& iso, Spot foot, double radius, std::optional<Color> blossom = {});
void paintPottedTree(const Iso& iso, Spot foot, Color pot);
void paintRoundTree(const Iso& iso, Spot foot, double height, Color crown = color::leaf);
void paintFir(const Iso& iso, Spot foot, double height, Color needles = color::pine, bool snowy = false);
void paintPalm(const Iso& iso, Spot foot, double height);
void paintCrate(const Iso& iso, Spot foot, std::string_view ware);
void paintBarrel(const Iso& iso, Spot foot);
void paintBench(const Iso& iso, Spot foot, Color color);
void paintStool(const Iso& iso, Spot foot, Color cushion);
void paintChalkboard(const Iso& iso, Spot foot, std::string_view subject);
void paintParasol(const Iso& iso, Spot foot, Color color);
void paintStreetLamp(const Iso& iso, Spot foot);
void paintBanner(const Iso& iso, Spot foot, Color cloth);
void paintFlag(Canvas& c, Point foot, double height, Color cloth, int step);
void paintLantern(Canvas& c, Point centre, Color paper = color::red);
void paintSmoke(Canvas& c, Point source, int step);
void paintFlame(Canvas& c, Point foot, double height, Color color, int step);

}  // namespace art
