/*
 * Finds the recipes that can still be made and draws one of them into a frame. A ListedRecipe
 * carries only its kind and table row, and product, recipe and texts are looked up from these
 * whenever they are needed. listRecipes filters and sorts the rows; createCombineSmallFrame lays
 * out the name, picture, description, ingredient box and button. What depends on the player is
 * asked of GameManager while drawing, so a frame has to be drawn again to follow a change.
 */
#include "ui/combine/RecipeFrame.h"

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "kit/Celebration.h"
#include "kit/Fittings.h"
#include "kit/Guide.h"
#include "kit/Tutorial.h"
#include "missions/Recipes.h"
#include "missions/SpecialItems.h"
#include "town/Catalogue.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/tables/ShopTables.h"

using namespace engine;
using namespace items;

namespace {

// Each stands for all its kin, and has a name for them in COMBINE_CONDITION_SP_TEXT.
constexpr Item groupIngredients[] = {ruinedShop, redAdBalloon, straightRiver, redCarpet};
constexpr int pageOnIngredients = 18, pageOnButton = 20;  // of the island's tutorial

// An item's place in groupIngredients is the argument of its text, so the two orders must agree:
// redAdBalloon asks for text 1. Other items use their catalogue name, with three stars added for
// shops.
std::string nameOfIngredient(Item item) {
    const auto group = std::ranges::find(groupIngredients, item);
    if (group != std::end(groupIngredients))
        return LocalizedString("COMBINE_CONDITION_SP_TEXT", {int(group - groupIngredients)});
    const std::string name = getBuildName(item.type, item.number);
    return item.type == BuildType::shop ? name + (isEnglish() ? " " : "") + "(★★★)" : name;
}

// A prize of a draw is named with the set to draw it from, and ruins with their shop: those that a town begins with
// cannot be brought along.
std::string sourceOf(Item item, int kind) {
    // The text after those of the groups, number 4 here, tells where ruins come from.
    if (item == ruinedShop) return LocalizedString("COMBINE_CONDITION_SP_TEXT", {int(std::size(groupIngredients))});
    const bool drawn = kind == RecipeKind::material && isMaterialType(item.type) && item.number >= firstSpecialNumber &&
                       item.number < firstCombinedNumber;
    // Outside material recipes, or outside the range of numbers above, the set stays -1 and the
    // source empty.
    const int set = drawn ? getSetNumber(item.type, item.number) : -1;
    return set < 0 ? "" : std::string(LocalizedString("GACHA_ITEM_SET_ICON_NAME", {set, 0}));
}

std::string lineOf(const Ingredient& need, int kind) {
    const std::string name = nameOfIngredient(need.item), source = sourceOf(need.item, kind);
    // Text 0 takes a name and a count, text 1 also a source in brackets on its own line. An empty
    // source must not reach text 1, or the brackets would stand empty.
    if (source.empty()) return fillIn(LocalizedString("COMBINE_CONDITION_TEXT", {0}), name, need.count);
    return fillIn(LocalizedString("COMBINE_CONDITION_TEXT", {1}), name, need.count, fillIn("\n(%s)", source));
}

std::string descriptionOf(ListedRecipe listed) {
    if (listed.kind == RecipeKind::shop) return LocalizedString("PEARL_SHOP", {listed.index, 1});
    return listed.kind == RecipeKind::facility ? LocalizedString("PUBLIC_DEC", {listed.product().number}) : "";
}

Node* addIngredients(Node& frame, ListedRecipe listed) {
    const Recipe& recipe = listed.recipe();
    const char* picture = listed.kind == RecipeKind::material ? "UI/mat_frame_pearl.png" : "UI/mat_frame.png";
    Node* box = addFromLeft(frame, Sprite::file(picture), {210, frame.middle().y + 12});
    // One row more than there are ingredients, for the pearls. With three ingredients in a box 210
    // high, (210 - 10) / 4 gives rows of 50, and the first icon is centred at 180.
    const float height = (box->size().h - 10) / (recipe.needs.size() + 1);
    Vec2 icon{33, box->size().h - 5 - height / 2};
    // Moves icon down a row once the text is placed, so a row's picture must be added before its
    // line.
    const auto addLine = [&](std::string_view text) {
        addTextBlock(*box, text, 16, {62, icon.y - height / 2 + 2, box->size().w - 72, height - 4})
            ->setAlign(Align::right);
        icon.y -= height;
    };
    for (const Ingredient& need : recipe.needs) {
        addItemPicture(*box, need.item, {.at = icon, .most = {53, height - 4}, .turned = true});
        addLine(lineOf(need, listed.kind));
    }
    Node* pearl = box->add(Sprite::frame("peral_01.png"), icon);
    // Shrinks but never enlarges: a pearl 80 wide gets 0.5, one 30 wide stays at 1. The inner max
    // avoids a division by zero.
    pearl->setScale(std::min(1.f, 40 / std::max(pearl->size().w, 1.f)));
    addLine(fillIn(LocalizedString("COMBINE_CONDITION_TEXT", {2}), recipe.pearls));
    return box;
}

void addTutorialFinger(Node& frame, const Node& ingredients, const Node& button) {
    const int page = Tutorial::get().pageOf(TutorialId::pearlIsland);
    if (page != pageOnIngredients && page != pageOnButton) return;
    const Rect target = (page == pageOnButton ? button : ingredients).bounds();
    addFinger(frame, Finger::down, {target.middle().x, target.top() + 10}, {0, 35}, prizeZ + 1);
}

}  // namespace

// Kinds other than shop and facility are read as material. The index is used unchecked and must be
// a row of that kind's table.
Item ListedRecipe::product() const {
    if (kind == RecipeKind::shop) return {BuildType::shop, PEARL_SHOP_DATA[index].shop};
    if (kind == RecipeKind::facility) return PEARL_FACILITY_DATA[index];
    return PEARL_MATERIAL_DATA[index].item;
}

std::vector<ListedRecipe> listRecipes(int kind) {
    const GameManager& game = GameManager::get();
    std::vector<ListedRecipe> list;
    for (int index = 0; index < recipeCount(kind); ++index) list.push_back({kind, index});
    std::erase_if(list, [&](const ListedRecipe& listed) {
        const Item item = listed.product();
        // A material counts as made by its product, a shop or facility by its kind and row.
        if (kind == RecipeKind::material) return game.isCombined(item.type, item.number) || waitsForShopMission(item);
        return game.isCombined(kind, listed.index) || (kind == RecipeKind::shop && lockCombineShop(listed.index));
    });
    // Stable, so recipes of the same type keep the order of their table.
    std::ranges::stable_sort(list, {}, [](const ListedRecipe& listed) { return listed.product().type; });
    return list;
}

void createCombineSmallFrame(Node& frame, ListedRecipe listed, std::function<void()> combine) {
    GameManager& game = GameManager::get();
    const Item product = listed.product();
    const Size size = frame.size();
    addCaption(frame, {size.w / 2, size.h - 25}, {300, 32}, getBuildName(product.type, product.number), 24);
    if (game.isNewCombineShop(listed.kind, listed.index, true)) addNewMark(frame, {36, size.h - 12});

    const std::string description = descriptionOf(listed);
    // A description needs the lower part of the frame, so the picture moves up and may be 160 high
    // instead of 230.
    const float y = size.h / 2 + (description.empty() ? 12 : 60);
    addItemPicture(frame, product, {.at = {108, y}, .most = {180, description.empty() ? 230 : 160}, .turned = true});
    addTextBlock(frame, description, 18, {18, 76, 184, 86});
    const Node* ingredients = addIngredients(frame, listed);

    SmartButton* button = frame.add(makeButton(inLanguage("btn_synthesis.png"), std::move(combine)), {size.w / 2, 40});
    if (!game.canCombine(listed.kind, listed.index)) addShade(*button);
    // The index is the table's row, not the place in the sorted list, so the finger stays with the
    // same shop wherever it is listed.
    if (listed.kind == RecipeKind::shop && listed.index == 0) addTutorialFinger(frame, *ingredients, *button);
}
