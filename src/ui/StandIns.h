#pragma once

// What keeps the game going where a screen has not been made yet. Each of these goes when its screen comes.
namespace standIn {

// The first tutorial hands over to this one, which would lock all controls for good.
void endLevelUpTutorial();

}  // namespace standIn
