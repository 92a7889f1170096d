/*
 * Prepares an empty first area and gives tests sprites and the names of loaded sheets. `prepare`
 * notes the sheets that are there once the main ones are loaded, and `loadedSheets` reports only
 * what came later.
 */
#include "support/SpriteFixture.h"

#include <filesystem>

#include "app/SceneSheets.h"
#include "engine/core/Format.h"
#include "engine/sprite/Pictures.h"
#include "sprites/BuildSprites.h"
#include "sprites/night/NightOverlay.h"
#include "sprites/sheets/Sheets.h"

using namespace engine;

SpriteFixture::SpriteFixture() { prepare(); }

void SpriteFixture::prepare() {
    startInEmpty(firstArea);
    loadSheetsOfNewShopLooks();
    loadMainSheets();
    permanentSheets_ = Pictures::get().sheets();
}

void SpriteFixture::useSmallPictures() {
    // Set before the restart, so the new run starts with it; the sheets are then loaded and noted
    // afresh.
    device.facts.memory = 1849;
    restart();
    prepare();
}

void SpriteFixture::setDesign(int shop, int design) {
    // Area shops are saved by area and counted from the first one: in area 3 that is
    // `shop_3_0_design`.
    const std::string key = isAreaShop(shop) ? fillIn("shop_%d_%d_design", game().nowArea, shop - firstAreaShop.number)
                                             : fillIn("shop_%d_design", shop);
    services->data.saveData(key, design);
}

Sprite* SpriteFixture::show(Item item, bool turned) {
    addBuildPlist(item.type, item.number, false);
    return scene().add(setBuildSpriteWithAnimation(item.type, item.number, turned), {568, 320});
}

std::vector<Node*> SpriteFixture::overlaysOf(const Node& node) {
    std::vector<Node*> overlays;
    for (Node* child : node.children())
        if (child->tag == nightOverlayTag) overlays.push_back(child);
    return overlays;
}

std::vector<std::string> SpriteFixture::loadedSheets() const {
    std::vector<std::string> names;
    // The binary search needs `permanentSheets_` in sorted order, as `sheets()` gave it.
    for (const std::string& path : Pictures::get().sheets())
        if (!std::ranges::binary_search(permanentSheets_, path)) names.push_back(std::filesystem::path(path).stem());
    return names;
}
