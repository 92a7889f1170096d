/*
 * Tests whether the town can pay for a recipe, carries the combination out, and keeps the marks on
 * new recipes. canCombine() compares pearls and standing buildings with the recipe; combine()
 * makes no such test, so it must be asked first. combine() records the result, pays, takes the
 * buildings out of `builds`, saves, and only then checks recipes and missions against what is
 * left. Its answer tells the caller where the used buildings stood.
 */
#include "missions/Achievements.h"
#include "missions/ItemTexts.h"
#include "missions/MissionIds.h"
#include "missions/Recipes.h"
#include "missions/ShopMissions.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"
#include "town/tables/CombineTables.h"

using namespace items;

namespace {

// A recipe that names `item` takes any of `kin`.
struct Substitutes {
    // Works one way: a need for redCarpet takes any carpet of the run, but a need for blueCarpet
    // takes only that one. `kin` must contain `item` itself, because a row found here replaces the
    // plain comparison.
    Item item;
    ItemList kin;
};

const std::initializer_list<Substitutes> substitutes = {
    {redCarpet, {redCarpet.to(blueCarpet)}},
    {straightRiver, {straightRiver.to(riverPool), riverMouth.to(riverCurve)}},
    {ruinedShop, {ruinedShop.to(boardedUpShop)}},
    {woodenTelephonePole, {woodenTelephonePole.to(streetNamePole)}},
    {redAdBalloon, {redAdBalloon.to(blueAdBalloon)}},
};

// Shop recipes are numbered from firstPearlShop, so a shop's id less that is its index. Shop
// recipes before this one are not marked as new.
constexpr int firstMarkedShopRecipe = reptileHouse.number - firstPearlShop;
constexpr Item itemOfShopMission = coinRiceMill;

bool meets(const GameManager& game, const Build& build, const Ingredient& need) {
    return game.isCombineCondition(need.item.type, need.item.number, build.getType(), build.getNum());
}

std::string dataOf(Item item, int field) {
    return getPearlItemData(item.type, item.number - firstCombinedNumber, field);
}

// Something stands or hangs on it, which would be left behind.
bool isLaden(const std::vector<Build>& builds, size_t index) {
    const Build& below = builds[index];
    // Later builds lie on top, so for an item that is not flat only those after it can burden it.
    // Under a flat item's neighbours the order says nothing, so the whole list is searched; being
    // flat, it does not find itself.
    return std::any_of(builds.begin() + (below.isFlat() ? 0 : index + 1), builds.end(),
                       [&](const Build& build) { return !build.isFlat() && build.overlaps(below); });
}

// The first of a set brings the others along.
void recordMaterial(GameManager& game, Item made) {
    RememberedList& combined = game.collection.combinedMaterials;
    combined.append({made.type, made.number});
    if (dataOf(made, PearlField::kind) == "set") {
        const int end = firstCombinedNumber + getPearlItemSize(made.type);
        // Looks only at higher numbers, so the recipe must make the first of the set. The others
        // need not follow it directly.
        for (Item other{made.type, made.number + 1}; other.number < end; ++other.number) {
            if (dataOf(other, PearlField::set) == dataOf(made, PearlField::set))
                combined.append({other.type, other.number});
        }
    }
    if (made == itemOfShopMission) shopMissionFinish(ShopMissionId::riceMill, ShopMissionStep::achieve);
}

bool waitsForMission(int kind, int index) {
    // The kind is tested first because `index` is a row of PEARL_MATERIAL_DATA only for materials.
    return kind >= RecipeKind::material && waitsForShopMission(PEARL_MATERIAL_DATA[index].item);
}

bool mayBeMarked(const GameManager& game, int kind, int index) {
    if (kind == RecipeKind::facility) return !game.isCombined(kind, index);
    if (kind == RecipeKind::shop) {
        return index >= firstMarkedShopRecipe && !game.isCombined(kind, index) && !lockCombineShop(index);
    }
    const Item item = PEARL_MATERIAL_DATA[index].item;
    return !game.isCombined(item.type, item.number);
}

}  // namespace

// For shops and facilities `x` is the index of the recipe, not the id of the building. A
// material's type must differ from those two kinds, or it would be sought in the wrong list.
bool GameManager::isCombined(int kind, int x) const {
    if (kind == RecipeKind::shop) return collection.combinedShops.contains({x});
    if (kind == RecipeKind::facility) return collection.combinedFacilities.contains({x});
    return collection.combinedMaterials.contains({kind, x});
}

bool GameManager::isCombineCondition(int needType, int needNumber, int type, int number) const {
    const Item need{needType, needNumber}, item{type, number};
    if (const Substitutes* row = rowOf(need, substitutes)) return isAmong(item, row->kin);
    // A shop counts as an ingredient only at its highest level.
    return item == need && (type != BuildType::shop || getShopLv(number) >= maxShopLevel);
}

bool GameManager::canCombine(int kind, int index) const {
    const Recipe& recipe = recipeOf(kind, index);
    return wallet.pearls >= recipe.pearls && std::ranges::all_of(recipe.needs, [&](const Ingredient& need) {
               // Laden buildings count too, since combine() falls back on them.
               return std::ranges::count_if(builds, [&](const Build& build) { return meets(*this, build, need); }) >=
                      need.count;
           });
}

std::vector<ConsumedBuild> GameManager::combine(int kind, int index) {
    const Recipe& recipe = recipeOf(kind, index);
    closeNews(NewsId::canCombine, -1);
    if (kind == RecipeKind::shop) collection.combinedShops.append({index});
    if (kind == RecipeKind::facility) collection.combinedFacilities.append({index});
    if (kind >= RecipeKind::material) recordMaterial(*this, PEARL_MATERIAL_DATA[index].item);
    addPearl(-recipe.pearls);

    std::vector<ConsumedBuild> consumed;
    // A copy, because the counts are run down to 0 while the recipe must stay as it is.
    std::vector<Ingredient> missing(recipe.needs.begin(), recipe.needs.end());
    // With two carpets needed and three standing, one of them laden, the first pass takes the two
    // free ones. Were three needed, the second pass would take the laden one as well.
    for (const bool takeLaden : {false, true}) {  // only when there are no others
        for (size_t i = 0; i < builds.size();) {
            const auto need = std::ranges::find_if(
                missing, [&](const Ingredient& each) { return each.count > 0 && meets(*this, builds[i], each); });
            if (need == missing.end() || (!takeLaden && isLaden(builds, i))) {
                // Moves on only when nothing is taken; after a removal the next building has slid
                // into place `i` and would be skipped.
                ++i;
                continue;
            }
            --need->count;
            const Build build = takeBuild(int(i));
            consumed.push_back({build.isFlat(), build.getLocation()});
        }
    }
    layAnew();
    saveStage();

    checkAllCombine();
    missionAdd(MissionId::firstCombination, -1, 1);
    missionAdd(MissionId::fiveCombinations, -1, 1);
    return consumed;
}

bool GameManager::isNewCombineShop(int kind, int index, bool clear) {
    if (index == -1) {
        // Asks with `clear` false, so looking over a whole kind uses up no marks. Recipes that
        // wait for a shop mission are left out here, though asking for one by its index still
        // finds its mark.
        for (int i = 0; i < recipeCount(kind); ++i) {
            if (isNewCombineShop(kind, i, false) && !waitsForMission(kind, i)) return true;
        }
        return false;
    }
    // All kinds from material upwards share one list of marks.
    RememberedNumbers& marks = collection.newRecipes[std::min<int>(kind, RecipeKind::material)];
    if (!marks[index] || !mayBeMarked(*this, kind, index)) return false;
    // The call that clears still answers true; the next one answers false.
    if (clear) marks.set(index, false);
    return true;
}

int GameManager::getUnlockCombineNumber() const {
    // Counts the shops for which lockCombineShop() holds, the same test that keeps mayBeMarked()
    // from marking them.
    return int(std::ranges::count_if(LOCK_COMBINE, [&](int shop) { return lockCombineShop(shop - firstPearlShop); }));
}
