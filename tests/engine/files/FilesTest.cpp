/*
 * Checks how files are found, written and read as settings, property lists or JSON. The fixture
 * puts files into a temporary folder with writeFile, and Files looks them up there through its
 * search paths. Trees from property lists are compared as JSON text, so those tests lean on toJson
 * as well. Damaged, missing, overlong or deeply nested input has to end in a plain result.
 */
#include "engine/files/Files.h"

#include <gtest/gtest.h>
#include <pwd.h>
#include <unistd.h>

#include <filesystem>
#include <map>

#include "engine/core/Settings.h"
#include "engine/files/Json.h"
#include "engine/files/PropertyList.h"
#include "support/engine/AnotherUser.h"
#include "support/engine/TempFolder.h"

using namespace engine;

namespace {

struct FilesTest : testing::Test {
    // Folders in the path need not exist beforehand, as writeFile creates them.
    void put(const std::string& path, std::string_view bytes) { ASSERT_TRUE(writeFile(folder.path() + path, bytes)); }

    TempFolder folder;
    Files files{folder.path(), folder.path() + "written"};
};

std::string repeated(std::string_view text, int times) {
    std::string result;
    while (times-- > 0) result += text;
    return result;
}

}  // namespace

TEST_F(FilesTest, TheFirstSearchPathThatHasTheFileWins) {
    put("both.txt", "root");
    put("artworks/both.txt", "artworks");
    // The length is given because the text would otherwise end at its zero byte.
    put("artworks/UI/only.txt", std::string("a\0b", 3));
    files.addSearchPath("artworks");

    EXPECT_EQ(files.read("both.txt"), "root");
    EXPECT_EQ(files.read(files.fullPath("UI/only.txt")), std::string("a\0b", 3));
    EXPECT_EQ(files.fullPath(pathBeside("UI/other.txt", "only.txt")), folder.path() + "artworks/UI/only.txt");
    // A name that is not found comes back unchanged, and reading it gives an empty text.
    EXPECT_EQ(files.fullPath("none.txt"), "none.txt");
    EXPECT_EQ(files.read("none.txt"), "");
    EXPECT_FALSE(files.exists("UI"));
    EXPECT_FALSE(files.exists(""));
    EXPECT_EQ(files.writableFolder(), folder.path() + "written/");
    // Here both.txt is a file, so it cannot serve as a folder and the writing has to fail.
    EXPECT_FALSE(writeFile(folder.path() + "both.txt/below", "x"));
}

TEST_F(FilesTest, WhatIsWrittenIsForTheOwnerAlone) {
    namespace fs = std::filesystem;
    put("new/secret.txt", "x");
    EXPECT_EQ(fs::status(folder.path() + "new/secret.txt").permissions(), fs::perms(0600));
    EXPECT_EQ(fs::status(files.writableFolder()).permissions(), fs::perms(0700));
}

TEST_F(FilesTest, WhatRootHasWrittenShutsNobodyOutOfHisFolder) {
    if (geteuid() != 0) GTEST_SKIP() << "only root can leave files of root";
    const std::string file = folder.path() + "window";
    put("window", "of root");
    put("window.part", "left by a crash");
    // The folder now belongs to the other user, while the two files in it still belong to root.
    ASSERT_EQ(chown(folder.path().c_str(), AnotherUser::nobody, AnotherUser::nobody), 0);
    {
        // Acts as the other user until the end of the block. He may replace root's files because
        // that takes rights to the folder, not to the files.
        const AnotherUser player(file);
        EXPECT_TRUE(writeFile(file, "of the player"));
    }
    EXPECT_EQ(readFile(file), "of the player");
    put("window", "of root again");
    // What root writes into somebody's folder must stay readable to that folder's owner.
    const AnotherUser player(file);
    EXPECT_EQ(readFile(file), "of root again");
}

TEST(UsersFolder, IsAskedOfTheSystemWhereNoVariableNamesIt) {
    const char* variables[] = {"HOME", "XDG_DATA_HOME"};
    std::map<std::string, std::string> before;
    for (const char* name : variables) {
        // The values are copied before unsetenv, for the pointer from getenv need not stay valid
        // after it.
        if (const char* value = std::getenv(name)) before[name] = value;
        unsetenv(name);
    }
    const std::string fromSystem = userDataFolder("game");
    // A relative HOME counts as none, so the answer must be that of the system.
    setenv("HOME", "relative", true);
    EXPECT_EQ(userDataFolder("game"), fromSystem);
    const passwd* user = getpwuid(getuid());  // a container's may be unknown to the system
    EXPECT_EQ(fromSystem, std::filesystem::path(user ? user->pw_dir : ".") / ".local/share/game/");
    setenv("HOME", "/home/mike", true);
    EXPECT_EQ(userDataFolder("game"), "/home/mike/.local/share/game/");
    // HOME may have been unset before the test, in which case the loop does not touch it.
    unsetenv("HOME");
    for (const auto& [name, value] : before) setenv(name.c_str(), value.c_str(), true);
}

TEST_F(FilesTest, SettingsAreLinesOfNameAndValue) {
    // Only the first = divides a line, and # starts a remark just at its beginning, so the host
    // keeps both. Spaces round names and values and the carriage return are dropped.
    put("settings", "# host = no\n  host = a.example/?x=1#top \r\nmemory=2048\nbad = 12x\nempty =\nnoise\n");
    Settings settings;
    settings.load(folder.path() + "missing");
    settings.load(folder.path() + "settings");
    EXPECT_EQ(settings.text("host"), "a.example/?x=1#top");
    EXPECT_EQ(settings.number("memory", 1), 2048);
    // A number followed by other characters counts as none, so the default is used. A name with an
    // empty value is set all the same, whereas a line without = is passed over.
    EXPECT_EQ(settings.number("bad", 1), 1);
    EXPECT_EQ(settings.text("empty", "default"), "");
    EXPECT_EQ(settings.text("noise", "default"), "default");
}

TEST_F(FilesTest, APropertyListReadsAsATree) {
    put("a.plist", R"(<?xml version="1.0" encoding="UTF-8"?>
        <plist version="1.0"><dict>
            <key>text</key><!-- a remark --><string>町 &amp; cat</string>
            <key>list</key><array><integer>-3</integer><real>0.5</real><true/><false/><string> </string><string/></array>
            <key>inner</key><dict><key>empty</key><array> </array></dict>
        </dict></plist>)");
    // The blank inside a string is kept, but the blank inside the empty array is no element.
    EXPECT_EQ(toJson(readPropertyList("a.plist")),
              R"({"text":"町 & cat","list":[-3,0.5,true,false," ",""],"inner":{"empty":[]}})");

    put("cut.plist", "<plist><dict><key>a</key>");
    // A tree that breaks off is dropped whole and reads like a missing file: as an empty
    // dictionary.
    for (const char* path : {"cut.plist", "missing.plist"}) EXPECT_EQ(toJson(readPropertyList(path)), "{}");
}

TEST_F(FilesTest, DeepNestingCannotOverflowTheStack) {
    constexpr int depth = 300'000;
    // The JSON reader refuses such depth, while the property list still has to give a list.
    EXPECT_FALSE(parseJson(repeated("[", depth) + repeated("]", depth)));
    put("deep.plist", "<plist>" + repeated("<array>", depth) + repeated("</array>", depth) + "</plist>");
    EXPECT_TRUE(readPropertyList("deep.plist").isList());
}

TEST(Json, ReadsAreTypedAndCanBeChained) {
    // The large number is 2 to the power of 53 plus 1, which a double cannot hold, so it has to be
    // kept as an integer.
    const std::string text = R"({"b":[1,2.5,"3",true,null],"a":{"big":9007199254740993,"text":"\"\n\u0000町"}})";
    const Value json = parseJson(text).value();
    EXPECT_EQ(toJson(json), text);
    EXPECT_EQ(json["a"]["big"].integer(), 9007199254740993);
    // An integer can be read as a number, but 2.5 is no integer and the text "3" no number.
    EXPECT_EQ(json["b"].at(0).number(), 1.);
    EXPECT_FALSE(json["b"].at(1).integer());
    EXPECT_FALSE(json["b"].at(2).number());
    // A missing member is null, and so is what is asked of null, which lets a chain run on without
    // checks.
    EXPECT_TRUE(json["none"]["deeper"].at(9).isNull());
}

TEST(Json, IsWrittenInUtf8WhateverATextHolds) {
    // Broken bytes are mended in names as well as in values.
    EXPECT_EQ(toJson(Value::Members{{"caf\xe9", "\xff町"}}), "{\"caf\ufffd\":\"\ufffd町\"}");
}

TEST(Json, OnlyOneWholeValueParses) {
    for (const char* broken : {"", " ", "{", "[1,]", "{} x", "{\"a\"}", "1e999"})
        EXPECT_FALSE(parseJson(broken)) << broken;
    // The length of 4 makes the parser see the zero byte and the x behind the complete value.
    EXPECT_FALSE(parseJson(std::string("{}\0x", 4)));
}

TEST(Json, AServersAnswerEndsAtAMegabyte) {
    // The brackets count too, so the text has exactly the given number of bytes: 1048576 is still
    // accepted, one more is not.
    const auto listOf = [](size_t bytes) { return "[" + std::string(bytes - 2, ' ') + "]"; };
    EXPECT_TRUE(parseJsonAnswer(listOf(1 << 20)));
    EXPECT_FALSE(parseJsonAnswer(listOf((1 << 20) + 1)));
}
