/*
 * Loads and saves numbers through DataManager, with the raw store as a second source.
 */
#include "services/PlainNumber.h"

#include "engine/store/Store.h"
#include "foundation/DataManager.h"

int64_t loadPlainNumber(std::string_view key) {
    const int64_t number = DataManager::get().loadData(key, int64_t{0}, false);
    // -1 sends the search on to the store; any other number, 0 included, is final.
    if (number != -1) return number;
    const int64_t old = engine::Store::get().read(key).integer().value_or(0);
    savePlainNumber(key, old);
    return old;
}

void savePlainNumber(std::string_view key, int64_t number) { DataManager::get().saveData(key, number, false); }
