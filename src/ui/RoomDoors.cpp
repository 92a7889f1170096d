#include "ui/UILayer.h"

// Doors whose screens have not been made yet.
void UILayer::openRoom() {}
void UILayer::createGhostBook() {}
