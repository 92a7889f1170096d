// What a shop costs, and what each level costs and adds.
#include <cmath>

#include "town/ItemNames.h"
#include "town/Shop.h"
#include "town/tables/ShopTables.h"

using namespace items;

// Every product below is rounded and cut off in turn, so the order of the factors is part of the prices.

namespace {

constexpr double growthPerLevel = 1.01f;
constexpr int firstDearStep = 8;  // from here on level-ups cost five times as much

}  // namespace

// The common shop whose prices and pace this one starts from.
int Shop::priceStep() const {
    if (kind_ == ShopKind::common) return id_;
    if (kind_ == ShopKind::pearl) return PEARL_SHOP_DATA[id_].steps;
    if (kind_ == ShopKind::newCommon) return NEW_COMMON_SHOP_DATA[id_].steps;
    const int areasBefore = openingRankOf(ownArea()) - 1;
    return areasBefore > 2 ? areasBefore + 6 : 3 * areasBefore + 1;
}

void Shop::setBasePrice() {
    const int step = priceStep();
    baseValue_ = 10;
    for (int i = 0; i < step; ++i) baseValue_ *= SHOP_DIF[i];
    if (kind_ == ShopKind::area) baseValue_ *= isSecondOfArea() ? 6.5f : 3.f;
    if (kind_ == ShopKind::newCommon) baseValue_ *= 1.1f;

    buildBase_ = baseValue_ * (1 / (kind_ == ShopKind::area ? 0.017f : SHOP_CP[step]));
    lvupBase_ = buildBase_ * 0.2f;
    if (step >= firstDearStep) lvupBase_ *= 5;

    if (item() == ramenShop) baseValue_ *= 4;
    if (ownArea() > pearlIsland) {
        const bool ofArea11 = ownArea() == 11;
        buildBase_ *= ofArea11 ? 5 : 50;
        lvupBase_ *= ofArea11 ? 5 : 50;
        baseValue_ *= ofArea11 ? 3 : 6;
    }

    levelGain_ = baseValue_;
    for (int level = 1; level <= lv_; ++level) levelGain_ += gainOfLevel(level);
}

TrillionNumber Shop::gainOfLevel(int level) const {
    return baseValue_ * float(std::pow(growthPerLevel, level) * double(0.1f));
}

TrillionNumber Shop::getLvupPrice(int level) const {
    if (level <= 0) level = lv_;
    const float growth = float(std::pow(growthPerLevel, level - 1) * (level - 1) * double(0.3f));
    return lvupBase_ + lvupBase_ * growth * (level <= 100 ? 1.2f : 1.5f);
}

TrillionNumber Shop::getBuildPrice() const {
    if (lv_ < 1) return buildBase_;
    const float copies = float(getNumberOfShopOtherArea(-1));
    return (buildBase_ + getLvupPrice(lv_ - 1)) * (copies <= 2 ? copies + 1 : 3 + 1.5f * (copies - 2));
}
