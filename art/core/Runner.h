#pragma once

#include <functional>
#include <string>

#include "core/Job.h"

namespace art {

// Calls work(0) to work(count - 1) on several threads. The first exception stops the rest and is thrown on.
void inParallel(size_t count, int threads, const std::function<void(size_t)>& work);

// Deletes what an earlier run made in `assets` and none of these jobs makes any more. Other files stay.
void removeLeftovers(const Jobs& allJobs, const std::string& assets);

// Runs the jobs whose sources or inputs changed since they last ran in `assets`, or whose files are gone.
void runStaleJobs(const Jobs& jobs, const std::string& assets, int threads);

}  // namespace art
