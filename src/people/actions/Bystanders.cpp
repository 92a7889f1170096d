// People who stand, sit or dance at an item for as long as the map keeps them.
#include "engine/action/Actions.h"
#include "foundation/Chance.h"
#include "people/People.h"
#include "people/tables/Looks.h"
#include "town/FigureNames.h"

using namespace engine;
using namespace figures;

namespace {

// One person and the single frame that shows them seated.
struct Sitter {
    FigureKind kind;
    std::string_view frame;
};

// clang-format off
constexpr Sitter facingSitters[] = {
    {cheerfulOfficeWorker, "action_3_001.png"}, {weekendHiker, "action_2_002.png"},
    {dreamyMusicStudent, "action_2_003.png"},    {sportyTrackRunner, "action_2_004.png"},
    {rainBootsGirl, "action_5_005.png"},        {freckledCandyBoy, "action_3_007.png"},
    {chalkDrawingGirl, "action_2_008.png"},      {freshLaundryMother, "action_3_009.png"},
    {roundHamburgerFan, "action_2_010.png"},    {strawHatGardener, "action_2_011.png"},
    {croquetteShoppingAunt, "action_2_012.png"}, {friendlyMailCarrier, "action_2_013.png"},
    {flowerGardenPhotographer, "action_3_014_01.png"}, {livelyGrandmother, "action_2_015_03.png"},
    {festivalDrumMaster, "action_2_016.png"},
};
constexpr Sitter sittersFromBehind[] = {
    {dreamyMusicStudent, "action_3_003.png"}, {festivalDrumMaster, "action_3_016.png"},
    {cheerfulOfficeWorker, "action_4_001.png"}, {freshLaundryMother, "action_4_009.png"},
    {rainBootsGirl, "action_6_005.png"},      {freckledCandyBoy, "action_7_007.png"},
};
// clang-format on

}  // namespace

// A facing of 0 or 1 picks a skin, -1 mirrors at random, and other values leave the drawn look as
// it is. The role is drawn first, since the lines after it adjust the body.
void People::setStandPeople(Vec2 pos, bool darkened, int facing) {
    randPeople(true);
    stopEverything();
    actionPending = balloon->visible = false;
    body->opacity = 255;
    // Can only take darkness away: true keeps what the body had, false always clears it.
    body->darkened &= darkened;
    body->position = pos;
    if (facing == 0 || facing == 1) setSkin(facing == 0 ? Direction::nextColumn : Direction::nextRow);
    if (facing == -1) body->mirrored = happens(50);
}

void People::setBoatPeople(Vec2 pos, bool mirrored) {
    setStandPeople(pos, true, -1);
    // Replaces the random mirroring that facing -1 has just drawn, so it has to come last.
    body->mirrored = mirrored;
}

// The second pool shows people from behind. The frame is set after the role, so that it is the
// picture that remains.
void People::setSitPeople(Vec2 pos, bool facing, bool secondPool) {
    const Sitter sitter = secondPool ? oneOf(sittersFromBehind) : oneOf(facingSitters);
    takeRole({false, sitter.kind});
    onBuilding = true;
    show(sitter.frame);
    // Two of the kinds seen from behind sit 10 higher than the others.
    const int lift = secondPool && is(rainBootsGirl.to(freckledCandyBoy)) ? 10 : 0;
    body->position = pos + Vec2{0, lift};
    body->mirrored = !facing;
}

// Seven frames of half a second make a round of 3.5 seconds, repeated without end. As the figure
// counts as acting, a tap brings its voice but no hop.
void People::setDancePeople(Vec2 pos) {
    constexpr int dance = 1, frameCount = 7;
    takeRole(happens(50) ? goldfishYukataGirl : festivalDrumMaster);
    activity = Activity::acting;
    body->inLamplight = true;
    body->position = pos;
    play(forever(frames(frameNames(actionPattern({false, kind, dance}, frameCount), 1, frameCount), 0.5)));
}
