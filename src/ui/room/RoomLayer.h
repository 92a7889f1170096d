#pragma once

#include <optional>

#include "engine/node/Node.h"
#include "foundation/DataManager.h"
#include "ui/room/Ranking.h"

class RoomPicture;

// The player's own room, and the way from it to its windows. It lies below the header, and is empty between visits.
class RoomLayer : public engine::Node, private DataStorageListener {
public:
    static constexpr double fadeSeconds = 0.3;

    RoomLayer() { visible = false; }

    std::optional<engine::Vec2> pigCollected;  // where on the screen; the HUD takes it

    void showRoom();
    void leave();  // it fades, then hides

private:
    void entered() override;
    void left() override;
    void hideRoom();
    void bookBtnCallback();
    void recordsBtnCallback();
    void nightModeTutor();

    void onDataLoaded(bool, const std::string&) override {}
    void onDataSaved(bool success, const std::string& text) override;

    Ranking ranking_;
    RoomPicture* picture_ = nullptr;
    engine::Node* windows_ = nullptr;  // in the HUD, above the header
    bool roomReady_ = false;           // it shows, and does not fade
};
