#pragma once

#include "core/Job.h"

namespace art {

// Every sound of sounds.tsv, and the file that tells the game their keys.
void addSoundJobs(Jobs& jobs, const std::string& data);

}  // namespace art
