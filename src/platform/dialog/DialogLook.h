#pragma once

#include "engine/text/Label.h"
#include "platform/CommonFunction.h"

// What the parts of the device's dialogs have in common.
namespace dialogLook {

inline constexpr engine::Color line = engine::hex("5a3826"), ink = engine::hex("6e472c");

// The game's own letters; a label falls back to the system's for those it lacks.
inline std::string_view font() { return CommonFunction::get().gameFont; }

// White on a coloured plate.
inline engine::Ref<engine::Label> caption(std::string_view text, float size, engine::Size box, engine::Color outline) {
    auto label = engine::Label::make(text, font(), size);
    label->fitInto(box);
    label->setOutline({{outline}, 2.5f});
    return label;
}

}  // namespace dialogLook
