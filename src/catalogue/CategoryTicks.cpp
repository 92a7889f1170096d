/*
 * Holds the ticks as category numbers, or as the one entry -1 for all of them. They are read when
 * the object is made and written back by each toggle().
 */
#include "catalogue/CategoryTicks.h"

#include <numeric>

#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/SavedList.h"
#include "town/Item.h"

namespace {

constexpr int categoryCounts[] = {5, 3, 7, 6};  // from ground on

std::string keyOf(int tab) { return engine::fillIn("checkbox_%d", tab); }

}  // namespace

CategoryTicks::CategoryTicks(int tab)
    : tab_(tab), ticked_(SavedList::parse(DataManager::get().loadData(keyOf(tab), "-1!")).numbers()) {}

int CategoryTicks::count() const { return categoryCounts[tab_ - BuildType::ground]; }

bool CategoryTicks::isTicked(int category) const { return isIn(category, ticked_) || isIn(all, ticked_); }

bool CategoryTicks::areAllTicked() const { return isIn(all, ticked_) || std::ssize(ticked_) >= count(); }

void CategoryTicks::toggle(int category) {
    if (category != all && isIn(all, ticked_)) {
        // Spells `all` out so that one can be taken away: with three categories, {-1} becomes {0,
        // 1, 2}, and toggling 1 leaves {0, 2}.
        ticked_.resize(count());
        std::iota(ticked_.begin(), ticked_.end(), 0);
    }
    if (isIn(category, ticked_)) {
        std::erase(ticked_, category);
    } else if (category == all) {
        ticked_ = {all};
    } else {
        ticked_.push_back(category);
    }
    SavedList::of(ticked_).save(keyOf(tab_));
}
