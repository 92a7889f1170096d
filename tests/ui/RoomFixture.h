#pragma once

#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "kit/Dialogs.h"
#include "ui/HudFixture.h"
#include "ui/footer/Footer.h"

// A settled town, with the way to the room and a way to hear what the device is told.
class RoomFixture : public HudFixture {
protected:
    // Waits for what opens or closes.
    void tap(const std::string& picture) { play("tap " + picture + "; wait 0.35"); }

    void openFromFan(const std::string& button) {
        play("step");  // a new language brings a new footer
        if (!hud().footer->fan()->isOpen()) tap("btn_menu_open.png");
        tap(inLanguage(button));
    }
    void enterRoom() { openFromFan("btn_menu_myroom.png"); }
    void leaveRoom() { tap("btn_back.png"); }

    static int mission(int id) { return game().missions.regular[id]; }

    // The texts of the last call of that method since the calls were last taken; none without one.
    std::vector<std::string> lastCall(std::string_view method) {
        std::vector<std::string> texts;
        for (const DeviceCall& call : session->device.takeCalls()) {
            if (call.method != method) continue;
            texts.clear();
            for (size_t i = 0; i < call.arguments.size(); ++i) texts.push_back(call.text(i));
        }
        return texts;
    }

    static bool liesIn(const engine::Rect& inner, const engine::Rect& outer) {
        return inner.w > 0 && outer.contains(inner.origin()) && outer.contains({inner.right(), inner.top()});
    }
    static engine::Rect paintedOnScreen(const engine::Node& node, const engine::FrameRef& picture) {
        return node.worldTransform().bounds(picture->drawn);
    }
};
