#pragma once

#include <optional>

#include "kit/MoneyRow.h"

// The player's pearls, shown on the pearl island.
class PearlCounter : public engine::Sprite {
public:
    bool init();
    void process();

private:
    engine::Digits* label_ = nullptr;
    int shown_ = -1;
};

// The time that is left of the pearl fever, under a flashing sign.
class PearlFeverTimer : public engine::Node {
public:
    bool init();

    void showSign();  // in the language in force
    engine::Size signSize() const { return sign_->size(); }
    void show(std::optional<int> secondsLeft);

private:
    engine::Digits* label_ = nullptr;
    engine::Sprite* sign_ = nullptr;
    int shown_ = -1;
};
