#pragma once

#include <array>
#include <functional>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "engine/core/Service.h"
#include "missions/Collection.h"
#include "missions/Missions.h"
#include "town/Ambience.h"
#include "town/Census.h"
#include "town/Frame.h"
#include "town/HudFlags.h"
#include "town/Ids.h"
#include "town/NewsQueue.h"
#include "town/Placement.h"
#include "town/TownProgress.h"
#include "town/Wallet.h"

// A building that went into a combination.
struct ConsumedBuild {
    bool flat;
    int location;
};

// The state of the player's town, and the rules that change its buildings, its money and its level. Each group of
// operations names the file that holds it. Whatever else is asked of the town is a function with a header of its own.
class GameManager : public engine::Service<GameManager> {
public:
    int nowArea = firstArea;
    std::vector<Build> builds;  // of the area on show, in the order in which they lie: later ones on top
    Placement placement{firstArea};
    std::array<Amenities, areaTotal + 1> amenities;  // by area
    ItemCounts counts;
    std::vector<Item> standing;                   // the items of `builds`, sorted
    std::array<int, areaTotal + 1> badGimmick{};  // by area: kind 0 to 8, or -1
    std::array<int, 7> peopleLimits{};
    std::vector<int> actionPeopleTiles;  // on which figures have taken a seat

    Wallet wallet;
    TownProgress progress;
    Missions missions;
    Collection collection;
    Fevers fevers;
    NewsQueue news;
    HudFlags hud;

    std::string languageFolder;
    int memorySize = 0;
    int eventId = SeasonEventId::pending;
    bool seasonWaits = false;  // for the player's hands to be free
    RememberedNumbers finishedTutorials;
    int currentTutorial = TutorialId::none, pendingTutorial = TutorialId::none;
    bool nightMode = false, shareMode = false, inRoom = false, lvupDialogOpen = false;

    // Set by the sprites, which bring in the sheets of the shop's new design or look.
    std::function<void(int shop)> onShopDesignChanged, onShopExtraLookChanged;

    // Loading: StartUp.cpp
    GameManager();
    void start();       // once: asks for the season and loads
    void initData();    // loads and repairs; again after a cloud restore
    void testData() {}  // where a developer sets up a town by hand; a release sets up none

    // Frame.cpp. Each frame: income, timers, ambient sounds, fevers. A rise falls due, and waits for the player.
    TownFrame process(float dt);
    TownFrame passTime(float dt);        // a long frame, as of a minimised window, earns what as many short ones would
    std::vector<int> collectIncome();    // pays the area on show; answers the places in `builds` that earned
    FeverTick updateFevers();            // ends those whose time is over
    std::optional<int> townLvupIfDue();  // answers the level before the rise

    // News, for the ticker
    void addNews(int id) { news.add(id); }
    int getNews() { return news.takeNext(); }
    int getEndNews() { return news.takeEnded(); }
    void endNews(int id) { news.end(id); }
    void closeNews(int first, int last) { news.close(first, last < 0 ? first : last); }

    // Sound: Ambience.cpp
    void setBGM() const;
    void setRoom(bool open);

    // Wallet.cpp
    const TrillionNumber& getMyMoney() const { return wallet.money; }
    int getMyGold() const { return wallet.gold; }
    int getMyPearl() const { return wallet.pearls; }
    int getMyTicket() const { return wallet.tickets; }
    int getMyEventItem() const { return wallet.eventItems; }
    void addMoney(const TrillionNumber& amount, bool earned, bool record);  // not earned: spent; record: show it
    void saveMoney(const TrillionNumber& amount, bool earned);              // with the totals and their goals
    void addGold(int n);  // negative to pay: test first, here and below
    void addPearl(int n);
    void addTicket(int n);
    void addEventItem(int n);

    // Income.cpp
    TrillionNumber getGain(int shop, bool applyGimmick) const;  // one copy, one round, in the area on show
    TrillionNumber getAllGain() const;                          // all its shops, one round each
    bool isGain(int index);                                     // takes the building's gain if it is ready
    TrillionNumber gainOtherArea(int slot) const;
    TrillionNumber outGameMoney(long seconds) const;
    TrillionNumber videoAddMoney(int seconds, bool add);
    float getFacilityBonus(int kind) const;     // the kind-th facility that raises all income; -1: all of them
    float getUnitShopBonus(int area) const;     // for the variety of shops
    float getAreaMaterialBonus(int row) const;  // for the items that suit area row + 1
    int getCompleteSpItemBonus() const { return collection.setBonusCount; }

    // Fevers and pearl spots: Fevers.cpp
    void gainFeverTime();
    void gainFeverEnd() { fevers.gainFever = false; }
    void pearlFeverTime();
    void pearlFeverEnd();
    bool canGetPearl(int spot) const;  // -1: at any spot
    int getPearl(int spot);            // answers how many were found
    std::string getPearlTime() const;  // "mm:ss" until the next spot is ready

    // The area on show: Stage.cpp
    void reloadStage();
    void changeArea(int area);
    void resetStage(int area);       // removes everything; -1: from the area on show
    void addTatteredShop(int area);  // strews ruins over it while it is empty; -1: the newest area
    int getBuildPileSize() const { return int(builds.size()); }
    int countStanding(Item item) const;
    int bonusSetItems() const;  // of `shopBonusSet`, in all areas
    int usedShopTiles() const;
    int usedOtherTiles() const;  // by all that is not flat, shops included
    bool removeAllAvailable() const;
    void setNight();  // toggles

    // Town levels: TownProgress.cpp
    void setTarget();
    int getTownPercent() const;
    void townLvup();
    void nextTown();
    void openMissionsOfLevels();  // up to the present one
    void unlockAreaLimit();
    std::vector<Item> getAreaMaterials() const;  // what the present level unlocks, but for facilities
    std::vector<Item> getAreaPublics() const;    // the facilities

    // Combine.cpp; `kind` is a RecipeKind
    bool isCombined(int kind, int x) const;  // for materials: their type and number
    bool isCombineCondition(int needType, int needNumber, int type, int number) const;
    bool canCombine(int kind, int index) const;
    std::vector<ConsumedBuild> combine(int kind, int index);
    bool isNewCombineShop(int kind, int index, bool clear);  // index -1: any recipe of the kind
    int getUnlockCombineNumber() const;

    // The item in hand: Placement.cpp
    void buyShop(int num, int type);  // takes it in hand if the player can pay; paid for at `canBuild`
    void startBuildMode(int num, int type);
    int getTouchBuild(int tile, bool pickUp, bool includeFlat);  // the topmost's place in `builds`, or -1
    bool setBuildingLocation(int tile, bool grabAnchor);         // true when that is over the board
    void setBuildingStartLocation(int tile);
    void setBuildingTurn();
    void setTouchingPos(int tile);
    bool canBuild();            // pays and puts it down; false when it may not stand there or costs too much
    void putBackLifted();       // where and as it stood, whatever stands there now
    void cancelBuilding();      // ends build mode; a lifted item that was not put down is gone
    void removeTile(int tile);  // the flat item there

    bool isTouchBuilding(int tile) const { return placement.cursor.covers(tile, true); }
    int getBuildingType() const { return placement.cursor.getType(); }
    int getBuildingNum() const { return placement.cursor.getNum(); }
    int getBuildingLocation() const { return placement.cursor.getLocation(); }
    bool getBuildingTurn() const { return placement.cursor.getTurn(); }
    int getBuildingSize() const { return placement.cursor.getSize(); }
    int getBuildingWidth() const { return placement.cursor.getWidth(); }
    int getBuildingHight() const { return placement.cursor.getHeight(); }
    bool isRiverBuilding() const { return placement.cursor.isRiver(); }

    // Items by their place in `builds`; -1 is the one in hand
    Build& buildAt(int i) { return i < 0 ? placement.cursor : builds[i]; }
    const Build& buildAt(int i) const { return i < 0 ? placement.cursor : builds[i]; }
    std::span<const Build> buildsBelow(int i) const;  // what was put down before it

    // Where the item in hand may stand: PlacementRules.cpp
    bool canBuilding() const;
    bool canMove() const;      // and it is on the board
    bool isFreePlace() const;  // and it neither hides another item nor disappears: fit for the next copy
    bool isOutBoard(int tile) const { return placement.cursor.isOverBoard(tile, placement.touchingPos); }
    bool canBuildInRiver(int type, int num) const;
    int getLimitTile() const;         // that shops may cover
    bool isOverTile(int shop) const;  // with one more of that shop; -1: as it is

private:
    enum class CountReason { loaded, placed, removed };

    std::vector<int> earn(float dt);

    // StartUp.cpp
    void loadProgress();
    void forgetScreens();

    // Wallet.cpp
    void countEarnings(const TrillionNumber& amount);
    void checkMoneyMissions(const TrillionNumber& total);

    // Stage.cpp: `builds` changes only through these
    void addBuild(Build build, int place);
    Build takeBuild(int index);
    int placeOnTop(const Build& build);  // makes it among `builds`
    void layAnew();

    void saveStage() const;
    void checkAllAreaShop();

    // Census.cpp
    void countItem(Item item, CountReason reason);

    // Placement.cpp
    void lift(int index, int tile);
    void putDown();

    // OlderSaves.cpp
    void repairOlderSave();

    Ambience ambience_;
};
