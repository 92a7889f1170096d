// The town and shop missions that putting an item down opens and completes.
#include "missions/PlacementConditions.h"
#include "missions/PlacementRule.h"
#include "town/GameManager.h"

namespace rules {
namespace {

// clang-format off
// For the very first copy of a shop.
constexpr Rule firstShopRules[] = {
    {openTown(0, 0),  anyArea, shop(8)},
    {openTown(0, 1),  anyArea, shop(9)},
    {openTown(0, 3),  anyArea, shop(7)},
    {openTown(0, 5),  anyArea, shop(5)},
    {openTown(0, 6),  anyArea, shop(2)},
    {openTown(0, 7),  anyArea, shop(13)},
    {openTown(0, 10), anyArea, shop(3)},
    {openTown(0, 12), anyArea, shop(10)},
    {openTown(0, 13), anyArea, shop(12)},
    {openTown(4, 5),  anyArea, shop(7)},
};

// For items that are built, not moved.
constexpr Rule newItemRules[] = {
    {openTown(1, 0),     1,       shop(13)},
    {completeTown(1, 0), 1,       anyPart, {shopAtLevel(13, 500)}},
    {openTown(2, 2),     2,       shop(18)},
    {openTown(2, 3),     2,       shop(19)},
    {openTown(4, 1),     4,       shop(19)},
    {openTown(4, 6),     4,       shop(18)},
    {openTown(5, 2),     5,       shop(19)},
    {openTown(6, 2),     6,       shop(19)},
    {openTown(12, 7),    anyArea, facility(7)},
    {openTown(12, 9),    12,      shop(18)},
};

constexpr Rule anyAreaRules[] = {
    {completeTown(0, 0),  anyArea, shop(9)},
    {completeTown(0, 2),  anyArea, shop(4)},
    {completeTown(0, 3),  anyArea, shop(8)},
    {completeTown(0, 4),  anyArea, anyPart, {{3, nature(0)}, {3, nature(1)}}},
    {completeTown(0, 7),  anyArea, anyPart, {shopAtLevel(14, 100)}},
    {completeTown(0, 8),  anyArea, anyPart, {{4, property(6)}}},
    {completeTown(0, 9),  anyArea, anyPart, {{10, nature(21)}}},
    {completeTown(0, 14), anyArea, anyPart, {{15, riverPieces}}},
    {completeTown(0, 15), anyArea, property(3)},
    {completeTown(0, 16), anyArea, property(14)},
    {completeTown(0, 17), anyArea, object(1)},
    {completeTown(0, 18), anyArea, anyPart, {{2, property(0)}}},
    {openTown(0, 19),     anyArea, property(3), {}, hasReachedIsland},
    {completeTown(0, 19), anyArea, shop(1018)},
    {completeTown(0, 20), anyArea, shop(1003)},
    {completeTown(0, 21), anyArea, shop(1019)},
    {completeTown(0, 22), anyArea, shop(1013)},
    {completeTown(0, 23), anyArea, shop(1004)},
    {openTown(0, 24),     anyArea, shop(1004)},
    {completeTown(0, 25), anyArea, shop(1014)},
    {openTown(0, 26),     anyArea, shop(12, 1004), {}, standsBesidePartner},
    {completeTown(0, 26), anyArea, shop(12, 1004), {}, wasMovedFromPartner},
    {completeTown(0, 27), anyArea, shop(1007)},
    {completeTown(0, 28), anyArea, anyPart, {{1, object(3)}, {1, object(1002, 1003)}, {1, object(1007)}}},
    {openTown(4, 10),     anyArea, shop(1000)},
    {completeTown(4, 10), anyArea, anyPart, {shopAtLevel(1000, 100)}},
    {completeTown(9, 0),  anyArea, anyPart, {shopAtLevel(1, 500, 4)}},

    {achieveShop(5),  anyArea, anyPart, {{9, nature(2033)}, {1, property(2206)}}},
    {achieveShop(9),  anyArea, ofSet(6)},
    {achieveShop(16), anyArea, anyPart, {{6, nature(2080)}, {1, property(3028)}}},
    {achieveShop(20), anyArea, property(1083)},
};

constexpr Rule areaRules[] = {
    {completeTown(1, 1), 1, anyPart, {{20, object(7)}}},
    {completeTown(1, 3), 1, facility(2)},
    {completeTown(1, 4), 1, anyPart, {{50, flatItems}}},
    {completeTown(1, 5), 1, anyPart, {{6, nature(1005)}}},
    {completeTown(1, 6), 1, anyPart, {{6, nature(1006)}}},
    {completeTown(1, 7), 1, shop(1022)},

    {completeTown(2, 0), 2, object(2)},
    {completeTown(2, 1), 2, shop(18)},
    {completeTown(2, 4), 2, object(17)},
    {completeTown(2, 5), 2, anyPart, {{5, ground(14)}}},
    {completeTown(2, 6), 2, anyPart, {{3, nature(17)}}},

    {completeTown(3, 0), 3, shop(19)},
    {completeTown(3, 1), 3, anyPart, {shopAtLevel(19, 500, 5)}},
    {completeTown(3, 2), 3, anyPart, {{3, property(15)}}},
    {completeTown(3, 3), 3, shop(18)},
    {completeTown(3, 4), 3, facility(4)},
    {completeTown(3, 5), 3, anyPart, {{10, ground(11)}}},
    {completeTown(3, 6), 3, shop(1005)},
    {completeTown(3, 7), 3, nature(1009)},

    {completeTown(4, 0), 4, object(0)},
    {completeTown(4, 1), 4, shop(19)},
    {completeTown(4, 2), 4, anyPart, {{3, nature(16)}}},
    {completeTown(4, 3), 4, anyPart, {{2, nature(22)}}},
    {completeTown(4, 4), 4, shop(7)},
    {completeTown(4, 7), 4, anyPart, {{4, nature(14)}}},
    {completeTown(4, 8), 4, shop(1002)},
    {completeTown(4, 9), 4, shop(1000)},

    {completeTown(5, 0),  5, anyPart, {{5, nature(18)}}},
    {completeTown(5, 1),  5, shop(19)},
    {completeTown(5, 3),  5, object(8)},
    {completeTown(5, 4),  5, anyPart, {{5, nature(19)}}},
    {completeTown(5, 6),  5, property(5)},
    {completeTown(5, 7),  5, anyPart, {{3, nature(20)}}},
    {openTown(5, 8),      5, object(8), {}, hasReachedIsland},
    {completeTown(5, 8),  5, shop(1017)},
    {completeTown(5, 9),  5, shop(1009)},
    {completeTown(5, 10), 5, nature(1010), {{2, nature(1010)}, {2, nature(18)}}},

    {completeTown(6, 0), 6, anyPart, {{1, nature(13)}, {1, property(11)}}},
    {completeTown(6, 1), 6, shop(19)},
    {completeTown(6, 3), 6, object(14)},
    {completeTown(6, 5), 6, anyPart, {shopAtLevel(1020, 500)}},
    {completeTown(6, 6), 6, shop(1023)},

    {completeTown(7, 0), 7, object(12)},
    {completeTown(7, 1), 7, shop(18)},
    {completeTown(7, 2), 7, anyPart, {{3, property(16)}}},
    {completeTown(7, 3), 7, shop(19)},
    {completeTown(7, 5), 7, object(9)},
    {completeTown(7, 6), 7, object(4)},
    {completeTown(7, 7), 7, anyPart, {{3, nature(1)}, {3, nature(5)}}},

    {completeTown(8, 0), 8, shop(19)},
    {completeTown(8, 2), 8, shop(18)},
    {completeTown(8, 3), 8, anyPart, {{2, property(10)}}},
    {completeTown(8, 4), 8, object(6)},
    {completeTown(8, 5), 8, anyPart, {{1, nature(3)}, {1, nature(4)}, {1, nature(13, 1028)}, {1, nature(14, 1027)}}},
    {completeTown(8, 6), 8, anyPart, {{3, nature(15)}}},
    {completeTown(8, 7), 8, shop(1010)},

    {completeTown(9, 1),  9, shop(19)},
    {completeTown(9, 2),  9, object(16)},
    {completeTown(9, 3),  9, shop(18)},
    {completeTown(9, 5),  9, anyPart, {{6, object(7)}}},
    {completeTown(9, 6),  9, anyPart, {{10, ground(9)}}},
    {completeTown(9, 7),  9, property(4)},
    {completeTown(9, 8),  9, shop(1015)},
    {completeTown(9, 9),  9, shop(1012)},
    {completeTown(9, 10), 9, shop(1011)},
    {completeTown(9, 11), 9, anyPart, {{1, property(1029)}, {1, property(1030)}}},

    {completeTown(11, 0),  11, shop(18)},
    {completeTown(11, 1),  11, anyPart, {shopAtLevel(1017, 500)}},
    {completeTown(11, 2),  11, object(100)},
    {completeTown(11, 3),  11, anyPart, {shopAtLevel(1, 500, 2), shopAtLevel(2, 500, 2), shopAtLevel(7, 500, 2)}},
    {completeTown(11, 4),  11, anyPart, {shopAtLevel(1008, 500)}},
    {completeTown(11, 5),  11, anyPart, {shopAtLevel(1012, 500)}},
    {completeTown(11, 6),  11, anyPart, {shopAtLevel(15, 500)}},
    {completeTown(11, 7),  11, property(1, 1003, 1004, 1005)},
    {completeTown(11, 8),  11, shop(1001)},
    {completeTown(11, 9),  11, object(13)},
    {completeTown(11, 10), 11, object(101)},
    {completeTown(11, 11), 11, nature(anyNumber), {{1, property(2002)}, {6, nature(27)}}},
    {completeTown(11, 11), 11, property(2002), {{6, nature(27)}}},
    {completeTown(11, 12), 11, shop(19)},
    {completeTown(11, 14), 11, property(17)},
    {completeTown(11, 15), 11, property(2007)},

    {completeTown(12, 0),  12, ground(24)},
    {completeTown(12, 1),  12, facility(7)},
    {completeTown(12, 2),  12, anyPart, {{1, nature(32)}, {1, nature(33)}, {1, nature(34)}}},
    {completeTown(12, 3),  12, object(19)},
    {completeTown(12, 4),  12, anyPart, {{4, nature(28, 29, 30)}}},
    {completeTown(12, 5),  12, anyPart, {{1, property(19)}, {1, property(20)}, {1, property(21)}}},
    {completeTown(12, 6),  12, property(2035, 2036)},
    {completeTown(12, 7),  12, anyPart, {shopAtLevel(16, 500)}},
    {completeTown(12, 8),  12, shop(18)},
    {completeTown(12, 10), 12, anyPart, {{10, nature(31)}, shopAtLevel(2, 500, 2)}},
    {completeTown(12, 11), 12, anyPart, {{6, object(4)}}},
    {completeTown(12, 12), 12, anyPart, {{4, nature(1012)}, {1, property(1035)}, {1, property(2040)}}},

    {completeTown(13, 0),  13, anyPart, {{1, nature(37)}, {1, nature(40)}, {1, nature(2082)}}},
    {completeTown(13, 1),  13, shop(18)},
    {completeTown(13, 2),  13, nature(39)},
    {completeTown(13, 3),  13, anyPart, {{20, riverPieces}, {1, property(22)}}},
    {completeTown(13, 4),  13, nature(43)},
    {completeTown(13, 5),  13, object(20)},
    {completeTown(13, 6),  13, facility(11)},
    {completeTown(13, 7),  13, property(23)},
    {completeTown(13, 8),  13, shop(19)},
    {completeTown(13, 10), 13, property(24)},
    {completeTown(13, 11), 13, anyPart, {{1, nature(41)}, {1, nature(42)}}},
    {completeTown(13, 12), 13, anyPart, {{1, object(102)}, {1, object(103)}}},
    {completeTown(13, 13), 13, anyPart, {{6, nature(36)}}},
};
// clang-format on

}  // namespace
}  // namespace rules

void GameManager::checkTownUnlock() {
    if (getBuildingType() == BuildType::shop && getShopLv(getBuildingNum()) == 0) {
        lvup(getBuildingNum());
        rules::applyRules(*this, rules::firstShopRules);
    }
    rules::applyRules(*this, rules::newItemRules);
}

void GameManager::checkTownFinish() {
    rules::applyRules(*this, rules::anyAreaRules);
    rules::applyRules(*this, rules::areaRules);
    if (getBuildingType() == BuildType::shop) placement.shopPairAdjacent = false;
}
