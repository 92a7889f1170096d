#include "ui/StandIns.h"

#include "map/MainLayer.h"
#include "town/GameManager.h"
#include "ui/UILayer.h"
#include "ui/header/Header.h"

using namespace engine;

void standIn::endFirstTutorials() {
    GameManager& game = GameManager::get();
    // Ending one anew would start its timers and count its missions again.
    for (int tutorial : {1, 2, 3, 4, 19, 21, 23})
        if (!game.getTutor(tutorial)) game.endTutor(tutorial);
}

void standIn::shelveButtonsWithoutScreen(Header& header) {
    Node* shelf = header.add(make<Node>());
    shelf->visible = false;
    for (Node* button : {header.missionsButton, header.removeAllButton}) shelf->add(button);
    header.playerPortrait->takesTouches = false;  // only a picture
}
