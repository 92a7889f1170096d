#pragma once

#include <string_view>

#include "engine/sprite/Sprite.h"
#include "sprites/Look.h"
#include "town/tables/ShortList.h"

// The words in which the tables describe the pieces of an item's sprite. Names are patterns for Look::name.

using FrameNumbers = ShortList<int, 20>;

constexpr FrameNumbers upTo(int last) {
    FrameNumbers numbers;
    for (int number = 1; number <= last; ++number) numbers.push_back(number);
    return numbers;
}

// Whole seconds, drawn once for each sprite.
struct Seconds {
    int least = 0, most = least;

    int draw() const;
};

// Frames shown in turn, for ever.
struct Loop {
    FrameNumbers frames;
    double delay = 0;       // for each frame
    Seconds lead;           // a wait before each lap
    std::string_view last;  // one more frame, whose name breaks the pattern
};

// Where a part stands on its host.
struct Place {
    engine::Vec2 share;   // of the host's size
    engine::Vec2 offset;  // from there, in design units
    engine::Vec2 anchor{0.5, 0.5};
    Flip across = Flip::never;  // when it stands as far from the other side instead
};

inline constexpr Place centre{{0.5, 0.5}};
constexpr Place point(float x, float y, Flip across = Flip::never) { return {{}, {x, y}, {0.5, 0.5}, across}; }
constexpr Place standing(float x, float y, Flip across = Flip::never) { return {{}, {x, y}, {0.5, 0}, across}; }
constexpr Place standingInMiddle(float y) { return {{0.5, 0}, {0, y}, {0.5, 0}}; }

// What becomes of a part at night.
enum class Night {
    lit,     // it stays as it is
    dark,    // it gets the night look of its item, in step with its own motion
    frozen,  // the same, but the dark copy stands still, so that what moves shines through
};

using Condition = bool (*)(const Look&);

template <int fromDesign = 1>
bool byDay(const Look& look) {
    return !look.night && look.design >= fromDesign;
}

template <int fromDesign = 1>
bool atNight(const Look& look) {
    return look.night && look.design >= fromDesign;
}

struct Part {
    std::string_view frame;
    Loop loop;
    Night night = Night::lit;
    Flip flip = Flip::never;
    Place at = centre;
    int z = 0;
    bool figure = false;  // its picture is as large in both graphics sets, so it is scaled to fit
    int chance = 100;     // in percent
    Condition when = nullptr;
    void (*routine)(engine::Sprite& host, const Look&) = nullptr;  // adds what a line of a table cannot say

    bool appliesTo(const Look& look) const { return !when || when(look); }
};

using Parts = std::initializer_list<Part>;

bool happens(int percent);

engine::Action framesOf(const Look& look, std::string_view pattern, const FrameNumbers& numbers, double delay);
engine::Action loopOf(const Look& look, std::string_view pattern, const Loop& loop);  // empty for no frames

// Gives the sprite the part's first picture and facing, and starts `motion`, or else the part's loop. Answers what
// it started.
engine::Action dress(engine::Sprite& sprite, const Look& look, const Part& part, const engine::Action& motion = {});

// A dressed child with its night look; null when it stays away, or its picture is missing.
engine::Sprite* addPart(engine::Sprite& host, const Look& look, const Part& part, const engine::Action& motion = {});
void addParts(engine::Sprite& host, const Look& look, Parts parts);

// Does nothing by day. `running` is what `dress` answered.
void darken(engine::Sprite& sprite, const Look& look, Night night = Night::dark, const engine::Action& running = {});
