#pragma once

#include "engine/scene/Stage.h"
#include "map/MapFixture.h"

// A town whose figures can be set by hand.
class PeopleFixture : public MapFixture {
protected:
    static Crowd& crowd() { return map().crowd; }

    static People& addWalker(Figure who, int tile) {
        People& walker = crowd().addWalker(crowd().streets.z(tile));
        walker.takeRole(who);
        walker.resetPos(crowd().streets.standingPoint(tile), tile);
        walker.stopAll();
        walker.actionPending = false;
        return walker;
    }

    // Time in long frames: minutes pass quickly. Answers the seconds until `done`, or -1.
    static double live(double seconds, const std::function<bool()>& done = {}, double frame = 0.1) {
        engine::Stage::get().frame(0);  // what was just started begins
        for (double passed = 0; passed < seconds; passed += frame) {
            engine::Stage::get().frame(frame);
            if (done && done()) return passed + frame;
        }
        return -1;
    }
};
