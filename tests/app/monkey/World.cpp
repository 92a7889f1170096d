// What happens between the taps: time, the device, the server, and short cuts to what takes a player days.

#include "app/monkey/Monkey.h"
#include "engine/core/Format.h"
#include "engine/scene/Stage.h"
#include "town/GameManager.h"
#include "town/Gimmicks.h"
#include "town/Tutorials.h"

using namespace engine;

namespace {

constexpr int hour = 3600, day = 24 * hour;

// Ten days from each: the calendars and the seasons, and a time without any.
constexpr struct {
    int year, month, firstDay;
    const char* season = "none";
} dates[] = {{2021, 2, 10},
             {2021, 4, 1},
             {2021, 6, 11},
             {2021, 8, 9, "summer2021"},
             {2021, 10, 22, "halloween2021"},
             {2021, 12, 16, "christmas2021"},
             {2022, 1, 1, "newyear2022"},
             {2022, 2, 19},
             {2026, 7, 1}};

}  // namespace

// Earlier or later than now. The server's word may come in the middle of play.
void Monkey::pickADate() {
    const auto [year, month, firstDay, season] = oneOf(dates);
    session->clock.set(session->clock.epochOf({year, month, firstDay, 0}) + below(9 * day));
    session->http.answer("/ad/ios/vantreel/event.php",
                         {200, fillIn(R"({"%s":true})", season), oneIn(2) ? 0 : below(900)});
}

void Monkey::setUpTheServer() {
    constexpr auto notices = R"([{"id":"1", "type":"event", "title":"Fair", "desc":"Come\\nand see"},
                                 {"id":"2", "title":"Works", "image":"https://a.test/a.png", "link":"https://a.test"}])";
    session->http.answer("/ad/ios/vantreel/info.php", {200, notices, below(200)});
    session->http.answer("/morva/post/post_android.php", 200, R"({"DIALOGAD":1})");  // allows the review prompt
}

void Monkey::lookAway() { play(fillIn("background; clock +%d; foreground", below(2 * hour))); }

void Monkey::sleepOverIt() { play(fillIn("background; clock +%d; foreground", day)); }

void Monkey::waitForASeason() {
    play("background");
    pickADate();
    startAgain();
}

// Now and then the taps go on during the splash.
void Monkey::startAgain() {
    thumb_.reset();
    play(oneIn(2) ? "kill" : "restart");
    if (!oneIn(4)) passSplash();
}

// Minutes in one frame, as on a machine that hangs.
void Monkey::doze() {
    constexpr double seconds = 200;
    session->clock.advance(seconds);
    Stage::get().frame(seconds);
    session->afterFrame();
}

// In any order, asked for or not.
void Monkey::hearFromAds() {
    constexpr const char* events[] = {"ready", "ready", "started", "reward", "closed", "failed"};
    const char* kind = oneIn(3) ? "interstitial" : "";
    play(fillIn("ad %s %s", kind, oneOf(events)));
}

void Monkey::answerTheDevice() {
    for (const std::string& method : session->device.takeMethods()) {
        if (oneIn(3)) continue;
        if (method == "showNameDialog") play("answer name %s{tag=");
        if (method == "showGameShare") play(fillIn("answer GameShare %d", below(2)));
        if (method == "showAnyThinkVideo") play("ad started; step; ad reward; ad closed; ad ready");
    }
}

void Monkey::travel() {
    const TownProgress& progress = game().progress;
    const bool toTheIsland = getTutor(TutorialId::pearlIsland) && progress.townLv >= islandTownLevel && oneIn(4);
    const int early = std::min(progress.openAreaCount, 2);  // the second is the full one
    const int area = toTheIsland ? pearlIsland : areaOpenedAs(oneIn(3) ? early : 1 + below(progress.openAreaCount));
    if (!isFirstEnter(area)) play(fillIn("area %d", area));  // a story is left to the area map
}

void Monkey::switchNight() { play(fillIn("night %d", !game().nightMode)); }

void Monkey::meetTrouble() {
    if (!getTutor(TutorialId::badGimmick) || game().nowArea == pearlIsland) return;
    getGimmickNum() < 0 ? void(randGimmick()) : cancelGimmick();
}

// Meets the rank's targets, or all but the missions.
void Monkey::prosper() {
    if (!getTutor(TutorialId::levelUp)) return;
    TownProgress& progress = game().progress;
    progress.targetFlags[TownTarget::shops] = true;
    progress.targetFlags[TownTarget::missions] = getTutor(TutorialId::rankMissions);
    game().addMoney(progress.targetMoney, true, false);
}
