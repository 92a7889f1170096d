/*
 * Answers repeated questions about saved values from memory and writes changes to the save at
 * once. Numbers are fetched one id at a time when first asked for, while a list is loaded whole on
 * first use. The copies in memory are mutable, so that even a const read can fill them.
 */
#include "missions/Remembered.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/SavedList.h"

// Each key is built in two steps: with a pattern "a%d_", row 2 starts its keys with "a2_", and id
// 7 is then saved under "a2_7".
std::vector<RememberedNumbers> RememberedNumbers::rows(const char* keyPattern, int count, int fallback) {
    std::vector<RememberedNumbers> rows;
    for (int row = 0; row < count; ++row) rows.emplace_back(engine::fillIn(keyPattern, row), fallback);
    return rows;
}

void RememberedNumbers::set(int id, int value) {
    DataManager::get().saveData(keyStart_ + std::to_string(id), value);
    remember(id, value);
}

int RememberedNumbers::read(int id) const {
    const int value = DataManager::get().loadData(keyStart_ + std::to_string(id), fallback_);
    // The fallback is remembered too, so a key that was never saved is not looked up again.
    remember(id, value);
    return value;
}

void RememberedNumbers::remember(int id, int value) const {
    // No table is that long: such an id comes from a damaged save and is not worth the room.
    constexpr size_t idLimit = 4096;
    // The cast makes a negative id huge, so it is refused as well. Refused ids still work, but go
    // to the save each time.
    if (size_t(id) >= idLimit) return;
    // Skipped ids stay empty, which operator[] takes as not read yet.
    if (size_t(id) >= values_.size()) values_.resize(id + 1);
    values_[id] = value;
}

std::vector<RememberedList> RememberedList::rows(const char* keyPattern, int count, int fields) {
    std::vector<RememberedList> rows;
    for (int row = 0; row < count; ++row) rows.emplace_back(engine::fillIn(keyPattern, row), fields);
    return rows;
}

const std::vector<RememberedList::Record>& RememberedList::records() const {
    if (records_) return *records_;
    // Set before the loop, so that an empty saved list also counts as loaded.
    records_.emplace();
    for (const SavedList::Record& fields : SavedList::load(key_, fields_).records) {
        records_->push_back({fields[0], fields_ > 1 ? fields[1] : 0});
    }
    return *records_;
}

bool RememberedList::contains(Record record) const { return std::ranges::find(records(), record) != records().end(); }

void RememberedList::append(Record record) {
    std::vector<Record> longer = records();
    longer.push_back(record);
    replace(std::move(longer));
}

void RememberedList::replace(std::vector<Record> records) {
    SavedList list;
    for (const Record& record : records) {
        list.records.push_back({record.first, record.second});
        // Cuts the pair to the list's own width: with one field, {5, 0} is saved as {5}.
        list.records.back().resize(fields_);
    }
    list.save(key_);
    records_ = std::move(records);
}
