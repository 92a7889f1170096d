/*
 * Plays the town as a person would: it reads the game's state to decide what to do and touches the
 * screen to do it. Goals such as building or travelling run through until(), which repeats an
 * attempt until its condition holds and goes home after each one, so an attempt may be cut off
 * anywhere and begins again from the start. Building and raising first save up, which lets the
 * shops earn or claims rewards. The area the player means to be in is kept in area_, and goHome()
 * returns there.
 */
#include "app/Player.h"

#include "driver/Commands.h"
#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "kit/Dialogs.h"
#include "map/AreaMap.h"
#include "map/MainLayer.h"
#include "missions/Achievements.h"
#include "missions/ShopMissions.h"
#include "services/Game.h"
#include "town/BuildsByIndex.h"
#include "town/Catalogue.h"
#include "town/GameManager.h"
#include "town/Gimmicks.h"
#include "town/Prices.h"
#include "town/Shop.h"
#include "town/ShopIds.h"
#include "town/ShopLevels.h"
#include "town/tables/MissionTables.h"
#include "ui/UILayer.h"
#include "ui/areas/Charts.h"
#include "ui/footer/Footer.h"
#include "ui/header/Header.h"

using namespace engine;

namespace {

constexpr auto unlockButton = "UI/btn_opne.png";

GameManager& game() { return GameManager::get(); }

std::string nameOf(Item item) { return getBuildName(item.type, item.number); }

// On bare ground, with all its tiles.
bool hasRoom(const Build& wanted) {
    if (wanted.isOverBoard(-1, 0)) return false;
    for (int cell = 0; cell < wanted.getSize(); ++cell) {
        // Every cell is compared with every standing build, since a larger build may overlap
        // another with a single tile.
        const auto isThere = [&](const Build& build) { return build.covers(wanted.getTileNum(cell), true); };
        if (std::ranges::any_of(game().builds, isThere)) return false;
    }
    return true;
}

bool hasTownReward() {
    // Only the common row and that of the present area are looked at; a reward waiting in another
    // area does not count until the player is there.
    for (const int row : {Missions::commonRow, game().nowArea}) {
        for (int index = 0; index < TOWN_MISSION_BONUS[row].size(); ++index) {
            const int status = game().missions.town[row][index];
            if (status == TownMissionStatus::completeUnseen || status == TownMissionStatus::complete) return true;
        }
    }
    return false;
}

}  // namespace

// The condition is asked before each attempt, so a goal already reached costs nothing. Only
// Interrupted is caught; the error thrown by giveUp() inside an attempt passes through and ends
// the whole plan.
void Player::until(const std::function<bool()>& done, const std::string& what, const std::function<void()>& attempt) {
    constexpr int mostAttempts = 30;
    for (int attempts = 0; !done(); ++attempts) {
        // A failed expectation ends the retries at once, as further attempts would only bury it.
        if (attempts == mostAttempts || HasFailure()) giveUp("cannot " + what);
        try {
            attempt();
        } catch (const Interrupted&) {
        }
        // This also runs after an interruption: it plays through the tutorial or dialog that took
        // the screen, so that the next attempt finds the town in front.
        goHome();
    }
}

void Player::goHome() {
    if (!findTheWayHome()) giveUp(fillIn("no way home from tutorial %d, page %d", tutorial(), page()));
    // The call comes back here through until() in travelTo(), and the circle ends once nowArea
    // equals area_.
    if (game().nowArea != area_) travelTo(area_);  // the island's tutorial has led away
}

// Where a tutorial has no finger.
void Player::useCommonSense() {
    // Outside a tutorial it is a rank dialog that is expected, so the picture is named after the
    // rank.
    photograph(tutorial() ? fillIn("tutorial%d", tutorial()) : fillIn("rank%d", game().progress.townLv));
    if (tutorial() == TutorialId::firstShop && page() == 3)
        play(fillIn("tap tile %d; wait 1.5", getBuildLocation(0)));  // the ruins blink
    if (!hud().header->visible) play("tap btn_hide_close.png");
    if (count(inLanguage(unlockButton)) > 0) play(fillIn("tap %s; wait 0.5", inLanguage(unlockButton)));
    // A placement left open outside a tutorial is called off; during one it is left alone.
    if (tutorial() == TutorialId::none && count("btn_cancel_on.png") > 0) play("tap btn_cancel_on.png; wait 0.5");
}

void Player::watchTheOpening() {
    passSplash();
    play("tap btn_english_off.png; tap btn_decide_en_off.png; tap btn_girl_off.png; tap en/btn_decide.png");
    // A null ok means that the town is not there yet.
    for (int taps = 0; taps < 50 && obey(*session, "town")["ok"].isNull(); ++taps) play("wait 0.5; tap 568 320");
    // Set only now, because useCommonSense() reads the town's header and progress, which the
    // opening may not have.
    beforeObeying = [this] { useCommonSense(); };
    goHome();
}

// For ever longer, so that neither a minute nor a year takes many steps.
void Player::earnUntil(const std::function<bool()>& enough) {
    constexpr double aCentury = 3.2e9;
    // Returning early spares a player who has enough the chase and the way home.
    if (enough()) return;
    chaseTroubleAway();
    // Each span is a fifth longer than the last: 30, 36, 43.2 seconds and so on. It passes a
    // century after about a hundred rounds, which bounds the loop.
    for (double seconds = 30; !enough(); seconds *= 1.2) {
        if (seconds > aCentury) giveUp("the shops earn too little");
        play(fillIn("earn %.0f", seconds));
    }
    goHome();
}

void Player::saveUp(const TrillionNumber& money) {
    earnUntil([&] { return game().getMyMoney() >= money; });
}

void Player::saveUpGold(int gold) {
    // Waiting brings no gold here, only rewards do. If claiming them all is not enough, there is
    // nothing left to repeat, so it gives up at once.
    if (game().getMyGold() < gold) claimRewards();
    if (game().getMyGold() < gold) giveUp(fillIn("%d gold are wanted, and %d won", gold, game().getMyGold()));
}

// News and visitors stay in front of the town until they are tapped.
void Player::tidyTheScreen() {
    // The look is asked again after each press, because more news may follow the first.
    for (const Look news = pictured("news.png"); news();) press(news, "the news");
    if (const Look happy = pictured("happy_gimmick"); happy()) press(happy, "the happy picture");
    for (const char* offer : {"movie_trigger", "btn_admovie_circus", "btn_perlfood"}) {
        // An offer that is not on the screen is passed over, so the three presses below are made
        // only when there is something to accept.
        if (!pictured(offer)()) continue;
        press(offer);
        press(inLanguage("btn_ad_gift.png"));
        press(inLanguage("missing_plist/btn_recive.png"));
        wait(0.7);
    }
}

void Player::chaseTroubleAway() {
    // A negative number means that no trouble is about.
    until([] { return getGimmickNum() < 0; }, "chase the trouble away",
          [this] {
              tidyTheScreen();
              const Look hideButton = [] { return hud().header->hideButton; };
              // The other buttons are hidden so that they do not cover the walkers. The same
              // button has to be pressed again below, or they would stay hidden for the next
              // steps.
              press(hideButton, "the button that hides the others");
              // The loop runs over a copy of the list, because each tap lets the game run and the
              // crowd may change meanwhile.
              for (const Ref<People>& walker : std::vector(hud().mainLayer->map().crowd.walkers)) {
                  const Node& body = *walker->body;
                  const Vec2 point = body.toWorld(body.middle());
                  // Walkers that are gone or covered are skipped; if trouble remains, the next
                  // attempt looks for them again.
                  if (walker->isHindrance && body.inScene() && isReached(body))
                      play(fillIn("tap %f %f", point.x, point.y));
              }
              press(hideButton, "the button that brings them back");
          });
}

void Player::earnRank(int level) {
    until([=] { return game().progress.townLv >= level; }, fillIn("reach rank %d", level),
          [this] {
              const TownProgress& progress = game().progress;
              // With the money already above its target, earning more cannot bring the rank.
              // Giving up here names the missions done, where the retries would end with a vaguer
              // message.
              if (progress.newestAreaMoney > progress.targetMoney)
                  giveUp(fillIn("rank %d wants more than money and %d missions", progress.townLv + 1,
                                progress.doneTownMissions));
              // The comparison is strict, as above: with a target of 6000, exactly 6000 is not
              // enough and the earning goes on.
              earnUntil([&] { return progress.newestAreaMoney > progress.targetMoney; });
          });
}

// The nearest to the middle of the screen.
void Player::tapRoomFor(Item item) {
    const AreaMap& map = hud().mainLayer->map();
    std::vector<int> tiles;
    for (int tile = 0; tile < map.layout.grid.tileCount(); ++tile) {
        if (hasRoom(Build(game().nowArea, item.type, item.number, tile))) tiles.push_back(tile);
    }
    // The sort is stable, so tiles at equal distance keep their order and the same town gives the
    // same choice.
    std::ranges::stable_sort(tiles, {}, [&](int tile) { return (map.tileToPos(tile) - Game::SCREEN_CENTER).length(); });
    // The list holds tiles that are free on the map; this also asks the screen, so a free tile
    // under a button or a figure is passed over for the next nearest.
    const auto tile = std::ranges::find_if(tiles, [&](int each) { return isClear(map.tileToPos(each)); });
    if (tile == tiles.end()) giveUp("no room for " + nameOf(item));
    tap(map.tileToPos(*tile));
}

void Player::takeFromCatalogue(Item item) {
    constexpr const char* menus[] = {"btn_put_shop.png", "btn_public_facility.png", "btn_put_town_material.png"};
    constexpr const char* tabs[] = {"btn_ground", "btn_nature", "btn_public_property", "btn_object"};
    // Types above ground are folded onto ground and share the last menu. Which tab they are on
    // there is worked out from their distance to ground.
    press(inLanguage(menus[std::min<int>(item.type, BuildType::ground)]));
    if (isMaterialType(item.type)) {
        const std::string tab = inLanguage(std::string(tabs[item.type - BuildType::ground]) + "_off.png");
        // The _off picture shows only while the tab is not chosen, so an open tab is left alone.
        if (count(tab) > 0) press(tab);
    }
    const Look button = onCardOf(nameOf(item));
    scrollTo(button, nameOf(item));
    // A price of zero or more means that the item is still locked. The first press on its card
    // then leads to the unlock button, and the press after this block takes the item.
    if (getBuildGoldIfCan(item.type, item.number) >= 0) {
        press(button, nameOf(item));
        press(inLanguage(unlockButton));
    }
    press(button, nameOf(item));
}

void Player::build(Item item, int copies) {
    // The goal is fixed before the first attempt, so copies placed before an interruption count.
    // With 2 standing and 3 ordered it is 5, and once one more stands lacking() answers 2.
    const int wanted = game().countStanding(item) + copies;
    const auto lacking = [=] { return wanted - game().countStanding(item); };
    until([=] { return lacking() <= 0; }, "build " + nameOf(item),
          [=, this] {
              // A negative price, for an item with nothing to unlock, is below any amount owned
              // and so asks for nothing.
              saveUpGold(getBuildGoldIfCan(item.type, item.number));
              const int dearer = item.type == BuildType::shop ? lacking() : 1;  // each copy costs more than the last
              // Three shops at a price of 100 save up 100 * 3 * 3 = 900, which leaves room for the
              // rise; three of another type save up 300.
              saveUp(getBuildPrice(item.type, item.number) * float(lacking() * dearer));
              tapRoomFor(item);
              if (hud().isHome()) return;  // somebody has walked under the finger
              takeFromCatalogue(item);
              // Two turns for each copy leave room for taps that miss. A turn moves the cursor if
              // its place is taken, and confirms only if the place is free afterwards.
              for (int tries = 0; tries < 2 * copies && lacking() > 0 && game().placement.buildMode; ++tries) {
                  if (!hasRoom(game().placement.cursor)) tapRoomFor(item);
                  if (hasRoom(game().placement.cursor)) press("btn_decision_on.png");
              }
              // Placing may still be on when enough copies stand or the turns have run out.
              if (game().placement.buildMode) press("btn_cancel_on.png");
          });
}

void Player::pressInFan(const std::string& picture) {
    // The fan may be open already, and then its opening button is not pressed.
    if (!hud().footer->fan()->isOpen()) press("btn_menu_open.png");
    press(inLanguage(picture));
    wait(0.3);
}

void Player::raise(int shop, int level) {
    constexpr float levelsAhead = 1000;  // at today's price
    const auto isDone = [=] { return getShopLv(shop) >= level; };
    // It is the next level that decides: one that brings a new design is paid in gold and
    // confirmed with yes, the others are paid in money.
    const auto costsGold = [=] { return bringsNewDesign(getShopLv(shop) + 1); };
    const std::string name = nameOf({BuildType::shop, shop});
    until(isDone, "raise " + name, [=, this] {
        // Saving for many levels lets one long hold raise the shop far before the money runs out.
        costsGold() ? saveUpGold(goldForNewDesign) : saveUp(getLvupPrice(shop) * levelsAhead);
        pressInFan("btn_menu_shop_lvup.png");
        scrollTo(onCardOf(name), name);
        if (costsGold()) {
            press(onCardOf(name), name);
            press(inLanguage("missing_plist/btn_yes.png"));
        } else {
            // Asked before every frame, so the finger lifts at the wanted level, before a level
            // that costs gold, or when the shop can no longer be raised.
            holdWhile(onCardOf(name), [=] { return !isDone() && !costsGold() && canLvup(shop); });
        }
        press("btn_back.png");
    });
}

void Player::travelTo(int area) {
    // Set before the journey, or goHome() would lead back to the old area after each attempt.
    area_ = area;
    until([=] { return game().nowArea == area; }, fillIn("travel to area %d", area),
          [=, this] {
              // The island is left by its back button; from elsewhere the chart is opened through
              // the fan.
              game().nowArea == pearlIsland ? (press("btn_back.png"), wait(0.3)) : pressInFan("btn_menu_area.png");
              if (area == pearlIsland) return press(inLanguage("btn_peralisland.png"));
              for (const ChartedArea& charted : mainChart()) {
                  // A plate serves its own area and the one beyond it, so either match will do.
                  if (charted.area != area && charted.beyond != area) continue;
                  press(inLanguage(charted.plate));
                  // Without a zoomed chart the plate itself starts the journey.
                  if (!leadsToZoomedChart(charted, game().progress.townLv)) return;
                  photograph("chart");
                  // The comparison is used as an index: 0 for the plate's own area, 1 for the one
                  // beyond.
                  press(inLanguage(zoomedChart(charted.area)[charted.area != area].plate));
              }
          });
}

void Player::claimRewards() {
    claimTownMissions();
    claimMiniMissions();
    claimAchievements();
}

void Player::claimTownMissions() {
    until([] { return !hasTownReward(); }, "claim the town missions",
          [this] {
              press([] { return hud().header->missionsButton; }, "the missions");
              for (const Node* caption : visibleNodes(inLanguage("townmission_off.png"))) {
                  const Node* tab = caption->parent();
                  if (!isReached(*tab)) press("btn_close.png");  // the note on daily missions
                  press([=] { return tab; }, "the town's tab");
              }
              const std::string claim = inLanguage("btn_achivement_receive.png");
              while (hasTownReward()) {
                  // Any claim button will do, and it is looked up afresh for each reward. If a
                  // reward has no button, scrollTo() throws, so the loop cannot run for ever.
                  scrollTo(pictured(claim), claim);
                  press(claim);
              }
              press("btn_close.png");
          });
}

void Player::claimMiniMissions() {
    until([] { return getMiniMission() < 0; }, "claim the mini missions",
          [this] {
              // The portrait is pressed anew for each reward, and the pause gives the game time to
              // move on to the next one.
              while (getMiniMission() >= 0) {
                  press([] { return hud().header->playerPortrait; }, "the portrait");
                  press(inLanguage("btn_receive_off.png"));
                  wait(1.5);
              }
          });
}

void Player::claimAchievements() {
    until([] { return !isNewMission(0); }, "claim the achievements",
          [this] {
              press("btn_achievement.png");
              wait(0.3);
              press(inLanguage("btn_achivement_receive.png"));
              // The first reward is taken singly. Only if more are waiting is the bulk button
              // pressed for the rest.
              if (isNewMission(0)) press(inLanguage("btn_receive_in_bulk_off.png"));
              press("btn_close.png");
          });
}

void Player::pickPearls(int count) {
    until([=] { return game().getMyPearl() >= count; }, "pick pearls",
          [this] {
              // Letting time pass is what makes pearls ready to be picked.
              earnUntil([] { return game().canGetPearl(-1); });
              tidyTheScreen();
              // One visit presses at most one shell for each spot. If that is not enough, until()
              // comes back after more time has passed.
              for (int shell = 0; shell < pearlSpotCount && game().canGetPearl(-1); ++shell)
                  press("shellfish_harvestable_01.png");
          });
}

void Player::combineShop(int shop) {
    const std::string name = nameOf({BuildType::shop, shop});
    // The recipes of pearl shops are counted from zero, so the shop numbered firstPearlShop + 2
    // has recipe 2.
    until([=] { return game().isCombined(RecipeKind::shop, shop - firstPearlShop); }, "combine " + name,
          [=, this] {
              press(inLanguage("btn_pearlshop.png"));
              wait(0.3);
              photograph("recipes");
              scrollTo(onCardOf(name), name);
              press(onCardOf(name), name);
          });
}
