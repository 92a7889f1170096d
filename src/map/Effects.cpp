/*
 * Adds short-lived sprites to the overlay, to the map node or to the cursor's sprites, and gives
 * each a sequence that ends in removeSelf, so callers keep no handle. The exception is raise,
 * which animates a building's own sprites and leaves them as they were placed. showShopGain does
 * nothing when no building stands under the index, while playRaising and playShopFlash index the
 * game's list directly and need a valid one. Delays within playRaising are matched to those in
 * raise.
 */
#include "map/Effects.h"

#include <numbers>

#include "engine/action/Actions.h"
#include "engine/core/Random.h"
#include "kit/MoneyRow.h"
#include "kit/Motions.h"
#include "map/AreaMap.h"
#include "town/GameManager.h"
#include "town/Gimmicks.h"

using namespace engine;

namespace {

constexpr int gainZ = 5, effectZ = 10;
constexpr int starCount = 10;

Action dustFrames(double delay) { return numberedFrames("ef_completion_%02d.png", 1, 7, delay); }
Action confettiFrames(double delay) { return numberedFrames("confetti_%02d.png", 1, 10, delay); }

Sprite* addPuff(AreaMap& map, Vec2 middle, float scale = 1) {
    Sprite* puff = map.overlayNode->add(Sprite::frame("ef_completion_01.png"), effectZ);
    puff->anchor = {};
    puff->setScale(scale);
    // The anchor is the picture's corner, so half a tile, grown by the scale, is taken off to
    // bring a tile-sized picture over the middle.
    puff->position = middle - tileSize.middle() * scale;
    return puff;
}

Sprite* addPuffOver(AreaMap& map, const Build& build) {
    constexpr float widest = 2.5f;  // in tiles
    const Vec2 middle = (map.layout.centre(build.getLocation()) + map.layout.centre(build.getLargeNum())) / 2;
    // The scale is the mean of the two sides: 1 for a single tile, 1.5 for two by one, 2 for two
    // by two, while three by three is cut from 3 to 2.5.
    return addPuff(map, middle, std::min(float(build.getWidth() + build.getHeight()) / 2, widest));
}

void playBuildEffect(Sprite& puff, bool withConfetti, double delay) {
    puff.opacity = 0;
    const Action confetti = withConfetti ? confettiFrames(0.15) : Action{};
    puff.run(sequence(wait(delay), fadeIn(0.1), dustFrames(0.15), confetti, fadeOut(0.3), removeSelf()));
}

void playOnce(Sprite& puff, double delay, const Action& pictures) {
    puff.visible = false;
    puff.run(sequence(wait(delay), show(), pictures, fadeOut(0.2), removeSelf()));
}

void raise(Sprite& sprite) {
    // Place and scale are read before anything changes them, since the sequence must end on both.
    // Half a tile up and half transparent, the sprite drops for 0.2 s, stays hidden for 0.45 s,
    // regains full opacity unseen and then shows with a short stretch. A second call during the
    // first would take a passing place or scale for the final one.
    const Vec2 place = sprite.position;
    const float scale = sprite.uniformScale();
    sprite.opacity = 125;
    sprite.position.y += tileSize.h / 2;
    sprite.run(sequence(moveTo(0.2, place), hide(), wait(0.45), fadeIn(0), show(), scaleTo(0.1, scale + 0.2f, 1),
                        scaleTo(0.1, scale)));
}

// The stars become siblings of the flash, at its place and depth, so the flash must have its
// parent and scale already.
void createStar(const Node& flash) {
    Random& random = Random::get();
    const float scale = flash.uniformScale();
    for (int i = 0; i < starCount; ++i) {
        Sprite* star = flash.parent()->add(Sprite::frame("ef.png"), flash.position, flash.z());
        star->setScale(0);
        star->rotation = float(random.below(90));
        const float distance = scale * float(random.below(100) + 250);
        const int spread = random.below(13) + 20 + (i >= starCount / 2 ? 45 : 0);
        // The angle runs clockwise from straight up, as sine gives x and cosine y. The first star
        // flies at 33.5 to 45.5 degrees and the fifth at 141.5 to 153.5; the extra 45 puts the
        // sixth at 213.5 to 225.5. So five go right and five left, with gaps above and below.
        const double fromAbove = ((i + 0.5) * 27 + spread) * std::numbers::pi / 180;
        const Vec2 way = Vec2{std::sin(fromAbove), std::cos(fromAbove)} * distance;
        star->run(scaleTo(0.3, scale + float(random.below(10)) * 0.1f));
        // Runs beside the growth above, both for 0.3 s, so a star reaches its full size as it
        // arrives.
        star->run(sequence(moveBy(0.3, way), fadeOut(0.2), removeSelf()));
    }
}

void addFlash(Node& parent, Vec2 at, int z, bool large) {
    Sprite* flash = parent.add(Sprite::frame("ef_lv1_lv2.png"), at, z);
    flash->setScale(large ? 2 : 1);
    flash->run(sequence(rotateTo(0.8, 50), fadeOut(0.2), removeSelf()));
    createStar(*flash);
}

}  // namespace

void showShopGain(AreaMap& map, int index) {
    const GameManager& game = GameManager::get();
    const Buildings::Standing* shop = map.buildings.find(index);
    if (!shop) return;
    const Sprite& body = *shop->body;
    const Vec2 start = body.position + Vec2{0, 0.75f * body.size().h * body.uniformScale()};
    Node* popup = map.overlayNode->add(make<Node>(), start, gainZ);
    popup->run(sequence(moveBy(1.2, {0, 80}), removeSelf()));

    Node* amount = popup->add(make<Node>());
    // Dividing by the zoom cancels the view's magnification: at zoom 2 the amount is half as large
    // on the map.
    amount->setScale(map.markScale() / map.view->zoom());
    const bool hindered = getGimmickNum() >= 0;
    const MoneyRow row = MoneyRow::addTo(*amount, hindered ? decreaseStrip : moneyStrip);
    setTrillionImg(row, game.getGain(shop->build.getNum(), true), *amount,
                   {.suffix = hindered ? "_b" : "", .moneyIcon = true});
    // Labels are gone after 1 s and units after 0.91 s, both before the popup removes itself at
    // 1.2 s.
    for (Node* label : row.labels) label->run(sequence(wait(0.2), fadeOut(0.8)));
    for (Node* unit : row.units) unit->run(sequence(wait(0.2), fadeOut(0.71)));
}

void playBuildEffect(AreaMap& map, bool withConfetti, int tile, double delay) {
    playBuildEffect(*addPuff(map, map.layout.centre(tile)), withConfetti, delay);
}

void playBuildEffect(AreaMap& map, bool withConfetti, const Build& build) {
    playBuildEffect(*addPuffOver(map, build), withConfetti, 0);
}

void playRaising(AreaMap& map, int index) {
    const Build& build = GameManager::get().builds[index];
    if (const Buildings::Standing* standing = map.buildings.find(index)) {
        raise(*standing->body);
        if (standing->front.sprite) raise(*standing->front.sprite);
    }
    // The dust begins at 0.2 s, just as raise hides the sprites, and its seven pictures at 0.1 s
    // each still cover them when they show again at 0.65 s.
    playOnce(*addPuffOver(map, build), 0.2, dustFrames(0.1));
    for (float aside : {-200.f, 100.f}) {
        Sprite* confetti = addPuffOver(map, build);
        confetti->position.x += aside;
        // The puff is anchored at its corner, so enlarging it here leaves that corner in place and
        // it grows up and to the right.
        confetti->setScale(std::max(confetti->uniformScale(), 1.5f));
        playOnce(*confetti, 0.8, confettiFrames(0.1));
    }
}

void playShopFlash(AreaMap& map, int index) {
    const Build& shop = GameManager::get().builds[index];
    const bool large = shop.getSize() > 1;
    Vec2 at = map.layout.centre(shop.getLocation()) + Vec2{0, tileSize.h / 2};
    if (large) at += {shop.getTurn() ? -tileSize.w / 4 : tileSize.w / 4, tileSize.h};
    // One below the shop's own depth puts the flash, and the stars that copy its z, right behind
    // the building.
    addFlash(*map.mapNode, at, map.buildings.depths().getZOrder(shop) - 1, large);
}

void playCursorFlash(AreaMap& map, int level) {
    Sprite &target = map.cursor.target(), &item = map.cursor.item();
    const bool large = GameManager::get().getBuildingSize() > 1;
    addFlash(target, {tileSize.w / (large ? 4 : 2), tileSize.h}, 0, large);

    const Ref<Node> badge = Sprite::frame("lv.png");
    const Ref<Node> number = moneyStrip.make(std::to_string(level));
    // The badge ends where the number begins, so the two stay joined however many digits there
    // are.
    badge->anchor = {1, 0.5f};
    number->anchor = {0, 0.5f};
    const float own = 1 / item.uniformScale();  // it is as large over any item, and on either set of sheets
    for (const Ref<Node>& piece : {badge, number}) {
        item.add(piece, {(target.middle().x - 50) * own, 0.75f * item.size().h}, effectZ);
        piece->setScale(1.3f / map.view->zoom() * own);
        piece->run(sequence(moveBy(0.8, {0, 100 * own}), removeSelf()));
    }
}

void playCombineFlash(AreaMap& map) {
    const Vec2 foot{map.layout.centre(4).x, map.layout.corner(1).y};
    Sprite* flash = map.overlayNode->add(Sprite::frame("flash.png"), foot);
    flash->anchor = {0.5f, 0};
    // Scales the picture to the width of three tiles; the lower bound of 1 prevents a division by
    // zero if the picture has no width.
    flash->setScale(3 * tileSize.w / std::max(flash->size().w, 1.f));
    flash->opacity = 0;
    flash->run(sequence(fadeIn(0.2), wait(0.6), fadeOut(0.4), removeSelf()));
}
