#pragma once

#include <array>

#include "missions/Remembered.h"
#include "town/Item.h"

// The picture books of the player's room.
namespace Book {
enum : int { people, animals, gifts, goodGimmicks, badGimmicks, count };
}

namespace BookPage {
enum : int { missing = -1, unseen, seen };
}

// What the texts hold for each material of the material shop, and for each that is made on the pearl island.
namespace LockedField {
enum : int { name, frame, price, kind, set, icon, setTitle };
}

namespace PearlField {
enum : int { name, frame, kind, set, icon };
}

// The three buttons that open the catalogue.
namespace BuildMenu {
enum : int { shops, materials, facilities };
}

// The gold that a product draw and a special-item draw cost.
inline constexpr int drawPrice = 50;

// What the player has unlocked, bought, won, combined and met, and what of it has not been looked at yet.
struct Collection {
    static constexpr int groupCount = 25, entriesPerGroup = 50;
    static constexpr int drawnPerGroup = 10;  // later prizes of a group are gifts
    static constexpr int typeCount = BuildType::object + 1;

    RememberedNumbers unlockedRanks{"isUnlocked_", false};
    RememberedNumbers unlockedShops{"isShopUnlocked_", false};
    RememberedNumbers unlockedNewShops{"isNewShopUnlocked_", false};
    RememberedList unlockedMaterials{"gold_unlock_material", 2};  // type and index; type 0: a shop recipe

    std::array<std::array<bool, entriesPerGroup>, groupCount> spItemOwned{};
    int setBonusCount = 0;  // groups whose drawn prizes are all owned

    RememberedList combinedShops{"combine_data", 1};                // recipes
    RememberedList combinedFacilities{"combine_facility_data", 1};  // recipes
    RememberedList combinedMaterials{"combine_material_data", 2};   // type and number
    std::array<bool, 3> newCombineMarks{};                          // by RecipeKind: something can be combined
    std::array<RememberedNumbers, 3> newRecipes{
        // by RecipeKind: not looked at yet
        {{"isnewunlockshop_", true}, {"isnewunlockfacility_", true}, {"isnewunlockmaterial_", true}}};

    std::vector<RememberedList> books = RememberedList::rows("book_%d", Book::count, 2);  // entry and BookPage
    bool ghostBookMark = false;       // a ghost that was found has not been looked at
    bool ghostBookEntryMark = false;  // all are found, and their reward waits

    // New marks, by type.
    std::vector<RememberedNumbers> newItems = RememberedNumbers::rows("isnew_%d_", typeCount, true);
    std::vector<RememberedNumbers> newLockedItems = RememberedNumbers::rows("isnew_lock_%d_", typeCount, true);
    std::vector<RememberedList> newCategories = RememberedList::rows("sub_data_%d", typeCount, 1);
    RememberedNumbers newTabs{"sub_data_unseen_", true};
};
