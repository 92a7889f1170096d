/*
 * Picks the folder for the cloud copy: the one from the settings, or else a default that is first
 * filled from the earlier place.
 */
#include "platform/desktop/CloudFolder.h"

#include <filesystem>

#include "engine/core/Settings.h"
#include "engine/files/Files.h"

using namespace engine;
namespace fs = std::filesystem;

std::string cloudFolder(const std::string& program) {
    if (std::string chosen = Settings::get().text("cloud.folder"); !chosen.empty()) return chosen;

    const std::string folder = userDataFolder(program + "-cloud"), earlier = userDataFolder(program) + "cloud/";
    std::error_code error;
    if (!fs::exists(earlier, error)) return folder;
    // The earlier folder stays, so this runs again on later calls; skip_existing keeps it from
    // overwriting newer saves. After a failed copy the earlier folder remains in use.
    fs::copy(earlier, folder, fs::copy_options::recursive | fs::copy_options::skip_existing, error);
    return error ? earlier : folder;
}
