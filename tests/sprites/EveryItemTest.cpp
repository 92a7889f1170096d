#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/draw/DrawList.h"
#include "sprites/night/NightOverlay.h"
#include "support/SpriteFixture.h"
#include "town/ItemTable.h"
#include "town/ItemTraits.h"
#include "town/tables/ShopTables.h"

using namespace engine;
using namespace itemWords;
using testing::IsEmpty;

namespace {

// Their parts are drawn by lot, so one sprite does not show them all.
constexpr ItemList byChance = {shop(1004), shop(1038),     facility(12),  nature(14),
                               nature(17), property(2091), property(2245)};

class EveryItem : public SpriteFixture {
protected:
    // In each area, design and look that matters to it, with no sheets loaded but those for good.
    void forEachItem(const std::function<void(const ListedItem&)>& visit) {
        for (const ListedItem& listed : readItemTable()) {
            const auto [type, number] = listed.item;
            SCOPED_TRACE(format("%s (%d, %d)", listed.name, type, number));
            game().changeArea(listed.area ? listed.area : firstArea);
            if (type != BuildType::shop) {
                withOwnSheets(listed, visit);
                continue;
            }
            for (int design : {1, 2, 3}) {
                setDesign(number, design);
                withOwnSheets(listed, visit);
                if (std::ranges::count(SHOP_EXTRA_DATA, number, &ShopExtraLook::shop) == 0) continue;
                shops().setExtraLook(number);
                withOwnSheets(listed, visit);
                shops().setExtraLook(number);
            }
        }
    }

    Ref<Sprite> still(Item item, bool turned) {
        const auto sprite = make<Sprite>();
        game().setBuildSpriteFrame(sprite, item.type, item.number, turned);
        return sprite;
    }

    Ref<Sprite> moving(Item item, bool turned) {
        return game().setBuildSpriteWithAnimation(item.type, item.number, turned);
    }

    void buildInEveryWay(Item item, bool turned) {
        EXPECT_TRUE(still(item, turned)->picture());
        for (int tries = isAmong(item, byChance) ? 150 : 1; tries > 0; --tries)
            EXPECT_TRUE(moving(item, turned)->picture());
        const auto reused = make<Sprite>();
        if (item.type == BuildType::shop) game().setShopSpriteWithAnimation(reused, item.number, turned);
        if (isGroundBuild(item.type, item.number))
            game().setGroundSpriteWithAnimation(reused, item.type, item.number, turned);
    }

    void expectNothingMissing() {
        for (bool night : {false, true}) {
            game().nightMode = night;
            forEachItem([&](const ListedItem& listed) {
                for (bool turned : {false, true}) buildInEveryWay(listed.item, turned);
            });
        }
        EXPECT_THAT(MissingLog::get().lines, IsEmpty());
    }

private:
    void withOwnSheets(const ListedItem& listed, const std::function<void(const ListedItem&)>& visit) {
        game().addBuildPlist(listed.item.type, listed.item.number, false);
        visit(listed);
        game().addBuildPlist(listed.item.type, listed.item.number, true);
        ASSERT_THAT(loadedSheets(), IsEmpty());
    }
};

TEST_F(EveryItem, FindsAllItsLargePicturesInItsOwnSheets) { expectNothingMissing(); }

TEST_F(EveryItem, FindsAllItsSmallPicturesInItsOwnSheets) {
    useSmallPictures();
    expectNothingMissing();
}

TEST_F(EveryItem, ShowsThePictureOfItsLineInTheTableAndTurns) {
    forEachItem([&](const ListedItem& listed) {
        const auto [type, number] = listed.item;
        const bool plainShop = game().getShopDesignLv(number, -1) == 1 && !game().isUsingShopExtraLook(number);
        if (type == BuildType::shop && (!plainShop || isAmong(listed.item, {shop(15), shop(1040)}))) return;

        const auto unturned = still(listed.item, false), turned = still(listed.item, true);
        EXPECT_THAT((std::array{frameOf(*unturned), frameOf(*turned)}),
                    testing::UnorderedElementsAre(format(listed.frame, "r", 1), format(listed.frame, "l", 1)));
        const bool hasTwoPictures = frameOf(*unturned) != frameOf(*turned);
        EXPECT_EQ(unturned->mirrored + turned->mirrored, hasTwoPictures ? 0 : 1);
    });
}

// The cursor shows the still look, and what is put down the moving one.
TEST_F(EveryItem, KeepsItsSizeAndFacingWhenItStartsToMove) {
    const ItemList neverMirrored = {ground(2019, 2022), nature(1026), object(2105)};
    const ItemList drawnOtherwise = {nature(1020), nature(2010, 2011), nature(2044)};
    forEachItem([&](const ListedItem& listed) {
        for (bool turned : {false, true}) {
            const auto held = still(listed.item, turned), placed = moving(listed.item, turned);
            EXPECT_EQ(held->size(), placed->size());
            EXPECT_EQ(placed->mirrored, held->mirrored && !isAmong(listed.item, neverMirrored));
            EXPECT_TRUE(frameOf(*held) == frameOf(*placed) || isAmong(listed.item, drawnOtherwise)) << frameOf(*placed);
        }
    });
}

TEST_F(EveryItem, IsDarkenedOnceAtNightUnlessItShines) {
    const ItemList shining = {shop(0, 2005),  facility(0, 12),      ground(2019, 2022),   ground(2061),
                              nature(2003),   nature(2008),         property(1086, 1087), property(1089, 1090),
                              property(2000), property(2016, 2017), property(2027, 2028), property(2108),
                              property(2119), property(2126),       object(101),          object(2008),
                              object(2010),   object(2017, 2019),   object(2042)};
    for (bool night : {false, true}) {
        game().nightMode = night;
        forEachItem([&](const ListedItem& listed) {
            const auto sprite = moving(listed.item, false);
            EXPECT_EQ(overlaysOf(*sprite).size(), night && !isAmong(listed.item, shining) ? 1u : 0u);
            bool hasDarkPartBelow = false;
            for (Node* part : sprite->children()) {
                EXPECT_LE(overlaysOf(*part).size(), night ? 1u : 0u);
                EXPECT_FALSE(part->tag == nightOverlayTag && hasDarkPartBelow);
                hasDarkPartBelow |= !overlaysOf(*part).empty();
            }
        });
    }
}

TEST_F(EveryItem, IsDrawnAsOnePictureWithItsOverlayWhileItMoves) {
    const ItemList shiningThrough = {property(1091), property(2120, 2125), property(2233), property(3014),
                                     object(1013)};
    game().nightMode = true;
    int movers = 0;
    forEachItem([&](const ListedItem& listed) {
        Sprite* sprite = show(listed.item);
        if (sprite->busy() && overlaysOf(*sprite).size() == 1 && !isAmong(listed.item, shiningThrough)) {
            ++movers;
            std::set<std::string> seen;
            for (int frame = 0; frame < 90; ++frame) {
                step();
                seen.insert(frameOf(*sprite));
                const auto& drawn = stage().drawList().items();
                ASSERT_EQ(drawn.size(), 1u) << frameOf(*sprite);
                ASSERT_EQ(drawn[0].shade, Shade::overlay);
            }
            EXPECT_GE(seen.size(), 2u);
        }
        sprite->remove();
    });
    EXPECT_GE(movers, 80);
}

TEST_F(EveryItem, HasItsPartsInTheSamePlacesOnBothGraphicsSets) {
    struct Sample {
        std::string what;
        Rect bounds;
    };
    const auto sampleParts = [&] {
        std::vector<Sample> samples;
        Random::get().seed(7);
        forEachItem([&](const ListedItem& listed) {
            for (int tries = isAmong(listed.item, byChance) ? 20 : 2; tries > 0; --tries) {
                for (const auto& sprite : {still(listed.item, tries % 2), moving(listed.item, tries % 2)})
                    for (Node* part : sprite->children()) samples.push_back({frameOf(*part), part->bounds()});
            }
        });
        return samples;
    };
    const auto large = sampleParts();
    useSmallPictures();
    const auto small = sampleParts();

    ASSERT_EQ(small.size(), large.size());
    ASSERT_GT(large.size(), 500u);
    for (size_t i = 0; i < large.size(); ++i) {
        const Rect &expected = large[i].bounds, &found = small[i].bounds;
        EXPECT_LT((found.origin() - expected.origin() * 0.7f).length(), 1.5) << large[i].what;
        EXPECT_NEAR(found.w, expected.w * 0.7f, 1) << large[i].what;
    }
}

}  // namespace
