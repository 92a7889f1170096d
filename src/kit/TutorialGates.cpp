/*
 * Decides from a table whether a control may act during a tutorial. Each row names a control, a
 * tutorial, a range of pages and what passes. The search goes from top to bottom and stops at the
 * first row that fits, so rows for single pages must stand above the wider ones for the same
 * control.
 */
#include "kit/TutorialGates.h"

#include <climits>

#include "kit/DialogContainers.h"
#include "missions/Collection.h"
#include "town/Area.h"
#include "town/Ids.h"
#include "town/ShopLevels.h"

namespace {

// As a row's tutorial, -1 fits whichever one runs. As a row's end, INT_MAX leaves the range open.
constexpr int anyTutorial = -1, lastPage = INT_MAX;

// One control of its kind, all of them, or none.
struct Passes {
    // The one number let through, unless it equals that of the constant for all.
    int which;

    // Takes plain numbers and scoped enums alike, so the rows can name a button or a tab without a
    // cast.
    template <class Number>
    constexpr Passes(Number number) : which(int(number)) {}
};
// Only the first is tested for by name. The second works because no control is expected to report
// INT_MIN, so the plain comparison fails.
constexpr Passes all = INT_MAX, nothing = INT_MIN;

// Both ends of the range count: 6 to 8 covers pages 6, 7 and 8. A range from 0 also covers the
// time when the tutorial is set but no page shows.
struct Gate {
    Control control;
    int tutorial, firstPage, lastPage;
    Passes passes;
};

using enum Control;
namespace id = TutorialId;

// The first row that fits decides; without one the control acts.
// clang-format off
constexpr Gate gates[] = {
    {footerButton, id::levelUp,      1, 1,        FooterButton::toggle},
    {footerButton, id::levelUp,      2, 2,        FooterButton::levelUp},
    {footerButton, id::gold,         2, 2,        FooterButton::toggle},
    {footerButton, id::gold,         3, 3,        FooterButton::levelUp},
    {footerButton, id::pearlIsland,  2, 2,        FooterButton::toggle},
    {footerButton, id::pearlIsland,  3, 3,        FooterButton::areas},
    {footerButton, id::pearlIsland,  0, lastPage, all},
    {footerButton, anyTutorial,      0, lastPage, nothing},

    {headerButton, id::levelUp,     11, 11,       HeaderButton::player},
    {headerButton, id::rankMissions, 3, lastPage, HeaderButton::missions},
    {headerButton, anyTutorial,      0, lastPage, nothing},

    {closeDialog,  id::levelUp,      4, 4,        Container::lvup},
    {closeDialog,  id::materials,    0, lastPage, all},
    {closeDialog,  id::pearlIsland,  0, lastPage, all},
    {closeDialog,  anyTutorial,      0, lastPage, nothing},

    {shopPanel,    id::levelUp,      0, lastPage, 0},
    {shopPanel,    id::gold,         4, 4,        ShopPanelButton::goodsTab},
    {shopPanel,    id::gold,         8, 8,        ShopPanelButton::productDraw},
    {areaChoice,   id::pearlIsland,  0, lastPage, pearlIsland},
    {missionsTab,  id::rankMissions, 0, lastPage, MissionsTab::town},
    {missionClaim, id::rankMissions, 0, lastPage, nothing},
    {shopOrder,    anyTutorial,      0, lastPage, nothing},

    {catalogue,    anyTutorial,      0, lastPage, nothing},

    {mapView,      id::materials,    9, 9,        nothing},
    {mapView,      id::materials,    0, lastPage, all},
    {mapView,      id::badGimmick,   2, 3,        all},
    {mapView,      anyTutorial,      0, lastPage, nothing},

    {mapTile,      id::firstShop,    3, 3,        TileUse::built},
    {mapTile,      id::firstShop,    5, 5,        TileUse::free},
    {mapTile,      id::materials,    6, 8,        all},
    {mapTile,      id::badGimmick,   6, 6,        TileUse::free},
    {mapTile,      anyTutorial,      0, lastPage, nothing},

    {mapCursor,    id::materials,    6, 8,        all},
    {mapCursor,    anyTutorial,      0, lastPage, nothing},
    {mapFigure,    anyTutorial,      0, lastPage, nothing},

    {buildMenu,    id::firstShop,    6, 6,        BuildMenu::shops},
    {buildMenu,    id::badGimmick,   7, 7,        BuildMenu::facilities},
    {buildMenu,    anyTutorial,      0, lastPage, nothing},

    {moveMenu,     id::firstShop,    4, 4,        MoveAction::takeAway},
    {moveMenu,     anyTutorial,      0, lastPage, nothing},

    {choiceButton, id::firstShop,    7, 7,        Choice::decide},
    {choiceButton, id::materials,    6, 8,        Choice::decide},
    {choiceButton, id::materials,    9, 9,        Choice::cancel},
    {choiceButton, id::badGimmick,  10, 10,       Choice::decide},
    {choiceButton, anyTutorial,      0, lastPage, nothing},

    {leaveMapMenu, id::firstShop,    0, lastPage, nothing},
    {leaveMapMenu, id::materials,    0, lastPage, nothing},
    {leaveMapMenu, id::badGimmick,   0, lastPage, nothing},
};
// clang-format on

}  // namespace

bool passesGates(Control control, int which, int tutorial, int page) {
    // Must come before the search, or the rows for any tutorial would lock their controls in
    // ordinary play too.
    if (tutorial == TutorialId::none) return true;
    for (const Gate& gate : gates) {
        // For the map view in the materials tutorial, page 9 meets the row that lets nothing
        // through. Page 8 skips it and meets the next one, which lets all through.
        if (gate.control != control || page < gate.firstPage || page > gate.lastPage) continue;
        if (gate.tutorial != tutorial && gate.tutorial != anyTutorial) continue;
        // A row that fits but refuses ends the search as well; no later row can allow the control
        // again.
        return gate.passes.which == all.which || gate.passes.which == which;
    }
    // The shop panel in the gold tutorial has rows for pages 4 and 8 alone, so on page 5 all of
    // its buttons act.
    return true;
}
