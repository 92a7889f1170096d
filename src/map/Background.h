#pragma once

#include <vector>

#include "engine/sprite/Sprite.h"

// The landscape round an area's tiles, in eleven pieces from the parent's origin on.
class Background {
public:
    Background(engine::Node& parent, int area);

    engine::Size size() const { return size_; }
    void checkNight();  // takes the pictures of the time of day, and gives the others back

private:
    const int area_;
    std::vector<engine::Ref<engine::Sprite>> pieces_;
    engine::Size size_;
};

void removeBg(int area);  // gives its pictures back
