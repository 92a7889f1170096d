#pragma once

#include <string>

// The town's rank with its name. Past the last named one it takes two lines.
std::string rankText(int townLevel);
