/*
 * Lays the rows out in a table that scrolls sideways, with one card or two stacked cards to a
 * cell. show() builds a new table each time and has to come before scrollTo(), holdStill() or
 * offset(), which use it unchecked. The table asks makeCell() for its cells, and that loads their
 * sheets before it makes the cards.
 */
#include "catalogue/EntryList.h"

#include "missions/NewMarks.h"
#include "town/GameManager.h"

using namespace engine;

void EntryList::show(Rows rows, const ListLayout& layout, std::optional<float> offset) {
    clear();
    rows_ = std::move(rows);
    layout_ = layout;
    // The old sheets are held until the new cells have loaded theirs, so that one needed by both
    // needn't be read twice.
    LoadedCells before = std::exchange(loadedCells_, {});

    table_ =
        add(make<TableView>(size(), TableView::Source{[this] { return layout_.cell; }, [this] { return cellCount(); },
                                                      [this](int index, Ref<Node>) { return makeCell(index); }}));
    // Placed while it is still empty, so that no cell is made, and no sheet read, for nothing.
    table_->setContentSize({layout_.cell.w * cellCount(), 0});
    table_->setOffset({offset ? *offset : offsetOfFirstNew(), 0});
    table_->reload();
    before.releaseBut(loadedCells_);
}

void EntryList::setWidth(float width) {
    width_ = width;
    if (table_) table_->setSize(size());
}

void EntryList::scrollTo(Item item, int cellsBefore) {
    // Offsets grow negative to the right. With two thumbnails to a cell, row 7 is in cell 3; one
    // cell before it gives -170 * 2 = -340.
    const int cell = int(std::ranges::find(rows_, item) - rows_.begin()) / layout_.entriesPerCell;
    table_->setOffset({-layout_.cell.w * std::max(cell - cellsBefore, 0), 0});
}

// Rounds up: five rows at two to a cell need three cells.
int EntryList::cellCount() const { return (int(rows_.size()) + layout_.entriesPerCell - 1) / layout_.entriesPerCell; }

float EntryList::offsetOfFirstNew() const {
    GameManager& game = GameManager::get();
    const auto row = std::ranges::find_if(rows_, [&](Item item) { return isNewIcon(item.type, item.number, false); });
    if (row == rows_.end() || game.currentTutorial == TutorialId::badGimmick) return 0;
    return -layout_.cell.w * ((row - rows_.begin()) / layout_.entriesPerCell);
}

Ref<Node> EntryList::makeCell(int index) {
    const auto rest = std::span(rows_).subspan(index * layout_.entriesPerCell);
    // With an odd number of rows, the last thumbnail cell gets a single card.
    const auto items = rest.first(std::min<size_t>(rest.size(), layout_.entriesPerCell));
    loadedCells_.load(index, items, layout_.loadedCells);

    const Ref<Node> cell = make<Node>();
    const Vec2 middle = layout_.cell.middle();
    if (layout_.entriesPerCell == 1) {
        const Item item = items[0];
        const bool isShop = item.type == BuildType::shop;
        cell->add(isShop ? makeShopEntry(item.number, listener_) : makeListEntry(item, setting_, listener_), middle);
        return cell;
    }
    const float tops[] = {layout_.cell.h - 15, middle.y - 10};
    for (size_t i = 0; i < items.size(); ++i) {
        Sprite* card = cell->add(makeThumbnailEntry(items[i], setting_, listener_));
        card->position = {middle.x, tops[i] - card->middle().y};
    }
    return cell;
}
