/*
 * Settles each folder in the same order: a path from the game's settings wins, and only without
 * one does the code look further, at the desktop's own list or at an earlier place of the data.
 * Asking for the cloud folder may also copy files, so it is more than a lookup.
 */
#include "platform/desktop/Folders.h"

#include <filesystem>
#include <iomanip>
#include <sstream>

#include "engine/core/Settings.h"
#include "engine/files/Files.h"

using namespace engine;
namespace fs = std::filesystem;

namespace {

// The desktop names the user's folders in his language, by lines such as XDG_PICTURES_DIR="$HOME/Bilder". His home
// stands for none.
std::string userPictures() {
    constexpr std::string_view name = "XDG_PICTURES_DIR=", home = "$HOME/";
    std::string chosen;
    std::istringstream file(readFile(userConfigFolder("") + "user-dirs.dirs"));
    for (std::string line; std::getline(file, line);)
        if (line.starts_with(name)) std::istringstream(line.substr(name.size())) >> std::quoted(chosen);
    // With a home of /home/me/ the entry "$HOME/Bilder" becomes /home/me/Bilder.
    if (chosen.starts_with(home)) chosen.replace(0, home.size(), userHomeFolder());
    // "$HOME/" alone becomes the home folder itself; appending "" closes the path with a slash, so
    // that the two compare as equal.
    const bool isOne = chosen.starts_with('/') && fs::path(chosen) / "" != fs::path(userHomeFolder());
    return isOne ? chosen : userHomeFolder() + "Pictures";
}

// "" when the settings name none.
std::string chosenFolder(std::string_view setting) {
    std::string folder = Settings::get().text(setting);
    // A lone "~" has one character, and replace stops at the end of the text, so a count of 2
    // suits both forms.
    if (folder == "~" || folder.starts_with("~/")) folder.replace(0, 2, userHomeFolder());
    return folder;
}

}  // namespace

std::string cloudFolder(const std::string& program) {
    if (std::string chosen = chosenFolder("cloud.folder"); !chosen.empty()) return chosen;

    const std::string folder = userDataFolder(program + "-cloud"), earlier = userDataFolder(program) + "cloud/";
    std::error_code error;
    if (!fs::exists(earlier, error)) return folder;
    // Repeated at each call while the earlier folder exists, so files already in the new one must
    // be skipped, or old data would overwrite them. After a failed copy the earlier folder stays
    // in use.
    fs::copy(earlier, folder, fs::copy_options::recursive | fs::copy_options::skip_existing, error);
    return error ? earlier : folder;
}

std::string pictureFolder() {
    const std::string chosen = chosenFolder("share.folder");
    return (chosen.empty() ? fs::path(userPictures()) / "Vantreel" : fs::path(chosen)) / "";
}
