/*
 * Keeps the state that a figure carries from one kind to the next, and its two sprites, the body
 * and the mood balloon. A change of kind goes through resetStatus, which gives up a held seat
 * before the fields are cleared. Timers run on the figure's node while animations run on the body,
 * so stopBody leaves timers alone and stopEverything ends both.
 */
#include "people/People.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "missions/Books.h"
#include "services/AudioManager.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/Gimmicks.h"
#include "town/TakenPlaces.h"
#include "town/tables/FigureTables.h"

using namespace engine;
using namespace figures;

namespace {

constexpr int bodyZ = 5;
constexpr float balloonHeight = 140;
// Indexed by mood, from unhappiest to happiest, so the order matters.
constexpr std::string_view moodFrames[] = {"emotion_verybad.png", "bad.png", "emotion_normal.png", "emotion_happy.png"};

}  // namespace

People::People(int area, bool isHindrance)
    : area(area),
      isHindrance(isHindrance),
      body(add(make<FigureSprite>("front_001_01.png"), bodyZ)),
      balloon(add(make<FigureSprite>(moodFrames[3]), bodyZ)) {
    if (isHindrance) {
        kind = getGimmickNum();
        // Kinds count from 0 and pictures from 1: kind 0 shows hindrance_gimmick_01.png.
        show(fillIn("hindrance_gimmick_0%d.png", kind + 1));
        pulse();
    }
    body->onTap = [this] { peopleBtnCallback(); };
    balloon->visible = false;
    resetEmoPos();
}

void People::resetStatus() {
    // Must come first: it still needs actionTile, which is set to -1 below.
    freeSeat();
    actionPending = variant = hasTicket = inRain = onBuilding = inWater = swimmer = false;
    onMaterial = entersShop = leavesShop = inDoorPassage = false;
    actionType = actionTile = seatIndex = buildStep = -1;
}

void People::takeRole(Figure who) {
    resetStatus();
    static_cast<Figure&>(*this) = who;
    setSkin(Direction::previousRow);
    // After setSkin, because that starts an animation for restless or hovering kinds, and a role
    // stands still.
    stopEverything();
    body->opacity = balloon->opacity = 255;
    balloon->visible = ready = false;
}

void People::leave() {
    freeSeat();
    if (!loopedSound.empty()) AudioManager::get().stopSfx(std::exchange(loopedSound, {}));
    remove();
}

// Only a view of the name is kept, so its text must live until leave has stopped the sound.
void People::hum(std::string_view sound) { AudioManager::get().playSfx(loopedSound = sound, true); }

void People::freeSeat() {
    // The flag falls before the tile is released, so a second call does nothing.
    if (std::exchange(holdsActionTile, false)) addActionPeopleTile(actionTile, false);
}

void People::stopEverything() {
    stopAll();
    stopBody();
    balloon->stopAll();
}

void People::stopBody() {
    body->stopAll();
    if (body->childCount() > 0) body->clear();
    // Forgets the place without going back to it; setSkin moves the body back before it calls
    // this.
    restingPlace_.reset();
    hopping_ = false;
    playedAction = -1;
}

void People::later(double seconds, std::function<void()> deed) { run(sequence(wait(seconds), call(std::move(deed)))); }

void People::displace() {
    // Only the first call counts: a body already away keeps its original place.
    if (!restingPlace_) restingPlace_ = body->position;
}

Vec2 People::balloonPlace(Vec2 bodyAt) const {
    const Vec2 aside = is(wheeledSledBoy) && variant ? Vec2{-30, 50} : Vec2{};
    // The balloon's middle is added to a point above the body. For a body of 60 by 100 that point
    // lies 30 to the right and 140 - 50 = 90 up.
    return bodyAt + Vec2{body->size().w / 2, balloonHeight - body->size().h / 2} + balloon->middle() + aside;
}

void People::resetEmoPos() { balloon->position = balloonPlace(body->position); }

void People::setEmotion(int emotion) {
    // A mood outside 0 to 3, such as -1 or 4, becomes 0, the unhappiest.
    mood = emotion >= 0 && emotion < std::ssize(moodFrames) ? emotion : 0;
    balloon->setFrame(moodFrames[mood]);
    balloon->visible = !isAnimal && !onBuilding && kind != circusParadeDrummer.kind;
}

void People::setNight() { body->darkened = balloon->darkened = GameManager::get().nightMode; }

void People::checkRain(bool raining) {
    // Other kinds never count as being in the rain, so it does not change what they do.
    inRain = raining && !isHindrance && is({rainBootsGirl, freshLaundryMother, flowerGardenPhotographer});
}

// Neither the mascot nor the fire soul has a page.
void People::addToBook() const {
    const int page = pageOf(*this);
    if (page != noPage) addBook(isAnimal ? Book::animals : Book::people, page);
}
