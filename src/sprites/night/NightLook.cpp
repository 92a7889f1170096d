/*
 * Decides how an item looks at night. giveNightLook picks a table by the item's type and searches
 * it for a row. If there is one, light replaces the picture and parts by those of the row; if not,
 * darken lays a dark copy over the item. darken also serves light for the base of a row, and it is
 * the place where items that shine by themselves are spared. addSouls is separate and sets lights
 * round a grave.
 */
#include "sprites/night/NightLook.h"

#include "sprites/night/NightOverlay.h"
#include "town/ItemNames.h"

using namespace engine;

namespace {

using namespace items;

// clang-format off
// Items that shine by themselves.
constexpr ItemList NIGHT_LIGHT = {
    stoneGardenPond, decoratedChristmasTree,
    goldenPavilion, candyCaneFence.to(iceCrystalFence), roundCandle.to(waterLilyCandle), glowingPaperLantern,
    starStreetLight, illuminationTunnel, rabbitGoddessStatue, christmasPresentPile, glowingReindeer,
    snowFatherStatue.to(snowCatStatue), dimSumSteamers,
};

struct Soul {
    std::string_view frames;
    Vec2 at;
};

constexpr std::string_view blue1 = "mat_tomb_ef_bluesoul_01_0{i}.png", fire1 = "mat_tomb_firesoul_01_0{i}.png",
                           blue2 = "mat_tomb_ef_bluesoul_02_0{i}.png", fire2 = "mat_tomb_firesoul_02_0{i}.png";
// Eleven souls in two sets of pictures, blue and fire mixed. Their places are multiplied by the
// unit: at a unit of 2, {40, 290} would become {80, 580}.
constexpr Soul souls[] = {
    {blue1, {40, 290}},  {fire1, {80, 290}}, {blue1, {170, 340}}, {fire1, {250, 215}}, {blue1, {280, 110}},
    {fire1, {380, 170}},
    {blue2, {120, 330}}, {fire2, {120, 90}}, {blue2, {289, 305}}, {fire2, {350, 280}}, {fire2, {230, 380}},
};
// clang-format on

// Their overlay is a little larger, so that no bright seam shows between two of them.
constexpr ItemList seamlessGround = {snowyGround, freshSnowGround, icySnowGround.to(sledTrackGround)};
// A copy 500 units wide becomes 501 wide, enough to cover the seam.
constexpr float seamlessScale = 1.002f;

// The place in this array is the item's type counted from BuildType::ground, so the order must
// follow that of the types. It holds addresses, which is why it can be constexpr although the rows
// are defined in other files.
constexpr std::array NIGHT_EFFECT_DATA{&groundNightRows, &natureNightRows, &propertyNightRows, &objectNightRows};

// A base without a frame leaves the day's picture and motion as they are, and then just the copy
// and the parts are renewed. That is how the rows with `darkened` work.
void light(Sprite& sprite, const Look& look, const AnimationRow& row) {
    sprite.clear();
    if (!row.base.frame.empty()) {
        Part base = row.base;
        // Changed in a copy, since the row is shared by all items of its kind. A mirrored item
        // whose row says never gets always, and so keeps its side.
        if (base.flip == Flip::never && sprite.mirrored) base.flip = Flip::always;
        // Otherwise the day's motion would go on setting its own frames over the night picture.
        sprite.stopAll();
        dress(sprite, look, base);
    }
    // The dark copy comes before the parts, so that none of them lies between it and its host. The
    // parts also stay bright that way, above the copy.
    darken(sprite, look, row.base.night);
    addParts(sprite, look, row.parts);
}

}  // namespace

void giveNightLook(Sprite& item, const Look& look, Night night, const Action& running) {
    // The type must pass this test before it is used as an index on the next line, which has no
    // bounds check of its own.
    if (!look.night || night == Night::lit || !isMaterialType(look.item.type)) return;
    const AnimationRow* row = rowFor(look, *NIGHT_EFFECT_DATA[look.item.type - BuildType::ground]);
    if (!row) return darken(item, look, night, running);
    // Within the row's range the item gets its own number, so one row can serve several pictures.
    light(item, look.within(row->items), *row);
}

// Items in NIGHT_LIGHT are spared here and not in giveNightLook, so that they can still have a
// row. The rabbit statue, for one, is in the list and has its own picture in ObjectLights.cpp.
void darken(Sprite& sprite, const Look& look, Night night, const Action& running) {
    if (!look.night || night == Night::lit || !isMaterialType(look.item.type) || isAmong(look.item, NIGHT_LIGHT))
        return;
    // Only a night of dark hands the action on. With another value that gets this far, the copy
    // holds still.
    Sprite* overlay = addNightOverlay(sprite, night == Night::dark ? running : Action());
    if (isAmong(look.item, seamlessGround)) overlay->setScale(seamlessScale);
}

void addSouls(Sprite& grave, const Look& look, std::string_view ghost, float unit) {
    // The look is shared with the caller, so the unit is changed in a copy.
    Look placed = look;
    placed.unit = unit;
    const auto add = [&](const Soul& soul) {
        const Place at = point(soul.at.x, soul.at.y, Flip::turned);
        // Night::lit is the value at which darken returns at once, so the souls keep their glow.
        addPart(grave, placed, {soul.frames, {upTo(2), 0.5}, Night::lit, Flip::turned, at});
    };
    // The ghost's picture comes from the caller, but its place is fixed and is multiplied by the
    // unit like the others.
    add({ghost, {315, 200}});
    std::ranges::for_each(souls, add);
}
