// Every screen of the HUD, opened over the fullest town by a player who owns everything.
#include "GameRig.h"
#include "Measure.h"
#include "Owning.h"
#include "map/MainLayer.h"
#include "town/GameManager.h"
#include "ui/UILayer.h"

namespace {

struct Screen {
    const char* name;
    void (*open)(UILayer&);
};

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
    {"ghost book", [](UILayer& hud) { hud.createGhostBook(); }},
    {"settings", [](UILayer& hud) { hud.createSetting(-1); }},
    {"sharing", [](UILayer& hud) { hud.createShare(0); }},
};

double worstFrameOfOpening(GameRig& rig, const Screen& screen) {
    constexpr int framesOfOpening = 40;
    double worst = millisecondsOf([&] {
        screen.open(static_cast<UILayer&>(*rig.map().parent()));
        rig.step();
    });
    for (int i = 1; i < framesOfOpening; ++i) worst = std::max(worst, millisecondsOf([&] { rig.step(); }));
    return worst;
}

}  // namespace

void benchScreens() {
    GameRig rig;
    rig.enterFullTown();
    for (const Screen& screen : screens) {
        rig.play("restart");  // the one way out that all screens share
        rig.play("wait 3");
        ownEverything(GameManager::get());
        rig.play("wait 0.5");
        report(std::string(screen.name) + ", worst frame of opening", worstFrameOfOpening(rig, screen), "ms");
    }
}
