#pragma once

#include "map/crowd/Streets.h"
#include "people/People.h"

// Over the depth of its tile. A hindrance lies over whoever passes there, who would take its taps.
inline constexpr int hindranceLead = 2;

// All the figures of one area: it brings them, places them, gives them their steps and takes them away.
class Crowd {
public:
    using List = std::vector<engine::Ref<People>>;

    Crowd(engine::Node& mapNode, const TileLayout& layout, Buildings& buildings);

    engine::Node& mapNode;
    Buildings& buildings;
    Streets streets;
    List walkers;                    // their places in the list decide their kinds and moods
    List companions;                 // figures of items, and followers
    bool lastHindranceGone = false;  // has been tapped away; whoever ends the gimmick takes this back

    // Crowd.cpp. New walkers are unseen until all are placed anew.
    People& addWalker(int z = 1);
    People& addCompanion(engine::Node& parent, int z);
    void standIn(engine::Node& item);  // a figure takes its place: it is unseen until those of the items go
    void addPeople(int count);
    void removePeople(int count);        // ordinary ones
    void addHindrances(bool withSound);  // of the area's gimmick, if it has one
    int clearGimmick();                  // answers how many there were
    void addCircusPeople(bool add);
    void clear();

    void resetPeople();  // everybody is drawn and placed anew; the buildings have just been made
    void hideAll();      // for build mode
    void setPeopleEmo(bool reroll);
    void setEventPeopleVisible(bool rebuild);
    void changeRain(bool raining);

    // Stepping.cpp
    void process();  // not in build mode

private:
    void setAllPeoplePos();
    void putOnFreeTile(People& walker);
    void hideTheScared();
    void dismiss(const std::function<bool(const People&)>& goes);
    People* partnerOf(int index) const;  // of the circus leader
    bool isRaining() const;

    void moveOn(int index);
    void randPeople(int index);
    void walk(int index, int tile, int direction);
    void outShopPeople(People& walker);

    std::vector<engine::Ref<engine::Node>> absentItems_;
};
