// Shops and facilities have night pictures of their own; nearly everything else wears a dark copy of itself.
#include "engine/action/Actions.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "sprites/Part.h"
#include "sprites/night/NightOverlay.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

using namespace itemWords;

// clang-format off
// Items that shine by themselves.
constexpr ItemList NIGHT_LIGHT = {
    nature(2003), nature(2008),
    property(2000), property(2016, 2017), property(2027, 2028), property(2108), property(2119), property(2126),
    object(101), object(2008), object(2010), object(2017, 2019), object(2042),
};
// clang-format on

// Their overlay is a little larger, so that no bright seam shows between two of them.
constexpr ItemList seamlessGround = {ground(2005), ground(2048), ground(2058, 2060)};
constexpr float seamlessScale = 1.002f;

constexpr ItemRange snowFigures = object(2017, 2019);
constexpr std::string_view snowFigureFrames[] = {"mat_fa_snow_{f}_ef_0{i}.png", "mat_ma_snow_{f}_ef_0{i}.png",
                                                 "mat_mk_snow_{f}_ef_0{i}.png"};
constexpr ItemRange rabbitStatue = object(101);

// Base tiles that are not darkened, by kind.
struct LitTile {
    int kind;
    std::string_view day, night;
};

constexpr LitTile litTiles[] = {
    {12, "mat_tile_12_l.png", "mat_tile_12_l_ef.png"},
    {21, "mat_tile_a11_l.png", "mat_tile_a11_l_EF.png"},
};
constexpr int neverDarkTile = 40, beachTile = 2037;

void lightSnowFigure(Sprite& sprite, const Look& look) {
    sprite.stopAll();
    dress(sprite, look, {snowFigureFrames[look.item.number - snowFigures.first], {upTo(2), 1}});
}

void lightRabbitStatue(Sprite& sprite, const Look& look) {
    constexpr std::string_view resting = "mat_usagikannon_01_ef_{f}.png";
    const Action glitter = framesOf(look, "mat_usagikannon_01_ef_0{i}_{f}.png", upTo(6), 0.3);
    sprite.stopAll();
    dress(sprite, look, {resting}, forever(sequence(glitter, framesOf(look, resting, {1}, 0.3), wait(3))));
}

// Nature 6 to 12 are the pieces 1 to 7, nature 24 and 25 the last two.
int riverPieceOf(int number) { return number <= 12 ? number - 5 : number - 16; }

}  // namespace

void GameManager::setNight() {
    nightMode = !nightMode;
    DataManager::get().saveData(saveKey::night, nightMode);
    if (nightMode) missionAdd(86, -1, 1);
}

void GameManager::nightBuild(Sprite* sprite, int type, int num, bool turn, const Action& running) {
    if (!nightMode || !isMaterialType(type)) return;
    const Item item{type, num};
    if (snowFigures.contains(item)) lightSnowFigure(*sprite, Look::of(item, turn));
    if (rabbitStatue.contains(item)) lightRabbitStatue(*sprite, Look::of(item, turn));
    if (isAmong(item, NIGHT_LIGHT)) return;

    Sprite* overlay = addNightOverlay(*sprite, running);
    if (isAmong(item, seamlessGround)) overlay->setScale(seamlessScale);
}

void GameManager::nightTile(Sprite* sprite, int kind) {
    if (kind == neverDarkTile) sprite->clear();
    if (kind == beachTile) sprite->setFrame(nightMode ? "mat_beach_sand_02_ef.png" : "mat_beach_sand_02.png");
    for (const LitTile& tile : litTiles) {
        if (tile.kind != kind) continue;
        sprite->clear();
        sprite->setFrame(nightMode ? tile.night : tile.day);
    }
}

void GameManager::setBuildSpriteWithLight(Sprite* sprite, int index) {
    if (!nightMode || index >= getBuildPileSize() || !isRiverBuild(index)) return;
    const Build& river = buildAt(index);
    Look look = Look::of(river.getItem(), river.getTurn());
    look.serial = riverPieceOf(river.getNum());
    sprite->stopAll();
    sprite->clear();
    const Action flow = dress(*sprite, look, {"mat_river_0{k}_{f}_0{i}_ef_0{i}.png", {upTo(2), 0.3}});
    if (!river.isLightOn()) addNightOverlay(*sprite, flow);
}
