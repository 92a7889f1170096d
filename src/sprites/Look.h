#pragma once

#include <string>
#include <string_view>

#include "town/Item.h"

// When a picture is mirrored.
enum class Flip { never, always, turned, unturned };

// All that decides how an item is shown.
struct Look {
    Item item;
    bool turned = false;
    bool night = false;
    int design = 1;      // of a shop
    int serial = 1;      // the item's place in its row's range, from 1
    float unit = 1;      // a design unit in the pixels of this run's graphics set
    bool extras = true;  // visitors may come, lifts run and bells chime
    int area = 0;        // whose shops 18 and 19 are meant

    static Look of(Item item, bool turned, int design = -1);  // as things are now; -1: the shop's own design

    Look within(const ItemRange& range) const;  // with its serial number there
    bool mirrors(Flip flip) const;

    // Fills in {f} the facing letter, {F} the other one, {n} the night suffix, {d} the design level, {k} the serial
    // number, {i} the frame number and {I} the same in two digits.
    std::string name(std::string_view pattern, int frame = 1) const;
};

// What pictures are enlarged by, the small set of sheets being 0.7 of the size.
float lowResScale();
