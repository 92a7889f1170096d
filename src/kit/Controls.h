#pragma once

// What the player can operate, and what the game tells a tutorial about it.

// Each is asked about with a number that tells which of its kind is meant.
enum class Control {
    footerButton,  // a FooterButton
    headerButton,  // a HeaderButton
    closeDialog,   // a Container; -1 for a dialog within a dialog
    shopPanel,     // a shop's level-up button by its id, or a ShopPanelButton
    areaChoice,    // the area
    missionsTab,   // a MissionsTab
    missionClaim,  // and the check boxes of the missions menu
    shopOrder,     // the buttons of the shop missions

    catalogue,  // its tabs, views, boxes and close button
};

enum class FooterButton {
    toggle = -1,
    levelUp,
    areas,
    room,
    share,
    materialShop,
    combine,
    settings,
    notices,
    achievements,
    present,
};
enum class HeaderButton { name, player, hide, missions, display, removeAll, luckyDraw, townBonus, ghostBook };
enum class ShopPanelButton { productDraw = -3, goodsTab = -2, levelUpTab = -1 };
enum class MissionsTab { daily, town, orders };

// What a page of a tutorial can wait for. Report it whenever it happens, also when no tutorial runs.
enum class Cue {
    fanToggled,
    levelUpButtonPressed,
    areaButtonPressed,
    missionsButtonPressed,
    statusOpened,  // half a second after it

    shopPassedLevelFour,
    goodsTabOpened,
    drawEnded,
    islandReached,
    townTabOpened,

    zoomed,
};
