/*
 * Turns the rows of a table into Look records, keyed by each row's frames column. A word for a
 * front, wall, roof, cover or extra is found in a list that runs in the order of its enum, so its
 * position gives the value. Unknown words, a wrong number of colors and repeated keys fail the
 * row.
 */
#include "buildings/Look.h"

#include <algorithm>

#include "core/Strings.h"
#include "core/Table.h"

namespace art {
namespace {

// In the order of their enums.
constexpr std::string_view frontNames = "awning market curtain glass arches stall round";
constexpr std::string_view wallNames = "plaster planks logs bricks timbered tiled stone";
constexpr std::string_view roofNames = "flat gable front-gable stepped hip mansard curved tent vault lean dome";
constexpr std::string_view coverNames = "plain shingles tiles thatch boards stripes glass";
constexpr std::string_view extraNames =
    "chimney smoke lanterns barrels firs palms parasol ears wheel boat steeple burger marquee clerk open-air ruin "
    "public pale";

// Casts the word's position to the enum: gable is second among the roof names, so it gives 1,
// Roof::Gable. An enumerator added or moved without its word shifts the meaning of later words
// silently.
template <class Enum>
Enum oneOf(std::string_view names, const std::string& word, const Row& row) {
    const std::vector<std::string> known = split(names, " ");
    const auto found = std::ranges::find(known, word);
    if (found == known.end()) row.fail("\"" + word + "\" is none of: " + std::string(names));
    return Enum(found - known.begin());
}

Look lookOf(const Row& row) {
    const auto [tilesWide, tilesDeep] = row.sides("tiles");
    const std::vector<Color> colors = colorsIn(row["colors"]);
    if (colors.size() != 3) row.fail("colors must name three: of walls, roof and trim");
    // The first side goes to tilesY and the second to tilesX. A positive lift becomes a negative
    // y, which is up on the screen. In the swapped column, day or night sets one flag and other
    // text sets both.
    Look look{.tilesX = tilesDeep,
              .tilesY = tilesWide,
              .shift = {row.number("shift"), -row.number("lift")},
              .swappedByDay = row.has("swapped") && row["swapped"] != "night",
              .swappedAtNight = row.has("swapped") && row["swapped"] != "day",
              .front = oneOf<Front>(frontNames, row["front"], row),
              .walls = oneOf<Walls>(wallNames, row["walls"], row),
              .roof = {oneOf<Roof>(roofNames, row["roof"], row), oneOf<Cover>(coverNames, row["cover"], row), colors[1],
                       colors[0]},
              .wall = colors[0],
              .trim = colors[2],
              .subject = row.has("subject") ? row["subject"] : "",
              .wares = row.list("wares")};
    for (const std::string& word : row.list("extras")) look.extras.insert(oneOf<Extra>(extraNames, word, row));
    // Leaves at least one entry, since the yard divides by the number of wares.
    if (look.wares.empty()) look.wares = {look.subject};
    return look;
}

}  // namespace

std::map<std::string, Look> readLooks(const std::string& path) {
    std::map<std::string, Look> looks;
    forEachRow(readTable(path), [&](const Row& row) {
        if (!looks.emplace(row["frames"], lookOf(row)).second) row.fail("a second look for " + row["frames"]);
    });
    return looks;
}

}  // namespace art
