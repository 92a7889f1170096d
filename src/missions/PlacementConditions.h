#pragma once

class GameManager;

// The few conditions of placement rules that are no matter of counting. They speak of the item in hand.
namespace rules {

bool hasReachedIsland(const GameManager& game);
bool standsInPaddy(const GameManager& game);
bool isSecondPoster(const GameManager& game);  // on a candy store, with a plank fence or another store that has one
bool bothHostsWearCharms(const GameManager& game);  // the torii gate and the block wall
bool bothHostsWearSnow(const GameManager& game);    // the two brick houses

// The laundry and the grill bar make bad neighbours.
bool standsBesidePartner(const GameManager& game);
bool wasMovedFromPartner(const GameManager& game);

}  // namespace rules
