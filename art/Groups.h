#pragma once

#include <string>

#include "pictures/Studio.h"

namespace art {

std::vector<PainterGroup> painterGroups();

// Reads and checks the tables in `data`, which ends with a slash, and lists all the work that follows from them.
Jobs planJobs(const std::string& data, Studio& studio);

}  // namespace art
