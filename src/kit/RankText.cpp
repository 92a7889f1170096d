/*
 * Levels past 17 all use entry 18 and add how far beyond 17 they are: level 19 shows that entry's
 * rank and name, each followed by 2.
 */
#include "kit/RankText.h"

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"

using namespace engine;

std::string rankText(int townLevel) {
    constexpr int lastNamedLevel = 17;
    const int entry = std::min(townLevel, lastNamedLevel + 1), beyond = townLevel - lastNamedLevel;
    const std::string rank = LocalizedString("TOWN_RANK", {entry}), name = LocalizedString("TOWN_LV", {entry});
    return beyond > 0 ? fillIn("Rank %s%d\n%s%d", rank, beyond, name, beyond) : fillIn("Rank %s %s", rank, name);
}
