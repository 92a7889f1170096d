#pragma once

#include <functional>

#include "engine/widget/TableView.h"

// Cards side by side, of which only those in view exist. Its position is its lower left corner.
class CardRow : public engine::TableView {
public:
    using MakeCard = std::function<engine::Ref<engine::Node>(int index)>;  // it is put in the middle of its cell

    CardRow(engine::Size size, engine::Size cell, MakeCard makeCard);

    void show(int count);  // makes the cards anew; the row keeps its place

private:
    int cardCount_ = 0;
};
