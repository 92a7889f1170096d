#pragma once

#include "kit/Dialog.h"
#include "ui/missions/AchievementList.h"
#include "ui/missions/MissionsMemory.h"

// The achievements with their gold, and on a second tab the ranks with their gifts.
class AchievementsMenu : public Dialog {
public:
    enum Tab : int { achievements, popularity };

    void init(MissionsMemory& memory, int tab, std::function<void(int level)> showGift);
    void showTab(int tab);  // on the first page with a reward, else on the last one shown

private:
    void fill(bool seekReward);
    void addTabs(engine::Node& frame);
    void addTopRow(engine::Node& frame, const std::vector<Achievement>& all);
    void addPages(engine::Node& frame, std::vector<Achievement> entries, bool seekReward);

    void chooseTab(int tab);
    void toggle(bool& box);
    void achBtnCallback(const Achievement& entry);
    void showAchAllReceiveDialog();
    void showAchHintsDialog();

    MissionsMemory* memory_ = nullptr;
    std::function<void(int level)> showGift_;
    engine::Node* content_ = nullptr;
    int tab_ = achievements;
    bool boxesResting_ = false;
};
