#pragma once

#include <vector>

#include "engine/node/Node.h"
#include "town/tables/CombineTables.h"

// A recipe as the rules know it: by its RecipeKind and its row.
struct ListedRecipe {
    int kind, index;

    Item product() const;
    const Recipe& recipe() const { return recipeOf(kind, index); }
};

std::vector<ListedRecipe> listRecipes(int kind);  // those that are known and not yet made

// Clears the recipe's new mark. The sheets of product and ingredients must be loaded.
void createCombineSmallFrame(engine::Node& frame, ListedRecipe listed, std::function<void()> combine);
