#pragma once

#include <vector>

#include "kit/Dialog.h"
#include "town/Item.h"

// Shows what was bought or won, one piece for each tap, and leaves after the last.
class PrizeDialog : public Message {
public:
    static PrizeDialog& present(engine::Node& window, std::vector<Item> pieces);

    void init(std::vector<Item> pieces);

private:
    void showNextPiece();

    std::vector<Item> pieces_;
    size_t shown_ = 0;
};
