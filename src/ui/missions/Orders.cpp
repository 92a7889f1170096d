/*
 * Answers which shop orders are taken, opened or still open, and draws their three kinds of frame:
 * a taken order, a shop, and an order within its shop. An order is an index into
 * SHOP_MISSION_DATA, and its state is read afresh from the shop missions on each question. Lists
 * and the shop frame only read that state, while drawing an order's cell also marks it as seen.
 * Taking on and switching off are left to the callbacks.
 */
#include "ui/missions/Orders.h"

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "kit/Celebration.h"
#include "missions/Missions.h"
#include "missions/ShopMissions.h"
#include "town/Catalogue.h"
#include "town/ShopExtras.h"
#include "town/ShopLevels.h"
#include "town/ShopOrder.h"
#include "town/tables/MissionTables.h"
#include "ui/missions/MissionPieces.h"

using namespace engine;
using namespace ShopMissionStatus;

namespace {

constexpr auto takenTag = "tag_orders_received.png", achievedTag = "tag_orders_clear.png";

int statusOf(int n) { return getShopMissionStatus(n, false); }
// Doesn't sort out orders that haven't opened yet; callers pass numbers from ordersOf, which has
// already dropped those.
bool isOpen(int n) { return statusOf(n) <= ShopMissionStatus::open; }
bool hasNews(int n) { return statusOf(n) == openUnseen || statusOf(n) == achievedUnseen; }

// Answers the owner's box.
Rect addOwner(Node& frame, int shop, float y) {
    addCaption(frame, {frame.middle().x, frame.size().h - 22}, {240, 30}, ownerNameOf(shop), 22);
    return addFromLeft(frame, makeOwner(shop), {15, y})->bounds();
}

// Hangs the tag under the owner's picture, so the owner has to be placed first.
void addTag(Node& frame, const Rect& owner, std::string_view picture) {
    frame.add(wordPicture(picture), {owner.middle().x + 5, owner.y - 18}, 10);
}

// Shows what an achieved order brought: the owner's answer, and below it the reward in green.
void addResult(Node& cell, int n, float left) {
    const ShopMission& mission = SHOP_MISSION_DATA[n];
    const bool choice = mission.kind == ShopMission::choice;
    // The shop's stored extra is the product chosen for it. The clamp keeps it a valid index into
    // the three products; other kinds of order don't use it.
    const int product = choice ? std::clamp(getShopExtraNum(mission.shop), 0, 2) : 0;
    // A set order has a reward line without a number. A choice fills in the percentage of the
    // chosen product, and for the remaining kinds the value of kind is itself the number shown.
    const std::string reward = mission.kind == ShopMission::set
                                   ? LocalizedString("SHOP_MISSION_OWNER_NAME", {3})
                                   : fillIn(LocalizedString("SHOP_MISSION_OWNER_NAME", {2}),
                                            choice ? mission.products[product].percent : mission.kind);
    const float width = cell.size().w - 15 - left;
    addTextBlock(cell, LocalizedString("SHOP_MISSION_A", {n, choice ? 3 * product + 2 : 0}), 20, {left, 62, width, 88});
    addTextBlock(cell, reward, 23, {left, 14, width, 46})->setTextColor({hex("00a940")});
}

}  // namespace

std::vector<ListedMission> listTakenOrders() {
    std::vector<ListedMission> list;
    for (int n = 0; n < std::ssize(SHOP_MISSION_DATA); ++n) {
        // Taken orders are never achieved or claimed here, so those two fields keep their default
        // of false. The row is unused for orders and set to 0.
        if (statusOf(n) == takenUnseen || statusOf(n) == taken) list.push_back({0, n, statusOf(n) == takenUnseen});
    }
    return list;
}

std::vector<int> ordersOf(int shop) {
    std::vector<int> orders;
    for (int n = 0; n < std::ssize(SHOP_MISSION_DATA); ++n)
        if (SHOP_MISSION_DATA[n].shop == shop && statusOf(n) != notOpened) orders.push_back(n);
    return orders;
}

std::vector<int> shopsWithOrders(bool openOnly) {
    std::vector<int> shops = commonShopsInOrder();
    // Drops shops that aren't built up to level 1 yet. none_of is also true for an empty list, so
    // a shop whose orders are all unopened goes too, even when openOnly is false.
    std::erase_if(shops, [&](int shop) {
        return getShopLv(shop) == 0 ||
               std::ranges::none_of(ordersOf(shop), [&](int n) { return !openOnly || isOpen(n); });
    });
    return shops;
}

std::string ownerNameOf(int shop) {
    return getBuildName(BuildType::shop, shop) + LocalizedString("SHOP_MISSION_OWNER_NAME", {0});
}

Ref<Node> makeOwner(int shop) { return Sprite::frame(fillIn("icon_shop_owner_%02d.png", commonShopNumber(shop))); }

// Only shows the new mark; the page view marks the order as seen when its page is on show.
void createShopMissionSmallFrame(Node& frame, const ListedMission& order, std::function<void()> switchOff) {
    const int n = order.number;
    if (order.unseen) addNewMark(frame, {35, frame.size().h - 12});
    const Rect owner = addOwner(frame, SHOP_MISSION_DATA[n].shop, frame.middle().y + 10);
    addTag(frame, owner, takenTag);
    const Node* button = addFromRight(frame, makeOnOffButton(inLanguage("btn_remove"), std::move(switchOff)),
                                      {frame.size().w - 12, owner.middle().y});
    const float left = owner.right() + 10;
    addTextBlock(frame, LocalizedString("SHOP_MISSION_Q", {n, 1}), 20,
                 {left, owner.y, button->bounds().x - 5 - left, 95});

    Node* plate = addFromRight(frame, wordPicture("shop_mission_conditions.png"), {frame.size().w - 12, 34});
    // The condition starts 46 points in on the plate and ends 4 before its right edge.
    const Rect line{46, 0, plate->size().w - 50, plate->size().h};
    addTextBlock(*plate, LocalizedString("SHOP_MISSION_Q", {n, 2}), 17, line)->setTextColor({conditionColor});
}

void fillShopCell(Node& cell, int shop, std::function<void()> open) {
    const Size size = cell.size();
    addCaption(cell, {size.w / 2, size.h - 23}, {170, 30}, getBuildName(BuildType::shop, shop), 22);
    addItemPicture(cell, {BuildType::shop, shop}, {.at = {size.w / 2 + 15, 160}, .scale = 0.42f, .most = {160, 175}});
    addFromLeft(cell, makeOwner(shop), {8, size.h - 100}, prizeZ)->setScale(0.8f);
    cell.add(makeOnOffButton(inLanguage("btn_confirm"), std::move(open)), {size.w / 2, 45});
    // One unseen order, whether newly open or newly achieved, is enough for the mark. It stays
    // until that order's own cell is drawn, as this frame marks nothing.
    if (std::ranges::any_of(ordersOf(shop), hasNews)) addAttentionMark(cell, {5, size.h - 3}, prizeZ, 10);
}

void fillOrderCell(Node& cell, int n, std::function<void()> accept) {
    // The news has to be asked for before the order is marked as seen, or the new mark would never
    // appear.
    if (hasNews(n)) {
        getShopMissionStatus(n, true);
        addNewMark(cell, {35, cell.size().h});
    }
    const Rect owner = addOwner(cell, SHOP_MISSION_DATA[n].shop, cell.middle().y);
    const float left = owner.right() + 10;
    // An achieved order shows its result in place of the request and needs no button, so accept
    // goes unused.
    if (statusOf(n) >= achievedUnseen) {
        addTag(cell, owner, achievedTag);
        return addResult(cell, n, left + 16);
    }

    // The request text reaches to the cell's edge unless an accept button takes up room on the
    // right; a taken order gets a tag instead.
    float right = cell.size().w - 12;
    if (isOpen(n)) {
        const Ref<Node> button = makeOnOffButton(inLanguage("btn_orders_received"), std::move(accept));
        right = addFromRight(cell, button, {right, cell.middle().y - 20})->bounds().x - 5;
    } else {
        addTag(cell, owner, takenTag);
    }
    addTextBlock(cell, LocalizedString("SHOP_MISSION_Q", {n, 1}), 20, {left + 10, 22, right - left - 10, 125});
}
