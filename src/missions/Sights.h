#pragma once

// Hidden missions for what is to be seen in the area on show: asked at each load and placement, and at nightfall.
void checkSights();

bool attractsFireflies();
