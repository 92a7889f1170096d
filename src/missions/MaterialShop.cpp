/*
 * Builds the lists of the material shop from the texts, the unlocks and the current event.
 * Material offers are the text rows that can still be bought; lottery machines are those of the
 * season followed by the regular ones. The badge of the lottery rests on saved keys, to which a
 * season may add its own, so reading and marking both go through seenKeys.
 */
#include "missions/MaterialShop.h"

#include "foundation/DataManager.h"
#include "missions/Collection.h"
#include "missions/ItemTexts.h"
#include "missions/Unlocks.h"
#include "platform/CommonFunction.h"
#include "town/Ids.h"
#include "town/Season.h"
#include "town/tables/ShortList.h"

namespace {

using namespace ItemSet;

// What one event number brings, with its machines in the order in which they are listed. Without a
// seenKey the event does not light the lottery badge again.
struct SeasonMachines {
    int event;
    std::string_view tag;
    ShortList<int, 4> groups;
    const char* seenKey = nullptr;
};

constexpr int halloween2020 = 16;

// clang-format off
constexpr SeasonMachines seasonMachines[] = {
    { 1, "HALLOWEEN_LIMIT", {halloween}, "new_sp_item_gacha_halloween"},
    { 2, "XMAS_LIMIT",      {christmas}, "new_sp_item_gacha_xmas"},
    { 3, "NEWYEAR_LIMIT",   {newYear}, "new_sp_item_gacha_new_year"},
    {10, "HALLOWEEN_LIMIT", {halloweenNight}, "new_sp_item_gacha_halloween_2019"},
    {11, "XMAS_LIMIT",      {christmasLights, christmas}},
    {12, "NEWYEAR_LIMIT",   {newYearFair}},
    {16, "HALLOWEEN_LIMIT", {halloweenCircus, halloweenNight}},
    {18, "XMAS_LIMIT",      {christmasMarket, christmasLights, christmas}},
    {19, "NEWYEAR_LIMIT",   {newYearLuck}},
    {22, "HALLOWEEN_LIMIT", {ghostNight, halloweenCircus, halloweenNight}},
    {23, "XMAS_LIMIT",      {christmasTown, christmasMarket, christmasLights, christmas}},
    {24, "NEWYEAR_LIMIT",   {newYearTiger}},
};
constexpr int regularMachines[] = {retroStreet, springFlowers, autumnHarvest, camping, beachHoliday, oldShrine,
                                   summerFestival, countrySummer, flowerGarden, chinatown, playground, waterside,
                                   japaneseGarden};
// clang-format on

const SeasonMachines* machinesOfSeason() {
    const auto row = std::ranges::find(seasonMachines, isInEvent(), &SeasonMachines::event);
    return row == std::end(seasonMachines) ? nullptr : row;
}

// The season's key is present only during its event, so the answer changes with the calendar.
std::vector<const char*> seenKeys() {
    std::vector keys{"new_sp_item_gacha", "new_sp_item_gacha_waterplace", "new_sp_item_gacha_park",
                     "new_sp_item_gacha_25"};
    if (const SeasonMachines* season = machinesOfSeason(); season && season->seenKey) keys.push_back(season->seenKey);
    return keys;
}

}  // namespace

// Offers keep the order of the text rows but leave gaps out, so a place in this list is not a row;
// MaterialOffer::row leads back to it.
std::vector<MaterialOffer> materialOffers(int type) {
    std::vector<MaterialOffer> offers;
    for (int row = 0, size = getLockedMaterialSize(type); row < size; ++row) {
        const auto field = [&](int which) { return getLockedMaterialData(type, row, which); };
        const std::string kind = field(LockedField::kind), price = field(LockedField::price);
        // Of the rows of a set, the one whose icon field reads "icon" speaks for all and shows the
        // title of the set. The other members are skipped below.
        const bool standsForSet = field(LockedField::icon) == "icon";
        if (kind == "hide" || (kind == "set" && !standsForSet) || isUnlockedMaterial(type, row)) continue;
        // A locked row appears only once isUnlockMissionItem lets it; rows of other kinds do not
        // wait.
        if (kind == "lock" && !isUnlockMissionItem(type, firstLockedNumber + row)) continue;
        // A trailing t marks a price in tickets, and atoi stops in front of it: "120t" becomes 120
        // tickets, "120" stays 120 gold.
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
        // The tags are string literals, so the views in the answer stay valid after this call.
        for (int group : season->groups) machines.push_back({group, chinese ? "HALLOWEEN_LIMIT_CN" : season->tag});
    }
    for (int group : regularMachines) machines.push_back({group});
    return machines;
}

// One unseen key is enough, so a season with its own key lights the badge even for a player who
// has seen the regular machines.
bool isLotteryNew() {
    return !std::ranges::all_of(seenKeys(), [](const char* key) { return DataManager::get().loadData(key, false); });
}

void markLotterySeen() {
    for (const char* key : seenKeys()) DataManager::get().saveData(key, true);
}
