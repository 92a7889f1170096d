/*
 * Compares what a painter makes of a draw list with a picture painted in another way or with known
 * pixels, and counts the quads or calls it took. The tests of kept ground give the same scene to
 * two painters: painter may reuse what it kept from its last frame, while direct is made to paint
 * anew. The order of the frames therefore matters, since each count depends on what the frame
 * before left behind. Other tests check the edges of scaled pictures, clips and the joining of
 * quads into calls.
 */
#include "engine/draw/Painter.h"

#include "engine/draw/OffscreenContext.h"
#include "support/engine/Colors.h"

using namespace engine;

namespace {

class Painting : public testing::Test {
protected:
    struct Land {
        Vec2 origin;
        float zoom = 0.7f;
        Tint tintOfOne;
        View view = View::fit(500, 300, {500, 300});
    };

    // Overlapping tiles with gaps between their rows, one of them turned, and a house on top.
    Pixels paint(Painter& by, const Land& land, bool asGround) {
        DrawList list;
        list.reset(land.view);
        const Transform world{.a = land.zoom, .d = land.zoom, .tx = land.origin.x, .ty = land.origin.y};
        // Shared by both ways of painting, so that they differ only in whether the tiles are
        // declared as ground.
        const auto tiles = [&] {
            for (int row = -8; row < 16; ++row)
                for (int column = -8; column < 24; ++column) {
                    // The one tile that tests can change by itself, through special and tintOfOne,
                    // to see that only its surroundings are repaired.
                    const bool one = row == 2 && column == 3;
                    const Transform place{
                        .b = row == 1 && column == 1 ? 0.3f : 0, .tx = 70.f * column, .ty = 90.f * row};
                    list.picture(one ? *special : *tile, world * place, one ? land.tintOfOne : Tint{});
                }
        };
        asGround ? list.ground(land.origin, tiles) : tiles();
        // Drawn outside the ground and unmoved by origin and zoom.
        list.picture(*tile, {.tx = 100, .ty = 100}, {hex("ff8000"), 200});
        by.paint(list, Pages::Fill::exact);
        return by.read();
    }

    // Answers how many quads that took.
    int expectKeptLikeFresh(const Land& land) {
        // Allows 0.002 of the pixels to differ, which is 300 of the 150'000 in the usual 500 x 300
        // view.
        EXPECT_LE(share(paint(painter, land, true), paint(direct, land, false)), 0.002);
        return painter.repairedQuads();
    }

    // Of the pixels that differ visibly: where a quad is cut, its edge may fall on the next pixel.
    static double share(const Pixels& a, const Pixels& b) {
        int differing = 0;
        for (size_t i = 0; i < a.data.size(); ++i) differing += distance(a.data[i], b.data[i]) > 24;
        return double(differing) / double(a.data.size());
    }

    OffscreenContext context;
    Painter painter{{.pageSide = 256}}, direct{{.pageSide = 256}};
    FrameRef tile = Frame::fromPixels(quarters(80, 80)), special = Frame::fromPixels(Pixels(80, 80, greenPixel));
};

TEST_F(Painting, KeptGroundIsPaintedAgainOnlyWhereItChanges) {
    Land land;
    const int whole = expectKeptLikeFresh(land);
    // Nothing has changed, so not one quad is painted again.
    EXPECT_EQ(expectKeptLikeFresh(land), 0);

    land.tintOfOne.opacity = 100;
    EXPECT_LT(expectKeptLikeFresh(land), whole / 4);
    // Frees the old picture before the new one is made, so the new one may get the same memory.
    // The ground must notice the change even then.
    special = nullptr;
    special = Frame::fromPixels(Pixels(80, 80, redPixel));
    EXPECT_LT(expectKeptLikeFresh(land), whole / 4);
}

TEST_F(Painting, KeptGroundSlidesRoundItsCanvas) {
    Land land;
    const int whole = expectKeptLikeFresh(land);
    // 22 steps of 37 and 19 move the ground by 814 and 418, further than the view is wide and
    // high; the way back goes further still.
    constexpr int steps = 22;
    int repaired = 0;
    for (const Vec2 way : {Vec2(-37, -19), Vec2(41, 23)})
        for (int step = 0; step < steps; ++step) {
            land.origin += way;
            repaired += expectKeptLikeFresh(land);
        }
    // The mean over all 44 moves, since a single move may uncover more than another.
    EXPECT_LT(repaired / (2 * steps), whole / 4);
}

TEST_F(Painting, KeptGroundFollowsZoomsJumpsAndANewWindow) {
    // Each call leaves its ground to the next, so these frames test the changes between them:
    // another zoom, a jump, an origin between pixels and a larger window.
    expectKeptLikeFresh({});
    expectKeptLikeFresh({.zoom = 0.71f});
    expectKeptLikeFresh({.origin = {-576, -384}, .zoom = 0.71f});  // by just the canvas
    expectKeptLikeFresh({.origin = {-0.5f, 0.4f}, .zoom = 0.3f});
    expectKeptLikeFresh({.view = View::fit(900, 700, {500, 300})});
}

TEST_F(Painting, OnAMapThatStandsStillOnlyWhatChangesIsPaintedAgain) {
    // The counts below hold only where the painter repaints parts of a frame.
    if (!paintsInSoftware()) GTEST_SKIP() << "a graphics card paints whole frames";
    struct Moment {
        Vec2 walker{100, 100};
        float turn = 0;
        Tint ofOneTile;
        uint8_t cloud = 200;
        float flake = 0;
    };
    const FrameRef walker = Frame::fromPixels(quarters(30, 50)), sign = Frame::fromPixels(quarters(90, 90)),
                   flake = Frame::fromPixels(quarters(24, 24));
    const auto paintMoment = [&](Painter& by, const Moment& moment, Vec2 origin) {
        DrawList list;
        list.ground(origin, [&] {
            for (int i = 0; i < 20; ++i)
                list.picture(*tile, {.tx = 60.f * i, .ty = 200}, i == 9 ? moment.ofOneTile : Tint{});
        });
        list.picture(*sign, {.a = -0.7f, .b = moment.turn, .d = 0.7f, .tx = 400, .ty = 210}, {white, 200});
        list.picture(*walker, {.a = 0.9f, .d = 0.9f, .tx = moment.walker.x, .ty = moment.walker.y}, {});
        // What follows lies above the map: the cloud, and the flake that turns as it drifts.
        list.endMap();
        list.picture(*sign, {.a = 1.3f, .d = 1.3f, .tx = 330, .ty = 190}, {white, moment.cloud});
        const Vec2 along(std::cos(moment.flake), std::sin(moment.flake));
        if (moment.flake > 0)
            list.picture(*flake,
                         {along.x, along.y, -along.y, along.x, 340 + 20 * moment.flake, 350 - 30 * moment.flake},
                         {white, 180});
        by.paint(list, Pages::Fill::exact);
        return by.read();
    };
    constexpr int roundedApart = 1;  // on ARM, where Mesa has no shortcut for plain quads
    int frames = 0;
    const auto callsFor = [&](const Moment& moment) {
        const Pixels inParts = paintMoment(painter, moment, {});
        // Read before direct paints, and from painter alone, whose origin stays the same through
        // the whole test.
        const int calls = painter.callCount();
        // The origin of direct changes between 1 and 0 from frame to frame, so its map does not
        // stand still. The tiles are placed without it, so both painters must still show the same.
        const Vec2 sliding(float(++frames % 2), 0);
        EXPECT_LE(distance(inParts, paintMoment(direct, moment, sliding)), roundedApart)
            << moment.walker.x << ' ' << moment.turn;
        return calls;
    };
    EXPECT_GT(callsFor({}), 0);
    // The same moment again costs no call at all.
    EXPECT_EQ(callsFor({}), 0);
    // The walker passes over the sign and below the cloud, so a repaired part must restore several
    // layers in their order.
    for (int step = 1; step < 30; ++step) EXPECT_GT(callsFor({.walker = Vec2(330 + 2.3f * step, 190 + step)}), 0);
    EXPECT_GT(callsFor({.ofOneTile = {hex("ff8000")}}), 0);
    EXPECT_GT(callsFor({.turn = 0.4f}), 0);
    // Going back to the first moment is a change too, as the sign has to turn back.
    EXPECT_GT(callsFor({}), 0);
    EXPECT_EQ(callsFor({}), 0);
    EXPECT_GT(callsFor({.cloud = 90}), 0);
    for (int step = 1; step < 60; ++step)
        EXPECT_GT(callsFor({.walker = Vec2(360 + step, 190 + step), .turn = 0.4f, .flake = 0.1f * float(step)}), 0);
}

TEST_F(Painting, ALongPictureIsBrightFromEdgeToEdge) {
    const FrameRef strip = Frame::fromPixels(Pixels(900, 4, whitePixel));
    for (int length = 905; length < 1080; length += 3) {
        DrawList list;
        list.reset(View::fit(1100, 4, {1100, 4}));
        list.picture(*strip, {.a = float(length) / 900, .tx = 10}, {});
        direct.paint(list, Pages::Fill::exact);
        const Pixels painted = direct.read();
        // Checks the first and last pixel: half a pixel lost at either end, or blended with the
        // black behind, would not be pure white.
        EXPECT_EQ(painted.data[10], whitePixel) << length;
        EXPECT_EQ(painted.data[10 + length - 1], whitePixel) << length;
    }
}

TEST_F(Painting, ALongPictureIsInPlaceAllAlong) {
    constexpr int texels = 600, length = 2450, linesApart = 100;
    Pixels lines(texels, 4, blackPixel);
    // The step of 100 divides the width of 600, so the lines fall into the same columns in all
    // four rows.
    for (int i = 0; i < std::ssize(lines.data); i += linesApart) lines.data[i] = whitePixel;
    const FrameRef picture = Frame::fromPixels(lines);
    for (const float scale : {2.55f, 4.05f}) {
        DrawList list;
        list.reset(View::fit(length, 4, {length, 4}));
        list.picture(*picture, {.a = scale}, {});
        direct.paint(list, Pages::Fill::exact);
        const Pixels painted = direct.read();
        for (int line = 0; line < texels; line += linesApart) {
            const int middle = int((float(line) + 0.5f) * scale);
            EXPECT_GT(painted.data[middle] & 255, 80) << line << ' ' << scale;
        }
    }
}

TEST_F(Painting, AtHalfItsSizeAnOddPictureKeepsItsLastRowAndColumn) {
    const FrameRef odd = Frame::fromPixels(Pixels(25, 25, whitePixel));
    DrawList list;
    list.picture(*odd, {.a = 0.5f, .d = 0.5f, .tx = 5, .ty = 7.5f}, {});
    direct.paint(list, Pages::Fill::exact);
    // Half of 25 is 12.5, and the last half pixel must count as a whole one in both directions,
    // which makes 169 white pixels.
    EXPECT_EQ(std::ranges::count(direct.read().data, whitePixel), 13 * 13);
}

TEST_F(Painting, AClipInTheGroundCutsEvenIfItIsLargerThanTheScreen) {
    DrawList list;
    list.ground({}, [&] {
        // Reaches beyond the screen on three sides, so only its left edge at x = 30 can be seen to
        // cut.
        list.pushClip({30, -100, 2000, 2000});
        list.picture(*special, {}, {});
        list.popClip();
    });
    painter.paint(list, Pages::Fill::exact);
    const Pixels screen = painter.read();
    EXPECT_EQ(pixelAt(screen, 20, 10), blackPixel);
    EXPECT_EQ(pixelAt(screen, 40, 10), greenPixel);
}

TEST_F(Painting, TheLongestFrameIsPaintedToItsEnds) {
    const int length = KeptGround::longestScreenSide();
    // The other side is just 8, which keeps the frame small while each direction is tried at its
    // limit.
    for (const PixelSize size : {PixelSize{length, 8}, PixelSize{8, length}})
        expectKeptLikeFresh({.view = View::fit(size.width, size.height, Size(size.width, size.height))});
}

TEST_F(Painting, QuadsOfOneKindShareACallUnlessAnotherLiesBetweenThem) {
    const FrameRef square = Frame::fromPixels(Pixels(30, 30, whitePixel));
    const auto paintRow = [&](float apart) {
        DrawList list;
        for (int i = 0; i < 10; ++i) list.picture(*square, {.tx = apart * i}, {i % 2 ? hex("ff0000") : white});
        painter.paint(list, Pages::Fill::exact);
        const Pixels screen = painter.read();
        // At 28 apart, a square still covers the first 2 pixels of the next one. This looks at the
        // second of them, so it sees whether the later square lies on top.
        for (int i = 0; i < 10; ++i) EXPECT_EQ(pixelAt(screen, apart * i + 1, 1), i % 2 ? redPixel : whitePixel) << i;
        return painter.callCount();
    };
    // Apart, the five white and the five red squares can be gathered into one call each.
    // Overlapping, they must keep their order, and the colour changes ten times.
    EXPECT_EQ(paintRow(100), 2);
    EXPECT_EQ(paintRow(28), 10);
}

}  // namespace
