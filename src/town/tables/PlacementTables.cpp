/*
 * Fixed tables that tell the placement and drawing rules of town items apart: which sides an item
 * closes, what may share a tile, what takes snow, ornaments, posters or charms, what belongs in a
 * river or the sea, and what is drawn underneath. The tables work as sets keyed by item, and an
 * item's full behaviour is the sum of its entries across them, so a new item may need a row in
 * several. The header's extern declarations give these constexpr arrays external linkage, so it
 * has to be included before the definitions. std::to_array counts the rows, and a count that
 * differs from the declared size does not compile.
 */
#include "town/tables/PlacementTables.h"

#include "town/ItemNames.h"

using namespace items;

// clang-format off
constexpr std::array<BlockedSides, 63> MATETIAL_BLOCK_DIRECTION = std::to_array<BlockedSides>({
    {steppingStumps, {2, 3}}, {steppingStones, {2, 3}}, {ironStreetLight, {2}}, {whitePicketFence, {2}},
    {bambooFence, {0}}, {redBrickFence, {0}}, {greenWireFence, {0}}, {logRailFence, {0}}, {twinStreetLight, {0}},
    {gasStreetLamp, {0}}, {modernStreetLight, {0}}, {detourSign, {2}}, {ironRoseFence, {0}}, {whiteLatticeFence, {0}},
    {brownLatticeFence, {0}}, {roadWorkSign, {2}}, {birdFeeder, {0}}, {birdBath, {0}}, {woodenBridgeRail, {0}},
    {woodenBridgeSide, {0}}, {woodenFootbridge, {0, 1}}, {concreteBlockWall, {2}}, {redAdBalloon, {2}},
    {blueAdBalloon, {2}}, {redFootbridge, {0, 1}}, {redBridgeRail, {0}}, {redBridgeSide, {0}}, {graveyardFence, {0}},
    {candyCaneFence, {0}}, {iceCrystalFence, {0}}, {redAndWhiteCurtain, {0}}, {festiveBambooFence, {0}},
    {lowBambooFence, {0}}, {roundCandle, {0}}, {waterLilyCandle, {0}}, {logFlowerBorder, {3}}, {stumpFence, {3}},
    {floatingWoodenDeck, {}}, {deckLanternPost, {}}, {parkDrinkingFountain, {0}}, {chinatownFence, {2}},
    {logPlankBridge, {2, 3}}, {calicoCatBalloon, {}}, {stainedGlassPanel, {2}}, {floatingMapleLeaves, {}},
    {woodenTelephonePole, {}}, {concreteTelephonePole, {}}, {transformerPole, {}}, {streetNamePole, {}},
    {seaWallSlope, {}}, {hauntedBrickWall, {0}}, {brickWallWithEyes, {0}}, {brokenBrickWall, {0}}, {ivyBrickWall, {0}},
    {brickWallPillar, {0}}, {spookyPuddle, {}}, {circusNeonSign, {0}}, {coralBorder, {2}}, {starfishBorder, {2}},
    {glassBorder, {2}}, {seaweedBorder, {2}}, {coralBorderFront, {3}}, {goldFoldingScreen, {2}},
});

// All thirteen items of LAYER_ORDER are also in this list, since a drawing order matters only
// where a tile can hold more than one item. Sharing a tile says nothing about passing through it:
// whitePicketFence is listed here and still closes side 2 in MATETIAL_BLOCK_DIRECTION.
constexpr std::array<Item, 82> OVER_BUILD = std::to_array<Item>({
    redRug, blueRug, greenRug, roundRug, tatamiMat, floatingCherryPetals, roundGardenPlaza, stoneWaterPatch,
    clearWaterPatch, redPennantString, goldPennantString, whitePicketFence, bambooFence, redBrickFence, greenWireFence,
    logRailFence, ironRoseFence, whiteLatticeFence, brownLatticeFence, concreteBlockWall, graveyardFence,
    candyCaneFence, iceCrystalFence, festiveBambooFence, lowBambooFence, logFlowerBorder, stumpFence, stoneFlowerBorder,
    rainbowPlayFence, yellowPencilFence, bluePencilFence, redPencilFence, chinatownFence, brickFlowerBorder,
    brickBorderCorner, brickBorderBend, brickBorderEnd, brickBorderPost, brickBorderCurve, brickBorderGap,
    brickBorderStep, brickBorderSquare, whiteGardenFence, greenGardenFence, blueGardenFence, pinkGardenFence,
    ropeBeachFence, driftwoodFence, shellBeachFence, pearlPicketFence, roundCircusRing, pumpkinPatchGround,
    starShowRing, hauntedBrickWall, brickWallWithEyes, brokenBrickWall, ivyBrickWall, brickWallPillar, coralBorder,
    starfishBorder, glassBorder, seaweedBorder, coralBorderFront, coralBorderCorner, coralBorderEnd,
    starfishBorderFront, starfishBorderCorner, starfishBorderEnd, glassBorderFront, glassBorderCorner, glassBorderEnd,
    seaweedBorderFront, seaweedBorderCorner, seaweedBorderEnd, longWhiteWall, shortWhiteWall, tiledRoofWall,
    oldPlankFence, goldFoldingScreen, charmCircle, hangingPaperCranes, catFaceRug,
});

// Membership is by exact item, not by family: seaWall and concreteBlockWall have no entry although
// many fences do, so a new variant of a listed item needs its own entry to take snow.
constexpr std::array<Item, 41> SNOW_ITEM = std::to_array<Item>({
    roundLeafTree, tallPoplarTree, broadOakTree, redMapleTree, yellowGinkgoTree, oldPineTree, silverVineTree,
    goldenGinkgoTree, scarletMapleTree, bambooGrove, pinkAzaleaBush, coneTopiary, ballTopiary, doubleBallTopiary,
    winterCherryTree, winterWeepingCherry, ironStreetLight, whitePicketFence, redBrickFence, greenWireFence,
    logRailFence, twinStreetLight, gasStreetLamp, modernStreetLight, ironRoseFence, whiteLatticeFence,
    brownLatticeFence, stumpFence, whiteGardenFence, greenGardenFence, blueGardenFence, pinkGardenFence, giantFirTree,
    monkeyHotSpring, firTreeBirdhouse, redBrickHouse, snowmanBrickHouse, christmasHorseStable, gardenTeaHut,
    christmasToyShop, christmasTreeTruck,
});

// This is not a subset of SNOW_ITEM, though 17 of the 20 are in both. whiteBirchTree,
// littleFirTree and dutchWindmill take ornaments without a snow cover, while greenGardenFence and
// pinkGardenFence take snow but no ornaments.
constexpr std::array<Item, 20> DECO_ITEM = std::to_array<Item>({
    roundLeafTree, tallPoplarTree, broadOakTree, whiteBirchTree, coneTopiary, ballTopiary, doubleBallTopiary,
    winterCherryTree, winterWeepingCherry, littleFirTree, whitePicketFence, dutchWindmill, redBrickFence,
    greenWireFence, logRailFence, ironRoseFence, whiteLatticeFence, brownLatticeFence, whiteGardenFence,
    blueGardenFence,
});

// concreteBlockWall and oldPlankFence are in CHARM_ITEM too, so a poster and a charm do not
// exclude each other as far as these tables go.
constexpr std::array<Item, 4> POSTER_ITEM = std::to_array<Item>({
    pennyCandyStore, movieTheater, concreteBlockWall, oldPlankFence,
});

// Five of these, concreteBlockWall, oldPlankFence, longWhiteWall, shortWhiteWall and
// tiledRoofWall, are in OVER_BUILD as well, so they can carry a charm and share their tile.
constexpr std::array<Item, 16> CHARM_ITEM = std::to_array<Item>({
    redToriiGate, littleShrine, concreteBlockWall, oldStoneTorii, greatStoneTorii, greatRedTorii, oldPlankFence,
    hauntedHouse, oldOutdoorToilet, leftGuardianLion, rightGuardianLion, leftFoxStatue, rightFoxStatue, longWhiteWall,
    shortWhiteWall, tiledRoofWall,
});

// No item is in both this table and RIVER_ONLY_MATERIAL. The choice between them decides whether
// land is allowed, so an item that moves from one to the other must be taken out of the first.
constexpr std::array<Item, 24> RIVER_MATERIAL = std::to_array<Item>({
    riverReeds, floatingCherryPetals, woodenBridgeRail, woodenBridgeSide, woodenFootbridge, redFootbridge,
    redBridgeRail, redBridgeSide, smallFountain, roundCandle, waterLilyCandle, brickArchBridge, chilledVegetableBasket,
    paddyFieldCorner, paddyFieldEdge, openPaddyField, paddyFieldPath, paddyFieldInlet, paddyFieldEnd,
    floatingMapleLeaves, chilledSodaBottles, logPlankBridge, channelWaterWheel, longHangingBridge,
});

// floatingWoodenDeck is listed here and in SEA_ONLY_MATERIAL, so its place is a river or the sea
// but not land. A check has to accept either list's water for it; testing one list alone as a
// strict demand would bar the deck from the other water.
constexpr std::array<Item, 22> RIVER_ONLY_MATERIAL = std::to_array<Item>({
    steppingStumps, steppingStones, waterLilyLeaves, waterHyacinth, floatingWoodenDeck, swanPedalBoat, woodenRowboat,
    lanternHouseboat, otterRiverDen, watersideGrass, glowingPaperLantern, youngRiceSeedlings, greenRicePlants,
    goldenRicePlants, redCanoe, pearlSteppingStones, pearlWaterLily, riverWaterfall, fishingRock, redFloatingLantern,
    whiteFloatingLantern, floatingPaperDolls,
});

// The sea wall is split over two tables: seaWall and seaWallStairs may also stand on land, while
// seaWallSlope needs the sea.
constexpr std::array<Item, 6> SEA_MATERIAL = std::to_array<Item>({
    seaWall, seaWallStairs, coralReefIslet, seaweedRock, barnacleRock, messageInABottle,
});

// Of these, only floatingWoodenDeck also has an entry in a river table.
constexpr std::array<Item, 8> SEA_ONLY_MATERIAL = std::to_array<Item>({
    seaWallSlope, wideConcreteQuay, narrowConcreteQuay, waveBreakerBlocks, overwaterCottage, bananaBoat, shellFloat,
    floatingWoodenDeck,
});

// A smaller layer lies lower. With a roundGardenPlaza (1), a redRug (3) and a whitePicketFence (no
// row, so 1000) on one tile, the plaza is at the bottom, the rug above it and the fence on top.
// Two items of equal layer, such as redRug and tatamiMat, get no order from this table.
constexpr std::array<ItemLayer, 13> LAYER_ORDER = std::to_array<ItemLayer>({
    {redRug, 3}, {blueRug, 3}, {greenRug, 3}, {roundRug, 3}, {tatamiMat, 3}, {roundGardenPlaza, 1},
    {roundCircusRing, 1}, {pumpkinPatchGround, 1}, {starShowRing, 1}, {charmCircle, 1}, {stoneWaterPatch, 3},
    {clearWaterPatch, 3}, {catFaceRug, 3},
});
// clang-format on
