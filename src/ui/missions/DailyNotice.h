#pragma once

#include "kit/Dialog.h"

// Explains the daily missions once, and the season missions whenever one has opened.
class DailyNotice : public Message {
public:
    static bool isDue();
    void init();

private:
    void createDailyNotice(bool season);
    Leave closing() override;
};
