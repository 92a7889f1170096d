/*
 * Builds two dialogs for the achievements menu: a prompt that passes on a consent to claim
 * everything, and a scrolling list of hints. The hints are stacked downwards from 0 by addHint,
 * each row telling where the next begins, and the finished stack is then lifted into the scroll
 * view.
 */
#include "ui/missions/AchievementDialogs.h"

#include "engine/widget/ScrollView.h"
#include "foundation/LocaleManager.h"
#include "ui/missions/AchievementList.h"
#include "ui/missions/MissionPieces.h"

using namespace engine;

namespace {

// Ids whose hint carries the limited-time picture and so gets less room for its words.
constexpr int limitedTimeMissions[] = {3, 4, 31, 32, 33, 54, 55, 56, 57};
constexpr float listMargin = 5, rowMargins = 16;

// A row of one line or two. Answers where the next one begins.
float addHint(Node& rows, int id, float top, float width) {
    const bool limited = isIn(id, limitedTimeMissions);
    // At a width of 600 a limited hint has 430 for its words, from 55 to 485, and the picture
    // starts at 495.
    const float room = width - (limited ? 170 : 75);
    SmartText* words = addTextBlock(rows, LocalizedString("HIDE_ACH_HINTS", {id}), 20, {55, 0, room, 50});
    // The height is known only once the words are broken into lines, so they are placed
    // afterwards. Two lines of 24 make 64: from a top of -5 the centre is at -37 and the next row
    // begins at -69.
    const float height = rowMargins + float(words->lineCount()) * words->lineHeight(), y = top - height / 2;
    words->position.y = y;
    addFromLeft(rows, Sprite::frame("hint_list_icon.png"), {20, y});
    if (limited) addFromLeft(rows, wordPicture("hint_limited_time.png"), {65 + room, y});
    return top - height;
}

}  // namespace

void ClaimAllPrompt::init(std::function<void()> claimAll) {
    addBackdrop();
    Sprite* panel = addPanel(LocalizedString("ACH_EXTRA_TEXT", {1}));
    addCloseButton(*panel, [this] { close(); });
    const auto agree = [this, claimAll] {
        // The claim depends on dismiss accepting, so a tap that it refuses claims nothing.
        if (dismiss()) claimAll();
    };
    const Vec2 at{panel->size().w - 20, panel->middle().y - 10};
    // The button goes in before the text, whose width runs from 30 to 10 short of the button's
    // left edge.
    const Node* button = addFromRight(*panel, makeOnOffButton(inLanguage("btn_receive_in_bulk"), agree), at);
    addTextBlock(*panel, LocalizedString("ACH_EXTRA_TEXT", {2}), 21, {30, at.y - 50, button->bounds().x - 40, 100});
}

void HintsDialog::init() {
    addBackdrop();
    Sprite* frame = add(Sprite::frame("frame_special.png"), frameZ);
    addTitle(*frame, LocalizedString("ACH_EXTRA_TEXT", {0}));
    addCloseButton(*frame, [this] { close(); })->setZ(5);

    const Size view{frame->size().w - 20, frame->size().h - 70};
    ScrollView* list = frame->add(make<ScrollView>(view, Axis::vertical), {10, 10});
    list->anchor = {};
    const std::vector<int> ids = undiscoveredMissions();
    if (ids.empty()) addEmptyNote(*frame, true);
    Node* rows = list->add(make<Node>());
    float bottom = -listMargin;
    for (const int id : ids) bottom = addHint(*rows, id, bottom, view.w);
    // The rows lie below 0, so their node is raised by the height of the content. With a view of
    // 400, a bottom of -600 gives 605; a bottom of -200 gives 400, which keeps a short list at the
    // top of the view.
    rows->position.y = std::max(view.h, listMargin - bottom);
    list->setContentSize({view.w, rows->position.y});
}
