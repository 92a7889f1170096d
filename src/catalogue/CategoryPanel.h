#pragma once

#include <functional>

#include "engine/node/Node.h"

class CategoryTicks;

// The check boxes of a material tab at the left edge of the screen, or, folded, their handle.
// Its origin is the middle of the screen.
class CategoryPanel : public engine::Node {
public:
    static constexpr double slideSeconds = 0.2;

    std::function<void()> onFold;
    std::function<void(int category)> onTick;  // or CategoryTicks::all

    void show(const CategoryTicks& ticks, bool unfolded);
    void slideTo(const CategoryTicks& ticks, bool unfolded);  // what is there goes out, then the other comes in

private:
    engine::Node* addFace(const CategoryTicks& ticks, bool unfolded);
    engine::Ref<engine::Node> makeBoxes(const CategoryTicks& ticks);
    void addCategory(engine::Node& board, const CategoryTicks& ticks, int category);
};
