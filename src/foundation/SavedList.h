#pragma once

#include <string>
#include <string_view>
#include <vector>

// A list in the save: records of whole numbers, the fields joined by "_" and each record ended by "!".
struct SavedList {
    using Record = std::vector<int>;

    // Every record read has exactly `fields` numbers: a shorter or unfinished one is dropped, a longer one is cut,
    // and a field that is no number reads as 0.
    static SavedList parse(std::string_view text, size_t fields = 1);
    static SavedList load(std::string_view key, size_t fields = 1);
    static SavedList of(const std::vector<int>& numbers);  // one field a record

    std::string text() const;
    void save(std::string_view key) const;

    std::vector<int> numbers() const;  // the first field of each record
    bool contains(const Record& record) const;
    bool addOnce(const Record& record);  // answers whether it was new
    bool remove(const Record& record);   // every copy; answers whether there was one

    std::vector<Record> records;
};
