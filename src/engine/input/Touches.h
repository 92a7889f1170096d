#pragma once

#include <vector>

#include "engine/input/Event.h"
#include "engine/node/Node.h"

namespace engine {

// Finds the takers of each finger and keeps them told.
class Touches {
public:
    void handle(const Event& event, Node& root);

    // A list has begun to scroll: the touch is cancelled for everything inside it.
    void claim(const Touch& touch, const Node& list);
    void cancelLost();  // for takers that were hidden or removed
    void cancelAll();
    bool areDown() const { return !holds_.empty(); }
    bool isHeldBy(const Node& taker) const;  // a finger that is down has come to it

private:
    struct Hold {
        Ref<Touch> touch;
        Ref<Node> taker;

        bool operator==(const Hold&) const = default;
    };

    void down(const Event& event, Node& root);
    void follow(const Event& event);
    void wheel(const Event& event, Node& root);
    bool release(const Hold& hold);
    void cancelWhere(const std::function<bool(const Hold&)>& lost);

    std::vector<Hold> holds_;
};

}  // namespace engine
