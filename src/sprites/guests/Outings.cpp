// Townspeople on a day out: picnics, the beach, the pond and the camp.
#include "engine/action/Actions.h"
#include "sprites/animations/Scripts.h"
#include "sprites/guests/Guests.h"
#include "sprites/guests/Townsfolk.h"

using namespace engine;
using enum Flip;

namespace {

struct Picnicker {
    std::string_view frames;
    int frameCount;
    // The way the unmirrored picture faces, from which addPicnickers works out whether a guest at
    // a corner needs mirroring.
    bool looksLeft = false;
    float lift = 0;
};

// The last one lies down, and only has room in the middle.
constexpr Picnicker picnickersBehind[] = {
    {"action_1_094_0{i}.png", 2, true},
    {"action_1_095_0{i}.png", 4},
    {"action_1_096_0{i}.png", 3},
    {"action_1_097_0{i}.png", 4, true},
    {"action_1_098_0{i}.png", 2, false, 10},
    {"action_5_014_0{i}.png", 2, true, 10},
    {"action_5_00{i}.png", 1, false, 10},
    {"action_4_014_0{i}.png", 2},
};
// Both an index into picnickersBehind and the number of rows before it, so the lying one must stay
// last: dice(lyingPicnicker) draws 0 to 6 and thereby leaves it out.
constexpr int lyingPicnicker = 7;
constexpr Picnicker picnickersInFront[] = {{"action_4_003_0{i}.png", 2},
                                           {"mat_picnic_sheet_random character_1_0{i}.png", 2},
                                           {"mat_picnic_sheet_random character_2_0{i}.png", 2}};

// `at` names the picture's lower corner or middle, but the picture is mirrored where it stands.
void addPicnicker(Sprite& sheet, const Look& look, const Picnicker& who, Place at, bool mirrored) {
    at.offset.y += who.lift;
    Sprite* part = addPart(sheet, look, figure(who.frames, at, {upTo(who.frameCount), 1}, mirrored ? always : never));
    if (!part) return;
    // Anchor and position move together, so the picture keeps its place: with an anchor of 0 and a
    // width of 80, the position moves by 40 times look.unit. The shift must be worked out before
    // the anchor changes.
    part->position.x += (0.5f - part->anchor.x) * part->size().w * look.unit;
    part->anchor.x = 0.5f;
}

constexpr int plainBather = 0, wavingBather = 1;

// Kind 2 is the bather who is neither plain nor waving. The result can be null, which addFloater
// checks before it moves the bather.
Sprite* addBather(Sprite& host, const Look& look, int kind, Vec2 at) {
    if (kind != wavingBather)
        return addPart(host, look, figure(kind == plainBather ? "action_1_106.png" : "action_1_108.png", {{}, at}));
    return addPart(host, look, figure("action_1_107_0{i}_{f}.png", point(at.x, at.y + 30), {upTo(2), 0.5}, turned));
}

Action angling(const Reel& play) {
    // The third picture is held for 3 to 12 times 0.3 seconds, roughly one to three and a half
    // seconds, before the rod moves.
    const Action patience = repeat(diceBetween(3, 12), play({3}, 0.3));
    const Action tugs = repeat(diceBetween(1, 4), play({3, 4}, 0.3));
    return forever(sequence(waitBetween(1, 5), play(upTo(3), 0.3), patience, play({4}, 0.3), tugs, play({5, 6}, 0.3)));
}

// The noodles come to the guests one after the other.
template <int place>
Action catchingNoodles(const Reel& play) {
    const auto turn = [&](const FrameNumbers& frames, double pause) {
        const double dawdle = fraction();
        // The two waits share out 0.9 seconds by place: place 0 waits 0 before and 0.9 after,
        // place 2 waits 0.6 and 0.3. The sum is the same for all places, which only shifts their
        // turns against each other.
        return sequence(wait(0.5 + 0.3 * place + dawdle), play(frames, 0.3), wait(pause + 0.3 * (3 - place) + dawdle));
    };
    // The pauses even out the frames: four frames and 0.6 make 1.8 seconds, as do six frames and
    // no pause. A new turn should keep to that sum. A miss never reaches pictures 3 and 4.
    const Action quick = turn({1, 2, 3, 4}, 0.6), slow = turn({1, 2, 1, 2, 3, 4}, 0), miss = turn({1, 2, 1, 2}, 0.6);
    // Both orders are the same cycle, entered at a different turn.
    return forever(happens(17) ? sequence(miss, quick, slow) : sequence(quick, slow, miss));
}

// Its body, where it has one apart, is behind the flume.
struct NoodleEater {
    // Empty for an eater who is drawn in one piece. Otherwise body and arms are two parts at the
    // same point, with the flume between them.
    std::string_view body, arms;
    Script script;
    Vec2 at;
};

}  // namespace

void addPicnickers(Sprite& sheet, const Look& look) {
    bool someoneLies = false;
    if (happens(50)) {
        const int kind = dice(std::size(picnickersBehind));
        // Must be settled before the corners are filled, since a lying guest takes the room of one
        // of them.
        someoneLies = kind == lyingPicnicker;
        const Place middle{{0.5, 0}, {someoneLies ? -30.f : 0, 115}, {0.5, 0}, turned};
        addPicnicker(sheet, look, picnickersBehind[kind], middle, someoneLies ? look.turned : happens(50));
    }
    for (const bool left : {true, false}) {
        // Beside a lying guest one corner stays open: the right one on an unturned sheet, the left
        // one on a turned sheet.
        if (!happens(50) || (someoneLies && left != look.turned)) continue;
        const Picnicker& who = picnickersBehind[dice(lyingPicnicker)];
        // Corner guests face the middle: at the left a picture that looks left is mirrored, at the
        // right one that looks right.
        addPicnicker(sheet, look, who, cornerAt(40, 90, left ? never : always), who.looksLeft == left);
    }
    if (happens(50)) addPicnicker(sheet, look, oneOf(picnickersInFront), cornerAt(0, 40), false);
    if (happens(50)) addPicnicker(sheet, look, oneOf(picnickersInFront), cornerAt(20, 20, always), true);
}

void addSunbathers(Sprite& parasol, const Look& look) {
    const int first = dice(3), second = dice(2);
    if (happens(20)) addBather(parasol, look, first, {245, 165});
    // The two are never the same kind. With first 1, a second of 1 becomes 2; with first 2, the
    // second is 0 or 1 and needs no change.
    if (happens(20)) addBather(parasol, look, second == first ? second + 1 : second, {150, 120});
}

void addFloater(Sprite& shell, const Look& look) {
    const int kind = dice(3);
    // Kinds 1 and 2 use the rare slots 0 and 1. When the slot is full the plain bather comes
    // instead, who takes none.
    const bool comes = kind != plainBather && takeRareSlot(kind - 1);
    Sprite* bather = addBather(shell, look, comes ? kind : plainBather, {145, 170});
    if (!bather) return;
    // The resting place is read after the bather has been added, as the moves need its final
    // position. Moves of no length make it jump by two units every 0.3 seconds instead of gliding.
    const Vec2 up = bather->position, down = up - Vec2(0, 2 * look.unit);
    bather->run(forever(sequence(moveTo(0, down), wait(0.3), moveTo(0, up), wait(0.3))));
}

void addAnglers(Sprite& pond, const Look& look) {
    struct Spot {
        Vec2 at;
        Flip flip = never;  // at the sides the rod would hang over the boards
    };
    constexpr Spot near[] = {{{530, 250}, always}, {{370, 190}}}, far[] = {{{285, 300}, always}, {{385, 340}}};
    const int first = dice(2), others = dice(2);
    const std::pair<std::string_view, Spot> anglers[] = {{"action_4_011_0{i}.png", near[first]},
                                                         {"action_4_102_0{i}.png", far[others]},
                                                         {"action_4_103_0{i}.png", far[1 - others]},
                                                         {"action_5_102_0{i}.png", near[1 - others]}};
    // Each angler has a chance of 20 percent of its own, so the pond may stay empty or hold
    // several.
    for (const auto& [frames, spot] : anglers)
        addPart(pond, look, byChance(20, figure(frames, {{}, spot.at}, scripted(angling), spot.flip)));
}

void addNoodleEaters(Sprite& flume, const Look& look) {
    constexpr Vec2 behind[] = {{210, 220}, {285, 265}};
    // One draw gives the two eaters with a body the two places behind the flume, so they never
    // share one. Their turn for the noodles stays with the eater and does not follow the seat.
    const int first = dice(2);
    const NoodleEater eaters[] = {{"action_1_102.png", "action_1_102_0{i}.png", catchingNoodles<0>, behind[first]},
                                  {"action_1_103.png", "action_1_103_0{i}.png", catchingNoodles<1>, behind[1 - first]},
                                  {{}, "action_6_003_0{i}.png", catchingNoodles<2>, {380, 270}},
                                  {{}, "action_9_005_0{i}.png", catchingNoodles<3>, {180, 150}}};
    for (const NoodleEater& eater : eaters) {
        // Tested once for body and arms together, or one could appear without the other.
        if (!happens(20)) continue;
        if (!eater.body.empty()) addPart(flume, look, figure(eater.body, {{}, eater.at}));
        addPart(flume, look, figure(eater.arms, {{}, eater.at}, scripted(eater.script), never, 10));
    }
}

void addCampers(Sprite& fire, const Look& look) {
    const Parts groups[] = {
        {figure("action_1_121.png", point(230, 160)), figure("action_1_122.png", point(110, 160), {}, always),
         figure("action_1_123.png", point(175, 190))},
        {figure("action_2_083.png", point(120, 160)), figure("action_2_084.png", point(210, 170), {}, always)},
        {figure("action_1_094_0{i}.png", point(210, 170), {upTo(2), 1}),
         figure("action_1_095_0{i}.png", point(120, 160), {upTo(4), 1})},
    };
    // A whole group comes or none of it, as the groups use overlapping places around the fire.
    addParts(fire, look, oneOf(groups));
}
