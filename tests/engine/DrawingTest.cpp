/*
 * Draws small scenes and checks the result in two ways: by the colours of single pixels in a shot,
 * and by the number of items in the draw list, which shows whether something was folded together
 * or left out. Most pictures are quarters(), whose four colours tell how a picture is turned,
 * mirrored or cut off. Nodes are changed between two looks, and each look draws the scene anew.
 * Rows count upwards from the bottom of the screen.
 */
#include "engine/action/Actions.h"
#include "engine/draw/DrawList.h"
#include "engine/sprite/Bar.h"
#include "engine/sprite/Clip.h"
#include "engine/sprite/Digits.h"
#include "engine/sprite/Shapes.h"
#include "support/engine/Colors.h"
#include "support/engine/EngineFixture.h"

using namespace engine;
using testing::ElementsAre;

namespace {

Ref<Sprite> spriteOf(Pixels pixels) { return make<Sprite>(Frame::fromPixels(std::move(pixels))); }

// The overlay has to share the host's frame, lie exactly on it and keep this opacity to be folded:
// with 179 or 35 it is drawn as an item of its own.
Sprite* addOverlay(Sprite& host) {
    Sprite* overlay = host.add(make<Sprite>(host.picture()), host.middle());
    overlay->color = hex("05204a");
    overlay->opacity = 178;
    return overlay;
}

class Drawing : public EngineFixture {
protected:
    size_t itemCount() { return stage().drawList().items().size(); }

    // The pixels at these places of one row.
    std::vector<uint32_t> row(int y, std::initializer_list<int> xs) {
        // One shot serves all the places of a call, while a second call draws again and so sees
        // what has changed since.
        const Pixels screen = shot();
        std::vector<uint32_t> pixels;
        for (const int x : xs) pixels.push_back(pixelAt(screen, x, y));
        return pixels;
    }

    Clip* addClippedRed(Node& parent, const Ref<Node>& stencil, float threshold = 0) {
        Clip* clip = parent.add(make<Clip>(stencil, threshold));
        // The red would fill the whole screen, so where it shows is the shape that the stencil
        // lets through.
        clip->add(Shapes::rectangle({0, 0, 1136, 640}, hex("ff0000")));
        return clip;
    }
};

TEST_F(Drawing, PicturesStandMirroredTurnedAndShrunkAsTheirNodes) {
    struct Case {
        float scale, rotation;
        bool mirrored;
        uint32_t upperLeft, upperRight;
    };
    // Unturned, the picture has red and green above blue and white. A turn of 90 goes clockwise
    // and brings blue to the upper left and red to the upper right; a scale of -1 turns it halfway
    // round, with white at the upper left.
    const Case cases[] = {{1, 0, false, redPixel, greenPixel},    {1, 0, true, greenPixel, redPixel},
                          {1, 90, false, bluePixel, redPixel},    {-1, 0, false, whitePixel, bluePixel},
                          {0.4f, 0, false, redPixel, greenPixel}, {0.1f, 0, true, greenPixel, redPixel},
                          {40, 0, false, redPixel, greenPixel}};
    Sprite* sprite = scene().add(spriteOf(quarters(400, 400)), {500, 300});
    for (const Case& test : cases) {
        sprite->setScale(test.scale);
        sprite->rotation = test.rotation;
        sprite->mirrored = test.mirrored;
        // At 0.1 the 400 wide picture reaches just 20 from its middle, so 60 would miss it.
        const int reach = test.scale < 0.2f ? 10 : 60;
        EXPECT_THAT(row(300 + reach, {500 - reach, 500 + reach}), ElementsAre(test.upperLeft, test.upperRight))
            << test.scale << ' ' << test.rotation;
    }
}

TEST_F(Drawing, AColorMultipliesThePictureAndOpacityBlendsIt) {
    scene().add(spriteOf(Pixels(100, 100, greenPixel)), {50, 50});
    // This is ARGB with green at half: times c84020 it gives 200, 64 / 2 = 32 and 32. At opacity
    // 128 half of that lies on half of the green, 16 + 127 = 143.
    Sprite* sprite = scene().add(spriteOf(Pixels(60, 60, 0xffff80ff)), {50, 50});
    sprite->color = hex("c84020");
    for (const auto& [scale, rotation] : {std::pair(1.f, 0.f), {1.3f, 0.f}, {0.4f, 0.f}, {1.f, 30.f}}) {
        sprite->setScale(scale);
        sprite->rotation = rotation;
        sprite->opacity = 255;
        EXPECT_THAT(row(50, {50}), ElementsAre(IsAbout(200, 32, 32)));
        sprite->opacity = 128;
        EXPECT_THAT(row(50, {50}), ElementsAre(IsAbout(100, 143, 16)));
    }
}

TEST_F(Drawing, OnePixelScaledToTheScreenCoversItEvenly) {
    scene().add(spriteOf(Pixels(1, 1, redPixel)));
    // A sprite lies with its middle on its position, so this one just reaches all four edges; a
    // border blended with what is outside would leave pixels that are not white.
    scene().add(spriteOf(Pixels(1, 1, whitePixel)), {568, 320})->scale = {1136, 640};
    EXPECT_THAT(shot().data, testing::Each(whitePixel));
}

TEST_F(Drawing, PicturesAtTheirTrueSizeStayCrispBetweenPixels) {
    // Two pixels around 101.4 would span 100.4 to 102.4. They are drawn at 100 and 101 instead,
    // with no mixed colours beside them.
    scene().add(spriteOf(quarters(2, 2)), {101.4, 100.7});
    EXPECT_THAT(row(101, {99, 100, 101, 102}), ElementsAre(blackPixel, redPixel, greenPixel, blackPixel));
}

TEST_F(Drawing, OrderHoldsThroughHundredsOfQuads) {
    // Each square covers 10 pixels and the next begins 2 further right, so at 2 * i square i is
    // the topmost, and its colour holds its number.
    for (int i = 0; i < 500; ++i) scene().add(spriteOf(Pixels(10, 10, blackPixel | i)), Vec2(5 + 2 * i, 5));
    const Pixels screen = shot();
    for (int i = 0; i < 500; ++i) ASSERT_EQ(pixelAt(screen, 2 * i, 5), blackPixel | i);
}

TEST_F(Drawing, ALargerFrameShowsTheSamePoints) {
    restartEngine(View::fit(2272, 1280, {1136, 640}));
    // Two pixels make a point here: the 30 points from x = 10 cover the pixels 20 to 79, and the
    // 40 from y = 20 end below row 120.
    addClippedRed(scene(), Shapes::rectangle({10, 20, 30, 40}));
    EXPECT_THAT(row(119, {19, 20, 79, 80}), ElementsAre(blackPixel, redPixel, redPixel, blackPixel));
    EXPECT_THAT(row(120, {50}), ElementsAre(blackPixel));
}

TEST_F(Drawing, ShapesTakeTheirOwnAlphaAndTheNodesOpacity) {
    Shapes* shapes = scene().add(Shapes::rectangle({0, 0, 10, 10}, hex("ff8000")));
    // A negative size reaches back from the corner, here over 10 to 20. Both opacities multiply:
    // 255 at half and half again is about 64.
    shapes->addRectangle({20, 10, -10, -10}, white, 128);
    shapes->opacity = 128;
    EXPECT_EQ(shapes->size(), Size());
    EXPECT_THAT(row(5, {9, 10, 20}), ElementsAre(IsAbout(128, 64, 0), IsAbout(64, 64, 64), blackPixel));
}

TEST_F(Drawing, WhiteUnderTheNightIsTheSameFoldedOrNot) {
    Sprite* host = scene().add(spriteOf(quarters(100, 100)), {50, 50});
    Sprite* overlay = addOverlay(*host);
    EXPECT_EQ(itemCount(), 1u);
    // White under an opacity of 178 keeps 77 of 255, and 05204a adds about 3, 22 and 52.
    EXPECT_THAT(row(25, {75}), ElementsAre(0xff000000 | 80 << 16 | 99 << 8 | 129));

    // Off by 10, the overlay is no longer folded. At 55 its blue quarter lies on the host's white,
    // so the tint leaves just 52 of blue to add to 77.
    overlay->position.x += 10;
    EXPECT_EQ(itemCount(), 2u);
    EXPECT_THAT(row(25, {55, 75}), ElementsAre(IsAbout(77, 77, 129), IsAbout(80, 99, 129)));
    overlay->remove();
    EXPECT_THAT(row(25, {75}), ElementsAre(whitePixel));
}

TEST_F(Drawing, FoldingTheNightChangesNoPixelMuch) {
    Pixels fading(256, 64);
    for (int y = 0; y < 64; ++y)
        for (int x = 0; x < 256; ++x) fading.at(x, y) = x << 24 | x << 16 | x * y / 64 << 8 | x / 3;
    scene().add(spriteOf(quarters(600, 300)), {300, 150});
    scene().add(spriteOf(fading), {600, 100});
    Sprite* overlay = addOverlay(*scene().add(spriteOf(fading), {300, 150}));
    ASSERT_EQ(itemCount(), 3u);
    const Pixels folded = shot();

    // One step of opacity ends the folding but hardly changes the picture, so both ways of drawing
    // can be compared.
    overlay->opacity = 179;
    ASSERT_EQ(itemCount(), 4u);
    EXPECT_LE(distance(folded, shot()), 4);
}

TEST_F(Drawing, OverlaysAreFoldedOnlyIntoAPlainHostJustBelow) {
    // Each of these breaks one condition of the folding. The last sets equal pixels in a new
    // frame: it is the frame that has to be the same, not its content.
    const std::function<void(Sprite & host, Sprite & overlay)> hindrances[] = {
        [](Sprite& host, Sprite&) { host.opacity = 100; },
        [](Sprite& host, Sprite&) { host.color = hex("ff0000"); },
        [](Sprite&, Sprite& overlay) { overlay.opacity = 35; },
        [](Sprite&, Sprite& overlay) { overlay.mirrored = true; },
        [](Sprite&, Sprite& overlay) { overlay.setPicture(Frame::fromPixels(quarters(100, 100))); },
    };
    for (const auto& hinder : hindrances) {
        scene().clear();
        Sprite* host = scene().add(spriteOf(quarters(100, 100)), {50, 50});
        hinder(*host, *addOverlay(*host));
        EXPECT_EQ(itemCount(), 2u);
    }
    scene().clear();
    scene().add(Shapes::rectangle({0, 0, 500, 640}, nightTint.color, nightTint.opacity));
    EXPECT_THAT(row(5, {499, 500}), ElementsAre(IsAbout(3, 22, 52), blackPixel));
}

TEST_F(Drawing, DigitsFollowTheCodesRowByRow) {
    // Codes count from '/' along the rows of the picture, the upper one first: '/' is red, '0'
    // green, '1' blue and '2' white. 'é', the space and '3' have no cell there, but each still
    // takes its 10 of width.
    Digits* digits = scene().add(make<Digits>("2/é10 3", Frame::fromPixels(quarters(20, 12)), Size(10, 6), '/'));
    digits->anchor = {};
    EXPECT_EQ(digits->size(), Size(70, 6));
    EXPECT_THAT(row(5, {9, 10, 25, 30, 49, 55, 65}),
                ElementsAre(whitePixel, redPixel, blackPixel, bluePixel, greenPixel, blackPixel, blackPixel));
    // This is no valid UTF-8, so the old text stays.
    digits->setText("\xff");
    EXPECT_EQ(digits->text(), "2/é10 3");
}

TEST_F(Drawing, ABarShowsTheLeftOfItsPictureUnsqueezed) {
    Bar* bar = scene().add(make<Bar>(Frame::fromPixels(quarters(100, 10))), {100, 5});
    bar->scale.x = 2;
    EXPECT_EQ(itemCount(), 0u);
    // Halfway from 20 to 100 is 60 percent, or 120 of the 200 that the bar is wide when scaled.
    // Red still ends at 100, as the picture is cut and not squeezed.
    bar->run(progress(1, 20, 100));
    step();
    pass(0.5);
    EXPECT_THAT(row(8, {0, 95, 119, 120}), ElementsAre(redPixel, redPixel, greenPixel, blackPixel));
    bar->stopAll();
    bar->run(progress(0, 0, 250));
    step();
    EXPECT_EQ(bar->percent(), 100);
}

TEST_F(Drawing, AStencilIsNotDrawnButRunsItsActions) {
    const auto stencil = Shapes::rectangle({0, 0, 50, 50});
    Clip* clip = addClippedRed(scene(), stencil);
    clip->position.x = 10;
    stencil->run(moveBy(0.5, {100, 0}));
    pass(1);
    EXPECT_THAT(row(5, {109, 110, 159, 160}), ElementsAre(blackPixel, redPixel, redPixel, blackPixel));
    EXPECT_EQ(itemCount(), 1u) << "one rectangle needs no stencil buffer";
    clip->clear();
    EXPECT_THAT(row(5, {130}), ElementsAre(blackPixel));
}

TEST_F(Drawing, APictureClipsByItsAlpha) {
    Pixels mask(3, 1);
    // The alphas are 5, 128 and 240 of 255. The threshold 0.05 is about 13 and lets the last two
    // through, 0.9 is about 230 and leaves just the third.
    mask.data = {0x05000000, 0x80000000, 0xf0000000};
    const FrameRef picture = Frame::fromPixels(mask);
    addClippedRed(scene(), make<Sprite>(picture), 0.05f)->stencil()->position = {1.5, 0.5};
    addClippedRed(scene(), make<Sprite>(picture), 0.9f)->stencil()->position = {4.5, 0.5};
    EXPECT_THAT(row(0, {0, 1, 2, 3, 4, 5, 6}),
                ElementsAre(blackPixel, redPixel, redPixel, blackPixel, blackPixel, redPixel, blackPixel));
}

TEST_F(Drawing, StencilsNestAndLeaveNothingBehind) {
    const auto twoBars = [](int first, int second) {
        auto shapes = Shapes::rectangle({first, 0, 20, 10});
        shapes->addRectangle({second, 0, 20, 10});
        return shapes;
    };
    // The outer bars are 0 to 20 and 40 to 60. The red is left where the inner ones meet them, 10
    // to 20 and 40 to 45, the green at 50 to 60. The next clip shows blue at 0 to 5 and 70 to 80,
    // and the white after it must not be clipped at all.
    Clip* outer = scene().add(make<Clip>(twoBars(0, 40)));
    addClippedRed(*outer, twoBars(10, 25));
    outer->add(Shapes::rectangle({50, 0, 50, 10}, hex("00ff00")));
    scene().add(make<Clip>(twoBars(-15, 70)))->add(Shapes::rectangle({0, 0, 80, 10}, hex("0000ff")));
    scene().add(Shapes::rectangle({100, 0, 10, 10}));
    EXPECT_THAT(row(5, {2, 7, 15, 30, 42, 47, 55, 65, 75, 105}),
                ElementsAre(bluePixel, blackPixel, redPixel, blackPixel, redPixel, blackPixel, greenPixel, blackPixel,
                            bluePixel, whitePixel));
}

TEST_F(Drawing, TurnedPicturesAreClippedToo) {
    Clip* clip = scene().add(make<Clip>(Shapes::rectangle({0, 0, 100, 50})));
    clip->add(spriteOf(Pixels(400, 400, redPixel)), {50, 50})->rotation = 30;
    EXPECT_THAT(row(49, {99, 100}), ElementsAre(redPixel, blackPixel));
    EXPECT_THAT(row(50, {50}), ElementsAre(blackPixel));
    // A hidden stencil lets nothing through; it does not end the clipping.
    clip->stencil()->visible = false;
    EXPECT_THAT(row(49, {50}), ElementsAre(blackPixel));
}

TEST_F(Drawing, EveryDisplayGivesTheSameBytes) {
    for (int i = 0; i < 40; ++i) {
        Sprite* sprite = scene().add(spriteOf(quarters(90 + i, 70)), Vec2(27.3 * i, 15.1 * i));
        sprite->setScale(0.1f + 0.05f * i);
        sprite->rotation = i == 39 ? 20 : 0;
        sprite->opacity = 255 - i % 2 * 90;
    }
    const Pixels first = shot();
    EXPECT_EQ(distance(shot(), first), 0);
    // The old display has to go before the new one is made, so that there are not two at a time.
    display = nullptr;
    display = makeOffscreenDisplay();
    EXPECT_EQ(distance(shot(), first), 0);
}

}  // namespace
