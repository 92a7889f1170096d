// A tap on a figure: its voice, its missions and its hop.
#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "engine/sprite/Digits.h"
#include "foundation/Chance.h"
#include "missions/Encounters.h"
#include "people/People.h"
#include "services/AudioManager.h"
#include "town/FigureNames.h"
#include "town/TicketCat.h"
#include "town/tables/SoundTables.h"

using namespace engine;
using namespace figures;

namespace {

// With `counting`, each animal has the voice after that of the one before.
constexpr struct {
    // All kinds from the first to the last of the range share this row.
    FigureRange who;
    // Index into ANIMAL_SEF; in a counting row it belongs to the first kind of the range.
    int voice;
    bool counting = false;
} animalVoices[] = {
    {proudTownGoose.to(fireflyFairy), 0, true},
    {familyCalicoCat, 24},
    {floatingCandleImp.to(pumpkinPatchMoth), 25, true},
    {santaCapeGoose.to(yellowSwallowtail), 27, true},
    {blueGardenJay, 34},
    {beachCalicoCat.to(twoTailedCalicoCat), 35, true},
    {newYearCalicoCat, 1},
};

// Works once for each hindrance: the flag is set as it is read, so a second tap neither sounds nor
// counts again. The tap silences the sound of a noisyBiker, while other kinds play theirs.
void driveOff(People& hindrance) {
    if (std::exchange(hindrance.removed, true)) return;
    const std::string_view sound = BAD_GIMMICK_SEF[hindrance.kind];
    AudioManager& audio = AudioManager::get();
    hindrance.kind == noisyBiker ? audio.stopSfx(sound) : audio.playSfx(sound);
    countDrivenOff(hindrance.kind);
}

void handOverTickets(People& cat) {
    // Cleared before the tickets are counted, so a cat that turns out to have none loses its mark
    // as well.
    cat.hasTicket = false;
    const int tickets = takeCatTickets();
    if (tickets == 0) return;
    // The rise takes the whole second and the fade its second half, after which the sprite removes
    // itself.
    const Action rise = together(moveBy(1, {0, 50}), sequence(wait(0.5), fadeOut(0.5), removeSelf()));
    const auto count = Digits::file(fillIn("/%d", tickets), "UI/num/num_miketicket_get.png", {20, 24}, '/');
    cat.add(Sprite::frame("miketicket_small.png"), cat.body->position)->run(rise);
    cat.add(count, cat.body->position + Vec2{0, 30})->run(rise);
    cat.setAnimation(cat.direction);
}

void pet(People& animal) {
    // A counting row adds the distance from its first kind: the second kind from santaCapeGoose on
    // plays 27 + 1 = 28. An animal in no row stays silent, but its tap still counts.
    for (const auto& [who, voice, counting] : animalVoices)
        if (animal.is(who)) AudioManager::get().playSfx(ANIMAL_SEF[voice + (counting ? animal.kind - who.first : 0)]);
    countTap(animal);
    if (animal.hasTicket) handOverTickets(animal);
}

void greet(const People& person) {
    AudioManager::get().playSfx(dice(2) == 1 ? "CHARA_SEF_2" : "CHARA_SEF_1");
    countTap(person);
}

// Up and down cancel out, so the hop ends after 0.2 seconds where it began.
Action hop(float height) { return sequence(moveBy(0.1, {0, height}), moveBy(0.1, {0, -height})); }

}  // namespace

void People::peopleBtnCallback() {
    if (isHindrance) return driveOff(*this);
    isAnimal ? pet(*this) : greet(*this);
    tapAnimation();

    // Walking or acting figures only sound and count, since a hop would disturb the moves they are
    // running.
    if (activity != Activity::standing || hopping_) return;
    // Must be read before displace(): landed clears the resting place only for a figure that had
    // none before the hop.
    const bool hovers = restingPlace_.has_value();  // and so stays off its place afterwards
    const Action landed = call([this, hovers] {
        hopping_ = false;
        if (!hovers) restingPlace_.reset();
    });
    hopping_ = true;
    displace();
    body->run(sequence(hop(is(rhinocerosBeetle.to(summerCicada)) ? 10 : 30), landed));
    balloon->run(hop(10));
}
