/*
 * Puts together the show around a prize: turning rays, confetti, the picture, a get mark, a name
 * plate and the catalogue's tags. Pictures are placed by what is really painted: paintedPart
 * measures it, addMapPicture scales and centres by it, and paintedBounds gives the result in the
 * parent's space. addPrize then hangs the other pieces on those bounds, so the picture has to come
 * first.
 */
#include "kit/Celebration.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "kit/Dialogs.h"
#include "kit/Fittings.h"
#include "kit/Motions.h"
#include "sprites/BuildSprites.h"
#include "sprites/Look.h"
#include "sprites/night/NightOverlay.h"
#include "sprites/sheets/Sheets.h"
#include "town/Catalogue.h"
#include "town/ItemTraits.h"
#include "town/tables/CatalogueTables.h"

using namespace engine;

namespace {

std::string tabTag(int tab) {
    constexpr const char* names[] = {"ground", "nature", "public_property", "object"};
    // The tab is counted from BuildType::ground and must be one of the four named above, since
    // nothing checks the index.
    return inLanguage(fillIn("tag_category_%s.png", names[tab - BuildType::ground]));
}

std::string categoryTag(int tab, int category) {
    constexpr const char* names[] = {"ground", "nature", "public", "object"};
    // In the object tab, categories 4 and 5 take pictures 6 and 5. Elsewhere the picture is the
    // category plus one, so category 0 takes 01.
    const bool swapped = tab == BuildType::object && category >= 4;
    return inLanguage(
        fillIn("tag_%s_sub_0%d.png", names[tab - BuildType::ground], swapped ? 10 - category : category + 1));
}

Rect around(const Rect& a, const Rect& b) {
    const float x = std::min(a.x, b.x), y = std::min(a.y, b.y);
    return {x, y, std::max(a.right(), b.right()) - x, std::max(a.top(), b.top()) - y};
}

// Grounds are painted without an outline, to join on the map. Alone on a panel, a pale one would be lost.
void addRim(Sprite& ground) {
    // The rim is the same picture in one colour, a tenth larger, a little lower and behind the
    // ground. Being a child sprite, it counts in paintedPart, so the fitted box has room for it
    // too.
    Sprite* rim = ground.add(make<Sprite>(ground.picture()), ground.middle() - Vec2{0, ground.size().h / 30}, -1);
    rim->setScale(1.1f);
    rim->color = hex("a88460");
}

}  // namespace

Sprite* addRays(Node& parent, Vec2 at) {
    Sprite* rays = parent.add(Sprite::frame("ef_lv1_lv2.png"), at, prizeZ);
    rays->run(forever(rotateBy(5, 360)));
    return rays;
}

void addConfetti(Node& parent, Vec2 at, double delay, bool loop) {
    constexpr Vec2 groups[] = {{-600, -100}, {0, 0}, {600, -100}};
    constexpr Vec2 pieces[] = {{0, 150}, {-1, 100}, {1, 100}, {0.5f, 0}, {-0.5f, 0}};  // x in widths of a piece
    const Action once = numberedFrames("confetti_%02d.png", 1, 10, 0.08);
    // A single burst removes its sprites by itself; a looping one stays until its parent goes or
    // clears it.
    const Action burst = loop ? forever(once) : sequence(once, removeSelf());
    for (const Vec2 group : groups) {
        for (const Vec2 piece : pieces) {
            Sprite* sprite = parent.add(Sprite::frame("confetti_01.png"), prizeZ);
            sprite->position = at + group + Vec2{piece.x * sprite->size().w, piece.y};
            // Hidden until the delay is over, or the first frame of the confetti would stand still
            // on the screen meanwhile.
            sprite->visible = false;
            sprite->run(sequence(wait(delay), show(), burst));
        }
    }
}

Sprite* addGetMark(Node& parent, Vec2 at) {
    Sprite* mark = parent.add(Sprite::frame(inLanguage("get.png")), at, prizeZ);
    mark->setScale(0.5f);
    keepRising(*mark, 40, 0.5);
    return mark;
}

Sprite* addNamePlate(Node& parent, Vec2 at, std::string_view name) {
    constexpr float margins = 44;
    Sprite* plate = parent.add(Sprite::file("missing_plist/name_base.png"), at, prizeZ);
    const Node* label = parent.add(makeText(name, 22), at, prizeZ);
    // A label 300 wide on a plate 200 wide gives 344 / 200 = 1.72; a short name leaves the plate
    // at its own width. The label is the plate's sibling, not its child, so its letters are not
    // stretched with it.
    plate->scale.x = std::max(1.f, (label->size().w + margins) / plate->size().w);
    return plate;
}

void addCategoryTags(Node& parent, Vec2 at, Item item) {
    const ChangedType* changed = rowOf(item, CHANGE_TYPE);
    // A row in CHANGE_TYPE overrides the item's own type, because the catalogue may list it under
    // another tab.
    const int tab = changed ? changed->menuType : item.type;
    if (!isMaterialType(tab)) return;
    // The anchors at the right and left edges let the two tags grow away from each other, with a
    // gap of 20 between them however long they are.
    parent.add(Sprite::frame(tabTag(tab)), at - Vec2{10, 0}, prizeZ)->anchor.x = 1;
    parent.add(Sprite::frame(categoryTag(tab, categoryOn(tab, item))), at + Vec2{10, 0}, prizeZ)->anchor.x = 0;
}

Rect paintedPart(const Sprite& sprite) {
    Rect painted = sprite.picture() ? sprite.picture()->drawn : Rect{};
    for (const Ref<Node>& child : sprite.children()) {
        const auto* part = dynamic_cast<Sprite*>(child.get());
        // Skipping a part skips all that stands on it as well, even visible sprites.
        if (!part || !part->picture() || !part->visible || part->opacity == 0) continue;
        const Rect box = part->transform().bounds(paintedPart(*part));
        // The first painted box replaces an empty one. Joining them would stretch the result to
        // the origin, where nothing is painted.
        if (box.w > 0) painted = painted.w > 0 ? around(painted, box) : box;
    }
    return painted;
}

Sprite* addMapPicture(Node& parent, const Ref<Sprite>& picture, const PictureBox& box) {
    keepDaylight(*picture);
    const Rect painted = paintedPart(*picture);
    float scale = box.scale * lowResScale();
    // The limits can only shrink: for a painted part of 800 by 200, a scale of 0.75 and limits of
    // 560 by 300, the width allows 0.7 and the height 1.5, so 0.7 is used.
    if (box.most.w > 0) scale = std::min(scale, box.most.w / painted.w);
    if (box.most.h > 0) scale = std::min(scale, box.most.h / painted.h);
    picture->setScale(scale);
    // This puts the middle of the painted part on the sprite's position, which paintedBounds
    // relies on. A picture with nothing painted keeps its anchor.
    if (painted.w > 0)
        picture->anchor = {painted.middle().x / picture->size().w, painted.middle().y / picture->size().h};
    return parent.add(picture, box.at, prizeZ);
}

Rect paintedBounds(const Sprite& picture) {
    const Rect painted = paintedPart(picture);
    const Size size{painted.w * picture.scale.x, painted.h * picture.scale.y};
    return {picture.position - size.middle(), size};
}

Ref<Sprite> makeItemPicture(Item item, bool turned) {
    addBuildPlist(item.type, item.number, false);  // the map may have dropped them since the lease
    const Ref<Sprite> picture = setBuildSpriteWithAnimation(item.type, item.number, turned);
    if (item.type == BuildType::ground) addRim(*picture);
    return picture;
}

Sprite* addItemPicture(Node& parent, Item item, const PictureBox& box) {
    return addMapPicture(parent, makeItemPicture(item, box.turned), box);
}

Sprite* addPrize(Node& parent, Item item) {
    addRays(parent);
    Sprite* picture = addItemPicture(parent, item, {.at = {0, 30}, .scale = 0.75f, .most = {560, 300}});
    // If the picture is painted 200 high after scaling, it reaches from -70 to 130 around y 30.
    // The mark then stands at 150, the plate at -120 and the tags at -175.
    const Rect box = paintedBounds(*picture);
    addGetMark(parent, {0, box.top() + 20});
    const Node* plate = addNamePlate(parent, {0, box.y - 50}, getBuildName(item.type, item.number));
    addCategoryTags(parent, plate->position - Vec2{0, 55}, item);
    return picture;
}

void showMaterialFlashEffet(Node& parent, Item item) {
    addConfetti(parent);
    addPrize(parent, item);
}
