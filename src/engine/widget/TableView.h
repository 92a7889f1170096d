#pragma once

#include <map>

#include "engine/widget/ScrollView.h"

namespace engine {

// A horizontal list of equal cells, of which only those exist that show. Its anchor is its lower left corner.
class TableView : public ScrollView {
public:
    struct Source {
        std::function<Size()> cellSize;
        std::function<int()> count;
        // `used` is null, or a cell that has left the view: fill it anew, or answer another.
        std::function<Ref<Node>(int index, Ref<Node> used)> cell;
    };

    TableView(Size size, Source source);  // empty until the first reload

    std::function<void(int index)> onCellTouched;

    void reload();                // asks for size, count and cells again; stays where it is, within its range
    Node* cell(int index) const;  // null while it does not show

protected:
    void viewChanged() override;
    void tapped(Vec2 world) override;

private:
    void retireOutside(int first, int end);
    void fill(int index);

    const Source source_;
    float cellWidth_ = 0;
    int count_ = 0;
    std::map<int, Ref<Node>> cells_;
    std::vector<Ref<Node>> used_;
};

}  // namespace engine
