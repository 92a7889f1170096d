/*
 * Records how an item is to be shown and turns that into picture names. Look::of takes the game's
 * present state once, so later changes in the game do not reach a Look already made.
 */
#include "sprites/Look.h"

#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/ShopLevels.h"

namespace {

constexpr float lowResUnit = 0.7f;

}  // namespace

Look Look::of(Item item, bool turned, int design) {
    const GameManager& game = GameManager::get();
    if (design < 0) design = item.type == BuildType::shop ? getShopDesignLv(item.number, -1) : 1;
    return {item, turned, game.nightMode, design, 1, isLowRes() ? lowResUnit : 1, true, game.nowArea};
}

Look Look::within(const ItemRange& range) const {
    Look look = *this;
    // Item 7 in a range that begins at 5 gets serial 3.
    look.serial = item.number - range.first + 1;
    return look;
}

bool Look::mirrors(Flip flip) const { return flip == Flip::always || flip == (turned ? Flip::turned : Flip::unturned); }

std::string Look::name(std::string_view pattern, int frame) const {
    std::string filled;
    // Each round copies the text before a brace and drops the three characters of the placeholder.
    // With serial 3, turned and frame 2, mat_river_0{k}_{f}_0{i}.png becomes
    // mat_river_03_l_02.png.
    for (size_t brace; (brace = pattern.find('{')) != pattern.npos; pattern.remove_prefix(brace + 3)) {
        filled += pattern.substr(0, brace);
        switch (pattern[brace + 1]) {
        case 'f': filled += turned ? 'l' : 'r'; break;
        case 'F': filled += turned ? 'r' : 'l'; break;
        case 'n': filled += night ? "_ef" : ""; break;
        case 'd': filled += std::to_string(design); break;
        case 'k': filled += std::to_string(serial); break;
        case 'i': filled += std::to_string(frame); break;
        case 'I': filled += (frame < 10 ? "0" : "") + std::to_string(frame); break;
        }
    }
    return filled.append(pattern);
}

float lowResScale() { return isLowRes() ? 1 / lowResUnit : 1; }
