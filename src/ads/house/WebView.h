#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/node/Node.h"

// The place of a web page. The game draws none: a device that does, reads this state and calls the three handlers.
class WebView : public engine::Node {
public:
    using Url = const std::string&;

    explicit WebView(engine::Size size) : size_(size) { visible = false; }

    engine::Size size() const override { return size_; }
    void reload() { ++loads; }

    std::string address;
    int loads = 0;                     // each without cached data
    std::vector<std::string> scripts;  // to run in the loaded page
    bool bounces = true, focusable = true;

    std::function<bool(Url)> shouldStartLoading = [](Url) { return true; };
    std::function<void(Url)> didFinishLoading = [](Url) {}, didFailLoading = [](Url) {};

private:
    engine::Size size_;
};
