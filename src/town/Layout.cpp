/*
 * Turns what stands in an area into lists of numbers in the save and back, and scatters ruins over
 * an area. Each item becomes a record of four numbers, and the river pieces that are unlit are
 * kept apart as a list of tiles. recordOf() checks every record on its way in, for whole layouts
 * and for the one lifted item alike. The order of the records is the order in which things lie, so
 * loading and saving keep it. renumberOldLayouts() works on the raw lists and has to run before
 * old layouts are loaded.
 */
#include "town/Layout.h"

#include <climits>

#include "engine/core/Format.h"
#include "engine/core/Random.h"
#include "foundation/DataManager.h"
#include "foundation/SavedList.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/ShopIds.h"

using namespace items;

namespace {

// The order of the numbers in a saved record. The lifted item's record goes on from there with
// area 4, light 5 and place 6, so moving an entry would misread existing saves.
enum Field { turnField, typeField, numberField, tileField, fieldCount };
enum LiftedField { areaField = fieldCount, lightField, placeField };

constexpr auto liftedKey = "moving_build_data";
constexpr int firstRuin = ruinedShop.number;  // of two

std::string layoutKey(int area) { return engine::fillIn("area_build_data_%d", area); }
std::string darkRiversKey(int area) { return engine::fillIn("area_light_river_data_%d", area); }

SavedList::Record fieldsOf(const BuildRecord& record) {
    return {record.turned, record.item.type, record.item.number, record.tile};
}

std::optional<BuildRecord> recordOf(const SavedList::Record& fields, int area) {
    Item item{fields[typeField], fields[numberField]};
    const bool oldRuin = ItemRange(BuildType::nature, -2, -1).contains(item);
    // Old saves had the ruins as nature -1 and -2: -1 becomes firstRuin and -2 becomes firstRuin +
    // 1.
    if (oldRuin) item = {BuildType::property, firstRuin - 1 - item.number};
    if (!isKnownItem(item, area) || !Grid(area).contains(fields[tileField])) return {};
    return BuildRecord{item, fields[tileField], fields[turnField] != 0};
}

// Shops numbered `first` and up move by `shift`, but not below `first`.
void renumberOnce(const char* doneKey, int first, int shift) {
    constexpr int areasOfThatTime = 11;
    constexpr int beyondAllShops = 100000;
    if (DataManager::get().loadData(doneKey, false)) return;
    for (int area = 1; area <= areasOfThatTime; ++area) {
        SavedList list = SavedList::load(layoutKey(area), fieldCount);
        for (SavedList::Record& fields : list.records) {
            int& number = fields[numberField];
            fields[turnField] = fields[turnField] != 0;
            if (fields[typeField] != BuildType::shop || number < first || number > beyondAllShops) continue;
            // With first 15 and shift 1, shop 15 becomes 16 and 14 stays. With a negative shift
            // the max() stops at first: first + 1 moved by -2 gives first. The reference writes
            // straight into the record.
            number = std::max(number + shift, first);
        }
        list.save(layoutKey(area));
    }
    DataManager::get().saveData(doneKey, true);
}

bool hasRoom(const BuildRecord& ruin, const Layout& ruins, const Grid& grid) {
    // The tile behind is one less for a turned ruin, and one row less otherwise: on a grid 10
    // wide, tile 25 has 24 or 15 behind it. Neither ruin may stand on the other's tile behind, so
    // both directions are tested.
    const auto behind = [&](const BuildRecord& record) { return record.tile - (record.turned ? 1 : grid.width); };
    return !grid.isDisabled(ruin.tile) && std::ranges::none_of(ruins, [&](const BuildRecord& other) {
        return ruin.tile == other.tile || ruin.tile == behind(other) || other.tile == behind(ruin);
    });
}

}  // namespace

BuildRecord BuildRecord::of(const Build& build) {
    return {build.getItem(), build.getLocation(), build.getTurn(), build.isLightOn() || !build.isRiver()};
}

Build BuildRecord::toBuild(int area) const {
    Build build(area, item.type, item.number, tile);
    build.face(turned);
    if (!lit) build.setLight();
    return build;
}

Layout loadLayout(int area) {
    const std::vector<int> darkRivers = SavedList::load(darkRiversKey(area)).numbers();
    Layout layout;
    for (const SavedList::Record& fields : SavedList::load(layoutKey(area), fieldCount).records) {
        std::optional<BuildRecord> record = recordOf(fields, area);
        if (!record) continue;
        // Other items can share a tile with an unlit river piece, so the list of dark tiles counts
        // for river pieces only.
        record->lit = !isRiverPiece(record->item) || !isIn(record->tile, darkRivers);
        layout.push_back(*record);
    }
    return layout;
}

void saveLayout(int area, const Layout& layout) {
    SavedList list, darkRivers;
    for (const BuildRecord& record : layout) {
        list.records.push_back(fieldsOf(record));
        if (!record.lit) darkRivers.records.push_back({record.tile});
    }
    list.save(layoutKey(area));
    // Saved even when empty, or rivers lit since the last save would load as dark.
    darkRivers.save(darkRiversKey(area));
}

Layout randTileWithCheckSame(float ratio, int area) {
    constexpr int mostTries = 1000;
    engine::Random& random = engine::Random::get();
    const Grid grid(area);
    Layout ruins;
    // The count is cut to a whole number: a quarter of 90 tiles gives 22 ruins. One that finds no
    // room in 1000 tries is left out, so a crowded area may get fewer.
    for (int left = int(float(grid.tileCount()) * ratio); left > 0; --left) {
        random.rand();
        BuildRecord ruin{.turned = random.below(2) == 1};
        for (int tries = 0; tries < mostTries; ++tries) {
            ruin.tile = random.below(grid.tileCount());
            if (!hasRoom(ruin, ruins, grid)) continue;
            ruin.item = {BuildType::property, firstRuin + random.below(2)};
            ruins.push_back(ruin);
            break;
        }
    }
    return ruins;
}

// The order matters: shop 15 becomes 16 in the first step and 18 in the second. With those two
// swapped it would end as 16.
void renumberOldLayouts() {
    renumberOnce("change_common_shop_save", 15, 1);
    renumberOnce("change_common_shop_save_1", 16, 2);
    renumberOnce("fix_crash_0320", firstPearlShop, -2);  // the step before had moved the island's shops too
}

void LiftedRecord::save() const {
    SavedList::Record fields = fieldsOf(record);
    // Same order as LiftedField, which take() reads by.
    fields.insert(fields.end(), {area, record.lit, place});
    SavedList{{fields}}.save(liftedKey);
}

std::optional<LiftedRecord> LiftedRecord::take() {
    // Seven numbers are tried first, then the six of older saves. Those get INT_MAX as their
    // place, which is past the end of every layout and so means on top.
    SavedList list = SavedList::load(liftedKey, placeField + 1);
    if (list.records.empty()) {
        list = SavedList::load(liftedKey, placeField);
        for (SavedList::Record& fields : list.records) fields.push_back(INT_MAX);  // older saves did not keep the place
    }
    if (list.records.empty()) return {};
    // Cleared before the record is checked, so one that makes no sense is forgotten too and a
    // second call returns nothing.
    SavedList().save(liftedKey);

    const SavedList::Record& fields = list.records.front();
    const int area = fields[areaField];
    std::optional<BuildRecord> record = isArea(area) ? recordOf(fields, area) : std::nullopt;
    if (!record) return {};
    record->lit = fields[lightField] != 0 || !isRiverPiece(record->item);
    return LiftedRecord{area, *record, fields[placeField]};
}
