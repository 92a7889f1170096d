#pragma once

#include <cstdlib>
#include <filesystem>
#include <stdexcept>
#include <string>

// A new, empty folder that is removed with all it holds.
class TempFolder {
public:
    TempFolder() : path_(std::filesystem::temp_directory_path() / "vantreel-XXXXXX") {
        if (!mkdtemp(path_.data())) throw std::runtime_error("cannot make the folder " + path_);
        path_ += '/';
    }
    ~TempFolder() {
        std::error_code ignored;
        std::filesystem::remove_all(path_, ignored);
    }
    TempFolder(const TempFolder&) = delete;
    TempFolder& operator=(const TempFolder&) = delete;

    const std::string& path() const { return path_; }  // ends with a slash

private:
    std::string path_;
};
