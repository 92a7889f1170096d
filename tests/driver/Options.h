#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "support/engine/Headless.h"

// How the driver's device is set up; docs/driver.md lists the options.
struct Options {
    std::string data, cloud;  // folders; empty for the defaults
    std::string ads;          // a file with the ad configuration in the clear
    int64_t clock = Headless::startEpoch;
    double zone = Headless::startZone;
    std::optional<uint32_t> seed;
    int screenWidth = 1136, screenHeight = 640;
    std::optional<engine::Rect> safeArea;
    std::vector<std::pair<std::string, std::string>> device;
    bool gallery = false;

    // Both throw std::runtime_error.
    static Options parse(const std::vector<std::string>& arguments);
    static Options parse(std::string_view line);
};
