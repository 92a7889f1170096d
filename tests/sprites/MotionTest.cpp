/*
 * Checks what building sprites do over time and which guests, lights and layers they carry, by
 * day, by night and in menus. A sprite comes either from `show`, which adds it to the scene, or
 * from the local `build`, which leaves it outside; the tests then let time pass and look at
 * picture names, positions and child counts. Chances are measured by building one item again and
 * again and counting the hits. The mode flags sit on the shared game object and are set before the
 * sprite that is to follow them is built.
 */
#include <gmock/gmock.h>

#include "engine/core/Random.h"
#include "sprites/BuildSprites.h"
#include "sprites/animations/SpecialScenes.h"
#include "sprites/sheets/Sheets.h"
#include "support/SpriteFixture.h"
#include "town/BuildsByIndex.h"
#include "town/ItemNames.h"

using namespace engine;
using namespace BuildType;
using namespace items;

namespace {

class Motion : public SpriteFixture {
protected:
    // Answers raw pointers to direct children, so the sprite has to outlive the list;
    // grandchildren are not searched.
    static std::vector<Node*> partsOf(const Node& item, std::string_view stem) {
        std::vector<Node*> parts;
        for (Node* part : item.children())
            if (frameOf(*part).starts_with(stem)) parts.push_back(part);
        return parts;
    }

    Ref<Sprite> build(Item item, bool noExtras) {
        addBuildPlist(item.type, item.number, false);
        return setBuildSpriteWithAnimation(item.type, item.number, false, -1, false, noExtras);
    }

    // Counts builds, not parts: a sprite with three matching children adds 1, so 620 hits in 2000
    // tries give 31 percent.
    double percentWith(Item item, std::string_view stem, bool noExtras = false) {
        constexpr int tries = 2000;
        int found = 0;
        for (int i = 0; i < tries; ++i) found += !partsOf(*build(item, noExtras), stem).empty();
        return 100.0 * found / tries;
    }
};

TEST_F(Motion, LiftChairsGoRoundUnlessSomethingIsBeingBuilt) {
    for (bool night : {false, true}) {
        game().nightMode = night;
        // The round before leaves build mode on, so it is reset here.
        game().placement.buildMode = false;
        const auto chairs = partsOf(*show(skiResort), "mat_ski_resort_down_chair");
        ASSERT_EQ(chairs.size(), 3u);
        pass(0.8);
        EXPECT_LT((chairs[0]->position - Vec2(700, 1240)).length(), 3);
        pass(5.22);
        EXPECT_LT((chairs[0]->position - Vec2(800, 1280)).length(), 3);

        // Built while build mode is still off, so that `noExtras` alone must bring the chairs to
        // rest. The second resort has it the other way round: build mode on, `noExtras` false.
        const auto inMenu = build(skiResort, true);
        game().placement.buildMode = true;
        for (const auto& resort : {inMenu, build(skiResort, false)}) {
            EXPECT_EQ(partsOf(*resort, "mat_ski_resort_up_chair").size(), 1u);
            ASSERT_EQ(partsOf(*resort, "mat_ski_resort_down_chair").size(), 1u);
            EXPECT_FALSE(partsOf(*resort, "mat_ski_resort_down_chair")[0]->busy());
        }
    }
}

TEST_F(Motion, BothLightsOfTheChristmasTreeAreInStepAfterTenMinutes) {
    const auto lights = show(decoratedChristmasTree)->children();
    // Ten minutes and 6.8 seconds: long enough for a small error in each round to add up and pull
    // the two lights apart.
    pass(606.8);
    EXPECT_EQ(frameOf(*lights[0]), "mat_xmastree_light_02_03_r.png");
    EXPECT_FALSE(lights[1]->visible);
    pass(0.2);
    EXPECT_EQ(frameOf(*lights[0]), "mat_xmastree_light_02_04_r.png");
    EXPECT_TRUE(lights[1]->visible);
}

TEST_F(Motion, GuestsComeAsOftenAsTheyShouldAndExtrasStayOutOfMenus) {
    // At 40 percent, 2000 tries have a standard deviation of about 1.1 points, so a tolerance of 3
    // leaves room for chance.
    Random::get().seed(3);
    EXPECT_NEAR(percentWith(halloweenCarousel, "mat_carousel_chara_02"), 31, 3);
    EXPECT_NEAR(percentWith(nohTheaterStage, "action_1_059"), 19, 3);
    EXPECT_NEAR(percentWith(nohTheaterStage, "action_1_059", true), 19, 3);
    EXPECT_NEAR(percentWith(foxtailGrass, "mat_setaria_cat_a"), 30, 3);
    EXPECT_NEAR(percentWith(cardboardCatBox, "action_animal"), 40, 3);
    EXPECT_EQ(percentWith(cardboardCatBox, "action_animal", true), 0);
}

TEST_F(Motion, TheNightDropsTheDaysLayersButKeepsSmokeAndGuests) {
    game().nightMode = true;
    EXPECT_EQ(percentWith(christmasWreathArch, "mat_christmas_arch_front.png"), 0);
    EXPECT_EQ(percentWith(christmasHorseStable, "mat_stable_top.png"), 0);
    EXPECT_EQ(percentWith(redBrickHouse, "mat_brickhouse_01_smoke"), 100);
    EXPECT_EQ(percentWith(christmasToyShop, "mat_toyshop_02_smoke"), 100);
    // Above 15 percent means more than 300 of the 2000 builds.
    for (int number : {17, 2192, 2219, 2245}) EXPECT_GT(percentWith({property, number}, "action_"), 15) << number;
}

TEST_F(Motion, ARareGuestIsOutOnlyOnce) {
    // One hit in 2000 tries, which is 0.05 percent; no hit or a second one fails.
    EXPECT_EQ(percentWith(tallCatScratcher, "action_animal_12_052"), 100.0 / 2000);
}

TEST_F(Motion, StreetLightsShineOnTheSideOfTheirLamp) {
    game().nightMode = true;
    for (int number : {1, 1003}) {
        for (bool turned : {false, true}) {
            const Sprite* post = show({property, number}, turned);
            const Node* light = post->children().back();
            EXPECT_THAT(frameOf(*light), testing::HasSubstr("_ef_"));
            // The light is left of the middle if exactly one of the two holds: post 1, or turned.
            // Post 1 unturned has it left and turned right; post 1003 is the opposite.
            EXPECT_EQ(light->position.x < post->middle().x, (number == 1) != turned) << number;
        }
    }
}

TEST_F(Motion, TheRunnerCrossesTheFieldAndIsGone) {
    ASSERT_GE(placeAnywhere(obstacleCourse), 0);
    // Index 0 is the course just placed, the first building in the emptied area.
    setBuildAni(0, 2);
    Sprite* field = show(obstacleCourse);
    setBuildSpriteWithSpAnimation(field, 0);
    pass(2.7);
    ASSERT_EQ(partsOf(*field, "action_10_005_04").size(), 1u);
    EXPECT_EQ(partsOf(*field, "action_")[0]->position, Vec2(210, 170));
    pass(0.2);
    EXPECT_EQ(field->childCount(), 1);
}

}  // namespace
