#pragma once

#include <vector>

#include "engine/sprite/Bar.h"
#include "kit/Dialog.h"

// The town's rank, and what the next one asks for. It follows the town while it is open.
class StatusPage : public Dialog {
public:
    void init();

private:
    void fill();
    engine::Vec2 addPortrait();  // answers where the words begin
    SmartText* addLine(std::string_view markup, engine::Vec2 at);
    void addProgress(engine::Vec2 at);
    void addConditions(engine::Vec2 corner);
    void follow();

    engine::Node* frame_ = nullptr;
    int level_ = 0, shownPercent_ = -1;

    // Null at the highest rank.
    SmartText* remaining_ = nullptr;
    engine::Bar* statusBar_ = nullptr;
    std::vector<engine::Node*> statusStamps_;  // by TownTarget, as far as this rank asks
};
