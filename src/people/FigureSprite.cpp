#include "people/FigureSprite.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/Shade.h"
#include "engine/sprite/Pictures.h"
#include "kit/Tutorial.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr float restingFinger = 10;

// The shop's mascot has the same letters in its name, for "effect".
bool isLit(const Frame& frame) {
    return frame.name.find("_ef") != std::string::npos && !frame.name.starts_with("shop_");
}

}  // namespace

FigureSprite::FigureSprite(std::string_view frame)
    : Sprite(Pictures::get().frame(frame)), darkened(GameManager::get().nightMode) {}

void FigureSprite::draw(DrawList& list, const Transform& world) const {
    Sprite::draw(list, world);
    if (!darkened || !picture() || isLit(*picture())) return;
    const int shade = inLamplight ? nightTint.opacity / 2 : nightTint.opacity;
    list.picture(*picture(), world, {nightTint.color, uint8_t(shade * opacity / 255)});
}

// In a tutorial nobody stands between the player and the tile that is pointed at.
bool FigureSprite::touchable() const { return onTap && opacity > 0 && Tutorial::get().mayAct(Control::mapFigure); }

Take FigureSprite::touchBegan(const Touch& touch) {
    return touchable() && covers(touch.position) ? Take::swallow : Take::no;
}

// A figure that has walked out from under a resting finger was meant all the same.
void FigureSprite::touchEnded(const Touch& touch) {
    if (onTap && (covers(touch.position) || (touch.position - touch.start).length() < restingFinger)) onTap();
}
