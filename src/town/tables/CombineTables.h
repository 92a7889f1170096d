#pragma once

#include <array>

#include "town/ShopIds.h"
#include "town/tables/ShortList.h"

struct Ingredient {
    Item item;
    int count;
};

// Pearls, and what must stand in the town.
struct Recipe {
    int pearls;
    ShortList<Ingredient, 3> needs;
};

struct MaterialRecipe {
    Item item;
    Recipe recipe;
};

// Island shops whose recipe has to be unlocked first.
extern const std::array<ShopId, 10> LOCK_COMBINE;

// Facilities that are made by combining.
extern const std::array<Item, 1> PEARL_FACILITY_DATA;

// The recipes of the island's shops, in the order of their ids.
extern const std::array<Recipe, pearlShopCount> PEARL_SHOP_NEED;

// The recipes of PEARL_FACILITY_DATA.
extern const std::array<Recipe, 1> PEARL_FACILITY_NEED;

// The combined materials. Saves hold the row numbers.
extern const std::array<MaterialRecipe, 34> PEARL_MATERIAL_DATA;

// In the table of that RecipeKind.
const Recipe& recipeOf(int kind, int index);
int recipeCount(int kind);
