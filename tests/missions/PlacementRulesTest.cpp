/*
 * A table, placements.tsv, says which missions open or advance when one item is put down, and
 * these tests play it row by row. A row is parsed into a scene; the fixture builds the scene, sets
 * the mission counters to known values, places the item and collects the names of the counters
 * that moved. That set must match the row, and scenes that lack one condition must not reach its
 * goal. The table is then combined with a long play-through to find town missions that nothing
 * opens or completes. Separate tests cover what the table has no column for: exact tiles, town
 * level and moved items.
 */
#include <gmock/gmock.h>

#include <fstream>
#include <map>
#include <set>
#include <sstream>

#include "missions/Draws.h"
#include "missions/MissionsFixture.h"
#include "missions/PlacementRule.h"
#include "missions/TownMissions.h"
#include "support/engine/TestsFolder.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/Prices.h"
#include "town/Tutorials.h"
#include "town/tables/MissionTables.h"

using namespace BuildType;
using namespace items;
using engine::fillIn;
using testing::Contains;
using testing::Not;

namespace {

// A run or a row of items of several types would mean others than it names.
template <Item first, Item last>
concept compilesAsRun = requires {
    typename std::bool_constant<(first.to(last), true)>;
};
template <Item... items>
concept compilesAsRow = requires {
    typename std::bool_constant<(rules::Items{items...}, true)>;
};
// An expression that is not constant cannot be a template argument, so a mixed run or row makes
// the concept false instead of stopping the build. That is what lets the refused half of each pair
// be tested at all.
static_assert(compilesAsRun<riverSpring, riverPool> && !compilesAsRun<fishMarket, greenLawn>);
static_assert(compilesAsRow<redPoppies, bluePansies> && !compilesAsRow<roseGardenArch, climbingRoses>);

using Changes = std::set<std::string>;

// Everything that a placement can depend on. In `standing` a tile of -1 means that the place does
// not matter, and shops missing from `shopLevels` are set to level 1.
struct Scene {
    int area;
    Item placed;
    Layout standing;
    int event = SeasonEventId::none;
    std::map<int, int> shopLevels;
    int townLv = 0;
    int tile = -1;  // where `placed` goes; -1 is the middle of the area
};

// A lone "-" stands for an empty list. Leading white space is skipped before each part, so "a, b"
// gives "a" and "b". With a tab as separator this also swallows a second tab in a row, so an empty
// cell would shift the columns after it; that is why empty cells need the "-".
std::vector<std::string> split(const std::string& text, char separator) {
    std::vector<std::string> parts;
    std::istringstream stream(text == "-" ? "" : text);
    for (std::string part; std::getline(stream >> std::ws, part, separator);) parts.push_back(part);
    return parts;
}

// The position of the word is the type number, so the list must keep the order of the build types:
// "nature 5" becomes type 3, number 5. An unknown word is not reported but gives 6, one past the
// last type.
Item itemNamed(const std::string& type, const std::string& number) {
    const std::vector<std::string> types = {"shop", "facility", "ground", "nature", "property", "object"};
    return {int(std::ranges::find(types, type) - types.begin()), std::stoi(number)};
}

// Tiles are numbered row by row. On a grid 10 wide and 12 long this is 6 * 10 + 5 - 1 = 64.
int middleOf(int area) {
    const Grid grid(area);
    return grid.height / 2 * grid.width + grid.width / 2 - 1;
}

// What has to lie under an item for it to be put down at all.
Layout basesOf(Item item, int area) {
    const int tile = middleOf(area);
    if (isOnlyRiverMaterial(item.type, item.number)) {
        Layout river;
        // The water covers three by three tiles with the target as its first corner. Cell 5, for
        // example, lies one row on and two along, at tile + width + 2.
        for (int cell = 0; cell < 9; ++cell)
            river.push_back({straightRiver, tile + cell / 3 * Grid(area).width + cell % 3});
        return river;
    }
    if (isAmong(item, {snowCover, pumpkinTreeOrnaments.to(batTreeOrnaments), pearlTreeOrnaments}))
        return {{roundLeafTree, tile}};
    if (isAmong(item, {oldFilmPoster.to(oldDrinkPoster), paperTalisman})) return {{concreteBlockWall, tile}};
    if (item == firTreeBirdhouse) return {{giantFirTree, tile}};
    return {};
}

// One line of placements.tsv.
struct Line {
    std::string text;
    // Both sets are expected when the scene is played in full, but near misses are checked against
    // `goal` alone. Changes that also come about with less belong in `also`.
    Changes goal, also;
    bool onlyThere;
    Scene scene;

    // The seven cells are the goal, area, event, placed item, standing items, shop levels and side
    // effects. They are read by index without a check, so a row has to fill them all, with "-"
    // where a list or the event is empty.
    explicit Line(const std::string& line) : text(line) {
        const auto cells = split(line, '\t');
        for (const auto& change : split(cells[0], ',')) goal.insert(change);
        for (const auto& change : split(cells[6], ',')) also.insert(change);
        onlyThere = cells[1].starts_with("only");
        // Taking the last word lets "only 8" and "8" both give area 8.
        scene.area = std::stoi(split(cells[1], ' ').back());
        if (cells[2] != "-") scene.event = std::stoi(cells[2]);
        const auto placed = split(cells[3], ' ');
        scene.placed = itemNamed(placed[0], placed[1]);
        for (const auto& pile : split(cells[4], ',')) {
            // A pile is a type and a number with an optional count in front: "3 nature 5" puts
            // three copies into the scene, "nature 5" one.
            const auto words = split(pile, ' ');
            const Item item = itemNamed(words.end()[-2], words.back());
            scene.standing.insert(scene.standing.end(), words.size() == 3 ? std::stoi(words[0]) : 1, {item, -1});
        }
        for (const auto& level : split(cells[5], ',')) {
            // Parsing stops at the "@", so "9@500" yields shop 9 from the whole text and level 500
            // from the second part.
            scene.shopLevels[std::stoi(level)] = std::stoi(split(level, '@')[1]);
        }
    }

    // The scene with one item less, with one shop a level lower, or somewhere else.
    std::vector<Scene> nearMisses() const {
        std::vector<Scene> misses;
        for (size_t i = 0; i < scene.standing.size(); ++i) {
            // Taking away any one of several equal items gives the same scene, so three copies
            // yield one miss. This compares neighbours only and relies on equal items being listed
            // together.
            if (i > 0 && scene.standing[i].item == scene.standing[i - 1].item) continue;
            // The reference points into `misses` and is valid only until the next scene is added,
            // so the item is removed at once.
            auto& fewer = misses.emplace_back(scene).standing;
            fewer.erase(fewer.begin() + i);
        }
        // What a first copy does, a second does not.
        for (const auto& [id, level] : scene.shopLevels)
            misses.emplace_back(scene).shopLevels[id] = level == 0 ? 1 : level - 1;
        // Any other area will do: a row bound to area 8 is replayed in 9, the others in 8.
        if (onlyThere) misses.emplace_back(scene).area = scene.area == 8 ? 9 : 8;
        return misses;
    }
};

// A file that cannot be opened gives an empty list and no error here; the count of played rows in
// the test below catches it.
std::vector<Line> readLines() {
    std::vector<Line> lines;
    std::ifstream file(testFile("missions/placements.tsv"));
    for (std::string line; std::getline(file, line);) {
        if (!line.starts_with('#')) lines.emplace_back(line);
    }
    return lines;
}

class PlacementRules : public MissionsFixture {
protected:
    // Played twice: with all missions closed, to see which open, and with all open, to see which advance.
    Changes play(const Scene& scene) {
        // The names from the closed run begin with "open ", so the two sets can be merged without
        // one hiding the other.
        Changes changes = playFrom(scene, false);
        changes.merge(playFrom(scene, true));
        return changes;
    }

private:
    // One number that a placement may move. `family` points into the missions of the running game,
    // and `closed` and `open` are the values it is set to before each of the two runs.
    struct Counter {
        std::string name;
        RememberedNumbers* family;
        int id;
        int closed, open;
    };

    std::vector<Counter> counters() {
        Missions& all = game().missions;
        std::vector<Counter> list;
        const auto add = [&](std::string_view name, RememberedNumbers& family, size_t count, int closed, int open) {
            for (int id = 0; id < int(count); ++id) list.push_back({fillIn(name, id), &family, id, closed, open});
        };
        add("mission %d", all.regular, MISSION_MAX.size(), -1, 0);
        add("daily %d", all.daily, DAILY_MISSION_REWARD.size() * DAILY_MISSION_REWARD[0].size(), 4, 1);
        // The daily rewards are a table of rows and columns, and the ids run through it as one
        // sequence, hence the product.
        add("season %d", all.season, SEASON_MISSION_REWARD.size(), -1, 1);
        add("order %d", all.shop, SHOP_MISSION_DATA.size(), -1, 3);
        add("hidden %d", all.hidden, HIDE_MISSION_DATA.size(), -1, 0);
        // It is opened by the town's own counting.
        std::erase_if(list, [](const Counter& each) { return each.name == "hidden 36"; });
        // Row 0 is included and `areaTotal` is itself a row. The name holds row and id, so "town
        // 0.19" is mission 19 of row 0.
        for (int row = 0; row <= areaTotal; ++row) {
            for (int id = 0; id < TOWN_MISSION_BONUS[row].size(); ++id) {
                list.push_back({fillIn("town %d.%d", row, id), &all.town[row], id, 0, 2});
            }
        }
        return list;
    }

    // Scenes follow one another in the same game, so whatever an earlier one could have left
    // behind is overwritten here: shop levels, the old area's layout, event and town level.
    void setUp(const Scene& scene) {
        // With a tile of its own, the scene has to say itself what lies under the item; bases are
        // added for the middle only.
        Layout layout = scene.tile < 0 ? basesOf(scene.placed, scene.area) : Layout{};
        // Three rows before the middle, so 64 - 30 = 34 on the grid 10 wide and 12 long. Items may
        // share this tile because the layout is saved and loaded, not built piece by piece.
        const int outOfTheWay = middleOf(scene.area) - 3 * Grid(scene.area).width;
        for (const BuildRecord& each : scene.standing)
            layout.push_back({each.item, each.tile < 0 ? outOfTheWay : each.tile});

        // Shops that the scene does not name get 1 and not 0, since at 0 the placed shop would
        // count as a first copy.
        for (const int id : allShopIds)
            saveShopLevel(id, scene.shopLevels.contains(id) ? scene.shopLevels.at(id) : 1, scene.area);
        shops().reloadData();
        // This has to come before `nowArea` changes, as it empties the area that is being left.
        saveLayout(game().nowArea, {});
        game().nowArea = scene.area;
        game().eventId = scene.event;
        game().progress.townLv = scene.townLv;
        game().missions.dailyDay = 22;
        saveLayout(scene.area, layout);
        game().reloadStage();
    }

    Changes playFrom(const Scene& scene, bool open) {
        setUp(scene);
        const std::vector<Counter> all = counters();
        // The counters are set after the scene is loaded, so that anything the loading itself
        // moves is not taken for an effect of the placement.
        for (const Counter& counter : all) counter.family->set(counter.id, open ? counter.open : counter.closed);

        EXPECT_TRUE(place(scene.placed, scene.tile < 0 ? middleOf(scene.area) : scene.tile));

        Changes changes;
        for (const Counter& counter : all) {
            const int change = (*counter.family)[counter.id] - (open ? counter.open : counter.closed);
            // The size of the step matters for open missions alone. One that goes from 0 to 2 is
            // reported as "twice"; a closed one only has to leave its starting value.
            if (change != 0)
                changes.insert((open ? "" : "open ") + counter.name + (open && change > 1 ? " twice" : ""));
        }
        return changes;
    }
};

class EachPlacementLine : public PlacementRules, public testing::WithParamInterface<const char*> {};

TEST_P(EachPlacementLine, ChangesExactlyItsMissionsAndNotWithLess) {
    int played = 0;
    for (const Line& line : readLines()) {
        // The goal is the first cell, so the start of the row tells its kind. A row that begins
        // with a word missing from the values below would not be played.
        if (!line.text.starts_with(GetParam())) continue;
        SCOPED_TRACE(line.text);
        ++played;
        Changes expected = line.goal;
        expected.insert(line.also.begin(), line.also.end());
        EXPECT_EQ(play(line.scene), expected);
        // The goal is a sorted set, so the one checked is the first by alphabet, not necessarily
        // the first written in the row.
        for (const Scene& miss : line.nearMisses()) EXPECT_THAT(play(miss), Not(Contains(*line.goal.begin())));
    }
    // Without this a word that matches no row would pass with nothing tested.
    EXPECT_GT(played, 0);
}

INSTANTIATE_TEST_SUITE_P(Goals, EachPlacementLine,
                         testing::Values("mission", "hidden", "open", "town", "order", "daily", "season"),
                         [](const auto& info) { return info.param; });

TEST_F(PlacementRules, SomeAskWhereThingsStand) {
    constexpr int here = 50, there = 20, halloween = 22, christmas = 23;
    const Item rice = goldenRicePlants, river = straightRiver, store = pennyCandyStore, poster = oldFilmPoster,
               fence = oldPlankFence;
    const Item charm = paperTalisman, gate = redToriiGate, wall = concreteBlockWall;
    const Item snow = snowCover, house = redBrickHouse, otherHouse = snowmanBrickHouse;
    // The cases differ from their neighbours in little, to show which detail decides. Hidden 52
    // wants the poster on the store itself, tile 50, and another poster already up elsewhere;
    // hidden 59 is not content with two houses of the same kind.
    const struct {
        const char* change;
        bool happens;
        Item placed;
        Layout standing;
        int event = SeasonEventId::none;
    } cases[] = {
        {"mission 110", true, rice, {{river, here}, {openPaddyField, here}}},
        {"mission 110", false, rice, {{river, here}, {openPaddyField, there}}},
        {"hidden 52", true, poster, {{store, here}, {fence, there}, {poster, there}}},
        {"hidden 52", true, poster, {{store, here}, {store, there}, {oldDrinkPoster, there}}},
        {"hidden 52", false, poster, {{store, here}, {fence, there}}},
        {"hidden 52", false, poster, {{fence, here}, {store, there}, {poster, there}}},
        {"hidden 56", true, charm, {{gate, here}, {wall, there}, {charm, there}}, halloween},
        {"hidden 56", false, charm, {{gate, here}, {wall, there}}, halloween},
        {"hidden 59", true, snow, {{house, here}, {otherHouse, there}, {snow, there}}, christmas},
        {"hidden 59", false, snow, {{house, here}, {house, there}, {snow, there}}, christmas},
    };
    for (const auto& each : cases) {
        // The item goes to tile 50, so whatever stands on `here` is directly under it.
        const Changes changes = play({9, each.placed, each.standing, each.event, {{9, 500}}, 0, here});
        EXPECT_EQ(changes.contains(each.change), each.happens) << "case " << &each - cases;
    }
}

// The table has no column for the town level, so both sides of the limit are played here.
TEST_F(PlacementRules, TwoMissionsLeadOnToTheIslandFromLevelSeven) {
    EXPECT_THAT(play({.area = 5, .placed = redMailbox, .townLv = 7}), Contains("open town 0.19"));
    EXPECT_THAT(play({.area = 5, .placed = redMailbox, .townLv = 6}), Not(Contains("open town 0.19")));
    EXPECT_THAT(play({.area = 5, .placed = fishingBoat, .townLv = 7}), Contains("open town 5.8"));
    EXPECT_THAT(play({.area = 5, .placed = fishingBoat, .townLv = 6}), Not(Contains("open town 5.8")));
}

TEST_F(PlacementRules, AMovedItemCompletesMissionsButNeitherCountsNorOpens) {
    saveShopLevel(secondAreaShop.number, 1);
    saveLayout(firstArea, {{{shop, secondAreaShop.number}, 9}, {littleShrine, 30}});
    restart();

    move(9, 12);
    EXPECT_EQ(game().missions.regular[2], 0);
    EXPECT_EQ(getTownStatus(4, 1, false), TownMissionStatus::locked);

    // Both tiles are 30: picking an item up and putting it back where it stood is enough.
    move(30, 30);
    EXPECT_EQ(getTownStatus(0, 16, false), TownMissionStatus::completeUnseen);
}

// Area 5 is narrower than it is long, so the tile below is not a side's length away.
TEST_F(PlacementRules, BadNeighboursArePartedByMovingOneAway) {
    const int laundryTile = 22, below = laundryTile + Grid(5).width;
    startInEmpty(5);
    ASSERT_TRUE(place(dryCleaner, laundryTile));
    ASSERT_TRUE(place(charcoalGrillBar, below));
    EXPECT_EQ(getTownStatus(0, 26, false), TownMissionStatus::openUnseen);

    // From the tile below, the grill goes to the tile beside the laundry, which is still next to
    // it. The last move leaves one tile free between them, and that completes the mission.
    move(below, laundryTile + 1);
    EXPECT_EQ(getTownStatus(0, 26, false), TownMissionStatus::openUnseen);

    move(laundryTile + 1, laundryTile + 2);
    EXPECT_EQ(getTownStatus(0, 26, false), TownMissionStatus::completeUnseen);
}

class TownMissionSources : public MissionsFixture {
protected:
    // Everything but the placements of the table that bears on town missions.
    void playThrough() {
        // Money, gold and tickets come first, since the purchases and draws that follow are paid
        // from them.
        giveMoney("1000000000000");
        game().addGold(10'000);
        game().addTicket(10'000);
        game().buyShop(4, shop);
        game().cancelBuilding();
        for (const int index : {5, 6}) canBuyLockedMaterial(nature, index, true);
        endTutor(TutorialId::pearlIsland);
        // An area lasts two levels, so the next one is entered on even levels. Both shops of the
        // area on show are built and raised at each level, before the town moves on.
        for (int level = 1; level <= maxTownLevel; ++level) {
            game().townLvup();
            game().unlockAreaLimit();
            if (level % 2 == 0) {
                game().nextTown();
                startInEmpty(areaOpenedAs(game().progress.openAreaCount));
                isFirstEnter(game().nowArea);
            }
            buildOut({firstAreaShop.number, secondAreaShop.number}, 1);
        }
        buildOut({0, 2, 3, 5, 7, 9, 10, 12, 13, 1004}, 6);  // enough to unlock the next shop
        while (canGacha()) gacha();
    }

    void buildOut(std::initializer_list<int> ids, int copies) {
        for (const int id : ids) {
            for (int copy = 0; copy < copies; ++copy) placeAnywhere({shop, id});
            raiseShop(id, 500);
        }
    }

    // The missions that are below that status and that no line of the table names with that word.
    std::vector<std::string> unreached(int status, const std::string& word) {
        // `merge` moves the names out of each line, which is why the lines are not const. Only
        // goals count as named, not side effects.
        Changes placed;
        for (Line& line : readLines()) placed.merge(line.goal);
        std::vector<std::string> left;
        for (int row = 0; row <= areaTotal; ++row) {
            for (int id = 0; id < TOWN_MISSION_BONUS[row].size(); ++id) {
                const std::string name = fillIn("%s %d.%d", word, row, id);
                // The comparison relies on the status values growing from locked through open to
                // complete.
                if (getTownStatus(row, id, false) < status && !placed.contains(name)) left.push_back(name);
            }
        }
        return left;
    }
};

// What is left over has tests of its own in this file.
TEST_F(TownMissionSources, SomethingOpensEachMission) {
    playThrough();
    // These three depend on the town level or on bad neighbours, neither of which a row can
    // express.
    EXPECT_THAT(unreached(TownMissionStatus::openUnseen, "open town"),
                testing::IsSubsetOf({"open town 0.19", "open town 0.26", "open town 5.8"}));
}

TEST_F(TownMissionSources, SomethingCompletesEachMission) {
    // All are opened beforehand, so that a mission which nothing opens is not reported again as
    // one that nothing completes.
    for (int row = 0; row <= areaTotal; ++row) {
        for (int id = 0; id < TOWN_MISSION_BONUS[row].size(); ++id) townAdd(row, id, true);
    }
    playThrough();
    // The exact match is meant: 0.26 is completed by moving an item away, which neither the
    // play-through nor a row does.
    EXPECT_THAT(unreached(TownMissionStatus::completeUnseen, "town"), testing::ElementsAre("town 0.26"));
}

}  // namespace
