#pragma once

#include <optional>

#include "kit/Dialog.h"

struct DrawnPrize {
    std::string picture, name;
    bool rare = false;                 // its ball has another colour
    std::function<void()> onSettled;   // it has stood still for a moment
    std::optional<engine::Vec2> slot;  // where on the screen it flies at the end; else it fades
};

// The lottery drum turns, and its ball opens to a prize. It only shows: that is paid and owned before.
// A tap skips to the end, and it closes by itself.
class DrawShow : public Message {
public:
    void init(DrawnPrize prize);

private:
    struct Timing {
        double appears, growsFor, settles, leaves;
    };

    void gachaBtnCallback();
    engine::Vec2 rollMachine();  // answers where its ball comes out
    void dropBall(engine::Vec2 start);
    void reveal(const Timing& timing);
    void addName(std::string_view name, const engine::Node& picture, const Timing& timing);
    void createStar(engine::Vec2 at, int count, double delay);
    std::string inBallColor(std::string_view stem) const;

    DrawnPrize prize_;
};
