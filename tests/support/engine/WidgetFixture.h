#pragma once

#include "engine/widget/Button.h"
#include "support/engine/EngineFixture.h"

// The layer, and plain pictures to build widgets from.
class WidgetFixture : public EngineFixture {
protected:
    static engine::FrameRef plain(int width, int height, std::string name = "") {
        return engine::Frame::fromPixels({width, height, 0xffffffff}, std::move(name));
    }

    // A button of 100 x 100 whose clicks are written into `heard` under its name.
    template <class T = engine::Button>
    T* addButton(engine::Node& parent, engine::Vec2 at, const std::string& name) {
        T* button = parent.add(engine::make<T>(), at);
        button->setPicture(T::State::normal, plain(100, 100, name));
        button->onClick = [this, name](engine::Button&) { heard += name; };
        return button;
    }

    void wheel(engine::Vec2 at, float notches) { send({engine::Event::Kind::wheel, 0, at, notches}); }

    std::string heard;
};
