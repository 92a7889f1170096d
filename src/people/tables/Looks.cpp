// The names of the figures' frames. They grew with every season's newcomers, and so did the exceptions.
#include "people/tables/Looks.h"

#include "engine/core/Format.h"
#include "people/tables/Poses.h"
#include "town/FigureNames.h"
#include "town/tables/FigureTables.h"

using namespace figures;

using engine::fillIn;

namespace {

constexpr FigureRange laterAnimals = leapingRainFrog.to(newYearCalicoCat);  // those before are named like people

bool hasBack(const Appearance& who) {
    // Without back frames a figure is seen from the front whichever way it goes, and isMirrored
    // then turns it by left and right alone. The witch belongs here only while she is afloat.
    if (who.is({roofRunningSquirrel, roundLittleSparrow, whiteCabbageButterfly, firTreeOwl, wanderingFireSoul}) ||
        who.isAfloat())
        return false;
    // In this run back frames are the exception, so those that have them are listed; after it they
    // are the rule.
    if (who.is(riverOtter.to(stripedReefFish)))
        return who.is({redDragonfly, greenHeadedDrake, brownMallardHen, stripedDuckling, blueGardenJay});
    // The variant looks of these two exist from the front only, as variantPattern gives nothing
    // for their back.
    return !(who.variant && who.is({giftWrappingLady, whiteCoatTraveler}));
}

// With something on one side only, they have front frames for each way that they go.
bool isLopsided(const Appearance& who) {
    // The stilts boy counts only in his usual look, since his variant's frames have no side in
    // their name.
    return who.is({moonRabbitCouple, tubBoatRower,         nohMaskActor,         shrineSweepingMaiden,
                   templeBellRinger, blueKimonoWorshipper, plumKimonoWorshipper, greenKimonoWorshipper,
                   modernBobLady,    hulaHoopGirl,         longNeckLady,         paperLanternGhost,
                   oneEyedTofuBoy,   twoMouthedLady,       wolfSuitFather,       puppetShowMother,
                   snowKimonoSpirit, hoppingSandalGhost,   headlessHarborKnight, newYearFather,
                   newYearMother}) ||
           (who.is(bambooStiltsBoy) && !who.variant);
}

std::string_view sideOf(const Appearance& who, int direction) {
    if (!facesViewer(direction) || !isLopsided(who)) return "";
    // The two groups name their sides the opposite way round. Heading right gives "_l" for kinds
    // before blueKimonoWorshipper and "_r" from there on; heading left gives the other one.
    return headsRight(direction) == (who.kind < blueKimonoWorshipper.kind) ? "_l" : "_r";
}

// What its variant look makes of a figure's frames; empty when nothing.
std::string variantPattern(const Appearance& who, bool front, bool walking) {
    const std::string_view view = front ? "front" : "back";
    if (!who.variant) return "";
    // These two have variant frames for both views, so they are asked before the back is ruled out
    // below. The doubled percent sign leaves a placeholder for the frame's number.
    if (who.is(freshLaundryMother)) return fillIn("action_7_%s_009_0%%d.png", view);
    if (who.is(wheeledSledBoy)) return fillIn("%s_action_01_129_0%%d.png", view);
    if (!front) return "";
    if (who.is(giftWrappingLady)) return "action_4_084_0%d.png";
    // Standing, the woodcutter falls through to his ordinary frames, which also decides the number
    // of his still frame.
    if (who.is(logHouseWoodcutter) && walking) return "action_1_086_0%d.png";
    if (who.is(whiteCoatTraveler)) return "action_w_087_0%d.png";
    if (who.is(furHatGrandfather)) return "action_6_088_0%d.png";
    if (who.is(bambooStiltsBoy)) return "action_1_174_0%d.png";
    if (who.is({snowHutPenguin, bigForestBear, hoppingSnowBunny, babyMuskOx, redWinterFox.to(snowWolfCub)}))
        return fillIn("action_animal_1_%03d_0%%d.png", who.kind);
    return "";
}

bool glows(const Appearance& who, bool front, bool walking) {
    // What has lit frames differs by view and by movement, and the "_ef" in a name must point to a
    // picture that exists. The singer, for one, glows in each case but walking towards the viewer.
    if (!who.night) return false;
    if (who.is({wanderingFireSoul, pumpkinPiglet, floatingLittleGhost, glowingBonesBoy, bedSheetGhost})) return true;
    if (who.is(neonJacketSinger)) return !front || !walking;
    return front && (who.is({pumpkinHeadKid, blackCatGirl}) || (walking && who.is(littleBroomWitch)));
}

std::string framePattern(const Appearance& who, int direction, bool front, bool walking) {
    const std::string_view view = front ? "front" : "back", light = glows(who, front, walking) ? "_ef" : "";
    // The first match wins from here on. A variant look therefore goes before ticket, rain and
    // night light, and new exceptions have to stand above the wider rows that would catch them.
    if (const std::string pattern = variantPattern(who, front, walking); !pattern.empty()) return pattern;
    if (who.is(wanderingFireSoul)) return fillIn("mat_firesoul_0%%d%s.png", light);
    if (who.is(familyCalicoCat) && who.hasTicket) return fillIn("%s_animal_052_ticket_0%%d.png", view);
    if (who.is({redDragonfly, blueDragonfly})) return fillIn("animal_%s_%s_%%d.png", view, frameNumberOf(who));
    if (who.is(laterAnimals)) return fillIn("animal_%s_%s_0%%d%s.png", view, frameNumberOf(who), light);
    if (who.is(dumplingSuitAdvertiser)) return fillIn("shop_03_ef_%s_0%%d.png", view);
    if (who.isAfloat() && who.night && walking) return "action_2_051_ef_0%d.png";
    // Seen from behind and standing still, a figure in the rain keeps its ordinary frame.
    if (who.inRain && (front || walking)) return fillIn("action_2_%s_%s_0%%d.png", view, frameNumberOf(who));
    return fillIn("%s_%s_0%%d%s%s.png", view, frameNumberOf(who), sideOf(who, direction), light);
}

int walkFrameCount(const Appearance& who, bool front) {
    // The count must fit the pattern that framePattern picks for the same figure and view, or
    // walkFrames would name pictures beyond the last one.
    if (who.is({roundLittleSparrow, floatingCandleImp, pumpkinPatchMoth, wanderingFireSoul, crystalBallReader,
                paperLanternGhost, hoppingSandalGhost, bottleGhost}))
        return 2;
    if (who.isAfloat() || (who.variant && who.is(wheeledSledBoy))) return 2;
    // Only the front has variant frames for these two, 4 and 2 of them; from behind they walk with
    // the 3 of other animals.
    if (who.variant && front && who.is({snowHutPenguin, hoppingSnowBunny})) return who.is(snowHutPenguin) ? 4 : 2;
    return who.isAnimal ||
                   who.is({umbrellaGhost, redHairedTreeSprite, walkingTeaKettle, grinningBarrelGhost, oldLuteGhost})
               ? 3
               : 4;
}

int stillFrameNumber(const Appearance& who, bool front) {
    if (who.isAnimal) return who.is(laterAnimals) ? 1 : 2;
    // The laundry mother has a variant pattern too, but stands in its second frame like most
    // people, so she is taken out here.
    const bool dressedUp = !variantPattern(who, front, false).empty() && !who.is(freshLaundryMother);
    // The whole chain of conditions decides between 1 and 2, as the question mark binds weaker
    // than the ors.
    return dressedUp || glows(who, front, false) || (front && who.is(umbrellaGhost)) ? 1 : 2;
}

}  // namespace

FrameNames frameNames(std::string_view pattern, const std::vector<int>& numbers) {
    FrameNames names;
    // Numbers may repeat and run backwards, which is how the scripts hold or replay a frame.
    for (int number : numbers) names.push_back(fillIn(pattern, number));
    return names;
}

FrameNames frameNames(std::string_view pattern, int first, int last) {
    FrameNames names;
    // Both ends are included: 4 to 5 gives two names. A first above the last gives an empty list.
    for (int number = first; number <= last; ++number) names.push_back(fillIn(pattern, number));
    return names;
}

bool showsFront(const Appearance& who, int direction) { return facesViewer(direction) || !hasBack(who); }

bool isMirrored(const Appearance& who, int direction) {
    // Lopsided figures have a front frame for each side, and mirroring would put what they carry
    // on the wrong one.
    if (facesViewer(direction) && isLopsided(who)) return false;
    // With back frames, each view serves two directions and the later ones in the order of
    // Direction are mirrored. Without them the front pictures look left, so heading right is what
    // mirrors.
    return hasBack(who) ? direction >= Direction::nextRow : headsRight(direction);
}

std::string stillFrame(const Appearance& who, int direction) {
    // The figures of these first rows have a fixed picture, outside the naming that framePattern
    // follows, and must return before it.
    if (who.is(travellingReindeerSled)) return "mat_reindeer_sled_01.png";
    if (who.is(travellingOxCart)) return "mat_ox_cart_02.png";
    if (who.is(travellingPortableShrine))
        return fillIn("mat_portable_shrine_%s_03.png", headsRight(direction) ? "r" : "l");
    if (who.is(shySeaMaiden)) return "front_155_02.png";
    if (who.is(giantSeaShadow)) return "front_156_3_04.png";
    if (who.is(riverOtter)) return "animal_040_stop_01.png";
    if (who.is(orangeStarfish.to(hermitCrab))) return fillIn("animal_front_%03d.png", who.kind);
    // Standing, these two runs are shown from the front whichever way they head; walkFrames makes
    // no such exception.
    const bool front =
        showsFront(who, direction) || who.is({whiteFarmDuck.to(blueKingfisher), floatingSeaOtter.to(newYearCalicoCat)});
    return fillIn(framePattern(who, direction, front, false), stillFrameNumber(who, front));
}

FrameNames walkFrames(const Appearance& who, int direction) {
    const bool front = showsFront(who, direction);
    // The same view goes into the pattern and the count, which keeps the two in agreement.
    return frameNames(framePattern(who, direction, front, true), 1, walkFrameCount(who, front));
}

FrameNames swimFrames(Figure who, int direction) {
    // Most swimmers have two frames. The frog and the whale return longer or later runs, and have
    // to be asked before the range of sea animals further down.
    const auto pair = [](const std::string& pattern) { return frameNames(pattern, 1, 2); };
    if (who.is({rainBootsGirl, freckledCandyBoy})) return pair(fillIn("action_11_%03d_0%%d.png", who.kind));
    if (who.is(tubBoatRower)) return pair(fillIn("action_1_057_0%%d_%s.png", headsRight(direction) ? "l" : "r"));
    if (who.is({riverScoutBoy, riverScoutGirl})) return pair(fillIn("action_2_%s_0%%d.png", frameNumberOf(who)));
    if (who.is(proudTownGoose)) return pair("action_3_017_0%d.png");
    if (who.is(leapingRainFrog)) return frameNames("action_1_023_0%d.png", 4, 5);
    if (who.is(spoutingLittleWhale)) return frameNames("animal_front_066_water_0%d.png", 1, 3);
    if (who.is(whiteFarmDuck.to(redSeaOctopus))) return pair(fillIn("animal_front_%s_0%%d.png", frameNumberOf(who)));
    if (who.is(whiteWinterSwan))
        return pair(fillIn("animal_%s_101_0%%d.png", facesViewer(direction) ? "front" : "back"));
    // Whatever no row above has caught gets the swimming frames of number 040.
    return pair("animal_040_swim_0%d.png");
}

std::string actionPattern(SpecialAction id, int frameCount, std::string_view side) {
    const Figure who{id.isAnimal, id.kind};
    // An action of 0 or less leaves no trace in the name. Action 3 gives "_3", but "_03" for the
    // two figures that are numbered with two digits.
    const std::string suffix =
        id.action <= 0 ? "" : fillIn(who.is({mountainYodelHiker, buckwheatNoodleMaker}) ? "_%02d" : "_%d", id.action);
    // These cats return early, so neither the side nor a frame count of 1 changes their pattern.
    if (who.is(twoTailedCalicoCat.to(newYearCalicoCat)))
        return fillIn("action_animal%s_%03d_%%02d.png", suffix, id.kind);
    const std::string number = id.isAnimal || who.is(midnightClockVampire.to(chinatownBunCook))
                                   ? fillIn("%03d", id.kind)
                                   : std::string(frameNumberOf(who));
    // A single frame has no number in its name, so there is no placeholder left to fill. With four
    // frames and no side, action 1 of animal 23 would give "action_1_023_%02d.png".
    if (frameCount == 1) return fillIn("action%s_%s.png", suffix, number);
    return fillIn("action%s_%s_%%02d%s.png", suffix, number, side);
}

FrameNames walkActionFrames(SpecialAction id, int direction) {
    const Figure who{id.isAnimal, id.kind};
    const std::string_view side = !who.is({longNeckLady, paperLanternGhost, oneEyedTofuBoy, twoMouthedLady}) ? ""
                                  : headsRight(direction)                                                    ? "_r"
                                                                                                             : "_l";
    const int count = frameCountOf(id);
    // Her frames carry the view before the number, an order that actionPattern doesn't produce.
    if (who.is(chalkDrawingGirl)) return frameNames("action_4_front_008_%02d.png", 1, count);
    const std::string pattern = actionPattern(id, count, side);
    // These lists replay a few frames back and forth and don't use the count, so they have to be
    // edited by hand if the pictures change.
    if (who.is(curiousPlantScientist)) return frameNames(pattern, {1, 2, 3, 4, 3, 4, 3, 4, 2, 1});
    if (who.is(longNeckLady)) return frameNames(pattern, {1, 2, 3, 4, 3, 2, 1});
    return frameNames(pattern, 1, count);
}
