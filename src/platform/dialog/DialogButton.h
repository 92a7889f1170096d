#pragma once

#include <string>

#include "engine/widget/Button.h"

// A button of the device's dialogs: a coloured pill with a caption.
class DialogButton : public engine::Button {
public:
    enum class Role { agree, decline };

    static constexpr engine::Size box{240, 64};

    bool init(const std::string& caption, Role role);

    engine::Size size() const override { return box; }
    Description describe() const override { return {"", caption_}; }

private:
    void stateChanged(State before) override;

    std::string caption_;
    engine::Node *plate_ = nullptr, *label_ = nullptr;
};
