/*
 * Draws numbered pictures of one colour each and checks, besides the colours on the screen, how
 * many were filled into textures and how many textures remain. The painter keeps its pages between
 * calls of draw, so each call counts as one frame and the order of the frames is what is tested.
 * Small pictures share the pages of a pool, and those larger than a page get textures of their
 * own. With Fill::exact all is filled at once; with Fill::withinBudget a smaller level may stand
 * in for a few frames.
 */
#include <numeric>

#include "engine/draw/OffscreenContext.h"
#include "engine/draw/Painter.h"
#include "support/engine/Colors.h"

using namespace engine;

namespace {

// A pool of three pages that hold four pictures of 100 x 100 each, and a budget of two such pictures a frame.
class SharedPages : public testing::Test {
protected:
    static FrameRef picture(int number, int side = 100) {
        return Frame::fromPixels(Pixels(side, side, colorOf(number)));
    }
    // Adding 1 keeps picture 0 from being black. Up to picture 40 the product stays below the
    // alpha bits: 41 * 0x030507 is 0x7bce1f.
    static uint32_t colorOf(int number) { return blackPixel | (number + 1) * 0x030507; }

    void makePictures(int count, int side = 100) {
        for (int i = 0; i < count; ++i) pictures.push_back(picture(i, side));
    }

    // Draws these pictures, each 20 to the right of the last, and checks that each shows its own colour.
    Pages::Statistics draw(const std::vector<int>& numbers, float scale = 1, Pages::Fill fill = Pages::Fill::exact) {
        DrawList list;
        list.reset(view);
        for (size_t i = 0; i < numbers.size(); ++i)
            list.picture(*pictures[numbers[i]], {.a = scale, .d = scale, .tx = 20.f * i}, {});
        painter.paint(list, fill);
        const Pixels screen = painter.read();
        // Later pictures begin further right, so the left edge of each stays uncovered even where
        // they overlap.
        for (size_t i = 0; i < numbers.size(); ++i) EXPECT_EQ(pixelAt(screen, 20 * i, 0), colorOf(numbers[i])) << i;
        return painter.pages().statistics();
    }

    OffscreenContext context;
    // ownTexels has room for two pictures of 300 x 300, which are 180'000 texels, but not for a
    // third.
    Painter painter{{.pageSide = 256, .sharedPages = 3, .ownTexels = 200'000, .texelsPerFrame = 20'000}};
    std::vector<FrameRef> pictures;
    View view;
};

TEST_F(SharedPages, ThePageNotDrawnForLongestIsUsedAgain) {
    makePictures(40);
    // Picture 0 is drawn twice and filled once; all four lie on one page, so one call draws them.
    EXPECT_EQ(draw({0, 1, 2, 3, 0}).filled, 4);
    EXPECT_EQ(painter.callCount(), 1);
    for (int i = 4; i < 40; i += 2) {
        // Drawing 0 and 1 each time keeps their page in use, so the new pair must take the place
        // of pictures not drawn for longer.
        const auto after = draw({0, 1, i, i + 1});
        EXPECT_EQ(after.filled, 2);
        EXPECT_LE(after.sharedPages, 3);
    }
    // 3 shares the page of 0 and 1, and 39 was drawn just before; 4 lost its place long ago and is
    // the one filled.
    EXPECT_EQ(draw({3, 39, 4}).filled, 1);
}

TEST_F(SharedPages, AFrameThatNeedsMoreOverflowsThePoolOnlyWhileItDoes) {
    makePictures(20);
    const std::vector all{0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19};
    // Twenty pictures at four to a page need five pages, two more than the pool has.
    EXPECT_EQ(draw(all).sharedPages, 5);
    EXPECT_EQ(draw(all).filled, 0);
    // One of each page: none is idle, and still the pool must shrink.
    for (int frame = 0; frame < 8; ++frame) draw({0, 4, 8, 12, 16});
    const auto settled = draw({0, 4, 8, 12, 16});
    EXPECT_EQ(settled.sharedPages, 3);
    EXPECT_EQ(settled.filled, 0);
}

TEST_F(SharedPages, APoolOfWhichEveryPageIsDrawnMakesRoomInsteadOfGrowing) {
    makePictures(40);
    draw({0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11});
    // 0, 4 and 8 lie on three different pages, so no page is idle, and the new pictures must get
    // the room of those no longer drawn.
    for (int i = 12; i < 37; i += 3) EXPECT_EQ(draw({0, 4, 8, i - 1, i, i + 1, i + 2}).sharedPages, 3) << i;
}

TEST_F(SharedPages, PicturesThatComeAndGoAtRestAreFilledOnce) {
    view = View::fit(400, 100, {400, 100});
    makePictures(20);
    std::vector<int> all(20), lasting;
    std::iota(all.begin(), all.end(), 0);
    // Keeps two of every four neighbours, so that the others come and go on pages that remain in
    // use.
    std::ranges::copy_if(all, std::back_inserter(lasting), [](int i) { return i % 4 < 2; });
    constexpr auto budget = Pages::Fill::withinBudget;
    EXPECT_EQ(draw(all, 1, budget).filled, 20);
    // Twenty frames without the others, then twenty with them, and so on: their places must last
    // through the gap, or they would be filled again.
    for (int frame = 0; frame < 80; ++frame)
        EXPECT_EQ(draw(frame / 20 % 2 ? all : lasting, 1, budget).filled, 0) << frame;
    // What has not come back for long is spare.
    for (int frame = 0; frame < 360; ++frame) draw(lasting, 1, budget);
    EXPECT_EQ(draw(lasting, 1, budget).sharedPages, 3);
}

TEST_F(SharedPages, SmallerLevelsStandInUntilTheBudgetReachesThem) {
    makePictures(6);
    const std::vector all{0, 1, 2, 3, 4, 5};
    constexpr auto budget = Pages::Fill::withinBudget;
    // Fills the small levels that stand in below. The budget then makes two of the six sharp in
    // each frame, which leaves 4 and then 2.
    draw(all, 0.1f, budget);
    EXPECT_EQ(draw(all, 1, budget).standIns, 4);
    EXPECT_EQ(draw(all, 1, budget).standIns, 2);
    EXPECT_EQ(draw(all, 0.5f, Pages::Fill::exact).filled, 6);
}

TEST_F(SharedPages, WhatHasNoStandInIsFilledWhateverItCosts) {
    makePictures(6);
    // Six fills go beyond the budget of two, since nothing could be shown in their stead.
    EXPECT_EQ(draw({0, 1, 2, 3, 4, 5}, 1, Pages::Fill::withinBudget).filled, 6);
}

TEST_F(SharedPages, OfLargePicturesThatComeTogetherOneIsSharpAtOnceAndTheOthersFollow) {
    makePictures(3, 200);
    // A picture of 200 x 200 has 40'000 texels, twice the budget of a frame. One is filled in each
    // frame all the same, or none would ever be sharp.
    for (const int standIns : {2, 1, 0}) EXPECT_EQ(draw({0, 1, 2}, 1, Pages::Fill::withinBudget).standIns, standIns);
}

TEST_F(SharedPages, LargePicturesHaveTexturesOfTheirOwnWithinALimit) {
    makePictures(4, 300);
    // A side of 300 does not fit a page of 256. All three are drawn in this frame and so are kept,
    // though together they exceed ownTexels.
    EXPECT_EQ(draw({0, 1, 2}).ownPages, 3);
    const auto after = draw({2, 3});
    EXPECT_EQ(after.ownPages, 2);
    EXPECT_EQ(after.sharedPages, 0);
    // Picture 2 is still there from the frame before, so only 3 is filled, while 0 and 1 make way.
    EXPECT_EQ(after.filled, 1);
}

TEST_F(SharedPages, ALargeScreenKeepsMoreUntilTheFrameIsSmallAgain) {
    makePictures(36);
    for (int i = 36; i < 40; ++i) pictures.push_back(picture(i, 300));
    std::vector<int> all(pictures.size());
    std::iota(all.begin(), all.end(), 0);
    struct Case {
        PixelSize screen;
        int sharedPages, ownPages;
    };
    // The 36 small pictures need 9 pages and the 4 large ones a texture each. The two largest
    // screens keep them all; the others fall back to what the painter was set up with.
    for (const auto& [screen, sharedPages, ownPages] :
         {Case{{3840, 2160}, 9, 4}, Case{{3440, 1440}, 3, 2}, Case{{5120, 2880}, 9, 4}, Case{{1136, 640}, 3, 2}}) {
        view = View::fit(screen.width, screen.height, Size(screen.width, screen.height));
        draw(all);
        // Frames with a single picture give the pool time to shrink, so that what is left is what
        // it means to keep.
        for (int frame = 0; frame < 8; ++frame) draw({0});
        const auto settled = draw({0});
        EXPECT_EQ(settled.sharedPages, sharedPages) << screen.width;
        EXPECT_EQ(settled.ownPages, ownPages) << screen.width;
    }
}

// In software its texels come in rounded steps, which must not lead beyond it.
TEST(StretchedPicture, ShowsNothingOfThoseRoundItOnItsPage) {
    constexpr int side = 500, inMiddle = 5;  // of three rows of four
    const OffscreenContext context;
    Painter painter;
    std::vector<FrameRef> pictures(12);
    for (FrameRef& picture : pictures) picture = Frame::fromPixels(Pixels(side, side, 0x80800000));
    Pixels green(side, side, greenPixel);
    green.at(side / 2, side / 2) = 0;  // an opaque one would have its page to itself
    pictures[inMiddle] = Frame::fromPixels(green);
    // Many uneven scales, so that the rounded steps fall differently at the edges of the picture.
    for (float scale = 0.9f; scale < 4; scale += 0.07f) {
        DrawList list;
        list.reset(View::fit(2100, 2100, {2100, 2100}));
        for (const FrameRef& picture : pictures) list.picture(*picture, {}, {});
        // Covers the pictures that were drawn only to bring them onto the page. Any red seen after
        // this has come from the neighbours of the green one.
        list.solid({0, 0, 2100, 2100}, {}, {black});
        list.picture(*pictures[inMiddle], {.a = scale, .d = scale}, {});
        painter.paint(list, Pages::Fill::exact);
        const auto hasRed = [](uint32_t pixel) { return (pixel >> 16 & 255) > 1; };
        EXPECT_EQ(std::ranges::count_if(painter.read().data, hasRed), 0) << scale;
    }
    // Without all twelve on one page, the green one might have no red neighbours and the test
    // would prove nothing.
    EXPECT_EQ(painter.pages().statistics().sharedPages, 1);
}

TEST_F(SharedPages, DeadPicturesGiveTheirRoomBack) {
    makePictures(4);
    pictures.push_back(picture(4, 300));
    draw({0, 1, 2, 3, 4});
    // Lets go of the last references, so that the four new pictures can take over the shared page
    // and the large texture can go.
    pictures.clear();
    makePictures(4);
    const auto after = draw({3, 2, 1, 0});
    EXPECT_EQ(after.sharedPages, 1);
    EXPECT_EQ(after.ownPages, 0);
    EXPECT_EQ(after.images, 4);
}

}  // namespace
