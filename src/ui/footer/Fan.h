#pragma once

#include <functional>
#include <vector>

#include "foundation/widgets/SmartButton.h"
#include "kit/Controls.h"

// The menu toggle, and the six buttons that slide out of it. It begins closed.
class Fan : public engine::Node {
public:
    static constexpr float buttonScale = 0.8f, gap = 10;

    // The toggle stands a gap away from `corner`.
    bool init(engine::Vec2 corner, const std::function<void(FooterButton)>& onButton);

    bool isOpen() const { return open_; }
    void menuAnimation();                             // opens or closes it
    engine::Vec2 placeOf(FooterButton button) const;  // while it is open

    SmartButton* menuToggle = nullptr;
    engine::Node *roomBadge = nullptr, *materialBadge = nullptr, *event3rdTag = nullptr;
    SmartButton* button(FooterButton which) const;  // null for one that is not here

private:
    void placeBadge(engine::Node& badge, FooterButton owner);

    std::vector<SmartButton*> buttons_;
    engine::Vec2 home_;  // of the toggle
    bool open_ = false;
};
