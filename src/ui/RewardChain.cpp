#include "ui/UILayer.h"

// Doors whose screens have not been made yet.
void UILayer::showNewMaterialDialog(int, int, int, int) {}
void UILayer::showGoldDialog(int) {}
void UILayer::createNewInfor() {}
