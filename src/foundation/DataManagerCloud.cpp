/*
 * Carries the whole save to a cloud record and back, one operation at a time, with cloudState
 * telling which. Both directions first ask for the time; its answer starts the upload or requests
 * the stored records. The game services then answer through onCloudSaved, or through onCloudData,
 * which restores, and onCloudLoaded, which concludes; each ignores an answer that does not fit the
 * state. Success and failure both end in endCloud, which frees the state and reports to the
 * listener.
 */
#include "engine/core/Format.h"
#include "engine/core/MainQueue.h"
#include "engine/core/Random.h"
#include "engine/files/Json.h"
#include "engine/scene/Stage.h"
#include "engine/store/Store.h"
#include "foundation/CheckingManager.h"
#include "foundation/DataEncryptor.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "foundation/SaveKeys.h"
#include "foundation/TrillionNumber.h"
#include "platform/CommonFunction.h"
#include "platform/GameServices.h"

using namespace engine;

namespace {

constexpr auto recordName = "CloudDataJsonString";
constexpr auto saveTimeKey = "KEY_LAST_CLOUD_SAVE_TIME";
constexpr auto codeKey = "KEY_CLOUD_CODE";
constexpr auto formatKey = "save_format";  // a number, which is no value of the town
constexpr int codeCount = 1'000'000;

// An answer that never comes must not block the cloud for the rest of the run.
constexpr auto patienceTimer = "cloud_time_limit";
constexpr double patienceSeconds = 30;

TrillionNumber earningsOf(const Value& save, std::string_view key) {
    return TrillionNumber(DataEncryptor::decrypt(save[saveKey::totalMoney].text().value_or(""), key));
}

// The town has written that record, or has come from it, and has lost nothing since.
bool continues(const Value& town, const Value& record, std::string_view key) {
    // A mark has to be present in the record: two missing ones do not count as the same.
    const auto isSame = [&](const char* mark) { return record[mark].text() && record[mark] == town[mark]; };
    return isSame(saveTimeKey) && isSame(codeKey) && earningsOf(town, key) >= earningsOf(record, key);
}

// A record without a format counts as 0, so it is never newer.
bool isNewer(const Value& record) { return record[formatKey].integer().value_or(0) > Store::saveFormat; }

// Such a value is left out of a record, as a record that holds one is not restored.
bool isLost(const Value::Members::value_type& member, std::string_view key) {
    const std::string_view text = member.second.text().value_or("");
    return DataEncryptor::isEnciphered(text) && DataEncryptor::decrypt(text, key).empty();
}

}  // namespace

void DataManager::saveToCloud() {
    if (cloudState == CloudState::idle) startCloud(CloudState::saving);
}

void DataManager::loadFromCloud(int code) {
    if (cloudState != CloudState::idle) return;
    cloudCode = code;
    // Left over from an earlier restore, this would turn a failure into a success.
    restored_ = false;
    startCloud(CloudState::restoring);
}

void DataManager::startCloud(CloudState state) {
    // Set before anything is asked, since the handlers of the answers go by it.
    cloudState = state;
    Stage::get().scheduler.after(patienceTimer, patienceSeconds, [this] { onTimeUpdateFailed(); });
    TimeManager::get().setTimeUpdateListener(this);
    TimeManager::get().updateTime(TimeState::update);
}

void DataManager::onTimeUpdated(const SmartTime& now) {
    TimeManager::get().setTimeUpdateListener(nullptr);
    if (cloudState == CloudState::saving) {
        upload(now);
    } else {
        GameServices::get().loadAllGameData();
    }
}

void DataManager::onTimeUpdateFailed() {
    const std::string message = LocalizedString("TEXT_CLOUDSAVE_ERROR_CONNECT_FAILED");
    if (cloudState == CloudState::saving) {
        onCloudSaved(false, message);
    } else {
        // The time limit leads here too. If the record has been written into the save by then, the
        // restore counts as done, even though the concluding answer never came.
        onCloudLoaded(restored_, message);
    }
}

void DataManager::upload(const SmartTime& now) {
    // Taken before the new time and code are saved. With the new marks in it, the town would no
    // longer match the record it came from, and continues() would have every old record kept.
    const Value town = Store::get().entries();
    saveData(saveTimeKey, now.stamp);
    cloudCode = Random::get().below(codeCount);
    saveData(codeKey, cloudCode);

    const std::optional<Value> save = parseJson(CommonFunction::get().getSavedDataJsonString());
    if (!save) return onCloudSaved(false, LocalizedString("TEXT_CLOUDSAVE_ERROR_PARSE_FAILED"));
    Value::Members record = save->members();
    std::erase_if(record, [&](const auto& member) { return isLost(member, saveKey_); });
    record.emplace_back(formatKey, Store::saveFormat);
    keptRecord_.clear();
    // A player who begins anew, here or on another computer, may still want the old town.
    const auto keepAs = [&](const std::string& bytes) {
        // Bytes that do not parse become an empty value, which the town cannot continue, so they
        // are kept as well.
        const Value old = parseJson(bytes).value_or(Value());
        // With a stamp of 1700000000 the old record is kept as "CloudDataJsonString-1700000000".
        // One of a newer format is kept even if the town continues it.
        if (!continues(town, old, saveKey_) || isNewer(old)) keptRecord_ = fillIn("%s-%d", recordName, now.stamp);
        return keptRecord_;
    };
    GameServices::get().saveGameData(recordName, toJson(record), keepAs);
}

void DataManager::onCloudSaved(bool success, const std::string& message) {
    if (cloudState != CloudState::saving) return;
    endCloud(&DataStorageListener::onDataSaved, success, success ? std::to_string(cloudCode) : message);
}

void DataManager::onCloudData(const std::string& name, const std::string& data) {
    // Kept records have a stamp behind the name, so they are passed over here.
    if (cloudState != CloudState::restoring || name != recordName) return;
    const Value record = parseJson(data).value_or(Value());
    // Without a save time it is no record of a town. restored_ stays false, and onCloudLoaded
    // reports that there is no saved data.
    if (!record[saveTimeKey].text()) return;
    const auto lost = [&](const auto& member) { return isLost(member, saveKey_); };
    // The whole record is tested before the first value is written, so a refused one leaves the
    // town as it was.
    if (isNewer(record) || std::ranges::any_of(record.members(), lost))
        return onCloudLoaded(false, LocalizedString("TEXT_CLOUDSAVE_ERROR_PARSE_FAILED"));
    restored_ = true;

    const long long code = wholeNumberOf(DataEncryptor::decrypt(record[codeKey].text().value_or(""), saveKey_));
    // A code that is missing, damaged or out of range becomes 0: 999999 is kept, 1000000 is not.
    cloudCode = code >= 0 && code < codeCount ? int(code) : 0;
    // Only texts belong to the save: numbers and flags are settings of the device that wrote the record.
    for (const auto& [key, value] : record.members()) {
        // The texts are stored as they come, already enciphered; a second pass would make them
        // unreadable.
        if (const auto text = value.text()) saveData(key, *text, false);
    }
    // The loop may have replaced the values that CheckingManager holds copies of.
    CheckingManager::get().reload();
}

void DataManager::onCloudLoaded(bool success, const std::string& message) {
    if (cloudState != CloudState::restoring) return;
    constexpr Report report = &DataStorageListener::onDataLoaded;
    if (!success) return endCloud(report, false, message);
    if (!restored_) return endCloud(report, false, LocalizedString("TEXT_CLOUDSAVE_ERROR_NO_SAVED_DATA"));
    endCloud(report, true, std::to_string(cloudCode));
}

void DataManager::endCloud(Report report, bool success, std::string text) {
    // Idle before the report goes out, so that the listener can start the next operation from
    // within it.
    cloudState = CloudState::idle;
    Stage::get().scheduler.cancel(patienceTimer);
    if (!storageListener) return;
    MainQueue::get().post([this, report, success, text = std::move(text)] {
        // Tested again, as the listener may have been removed while the report waited in the
        // queue.
        if (storageListener) (storageListener->*report)(success, text);
    });
}
