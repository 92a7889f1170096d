// The first 50 gold: the way to the products, and a draw on the house.

#include "missions/Draws.h"
#include "town/GameManager.h"
#include "ui/UILayer.h"
#include "ui/header/Header.h"
#include "ui/tutorials/Pages.h"
#include "ui/tutorials/Scripts.h"

using namespace engine;

namespace {

// Counted from one in the list of goldTutor: the second page opens the fan, the eighth waits for
// the draw. Adding a page before them means raising these numbers.
constexpr int fanPage = 2, drawPage = 8, flyingPieces = 10;
constexpr Vec2 fathersHands{220, 160};

// The counter is lifted above the veil for as long as the page stands.
void pointAtGold(UILayer& hud, Node& overlay) {
    Node& counter = *hud.header->money;
    Tutorial::get().moveOverlay(*hud.header, Tutorial::overlayZ);
    // Notes the counter's own z before the next line raises it; in the other order the page's end
    // would put back the raised value.
    Tutorial::get().atPageEnd([&counter, z = counter.z()] { counter.setZ(z); });
    counter.setZ(Tutorial::overlayZ + 1);
    addFinger(overlay, Finger::right, counter.position + Vec2{counter.middle().x - 100, -60}, downAndBack);
}

void treat(UILayer& hud) {
    // The ten pieces are only for show; the sum comes from addGold.
    hud.addGoldAnimation(fathersHands, flyingPieces);
    GameManager::get().addGold(drawPrice);
}

int skipWhatIsDone(const UILayer& hud, int page) {
    // An open fan turns page 2 into 3. When canGacha() is false, page 8 becomes 9, so that nobody
    // waits for the end of a draw.
    const bool done = page == fanPage ? isFanOpen(hud) : page == drawPage && !canGacha();
    return done ? page + 1 : page;
}

}  // namespace

// The shop panel points at its own buttons.
TutorialScript goldTutor(UILayer& hud) {
    // The panel is looked up when the page begins, because the script is already built for the
    // first page, before the level-up button is pressed.
    const auto intoPanel = [&hud](Node&) { Tutorial::get().moveOverlay(hud.dialogs[Container::lvup], 25); };
    return {
        .id = TutorialId::gold,
        .textKey = "TUTORIAL_GOLD",
        .pages =
            {
                {.guide = fatherWonders,
                 .text = 0,
                 .dim = true,
                 .extra = [&hud](Node& overlay) { pointAtGold(hud, overlay); }},
                openTheFan(hud),
                pressInFan(hud, FooterButton::levelUp, Cue::levelUpButtonPressed),
                {.dim = true, .extra = intoPanel, .until = {Cue::goodsTabOpened}},
                {.guide = fatherExplains, .text = 1, .dim = true},
                {.guide = fatherExplains, .text = 2, .dim = true, .extra = [&hud](Node&) { treat(hud); }},
                {.guide = fatherExplains, .cat = "cat_tx_06.png", .dim = true},
                {.dim = true, .extra = intoPanel, .until = {Cue::drawEnded}},
                {.guide = fatherExplains, .text = 4, .dim = true},
            },
        .correct = [&hud](int page) { return skipWhatIsDone(hud, page); },
    };
}
