/*
 * Brings the figures that depend on what stands in the area and on who walks there. Items are
 * matched against three sets of venue rules, and a rule that fits populates the place; visible
 * ducks get a brood by chance. Crowd takes the earlier figures away before it calls these two.
 */
#include "map/crowd/BuildingFigures.h"

#include "foundation/Chance.h"
#include "map/crowd/venues/Venue.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"

using namespace engine;
using namespace figures;

namespace {

// The first two may be of the other brood.
void addFollowers(Crowd& crowd, People& leader) {
    const int count = 4 + dice(2);
    for (int i = 0; i < count; ++i) {
        const bool stray = i < 2 && happens(20);
        People& follower = crowd.addCompanion(crowd.mapNode, crowd.streets.z(leader.tile) - 1);
        // A white duck's own young get false and its strays true; for the other two kinds it is
        // the reverse.
        follower.setDuckBaby((leader.is(whiteFarmDuck)) == stray);
        follower.leader = &leader;
        const Vec2 aside{Random::get().between(-40, -20), Random::get().between(-30, 40)};
        follower.resetPos(crowd.streets.centre(leader.tile) + aside, leader.tile);
        follower.addToBook();
    }
}

}  // namespace

void checkBuildEventPeople(Crowd& crowd) {
    const GameManager& game = GameManager::get();
    for (const auto rules : {vehicleRules(), creatureRules(), visitorRules()}) {
        for (int index = 0; index < game.getBuildPileSize(); ++index) {
            const auto names = [&](const VenueRule& rule) { return isAmong(game.builds[index].getItem(), rule.items); };
            // The first match in a set wins, but another set may add to the same item.
            if (const auto rule = std::ranges::find_if(rules, names); rule != rules.end())
                rule->populate({crowd, index});
        }
    }
}

void checkPeopleEventPeople(Crowd& crowd) {
    // Followers go into companions, so this list does not grow during the loop.
    for (People* walker : crowd.walkers) {
        if (walker->visible && walker->is({whiteFarmDuck, greenHeadedDrake, brownMallardHen}) && happens(50))
            addFollowers(crowd, *walker);
    }
}
