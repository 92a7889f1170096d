#pragma once

#include "town/GameManager.h"

// Plays by the rules alone, with no more than the screens would offer: takes every reward, runs the errands of the
// town missions, and spends the rest on the dearest shops that it can afford.
class GreedyPlayer {
public:
    explicit GreedyPlayer(GameManager& game) : game_(game) {}

    void act();
    void watchVideo();

private:
    void raiseTown();
    void claimRewards();
    void runErrands();
    void buildShops();
    void buildFacilities();
    void raiseShops();

    int newestArea() const { return areaOpenedAs(game_.progress.openAreaCount); }
    bool lacksMissions() const;
    bool isOffered(Item item) const;
    bool build(Item item, int area);
    bool buildWhereThereIsRoom(Item item);

    GameManager& game_;
};
