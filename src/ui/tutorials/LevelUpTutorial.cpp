// After the first shop: its levels, the zoom, and the town's rank.

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "engine/sprite/Clip.h"
#include "engine/sprite/Shapes.h"
#include "foundation/LocaleManager.h"
#include "kit/Celebration.h"
#include "map/MainLayer.h"
#include "services/Game.h"
#include "town/GameLanguage.h"
#include "town/Ids.h"
#include "town/ItemNames.h"
#include "town/ShopExtras.h"
#include "town/ShopLevels.h"
#include "ui/UILayer.h"
#include "ui/header/Header.h"
#include "ui/tutorials/Pages.h"
#include "ui/tutorials/Scripts.h"

using namespace engine;
using namespace items;

namespace {

// The shop must reach level 5, which goes with Cue::shopPassedLevelFour on the third page.
// `pageAfterLevelling` counts from one, so 4 is the page with text 3, right after that wait.
constexpr int levelToReach = 5, pageAfterLevelling = 4, designCount = 3;

void leaveSilhouette(Sprite& picture) {
    const Color flat = getLabelColor();
    // A second sprite of the same picture serves as the stencil: the flat rectangle added below is
    // as large as the whole picture but shows only within its shape.
    const Ref<Sprite> outline = make<Sprite>(picture.picture());
    outline->position = picture.middle();
    picture.color = flat;  // at the edges, which the outline cuts sharply
    picture.add(make<Clip>(outline, 0.5f))->add(Shapes::rectangle({{}, picture.size()}, flat));
}

// The first shop's looks; those still to come as silhouettes.
class ShopStages : public Dialog {
public:
    void init() {
        Sprite* panel = addPanel(LocalizedString("SHOP_LVUP"));
        for (int stage = 1; stage <= designCount; ++stage) {
            // Each stage has a sheet of its own, which has to be leased before the shop's frame is
            // asked for.
            lease(fillIn("plist/1_shop/common_shop/%scommon_shop_1_lv%d.plist", getGraphicFile(), stage));
            // The middle stage stands in the centre: stages 1, 2 and 3 are shifted by -165, 0 and
            // 165.
            const Vec2 at = panel->middle() + Vec2{165 * (stage - 2), -35};
            Sprite* shop = addMapPicture(*panel, Sprite::frame(fillIn("shop_01_r_lv%d.png", stage)),
                                         {.at = at, .most = {125, 170}});
            if (stage > 1) leaveSilhouette(*shop);
            // About half a step further on, so between two stages; the last stage has no arrow
            // after it.
            if (stage < designCount) panel->add(Sprite::frame("arrow_o.png"), at + Vec2{82, -2});
            panel->add(Sprite::frame(fillIn("star%d.png", stage)), {at.x, panel->size().h - 65}, 20);
        }
    }
};

void showStages(Node& overlay) { Dialog::showOver<ShopStages>(overlay, {Game::SCREEN_CENTER.x, 425}, 20); }

void askForZoom(UILayer& hud, Node& overlay) {
    // Begins the wait for the pinch. followTutorial looks for state 2, sets it back to 0 and
    // reports Cue::zoomed, which ends this page.
    hud.mainLayer->pinchTutorState = 1;
    overlay.add(Sprite::frame("finger_shrinking.png"), Game::SCREEN_CENTER, 5)
        ->run(forever(frames({"finger_shrinking.png", "finger_expansion.png"}, 0.3)));
    overlay.add(Sprite::frame(inLanguage("tx_scaling.png")), {Game::SCREEN_CENTER.x, 140}, 5);
}

// The status page slides up until its goals clear the father's frame.
void raiseGoals(UILayer& hud) {
    // With the screen's centre at 400 the page rises by 90. From 490 upwards the difference is
    // zero or less and max leaves the page where it is, so it never slides down.
    constexpr float clearHeight = 490;  // of the page's middle
    if (Dialog* status = hud.dialogs.shown(Container::status))
        status->run(moveBy(0.3, {0, std::max(0.f, clearHeight - Game::SCREEN_CENTER.y)}));
}

// A town without the shop has nothing to raise.
int skipWhatIsDone(const UILayer& hud, int page) {
    // A page already past the levelling stays: page 1 becomes 4, page 9 remains 9.
    if (getShopLv(ramenShop.number) >= levelToReach || getShopNum(ramenShop.number) == 0)
        return std::max(page, pageAfterLevelling);
    // Page 1 is the one that opens the fan; if the fan is open, page 2 with its button comes at
    // once.
    return page == 1 && isFanOpen(hud) ? 2 : page;
}

}  // namespace

TutorialScript nextTutor(UILayer& hud) {
    return {
        .id = TutorialId::levelUp,
        .textKey = "TUTORIAL_LVUP",
        .pages =
            {
                openTheFan(hud),
                pressInFan(hud, FooterButton::levelUp, Cue::levelUpButtonPressed),
                {.until = {Cue::shopPassedLevelFour}},
                {.guide = fatherExplains,
                 .text = 3,
                 .dim = true,
                 .extra = [&hud](Node&) { hud.closeBtnCallback(Container::lvup); }},
                {.guide = fatherLaughs, .text = 4, .dim = true},
                {.guide = fatherLaughs, .text = 5, .dim = true},
                {.guide = fatherExplains, .text = 6, .dim = true, .extra = showStages},
                {.guide = fatherExplains, .text = 7, .dim = true},
                {.extra = [&hud](Node& overlay) { askForZoom(hud, overlay); }, .until = {Cue::zoomed}},
                {.guide = father, .text = 8},
                {.dim = true,
                 .extra = [&hud](Node& overlay) { pointAt(overlay, *hud.header->playerPortrait, Finger::left); },
                 .until = {Cue::statusOpened}},
                {.guide = father, .text = 9},
                {.guide = father, .text = 10, .extra = [&hud](Node&) { raiseGoals(hud); }},
                {.guide = father, .text = 11},
            },
        .correct = [&hud](int page) { return skipWhatIsDone(hud, page); },
        .ended =
            [&hud] {
                // The status page was opened on the page that waited for Cue::statusOpened, so it
                // is closed before the gift is shown.
                hud.closeBtnCallback(Container::status);
                hud.showLimitGift(0);
            },
    };
}
