/*
 * Dresses an ornament for the item it lies on. fitToHost finds the ornament's table and its host,
 * lets fitFor choose a row, and only then touches the sprite, so every early return leaves it
 * unchanged.
 */
#include "sprites/scenery/Ornaments.h"

#include "sprites/night/NightLook.h"
#include "town/Stack.h"

using namespace engine;

namespace {

const Fit* fitFor(const Ornament& ornament, Item host, const Look& look) {
    // The chance comes last, so it is rolled only for a row that otherwise fits; a failed roll
    // tries the next row.
    const auto fit = std::ranges::find_if(ornament.fits, [&](const Fit& each) {
        return each.hosts.contains(host) && each.base.appliesTo(look) && happens(each.base.chance);
    });
    return fit == ornament.fits.end() ? nullptr : &*fit;
}

}  // namespace

int fitToHost(Sprite& sprite, const Build& target, std::span<const Build> below) {
    const auto ornament =
        std::ranges::find_if(ornaments, [&](const Ornament& each) { return each.items.contains(target.getItem()); });
    const Build* host = ornament == ornaments.end() ? nullptr : hostOf(target, below);
    if (!host) return SceneryCode::none;
    Look look = Look::of(host->getItem(), host->getTurn());
    // Must precede fitFor, whose conditions may ask for the ornament; facing and design stay the
    // host's.
    look.item = target.getItem();
    const Fit* fit = fitFor(*ornament, host->getItem(), look);
    if (!fit) return SceneryCode::none;

    look = look.within(ornament->items);
    strip(sprite);
    if (sprite.opacity == 0) sprite.opacity = 255;  // its host may have grown a wall for it
    darken(sprite, look, fit->base.night, dress(sprite, look, fit->base));
    addParts(sprite, look, fit->parts);
    return look.turned ? fit->code.turned : fit->code.unturned;
}
