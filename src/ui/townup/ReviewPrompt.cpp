/*
 * Builds a panel with a close button and a review button that both end in reviewBtnCallback(),
 * which closes the dialog whatever the answer. The squirrels come from a table, and each runs two
 * endless actions side by side, one for its pictures and one for its hops.
 */
#include "ui/townup/ReviewPrompt.h"

#include "engine/action/Actions.h"
#include "foundation/Chance.h"
#include "foundation/LocaleManager.h"
#include "services/Game.h"
#include "town/GameLanguage.h"

using namespace engine;

namespace {

struct Squirrel {
    float share;  // of the frame's width
    Vec2 offset;  // of its feet from there, on the frame's upper edge
    bool startsOutward;
    double leastPause;
    float heights[3];  // of the outward hop: its two control points and its end
};

constexpr Squirrel squirrels[] = {
    {0, {50, -20}, false, 0, {17, 10, 0}},
    {0.5f, {-10, -8}, true, 0.2, {17, 10, 0}},
    {1, {-100, -8}, true, 0.2, {10, -12, -18}},
};

void addSquirrel(Node& panel, const Squirrel& row) {
    // On a frame 600 wide and 300 high, the middle squirrel starts at 290, 292.
    const Vec2 start = Vec2{panel.size().w * row.share, panel.size().h} + row.offset;
    Sprite* squirrel = panel.add(Sprite::frame("front_020_01.png"), start, 5);
    squirrel->anchor = {0.5f, 0};
    squirrel->run(forever(frames({"front_020_01.png", "front_020_02.png", "front_020_03.png"}, 0.2)));

    const auto hop = [&](bool outward, Vec2 first, Vec2 second, Vec2 end) {
        // Drawn once per hop while the action is built, so the same pauses return in every round.
        const double pause = row.leastPause + fraction();
        return sequence(mirror(outward), bezierTo(1, start + first, start + second, start + end), wait(pause));
    };
    const Action out = hop(true, {7, row.heights[0]}, {31.5f, row.heights[1]}, {35, row.heights[2]});
    // Ends at the start point itself, so the endless rounds do not drift.
    const Action back = hop(false, {31.5f, 17}, {7, 10}, {});
    squirrel->run(forever(row.startsOutward ? sequence(out, back) : sequence(back, out)));
}

}  // namespace

void ReviewPrompt::init() {
    addBackdrop(0);
    Sprite& panel = *addPanel(LocalizedString("REVIEW_TEXT", {0}));
    addCloseButton(panel, [this] { reviewBtnCallback(false); });
    panel.add(makeText(LocalizedString("REVIEW_TEXT", {1}), 23), panel.middle() + Vec2{0, 10}, 5)
        ->setLineSpacing(getLanguageLineSpace());
    SmartButton* review = panel.add(makeButton(inLanguage("btn_review.png"), [this] { reviewBtnCallback(true); }));
    // Its lower edge stands 15 above the panel's.
    review->position = {panel.middle().x, review->middle().y + 15};
    for (const Squirrel& row : squirrels) addSquirrel(panel, row);
}

void ReviewPrompt::reviewBtnCallback(bool agreed) {
    if (agreed) Game::get().review();
    dismiss();
}
