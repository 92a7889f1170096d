#include "ui/UILayer.h"

// Doors whose screens have not been made yet.
void UILayer::createAchMenu(int, bool) {}
void UILayer::createTownAchMenu(int, bool) {}
void UILayer::createCombine(bool, int) {}
