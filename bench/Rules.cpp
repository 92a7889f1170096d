// The rules alone, on a save with every area full and all 89 shops built out.
#include <algorithm>
#include <numeric>

#include "Measure.h"
#include "driver/Session.h"
#include "engine/core/Format.h"
#include "engine/store/Store.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Layout.h"
#include "town/ShopManager.h"
#include "town/tables/CatalogueTables.h"

using namespace engine;
using namespace items;

namespace {

// Paving everywhere, shops up to their limit, and materials on the rest. Large items overlap, which costs no less.
Layout fullLayout(int area) {
    const Grid grid(area);
    Layout layout;
    for (int tile = 0; tile < grid.tileCount(); ++tile) {
        if (grid.isDisabled(tile)) continue;
        // The shop ids repeat in turn over the tiles.
        const Item shop{BuildType::shop, allShopIds[tile % allShopIds.size()]};
        layout.push_back({meadowGround, tile});
        // Each usable tile gets ground first and one item upon it. Nine tiles of twenty hold
        // shops: tile 45 leaves 5 and gets one, tile 30 leaves 10 and gets an entry of
        // PROPERTY_CATEGORY.
        layout.push_back({tile % 20 < 9 ? shop : PROPERTY_CATEGORY[tile % PROPERTY_CATEGORY.size()].item, tile});
    }
    return layout;
}

void writeLargeSave(DataManager& data) {
    // Comes before the new layouts are saved, so that it meets only what was there already.
    renumberOldLayouts();
    for (int area = 1; area <= areaTotal; ++area) saveLayout(area, fullLayout(area));
    // The bound is inclusive, as newCommon is itself a kind with levels to save; the keys run from
    // lv_0_0 upward.
    for (int kind = 0; kind <= int(ShopKind::newCommon); ++kind) {
        for (int id = 0; id < pearlShopCount; ++id) data.saveData(fillIn("lv_%d_%d", kind, id), maxShopLevel);
    }
    for (int id = 1; id <= TutorialId::ghostBook; ++id) data.saveData(saveKey::tutorial(id), true);
    data.saveData(saveKey::townLevel, maxTownLevel);
    data.saveData(saveKey::area, 1);
}

// Runs 7200 frames of the rules without drawing, and sorts their times for the mean, the
// percentile and the maximum.
void benchFrames(GameManager& game) {
    std::vector<double> times;
    long quietFrames = 0, allocatingFrames = 0;
    for (int frame = 0; frame < 60 * 120; ++frame) {
        // Lowered before each frame, so that afterwards it tells whether this very frame changed
        // the money.
        game.hud.moneyChanged = false;
        long allocations = 0;
        times.push_back(millisecondsOf([&] {
            // Counted inside the timed work, so that the growth of times and the wrapping of the
            // lambda stay out of the count.
            const long before = allocationsSoFar();
            game.process(float(frameSeconds));
            game.townLvupIfDue();
            allocations = allocationsSoFar() - before;
        }));
        // Frames that pay keep their place in the times, but are left out of the count of
        // allocations.
        if (game.hud.moneyChanged) continue;
        ++quietFrames;
        allocatingFrames += allocations > 0;
    }
    std::ranges::sort(times);
    report("a frame of the town's rules, mean", std::accumulate(times.begin(), times.end(), 0.0) / times.size(), "ms");
    // Index 7128 of 7200, so 71 frames come after it.
    report("a frame of the town's rules, 99th percentile", times[times.size() * 99 / 100], "ms");
    report("a frame of the town's rules, the longest", times.back(), "ms");
    report("frames in which nothing is paid", 100.0 * quietFrames / times.size(), "%");
    report("of these, frames that allocate (bells and insects do, as they sound)", allocatingFrames);
}

}  // namespace

void benchRules() {
    Session session({});
    GameManager& game = GameManager::get();
    writeLargeSave(DataManager::get());
    // The save has to be complete before initData reads it. The last of the eleven loads leaves
    // the town on which benchFrames then runs.
    Store::get().commit();
    report("loading the town from a large save", medianMilliseconds(11, [&] { game.initData(); }), "ms");
    report("items in the area on show", game.getBuildPileSize());
    benchFrames(game);
}
