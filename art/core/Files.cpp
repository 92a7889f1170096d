/*
 * Reads and writes whole files as bytes, without changing line ends. Failures to open or write
 * throw with the path in the message.
 */
#include "core/Files.h"

#include <filesystem>
#include <fstream>
#include <sstream>

namespace art {

std::string readFile(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) throw std::runtime_error("cannot read " + path);
    std::ostringstream bytes;
    bytes << file.rdbuf();
    return std::move(bytes).str();
}

void writeFile(const std::string& path, std::string_view bytes) {
    makeFolderFor(path);
    std::filesystem::remove(path);  // a running game may have the old file mapped
    std::ofstream file(path, std::ios::binary);
    // Flushing brings out errors, such as a full disk, that the destructor would swallow.
    if (!file.write(bytes.data(), bytes.size()).flush()) throw std::runtime_error("cannot write " + path);
}

void makeFolderFor(const std::string& path) {
    // A bare file name has no parent until it is made absolute.
    std::filesystem::create_directories(std::filesystem::absolute(path).parent_path());
}

bool fileExists(const std::string& path) { return std::filesystem::exists(path); }

}  // namespace art
