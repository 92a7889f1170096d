/*
 * Takes a window's saved place through its whole path: fromText reads a line of numbers, fitInto
 * adapts the place to a screen, and toText writes it back for comparison. The line holds position,
 * size, shape, two flags, borders, a screen's size and the corner. Shorter lines of older files
 * are read too, and lines with impossible numbers are refused.
 */
#include "engine/window/WindowPlace.h"

#include <gmock/gmock.h>

using namespace engine;

namespace {

constexpr PixelRect laptop{0, 30, 1366, 738};  // below a panel

// Borders count: 1364 + 2 and 713 + 25 just fill 1366 by 738. What is too large shrinks in the
// shape given to fitInto, 635 * 1136 / 640 = 1127, and is centred: (1366 - 1127 - 2) / 2 = 118.
// What hangs out is pushed back to the edge, 1366 - 1002 = 364, and what lies wholly outside is
// centred. A missing corner becomes 2 30, held within the borders, hence 2 25.
TEST(WindowPlace, OpensAsItWasLeftWhereItFits) {
    struct Case {
        const char *name, *left, *opens;
    };
    for (const auto& [name, left, opens] : {
             Case{"it fits", "100 60 1000 600 1000 600 0 0 2 25 0 0 1 20",
                  "100 60 1000 600 1000 600 0 0 2 25 0 0 1 20"},
             Case{"just", "0 30 1364 713 1364 713 0 0 2 25 0 0", "0 30 1364 713 1364 713 0 0 2 25 0 0 2 25"},
             Case{"but for its borders", "0 30 1366 738 1366 738 0 0 2 25 0 0",
                  "118 69 1127 635 1136 640 0 0 2 25 0 0 2 25"},
             Case{"from a larger screen", "250 140 1420 800 1420 800 0 0 2 25 0 0",
                  "118 69 1127 635 1136 640 0 0 2 25 0 0 2 25"},
             Case{"hanging out", "800 400 1000 600 1000 600 0 0 2 25 0 0",
                  "364 143 1000 600 1000 600 0 0 2 25 0 0 2 25"},
             Case{"on a screen that is gone", "2100 60 1000 600 1000 600 0 0 2 25 0 0",
                  "182 86 1000 600 1000 600 0 0 2 25 0 0 2 25"},
             Case{"maximised", "100 60 1000 600 1366 719 1 0 2 25 1366 738",
                  "100 60 1000 600 1366 719 1 0 2 25 1366 738 2 25"},
             Case{"maximised on another screen", "250 140 1420 800 1280 985 1 0 2 25 1280 1004",
                  "94 77 1175 618 1366 719 1 0 2 25 1280 1004 2 25"},
             Case{"with a damaged corner", "100 60 1000 600 1000 600 0 0 2 25 0 0 -9000 9000",
                  "100 60 1000 600 1000 600 0 0 2 25 0 0 0 25"},
             Case{"an old file without borders or a place", "805240832 805240832 1000 600 1366 768 0 1",
                  "181 83 1000 600 1366 768 0 1 4 32 0 0 2 30"},
             Case{"an old file of a maximised one", "100 60 1000 600 1366 719 1 0 2 25",
                  "100 60 1000 600 1366 719 1 0 2 25 0 0 2 25"},
         }) {
        auto place = WindowPlace::fromText(left);
        ASSERT_TRUE(place) << name;
        place->fitInto(laptop, {1136, 640});
        EXPECT_EQ(place->toText(), std::string(opens) + "\n") << name;
    }
}

// The first is too large, and 635 * 1920 / 1080 gives a width of 1128. The second fits with its
// borders, so it keeps its size and is merely centred: (1366 - 802) / 2 = 282.
TEST(WindowPlace, OfASizeThatIsAskedForStaysInsideInThatShape) {
    WindowPlace place{.size = {1920, 1080}, .borders = {2, 25}, .corner = {1, 20}, .shape = {1920, 1080}};
    place.fitInto(laptop, {1920, 1080});
    EXPECT_EQ(place.toText(), "118 69 1128 635 1920 1080 0 0 2 25 0 0 1 20\n");
    place = {.size = {800, 600}, .borders = {2, 25}, .corner = {1, 20}, .shape = {800, 600}};
    place.fitInto(laptop, {800, 600});
    EXPECT_EQ(place.toText(), "282 86 800 600 800 600 0 0 2 25 0 0 1 20\n");
}

// Too few numbers, a width of zero or absurd borders refuse the whole line, unlike a damaged
// corner, which is mended.
TEST(WindowPlace, IsForgottenWhereItsFileIsDamaged) {
    for (const char* text :
         {"", "100 60 1000", "100 60 0 600 1000 600 0 0 2 25", "100 60 1000 600 1000 600 0 0 2 2000000000",
          "100 60 1000 600 1000 600 0 0 -2000000000 25"})
        EXPECT_FALSE(WindowPlace::fromText(text)) << text;
}

}  // namespace
