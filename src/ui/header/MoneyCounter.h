#pragma once

#include "kit/MoneyRow.h"

class TrillionNumber;

// The frame with the player's money and gold.
class MoneyCounter : public engine::Sprite {
public:
    bool init();

    void process(float dt);  // shows what has changed in the wallet
    void showWallet();       // all of it at once, changed or not

    // Pieces fly into the frame from a point of the screen. The gold figure waits for its pieces.
    void addMoneyAnimation(engine::Vec2 from);
    void addGoldAnimation(engine::Node& layer, engine::Vec2 from, int count);

private:
    void updateHeaderMoney();
    void updateGold();
    void showMoneyAnimation(const TrillionNumber& change);

    // How the money is written; a bad gimmick in the area turns it blue.
    struct Look {
        MoneyRow row;
        engine::Sprite* yenSign = nullptr;
    };

    Look normal_, hindered_;
    engine::Node* moneyAnchor_ = nullptr;
    engine::Digits* goldLabel_ = nullptr;
    float goldHoldTimer_ = -1;
};
