#pragma once

#include <optional>

#include "catalogue/Entries.h"
#include "catalogue/LoadedCells.h"
#include "engine/widget/TableView.h"

struct ListLayout {
    engine::Size cell;
    int entriesPerCell;
    size_t loadedCells;  // whose sheets are kept
};

inline constexpr ListLayout cardLayout{{280, 434}, 1, 6};
inline constexpr ListLayout facilityLayout{{280, 480}, 1, 6};
inline constexpr ListLayout thumbnailLayout{{170, 434}, 2, 10};

// A row of cards that scrolls; only those in view exist. Its position is its lower left corner.
class EntryList : public engine::Node {
public:
    EntryList(float width, const EntrySetting& setting, EntryListener& listener)
        : setting_(setting), listener_(listener), width_(width) {}

    // Without an offset, it starts at the first row that is new.
    void show(Rows rows, const ListLayout& layout, std::optional<float> offset);
    void setWidth(float width);
    void scrollTo(Item item, int cellsBefore = 0);      // at once
    void holdStill() { table_->takesTouches = false; }  // until it is shown anew

    float offset() const { return table_->offset().x; }
    bool dragging() const { return table_->dragging(); }
    engine::Size size() const override { return {width_, layout_.cell.h + headroom}; }

private:
    static constexpr float headroom = 12;  // for the marks that bob above the cards

    int cellCount() const;
    float offsetOfFirstNew() const;
    engine::Ref<engine::Node> makeCell(int index);

    const EntrySetting setting_;
    EntryListener& listener_;
    float width_;
    ListLayout layout_ = cardLayout;
    Rows rows_;
    LoadedCells loadedCells_;
    engine::TableView* table_ = nullptr;
};
