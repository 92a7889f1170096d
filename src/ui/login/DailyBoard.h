#pragma once

#include "foundation/TrillionNumber.h"
#include "kit/Dialog.h"

// Begins the day: pays its gift, and shows it on a board of ten days.
class DailyBoard : public Dialog {
public:
    void init();

private:
    void addReward(engine::Node& board, bool gold, const TrillionNumber& amount);
    void addDays(engine::Node& board, int today);
};
