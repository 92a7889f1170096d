#pragma once

#include "foundation/widgets/SmartButton.h"

// The veil behind a dialog, which takes every touch from what lies below. While its dialog grows or shrinks it still
// covers the whole screen, and darkens or clears instead.
class Backdrop : public SmartButton {
public:
    bool init(uint8_t fullOpacity);
    bool hits(engine::Vec2) const override { return true; }  // from the first frame, in which its dialog has no size

private:
    void draw(engine::DrawList& list, const engine::Transform& world) const override;
};

// Behind a page that any tap turns. The player goes from one to the next as quickly as he taps, but what a button has
// opened stays for him to read.
class PageBackdrop : public Backdrop {
public:
    bool takesSecondClickOn(const engine::Node& first) const override {
        return dynamic_cast<const PageBackdrop*>(&first);
    }
};
