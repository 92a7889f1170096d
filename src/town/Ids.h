#pragma once

// Numbers that saves, tables and texts know things by. They stay plain ints; these are the names of some.

namespace NewsId {
enum : int {
    none = -1,
    areaOpened = 0,
    firstGimmickHere = 1,
    lastGimmickHere = 7,
    townLevelUp = 8,
    muchNature = 14,
    firstAreaMillion = 16,  // areas 1 to 9
    townMissionOpened = 25,
    townMissionDone = 26,
    shopUnlocked = 27,
    missionDone = 28,
    rankingOpen = 29,
    hiddenMissionFound = 30,
    firstGimmickElsewhere = 31,
    canCombine = 76,
    ticketCat = 77,
    dailyMissionDone = 78,
    shopMissionOpened = 79,
    shopMissionDone = 80,
};
}

namespace SeasonEventId {
enum : int {
    pending = -1,  // the server has not answered yet
    none = 0,
    firstAnniversary = 4,
    summer2021 = 21,
    halloween2021 = 22,
    christmas2021 = 23,
    newYear2022 = 24,
};
}

namespace TutorialId {
enum : int {
    none = 0,
    firstShop = 1,
    levelUp = 2,
    materials = 3,
    badGimmick = 4,
    goodGimmick = 5,
    gold = 6,
    townMissions = 7,
    naming = 8,
    seeTheTown = 9,
    displayMode = 10,
    materialShop = 11,
    pearlIsland = 12,
    roomAtNight = 13,
    share = 15,
    luckyDraw = 16,
    pearlMaterial = 18,
    rankMissions = 20,
    shopMissions = 22,
    screenshot = 24,
    ghostBook = 25,
};
}

// The special sets, which are won in lotteries. Those of a season come in new editions.
namespace ItemSet {
enum : int {
    japaneseGarden,
    halloween,
    christmas,
    newYear,
    waterside,
    playground,
    chinatown,
    flowerGarden,
    countrySummer,
    summerFestival,
    halloweenNight,
    christmasLights,
    newYearFair,
    oldShrine,
    beachHoliday,
    camping,
    halloweenCircus,
    autumnHarvest,
    christmasMarket,
    newYearLuck,
    springFlowers,
    retroStreet,
    ghostNight,
    christmasTown,
    newYearTiger,
};
}

inline constexpr int gimmickKindCount = 9;  // of bad gimmicks

// The languages in the order of their buttons; not the ids that are saved.
namespace LanguagePage {
enum : int { japanese, simplifiedChinese, traditionalChinese, english };
}

// The tabs of the combine menu.
namespace RecipeKind {
enum : int { shop, facility, material };
}

// Places in `targetFlags`.
namespace TownTarget {
enum : int { money, missions, shops, nextArea, levelUp, count };
}
