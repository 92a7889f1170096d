/*
 * Checks that a cover held over its host looks just as it will once it is built. For each mix of
 * cover, host, neighbour and variant the test clears the stage, places the host and a second item,
 * and hands the cover to the fixture's check. That check copies the look in hand, builds, and
 * compares the copy with the new sprite on the map. Combinations that the game refuses are
 * skipped, so a running count proves at the end that enough were compared.
 */
#include <gmock/gmock.h>

#include "driver/Builder.h"
#include "map/MapFixture.h"
#include "town/ItemNames.h"
#include "town/Prices.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"
#include "town/tables/PlacementTables.h"

using namespace engine;
using namespace items;

namespace {

// Where and how large a sprite stands on the map, and what it shows.
struct Look {
    std::string picture;
    bool mirrored;
    Rect bounds;

    explicit Look(const Sprite& sprite)
        : picture(sprite.describe().picture), mirrored(sprite.mirrored), bounds(sprite.bounds()) {}
    bool operator==(const Look&) const = default;
};

void PrintTo(const Look& look, std::ostream* out) {
    *out << look.picture << (look.mirrored ? " mirrored" : "") << " at " << look.bounds.x << ", " << look.bounds.y;
}

class CoversInHand : public MapFixture {
protected:
    static constexpr int home = 27;

    // Each call has to raise the level, or this loop would not end.
    CoversInHand() {
        while (getShopLv(movieTheater.number) < maxShopLevel) ShopManager::get().lvup(movieTheater.number);
    }

    void expectItShowsAsItWillHang(Item cover, int tile) {
        if (!holdItem(cover, tile) || !game().canMove()) return;
        map().cursor.takeInHand();
        // Look copies its values, so the look in hand can still be compared after building,
        // whatever becomes of the cursor's sprite.
        const Look inHand(map().cursor.item());
        atNoCost(getBuildPrice(cover.type, cover.number), [] { game().canBuild(); });
        game().cancelBuilding();
        map().buildings.addNewest(game().placement.newest);
        EXPECT_EQ(inHand, Look(spriteOf(game().placement.newest)));
        ++hung;
    }

    int hung = 0;
};

// On each end of their host, whichever way it faces, and whatever shares its first tile.
TEST_F(CoversInHand, ShowAsTheyWillHang) {
    const Item trees[] = {roundLeafTree, tallPoplarTree, broadOakTree, coneTopiary};
    const Item graves[] = {grayGravestone, blackGravestone, twoTailedCat}, firTree[] = {giantFirTree};
    const std::pair<Item, std::span<const Item>> rows[] = {
        {snowCover, SNOW_ITEM},      {christmasGarlandSet, DECO_ITEM}, {oldFilmPoster, POSTER_ITEM},
        {paperTalisman, CHARM_ITEM}, {treeLightChain, trees},          {graveWaterTub, graves},
        {firTreeBirdhouse, firTree}};
    for (const auto& [cover, hosts] : rows) {
        for (const Item host : hosts) {
            if (host == winterCherryTree || host == winterWeepingCherry) continue;  // chance chooses their garlands
            for (const Item other : {redRug, whitePicketFence, concreteBlockWall, longWhiteWall}) {
                // The four bits of the variant are four choices: 13 is 8 + 4 + 1, so the other
                // item comes first and unturned, the host is turned, and the cover goes on the far
                // end.
                for (int variant = 0; variant < 16; ++variant) {
                    SCOPED_TRACE(testing::Message() << cover.number << " on " << host.number << " with " << other.number
                                                    << ", variant " << variant);
                    const bool hostTurned = variant & 1, otherTurned = variant & 2, otherFirst = variant & 4;
                    game().resetStage(-1);
                    if (otherFirst) placeItem(other, home, otherTurned);
                    if (!placeItem(host, home, hostTurned)) continue;
                    // Read while newest still means the host, before the other item may be placed
                    // after it.
                    const int farEnd = game().builds[game().placement.newest].getLargeNum();
                    if (!otherFirst) placeItem(other, home, otherTurned);
                    map().buildings.reloadShop();
                    expectItShowsAsItWillHang(cover, variant & 8 ? farEnd : home);
                }
            }
        }
    }
    EXPECT_GT(hung, 5000);
}

}  // namespace
