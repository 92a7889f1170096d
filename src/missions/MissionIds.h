#pragma once

// The missions that the rules advance by name. Those that are rows of a table keep their numbers there.

namespace MissionId {
enum : int {
    firstSteps = 0,
    levelUp = 3,
    level100 = 4,
    level500 = 5,
    productDraw = 9,
    litter = 19,  // counts two kinds of troublemaker
    thievesStay = 39,
    bikersStay = 40,
    nextArea = 54,
    firstCombination = 85,
    night = 86,
    fiveCombinations = 91,
    materialShop = 92,
    firstLottery = 93,
    payWithTickets = 98,
};
}

namespace NewMissionId {
enum : int { threeAtLevel500 = 3, visitArea11 = 6, visitArea12 = 7 };
}

namespace HiddenMissionId {
enum : int {
    halloweenItem = 3,
    christmasItem = 5,
    christmasPiece = 6,
    newYearItem = 8,
    dancingIbis = 10,
    fireflies = 24,
    halloweenGhost = 31,
    clockVampire = 32,
    christmasVisitor = 36,
    starLightAndGarland = 37,
    bunCook = 44,
    ducks = 45,
    presentExchange = 48,
    litHouses = 49,
    twoPosters = 52,
    tendedGrave = 55,
    allGhosts = 57,
    toyShopAndChoir = 61,
    fountainAndLitHouse = 62,
};
}

// Of those that each shop has.
namespace ShopMissionId {
enum : int {
    noodleSign = 1,
    marketSign = 3,
    riceMill = 4,
    riceHarvest = 5,
    chinatownPieces = 9,
    firstOfNewShops = 12,  // one for each from the flower shop to the curry house
    winery = 16,
    gumballMachine = 20,
};
}
