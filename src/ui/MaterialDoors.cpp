#include "ui/UILayer.h"

// Doors whose screens have not been made yet.
void UILayer::openMaterialShop() {}
void UILayer::closeMaterialShop() {}
void UILayer::openEventMenu() {}
