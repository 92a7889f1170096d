/*
 * Shows short talks in which each tap either rebuilds the same dialog with the next page or closes
 * it. init() clears what the last page left, and the page number lives only in the tap callback,
 * not in a member.
 */
#include "ui/townup/ParentGuide.h"

#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "foundation/SaveKeys.h"
#include "kit/Guide.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr int mothersPage = 3, catsPage = 1;

}  // namespace

void TownUpGuide::init(int page) {
    clear();
    addPageBackdrop([this, page] { townUpParentCallback(page); }, 0);
    const Guide guide = addGuide(*this, "father_04.png", LocalizedString("TOWN_LV_TXT", {page}));
    guide.text->setTextColor("color5", hex("0042ff"));
    if (page == mothersPage) guide.speaker->setFrame("mother_03.png");  // in his place, so that the frame stays still
}

void TownUpGuide::townUpParentCallback(int page) {
    playButtonSound();
    // Page 0 closes on its tap, while 1 leads to 2, 2 to 3, and 3 closes.
    page == 0 || page == mothersPage ? closeAtOnce() : init(page + 1);
}

void TownNameGuide::init(int page) {
    clear();
    addPageBackdrop([this, page] { tutorNameBtnCallback(page); });
    const std::string key = saveKey::townName(GameManager::get().nowArea);
    // A town without a saved name goes by the default.
    const std::string name = DataManager::get().loadData(key, LocalizedString("START_NAME"));
    const Guide guide =
        addGuide(*this, "father_05.png", fillIn(LocalizedString("TUTORIAL_TOWN_NAME", {0}), plainForMarkup(name)));
    if (page == catsPage) showCat(guide, "cat_tx_03.png");
}

void TownNameGuide::tutorNameBtnCallback(int page) { page == catsPage ? closeAtOnce() : init(page + 1); }
