// What a figure shows while it stands, walks and swims.
#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "foundation/Chance.h"
#include "people/People.h"
#include "people/tables/Looks.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"

using namespace engine;
using namespace figures;
using namespace items;

namespace {

// Frame animations and tints carry this tag, so that play can replace them without ending untagged
// moves, such as the drift in hover.
constexpr int animationTag = 1;
constexpr double stepDelay = 0.2, driftDelay = 0.3;

}  // namespace

Appearance People::appearance() const {
    return {{isAnimal, kind}, variant, inRain, hasTicket, GameManager::get().nightMode, actionPending};
}

void People::show(std::string_view frame) { body->setFrame(frame); }

void People::play(const Action& animation) {
    body->stop(animationTag);
    body->run(animation, animationTag);
}

FigureSprite& People::addExtra(std::string_view frame, int z) {
    FigureSprite& extra = *body->add(make<FigureSprite>(frame), z);
    // Copied once: a later setNight changes the body and the balloon, not the extras.
    extra.darkened = body->darkened;
    return extra;
}

void People::pulse() {
    // Back to the plain colours first, or a pulse that is started again would begin from a
    // half-finished tint.
    body->color = {};
    play(forever(sequence(tintTo(0.3, hindranceGlow), tintTo(0.3, {}))));
}

void People::setSkin(int dir) {
    // Has to precede stopBody, which forgets the resting place. The balloon follows the body back.
    if (restingPlace_) {
        body->position = *restingPlace_;
        resetEmoPos();
    }
    stopBody();
    activity = Activity::standing;
    const Appearance look = appearance();
    show(stillFrame(look, dir));
    body->mirrored = isMirrored(look, dir);
    if (is({floatingLittleGhost, floatingCandleImp}) || (look.isAfloat() && look.night)) hover();

    const bool restless =
        is({wanderingFireSoul, circusParadeDrummer, circusTrumpetClown, unicycleStar, ballWalkingGirl}) ||
        (is(wheeledSledBoy) && variant);
    // These kinds move even while they stand, so the still frame set above gives way to an
    // animation at once.
    if (restless || inWater || swimmer) setAnimation(dir);
}

void People::hover() {
    // Notes the place before the drift begins, so that the next setSkin can undo it.
    displace();
    play(forever(frames(walkFrames(appearance(), Direction::previousRow), driftDelay)));
    // The body rises 10 to 19 above its place and sinks 0 to 9 below it. At height 50, draws of 4
    // and 3 make it drift between 64 and 47.
    const Vec2 high = body->position + Vec2{0, dice(10) + 10}, low = body->position - Vec2{0, dice(10)};
    body->run(forever(sequence(engine::moveTo(0.6, high), engine::moveTo(0.6, low))));
}

// The first case that fits wins: swimming, then the travelling items, then hindrances, and only
// then an action or the plain walk.
void People::setAnimation(int dir) {
    if (inWater || swimmer) return setSwimAni(dir);
    if (onBuilding && is({travellingReindeerSled, travellingOxCart, travellingPortableShrine}))
        return setBuildingAni(dir);
    if (isHindrance) {
        body->mirrored = headsRight(dir);
        return pulse();
    }
    // Comes before walkFrames because it may change actionPending, which is part of the appearance
    // that those frames are chosen by.
    FrameNames names = takeWalkAction(dir);
    if (is(roofRunningSquirrel) && buildStep > 0)
        names = frameNames("action_020_%02d.png", 1, 2);  // flies to its perch and back
    if (names.empty()) names = walkFrames(appearance(), dir);
    play(forever(frames(names, stepDelay)));
    body->mirrored = isMirrored(appearance(), dir);
}

// An action that is played while walking has front frames only: on the way up the screen it is dropped.
FrameNames People::takeWalkAction(int dir) {
    // Near a greenhouse the scientist takes up action 0 in 40 percent of walks, in place of
    // whatever was pending.
    if (is(curiousPlantScientist) && GameManager::get().amenities[area].facilityPresent[glassGreenhouse.number] &&
        happens(40)) {
        actionPending = true;
        actionType = 0;
    }
    // An action that is not for walking stays pending, and so does one held up by rain.
    if (!actionPending || inRain || !isIn(action(), SP_ACTION_WITH_WALK)) return {};
    // Cleared before the direction is tested, so an action dropped on the way up does not return
    // on the next walk.
    actionPending = false;
    if (!showsFront(appearance(), dir)) return {};
    actionPending = is(freckledCandyBoy) && actionType == 1;  // has a second half, on arrival
    playedAction = actionType;
    return walkActionFrames(action(), dir);
}

void People::setRestAnimation(int dir) {
    stopBody();
    activity = Activity::standing;
    // Plays once and stays on the last frame. setSwimAni shows the same two frames in reverse when
    // the otter sets off again.
    play(frames(frameNames("animal_front_063_0%d.png", 3, 4), stepDelay));
    body->mirrored = headsRight(dir);
}

void People::setSwimAni(int dir) {
    const FrameNames names = swimFrames(*this, dir);
    // Empty for all but the otter, whose swimming starts only after these frames.
    const Action surfacing =
        is(floatingSeaOtter) ? frames(frameNames("animal_front_063_0%d.png", {4, 3}), driftDelay) : Action{};
    show(names.front());
    play(sequence(surfacing, forever(frames(names, is({riverScoutBoy, riverScoutGirl}) ? 0.5 : driftDelay))));
    // Pictures drawn the other way round need the opposite mirroring: a kingfisher that heads
    // right is left as drawn. The swan needs this only when seen from behind.
    const bool drawnReversed = is(blueKingfisher) || (is(whiteWinterSwan) && !facesViewer(dir));
    body->mirrored = !is(tubBoatRower) && headsRight(dir) != drawnReversed;
}

void People::setBuildingAni(int dir) {
    std::string pattern = kind == travellingReindeerSled.kind ? "mat_reindeer_sled_0%d.png" : "mat_ox_cart_0%d.png";
    const bool hasSides = kind == travellingPortableShrine.kind;
    // The doubled percent sign survives this filling as a single one, leaving the frame number for
    // frameNames: mat_portable_shrine_r_0%d.png. With a picture for each side, the shrine is not
    // mirrored.
    if (hasSides) pattern = fillIn("mat_portable_shrine_%s_0%%d.png", headsRight(dir) ? "r" : "l");
    const FrameNames names = frameNames(pattern, 1, 4);
    show(names.front());
    play(forever(frames(names, stepDelay)));
    body->mirrored = !hasSides && headsRight(dir);
}
