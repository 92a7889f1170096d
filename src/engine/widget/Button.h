#pragma once

#include <optional>
#include <string_view>

#include "engine/sprite/Frame.h"
#include "engine/widget/Widget.h"

namespace engine {

enum class PictureSource { file, frame };

// Reports a click when the finger that came down on it lifts on it. It has the size of its normal picture, which
// also stands in for a pressed or disabled one that is empty or missing.
class Button : public Widget {
public:
    enum class State { normal, pressed, disabled };

    static Ref<Button> frames(std::string_view normal, std::string_view pressed = "", std::string_view disabled = "");
    static Ref<Button> files(std::string_view normal, std::string_view pressed = "", std::string_view disabled = "");

    std::function<void(Button& sender)> onClick;
    bool isWayOut = false;      // of its window: the back key presses it
    bool leavesScreen = false;  // a way out of all: those of the windows that are open come first

    void setPictures(std::string_view normal, std::string_view pressed = "", std::string_view disabled = "",
                     PictureSource source = PictureSource::frame);
    // An empty name takes the picture away; a missing normal picture leaves the old one.
    void setPicture(State state, std::string_view name, PictureSource source = PictureSource::frame);
    void setPicture(State state, FrameRef picture);
    const FrameRef& picture(State state = State::normal) const;

    State state() const { return state_; }
    bool enabled() const { return state_ != State::disabled; }
    void setEnabled(bool enabled);  // a disabled one shows its third picture and lets touches through

    Size size() const override;
    bool touchable() const override { return takesTouches && enabled(); }
    Description describe() const override;

protected:
    virtual void stateChanged(State before) {}

    void draw(DrawList& list, const Transform& world) const override;
    Take touchBegan(const Touch& touch) override;
    void touchMoved(const Touch& touch) override;
    void touchEnded(const Touch& touch) override;
    void touchCancelled(const Touch& touch) override;

private:
    friend bool pressWayOut(Node& screen);

    void setState(State state);

    FrameRef pictures_[3];
    State state_ = State::normal;
    std::optional<int> finger_;
};

// Clicks the front-most way out that a finger could press; false where there is none.
bool pressWayOut(Node& screen);

}  // namespace engine
