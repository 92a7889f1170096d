// How materials are laid, and what the family says to two special items.

#include "catalogue/MenuLayer.h"
#include "kit/Dialogs.h"
#include "kit/Guide.h"
#include "kit/Tutorial.h"
#include "map/AreaMap.h"
#include "map/ChoiceButtons.h"
#include "map/MainLayer.h"
#include "map/tutorials/Pointers.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr int usagiTutorial = 14, tofuTutorial = 17;
constexpr Item rabbitGoddess{BuildType::object, 101}, catHouse{BuildType::facility, 8};

// All buttons are dark but the one that is pointed at, if any.
void showPlacingPage(Node& overlay, AreaMap& map, ChoiceButtons& buttons, std::string_view instruction,
                     std::optional<Choice> pointed) {
    veilMap(map, 0);
    addInstruction(overlay, instruction);
    for (Choice choice : {Choice::decide, Choice::cancel, Choice::rotate})
        choice == pointed ? pointAt(overlay, buttons.button(choice)) : shade(buttons.button(choice));
}

}  // namespace

void MainLayer::materialTutor() {
    const auto buy = [this](Node&) { menuLayer_->showTutorFinger(); };
    const auto showTile = [this](Node& overlay) {
        showPlacingPage(overlay, *map_, *choiceButtons_, "tx_townmaterial_01.png", {});
        Sprite* finger = addFinger(overlay, Finger::left, map_->tileToPos(choiceTile_), {});
        finger->position += Vec2{35, 10 - finger->middle().y};
        bob(*finger, {0, -35});
    };
    const auto press = [this](Choice choice, std::string_view instruction) -> TutorialPage {
        return {.extra =
                    [=, this](Node& overlay) { showPlacingPage(overlay, *map_, *choiceButtons_, instruction, choice); },
                .until = {choice == Choice::decide ? Cue::itemPlaced : Cue::buildModeLeft}};
    };

    Tutorial::get().step({.id = TutorialId::materials,
                          .textKey = "TUTORIAL_MATERIAL",
                          .pages = {{.guide = "father_01.png", .text = 0, .dim = true},
                                    {.guide = "father_01.png", .text = 1, .dim = true},
                                    {.guide = "father_05.png", .text = 2, .dim = true},
                                    {.extra = buy, .until = {Cue::buildModeEntered}},
                                    {.extra = showTile},
                                    press(Choice::decide, "tx_townmaterial_02.png"),
                                    press(Choice::decide, "tx_townmaterial_03.png"),
                                    press(Choice::decide, "tx_townmaterial_04.png"),
                                    press(Choice::cancel, "tx_townmaterial_05.png"),
                                    {.guide = "father_05.png", .text = 3, .dim = true},
                                    {.guide = "father_05.png", .text = 4, .dim = true},
                                    {.guide = "father_05.png", .cat = "cat_tx_01.png", .dim = true}}},
                         *parent());
}

void MainLayer::explainIfSpecial(Item placed) {
    const GameManager& game = GameManager::get();
    if (game.currentTutorial != TutorialId::none) return;
    if (placed == rabbitGoddess && !game.getTutor(usagiTutorial)) showUsagiTutor();
    if (placed == catHouse && !game.getTutor(tofuTutorial)) showTofuTutor();
}

void MainLayer::showUsagiTutor() {
    Tutorial::get().step({.id = usagiTutorial,
                          .textKey = "TUTORIAL_USAGI",
                          .pages = {{.guide = "tutorial_father_03.png", .text = 0},
                                    {.guide = "mother_03.png", .text = 1},
                                    {.guide = "father_04.png", .text = 2},
                                    {.guide = "father_04.png", .cat = "cat_tx_06.png"},
                                    {.guide = "mother_02.png", .text = 4},
                                    {.guide = "mother_03.png", .text = 5},
                                    {.guide = "tutorial_father_03.png", .text = 6},
                                    {.guide = "tutorial_father_03.png", .cat = "cat_tx_06.png"}}},
                         *parent());
}

void MainLayer::showTofuTutor() {
    Tutorial::get().step({.id = tofuTutorial,
                          .textKey = "TUTORIAL_TOFU",
                          .pages = {{.guide = "father_04.png", .text = 0},
                                    {.guide = "mother_03.png", .text = 1},
                                    {.guide = "father_05.png", .text = 2},
                                    {.guide = "father_05.png", .cat = "cat_tx_04.png"}}},
                         *parent());
}
