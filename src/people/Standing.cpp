// Between two steps a figure stands, and may think of something to do.
#include "engine/action/Actions.h"
#include "foundation/Chance.h"
#include "missions/StandingItems.h"
#include "people/People.h"
#include "people/tables/Poses.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"

using namespace engine;
using namespace figures;
using namespace items;

namespace {

// Held back by anywhereActionOf while specialTileCount is 0.
constexpr SpecialAction catDayActions[] = {{flowerGardenPhotographer, 8}, {townFather, 3},    {townMother, 1},
                                           {catEarPhotographer, 1},       {catSuitFather, 1}, {catSuitMother, 1}};

// Answers the first row for this figure that needs no item nearby, or null if there is none. The
// pointer leads into the table itself.
const SpecialActionCondition* anywhereActionOf(Figure who) {
    const bool catDay = GameManager::get().counts.specialTileCount > 0;
    for (const SpecialActionCondition& row : SP_ACTION_CONDITION) {
        if (who != Figure{row.id.isAnimal, row.id.kind} || row.leastItems != row.anywhere) continue;
        if (catDay || !isIn(row.id, catDayActions)) return &row;
    }
    return nullptr;
}

// A veto on top of the chance from chooseAction. It reads actionType, so the action must have been
// chosen before.
bool mayAct(const People& figure) {
    const GameManager& game = GameManager::get();
    // Of all that swim, only the swan may act.
    if (figure.inWater || figure.swimmer) return figure.is(whiteWinterSwan);
    if (figure.is(tunnelingPineMarten)) return happens(40);
    if (figure.is(birchWoodPainter)) return game.countStanding(whiteBirchTree) > 0;
    if (figure.is(squidBoatFisherman))
        return isTargeted(BuildType::nature, 10, seashoreEdge.number, deepSea.number, -1, -1);
    // In her other look the mother is limited to action 6.
    return !(figure.is(freshLaundryMother) && figure.variant) || figure.actionType == 6;
}

}  // namespace

void People::stand(bool lookAround) {
    if (isHindrance) {
        stopBody();
        activity = Activity::standing;
        pulse();
        // A hindrance turns round each time it stands.
        body->mirrored = !body->mirrored;
    } else {
        is(floatingSeaOtter) ? setRestAnimation(Direction::previousRow) : setSkin(Direction::previousRow);
        // chooseAction is asked first because it also sets actionType and actionPending; the die
        // is thrown only if mayAct agrees.
        if (const int percent = chooseAction(); percent > 0 && mayAct(*this) && happens(percent)) startAction();
    }
    if (!lookAround || busy()) return;
    activity = Activity::lookingAround;
    const Action bothWays = sequence(wait(0.5), mirror(true), wait(0.5), mirror(false));
    // Two turns of one second and a pause of 1 to 2 make a round of 3 to 4 seconds. Then stand
    // begins again, with a new chance of an action. It runs on the body, so stopBody ends it.
    body->run(sequence(repeat(2, bothWays), wait(1 + fraction()), call([this] { stand(true); })));
}

// Answers how likely it is to be played, in percent.
int People::chooseAction() {
    if (is(silverVineBlackCat.to(spottedRibbonCat))) return 20;  // each of these cats has one habit
    if (is(littleBroomWitch) && GameManager::get().nightMode) {
        // On 21 percent of stands the witch stays as she is; otherwise the change is certain.
        if (happens(21)) return 0;
        actionPending = !actionPending;  // up, or down again
        return 100;
    }
    // What it meant to do at an item is forgotten in the rain: it will be elsewhere by the time that ends.
    if (std::exchange(actionPending, false) && !inRain) return 100;
    // An action chosen here belongs to no item, so any step left over from one is dropped.
    buildStep = -1;
    const SpecialActionCondition* row = inRain ? nullptr : anywhereActionOf(*this);
    if (!row) return 0;
    // Set even if the die then decides against playing it.
    actionType = row->id.action;
    return 40;
}

void People::startAction() {
    const bool walksOn = is({littleLambShepherdess, hayBaleFarmhand, eelDeliveryRunner});
    if (waitsForWalk(action()) || (walksOn && isIn(action(), SP_ACTION_WITH_WALK))) {
        // Left for takeWalkAction, which plays it when the next walk begins.
        actionPending = true;
        return;
    }
    stopAll();
    // Keeps the crowd from giving it a step during the delay before the action.
    ready = false;
    // The second half of the boy's action follows his walk without a pause; others wait a second.
    later(is(freckledCandyBoy) && actionType == 1 ? 0 : 1, [this] { spAction(); });
}

void People::standFaceTo(int dir) {
    ready = false;
    setSkin(dir);
    // Stopping the node's actions within these two seconds also cancels this, and whoever does so
    // must set ready again.
    later(2, [this] { ready = true; });
}
