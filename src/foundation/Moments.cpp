/*
 * Saves the present time under a key and counts from it; a damaged moment, read as -1, is raised
 * to 0.
 */
#include "foundation/Moments.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "foundation/DataManager.h"

void saveMoment(std::string_view key) { DataManager::get().saveData(key, engine::Clock::get().now()); }

int64_t secondsSince(std::string_view key) {
    return secondsSince(std::max<int64_t>(DataManager::get().loadData(key, int64_t{0}), 0));
}

int64_t secondsSince(int64_t moment) { return engine::Clock::get().now() - moment; }
