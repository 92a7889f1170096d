/*
 * Collects the artist's files with a hash of their bytes, under their path below the folder, and
 * puts them in place of what jobs would make. A missing folder leaves the collection empty. Files
 * whose name starts with a dot are passed over.
 */
#include "core/Handmade.h"

#include <filesystem>

#include "core/Files.h"
#include "core/Strings.h"

namespace art {

namespace fs = std::filesystem;

Handmade::Handmade(const std::string& data) : folder_(data + "handmade/") {
    if (!fileExists(folder_)) return;
    for (const auto& entry : fs::recursive_directory_iterator(folder_)) {
        const fs::path& path = entry.path();
        if (!fs::is_regular_file(path) || path.filename().string().starts_with('.')) continue;
        hashes_[path.lexically_relative(folder_)] = std::to_string(art::hashOf(readFile(path)));
    }
}

std::vector<std::string> Handmade::names() const {
    std::vector<std::string> names;
    for (const auto& [name, hash] : hashes_) names.push_back(name);
    return names;
}

std::string Handmade::hashOf(const std::string& name) const { return has(name) ? name + hashes_.at(name) : ""; }

std::string Handmade::hashOfAll() const {
    std::string all;
    for (const auto& [name, hash] : hashes_) all += name + hash;
    return std::to_string(art::hashOf(all));
}

void Handmade::takeOver(Jobs& jobs) const {
    for (Job& job : jobs) {
        const std::string& name = job.files.front();
        // One file cannot stand in for a job that makes several.
        if (job.files.size() > 1 || !has(name)) continue;
        // The hash replaces the old inputs, so the job goes stale when the file is added, changed
        // or taken away.
        job.inputs = hashOf(name);
        // Both paths are copied, as the job may outlive this object.
        job.make = [name, source = pathOf(name)](const std::string& artworks) {
            writeFile(artworks + name, readFile(source));
        };
    }
}

}  // namespace art
