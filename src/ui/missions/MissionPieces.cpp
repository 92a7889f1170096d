/*
 * Builds the parts that the mission menus share: rows, check boxes, reward figures, the large
 * frame with its close button, and the tabs on its upper edge. The functions keep no state; a
 * click goes to the callback that was passed in.
 */
#include "ui/missions/MissionPieces.h"

#include <ranges>

#include "services/AudioManager.h"

using namespace engine;

// Places the last node first and works leftwards. With widths 60 and 40 and a right edge of 500,
// the second ends at 500, the first at 457, and the answer is 394, a gap included, so another row
// can follow on directly.
Vec2 addRow(Node& parent, Vec2 right, std::initializer_list<Ref<Node>> nodes) {
    constexpr float gap = 3;
    for (const Ref<Node>& node : std::views::reverse(nodes))
        right.x -= addFromRight(parent, node, right, 6)->size().w + gap;
    return right;
}

Ref<Node> makeCheckBox(bool ticked, std::function<void()> onClick) {
    constexpr const char *off = "btn_checkbox.png", *on = "btn_checkbox_on.png";
    const Ref<SmartButton> box = makeButton("", std::move(onClick));
    // The second picture is that of the opposite state. The box doesn't flip itself; its owner
    // builds a new one.
    box->setPictures(ticked ? on : off, ticked ? off : on);
    if (ticked) box->add(Sprite::frame("btn_check.png"), box->middle());
    return box;
}

void addRewardFigure(Node& button, int amount, const NumberStrip& strip) {
    button.add(strip.make(std::to_string(amount)), {button.size().w - 50, 35})->anchor = {0.5f, 0.5f};
}

Sprite* addMenuFrame(Node& parent, std::function<void()> onClose) {
    constexpr const char* picture = "frame_achievement.png";
    constexpr Vec2 belowTabs{0, -10};
    Sprite* frame = parent.add(Sprite::frame(picture), belowTabs);
    keepTaps(*frame);
    frame->add(makeWayOut("btn_close.png", std::move(onClose)), {frame->size().w + 10, frame->size().h - 10}, 10);
    return frame;
}

Node* addMenuTab(Node& frame, int place, std::string_view label, bool chosen, std::function<void()> onClick) {
    const Ref<SmartButton> tab = makeWindowTab(label, chosen, std::move(onClick));
    // The chosen tab sits 6 points lower than the others.
    return addFromLeft(frame, tab, {20 + place * (tab->size().w + 5), frame.size().h + (chosen ? 12 : 18)});
}

void addEmptyNote(Node& frame, bool allDone) {
    frame.add(wordPicture(allDone ? "tx_all_done.png" : "tx_nothing_here.png"), frame.middle());
}

void playClaimSound() { AudioManager::get().playSfx("RECEIVED_SEF"); }
