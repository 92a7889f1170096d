#pragma once

#include <functional>
#include <vector>

#include "kit/Dialog.h"
#include "ui/areas/Charts.h"

// The area map: a sea chart on which the player chooses where to go, and two zoomed ones for the last areas.
class AreaMenu : public Dialog {
public:
    // `announce` lets the newest area rise from its clouds, in place of telling what opens the next one.
    void init(bool announce, std::function<void(int area)> onChoose);
    bool mayBeLeft() const override { return !announces_; }

private:
    void createMiniAreaMenu(int area);
    engine::Node* addArea(engine::Node& sea, const ChartedArea& charted, bool isNew);  // answers its name plate
    void addPearlIsland(engine::Node& sea);
    void addCheckBox(engine::Node& sea, float left);
    void addMissionCount(engine::Node& plate, int area);
    void showMissionCounts();

    std::function<void()> whenAllowed(int area, std::function<void()> deed);

    bool announces_ = false;
    std::function<void(int area)> onChoose_;
    std::vector<engine::Ref<engine::Node>> shownByCheckBox_;
};
