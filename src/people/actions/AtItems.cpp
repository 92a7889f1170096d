// An action at an item has three steps: the way there, the scene, and the way back.
#include "foundation/Chance.h"
#include "people/People.h"
#include "people/actions/ItemScenes.h"
#include "town/FigureNames.h"
#include "town/PeopleLimits.h"

using namespace engine;
using namespace figures;

namespace {

// Values of buildStep. At -1 no step is due, and a call then does nothing but move the counter on
// to goThere.
enum Step { goThere, pose, comeBack };

constexpr int directionToSide[] = {3, 3, 3, 1, 0, 0, 1, 0, 2, 2};

// Plans the walk to the item. A diver skips it and goes straight to the pose, as buildStep has
// already moved on when this runs.
void approach(People& figure) {
    int direction = directionToSide[figure.actionFacing];
    figure.actionPending = true;
    if (dives(figure.action())) {
        figure.actionFacing = direction;
        return figure.spActionWithBuild();
    }
    const Vec2 point = approachPoint(figure, direction);
    if (needsOnlyRoom(figure.action()))
        direction = point.x > figure.actionTargetPos.x ? Direction::previousRow : Direction::previousColumn;
    // Kept for the way back, which goBack walks in this direction.
    figure.actionFacing = opposite(direction);
    // The swap keeps the old layer in actionZ for goBack, while the figure walks at the layer of
    // the item.
    const int z = std::exchange(figure.actionZ, figure.targetZ);
    figure.moveTo(point, figure.tile, direction, z, false);

    if (!isIn(figure.action(), SP_ACTION_WITH_SEAT)) return;
    // Only after moveTo, which begins by freeing the seat that the figure holds.
    figure.holdsActionTile = true;
    addActionPeopleTile(figure.actionTile, true);
}

void goBack(People& figure) {
    // The walk there ended half way too. From home (0, 0) and an item at (200, 100), the return
    // starts at (100, 50).
    if (perches(figure.action())) figure.body->position = (figure.homePos + figure.actionTargetPos) / 2;
    figure.moveTo(figure.homePos, figure.tile, figure.actionFacing, figure.actionZ, false);
    figure.buildStep = -1;
}

}  // namespace

void People::spActionWithBuild() {
    switch (buildStep++) {
    case goThere: return approach(*this);
    case pose:
        activity = Activity::acting;
        playedAction = actionType;
        return playScene(*this);
    case comeBack: return goBack(*this);
    }
}

// Starts at the foot of the slope with the pose, so no walk there comes first. The two action
// numbers are those of the slopes in ItemScenes.
void People::setSnowmoun(Vec2 pos, bool fromLeft, int z) {
    takeRole(happens(49) ? chalkDrawingGirl : barefootIslandBoy);
    setSpAction({.action = is(chalkDrawingGirl) ? 10 : 0,
                 .position = pos,
                 .side = fromLeft ? 8 : 4,
                 .z = z,
                 .turned = !fromLeft});
    body->position = homePos = pos + Vec2{fromLeft ? -320 : 320, 40};
    tile = 0;  // it needs none, but a figure without one does not walk
    targetZ = z;
    buildStep = pose;
    spActionWithBuild();
}
