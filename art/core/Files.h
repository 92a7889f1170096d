#pragma once

#include <string>
#include <string_view>

namespace art {

// These throw std::runtime_error, which ends the run with its message.
std::string readFile(const std::string& path);
void writeFile(const std::string& path, std::string_view bytes);
void makeFolderFor(const std::string& path);

bool fileExists(const std::string& path);

}  // namespace art
