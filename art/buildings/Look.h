#pragma once

#include <map>
#include <set>

#include "buildings/Facades.h"
#include "buildings/Roofs.h"

namespace art {

// What the ground floor shows to the street.
enum class Front { Awning, Market, Curtain, Glass, Arches, Stall, Round };

enum class Extra {
    Chimney,
    Smoke,
    Lanterns,
    Barrels,
    Firs,
    Palms,
    Parasol,
    Ears,
    Wheel,
    Boat,
    Steeple,
    Burger,
    Marquee,
    Clerk,
    OpenAir,
    Ruin,
    Public,
    Pale
};

// A line of data/shops.tsv.
struct Look {
    int tilesX = 1, tilesY = 1;
    Point shift;                                        // of the footprint in its frame, against where the map moves it
    bool swappedByDay = false, swappedAtNight = false;  // the game asks for the other facing's letter
    Front front = Front::Awning;
    Walls walls = Walls::Plaster;
    RoofStyle roof;
    Color wall, trim;
    std::string subject;
    Wares wares;
    std::set<Extra> extras;

    EmojiStyle subjectStyle(double outline) const {
        return {.outline = outline, .material = has(Extra::Pale) ? std::optional(color::white) : std::nullopt};
    }
    bool has(Extra extra) const { return extras.contains(extra); }
};

// By how their frames' names begin.
std::map<std::string, Look> readLooks(const std::string& path);

}  // namespace art
