#pragma once

#include <set>
#include <string>

#include "engine/core/NameTable.h"
#include "engine/files/Value.h"

struct sqlite3;

namespace engine {

// One SQLite file with one table of values.
class Database {
public:
    enum class Health { sound, damaged, unreachable };

    explicit Database(const std::string& path);
    ~Database();
    Database(const Database&) = delete;
    Database& operator=(const Database&) = delete;

    // Checks the whole file and reads it; `values` is left alone unless it is sound. A file without the table is
    // damaged.
    Health load(NameTable<Value>& values);
    // Writes those keys in one transaction, and deletes the ones that have no value.
    bool save(const std::set<std::string>& keys, const NameTable<Value>& values);

    std::string image() const;        // the bytes of a file with the same content; "" when they cannot be had
    static std::string emptyImage();  // those of a new store
    const std::string& lastError() const { return error_; }

private:
    bool run(const char* sql);
    bool writeRows(const std::set<std::string>& keys, const NameTable<Value>& values);
    Health failure();

    sqlite3* connection_ = nullptr;
    std::string error_;
};

}  // namespace engine
