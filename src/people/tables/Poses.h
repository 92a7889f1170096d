#pragma once

#include "people/tables/Looks.h"
#include "sprites/Part.h"

class People;

// How a special action is played on the spot. Without a row it loops its frames in order, facing either way.
struct Pose {
    enum class Play { loop, once, onceAndHold };  // once: the still frame follows after `pause`
    enum class Facing { either, left, asItIs };

    SpecialAction id;
    FrameNumbers frames;  // empty: all, in order
    Play play = Play::loop;
    double delay = 0.3, pause = 0.5;
    Facing facing = Facing::either;
    std::string_view pattern;               // of frames whose names break the rule
    engine::Vec2 shift;                     // of the body, for frames of another size
    double seconds = 5, rest = 1;           // until the still frame (0: never), and from then until it walks on
    bool (*when)(const People&) = nullptr;  // else the next row of the action holds
    void (*routine)(People&, FrameNames&) = nullptr;  // what a row cannot say
};

Pose poseOf(const People& figure);
FrameNames framesOf(const Pose& pose, std::string_view side);
bool hasSides(SpecialAction action);  // its frames come as "_l" and as "_r"

int frameCountOf(SpecialAction action);   // 0 for an unknown one; below 0 it has no frames of the usual kind
bool waitsForWalk(SpecialAction action);  // it is played on the next walk, not on the spot
bool isAtItem(SpecialAction action);      // the figure goes there, poses, and comes back
