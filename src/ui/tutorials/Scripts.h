/*
 * Declares the functions that each build the script of one tutorial; the table in Tutorials.cpp
 * pairs them with their ids. They all take the layer, even where the definition leaves it unnamed,
 * so that one type of function pointer fits them.
 */
#pragma once

#include "kit/Tutorial.h"

class UILayer;

// The tutorials of the HUD.

TutorialScript nextTutor(UILayer& hud);         // LevelUpTutorial.cpp
TutorialScript goldTutor(UILayer& hud);         // GoldTutorial.cpp
TutorialScript pearlIslandTutor(UILayer& hud);  // IslandTutorial.cpp

// FeatureTutorials.cpp
TutorialScript goodGimmickTutor(UILayer& hud);
TutorialScript townMissionTutor(UILayer& hud);
TutorialScript seeTownTutor(UILayer& hud);
TutorialScript showTransDialog(UILayer& hud);
TutorialScript materialyaTutor(UILayer& hud);
TutorialScript shareTutor(UILayer& hud);
TutorialScript luckyDrawTutor(UILayer& hud);
TutorialScript pearlMaterialTutor(UILayer& hud);
TutorialScript rankMissionTutor(UILayer& hud);
TutorialScript shopMissionTutor(UILayer& hud);
TutorialScript show3rdScreenShotTutor(UILayer& hud);
