#pragma once

#include <optional>
#include <string>
#include <vector>

// Saved values that the screens ask for again and again: read from the save once, then answered from memory and
// written through. Nothing else may write their keys.

// Whole numbers (or flags) whose keys differ only in the id at their end.
class RememberedNumbers {
public:
    RememberedNumbers(std::string keyStart, int fallback) : keyStart_(std::move(keyStart)), fallback_(fallback) {}

    // One family for each of 0 to count - 1, which fills the pattern.
    static std::vector<RememberedNumbers> rows(const char* keyPattern, int count, int fallback);

    int operator[](int id) const { return size_t(id) < values_.size() && values_[id] ? *values_[id] : read(id); }
    void set(int id, int value);

private:
    int read(int id) const;
    void remember(int id, int value) const;

    std::string keyStart_;
    int fallback_;
    mutable std::vector<std::optional<int>> values_;
};

// A saved list whose records have one or two fields.
class RememberedList {
public:
    struct Record {
        int first;
        int second = 0;

        bool operator==(const Record&) const = default;
    };

    RememberedList(std::string key, int fields) : key_(std::move(key)), fields_(fields) {}

    static std::vector<RememberedList> rows(const char* keyPattern, int count, int fields);

    const std::vector<Record>& records() const;
    bool empty() const { return records().empty(); }
    bool contains(Record record) const;

    void append(Record record);
    void replace(std::vector<Record> records);

private:
    std::string key_;
    int fields_;
    mutable std::optional<std::vector<Record>> records_;
};
