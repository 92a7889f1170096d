#pragma once

#include "kit/Controls.h"

// Whether that page of that tutorial lets the player use the control.
bool passesGates(Control control, int which, int tutorial, int page);
