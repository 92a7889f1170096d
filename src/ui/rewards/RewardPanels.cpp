/*
 * Lays out the content of a received-something panel: gold, one picture over its name, or a grid
 * of items. One item goes through fillWithPicture, which takes a ready sprite, while several get
 * cells computed from the panel's width. Positions count from the panel's lower left, and each
 * filling ends with the arrow.
 */
#include "ui/rewards/RewardPanels.h"

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "kit/Dialogs.h"
#include "kit/Guide.h"
#include "town/Catalogue.h"

using namespace engine;

namespace {

constexpr float margin = 20, nameY = 30, arrowRoom = 50;
constexpr float pictureScale = 0.5f;

// The height of an item's name. With eight items, 0 to 5 stand at 185 and 6 and 7 at 35.
float rowY(int item, int count) {
    if (count < itemsPerRow) return 68;  // clear of the arrow
    if (count == itemsPerRow) return 100;
    return item < itemsPerRow ? 185 : 35;
}

}  // namespace

std::string receivedTitle(Item item) {
    if (item.type == BuildType::shop) return LocalizedString("GET_SHOP");
    return LocalizedString(item.type == BuildType::facility ? "GET_PUBLIC" : "GET_MATERIAL");
}

void fillWithGold(Node& panel, int amount) {
    panel.add(Sprite::frame("gold.png"), panel.middle(), prizeZ)->setScale(1.6f);
    panel.add(makeText(fillIn("x %d", amount), 30), {panel.middle().x, 50});
    addNextArrow(panel);
}

void fillWithPicture(Node& panel, const Ref<Sprite>& picture, std::string_view name) {
    // The arrow's room is taken off on both sides, so that the centred text keeps clear of it.
    const float x = panel.middle().x, width = panel.size().w - 2 * (margin + arrowRoom);
    panel.add(makeText(name, 22), {x, nameY})->fitInto({width, 30});
    addMapPicture(panel, picture, {.at = {x, nameY + 108}, .scale = pictureScale, .most = {width, 160}});
    addNextArrow(panel);
}

void fillWithItem(Node& panel, Item item) {
    fillWithPicture(panel, makeItemPicture(item, true), getBuildName(item.type, item.number));
}

void fillWithItems(Node& panel, std::span<const Item> items, bool turned) {
    const int count = int(items.size());
    // The cells share the width between the margins; a second row keeps the columns of the first.
    const float cell = (panel.size().w - 2 * margin) / float(std::min(count, itemsPerRow));
    // In two rows a lower picture ends at 35 + 28 + 95 = 158, just under the upper names at 185.
    const float height = count > itemsPerRow ? 95 : 125;
    for (int i = 0; i < count; ++i) {
        const Vec2 at{margin + cell * (float(i % itemsPerRow) + 0.5f), rowY(i, count)};
        const std::string name = getBuildName(items[i].type, items[i].number);
        panel.add(makeText(name, 20), at)->fitInto({std::min(cell - 10, 190.f), 44});
        addItemPicture(panel, items[i], {at + Vec2{0, 28 + height / 2}, pictureScale, {cell - 20, height}, turned});
    }
    addNextArrow(panel);
}
