#pragma once

#include <string>

#include "core/Job.h"

namespace art {

// The game's strings files, one for each language. `data` ends with a slash.
void addTextJobs(Jobs& jobs, const std::string& data);

}  // namespace art
