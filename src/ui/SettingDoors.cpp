#include "ui/UILayer.h"

// Doors whose screens have not been made yet.
void UILayer::createSetting(int) {}
void UILayer::createShare(int) {}
void UILayer::createClearMenu() {}
void UILayer::openNotices() {}
