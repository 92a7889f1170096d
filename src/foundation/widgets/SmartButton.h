#pragma once

#include "engine/picture/Mesh.h"
#include "engine/widget/Button.h"

// The game's button: it can grow while pressed, be held for a long press, and be hit by its shape alone.
class SmartButton : public engine::Button {
public:
    using Listener = std::function<void(SmartButton& sender)>;

    static engine::Ref<SmartButton> create();
    static engine::Ref<SmartButton> create(std::string_view normal, std::string_view selected = "",
                                           std::string_view disabled = "",
                                           engine::PictureSource source = engine::PictureSource::frame);

    void setSmartScale(bool on) { smartScale = on; }

    // A long press runs beside the click, which still comes on release. An empty listener clears the slot.
    void setLongPressTriggerTime(float seconds) { longPressTriggerTime = seconds; }  // from the next press on
    void addLongPressEventListener(Listener everyFrame) { longPressListener = std::move(everyFrame); }
    void addLongPressEventOnceListener(Listener atItsStart) { longPressOnceListener = std::move(atItsStart); }

    void setIgnoreTransparent(bool on);  // takes the mesh of the present normal picture
    bool isIgnoreTransparent() const { return ignoreTransparent; }
    bool hits(engine::Vec2 world) const override;

protected:
    void stateChanged(State before) override;

private:
    void longPressTimer(float dt);
    void longPress();

    bool smartScale = false;
    std::optional<engine::Vec2> savedScale;  // while it is enlarged
    float longPressTriggerTime = 1, longPressCountdown = 1;
    Listener longPressListener, longPressOnceListener;
    bool ignoreTransparent = false;
    engine::Mesh hitPolygon;
    engine::Timer step_;
};
