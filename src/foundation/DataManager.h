#pragma once

#include <concepts>
#include <string>
#include <string_view>

#include "engine/core/Service.h"
#include "engine/files/Value.h"
#include "foundation/TimeManager.h"

// On success the text is the cloud code, on failure a message for the player.
class DataStorageListener {
public:
    virtual void onDataLoaded(bool success, const std::string& text) = 0;
    virtual void onDataSaved(bool success, const std::string& text) = 0;

protected:
    ~DataStorageListener() = default;
};

// The one gate to the save: every value is a text, enciphered unless the caller says otherwise.
// A key must be read as it was written, plain or enciphered.
class DataManager : public engine::Service<DataManager>, private TimeUpdateListener {
public:
    DataManager();

    // Not when most of its values do not decipher: they were written with another key than that of the settings.
    static bool canRead(const engine::Value& save);

    void saveData(std::string_view key, std::string_view value, bool encrypt = true);
    void saveData(std::string_view key, float value, bool encrypt = true);
    void saveData(std::string_view key, double value, bool encrypt = true);
    void saveData(std::string_view key, std::integral auto value, bool encrypt = true) {
        saveData(key, std::to_string(value), encrypt);  // a flag becomes "1" or "0"
    }

    // A missing key gives the default. A damaged value reads as "", as -1, as true or as 0.0.
    std::string loadData(std::string_view key, std::string_view defaultValue, bool encrypted = true) const;
    float loadData(std::string_view key, float defaultValue, bool encrypted = true) const;
    double loadData(std::string_view key, double defaultValue, bool encrypted = true) const;
    template <std::integral Number>
    Number loadData(std::string_view key, Number defaultValue, bool encrypted = true) const {
        const long long number = wholeNumberOf(loadData(key, std::to_string(defaultValue), encrypted));
        const bool fits = std::same_as<Number, bool> || number == (long long)Number(number);
        return fits ? Number(number) : Number(-1);
    }

    bool hasData(std::string_view key) const;

    // The cloud copy of the whole store. While one operation runs, others are ignored.
    void saveToCloud();
    void loadFromCloud(int code);
    // The record that the last save has found there and kept, as it may hold more than this town; "" when none.
    const std::string& keptRecord() const { return keptRecord_; }
    void setDataStorageListener(DataStorageListener* listener) { storageListener = listener; }
    DataStorageListener* getDataStorageListener() const { return storageListener; }

    // Answers of the game services, on the main thread.
    void onCloudSaved(bool success, const std::string& message);
    void onCloudData(const std::string& name, const std::string& data);
    void onCloudLoaded(bool success, const std::string& message);

private:
    enum class CloudState { idle, restoring, saving };
    using Report = void (DataStorageListener::*)(bool, const std::string&);

    static long long wholeNumberOf(std::string_view text);  // -1 when it is none

    void startCloud(CloudState state);
    void upload(const SmartTime& now);
    void endCloud(Report report, bool success, std::string text);
    void onTimeUpdated(const SmartTime& now) override;
    void onTimeUpdateFailed() override;

    std::string saveKey_;
    CloudState cloudState = CloudState::idle;
    bool restored_ = false;
    int cloudCode = -1;
    std::string keptRecord_;
    DataStorageListener* storageListener = nullptr;
};
