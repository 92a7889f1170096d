#pragma once

#include "engine/sprite/Sprite.h"

// A full town of sample pictures, all in motion: a background, 700 tiles, 480 different buildings from 60 sheets in
// mixed order, 100 walking figures of five sprites, and 252 sparks in front of it.
class SampleTown : public engine::Node {
public:
    static constexpr float smallestZoom = 0.115f;

    bool init(const std::string& assetsFolder);  // paints its sheets there

    void setZoom(float zoom) { map_->setScale(zoom); }
    void nightFalls();

private:
    void addBackground();
    void addTilesAndBuildings();
    void addFigure(int number);
    void addSpark(int number);
    engine::Sprite* addShaded(engine::Node& parent, const std::string& frame, engine::Vec2 at, int z);

    engine::Node *map_ = nullptr, *ground_ = nullptr;
    std::vector<engine::Sprite*> shaded_;
};
