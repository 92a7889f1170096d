/*
 * Draws the room and hands taps on the book, the records, a gift or the piggy bank to the
 * callbacks in Exits. The town's progress, read once in init(), picks the background, the place of
 * the piggy bank and the gifts. Night overlay and furniture are children of the background, so
 * they keep their places on it whatever the screen's size. Buttons that depend on the language
 * start without pictures and get them from showLanguage(), which can be called again after a
 * change.
 */
#include "ui/room/RoomPicture.h"

#include "engine/action/Actions.h"
#include "engine/sprite/Pictures.h"
#include "engine/sprite/Shapes.h"
#include "kit/Dialogs.h"
#include "kit/SingleClickButton.h"
#include "missions/Books.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "sprites/Look.h"
#include "town/GameManager.h"
#include "town/PiggyBank.h"
#include "ui/room/Gifts.h"

using namespace engine;

namespace {

// Places count from the corner of this middle part of the picture; the rest is wall for wide screens.
constexpr Size furnished{1136, 852};
constexpr int areasOfGrownRoom = 12;

constexpr float giftScale = 0.2f;
constexpr double blinkSeconds = 0.15;

// `at` counts in the furniture's coordinates. The two sparkle offsets are in the unscaled gift
// picture, and addGift() multiplies them by giftScale.
struct GiftPlace {
    Vec2 at;
    int z;
    Vec2 sparkle, toSecondSparkle;  // in the gift's own picture
};

// clang-format off
constexpr GiftPlace giftPlaces[giftCount] = {
    {{305, 490}, 0, {175, 380}, {200, -30}},
    {{712, 590}, 0, {170, 380}, {150, -30}},
    {{185, 415}, 1, {165, 512}, {200, -30}},
    {{441, 590}, 1, {100, 360}, {200,  60}},
    {{506, 590}, 0, {230, 450}, {200,  60}},
    {{260, 470}, 0, {110, 550}, {200, -30}},
    {{381, 590}, 2, {  0, 260}, {200,  60}},
    {{590, 330}, 0, { 50, 350}, {350, -30}},
    {{500, 330}, 0, {220, 350}, {150, -30}},
    {{550, 270}, 0, { 65, 230}, {300, -30}},
    {{260, 320}, 0, {400, 300}, {700, 200}},
    {{640, 280}, 0, {100, 300}, {200, 120}},
};
// clang-format on

void addSparkle(Node& parent, Vec2 at, double delay) {
    Sprite* sparkle = parent.add(Sprite::frame("ef_01.png"), at);
    sparkle->setScale(0.5f);
    sparkle->run(sequence(wait(delay), forever(frames({"ef_01.png", "ef_02.png"}, blinkSeconds))));
}

// A wider screen sees the wall again, mirrored.
void goOnAside(Sprite& room) {
    // One less than the width, so that each copy overlaps the room by one unit and leaves no seam.
    const float width = room.size().w - 1;
    for (const float away : {-width, width})
        room.add(make<Sprite>(room.picture()), room.middle() + Vec2{away, 0})->mirrored = true;
}

// A higher one sees more of the striped wall and of the floor, which repeats its last two rows of planks.
void goOnAboveAndBelow(Sprite& room) {
    const auto [width, height] = room.size();
    // The room is centred, so half of the missing height lies above it and half below.
    const float gap = (Game::SCREEN_SIZE.h - height) / 2;
    const Rect wall{0, height - 4, width, 4}, planks{0, 8, width, 100};
    const auto add = [&](const Rect& part, float y) {
        Sprite* strip = room.add(make<Sprite>(room.picture()->part(part)), {width / 2, y});
        strip->anchor.y = 0;
        return strip;
    };
    // The top 4 units of the wall are stretched over the whole gap: a gap of 100 gives a scale of
    // 25.
    add(wall, height)->scale.y = gap / wall.h;
    // Strips are laid downwards until the gap is covered. With a gap of 150 they start at -92 and
    // -192, and the loop ends as top reaches -192. The first one also covers the lowest 8 units of
    // the picture.
    for (float top = planks.y; top > -gap; top -= planks.h) add(planks, top - planks.h);
}

// Opacity does not pass to children.
void fadeTree(Node& node, bool show, double seconds) {
    constexpr int fadeTag = 1;
    // The tag replaces a fade that still runs, and leaves other actions alone, such as the
    // blinking of sparkles and pig.
    node.stop(fadeTag);
    // A fade-in starts from nothing; a fade-out goes on from the present opacity, so leaving early
    // makes no jump.
    if (show) node.opacity = 0;
    node.run(fadeTo(seconds, show ? 255 : 0), fadeTag);
    for (const Ref<Node>& child : node.children()) fadeTree(*child, show, seconds);
}

}  // namespace

bool RoomPicture::init(Exits exits) {
    exits_ = std::move(exits);
    const TownProgress& progress = GameManager::get().progress;
    const bool grown = progress.openAreaCount >= areasOfGrownRoom;
    addBackground(grown);

    bookButton_ = furniture_->add(makeButton("", exits_.book), {921, 462});
    recordsButton_ = furniture_->add(makeButton("", exits_.records), {846, 532});
    nightButton_ = furniture_->add(make<SingleClickButton>("", [this] { clockBtnCallback(); }), {614, 590});
    // Needs the three buttons and the night overlay, so it comes after all of them are made.
    showLanguage();
    if (isPiggyBankFull()) addPiggyBank(grown ? Vec2{680, 165} : Vec2{630, 190});
    for (int gift = 0; gift < giftCount; ++gift)
        if (hasGift(gift, progress.townLv)) addGift(gift);
    return true;
}

void RoomPicture::left() { Pictures::get().dropFile(background_->picture()->name); }

void RoomPicture::addBackground(bool grown) {
    add(makeBackdrop(255));
    background_ = add(Sprite::file(grown ? "UI/bg_myroom_area13.png" : "UI/bg_room.png"), Game::SCREEN_CENTER);
    const Size whole = background_->size();
    if (Game::SCREEN_SIZE.w > whole.w) goOnAside(*background_);
    if (Game::SCREEN_SIZE.h > whole.h) goOnAboveAndBelow(*background_);
    // Reaches one picture size beyond the room on every side, and so darkens the mirrored walls
    // and added strips too.
    nightOverlay_ =
        background_->add(Shapes::rectangle({-whole.w, -whole.h, 3 * whole.w, 3 * whole.h}, hex("05204a"), 178));
    // Moves the origin to the corner of the furnished part. In a picture 1400 wide, x would be 700
    // - 568 = 132.
    furniture_ = background_->add(make<Node>(), whole.middle() - furnished.middle());
}

void RoomPicture::addPiggyBank(Vec2 at) {
    Sprite* pig = furniture_->add(Sprite::frame("btn_pig_money_01.png"), at);
    pig->run(forever(frames({"btn_pig_money_01.png", "btn_pig_money_02.png"}, blinkSeconds)));
    const auto pigBtnCallback = [this, pig] {
        AudioManager::get().playSfx("PIG_SEF");
        emptyPiggyBank();
        // The place on the screen is taken while the pig still stands in the room, hence before
        // remove().
        exits_.pig(pig->toWorld(pig->middle()));
        pig->remove();
    };
    pig->add(makeTapArea(pig->size(), pigBtnCallback), pig->middle());
}

void RoomPicture::addGift(int gift) {
    // A gift enters the book by being shown in the room, not by being tapped.
    addBook(Book::gifts, gift);
    const GiftPlace& place = giftPlaces[gift];
    const auto detailBtnCallback = withButtonSound([this, gift] { exits_.gift(gift); });
    const char side = gift == 1 || gift == 9 ? 'l' : 'r';
    SmartButton* button = furniture_->add(makeButton(giftFrame(gift, side), detailBtnCallback), place.at, place.z);
    button->setScale(giftScale * lowResScale());

    // For gift 0, {175, 380} becomes {35, 76} from the button's lower left corner, and the second
    // sparkle lies a further {40, -6} away.
    const Vec2 first = button->bounds().origin() + place.sparkle * giftScale;
    addSparkle(*furniture_, first, 0);
    addSparkle(*furniture_, first + place.toSecondSparkle * giftScale, blinkSeconds);
}

void RoomPicture::showLanguage() {
    bookButton_->setPictures(inLanguage("btn_databook.png"));
    recordsButton_->setPictures(inLanguage("btn_record_01.png"), inLanguage("btn_record_02.png"));
    showNight();
}

void RoomPicture::clockBtnCallback() {
    GameManager::get().setNight();
    showNight();
}

void RoomPicture::showNight() {
    nightOverlay_->visible = GameManager::get().nightMode;
    // The button offers the opposite of what is shown: at night it has the picture for switching
    // night off.
    nightButton_->setPictures(inLanguage(nightOverlay_->visible ? "btn_night_off.png" : "btn_night_on.png"));
}

void RoomPicture::fadeEffect(bool show, double seconds) {
    // Comes before the backdrop is added, which therefore takes no part in the fade.
    fadeTree(*this, show, seconds);
    if (!show) add(makeBackdrop(0), 1);  // the town has its light by now: too late for the clock
}
