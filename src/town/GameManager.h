#pragma once

#include <array>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/action/Action.h"
#include "engine/core/Color.h"
#include "engine/core/Ref.h"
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

namespace engine {
class Node;
struct HttpAnswer;
class Sprite;
}  // namespace engine
struct MoneyRow;
struct MoneyStyle;

// A building that went into a combination.
struct ConsumedBuild {
    bool flat;
    int location;
};

// The state of the player's town and the rules that change it. It decides; the screens show and ask.
// Each group of operations below names the file that holds it. A `shop` is a shop id (ShopIds.h).
class GameManager : public engine::Service<GameManager> {
public:
    int nowArea = firstArea;
    std::vector<Build> builds;  // of the area on show, in the order of placing: later ones lie on top
    Placement placement{firstArea};
    std::array<Amenities, areaTotal + 1> amenities;  // by area
    ItemCounts counts;
    std::array<int, areaTotal + 1> badGimmick{};  // by area: kind 0 to 8, or -1

    Wallet wallet;
    TownProgress progress;
    Missions missions;
    Collection collection;
    Fevers fevers;
    NewsQueue news;
    HudFlags hud;

    int eventId = SeasonEventId::pending;
    int currentTutorial = TutorialId::none, pendingTutorial = TutorialId::none;
    bool nightMode = false, shareMode = false, inRoom = false, lvupDialogOpen = false;

    // Set by the sprites, which bring in the sheets of the shop's new design or look.
    std::function<void(int shop)> onShopDesignChanged, onShopExtraLookChanged;

    // Loading: StartUp.cpp
    GameManager();
    void start();       // once: asks for the season and loads
    void initData();    // loads and repairs; again after a cloud restore
    void testData() {}  // where a developer sets up a town by hand; a release sets up none

    // Language and device: Language.cpp
    void setLanguage(int page, bool starting);                              // a LanguagePage
    const std::string& getLanguageFile() const { return languageFolder_; }  // "" (Japanese), "en/", "sh/", "zh/"
    bool isEnglish() const { return languageFolder_ == "en/"; }
    std::string getTextFile() const;  // the font
    int getLanguageLineSpace() const;
    static constexpr engine::Color getLabelColor() { return engine::hex("6e472c"); }
    bool isLowRes() const;
    std::string getGraphicFile() const { return isLowRes() ? "SD/" : "HD/"; }
    void showTwitterWithSearch() const;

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

    // kit/MoneyRow.cpp. Shows the amount at the frame's position plus half its width; answers the row's width.
    float setTrillionImg(const MoneyRow& row, const TrillionNumber& value, engine::Node& frame,
                         const MoneyStyle& style) const;

    // kit/LvupDialog.cpp. Asks before a level-up that costs gold; one at a time. Ids 20 to 999: the combined shops.
    void createLvupDialog(int id, engine::Node& parent);

    // Income.cpp
    TrillionNumber getGain(int shop, bool applyGimmick) const;  // one copy, one round, in the area on show
    TrillionNumber getAllGain() const;                          // all its shops, one round each
    bool isGain(int index);                                     // takes the building's gain if it is ready
    TrillionNumber gainOtherArea(int slot) const;
    TrillionNumber outGameMoney(long seconds) const;
    TrillionNumber getOfflineMoney() const;  // for the time since the game was left; pays nothing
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

    // Season.cpp
    void askForSeason();  // at the start, and on each new day
    void getEventFromJson(const std::string& url);
    void onEventFromJsonRequestCompleted(const engine::HttpAnswer& answer);
    int isInEvent() const { return eventId; }
    bool isInHalloween() const;
    bool isInXmas() const;
    bool isInNewYear() const;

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

    // Gimmicks.cpp
    int getGimmickNum() const { return badGimmick[nowArea]; }
    void setGimmick(int kind) { badGimmick[nowArea] = kind; }  // not saved
    int randGimmick();                                         // -1 when a facility keeps it away
    void cancelGimmick();
    void checkPublicEffect();
    void checkGimmickNew(bool currentOnly);

    // PeopleLimits.cpp. A slot counts the figures of some rare kinds that are out already.
    void addPeopleLimit(int slot);
    bool isOverLimit(int slot) const;
    void resetPeopleLimit();
    void addActionPeopleTile(int tile, bool add);  // a figure takes a seat there, or leaves it
    int getActionPeopleTile(int tile) const;       // how many hold it

    // Tutorials.cpp
    bool getTutor(int id) const;
    void endTutor(int id);
    bool isFirstEnter(int area);  // its story is still to be told; in the area itself, asking counts as telling

    // ShopLevels.cpp
    int getShopLv(int shop) const;
    int getBookShopLv(int slot) const;
    TrillionNumber getLvupPrice(int shop) const;
    bool canLvup(int shop) const;
    void lvup(int shop);                            // pays; does nothing when the player cannot
    int getShopDesignLv(int shop, int area) const;  // 1 to 3; area -1: the one on show
    void setShopDesignLv(int shop, int area, int design);
    void checkShopUnlock();

    // ShopExtras.cpp
    int getProduct(int shop) const;
    int getShopExtraNum(int shop) const;
    void resetShopExtra(int shop, int choice);
    bool isShopUnlockedExtra(int shop) const;
    void unlockShopExtra(int shop);
    bool isUsingShopExtraLook(int shop) const;
    void setShopExtraLook(int shop);        // toggles
    float getShopIncrease(int shop) const;  // the factor of its products and missions
    TrillionNumber getShopIncreaseGain(int shop, int step) const;
    float getShopGainTime(int shop) const;
    int getShopSize(int shop) const;
    void addShop(int shop, bool add);  // counts a copy in the area on show, or one less
    int getShopNum(int shop) const;    // copies in the area on show; -1: of all shops
    int getOtherShopNum(int shop) const;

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
    int getBuildType(int i) const { return buildAt(i).getType(); }
    int getBuildNum(int i) const { return buildAt(i).getNum(); }
    int getBuildLocation(int i) const { return buildAt(i).getLocation(); }
    int getBuildLargeLocation(int i) const { return buildAt(i).getLargeNum(); }
    bool getBuildTurn(int i) const { return buildAt(i).getTurn(); }
    void setBuildTurn(bool turned, int i) { buildAt(i).face(turned); }
    int getBuildSize(int i) const { return buildAt(i).getSize(); }
    void setBuildSize(int size, int i, bool force) { buildAt(i).setSize(size, force); }
    int getBuildAni(int i, bool reroll) { return buildAt(i).getRunAni(reroll); }
    void setBuildAni(int i, int index) { buildAt(i).setRunAni(index); }
    bool getBuildLight(int i) const { return buildAt(i).isLightOn(); }
    void setBuildLight(int i) { buildAt(i).setLight(); }
    bool isRiverBuild(int i) const { return buildAt(i).isRiver(); }
    bool isSeaBuild(int i) const { return buildAt(i).isSea(); }
    bool isDoorBuild(int i) const { return buildAt(i).isDoor(); }
    bool isTouchBuild(int i, int tile) const { return buildAt(i).covers(tile, false); }
    int getTouchLocation(int i, int tile) const { return buildAt(i).getTouchingPos(tile, false); }

    // Where the item in hand may stand: PlacementRules.cpp
    bool canBuilding();  // what sits on another item takes its place, facing and size
    bool canMove();      // and it is on the board
    bool isOutBoard(int tile) const { return placement.cursor.isOverBoard(tile, placement.touchingPos); }
    bool canBuildInRiver(int type, int num) const;
    int getLimitTile() const;         // that shops may cover
    bool isOverTile(int shop) const;  // with one more of that shop; -1: as it is

    // Stacks: StackOrder.cpp
    int getNumberOfSameMaterial(int i, bool countAll) const;  // how high the item lies
    bool getTurnOfSameMaterial(int i) const;                  // the facing it takes from those under it

    // What stands on a tile: Tiles.cpp
    bool isBlankTile(int from, int tile, bool sameRow) const;
    bool isBuiltTile(int tile) const;
    bool isSwimTile(int tile, bool sea) const;
    bool checkRiverTile(int tile) const;  // no river there, or a bridge over it
    bool isBlockDic(int tile, int side, bool sameSide) const;

    // Prices.cpp
    TrillionNumber getBuildPrice(int type, int num) const;
    int getBuildGoldIfCan(int type, int num) const;  // -1 when it costs money
    bool isTooLargeHere(Item item) const;            // the island has few tiles
    bool canBuyBuild(int type, int num, bool charge);
    bool canBuyLockedMaterial(int type, int index, bool buy);

    // Catalogue.cpp; what needs no town to be answered is in ItemTraits.h
    std::string getBuildName(int type, int num) const;
    int getHideLockedMaterialSize(int type) const;
    bool ownsMaterial(Item item) const;     // it has been opened, bought, won or combined
    bool isBuySPCase(int stackCase) const;  // the player owns something of that group to put on another item
    bool isBookmarked(int type, int num) const;
    void bookmarking(int type, int num);  // toggles

    // The files of the remaining groups lie in missions/. A claim pays only what is complete, and only once.
    // With `markSeen` or `clear`, the answer is the one from before the change.

    // Loading.cpp
    void loadMissions();  // forgets and reads anew; needs `progress.openAreaCount`

    // Achievements.cpp
    void missionAdd(int id, int sub, int amount);  // `sub` is -1 but for mission 19
    void newMissionAdd(int id);
    void hideMissionAdd(int id, bool open);            // opens it, or counts one
    int getMissionBonus(int id, bool sp, bool claim);  // a MissionState; with `sp`, of the reward for town level `id`
    int getNewMissionBonus(int id, bool claim);        // a MissionState
    int getHideMission(int id, bool claim);  // progress or a HiddenMission; a claim: the rarity, negative if refused
    bool isNewMission(int scope);            // a reward waits: 0 of a mission, above 0 of a rank, below 0 of either
    void checkBadGimmickMission();

    // DailyMissions.cpp
    int getDailyDay() const { return missions.dailyDay; }
    void addDaily();  // once on each new day
    void unlockSeasonMissionsOfToday();
    void unlockSeasonMission(int n);
    int getSeasonNumber(int k) const;                       // the k-th opened one; -1: how many are opened
    int getDailyStatus(bool season, int n, bool markSeen);  // a DailyStatus
    bool isNewDaily() const;
    int getCompletedDaily() const;
    void dailyComplete(bool season, int n);
    void getDailyBonus(bool season, int n);

    // TownMissions.cpp
    void townAdd(int row, int index, bool open);           // opens or completes it
    int getTownStatus(int row, int index, bool markSeen);  // a TownMissionStatus
    void getTownBonus(int row, int index);
    bool isNewTown() const;
    int getFinishTown(int row) const;
    int getUnlockedTown(int area) const;  // its opened missions; -1 while the area is closed
    int getCompletedTown() const { return progress.doneTownMissions; }
    void checkTarget(int kind);  // a TownTarget: money, missions or shops

    // ShopMissions.cpp
    void shopMissionFinish(int n, int step);         // a ShopMissionStep
    int getShopMissionStatus(int n, bool markSeen);  // a ShopMissionStatus
    bool isNewShopMission(int kind) const;           // unseen: 1 opened or achieved, 2 taken on, 0 any of these
    void addMiniMission(int id);
    int getMiniMission() const;  // the oldest, or -1
    int getMiniMissionBonus();   // pays it; answers the gold

    // After an item is put down: BuildMissionRules.cpp, TownMissionRules.cpp, DailyMissionRules.cpp
    void checkBuildMission();  // not for a moved item
    void checkTownUnlock();    // the same; gives a first shop its first level
    void checkTownFinish();
    void checkDailyFinish();

    // StandingItems.cpp
    bool isTargeted(int type, int count, int number, int rangeEnd, int alt1, int alt2) const;  // unused: 0, -1, -1
    bool checkLocatiohBuild(int tile, int type, int number) const;
    int getBuildCategory(int type, int number) const;
    int checkCatNeedAdd(int type, int number) const;  // the cats that come with it, or -1

    // ProductDraw.cpp, SpecialItemDraw.cpp. Without the gold, or with nothing left to win: -1, and nothing is paid.
    bool canGacha() const;
    int gacha();                 // answers the shop
    int gachaSPItem(int group);  // answers the entry
    void openNewYearMissions();  // for the prizes that are owned

    // SpecialItems.cpp
    bool isSPItemGet(int group, int entry) const { return collection.spItemOwned[group][entry]; }
    bool isSpGroupComplete(int group) const;
    bool isSameSpItem(int group, int type, int n) const;  // an owned prize holds that piece; n is counted from 2000
    bool isSPMaterialGet(int type, int number) const;     // facilities too by 2000 + their number
    bool isSPMaterialGet(Item item) const { return isSPMaterialGet(item.type, item.number); }
    std::vector<int> getSPItemNumbers(int type) const;  // the owned materials, in the order of the catalogue
    int getSetNumber(int type, int number) const;       // -1 for an item of no set

    // Unlocks.cpp; an `index` is counted from 1000
    bool isUnlocked(int type, int number) const;
    bool isUnlocked(Item item) const { return isUnlocked(item.type, item.number); }
    void unlockShop(int id);
    void unlockRanks();  // up to the town level
    bool isUnlockMissionItem(int type, int number) const;
    bool isUnlockedMaterial(int type, int index) const;
    std::vector<int> getUnlockedMaterials(int type) const;  // their indexes, ascending
    void unlockMaterial(int type, int index);
    void unlockSetOf(int type, int index);  // the other members, if it belongs to a set
    void checkUnlockSet();
    void checkOverLockMaterial();

    // NewMarks.cpp
    int getBaseMaterialCount(int type) const;  // the numbers below 1000 that the catalogue may list
    bool isNewIcon(int type, int number, bool clear);
    bool isNewMaterial(int menu) const;  // a BuildMenu, or a material type + 1
    int getShopSubType(int id) const;    // its category, or -1
    bool isNewShop(int category) const;
    bool isTabNew(int type, bool clear);  // a category of that tab has become new since the tab was last on show
    bool addNewSub(int type, int category, int mode);  // 1 marks, 0 clears, -1 asks; category -1 asks about any
    void markCategoryNew(Item item);
    bool isNewLockIcon(int type, int index, bool clear);
    bool isNewLockMaterial(int type) const;  // -1: of any type
    int getNewLockIcon(int type) const;      // the first new row's place in the material shop's list, or -1

    // Recipes.cpp
    bool lockCombineShop(int index) const;
    void unlockCombineShop(int index) { unlockMaterial(BuildType::shop, index); }
    std::vector<int> getCombinedNumbers(int type, bool iconsOnly) const;  // as they were made; `iconsOnly`: one a set
    void checkAllCombine();

    // One of the three lists above by its index, or for -1 its length. Loops had better take the list.
    int getSPItemNumber(int type, int index) const { return pick(getSPItemNumbers(type), index); }
    int getUnlockedMaterial(int type, int index) const { return pick(getUnlockedMaterials(type), index); }
    int getCombinedNumber(int type, int index, bool iconsOnly) const {
        return pick(getCombinedNumbers(type, iconsOnly), index);
    }

    // Books.cpp
    void addBook(int book, int entry);
    int isBooked(int book, int entry, bool markSeen);  // a BookPage
    void checkNewObakeMark();

    // LoginGifts.cpp
    bool isRepeatLoginItem(int type, int id) const;  // owned already
    void getLoginItem(int type, int id);
    void getLoginGift(int row, int index);  // of GIFT_ITEM_DATA; facilities are given by getSpLogin
    void getSpLogin(int group, int entry);

    // ItemTexts.cpp; empty where there is no such text
    std::string getLockedMaterialData(int type, int index, int field) const;  // a LockedField
    int getLockedMaterialSize(int type) const;
    std::string getPearlItemData(int type, int index, int field) const;  // a PearlField
    int getPearlItemSize(int type) const;
    std::string getSpItemName(int type, int index, int field) const;  // field 0 the name, 1 the frame

    // The files of the following groups lie in sprites/. Load an item's sheets before asking for its sprite.

    // sheets/Sheets.cpp. Releasing spares what the area on show or the item in hand uses.
    void addBuildPlist(int type, int num, bool remove);
    void addAllBuildPlist();     // of all that stands in the area
    void removeAllBuildPlist();  // of all types but shops
    void addPlistWithType(int type);
    void removePlistWithType(int type);  // for shops: also those of other areas, designs and times of day
    void addLockPlist(int type);
    void removeLockPlist(int type);
    void addSPGachaPlist(int type);
    void removeSPGachaPlist(int type);
    void addCombinePlist(int type);
    void removeCombinePlist(int type);
    void removePlistWithName(const std::string& path);
    bool isUsingPlist(int row) const;  // of PLIST_DATA
    bool isUsingShop(int shop) const;  // -1: any
    void loadSheetsOfNewShopLooks();   // from now on

    // BuildSprites.cpp. `level` is a shop's design level, -1 for its own. The sprites come with their night look.
    engine::Ref<engine::Sprite> setBuildSpriteWithAnimation(int type, int num, bool turn, int level = -1,
                                                            bool small = false, bool noExtras = false);
    void setBuildSpriteFrame(engine::Sprite* sprite, int type, int num, bool turn, int level = -1, bool small = false);
    void setShopSpriteWithAnimation(engine::Sprite* sprite, int shop, bool turn, int level = -1);
    void setGroundSpriteWithAnimation(engine::Sprite* sprite, int type, int num, bool turn);
    void setBuildSpriteFrameSameTile(engine::Sprite* sprite, int index);
    void setMenuSpSprite(engine::Sprite* sprite, int type, int num, int variant);

    // animations/SpecialScenes.cpp. The short scene that a few items play once when the map makes them.
    void setBuildSpriteWithSpAnimation(engine::Sprite* sprite, int index);

    // scenery/Scenery.cpp. Fits an item to what it stands on; answers a SceneryCode.
    int setRiverSpAnimation(engine::Sprite* sprite, int index);

    // night/Night.cpp. `running` is the whole action that the sprite has just started; its overlay runs it too.
    void setNight();  // toggles
    void nightBuild(engine::Sprite* sprite, int type, int num, bool turn, const engine::Action& running = {});
    void nightTile(engine::Sprite* sprite, int kind);
    void setBuildSpriteWithLight(engine::Sprite* sprite, int index);

private:
    enum class CountReason { loaded, placed, removed };

    std::vector<int> earn(float dt);

    // StartUp.cpp
    void loadProgress();
    void forgetScreens();

    // Language.cpp
    void adoptSavedLanguage();

    // Wallet.cpp
    void countEarnings(const TrillionNumber& amount);
    void checkMoneyMissions(const TrillionNumber& total);

    // Season.cpp
    void openSeason();

    // Stage.cpp: `builds` changes only through the first two
    void addBuild(Build build);
    Build takeBuild(int index);
    void layCovers();
    void saveStage() const;
    void checkAllAreaShop();

    // Census.cpp
    void countItem(Item item, CountReason reason);

    // Placement.cpp
    void lift(int index, int tile);
    void putDown();

    // Tutorials.cpp
    static RememberedNumbers savedTutorials();
    void openIslandMissions();

    // OlderSaves.cpp
    void repairOlderSave();

    // missions/
    void loadDailyMissions();
    void loadSpItems();
    void ownSpItem(int group, int entry);
    int getRankBonus(int level, bool claim);
    static int pick(const std::vector<int>& list, int index) {
        return index == -1 ? int(list.size()) : size_t(index) < list.size() ? list[index] : -1;
    }

    RememberedNumbers finishedTutorials_ = savedTutorials();
    std::vector<Item> standing_;  // the items of `builds`, sorted
    std::array<int, 7> peopleLimits_{};
    std::vector<int> actionPeopleTiles_;
    Ambience ambience_;
    std::string languageFolder_;
    int memorySize_ = 0;
    bool seasonWaits_ = false;  // for the player's hands to be free
};
