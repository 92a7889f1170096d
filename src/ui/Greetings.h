#pragma once

#include "engine/node/Node.h"

class UILayer;
struct Greeting;

// What the game tells the player without being asked: a new day, the money of the time away, a rise, a season.
// The rules and the save know what is due, so waiting loses nothing. One comes at a time, in the plain town: the
// player is brought home for it, but not from under his finger. Nor does his next tap turn unread what has come.
class Greetings {
public:
    explicit Greetings(UILayer& hud) : hud_(hud) {}

    bool playerLooks = true;  // kept by the scene: they wait until he does
    bool townNamed = false;   // and the parents have a word to say about it
    bool telling = false;     // what shows has come by itself; so does all that follows it

    void process(float dt);
    bool areDue() const { return next_; }

private:
    bool mayCome() const;
    void letRead();

    float untouched_ = 0;  // seconds since a finger was down
    UILayer& hud_;
    const Greeting* next_ = nullptr;
    float arrival_ = 1;               // for so long the town shows first
    float calm_ = 0;                  // for so long the next one could have come
    engine::Ref<engine::Node> page_;  // the last that has come by itself
};
