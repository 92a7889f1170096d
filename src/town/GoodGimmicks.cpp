/*
 * Decides when the two lucky visitors may come, and pays for them when they are tapped. A happy
 * picture is drawn first and paid later with the number that the draw returned, while Santa has
 * only the payment. Each has its own time stamp, set by paying alone, so a visitor that is not
 * tapped stays due.
 */
#include "town/GoodGimmicks.h"

#include "foundation/Chance.h"
#include "foundation/DataManager.h"
#include "foundation/Moments.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "missions/Books.h"
#include "missions/MissionIds.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Season.h"

namespace {

constexpr int secondsBetween = 540;
constexpr int mostGold = 5, santasTickets = 10;
constexpr int generousArea = 11, generousFacility = items::ferryPier.number;  // together they double the gold
constexpr int areaWithFourPictures = 9, ibisPicture = 29;
constexpr int tapMissions[] = {6, 7, 8}, newTapMissions[] = {0, 1};

// Each area has its own, counted from 1; the island has none.
int firstPictureOf(int area) { return area > pearlIsland ? 3 * area - 4 : 3 * area - 2; }

// Both are needed: the same facility in another area doubles nothing.
bool isGenerous(const GameManager& game) {
    return game.nowArea == generousArea && game.amenities[generousArea].facilityPresent[generousFacility];
}

}  // namespace

bool isHappyPictureDue() { return secondsSince(saveKey::happyTime) > secondsBetween; }

// Pictures count from 1 but book pages from 0, hence the picture - 1. The page is entered at the
// draw, whether or not the picture is tapped later.
int drawHappyPicture() {
    const int area = GameManager::get().nowArea;
    const int picture = firstPictureOf(area) + dice(area == areaWithFourPictures ? 4 : 3);
    addBook(Book::goodGimmicks, picture - 1);
    return picture;
}

void payHappyPicture(int picture) {
    GameManager& game = GameManager::get();
    // One throw is made and then doubled, so a generous area pays even amounts up to 10.
    game.addGold((dice(mostGold) + 1) * (isGenerous(game) ? 2 : 1));
    for (int mission : tapMissions) missionAdd(mission, -1, 1);
    for (int mission : newTapMissions) newMissionAdd(mission);
    if (picture == ibisPicture) hideMissionAdd(HiddenMissionId::dancingIbis, false);

    DataManager& data = DataManager::get();
    // The tally lives only in the save: it is read, with 0 if there is none yet, raised by one and
    // written back.
    data.saveData(saveKey::gimmicksTapped, data.loadData(saveKey::gimmicksTapped, int64_t{0}) + 1);
    saveMoment(saveKey::happyTime);
}

// While the season is still pending, the comparison fails and Santa stays away.
bool isSantaDue() {
    return isInEvent() == SeasonEventId::christmas2021 && secondsSince(saveKey::santaTime) > secondsBetween;
}

int paySanta() {
    GameManager::get().addEventItem(santasTickets);
    saveMoment(saveKey::santaTime);
    return santasTickets;
}
