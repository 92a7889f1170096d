#pragma once

#include <span>

#include "sprites/Part.h"
#include "sprites/scenery/SceneryCode.h"
#include "town/Build.h"

// Snow, lights, posters and charms are drawn for the very item that they lie on.

// The look of an ornament on some hosts. Facing and design level are the host's, {k} is the ornament's serial number.
struct Fit {
    struct Codes {
        int unturned = SceneryCode::none, turned = unturned;
    };

    ItemRange hosts;
    Part base;
    Codes code = {};  // how the map moves it
    Parts parts = {};
};

struct Ornament {
    ItemRange items;
    std::span<const Fit> fits;
};

extern const std::span<const Ornament> ornaments;  // OrnamentRows.cpp

// Answers a SceneryCode. What is no ornament, or has no host among what is below it, is left alone.
int fitToHost(engine::Sprite& sprite, const Build& target, std::span<const Build> below);
