/*
 * Keeps scores, achievements and saved games in files below folder_ and reports to the listener
 * given to start. A request that changes something asks refusal first, then reads the file, writes
 * the new content and ends in answer. No file content stays in memory between calls, so what
 * another installation wrote is seen by the next request. The two show methods open a dialog and
 * answer nothing.
 */
#include "platform/LocalGameServices.h"

#include <filesystem>

#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "platform/Commas.h"
#include "platform/dialog/DeviceDialog.h"
#include "platform/dialog/DeviceWords.h"

using namespace engine;
using Listener = GameServicesListener;

namespace {

namespace fs = std::filesystem;

// These lie in a subfolder because loadAllGameData, which does not descend, takes the ".json"
// files directly in folder_ for saved games.
constexpr auto scoresFile = "player/scores.json";
constexpr auto unlockedFile = "player/achievements.json", stepsFile = "player/steps.json";
constexpr auto recordEnding = ".json";
constexpr uintmax_t largestRecord = 16 << 20;  // bytes; a rich town has 45,000
constexpr int refusedCode = 1;

// Any other would lead to wherever the game happened to be started.
bool isFullPath(const std::string& path) { return path.starts_with('/'); }

// The folder may be shared: what lies there under a record's name can be anything.
bool mayBeRecord(const fs::directory_entry& entry) {
    // With an error code nothing throws when a file vanishes during the listing. A failed
    // file_size returns the largest uintmax_t, which is above the limit, so the entry is passed
    // over.
    std::error_code error;
    return entry.path().extension() == recordEnding && entry.is_regular_file(error) &&
           entry.file_size(error) <= largestRecord;
}

// A record that is there, but of which `content` is not the whole, may still be a town.
bool isUnread(const std::string& path, const std::string& content) {
    // A failed file_size gives the largest uintmax_t, which differs from any content, so only the
    // error tells a missing file from an unreadable one. With 45,000 bytes on disk and nothing
    // read the result is true; with no file, or an empty one, it is false.
    std::error_code error;
    return fs::file_size(path, error) != content.size() && error != std::errc::no_such_file_or_directory;
}

void showList(const std::string& title, const std::vector<std::string>& lines) {
    std::string message;
    for (const std::string& line : lines) message += (message.empty() ? "" : "\n") + line;
    DeviceDialog::show(
        {.key = "GameServices", .title = title, .message = lines.empty() ? "-" : message, .yes = deviceWords().close});
}

}  // namespace

LocalGameServices::LocalGameServices(std::string folder) : folder_(std::move(folder)) {
    // Paths are made by plain concatenation, which needs the slash.
    if (!folder_.ends_with('/')) folder_ += '/';
}

void LocalGameServices::start(Listener& listener) {
    // Must be set before signIn, whose status would otherwise reach nobody.
    listener_ = &listener;
    signIn();
}

void LocalGameServices::stop() {
    listener_ = nullptr;
    signedIn_ = false;
}

// An override may deliver later or on another thread, so the lambdas handed in copy what they use.
// Without a listener the answer is dropped.
void LocalGameServices::answer(Answer answer) {
    if (listener_) answer(*listener_);
}

std::string LocalGameServices::refusal() const {
    if (!isFullPath(folder_)) return deviceWords().needsFullPath + folder_;
    return signedIn_ ? "" : "Not signed in.";
}

// Returns true when the request was refused and already answered through `error`; the caller must
// then return without a second answer.
bool LocalGameServices::refuse(void (Listener::*error)(Text, int, Text), Text subject) {
    const std::string reason = refusal();
    if (!reason.empty()) answer([=](Listener& to) { (to.*error)(subject, refusedCode, reason); });
    return !reason.empty();
}

void LocalGameServices::setSignedIn(bool signedIn) {
    // Set before the answer, so that a listener that calls isSignedIn from it sees the new state.
    signedIn_ = signedIn;
    answer([=](Listener& to) { to.onConnectionStatusChanged(signedIn ? statusSignedIn : statusSignedOut); });
}

std::string LocalGameServices::accountField(Text field) const {
    if (!signedIn_) return "";
    if (field == "folder") return isFullPath(folder_) ? folder_ : refusal();
    return field == "id" ? "local" : field == "name" ? "Player" : "";
}

LocalGameServices::Numbers LocalGameServices::loadNumbers(Text file) const {
    // A file that does not parse gives a null root, and an entry that is no integer counts as 0.
    const Value root = parseJson(readFile(folder_ + file)).value_or(Value());
    Numbers numbers;
    for (const auto& [name, value] : root.members()) numbers[name] = value.integer().value_or(0);
    return numbers;
}

void LocalGameServices::saveNumbers(Text file, const Numbers& numbers) const {
    writeFile(folder_ + file, toJson(Value::Members(numbers.begin(), numbers.end())));
}

void LocalGameServices::submitScore(Text leaderboard, int64_t score) {
    // The listener has no error method for submitted scores, so a refusal is silent here.
    if (!refusal().empty()) return;
    Numbers scores = loadNumbers(scoresFile);
    // A leaderboard without an entry starts at 0, so a first score of 0 is no record. With 500
    // stored, another 500 changes nothing and 501 is saved. One best is kept for all time, hence
    // the same flag for all three spans.
    const bool best = score > scores[leaderboard];
    if (best) {
        scores[leaderboard] = score;
        saveNumbers(scoresFile, scores);
    }
    answer([=](Listener& to) { to.onScoreSubmitted(leaderboard, score, {best, best, best}); });
}

void LocalGameServices::getMyScore(Text leaderboard, int timeSpan, int collectionType) {
    if (refuse(&Listener::onMyScoreError, leaderboard)) return;
    const int64_t score = loadNumbers(scoresFile)[leaderboard];
    answer([=](Listener& to) { to.onMyScore(leaderboard, timeSpan, collectionType, score); });
}

void LocalGameServices::getPlayerCenteredScores(Text leaderboard, int, int, int) {
    if (refuse(&Listener::onPlayerCenteredScoresError, leaderboard)) return;
    // There is no one to compare with: the list holds the player alone, at rank 1, with 0 if no
    // score was saved.
    const Value onlyPlayer = Value::Members{{"rank", 1}, {"score", loadNumbers(scoresFile)[leaderboard]}};
    const std::string json = toJson(Value::List{onlyPlayer});
    answer([=](Listener& to) { to.onPlayerCenteredScores(leaderboard, json); });
}

void LocalGameServices::showLeaderboard(Text leaderboard) {
    std::vector<std::string> lines;
    for (const auto& [name, score] : loadNumbers(scoresFile)) {
        if (leaderboard.empty() || name == leaderboard)
            lines.push_back(withCommas(std::to_string(std::max<int64_t>(score, 0))) + deviceWords().scoreUnit);
    }
    showList(deviceWords().bestScore, lines);
}

void LocalGameServices::unlockAchievement(Text achievement) {
    if (refuse(&Listener::onAchievementUnlockError, achievement)) return;
    Numbers unlocked = loadNumbers(unlockedFile);
    // emplace leaves an existing entry alone, so a repeated unlock is answered with false.
    const bool isNew = unlocked.emplace(achievement, 1).second;
    saveNumbers(unlockedFile, unlocked);
    answer([=](Listener& to) { to.onAchievementUnlocked(achievement, isNew); });
}

void LocalGameServices::incrementAchievement(Text achievement, double steps) {
    if (refuse(&Listener::onIncrementalAchievementStepError, achievement)) return;
    Numbers taken = loadNumbers(stepsFile);
    // Fractions are cut off: 10 steps and 2.7 more make 12. The answer carries this total, not the
    // increment.
    const int64_t reached = taken[achievement] += int64_t(steps);
    saveNumbers(stepsFile, taken);
    answer([=](Listener& to) { to.onIncrementalAchievementStep(achievement, double(reached)); });
}

void LocalGameServices::showAchievements() {
    std::vector<std::string> lines;
    for (const auto& [name, unlocked] : loadNumbers(unlockedFile)) lines.push_back(name);
    showList(deviceWords().achievements, lines);
}

void LocalGameServices::saveGameData(Text name, Text bytes, const KeepAs& keepAs) {
    std::string error = refusal();
    // Does nothing once error is set, so the first failure stops the later writes and its text is
    // the one answered.
    const auto write = [&](Text record, Text content) {
        const std::string path = folder_ + record + recordEnding;
        if (!error.empty()) return;
        // What may not be read may be another player's town, even where the folder would let it be replaced.
        if (isForbidden(path)) {
            error = deviceWords().noPermission + path;
        } else if (!writeFile(path, content)) {
            error = deviceWords().cannotWrite + path;
        }
    };
    const std::string path = folder_ + name + recordEnding, old = readFile(path);
    // Replacing a record that could not be read whole would lose it without keepAs having seen it.
    // A forbidden path is left to write, which has its own message for that.
    if (error.empty() && !isForbidden(path) && isUnread(path, old)) error = deviceWords().cannotWrite + path;
    if (!old.empty()) {
        // The old record is stored under its new name before its own file is overwritten. If that
        // fails, the second write is skipped and the old file stays as it was.
        if (const std::string kept = keepAs(old); !kept.empty()) write(kept, old);
    }
    write(name, bytes);
    answer([=](Listener& to) { to.onSaveGameData(error.empty(), error); });
}

void LocalGameServices::loadAllGameData() {
    if (const std::string error = refusal(); !error.empty()) {
        return answer([=](Listener& to) { to.onLoadGameData(nullptr, error); });
    }
    // If the folder cannot be opened, the iterator equals the end, the loop is skipped and only
    // the closing answer is sent.
    std::error_code noFolder;  // then nothing has been saved yet
    for (const auto& entry : fs::directory_iterator(folder_, noFolder)) {
        if (!mayBeRecord(entry)) continue;
        const Listener::SavedGame game{entry.path().stem(), readFile(entry.path())};
        // The record pointer leads into the lambda's own copy, so it holds for the length of the
        // callback; a listener must copy what it keeps.
        answer([game](Listener& to) { to.onLoadGameData(&game, ""); });
    }
    answer([](Listener& to) { to.onLoadGameData(nullptr, ""); });
}
