#pragma once

#include <functional>
#include <set>
#include <string>

#include "engine/core/NameTable.h"
#include "engine/files/Value.h"
#include "engine/store/Store.h"

struct sqlite3;

namespace engine {

// One SQLite file with one table of values. Each row bears a seal, a checksum by which it shows that it is as written.
class Database {
public:
    enum class Health { sound, incomplete, damaged, newer, unreachable };
    static constexpr int longWait = 2000;  // milliseconds, for the lock of another program

    // Until emptyLog() or prepareToWrite(), the file stays as it is, and so does a log that a crash has left beside it.
    explicit Database(const std::string& path);
    ~Database();
    Database(const Database&) = delete;
    Database& operator=(const Database&) = delete;

    // Checks the whole file and reads it. It is incomplete without a row whose seal is broken, or a log that cannot be
    // read. Otherwise `values` is left alone. A file without the table is damaged, unless it is of a later format.
    Health load(NameTable<Value>& values, int latestFormat = Store::saveFormat);
    // After the load and before any save. An older file gets the seals and the number of the format here.
    bool prepareToWrite(const NameTable<Value>& values);
    // Writes those keys in one transaction, and deletes the ones that have no value.
    bool save(const std::set<std::string>& keys, const NameTable<Value>& values, int wait);

    void emptyLog();  // into the file, unless another program reads that; waits until the disk has all of it
    bool lockedOut() const { return lockedOut_; }  // another program's lock has made the last writing fail

    static std::string imageOf(const NameTable<Value>& values);  // the bytes of such a file; "" when they cannot be had
    const std::string& lastError() const { return error_; }

private:
    void open();
    void holdStill();
    bool run(const std::string& sql);
    bool numberFormat();
    bool writeRows(const std::set<std::string>& keys, const NameTable<Value>& values);
    bool transact(const std::function<bool()>& work);
    Health checkShape(int latestFormat);
    Health failure();
    bool refused();  // false, and notes why
    Health refusal(Health health, const char* reason);
    std::string image() const;

    std::string path_;
    sqlite3* connection_ = nullptr;
    int format_ = 0;
    bool sealed_ = true;
    bool lockedOut_ = false;
    unsigned saves_ = 0;
    std::string error_;
};

}  // namespace engine
