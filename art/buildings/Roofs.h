#pragma once

#include "kit/Iso.h"

namespace art {

// A sheet in space: `across` runs from 0 to 1 along it, `down` from its upper edge to its lower one.
using Surface = std::function<Spot(double across, double down)>;

Surface flatSurface(Spot topLeft, Spot topRight, Spot bottomLeft, Spot bottomRight);
// The visible side of a cone with its tip cut off at `topRadius`.
Surface roundSurface(Spot foot, double radius, double topRadius, double height);

enum class Cover { Plain, Shingles, Tiles, Thatch, Boards, Stripes, Glass };
enum class Roof { Flat, Gable, FrontGable, Stepped, Hip, Mansard, Curved, Tent, Vault, Lean, Dome };

struct RoofStyle {
    Roof shape = Roof::Gable;
    Cover cover = Cover::Shingles;
    Color color = color::red;
    Color wall = color::cream;  // of gables
};

void paintCover(const Iso& iso, const Surface& surface, Cover cover, Color color);
// Hangs a scalloped strip from the surface's lower edge, striped like the cover above it.
void paintValance(const Iso& iso, const Surface& surface, Color color);

// Roofs the walls, `rise` high. Answers the spot on which a sign or figure can stand.
Spot paintRoof(const Iso& iso, const Box& walls, const RoofStyle& style, double rise);
// The ring of roof round the foot of an upper storey that is `inset` smaller.
void paintSkirtRoof(const Iso& iso, const Box& walls, const RoofStyle& style, double inset);

}  // namespace art
