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

    mapView,       // dragging and zooming it
    mapTile,       // a tap, by TileUse
    mapCursor,     // holding a tile, and carrying the item in hand
    mapFigure,     // people and animals
    buildMenu,     // a BuildMenu, or the cover
    moveMenu,      // a MoveAction
    choiceButton,  // a Choice
    leaveMapMenu,  // closing the map's menus from outside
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
enum class HeaderButton { name, player, hide, missions, display, removeAll, luckyDraw, townBonus };
enum class ShopPanelButton { productDraw = -3, goodsTab = -2, levelUpTab = -1 };
enum class MissionsTab { daily, town, orders };
enum class TileUse { free, built };
enum class MoveAction { levelUp, takeAway, rotate, putBack, materials, light };
enum class Choice { decide, cancel, rotate };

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
    moveMenuOpened,  // these two once their buttons stand
    buildMenuOpened,
    catalogueOpened,
    buildModeEntered,
    itemPlaced,
    itemRaised,  // when its dust has settled
    buildModeLeft,
    troublemakersGone,
};
