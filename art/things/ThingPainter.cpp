/*
 * Finds the look for a requested picture and paints it as one finished frame. The look decides
 * whether it is night and which tint applies; then the canvas is mapped to the item's footprint
 * and the model draws in its own coordinates. An overlay also gets its host, painted by day in the
 * same frame. At night, a thing whose model lights nothing gets a floodlight on top.
 */
#include "things/ThingPainter.h"

#include "things/Families.h"
#include "things/Pieces.h"

namespace art {
namespace {

using namespace things;

Models allModels() {
    Models all;
    for (const auto family : families) all.merge(family());
    return all;
}

// Draws with (0, 0) where the middle of the item's footprint will be once the game has placed the frame.
void onFootprint(Canvas& c, const Look& frame, const Look& item, bool turned, const Drawing& drawing) {
    // Exactly one of turned and "swapped" mirrors the drawing; both together cancel out.
    const double scale = 1 / frame.mapScale, side = turned != frame.has("swapped") ? -1 : 1;
    const double depth = (item.tilesX + item.tilesY) * tileSide * isoSlope / 2;
    // The footprint's middle lies half its height above the lower edge. With a mapScale of .5,
    // "moved" 10 shifts it 20 pixels left, or right when mirrored.
    const Point origin{c.width() / 2. - side * frame.number("moved") * scale,
                       c.height() - (depth - frame.number("raised")) * scale};
    c.mapped(origin, {side * scale, 0}, {0, scale}, drawing);
}

void drawModel(Thing& thing, const Look& look) {
    const double size = look.number("size", 1);
    thing.c.mapped({look.number("x"), -look.number("y")}, {look.has("flip") ? -size : size, 0}, {0, size},
                   [&] { look.model(thing); });
}

Pixels paintByDay(const Canvas& like, const Look& frame, const Look& item, bool turned, const Picture& picture = {}) {
    Canvas c(like.width(), like.height(), like.fonts());
    Thing thing(c, item, picture);
    onFootprint(c, frame, item, turned, [&] { drawModel(thing, item); });
    return c.finish();
}

// For things without a lamp of their own.
void floodlight(Thing& t, const Pixels& unlit) {
    Point low{unlit.width, unlit.height}, high;
    for (int y = 0; y < unlit.height; ++y) {
        for (int x = 0; x < unlit.width; ++x) {
            // The top byte is the alpha; soft edges and shadows below 240 don't widen the bounds.
            if (unlit.at(x, y) >> 24 < 240) continue;
            low = {std::min<double>(low.x, x), std::min<double>(low.y, y)};
            high = {std::max<double>(high.x, x), std::max<double>(high.y, y)};
        }
    }
    const Point middle = low.towards(high, .5), reach = (high - low) * .5;
    t.glow(middle, reach.length() * 1.2, color::lamp, .3);
    strew(5, middle, reach.x * .8, reach.y * .8,
          [&](Point at, int i) { sparkle(t, at, 5 + (i + t.step) % 3 * 4, color::cream); });
}

bool hasOwnLight(const Canvas& like, const Look& look, const Picture& picture) {
    Canvas c(1, 1, like.fonts());
    c.nightfall();
    Thing thing(c, look, picture);
    // A trial run for the flag alone. Night must have fallen first, or glow returns before setting
    // it.
    look.model(thing);
    return thing.hasShone();
}

void paint(Canvas& c, const Look& look, const Look* host, const Picture& picture) {
    constexpr Color unseen{0, 0, 0, 0}, floodlit = 0xD8CCE0;
    const bool atNight = (picture.has("ef") || picture.has("night")) && !look.has("day");
    // The trial run comes last, so that it is skipped whenever a cheaper test already decides.
    const bool needsLight =
        atNight && !host && !look.has("unlit") && !look.has("lights") && !hasOwnLight(c, look, picture);
    if (look.has("lights"))
        c.nightfall(unseen);
    else if (atNight)
        c.nightfall(look.has("dark") ? color::midnight : needsLight ? floodlit : color::dusk);

    Thing thing(c, look, picture);
    // Placed by the overlay's look but on the host's footprint, exactly as the overlay is below,
    // so their pixels line up.
    if (host) thing.host = paintByDay(c, look, *host, picture.turned());
    onFootprint(c, look, host ? *host : look, picture.turned(), [&] { drawModel(thing, look); });
    if (needsLight) floodlight(thing, paintByDay(c, look, look, picture.turned(), picture));
}

}  // namespace

Painter makeThingPainter(const std::string& data) {
    // Copies of the painter share one table, read once. An unknown picture leaves the canvas alone
    // and returns false.
    return [looks = std::make_shared<Looks>(data, allModels())](Canvas& canvas, const Picture& picture) {
        const Look* look = looks->find(picture);
        if (look) paint(canvas, *look, looks->hostOf(*look), picture);
        return look != nullptr;
    };
}

}  // namespace art
