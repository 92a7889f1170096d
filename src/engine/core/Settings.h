#pragma once

#include <string>
#include <string_view>

#include "engine/core/NameTable.h"
#include "engine/core/Service.h"

namespace engine {

// Hosts, keys and device values: lines of "name = value". Whoever reads one knows its safe default.
class Settings : public Service<Settings> {
public:
    void load(const std::string& path);  // a missing file sets nothing
    const std::string& file() const { return file_; }
    void set(std::string_view name, std::string_view value);

    bool has(std::string_view name) const;
    std::string text(std::string_view name, std::string_view fallback = "") const;
    int number(std::string_view name, int fallback) const;

private:
    std::string file_;
    NameTable<std::string> values_;
};

}  // namespace engine
