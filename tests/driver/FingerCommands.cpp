#include <set>
#include <stdexcept>

#include "driver/Commands.h"
#include "driver/Finder.h"

using namespace engine;
using enum Event::Kind;

namespace {

struct Stroke {
    Vec2 from, to;
};

long framesIn(double seconds) { return long(std::ceil(seconds / frameSeconds - 1e-6)); }

// The fingers come down in one frame, move evenly, and lift in another.
void gesture(Session& session, std::initializer_list<Stroke> strokes, long movingFrames) {
    const auto frame = [&](Event::Kind kind, float share) {
        for (int finger = 0; const auto& [from, to] : strokes)
            if (kind != move || from != to) session.send({kind, finger++, from + (to - from) * share});
        session.step();
    };
    frame(down, 0);
    for (long i = 1; i <= movingFrames; ++i) frame(move, float(i) / movingFrames);
    frame(up, 1);
}

// A caption counts for the button that it stands on.
Vec2 middleOfTouchable(const std::string& name, int index) {
    std::set<const Node*> passed;
    for (const Node* node : visibleNodes(name)) {
        if (!node->touchable() && !node->describe().text.empty()) node = node->parent();
        if (node->touchable() && passed.insert(node).second && index-- == 0) return node->toWorld(node->middle());
    }
    throw std::runtime_error("nothing to tap: " + name);
}

Vec2 tapPlace(Words& words) {
    if (words.numberFollows()) return words.point();
    const std::string name = words.text();
    return middleOfTouchable(name, int(words.numberOr(0)));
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
    const Vec2 at = tapPlace(words);
    gesture(session, {{at, at}}, 0);
    return {};
}

Reply hold(Session& session, Words& words) {
    const Vec2 at = words.point();
    gesture(session, {{at, at}}, framesIn(words.seconds()));
    return {};
}

Reply drag(Session& session, Words& words) {
    const Stroke stroke{words.point(), words.point()};
    gesture(session, {stroke}, std::max(1L, framesIn(words.seconds())));
    return {};
}

Reply pinch(Session& session, Words& words) {
    const Vec2 middle = words.point();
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

Reply back(Session& session, Words&) {
    session.send({.kind = key, .key = Key::back});
    return {};
}

constexpr Command commands[] = {
    {"step", step},   {"wait", wait},         {"tap", tap},           {"hold", hold},     {"drag", drag},
    {"pinch", pinch}, {"down", finger<down>}, {"move", finger<move>}, {"up", finger<up>}, {"back", back},
};

}  // namespace

std::span<const Command> fingerCommands() { return commands; }
