/*
 * Keeps cells just for the stretch of the list that shows and offers the source those that have
 * left it for another use. A move of the list reaches viewChanged, which retires before it fills,
 * so a cell freed at one end can serve at the other in the same pass.
 */
#include "engine/widget/TableView.h"

namespace engine {

TableView::TableView(Size size, Source source) : ScrollView(size, Axis::horizontal), source_(std::move(source)) {
    anchor = {};
}

void TableView::reload() {
    // An empty range retires all cells, so that setContentSize, by way of viewChanged, has them
    // filled anew.
    retireOutside(0, 0);
    cellWidth_ = source_.cellSize().w;
    pointsPerNotch = cellWidth_;
    // Without a width the count is 0, and viewChanged and tapped return before they divide by it.
    count_ = cellWidth_ > 0 ? source_.count() : 0;
    setContentSize({cellWidth_ * float(count_), 0});
}

Node* TableView::cell(int index) const {
    const auto found = cells_.find(index);
    return found == cells_.end() ? nullptr : found->second.get();
}

void TableView::viewChanged() {
    if (count_ <= 0) return;
    // At a travel of 250 in a view of 300, cells of 100 run from 2 up to but not including 6.
    const int first = int(travel() / cellWidth_);
    const int end = std::min(count_, int(std::ceil((travel() + size().w) / cellWidth_)));
    retireOutside(first, end);
    for (int index = first; index < end; ++index) {
        if (!cells_.contains(index)) fill(index);
    }
}

void TableView::retireOutside(int first, int end) {
    std::erase_if(cells_, [&](const auto& entry) {
        const auto& [index, node] = entry;
        if (index >= first && index < end) return false;
        if (node) {
            node->remove();
            used_.push_back(node);
        }
        return true;
    });
}

void TableView::fill(int index) {
    Ref<Node> used;
    if (!used_.empty()) {
        used = used_.back();
        used_.pop_back();
    }
    const Ref<Node> node = source_.cell(index, used);
    cells_[index] = add(node, Vec2{cellWidth_ * float(index), 0});
}

void TableView::tapped(Vec2 world) {
    if (count_ <= 0) return;
    const int index = int(content().toLocal(world).x / cellWidth_);
    if (cell(index)) notify(onCellTouched, index);
}

}  // namespace engine
