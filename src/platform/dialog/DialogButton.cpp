/*
 * Draws a pill out of three plate layers, with a caption on top, and changes tint, opacity and
 * caption height with the button's state. The role picks the colours and whether the button counts
 * as the way out, which the owner may change afterwards.
 */
#include "platform/dialog/DialogButton.h"

#include "engine/text/Label.h"
#include "platform/dialog/DialogLook.h"
#include "platform/dialog/Plate.h"

using namespace engine;

namespace {

struct Shades {
    Color light, main, dark;
};

constexpr Shades green{hex("a4e39c"), hex("5cbd66"), hex("3b8648")};
constexpr Shades pink{hex("ffb9cd"), hex("f07c9f"), hex("b04f70")};
constexpr float depth = 6;
constexpr uint8_t disabledOpacity = 110;

}  // namespace

bool DialogButton::init(const std::string& caption, Role role) {
    caption_ = caption;
    isWayOut = role == Role::decline;
    const Shades& shades = role == Role::agree ? green : pink;
    // A corner radius of half the height, 32 of 64, makes the ends round.
    plate_ = addPart(makePlate(box, box.h / 2,
                               {{0, dialogLook::line, dialogLook::line},
                                {3, shades.dark, shades.dark},
                                {3, shades.light, shades.main, depth}}));
    plate_->position = middle();

    const auto label = dialogLook::caption(caption, 25, {box.w - 40, box.h - 16}, shades.dark);
    label_ = addPart(label);
    // Gives the button its first look, and the caption its place, before any change of state.
    stateChanged(state());
    return true;
}

void DialogButton::stateChanged(State) {
    const bool pressed = state() == State::pressed;
    plate_->color = pressed ? hex("d8d8d8") : white;
    plate_->opacity = enabled() ? 255 : disabledOpacity;
    label_->opacity = plate_->opacity;
    // The upper layer ends 6 above the rim, so its middle lies 3 higher than the button's.
    // Pressing drops the caption by these 3.
    label_->position = middle() + Vec2{0, pressed ? 0 : depth / 2};
}
