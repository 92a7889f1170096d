#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/draw/Display.h"

// What is measured alike in the sample town and in the real one. The display must be a LiveDisplay.
struct Zooming {
    std::unique_ptr<engine::Display>& display;
    float smallestZoom;
    std::function<void(float)> setZoom;
    std::function<void()> step;

    void compareAtEveryZoom(const std::string& town) const;
    void zoomIn(const std::string& town) const;  // from the whole map to full size
};
