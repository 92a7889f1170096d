/*
 * Builds sprites from the part descriptions in the tables. A part with a routine is handed to that
 * routine; for the others addPart makes a child, dresses it, places it, darkens it and hangs it on
 * the host. dress answers the action it started, so that the dark copy can be given the same
 * motion. complete does this for a whole item and fits the item's own night look in between.
 */
#include "sprites/Part.h"

#include "engine/action/Actions.h"
#include "sprites/night/NightLook.h"
#include "town/GameManager.h"
#include "town/Season.h"

using namespace engine;

namespace {

void place(Node& node, const Place& at, Size host, const Look& look) {
    node.position = Vec2(at.share.x * host.w, at.share.y * host.h) + at.offset * look.unit;
    node.anchor = at.anchor;
    // Position and anchor must flip together. On a host 600 wide with unit 1, a part at x 460 with
    // anchor 1 moves to x 140 with anchor 0, so it keeps the same distance from the opposite edge.
    if (!look.mirrors(at.across)) return;
    node.position.x = host.w - node.position.x;
    node.anchor.x = 1 - node.anchor.x;
}

void add(Sprite& host, const Look& look, const Part& part) {
    if (!part.routine) {
        // addPart checks the condition and the chance itself; testing them here too would draw the
        // lot twice.
        addPart(host, look, part);
    } else if (part.appliesTo(look) && happens(part.chance)) {
        part.routine(host, look);
    }
}

}  // namespace

Action Reel::operator()(const FrameNumbers& numbers, double delay) const {
    return framesOf(look, pattern, numbers, delay);
}

bool outsideBuildMode(const Look&) { return !GameManager::get().placement.buildMode; }

bool inNewYear(const Look&) { return isInNewYear(); }

int Seconds::draw() const { return most > least ? diceBetween(least, most) : least; }

Action framesOf(const Look& look, std::string_view pattern, const FrameNumbers& numbers, double delay) {
    std::vector<std::string> names;
    for (int number : numbers) names.push_back(look.name(pattern, number));
    return frames(names, delay);
}

Action loopOf(const Look& look, std::string_view pattern, const Loop& loop) {
    if (loop.script) return loop.script({look, pattern});
    if (loop.frames.empty()) return {};
    Action lap = framesOf(look, pattern, loop.frames, loop.delay);
    if (!loop.last.empty()) lap = sequence(lap, framesOf(look, loop.last, {1}, loop.delay));
    // The wait is drawn once, outside the endless loop, so each lap of this sprite has the same
    // one. Three frames of 0.3 with a lead of 2 and a rest of 5 make a lap of 7.9 seconds.
    if (const int seconds = loop.lead.draw(); seconds > 0) lap = sequence(wait(seconds), lap);
    return forever(loop.rest > 0 ? sequence(lap, wait(loop.rest)) : lap);
}

Action dress(Sprite& sprite, const Look& look, const Part& part, const Action& motion) {
    // A script's first frame need not be 1: scripted(pouncingCat, 4) makes the sprite start on
    // picture 4.
    const int first = part.loop.frames.empty() ? 1 : part.loop.frames[0];
    if (!part.frame.empty()) sprite.setFrame(look.name(part.frame, first));
    if (part.unseen) sprite.opacity = 0;
    sprite.mirrored = look.mirrors(part.flip);
    const Action running = motion.empty() ? loopOf(look, part.frame, part.loop) : motion;
    if (!running.empty()) sprite.run(running);
    return running;
}

void strip(Sprite& sprite) {
    sprite.stopAll();
    sprite.clear();
}

Sprite* addPart(Sprite& host, const Look& look, const Part& part, const Action& motion) {
    // The condition comes first, so no lot is drawn for a part that does not apply.
    if (!part.appliesTo(look) || !happens(part.chance)) return nullptr;
    const auto child = make<Sprite>();
    const Action running = dress(*child, look, part, motion);
    if (!child->picture()) return nullptr;
    place(*child, part.at, host.size(), look);
    if (part.figure) child->setScale(look.unit);
    darken(*child, look, part.night, running);
    return host.add(child, part.z);
}

void addParts(Sprite& host, const Look& look, Parts parts) {
    for (const Part& part : parts) add(host, look, part);
}

void complete(Sprite& sprite, const Look& look, Parts parts, Night night, const Action& running) {
    // Without a dusk marker this is the end of the list: the first loop adds all the parts, the
    // night look follows, and the second loop has nothing to do.
    const Part* const atDusk = std::ranges::find_if(parts, &Part::isDusk);
    for (const Part* part = parts.begin(); part != atDusk; ++part) add(sprite, look, *part);
    giveNightLook(sprite, look, night, running);
    for (const Part* part = atDusk; part != parts.end(); ++part)
        if (!part->isDusk) add(sprite, look, *part);
}
