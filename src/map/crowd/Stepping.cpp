// Whoever is ready gets the next step.
#include "foundation/Chance.h"
#include "map/TileLayout.h"
#include "map/crowd/ActionSpots.h"
#include "map/crowd/Crowd.h"
#include "map/crowd/Passages.h"
#include "map/crowd/Routing.h"
#include "town/FigureNames.h"
#include "town/Gimmicks.h"

using namespace engine;
using namespace figures;

namespace {

constexpr Vec2 sideBySide{50, 0};

// These follow somebody, or keep to their spot.
bool walksByItself(Figure who) {
    // Left out of the rounds in process, so they move only when other code sends them.
    return !who.is({yellowDuckling, stripedDuckling, spoutingLittleWhale}) &&
           !who.is(orangeStarfish.to(stripedReefFish)) && !who.is(circusTrumpetClown);
}

Vec2 pointOn(const Streets& streets, int tile, const People& walker) {
    const Vec2 centre = streets.centre(tile);
    // Asked first, and about the tile ahead: getNextPoint has already set the flag for the step
    // that is about to begin.
    if (walker.onMaterial) return centre + Vec2{(tile > 1 ? 1 : -1) * (streets.grid().width / 4), tileSize.h + 20};
    if (walker.inWater) return walker.is(riverOtter) ? centre : centre + Vec2{0, tileSize.h / 4};
    return walker.isAnimal && walker.swimmer ? centre : streets.standingPoint(tile);
}

}  // namespace

void Crowd::process() {
    bool anyTapped = false;
    for (int index = 0; index < std::ssize(walkers); ++index) {
        const People& walker = *walkers[index];
        if (walker.ready && walker.visible && walksByItself(walker)) moveOn(index);
        // Only noted here. Taking walkers out of the list during the loop would shift the indexes
        // that moveOn and partnerOf work with.
        anyTapped |= walker.removed;
    }
    if (!anyTapped) return;
    dismiss([](const People& walker) { return walker.removed; });
    // Reached only after somebody was dismissed, so the flag keeps its value in all other rounds.
    // Without a gimmick it is true at once.
    lastHindranceGone = getGimmickNum() < 0 || std::ranges::none_of(walkers, &People::isHindrance);
}

void Crowd::moveOn(int index) {
    People& walker = *walkers[index];
    // The order counts: a walker that has reached a shop is exchanged first, and one inside a gate
    // or bridge goes on through it. Only when that passage sends it no further is the flag
    // cleared, and an ordinary step follows in the same call.
    if (walker.entersShop) return outShopPeople(walker);
    if (walker.inDoorPassage && peoplePathDoor(streets, walker)) return;
    walker.inDoorPassage = false;
    randPeople(index);
}

// Each of the untried directions is as likely as the others: else all would gather at one edge in the end.
void Crowd::randPeople(int index) {
    People& walker = *walkers[index];
    std::array untried = {Direction::nextColumn, Direction::previousColumn, Direction::nextRow, Direction::previousRow};
    for (int left = Direction::count; left > 0; --left) {
        // Takes a random entry and fills its slot with the last untried one. If the first draw is
        // slot 1, previousColumn is tried, previousRow moves into slot 1, and the next draw is
        // among slots 0 to 2.
        const int direction = std::exchange(untried[dice(left)], untried[left - 1]);
        const int next = getNextPoint(streets, walker, direction);
        // The walker is already on its way through a door or stands at a window, so it must not be
        // sent again.
        if (next == Route::handled) return;
        if (next != Route::blocked) return walk(index, next, direction);
    }
    // All four directions failed; the negative tile makes it wait, still facing the same way.
    walk(index, Route::blocked, walker.direction);
}

// With all who follow it; without a tile they stay and look around.
void Crowd::walk(int index, int tile, int direction) {
    People& walker = *walkers[index];
    const Vec2 point = tile < 0 ? Vec2{} : pointOn(streets, tile, walker);
    const auto send = [&](People& who, Vec2 to) { who.moveTo(to, tile, direction, streets.z(tile) + 1, true); };
    // Looked for only on the ground, in dry weather and with a real tile.
    if (tile >= 0 && !walker.onMaterial && !walker.inRain) {
        if (const auto spot = findActionSpot(streets, walker, tile)) walker.setSpAction(*spot);
    }

    // The walker makes room for its company. With the point at x 300, a partner goes to 350 and
    // the walker to 250; with a follower the walker takes 350 and the follower lands between about
    // 220 and 290. A partner has the last word if there are both.
    Vec2 aside;
    for (People* follower : companions) {
        if (follower->leader != &walker) continue;
        send(*follower, point - sideBySide + Vec2{Random::get().between(-30, 40), Random::get().between(-50, 20)});
        aside = sideBySide;
    }
    if (People* partner = partnerOf(index)) {
        send(*partner, point + sideBySide);
        aside = -sideBySide;
    }
    send(walker, point + aside);
}

// Somebody else comes out, onto the same tile.
void Crowd::outShopPeople(People& walker) {
    // The same object is redrawn as somebody new, so the list and its indexes stay as they are. It
    // stands on the shop's tile, and the opposite of the direction in which it was entered leads
    // back out to the street.
    walker.randPeople(true);
    walker.checkRain(isRaining());
    walker.addToBook();
    walker.leavesShop = true;
    const int direction = opposite(walker.direction), tile = streets.step(walker.tile, direction);
    walker.moveTo(streets.standingPoint(tile), tile, direction, streets.z(tile) + 1, true);
}
