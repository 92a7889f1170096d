/*
 * Shows a bonus button on the screen, pays the player when it is tapped and takes it away again.
 * showGoodGimmick adds a happy picture or Santa, or only asks for the tutorial if that is still to
 * come. Whether gimmickButton_ is set is the state that the other methods go by. The tap callbacks
 * pay first, then start the flying prize from the button's position, and call hideGoodGimmick
 * last, because it clears the button they still read.
 */
#include "map/gimmicks/GoodGimmick.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "foundation/Chance.h"
#include "kit/Dialogs.h"
#include "kit/Guide.h"
#include "kit/HudArea.h"
#include "kit/MoneyRow.h"
#include "kit/Motions.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "town/GoodGimmicks.h"
#include "town/Tutorials.h"
#include "town/tables/SoundTables.h"

using namespace engine;

namespace {

constexpr int buttonZ = 5, fingerZ = 6, prizeZ = 20;
constexpr float besideTheNews = 360;  // further left they would cover the picture

enum Place { lowerRight, upperRight, atLeft, placeCount };
constexpr int upperRightPictures[] = {3, 4, 15, 21, 24}, lowerRightPictures[] = {18}, leftPictures[] = {5, 7, 16};

// A picture in none of the lists gets one of the three places by chance. placeCount must stay the
// last enumerator for that draw to cover them all.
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

void GoodGimmick::showGoodGimmick() {
    GameManager& game = GameManager::get();
    if (gimmickShown()) return;
    // While the tutorial runs the bonus has to appear even if it is not yet marked as done, since
    // the tutorial explains the real button.
    if (getTutor(TutorialId::goodGimmick) || inItsTutorial()) {
        gimmickEnded = false;
        gimmickKind_ == Kind::happy ? addHappyPicture() : addSanta();
    } else if (game.pendingTutorial == TutorialId::none) {
        game.pendingTutorial = TutorialId::goodGimmick;
    }
}

void GoodGimmick::hideGoodGimmick() {
    // Without a button nothing happens, so gimmickEnded is set only when a bonus was really on the
    // screen.
    if (!gimmickShown()) return;
    gimmickEnded = true;
    clearAway(gimmickButton_);
    clearAway(gimmickTutorDimmer_);
    clearAway(gimmickTutorFinger_);
}

void GoodGimmick::setTutorFinger(TutorFingerStep step) {
    if (!gimmickShown()) return;
    // The finger is made on the first call, whatever the step, and reused afterwards. create
    // leaves it visible but still, and show makes it bob.
    if (!gimmickTutorFinger_) gimmickTutorFinger_ = addFinger(*this, Finger::left, {}, {}, fingerZ);
    Node& finger = *gimmickTutorFinger_;
    // Stopping first keeps repeated calls from adding one bobbing movement to another.
    finger.stopAll();
    finger.position = gimmickButton_->position + Vec2{finger.middle().x, -10 - finger.middle().y};
    finger.visible = step != TutorFingerStep::hide;
    if (step == TutorFingerStep::show) bob(finger, {0, -35});
}

// Compares the point with the other bonus's button only. Without another bonus, or while it is
// hidden, every place is free.
bool GoodGimmick::isTaken(Vec2 point) const {
    return other && other->gimmickShown() && other->gimmickButton_->bounds().contains(point);
}

void GoodGimmick::addHappyPicture() {
    const int picture = drawHappyPicture();
    AudioManager::get().playSfx(GOOD_GIMMICK_SEF[picture - 1]);

    gimmickButton_ = makeButton(fillIn("happy_gimmick_%02d.png", picture), [=, this] { gimmickBtnCallback(picture); });
    Place place = usualPlaceOf(picture);
    if (place == lowerRight && inItsTutorial()) place = upperRight;  // the father's words would cover it
    // Both corrections lead to upperRight, so this one cannot undo the move made for the tutorial.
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
    // 1 - drawn is the other of the two places: 0 becomes 1 and 1 becomes 0.
    SmartButton& button = *add(gimmickButton_, places[isTaken(places[drawn]) ? 1 - drawn : drawn], buttonZ);
    button.opacity = 0;
    button.setScale(0.4f);
    // The button itself is invisible and only takes the taps. What the player sees is this
    // animated sprite on its middle.
    Sprite* santa = button.add(Sprite::frame("ad_santa_01.png"), button.middle());
    santa->run(forever(numberedFrames("ad_santa_%02d.png", 1, 2, 0.3)));
}

void GoodGimmick::gimmickBtnCallback(int picture) {
    AudioManager::get().playSfx(GOOD_GIMMICK_SEF[picture - 1]);
    payHappyPicture(picture);
    sendFlying("gold.png", {Game::SCREEN_SIZE.w - 200, Game::SCREEN_SIZE.h - 50});
    hideGoodGimmick();
}

void GoodGimmick::eventGimmickBtnCallback() {
    AudioManager::get().playSfx("SANTA_SFX");
    // The count belongs to this node and not to the button, which is removed at the end of this
    // method while the number is still rising.
    Node* count = add(increaseStrip.make(fillIn(".%d", paySanta())), gimmickButton_->position + Vec2{0, 40});
    count->setScale(1.3f);
    // The wait and the fade add up to the one second of the movement, so the number is gone when
    // it stops.
    count->run(together(moveBy(1, {0, 10}), sequence(wait(0.7), fadeOut(0.3), removeSelf())));
    sendFlying("xmas_ticket.png", {Game::SCREEN_SIZE.w - 50, 100});
    hideGoodGimmick();
}

void GoodGimmick::sendFlying(std::string_view prize, Vec2 to) {
    const double delay = 0.5 * fraction(), flight = 0.3 + 0.5 * fraction();
    Sprite* sprite = add(Sprite::frame(prize), gimmickButton_->position, prizeZ);
    sprite->visible = false;
    // The fade lasts 0.2 seconds longer than the flight, so the prize can still be seen as it
    // arrives: a flight of 0.5 fades over 0.7. removeSelf waits for the longer of the two.
    sprite->run(sequence(wait(delay), show(), together(moveTo(flight, to), fadeOut(flight + 0.2)), removeSelf()));
}
