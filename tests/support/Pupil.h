#pragma once

#include "support/GameFixture.h"

// Follows tutorials and celebrations with nothing but what the screen shows: the finger, or else a tap.
class Pupil : public GameFixture {
protected:
    static int tutorial();  // the one that runs
    static int page();

    void obeyOnce();                      // waits for the page, and does what it asks
    bool finishTutorial();                // false if it does not end
    bool findTheWayHome();                // through tutorials, gifts and boards
    std::function<void()> beforeObeying;  // for a picture, or a naughty tap

private:
    std::optional<engine::Vec2> placePointedAt();
};
