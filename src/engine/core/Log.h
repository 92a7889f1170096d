#pragma once

#include <set>
#include <string>
#include <string_view>

#include "engine/core/Service.h"

namespace engine {

// Writes one line to standard error. Any thread.
void logLine(std::string_view line);

// Says "missing <kind>: <name>" the first time that it is told. Main thread.
void logMissing(std::string_view kind, std::string_view name);

// What logMissing has said so far.
class MissingLog : public Service<MissingLog> {
public:
    std::set<std::string, std::less<>> lines;
};

}  // namespace engine
