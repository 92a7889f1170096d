#pragma once

#include <random>
#include <set>

#include "app/monkey/TownWatch.h"
#include "engine/node/Node.h"
#include "support/Pupil.h"

class AreaMap;

// Plays at random from the seed that is its parameter, while a TownWatch checks every frame.
// Each group names the file that holds it.
class Monkey : public Pupil, public testing::WithParamInterface<int> {
public:
    static constexpr int kindsOfStart = 5;

protected:
    void start();  // Starts.cpp

    // Monkey.cpp
    void moveAtRandom();
    std::string whatWasMet() const;  // the classes of the screens, and the pages of the tutorials

    // WayHome.cpp
    void goHome();  // with nothing but what the screen offers
    void expectTheMapToAnswer();

private:
    using Vec2 = engine::Vec2;
    using Controls = std::vector<engine::Node*>;
    using Pictures = std::initializer_list<std::string_view>;  // the ends of their names

    // Monkey.cpp
    int below(int n) { return int(chance_() % n); }
    bool oneIn(int n) { return below(n) == 0; }
    auto oneOf(const auto& all) { return *(std::begin(all) + below(int(std::size(all)))); }
    void frames(int count) { session->step(count); }
    void noteWhatShows();

    static bool inTown();  // past the splash and the opening
    static bool isIdle();  // and neither a screen nor a tutorial shows
    static AreaMap& map();
    static bool isBackdrop(const engine::Node& node);
    static Vec2 middleOf(const engine::Node& node) { return node.toWorld(node.middle()); }
    static Controls controlsInReach();  // from the front, down to the first backdrop
    static Controls controlsInReach(Pictures pictures);

    // Starts.cpp
    Options someDevice();
    void settleAtRank(int rank, int tutorialsInTen);
    void startAsBeginner();
    void startHalfway();
    void startWithEverything();
    void startBeforeRecipes();
    void buildShops();

    // Fingers.cpp
    Vec2 anywhere();
    Vec2 somewhereOnTheMap();
    Vec2 someControl();
    void stroke(Vec2 from, Vec2 to, int steps);
    void twoFingers(Vec2 first, Vec2 second, Vec2 spread, int pause);
    void tap(Vec2 at) { stroke(at, at, 0); }
    void tapControl() { tap(someControl()); }
    void tapMap() { tap(somewhereOnTheMap()); }
    void tapTwice();
    void holdControl();
    void drag();
    void carry();
    void pressTwo();
    void pinch();
    void restThumb();
    void spinWheel();

    // Errands.cpp
    void tapABuilding();
    bool pressOneOf(Pictures pictures);
    void goShopping();
    void raiseAShop();
    void buyACuriosity();
    void workOnABuilding();
    void runAnErrand();
    void followTheLesson();

    // World.cpp
    void pickADate();
    void setUpTheServer();
    void lookAway();
    void sleepOverIt();
    void waitForASeason();
    void startAgain();
    void doze();
    void hearFromAds();
    void answerTheDevice();
    void travel();
    void switchNight();
    void meetTrouble();
    void prosper();

    // WayHome.cpp
    void takeAStepHome();
    std::optional<Vec2> wayOut();

    std::mt19937 chance_{uint32_t(GetParam())};
    std::optional<Vec2> thumb_;
    std::map<std::string, int> presses_;  // by picture
    std::set<std::string> met_;
    std::vector<int> tutorialsToCome_;
    TownWatch watch_;
};
