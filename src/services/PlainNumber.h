#pragma once

#include <cstdint>
#include <string_view>

// The few numbers that the save holds without the cipher. 0 when missing.
// Early versions stored them as numbers, not as texts; such an entry is rewritten when it is read.
int64_t loadPlainNumber(std::string_view key);
void savePlainNumber(std::string_view key, int64_t number);
