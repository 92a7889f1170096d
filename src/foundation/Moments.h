#pragma once

#include <cstdint>
#include <string_view>

// The save remembers when something happened last, in epoch seconds. Every pause, wait and fever counts from there.

void saveMoment(std::string_view key);       // it happens now
int64_t secondsSince(std::string_view key);  // what never happened lies decades back
int64_t secondsSince(int64_t moment);
