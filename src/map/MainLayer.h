#pragma once

#include <memory>
#include <vector>

#include "engine/node/Node.h"
#include "town/Haunting.h"

class ChoiceButtons;
class MenuLayer;
class MoveMenu;
class TileMenu;
enum class Choice;
enum class MoveAction;
struct AreaMap;
struct ConsumedBuild;
struct Item;
struct RowPlace;

enum class MenuMode { none, buildMenu, moveMenu, placing };

// The map of the area on show, and all that the player does on it. The HUD makes it, ticks it and calls it.
// AreaMap holds what is seen, the menus are nodes of their own; this class leads from one step to the next.
class MainLayer : public engine::Node {
public:
    bool hudShown = true;               // kept by the HUD: incomes rise over the shops only while it shows
    bool zoomedOut = true;              // the map stands at its smallest zoom
    int pinchTutorState = 0;            // 1: the HUD waits for a zoom; 2: the player has zoomed
    bool badGimmickSfxOn = false;       // hindrances are heard as they come
    bool tutorGoldGiftPending = false;  // the father has promised the gold for a facility; the HUD pays it
    MenuMode menuMode = MenuMode::none;

    MainLayer();
    ~MainLayer() override;

    bool init();
    void setHeaderLayer(engine::Node& header);  // the map's buttons become its sibling
    void process(float dt);
    void showGains(const std::vector<int>& earners);  // their places among the area's buildings

    void changeArea();  // shows the area that the rules have switched to
    void checkNight();
    void resetPeople();             // makes anew all that stands on the map
    void transparentMode(bool on);  // buildings are see-through, and the map takes no touches
    bool isTransparent() const { return transparent_; }
    void playLvUpEffect(int shop);
    float showCombineEffect(const std::vector<ConsumedBuild>& consumed);  // answers how long it takes
    void showCombineHints();

    void eventFunction();  // the season is known, and brings its people
    void changeRain(bool raining);
    void addCircusPeople(bool add);  // the pair that walks while the gain fever lasts

    bool isHome() const;  // no menu, no catalogue, nothing in hand
    void cancelAllMenu();
    void closeBuildMenuIfItIsOpened();  // the move menu

    void playBadGimmickSfx(bool on);  // also plays that of a hindrance that stands

    // tutorials/
    void resumeTutorials();            // once the HUD stands: those that the save still owes
    void badGimmickTutor();            // starts it; on a full map nothing happens, and it is asked for again later
    void showPearlTutor(bool remove);  // points at the island's tiles

    AreaMap& map() const { return *map_; }
    int choiceTile() const { return choiceTile_; }  // -1 before the first choice

    // Whether a building of that size and facing would cover the tile, wherever its own rules let it stand.
    bool isBuildTile(int tile, int anchor, int size, bool turned) const;
    void tileBtnCallback(int) {}  // tiles are no buttons: a touch finds them by its place

private:
    // What the fingers on the map are about. Only a finger that comes alone chooses anything.
    struct Gesture {
        int fingers = 0;
        bool followed = false;   // it may still choose
        bool selecting = false;  // it carries the marker or the item in hand, and the map stands still
        bool pinched = false;
        int holdTile = -1;  // where it has rested since it came down
        float holdTimer = 0;
    };

    // MainLayer.cpp
    void createMainNode();
    void viewMoved();
    void changeShopLook();

    // MainLayerTouch.cpp
    void listenToMap();
    void fingerCameDown(int tile);
    void fingerMoved(int tile);
    void fingerLifted(int tile);  // -1 chooses nothing
    void countHold(float dt);
    void enterLongPress();
    void dropGesture();
    void watchPinch();
    void noteZoom();

    // MainLayerPlacing.cpp
    void enterBuildMode();
    bool moveChoice(int tile);
    void showMovedFrom(int before);  // the item in hand, and those that shared its tile or do now
    void setNextTile();
    void changeBuildMenuPos();
    RowPlace menuPlace() const;
    void choiceBtnCallback(Choice choice);
    void canBuild();
    void playBuildAnimation();
    void cancelPlacing();
    void rotateChoice();
    void leaveBuildMode();
    void resetChoice();

    // MainLayerMenus.cpp
    void createBuildMenu();
    void menuBtnCallback(int kind);
    void closeBuildMenu();
    void createMoveMenu();
    void moveBtnCallback(MoveAction action);
    void levelUpLifted();
    void openMaterialMenu();
    void setLiftedDown();

    // gimmicks/Hindrances.cpp
    void checkBadGimmick();
    void checkBadGimmickAfterPlacing(bool wasHindered);
    void showBadGimmick();
    void hideBadGimmick();
    void endBadGimmick();
    static bool needsDisplayTutorial();
    bool hasFreeTile() const;

    // tutorials/. The cues that the map reports turn their pages.
    void nextTutor();
    void materialTutor();
    void keepChoicePlaceable();
    void runBadGimmickTutor();
    void explainIfSpecial(Item placed);
    void showUsagiTutor();
    void showTofuTutor();

    std::unique_ptr<AreaMap> map_;
    std::unique_ptr<MenuLayer> menuLayer_;
    engine::Ref<engine::Node> controlsNode_;     // in screen space, beside the HUD's header
    engine::Ref<engine::Node> putShopLvupSign_;  // the level-up button out of use, kept out of sight
    engine::Ref<TileMenu> tileMenu_;             // each of these while its mode lasts
    engine::Ref<MoveMenu> moveMenu_;
    engine::Ref<ChoiceButtons> choiceButtons_;
    engine::Ref<engine::Node> islandVeil_, islandFingers_;

    Haunting haunting_;
    Gesture gesture_;
    int choiceTile_ = -1;
    bool transparent_ = false;
};
