#pragma once

#include <string>

// The folders of a desktop's user that the game writes to, beside its data folder. One that the settings name comes as
// it stands there, but for a "~/" at its start: whoever writes to it refuses what is no full path.

// Where the cloud copy is kept: beside the program's data folder, so that it outlives that. What earlier versions kept
// inside is taken over.
std::string cloudFolder(const std::string& program);

// Where shared pictures are kept: in a folder of the game's among the user's own. It ends with a slash.
std::string pictureFolder();
