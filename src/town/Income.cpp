/*
 * Works out what shops earn, by multiplying their plain gain with factors for facilities,
 * hindrance, fever, variety, sets and materials. A Factors object takes a snapshot of all factors
 * for one area, and applied runs a gain through them in a given order. collectIncome pays the
 * copies on show as they fall due, while incomeOver adds up a stretch of time over all areas, for
 * time away and for videos. gainOtherArea supplies the part of the areas that are not on show.
 */
#include <span>

#include "foundation/DataManager.h"
#include "town/BuildsByIndex.h"
#include "town/GameManager.h"
#include "town/Gimmicks.h"
#include "town/ItemNames.h"
#include "town/ShopManager.h"
#include "town/tables/ShopTables.h"

using namespace items;

namespace {

// What multiplies income: a public facility, or one of these.
enum Bonus { gimmick = facilityCount, fever, variety, sets, materials, factorCount };

// An index into Factors::of. Facilities use their own numbers, 0 to 12, and the Bonus values go on
// from 13, so both share one array without clashing.
class Factor {
public:
    constexpr Factor(Item facility) : index_(facility.number) {}
    constexpr Factor(Bonus bonus) : index_(bonus) {}
    constexpr operator int() const { return index_; }

private:
    int index_;
};

// clang-format off
constexpr struct {
    Factor facility;
    float value;
} facilityFactors[] = {
    {recyclingCenter, 1.2f}, {touristOffice, 1.5f}, {elementarySchool, 2.5f}, {tofuCatHouse, 1.1f},
    {seasideAquarium, 1.2f}, {pearlMuseum, 1.2f},   {cityHall, 1.5f},         {publicLibrary, 2},
};
// The positions are the kind numbers that getFacilityBonus takes, so a new entry belongs at the
// end. The pearl museum is absent because it helps only pearl shops.
constexpr Factor facilitiesForAllShops[] = {recyclingCenter, glassGreenhouse, touristOffice, elementarySchool,
                                            grandConcertHall, tofuCatHouse, seasideAquarium, cityHall, publicLibrary};

// Each product is cut off, so the order shows in the last digits.
constexpr Factor orderHere[] = {
    gimmick, recyclingCenter, glassGreenhouse, touristOffice, elementarySchool, grandConcertHall, tofuCatHouse,
    seasideAquarium, pearlMuseum, cityHall, publicLibrary, fever, variety, sets, materials};
constexpr Factor orderElsewhere[] = {
    recyclingCenter, glassGreenhouse, touristOffice, elementarySchool, grandConcertHall, tofuCatHouse, seasideAquarium,
    pearlMuseum, cityHall, publicLibrary, gimmick, fever, variety, sets, materials};
constexpr Factor orderOfAreaShop[] = {
    recyclingCenter, glassGreenhouse, touristOffice, elementarySchool, grandConcertHall, tofuCatHouse, seasideAquarium,
    cityHall, publicLibrary, variety, sets, materials, gimmick, fever};
// An order also selects: a factor that is not listed has no effect. Here the pearl museum, city
// hall, library and fever do not count.
constexpr Factor orderOfVideo[] = {
    gimmick, recyclingCenter, glassGreenhouse, touristOffice, elementarySchool, grandConcertHall, tofuCatHouse,
    seasideAquarium, variety, sets, materials};
// clang-format on

constexpr int leastVideoMoney = 5000;

// The factors of one area as they are now.
struct Factors {
    std::array<float, factorCount> of;

    // Facility values are first set as if all were standing, then those that are absent go back to
    // 1. The bonus factors come after that loop and do not depend on it. The methods called here
    // must not build Factors of the same area themselves, or they would recurse without end.
    Factors(const GameManager& game, int area) {
        const Amenities& amenities = game.amenities[area];
        of.fill(1);
        for (const auto& [facility, value] : facilityFactors) of[facility] = value;
        // Nature counts up to 15, for at most 1.75; music shops below count up to 5, for at most
        // 1.5.
        of[Factor(glassGreenhouse)] = 1 + 0.05f * float(std::min(amenities.natureCount, 15));
        of[Factor(grandConcertHall)] = 1 + 0.1f * float(std::min(ShopManager::get().getMusicShopOfArea(area), 5));
        for (int facility = 0; facility < facilityCount; ++facility) {
            if (!amenities.facilityPresent[facility]) of[facility] = 1;
        }
        of[gimmick] = incomeUnderGimmick(game.badGimmick[area]);
        of[fever] = game.fevers.gainFever ? 2 : 1;
        of[variety] = 1 + game.getUnitShopBonus(area);
        of[sets] = 1 + 0.05f * float(game.getCompleteSpItemBonus());
        of[materials] = 1 + game.getAreaMaterialBonus(area - 1);
    }

    // Works on a copy, so one snapshot can serve several shops with different exceptions.
    Factors without(Factor factor, bool leftOut = true) const {
        Factors rest = *this;
        if (leftOut) rest.of[factor] = 1;
        return rest;
    }

    TrillionNumber applied(TrillionNumber gain, std::span<const Factor> order) const {
        for (const Factor factor : order) {
            if (of[factor] != 1) gain *= of[factor];
        }
        return gain;
    }

    TrillionNumber gainOfCopy(int shop) const {
        return without(pearlMuseum, shop < firstPearlShop).applied(ShopManager::get().getGain(shop), orderHere);
    }
};

// Only finished rounds pay: 100 seconds at 30 a round make 3. A gain time of zero or less gives
// none, which also avoids the division.
float wholeRounds(long seconds, float gainTime) { return gainTime > 0 ? float(long(float(seconds) / gainTime)) : 0; }

// What all shops earn in that time; those of the area on show with the factors of `orderOnShow`.
TrillionNumber incomeOver(const GameManager& game, long seconds, std::span<const Factor> orderOnShow) {
    const ShopManager& shops = ShopManager::get();
    const Factors factors(game, game.nowArea);
    TrillionNumber total;
    for (int slot = 0; slot < shopSlotCount; ++slot) {
        total += game.gainOtherArea(slot) * wholeRounds(seconds, shops.getGainTime(slot, true));
    }
    for (int shop : allShopIds) {
        // The factors are applied to a single round before the rounds are multiplied in, so the
        // cut-off happens per round and not on the sum.
        const TrillionNumber round = factors.applied(shops.getAreaGain(shop, game.nowArea, false), orderOnShow);
        total += round * wholeRounds(seconds, shops.getGainTime(shop, false));
    }
    return total;
}

}  // namespace

TrillionNumber GameManager::getGain(int shop, bool applyGimmick) const {
    return Factors(*this, nowArea).without(gimmick, !applyGimmick).gainOfCopy(shop);
}

TrillionNumber GameManager::getAllGain() const {
    const Factors factors(*this, nowArea);
    // The museum's factor goes to ShopManager with the request and is then taken out of the chain,
    // which would otherwise apply it to common shops too.
    const TrillionNumber base = ShopManager::get().getNowAreaAllGain(factors.of[Factor(pearlMuseum)]);
    return factors.without(gimmick).without(pearlMuseum).applied(base, orderHere);
}

// Not a mere question: takeGain acts on the build, so a caller that gets true has to pay for it.
bool GameManager::isGain(int index) {
    if (!builds[index].takeGain()) return false;
    hud.moneyChanged = true;
    return true;
}

std::vector<int> GameManager::collectIncome() {
    std::vector<int> earners;
    for (int i = 0; i < getBuildPileSize(); ++i) {
        if (isGain(i)) earners.push_back(i);
    }
    if (earners.empty()) return earners;

    // Built once for all earners, and only when there are some, since it searches the whole area.
    const Factors factors(*this, nowArea);
    TrillionNumber total;
    for (int i : earners) total += factors.gainOfCopy(getBuildNum(i));
    // Under a hindrance with factor 0 the total is zero and nothing is added, but the earners are
    // still returned.
    if (total > 0) addMoney(total, true, false);
    return earners;
}

TrillionNumber GameManager::gainOtherArea(int slot) const {
    const ShopManager& shops = ShopManager::get();
    const bool ofOneArea = slot >= firstAreaSlot && slot < firstPearlSlot;
    // The orders differ in length, so one side must be named as a span for both to have a common
    // type.
    const auto order = ofOneArea ? std::span<const Factor>(orderOfAreaShop) : orderElsewhere;
    TrillionNumber total;
    for (int area = 1; area <= areaTotal; ++area) {
        // Skipping areas without this shop first saves building their factors.
        if (area == nowArea || shops.getNumberOfShop(slot, area, true, true) == 0) continue;
        const Factors factors = Factors(*this, area).without(pearlMuseum, slot < firstPearlSlot);
        total += factors.applied(shops.getAreaGain(slot, area, true), order);
    }
    return total;
}

// The empty order leaves the area on show without any factor from here; the other areas still get
// theirs through gainOtherArea.
TrillionNumber GameManager::outGameMoney(long seconds) const { return incomeOver(*this, seconds, {}); }

// With add false it only tells the amount, which is never below 5000.
TrillionNumber GameManager::videoAddMoney(int seconds, bool add) {
    const TrillionNumber total = std::max<TrillionNumber>(incomeOver(*this, seconds, orderOfVideo), leastVideoMoney);
    if (add) addMoney(total, true, true);
    return total;
}

// Answers the share on top: 1.2 and 1.5 together give 1.8, so 0.8. A kind of -1 takes all, and a
// facility that is absent adds nothing.
float GameManager::getFacilityBonus(int kind) const {
    const Factors factors(*this, nowArea);
    float product = 1;
    for (int i = 0; i < std::ssize(facilitiesForAllShops); ++i) {
        if (kind == -1 || kind == i) product *= factors.of[facilitiesForAllShops[i]];
    }
    return product - 1;
}

// Each kind of shop counts once, however many copies there are: seven kinds give about 0.7, and
// the bonus stops at 2.
float GameManager::getUnitShopBonus(int area) const {
    constexpr float most = 2;
    float bonus = 0;
    for (int shop : allShopIds) {
        if (ShopManager::get().getNumberOfShop(shop, area, true, false) > 0) bonus += 0.1f;
        if (bonus > most) return most;
    }
    return bonus;
}

// For every row it is the area on show that is searched.
float GameManager::getAreaMaterialBonus(int row) const {
    int percent = 0;
    for (const auto& [bonus, item] : AREA_MATERIAL_SHOP_BONUS[row]) {
        const bool isShop = item.type == BuildType::shop;
        // Presence is enough; more copies of an item do not raise the percentage.
        if (isShop ? ShopManager::get().isTargeted(item.number, 1, -1) : countStanding(item) > 0) percent += bonus;
    }
    return float(percent) * 0.01f;
}
