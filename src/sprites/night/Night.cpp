/*
 * Gives the map its night pictures for buildings, bare ground and rivers. Buildings go through
 * giveNightLook, which looks up their rows. Bare ground is swapped between a day and a night frame
 * by its number, so the same call also brings the day back. Rivers are stripped and dressed
 * afresh, and get a dark copy on top unless their light is on.
 */
#include "sprites/night/Night.h"

#include "sprites/night/NightLook.h"
#include "sprites/night/NightOverlay.h"
#include "sprites/scenery/Water.h"
#include "town/BuildsByIndex.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"

using namespace engine;

namespace {

// Bare ground that is not darkened, by the number of its design (map/tables/AreaLooks.cpp).
struct LitTile {
    // Compared with the kind that nightTile is given.
    int kind;
    std::string_view day, night;
};

// A kind that is missing here, and is not the wet beach sand either, keeps the picture it has.
constexpr LitTile litTiles[] = {
    {12, "mat_tile_12_l.png", "mat_tile_12_l_ef.png"},
    {21, "mat_tile_a11_l.png", "mat_tile_a11_l_EF.png"},
    {40, "mat_tile_40_l.png", "mat_tile_40_l_ef.png"},
};

}  // namespace

void nightBuild(Sprite* sprite, int type, int num, bool turn, const Action& running) {
    giveNightLook(*sprite, Look::of({type, num}, turn), Night::dark, running);
}

// Works in both directions: by day it sets the day's frame again, so it can be called after each
// change of the mode.
void nightTile(Sprite* sprite, int kind) {
    GameManager& game = GameManager::get();
    if (kind == items::wetBeachSand.number)
        sprite->setFrame(game.nightMode ? "mat_beach_sand_02_ef.png" : "mat_beach_sand_02.png");
    for (const LitTile& tile : litTiles) {
        if (tile.kind != kind) continue;
        // Drops what was laid on the tile, which would otherwise stay on top of the new frame.
        sprite->clear();
        sprite->setFrame(game.nightMode ? tile.night : tile.day);
    }
}

void setBuildSpriteWithLight(Sprite* sprite, int index) {
    GameManager& game = GameManager::get();
    // The index is held against the size of the pile before it is used to look up a build. By day,
    // past the end or for anything but a river, the sprite stays untouched.
    if (!game.nightMode || index >= game.getBuildPileSize() || !isRiverBuild(index)) return;
    const Build& river = game.buildAt(index);
    Look look = Look::of(river.getItem(), river.getTurn());
    // Tells the river pieces apart for the {k} in the pattern below.
    look.serial = riverIndexOf(river);
    // The old picture and motion must go before the new ones are put on.
    strip(*sprite);
    // The lit frames are used for each river, with its light on or off. The action is kept so that
    // the dark copy can run it too and change frames along with the water.
    const Action flow = dress(*sprite, look, {"mat_river_0{k}_{f}_0{i}_ef_0{i}.png", {upTo(2), 0.3}});
    if (!river.isLightOn()) addNightOverlay(*sprite, flow);
}
