#include "map/Ground.h"

#include "map/ItemPosition.h"
#include "map/tables/AreaLooks.h"
#include "sprites/night/NightOverlay.h"
#include "town/GameManager.h"

using namespace engine;

Ground::Ground(Node& mapNode, const TileLayout& layout) : grid_(layout.grid) {
    for (int tile = 0; tile < grid_.tileCount(); ++tile) {
        Sprite* sprite = mapNode.add(make<Sprite>(), layout.centre(tile), grid_.tileCount() - tile);
        sprite->setScale(lowResScale());
        sprite->visible = !grid_.isDisabled(tile);
        tileSprites_.push_back(sprite);
    }
    checkNight();
}

void Ground::lay(const Build& flatItem) {
    Sprite& sprite = *tileSprites_[flatItem.getLocation()];
    GameManager::get().setGroundSpriteWithAnimation(&sprite, flatItem.getType(), flatItem.getNum(), flatItem.getTurn());
    sprite.tag = 0;
}

void Ground::strip(int tile) {
    GameManager& game = GameManager::get();
    const GroundDesign& design = groundDesignOf(grid_, tile);
    Sprite& sprite = *tileSprites_[tile];
    sprite.stopAll();
    sprite.clear();
    sprite.mirrored = false;
    sprite.tag = design.number;
    sprite.setFrame(design.frame);
    if (game.nightMode) addNightOverlay(sprite);
    game.nightTile(&sprite, design.number);
}

void Ground::checkNight() {
    for (int tile = 0; tile < grid_.tileCount(); ++tile) strip(tile);
}
