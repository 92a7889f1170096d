// The creatures of river and sea come up, idle, and sink again: at once, when they are tapped.
#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "foundation/Chance.h"
#include "people/People.h"
#include "people/tables/Looks.h"
#include "town/FigureNames.h"

using namespace engine;
using namespace figures;

namespace {

// Kept in buildStep. A tap has an effect only while idling, so neither the rise nor the sinking
// can be interrupted by one.
enum Step { appearing, idling, away };

constexpr int firstSmallLook = 3;  // the sea ghost has two large looks and two small ones

struct Show {
    Action appear, idle, vanish;
};

// Builds all three parts from the present look, so actionType must not change between coming up
// and sinking.
Show showOf(const People& figure) {
    if (figure.is(riverImp)) {
        const auto play = [](std::vector<int> list) { return frames(frameNames("action_1_144_%02d.png", list), 0.3); };
        return {sequence(repeat(dice(3) + 3, play({1, 2})), play({3, 4})), repeat(dice(10) + 10, play({5, 6})),
                play({7, 4, 3, 2, 1, 2, 1})};
    }
    const bool plain = figure.is(shySeaMaiden);
    // The doubled percent sign survives the first filling: look 2 gives front_156_2_%02d.png,
    // ready for the frame number.
    const std::string pattern = plain ? "front_155_%02d.png" : fillIn("front_156_%d_%%02d.png", figure.actionType);
    const auto play = [&](int first, int last, double delay) {
        return frames(frameNames(pattern, first, last), delay);
    };
    if (plain) return {play(1, 4, 0.3), play(5, 13, 0.2), play(13, 17, 0.3)};
    // A large look idles up to frame 13 and sinks with 13 to 16; a small one idles up to 9 and
    // sinks with 9 to 12.
    const int lastIdle = figure.actionType < firstSmallLook ? 13 : 9;
    return {play(1, 3, 0.8), play(4, lastIdle, 0.3), play(lastIdle, lastIdle + 3, 0.3)};
}

bool playsHideAndSeek(Figure who) { return who.is({riverImp, shySeaMaiden, giantSeaShadow}); }

}  // namespace

void People::firstAnimation() {
    if (!playsHideAndSeek(*this)) return;
    stopEverything();
    activity = Activity::acting;
    body->mirrored = happens(50);
    if (kind == giantSeaShadow.kind) {
        const bool large = actionType < firstSmallLook;
        // Draws among looks 1 and 2 for a large shadow and 3 and 4 for a small one, so the size
        // stays the same from one showing to the next.
        actionType = dice(2) + (large ? 1 : firstSmallLook);
        if (large) body->position = actionTargetPos + Vec2{body->mirrored ? -60 : 60, 300};
    }
    body->visible = true;
    buildStep = appearing;
    const Show parts = showOf(*this);
    // When nobody taps, the end of the idling calls tapAnimation itself. By then buildStep is
    // idling, so the creature sinks in the same way.
    play(sequence(parts.appear, call([this] { buildStep = idling; }), parts.idle, call([this] { tapAnimation(); })));
}

void People::tapAnimation() {
    if (!playsHideAndSeek(*this) || buildStep != idling) return;
    // Set before the sinking starts, so that further taps are ignored until the creature is up
    // again.
    buildStep = away;
    stopEverything();
    // After the pause firstAnimation makes the body visible again and the round begins anew.
    play(sequence(showOf(*this).vanish, hide(), wait(dice(10) + 5), call([this] { firstAnimation(); })));
}
