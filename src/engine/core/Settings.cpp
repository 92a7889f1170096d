/*
 * Keeps values as text under their names, read from a file or set one by one; a later value
 * replaces an earlier one of the same name. Numbers are parsed only when they are asked for.
 */
#include "engine/core/Settings.h"

#include <charconv>
#include <fstream>

namespace engine {
namespace {

std::string_view trimmed(std::string_view text) {
    // The carriage return is here for files with Windows line ends, as getline leaves it in the
    // line.
    constexpr std::string_view blanks = " \t\r";
    const size_t first = text.find_first_not_of(blanks);
    if (first == text.npos) return {};
    return text.substr(first, text.find_last_not_of(blanks) - first + 1);
}

}  // namespace

void Settings::load(const std::string& path) {
    file_ = path;
    std::ifstream file(path);
    for (std::string whole; std::getline(file, whole);) {
        const std::string_view line = trimmed(whole);
        // The first equals sign divides the line, so a value may hold more of them: "a = b=c" sets
        // a to "b=c".
        const size_t equals = line.find('=');
        if (line.starts_with('#') || equals == line.npos) continue;
        set(trimmed(line.substr(0, equals)), trimmed(line.substr(equals + 1)));
    }
}

void Settings::set(std::string_view name, std::string_view value) { values_[std::string(name)] = value; }

bool Settings::has(std::string_view name) const { return values_.contains(name); }

std::string Settings::text(std::string_view name, std::string_view fallback) const {
    const auto found = values_.find(name);
    return found == values_.end() ? std::string(fallback) : found->second;
}

int Settings::number(std::string_view name, int fallback) const {
    const std::string digits = text(name);
    const char* end = digits.data() + digits.size();
    int value = 0;
    const auto [stop, error] = std::from_chars(digits.data(), end, value);
    // The whole text must be a number that fits an int; "12px" stops early and gives the fallback.
    return error == std::errc() && stop == end ? value : fallback;
}

}  // namespace engine
