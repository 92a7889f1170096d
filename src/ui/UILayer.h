#pragma once

#include "kit/Controls.h"
#include "kit/DialogContainers.h"
#include "services/Listeners.h"
#include "ui/Greetings.h"
#include "ui/missions/MissionsMemory.h"
#include "ui/notices/Notices.h"

class Footer;
class GoodGimmick;
class Header;
class MainLayer;
class NewsTicker;
class Offers;
class Weather;
class RoomLayer;
enum class VideoReward;
struct FeverTick;
struct Item;
struct SeasonLogin;

// The town on the screen with everything round it. It is the doors between the screens: an operation here opens a
// screen and says what follows it, in a few lines. Each group names the file that holds it.
class UILayer : public engine::Node, private DialogListener, private SocialShareListener {
public:
    MainLayer* mainLayer = nullptr;
    Header* header = nullptr;
    Offers* offers = nullptr;
    Footer* footer = nullptr;
    NewsTicker* news = nullptr;
    Weather* weather = nullptr;
    GoodGimmick *happyGimmick = nullptr, *santaGimmick = nullptr;
    DialogContainers dialogs;
    Greetings greetings{*this};

    // UILayer.cpp
    bool init();
    bool isHome() const;     // the plain town shows, with nothing over it
    bool isCovered() const;  // by a screen of the HUD
    Dialog* frontDialog();   // anywhere, or null
    bool comeHome();         // a step of the way, as the player would take it; true once he is there
    void closeBtnCallback(Container container);
    void addMoneyAnimation(engine::Vec2 from);
    void addGoldAnimation(engine::Vec2 from, int count);
    void showEsa();  // one plankton; a pearl fever brings the whole swarm by itself

    // FrameTick.cpp
    void process(float dt);

    // Buttons.cpp
    void createFooter();  // anew, with its fan closed
    void showPlayerStatus();

    // AreaChange.cpp
    void changeArea(int area);  // without the story or a tutorial that arriving may bring
    void switchNight();         // at once, without a visit to the room

    // TownUpChain.cpp
    void raiseTownLevel();
    void openNextArea();
    void showTownUp(int page, int level);
    void showLimitGift(int page);
    void showTownNameParent();

    // RewardChain.cpp
    void showNewMaterialDialog(int type, int number, int type2 = -1, int number2 = -1);
    void showGoldDialog(int amount);
    void createNewInfor();  // tells of the ruins in the material shop
    void giveGhostReward();

    // ShopDoors.cpp
    void createLvupMenu(bool animate);
    void createAreaMenu(bool announce);
    void showTownBonusDetail();
    void showStory();

    // MissionDoors.cpp
    void createAchMenu(int tab, bool animate);
    void createTownAchMenu(int tab, bool animate);
    void createCombine(bool animate, int tab);

    // LoginChain.cpp
    void showLoginBonus();  // begins the day
    void checkEventLogin();
    void createOutGameCheck();  // the money of the time away
    void createinforDialog();   // the season's banner
    void createFortune();
    void createLuckyDraw(bool open);

    // MaterialDoors.cpp
    void openMaterialShop();
    void closeMaterialShop();
    void openEventMenu();

    // RoomDoors.cpp
    RoomLayer* room = nullptr;
    void openRoom();
    void createObakeBook();

    // SettingDoors.cpp
    Notices notices;
    void createSetting(int page);  // -1 pops it open
    void createShare(int type);
    void createClearMenu();
    void openNotices();

    // tutorials/. Shows its first page, or its next one.
    void stepTutorial(int id);

private:
    // UILayer.cpp
    void entered() override;
    void left() override;
    void showHud(bool shown);  // all of it, the hide button too

    // Of the one screen that has no container: a story, the parents, the review prompt, a shop or the notices.
    static constexpr int overlayTag = 7002;

    // FrameTick.cpp
    void levelUpPendingShop();
    void updateHeader(float dt);
    void offerWaysBack();
    void showLanguage();
    void showSeason();
    void showFevers(const FeverTick& tick);
    void updateNews();
    void updateDisplayButton();
    void showGoodGimmicksIfDue();
    void hideGoodGimmicks();

    // Buttons.cpp
    void menuBtnCallback(FooterButton button);
    void headerBtnCallback(HeaderButton button);
    void openAfterHop(std::function<void()> open);
    bool menuDue_ = false;  // its button has been pressed, and it is about to open

    // AreaChange.cpp
    void areaBtnCallback(int area);
    void moveToArea(int area);
    void arriveOnIsland();

    // ShopDoors.cpp
    void showGachaAni(int shop, engine::Vec2 slot);
    float lvupScrollPos_ = 0;

    // TownUpChain.cpp
    void finishLimitGift(Dialog& gift);
    void showTownUpParent(int page);
    void showReviewDialog();
    void onClickYes(const char* text) override;  // the town's new name

    // RewardChain.cpp
    void combineNoticeBtnCallback(int shop);
    void showPearlShopDialog(int shop);
    void showWhatFollowsRecipe(int shop);

    // MissionDoors.cpp
    MissionsMemory missionsMemory_;

    // VideoRewards.cpp
    void payVideoReward();
    void give(VideoReward reward);
    void updateOffers(float dt);

    // tutorials/Tutorials.cpp
    void resumeTutorials();
    void followTutorial();
    void startPendingTutorial();

    // RoomDoors.cpp
    void closeRoom();
    void showPiggyBankMoney();

    // SettingDoors.cpp
    void seetownBtnCallback();
    void shareFortune(int card);
    void onSocialShareSuccess() override;
    void onSocialShareFailed() override;
    void endShare(bool counts);

    // LoginChain.cpp
    void checkReturnToGame();
    void hearHindrances();
    void presentGift(const SeasonLogin& login);
    void flashGift(Item gift, Item piece);
};
