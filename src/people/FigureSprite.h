#pragma once

#include "engine/sprite/Sprite.h"

// A sprite that wears the night by itself, whatever frame it shows: frames with a light of their own stay bright.
class FigureSprite : public engine::Sprite {
public:
    explicit FigureSprite(std::string_view frame);

    bool darkened;                // starts as the town is
    std::function<void()> onTap;  // without one, touches pass it by

    bool touchable() const override { return onTap && opacity > 0; }

protected:
    void draw(engine::DrawList& list, const engine::Transform& world) const override;
    engine::Take touchBegan(const engine::Touch& touch) override;
    void touchEnded(const engine::Touch& touch) override;
};
