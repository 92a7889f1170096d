// Gold for one more product of a shop, chosen by chance.
#include "engine/core/Random.h"
#include "missions/Achievements.h"
#include "missions/Draws.h"
#include "missions/MissionIds.h"
#include "missions/TownMissions.h"
#include "town/GameManager.h"
#include "town/ShopExtras.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"
#include "town/tables/ShortList.h"

namespace {

auto shopsLackingProducts() {
    ShortList<int, allShopIds.size()> shops;
    for (const int shop : allShopIds) {
        if (getShopLv(shop) > 0 && getProduct(shop) < maxProducts) shops.push_back(shop);
    }
    return shops;
}

}  // namespace

bool canGacha() {
    const GameManager& game = GameManager::get();
    return game.getMyGold() >= drawPrice && !shopsLackingProducts().empty();
}

int gacha() {
    GameManager& game = GameManager::get();
    if (!canGacha()) return -1;
    missionAdd(MissionId::productDraw, -1, 1);
    // From here on its gold is saved, with the product that it buys: the lesson does not come again.
    if (game.currentTutorial == TutorialId::gold) game.finishedTutorials.set(TutorialId::gold, true);
    game.addGold(-drawPrice);

    const auto candidates = shopsLackingProducts();
    const int shop = candidates[engine::Random::get().below(candidates.size())];
    ShopManager::get().unlockProduct(shop);
    for (Build& build : game.builds) {
        if (build.getItem() == Item{BuildType::shop, shop}) build.setTimer(getShopGainTime(shop));
    }
    if (game.nowArea == 13 && shop == secondAreaShop.number && getProduct(shop) == maxProducts) townAdd(13, 9, false);
    return shop;
}
