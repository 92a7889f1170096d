/*
 * Changes the pictures of items that stand in rivers, paddies or the sea to suit what is under
 * them. fitToWater looks the item up in the tables and calls the matching fit, which searches
 * itemsUnder for water and leaves the sprite alone if there is none. Stones and plants also turn
 * the build itself to lie across the river, while floaters and rice keep their facing. The frames
 * depend on the river's shape, numbered from 1 by riverIndexOf, which also indexes the tables.
 */
#include "sprites/scenery/Water.h"

#include <ranges>

#include "engine/core/Format.h"
#include "sprites/night/NightLook.h"
#include "sprites/scenery/Fireflies.h"
#include "sprites/scenery/Hosts.h"
#include "town/ItemNames.h"

using namespace engine;

namespace {

using namespace items;

constexpr int riverShapes = 9;
using ByRiverIndex = std::array<int, riverShapes>;

// {k} is the variant. The frames' letters follow the river piece, not the item.
struct SteppingStone {
    ItemRange item;
    std::string_view frame;
    // One entry for each river shape, shape 1 first; the river's own facing chooses between the
    // two arrays.
    ByRiverIndex unturned, turned;
};

struct WaterPlant {
    ItemRange item;
    std::string_view name;
    ShortList<int, riverShapes> facingWithRiver;  // on the other shapes it faces the opposite way
};

struct Floater {
    ItemRange items;
    std::string_view frames;
    double delay = 0.3;
    bool atSeaToo = true;
};

// This variant's picture has no number in its name, so fit swaps the frame for another. Only the
// pearl stones use 0 in their rows.
constexpr int plainPearlStone = 0;

// clang-format off
constexpr SteppingStone stones[] = {
    {steppingStumps, "mat_stepping_stump_0{k}_{F}.png",     {1, 2, 2, 2, 2, 1, 2, 2, 3}, {1, 2, 3, 2, 2, 1, 2, 2, 3}},
    {steppingStones, "mat_stepping_stone_0{k}_{F}.png",     {2, 1, 1, 1, 1, 2, 1, 1, 3}, {2, 1, 3, 1, 1, 2, 1, 1, 3}},
    {pearlSteppingStones, "mat_pearl_stone_r_0{k}_{f}.png", {1, 2, 0, 0, 0, 0, 7, 7, 7}, {2, 2, 3, 0, 0, 0, 3, 3, 3}},
};

constexpr WaterPlant waterPlants[] = {
    {watersideGrass, "mat_waterside_grass_river",   {1, 3, 4, 5, 6, 7, 8, 9}},
    {floatingMapleLeaves, "mat_autumnleaves_river", {1, 3, 5, 6, 7, 8}},
    {floatingCherryPetals, "mat_sakura_river",      {1, 3, 5, 6, 7, 8}},
    {waterLilyLeaves, "mat_waterlily_river",        {1, 3, 6, 7, 8}},
    {waterHyacinth, "mat_waterhyacinth",            {2, 3, 6, 7, 8}},
    {pearlWaterLily, "mat_pearl_lily_r",            {1, 3, 5, 6, 7, 8}},
};

// The basket and the soda bottles set atSeaToo to false, so they change in a river but not in the
// sea.
constexpr Floater floaters[] = {
    {chilledVegetableBasket,                  "mat_vege_basket_0{i}.png", 0.3, false},
    {seaweedRock.to(barnacleRock),            "mat_rocky_place_0{k}_sea_0{i}.png", 0.5},
    {seaWall.to(seaWallStairs),               "mat_breakwater_0{k}_sea_0{i}.png"},
    {wideConcreteQuay.to(narrowConcreteQuay), "mat_breakwater_04_0{k}_sea_0{i}.png"},
    {waveBreakerBlocks,                       "mat_wave_block_sea_0{i}.png"},
    {chilledSodaBottles,                      "mat_ramune_soda_0{i}.png", 0.3, false},
    {bananaBoat,                              "mat_bananaboat_0{i}.png"},
    {messageInABottle,                        "mat_message_bottle_water_{i}.png"},
};
// clang-format on

constexpr ItemRange rice = youngRiceSeedlings.to(goldenRicePlants), paddyFields = paddyFieldCorner.to(paddyFieldEnd),
                    sea = seashoreEdge.to(deepSea);
// Indexed by the paddy's offset from the start of paddyFields, so that range must not grow beyond
// these six entries.
constexpr int paddyVariants[] = {5, 4, 2, 3, 6, 7};
constexpr int lopsidedPaddy = 3, lopsidedPaddyTurned = 1;  // it has a picture of its own in place of the mirror image

bool isRiver(const Build* build) { return build->isRiver(); }
bool isPaddy(const Build* build) { return paddyFields.contains(build->getItem()); }

// Expects a range of pointers. The answer points at the Build and not into the range, so a
// temporary list may be passed.
template <class Range, class Wanted>
const Build* firstOf(Range&& items, Wanted wanted) {
    const auto found = std::ranges::find_if(items, wanted);
    return found == items.end() ? nullptr : *found;
}

void wear(Sprite& sprite, const Look& look, const Part& part) {
    strip(sprite);
    darken(sprite, look, Night::dark, dress(sprite, look, part));
}

// The piece that the target stands in, if any; the target turns to lie across it.
const Build* alignToRiver(Build& target) {
    const Build* river = firstOf(itemsUnder(target), isRiver);
    // Changes the build in the pile, not just its picture.
    if (river) target.face(!river->getTurn());
    return river;
}

void fit(Sprite& sprite, Build& target, const SteppingStone& stone) {
    const Build* river = alignToRiver(target);
    if (!river) return;
    Look look = Look::of(target.getItem(), river->getTurn());
    // For steppingStones on shape 3, entry 2 gives variant 1 on an unturned river and 3 on a
    // turned one.
    look.serial = (look.turned ? stone.turned : stone.unturned)[riverIndexOf(*river) - 1];
    wear(sprite, look, {look.serial == plainPearlStone ? "mat_pearl_stone_r_{f}.png" : stone.frame});
}

void fit(Sprite& sprite, Build& target, const WaterPlant& plant) {
    const Build* river = alignToRiver(target);
    if (!river) return;
    const Look look = Look::of(target.getItem(), river->getTurn());
    const int index = riverIndexOf(*river);
    const char* facing = plant.facingWithRiver.contains(index) ? "{f}" : "{F}";
    // Water lilies on shape 2, which is not in their list, get
    // mat_waterlily_river_02_{F}_0{i}.png; the braces are filled in later.
    wear(sprite, look, {fillIn("%s_0%d_%s_0{i}.png", plant.name, index, facing), {upTo(2), 0.3}});
    tryFireflies(sprite, look);
}

void fit(Sprite& sprite, const Build& target, const Floater& floater) {
    const auto isWater = [&](const Build* build) {
        return build->isRiver() || (floater.atSeaToo && sea.contains(build->getItem()));
    };
    if (!firstOf(itemsUnder(target), isWater)) return;
    const Look look = Look::of(target.getItem(), target.getTurn()).within(floater.items);
    // Fixes the flip to the mirroring the sprite already has, so dressing does not change it.
    wear(sprite, look, {floater.frames, {upTo(2), floater.delay}, {}, sprite.mirrored ? Flip::always : Flip::never});
}

void fitRice(Sprite& sprite, const Build& target) {
    constexpr Loop swaying{{1, 2, 3, 2}, 0.5};
    const std::vector<const Build*> under = itemsUnder(target);
    const auto lookOn = [&](const Build* host) { return Look::of(target.getItem(), host->getTurn()).within(rice); };
    // Searches from the item put down last. A paddy is preferred even if a river was put down
    // after it.
    if (const Build* paddy = firstOf(under | std::views::reverse, isPaddy)) {
        const int variant = paddyVariants[paddy->getNum() - paddyFields.first];
        // The fourth paddy item has variant 3. Unturned it uses picture 3, and turned it uses
        // picture 1, which must then not be mirrored as well.
        const bool redrawn = variant == lopsidedPaddy && paddy->getTurn();
        const std::string frames =
            fillIn("mat_rice_0{k}_paddyfield_0%d_0{i}.png", redrawn ? lopsidedPaddyTurned : variant);
        wear(sprite, lookOn(paddy), {frames, swaying, {}, redrawn ? Flip::never : Flip::turned});
    } else if (const Build* river = firstOf(under | std::views::reverse, isRiver)) {
        wear(sprite, lookOn(river), {fillIn("mat_rice_0{k}_river_0%d_{f}_0{i}.png", riverIndexOf(*river)), swaying});
    }
}

}  // namespace

// The mouth and the curve came later, and are the last two shapes.
int riverIndexOf(const Build& river) {
    // Relies on consecutive item numbers within each group. Of the nine shapes seven are older, so
    // riverMouth gives 0 + 7 + 1 = 8.
    constexpr int older = riverPool.number - straightRiver.number + 1;
    const int number = river.getNum();
    return number <= riverPool.number ? number - straightRiver.number + 1 : number - riverMouth.number + older + 1;
}

void fitToWater(Sprite& sprite, Build& target) {
    const Item item = target.getItem();
    for (const SteppingStone& stone : stones)
        if (stone.item.contains(item)) fit(sprite, target, stone);
    for (const WaterPlant& plant : waterPlants)
        if (plant.item.contains(item)) fit(sprite, target, plant);
    for (const Floater& floater : floaters)
        if (floater.items.contains(item)) fit(sprite, target, floater);
    // Rice stays out of the tables because it has two kinds of host, each with its own frames.
    if (rice.contains(item)) fitRice(sprite, target);
}
