#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cmath>
#include <filesystem>
#include <limits>

#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/store/Store.h"
#include "engine/store/sqlite/Database.h"

namespace engine {
namespace {

namespace fs = std::filesystem;
using Health = Database::Health;

constexpr int anyFormat = std::numeric_limits<int>::max();
constexpr fs::perms ownerOnly = fs::perms::owner_read | fs::perms::owner_write;

// Two games that wrote their keys in turn would leave a town that neither has played: only the first may write.
class FolderLock {
public:
    explicit FolderLock(const std::string& folder) {
        std::error_code ignored;
        fs::create_directories(folder, ignored);
        handle_ = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
        heldByAnother_ = flock(handle_, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK;
    }
    ~FolderLock() {
        if (handle_ >= 0) close(handle_);
    }
    FolderLock(const FolderLock&) = delete;
    FolderLock& operator=(const FolderLock&) = delete;

    bool heldByAnother() const { return heldByAnother_; }

private:
    int handle_;
    bool heldByAnother_;
};

bool isMissing(const std::string& path) {
    std::error_code error;
    return !fs::exists(path, error) && !error;
}

std::string unusedName(const std::string& stem) {
    std::error_code ignored;
    std::string name = stem;
    for (int number = 2; fs::exists(name, ignored); ++number) name = fillIn("%s-%d", stem, number);
    return name;
}

// Copied, not moved, so that a crash before its replacement leaves the damage to be found again.
bool keepAside(const std::string& path, const std::string& damage) {
    const std::string kept = unusedName(path + ".damaged");
    std::error_code error;
    fs::copy_file(path, kept, error);
    if (!error && !readFile(path + "-wal").empty()) fs::copy_file(path + "-wal", kept + "-wal", error);
    if (!error) logLine(fillIn("The save %s is damaged (%s). It is kept as %s.", path, damage, kept));
    return !error;
}

// The log of the old file must not be played into the new one.
bool replaceFile(const std::string& path, const NameTable<Value>& values) {
    const std::string image = Database::imageOf(values);
    if (image.empty()) return false;
    unlink((path + "-wal").c_str());
    unlink((path + "-shm").c_str());
    return writeFile(path, image);
}

// All values live in memory; the file only hears of those that changed.
class SqliteStore : public Store {
public:
    SqliteStore(const std::string& folder, CanRead canRead)
        : lock_(folder), path_(fs::path(folder) / "save.db"), copyPath_(path_ + ".copy"), canRead_(std::move(canRead)) {
        start();
    }

    const Value& read(std::string_view key) const override {
        const auto found = values_.find(key);
        return found == values_.end() ? Value::null : found->second;
    }

    void write(std::string_view key, Value value) override {
        assert(!value.isList() && !value.isObject());
        if (value.isNull() || std::isnan(value.number().value_or(0))) return erase(key);
        if (read(key) == value) return;
        values_[*changed_.emplace(key).first] = std::move(value);
    }

    void erase(std::string_view key) override {
        if (has(key)) values_.erase(*changed_.emplace(key).first);
    }

    Value entries() const override {
        Value::Members members(values_.begin(), values_.end());
        std::ranges::sort(members, {}, &Value::Members::value_type::first);
        return members;
    }

    void commit() override {
        if (changed_.empty() || !database_) return;
        const bool saved = database_->save(changed_, values_);
        if (saved) changed_.clear();
        if (saved && failing_) logLine(fillIn("The save %s is written again.", path_));
        if (!saved && !failing_) {
            logLine(
                fillIn("The save %s cannot be written (%s). The game keeps trying.", path_, database_->lastError()));
        }
        failing_ = !saved;
    }

    void renewCopy() override {
        if (!database_ || !changed_.empty() || values_.empty()) return;
        if (!replaceFile(copyPath_, values_)) logLine(fillIn("The copy %s cannot be written.", copyPath_));
    }

    Found found() const override { return found_; }
    bool failing() const override { return failing_; }

private:
    void start() {
        if (lock_.heldByAnother()) {
            load();
            return giveUpSaving(Found::inUse, "the game is already running with it");
        }
        for (const std::string& path : {fs::path(path_).parent_path().string(), path_, path_ + "-wal"})
            if (isForbidden(path)) return giveUpSaving(Found::forbidden, "the user has no right to " + path);
        std::error_code ignored;
        // Earlier versions let others read them, and from a disc they may come back as read-only.
        for (const std::string& path : {path_, copyPath_}) fs::permissions(path, ownerOnly, ignored);

        if (isMissing(path_) && isMissing(copyPath_)) replaceFile(path_, {});
        const bool lost = isMissing(path_) && !isMissing(copyPath_);
        Health health = lost ? Health::damaged : load();
        if (health != Health::sound && health != Health::unreachable) health = recover(health);
        if (!isLegible()) return giveUpSaving(Found::otherKey, "it was written with another key");
        if (health == Health::newer) return giveUpSaving(Found::newer, "a later version of the game has written it");
        // Before the save gets the number of this format: one that only the save bears counts as damage.
        if (health == Health::sound && found_ == Found::sound) renewCopy();
        if (health != Health::sound || !database_->prepareToWrite(values_))
            return giveUpSaving(Found::unreachable, database_ ? database_->lastError() : "it could not be recovered");
    }

    Health load() {
        database_ = std::make_unique<Database>(path_, lock_.heldByAnother());
        return database_->load(values_);
    }

    bool isLegible() const { return !canRead_ || canRead_(entries()); }

    // Writes the file anew: what could be read of it, and all else from the copy.
    Health recover(Health health) {
        const bool hasCopy = !isMissing(copyPath_);
        Database copy(copyPath_);
        NameTable<Value> copied;
        const Health copyHealth = hasCopy ? copy.load(copied) : Health::damaged;
        // Damage can make a later number of any, but the game that has written one gives it to the copy too.
        if (health == Health::newer && copyHealth != Health::sound) return health;
        if (copyHealth == Health::unreachable || copyHealth == Health::newer) return copyHealth;
        if (health == Health::newer) database_->load(values_, anyFormat);
        values_.merge(copied);
        if (!isLegible()) return health;

        if (!database_) logLine(fillIn("The save %s is missing.", path_));
        if (database_ && !keepAside(path_, database_->lastError())) return Health::unreachable;
        if (hasCopy && copyHealth != Health::sound && !keepAside(copyPath_, copy.lastError()))
            return Health::unreachable;
        database_.reset();  // while its file is still there

        found_ = copyHealth == Health::sound ? Found::recovered : Found::incomplete;
        logLine(found_ == Found::recovered ? "The game goes on from the copy, for what was lost."
                : values_.empty()          ? "There is no sound copy of it: the game begins anew."
                                           : "There is no sound copy of it: the game goes on with what is left.");
        return replaceFile(path_, values_) ? load() : Health::unreachable;
    }

    // A game that has not read the save must never write over it.
    void giveUpSaving(Found found, const std::string& reason) {
        logLine(fillIn("The save %s cannot be used (%s). Nothing of this run will be saved.", path_, reason));
        found_ = found;
        database_.reset();
    }

    FolderLock lock_;
    std::string path_, copyPath_;
    CanRead canRead_;
    std::unique_ptr<Database> database_;
    NameTable<Value> values_;
    std::set<std::string> changed_;
    Found found_ = Found::sound;
    bool failing_ = false;
};

}  // namespace

std::unique_ptr<Store> openStore(const std::string& folder, CanRead canRead) {
    return std::make_unique<SqliteStore>(folder, std::move(canRead));
}

}  // namespace engine
