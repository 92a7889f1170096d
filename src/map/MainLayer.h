#pragma once

#include <memory>
#include <vector>

#include "engine/node/Node.h"

class MenuLayer;
struct ConsumedBuild;

enum class MenuMode { none, buildMenu, moveMenu, placing };

// The map of the area on show, and all that the player does on it. The HUD makes it, ticks it and calls it.
class MainLayer : public engine::Node {
public:
    bool hudShown = true;     // kept by the HUD: incomes rise over the shops only while it shows
    bool zoomedOut = true;    // the map stands at its smallest zoom
    int pinchTutorState = 0;  // 1: the HUD waits for a zoom; 2: the player has zoomed
    MenuMode menuMode = MenuMode::none;

    bool init();
    void setHeaderLayer(engine::Node& header);  // the map's buttons become its sibling
    void process(float dt);                     // also collects the income of this area

    void changeArea();  // shows the area that the rules have switched to
    void checkNight();
    void transparentMode(bool on);
    void playLvUpEffect(int shop);
    float showCombineEffect(const std::vector<ConsumedBuild>& consumed);  // answers how long it takes

    bool isHome() const;  // no menu, no catalogue, nothing in hand
    void cancelAllMenu();
    void closeBuildMenuIfItIsOpened();  // the move menu
};
