#pragma once

#include <string>

#include "core/Job.h"

namespace art {

// Reads and checks the tables in `data`, which ends with a slash, and lists all the work that follows from them.
Jobs planJobs(const std::string& data);

}  // namespace art
