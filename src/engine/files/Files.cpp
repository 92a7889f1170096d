/*
 * Resolves names to paths, and reads and writes whole files. Lookups try the search folders in
 * order, the root first, and a failed read gives an empty string. A write builds a draft beside
 * its target, brings it to disk and renames it over the old file, so that a reader finds one or
 * the other complete. Folder strings pass through asFolder, whose closing slash lets names simply
 * be appended.
 */
#include "engine/files/Files.h"

#include <fcntl.h>
#include <pwd.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <tuple>

namespace engine {
namespace {

namespace fs = std::filesystem;

std::string asFolder(std::string path) {
    if (path.empty()) return "./";
    if (!path.ends_with('/')) path += '/';
    return path;
}

bool isFile(const std::string& path) {
    struct stat status;
    return stat(path.c_str(), &status) == 0 && S_ISREG(status.st_mode);
}

// Of a regular file; nothing for anything else.
std::string contentOf(int handle) {
    struct stat status;
    if (fstat(handle, &status) != 0 || !S_ISREG(status.st_mode)) return "";
    std::string bytes(size_t(status.st_size), '\0');
    for (size_t done = 0; done < bytes.size();) {
        const ssize_t count = TEMP_FAILURE_RETRY(read(handle, bytes.data() + done, bytes.size() - done));
        // One read may bring less than was asked for, so the loop goes on. If the file has shrunk
        // since its size was taken, the end comes early and the result is empty, not a part.
        if (count <= 0) return "";
        done += size_t(count);
    }
    return bytes;
}

std::string environment(const char* name) {
    const char* value = std::getenv(name);
    return value ? value : "";
}

std::string userFolder(const char* variable, const char* belowHome, std::string_view program) {
    std::string base = environment(variable);
    // An unset or relative value gives way to the folder below the user's home.
    if (!base.starts_with('/')) base = userHomeFolder() + belowHome;
    return asFolder(asFolder(base).append(program));
}

// What one start as root has written must not shut the player out later.
void giveToOwnerOfFolder(const std::string& path) {
    struct stat folder;
    if (geteuid() != 0 || stat(fs::path(path).parent_path().c_str(), &folder) != 0) return;
    std::ignore = chown(path.c_str(), folder.st_uid, folder.st_gid);  // some file systems know no owners
}

}  // namespace

Files::Files(std::string root, std::string writableFolder)
    : searchPaths_{asFolder(std::move(root))}, writable_(asFolder(std::move(writableFolder))) {
    std::error_code ignored;  // whoever writes there reports it
    // True only if the folder was made just now, so one that already exists keeps its permissions.
    if (fs::create_directories(writable_, ignored)) fs::permissions(writable_, fs::perms::owner_all, ignored);
}

void Files::addSearchPath(std::string_view folder) {
    // The root stays in front because later folders are appended, so relative ones do not depend
    // on the working directory more than the root does.
    const std::string path = asFolder((folder.starts_with('/') ? "" : searchPaths_.front()) + std::string(folder));
    if (std::ranges::count(searchPaths_, path) == 0) searchPaths_.push_back(path);
}

std::optional<std::string> Files::find(std::string_view path) const {
    const std::string name(path);
    if (name.starts_with('/')) return isFile(name) ? std::optional(name) : std::nullopt;
    for (const std::string& folder : searchPaths_) {
        // The first folder that has the file wins, so a later one cannot replace a file of the
        // root.
        if (isFile(folder + name)) return fs::absolute(folder + name).string();
    }
    return std::nullopt;
}

bool Files::exists(std::string_view path) const { return find(path).has_value(); }

std::string Files::fullPath(std::string_view path) const { return find(path).value_or(std::string(path)); }

std::string Files::read(std::string_view path) const {
    const auto found = find(path);
    return found ? readFile(*found) : "";
}

const std::string& Files::writableFolder() const { return writable_; }

std::string pathBeside(std::string_view file, std::string_view name) {
    // Without a slash, rfind gives npos, and adding 1 wraps it to 0: the folder is empty and the
    // name stands alone.
    return std::string(file.substr(0, file.rfind('/') + 1)).append(name);
}

std::string readFile(const std::string& fullPath) {
    const int handle = open(fullPath.c_str(), O_RDONLY | O_CLOEXEC | O_NONBLOCK);  // else a pipe waits for its writer
    if (handle < 0) return "";
    std::string bytes = contentOf(handle);
    close(handle);
    return bytes;
}

bool isForbidden(const std::string& fullPath) {
    if (euidaccess(fullPath.c_str(), R_OK | W_OK) == 0) return false;
    const fs::path path(fullPath);
    // Climbs to the nearest ancestor that exists, since that is where missing folders would be
    // made. The check for a relative part ends the climb at the root or at an empty path.
    if (errno == ENOENT && path.has_relative_path()) return isForbidden(path.parent_path());
    return errno == EACCES || errno == EPERM;
}

bool reachesDisk(const std::string& fullPath) {
    const int handle = open(fullPath.c_str(), O_RDONLY | O_CLOEXEC);
    if (handle < 0) return false;
    const bool reached = fsync(handle) == 0 || errno == EINVAL;  // some file systems cannot tell
    close(handle);
    return reached;
}

bool writeFile(const std::string& fullPath, std::string_view bytes) {
    std::error_code error;
    fs::create_directories(fs::path(fullPath).parent_path(), error);
    const std::string draft = fullPath + ".part";
    // Removing a name takes rights on the folder, not on the file, so this works where opening the
    // old draft would fail.
    unlink(draft.c_str());  // one that a crash has left may be another user's
    std::ofstream file(draft, std::ios::binary);
    if (!file) {
        if (error) errno = error.value();  // that of the folder, which could not be made
        return false;
    }
    // Access is narrowed and the owner set while the draft is still empty, so the content does not
    // lie there under wider permissions.
    fs::permissions(draft, fs::perms::owner_read | fs::perms::owner_write, error);
    giveToOwnerOfFolder(draft);
    file.write(bytes.data(), std::streamsize(bytes.size()));
    // Closing flushes the stream's buffer and records a failure in its state, which is tested
    // next. It must come before the sync, which could not reach bytes still held in the stream.
    file.close();
    // Else a power cut could leave the new name with no content.
    if (file && reachesDisk(draft) && std::rename(draft.c_str(), fullPath.c_str()) == 0) {
        // The rename lasts through a power cut only once the folder's list is on disk too. The
        // result is not used, for the new file is already in place.
        reachesDisk(asFolder(fs::path(fullPath).parent_path()));
        return true;
    }
    unlink(draft.c_str());
    return false;
}

std::string userHomeFolder() {
    if (const std::string home = environment("HOME"); home.starts_with('/')) return asFolder(home);
    const passwd* user = getpwuid(getuid());
    // Without a usable HOME the user database decides; a user unknown there gets "./".
    return asFolder(user ? user->pw_dir : "");
}

std::string userConfigFolder(std::string_view program) { return userFolder("XDG_CONFIG_HOME", ".config", program); }

std::string userDataFolder(std::string_view program) { return userFolder("XDG_DATA_HOME", ".local/share", program); }

std::string programFolder() {
    std::error_code ignored;
    return asFolder(fs::read_symlink("/proc/self/exe", ignored).parent_path());
}

std::string assetsFolder() {
    const std::string chosen = environment("VANTREEL_ASSETS");
    return chosen.empty() ? programFolder() + "assets/" : asFolder(chosen);
}

}  // namespace engine
