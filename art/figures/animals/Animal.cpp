/*
 * Turns the text of a look into an Animal, finds the body plan that draws it, and dresses it. The
 * constructor refuses a look that it can't read, so drawing starts from known sizes and things.
 * drawAnimal then offers the animal to one plan after another. The plans call back to dressHead,
 * dressNeck and dressTrunk at their own origins, and these share the word lists above them to
 * settle which of them draws a thing.
 */
#include "figures/animals/Animal.h"

#include <stdexcept>

#include "core/Strings.h"
#include "figures/Framing.h"
#include "figures/Props.h"
#include "figures/people/Head.h"

namespace art {
namespace {

using namespace color;

// PartCount is no part but the number of parts that a look must have.
enum Part { What, Size, Colors, Things, PartCount };

struct Measure {
    std::string_view words;
    double scale;
};
constexpr Measure sizes[] = {{"tiny", .76}, {"small", .92}, {"medium", 1}, {"big|huge", 1.08}};

constexpr std::string_view onHead = "hat|cap|crown|bandage|sunglasses|headband|towel|bow|ribbon",
                           onNeck = "collar|scarf|neckerchief|halter|bell|tag|tie|ruff|wreath|bib",
                           onTrunk =
                               "cape|vest|coat|tailcoat|jersey|blanket|saddle|sheet|apron|wing|ring|baubles|mane|"
                               "satchel|baskets|tail|shell|mittens|leaf";

// Ruffs, wreaths and ties replace the band and return early. A thing that names just a bell or a
// tag hangs on a red band, whatever colour it has.
void collar(Canvas& c, const Phrase& thing, bool back) {
    const Color color = thing.has("collar|scarf|neckerchief|halter|bib") ? thing.color(red) : red;
    if (thing.has("ruff|wreath")) {
        c.puff({}, 21, 8, 11).paint(thing.has("ruff") ? pink : pine);
        return;
    }
    if (thing.has("tie")) {
        if (!back) bothSides(c, [&] { c.polygon({{0, 4}, {9, -1}, {9, 9}}).paint(thing.color(red)); });
        return;
    }
    if (thing.has("scarf|neckerchief|bib")) c.polygon({{-8, 2}, {8, 2}, {0, 15}}).paint(color);
    c.path({-14, -3}).curveTo({0, 6}, {14, -3}).tube(color, thing.has("scarf") ? 7 : 4.6);
    if (back || !thing.has("bell|tag|star")) return;
    c.circle({-1, 6}, 4).ball(gold);
    c.line({{-1, 7}, {-1, 9.4}}).stroke(timber, 1);
}

// The clip keeps cloth within 1 of the trunk's outline. For radii of 24 and 16, a coat reaches
// down to 13.6 below the middle, while a saddle ends at 7.2 and is narrower, 16.8 to a side.
void cloth(Canvas& c, const Phrase& thing, Point radius) {
    const Color color = thing.color(red);
    const bool whole = thing.has("vest|coat|tailcoat|jersey|sheet|apron");
    c.ellipse({}, radius.x + 1, radius.y + 1).clip([&] {
        c.ellipse({-radius.x * .2, -radius.y * (whole ? .3 : .7)}, radius.x * (whole ? 1 : .7), radius.y * 1.15)
            .ball(color)
            .stroke(thing.has("cape")             ? white
                    : thing.has("saddle|blanket") ? gold
                                                  : color.darker(.5),
                    2.2);
    });
}

}  // namespace

Animal::Animal(std::string_view look) {
    const std::vector<std::string> parts = split(look, "; ");
    // The count is checked before parts[Size] is read. A wrong count and an unknown size both end
    // in the exception below.
    const Measure* size = parts.size() == PartCount ? Phrase(parts[Size]).firstOf(sizes) : nullptr;
    if (!size) throw std::runtime_error("a look reads \"what; size; colours; things\"");
    what = Phrase(parts[What]);
    colors = Phrase(parts[Colors]);
    coat = colors.color(brown);
    // Light enough for eyes to show.
    if (coat == black) coat = 0x554C5E;
    // Just the coat is replaced. The phrase in colors keeps the tone as named, so a part that
    // names black still gets plain black.
    if (coat == brown) coat = 0xBC8757;
    scale = size->scale;
    // A lone "-" stands for no things. "red collar with a bell" has no " and " and stays one
    // thing.
    for (const std::string& thing : split(parts[Things], " and ")) {
        if (thing == "-") continue;
        const Phrase& words = things.emplace_back(thing);
        if (!words.has(onHead) && !words.has(onNeck) && !words.has(onTrunk) && !propIn(words))
            throw std::runtime_error("\"" + thing + "\" names no thing that can be drawn");
    }
}

void drawAnimal(Canvas& c, const Animal& animal, const Stance& stance) {
    c.at({}, animal.scale, [&] {
        // The first plan that returns true ends the search, so the order decides for an animal
        // that two plans know.
        for (const auto plan : {drawSpirit, drawSeaAnimal, drawCritter, drawBird, drawBeast})
            if (plan(c, animal, stance)) return;
        throw std::runtime_error("no body plan knows this animal");
    });
}

void dressHead(Canvas& c, const Animal& animal, bool back) {
    for (const Phrase& thing : animal.things) {
        // A "bow tie" has a word of either list; the test for "tie" leaves it to the neck.
        if (thing.has(onHead) && !thing.has("tie")) {
            c.at({0, thing.has("sunglasses") ? -2 : 1}, .68, [&] { drawHeadwear(c, thing, back); });
        } else if (thing.has("on its head")) {
            c.at({0, -19}, .8, [&] { drawProp(c, thing); });
        } else if (!thing.has(onNeck) && !thing.has(onTrunk) && !back) {
            // Whatever no list claims is held beside the chin, and is left out when the animal is
            // seen from behind.
            c.at({-17, 25}, .8, [&] { drawProp(c, thing); });
        }
    }
}

void dressNeck(Canvas& c, const Animal& animal, bool back) {
    for (const Phrase& thing : animal.things)
        if (thing.has(onNeck)) collar(c, thing, back);
}

void dressTrunk(Canvas& c, const Animal& animal, Point radius) {
    for (const Phrase& thing : animal.things) {
        if (thing.has("cape|vest|coat|tailcoat|jersey|blanket|saddle|sheet|apron")) cloth(c, thing, radius);
        // The arc runs about 109 degrees up and down from the right, which leaves the ring open on
        // the left.
        if (thing.has("ring")) c.arc({2, 0}, 7, radius.y + 2, -1.9, 1.9).tube(yellow, 10);
        if (thing.has("satchel")) c.rectAround({8, -radius.y + 2}, 19, 15, 5).ball(red);
        if (thing.has("baskets")) c.emoji("🧺", {7, -2}, 24, {.outline = 1});
        if (thing.has("wing"))
            c.polygon({{2, -10}, {10, -37}, {30, -33}, {22, -27}, {26, -19}, {16, -18}, {15, -10}})
                .ball(thing.color(purple));
        // Four baubles at x of -4, 5, 14 and 23, alternately 0 and 11 below the top of the trunk.
        // They use rainbow 0, 2, 4 and 6, so that needs at least seven colours.
        for (int i = 0; i < 4 && thing.has("baubles"); ++i)
            c.circle({i * 9 - 4, -radius.y + i % 2 * 11}, 4.4).ball(rainbow[i * 2]);
    }
}

}  // namespace art
