/*
 * Lists recipes by RecipeKind, one tab at a time, and leaves what follows a purchase or a
 * combination to its opener through the callbacks of Exits.
 */
#pragma once

#include "kit/Dialog.h"
#include "ui/combine/RecipeFrame.h"

struct ConsumedBuild;

// The pearl island's recipes: shops, the facility and materials.
class CombineMenu : public Dialog {
public:
    struct Exits {
        std::function<void()> materialShop;
        std::function<void(Item product, const std::vector<ConsumedBuild>& consumed)> combined;
    };

    void init(int tab, Exits exits);
    void showTab(int tab);  // a RecipeKind

private:
    void addHeader(engine::Node& panel);
    void addTabs(engine::Node& panel, int shown);
    void addRecipes(engine::Node& panel, const std::vector<ListedRecipe>& recipes);
    // A recipe travels by value, as just its kind and row.
    void combineBtnCallback(ListedRecipe listed);

    Exits exits_;
};
