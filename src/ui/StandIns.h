#pragma once

class UILayer;

// What keeps the game going where a screen has not been made yet. Each of these goes when its screen comes.
namespace standIn {

// Each frame, in place of the HUD's tutorials: ends those that would lock something for good, and starts the map's
// tutorial of hindrances, with its gift.
void runTutorials(UILayer& hud);

}  // namespace standIn
