/*
 * Carries out the steps shared by the map tests, mostly by turning tiles and button names into
 * commands for the driver. Each command ends with a short wait where the map or a menu needs time
 * to settle.
 */
#include "map/MapFixture.h"

#include "driver/Builder.h"
#include "driver/Finder.h"
#include "engine/core/Format.h"

using namespace engine;

void MapFixture::enterTown(std::string_view options) {
    launchTown(options);
    play("wait 0.5");
}

void MapFixture::clearArea() {
    game().resetStage(-1);
    layer().changeArea();
}

// A failed ASSERT leaves only this method, so the test itself runs on.
void MapFixture::put(Item item, int tile, bool turned) {
    ASSERT_TRUE(placeItem(item, tile, turned)) << item.type << ':' << item.number << " on " << tile;
    layer().resetPeople();
}

// The leading blank lets points be joined straight onto a command, as dragTile does with two.
std::string MapFixture::at(int tile) {
    const Vec2 point = map().tileToPos(tile);
    return fillIn(" %.1f %.1f", point.x, point.y);
}

void MapFixture::tapTile(int tile) { play("tap" + at(tile) + "; wait 0.4"); }

void MapFixture::dragTile(int from, int to) { play("drag" + at(from) + at(to) + " 0.2"); }

void MapFixture::press(const std::string& button) { play("tap " + button + "; wait 0.4"); }

void MapFixture::pressLocked(const std::string& button) {
    const Vec2 place = visibleNodes(button).at(0)->worldBounds().middle();
    play(fillIn("tap %.1f %.1f; wait 0.4", place.x, place.y));
}

// The tap has to come first, for it chooses the tile that the purchase then uses.
void MapFixture::choose(Item item, int tile) {
    tapTile(tile);
    game().buyShop(item.number, item.type);
    play("step");
}

std::vector<int> MapFixture::tilesOf(Item item) {
    std::vector<int> tiles;
    for (const Build& build : game().builds) {
        if (build.getItem() == item) tiles.push_back(build.getLocation());
    }
    return tiles;
}
