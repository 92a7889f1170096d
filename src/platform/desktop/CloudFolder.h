#pragma once

#include <string>

// Where a desktop keeps the cloud copy: in the folder of the settings, or else beside the program's data folder, so
// that it outlives that. What earlier versions kept inside the data folder is taken over.
std::string cloudFolder(const std::string& program);
