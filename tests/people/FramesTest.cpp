/*
 * Checks that the frames which figures ask for by name exist in the picture sheets, and that kind
 * and direction choose the right frame and mirroring. The first test goes through kinds, looks and
 * directions, gathers the names that Pictures cannot find and compares them with an empty set at
 * the end, so one run lists all that is lacking. The second holds a few kinds against names
 * written out by hand.
 */
#include <set>

#include "engine/sprite/Pictures.h"
#include "people/People.h"
#include "people/tables/Poses.h"
#include "support/GameFixture.h"
#include "town/FigureNames.h"

using namespace engine;
using namespace figures;

namespace {

// Those that walk the streets; the others belong to items, and show frames of their own.
std::vector<Figure> streetFigures() {
    // Both ends of a range belong to it, so a pair of equal numbers is a single kind. Negative
    // kinds count too: -3 and -1 are listed here, -2 is not.
    constexpr std::pair<int, int> persons[] = {{-3, -3},  {-1, -1},   {1, 16},   {23, 74},
                                               {78, 154}, {157, 167}, {169, 195}};
    constexpr std::pair<int, int> animals[] = {{-4, -4}, {17, 40}, {44, 44}, {49, 51}, {54, 54},
                                               {60, 60}, {62, 62}, {77, 95}, {97, 115}};
    std::vector<Figure> list;
    for (const auto& [first, last] : persons)
        for (int kind = first; kind <= last; ++kind) list.push_back({false, kind});
    for (const auto& [first, last] : animals)
        for (int kind = first; kind <= last; ++kind) list.push_back({true, kind});
    return list;
}

class FramesTest : public GameFixture {
protected:
    FramesTest() { launchTown(); }

    void need(const FrameNames& names) {
        for (const std::string& name : names)
            if (!Pictures::get().find(name)) lacking.insert(name);
    }

    std::set<std::string> lacking;
};

TEST_F(FramesTest, EveryLookOfEveryKindIsInTheSheets) {
    for (const Figure who : streetFigures()) {
        // Five yes-or-no traits give 32 looks. The second is honoured for three kinds alone, so
        // flags 2 is a wet look for them and the same as 0 for everybody else.
        for (int flags = 0; flags < 32; ++flags) {
            const bool wet = flags & 2 && who.is({rainBootsGirl, freshLaundryMother, flowerGardenPhotographer});
            const Appearance look{who, bool(flags & 1), wet, bool(flags & 4), bool(flags & 8), bool(flags & 16)};
            for (int direction = 0; direction < Direction::count; ++direction) {
                const bool livesInWater = who.is({riverOtter, whiteWinterSwan});
                if (!livesInWater) need(walkFrames(look, direction));
                // Persons need a still frame for each direction, animals just the one for
                // previousRow.
                if (!who.isAnimal || direction == Direction::previousRow) need({stillFrame(look, direction)});
            }
        }
    }
    for (int direction = 0; direction < Direction::count; ++direction) {
        for (int kind : {5, 7, 57, 104, 105}) need(swimFrames({false, kind}, direction));
        for (int kind : {17, 23, 40, 55, 56, 57, 58, 59, 61, 63, 64, 65, 66, 67, 68, 69, 70, 101})
            need(swimFrames({true, kind}, direction));
    }
    EXPECT_EQ(lacking, std::set<std::string>{});
}

TEST_F(FramesTest, AKindChoosesItsFramesAndMirroringByTheDirection) {
    struct Case {
        Figure who;
        int direction;
        std::string lastFrame;
        bool mirrored;
    };
    // The same direction can go either way: in direction 3 the sergeant's front frame is mirrored,
    // while the worshipper has frames drawn for that side, ending in _r, and must not be.
    const Case cases[] = {
        {freckledCandyBoy, 1, "front_007_04.png", false},      {freckledCandyBoy, 2, "back_007_04.png", true},
        {policeBoxSergeant, 3, "front_071_04.png", true},      {blueKimonoWorshipper, 3, "front_125_04_r.png", false},
        {tubBoatRower, 3, "front_057_04_l.png", false},        {roofRunningSquirrel, 0, "front_020_03.png", true},
        {roofRunningSquirrel, 2, "front_020_03.png", false},   {yellowSwallowtail, 2, "animal_front_048_03.png", false},
        {whiteSnowGrouse, 0, "animal_back_091_03.png", false},
    };
    for (const auto& [who, direction, lastFrame, mirrored] : cases) {
        EXPECT_EQ(walkFrames({who}, direction).back(), lastFrame);
        EXPECT_EQ(isMirrored({who}, direction), mirrored) << lastFrame;
    }
}

}  // namespace
