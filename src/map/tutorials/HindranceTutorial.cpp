#include "map/MainLayer.h"

// Not made yet.
void MainLayer::badGimmickTutor() {}
