#pragma once

#include <string_view>

#include "engine/sprite/Sprite.h"
#include "foundation/Chance.h"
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

// Plays the frames of one pattern: play({1, 2, 1}, 0.3).
struct Reel {
    const Look& look;
    std::string_view pattern;

    engine::Action operator()(const FrameNumbers& numbers, double delay) const;
    Reel of(std::string_view other) const { return {look, other}; }
};

// A whole motion, for what is more than a loop. Whatever it draws by lot holds for the life of the sprite.
using Script = engine::Action (*)(const Reel& play);

// Frames shown in turn, for ever.
struct Loop {
    FrameNumbers frames;
    double delay = 0;       // for each frame
    Seconds lead;           // a wait before each lap
    std::string_view last;  // one more frame, whose name breaks the pattern
    double rest = 0;        // a wait after each lap
    Script script = nullptr;
};

constexpr Loop resting(const FrameNumbers& frames, double delay, double rest) { return {frames, delay, {}, {}, rest}; }
constexpr Loop scripted(Script script, int firstFrame = 1) { return {.frames = {firstFrame}, .script = script}; }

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
constexpr Place cornerAt(float x, float y, Flip across = Flip::never) { return {{}, {x, y}, {0, 0}, across}; }
constexpr Place offCentre(float x, float y, Flip across = Flip::never) {
    return {{0.5, 0.5}, {x, y}, {0.5, 0.5}, across};
}
constexpr Place standingInMiddle(float y) { return {{0.5, 0}, {0, y}, {0.5, 0}}; }

// What becomes of a part at night.
enum class Night {
    lit,     // it stays as it is
    dark,    // a dark copy moves in step with it; an item with a night row gets that instead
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

inline bool isTurned(const Look& look) { return look.turned; }
inline bool isUnturned(const Look& look) { return !look.turned; }
inline bool withExtras(const Look& look) { return look.extras; }
bool outsideBuildMode(const Look& look);
bool inNewYear(const Look& look);

struct Part {
    std::string_view frame;  // empty for a base that keeps the item's picture
    Loop loop;
    Night night = Night::lit;
    Flip flip = Flip::never;
    Place at = centre;
    int z = 0;
    bool figure = false;  // its picture is as large in both graphics sets, so it is scaled to fit
    int chance = 100;     // in percent
    Condition when = nullptr;
    void (*routine)(engine::Sprite& host, const Look&) = nullptr;  // adds what a line of a table cannot say
    bool unseen = false;                                           // a base that only carries its parts
    bool isDusk = false;

    bool appliesTo(const Look& look) const { return !when || when(look); }
};

using Parts = std::initializer_list<Part>;

// Among an item's parts: here the item itself gets its night look, which is otherwise the last thing. Its dark copy
// covers the parts before, and a night row drops them; the parts after stay as they are.
inline constexpr Part dusk{.isDusk = true};

constexpr Part cover(std::string_view frame, Night night = Night::lit, int z = 0) {
    return {.frame = frame, .night = night, .z = z};
}

// A person or an animal.
constexpr Part figure(std::string_view frame, const Place& at, const Loop& loop = {}, Flip flip = Flip::never,
                      int z = 0) {
    return {frame, loop, Night::dark, flip, at, z, true};
}

constexpr Part byChance(int percent, Part part, Condition when = nullptr) {
    part.chance = percent;
    part.when = when;
    return part;
}

constexpr Part only(Condition when, const Part& part) { return byChance(100, part, when); }

constexpr Part shining(Part part) {
    part.night = Night::lit;
    return part;
}

engine::Action framesOf(const Look& look, std::string_view pattern, const FrameNumbers& numbers, double delay);
engine::Action loopOf(const Look& look, std::string_view pattern, const Loop& loop);  // empty for no frames

// Gives the sprite the part's first picture and facing, and starts `motion`, or else the part's loop. Answers what
// it started.
engine::Action dress(engine::Sprite& sprite, const Look& look, const Part& part, const engine::Action& motion = {});
void strip(engine::Sprite& sprite);  // of its actions and children

// A dressed child with its dark copy; null when it stays away, or its picture is missing. The copy runs `motion` as
// well, so what moves the child is started on it afterwards.
engine::Sprite* addPart(engine::Sprite& host, const Look& look, const Part& part, const engine::Action& motion = {});
void addParts(engine::Sprite& host, const Look& look, Parts parts);

// Adds the parts of an item and gives it its night look. `running` is what `dress` answered.
void complete(engine::Sprite& sprite, const Look& look, Parts parts, Night night = Night::dark,
              const engine::Action& running = {});
