/*
 * Checks on random towns that whatever stands nearer gets the higher depth, and that depths do not
 * hang on the order of building. The builder draws houses and walls from a seed, so a failing town
 * can be made again from the seed printed with it. A slow pairwise rule, written apart from the
 * class under test, says which of two builds must lie in front, and the depths are held against
 * it. The last test takes one wall away and expects the others to keep their order.
 */
#include "map/DepthOrder.h"

#include <gtest/gtest.h>

#include <random>

#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/tables/CatalogueTables.h"

using namespace items;

namespace {

constexpr int area = 4;
const Grid grid(area);

// Towns of large items that keep apart, and of walls that run into them and each other.
class Builder {
public:
    explicit Builder(uint32_t seed) : chance_(seed) {}

    std::vector<Build> build(int houses, int walls) {
        std::vector<Build> builds;
        for (int i = 0; i < houses; ++i) {
            // A house that overlaps an earlier one is dropped rather than moved, so the town may
            // hold fewer than were asked for.
            const Build house = somewhere(LARGE_ITEMS[below(int(LARGE_ITEMS.size()))].item);
            const auto isInTheWay = [&](const Build& other) { return other.overlaps(house); };
            const bool isLarge = house.getSize() > 1;  // some are in one area alone
            if (isLarge && !liesLow(house.getItem()) && std::ranges::none_of(builds, isInTheWay))
                builds.push_back(house);
        }
        for (int i = 0; i < walls; ++i) builds.push_back(somewhere(longWhiteWall));
        return builds;
    }

    void shuffle(std::vector<Build>& builds) { std::ranges::shuffle(builds, chance_); }
    int below(int n) { return int(chance_() % n); }

private:
    Build somewhere(Item item) {
        Build build(area, item.type, item.number, 0);
        build.face(below(2));
        build.setStartLocation(below(grid.tileCount()));
        return build;
    }

    std::mt19937 chance_;
};

std::vector<Build> onePersonOnEachTile() {
    std::vector<Build> people;
    for (int tile = 0; tile < grid.tileCount(); ++tile) people.emplace_back(area, BuildType::shop, 0, tile);
    return people;
}

bool isWall(const Build& build) { return build.getItem() == longWhiteWall; }

// Some tile of the first lies before one of the second along a row, a column or both. What is inside a house does not
// count, for nobody sees it.
bool isNearer(const Build& a, const Build& b, const std::vector<Build>& town) {
    // One tile of a is enough if neither its column nor its row is beyond that of b's last tile.
    // On a grid 8 wide with 27 as the last tile (column 3, row 3), tile 18 (2, 2) counts, but tile
    // 20 (4, 2) does not.
    const int farthest = b.getLargeNum(), width = grid.width;
    if (a.overlaps(b)) return false;
    for (int cell = 0; cell < a.getSize(); ++cell) {
        const int tile = a.getTileNum(cell);
        const auto holdsIt = [&](const Build& house) { return !isWall(house) && house.covers(tile, true); };
        if (tile % width > farthest % width || tile / width > farthest / width) continue;
        if (!isWall(a) || std::ranges::none_of(town, holdsIt)) return true;
    }
    return false;
}

void expectNothingBeforeWhatIsNearer(const std::vector<Build>& town) {
    constexpr int room = 10;  // for front parts and for people on buildings
    const DepthOrder depths(grid, town);
    const std::vector<Build> people = onePersonOnEachTile();
    const auto isOnSomething = [&](const Build& person) {
        return std::ranges::any_of(town, [&](const Build& build) { return build.overlaps(person); });
    };
    std::vector<Build> all = people;
    all.insert(all.end(), town.begin(), town.end());
    for (const Build& a : all) {
        for (const Build& b : all) {
            // isNearer is false for builds that overlap, so a person on a building needs this case
            // of its own: there the person must be the higher.
            const bool onIt = a.getSize() == 1 && b.getSize() > 1 && a.overlaps(b);
            // No large build is asked to lie over a person who stands on something, since that
            // person may have been raised above it.
            const bool maybeInsteadOnAWall = a.getSize() > 1 && b.getSize() == 1 && isOnSomething(b);
            if (!onIt && (maybeInsteadOnAWall || !isNearer(a, b, town))) continue;
            ASSERT_GT(depths.getZOrder(a), depths.getZOrder(b) + room)
                << a.getLocation() << " over " << b.getLocation();
        }
    }
}

std::vector<int> depthsOf(const std::vector<Build>& asked, const std::vector<Build>& town) {
    const DepthOrder depths(grid, town);
    std::vector<int> answers;
    for (const Build& build : asked) answers.push_back(depths.getZOrder(build));
    return answers;
}

TEST(DepthOrder, NothingIsDrawnOverWhatStandsNearerWhicheverWasBuiltFirst) {
    const char* more = std::getenv("DEPTH_TOWNS");
    const int towns = more ? std::atoi(more) : 200;
    // An ASSERT in the helper only leaves the helper, so the loop itself has to look for the
    // failure.
    for (int seed = 0; seed < towns && !testing::Test::HasFatalFailure(); ++seed) {
        SCOPED_TRACE(seed);
        Builder builder(seed);
        const std::vector<Build> town = builder.build(builder.below(30), builder.below(12));
        expectNothingBeforeWhatIsNearer(town);
        std::vector<Build> builtOtherwise = town;
        builder.shuffle(builtOtherwise);
        EXPECT_EQ(depthsOf(town, builtOtherwise), depthsOf(town, town));
    }
}

// Whichever is lifted, those that cross elsewhere stay as they were.
TEST(DepthOrder, WallsKeepTheirOrderWhileOneIsInHand) {
    for (int seed = 0; seed < 200; ++seed) {
        const std::vector<Build> town = Builder(seed).build(0, 10), others(town.begin() + 1, town.end());
        const std::vector<int> before = depthsOf(others, town), after = depthsOf(others, others);
        for (size_t a = 0; a < others.size(); ++a) {
            for (size_t b = 0; b < others.size(); ++b) {
                // Only walls that cross are bound to an order. For a wall and itself both
                // comparisons are false and so agree.
                ASSERT_TRUE(!others[a].overlaps(others[b]) || (before[a] < before[b]) == (after[a] < after[b])) << seed;
            }
        }
    }
}

}  // namespace
