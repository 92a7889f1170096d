#pragma once

#include "kit/Dialog.h"

// The settings over the map, with the help on a second tab.
class SettingsWindow : public Dialog {
public:
    enum Tab { settings, help };

    void init(Tab tab, std::function<void()> onOtherTowns);

private:
    void show(Tab shown);
    void addTab(engine::Node& frame, Tab tab);
    void addSettings(engine::Node& frame);
    void addLinks(engine::Node& frame);

    std::function<void()> onOtherTowns_;
};
