#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace art {

// A piece of work that makes some files. Jobs run side by side, in any order; one that fails throws.
struct Job {
    // Folders of art/ whose code does the work. A change in one makes the job stale; `art FOLDER` selects it.
    std::vector<std::string> groups;
    // What it writes, below the artworks folder; the folders exist by then. The first file names the job.
    std::vector<std::string> files;
    // All else that the result depends on, such as the text of its table rows.
    std::string inputs;
    // Roughly, in milliseconds: long jobs start first.
    double cost = 10;
    // `artworks` ends with a slash.
    std::function<void(const std::string& artworks)> make;
};

using Jobs = std::vector<Job>;

// Of the sources in a folder of art/, as they were when this program was built.
std::string_view sourceHash(std::string_view folder);

}  // namespace art
