#pragma once

#include <optional>
#include <string>
#include <vector>

#include "people/Figure.h"
#include "people/FigureSprite.h"
#include "town/FigureNames.h"
#include "town/tables/SpecialActionTables.h"

struct Appearance;

// What a figure is to do at an item, and where.
struct ActionSpot {
    int action = -1;
    engine::Vec2 position;
    int side = 0;  // where the item lies, as on a keypad: 8 the next row, 4 the next column, 5 underfoot
    int z = 0;
    bool turned = false;
    int seat = -1;  // the build of the seat
    int tile = -1;  // the item's
};

// A step through a gate, an arch or a tunnel.
struct DoorWalk {
    engine::Vec2 target;
    int tile, direction, z;
    std::optional<engine::Vec2> middle;
    int passZ = 0;              // inside the door; 0 for none
    bool passReversed = false;  // the door's far side is drawn first
    double passShare = 0.15;    // of the time
    bool keepWalking = false;   // another piece follows
    bool leaving = false;       // it starts inside a piece
};

// One figure on the map: a townsperson, an animal, a hindrance, or somebody who belongs to an item. It changes its kind
// while it lives, and knows no map: the crowd sees that it is `ready` and gives it the next step.
// The node stays at its parent's origin, and the body moves. Each group of operations names the file that holds it.
class People : public engine::Node, public Figure {
public:
    enum class Activity { standing, lookingAround, walking, indoors, acting };

    // A straight piece of a way.
    struct Stride {
        double seconds;
        engine::Vec2 to;
    };

    People(int area, bool isHindrance);

    const int area;
    const bool isHindrance;  // its kind is that of the area's gimmick
    const engine::Ref<FigureSprite> body, balloon;

    bool variant = false;  // the kind's other look: a costume, or something that it carries
    bool hasTicket = false, inRain = false;
    bool inWater = false;  // keeps to rivers
    bool swimmer = false;  // keeps to the sea
    int mood = 3;          // 0 to 3, the happiest

    int tile = -1;  // where it stands or is going; -1 while it has no place
    int direction = Direction::previousRow;
    engine::Vec2 homePos;  // its point on that tile
    int targetZ = 0;
    Activity activity = Activity::standing;
    bool ready = false;    // waits for its next step
    bool removed = false;  // a tapped hindrance, waiting to be taken off the map
    bool entersShop = false, leavesShop = false, inDoorPassage = false;
    bool onMaterial = false;  // on a raised walkway

    bool onBuilding = false;  // belongs to an item: no mood, never drawn anew
    int buildingTile = -1;
    People* leader = nullptr;      // of a duckling; the crowd takes both away together
    std::string_view loopedSound;  // ends with the figure

    bool actionPending = false;  // played at the next stand, or as the next walk
    int actionType = -1;
    int playedAction = -1;  // the one that can be seen now
    int buildStep = -1;     // what comes next at an item: 0 the way there, 1 the pose, 2 the way back
    int actionFacing = -1;  // the item's side, and once there the direction of the way back
    int actionZ = 0, seatIndex = -1, actionTile = -1;
    bool actionTurned = false, holdsActionTile = false;
    engine::Vec2 actionTargetPos;

    // People.cpp
    void resetStatus();
    void takeRole(Figure who);         // stands still as that kind, without a balloon, and does nothing by itself
    void leave();                      // the map, giving up its seat and its sound
    void hum(std::string_view sound);  // until it leaves
    void stopEverything();
    void later(double seconds, std::function<void()> deed);  // unless the node's actions are stopped before
    void displace();  // the body is about to leave its place for a while: the next still frame puts it back
    void resetEmoPos();
    engine::Vec2 balloonPlace(engine::Vec2 bodyAt) const;
    void setEmotion(int emotion);
    void setNight();
    void checkRain(bool raining);
    void addToBook() const;
    SpecialAction action() const { return {isAnimal, kind, actionType}; }
    bool isRooted() const { return is(figures::balloonChasingBoy) && actionType == 2; }  // busy until it is drawn anew

    // Skins.cpp
    void show(std::string_view frame);
    void play(const engine::Action& animation);  // in place of the last one; the body's moves go on
    void setSkin(int dir);
    void setAnimation(int dir);
    void setRestAnimation(int dir);
    void setSwimAni(int dir);
    void setBuildingAni(int dir);
    FigureSprite& addExtra(std::string_view frame, int z = 0);  // to the body, until the next still frame

    // Walking.cpp
    void resetPos(engine::Vec2 pos, int tile);
    void moveTo(engine::Vec2 target, int tile, int dir, int z, bool keep);  // tile -1: there is nowhere to go
    void moveThroughDoor(const DoorWalk& walk);
    void moveThroughDoor2(const DoorWalk& walk);  // a door of one tile
    void moveThroughBridge(const std::array<engine::Vec2, 5>& points, int tile, int dir, int z, int passZ);
    void moveThroughKappaBridge(int tile, int dir, int z, int passZ, engine::Vec2 first, engine::Vec2 second,
                                engine::Vec2 target, engine::Vec2 landing);

    // Standing.cpp
    void stand(bool lookAround);
    void standFaceTo(int dir);

    // Kinds.cpp. `plain`: neither a swimmer nor dressed for Christmas nor busy for good.
    void randPeople(bool plain);
    void randPeopleNum();  // only the kind
    void randChild();
    void randAnimal();
    void randCat();
    void randGhost();
    void randGhostFire();
    void randAny();
    void setCircusPeople(int which);  // 0 leads, 1 follows
    void setDuckBaby(int grown);

    // Tapping.cpp
    void peopleBtnCallback();

    // actions/SpecialActions.cpp
    void setSpAction(const ActionSpot& spot);  // for the next stand
    void spAction();

    // actions/AtItems.cpp
    void spActionWithBuild();
    void setSnowmoun(engine::Vec2 pos, bool fromLeft, int z);

    // actions/Bystanders.cpp
    void setStandPeople(engine::Vec2 pos, bool darkened, int facing);  // 0 up right, 1 up left, -1 to the viewer
    void setBoatPeople(engine::Vec2 pos, bool mirrored);
    void setSitPeople(engine::Vec2 pos, bool facing, bool secondPool);
    void setDancePeople(engine::Vec2 pos);

    // actions/HideAndSeek.cpp
    void firstAnimation();
    void tapAnimation();

private:
    void freeSeat();
    void stopBody();

    Appearance appearance() const;
    void pulse();
    void hover();
    std::vector<std::string> takeWalkAction(int dir);

    double drawPace() const;
    void setOut(int tile, int dir, int z);
    void follow(const std::vector<Stride>& way);
    void changeZ(double seconds, int z);
    void arrive(double seconds, double leastPause = 0);
    void passShopDoor(double secondsOfWay);  // ShopVisits.cpp
    void finishDoorWalk(double seconds);
    void crossBridge(const std::vector<Stride>& way, double onAt, double offAt, int passZ);

    int chooseAction();
    void startAction();

    void become(Figure who);
    void randAreaObake();

    std::optional<engine::Vec2> restingPlace_;
    bool hopping_ = false;
};
