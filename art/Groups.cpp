/*
 * Ties the painters and the other sources of work into one plan. A table gives each painter's
 * group its maker, its data files and the groups it names besides, and planning checks the tables
 * before it collects any jobs.
 */
#include "Groups.h"

#include "buildings/BuildingPainter.h"
#include "checks/Checks.h"
#include "figures/FigurePainter.h"
#include "fonts/FontJobs.h"
#include "land/LandPainter.h"
#include "sounds/Sounds.h"
#include "texts/TextJobs.h"
#include "things/ThingPainter.h"
#include "ui/UiPainter.h"

namespace art {

std::vector<PainterGroup> painterGroups() {
    return {
        {"land", makeLandPainter, {}, {"buildings", "layout"}},
        {"buildings", makeBuildingPainter, {"shops.tsv"}},
        {"things", makeThingPainter, {"items.tsv", "things.tsv"}, {"buildings"}},
        {"figures", makeFigurePainter, {"kinds.tsv"}},
        {"ui",
         makeUiPainter,
         {"interface.tsv", "texts/names.tsv", "items.tsv", "kinds.tsv", "shops.tsv", "things.tsv"},
         {"land", "buildings", "things", "figures"}},
    };
}

Jobs planJobs(const std::string& data, Studio& studio) {
    checkTables(studio.catalog(), data);
    Jobs jobs;
    studio.addJobs(jobs);
    addSoundJobs(jobs, data);
    addFontJobs(jobs);
    addTextJobs(jobs, data);
    // Comes after the last jobs are added, since both the check and the takeover go by the whole
    // list.
    checkHandmade(studio.handmade(), studio.catalog(), jobs);
    studio.handmade().takeOver(jobs);
    return jobs;
}

}  // namespace art
