#pragma once

#include "engine/sprite/Sprite.h"

inline constexpr engine::Color hindranceGlow{105, 155, 255};  // they pulse between this and their own colours

// A sprite that wears the night by itself, whatever frame it shows: frames with a light of their own stay bright.
class FigureSprite : public engine::Sprite {
public:
    explicit FigureSprite(std::string_view frame);

    bool darkened;                // starts as the town is
    bool inLamplight = false;     // of the item that it is on: the night is half as dark there
    std::function<void()> onTap;  // without one, touches pass it by

    bool touchable() const override;
    bool takesSecondClickOn(const engine::Node&) const override { return true; }  // whoever is tapped, is meant

protected:
    void draw(engine::DrawList& list, const engine::Transform& world) const override;
    engine::Take touchBegan(const engine::Touch& touch) override;
    void touchEnded(const engine::Touch& touch) override;
};
