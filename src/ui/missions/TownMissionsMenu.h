#pragma once

#include "kit/Dialog.h"
#include "ui/missions/MissionFrames.h"
#include "ui/missions/MissionPieces.h"

class PagedList;

// The daily missions, the townspeople's wishes and the shop owners' orders, on three tabs.
class TownMissionsMenu : public Dialog {
public:
    struct Exits {
        std::function<void()> filled;  // a tab
        std::function<void()> told;    // a notice has come by itself
        std::function<void(int id)> tutorial;
    };

    void init(MissionsMemory& memory, Exits exits);  // empty until showTab
    void showTab(int tab);                           // a TownMenuTab; on the first page with something new

private:
    struct ListKind {
        std::string picture;
        void (*fill)(engine::Node& frame, const ListedMission& mission, std::function<void()> onButton);
        void (TownMissionsMenu::*onButton)(const ListedMission& mission);
        void (*markSeen)(const ListedMission& mission);
    };

    // TownMissionsMenu.cpp
    void addTabs();
    void addTopRow(MissionFilter& filter, int completed);
    void fillDailyTab();
    void fillTownTab();
    void createTownPageView(const std::vector<ListedMission>& missions, const ListKind& kind);
    void chooseTab(int tab);
    void stayOn(int page);
    void dailyMissionBtnCallback(const ListedMission& mission);
    void townMissionBtnCallback(const ListedMission& mission);

    // OrdersTab.cpp
    void fillOrdersTab();
    void addSubTabs();
    void addTakenOrders();
    void createTownScrollview();
    void createShopMissionSelect(int shop);
    bool beginOrderButton();  // false while it may not act
    void shopMissionBtnCallback(int order);
    void offShopMissionBtnCallback(const ListedMission& order);
    void takeOn(int order);

    MissionsMemory* memory_ = nullptr;
    Exits exits_;
    engine::Node *content_ = nullptr, *frame_ = nullptr;
    PagedList* list_ = nullptr;  // of the tab on show, if that has pages
};
