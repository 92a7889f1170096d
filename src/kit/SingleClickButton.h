#pragma once

#include "foundation/widgets/SmartButton.h"

// Of a double click it takes the first one alone: the second would turn off again what the first has turned on, or open
// the same page twice.
class SingleClickButton : public SmartButton {
public:
    bool init(std::string_view frame, std::function<void()> handler) {
        if (!frame.empty()) setPictures(frame);
        if (handler) onClick = [handler = std::move(handler)](engine::Button&) { handler(); };
        return true;
    }
    bool takesSecondClickOn(const engine::Node&) const override { return false; }
};
