#pragma once

#include "town/FigureNames.h"

// What the people and animals of the town count for.

struct FigureMission {
    FigureRange who;
    int id;
};

// The hidden missions that count the taps on somebody.
// clang-format off
inline constexpr FigureMission hiddenTapMissions[] = {
    {figures::leapingRainFrog, 0},     {figures::slowSnail, 1},          {figures::teaHouseLady, 2},
    {figures::hauntedTreeBat, 4},      {figures::snowHutPenguin, 7},     {figures::riceCakeGuest, 9},
    {figures::whiteMoonRabbit.to(figures::brownMoonRabbit), 11},
    {figures::silverVineBlackCat, 12}, {figures::sleepyWhiteCat, 13},    {figures::tuxedoFishingCat, 14},
    {figures::creamPawKitten, 15},     {figures::towerClimbingCat, 16},  {figures::clayPipeGrayCat, 17},
    {figures::bandagedOrangeCat, 18},  {figures::spottedRibbonCat, 19},  {figures::cafeWaiterCat, 20},
    {figures::riverOtter, 21},         {figures::leekFieldFarmer, 22},
    {figures::concertHallSoprano.to(figures::wildHairedConductor), 23},
    {figures::summerCicada, 28},       {figures::stagBeetle, 29},        {figures::rhinocerosBeetle, 30},
    {figures::policeBoxSergeant.to(figures::policeBicycleOfficer), 43},  {figures::chinatownBunCook, 44},
    {figures::whiteFarmDuck.to(figures::stripedDuckling), 45},
};
// clang-format on

consteval int hiddenTapMissionOf(Figure who) {
    for (const FigureMission& mission : hiddenTapMissions)
        if (who.is(mission.who)) return mission.id;
    throw "no hidden mission counts their taps";
}

void countSight(Figure who);  // who has come to town
void countTap(Figure who);
void countDrivenOff(int hindrance);  // by its kind
