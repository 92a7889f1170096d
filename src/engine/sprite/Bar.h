#pragma once

#include "engine/sprite/Sprite.h"

namespace engine {

// Shows the left 0 to 100 percent of a picture, and is as large as all of it. It begins empty.
class Bar : public Sprite {
public:
    static Ref<Bar> frame(std::string_view name);
    static Ref<Bar> file(std::string_view path);

    using Sprite::Sprite;

    float percent() const { return percent_; }
    void setPercent(float percent);

protected:
    void draw(DrawList& list, const Transform& world) const override;

private:
    float percent_ = 0;
};

// On a bar: from one percentage to another.
Action progress(double seconds, float from, float to);

}  // namespace engine
