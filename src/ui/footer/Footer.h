#pragma once

#include <functional>

#include "ui/footer/CornerButtons.h"
#include "ui/footer/Fan.h"

// The buttons along the bottom of the screen. At the left stands one of three rows: the town's, the island's or the
// room's. What else is put into the footer, such as a tutorial's page, lies above them and outlasts their change.
class Footer : public engine::Node {
public:
    bool init(std::function<void(FooterButton)> onButton);

    void process();  // follows the area and the season, and keeps the badges true
    void rebuild();  // the row of the area on show, in the language in force, with its fan closed
    void showBackButton(std::function<void()> onBack);  // in place of the row, until the next `rebuild`
    void refreshMaterialBadge();                        // after a visit to the material shop
    void hop(FooterButton pressed);

    static float top();                    // of the tallest row, with its badge
    Fan* fan() const { return row_.fan; }  // null on the island and in the room

    NoticeButton* infoButton = nullptr;
    PresentButton* presentButton = nullptr;

private:
    enum class Place { town, island, room };

    // Null where the row has no such thing.
    struct Row {
        Place place = Place::town;
        Fan* fan = nullptr;
        engine::Node *missionBadge = nullptr, *combineBadge = nullptr;
    };

    void beginRow(Place place);
    void addTownRow();
    void addIslandRow();
    SmartButton* addButton(std::string_view picture, FooterButton which);
    void updateBadges();

    std::function<void(FooterButton)> onButton_;
    engine::Node* rowNode_ = nullptr;
    Row row_;
};
