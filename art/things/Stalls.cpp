/*
 * Paints market stalls, pavilions, a bell tower, stages and a puppet booth, with flags from the
 * Thing choosing goods, walls and roofs. A picture is mostly built from far to near: floor or back
 * wall, far posts, counter or performer, near posts, roof. Pavilion and bell tower share floorOf,
 * pillar, pavilionInside and pavilionRoof, so their layers line up when they are stacked around
 * people. Where a frame is one layer of several, t.is or a number picks the parts, and t.step and
 * t.sway drive lights and movement.
 */
#include "buildings/Roofs.h"
#include "things/Building.h"
#include "things/Creatures.h"
#include "things/Families.h"
#include "things/Pieces.h"

// Stalls, open pavilions and stages; they open to the lower right.
namespace art::things {
namespace {

using namespace color;

constexpr Color goldfishRed = 0xF0592B;

void goldfish(Canvas& c, Point at, double length, Color color) {
    // All points are fractions of the length, so one fish serves the tray, the bag and the sign.
    // The eye at -.3 and the tail out to .56 make it face left.
    const auto spot = [&](double x, double y) { return at + Point{x, y} * length; };
    const Color fins = color.lighter(.35);
    c.path(spot(.05, 0))
        .curveTo(spot(.2, -.4), spot(.56, -.36))
        .curveTo(spot(.36, 0), spot(.56, .36))
        .curveTo(spot(.2, .4), spot(.05, 0))
        .paint(fins);
    c.path(spot(-.3, -.14)).curveTo(spot(-.08, -.5), spot(.12, -.34)).lineTo(spot(.04, -.1)).close().paint(fins);
    c.ellipse(spot(-.14, 0), length * .32, length * .23).ball(color);
    c.circle(spot(-.3, -.05), length * .06).fill(outline).stroke(white, length * .045);
}

// A tray of water to scoop from.
void goldfishTray(Thing& t, const Box& tray) {
    constexpr Color scales[] = {goldfishRed, goldfishRed, white, goldfishRed, black};
    const auto [low, high] = tray.grown(-7);
    t.iso.box(tray, white);
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(tray, side, [&](double w, double h) { stripes(t.c, w, h, int(w / 18), t.color(), t.color(1)); });
    t.shine([&] {
        waterIn(t, t.iso.polygon({{low.x, low.y, high.z}, {high.x, low.y, high.z}, high, {low.x, high.y, high.z}}),
                t.at(tray.top()), 100, sky);
        spread(5, low.y + 26, high.y - 22, [&](double y, int i) {
            // Fish take turns in two lanes, and those with odd i are mirrored, so they face the
            // other way. scales needs one colour for each of the five.
            const Point at = t.at({tray.foot().x + (i % 2 ? 19 : -16), y, high.z});
            t.c.mapped(at, {i % 2 ? -1 : 1, 0}, {0, 1}, [&] { goldfish(t.c, {3 * t.sway(i * .5), 0}, 38, scales[i]); });
        });
    });
}

// Where the catch goes.
void fishBag(Thing& t, Point knot) {
    t.c.line({knot - Point{0, 18}, knot}).tube(red, 3);
    t.c.path(knot).curveTo(knot + Point{-36, 44}, knot + Point{0, 44}).curveTo(knot + Point{36, 44}, knot).ball(ice);
    goldfish(t.c, knot + Point{0, 27}, 27, goldfishRed);
}

void counter(Thing& t, const Box& box) {
    // Thatch wins over wood and wood over the table's colours, the same order as for the roof in
    // stall, so counter and roof match.
    t.iso.box(box, t.has("thatch") ? straw : t.has("wooden") ? wood : t.color(1), wood.lighter(.3));
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(box, side, [&](double w, double h) {
            if (t.has("thatch") || t.has("wooden"))
                courses(t.c, w, h, 14, h, brown);
            else
                stripes(t.c, w, h, int(w / 18), t.color(), t.color(1));
        });
    t.shine([&] {
        spread(3, box.low.y + 24, box.high.y - 24, [&](double y, int i) {
            const Point at = t.at({box.foot().x + 4, y, box.high.z - 6 + (t.has("lively") ? 3 * t.sway(i * .5) : 0)});
            if (t.has("dolls")) t.c.at(at, .3, [&] { daruma(t); });
            t.stand(at, 50, t.has("mascot") ? i + 1 : i);  // it keeps to the sign
        });
    });
    if (t.has("cart")) t.facingRight({box.high.x + 3, 0, 0}, [&] { wheel(t.c, {0, -26}, 29, timber, wood); });
}

void stall(Thing& t) {
    constexpr double eaves = 184;
    const Box roof = Box::on({-8, 0, eaves}, 100, 146, 0);
    t.shadow(120, 150);
    t.iso.box(Box::on({-54, 0, 0}, 4, 140, eaves), t.color(1).darker(.25));
    t.post({-54, 70, 0}, eaves, 8, wood);
    t.post({38, -70, 0}, eaves, 8, wood);
    // Tray and counter both end at 56, the cart's 14 + 42 too, because the near post further down
    // stands on that height.
    if (t.has("goldfish"))
        goldfishTray(t, Box::on({38, 0, 0}, 84, 146, 56));
    else
        counter(t, Box::on({38, 0, t.has("cart") ? 14 : 0}, 56, 146, t.has("cart") ? 42 : 56));
    t.post({38, 72, 56}, eaves - 56, 8, wood);
    const Cover cover = t.has("thatch") ? Cover::Thatch : t.has("wooden") ? Cover::Boards : Cover::Stripes;
    paintRoof(t.iso, roof, {Roof::Hip, cover, t.color()}, 50);
    if (cover == Cover::Stripes) {
        // The valances hang 11 outside the roof box: from -69 to 53 is 122 along one side, from 84
        // to -84 is 168 along the other. Resizing the roof means changing these numbers too.
        t.facingLeft({-69, 84, eaves}, [&] { valance(t.c, 122, 18, 7, t.color(), white); });
        t.facingRight({53, 84, eaves}, [&] { valance(t.c, 168, 18, 9, t.color().darker(.15), white.darker(.15)); });
    }
    t.facingRight({44, 0, eaves + 42}, [&] {
        t.shine([&] {
            t.c.circle({}, 31).fill(cream).tube(t.color(), 6);
            t.c.emoji(t.symbol(), {}, 42);
            if (t.has("dolls")) t.c.at({0, 22}, .26, [&] { daruma(t); });
            if (t.has("goldfish")) goldfish(t.c, {-3, 2}, 46, goldfishRed);
        });
    });
    for (const Spot at : {Spot{-62, 84, eaves - 38}, {56, -80, eaves - 38}})
        paperLantern(t, t.at(at), 13, t.has("thatch") ? yellow : red);
    t.glow(t.at({44, 0, 90}), 110, lamp, .3);
    if (t.has("goldfish"))
        for (const int y : {-36, 6}) fishBag(t, t.at({50, y, eaves - 32}));
    if (t.has("steam")) steam(t, t.at({44, 0, 86}), 76);
    if (!t.has("stools")) return;
    for (const Point foot : {Point{135, 26}, Point{29, 76}}) t.c.at(foot, 1, [&] { t.iso.cylinder({}, 22, 30, red); });
}

Box floorOf(const Thing& t) { return Box::on({}, t.number("deep", 130), t.number("wide", 130), t.number("floor", 10)); }

void pillar(const Thing& t, double sideX, double sideY) {
    // The sides are signs, -1 or 1, applied to the high corner, which works because the floor is
    // centred on the origin. The pillar stands 8 in from the edge.
    const Box floor = floorOf(t).grown(-8);
    t.post({sideX * floor.high.x, sideY * floor.high.y, floor.high.z}, t.number("tall", 165), t.number("posts", 11),
           t.color());
}

void pavilionInside(Thing& t) {
    const Box floor = floorOf(t);
    t.iso.shadow(floor);
    t.iso.box(floor, t.color(2).darker(.15), t.color(2));
    if (t.has("backdrop")) {
        const Box wall{{floor.low.x, floor.low.y, floor.high.z},
                       {floor.low.x + 6, floor.high.y, floor.high.z + t.number("tall", 165)}};
        t.iso.box(wall, t.color(3));
        t.iso.onWall(wall, Side::Right, [&](double w, double h) {
            if (t.has("pine"))
                spread(3, w * .3, w * .7, [&](double x, int i) {
                    foliage(t.c, {x, h - 44 - i % 2 * 26}, 52, 24, pine, 4);
                });
            else
                courses(t.c, w, h, 22, h, t.color(3).darker(.3));
        });
    }
    // The far pillar goes before the furniture and the person; the others are left to the caller,
    // which paints them in front.
    pillar(t, -1, -1);
    if (t.has("seats"))
        for (const Box& seat :
             {Box::on({-44, 0, floor.high.z}, 26, 100, 26), Box::on({12, -44, floor.high.z}, 84, 26, 26)})
            t.iso.box(seat, t.color(), wood);
    if (t.has("table")) t.box({16, 0, floor.high.z}, 44, 104, 44, white);
    if (t.has("basin")) basin(t, up(floor.high.z), 42, 32, stone);
    // What stands here starts 40 above the floor when there is a table or basin, and 6 below its
    // top when there is none. The "a" frame takes picture 1 instead of 0.
    const double level = floor.high.z + (t.has("table") || t.has("basin") ? 40 : -6);
    t.stand(t.at({14, 0, level}) + Point{t.has("dances") ? 26 * t.sway() : 0, 0}, t.number("head", 52), t.is("a"));
    t.glow(t.at(up(floor.high.z + 60)), 130, lamp, .4);
}

void pavilionRoof(Thing& t) {
    // The height is floor plus pillars, so each roof starts from the pillars' tops. An unknown or
    // empty word gets the tent.
    const Box floor = floorOf(t), top = floor.between(0, floor.high.z + t.number("tall", 165));
    const std::string_view roof = t.word("roof");
    if (roof == "round")
        canopy(t, top.top(), floor.size().x * .68, 84, t.color(1), t.color(1).lighter(.12));
    else if (roof == "swept")
        sweptRoof(t, top.grown(18).stacked(t.number("rise", 66)), t.color(1));
    else if (roof == "gable")
        gabledRoof(t, top.stacked(56), t.color(1), t.color(), 12);
    else
        paintRoof(t.iso, top, {Roof::Tent, t.has("plain") ? Cover::Plain : Cover::Stripes, t.color(1)}, 62);
    if (!t.c.isNight()) return;
    for (const double y : {floor.low.y + 20, floor.high.y - 20})
        paperLantern(t, t.at({floor.high.x + 6, y, top.high.z - 30}), 12, t.step % 2 ? orange : red);
}

// The night's front is `whole` where the game leaves the day's picture behind it.
void pavilion(Thing& t) {
    const bool nearPartsOnly = !t.has("whole") && (t.is("front") || t.is("top") || t.is("side"));
    if (!nearPartsOnly) pavilionInside(t);
    // The rails stand at 57, which is where a floor of the default 130 has its pillars: 65 - 8.
    // Another floor size needs other numbers here.
    if (t.has("rails") && !t.is("top"))
        for (const int z : {32, 58}) t.rod({{-57, 57, z}, {57, 57, z}, {57, -57, z}}, 9, t.color());
    // With rails, "side" and "front" end here: without `whole` they are the rails alone, and
    // pillars and roof come with "top".
    if (t.has("rails") && (t.is("side") || t.is("front"))) return;
    for (const Point corner : {Point{-1, 1}, {1, -1}}) pillar(t, corner.x, corner.y);
    if (!t.has("open")) pillar(t, 1, 1);
    pavilionRoof(t);
}

// Its frames are layers, not steps: 2 the whole tower, 3 the bell, 4 the beam, 1 what stands before them.
void bellTower(Thing& t) {
    const int layer = t.numberFromEnd(0);
    if (layer == 2) {
        pavilionInside(t);
        for (const Side side : {Side::Left, Side::Right})
            t.iso.onWall(floorOf(t), side, [&](double w, double h) { courses(t.c, w, h, 48, 28, stone.darker(.4)); });
        // Steps lead down towards the viewer: 84, 56 and 28 high at x = 77, 87 and 97, so each
        // later one covers the foot of the one before.
        spread(3, 77, 97, [&](double x, int i) { t.box({x, 0, 0}, 10, 70, 84 - 28 * i, stone); });
    }
    const Spot bell{-22, 42, floorOf(t).high.z + 48};  // beside the ringer, who stands in the middle
    if (layer == 2 || layer == 3) {
        t.post(bell + up(70), 80, 7, black);
        t.iso.dome(bell + up(64), 27, 30, 0x6FA08A);
        t.iso.taperShape(bell, 32, 27, 64).column(0x6FA08A);
        for (const int z : {8, 40}) t.c.arc(t.at(bell + up(z)), 42, 19, 0, pi).stroke(gold, 3);
    }
    // x grows as much as y shrinks, so the beam lies level on screen, pointing away from the bell
    // to the right.
    if (layer == 2 || layer == 4) t.rod({bell + Spot{16, -16, 24}, bell + Spot{52, -52, 24}}, 15, wood);
    if (layer > 2) return;
    for (const Point corner : {Point{-1, 1}, {1, -1}}) pillar(t, corner.x, corner.y);
    pavilionRoof(t);
}

void speakerStack(const Thing& t, Spot foot) {
    t.iso.onWall(t.box(foot, 44, 52, 96, black), Side::Right, [&](double w, double) {
        for (const int y : {26, 68})
            t.c.circle({w / 2, y}, 17 - (y < 40) * 4 + t.step % 2).fill(slate).stroke(silver, 3);
    });
}

void liveStage(Thing& t) {
    constexpr double floor = 50, top = 196;
    if (t.is("middle")) return t.stand(t.at({-24, 60, floor}), 84);
    if (t.is("front")) {
        for (const int y : {-232, 232}) speakerStack(t, {48, y, floor});
        return spread(7, -170, 170, [&](double y, int i) { bulb(t, t.at({78, y, floor + 6}), 7, pastels[i % 6]); });
    }
    // A frame with none of the three names is the light beams; the stage itself, below, is left
    // for "back".
    if (!t.is("back"))
        return spread(5, -190, 190, [&](double y, int i) {
            const Point from = t.at({-70, y, top}), to = t.at({10, y + 50 * t.sway(i * .3), floor});
            t.c.above([&] {
                t.shine([&] {
                    t.c.polygon({from, to - Point{44, -8}, to + Point{44, 8}})
                        .vertical(white.faded(.7), pastels[(i + t.step) % 6].faded(.3));
                });
            });
        });
    t.shadow(164, 540);
    t.iso.box(Box::on({}, 164, 540, floor), slate, wood);
    t.iso.onWall(t.box({-78, 0, floor}, 8, 530, top - floor, navy), Side::Right, [&](double w, double) {
        spread(7, 40, w - 40, [&](double x, int i) { t.c.star({x, 56 + i % 2 * 40}, 19).fill(pastels[i % 6]); });
    });
    t.rod({{-70, -262, floor}, {-70, -262, top}, {-70, 262, top}, {-70, 262, floor}}, 12, silver);
    // Lamps use the same spread as the beams, five from -190 to 190, so that each beam starts at a
    // lamp. Change both together.
    spread(5, -190, 190, [&](double y, int i) { bulb(t, t.at({-64, y, top - 6}), 11, pastels[i]); });
}

void discJockeyBooth(Thing& t) {
    t.shadow(60, 170);
    speakerStack(t, {-6, -66, 0});
    t.iso.onWall(t.box({10, 0, 0}, 52, 84, 62, purple), Side::Right, [&](double w, double h) {
        t.shine([&] {
            spread(6, 10, w - 10, [&](double x, int i) {
                // Bars are 12, 21, 30 or 39 long. For i = 2, step 0 gives 10 % 4 = 2 and so 30;
                // step 1 gives 13 % 4 = 1 and so 21.
                t.c.line({{x, h - 10}, {x, h - 22 - (i * 5 + t.step * 3) % 4 * 9}}).stroke(pastels[i], 8);
            });
        });
    });
    for (const int y : {-20, 20}) t.iso.disc({10, y, 64}, 11).fill(red).stroke(black, 11);
    speakerStack(t, {-6, 68, 0});
}

void danceTower(Thing& t) {
    const Spot foot{-34, -34, 80};
    t.iso.onWall(t.box(foot, 104, 104, 62, white), Side::Left,
                 [&](double w, double h) { stripes(t.c, w, h, 7, red, white); });
    // Box::on gives the same box without painting it, so the second wall gets its stripes while
    // the first keeps its own.
    t.iso.onWall(Box::on(foot, 104, 104, 62), Side::Right,
                 [&](double w, double h) { stripes(t.c, w, h, 7, red, white); });
    t.box(foot + up(62), 116, 116, 7, wood);
    t.stand(t.at(foot + up(62)), 62);
    grid(2, 2, 48, [&](Spot at, int i) {
        // i % 3 is 0 for 0 and 3, so two opposite corners get no post and the performer, already
        // painted, stays in view.
        if (i % 3) t.post(foot + at + up(69), 100, 8, timber);
    });
    sweptRoof(t, Box::on(foot + up(168), 122, 122, 44), slate);
    t.glow(t.at(foot + up(110)), 100);
}

void danceGround(Thing& t) {
    if (t.is("yagura")) return danceTower(t);
    if (t.is("sudare")) return void(t.c.star({0, -350}, 22).ball(gold));
    if (t.is("fence"))
        return spread(9, .95, pi - .95, [&](double a, int) {
            t.post({168 * std::cos(a - pi / 4), 168 * std::sin(a - pi / 4), 80}, 32, 9, red);
        });
    if (t.is("lantan")) {
        for (const int x : {-330, 330})
            festoon(t.c, {0, -336}, {x, -270}, 22, 6, [&](Point at, int i) {
                paperLantern(t, at + Point{0, 16}, 14, (i + t.step) % 2 ? red : cream);
            });
        return;
    }
    t.shadow(180);
    // A pole at (165, -165) comes out 330 to the right on screen with its top 276 up, close to
    // where a garland of the "lantan" frame ends.
    for (const int x : {-165, 165}) t.post({x, -x, 0}, 276, 10, timber);
    t.iso.taperShape({}, 176, 176, 80).column(white).clip([&] {
        // Stripes on a round wall narrow towards its sides: 46 * sin(a) gives about 7 at a = .15
        // and nearly 46 in the middle. The 249 is 176 times the square root of 2, the drum's
        // half-width on screen.
        spread(8, .15, 2.9, [&](double a, int) {
            t.c.rectAround({-249 * std::cos(a), 20}, 46 * std::sin(a), 220).fill(red);
        });
    });
    t.iso.disc(up(80), 176).paint(wood.lighter(.2));
    t.glow({0, -80}, 230, lamp, .3);
}

// Steps covered in cloth, with the table's emoji in rows on them.
void displaySteps(Thing& t) {
    t.shadow(120, 140);
    spread(3, -40, 40, [&](double x, int tier) {
        t.box({x, 0, 0}, 40, 140, 72 - tier * 24, t.color(tier));
        if (t.has("empty")) return bulb(t, t.at({x, 64, 80 - tier * 24}), 7);
        // The top step holds two large pictures, the others three smaller ones. With tier * 3 + i
        // the top takes 0 and 1 and the next starts at 3, so the numbering has a gap at 2.
        spread(tier ? 3 : 2, tier ? -46 : -26, tier ? 46 : 26, [&](double y, int i) {
            t.stand(t.at({x, y, 68 - tier * 24}), tier ? 36 : 48, tier * 3 + i);
        });
    });
}

// On a hand that is out of sight below the hem.
void glovePuppet(Canvas& c, Point hem, std::string_view head, Color robe) {
    for (const int side : {-1, 1}) {
        c.line({hem - Point{0, 24}, hem + Point{side * 20, -30}}).tube(robe, 12);
        c.circle(hem + Point{side * 24, -32}, 6).ball(cream);
    }
    c.polygon({hem - Point{17, 0}, hem - Point{8, 34}, hem + Point{8, -34}, hem + Point{17, 0}}).ball(robe);
    c.emojiOn(head, hem - Point{0, 28}, 45, {.outline = 1.4});
}

// The puppets of its emoji play over the edge of a stage, between curtains.
void puppetBooth(Thing& t) {
    const Box body = Box::on({}, 104, 146, 196);
    // edge and top are heights above the ground, while a wall counts from its top: h - top is 8
    // and h - edge is 114, so the opening is 106 high.
    const double edge = 82, top = 188;
    t.iso.shadow(body.between(0, 90));
    t.iso.box(body, t.color());
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(body, side, [&](double w, double h) { stripes(t.c, w, h, int(w / 15), t.color(), t.color(1)); });
    t.iso.onWall(body, Side::Right,
                 [&](double w, double h) { t.c.rect(10, h - top, w - 20, top - edge).vertical(black, navy).edge(); });
    // The puppets come between the dark opening and the curtains, so the curtains can cover their
    // sides and the ledge, painted later, their hems.
    for (const int i : {0, 1}) glovePuppet(t.c, t.at({body.high.x, 28 - i * 54, edge}), t.symbol(i), t.color(3 + i));
    t.iso.onWall(body, Side::Right, [&](double w, double h) {
        for (const double x : {10., w - 10}) {
            const double inwards = x < w / 2 ? 1 : -1;
            t.c.path({x, h - top})
                .lineTo({x + inwards * 30, h - top})
                .curveTo({x + inwards * 24, h - edge - 46}, {x + inwards * 6, h - edge - 34})
                .lineTo({x + inwards * 12, h - edge})
                .lineTo({x, h - edge})
                .close()
                .paint(t.color(2));
        }
        t.c.at({10, h - top}, 1, [&] { valance(t.c, w - 20, 20, 7, t.color(2), gold); });
    });
    t.box({body.high.x + 6, 0, edge - 8}, 16, 154, 8, wood);
    // paintRoof returns its peak, where picture 2 stands; pictures 0 and 1 are the puppets.
    const Spot peak = paintRoof(t.iso, body, {Roof::Tent, Cover::Stripes, t.color()}, 62);
    t.stand(t.at(peak) - Point{0, 4}, 70, 2);
}

}  // namespace

Models stallModels() {
    return {{"stall", stall},
            {"pavilion", pavilion},
            {"puppetBooth", puppetBooth},
            {"bellTower", bellTower},
            {"liveStage", liveStage},
            {"discJockeyBooth", discJockeyBooth},
            {"danceGround", danceGround},
            {"displaySteps", displaySteps}};
}

}  // namespace art::things
