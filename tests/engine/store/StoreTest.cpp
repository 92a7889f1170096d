/*
 * Puts the store through what can befall a save: kills, power cuts, full disks, damage, locks,
 * other users and later formats. The fixture opens a town in a temporary folder; tests that damage
 * a save close the store first, alter save.db or its neighbours -wal, .copy and .new, and open it
 * again to see what it says and holds. playFrame commits values that all derive from one number,
 * so expectWholeFrame can tell a torn frame from a whole one. Child runs a game or a foreign
 * program that can be killed, and the replaced rename and fsync kill or record at exact points.
 */
#include "engine/store/Store.h"

#include <fcntl.h>
#include <gmock/gmock.h>
#include <sqlite3.h>
#include <sys/resource.h>
#include <sys/stat.h>
#include <sys/syscall.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <map>
#include <random>

#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "support/engine/AnotherUser.h"
#include "support/engine/FullDisk.h"
#include "support/engine/TempFolder.h"

using namespace engine;
using testing::HasSubstr;

namespace {

constexpr int keysPerFrame = 40;

// Another process that tells numbers through a pipe, and lives until it is killed.
class Child {
public:
    explicit Child(const std::function<void(Child&)>& work) {
        if (pipe(pipe_) != 0 || (id_ = fork()) < 0) std::abort();
        if (id_ == 0) {
            work(*this);
            // Returning would run the rest of the test a second time in the copied process, so it
            // sleeps here, keeping its locks and connections, until a signal ends it.
            pause();
        }
        // With this end closed, the child's death ends the pipe, and hear returns nothing instead
        // of waiting for good.
        close(pipe_[1]);
    }
    ~Child() {
        kill();
        close(pipe_[0]);
    }

    void tell(int number) {
        if (write(pipe_[1], &number, sizeof number) < 0) _exit(1);
    }
    std::optional<int> hear() {
        int number = 0;
        return read(pipe_[0], &number, sizeof number) == sizeof number ? std::optional(number) : std::nullopt;
    }
    void kill() {
        // Zero means that there is nothing left to kill; passed on, it would signal the test's
        // whole process group.
        if (id_ == 0) return;
        ::kill(id_, SIGKILL);
        // Waiting makes sure that the process and its file locks are gone before the test goes on.
        waitpid(std::exchange(id_, 0), nullptr, 0);
    }

private:
    int pipe_[2];
    pid_t id_ = 0;
};

int renamesToLive = -1;  // at 0 the next one kills

// What a power cut would leave of each file, by its inode: the bytes that have reached the disk.
std::optional<std::map<ino_t, std::string>> disk;

// Records the whole file as it is at this sync; what is written later counts as lost until the
// next one. The inode keeps the record with the file through a renaming.
void noteOnDisk(int handle) {
    struct stat file;
    if (!disk || fstat(handle, &file) != 0 || !S_ISREG(file.st_mode)) return;
    std::string& bytes = (*disk)[file.st_ino];
    bytes.resize(size_t(file.st_size));
    if (pread(handle, bytes.data(), bytes.size(), 0) != file.st_size) std::abort();
}

std::string logOf(const std::function<void()>& work) {
    testing::internal::CaptureStderr();
    work();
    return testing::internal::GetCapturedStderr();
}

sqlite3* connect(const std::string& path) {
    sqlite3* connection = nullptr;
    sqlite3_open(path.c_str(), &connection);
    return connection;
}

// Gives the first column of the last row as a number, or -1 if the statement yields no row.
int query(const std::string& path, const char* sql) {
    sqlite3* connection = connect(path);
    int answer = -1;
    const auto take = [](void* to, int, char** values, char**) { return *static_cast<int*>(to) = atoi(*values), 0; };
    EXPECT_EQ(sqlite3_exec(connection, sql, take, &answer, nullptr), SQLITE_OK) << sql;
    sqlite3_close(connection);
    return answer;
}

// Another program that has the save open, until it is killed.
struct Onlooker : Child {
    // Nothing closes the connection, so the transaction that the SQL begins stays open as long as
    // the process lives. The constructor returns only after the SQL has run, so that its locks are
    // in place by then.
    Onlooker(const std::string& path, const char* sql)
        : Child([&](Child& self) { self.tell(sqlite3_exec(connect(path), sql, nullptr, nullptr, nullptr)); }) {
        EXPECT_EQ(hear(), SQLITE_OK);
    }
};
constexpr auto reading = "BEGIN; SELECT * FROM entries";

// The length changes with the number: frame 1 has 300 x after its digit, frame 6 has 1800, frame 7
// none.
std::string payload(int frame) { return std::to_string(frame) + std::string(size_t(frame % 7 * 300), 'x'); }

struct StoreTest : testing::Test {
    // Returns what the store had to say.
    std::string open(const std::string& town, CanRead canRead = nullptr) {
        // The old store has to close first; otherwise the new one would be opened while it still
        // has the save.
        store.reset();
        return logOf([&] { store = openStore(town, canRead); });
    }
    std::string reopen() { return open(folder.path()); }
    void playFrame(int frame) {
        store->write("frame", frame);
        for (int key = 0; key < keysPerFrame; ++key) store->write(std::to_string(key), payload(frame));
        store->commit();
    }
    void expectWholeFrame(int frame) {
        EXPECT_EQ(store->integer("frame"), frame);
        for (int key = 0; key < keysPerFrame; ++key) ASSERT_EQ(store->text(std::to_string(key)), payload(frame));
    }

    // Comes first, as file and store are made from its path, and goes last, after the store has
    // closed.
    TempFolder folder;
    std::string file = folder.path() + "save.db";
    std::unique_ptr<Store> store = openStore(folder.path());
};

}  // namespace

// In place of those of the system, for the store and for SQLite.
extern "C" int rename(const char* from, const char* to) noexcept {
    // A negative count lets every renaming through. With 2, two pass, and the third kills the
    // process before it takes place.
    if (renamesToLive >= 0 && renamesToLive-- == 0) raise(SIGKILL);
    // Calling rename here would only come back to this function.
    return renameat(AT_FDCWD, from, AT_FDCWD, to);
}
extern "C" int fsync(int handle) {
    noteOnDisk(handle);
    return int(syscall(SYS_fsync, handle));
}
extern "C" int fdatasync(int handle) { return fsync(handle); }

TEST_F(StoreTest, KeepsEachKeyInItsLastKind) {
    store->write("changed", "text");
    store->write("erased", 1);
    store->commit();
    store->write("changed", 12);
    store->erase("erased");
    store->write("digits", "007");
    store->write("empty", "");
    store->write("flag", false);
    store->write("real", 2.);
    store->write("x'); DROP TABLE entries; --", std::string("a\0b", 3));
    const std::string expected =
        R"({"changed":12,"digits":"007","empty":"","flag":false,"real":2.0,"x'); DROP TABLE entries; --":"a\u0000b"})";
    EXPECT_EQ(toJson(store->entries()), expected);
    store->commit();
    store->write("uncommitted", 1);

    EXPECT_EQ(reopen(), "");
    EXPECT_EQ(toJson(store->entries()), expected);
    EXPECT_EQ(store->text("empty", "default"), "");
    // A key that holds a number reads as empty text, and the default is for missing keys; integer,
    // however, returns its default for the text "007".
    EXPECT_EQ(store->text("changed", "default"), "");
    EXPECT_EQ(store->text("erased", "default"), "default");
    EXPECT_EQ(store->integer("digits", -1), -1);
    EXPECT_FALSE(store->flag("flag", true));
}

TEST_F(StoreTest, AFrameThatChangesNothingLeavesTheFileAlone) {
    playFrame(1);
    const std::string log = readFile(file + "-wal");
    playFrame(1);
    EXPECT_FALSE(log.empty());
    EXPECT_TRUE(readFile(file + "-wal") == log);
}

// A town that is left alone does this all day.
TEST_F(StoreTest, AFrameThatChangesAFewValuesWritesLittle) {
    for (int key = 0; key < 400; ++key) store->write("key_" + std::to_string(key), payload(100'000'000 + key));
    store->commit();
    const auto logSize = [&] { return std::filesystem::file_size(file + "-wal"); };
    const auto before = logSize();
    constexpr int frames = 50;
    for (int frame = 0; frame < frames; ++frame) {
        for (const char* key : {"key_1", "key_250", "key_399"}) store->write(key, 200'000'000 + frame);
        store->commit();
    }
    // At SQLite's usual page size of 4096 bytes, three changed pages would put over 12000 bytes
    // into the log; this limit leaves room for one page a frame.
    EXPECT_LT((logSize() - before) / frames, 5000);
}

TEST_F(StoreTest, EveryFinishedFrameOutlivesAKill) {
    std::mt19937 chance(std::random_device{}());
    playFrame(1);
    int confirmed = 1;
    for (int round = 0; round < 60; ++round) {
        // Closed before the fork, since an SQLite connection must not be carried over into a child
        // process.
        store.reset();
        Child game([&](Child& self) {
            store = openStore(folder.path());
            for (int frame = confirmed + 1;; ++frame) {
                playFrame(frame);
                self.tell(frame);
            }
        });
        // Most kills fall among the writes, the others into the start.
        if (round % 4 != 0) confirmed = game.hear().value();
        usleep(chance() % (round % 4 != 0 ? 30'000 : 3'000));
        game.kill();
        while (const auto frame = game.hear()) confirmed = *frame;

        ASSERT_EQ(reopen(), "");
        const int found = store->integer("frame");
        // The kill may fall between a commit and its telling, so one frame more than the last one
        // heard is right as well.
        ASSERT_THAT(found, testing::AnyOf(confirmed, confirmed + 1));
        expectWholeFrame(confirmed = found);
    }
}

TEST_F(StoreTest, ADamagedFileIsKeptAndTheCopyOfTheLastStartGoesOn) {
    const std::function<void(std::string&)> damages[] = {
        [](std::string& bytes) { bytes.replace(0, 6, "ruined"); },
        [](std::string& bytes) { bytes.resize(bytes.size() / 2); },
        [](std::string& bytes) { bytes.replace(4096, 8192, 8192, '\x55'); },
        [](std::string& bytes) { bytes.clear(); },
    };
    playFrame(5);
    // The start renews the copy with frame 5. Frame 6 is then only in the save that gets ruined,
    // and is lost each time.
    reopen();
    int count = 0;
    for (const auto& damage : damages) {
        playFrame(6);
        store.reset();
        std::string bytes = readFile(file);
        damage(bytes);
        writeFile(file, bytes);

        // The names count up, from .damaged over .damaged-2 to .damaged-4, so that no kept file
        // replaces an earlier one.
        const std::string kept = file + ".damaged" + (++count == 1 ? "" : "-" + std::to_string(count));
        EXPECT_THAT(reopen(), HasSubstr("It is kept as " + kept + ".\nThe game goes on from the copy"));
        EXPECT_TRUE(readFile(kept) == bytes);
        expectWholeFrame(5);
    }
}

TEST_F(StoreTest, NoFlippedBitChangesAValueInSilence) {
    for (int key = 0; key < 120; ++key) store->write("key_" + std::to_string(key), payload(key).substr(0, 40 + key));
    store->write("flag", true);
    store->write("real", 0.25);
    store->write("whole", 70000);
    store->commit();
    store->renewCopy();
    const Value written = store->entries();
    store.reset();
    const std::string sound = readFile(file);

    std::mt19937 chance(1);
    int noticed = 0;
    for (int round = 0; round < 250; ++round) {
        store.reset();
        std::string bytes = sound;
        const size_t bit = chance() % (8 * bytes.size());
        // Bit 19, for example, is in byte 2, with the mask 1 << 3, as % binds tighter than <<.
        bytes[bit / 8] ^= char(1 << bit % 8);
        std::ofstream(file, std::ios::binary) << bytes;
        reopen();
        ASSERT_TRUE(store->entries() == written) << "bit " << bit;
        ASSERT_THAT(store->found(), testing::AnyOf(Store::Found::sound, Store::Found::recovered)) << "bit " << bit;
        noticed += store->found() == Store::Found::recovered;
    }
    // A flip may hit a byte that carries no value and pass unnoticed; this lower bound makes sure
    // that damage is found at all.
    EXPECT_GT(noticed, 50);
}

TEST_F(StoreTest, OnlyTheDamagedValueComesFromTheCopy) {
    store->write("layout", "old layout");
    store->write("money", 1);
    store->commit();
    store->renewCopy();
    store->write("layout", "new layout");
    store->write("money", 2);
    store->commit();
    store.reset();
    const std::string copy = readFile(file + ".copy");
    std::string bytes = readFile(file);
    // The length stays the same, so the database remains well formed for SQLite, and only a check
    // of the value itself can find this.
    bytes[bytes.find("new layout")] = 'N';
    writeFile(file, bytes);

    reopen();
    EXPECT_EQ(toJson(store->entries()), R"({"layout":"old layout","money":2})");
    EXPECT_TRUE(readFile(file + ".damaged") == bytes);
    EXPECT_TRUE(readFile(file + ".copy") == copy);
    EXPECT_EQ(reopen(), "");
}

TEST_F(StoreTest, WithoutASoundCopyTheGameBeginsAnewAndSaves) {
    store.reset();
    writeFile(file, std::string(5000, 'x'));
    writeFile(file + ".copy", std::string(5000, 'y'));
    EXPECT_THAT(reopen(), HasSubstr("begins anew"));
    EXPECT_EQ(store->found(), Store::Found::incomplete);
    playFrame(3);
    EXPECT_EQ(reopen(), "");
    expectWholeFrame(3);
}

TEST_F(StoreTest, WhatAForeignSaveWouldDoToTheGamesWritesDoesNotHappen) {
    playFrame(1);
    store.reset();
    const std::string sound = readFile(file);
    // The trigger would empty the table after each insert. The index admits each value that begins
    // with 2x only once, but in frame 2 all 40 keys hold the same one; the values of frame 1 begin
    // with 1, so the index can be created.
    for (const char* sql : {"CREATE TRIGGER t AFTER INSERT ON entries BEGIN DELETE FROM entries; END",
                            "CREATE UNIQUE INDEX i ON entries (value) WHERE value LIKE '2x%'"}) {
        store.reset();
        writeFile(file, sound);
        query(file, sql);
        reopen();
        expectWholeFrame(1);
        playFrame(2);
        reopen();
        expectWholeFrame(2);
    }
}

TEST_F(StoreTest, WhatAToolForDatabasesLeavesInASaveIsNoDamage) {
    playFrame(1);
    store.reset();
    query(file, "ANALYZE");
    // The row breaks the CHECK of its table, which SQLite's own integrity check reports, but that
    // table is not the game's.
    query(file, "PRAGMA ignore_check_constraints = ON; CREATE TABLE more (a CHECK (a)); INSERT INTO more VALUES (0)");
    EXPECT_EQ(reopen(), "");
    EXPECT_EQ(store->found(), Store::Found::sound);
    expectWholeFrame(1);
}

TEST_F(StoreTest, ASaveOfALaterFormatIsLeftAlone) {
    playFrame(1);
    store->renewCopy();
    store.reset();
    EXPECT_EQ(query(file, "PRAGMA user_version"), Store::saveFormat);
    EXPECT_EQ(query(file + ".copy", "PRAGMA user_version"), Store::saveFormat);
    query(file, "PRAGMA user_version = 0");  // as earlier versions left it
    EXPECT_EQ(reopen(), "");
    expectWholeFrame(1);
    store.reset();
    EXPECT_EQ(query(file, "PRAGMA user_version"), Store::saveFormat);

    query(file, "ALTER TABLE entries ADD COLUMN time");
    query(file, "PRAGMA user_version = 1000");
    query(file + ".copy", "PRAGMA user_version = 1000");
    const std::string later = readFile(file), copy = readFile(file + ".copy");
    // A refused store still takes writes, commits and renewals; the comparisons after it show that
    // none of them reaches the disk.
    const auto expectRefusal = [&] {
        EXPECT_THAT(reopen(), HasSubstr("a later version of the game"));
        EXPECT_EQ(store->found(), Store::Found::newer);
        playFrame(2);
        store->renewCopy();
        store.reset();
    };
    expectRefusal();
    EXPECT_TRUE(readFile(file) == later);
    EXPECT_TRUE(readFile(file + ".copy") == copy);

    std::filesystem::rename(file, file + ".copy");  // lost, and only its copy is left
    expectRefusal();
    EXPECT_TRUE(readFile(file + ".copy") == later);
    EXPECT_FALSE(std::filesystem::exists(file));
}

TEST_F(StoreTest, ALaterNumberThatTheCopyDoesNotBearIsDamage) {
    playFrame(1);
    store->renewCopy();
    playFrame(2);
    store.reset();
    const std::string sound = readFile(file);
    // Unlike in the test before, the copy keeps the known number, so the higher one in the save
    // counts as damage. In the first round the copy still holds frame 1, so frame 2 can only come
    // from the save.
    for (const int ahead : {1, 64, 1 << 16, 1 << 25}) {
        store.reset();
        writeFile(file, sound);
        query(file, ("PRAGMA user_version = " + std::to_string(Store::saveFormat + ahead)).c_str());
        reopen();
        EXPECT_EQ(store->found(), Store::Found::recovered) << ahead;
        expectWholeFrame(2);
        EXPECT_EQ(reopen(), "") << ahead;
    }
    EXPECT_TRUE(std::filesystem::exists(file + ".damaged-4"));
}

TEST_F(StoreTest, TheCopyGetsANewNumberBeforeTheSave) {
    playFrame(6);
    store->renewCopy();
    store.reset();
    query(file, "PRAGMA user_version = 0");
    query(file + ".copy", "PRAGMA user_version = 0");
    // Frame 6 takes 40 times 1801 bytes, about 72000, so writing the copy anew passes the limit of
    // 40000 and ends the child before it can tell. The save must not have its new number by then.
    Child game([&](Child& self) {
        const rlimit tooSmallForTheCopy{40'000, 40'000};  // writing beyond it kills
        setrlimit(RLIMIT_FSIZE, &tooSmallForTheCopy);
        store = openStore(folder.path());
        self.tell(1);
    });
    EXPECT_FALSE(game.hear());
    EXPECT_EQ(query(file, "PRAGMA user_version"), 0);
}

TEST_F(StoreTest, WhatTheGameCannotReadStaysAsItIsToTheLastByte) {
    namespace fs = std::filesystem;
    const auto filesIn = [](const std::string& path) {
        std::map<std::string, std::string> files;
        for (const auto& entry : fs::directory_iterator(path)) files[entry.path().filename()] = readFile(entry.path());
        return files;
    };
    playFrame(1);
    store->renewCopy();
    playFrame(2);
    const TempFolder crashed;
    // Copied while the store is open, as a crash would leave it, with the log still beside the
    // save; the first folder is closed properly.
    fs::copy(folder.path(), crashed.path());
    store.reset();

    const std::function<void(const std::string& save)> states[] = {
        [](const std::string&) {},
        [](const std::string& save) { fs::remove(save); },
        [](const std::string& save) { fs::resize_file(save, 5000); },
        [](const std::string& save) { fs::remove(save + ".copy"); },
    };
    for (const std::string& left : {folder.path(), crashed.path()}) {
        for (size_t state = 0; state < std::size(states); ++state) {
            const TempFolder town;
            fs::copy(left, town.path());
            states[state](town.path() + "save.db");
            const auto before = filesIn(town.path());
            const std::string log = logOf([&] {
                // The game accepts only a town without values, which stands for a key that fits
                // none of them.
                store = openStore(town.path(), [](const Value& entries) { return entries.members().empty(); });
            });
            EXPECT_THAT(log, HasSubstr("another key")) << state;
            EXPECT_EQ(store->found(), Store::Found::otherKey) << state;
            playFrame(3);
            store->renewCopy();
            store.reset();
            // The maps compare names as well as bytes, so a file added or removed shows too.
            EXPECT_TRUE(filesIn(town.path()) == before) << left << " " << state;
        }
    }
}

TEST_F(StoreTest, AnotherProgramKeepsNobodyFromPlayingAndSaving) {
    int frame = 1;
    playFrame(frame);
    for (const char* sql : {reading, "BEGIN IMMEDIATE"}) {
        store.reset();
        query(file, "PRAGMA user_version = 0");  // of an earlier version of the game
        Onlooker program(file, sql);
        EXPECT_EQ(reopen(), "") << sql;
        expectWholeFrame(frame);
        logOf([&] { playFrame(++frame); });
        store->renewCopy();  // as at the end
        // BEGIN IMMEDIATE leaves no other connection able to write, so the commit before the
        // renewal may fail, and its message is not checked. After the renewal the store must be
        // able to save again.
        EXPECT_FALSE(store->failing()) << sql;
        playFrame(++frame);
        store.reset();
        program.kill();
        EXPECT_EQ(reopen(), "") << sql;
        expectWholeFrame(frame);
    }
}

TEST_F(StoreTest, ASaveThatStaysLockedIsReplacedAndNoKillMeanwhileLosesAFrame) {
    bool left = false;
    // Each round kills the child one renaming later than the round before, until it gets through
    // the whole renewal and tells so.
    for (int frame = 1, renames = 0; !left; frame += 2, ++renames) {
        store.reset();
        Child game([&](Child& self) {
            store = openStore(folder.path());
            playFrame(frame);
            sqlite3_exec(connect(file), "BEGIN IMMEDIATE", nullptr, nullptr, nullptr);
            // SQLite counts its naps, not the time: without them it waits for no lock.
            sqlite3_vfs_find(nullptr)->xSleep = [](sqlite3_vfs*, int nap) { return nap; };
            logOf([&] { playFrame(frame + 1); });
            renamesToLive = renames;
            store->renewCopy();  // as at the end
            self.tell(1);
        });
        left = game.hear().has_value();
        game.kill();
        EXPECT_EQ(reopen(), "");
        const int found = store->integer("frame");
        // The first frame of the round was committed before the lock, so it must survive any kill;
        // the one after it is due once the renewal has finished.
        ASSERT_GE(found, left ? frame + 1 : frame) << "killed at renaming " << renames;
        expectWholeFrame(found);
    }
}

TEST_F(StoreTest, AfterAPowerCutTheSaveIsNoOlderThanItsCopy) {
    playFrame(1);
    disk.emplace();
    reopen();
    Onlooker program(file, reading);
    playFrame(2);
    store->renewCopy();
    const TempFolder town;
    for (const auto& entry : std::filesystem::directory_iterator(folder.path())) {
        struct stat status;
        stat(entry.path().c_str(), &status);
        // Each file keeps its name but gets only the bytes of its last recorded sync; one without
        // any comes out empty.
        std::ofstream(town.path() + entry.path().filename().string()) << (*disk)[status.st_ino];
    }
    disk.reset();
    EXPECT_EQ(open(town.path()), "");
    expectWholeFrame(2);
    // The local town goes before the fixture's store does, so the store is closed here.
    store.reset();
}

TEST_F(StoreTest, ALockOfAMomentIsWaitedFor) {
    playFrame(1);
    store.reset();
    Child program([&](Child& self) {
        sqlite3* connection = connect(file);
        // In a save with a write-ahead log, BEGIN EXCLUSIVE alone still lets readers in; the
        // locking mode keeps them out too.
        sqlite3_exec(connection, "PRAGMA locking_mode = EXCLUSIVE; BEGIN EXCLUSIVE", nullptr, nullptr, nullptr);
        self.tell(1);
        usleep(200'000);
        _exit(0);
    });
    program.hear();
    EXPECT_EQ(reopen(), "");
    expectWholeFrame(1);
}

TEST_F(StoreTest, ATownOfAnotherKeyStaysAsItIsEvenIfAnotherProgramHasItOpen) {
    playFrame(1);
    const TempFolder crashed;
    std::filesystem::copy(folder.path(), crashed.path());
    const std::string save = crashed.path() + "save.db", bytes = readFile(save), log = readFile(save + "-wal");
    Onlooker program(save, reading);
    open(crashed.path(), [](const Value& entries) { return entries.members().empty(); });
    EXPECT_EQ(store->found(), Store::Found::otherKey);
    // Now the store is the last to close, when SQLite would usually fold the log into the save and
    // delete it; here neither file may change.
    program.kill();
    store.reset();
    EXPECT_TRUE(readFile(save) == bytes);
    EXPECT_TRUE(!log.empty() && readFile(save + "-wal") == log);
}

TEST_F(StoreTest, AnEmptySaveIsANewTownOnlyWhereNothingElseIsLeft) {
    const std::string empty = readFile(file);
    playFrame(1);
    const std::string log = readFile(file + "-wal");
    store->renewCopy();
    store.reset();
    const std::string copy = readFile(file + ".copy"), ruined = std::string(5000, 'x');
    // An empty told asks for silence, and found is whether frame 1 comes back. An empty save
    // beside a copy or a ruined log is a loss and gets reported. A sound log without its save
    // gives the frame back, with a message only where a copy lies beside it. Only an empty save
    // all alone is a new town.
    const struct {
        std::string save, log, copy;
        std::string told;
        bool found;
    } cases[] = {
        {empty, "", copy, "its values are gone", true},
        {empty, ruined, copy, "its log cannot be read", true},
        {empty, ruined, "", "begins anew", false},
        {"", log, copy, "is missing", true},
        {"", log, "", "", true},
        {empty, "", "", "", false},
    };
    for (const auto& [save, left, spare, told, found] : cases) {
        const TempFolder town;
        const std::string path = town.path() + "save.db";
        if (!save.empty()) writeFile(path, save);
        if (!left.empty()) writeFile(path + "-wal", left);
        if (!spare.empty()) writeFile(path + ".copy", spare);
        const std::string said = open(town.path());
        // HasSubstr accepts everything when told is empty, so silence needs a check of its own.
        EXPECT_EQ(said.empty(), told.empty());
        EXPECT_THAT(said, HasSubstr(told));
        EXPECT_EQ(store->has("frame"), found) << told;
        if (found) expectWholeFrame(1);
        EXPECT_TRUE(told.empty() || readFile(path + ".damaged") == save) << told;
        EXPECT_TRUE(told.empty() || readFile(path + ".damaged-wal") == left) << told;
        store.reset();
    }
}

TEST_F(StoreTest, OnlyWhatCameAfterTheCopyIsLostWithTheLog) {
    playFrame(1);
    reopen();
    playFrame(2);
    store->renewCopy();
    playFrame(3);
    const std::string save = readFile(file), log = readFile(file + "-wal"), copy = readFile(file + ".copy");
    // Byte 20 lies in the log's header, which a checksum covers. SQLite takes a log with such a
    // header for an empty one and says nothing, so the store has to notice the loss of frame 3
    // itself.
    for (const std::string& ruined : {std::string(log).replace(20, 1, "x"), std::string(log.size(), '\0')}) {
        const TempFolder crashed;
        const std::string path = crashed.path() + "save.db";
        writeFile(path, save);
        writeFile(path + "-wal", ruined);
        writeFile(path + ".copy", copy);
        EXPECT_THAT(open(crashed.path()), HasSubstr("its log cannot be read"));
        expectWholeFrame(2);
        EXPECT_TRUE(readFile(path + ".damaged-wal") == ruined);
        store.reset();
    }
}

TEST_F(StoreTest, AReplacementThatACrashHasCutShortIsFinished) {
    playFrame(1);
    const std::string log = readFile(file + "-wal");
    playFrame(2);
    store->renewCopy();
    const TempFolder crashed;
    // This log belongs to the old save and holds frame 1. Applied to the new file, it would bring
    // back the wrong frame.
    writeFile(crashed.path() + "save.db-wal", log);
    writeFile(crashed.path() + "save.db.new", readFile(file + ".copy"));
    EXPECT_EQ(open(crashed.path()), "");
    expectWholeFrame(2);
}

TEST_F(StoreTest, AReadOnlySaveOfThePlayersOwnOpens) {
    playFrame(1);
    store->renewCopy();
    const TempFolder crashed;
    std::filesystem::copy(folder.path(), crashed.path());
    const std::string save = crashed.path() + "save.db";
    for (const std::string& path : {save, save + "-wal", save + "-shm", save + ".copy", crashed.path()}) {
        ASSERT_TRUE(geteuid() != 0 || chown(path.c_str(), AnotherUser::nobody, AnotherUser::nobody) == 0);
        std::filesystem::permissions(path, std::filesystem::perms(path == crashed.path() ? 0500 : 0400));
    }
    const AnotherUser player(save);
    EXPECT_EQ(open(crashed.path()), "");
    expectWholeFrame(1);
    // An owner may change the mode of his own files, so read-only ones must not keep the game from
    // saving.
    playFrame(2);
    EXPECT_FALSE(store->failing());
    store.reset();
}

TEST_F(StoreTest, ASaveOfAnotherUserIsNoFullDiskAndNoDamage) {
    if (geteuid() != 0) GTEST_SKIP() << "only root can make a file of another user";
    playFrame(1);
    for (const std::string& locked : {file, folder.path()}) {
        store.reset();
        {
            const AnotherUser stranger(locked);
            EXPECT_THAT(reopen(), HasSubstr("no right to"));
            EXPECT_EQ(store->found(), Store::Found::forbidden);
        }
        EXPECT_EQ(reopen(), "");
        expectWholeFrame(1);
    }
}

TEST_F(StoreTest, OnlyTheOwnerReadsTheSave) {
    namespace fs = std::filesystem;
    fs::permissions(file, fs::perms(0644));  // as earlier versions left it
    reopen();
    playFrame(1);
    store->renewCopy();
    for (const char* ending : {"", "-wal", ".copy"})
        EXPECT_EQ(fs::status(file + ending).permissions(), fs::perms(0600)) << ending;
}

TEST_F(StoreTest, AFullDiskIsToldOnceAndLosesNothing) {
    playFrame(1);
    const std::string log = logOf([&] {
        const FullDisk full;
        playFrame(2);
        playFrame(3);
    });
    EXPECT_THAT(log, HasSubstr("cannot be written"));
    // Two commits fail, but the store speaks only once.
    EXPECT_EQ(std::ranges::count(log, '\n'), 1);
    expectWholeFrame(3);

    // No new write comes before this commit, so it has to catch up on what the failed ones left.
    EXPECT_THAT(logOf([&] { store->commit(); }), HasSubstr("written again"));
    reopen();
    expectWholeFrame(3);
}

TEST_F(StoreTest, AFullDiskAtTheStartIsNoDamage) {
    playFrame(1);
    store.reset();
    {
        const FullDisk full;
        EXPECT_THAT(reopen(), HasSubstr("Nothing of this run will be saved"));
    }
    // Space is back by now, but a store that could not write at its start saves nothing for the
    // whole run, so frame 1 remains.
    playFrame(2);
    EXPECT_EQ(reopen(), "");
    expectWholeFrame(1);
}

TEST_F(StoreTest, WhereNoSaveFitsTheSystemsReasonIsTold) {
    playFrame(1);
    store->renewCopy();
    store.reset();
    for (const std::string& lost : {file, file + ".copy"}) {
        std::filesystem::remove(lost);
        const FullDisk full;
        const std::string told = reopen();
        EXPECT_THAT(told, HasSubstr(std::strerror(EFBIG)));
        for (const char* untrue : {"damaged", "goes on", "begins anew"})
            EXPECT_THAT(told, testing::Not(HasSubstr(untrue)));
        EXPECT_EQ(store->found(), Store::Found::unreachable);
    }
}

TEST_F(StoreTest, ASecondGameReadsButNeverWrites) {
    store.reset();
    Child first([&](Child& self) {
        store = openStore(folder.path());
        playFrame(1);
        self.tell(1);
    });
    ASSERT_TRUE(first.hear());
    EXPECT_THAT(reopen(), HasSubstr("already running"));
    expectWholeFrame(1);
    // Not saved, as the first game has the town; after its end the file still holds frame 1.
    playFrame(2);

    first.kill();
    EXPECT_EQ(reopen(), "");
    expectWholeFrame(1);
}
