/*
 * Fills a table with cards made on demand, each centred in a holder of its own.
 */
#include "kit/CardRow.h"

using namespace engine;

CardRow::CardRow(Size size, Size cell, MakeCard makeCard)
    : TableView(size, {.cellSize = [cell] { return cell; },
                       .count = [this] { return cardCount_; },
                       .cell =
                           [cell, makeCard](int index, Ref<Node>) {
                               const Ref<Node> holder = make<Node>();
                               holder->add(makeCard(index), cell.middle());
                               return holder;
                           }}) {}

void CardRow::show(int count) {
    // The count is stored first, because the table reads it through the callback given in the
    // constructor.
    cardCount_ = count;
    reload();
}
