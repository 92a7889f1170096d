#pragma once

#include "kit/CardRow.h"
#include "kit/Dialog.h"
#include "missions/MaterialShop.h"

// The material shop's second tab: machines of ten prizes each. It has its frame's coordinates.
class LotteryPage : public engine::Node {
public:
    bool init(Dialog& window, engine::Size frame);

private:
    struct Win {
        int machine = -1, item = -1;
    };

    engine::Ref<engine::Node> makeMachine(const LotteryMachine& machine);
    void addPrizeIcon(engine::Node& card, int machine, int slot);
    void addDrawButton(engine::Node& card, int machine);
    void gachaBtnCallback(int machine);
    void endGachaAni();

    Dialog* window_ = nullptr;
    CardRow* table_ = nullptr;
    std::vector<LotteryMachine> machines_;
    Win drawn_;  // from the draw until its mark has come down
};
