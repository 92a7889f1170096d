#pragma once

class UILayer;

// What keeps the game going where a screen has not been made yet. Each of these goes when its screen comes.
namespace standIn {

// Open tutorials lock controls. Only after the start-up, which lays the ruins while the first one is open.
void endFirstTutorials();

}  // namespace standIn
