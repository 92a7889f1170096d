#pragma once

#include "foundation/TrillionNumber.h"
#include "kit/Dialog.h"

// Pays the day's gift, and shows it on a board of ten days. Open it once a day.
class DailyBoard : public Message {
public:
    void init();

private:
    void addReward(engine::Node& board, bool gold, const TrillionNumber& amount);
    void addDays(engine::Node& board, int today);
};
