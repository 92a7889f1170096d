#include "ui/StandIns.h"

#include "town/GameManager.h"

void standIn::endLevelUpTutorial() {
    GameManager& game = GameManager::get();
    if (game.getTutor(TutorialId::firstShop) && !game.getTutor(TutorialId::levelUp)) game.endTutor(TutorialId::levelUp);
}
