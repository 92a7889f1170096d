/*
 * Walks the whole item table and builds each item as the game would, still and moving, turned and
 * not, by day and by night. One walk serves all the tests: it sets area, design and look, loads
 * the sheets of that item alone, calls the test's own check and unloads them again. A picture
 * borrowed from another item's sheets thus shows up as missing. Night mode, season, designs and
 * the random generator are shared state that carries over from one item to the next, so a check
 * sets what it depends on.
 */
#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/draw/DrawList.h"
#include "sprites/BuildSprites.h"
#include "sprites/night/NightOverlay.h"
#include "sprites/sheets/Sheets.h"
#include "support/SpriteFixture.h"
#include "town/ItemNames.h"
#include "town/ItemTable.h"
#include "town/ItemTraits.h"
#include "town/ShopExtras.h"
#include "town/ShopLevels.h"
#include "town/TakenPlaces.h"
#include "town/tables/ShopTables.h"

using namespace engine;
using namespace items;
using testing::IsEmpty;

namespace {

// Their parts are drawn by lot, so one sprite does not show them all.
// clang-format off
constexpr ItemList drawnByLot = {
    charcoalGrillBar, stationeryShop, publicLibrary,
    yellowGinkgoTree, oldPineTree, blueHydrangeaBush, monkeyHotSpring, foxtailGrass.to(acornPile),
    pinkHydrangeaBush.to(rainbowHydrangeaBush), catFlowerBed, nohTheaterStage, redPicnicSheet.to(bluePicnicSheet),
    woodenFootbath, woodenTelephonePole.to(transformerPole), chocolateTableSet, strawberryTableSet,
    calicoCatBed.to(strawCatHouse), mintTableSet, catFountain, festivalDanceTower.to(liveMusicStage),
    festivalCommitteeTent.to(partyTableSet), porkSoupStall, tatamiRestStand.to(tatamiBench),
    rattanBeachChair.to(blueBeachParasol), fishingPond, bambooNoodleFlume, halloweenCarousel, fortuneTellerStand,
    illuminationTree, christmasCampBench, christmasCampfire, odenFoodCart, christmasHorseStable, shellFloat,
    stackedPipes, carpStreamers, catFoodStand.to(automaticCatFountain), tallCatScratcher.to(orangeFruitBox),
    giantJackOLantern.to(wrappedMummy), ricePoundingSet, playgroundSwings, tipiTent, ballTossGame,
    redClassicCar.to(blueClassicCar),
};
// clang-format on
constexpr int newYearEvent = 3;

// Holds the walk over the table and the ways to build an item. The builders need the sheets of the
// item loaded, so they are called from within a visit.
class EveryItem : public SpriteFixture {
protected:
    // In each area, design and look that matters to it, with no sheets loaded but those for good.
    void forEachItem(const std::function<void(const ListedItem&)>& visit) {
        for (const ListedItem& listed : readItemTable()) {
            const auto [type, number] = listed.item;
            SCOPED_TRACE(fillIn("%s (%d, %d)", listed.name, type, number));
            // An area of 0 in the table means that the item is tied to none, and firstArea stands
            // in.
            game().changeArea(listed.area ? listed.area : firstArea);
            if (type != BuildType::shop) {
                withOwnSheets(listed, visit);
                continue;
            }
            for (int design : {1, 2, 3}) {
                setDesign(number, design);
                withOwnSheets(listed, visit);
                // A shop listed in SHOP_EXTRA_DATA is visited six times, with and without its
                // extra look in each of three designs. Other shops get three visits, and
                // everything else gets one.
                if (std::ranges::count(SHOP_EXTRA_DATA, number, &ShopExtraLook::shop) == 0) continue;
                shops().setExtraLook(number);
                withOwnSheets(listed, visit);
                // Pairs with the call before the visit, so that the next design begins with the
                // look it had before.
                shops().setExtraLook(number);
            }
        }
    }

    Ref<Sprite> still(Item item, bool turned) {
        const auto sprite = make<Sprite>();
        setBuildSpriteFrame(sprite, item.type, item.number, turned);
        return sprite;
    }

    Ref<Sprite> moving(Item item, bool turned) {
        // Done before every build, so that the many tries for one item do not influence each other
        // through the limit.
        resetPeopleLimit();
        return setBuildSpriteWithAnimation(item.type, item.number, turned);
    }

    void buildInEveryWay(Item item, bool turned) {
        EXPECT_TRUE(still(item, turned)->picture()) << "sprites/frames/StillFrame.cpp tells its name";
        // One try is enough where nothing is left to chance. A part that appears one time in
        // twenty would be missed by all 150 tries only about once in 2000 runs.
        for (int tries = isAmong(item, drawnByLot) ? 150 : 1; tries > 0; --tries)
            EXPECT_TRUE(moving(item, turned)->picture());
        // Dressing an existing sprite takes other functions than building a new one. Their results
        // are not looked at here; a picture they fail to find shows in the log that
        // expectNothingMissing() reads.
        const auto reused = make<Sprite>();
        if (item.type == BuildType::shop) setShopSpriteWithAnimation(reused, item.number, turned);
        if (isGroundBuild(item.type, item.number)) setGroundSpriteWithAnimation(reused, item.type, item.number, turned);
    }

    void expectNothingMissing() {
        // Set before the walk, so that everything in it is built in this season.
        setSeason(newYearEvent);
        for (bool night : {false, true}) {
            game().nightMode = night;
            forEachItem([&](const ListedItem& listed) {
                for (bool turned : {false, true}) buildInEveryWay(listed.item, turned);
            });
        }
        // Read once after both walks, so a single line in the log fails the test, whichever item,
        // facing or time of day caused it.
        EXPECT_THAT(MissingLog::get().lines, IsEmpty());
    }

private:
    void withOwnSheets(const ListedItem& listed, const std::function<void(const ListedItem&)>& visit) {
        addBuildPlist(listed.item.type, listed.item.number, false);
        visit(listed);
        addBuildPlist(listed.item.type, listed.item.number, true);
        // Anything left loaded could lend its pictures to the next item and hide a gap there. A
        // failure ends only this call, and the walk goes on with the next visit.
        ASSERT_THAT(loadedSheets(), IsEmpty());
    }
};

TEST_F(EveryItem, FindsAllItsLargePicturesInItsOwnSheets) { expectNothingMissing(); }

TEST_F(EveryItem, FindsAllItsSmallPicturesInItsOwnSheets) {
    // Has to come before the walk, as the sheets are loaded during it.
    useSmallPictures();
    expectNothingMissing();
}

TEST_F(EveryItem, ShowsThePictureOfItsLineInTheTableAndTurns) {
    forEachItem([&](const ListedItem& listed) {
        const auto [type, number] = listed.item;
        const bool plainShop = getShopDesignLv(number, -1) == 1 && !isUsingShopExtraLook(number);
        // The table has one frame for each item, so only the plain look of a shop can be compared
        // with it. The visits for other designs and extra looks end here.
        if (type == BuildType::shop && (!plainShop || isAmong(listed.item, {movieTheater, ghostStoryTavern}))) return;

        const bool hasTwoPictures = listed.frame.find("%s") != std::string::npos;
        for (bool turned : {false, true}) {
            const auto sprite = still(listed.item, turned);
            // An item drawn swapped faces left when it is not turned, and right when it is.
            const bool facesLeft = turned != listed.swapped;
            // A frame with %s has a picture for each side and is not mirrored. Any other has one
            // picture, which is mirrored to face left: turned and not swapped, it keeps its name
            // and mirrored becomes true.
            EXPECT_EQ(std::pair(frameOf(*sprite), sprite->mirrored),
                      std::pair(fillIn(listed.frame, facesLeft ? "l" : "r", 1), facesLeft && !hasTwoPictures))
                << "`reversed` in sprites/frames/StillFrame.cpp names what is drawn swapped";
        }
    });
}

// The cursor shows the still look, and what is put down the moving one.
TEST_F(EveryItem, KeepsItsSizeAndFacingWhenItStartsToMove) {
    // For these the moving sprite has to be unmirrored even where the still one is mirrored.
    const ItemList neverMirrored = {redDiscoFloor.to(yellowDiscoFloor),
                                    pampasGrass,
                                    chocolateTableSet,
                                    strawberryTableSet,
                                    mintTableSet,
                                    partyTableSet,
                                    christmasPyramid};
    // These may show another frame once they move, but their size and facing are still compared.
    const ItemList drawnOtherwise = {watersideGrass, waterLilyLeaves.to(waterHyacinth), whiteLightTree,
                                     festivalCommitteeTent, playgroundSwings};
    forEachItem([&](const ListedItem& listed) {
        for (bool turned : {false, true}) {
            const auto held = still(listed.item, turned), placed = moving(listed.item, turned);
            // The placed sprite takes over from the one at the cursor, so another size would show
            // as a jump.
            EXPECT_EQ(held->size(), placed->size());
            EXPECT_EQ(placed->mirrored, held->mirrored && !isAmong(listed.item, neverMirrored));
            EXPECT_TRUE(frameOf(*held) == frameOf(*placed) || isAmong(listed.item, drawnOtherwise)) << frameOf(*placed);
        }
    });
}

TEST_F(EveryItem, HasANightPictureOrOneDarkCopy) {
    // clang-format off
    const ItemList asByDay = {
        redDiscoFloor.to(yellowDiscoFloor), stoneGardenPond, decoratedChristmasTree, whiteLightTree,
        sittingCatLamp.to(stretchingCatLamp), redFloatingLantern.to(whiteFloatingLantern),
        candyCaneFence.to(iceCrystalFence), roundCandle.to(waterLilyCandle), redEventTent.to(blueEventTent),
        glowingPaperLantern, starStreetLight, illuminationTunnel, catFoodStand.to(automaticCatFountain),
        christmasPresentPile, glowingReindeer, dimSumSteamers};
    // clang-format on
    int lit = 0;
    forEachItem([&](const ListedItem& listed) {
        // Both pictures below are built from the sheets loaded before this visit, which cannot
        // serve an item whose sheets differ by night.
        if (!isMaterialType(listed.item.type) || listed.item == goldenPavilion) return;  // own night sheets
        game().nightMode = false;
        const auto byDay = moving(listed.item, false);
        game().nightMode = true;
        const auto atNight = moving(listed.item, false);
        EXPECT_THAT(overlaysOf(*byDay), IsEmpty());
        EXPECT_LE(overlaysOf(*atNight).size(), 1u);
        // Parts such as guests are sprites of their own, and each may carry a dark copy too, but
        // not two.
        for (Node* part : atNight->children()) EXPECT_LE(overlaysOf(*part).size(), 1u);
        if (isAmong(listed.item, asByDay)) return;

        const bool hasNightPicture = frameOf(*atNight) != frameOf(*byDay);
        lit += hasNightPicture;
        // A picture drawn for the night must not be darkened again, and one without it needs
        // exactly one dark copy. A different frame name tells the two apart.
        EXPECT_EQ(overlaysOf(*atNight).size(), hasNightPicture ? 0u : 1u);
        EXPECT_LT((atNight->middle() - byDay->middle()).length(), 1) << "it would jump at dusk";
    });
    // If night pictures were no longer found, every item would get a dark copy and pass the checks
    // above. Only this count would notice.
    EXPECT_GE(lit, 220);
}

TEST_F(EveryItem, IsDrawnAsOnePictureWithItsOverlayWhileItMoves) {
    const ItemList shiningThrough = {floatingPaperDolls};
    game().nightMode = true;
    int movers = 0;
    forEachItem([&](const ListedItem& listed) {
        Sprite* sprite = show(listed.item);
        // Further parts would be drawn as items of their own, so only sprites whose single child
        // is the dark copy can be expected to make one.
        const bool isBare = sprite->childCount() == 1 && overlaysOf(*sprite).size() == 1;
        if (sprite->busy() && isBare && !isAmong(listed.item, shiningThrough)) {
            std::set<std::string> seen;
            // The check is repeated in each frame, because the dark copy has to follow every
            // change of picture.
            for (int frame = 0; frame < 90; ++frame) {
                step();
                seen.insert(frameOf(*sprite));
                const auto& drawn = stage().drawList().items();
                // One item with the overlay shade means that the sprite and its dark copy were
                // drawn together. Two items would mean that they came apart.
                ASSERT_EQ(drawn.size(), 1u) << frameOf(*sprite);
                ASSERT_EQ(drawn[0].shade, Shade::overlay);
            }
            // A sprite can be busy without changing its picture; only those seen with two frames
            // or more count.
            movers += seen.size() >= 2;
        }
        // The next item has to be alone on the stage for its draw list to hold one entry.
        sprite->remove();
    });
    // Keeps the test from passing because hardly any sprite met the condition above.
    EXPECT_GE(movers, 45);
}

TEST_F(EveryItem, HasItsPartsInTheSamePlacesOnBothGraphicsSets) {
    // The parts of these do not follow the common factor of 0.7 and are left out of both rounds.
    const ItemList unscaled = {porkSoupStall, grayGravestone.to(blackGravestone)};
    struct Sample {
        std::string what;
        Rect bounds;
    };
    const auto sampleParts = [&] {
        std::vector<Sample> samples;
        // Both rounds start from the same seed, so the same parts are drawn by lot in the same
        // order and can be paired by index.
        Random::get().seed(7);
        setSeason(newYearEvent);
        forEachItem([&](const ListedItem& listed) {
            if (isAmong(listed.item, unscaled)) return;
            for (int tries = isAmong(listed.item, drawnByLot) ? 20 : 4; tries > 0; --tries) {
                // Four tries give one by night, at 3. Twenty give the pairs 19 and 18, 15 and 14,
                // 11 and 10, 7 and 6, and then 3, each pair covering both facings. The last two
                // are by day, so the sheets of the next item are loaded with night mode off.
                game().nightMode = tries > 2 && tries / 2 % 2 && isMaterialType(listed.item.type);
                // The braces fix the order, still before moving, and so the order in which random
                // numbers are used.
                for (const auto& sprite : {still(listed.item, tries % 2), moving(listed.item, tries % 2)})
                    for (Node* part : sprite->children()) samples.push_back({frameOf(*part), part->bounds()});
            }
        });
        return samples;
    };
    const auto large = sampleParts();
    useSmallPictures();
    const auto small = sampleParts();

    // The loop pairs the samples by index, so it must not run with lists of different lengths.
    ASSERT_EQ(small.size(), large.size());
    ASSERT_GT(large.size(), 500u);
    for (size_t i = 0; i < large.size(); ++i) {
        const Rect &expected = large[i].bounds, &found = small[i].bounds;
        // Places on the small set are 0.7 of those on the large one: a part at (100, 50) belongs
        // at (70, 35), give or take 1.5 for rounding.
        EXPECT_LT((found.origin() - expected.origin() * 0.7f).length(), 1.5) << large[i].what;
        EXPECT_NEAR(found.w, expected.w * 0.7f, 1) << large[i].what;
    }
}

}  // namespace
