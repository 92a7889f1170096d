// Animals in the grass, the hot spring and other hiding places.
#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "sprites/animations/Scripts.h"
#include "sprites/guests/GuestBook.h"
#include "sprites/guests/Guests.h"
#include "town/FigureNames.h"
#include "town/tables/FigureTables.h"

using namespace engine;
using namespace figures;
using enum Night;

// Each place makes its own draw, so the two animals may be of one kind or of both.
void addAnimalPair(Sprite& bush, const Look& look) {
    for (const Place& at : {standing(130, 120), standing(230, 90)}) {
        const Figure animal = oneOf(std::array{hydrangeaSnail, greenTreeFrog});
        // The name is filled in two steps: %s takes the animal's number here, while {i} stays open
        // for the two-frame loop of the part.
        const std::string frames = fillIn("animal_front_%s_0{i}.png", frameNumberOf(animal));
        // introduce gets the finished sprite together with the figure whose number went into the
        // picture. A second draw here could name a different animal from the one on show.
        introduce(addPart(bush, look, figure(frames, at, {upTo(2), 1})), animal);
    }
}

// Each of the seven pictures is a part with its own chance of 60, so the spring may hold no
// monkey, a few or the whole troop. The number is filled in at once because these parts have an
// empty loop.
void addMonkeys(Sprite& spring, const Look& look) {
    for (int monkey : upTo(7))
        addPart(spring, look, byChance(60, {fillIn("mat_monky_0%d.png", monkey), {}, dark, Flip::turned}));
}

// A cat teases whoever comes by with a stalk.
void addFoxtailGame(Sprite& grass, const Look& look) {
    // Drawn outside the loops, so the same cat comes back round after round.
    const Figure playmate = oneOf(std::array{brownTabbyCat, silverVineBlackCat, sleepyWhiteCat, tuxedoFishingCat,
                                             towerClimbingCat, clayPipeGrayCat, bandagedOrangeCat, spottedRibbonCat});
    const Reel play{look, "mat_setaria_cat_a_0{i}.png"};
    // Both loops below open with this action, so a change to the wait reaches the stalk and the
    // cat alike.
    const Action entrance = sequence(hide(), waitBetween(2, 4), show());
    // Two runs of five frames and one of four make 14 frames, at 0.4 seconds each 5.6 seconds.
    // With the last wait of 0.4, a round takes 6 seconds after the entrance.
    addPart(grass, look, cover(play.pattern, dark, 5),
            forever(sequence(entrance, repeat(2, play({1, 2, 1, 2, 1}, 0.4)), play({3, 3, 3, 1}, 0.4), wait(0.4))));
    // The brown tabby's file name starts with "front_", the other cats' with "animal_front_".
    const std::string frame =
        fillIn("%sfront_%s_01.png", playmate == brownTabbyCat ? "" : "animal_", frameNumberOf(playmate));
    // The 5.6 seconds are the length of the stalk's 14 frames. Whoever changes those frames or
    // their pace must change this wait too, or the cat leaves too early or too late.
    addPart(grass, look, shining(figure(frame, standingInMiddle(85))),
            forever(sequence(entrance, wait(5.6), hide(), wait(0.4))));
}

void addFlowerBedCat(Sprite& bed, const Look& look) {
    // One draw settles the sheet, the opening and the closing together. They must agree, because
    // the first sheet is played up to frame 4 and the second only up to frame 3.
    const bool first = happens(50);
    const Reel play{look, first ? "mat_flower_bed_ef_cat_01_0{i}.png" : "mat_flower_bed_ef_cat_02_0{i}.png"};
    const Action opening = first ? repeat(diceRuns(2, 4), play({1, 2}, 0.5)) : repeat(diceRuns(2, 6), play({1}, 0.5));
    // The first cat ends with four frames, 2 seconds in all. The second passes through frame 2 on
    // its way to frame 3 and back, so that it does not jump between 1 and 3.
    const Action closing = first ? play({3, 4, 3, 4}, 0.5)
                                 : sequence(play({2}, 0.5), repeat(diceRuns(4, 8), play({3}, 0.5)), play({2}, 0.5));
    addPart(bed, look, cover(play.pattern, dark), forever(sequence(opening, closing)));
}

// The second cat only stirs when the first is there.
void addPipeCats(Sprite& pipes, const Look& look) {
    const Reel first{look, "mat_dokan_cat_1_0{i}_{f}.png"}, second{look, "mat_dokan_cat_2_0{i}_{f}.png"};
    // Drawn here and not with byChance, because the answer is needed again for the second cat.
    const bool hasFirst = happens(50);
    if (hasFirst) {
        const Action pause = waitBetween(2, 6);
        addPart(pipes, look, cover(first.pattern, dark),
                forever(sequence(pause, repeat(diceBetween(2, 5), first({1, 2}, 0.5)))));
    }
    // Nine frames of half a second, 4.5 seconds in all, that end on frame 1, the picture held
    // during the next wait.
    const Action answer = forever(sequence(waitBetween(3, 7), second({2, 3, 2, 3, 2, 3, 2, 3, 1}, 0.5)));
    // Whether the second cat is there does not depend on the first. Without the first it gets an
    // empty action and sits still.
    addPart(pipes, look, byChance(50, cover(second.pattern, dark)), hasFirst ? answer : Action());
    addPart(pipes, look, byChance(50, cover("mat_dokan_cat_3_{f}.png", dark)));
}

// Each cat has its own chance, so there may be none, one or both. The tent's night row names this
// as a routine, since lighting the tent clears away the parts it had.
void addTentCats(Sprite& tent, const Look& look) {
    addParts(tent, look,
             {{.frame = "mat_tipi_tent_cat_01.png", .at = point(200, 80), .chance = 50},
              {.frame = "mat_tipi_tent_cat_02.png", .at = point(150, 130), .chance = 50}});
}
