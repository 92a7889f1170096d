/*
 * Plays a scene once on an item of the map: a figure crosses the obstacle course, or the bell
 * tower is rung by day. An index past the pile or a negative scene ends the call with the sprite
 * untouched. Each scene strips the sprite before it builds its own parts, so that still and moving
 * ones do not overlap.
 */
#include "sprites/animations/SpecialScenes.h"

#include "engine/action/Actions.h"
#include "sprites/animations/Scripts.h"
#include "town/BuildsByIndex.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"

using namespace engine;
using namespace items;

namespace {

constexpr std::string_view runners[] = {"action_3_102_0{i}.png", "action_3_103_0{i}.png", "action_10_005_0{i}.png",
                                        "action_12_007_0{i}.png"};

void runTheCourse(Sprite& field, const Look& look, std::string_view frames) {
    strip(field);
    complete(field, look, {dusk, cover("mat_athletic_01_front.png", Night::dark, 5)});
    // The wait matches the moves below: 0.8 + 0.6 + 0.2 is 1.6, when the last move starts. Three
    // frames of 0.3 end at 2.5, before the figure is removed at 2.8.
    const Action landing = sequence(wait(1.6), framesOf(look, frames, {2, 3, 4}, 0.3));
    Sprite* runner = addPart(field, look, figure(frames, point(560, 380)), landing);
    if (!runner) return;
    const auto to = [&](double seconds, Vec2 spot) { return moveTo(seconds, spot * look.unit); };
    runner->run(sequence(to(0.8, {400, 280}), to(0.6, {210, 220}), wait(0.2), to(0.3, {210, 170})));
    runner->run(sequence(wait(2.8), removeSelf()));
}

void ringTheBell(Sprite& tower, const Look& look) {
    strip(tower);
    tower.setFrame("mat_belltower_02.png");
    const Action pull = frames({"action_1_100_03.png", "mat_belltower_03.png"}, 0.5);
    // Three rounds of a one-second wait and two half-second frames take 6 seconds, so the part
    // that appears at 6.5 comes after the last pull.
    addPart(tower, look, {"mat_belltower_03.png"}, repeat(3, sequence(wait(1), sound("BELLTOWER_SEF"), pull)));
    addPart(tower, look, {"mat_belltower_04.png"}, sequence(hide(), wait(6.5), show()));
    addPart(tower, look, {"mat_belltower_01.png"});
}

}  // namespace

void setBuildSpriteWithSpAnimation(Sprite* sprite, int index) {
    GameManager& game = GameManager::get();
    if (index >= game.getBuildPileSize()) return;
    const int scene = getBuildAni(index, false);
    if (scene < 0) return;
    const Look look = Look::of(game.buildAt(index).getItem(), getBuildTurn(index));
    if (look.item == obstacleCourse) runTheCourse(*sprite, look, runners[scene]);
    if (look.item == templeBellTower && !look.night) ringTheBell(*sprite, look);
}
