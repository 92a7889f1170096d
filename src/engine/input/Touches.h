#pragma once

#include <optional>
#include <vector>

#include "engine/input/Event.h"
#include "engine/node/Node.h"

namespace engine {

// Finds the takers of each finger and keeps them told.
// Whatever comes into the place of a click takes none for half a second: it would be one that was meant for what was
// there before, as the second of a double click.
// What turns out to be none begins late: a press that is dragged or held, or one finger of two.
class Touches {
public:
    void handle(const Event& event, Node& root);
    void pass(double seconds, Node& root);  // of the frames' time
    void clickActsNow();                    // what the last one asked or waited for has come only now

    // A list has begun to scroll: the touch is cancelled for everything inside it.
    void claim(const Touch& touch, Node& list);
    void cancelLost();  // for takers that were hidden or removed
    void cancelAll();
    bool areDown() const { return !holds_.empty() || dropped_; }
    bool isHeldBy(const Node& taker) const;  // a finger that is down has come to it

private:
    struct Hold {
        Ref<Touch> touch;
        Ref<Node> taker;

        bool operator==(const Hold&) const = default;
    };

    // The last press that something took, for as long as the player may still be at it.
    struct Click {
        Ref<Touch> touch;
        Ref<Node> taker, there;         // what it came to, and what lies in its place now
        double age = 0, unchanged = 0;  // since it came down, and since something else has come there
    };

    void down(const Event& event, Node& root);
    bool isStraySecondClick(const Touch& touch, const Node& taker) const;
    void watchPlace(Node& root);
    bool placeHasChanged(Node& root);
    void endClick(Node& root);
    void begin(const Ref<Touch>& touch, Node& root);
    void followDropped(const Event& event, Node& root);
    void beginDropped(Vec2 place, Node& root);
    void follow(const Event& event, Node& root);
    void wheel(const Event& event, Node& root);
    bool release(const Hold& hold);
    void cancelWhere(const std::function<bool(const Hold&)>& lost);

    std::vector<Hold> holds_;
    Click lastClick_;
    Ref<Touch> dropped_;            // until its finger lifts
    std::optional<double> rested_;  // without its first frame, whose time had passed before it came
};

}  // namespace engine
