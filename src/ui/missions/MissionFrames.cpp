/*
 * Lists the daily, season and town missions that pass a filter, and draws the card of a single
 * one. The list functions turn numeric statuses into ListedMission snapshots without marking
 * anything as seen; the menu does that once a card shows. Both card functions share one upper half
 * with icon, text and button, and add their own condition line and badges below. Claiming is left
 * to the callback handed in.
 */
#include "ui/missions/MissionFrames.h"

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "missions/DailyMissions.h"
#include "missions/Rewards.h"
#include "missions/TownMissions.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/tables/MissionTables.h"
#include "ui/missions/MissionPieces.h"

using namespace engine;

namespace {

constexpr NumberStrip dailyRewardStrip{"UI/num/num_upgrade.png", {18, 26}, '0'};
constexpr NumberStrip incomeStrip{"UI/num/num_ora_small.png", {14, 20}, '0'};
constexpr int iconInOwnFile = 50, areaWithTwoBadges = 12;

// Stands where the claim button was once a mission's reward has been taken.
Ref<Node> makeStamp() {
    const Ref<Node> stamp = wordPicture("clear.png");
    stamp->setScale(0.6f);
    return stamp;
}

// The upper half of a frame: who asks, what for, and the button while there is one; a stamp takes its place.
void addRequest(Node& frame, const ListedMission& mission, const Ref<Node>& icon, std::string_view text,
                Ref<Node> button) {
    // The text gets whatever width remains: icon and button are placed first, and their bounds
    // become its left and right edges. Without a button it runs on to 15 points before the frame's
    // edge.
    if (mission.unseen) addNewMark(frame, {45, frame.size().h - 12});
    if (mission.claimed) button = makeStamp();
    const float y = frame.size().h - 62;
    const float left = addFromLeft(frame, icon, {15, y})->bounds().right() + 10;
    float right = frame.size().w - 15;
    if (button) right = addFromRight(frame, button, {right, y})->bounds().x - 5;
    addTextBlock(frame, text, 20, {left, y - 48, right - left, 96});
}

// Writes the money that rewardSeconds of income come to, worked out when the card is drawn.
void addIncome(Node& button) {
    GameManager& game = GameManager::get();
    Node* figure = button.add(make<Node>(), {button.middle().x, 35});
    const MoneyRow row = MoneyRow::addTo(*figure, incomeStrip);
    const float width = setTrillionImg(row, game.videoAddMoney(rewardSeconds, false), *figure->add(make<Node>()),
                                       {.digitWidth = 14, .suffix = "_o2"});
    // Only ever shrinks the figure. On a button 114 wide there is room for 100, so a figure of 125
    // is scaled to 0.8 and one of 80 stays as it is. The lower bound of 1 keeps an empty figure
    // from dividing by zero.
    figure->setScale(std::min(1.f, (button.size().w - 14) / std::max(width, 1.f)));
}

// The reward's value picks the picture, so the array has to keep the order of DailyReward, and a
// new kind needs both a picture and a case here.
Ref<Node> makeDailyButton(bool season, int n, std::function<void()> claim) {
    constexpr const char* pictures[] = {"btn_achivement_receive.png", "btn_daily_receive_money.png",
                                        "btn_daily_receive_miketicket.png"};
    // A daily number packs two things: n % 2 is which of the day's two missions it is, n / 2 the
    // day counted from 0. Number 5 is the second mission of the third day, so it reads [1][2].
    const DailyReward reward = season ? SEASON_MISSION_REWARD[n] : DAILY_MISSION_REWARD[n % 2][n / 2];
    const Ref<Node> button = makeButton(inLanguage(pictures[int(reward)]), std::move(claim));
    switch (reward) {
    case DailyReward::gold: addRewardFigure(*button, dailyRewardGold(season, n), dailyRewardStrip); break;
    case DailyReward::money: addIncome(*button); break;
    case DailyReward::tickets: addRewardFigure(*button, rewardTickets, dailyRewardStrip); break;
    }
    return button;
}

Ref<Node> makeTownIcon(int icon) {
    if (icon == iconInOwnFile) return Sprite::file("missing_plist/icon_people_050.png");
    return Sprite::frame(fillIn("icon_people_0%02d.png", icon));
}

// The badge of this one area is a plain frame except in English; the other areas take theirs from
// wordPicture in every language.
Ref<Node> makeAreaBadge(int area) {
    const std::string name = fillIn("icon_erea_%02d.png", area);
    return area == areaWithTwoBadges && !isEnglish() ? Sprite::frame(name) : wordPicture(name);
}

}  // namespace

std::vector<ListedMission> listDailyMissions(MissionFilter filter) {
    std::vector<ListedMission> list;
    const auto consider = [&](bool season, int n) {
        using namespace DailyStatus;
        // The false only asks; passing true is how the menu marks a mission as seen.
        const int status = getDailyStatus(season, n, false);
        // The statuses are compared by order: below openUnseen a mission isn't listed at all, and
        // from completeUnseen on it counts as achieved, claimed ones included.
        if (status < openUnseen || !filter.shows(status >= completeUnseen)) return;
        const bool unseen = status == openUnseen || status == completeUnseen;
        list.push_back({season, n, unseen, status >= completeUnseen, status == claimed});
    };
    // Two missions open per day, so on day 3 the numbers 0 to 5 are considered.
    for (int n = 0; n < 2 * getDailyDay(); ++n) consider(false, n);
    // Asked for -1, getSeasonNumber gives how many season missions there are; asked for an index,
    // the number of that one.
    for (int k = 0; k < getSeasonNumber(-1); ++k) consider(true, getSeasonNumber(k));
    return list;
}

std::vector<ListedMission> listTownMissions(MissionFilter filter) {
    using namespace TownMissionStatus;
    GameManager& game = GameManager::get();
    std::vector<ListedMission> list;
    // The missions common to all areas come first, then those of the area the player is in now.
    // Other areas' missions aren't listed.
    for (const int row : {Missions::commonRow, game.nowArea}) {
        for (int index = 0; index < TOWN_MISSION_ICON[row].size(); ++index) {
            const int status = getTownStatus(row, index, false);
            if (status <= locked || !filter.shows(status >= completeUnseen)) continue;
            const bool unseen = status == openUnseen || status == completeUnseen;
            list.push_back({row, index, unseen, status >= completeUnseen, status == claimed});
        }
    }
    return list;
}

void createDailySmallFrame(Node& frame, const ListedMission& mission, std::function<void()> claim) {
    const bool season = mission.row;
    const int n = mission.number;
    const auto textOf = [&](const char* dailyKey, int seasonLine) {
        return season ? LocalizedString("SEASON_MISSION", {2 * n + seasonLine})
                      : LocalizedString(fillIn(dailyKey, n % 2 + 1), {n / 2});
    };
    if (season) addFromLeft(frame, wordPicture("tag_seasononly.png"), {90, frame.size().h - 5}, 5);
    const Ref<Node> icon = Sprite::frame("icon_deailymission.png");
    icon->setScale(0.877551f);
    addRequest(frame, mission, icon, textOf("DAILY_MISSION%d", 0),
               mission.claimable() ? makeDailyButton(season, n, std::move(claim)) : nullptr);
    addTextBlock(frame, textOf("DAILY_MISSION_CON%d", 1), 17, {22, 12, frame.size().w - 44, 50})
        ->setTextColor({conditionColor});
}

void createTownSmallFrame(Node& frame, const ListedMission& mission, std::function<void()> claim) {
    const int row = mission.row, index = mission.number;
    // Rows after the island's move up by one in the text tables only; icons and bonuses still go
    // by the full row.
    const int textRow = row <= pearlIsland ? row : row - 1;  // the island has no missions, and no texts
    Ref<Node> button;
    if (mission.claimable()) {
        button = makeButton(inLanguage("btn_achivement_receive.png"), std::move(claim));
        addRewardFigure(*button, TOWN_MISSION_BONUS[row][index]);
    }
    addRequest(frame, mission, makeTownIcon(TOWN_MISSION_ICON[row][index]),
               LocalizedString(mission.achieved ? "TOWN_TEXT2" : "TOWN_TEXT", {textRow, index}), button);
    if (row != Missions::commonRow) addFromLeft(frame, makeAreaBadge(row), {18, 36});
    addTextBlock(frame, LocalizedString("TOWN_HINT", {textRow, index}), 18, {150, 15, frame.size().w - 170, 44})
        ->setTextColor({conditionColor});
}
