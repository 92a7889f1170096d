#pragma once

#include "kit/Dialog.h"

// The ghosts of Halloween 2021 that the town has met, on one picture. A tap on one tells about it.
class GhostBook : public Dialog {
public:
    void init();

private:
    int addGhosts(engine::Node& frame);  // answers how many have been met
    engine::Node* addGhost(engine::Node& frame, int ghost);
    void introduce();
};
