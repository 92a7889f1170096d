/*
 * Supplies the common parts of dialogs: texts, buttons, veils, titles and small motions. The
 * button makers build on makeButton and then add pictures or flags, while the add functions also
 * place the result in a frame or screen and return it for further changes. Motions that open or
 * shut a dialog carry popTag, by which the container code can stop them.
 */
#include "kit/Dialogs.h"

#include "engine/action/Actions.h"
#include "engine/sprite/Sprite.h"
#include "kit/Backdrop.h"
#include "kit/HudArea.h"
#include "kit/SingleClickButton.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"

using namespace engine;

std::string inLanguage(std::string_view name) { return getLanguageFile() + std::string(name); }

std::string localizedName(std::string_view name) {
    // A name such as "%sget.png" loses its first two characters and gets the language's prefix
    // instead; other names pass unchanged.
    return name.starts_with("%s") ? inLanguage(name.substr(2)) : std::string(name);
}

Ref<SmartText> makeText(std::string_view markup, float size) {
    Ref<SmartText> text = SmartText::create(markup, getTextFile(), size);
    // This comes after the text is set, because it colours the letters that exist now, and with
    // spans only those outside them.
    text->setTextColor({getLabelColor()});
    return text;
}

SmartText* addTextBlock(Node& parent, std::string_view markup, float size, const Rect& box) {
    SmartText* text = parent.add(makeText(markup, size), box.middle());
    text->fitInto(box.size(), Align::left);
    return text;
}

Ref<SmartButton> makeButton(std::string_view frame, std::function<void()> onClick) {
    Ref<SmartButton> button = SmartButton::create(frame);
    // Without a handler onClick stays empty; wrapping an empty function would throw at the first
    // click.
    if (onClick) button->onClick = [onClick = std::move(onClick)](Button&) { onClick(); };
    return button;
}

Ref<SmartButton> makeWayOut(std::string_view frame, std::function<void()> onClick) {
    const Ref<SmartButton> button = makeButton(frame, std::move(onClick));
    button->isWayOut = true;
    return button;
}

Ref<SmartButton> makeOnOffButton(std::string_view stem, std::function<void()> onClick) {
    Ref<SmartButton> button = makeButton("", std::move(onClick));
    showOnOff(*button, stem);
    return button;
}

void showOnOff(Button& button, std::string_view stem, bool chosen) {
    const std::string on = std::string(stem) + "_on.png", off = std::string(stem) + "_off.png";
    // For the stem "tab" and chosen set, the button rests on tab_on.png and shows tab_off.png when
    // pressed; otherwise the two change places.
    button.setPictures(chosen ? on : off, chosen ? off : on);
}

Ref<SmartButton> makeTabButton(std::string_view stem, std::function<void()> onClick) {
    const Ref<SmartButton> button = makeOnOffButton(stem, std::move(onClick));
    // Disabling a tab therefore makes it look held down. The pictures must be set before this
    // line, which copies one of them.
    button->setPicture(Button::State::disabled, button->picture(Button::State::pressed));
    return button;
}

Ref<SmartButton> makeTapArea(Size size, std::function<void()> onClick) {
    const Ref<SmartButton> area = make<SingleClickButton>("", std::move(onClick));
    area->setPictures("Ads/none.png", "", "", PictureSource::file);  // one clear point
    // The picture measures one point, so the scale is the size itself.
    area->scale = {size.w, size.h};
    return area;
}

// At -1 the area lies behind the frame's other children, so their buttons come first, and a tap
// between them ends here instead of reaching a closing veil.
void keepTaps(Node& frame) { frame.add(makeTapArea(frame.size(), nullptr), frame.middle(), -1); }

SmartButton* addBackButton(Node& screen, std::function<void()> onClick) {
    SmartButton* button = screen.add(makeWayOut("btn_back.png", std::move(onClick)));
    button->leavesScreen = true;
    // Adding the button's middle turns the numbers into margins from the lower left corner. With a
    // HUD starting at 80 and a button of 120 by 90, its centre comes to 140, 145; the left margin
    // never falls below 50.
    button->position = button->middle() + Vec2{std::max(50.f, hudArea().x), 100};
    return button;
}

Ref<SmartButton> makeBackdrop(uint8_t opacity) { return make<Backdrop>(opacity); }

Ref<SmartButton> makePageBackdrop(std::function<void()> onTap, uint8_t opacity) {
    const Ref<SmartButton> backdrop = make<PageBackdrop>(opacity);
    // Unlike makeButton, this wraps the handler unchecked, so it must not be empty.
    backdrop->onClick = [onTap = std::move(onTap)](Button&) { onTap(); };
    return backdrop;
}

Ref<Node> makeDimming() {
    constexpr uint8_t atNight = 50;  // the town is dark enough
    const Ref<SmartButton> veil = makeBackdrop(GameManager::get().nightMode ? atNight : dimOpacity);
    // This veil only darkens: touches pass to what lies below, unlike with a dialog's backdrop.
    veil->takesTouches = false;
    return veil;
}

SmartText* addTitle(Node& frame, std::string_view title) {
    return frame.add(makeText(title, 23), {frame.size().w / 2, frame.size().h - 23}, 5);
}

SmartButton* addCloseButton(Node& frame, std::function<void()> onClick) {
    keepTaps(frame);
    return frame.add(makeWayOut("btn_close.png", std::move(onClick)), {frame.size().w, frame.size().h - 28});
}

SmartButton* addCornerCloseButton(Node& frame, Vec2 offset, std::function<void()> onClick) {
    SmartButton* button = frame.add(makeWayOut("btn_close.png", std::move(onClick)), 10);
    // Twice the middle is the frame's upper right corner, and the button is drawn in by half its
    // size. In a frame of 600 by 400, a button of 60 by 60 without offset has its centre at 570,
    // 370.
    button->position = frame.middle() * 2 + offset - button->middle();
    return button;
}

SmartButton* addAgreeButton(Node& frame, std::string_view file, std::function<void()> onClick) {
    SmartButton* button = frame.add(makeButton("", std::move(onClick)));
    button->setPictures(inLanguage(file), "", "", PictureSource::file);
    // The height is read after the pictures are set, as the button was made without any. Its lower
    // edge ends up 10 above the frame's.
    button->position = {frame.middle().x, button->middle().y + 10};
    return button;
}

void popOpen(Node& dialog, double seconds) {
    // Set at once, so that the dialog is not seen at full size before the motion starts.
    dialog.setScale(0);
    dialog.run(scaleTo(seconds, 1), popTag);
}

// The given action runs only when the dialog has shrunk to nothing, so it may remove it.
void popShut(Node& dialog, const Action& after) { dialog.run(sequence(scaleTo(popSeconds, 0), after), popTag); }

void bob(Node& node, Vec2 by, double seconds) {
    // Both moves are relative and cancel out, so the node does not drift however long it runs. Its
    // position can be set before, but a full round takes twice the given seconds.
    node.run(forever(sequence(moveBy(seconds, by), moveBy(seconds, -by))));
}

Node* addAttentionMark(Node& parent, Vec2 at, int z, float rise) {
    Node* mark = parent.add(Sprite::frame("attention.png"), at, z);
    bob(*mark, {0, rise}, 0.3);
    return mark;
}

Ref<Node> makeShade(const FrameRef& picture) {
    const Ref<Sprite> shade = make<Sprite>(picture);
    shade->color = black;
    // 102 of 255 makes the black shade 40 percent opaque.
    shade->opacity = 102;
    return shade;
}

void playButtonSound() { AudioManager::get().playSfx("BTN_SEF"); }

std::function<void()> withButtonSound(std::function<void()> handler) {
    // The handler is moved into the closure, so the result can outlive the caller. It must not be
    // empty, since it is called without a check after the sound.
    return [handler = std::move(handler)] {
        playButtonSound();
        handler();
    };
}
