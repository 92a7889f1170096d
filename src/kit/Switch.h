#pragma once

#include "foundation/widgets/SmartButton.h"

// A button that turns something on, and off again. Of a double click it takes the first one alone, for with the second
// nothing would have come of it.
class Switch : public SmartButton {
public:
    bool init(std::string_view frame, std::function<void()> handler) {
        if (!frame.empty()) setPictures(frame);
        if (handler) onClick = [handler = std::move(handler)](engine::Button&) { handler(); };
        return true;
    }
    bool takesSecondClickOn(const engine::Node&) const override { return false; }
};
