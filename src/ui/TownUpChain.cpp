#include "ui/UILayer.h"
#include "ui/header/Header.h"

void UILayer::onClickYes(const char* text) { header->townNamePlate->rename(text); }

// Doors whose screens have not been made yet.
void UILayer::showTownUp(float, int, int) {}
void UILayer::showLimitGift(int) {}
