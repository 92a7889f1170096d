#pragma once

#include "figures/animals/Animal.h"

namespace art {

// For kinds that have a drawing of their own.
struct Creature {
    Canvas& c;
    const Animal& animal;
    const Stance& stance;
    Color coat;
    double beat;  // the stride

    // Not seen from behind.
    void face(Point at, double scale) const {
        if (!stance.back) c.at(at, scale, [&] { drawFaceOn(c, coat, stance.mood); });
    }
    // Its hat, for a head of this middle and width.
    void hat(Point at, double width) const {
        c.at(at, width / 46, [&] { dressHead(c, animal, stance.back); });
    }
};

struct Drawer {
    std::string_view words;
    void (*draw)(const Creature&);
};

template <size_t count>
bool drawByTable(Canvas& c, const Animal& animal, const Stance& stance, const Drawer (&table)[count]) {
    const Drawer* drawer = animal.what.earliestOf(table);
    if (drawer) drawer->draw({c, animal, stance, animal.coat, stance.stride});
    return drawer;
}

}  // namespace art
