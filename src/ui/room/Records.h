#pragma once

#include <vector>

#include "foundation/widgets/SmartText.h"
#include "ui/room/Ranking.h"

// What the player has done in all, and the rank that it earns. It lies on the window's frame, and keeps up.
class Records : public engine::Node {
public:
    bool init(const Ranking& ranking);

    static void addComma(engine::Label& number);  // 1234567 becomes 1,234,567

private:
    SmartText* addLine(std::string_view titleKey, int line);
    void process();
    void showRank();

    const Ranking* ranking_ = nullptr;
    std::vector<SmartText*> values_;
    SmartText* rankLabel_ = nullptr;
    engine::Node* showRankingButton_ = nullptr;
};
