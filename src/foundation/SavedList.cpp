/*
 * Turns lists of whole numbers into one string and back, so that they can be kept under a key in
 * DataManager. Reading cuts the text at record ends and then at joints. Writing puts the same
 * marks back, so {3, 4} and {5, 6} become "3_4!5_6!", and parsing that with two fields restores
 * them. The other operations work on the records in memory, and a change reaches the save only
 * through save().
 */
#include "foundation/SavedList.h"

#include <algorithm>
#include <charconv>

#include "foundation/DataManager.h"

namespace {

constexpr char fieldJoint = '_', recordEnd = '!';

SavedList::Record fieldsOf(std::string_view text) {
    SavedList::Record record;
    while (!text.empty()) {
        const size_t length = std::min(text.find(fieldJoint), text.size());
        // The 0 goes in first because from_chars leaves its target alone on failure, so an empty
        // or non-numeric field still holds its place.
        std::from_chars(text.data(), text.data() + length, record.emplace_back(0));
        text.remove_prefix(std::min(length + 1, text.size()));
    }
    return record;
}

}  // namespace

SavedList SavedList::parse(std::string_view text, size_t fields) {
    SavedList list;
    for (size_t end; (end = text.find(recordEnd)) != text.npos; text.remove_prefix(end + 1)) {
        Record record = fieldsOf(text.substr(0, end));
        if (record.size() < fields) continue;
        record.resize(fields);
        list.records.push_back(std::move(record));
    }
    return list;
}

SavedList SavedList::load(std::string_view key, size_t fields) {
    return parse(DataManager::get().loadData(key, ""), fields);
}

SavedList SavedList::of(const std::vector<int>& numbers) {
    SavedList list;
    for (const int number : numbers) list.records.push_back({number});
    return list;
}

std::string SavedList::text() const {
    std::string text;
    for (const Record& record : records) {
        for (size_t i = 0; i < record.size(); ++i) {
            if (i > 0) text += fieldJoint;
            text += std::to_string(record[i]);
        }
        text += recordEnd;
    }
    return text;
}

void SavedList::save(std::string_view key) const { DataManager::get().saveData(key, text()); }

std::vector<int> SavedList::numbers() const {
    std::vector<int> numbers;
    // Needs at least one field in every record, since front() of an empty vector is undefined.
    for (const Record& record : records) numbers.push_back(record.front());
    return numbers;
}

bool SavedList::contains(const Record& record) const { return std::ranges::find(records, record) != records.end(); }

bool SavedList::addOnce(const Record& record) {
    if (contains(record)) return false;
    records.push_back(record);
    return true;
}

bool SavedList::remove(const Record& record) { return std::erase(records, record) > 0; }
