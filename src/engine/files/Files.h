#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Service.h"

namespace engine {

// Finds the game's files below its search paths, and knows where it may write.
class Files : public Service<Files> {
public:
    Files(std::string root, std::string writableFolder);  // makes the writable folder, for its owner alone

    void addSearchPath(std::string_view folder);  // relative to the root, or absolute; searched last

    bool exists(std::string_view path) const;
    std::string fullPath(std::string_view path) const;  // an unknown one stays as given
    std::string read(std::string_view path) const;      // "" when missing
    const std::string& writableFolder() const;          // ends with a slash

private:
    std::optional<std::string> find(std::string_view path) const;

    std::vector<std::string> searchPaths_;
    std::string writable_;
};

// The path of `name` in the folder of `file`.
std::string pathBeside(std::string_view file, std::string_view name);

// "" when it is missing.
std::string readFile(const std::string& fullPath);

// The user may not read and write it. A missing file may be made if its folder may be written.
bool isForbidden(const std::string& fullPath);

// Writes the whole file or leaves the old one, and errno says why; makes its folder. Only the owner of the folder may
// read it.
bool writeFile(const std::string& fullPath, std::string_view bytes);

// Waits until the disk has the file, or the folder's list of names.
bool reachesDisk(const std::string& fullPath);

// The user's folder, those in it for a program of that name, and that of the running program; all end with a slash.
std::string userHomeFolder();
std::string userConfigFolder(std::string_view program);
std::string userDataFolder(std::string_view program);
std::string programFolder();

// $VANTREEL_ASSETS, else "assets/" beside the program.
std::string assetsFolder();

}  // namespace engine
