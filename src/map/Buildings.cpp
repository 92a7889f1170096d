/*
 * Turns the area's list of builds into sprites on the map and keeps them in step with it. Flat
 * items go to the ground; each other item gets an entry with its body and perhaps a front part.
 * These entries keep the list's order, so an index is translated by counting the items before it
 * that aren't flat. Upright items take their depth from the computed order, the rest from fixed
 * layers. Changes to the list must be followed by the matching call here, or the two drift apart.
 */
#include "map/Buildings.h"

#include "engine/draw/Shade.h"
#include "map/Ground.h"
#include "map/ItemPosition.h"
#include "sprites/BuildSprites.h"
#include "sprites/animations/SpecialScenes.h"
#include "sprites/guests/GuestBook.h"
#include "sprites/night/Night.h"
#include "sprites/night/NightOverlay.h"
#include "sprites/scenery/Scenery.h"
#include "sprites/sheets/Sheets.h"
#include "town/BuildsByIndex.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/Tiles.h"

using namespace engine;
using namespace items;

namespace {

constexpr int frontPartLead = 3;
constexpr ItemRange posters = oldFilmPoster.to(oldDrinkPoster);  // they are drawn for the design of their shop
constexpr int groundLightLayer = 5;
constexpr uint8_t seeThrough = 50, seeThroughOverlay = 35;

void rollIdleAnimation(int index) {
    GameManager& game = GameManager::get();
    Build& build = game.builds[index];
    // The tile in front is one less for a turned item and one row less otherwise: from tile 25 on
    // a grid 10 wide, that is 24 or 15.
    const int tile = build.getLocation(), front = tile - (build.getTurn() ? 1 : Grid(game.nowArea).width);
    if (build.getItem() == templeBellTower && !isBlankTile(tile, front, build.getTurn())) {
        build.setRunAni(-1);
    } else {
        build.getRunAni(true);
    }
}

void fadeParts(Node& node, uint8_t opacity, uint8_t overlayOpacity) {
    for (const Ref<Node>& part : node.children()) {
        // A part at 0 is hidden on purpose. It is passed over with its children, so restoring the
        // map doesn't bring it into view.
        if (part->opacity == 0) continue;
        // The night overlay has its own full value, the tint's opacity, and would be too strong at
        // 255.
        part->opacity = part->tag == nightOverlayTag ? overlayOpacity : opacity;
        fadeParts(*part, opacity, overlayOpacity);
    }
}

// With all that hangs on it and all who ride on it, but for what is out of sight on purpose. Its own tag is its tile.
void fade(Node& node, bool transparent) {
    if (node.opacity == 0) return;
    node.opacity = transparent ? seeThrough : 255;
    fadeParts(node, node.opacity, transparent ? seeThroughOverlay : nightTint.opacity);
}

// What has a layer of its own stays in it, so the pieces of a river need no search.
bool standsUpright(const Build& build, std::span<const Build> below) {
    const Item item = build.getItem();
    const auto liesOnIt = [&](const Build& other) { return other.overlaps(build) && liesOver(item, other.getItem()); };
    if (getBuildLayerNum(item.type, item.number) < normalLayer) return false;
    // Something low counts as upright once it overlaps an item below that it lies over; it must
    // then be sorted with that item.
    return !liesLow(item) || std::ranges::any_of(below, liesOnIt);
}

void takeOffMap(const Buildings::Standing& standing) {
    standing.body->remove();
    if (standing.front.sprite) standing.front.sprite->remove();
}

}  // namespace

Buildings::Buildings(Node& mapNode, const TileLayout& layout, Ground& ground)
    : mapNode_(mapNode), layout_(layout), ground_(ground), depths_(layout.grid, {}) {
    reloadShop();
}

void Buildings::reloadShop() {
    GameManager& game = GameManager::get();
    // The old sprites leave before their sheets are given back, and the new sheets and depths must
    // be ready before the first sprite is made. Items are made in list order, since each is
    // appended to the entries.
    for (const Standing& standing : standing_) takeOffMap(standing);
    standing_.clear();
    removeAllBuildPlist();
    removePlistWithType(BuildType::shop);
    addAllBuildPlist();

    depths_ = DepthOrder(layout_.grid, game.builds);
    for (int index = 0; index < game.getBuildPileSize(); ++index) {
        rollIdleAnimation(index);
        createShop(index);
    }
}

void Buildings::addNewest(int index) {
    GameManager& game = GameManager::get();
    // An item that isn't last in the list can't simply be appended, as that would break the order
    // that the index count relies on.
    if (index + 1 < game.getBuildPileSize()) return reloadShop();  // others lie on it
    const Build& build = game.builds[index];
    addBuildPlist(build.getType(), build.getNum(), false);
    // Comes before the sprite is made, because that reads the new depths. An item of a single tile
    // leaves the others' depths as they are.
    if (build.getSize() > 1) resetAllZOrder();
    createShop(index);
}

// A flat item returns early and leaves no entry, which is why an index can't be used on the
// entries directly.
void Buildings::createShop(int index) {
    GameManager& game = GameManager::get();
    const Build& build = game.builds[index];
    if (build.isFlat()) return ground_.lay(build);

    const Ref<Sprite> body = setBuildSpriteWithAnimation(build.getType(), build.getNum(), build.getTurn());
    setBuildSpriteWithLight(body, index);
    setBuildSpriteWithSpAnimation(body, index);
    place(*body, index);
    body->tag = build.getLocation();

    const FrontPart front = splitFrontPart(*body, build, layout_);
    const bool upright = standsUpright(build, game.buildsBelow(index));
    const auto inLayer = [&](int layer) { return layerDepth(layout_.grid, layer, build.getLargeNum()); };
    // Needs the entries of earlier items: an item in a gate finds its host among those already
    // standing.
    const int depth = upright ? depthOf(build) : inLayer(getBuildLayerNum(build.getType(), build.getNum()));
    mapNode_.add(body, depth);
    // A front part on the ground goes to the light layer. Any other is drawn 3 above its body:
    // with the body at 40, it lies at 43.
    mapNode_.add(front.sprite, front.onGround ? inLayer(groundLightLayer) : depth + frontPartLead);
    standing_.push_back({build, upright, body, front});
}

void Buildings::place(Sprite& body, int index) {
    const int sceneryCode = setRiverSpAnimation(&body, index);
    // This also runs on sprites that already stand, so the scale goes back to 1 before the scenery
    // adjustment is applied again.
    body.setScale(1);
    setShopPosition(body, index, layout_);
    applySceneryAdjustment(body, sceneryCode, getBuildTurn(index));
    enterGuests(body);
}

// The others keep their depths, so nothing else moves.
void Buildings::remove(int index) {
    // Works although the item has left the list, since only the items before it are counted. The
    // index must not be that of a flat item, which would lead to the entry of the next standing
    // one.
    const auto standing = standing_.begin() + placeOf(index);
    takeOffMap(*standing);
    standing_.erase(standing);
}

const Buildings::Standing* Buildings::find(int index) const {
    const size_t place = placeOf(index);
    // The flat test is needed because the count alone yields a neighbour's place. The size test
    // covers an item that is in the list but has no sprite yet.
    return GameManager::get().builds[index].isFlat() || place >= standing_.size() ? nullptr : &standing_[place];
}

size_t Buildings::placeOf(int index) const {
    const std::vector<Build>& builds = GameManager::get().builds;
    // In a list of flat, shop, flat, shop, the item at index 3 has one standing item before it and
    // so is entry 1.
    return std::count_if(builds.begin(), builds.begin() + index, std::not_fn(&Build::isFlat));
}

// What stands on a bridge or in a gate lies between its back and its front part.
int Buildings::depthOf(const Build& build) const {
    const auto holds = [&](const Standing& other) {
        // A host must be larger, so an item never finds itself, and must cover both the first and
        // the last tile asked about.
        return other.front.sprite && !other.front.onGround && other.build.getSize() > build.getSize() &&
               other.build.covers(build.getLocation(), true) && other.build.covers(build.getLargeNum(), true);
    };
    const auto host = std::ranges::find_if(standing_, holds);
    // The guest takes its host's depth, which keeps it below the host's front part at 3 more.
    return depths_.getZOrder(host == standing_.end() ? build : host->build);
}

void Buildings::resetAllZOrder() {
    depths_ = DepthOrder(layout_.grid, GameManager::get().builds);
    for (const Standing& standing : standing_) {
        // Items in fixed layers don't depend on the computed order and keep their depth.
        if (!standing.upright) continue;
        const int depth = depthOf(standing.build);
        standing.body->setZ(depth);
        if (standing.front.sprite && !standing.front.onGround) standing.front.sprite->setZ(depth + frontPartLead);
    }
}

void Buildings::resetTileBuildPosition(int tile) {
    GameManager& game = GameManager::get();
    for (int index = 0; index < game.getBuildPileSize(); ++index) {
        const Standing* standing = getBuildLocation(index) == tile ? find(index) : nullptr;
        if (standing) place(*standing->body, index);
    }
}

void Buildings::refreshShop(int number) {
    GameManager& game = GameManager::get();
    for (int index = 0; index < game.getBuildPileSize(); ++index) {
        const Standing* standing =
            game.builds[index].getItem() == Item{BuildType::shop, number} ? find(index) : nullptr;
        if (standing) setShopSpriteWithAnimation(standing->body, number, getBuildTurn(index));
        // Posters are placed again whichever shop has changed; there is no test of which shop they
        // hang on.
        if (posters.contains(game.builds[index].getItem()) && find(index)) place(*find(index)->body, index);
    }
}

void Buildings::setTransparent(bool on) {
    for (const Standing& standing : standing_) {
        // What merely lies on the ground keeps its opacity, but a front part fades even when its
        // body doesn't.
        if (standing.upright) fade(*standing.body, on);
        if (standing.front.sprite) fade(*standing.front.sprite, on);
    }
    for (const Ref<Node>& node : mapNode_.children())
        if (node->tag == riderTag) fade(*node, on);
}
