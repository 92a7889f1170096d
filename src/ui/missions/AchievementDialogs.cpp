#include "ui/missions/AchievementDialogs.h"

#include "engine/widget/ScrollView.h"
#include "foundation/LocaleManager.h"
#include "ui/missions/AchievementList.h"
#include "ui/missions/MissionPieces.h"

using namespace engine;

namespace {

constexpr int limitedTimeMissions[] = {3, 4, 31, 32, 33, 54, 55, 56, 57};
constexpr float hintHeight = 40;

void addHint(ScrollView& list, int id, float y) {
    const bool limited = isIn(id, limitedTimeMissions);
    const float width = list.size().w - (limited ? 170 : 75);
    addFromLeft(list, Sprite::frame("hint_list_icon.png"), {20, y});
    addTextBlock(list, LocalizedString("HIDE_ACH_HINTS", {id}), 21, {55, y - 19, width, 38});
    if (limited) addFromLeft(list, wordPicture("hint_limited_time.png"), {65 + width, y});
}

}  // namespace

void ClaimAllPrompt::init(std::function<void()> claimAll) {
    addBackdrop();
    Sprite* panel = addPanel(LocalizedString("ACH_EXTRA_TEXT", {1}));
    addCloseButton(*panel, [this] { close(); });
    const auto agree = [this, claimAll] {
        if (dismiss()) claimAll();
    };
    const Vec2 at{panel->size().w - 20, panel->middle().y - 10};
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
    const float height = std::max(view.h, ids.size() * hintHeight + 25);
    list->setContentSize({view.w, height});
    for (size_t row = 0; row < ids.size(); ++row) addHint(*list, ids[row], height - 25 - row * hintHeight);
}
