/*
 * Builds the lists of figure kinds that may turn up in an area, out of the area's number, the
 * season and what stands in the town. Each request for people, animals or cats takes a new
 * snapshot of the town and passes it through rows of a condition and the kinds it lets in.
 * Characters with a limit are checked against it as they are added. The results are bare kind
 * numbers that no longer tell a person from an animal, so the two sorts are kept in separate
 * lists. Nothing is stored between calls, and a list doesn't follow later changes in the town.
 */
#include "people/tables/Pools.h"

#include "missions/Achievements.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Season.h"
#include "town/ShopExtras.h"
#include "town/TakenPlaces.h"

using namespace figures;
using namespace items;

namespace {

// What the rows ask about.
struct Setting : ItemCounts {
    // Members are set in the order in which they stand here, after the base class with the counts.
    GameManager& game = GameManager::get();
    const int area;
    // Read once per snapshot, so that all rows of a list agree on the season.
    const bool halloween = isInHalloween(), christmas = isInXmas(), newYear = isInNewYear();
    // What stands of the special sets.
    const int newYearItems = set3Count, chinatownItems = set6Count, flowerItems = set7Count, beachItems = set14Count,
              circusItems = set16Count, retroItems = set21Count, xmasTownItems = set23Count;

    // The counts are copied into the base first. The set counts above are read from that copy, so
    // they are filled in by the time their initialisers run.
    explicit Setting(int area) : ItemCounts(GameManager::get().counts), area(area) {}

    template <class... Items>
    bool has(Items... any) const {
        // One standing item out of all those named is enough. Single items and ranges can be
        // mixed; a row that needs two different things has to ask twice and join the answers.
        return countStanding(game, {any...}) > 0;
    }
    bool hasButterflyFlowers() const {
        // Each group is an alternative, so a single hedge or flower bed brings the butterfly.
        return has(pinkFlowerPatch.to(roundFlowerBed), teaHedge, tulipCarpet.to(pinkMossCarpet),
                   blueHydrangeaBush.to(purpleIrisClump), tallSunflowers.to(hibiscusBush));
    }
    // Only -1 stands for a closed mission; 0 counts as open like any other value.
    bool isOpen(int hiddenMission) const { return getHideMission(hiddenMission, false) != -1; }
    bool hasMascot() const {
        constexpr int shop = chineseRestaurant.number;
        // All three have to hold: the restaurant stands, its extra is unlocked, and the extra's
        // number is 0. Another number leaves the advertiser out.
        return getShopNum(shop) > 0 && isShopUnlockedExtra(shop) && getShopExtraNum(shop) == 0;
    }
};

std::vector<int> kindsOf(FigureList figures) {
    std::vector<int> kinds;
    for (const FigureRange& run : figures) {
        // Both ends of a run belong to it: runs 5 to 7 and 9 to 9 give 5, 6, 7, 9. The order of
        // the rows is kept and nothing is sorted or merged.
        for (int kind = run.first; kind <= run.last; ++kind) kinds.push_back(kind);
    }
    return kinds;
}

// Takes the kinds of the rows whose condition holds, but for the characters that are out already.
class Pool {
public:
    void add(bool when, FigureList figures) {
        // Counts are passed as conditions too, and any number but 0 lets the row in.
        if (!when) return;
        for (int kind : kindsOf(figures)) {
            // The whole row is taken as people or as animals after its first run, so the two must
            // not be mixed in one row. An empty row has no first run, but then the loop isn't
            // entered either.
            const int slot = limitSlotOf({figures.begin()->isAnimal, kind});
            // A negative slot means no limit. For the others the limit is asked while the list is
            // built, not when a figure is chosen from it.
            if (slot < 0 || !isOverLimit(slot)) list.push_back(kind);
        }
    }

    // In the order of the rows. A kind that several rows let in stands here once for each of them.
    std::vector<int> list;
};

// clang-format off
void addLocals(Pool& pool, const Setting& s) {
    // Three kinds in a row belong to each area up to 9: area 1 has the offsets 0 to 2, area 4 has
    // 9 to 11 and area 9 has 24 to 26. A kind put in between would shift all the areas after it.
    const int firstOfArea = islandLutePlayer.kind + 3 * (s.area - 1);
    pool.add(s.area <= 3,                {weekendHiker, sportyTrackRunner, balloonChasingBoy, chalkDrawingGirl,
                                          roundHamburgerFan, croquetteShoppingAunt});
    pool.add(s.area > 3,                 {cheerfulOfficeWorker, dreamyMusicStudent, rainBootsGirl, freckledCandyBoy,
                                          freshLaundryMother, strawHatGardener});
    pool.add(true,                       {friendlyMailCarrier, flowerGardenPhotographer, livelyGrandmother,
                                          festivalDrumMaster});
    // The run is computed from the area, so it must not be used beyond 9. Areas 11 to 13 have rows
    // of their own below, while area 10 has only the general ones.
    pool.add(s.area <= 9,                {FigureRange(false, firstOfArea, firstOfArea + 2)});
    pool.add(s.area == 11,               {tubBoatRower, squidBoatFisherman, nohMaskActor});
    pool.add(s.area == 12,               {sweetPotatoSeller, dollFacePainter, candyAlleyBoy});
    pool.add(s.area == 13,               {mountainYodelHiker, wheeledSledBoy, buckwheatNoodleMaker});
    // Comes on top of the three kinds of area 6, once its hidden mission is open.
    pool.add(s.area == 6 && s.isOpen(2), {teaHouseLady});
}

void addVisitors(Pool& pool, const Setting& s) {
    pool.add(s.has(policeBox),                          {policeBoxSergeant, policeBicycleOfficer});
    pool.add(s.has(grandConcertHall),                   {concertHallSoprano, wildHairedConductor});
    // As soon as something of the retro set stands, these parents give way to the retro ones
    // below. Their cat follows the same rule in addOtherAnimals.
    pool.add(s.has(tofuCatHouse) && !s.retroItems,      {townFather, townMother});
    // Counts the items standing from the set, so one or two of them aren't enough.
    pool.add(s.chinatownItems >= 5,                     {chinatownBunCook});
    pool.add(s.has(rabbitGoddessStatue),                {moonRabbitCouple});
    pool.add(s.has(leekField),                          {leekFieldFarmer});
    pool.add(s.has(beetleSapTree),                      {beetleHuntingBoy});
    pool.add(s.has(festivalDanceTower),                 {goldfishYukataGirl, stripedYukataBoy});
    pool.add(s.has(mirrorBallStand),                    {mirrorBallDancer});
    pool.add(s.has(redPicnicSheet, bluePicnicSheet),    {picnicBasketMother, riceBallFather, watermelonSliceBoy,
                                                         soapBubbleGirl, nappingPicnicGrandfather});
    pool.add(s.has(fortunePaperBooth),                  {shrineSweepingMaiden});
    pool.add(s.has(templeBellTower),                    {templeBellRinger, littleTempleNovice});
    pool.add(s.has(logCampfire),                        {riverScoutBoy, riverScoutGirl});
    pool.add(s.has(beachMorningGlory.to(spiralSeashells)), {seashellListeningGirl});
    // The count itself is the condition: one item of the set brings all four.
    pool.add(s.beachItems,                              {sunburnedSurfer, sunbathingTourist, beachFather, beachMother});
    pool.add(s.retroItems,                              {marblePlayingBoy, hopscotchGirl, milkBottleUncle,
                                                         retroTramConductor, elevatorHostess, cupAndBallBoy,
                                                         tofuHornSeller, tiredCompanyMan, modernBobLady, hulaHoopGirl,
                                                         retroFather, retroMother});
    // The cat versions split at area 3 just as the people in addLocals do, and join them instead
    // of taking their place.
    pool.add(s.specialTileCount && s.area <= 3,         {catEarHiker, catEarTrackRunner, kittenBalloonBoy,
                                                         kittenChalkGirl, catEarBurgerFan, catEarShoppingAunt});
    pool.add(s.specialTileCount && s.area > 3,          {catEarOfficeWorker, catEarMusicStudent, kittenGirl,
                                                         kittenCandyBoy, catEarLaundryMother, catEarGardener});
    pool.add(s.specialTileCount,                        {catEarShoppingAunt, catEarMailCarrier, catEarPhotographer,
                                                         catEarGrandmother, catEarDrumMaster, catSuitFather,
                                                         catSuitMother, catCafeWaitress, catCafeWaiter});
    pool.add(s.hasMascot(),                             {dumplingSuitAdvertiser});
}

void addSeasonalPeople(Pool& pool, const Setting& s) {
    // Most rows here need both the season and something that stands for it, so the decorations
    // alone bring nobody once the season is over.
    pool.add(s.halloween && s.halloweenCount,           {littleBroomWitch, glowingBonesBoy, mummyKid, pumpkinHeadKid,
                                                         blackCatGirl, bedSheetGhost});
    pool.add(s.halloween && s.has(midnightClockTower),  {midnightClockVampire});
    pool.add(s.halloween && s.has(circusTheater),       {ringJugglingClown, ribbonAcrobatGirl, torchJugglingStar,
                                                         unicycleStar, ballWalkingGirl});
    pool.add(s.halloween && s.has(fortuneTellerStand),  {crystalBallReader});
    pool.add(s.halloween && s.has(pumpkinArch),         {pumpkinLanternSeller});
    pool.add(s.halloween && s.has(magicTopHat),         {topHatRabbit});
    // Unlike the circus people above, the magician and the assistant need only the set and may
    // come all year.
    pool.add(s.circusItems,                             {magicianFather, assistantMother});
    // Not tied to the season either: what stands of this set is enough, and the two rows below add
    // a river or a building to it.
    pool.add(s.halloween2021Count,                      {mossyWallGhost, umbrellaGhost, longNeckLady, paperLanternGhost,
                                                         oneEyedTofuBoy, twoMouthedLady, dancingSkeleton,
                                                         wolfSuitFather, puppetShowMother});
    pool.add(s.halloween2021Count && s.riverCount >= 6, {riverImp});
    pool.add(s.halloween2021Count && s.has(oldOutdoorToilet), {washroomGirlGhost});

    // Several of these, such as the Santa and the skating elf, are also in the New Year row. If
    // both rows held at once, they would be listed twice.
    pool.add(s.christmas && s.christmasCount,           {longScarfStudent, reindeerSuitHelper, townSquareSanta,
                                                         skatingChristmasElf, iceHockeyBoy, giftWrappingLady,
                                                         carolSingingLady, logHouseWoodcutter, whiteCoatTraveler,
                                                         furHatGrandfather, snowShovelUncle});
    pool.add(s.christmas && s.has(woodenChristmasTree), {woodenToyCarver});
    pool.add(s.christmas && s.has(strawGoat),           {strawGoatWeaver});
    pool.add(s.christmas && s.has(christmasCampTent.to(christmasCampfire)), {cocoaMugCamper, campfireGuitarBoy,
                                                                             blanketWrappedKid});
    pool.add(s.christmas && s.xmasTownItems,            {santaFather, santaMother});

    pool.add(s.newYear && s.newYearItems,       {newYearKimonoGirl, crestedCoatGentleman, lionDancePerformer,
                                                 townSquareSanta, skatingChristmasElf, iceHockeyBoy, giftWrappingLady,
                                                 carolSingingLady, logHouseWoodcutter, whiteCoatTraveler,
                                                 furHatGrandfather, snowShovelUncle, newYearFather, newYearMother,
                                                 bambooStiltsBoy, paperKiteGranddad});
    // Needs the set and the rice cake together, whereas the shrine in the next row brings its
    // visitors without the set.
    pool.add(s.newYear && s.newYearItems && s.has(newYearRiceCake), {riceCakeGuest});
    pool.add(s.newYear && s.has(newYearShrine), {blueKimonoWorshipper, plumKimonoWorshipper, greenKimonoWorshipper});
}

void addCats(Pool& pool, const Setting& s) {
    // Has no condition and no limit slot, so catPool gives at least this one cat, even in an empty
    // town.
    pool.add(true,                                     {brownTabbyCat});
    pool.add(s.has(silverVineTree),                    {silverVineBlackCat, sleepyWhiteCat});
    pool.add(s.has(catPond),                           {tuxedoFishingCat});
    pool.add(s.has(catPawTile),                        {creamPawKitten});
    pool.add(s.has(tallCatTower),                      {towerClimbingCat});
    pool.add(s.has(stackedPipes),                      {clayPipeGrayCat});
    pool.add(s.has(catClinic),                         {bandagedOrangeCat});
    pool.add(s.has(catGoodsShop),                      {spottedRibbonCat});
    // The only cat that is bound to an area.
    pool.add(s.area == 1 && s.has(catCafe),            {cafeWaiterCat});
    // The calico cats of this and other sets share one limit slot. More than one may be listed,
    // but when the slot is full they all drop out together.
    pool.add(s.beachItems,                             {beachCalicoCat});
    // From here to the neon sign, each building brings its own pair or trio, and only in the
    // season.
    pool.add(s.halloween && s.has(pumpkinGhostTree),   {batWingCat, pumpkinHatCat, ghostSheetCat});
    pool.add(s.halloween && s.has(halloweenGoodsShop), {magicianCat, ruffCollarCat});
    pool.add(s.halloween && s.has(halloweenCandyShop), {candyStripeCat, chocolateCat});
    pool.add(s.halloween && s.has(halloweenCarousel),  {carouselCat, starSpangledCat});
    pool.add(s.halloween && s.has(circusNeonSign),     {circusCalicoCat, lionManeCat});
    pool.add(s.retroItems,                             {retroCalicoCat});
    pool.add(s.halloween2021Count,                     {twoTailedCalicoCat});
}

void addOtherAnimals(Pool& pool, const Setting& s) {
    // At home in each area, whatever stands there, so animalPool has more than cats to offer from
    // the start.
    pool.add(true,                                 {proudTownGoose, telephonePoleCrow, roofRunningSquirrel,
                                                    roundLittleSparrow, whiteCabbageButterfly});
    // The number is that of a hidden mission; here it counts only in the area named beside it, as
    // with the snail below.
    pool.add(s.area == 2 && s.isOpen(0),           {leapingRainFrog});
    pool.add(s.area == 6 && s.isOpen(1),           {slowSnail});
    pool.add(s.has(rabbitGoddessStatue),           {whiteMoonRabbit, brownMoonRabbit});
    // The den alone isn't enough, there has to be some river too.
    pool.add(s.has(otterRiverDen) && s.riverCount, {riverOtter});
    pool.add(s.riverCount >= 3,                    {whiteFarmDuck, greenHeadedDrake, brownMallardHen, blueKingfisher});
    pool.add(s.hasButterflyFlowers(),              {yellowSwallowtail});
    // The jay is named twice and so gets two entries in the list.
    pool.add(s.flowerItems >= 5,                   {blueGardenJay, blueGardenJay});
    // The sea has to reach a certain size, and then all eight come at once.
    pool.add(s.seaCount >= 10,                     {floatingSeaOtter, harborDolphin, greenSeaTurtle,
                                                    spoutingLittleWhale, spottedSealPup, gentleMantaRay,
                                                    swimmingPenguin, redSeaOctopus});
    // Same condition as for the parents in addVisitors, so that the family appears and leaves as a
    // whole.
    pool.add(s.has(tofuCatHouse) && !s.retroItems, {familyCalicoCat});

    pool.add(s.halloween && s.halloweenCount,         {pumpkinPiglet});
    pool.add(s.halloween && s.has(hauntedTree),       {hauntedTreeBat, floatingCandleImp});
    pool.add(s.halloween && s.has(jackOLanternStack), {pumpkinPatchMoth});

    pool.add(s.christmas && s.christmasCount,         {littleReindeerCalf});
    pool.add(s.christmas && s.has(littleSnowHut),     {snowHutPenguin});
    pool.add(s.christmas && s.has(giantSantaBalloon), {santaCapeGoose});
    pool.add(s.christmas && s.has(giantFirTree),      {whiteSnowHare, brownForestDormouse, whiteSnowGrouse});
    // The set brings all of these in its season. The calico among them has a limit slot, the
    // others have none.
    pool.add(s.christmas && s.xmasTownItems,          {bigForestBear, hoppingSnowBunny, shaggySheep, littleGrayDonkey,
                                                       christmasCalicoCat, redWinterFox, raccoonDog, oldBadger,
                                                       pricklyHedgehog, stripedChipmunk, stripedBoarPiglet,
                                                       dottedWinterFawn, whiteErmine, busyBeaver, snowWolfCub,
                                                       tunnelingPineMarten, babyMuskOx});
    pool.add(s.christmas && s.xmasTownItems && s.has(christmasHorseStable), {chestnutHorse, dappledGrayPony});
    // Asks for as much river as the ducks above, but in addition for the season and the set.
    pool.add(s.christmas && s.xmasTownItems && s.riverCount >= 3, {whiteWinterSwan});

    pool.add(s.newYear && s.newYearItems, {newYearCalicoCat});
}

// By area - 1.
const FigureList OBAKE_AREA_DATA[] = {
    {redHairedTreeSprite}, {butterburLeafGnome, snowKimonoSpirit}, {mountainEchoImp},
    {beanWashingGrandfather, walkingTeaKettle}, {hoppingSandalGhost}, {oldLuteGhost},
    {headlessHarborKnight, grinningBarrelGhost, bottleGhost}, {headlessHarborKnight, grinningBarrelGhost, bottleGhost},
    {neonSignGhost}, {}, {}, {beanWashingGrandfather, walkingTeaKettle}, {mountainEchoImp},
};
// clang-format on

}  // namespace

std::vector<int> personPool(int area) {
    // One snapshot serves all the rows, so they can't disagree about what stands.
    const Setting setting(area);
    Pool pool;
    addLocals(pool, setting);
    addVisitors(pool, setting);
    addSeasonalPeople(pool, setting);
    // The table is read before add looks at the count. The area must therefore be from 1 to 13
    // even when no ghosts are wanted; nothing here checks it.
    pool.add(setting.halloween2021Count, OBAKE_AREA_DATA[area - 1]);
    return pool.list;
}

std::vector<int> animalPool(int area) {
    const Setting setting(area);
    Pool pool;
    // Cats go first, so the list begins with what catPool would give for the same area.
    addCats(pool, setting);
    addOtherAnimals(pool, setting);
    return pool.list;
}

std::vector<int> catPool(int area) {
    Pool pool;
    // The snapshot is needed only during this call, as the pool keeps numbers and no reference to
    // it.
    addCats(pool, Setting(area));
    return pool.list;
}

// Goes round the Pool, so neither the count of the set nor any limit plays a part: these are all
// the ghosts of the area. Areas 10 and 11 have none and give an empty list; outside 1 to 13 there
// is no row to read.
std::vector<int> areaGhosts(int area) { return kindsOf(OBAKE_AREA_DATA[area - 1]); }

int limitSlotOf(Figure who) {
    // One slot for all the costumes of a character: a father in any of them uses up the limit for
    // the rest. A new costume has to be added here, or it would count as a figure without a limit.
    if (who.is({townFather, beachFather, magicianFather, retroFather, wolfSuitFather, santaFather, newYearFather,
                catSuitFather}))
        return 0;  // father
    if (who.is({townMother, beachMother, assistantMother, retroMother, puppetShowMother, santaMother, newYearMother,
                catSuitMother}))
        return 1;  // mother
    if (who.is({familyCalicoCat, beachCalicoCat, circusCalicoCat, retroCalicoCat, twoTailedCalicoCat,
                christmasCalicoCat, newYearCalicoCat}))
        return 2;  // their cat
    // The two from the police box have a slot each, so one doesn't keep the other away. Pool takes
    // -1 as no limit.
    return who.is(policeBoxSergeant) ? 3 : who.is(policeBicycleOfficer) ? 4 : -1;
}
