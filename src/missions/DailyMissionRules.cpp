// The daily and season missions that putting an item down completes.
#include "missions/PlacementRule.h"
#include "town/GameManager.h"

namespace rules {
namespace {

constexpr Range lockedNumbers{firstLockedNumber, firstSpecialNumber - 1};
constexpr Items combinedMaterials{Items::By::number, Items::anyType, {{firstCombinedNumber, anyNumber.last}}};

// clang-format off
constexpr Rule dailyRules[] = {
    {completeDaily(0),  anyArea, ground(lockedNumbers)},
    {completeDaily(1),  anyArea, property(4)},
    {completeDaily(4),  anyArea, property(1045)},
    {completeDaily(6),  anyArea, anyPart, {{2, property(1018, 1019)}}},
    {completeDaily(7),  anyArea, anyPart, {{1, property(1006)}, {1, property(1007)}}},
    {completeDaily(8),  anyArea, shop(Range{1000, anyNumber.last})},
    {completeDaily(9),  anyArea, anyPart, {{1, property(1015)}, {1, property(1016)}}},
    {completeDaily(10), anyArea, nature(1019)},
    {completeDaily(11), anyArea, combinedMaterials},
    {completeDaily(12), anyArea, property(1044)},
    {completeDaily(13), anyArea, ground(1010)},
    {completeDaily(14), anyArea, anyPart, {{3, ofSet(5)}}},
    {completeDaily(15), anyArea, anyPart, {{1, object(1002)}, {1, object(1003)}}},
    {completeDaily(16), anyArea, facility(10)},
    {completeDaily(17), anyArea, facility(5)},
    {completeDaily(18), anyArea, ofCategory(1, BuildType::property), {{3, ofCategory(1)}}},
    {completeDaily(19), anyArea, anyPart, {{1, shop(1015)}, {1, object(1004)}}},
    {completeDaily(20), anyArea, ofCategory(0, BuildType::object)},
    {completeDaily(21), anyArea, anyPart, {{1, shop(1014)}, {1, object(1001)}}},
    {completeDaily(22), anyArea, ofCategory(2, BuildType::property), {{3, ofCategory(2)}}},
    {completeDaily(23), anyArea, property(1042, 1043)},
    {completeDaily(24), anyArea, ofCategory(5, BuildType::property), {{3, ofCategory(5)}}},
    {completeDaily(25), anyArea, property(Range{1046, 1049})},
    {completeDaily(26), anyArea, nature(1003, 1004)},
    {completeDaily(27), anyArea, anyPart, {{6, nature(21)}, {3, nature(2021, 2022, 2023)}, {1, property(16)}}},
    {completeDaily(28), anyArea, anyPart, {{1, nature(2016)}, {1, property(2055)}}},
    {completeDaily(29), anyArea, object(1008)},
    {completeDaily(30), anyArea, property(2000)},
    {completeDaily(31), anyArea, nature(2010, 2011)},
    {completeDaily(32), 1,       nature(1006)},
    {completeDaily(33), anyArea, property(1027)},
    {completeDaily(34), 1,       anyPart, {{1, shop(18)}, {1, shop(19)}}},
    {completeDaily(35), anyArea, nature(1017)},
    {completeDaily(36), anyArea, property(2148), {{1, object(2071)}, {1, object(2072)}}},
    {completeDaily(36), anyArea, property(2148), {{1, object(2073)}, {1, object(2074)}}},
    {completeDaily(36), anyArea, object(Range{2071, 2074}), {{1, property(2148)}, {1, object(2071)}, {1, object(2072)}}},
    {completeDaily(36), anyArea, object(Range{2071, 2074}), {{1, property(2148)}, {1, object(2073)}, {1, object(2074)}}},
    {completeDaily(37), anyArea, anyPart, {{6, ground(2032)}, {6, ground(2034)}, {3, nature(2049)}}},
    {completeDaily(38), anyArea, anyPart, {{1, property(2132)}, {1, property(2134)}, {1, property(2135)}}},
    {completeDaily(40), 11,      facility(6)},
    {completeDaily(41), 11,      anyPart, {{3, nature(2054, 2055, 2056)}}},
    {completeDaily(42), anyArea, anyPart, {{3, ground(2014)}, {3, ground(2016)}, {1, property(2047)}}},
    {completeDaily(43), anyArea, anyPart, {{1, shop(1026)}, {3, property(2048)}, {1, property(2051)}}},
};

constexpr Rule seasonRules[] = {
    {completeSeason(0),  anyArea, anyPart, {{3, ground(1026)}, {1, object(1015)}, {1, property(1061)}}},
    {completeSeason(1),  anyArea, anyPart, {{3, ground(1025)}, {1, property(1064)}, {1, property(1066)}}},
    {completeSeason(2),  anyArea, anyPart, {{1, property(1067)}, {1, property(1072)}, {1, property(1074)}}},
    {completeSeason(3),  anyArea, anyPart, {{1, object(1020)}, {1, object(1022)}}},
    {completeSeason(4),  anyArea, anyPart, {{1, property(1075)}, {1, object(1025)}}},
    {completeSeason(5),  anyArea, anyPart, {{1, property(1076)}, {1, nature(1039)}, {1, nature(1040)}}},
    {completeSeason(6),  anyArea, anyPart, {{3, ground(1031)}, {3, ground(1033)}, {1, property(1078)}}},
    {completeSeason(7),  anyArea, anyPart, {{1, object(1026)}, {1, object(1028)}}},
    {completeSeason(8),  anyArea, anyPart, {{1, nature(1026)}, {1, object(1011)}}},
    {completeSeason(9),  anyArea, anyPart, {{1, nature(2071)}, {1, nature(2072)}}},
    {completeSeason(10), anyArea, anyPart, {{3, nature(1021)}, {1, nature(1022)}, {1, nature(1023)}, {1, nature(1024)}}},
    {completeSeason(11), anyArea, anyPart, {{1, nature(2080)}, {1, nature(2081)}, {1, nature(2082)}}},
    {completeSeason(12), anyArea, anyPart, {{1, nature(1029)}, {1, nature(1030)}, {1, nature(1031)}}},
    {completeSeason(13), anyArea, anyPart, {{1, nature(2073, 2074)}, {1, nature(2075, 2076)}, {1, property(2207)}}},
    {completeSeason(14), anyArea, anyPart, {{1, nature(13, 1028)}, {1, nature(14, 1027)}, {1, nature(1025)}}},
    {completeSeason(15), anyArea, anyPart, {{3, ofSet(1, 16, 22)}}},
    {completeSeason(16), anyArea, anyPart, {{6, ofSet(2, 18, 23)}}},
};
// clang-format on

}  // namespace
}  // namespace rules

void GameManager::checkDailyFinish() {
    rules::applyRules(*this, rules::dailyRules);
    rules::applyRules(*this, rules::seasonRules);
}
