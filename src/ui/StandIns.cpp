/*
 * Pays the gold left pending by the map's tutorial, then settles tutorials in order: the level
 * tutorial at any time, the rest only at home with none running.
 */
#include "ui/StandIns.h"

#include "map/MainLayer.h"
#include "map/gimmicks/GoodGimmick.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "ui/UILayer.h"

void standIn::runTutorials(UILayer& hud) {
    GameManager& game = GameManager::get();
    // The exchange clears the flag at once, so the next frame does not pay again.
    if (std::exchange(hud.mainLayer->tutorGoldGiftPending, false)) {
        hud.after(0.2, [&hud] {
            AudioManager::get().playSfx("RECEIVED_SEF");
            // The animation gets a count of 10, while the 80 gold is added separately.
            hud.addGoldAnimation({310, 300}, 10);
            GameManager::get().addGold(80);
        });
    }
    if (game.getTutor(TutorialId::firstShop) && !game.getTutor(TutorialId::levelUp)) game.endTutor(TutorialId::levelUp);
    if (game.currentTutorial != TutorialId::none || !hud.isHome()) return;

    if (hud.happyGimmick->isDue() && !game.getTutor(TutorialId::goodGimmick)) game.endTutor(TutorialId::goodGimmick);
    if (game.getTutor(game.pendingTutorial)) game.pendingTutorial = TutorialId::none;
    // Whatever is pending: nothing would ever make way for it.
    if (!game.getTutor(TutorialId::badGimmick) && hud.mainLayer->isBadGimmickDue()) hud.mainLayer->badGimmickTutor();
}
