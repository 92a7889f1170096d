// A built-up town is left to itself, and every walker is looked at once a second.
// A whole hour in every area, by day and night and in each season:
//     ALL_LONG_DAYS=1 build/game_tests --gtest_filter='*LongDay*'

#include <map>

#include "driver/Builder.h"
#include "engine/core/Format.h"
#include "map/crowd/Routing.h"
#include "people/PeopleFixture.h"
#include "people/actions/ItemScenes.h"
#include "town/FigureNames.h"
#include "town/ItemNames.h"
#include "town/Tiles.h"
#include "town/tables/PlacementTables.h"

using namespace engine;
using namespace items;
using namespace figures;

namespace {

// The limits for time spent indoors and for time on one tile. The test looks once a second, so
// they are also numbers of looks.
constexpr int longestVisit = 10, longestRest = 300;  // seconds

struct Day {
    int area, season;
    bool night;
    int minutes;
};

// Without the environment variable three short days are run; with it each area has five seasons by
// day and by night, ten days of 60 minutes.
std::vector<Day> days() {
    using namespace SeasonEventId;
    if (!std::getenv("ALL_LONG_DAYS"))
        return {{3, halloween2021, true, 10}, {4, christmas2021, false, 10}, {2, newYear2022, true, 10}};
    std::vector<Day> all;
    for (int area = 1; area <= areaTotal; ++area)
        for (const int season : {SeasonEventId::none, summer2021, halloween2021, christmas2021, newYear2022})
            for (const bool night : {false, true}) all.push_back({area, season, night, 60});
    return all;
}

class LongDay : public PeopleFixture, public testing::WithParamInterface<Day> {
protected:
    // A sea, a river and paved streets, and all sorts of items between them.
    static void layOutTown(int seed) {
        const Grid grid(game().nowArea);
        int usable = 0;
        for (int tile = 0; tile < grid.tileCount(); ++tile) {
            if (grid.isDisabled(tile) || isBuiltTile(tile)) continue;
            // Every third row and every fifth column is a street, moved along by the seed. Seed 7
            // takes the rows that leave 1 when divided by 3 and the columns that leave 2 when
            // divided by 5.
            const bool isStreet = tile / grid.width % 3 == seed % 3 || tile % grid.width % 5 == seed % 5;
            // The first ten usable tiles become one kind of water and the next six the other.
            // Streets begin with the seventeenth, so no path is laid on the water.
            if (++usable <= 16) placeItem({BuildType::nature, usable <= 10 ? 2054 : 6}, tile);
            if (usable > 16 && isStreet) placeItem(dirtPath, tile);
        }
        fillArea(seed);
        layer().changeArea();
    }

    // Tells whether a walker may be on this tile in his present state. Water is asked about before
    // the kind of item, as a swimmer is judged by the water alone. A shop suits somebody who is
    // entering it, and a door somebody in the middle of passing.
    static bool suits(const People& walker) {
        const Streets& streets = crowd().streets;
        const Build* item = streets.itemOn(walker.tile);
        if (!item) return streets.checkPeopleTile(walker.tile);
        if (walker.inWater || walker.swimmer) return streets.isWater(walker.tile, walker.swimmer);
        if (item->getType() == BuildType::shop) return walker.entersShop;
        if (item->isDoor() && walker.inDoorPassage) return true;
        return rowOf(item->getItem(), MATETIAL_BLOCK_DIRECTION) ||
               isAmong(item->getItem(), ItemList{seaWall.to(narrowConcreteQuay)});
    }

    static bool mayStayForGood(People& walker) {
        if (walker.isRooted() || ridesSlope(walker.action()) || walker.is(spoutingLittleWhale)) return true;
        if (walker.isHindrance && walker.kind <= 1) return true;  // litter
        const int tile = walker.tile;
        for (int direction = 0; direction < Direction::count; ++direction) {
            // Asking can itself send the walker off: a handled step answers a negative number but
            // changes his tile, which also proves that he can leave.
            if (getNextPoint(crowd().streets, walker, direction) >= 0 || walker.tile != tile) return false;
        }
        return true;  // hemmed in
    }
};

TEST_P(LongDay, NobodyStraysStaysIndoorsOrStandsForGoodAndNoFrameIsMissing) {
    const auto [area, season, night, minutes] = GetParam();
    game().eventId = season;
    play(fillIn("area %d; night %d", area, night));
    layOutTown(area + season + night);

    struct Seen {
        // No walker is on tile -1, so the first look counts as a move and starts the clock of his
        // rest.
        int tile = -1, since = 0, outdoorsAt = 0;
    };
    std::map<const People*, Seen> seen;
    int steps = 0;
    for (int second = 0; second < 60 * minutes; ++second) {
        live(1, {}, 0.5);
        for (People* walker : crowd().walkers) {
            if (!walker->visible || walker->onBuilding) continue;
            const auto who = [&] {
                return fillIn("%s %d on tile %d after %d s", walker->isAnimal ? "animal" : "person", walker->kind,
                              walker->tile, second);
            };
            Seen& last = seen[walker];
            if (walker->activity != People::Activity::indoors) last.outdoorsAt = second;
            // Stores the new tile and compares it with the old one in a single go.
            if (std::exchange(last.tile, walker->tile) != walker->tile) last.since = second, ++steps;
            ASSERT_LT(second - last.outdoorsAt, longestVisit) << who();
            ASSERT_TRUE(suits(*walker)) << who();
            // Asked at exactly 300 s and not at each second after, because mayStayForGood may set
            // the walker in motion. The comparison comes first and keeps the call from being made
            // at other times.
            ASSERT_TRUE(second - last.since != longestRest || mayStayForGood(*walker)) << who();
        }
    }
    EXPECT_EQ(game().eventId, season);
    // On average more than one change of tile for each walker and minute, the first sight of each
    // included.
    EXPECT_TRUE(area == pearlIsland || steps > minutes * std::ssize(seen)) << "the town hardly moves";
    for (const std::string& line : missing())
        EXPECT_TRUE(line.ends_with("_ef.jpeg")) << line;  // night views are optional
}

using RowsOfShops = PeopleFixture;

TEST_F(RowsOfShops, HaveTheirShareOfPeopleInFrontAndBehind) {
    const bool everywhere = std::getenv("ALL_LONG_DAYS");
    for (int area = 1; area <= areaTotal; ++area) {
        if (area == pearlIsland || !(everywhere || area == 6)) continue;
        play(fillIn("area %d", area));
        game().resetStage(-1);
        const Grid grid(area);
        for (int tile = 0; tile < grid.tileCount(); ++tile) {
            // Every other row and every sixth column stay street, and each other usable tile gets
            // a shop.
            const bool isStreet = tile / grid.width % 2 == 0 || tile % grid.width % 6 == 5;
            if (!isStreet && !grid.isDisabled(tile)) placeItem(ramenShop, tile);
        }
        layer().changeArea();

        // Row and column added together tell how far back a tile lies. In a grid of 8 by 8 the
        // limit is 8: tile 27 (3 + 3) is in front, tile 45 (5 + 5) behind.
        const auto isBehind = [&](int tile) {
            return tile / grid.width + tile % grid.width >= (grid.width + grid.height) / 2;
        };
        const std::vector<int>& streets = crowd().streets.freeTiles();
        double behind = 0, seen = 0;
        const int looks = everywhere ? 240 : 80;
        for (int look = 0; look < looks; ++look) {
            live(15, {}, 0.5);
            for (const People* walker : crowd().walkers) {
                // The first half of the looks lets the crowd spread out from where it was set;
                // with 80 looks of 15 s that is 10 minutes. The shares are counted in the second
                // half.
                if (look < looks / 2 || walker->tile < 0) continue;
                behind += isBehind(walker->tile), ++seen;
            }
        }
        EXPECT_NEAR(behind / seen, double(std::ranges::count_if(streets, isBehind)) / streets.size(), 0.1) << area;
    }
}

// The name of a test may hold letters, digits and underscores, hence the words for day and night
// and no spaces.
INSTANTIATE_TEST_SUITE_P(Towns, LongDay, testing::ValuesIn(days()), [](const auto& info) {
    return fillIn("area%d_season%d_%s", info.param.area, info.param.season, info.param.night ? "night" : "day");
});

}  // namespace
