#pragma once

#include <vector>

#include "engine/sprite/Sprite.h"
#include "town/FigureNames.h"

struct AreaMap;

inline constexpr int practiceKind = figures::sneakyPickpocket;  // of hindrance: one that the lesson's facility bans

// The three troublemakers on whom the player learns to tap. They stand still, and count for no mission.
class PracticeFigures {
public:
    void addTo(AreaMap& map);  // it must have a free tile

    engine::Vec2 firstPlace() const;            // on the screen
    void pointAtNext(engine::Node& overlay);    // the finger follows them, and keeps to the screen
    int lastTile() const { return lastTile_; }  // of the one tapped last

private:
    void tutorPeopleBtnCallback(engine::Node& figure, int tile);
    void aim(engine::Node& pointer, engine::Sprite& finger) const;

    std::vector<engine::Ref<engine::Node>> figures_;
    int lastTile_ = 0;
};
