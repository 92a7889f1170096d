/*
 * Opens the two mission menus and the combine menu, and hands each the callbacks that lead on from
 * it. The achievements and the town missions share one container, so while either shows, the other
 * does not open. The combine menu leads to the material shop or, through the map's effect, to the
 * result dialog.
 */
#include "map/MainLayer.h"
#include "town/GameManager.h"
#include "town/Tutorials.h"
#include "ui/UILayer.h"
#include "ui/combine/CombineMenu.h"
#include "ui/combine/CombineResult.h"
#include "ui/footer/Footer.h"
#include "ui/missions/AchievementsMenu.h"
#include "ui/missions/TownMissionsMenu.h"

// With `animate` each of these opens its menu, unless one shows; without, it refills the menu that is open.

void UILayer::createAchMenu(int tab, bool animate) {
    if (!animate) {
        if (auto* menu = dialogs.shown<AchievementsMenu>(Container::achievements)) menu->showTab(tab);
        return;
    }
    // The news closes before the test below, so it goes even when a menu already shows.
    for (const int news : {NewsId::missionDone, NewsId::hiddenMissionFound}) GameManager::get().closeNews(news, -1);
    if (dialogs.shown(Container::achievements)) return;
    constexpr int giftPage = 2;
    dialogs.open<AchievementsMenu>(Container::achievements, missionsMemory_, tab,
                                   [this](int level) { showTownUp(giftPage, level); });
}

void UILayer::createTownAchMenu(int tab, bool animate) {
    if (animate) {
        GameManager::get().closeNews(NewsId::townMissionOpened, NewsId::townMissionDone);
        if (dialogs.shown(Container::achievements)) return;
        dialogs.open<TownMissionsMenu>(Container::achievements, missionsMemory_,
                                       TownMissionsMenu::Exits{
                                           // An order that is taken on may bring a material to the shop.
                                           .filled = [this] { footer->refreshMaterialBadge(); },
                                           .told = [this] { greetings.telling = true; },
                                           .tutorial = [this](int id) { stepTutorial(id); },
                                       });
    }
    // Reached with and without `animate`: a menu just opened gets its tab here, since open is not
    // given it. If the achievements hold the container, the typed lookup finds nothing and the tab
    // is left alone.
    if (auto* menu = dialogs.shown<TownMissionsMenu>(Container::achievements)) menu->showTab(tab);
}

void UILayer::createCombine(bool animate, int tab) {
    auto* menu = dialogs.shown<CombineMenu>(Container::combine);
    if (menu && !animate) menu->showTab(tab);
    // Only a missing menu together with `animate` gets past this line.
    if (menu || !animate) return;

    const auto materialShop = [this] {
        openMaterialShop();
        const GameManager& game = GameManager::get();
        if (!getTutor(TutorialId::materialShop) && game.currentTutorial == TutorialId::none)
            stepTutorial(TutorialId::materialShop);
    };
    const auto combined = [this](Item product, const std::vector<ConsumedBuild>& consumed) {
        // The map's effect starts while the arguments are worked out, so before the dialog shows,
        // and its result goes into the dialog.
        dialogs.show<CombineResult>(Container::reward, product, mainLayer->showCombineEffect(consumed));
    };
    dialogs.open<CombineMenu>(Container::combine, tab, CombineMenu::Exits{materialShop, combined});
}
