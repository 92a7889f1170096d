#pragma once

#include "sprites/Part.h"

// Motions that are more than a loop. Each plays the frames that its row names, so day and night rows share them.

// Nature.
engine::Action blowingDandelion(const Reel& play);
engine::Action swayingFoxtail(const Reel& play);
engine::Action pouncingCat(const Reel& play);
engine::Action nibblingCat(const Reel& play);
engine::Action rollingAcorn(const Reel& play);
engine::Action treeLights(const Reel& play);
engine::Action treeSparkle(const Reel& play);  // as long as the lights, so that they stay in step

// Property.
engine::Action tippingBamboo(const Reel& play);
engine::Action hauntedWell(const Reel& play);
engine::Action swingingBell(const Reel& play);
engine::Action stirringPuddle(const Reel& play);
engine::Action creakingSignboard(const Reel& play);
engine::Action rattlingSignboard(const Reel& play);
engine::Action glaringEye(const Reel& play);
engine::Action fountainShow(const Reel& play);
engine::Action fountainLightShow(const Reel& play);
engine::Action illuminatedTree(const Reel& play);
engine::Action toiletGhost(const Reel& play);
engine::Action toiletHand(const Reel& play);

// Objects.
engine::Action statueGlint(const Reel& play);
engine::Action statueBeam(const Reel& play);
engine::Action glitteringStatue(const Reel& play);
engine::Action rustlingBamboo(const Reel& play);
engine::Action chatteringSkull(const Reel& play);
engine::Action wakingMummy(const Reel& play);
engine::Action openingTomb(const Reel& play);
engine::Action fallingSnow(const Reel& play);
engine::Action emptySwing(const Reel& play);
engine::Action spinningRoulette(const Reel& play);
engine::Action springingJack(const Reel& play);
engine::Action firingCannon(const Reel& play);
engine::Action hauntedMirror(const Reel& play);
engine::Action peepingBird(const Reel& play);

inline constexpr Loop rattlingCoffin{{1, 2, 1, 3, 1, 2, 1, 4, 1}, 0.3, {7}};
inline constexpr Loop swinging{{2, 1, 3, 1}, 0.3};

// Parts that more than one row has.
inline constexpr Part snowInDome{
    .frame = "mat_snowdome_ef_0{i}.png", .loop = scripted(fallingSnow), .at = standingInMiddle(125)};
inline constexpr Part birdInHouse{"mat_bird_house_ef_0{i}.png", scripted(peepingBird), Night::dark, Flip::never,
                                  standingInMiddle(0)};
inline constexpr Place bonfireSmoke{{0.5, 0}, {20, 65}, {0.5, 0}, Flip::unturned};

engine::Action waitBetween(int least, int most);  // whole seconds
engine::Action sound(std::string key);            // a dark copy that runs it keeps quiet
