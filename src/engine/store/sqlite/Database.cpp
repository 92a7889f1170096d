#include "engine/store/sqlite/Database.h"

#include <endian.h>
#include <fcntl.h>
#include <sqlite3.h>
#include <unistd.h>

#include <array>
#include <bit>
#include <fstream>
#include <memory>

#include "engine/files/Files.h"

namespace engine {
namespace {

using Statement = std::unique_ptr<sqlite3_stmt, decltype(&sqlite3_finalize)>;

constexpr size_t formatVersionsAt = 18;  // two bytes of the file's header; 2 stands for the write-ahead log

constexpr auto sealedTable = "CREATE TABLE entries (key TEXT PRIMARY KEY, value, seal) WITHOUT ROWID";
constexpr auto olderTable = "CREATE TABLE entries (key TEXT PRIMARY KEY, value) WITHOUT ROWID";

// Stored saves rely on the exact result: FNV-1a of the key, a letter for the kind, and the value.
int64_t sealOf(const std::string& key, const Value& value) {
    uint64_t hash = 0xcbf29ce484222325;
    const auto add = [&](std::string_view bytes) {
        for (const char byte : bytes) hash = (hash ^ uint8_t(byte)) * 0x100000001b3;
    };
    add({key.c_str(), key.size() + 1});  // with the zero at its end
    if (const auto text = value.text()) {
        add("t");
        add(*text);
    } else if (const auto whole = value.integer()) {
        add("i" + std::to_string(*whole));
    } else if (const auto real = value.number()) {
        add("r" + std::to_string(std::bit_cast<uint64_t>(*real)));
    } else if (const auto flag = value.flag()) {
        add(*flag ? "f1" : "f0");
    }
    return int64_t(hash);
}

std::set<std::string> keysOf(const NameTable<Value>& values) {
    std::set<std::string> keys;
    for (const auto& entry : values) keys.insert(entry.first);
    return keys;
}

Statement prepare(sqlite3* connection, const char* sql) {
    sqlite3_stmt* statement = nullptr;
    sqlite3_prepare_v2(connection, sql, -1, &statement, nullptr);
    return {statement, sqlite3_finalize};
}

std::string textAt(sqlite3_stmt* row, int column) {
    const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(row, column));
    return text ? std::string(text, size_t(sqlite3_column_bytes(row, column))) : "";
}

// SQLite has no flags: they are kept as blobs, which nothing else uses.
Value valueAt(sqlite3_stmt* row, int column) {
    switch (sqlite3_column_type(row, column)) {
    case SQLITE_TEXT: return textAt(row, column);
    case SQLITE_INTEGER: return int64_t(sqlite3_column_int64(row, column));
    case SQLITE_FLOAT: return sqlite3_column_double(row, column);
    case SQLITE_BLOB: return textAt(row, column) == "1";
    default: return {};
    }
}

int bindText(sqlite3_stmt* statement, int index, std::string_view text) {
    return sqlite3_bind_text(statement, index, text.data(), int(text.size()), SQLITE_STATIC);
}

int bindValue(sqlite3_stmt* statement, int index, const Value& value) {
    if (const auto text = value.text()) return bindText(statement, index, *text);
    if (const auto whole = value.integer()) return sqlite3_bind_int64(statement, index, *whole);
    if (const auto real = value.number()) return sqlite3_bind_double(statement, index, *real);
    if (const auto flag = value.flag()) return sqlite3_bind_blob(statement, index, *flag ? "1" : "0", 1, SQLITE_STATIC);
    return sqlite3_bind_null(statement, index);
}

// The file may come from anybody, and what SQL it brings along must not run.
void distrust(sqlite3* connection) {
    constexpr std::pair<int, int> settings[] = {{SQLITE_DBCONFIG_ENABLE_TRIGGER, 0},
                                                {SQLITE_DBCONFIG_ENABLE_VIEW, 0},
                                                {SQLITE_DBCONFIG_TRUSTED_SCHEMA, 0},
                                                {SQLITE_DBCONFIG_DEFENSIVE, 1}};
    for (const auto& [setting, on] : settings) sqlite3_db_config(connection, setting, on, nullptr);
    sqlite3_exec(connection, "PRAGMA cell_size_check = ON; PRAGMA mmap_size = 0", nullptr, nullptr, nullptr);
}

// SQLite holds no lock on the log that opening and closing it here would lose.
const char* logOf(sqlite3* connection) { return sqlite3_filename_wal(sqlite3_db_filename(connection, "main")); }

constexpr int savesBetweenWriteBacks = 32;

// When the log is full, a frame waits until it is on the disk. So the system is told to begin early; nobody waits.
void beginWritingBack(sqlite3* connection) {
    const int log = open(logOf(connection), O_RDONLY | O_CLOEXEC);
    if (log < 0) return;
    sync_file_range(log, 0, 0, SYNC_FILE_RANGE_WRITE);
    close(log);
}

// SQLite takes a log whose head is damaged for an empty one. The last two words of the head are a checksum.
bool isBroken(const std::string& log) {
    std::array<uint32_t, 8> head;
    if (!std::ifstream(log, std::ios::binary).read(reinterpret_cast<char*>(head.data()), sizeof head)) return false;
    uint32_t first = 0, second = 0;
    for (size_t i = 0; i < 6; i += 2) {
        first += head[i] + second;
        second += head[i + 1] + first;
    }
    const bool isBlank = first == 0;  // as a power cut can leave it
    return isBlank || first != be32toh(head[6]) || second != be32toh(head[7]);
}

}  // namespace

Database::Database(const std::string& path) : path_(path) {
    open();
    holdStill();
}

Database::~Database() { sqlite3_close(connection_); }

void Database::open() {
    sqlite3_open_v2(path_.c_str(), &connection_, SQLITE_OPEN_READWRITE, nullptr);
    distrust(connection_);
    sqlite3_busy_timeout(connection_, longWait);
}

// Closing would play the log into the file. Alone, SQLite needs no index file for the log; with others it shares
// theirs.
void Database::holdStill() {
    const int hasLog = access((path_ + "-wal").c_str(), F_OK) == 0;
    sqlite3_db_config(connection_, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, hasLog, nullptr);
    sqlite3_busy_timeout(connection_, 0);
    const bool alone = run("PRAGMA locking_mode = EXCLUSIVE; PRAGMA user_version");
    if (!alone && sqlite3_errcode(connection_) == SQLITE_BUSY) run("PRAGMA locking_mode = NORMAL");
    sqlite3_busy_timeout(connection_, longWait);
}

bool Database::run(const std::string& sql) {
    return sqlite3_exec(connection_, sql.c_str(), nullptr, nullptr, nullptr) == SQLITE_OK;
}

bool Database::numberFormat() { return run("PRAGMA user_version = " + std::to_string(Store::saveFormat)); }

// A full disk or a missing right is no damage: such a file must stay where it is.
Database::Health Database::failure() {
    error_ = sqlite3_errmsg(connection_);
    const int code = sqlite3_errcode(connection_);
    const bool damaged = code == SQLITE_CORRUPT || code == SQLITE_NOTADB || code == SQLITE_ERROR;
    return damaged ? Health::damaged : Health::unreachable;
}

Database::Health Database::refusal(Health health, const char* reason) {
    error_ = reason;
    return health;
}

Database::Health Database::checkShape(int latestFormat) {
    const Statement number = prepare(connection_, "PRAGMA user_version");
    if (!number || sqlite3_step(number.get()) != SQLITE_ROW) return failure();
    format_ = sqlite3_column_int(number.get(), 0);
    if (format_ > latestFormat) return refusal(Health::newer, "it bears the number of a later version");

    const Statement table = prepare(connection_,
                                    "SELECT (SELECT sql FROM sqlite_master WHERE name = 'entries'),"
                                    " (SELECT count(*) FROM pragma_index_list('entries') WHERE origin = 'c'),"
                                    " (SELECT count(*) FROM sqlite_master WHERE sql NOT LIKE 'CREATE TRIGGER %')");
    if (!table || sqlite3_step(table.get()) != SQLITE_ROW) return failure();
    sealed_ = textAt(table.get(), 0) == sealedTable;
    if (!sealed_ && textAt(table.get(), 0) != olderTable)
        return refusal(Health::damaged, "its table is not that of a save");

    // Each write would reckon what a further index asks for, and that may take hours. So would a check of other tables,
    // such as a tool for databases leaves there.
    if (sqlite3_column_int(table.get(), 1) > 0) return refusal(Health::incomplete, "it has an index that no save has");
    const bool isAlone = sqlite3_column_int(table.get(), 2) == 1;
    const Statement check =
        prepare(connection_, isAlone ? "PRAGMA integrity_check(1)" : "PRAGMA integrity_check(entries)");
    if (!check || sqlite3_step(check.get()) != SQLITE_ROW) return failure();
    if (textAt(check.get(), 0) != "ok") return refusal(Health::damaged, "its pages do not fit together");

    // SQLite would read such a file, and refuse every write for good.
    const std::string bytes = image();
    if (!bytes.empty() && uint8_t(bytes[formatVersionsAt]) > 2)
        return refusal(Health::damaged, "its header is of no known format");
    return Health::sound;
}

Database::Health Database::load(NameTable<Value>& values, int latestFormat) {
    Health health = checkShape(latestFormat);
    if (health != Health::sound && health != Health::incomplete) return health;
    if (isBroken(path_ + "-wal")) health = refusal(Health::incomplete, "its log cannot be read");
    const Statement rows = prepare(connection_, "SELECT * FROM entries");
    if (!rows) return failure();

    NameTable<Value> found;
    int step;
    while ((step = sqlite3_step(rows.get())) == SQLITE_ROW) {
        const bool isText = sqlite3_column_type(rows.get(), 0) == SQLITE_TEXT;  // else no write would replace the row
        const std::string key = textAt(rows.get(), 0);
        Value value = valueAt(rows.get(), 1);
        if (sealed_ && (!isText || sqlite3_column_int64(rows.get(), 2) != sealOf(key, value))) {
            health = refusal(Health::incomplete, "a value is not as it was written");
        } else if (!value.isNull()) {
            found.emplace(key, std::move(value));
        }
    }
    if (step != SQLITE_DONE) return failure();
    values = std::move(found);
    return health;
}

bool Database::prepareToWrite(const NameTable<Value>& values) {
    sqlite3_close(connection_);
    open();
    if (!run("PRAGMA user_version")) return refused();  // the log cannot be made
    // With the log, a commit outlives the process without waiting for the disk.
    if (run("PRAGMA journal_mode = WAL")) run("PRAGMA synchronous = NORMAL");
    if (format_ != Store::saveFormat && !numberFormat()) return refused();
    if (sealed_) return true;
    sealed_ =
        transact([&] { return run("DROP TABLE entries") && run(sealedTable) && writeRows(keysOf(values), values); });
    return sealed_;
}

bool Database::writeRows(const std::set<std::string>& keys, const NameTable<Value>& values) {
    const Statement put = prepare(connection_, "INSERT OR REPLACE INTO entries VALUES (?, ?, ?)");
    const Statement drop = prepare(connection_, "DELETE FROM entries WHERE key = ?");
    if (!put || !drop) return false;
    for (const std::string& key : keys) {
        const auto found = values.find(key);
        sqlite3_stmt* statement = found == values.end() ? drop.get() : put.get();
        if (bindText(statement, 1, key) != SQLITE_OK) return false;
        if (found != values.end()) {
            if (bindValue(statement, 2, found->second) != SQLITE_OK) return false;
            sqlite3_bind_int64(statement, 3, sealOf(key, found->second));
        }
        if (sqlite3_step(statement) != SQLITE_DONE) return false;
        sqlite3_reset(statement);
    }
    return true;
}

bool Database::save(const std::set<std::string>& keys, const NameTable<Value>& values, int wait) {
    sqlite3_busy_timeout(connection_, wait);
    if (++saves_ % savesBetweenWriteBacks == 0) beginWritingBack(connection_);
    return transact([&] { return writeRows(keys, values); });
}

void Database::emptyLog() {
    int inLog = 0, inFile = 0;
    const int code = sqlite3_wal_checkpoint_v2(connection_, nullptr, SQLITE_CHECKPOINT_PASSIVE, &inLog, &inFile);
    // While another program reads the older file, SQLite does not wait until the disk has what stays in the log.
    if (code != SQLITE_OK || inFile < inLog) reachesDisk(logOf(connection_));
}

bool Database::transact(const std::function<bool()>& work) {
    if (run("BEGIN IMMEDIATE") && work() && run("COMMIT")) return true;
    refused();
    run("ROLLBACK");
    return false;
}

bool Database::refused() {
    lockedOut_ = sqlite3_errcode(connection_) == SQLITE_BUSY;
    error_ = sqlite3_errmsg(connection_);
    return false;
}

std::string Database::image() const {
    sqlite3_int64 size = 0;
    const std::unique_ptr<unsigned char, decltype(&sqlite3_free)> bytes(
        sqlite3_serialize(connection_, "main", &size, 0), sqlite3_free);
    return bytes ? std::string(reinterpret_cast<const char*>(bytes.get()), size_t(size)) : "";
}

std::string Database::imageOf(const NameTable<Value>& values) {
    Database fresh(":memory:");
    fresh.run("PRAGMA page_size = 1024");  // each frame with income changes a few small values, and writes their pages
    if (!fresh.run(sealedTable) || !fresh.numberFormat() || !fresh.save(keysOf(values), values, 0)) return "";
    std::string bytes = fresh.image();
    // Marked for the write-ahead log from the start: switching later would wait for the disk several times.
    if (!bytes.empty()) bytes.replace(formatVersionsAt, 2, "\2\2");
    return bytes;
}

}  // namespace engine
