#include "map/gimmicks/GoodGimmick.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "foundation/Chance.h"
#include "foundation/DataManager.h"
#include "foundation/Moments.h"
#include "foundation/SaveKeys.h"
#include "kit/Dialogs.h"
#include "kit/Guide.h"
#include "kit/HudArea.h"
#include "kit/MoneyRow.h"
#include "kit/Motions.h"
#include "missions/Achievements.h"
#include "missions/Books.h"
#include "missions/MissionIds.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Tutorials.h"
#include "town/tables/SoundTables.h"

using namespace engine;
using namespace items;

namespace {

constexpr int secondsBetween = 540;
constexpr int buttonZ = 5, fingerZ = 6, prizeZ = 20;
constexpr int mostGold = 5, santasTickets = 10;
constexpr int generousArea = 11, generousFacility = ferryPier.number;  // together they double the gold
constexpr int areaWithFourPictures = 9;
constexpr int tapMissions[] = {6, 7, 8}, newTapMissions[] = {0, 1};
constexpr int ibisPicture = 29;
constexpr float besideTheNews = 360;  // further left they would cover the picture

enum Place { lowerRight, upperRight, atLeft, placeCount };
constexpr int upperRightPictures[] = {3, 4, 15, 21, 24}, lowerRightPictures[] = {18}, leftPictures[] = {5, 7, 16};

// Each area has its own, counted from 1; the island has none.
int drawPicture(int area) {
    const int first = area > pearlIsland ? 3 * area - 4 : 3 * area - 2;
    return first + dice(area == areaWithFourPictures ? 4 : 3);
}

Place usualPlaceOf(int picture) {
    if (isIn(picture, upperRightPictures)) return upperRight;
    if (isIn(picture, lowerRightPictures)) return lowerRight;
    return isIn(picture, leftPictures) ? atLeft : Place(dice(placeCount));
}

Vec2 pointOf(Place place) {
    if (place == atLeft) return {hudArea().x + besideTheNews, Game::SCREEN_CENTER.y + 100};
    if (place == lowerRight) return {hudArea().right() - 200, 200};   // beside the present button
    return {Game::SCREEN_CENTER.x + 190, Game::SCREEN_SIZE.h - 200};  // between the balloon and the circus
}

void addSparkle(Node& button, Vec2 share, double delay) {
    Sprite* sparkle = button.add(Sprite::frame("ef_01.png"), {button.size().w * share.x, button.size().h * share.y});
    sparkle->setScale(1.5f);
    sparkle->run(sequence(wait(delay), forever(numberedFrames("ef_%02d.png", 1, 2, 0.15))));
}

bool inItsTutorial() { return GameManager::get().currentTutorial == TutorialId::goodGimmick; }

}  // namespace

const char* GoodGimmick::timeKey() const {
    return gimmickKind_ == Kind::happy ? saveKey::happyTime : saveKey::santaTime;
}

bool GoodGimmick::isDue() const { return secondsSince(timeKey()) > secondsBetween; }

void GoodGimmick::showGoodGimmick() {
    GameManager& game = GameManager::get();
    if (gimmickShown()) return;
    if (getTutor(TutorialId::goodGimmick) || inItsTutorial()) {
        gimmickEnded = false;
        gimmickKind_ == Kind::happy ? addHappyPicture() : addSanta();
    } else if (game.pendingTutorial == TutorialId::none) {
        game.pendingTutorial = TutorialId::goodGimmick;
    }
}

void GoodGimmick::hideGoodGimmick() {
    if (!gimmickShown()) return;
    gimmickEnded = true;
    clearAway(gimmickButton_);
    clearAway(gimmickTutorDimmer_);
    clearAway(gimmickTutorFinger_);
}

void GoodGimmick::setTutorFinger(TutorFingerStep step) {
    if (!gimmickShown()) return;
    if (!gimmickTutorFinger_) gimmickTutorFinger_ = addFinger(*this, Finger::left, {}, {}, fingerZ);
    Node& finger = *gimmickTutorFinger_;
    finger.stopAll();
    finger.position = gimmickButton_->position + Vec2{finger.middle().x, -10 - finger.middle().y};
    finger.visible = step != TutorFingerStep::hide;
    if (step == TutorFingerStep::show) bob(finger, {0, -35});
}

bool GoodGimmick::isTaken(Vec2 point) const {
    return other && other->gimmickShown() && other->gimmickButton_->bounds().contains(point);
}

void GoodGimmick::addHappyPicture() {
    GameManager& game = GameManager::get();
    const int picture = drawPicture(game.nowArea);
    addBook(Book::goodGimmicks, picture - 1);
    AudioManager::get().playSfx(GOOD_GIMMICK_SEF[picture - 1]);

    gimmickButton_ = makeButton(fillIn("happy_gimmick_%02d.png", picture), [=, this] { gimmickBtnCallback(picture); });
    Place place = usualPlaceOf(picture);
    if (place == lowerRight && inItsTutorial()) place = upperRight;  // the father's words would cover it
    if (isTaken(pointOf(place))) place = upperRight;                 // Santa never comes there
    SmartButton& button = *add(gimmickButton_, pointOf(place), buttonZ);
    button.setScale(0.7f);
    button.run(forever(sequence(scaleTo(0.8, 0.8f), scaleTo(0.8, 0.7f))));
    bob(button, {0, 5}, 0.8);
    addSparkle(button, {0.15f, 0.6f}, 0);
    addSparkle(button, {0.75f, 0.1f}, 0.15);
    if (inItsTutorial()) gimmickTutorDimmer_ = add(makeDimming());
}

void GoodGimmick::addSanta() {
    AudioManager::get().playSfx("SANTA_SFX");
    const Vec2 places[] = {pointOf(lowerRight), pointOf(atLeft) - Vec2{0, 50}};
    const int drawn = dice(2);
    gimmickButton_ = makeButton("ad_santa_01.png", [this] { eventGimmickBtnCallback(); });
    SmartButton& button = *add(gimmickButton_, places[isTaken(places[drawn]) ? 1 - drawn : drawn], buttonZ);
    button.opacity = 0;
    button.setScale(0.4f);
    Sprite* santa = button.add(Sprite::frame("ad_santa_01.png"), button.middle());
    santa->run(forever(numberedFrames("ad_santa_%02d.png", 1, 2, 0.3)));
}

void GoodGimmick::gimmickBtnCallback(int picture) {
    GameManager& game = GameManager::get();
    AudioManager::get().playSfx(GOOD_GIMMICK_SEF[picture - 1]);
    const bool doubled = game.nowArea == generousArea && game.amenities[generousArea].facilityPresent[generousFacility];
    game.addGold((dice(mostGold) + 1) * (doubled ? 2 : 1));
    for (int mission : tapMissions) missionAdd(mission, -1, 1);
    for (int mission : newTapMissions) newMissionAdd(mission);
    if (picture == ibisPicture) hideMissionAdd(HiddenMissionId::dancingIbis, false);

    sendFlying("gold.png", {Game::SCREEN_SIZE.w - 200, Game::SCREEN_SIZE.h - 50});
    hideGoodGimmick();
    DataManager& data = DataManager::get();
    data.saveData(saveKey::gimmicksTapped, data.loadData(saveKey::gimmicksTapped, int64_t{0}) + 1);
    saveMoment(timeKey());
}

void GoodGimmick::eventGimmickBtnCallback() {
    AudioManager::get().playSfx("SANTA_SFX");
    GameManager::get().addEventItem(santasTickets);

    Node* count = add(increaseStrip.make(fillIn(".%d", santasTickets)), gimmickButton_->position + Vec2{0, 40});
    count->setScale(1.3f);
    count->run(together(moveBy(1, {0, 10}), sequence(wait(0.7), fadeOut(0.3), removeSelf())));
    sendFlying("xmas_ticket.png", {Game::SCREEN_SIZE.w - 50, 100});
    hideGoodGimmick();
    saveMoment(timeKey());
}

void GoodGimmick::sendFlying(std::string_view prize, Vec2 to) {
    const double delay = 0.5 * fraction(), flight = 0.3 + 0.5 * fraction();
    Sprite* sprite = add(Sprite::frame(prize), gimmickButton_->position, prizeZ);
    sprite->visible = false;
    sprite->run(sequence(wait(delay), show(), together(moveTo(flight, to), fadeOut(flight + 0.2)), removeSelf()));
}
