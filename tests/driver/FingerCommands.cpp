/*
 * Turns the words of a command into touch, wheel and key events for the session. Strokes run
 * through gesture, which sends the events of a frame and then steps it, so they are over when the
 * command returns. The commands down, move, up and back only queue their event; it reaches the
 * game with the next frame that is stepped, so several of them can share a frame.
 */
#include <set>
#include <stdexcept>

#include "driver/Commands.h"
#include "driver/Finder.h"
#include "engine/scene/Stage.h"
#include "services/Game.h"

using namespace engine;
using enum Event::Kind;

namespace {

struct Stroke {
    Vec2 from, to;
};

// Rounds up to whole frames. The small margin keeps a time that lands a hair above a whole number
// of frames through rounding from costing one frame more; 0 seconds gives 0 frames.
long framesIn(double seconds) { return long(std::ceil(seconds / frameSeconds - 1e-6)); }

// The fingers come down in one frame, move evenly, and lift in another.
void gesture(Session& session, std::initializer_list<Stroke> strokes, long movingFrames) {
    const auto frame = [&](Event::Kind kind, float share) {
        // A stroke that stays in place sends no move, but its frames still pass; that is how a
        // hold works.
        for (int finger = 0; const auto& [from, to] : strokes)
            if (kind != move || from != to) session.send({kind, finger++, from + (to - from) * share});
        session.step();
    };
    frame(down, 0);
    // Four moving frames give the shares 0.25, 0.5, 0.75 and 1, so the fingers are at their end
    // before the frame that lifts them. With none, the lift follows in the frame after the touch,
    // as for a tap.
    for (long i = 1; i <= movingFrames; ++i) frame(move, float(i) / movingFrames);
    frame(up, 1);
}

// A caption counts for the button that it stands on.
Node& touchableNamed(const std::string& name, int index) {
    // A button and its caption may both match the name; the set makes them count once, so that
    // index 1 means the second button and not the first one again.
    std::set<const Node*> passed;
    for (Node* node : visibleNodes(name)) {
        if (!node->touchable() && !node->describe().text.empty()) node = node->parent();
        if (node->touchable() && passed.insert(node).second && index-- == 0) return *node;
    }
    throw std::runtime_error("nothing to tap: " + name);
}

void tapAt(Session& session, Vec2 at) { gesture(session, {{at, at}}, 0); }

Reply tapNode(Session& session, Node& node) {
    // Keeps the node alive, as the frame may take it out of the scene and it is still needed
    // afterwards.
    const Ref<Node> held = &node;
    const Vec2 at = node.toWorld(node.middle());
    session.send({down, 0, at});
    session.step();
    // Asked while the finger is still down, between the two frames.
    const bool reached = Stage::get().touches.isHeldBy(node);
    session.send({up, 0, at});
    session.step();
    return {{"reached", reached}};
}

Reply step(Session& session, Words& words) {
    session.step(long(words.numberOr(1)));
    return {};
}

Reply wait(Session& session, Words& words) {
    session.step(framesIn(words.seconds()));
    return {};
}

Reply tap(Session& session, Words& words) {
    // A number in quotes is a name here, so a button with the text 5 is tapped with "5".
    if (words.numberFollows()) {
        tapAt(session, words.point());
        return {};
    }
    const std::string name = words.text();
    if (name != "tile") return tapNode(session, touchableNamed(name, int(words.numberOr(0))));
    const Vec2 at = placeOfTile(words.integer());
    if (!Rect{{}, Game::SCREEN_SIZE}.contains(at)) throw std::runtime_error("that tile is off the screen");
    tapAt(session, at);
    return {};
}

Reply hold(Session& session, Words& words) {
    const Vec2 at = words.point();
    gesture(session, {{at, at}}, framesIn(words.seconds()));
    return {};
}

Reply drag(Session& session, Words& words) {
    // Braces evaluate from left to right, so the first point read is the start.
    const Stroke stroke{words.point(), words.point()};
    // At least one moving frame, or a drag of 0 seconds would lift without having moved.
    gesture(session, {stroke}, std::max(1L, framesIn(words.seconds())));
    return {};
}

Reply pinch(Session& session, Words& words) {
    const Vec2 middle = words.point();
    // The two numbers are distances between the fingers. From 200 to 100 around x 500, they start
    // at 400 and 600 and end at 450 and 550.
    const Vec2 from(words.number() / 2, 0), to(words.number() / 2, 0);
    gesture(session, {{middle - from, middle - to}, {middle + from, middle + to}},
            std::max(1L, framesIn(words.seconds())));
    return {};
}

template <Event::Kind kind>
Reply finger(Session& session, Words& words) {
    session.send({kind, words.integer(), words.point()});
    return {};
}

Reply turnWheel(Session& session, Words& words) {
    session.send({.kind = wheel, .position = words.point(), .notches = float(words.number())});
    session.step();
    return {};
}

Reply back(Session& session, Words&) {
    session.send({.kind = key, .key = Key::back});
    return {};
}

constexpr Command commands[] = {
    {"step", step},     {"wait", wait},   {"tap", tap},           {"hold", hold},
    {"drag", drag},     {"pinch", pinch}, {"down", finger<down>}, {"move", finger<move>},
    {"up", finger<up>}, {"back", back},   {"wheel", turnWheel},
};

}  // namespace

std::span<const Command> fingerCommands() { return commands; }
