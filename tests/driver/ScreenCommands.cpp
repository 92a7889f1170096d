/*
 * Reports what the running game shows and plays, without stepping a frame. The look command passes
 * the nodes that visibleNodes finds through describe, and shot reads the current draw list back as
 * pixels and writes them as a PNG. Asking for the sounds also empties the session's list.
 */
#include <stdexcept>

#include "driver/Commands.h"
#include "driver/Finder.h"
#include "engine/scene/Stage.h"
#include "engine/sprite/Pictures.h"

using namespace engine;

namespace {

// Rounds in double, so that a float 0.1 is reported as 0.1 and not with the tail it has as a
// double.
Value hundredths(float number) { return std::round(double(number) * 100) / 100; }

// The place is the middle of the node's box in the world, not a corner, and the size is that of
// the same box.
Value describe(const Node& node) {
    const auto [picture, text] = node.describe();
    const Rect box = node.worldBounds();
    Reply reply{{"name", picture},
                {"text", text},
                {"x", hundredths(box.middle().x)},
                {"y", hundredths(box.middle().y)},
                {"w", hundredths(box.w)},
                {"h", hundredths(box.h)},
                {"z", node.z()},
                {"tag", node.tag},
                {"opacity", int(node.opacity)},
                {"mirrored", node.mirrored},
                {"touchable", node.touchable()},
                {"actions", node.actionCount()}};
    // Left out for other nodes, as only a touchable one can be reached.
    if (node.touchable()) reply.emplace_back("reached", isReached(node));
    return reply;
}

Reply look(Session&, Words& words) {
    Value::List nodes;
    // Without a name the empty text selects every visible node.
    for (const Node* node : visibleNodes(words.textOr(""))) nodes.push_back(describe(*node));
    return {{"nodes", std::move(nodes)}};
}

Reply sheets(Session&, Words&) {
    const std::vector<std::string> paths = Pictures::get().sheets();
    return {{"sheets", Value::List(paths.begin(), paths.end())}};
}

// The exchange leaves an empty list behind, so the next call reports only what has played since.
Reply sounds(Session& session, Words&) { return {{"sounds", std::exchange(session.sounds, {})}}; }

Reply shot(Session& session, Words& words) {
    const std::string path = words.text();
    const Pixels picture = session.display->read(Stage::get().drawList());
    if (picture.empty()) throw std::runtime_error("this machine cannot draw");
    if (!writePng(path, picture)) throw std::runtime_error("cannot write " + path);
    return {};
}

constexpr Command commands[] = {{"look", look}, {"sheets", sheets}, {"sounds", sounds}, {"shot", shot}};

}  // namespace

std::span<const Command> screenCommands() { return commands; }
