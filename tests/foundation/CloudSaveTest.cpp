/*
 * Saves the town to a cloud folder and loads it back through services->data, and checks what
 * happens to the local store and to the files when either goes wrong. The fixture registers itself
 * as the listener, so outcomes arrive as lines in reports, which reported() waits for and takes
 * away. Records come either from saveToCloud() or from a file the test writes by hand at
 * recordPath(). Tests of refusal take savedValues() before loading and compare it afterwards,
 * since a refused record must leave no value behind.
 */
#include <gmock/gmock.h>
#include <sys/stat.h>

#include <filesystem>

#include "engine/files/Json.h"
#include "engine/store/Cipher.h"
#include "platform/dialog/DeviceWords.h"
#include "support/ServicesFixture.h"
#include "support/engine/AnotherUser.h"

using namespace engine;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::StartsWith;

namespace {

class CloudSave : public ServicesFixture, public DataStorageListener {
protected:
    CloudSave() { connect(); }

    // Runs once in the constructor, and has to run again after restart() before the cloud is used,
    // as the first test does, so that the listener is registered with the services then in use.
    void connect() {
        services->game.initInstance();
        services->game.initComponent();
        services->data.setDataStorageListener(this);
    }
    void onDataLoaded(bool success, const std::string& text) override {
        reports.push_back((success ? "loaded " : "not loaded: ") + text);
    }
    void onDataSaved(bool success, const std::string& text) override {
        reports.push_back((success ? "saved " : "not saved: ") + text);
    }

    // Three steps give an answer time to reach the listener. The exchange empties the list, so an
    // expectation sees only what came since the last call, and a bare call throws away a report
    // that does not matter.
    std::vector<std::string> reported() {
        step(3);
        return std::exchange(reports, {});
    }
    std::string recordPath() const { return cloudFolder.path() + "CloudDataJsonString.json"; }
    // The whole store as one text, so that one comparison finds added, lost and changed entries
    // alike.
    std::string savedValues() const { return toJson(layer->store->entries()); }

    std::vector<std::string> reports;
};

}  // namespace

TEST_F(CloudSave, GivesAnEmptyInstallationTheSaveAndLeavesItItsOwnSettings) {
    // The values are chosen to be easy to spoil on the way: a number too long for 64 bits, a text
    // with quotes and non-Latin letters, and an empty text.
    services->data.saveData("save_money", "123456789012345678901234567890");
    services->data.saveData("playername_4", "さくら \"町\"");
    services->data.saveData("language_name", "");
    services->data.saveData("Bad_Gimmick_Time", "55");
    services->audio.setBgmVolume(0.25f, true);
    services->consent.setUserConsent(true);
    services->data.saveToCloud();
    const std::string code = services->data.loadData("KEY_CLOUD_CODE", "");
    EXPECT_THAT(reported(), ElementsAre("saved " + code));
    EXPECT_EQ(services->data.loadData("KEY_LAST_CLOUD_SAVE_TIME", ""), "20210101090000");

    // The entries are held here because the store is emptied next, and they are compared with the
    // loaded ones at the end.
    const Value saved = layer->store->entries();
    for (const auto& [key, value] : saved.members()) layer->store->erase(key);
    restart();
    connect();
    // Both settings differ from those in force when the record was made (0.25 and true), so the
    // last two expectations can tell the installation's own settings from the record's.
    services->audio.setBgmVolume(0.75f, true);
    services->consent.setUserConsent(false);
    services->data.loadFromCloud(123);
    EXPECT_THAT(reported(), ElementsAre("loaded " + code));
    EXPECT_EQ(services->checking.badGimmickTime, "55");

    // Nothing is saved between the load and the crash, so the loaded values must have been kept by
    // the load itself.
    crash();
    for (const auto& [key, value] : saved.members()) {
        if (!value.text()) continue;
        EXPECT_EQ(layer->store->read(key).text(), value.text()) << key;
    }
    EXPECT_EQ(services->data.loadData("playername_4", ""), "さくら \"町\"");
    EXPECT_EQ(services->audio.getBgmVolume(), 0.75f);
    EXPECT_FALSE(services->consent.getUserConsent());
}

TEST_F(CloudSave, ARecordOfTheWrongShapeChangesNothingAndSaysSo) {
    const std::string noData = "not loaded: " + LocalizedString("TEXT_CLOUDSAVE_ERROR_NO_SAVED_DATA");
    services->data.loadFromCloud(0);
    EXPECT_THAT(reported(), ElementsAre(noData));

    // This neighbour has the time as a text, which most of the records below lack, but it lies
    // under another name and must not be taken in their place.
    writeFile(cloudFolder.path() + "Other.json", R"({"KEY_LAST_CLOUD_SAVE_TIME":"t","a":"b"})");
    // In turn: an empty file, null, a list, an object without the time, a time that is a number,
    // and an object cut off before its end. They get the same message as a missing file.
    for (const char* record : {"", "null", R"(["a"])", R"({"a":"b"})", R"({"a":"b","KEY_LAST_CLOUD_SAVE_TIME":5})",
                               R"({"KEY_LAST_CLOUD_SAVE_TIME":"t","a":"b)"}) {
        writeFile(recordPath(), record);
        const std::string before = savedValues();
        services->data.loadFromCloud(0);
        EXPECT_THAT(reported(), ElementsAre(noData)) << record;
        EXPECT_EQ(savedValues(), before) << record;
    }
}

TEST_F(CloudSave, WhatCannotBeARecordIsPassedByAndStaysInItsPlace) {
    namespace fs = std::filesystem;
    services->data.saveToCloud();
    const std::string saved = reported().at(0).substr(strlen("saved "));
    const std::string elsewhere = cloudFolder.path() + "elsewhere";
    fs::rename(recordPath(), elsewhere);
    // A link to a real record is followed, so the load below succeeds.
    fs::create_symlink(elsewhere, recordPath());
    // Reading this link would never end, and opening the pipe made next would wait for a writer. A
    // load that touched either of them would hang the test.
    fs::create_symlink("/dev/zero", cloudFolder.path() + "endless.json");
    ASSERT_EQ(mkfifo((cloudFolder.path() + "pipe.json").c_str(), 0600), 0);
    services->data.loadFromCloud(0);
    EXPECT_THAT(reported(), ElementsAre("loaded " + saved));

    // The file grows to 17825792 bytes, the new ones being zeros. The load has to fail with a
    // report, whatever the message says.
    fs::resize_file(elsewhere, 17 << 20);
    services->data.loadFromCloud(0);
    EXPECT_THAT(reported(), ElementsAre(StartsWith("not loaded")));

    // The rename replaces the link, not the file it leads to, so the save now meets a pipe at the
    // record's own path. It must refuse and leave the pipe there.
    fs::rename(cloudFolder.path() + "pipe.json", recordPath());
    services->data.saveToCloud();
    EXPECT_THAT(reported(), ElementsAre("not saved: " + (deviceWords().cannotWrite + recordPath())));
    EXPECT_TRUE(fs::is_fifo(recordPath()));
}

TEST_F(CloudSave, ARecordWithAValueThatDoesNotDecipherIsRefusedWhole) {
    services->data.saveData("save_money", "5000");
    services->data.saveToCloud();
    reported();
    std::string record = readFile(recordPath());
    const std::string money = layer->store->text("save_money");
    // The enciphered value stands in the record just as in the store, so it can be found and
    // exchanged for one made with another key. The JSON stays well formed and only the deciphering
    // fails.
    writeFile(recordPath(), record.replace(record.find(money), money.size(), encipher("5000", "another key")));

    // With 7 in the store, a load that wrote the other values before it met the bad one would
    // show.
    services->data.saveData("save_money", "7");
    const std::string before = savedValues();
    services->data.loadFromCloud(0);
    EXPECT_THAT(reported(), ElementsAre("not loaded: " + LocalizedString("TEXT_CLOUDSAVE_ERROR_PARSE_FAILED")));
    EXPECT_EQ(savedValues(), before);
}

TEST_F(CloudSave, ATownThatHasLostAValueCanStillBeRestored) {
    services->data.saveData("save_money", "5000");
    // Unlike in the test before, the value is already damaged in the store when the record is
    // made. Such a loss must block neither the save nor the load.
    layer->store->write("nowArea", encipher("7", "another key"));
    services->data.saveToCloud();
    EXPECT_THAT(reported(), ElementsAre(StartsWith("saved ")));
    services->data.saveData("save_money", "7");
    services->data.loadFromCloud(0);
    EXPECT_THAT(reported(), ElementsAre(StartsWith("loaded ")));
    EXPECT_EQ(services->data.loadData("save_money", ""), "5000");
}

TEST_F(CloudSave, ATownThatIsNotTheOneBeingSavedIsKeptBesideIt) {
    // Returns the name under which the previous record was set aside, or an empty text if it was
    // simply replaced.
    const auto save = [&](const char* earnings) {
        services->data.saveData("all_money", earnings);
        services->data.saveToCloud();
        EXPECT_THAT(reported(), ElementsAre(StartsWith("saved ")));
        return services->data.keptRecord();
    };
    EXPECT_EQ(save("9000"), "");
    EXPECT_EQ(save("10000"), "") << "the same town, a little later";
    const std::string rich = readFile(recordPath());

    const Value entries = layer->store->entries();
    for (const auto& [key, value] : entries.members()) layer->store->erase(key);
    // The kept name ends in the time of the clock, so each second that passes here gives the next
    // kept record a name of its own.
    clock.advance(1);
    const std::string kept = save("999999");
    EXPECT_EQ(kept, "CloudDataJsonString-20210101090001") << "another town, though it has earned more";
    EXPECT_EQ(readFile(cloudFolder.path() + kept + ".json"), rich);

    clock.advance(1);
    // Earnings fall from 999999 to 5, so the richer record is kept. The next save goes from 5 to 6
    // and replaces its own record.
    EXPECT_EQ(save("5"), "CloudDataJsonString-20210101090002") << "a save that has lost something";
    EXPECT_EQ(save("6"), "");
    // A record that cannot be read cannot be compared either, and is kept too.
    writeFile(recordPath(), "half a reco");
    clock.advance(1);
    EXPECT_EQ(save("7"), "CloudDataJsonString-20210101090003");

    // The old town comes back under the name that is restored.
    std::filesystem::rename(cloudFolder.path() + kept + ".json", recordPath());
    services->data.loadFromCloud(0);
    EXPECT_THAT(reported(), ElementsAre(StartsWith("loaded ")));
    EXPECT_EQ(services->data.loadData("all_money", ""), "10000");
    // Equal earnings are no loss: the restored town goes on in its own record.
    EXPECT_EQ(save("10000"), "");
}

TEST_F(CloudSave, NothingIsReplacedThatCannotBeKept) {
    writeFile(recordPath(), "another's");
    // A directory with something in it occupies the name the old record would be kept under at
    // this time. As the record cannot be moved there, the save must fail and not overwrite it.
    std::filesystem::create_directories(cloudFolder.path() + "CloudDataJsonString-20210101090000.json/in the way");
    services->data.saveToCloud();
    EXPECT_THAT(reported(), ElementsAre(StartsWith("not saved: ")));
    EXPECT_EQ(readFile(recordPath()), "another's");
}

TEST_F(CloudSave, ARecordThatMayNotBeReadIsLeftAloneAndToldOf) {
    using std::filesystem::perms;
    writeFile(recordPath(), "another's");
    // The folder is open to everyone, so the refusal comes from the record itself.
    std::filesystem::permissions(cloudFolder.path(), perms::all);
    {
        // The stranger exists only within this block; the record is read back after it is gone.
        const AnotherUser stranger(recordPath());
        services->data.saveToCloud();
        EXPECT_THAT(reported(), ElementsAre("not saved: " + (deviceWords().noPermission + recordPath())));
    }
    EXPECT_EQ(readFile(recordPath()), "another's");
}

TEST_F(CloudSave, ARecordOfALaterFormatIsNotRestored) {
    services->data.saveData("save_money", "5000");
    services->data.saveToCloud();
    reported();
    std::string record = readFile(recordPath());
    // Built from the current format number, so the search still finds its place when that number
    // goes up.
    const std::string number = R"("save_format":)" + std::to_string(Store::saveFormat);
    writeFile(recordPath(), record.replace(record.find(number), number.size(), R"("save_format":1000)"));
    const std::string before = savedValues();
    services->data.loadFromCloud(0);
    EXPECT_THAT(reported(), ElementsAre(StartsWith("not loaded: ")));
    EXPECT_EQ(savedValues(), before);
}

TEST_F(CloudSave, ARecordFromAnotherThreadIsWrittenWholeByTheMainThread) {
    writeFile(recordPath(), R"({"a":"1","KEY_LAST_CLOUD_SAVE_TIME":"0","KEY_CLOUD_CODE":[],"c":3,"b":"2"})");
    gameServices.holding = true;
    services->data.loadFromCloud(0);
    std::thread plugin([this] { gameServices.release(); });
    // Stops as soon as either value is there and then demands both, so a record written in pieces
    // across frames would be caught. The counter keeps the main thread writing to the store while
    // the other thread delivers the answer.
    for (int i = 0; !layer->store->has("a") && !layer->store->has("b") && i < 1000; ++i) {
        services->data.saveData("counter", i);
        stage().frame(0);
    }
    EXPECT_EQ(layer->store->has("a"), layer->store->has("b"));
    plugin.join();

    EXPECT_THAT(reported(), ElementsAre("loaded 0"));
    EXPECT_EQ(layer->store->text("b"), "2");
    // A number is not a text value and is left out, while the rest of the record is still loaded.
    EXPECT_FALSE(layer->store->has("c"));
}

TEST_F(CloudSave, FailuresOfTheServiceAndOfTheDiskAreReported) {
    gameServices.error = "offline";
    services->data.saveToCloud();
    EXPECT_THAT(reported(), ElementsAre("not saved: offline"));
    services->data.loadFromCloud(0);
    EXPECT_THAT(reported(), ElementsAre("not loaded: offline"));

    gameServices.error = "";
    // A directory that is not empty cannot be replaced by a file, so this failure comes from the
    // disk and not from the service.
    std::filesystem::create_directories(recordPath() + "/in the way");
    services->data.saveToCloud();
    EXPECT_THAT(reported(), ElementsAre(StartsWith("not saved: ")));
}

TEST_F(CloudSave, AnAnswerThatDoesNotComeBlocksTheCloudOnlyForAWhile) {
    writeFile(recordPath(), R"({"KEY_LAST_CLOUD_SAVE_TIME":"0","a":"1"})");
    gameServices.holding = true;
    services->data.loadFromCloud(0);
    // Asked for while the load is still waiting: it stores no code and brings no report of its
    // own.
    services->data.saveToCloud();
    pass(29);
    EXPECT_FALSE(services->data.hasData("KEY_CLOUD_CODE"));
    EXPECT_THAT(reported(), IsEmpty());
    // The limit lies near 30: after 29 there is still no report, and one more brings the failure.
    pass(1);
    EXPECT_THAT(reported(), ElementsAre("not loaded: " + LocalizedString("TEXT_CLOUDSAVE_ERROR_CONNECT_FAILED")));

    // The player has been told that it failed, and plays on.
    gameServices.holding = false;
    // The late answer carries a good record, but its load has already been reported as failed, so
    // it must neither report again nor change the store.
    gameServices.release();
    EXPECT_THAT(reported(), IsEmpty());
    EXPECT_FALSE(layer->store->has("a"));

    services->data.saveToCloud();
    EXPECT_THAT(reported(), ElementsAre(StartsWith("saved ")));
}
