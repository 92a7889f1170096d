#include "missions/MaterialShop.h"

#include "foundation/DataManager.h"
#include "missions/Collection.h"
#include "missions/ItemTexts.h"
#include "missions/Unlocks.h"
#include "platform/CommonFunction.h"
#include "town/Season.h"
#include "town/tables/ShortList.h"

namespace {

struct SeasonMachines {
    int event;
    ShortList<int, 4> groups;
    std::string_view tag;
    const char* seenKey = nullptr;
};

constexpr int halloween2020 = 16;

// clang-format off
constexpr SeasonMachines seasonMachines[] = {
    { 1, {1},             "HALLOWEEN_LIMIT", "new_sp_item_gacha_halloween"},
    { 2, {2},             "XMAS_LIMIT",      "new_sp_item_gacha_xmas"},
    { 3, {3},             "NEWYEAR_LIMIT",   "new_sp_item_gacha_new_year"},
    {10, {10},            "HALLOWEEN_LIMIT", "new_sp_item_gacha_halloween_2019"},
    {11, {11, 2},         "XMAS_LIMIT"},
    {12, {12},            "NEWYEAR_LIMIT"},
    {16, {16, 10},        "HALLOWEEN_LIMIT"},
    {18, {18, 11, 2},     "XMAS_LIMIT"},
    {19, {19},            "NEWYEAR_LIMIT"},
    {22, {22, 16, 10},    "HALLOWEEN_LIMIT"},
    {23, {23, 18, 11, 2}, "XMAS_LIMIT"},
    {24, {24},            "NEWYEAR_LIMIT"},
};
constexpr int regularMachines[] = {21, 20, 17, 15, 14, 13, 9, 8, 7, 6, 5, 4, 0};
// clang-format on

const SeasonMachines* machinesOfSeason() {
    const auto row = std::ranges::find(seasonMachines, isInEvent(), &SeasonMachines::event);
    return row == std::end(seasonMachines) ? nullptr : row;
}

std::vector<const char*> seenKeys() {
    std::vector keys{"new_sp_item_gacha", "new_sp_item_gacha_waterplace", "new_sp_item_gacha_park",
                     "new_sp_item_gacha_25"};
    if (const SeasonMachines* season = machinesOfSeason(); season && season->seenKey) keys.push_back(season->seenKey);
    return keys;
}

}  // namespace

std::vector<MaterialOffer> materialOffers(int type) {
    std::vector<MaterialOffer> offers;
    for (int row = 0, size = getLockedMaterialSize(type); row < size; ++row) {
        const auto field = [&](int which) { return getLockedMaterialData(type, row, which); };
        const std::string kind = field(LockedField::kind), price = field(LockedField::price);
        const bool standsForSet = field(LockedField::icon) == "icon";
        if (kind == "hide" || (kind == "set" && !standsForSet) || isUnlockedMaterial(type, row)) continue;
        if (kind == "lock" && !isUnlockMissionItem(type, firstLockedNumber + row)) continue;
        offers.push_back({{type, firstLockedNumber + row},
                          field(standsForSet ? LockedField::setTitle : LockedField::name),
                          std::atoi(price.c_str()),
                          price.ends_with('t')});
    }
    return offers;
}

std::vector<LotteryMachine> lotteryMachines() {
    std::vector<LotteryMachine> machines;
    if (const SeasonMachines* season = machinesOfSeason()) {
        const bool chinese = season->event == halloween2020 && CommonFunction::get().isChinaRelease();
        for (int group : season->groups) machines.push_back({group, chinese ? "HALLOWEEN_LIMIT_CN" : season->tag});
    }
    for (int group : regularMachines) machines.push_back({group});
    return machines;
}

bool isLotteryNew() {
    return !std::ranges::all_of(seenKeys(), [](const char* key) { return DataManager::get().loadData(key, false); });
}

void markLotterySeen() {
    for (const char* key : seenKeys()) DataManager::get().saveData(key, true);
}
