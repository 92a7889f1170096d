#pragma once

#include <functional>

#include "engine/sprite/Bar.h"
#include "engine/sprite/Digits.h"

class SmartButton;

// A shop on the level-up page: its level, what it earns, and the button that raises it.
class LvupCard : public engine::Sprite {
public:
    static float width();

    bool init(int shop, std::function<void()> onPress);  // a held button presses once a frame

    void checkLvupMenu();   // shows the new figures; the next button or design needs a new card
    void playCompletion();  // of a new design

private:
    void addPicture();
    void addFigures();
    void addButton(std::function<void()> onPress);
    void addPrice(SmartButton& button);

    int shop_ = 0;
    engine::Digits* level_ = nullptr;
    engine::Bar* bar_ = nullptr;
    engine::Node *income_ = nullptr, *price_ = nullptr;
};

bool awaitsUpgrade(int shop);  // its next level costs gold
