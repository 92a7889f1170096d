#include "town/Stack.h"

#include <span>

#include "town/ShopManager.h"
#include "town/tables/PlacementTables.h"

using namespace itemWords;

enum class Counts { none, itsLike, itsKind };

enum class Seat {
    free,
    facing,      // as its base
    whole,       // size, facing and place of its base
    anchor,      // of whatever lies under it
    eitherSide,  // needs no base; a base has room for two, unless the first faces as the base does
};

struct StackRule {
    ItemList kind;
    int limit;  // the height at which nothing more fits
    Counts counts;
    int weight = 1;
    ItemList others = {};  // that count too
    int othersWeight = 1;
    std::span<const Item> bases = {};
    Seat seat = Seat::free;
};

namespace {

using enum Counts;

constexpr Item natureItem(int number) { return {BuildType::nature, number}; }
constexpr Item objectItem(int number) { return {BuildType::object, number}; }

constexpr Item plainTrees[] = {natureItem(3), natureItem(4), natureItem(5)};
constexpr Item trees[] = {natureItem(3), natureItem(4), natureItem(5), natureItem(2021)};
constexpr Item baseOf2083[] = {natureItem(2035)};
constexpr Item baseOf2124[] = {natureItem(2084)};
constexpr Item basesOf2120[] = {objectItem(2118), objectItem(2119), objectItem(2123)};
constexpr Item twoSidedBase[] = {natureItem(2096)};
constexpr Item posterShopWhenBuiltOut{BuildType::shop, 15};

// clang-format off
const StackRule stackRules[] = {
    {{nature(0, 1), nature(1037), nature(2030), property(0), property(3), property(1058, 1059), object(1010)}, 2, itsLike},
    {{nature(2045), property(9), object(2007), object(2012)}, 3, itsLike},
    {{property(1076)}, 4, itsLike},
    {{nature(2034), property(2102, 2103), object(2049, 2050)}, 2, itsLike, 2},

    {{nature(2009), object(2022), object(2024), object(2026, 2027)}, 2, itsKind},
    {{property(1020, 1021)}, 2, itsKind},
    {{property(1031, 1034)}, 2, itsKind},
    {{property(1052, 1054)}, 2, itsKind},
    {{property(1067, 1069), property(1072, 1074)}, 2, itsKind},
    {{property(1084, 1085)}, 3, itsKind},
    {{property(1086, 1087)}, 2, itsKind},
    {{property(1089, 1091)}, 2, itsKind},
    {{object(102, 103)}, 2, itsKind},
    {{object(1020), object(1022), object(1024)}, 4, itsKind, 2},
    {{object(1030, 1031), object(1034, 1035)}, 4, itsKind},
    {{object(2061, 2062)}, 3, itsKind},

    {{nature(1039, 1040), object(1025)}, 5, itsKind, 1, {object(1025)}, 3},
    {{property(2236, 2239)}, 7, itsKind, 1, {nature(2096)}, 4},
    {{object(2095, 2096)}, 2, itsKind, 1, {property(2204, 2205)}},
    {{nature(2058, 2059), property(2150, 2152), object(2081)}, 2, none, 1, {nature(2053)}},

    {.kind = {property(2107), object(2054), object(2057, 2058)}, .limit = 2, .counts = itsKind, .bases = trees},
    {.kind = {property(3000), object(3000)}, .limit = 2, .counts = itsKind, .bases = plainTrees},
    {.kind = {object(2083)}, .limit = 2, .counts = none, .others = {nature(2035)}, .bases = baseOf2083},
    {.kind = {object(2120)}, .limit = 2, .counts = none, .others = {object(2118, 2119), object(2123)},
     .bases = basesOf2120},
    {.kind = {object(2124)}, .limit = 2, .counts = itsLike, .others = {nature(2084)}, .bases = baseOf2124,
     .seat = Seat::facing},
    {.kind = {property(2235), object(2121)}, .limit = 2, .counts = itsLike, .others = {nature(2096)},
     .bases = twoSidedBase, .seat = Seat::eitherSide},
    {.kind = {nature(2046)}, .limit = 2, .counts = itsLike, .bases = SNOW_ITEM, .seat = Seat::whole},
    {.kind = {property(2224, 2225)}, .limit = 2, .counts = itsLike, .bases = POSTER_ITEM, .seat = Seat::whole},
    {.kind = {object(2122)}, .limit = 2, .counts = itsLike, .bases = CHARM_ITEM, .seat = Seat::whole},
    {.kind = {object(2060)}, .limit = 2, .counts = itsLike, .bases = DECO_ITEM, .seat = Seat::anchor},
};
// clang-format on

}  // namespace

Stack::Stack(Item item) : item_(item) {
    const auto rule = std::ranges::find_if(stackRules, [&](const StackRule& each) { return isAmong(item, each.kind); });
    if (rule != std::end(stackRules)) rule_ = rule;
}

bool Stack::add(const Build& under) {
    if (!rule_) return true;
    const Item item = under.getItem();
    height_ += weightOf(under);
    if (isIn(item, rule_->bases)) {
        const bool tooSmall =
            item == posterShopWhenBuiltOut && !ShopManager::get().isTargetLv(item.number, maxShopLevel);
        base_ = tooSmall ? nullptr : &under;
    }
    return height_ < rule_->limit + (rule_->seat == Seat::eitherSide && base_);
}

int Stack::weightOf(const Build& under) const {
    const Item item = under.getItem();
    if (isAmong(item, rule_->others)) return rule_->othersWeight;
    const bool counted =
        rule_->counts == itsKind ? isAmong(item, rule_->kind) : rule_->counts == itsLike && item == item_;
    if (!counted) return 0;
    return rule_->weight + (rule_->seat == Seat::eitherSide && base_ && base_->getTurn() == under.getTurn());
}

bool Stack::lacksBase() const { return rule_ && !rule_->bases.empty() && rule_->seat != Seat::eitherSide && !base_; }

void Stack::seat(Build& build) const {
    if (!base_) return;
    if (rule_->seat == Seat::facing || rule_->seat == Seat::whole) build.face(base_->getTurn());
    if (rule_->seat != Seat::whole) return;
    build.setSize(base_->getSize(), true);
    build.setLocation(base_->getLocation(), 0);
}

bool Stack::followsAnchor() const { return rule_ && rule_->seat == Seat::anchor; }
