/*
 * Shows one face at a time: the board of check boxes, or the button that unfolds it. show() swaps
 * faces at once, while slideTo() lets the old one leave before the new one enters. Touches are
 * reported through onFold and onTick and change no tick here, so the owner has to show the panel
 * again for the boxes to follow.
 */
#include "catalogue/CategoryPanel.h"

#include "catalogue/CategoryTicks.h"
#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "engine/scene/Stage.h"
#include "engine/sprite/Sprite.h"
#include "kit/Dialogs.h"
#include "missions/NewMarks.h"
#include "services/Game.h"

using namespace engine;

namespace {

struct CategoryPictures {
    const char* stem;
    // Not simply the category plus one: in the last row category 4 takes picture 6 and category 5
    // takes picture 5. Short rows end in zeros, which ticks.count() keeps out of reach, so both
    // tables must agree.
    std::array<int, 7> numbers;  // by category
};

// From ground on.
constexpr CategoryPictures categoryPictures[] = {{"btn_ground_sub_%02d", {1, 2, 3, 4, 5}},
                                                 {"btn_nature_sub_%02d", {1, 2, 3}},
                                                 {"btn_public_sub_%02d", {1, 2, 3, 4, 5, 6, 7}},
                                                 {"btn_object_sub_%02d", {1, 2, 3, 4, 6, 5}}};

Vec2 offScreen(const Node& face) { return {-Game::SCREEN_CENTER.x - face.size().w, face.position.y}; }

}  // namespace

void CategoryPanel::show(const CategoryTicks& ticks, bool unfolded) {
    clear();
    addFace(ticks, unfolded);
}

void CategoryPanel::slideTo(const CategoryTicks& ticks, bool unfolded) {
    // Runs before addFace(), or the new face would be sent out as well.
    for (const Ref<Node>& old : children()) old->run(sequence(moveTo(slideSeconds, offScreen(*old)), removeSelf()));
    Node* face = addFace(ticks, unfolded);
    // Keeps the resting place and puts the face outside at once, so that it isn't seen during the
    // wait.
    const Vec2 place = std::exchange(face->position, offScreen(*face));
    face->run(sequence(wait(slideSeconds), moveTo(slideSeconds, place)));
}

Node* CategoryPanel::addFace(const CategoryTicks& ticks, bool unfolded) {
    Node* face = unfolded ? add(makeBoxes(ticks)) : add(makeOnOffButton(inLanguage("btn_subcategory"), onFold));
    face->position = {Stage::get().view.safeArea.x + face->middle().x - Game::SCREEN_CENTER.x, unfolded ? -18 : 190};
    return face;
}

Ref<Node> CategoryPanel::makeBoxes(const CategoryTicks& ticks) {
    const Ref<Node> board = makeButton("submenu_frame.png", nullptr);  // keeps touches from the list
    const Size size = board->size();
    SmartButton* back = board->add(makeWayOut("btn_back.png", onFold), 10);
    back->position = back->middle() + Vec2{10, size.h - 20};

    const auto tickAll = [this] { onTick(CategoryTicks::all); };
    board->add(makeButton(inLanguage("all.png"), tickAll), {size.w / 2, size.h - 50}, 5);
    SmartButton* box = board->add(makeButton("btn_checkbox.png", tickAll), {40, size.h - 50}, 5);
    if (ticks.areAllTicked()) box->add(Sprite::frame("btn_check.png"), box->middle());

    for (int category = 0; category < ticks.count(); ++category) addCategory(*board, ticks, category);
    return board;
}

void CategoryPanel::addCategory(Node& board, const CategoryTicks& ticks, int category) {
    const CategoryPictures& looks = categoryPictures[ticks.tab() - BuildType::ground];
    const bool ticked = ticks.isTicked(category);
    SmartButton* button = board.add(makeButton("", [this, category] { onTick(category); }), 5);
    showOnOff(*button, inLanguage(fillIn(looks.stem, looks.numbers[category])), ticked);
    const Size size = button->size();
    // Counted down from the board's top: buttons 60 high have their middles 100, 170 and 240 below
    // it.
    button->position = {board.middle().x - 10, board.size().h - 100 - (size.h + 10) * category};

    // What is new in a ticked category is in the list now, so its mark shows for the last time.
    if (addNewSub(ticks.tab(), category, ticked ? 0 : -1)) addAttentionMark(*button, {size.w + 8, size.h / 2});
}
