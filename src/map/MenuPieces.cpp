#include "map/MenuPieces.h"

#include "engine/action/Actions.h"
#include "engine/sprite/Sprite.h"
#include "services/Game.h"
#include "ui/Dialogs.h"

using namespace engine;

Ref<SmartButton> makeLitButton(std::string_view stem, std::function<void()> onClick) {
    Ref<SmartButton> button = makeButton("", std::move(onClick));
    showOnOff(*button, stem, true);
    return button;
}

void dim(SmartButton& button) {
    Sprite* shade = button.add(make<Sprite>(button.picture()), button.middle());
    shade->color = black;
    shade->opacity = 102;
}

float rowHeightAbove(float foot, float buttonHeight) {
    return std::min(foot, Game::SCREEN_SIZE.h - buttonHeight) + buttonHeight / 2;
}

void popOut(Node& piece, Vec2 from, Vec2 to, double delay, float scale) {
    piece.position = from;
    piece.setScale(0);
    piece.run(sequence(wait(delay), together(scaleTo(popSeconds, scale), moveTo(popSeconds, to))));
}

void popIn(Node& piece, Vec2 to) {
    piece.stopAll();
    piece.run(together(scaleTo(popSeconds, 0), fadeOut(popSeconds), moveTo(popSeconds, to)));
}
