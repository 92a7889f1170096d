// A special action is played on the spot, on the next walk, or at an item.
#include "engine/action/Actions.h"
#include "foundation/Chance.h"
#include "people/People.h"
#include "people/actions/ItemScenes.h"
#include "people/tables/Poses.h"
#include "town/TakenPlaces.h"

using namespace engine;

namespace {

void playPose(People& figure, const Pose& pose) {
    // A pose with sides has its side drawn once here, so all its frames come from the same sheet.
    FrameNames names = framesOf(pose, !hasSides(pose.id) ? "" : happens(51) ? "_l" : "_r");
    if (pose.facing != Pose::Facing::asItIs) figure.body->mirrored = pose.facing == Pose::Facing::either && happens(50);
    if (pose.shift != Vec2{}) figure.displace();
    figure.body->position += pose.shift;
    // The routine gets the names before any animation is built from them, so whatever it changes
    // in the list is what gets played.
    if (pose.routine) pose.routine(figure, names);

    const Action animation = frames(names, pose.delay),
                 still = call([&figure] { figure.setSkin(Direction::previousRow); });
    // Without frames nothing is played and the activity stays as it was, but the shift, the
    // routine and the clock below still count.
    if (!names.empty()) {
        figure.activity = People::Activity::acting;
        figure.playedAction = figure.actionType;
        switch (pose.play) {
        case Pose::Play::loop: figure.play(forever(animation)); break;
        case Pose::Play::once: figure.play(sequence(animation, wait(pose.pause), still)); break;
        case Pose::Play::onceAndHold: figure.play(animation); break;
        }
    }
    if (pose.seconds == 0) return;
    // The figure becomes ready again after seconds plus rest. A pose with zero seconds returns
    // above and leaves ready untouched.
    figure.run(sequence(wait(pose.seconds), still, wait(pose.rest), call([&figure] { figure.ready = true; })));
}

}  // namespace

void People::setSpAction(const ActionSpot& spot) {
    actionType = spot.action;
    actionTargetPos = spot.position;
    actionFacing = spot.side;
    actionZ = spot.z;
    actionTurned = spot.turned;
    seatIndex = spot.seat;
    actionTile = spot.tile;
    actionPending = true;
    buildStep = 0;
}

void People::spAction() {
    stopAll();
    ready = false;
    if (waitsForWalk(action())) {
        // Nothing is played yet; the action stays pending while the figure is already free to go
        // on.
        actionPending = ready = true;
        return;
    }
    if (ridesSlope(action())) {
        actionFacing = actionTurned ? 4 : 8;
        return spActionWithBuild();
    }
    if (!isAtItem(action())) return playPose(*this, poseOf(*this));

    // setSpAction puts buildStep back to 0, so the seat check below applies to this case too.
    if (buildStep < 0)  // it needs no item, only room
        setSpAction({.action = actionType, .position = homePos, .z = targetZ, .turned = happens(50), .tile = tile});
    const bool wantsSeat = buildStep == 0 && isIn(action(), SP_ACTION_WITH_SEAT);
    // While the place is occupied the action is put off: one second later the figure is merely
    // ready again.
    if (wantsSeat && getActionPeopleTile(actionTile) > 0) return later(1, [this] { ready = true; });
    spActionWithBuild();
}
