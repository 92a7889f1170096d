#include "engine/core/Log.h"

#include <cstdio>

#include "engine/core/Format.h"

namespace engine {

void logLine(std::string_view line) {
    // One write, so that the lines of two threads do not mix.
    const std::string whole = std::string(line) + '\n';
    std::fwrite(whole.data(), 1, whole.size(), stderr);
}

void logMissing(std::string_view kind, std::string_view name) {
    const std::string line = fillIn("missing %s: %s", kind, name);
    MissingLog* said = MissingLog::getInstance();
    if (!said || said->lines.insert(line).second) logLine(line);
}

}  // namespace engine
