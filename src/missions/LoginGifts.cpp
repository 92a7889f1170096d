/*
 * Records gifts as owned in whichever store their number belongs to: numbers from
 * firstLockedNumber up to firstSpecialNumber go to the unlocked materials, the others to the
 * special items by group and entry.
 */
#include "missions/LoginGifts.h"

#include "missions/Achievements.h"
#include "missions/Collection.h"
#include "missions/MissionIds.h"
#include "missions/NewMarks.h"
#include "missions/Recipes.h"
#include "missions/SpecialItems.h"
#include "missions/Unlocks.h"
#include "town/ItemNames.h"
#include "town/ShopIds.h"
#include "town/tables/SpecialItemTables.h"

using namespace items;

namespace {

// Island shops and the materials of the material shop, which are owned by a record of their own.
bool isLockedNumber(int number) { return number >= firstLockedNumber && number < firstSpecialNumber; }

}  // namespace

bool isRepeatLoginItem(int type, int id) {
    if (type == BuildType::shop) return !lockCombineShop(id - firstPearlShop);
    // Facilities come here numbered from 0, unlike materials, which bring their full number.
    if (type == BuildType::facility) return isSPMaterialGet(type, firstSpecialNumber + id);
    return isLockedNumber(id) ? isUnlockedMaterial(type, id - firstLockedNumber) : isSPMaterialGet(type, id);
}

void getLoginItem(int type, int id) {
    if (isLockedNumber(id)) return unlockMaterial(type, id - firstLockedNumber);
    // The pieces in SP_ITEM_DATA are compared without the offset of special numbers, so it is
    // taken off if present.
    const SubItem piece{type, id >= firstSpecialNumber ? id - firstSpecialNumber : id};
    // The search goes on after a match: each entry that contains the piece becomes owned, with its
    // other pieces.
    for (int group = 0; group < Collection::groupCount; ++group) {
        for (int entry = 0; entry < SP_ITEM_DATA[group].size(); ++entry) {
            if (SP_ITEM_DATA[group][entry].contains(piece)) ownSpItem(group, entry);
        }
    }
    markCategoryNew({type, id});
}

void getLoginGift(int row, int index) {
    const Item gift = GIFT_ITEM_DATA[row][index];
    if (isLockedNumber(gift.number)) getLoginItem(gift.type, gift.number);
}

void getSpLogin(int group, int entry) {
    ownSpItem(group, entry);
    // Asked after the entry is recorded, so the house just given counts; either one is enough.
    if (isSPMaterialGet(grandLitHouse) || isSPMaterialGet(smallLitHouse))
        hideMissionAdd(HiddenMissionId::litHouses, true);
}
