#pragma once

#include <string>
#include <string_view>
#include <unordered_map>

namespace engine {

struct NameHash {
    using is_transparent = void;
    size_t operator()(std::string_view name) const { return std::hash<std::string_view>{}(name); }
};

// A hash table that is searched by string_view, without a copy of the name.
template <class T>
using NameTable = std::unordered_map<std::string, T, NameHash, std::equal_to<>>;

}  // namespace engine
