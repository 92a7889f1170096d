/*
 * Holds one sprite for each tile, stored so that the tile number is the index. strip gives a tile
 * its bare look and lay puts a flat item's look over it; the constructor strips them all through
 * checkNight. flash only adds passing children and a balloon, and leaves the tiles' own pictures
 * alone.
 */
#include "map/Ground.h"

#include "engine/action/Actions.h"
#include "engine/sprite/Clip.h"
#include "engine/sprite/Shapes.h"
#include "kit/Dialogs.h"
#include "kit/HudArea.h"
#include "map/ItemPosition.h"
#include "map/tables/AreaLooks.h"
#include "sprites/BuildSprites.h"
#include "sprites/night/Night.h"
#include "sprites/night/NightOverlay.h"
#include "town/GameManager.h"

using namespace engine;

Ground::Ground(Node& parent, const TileLayout& layout) : grid_(layout.grid) {
    for (int tile = 0; tile < grid_.tileCount(); ++tile) {
        // Lower tile numbers get a higher z, so they are drawn over the tiles behind them.
        Sprite* sprite = parent.add(make<Sprite>(), layout.centre(tile), grid_.tileCount() - tile);
        sprite->setScale(lowResScale());
        // Disabled tiles are hidden but still stored, or the index would no longer match the tile
        // number.
        sprite->visible = !grid_.isDisabled(tile);
        tileSprites_.push_back(sprite);
    }
    checkNight();
}

void Ground::lay(const Build& flatItem) {
    Sprite& sprite = *tileSprites_[flatItem.getLocation()];
    setGroundSpriteWithAnimation(&sprite, flatItem.getType(), flatItem.getNum(), flatItem.getTurn());
    sprite.tag = 0;
}

void Ground::strip(int tile) {
    GameManager& game = GameManager::get();
    const GroundDesign& design = groundDesignOf(grid_, tile);
    Sprite& sprite = *tileSprites_[tile];
    // An animation started by lay would otherwise go on replacing the frame set below.
    sprite.stopAll();
    sprite.clear();
    sprite.mirrored = false;
    sprite.tag = design.number;
    sprite.setFrame(design.frame);
    if (game.nightMode) addNightOverlay(sprite);
    nightTile(&sprite, design.number);
}

void Ground::checkNight() {
    for (int tile = 0; tile < grid_.tileCount(); ++tile) strip(tile);
}

void Ground::flash(Node& overlay, float guideScale) {
    constexpr int blinks = 5;
    constexpr uint8_t brightest = 178;
    for (const Ref<Sprite>& tile : tileSprites_) {
        const Ref<Sprite> shape = make<Sprite>(tile->picture());
        shape->position = tile->middle();
        Clip* clip = tile->add(make<Clip>(shape, 0.05f));
        Node* light = clip->add(Shapes::rectangle({{}, tile->size()}, white));
        light->opacity = brightest;
        light->run(repeat(blinks, sequence(fadeTo(0.5, brightest), fadeTo(0.5, 0))));
        // A blink takes two halves of 0.5 s, so the number of blinks is also the time in seconds.
        clip->run(sequence(wait(blinks), removeSelf()));
    }
    Sprite* guide = overlay.add(Sprite::frame(inLanguage("peral_guide.png")), tileSprites_.back()->position);
    guide->anchor.y = 0;
    guide->setScale(guideScale);
    const float lowestOfHeader = overlay.toLocal({0, hudArea().top() - headerHeight}).y;
    // The anchor is at the balloon's foot, so its height is taken off to keep the top below the
    // header: with the header's edge at 900 and a height of 200, the foot goes no higher than 700.
    guide->position.y = std::min(guide->position.y, lowestOfHeader - guide->bounds().h);
    bob(*guide, {0, 10}, 0.5);
    // 4.5 s and a fade of 0.5 s end together with the blinking.
    guide->run(sequence(wait(blinks - 0.5), fadeOut(0.5), removeSelf()));
}
