#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cmath>
#include <cstring>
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
constexpr int frameWait = 50;  // milliseconds, for the lock of another program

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

bool hasLog(const std::string& path) {
    std::error_code error;
    return fs::file_size(path + "-wal", error) > 0 && !error;
}

std::string unusedName(const std::string& stem) {
    std::error_code ignored;
    std::string name = stem;
    for (int number = 2; fs::exists(name, ignored) || hasLog(name); ++number) name = fillIn("%s-%d", stem, number);
    return name;
}

// Copied, not moved, so that a crash before its replacement leaves the damage to be found again.
bool keepAside(const std::string& path, const std::string& damage) {
    const std::string kept = unusedName(path + ".damaged");
    std::error_code error, ignored;
    if (!isMissing(path)) fs::copy_file(path, kept, error);
    if (!error && hasLog(path)) fs::copy_file(path + "-wal", kept + "-wal", error);
    if (error) {  // half a copy would only fill the disk
        for (const char* ending : {"", "-wal"}) fs::remove(kept + ending, ignored);
        return false;
    }
    if (!isMissing(path))
        logLine(fillIn("The save %s is damaged (%s). It is kept as %s.", path, damage, kept));
    else
        logLine(fillIn("The save %s is missing.%s", path, hasLog(path) ? " Its log is kept as " + kept + "-wal." : ""));
    return true;
}

// The log of the old file must not be played into the new one.
bool putInPlace(const std::string& fresh, const std::string& path) {
    if (isMissing(fresh)) return false;
    unlink((path + "-wal").c_str());
    unlink((path + "-shm").c_str());
    return std::rename(fresh.c_str(), path.c_str()) == 0;
}

bool replaceFile(const std::string& path, const NameTable<Value>& values) {
    const std::string image = Database::imageOf(values), fresh = path + ".new";
    if (image.empty() || !writeFile(fresh, image)) return false;
    if (hasLog(path)) unlink(path.c_str());  // after a crash it would pass for sound without its log
    return putInPlace(fresh, path);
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
        const auto found = values_.find(key);
        if (found == values_.end()) {
            values_.emplace(*changed_.emplace(key).first, std::move(value));
        } else if (!(found->second == value)) {
            changed_.emplace(key);
            found->second = std::move(value);
        }
    }

    void erase(std::string_view key) override {
        if (has(key)) values_.erase(*changed_.emplace(key).first);
    }

    Value entries() const override {
        Value::Members members(values_.begin(), values_.end());
        std::ranges::sort(members, {}, &Value::Members::value_type::first);
        return members;
    }

    // Once a program keeps its lock, no frame waits for it any more.
    void commit() override { commit(failing_ ? 0 : frameWait); }
    void renewCopy() override {
        commit(Database::longWait);
        if (failing_) leaveFileBehind();
        if (!database_ || !changed_.empty() || values_.empty()) return;
        database_->emptyLog();  // so that the copy never holds more than the file, whatever becomes of the log
        if (!replaceFile(copyPath_, values_)) logLine(fillIn("The copy %s cannot be written.", copyPath_));
    }

    Found found() const override { return found_; }
    bool failing() const override { return failing_; }

private:
    void commit(int wait) {
        if (changed_.empty() || !database_) return;
        const bool saved = database_->save(changed_, values_, wait);
        if (saved) changed_.clear();
        if (saved && failing_) logLine(fillIn("The save %s is written again.", path_));
        if (!saved && !failing_) {
            logLine(
                fillIn("The save %s cannot be written (%s). The game keeps trying.", path_, database_->lastError()));
        }
        failing_ = !saved;
    }

    // A program that keeps its lock keeps the old file.
    bool leaveFileBehind() {
        if (!database_->lockedOut() || !replaceFile(path_, values_)) return false;
        if (load() != Health::sound || !database_->prepareToWrite(values_)) return false;
        changed_.clear();
        failing_ = false;
        return true;
    }

    void start() {
        if (lock_.heldByAnother()) {
            load();
            return giveUpSaving(Found::inUse, "the game is already running with it");
        }
        const std::string folder = fs::path(path_).parent_path();
        std::error_code ignored;
        // Earlier versions let others read them, and from a disc they may come back as read-only.
        fs::permissions(folder, fs::perms::owner_all, fs::perm_options::add, ignored);
        for (const char* ending : {"", "-wal", "-shm", ".copy"}) fs::permissions(path_ + ending, ownerOnly, ignored);
        for (const std::string& path : {folder, path_, path_ + "-wal"})
            if (isForbidden(path)) return giveUpSaving(Found::forbidden, "the user has no right to " + path);

        const Health health = find();
        if (!isLegible()) return giveUpSaving(Found::otherKey, "it was written with another key");
        if (health == Health::newer) return giveUpSaving(Found::newer, "a later version of the game has written it");
        // Before the save gets the number of this format: one that only the save bears counts as damage.
        if (health == Health::sound && found_ == Found::sound) renewCopy();
        if (health != Health::sound || !(database_->prepareToWrite(values_) || leaveFileBehind()))
            return giveUpSaving(Found::unreachable, database_ ? database_->lastError() : obstacle_);
    }

    // Which file wins:
    //
    //     save                                copy                 the game goes on with
    //     sound, with values                  any                  the save
    //     missing                             missing              the log, if it holds all; else a new town
    //     missing, damaged or without values  sound                what is left of the save, and the copy for the rest
    //                                         missing or damaged   what is left of the save
    //     of a later format                   sound                the same: damage has made up the number
    //     anything else                                            nothing, and all stays as it is
    Health find() {
        const std::string fresh = path_ + ".new";
        if (isMissing(path_)) putInPlace(fresh, path_);  // a crash has cut its replacement short
        unlink(fresh.c_str());
        const bool hasCopy = !isMissing(copyPath_);
        if (isMissing(path_) && !hasCopy && !writeFile(path_, Database::imageOf({}))) return refusedBySystem();
        if (isMissing(path_)) return recover(Health::damaged, "it is missing");
        const Health health = load();
        if (health == Health::unreachable) return health;
        if (health != Health::sound) return recover(health, database_->lastError());
        return values_.empty() && hasCopy ? recover(Health::damaged, "its values are gone") : health;
    }

    Health load() {
        database_ = std::make_unique<Database>(path_);
        return database_->load(values_);
    }

    bool isLegible() const { return !canRead_ || canRead_(entries()); }

    // Writes the file anew: what could be read of it, and all else from the copy.
    Health recover(Health health, const std::string& damage) {
        const bool hasCopy = !isMissing(copyPath_);
        Database copy(copyPath_);
        NameTable<Value> copied;
        const Health copyHealth = hasCopy ? copy.load(copied) : Health::damaged;
        if (copyHealth == Health::unreachable)
            logLine(fillIn("The copy %s cannot be read (%s).", copyPath_, copy.lastError()));
        // Damage can make a later number of any, but the game that has written one gives it to the copy too.
        if (health == Health::newer && copyHealth != Health::sound) return health;
        if (copyHealth == Health::unreachable || copyHealth == Health::newer) return copyHealth;
        if (health == Health::newer) database_->load(values_, anyFormat);
        values_.merge(copied);
        if (!isLegible()) return health;

        if (!keepAside(path_, damage)) return Health::unreachable;
        if (hasCopy && copyHealth != Health::sound && !keepAside(copyPath_, copy.lastError()))
            return Health::unreachable;
        database_.reset();  // while its file is still there
        if (!replaceFile(path_, values_)) return refusedBySystem();

        found_ = copyHealth == Health::sound ? Found::recovered : Found::incomplete;
        logLine(found_ == Found::recovered ? "The game goes on from the copy, for what was lost."
                : values_.empty()          ? "There is no sound copy of it: the game begins anew."
                                           : "There is no sound copy of it: the game goes on with what is left.");
        return load();
    }

    Health refusedBySystem() {
        obstacle_ = std::strerror(errno);
        return Health::unreachable;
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
    std::string obstacle_ = "it could not be recovered";
};

}  // namespace

std::unique_ptr<Store> openStore(const std::string& folder, CanRead canRead) {
    return std::make_unique<SqliteStore>(folder, std::move(canRead));
}

}  // namespace engine
