#pragma once

#include "kit/Dialog.h"
#include "ui/room/Ranking.h"

// The room's window with its two tabs: the records, and the settings.
class RoomWindow : public Dialog {
public:
    void init(const Ranking& ranking, std::function<void()> onLanguage);

private:
    enum class Tab { records, settings };

    void show(Tab shown);
    void addTab(engine::Node& frame, Tab tab, bool chosen);

    const Ranking* ranking_ = nullptr;
    std::function<void()> onLanguage_;
};
