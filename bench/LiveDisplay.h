#pragma once

#include "engine/draw/Display.h"
#include "engine/draw/OffscreenContext.h"
#include "engine/draw/Painter.h"

// Draws every frame as a window does, and waits until GL has finished it.
class LiveDisplay : public engine::Display {
public:
    // Takes the place of the display that is there.
    static LiveDisplay& replace(std::unique_ptr<engine::Display>& display);

    LiveDisplay();

    bool live() const override { return true; }
    void show(const engine::DrawList& list) override;
    engine::Pixels read(const engine::DrawList& list) override;

    // Reports the time of `frame`, which must step the stage once, beside the plain drawing of what it shows.
    void compare(const std::string& name, const std::function<void()>& frame);
    engine::Pages::Statistics pages() { return painter_.pages().statistics(); }

private:
    engine::OffscreenContext context_;
    engine::Painter painter_;
};
