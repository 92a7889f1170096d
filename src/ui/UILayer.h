#pragma once

#include "services/Listeners.h"
#include "ui/DialogContainers.h"

class Header;
class MainLayer;
enum class HeaderButton;

// The town on the screen with everything round it: the one face of the map, the header and the dialogs.
// Each group of operations below names the file that holds it.
class UILayer : public engine::Node, private DialogListener {
public:
    MainLayer* mainLayer = nullptr;
    Header* header = nullptr;
    DialogContainers dialogs;
    int tutorialPage = 0;

    // UILayer.cpp
    bool init();
    bool isHome() const;  // the plain town shows, with nothing over it
    void closeBtnCallback(DialogTag tag);
    void addMoneyAnimation(engine::Vec2 from);
    void addGoldAnimation(engine::Vec2 from, int count);

    // FrameTick.cpp
    void process(float dt);

    // AreaChange.cpp
    void changeArea(int area);
    void switchNight();

private:
    // UILayer.cpp
    void entered() override;
    void left() override;

    // header/HeaderButtons.cpp
    void headerBtnCallback(HeaderButton button);
    void onClickYes(const char* text) override;  // the town's new name

    // FrameTick.cpp
    void checkReturnToGame();
    void checkNewDay();
    void levelUpPendingShop();
    void updateHeader(float dt);
    void updateDisplayButton();
};
