#include "ui/UILayer.h"

// Doors whose screens have not been made yet.
void UILayer::createLvupMenu(bool) {}
void UILayer::createAreaMenu(bool) {}
void UILayer::showTownBonusDetail() {}
void UILayer::showStory() {}
