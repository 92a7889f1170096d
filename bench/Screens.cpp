// Every screen of the HUD, opened over the fullest town by a player who owns everything.
#include "Screens.h"

#include <stdexcept>

#include "GameRig.h"
#include "Measure.h"
#include "driver/Owning.h"
#include "kit/Dialogs.h"
#include "town/Ids.h"
#include "ui/UILayer.h"
#include "ui/room/RoomLayer.h"

using namespace engine;

namespace {

// A row with `thenTap` unset is timed while `open` runs. With it set, `open` only leads to the
// place where the tap is made, and the tap is what gets timed.
struct Screen {
    const char* name;
    void (*open)(UILayer&);
    const char* thenTap = nullptr;  // what is timed, if not the opening itself
};

// The lambdas capture nothing, so they convert to plain function pointers and the table can be a
// constant.
constexpr Screen screens[] = {
    {"status page", [](UILayer& hud) { hud.showPlayerStatus(); }},
    {"shop panel", [](UILayer& hud) { hud.createLvupMenu(true); }},
    {"area map", [](UILayer& hud) { hud.createAreaMenu(false); }},
    {"area bonus", [](UILayer& hud) { hud.showTownBonusDetail(); }},
    {"achievements", [](UILayer& hud) { hud.createAchMenu(0, true); }},
    {"missions", [](UILayer& hud) { hud.createTownAchMenu(TownMenuTab::town, true); }},
    {"combine menu", [](UILayer& hud) { hud.createCombine(true, RecipeKind::material); }},
    {"day's board", [](UILayer& hud) { hud.showLoginBonus(); }},
    {"lucky draw", [](UILayer& hud) { hud.createLuckyDraw(true); }},
    {"material shop", [](UILayer& hud) { hud.openMaterialShop(); }},
    {"exchange", [](UILayer& hud) { hud.openEventMenu(); }},
    {"room", [](UILayer& hud) { hud.openRoom(); }},
    {"encyclopedia", [](UILayer& hud) { hud.openRoom(); }, "btn_databook.png"},
    {"records", [](UILayer& hud) { hud.openRoom(); }, "btn_record_01.png"},
    {"new rank", [](UILayer& hud) { hud.showTownUp(0, 12); }},
    {"rank's gift", [](UILayer& hud) { hud.showLimitGift(0); }},
    {"new item", [](UILayer& hud) { hud.showNewMaterialDialog(materialTypes[0], 1); }},
    {"gold gift", [](UILayer& hud) { hud.showGoldDialog(10); }},
    {"story", [](UILayer& hud) { hud.showStory(); }},
    {"area reset", [](UILayer& hud) { hud.createClearMenu(); }},
    {"ghost book", [](UILayer& hud) { hud.createObakeBook(); }},
    {"settings", [](UILayer& hud) { hud.createSetting(-1); }},
    {"sharing", [](UILayer& hud) { hud.createShare(0); }},
};

// For "encyclopedia" the room opens and settles for a second untimed, and only the frames after
// the tap on btn_databook.png count.
double timeOpening(GameRig& rig, const Screen& screen) {
    if (!screen.thenTap) return rig.worstFrameOfOpening([&] { screen.open(rig.hud()); });
    screen.open(rig.hud());
    rig.play("wait 1");
    return rig.worstFrameOfOpening([&] { rig.play("tap " + inLanguage(screen.thenTap)); });
}

// The walk stops at a dialog and does not look at its children, but goes on with the dialog's
// siblings.
void closeDialogsIn(Node& node) {
    if (auto* dialog = dynamic_cast<Dialog*>(&node)) return dialog->closeAtOnce();
    for (const Ref<Node>& child : node.children()) closeDialogsIn(*child);
}

// One dialog may be followed by another.
void goHome(GameRig& rig, const std::string& from) {
    // If the HUD is home already, nothing is played. Otherwise up to ten rounds run, and the check
    // after the tenth throws, so a screen that cannot be left ends the benchmark instead of
    // hanging it.
    for (int tries = 0; !rig.hud().isHome(); ++tries) {
        if (tries == 10) throw std::runtime_error("no way home from the " + from);
        closeDialogsIn(rig.hud());
        rig.play("wait 0.5");
        // The room is left by its own button, which is tapped only while the room is visible.
        if (rig.hud().room->visible) rig.play("tap btn_back.png");
        rig.play("wait 0.5");
    }
}

}  // namespace

// Each screen must start from home, so `goHome` ends every round.
void openEveryScreen(GameRig& rig, const Timing& timed) {
    ownEverything();
    rig.play("wait 0.5");
    for (const Screen& screen : screens) {
        timed(std::string(screen.name) + ", worst frame of opening", timeOpening(rig, screen));
        // A HUD still at home means that nothing opened, and the time just taken would be that of
        // idle frames.
        if (rig.hud().isHome()) throw std::runtime_error(std::string(screen.name) + " did not open");
        goHome(rig, screen.name);
    }
}

void benchScreens() {
    GameRig rig;
    rig.enterFullTown();
    openEveryScreen(rig, reportMilliseconds);
}
