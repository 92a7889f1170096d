/*
 * Brings a game to full possession: sets the town level, then unlocks the ranks, then goes through
 * the special items by group and the materials by type.
 */
#include "Owning.h"

#include "town/GameManager.h"
#include "town/tables/SpecialItemTables.h"

void ownEverything(GameManager& game) {
    game.progress.townLv = maxTownLevel;
    game.unlockRanks();
    for (int group = 0; group < Collection::groupCount; ++group) {
        for (int entry = 0; entry < SP_ITEM_DATA[group].size(); ++entry) game.getSpLogin(group, entry);
    }
    for (const int type : materialTypes) {
        for (int index = 0; index < game.getLockedMaterialSize(type); ++index) game.unlockMaterial(type, index);
    }
}
