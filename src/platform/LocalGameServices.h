#pragma once

#include <functional>
#include <map>

#include "platform/GameServices.h"

// Game services with one player, who is signed in from the start. Scores, achievements and each saved game
// ("<name>.json") are plain files in one folder, which several installations may share.
class LocalGameServices : public GameServices {
public:
    explicit LocalGameServices(std::string folder);

    void start(GameServicesListener& listener) override;
    void stop() override;

    void signIn() override { setSignedIn(true); }
    void signOut() override { setSignedIn(false); }
    bool isSignedIn() const override { return signedIn_; }
    std::string accountField(Text field) const override;

    void submitScore(Text leaderboard, int64_t score) override;
    void getMyScore(Text leaderboard, int timeSpan, int collectionType) override;
    void getPlayerCenteredScores(Text leaderboard, int timeSpan, int collectionType, int entries) override;
    void showLeaderboard(Text leaderboard) override;

    void unlockAchievement(Text achievement) override;
    void incrementAchievement(Text achievement, double steps) override;
    void showAchievements() override;

    void saveGameData(Text name, Text bytes, const KeepAs& keepAs) override;
    void loadAllGameData() override;

protected:
    using Answer = std::function<void(GameServicesListener&)>;

    virtual void answer(Answer answer);   // at once
    virtual std::string refusal() const;  // why requests fail now; "" when they do not

private:
    using Numbers = std::map<std::string, int64_t>;

    void setSignedIn(bool signedIn);
    // Answers the refusal, if there is one.
    bool refuse(void (GameServicesListener::*error)(Text, int, Text), Text subject);
    Numbers loadNumbers(Text file) const;
    void saveNumbers(Text file, const Numbers& numbers) const;

    std::string folder_;
    GameServicesListener* listener_ = nullptr;
    bool signedIn_ = false;
};
