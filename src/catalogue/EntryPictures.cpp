/*
 * Puts the picture of a shop, facility or material on its card at a fitting size. Each of the
 * three entry functions makes the picture and picks a scale and place, from defaults, the
 * picture's size and the tables of exceptions. put() then adds it to the card, and keepWithin()
 * shrinks and shifts it until its painted part lies inside the margins. A table row is therefore a
 * wish, and the margins have the last word.
 */
#include "catalogue/EntryPictures.h"

#include "engine/sprite/Sprite.h"
#include "kit/Celebration.h"
#include "sprites/BuildSprites.h"
#include "sprites/Look.h"
#include "sprites/night/NightOverlay.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopLevels.h"

using namespace engine;
using namespace items;

namespace {

// Zero is no scale that a picture could use, so it can mark the rows that change the place alone.
constexpr float usual = 0;                                                      // in place of a scale
constexpr Vec2 usualShopPlace{0, 10}, usualPlace{0, 30}, facilityPlace{0, 90};  // from the card's middle
constexpr int wanderingAction = 1;                                              // would carry the picture off its card

// Later rows go over earlier ones.
struct ShopFit {
    std::initializer_list<ShopId> shops;
    float scale;
    Vec2 place = usualShopPlace;
    // Compared with the shop's design level. The ghostStoryTavern has two rows: at levels 1 and 2
    // it keeps the default 0.3, and from 3 on the later row makes it 0.25.
    int fromDesign = 1;
    int area = 0;  // 0: any
};

struct ItemFit {
    ItemList items;
    float scale;
    Vec2 place = usualPlace;
};

// clang-format off
const ShopFit shopFits[] = {
    {.shops = {sportsStore, bowlingAlley, oldTavernRow}, .scale = 0.25f},
    {.shops = {dentalClinic, catClinic, mendingShop},    .scale = 0.28f},
    {.shops = {catCafe},                                 .scale = 0.23f},
    {.shops = {movieTheater},                            .scale = usual, .place = {-50, 10}},
    {.shops = {toyStore, liveMusicHall, forestInn},      .scale = usual, .place = {20, 10}},
    {.shops = {ghostStoryTavern},                        .scale = usual, .place = {-20, 0}},
    {.shops = {ghostStoryTavern},                        .scale = 0.25f, .place = {-20, 0}, .fromDesign = 3},
    {.shops = {silkTailor, tropicalBar},                 .scale = 0.23f, .fromDesign = 2},
    {.shops = {pancakeHouse},                            .scale = 0.25f, .fromDesign = 3},
    {.shops = {steamedBunShop},                          .scale = 0.23f, .fromDesign = 3},
    {.shops = {pandaCafe, reptileHouse},                 .scale = 0.28f, .fromDesign = 3},
    {.shops = {barbecueGarden},                          .scale = 0.21f, .fromDesign = 3},
    {.shops = {firstAreaShop},                           .scale = 0.28f, .place = {-20, 10}, .area = 11},
    {.shops = {firstAreaShop},                           .scale = 0.23f, .area = 13},
    {.shops = {secondAreaShop},                          .scale = 0.23f, .area = 11},
    {.shops = {secondAreaShop},                          .scale = 0.23f, .area = 12},
};

// The scales here replace the default before lowResScale() is applied. For towers the scale is
// worked out from the height instead, so a row could change no more than their place.
const ItemFit listFits[] = {
    {{sacredCamphorTree, coconutPalmTree, pumpkinGhostTree},                            0.45f},
    {{sacredCedarTree, giantFirTree, areaGifts},                                        0.3f},
    {{brickTownArch, timeBellTower, beachNeonSign, nutcrackerSoldier},                  0.4f},
    {{goldenPavilion},                                                                  0.28f, {0, 0}},
    {{festivalDanceTower},                                                              0.2f},
    {{retroDepartmentStore},                                                            0.18f},
    {{batWingArch},                                                                     usual, {-30, 30}},
    {{iceArch},                                                                         usual, {40, 30}},
    {{chocolateBench.to(heartBench), strawberryBench, sweetheartLoveSeat},              usual, {30, 30}},
    {{marshmallowBench.to(mintCandyBench), ribbonGiftBench},                            usual, {30, 30}},
    {{ruinedShop.to(boardedUpShop), christmasToyShop},                                  usual, {0, 80}},
    {{redBrickHouse.to(snowmanBrickHouse)},                                             usual, {0, 50}},
    {{coralBorder.to(seaweedBorder)},                                                   usual, {-30, 50}},
    {{longWhiteWall},                                                                   usual, {30, 50}},
    {{tiledRoofWall},                                                                   usual, {-30, 10}},
    {{coralBorderFront, starfishBorderFront, glassBorderFront, seaweedBorderFront},     usual, {30, 10}},
    {{coralBorderCorner, starfishBorderCorner, glassBorderCorner, seaweedBorderCorner}, usual, {0, 40}},
    {{coralBorderEnd, starfishBorderEnd, glassBorderEnd, seaweedBorderEnd},             usual, {0, 20}},
    {{greatBonsai},                                                                     0.3f,  {-50, 30}},
    {{lanternHouseboat},                                                                0.35f, {-60, 30}},
    {{chocolateFountain},                                                               usual, {20, 30}},
    {{catFoodStand.to(catWaterBowl)},                                                   1},
    {{tipiTent},                                                                        0.25f},
};

// Read for the scale alone, as thumbnails sit in the card's middle. The scale is copied as it
// stands, without take(), so `usual` would make the picture vanish here.
const ItemFit thumbnailFits[] = {
    {{festivalDanceTower},            0.1f},
    {{catFoodStand.to(catWaterBowl)}, 0.7f},
    {{tipiTent},                      0.15f},
};
// clang-format on

// They stand to one side of their tile, where their visitors come, but in the middle of a card.
const ItemList standingAside = {autumnTreeArch, birdFeeder, logLightArch, coralArch, catFoodStand.to(catWaterBowl)};

constexpr ItemRange towers = fiveStoryPagoda.to(stripedLighthouse), offCentre = iceSkatingRink;
constexpr float towerHeight = 300;

struct Margins {
    float below, above;
};

constexpr float sideMargin = 10;
constexpr float shopEnlargement = 1.6f;  // a shop leaves much of its frame empty
// On a card 434 high, a material may be painted from 85 up to 434 - 94 = 340, and a shop from 196
// up to 388.
constexpr Margins shopMargins{196, 46}, facilityMargins{185, 46}, materialMargins{85, 94}, thumbnailMargins{40, 44};

struct Fit {
    float scale;
    Vec2 place;

    void take(float otherScale, Vec2 otherPlace) {
        if (otherScale != usual) scale = otherScale;
        // The place is replaced even when a row names none: it then goes back to that table's
        // default, not to what an earlier row set.
        place = otherPlace;
    }
};

// How far a stretch must move to lie within another that is at least as long.
float wayInto(float start, float length, float roomStart, float roomLength) {
    // In a room from 10 to 90, a stretch of 50 that starts at 5 moves by 5, and one that starts at
    // 60 moves by -20 to end at 90. One that lies inside already gives 0.
    return std::max(std::min(start, roomStart + roomLength - length), roomStart) - start;
}

// Whatever the tables say, what is painted stays on the card and clear of its name, marks and button.
void keepWithin(Sprite& picture, const Rect& room) {
    if (!picture.picture()) return;
    // Measured anew at each call, because the bounds change with the scale; the shift below needs
    // those from after the shrinking.
    const auto painted = [&] { return picture.transform().bounds(paintedPart(picture)); };
    // The 1 keeps small pictures from being enlarged. Painted 400 by 200 in a room of 260 by 255,
    // a picture is scaled by 260 / 400 = 0.65.
    picture.setScale(picture.uniformScale() * std::min({1.f, room.w / painted().w, room.h / painted().h}));
    const Rect box = painted();
    picture.position += {wayInto(box.x, box.w, room.x, room.w), wayInto(box.y, box.h, room.y, room.h)};
}

void put(Node& card, const Ref<Sprite>& picture, Fit fit, Margins margins) {
    keepDaylight(*picture);
    // Place and scale have to be set before keepWithin(), which corrects them from where the
    // painted part then lies.
    card.add(picture, card.middle() + fit.place)->setScale(fit.scale);
    const Size size = card.size();
    keepWithin(*picture, {sideMargin, margins.below, size.w - 2 * sideMargin, size.h - margins.below - margins.above});
}

Ref<Sprite> makePicture(Item item, int variant) {
    const Ref<Sprite> picture = setBuildSpriteWithAnimation(item.type, item.number, false, -1, false, true);
    if (variant >= 0) setMenuSpSprite(picture, item.type, item.number, variant);
    picture->stop(wanderingAction);
    if (isAmong(item, standingAside)) {
        const Vec2 painted = paintedPart(*picture).middle();
        // The anchor is a fraction of the frame: a painted middle at 150 in a frame 200 wide gives
        // 0.75. The place on the card then holds for what is painted, not for the frame around it.
        picture->anchor = {painted.x / picture->size().w, painted.y / picture->size().h};
    }
    return picture;
}

Fit facilityFit(Item facility, Size picture, Size card) {
    float scale = facility == policeBox ? 0.35f : 0.5f;
    if (recyclingCenter.to(touristOffice).contains(facility))
        scale = picture.w * 0.28f > card.w ? 161.28f / picture.w : 0.28f;
    // The second limit comes after lowResScale(), so that the frame is no wider than the card in
    // the end.
    return {std::min(scale * lowResScale(), card.w / picture.w), facilityPlace};
}

Fit materialFit(Item item, Size picture, Size card) {
    // A picture 600 wide would take 300 at half size; on a card 260 wide it gets (260 - 50) / 600
    // = 0.35 instead.
    const auto narrowed = [&](float scale) { return picture.w * scale > card.w ? (card.w - 50) / picture.w : scale; };
    Fit fit{narrowed(0.5f), usualPlace};
    for (const ItemFit& row : listFits) {
        if (isAmong(item, row.items)) fit.take(row.scale, row.place);
    }
    // The shift grows with the picture: 55 at a scale of 0.5. It is taken before lowResScale()
    // goes into the scale.
    if (offCentre.contains(item)) fit.place.x = 110 * fit.scale;
    // A tower 600 high gets 300 / 600 = 0.5. Dividing by the picture's own height already allows
    // for its resolution, so lowResScale() is left out.
    fit.scale = towers.contains(item) ? towerHeight / picture.h : fit.scale * lowResScale();
    // Narrowed a second time, because the tables and lowResScale() have changed the scale since
    // the first.
    if (isLowRes()) fit.scale = narrowed(fit.scale);
    return fit;
}

}  // namespace

void addShopPicture(Node& card, int shop) {
    GameManager& game = GameManager::get();
    const int design = getShopDesignLv(shop, -1);
    Fit fit{0.3f, usualShopPlace};
    for (const ShopFit& row : shopFits) {
        const bool applies = isIn(shop, row.shops) && design >= row.fromDesign;
        // An area row counts in its own area alone: firstAreaShop gets 0.28 in area 11, 0.23 in
        // area 13 and the default 0.3 elsewhere.
        if (applies && (row.area == 0 || row.area == game.nowArea)) fit.take(row.scale, row.place);
    }
    const Ref<Sprite> picture = setBuildSpriteWithAnimation(BuildType::shop, shop, true);
    // Makes the place that of the picture's foot. On a card 434 high the usual one is 217 + 10 =
    // 227, above the lower margin of 196.
    picture->anchor = {0.5f, 0};
    put(card, picture, {fit.scale * shopEnlargement * lowResScale(), fit.place}, shopMargins);
}

void addListPicture(Node& card, Item item, int variant) {
    const Ref<Sprite> picture = makePicture(item, variant);
    if (item.type == BuildType::facility) {
        put(card, picture, facilityFit(item, picture->size(), card.size()), facilityMargins);
    } else {
        put(card, picture, materialFit(item, picture->size(), card.size()), materialMargins);
    }
}

void addThumbnailPicture(Node& card, Item item) {
    const Ref<Sprite> picture = makePicture(item, -1);
    const Size size = picture->size() * lowResScale();
    // The size already contains lowResScale(), so the limits hold for the final picture. At 400 by
    // 300 on a card of 160 by 200, the choice is between 0.5, 140 / 400 = 0.35 and 160 / 300 =
    // 0.53, and 0.35 wins.
    float scale = std::min({0.5f, (card.size().w - 20) / size.w, (card.size().h - 40) / size.h});
    for (const ItemFit& row : thumbnailFits) {
        if (isAmong(item, row.items)) scale = row.scale;
    }
    put(card, picture, {scale * lowResScale(), {}}, thumbnailMargins);
}
