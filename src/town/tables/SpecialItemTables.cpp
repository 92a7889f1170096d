/*
 * Holds the special items that are given out as prizes, arranged in three levels, and the lists of
 * gift items. A group is picked by its row number, and inside it each inner pair of braces is one
 * set of items that belong together; sets range from a single item to eight or more. Both the row
 * order and the nesting carry meaning, so a brace moved by one item changes which set that item is
 * in. Groups may overlap: redAndWhiteFloor is in groups 3, 12, 19 and 24, and batWingArch in 1 and
 * 10, so a search by item can find several groups.
 */
#include "town/tables/SpecialItemTables.h"

#include "town/ItemNames.h"

using namespace items;

// clang-format off
constexpr std::array<PrizeGroup, 25> SP_ITEM_DATA = std::to_array<PrizeGroup>({
    // group 0
    {{goldenPavilion}, {thatchedTeaHouse}, {whiteGardenGravel, gardenStepPath, mossyGardenEarth, mossGardenCarpet,
                                            fernCarpet}, {bambooGrove}, {stoneGardenPond}, {redParasolBench},
                                            {pinkAzaleaBush, whiteAzaleaBush},
     {redFootbridge, redBridgeRail, redBridgeSide}, {bambooWaterPipe}, {stoneGardenLantern}},
    // group 1
    {{giantJackOLantern, jackOLanternStack}, {batWingArch}, {graveyardSoil, spiderWebFloor}, {hauntedTree},
     {blackRoseBush}, {rattlingSkull, wrappedMummy, floatingGhost}, {openingTomb, creakingCoffin},
     {graveyardFence, flickeringHorrorLamp}, {blackIronGazebo}, {blackIronBench, blackIronChair}},
    // group 2
    {{snowyGround, snowyBrickPath}, {decoratedChristmasTree, christmasPresentPile},
     {gingerbreadHouse, candyCaneFence, iceCrystalFence}, {bigCandyCane}, {giantSnowGlobe},
     {glowingReindeer, santaGiftSack}, {nutcrackerSoldier}, {gingerbreadMan}, {bigSnowman},
     {littleSnowHut, snowSlideHill}, {iceArch}, {snowFatherStatue}, {snowMotherStatue}, {snowCatStatue}},
    // group 3
    {{redAndWhiteFloor, goldenFanFloor, doveFloor}, {newYearPineStand}, {redAndWhiteCurtain},
     {festiveBambooFence, lowBambooFence}, {fallenLeafPile, sweetPotatoBonfire}, {goldenDragon},
     {ricePoundingSet, newYearRiceCake}, {newYearBonfire, luckyArrowStand}, {giantKite},
     {woodenBattledore, bigSpinningTop, foldingFanStand}},
    // group 4
    {{swanPedalBoat, woodenRowboat}, {steppingStumps, steppingStones}, {waterLilyLeaves, waterHyacinth},
     {stoneWaterPatch, clearWaterPatch, logFlowerBorder}, {rockWaterfall}, {smallFountain, groundWaterJets},
     {roundCandle, waterLilyCandle}, {riversideDeckChair}, {riverReeds, stumpFence},
     {floatingWoodenDeck, deckLanternPost}},
    // group 5
    {{rubberPlayMat, hopscotchPath, stoneFlowerBorder}, {pandaSpringRider, koalaSpringRider},
     {toySandBucket, littleSandCastle}, {parkDrinkingFountain, frogDrinkingFountain, climbingCastle},
     {tireJumpRow, spinningJungleGym}, {rainbowPlayFence, parkRestroom, playgroundSwings},
     {playgroundSandbox, ironClimbingBars}, {elephantSlide, woodenSeesaw}, {balanceBeam, longMonkeyBars, playTunnel},
     {yellowPencilFence, bluePencilFence, redPencilFence, iceCreamBicycle}},
    // group 6
    {{dragonFloor, redLacquerFloor, pandaFloor, bambooPandaFloor}, {chinatownGate}, {redLanternGate, redHangingLantern},
     {chinatownFence, redPennantString, goldPennantString}, {palmReaderBooth}, {chineseRestPavilion},
     {roastChestnutStand}, {dragonWaterSpout}, {dimSumSteamers}, {pandaStatue}},
    // group 7
    {{roundGardenPlaza, climbingRoses, roseGardenArch}, {lavenderClump, whiteDaisies, redPoppies, bluePansies},
     {strawberryPlant, strawberryBasket, tinWateringCan}, {coneTopiary, ballTopiary, doubleBallTopiary},
     {woodenBeehives, gardenToolShed}, {lawnSprinkler, tieredGardenFountain},
     {roundGardenPool, squareGardenPool, longGardenPool}, {brickArchBridge, brickFlowerBorder},
     {brickBorderCorner, brickBorderBend, brickBorderEnd, brickBorderPost, brickBorderCurve, brickBorderGap,
      brickBorderStep, brickBorderSquare}, {whiteGardenFence, greenGardenFence, blueGardenFence, pinkGardenFence}},
    // group 8
    {{tomatoPlants, cucumberVines, vegetableHandcart}, {eggplantRow, greenPepperRow}, {cornStalks, watermelonPatch},
     {morningGloryPot, beetleSapTree}, {youngRiceSeedlings, greenRicePlants, goldenRicePlants},
     {chilledVegetableBasket, blueCampingTent, greenCampingTent, countryWellPump, chilledSodaBottles,
      chilledWatermelon}, {paddyFieldCorner, paddyFieldEdge, openPaddyField, paddyFieldPath, paddyFieldInlet,
                           paddyFieldEnd, channelWaterWheel, stoneWaterChannel}, {logPlankBridge, oldStoneTorii},
                           {villageShrine},
     {strawScarecrow, countryBusStop, littleFarmTruck, beetleCageStand, summerVeranda}},
    // group 9
    {{redDiscoFloor, blueDiscoFloor, greenDiscoFloor, yellowDiscoFloor}, {festivalDanceTower, portableShrine},
     {liveMusicStage, partyTableSet}, {redEventTent, blueEventTent, festivalCommitteeTent},
     {coldDrinkStall, shavedIceStall}, {goldfishStall, windChimeStall}, {shootingGameStall, grilledSquidStall},
     {beerCrateSeat, foldingChairRow, festivalLoudspeaker, tipiTent}, {mirrorBallStand, lightBulbString, djBooth},
     {treeLightChain, glowingPaperLantern, treeFlagString}, {firstAnniversaryArch}, {calicoCatBalloon}, {tofuCatHouse}},
    // group 10
    {{graveyardSoil, spiderWebFloor, crackedGraveFloor}, {midnightClockTower, batWingArch},
     {hauntedOldWell, hauntedOldHouse}, {hauntedTree, pumpkinTreeOrnaments, batTreeOrnaments},
     {giantJackOLantern, jackOLanternStack}, {rattlingSkull, wrappedMummy, floatingGhost},
     {openingTomb, creakingCoffin, skullFlowerAltar}, {graveyardFence, stainedGlassPanel, flickeringHorrorLamp},
     {blackRoseBush, blackIronGazebo}, {blackIronBench, blackIronChair}},
    // group 11
    {{hollyCarpet, snowflakeCarpet, candyCaneCarpet, starryCarpet}, {snowCover},
     {whiteLightTree, santaAndReindeer, prayingAngelStatue}, {redPhoneBooth, christmasMailbox},
     {christmasWreathArch, starStreetLight}, {winterCherryTree, winterWeepingCherry, littleFirTree},
     {litChristmasCottage, litChristmasManor}, {standingSantaBalloon, snowmanBalloon, giantSantaBalloon},
     {redChristmasCandle, greenChristmasCandle, goldChristmasCandle, whiteChristmasCandle, blueChristmasCandle,
      pinkChristmasCandle}, {christmasGarlandSet}, {reindeerTopiary}, {poinsettiaPot}, {iceArch}, {snowCatStatue},
      {snowMotherStatue}, {snowFatherStatue}, {illuminationTunnel}},
    // group 12
    {{redAndWhiteFloor, goldenFanFloor, doveFloor, plumBlossomFloor, pineNeedleFloor, bambooLeafFloor, sunriseFloor},
     {newYearPineStand, redAndWhiteCurtain}, {fallenLeafPile, sweetPotatoBonfire}, {porkSoupStall, darumaDollStall},
     {tatamiRestStand, tatamiBench, sakeBarrelWall, festiveBambooFence, lowBambooFence}, {luckyGodsBoat, goldenDragon},
     {ricePoundingSet, newYearRiceCake}, {newYearBonfire, luckyArrowStand},
     {giantKite, woodenBattledore, bigSpinningTop, roundDarumaDoll},
     {zodiacRatFigure, newYearPostcardStand, luckyBambooRake, lionDanceMask}},
    // group 13
    {{shrineGravel, shrineEarth, shrineStonePath, mossyStoneSteps},
     {sacredCedarTree, sacredCamphorTree, sacredEvergreenBush, shrineMossCarpet, sacredRopeStone}, {templeBellTower},
     {handWashingBasin}, {fortunePaperBooth, woodenWishPlaques, luckyCharmTable, sakeOfferingTable},
     {newYearShrine, shrinePaperLantern}, {shrineStoneFence, stoneFenceCorner, stoneFenceEnd, stoneFenceSteps,
                                           longWhiteWall, tiledRoofWall, shortWhiteWall}, {redBannerPole,
                                                                                           whiteBannerPole, offeringBox,
                                                                                           ropeAndBell, paperCharmRack},
                                                                                           {greatStoneTorii,
                                                                                            greatRedTorii},
                                                                                            {leftGuardianLion,
                                                                                             rightGuardianLion,
                                                                                             leftFoxStatue,
                                                                                             rightFoxStatue}},
    // group 14
    {{shallowSeawater, wetBeachSand, seashoreEdge, openSea, seaCorner, deepSea},
     {coralReefIslet, seaweedRock, barnacleRock}, {coconutPalmTree, bananaPlant, pineapplePlant, aloeClump},
     {beachMorningGlory, pinkSeashells, spiralSeashells, beachPeaVines},
     {seaWall, seaWallSlope, seaWallStairs, wideConcreteQuay, narrowConcreteQuay, waveBreakerBlocks},
     {tropicalDrinkStand, tropicalFruitStand}, {overwaterCottage, bananaBoat},
     {rattanBeachChair, redBeachParasol, blueBeachParasol, surfboardRack},
     {ropeBeachFence, driftwoodFence, shellBeachFence, lifeguardTower, beachShower},
     {tropicalParrotPerch, toucanFountain}, {plumeriaBouquet}, {seasideAquarium}, {messageInABottle},
     {pirateTreasureChest}, {beachNeonSign}, {tropicalBar}},
    // group 15
    {{campMeadow, logPath, forestFerns}, {obstacleCourse, climbingRopeNet}, {bigTreeHouse},
     {redTreeCottage, greenTreeCottage}, {logCampfire}, {whiteCamperVan, deepGreenTent, grayDomeTent},
     {partyBalloonArch, summerBalloonGarland}, {brickCampStove, barbecueGrill, campWashingSink},
     {wadingPool, bambooNoodleFlume, soapBubbleMachine}, {fishingPond, redCanoe}},
    // group 16
    {{orangeCircusFloor, purpleCircusFloor, brownCircusFloor, stripedCircusFloor},
     {darkCobblestones, roundCircusRing, circusTheater, brokenBrickWall}, {pumpkinGhostTree, pumpkinArch},
     {halloweenCarousel}, {halloweenGoodsShop, halloweenCandyShop}, {ferrisWheel, crescentMoonBench},
     {ticketBooth, circusNeonSign}, {fortuneTellerStand, magicTopHat, circusElephantBall},
     {hauntedBrickWall, brickWallWithEyes, ivyBrickWall, brickWallPillar},
     {ballTossGame, prizeRoulette, jackInTheBox, circusCannon}, {spectatorBench}, {reptileHouse}, {gargoylePillar},
     {spookyPuddle}, {pumpkinPatchGround}, {watchingCrow}, {hauntedPiano}, {ghostMirror}, {starShowRing}},
    // group 17
    {{chestnutTree, walnutTree, chestnutPile}, {yellowChrysanthemums, whiteChrysanthemums, pinkCosmos, whiteCosmos},
     {redMushroomRing, brownMushroomLog, goldenMushroomClump}, {grapeVineArbor, pearTree, persimmonTree},
     {harvestWorkTable}, {villageWell}, {thatchedFarmhouse}, {moonViewingPorch}, {autumnSweetsStall},
     {persimmonBasket, chestnutBasket}},
    // group 18
    {{freshSnowGround, sparklingSnowPath}, {giantFirTree}, {snowyLogHouse, logLightArch},
     {paperStarGate, woodenChristmasTree}, {emperorPenguin, woodenSled}, {strawGoat},
     {standingLightDeer, restingLightDeer}, {swanIceSculpture, castleIceSculpture}, {christmasPyramid},
     {woodenSnowman, woodenAngel, woodenSanta}, {grandLitHouse}, {smallLitHouse}, {illuminationTree}, {iceSkatingRink},
     {hotCocoaStand}, {bigChristmasBell}, {snowIgloo}, {christmasCampTent}, {christmasCampBench}, {christmasCampTable},
     {christmasCampfire}, {barbecueGarden}},
    // group 19
    {{redAndWhiteFloor, goldenFanFloor, doveFloor, plumBlossomFloor, pineNeedleFloor, bambooLeafFloor, sunriseFloor},
     {newYearPineStand, newYearNarcissus, redAndWhiteCurtain}, {fallenLeafPile, sweetPotatoBonfire},
     {porkSoupStall, darumaDollStall}, {tatamiRestStand, tatamiBench, sakeBarrelWall, festiveBambooFence,
                                        lowBambooFence}, {luckyGodsBoat, goldenDragon}, {ricePoundingSet,
                                                                                         newYearRiceCake},
                                                                                         {newYearBonfire,
                                                                                          luckyArrowStand},
                                                                                          {giantKite, woodenBattledore,
                                                                                           bigSpinningTop,
                                                                                           zodiacOxFigure,
                                                                                           calligraphyBoard},
     {zodiacRatFigure, newYearPostcardStand, luckyBambooRake, lionDanceMask, treasureCoinPile, hangingRiceFlowers},
     {risingSunFloor}, {gardenTeaHouse}},
    // group 20
    {{lilyOfTheValley}, {yellowTulipRow}, {whiteTulipRow}, {blueDaisyClump}, {peonyBush}, {roseGardenSquare},
     {hangingFlowerBasket}, {wisteriaTree, magnoliaTree}, {dogwoodTree}, {wisteriaArch}},
    // group 21
    {{retroAlleyStones, retroShopFloor, tramStreetPaving}, {gravelBackAlley, retroTileFloor, chalkDrawingStreet},
     {oldFilmPoster, oldDrinkPoster, oldPlankFence}, {retroTelephonePole, retroLampPole, retroTram}, {retroMilkShop},
     {comicStoryStage}, {odenFoodCart}, {retroDepartmentStore}, {redClassicCar}, {blueClassicCar},
     {thirdAnniversaryArch}},
    // group 22
    {{ghostGrassMound}, {boneSignpost, redPinwheel}, {hauntedPuppetBooth}, {longNeckSignboard, lanternGhostSignboard},
     {umbrellaGhostSignboard, skeletonSignboard}, {hauntedHouse}, {oldOutdoorToilet}, {festivalOxCart},
     {grayGravestone, blackGravestone, graveWaterTub}, {paperTalisman}, {charmCircle}, {hauntedPhoneBooth},
     {twoTailedCat}},
    // group 23
    {{icySnowGround, footprintSnowGround, sledTrackGround}, {smallLightFloor, giftRibbonFloor}, {animalChristmasTree},
     {redBrickHouse}, {snowmanBrickHouse}, {christmasHorseStable}, {gardenTeaHut}, {balloonTowerArch},
     {christmasStreetLight}, {firTreeBirdhouse, snowCannon}, {adventCalendarHouse}, {giftParcelStack, toyTrainCrate},
     {smallRedLamp}, {christmasDinnerTable}, {christmasFountain}, {christmasToyShop}, {carolChoirStage}, {reindeerSled},
     {christmasTreeTruck}},
    // group 24
    {{redAndWhiteFloor, goldenFanFloor, doveFloor, plumBlossomFloor, pineNeedleFloor},
     {bambooLeafFloor, sunriseFloor, tigerStripeFloor, luckyCloudFloor, foldedCraneFloor},
     {newYearPineStand, newYearNarcissus, redAndWhiteCurtain}, {fallenLeafPile, sweetPotatoBonfire},
     {porkSoupStall, darumaDollStall}, {tatamiRestStand, tatamiBench, sakeBarrelWall, festiveBambooFence,
                                        lowBambooFence, giantKite}, {luckyGodsBoat, goldenDragon, woodenBattledore,
                                                                     bigSpinningTop},
                                                                     {ricePoundingSet, newYearRiceCake, newYearBonfire,
                                                                      luckyArrowStand},
                                                                      {zodiacTigerFigure, tigerCubFigure,
                                                                       hangingPaperCranes},
     {zodiacRatFigure, newYearPostcardStand, luckyBambooRake, lionDanceMask, treasureCoinPile, hangingRiceFlowers,
      newYearFeastBox}},
});

// The two lists differ in length, twelve items against one, and tropicalBar is in both. Being a
// gift does not keep an item out of SP_ITEM_DATA: tropicalBar and seasideAquarium are also in
// group 14, tofuCatHouse in group 9, reptileHouse in group 16 and barbecueGarden in group 18. An
// item's source therefore cannot be told from the item alone, and renaming or removing one of
// these means changing both tables.
constexpr std::array<GiftList, 2> GIFT_ITEM_DATA = std::to_array<GiftList>({
    {whiteHydrangeaBush, frogFountain, umbrellaFrogStatue, tropicalBar, snailLeafPlant, lotusLeafClump, tofuFoodTruck,
     rainbowHydrangeaBush, tofuCatHouse, reptileHouse, seasideAquarium, barbecueGarden},
    {tropicalBar},
});
// clang-format on
