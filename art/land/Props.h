#pragma once

#include "buildings/Look.h"
#include "land/Landscape.h"

// What stands in the backgrounds. Where there is a list, each one takes its own pick.
namespace art::prop {

using Colors = std::vector<Color>;

Prop tree(Colors crowns, std::optional<Color> fruit = {});
Prop fir(bool snowy = false);
Prop gardenPine();
Prop palm();
Prop bush(Colors blossoms);
Prop rock(Color color = color::stone);
Prop emoji(Wares choice, double size);
Prop swimmer(Wares choice, double size);

Prop house(Front front, Walls walls, Roof roof, Cover cover, Colors wallColors, Colors roofColors, Wares signs = {});
Prop highRise(Colors colors);
Prop pagoda(int tiers, Color walls, Color roofs);
Prop shrineGate();
Prop windmill();
Prop lighthouse();
Prop hotPool();
Prop parasol();
// An arch across a river that runs along u, or along v.
Prop bridge(double length, Color color, bool riverAlongU);

// Far away, on the horizon, whose slope matters where no hills hide the foot.
void mountain(Canvas& c, Point foot, double halfWidth, double height, Color rock, Color cap, double slope = 0);
void skyline(Canvas& c, Landscape& land, Color color);

}  // namespace art::prop
