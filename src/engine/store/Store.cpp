/*
 * Turns the values that read returns into plain types, with a fallback where there is none of that
 * kind.
 */
#include "engine/store/Store.h"

#include <algorithm>
#include <climits>

namespace engine {

std::string Store::text(std::string_view key, std::string_view fallback) const {
    const Value& value = read(key);
    return std::string(value.isNull() ? fallback : value.text().value_or(""));
}

int Store::integer(std::string_view key, int fallback) const {
    // Clamped before the cast, which is undefined beyond the range of int: 3000000000 reads as
    // INT_MAX, and 2.9 as 2.
    return int(std::clamp<double>(real(key, fallback), INT_MIN, INT_MAX));
}

double Store::real(std::string_view key, double fallback) const { return read(key).number().value_or(fallback); }

bool Store::flag(std::string_view key, bool fallback) const { return read(key).flag().value_or(fallback); }

}  // namespace engine
