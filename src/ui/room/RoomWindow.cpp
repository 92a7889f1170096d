/*
 * Shows one tab at a time in a dialog, and builds frame, close button, tabs and content anew for
 * each choice, so nothing carries over between tabs. The ranking is borrowed and must outlive the
 * window.
 */
#include "ui/room/RoomWindow.h"

#include "ui/room/Records.h"
#include "ui/settings/RoomSettings.h"

using namespace engine;

void RoomWindow::init(const Ranking& ranking, std::function<void()> onLanguage) {
    ranking_ = &ranking;
    onLanguage_ = std::move(onLanguage);
    show(Tab::records);
}

void RoomWindow::show(Tab shown) {
    clear();
    addBackdrop(0);
    Sprite* frame = add(Sprite::frame("frame_achievement.png"));
    frame->setScale(0.9f);
    addCloseButton(*frame, [this] { close(); })->position = {frame->size().w - 10, frame->size().h - 10};
    for (Tab tab : {Tab::records, Tab::settings}) addTab(*frame, tab, tab == shown);

    if (shown == Tab::records) return void(frame->add(make<Records>(*ranking_)));
    addRoomSettings(*frame, [this] {
        // Captions and pictures are made for one language, so the tab is rebuilt before the opener
        // is told to update its own.
        show(Tab::settings);
        onLanguage_();
    });
}

void RoomWindow::addTab(Node& frame, Tab tab, bool chosen) {
    SmartButton* button = frame.add(makeButton("", withButtonSound([this, tab] { show(tab); })));
    showOnOff(*button, "btn_tab", chosen);
    const float width = button->size().w;
    // With buttons 100 wide the centres lie at 100 and 210; the chosen tab sits 5 lower than the
    // other.
    button->position = {50 + width / 2 + (width + 10) * float(tab), frame.size().h + (chosen ? 4 : 9)};
    button->add(Sprite::frame(inLanguage(tab == Tab::records ? "record.png" : "setting.png")), button->middle());
}
