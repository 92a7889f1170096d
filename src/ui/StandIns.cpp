#include "ui/StandIns.h"

#include "map/MainLayer.h"
#include "town/GameManager.h"
#include "ui/UILayer.h"

using namespace engine;

void standIn::endFirstTutorials() {
    GameManager& game = GameManager::get();
    // Ending one anew would start its timers and count its missions again.
    for (int tutorial : {1, 3, 4, 19, 21, 23})
        if (!game.getTutor(tutorial)) game.endTutor(tutorial);
}
