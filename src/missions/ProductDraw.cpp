// Gold for one more product of a shop, chosen by chance.
#include "engine/core/Random.h"
#include "missions/MissionIds.h"
#include "town/GameManager.h"
#include "town/ShopManager.h"
#include "town/tables/ShortList.h"

namespace {

auto shopsLackingProducts(const GameManager& game) {
    ShortList<int, allShopIds.size()> shops;
    for (const int shop : allShopIds) {
        if (game.getShopLv(shop) > 0 && game.getProduct(shop) < maxProducts) shops.push_back(shop);
    }
    return shops;
}

}  // namespace

bool GameManager::canGacha() const { return getMyGold() >= drawPrice && !shopsLackingProducts(*this).empty(); }

int GameManager::gacha() {
    if (!canGacha()) return -1;
    missionAdd(MissionId::productDraw, -1, 1);
    // From here on its gold is saved, with the product that it buys: the lesson does not come again.
    if (currentTutorial == TutorialId::gold) finishedTutorials_.set(TutorialId::gold, true);
    addGold(-drawPrice);

    const auto candidates = shopsLackingProducts(*this);
    const int shop = candidates[engine::Random::get().below(candidates.size())];
    ShopManager::get().unlockProduct(shop);
    for (Build& build : builds) {
        if (build.getItem() == Item{BuildType::shop, shop}) build.setTimer(getShopGainTime(shop));
    }
    if (nowArea == 13 && shop == secondAreaShop.number && getProduct(shop) == maxProducts) townAdd(13, 9, false);
    return shop;
}
