/*
 * Builds a toggle button and a row of menu buttons that slide out of it to the right and fold back
 * into it. init creates them all at the toggle's place, and menuAnimation flips open_ and sends
 * each one to placeOf or home again. The entries table, buttons_ and placeOf share one index, and
 * the badges are placed anew after each flip.
 */
#include "ui/footer/Fan.h"

#include "engine/action/Actions.h"
#include "engine/sprite/Sprite.h"
#include "kit/Dialogs.h"
#include "kit/SingleClickButton.h"
#include "town/GameLanguage.h"

using namespace engine;

namespace {

constexpr double slideSeconds = 0.2;

struct Entry {
    FooterButton button;
    const char* picture;
};
// The order here is the order on screen, counted from the toggle, and also that of buttons_.
constexpr Entry entries[] = {
    {FooterButton::levelUp, "btn_menu_shop_lvup.png"},
    {FooterButton::areas, "btn_menu_area.png"},
    {FooterButton::room, "btn_menu_myroom.png"},
    {FooterButton::share, "btn_menu_share.png"},
    {FooterButton::materialShop, "btn_townmaterial_shop.png"},
    {FooterButton::settings, "btn_menu_setting.png"},
};

// An unlisted button gives the size of the table, which Fan::button turns into null.
int indexOf(FooterButton button) { return int(std::ranges::find(entries, button, &Entry::button) - entries); }

void fold(Node& button, Vec2 home) {
    button.position = home;
    button.setScale(0);
    button.opacity = 0;
}

}  // namespace

bool Fan::init(Vec2 corner, const std::function<void(FooterButton)>& onButton) {
    // The inner lambda copies onButton, because the reference ends with init while the buttons
    // live on.
    const auto pressing = [&](FooterButton which) { return [onButton, which] { onButton(which); }; };
    const Ref<SmartButton> toggle = make<SingleClickButton>("btn_menu_open.png", pressing(FooterButton::toggle));
    toggle->setScale(buttonScale);
    // Buttons are placed by their middle, so half the scaled toggle is added: one 100 wide has its
    // middle 10 + 40 = 50 from the corner.
    home_ = corner + Vec2{gap, gap} + toggle->middle() * buttonScale;

    for (const auto& [which, picture] : entries) {
        buttons_.push_back(add(makeButton(inLanguage(picture), pressing(which))));
        fold(*buttons_.back(), home_);
    }
    menuToggle = add(toggle, home_);
    menuToggle->leavesScreen = true;

    SmartButton& share = *button(FooterButton::share);
    if (getLanguageFile() == "sh/") share.setPictures("missing_plist/btn_weibo.png", "", "", PictureSource::file);
    event3rdTag = share.add(Sprite::frame(inLanguage("tag_event_3rd.png")), {share.middle().x, share.size().h - 10});
    event3rdTag->visible = false;

    roomBadge = add(Sprite::frame("attention.png"));
    materialBadge = add(Sprite::frame("attention.png"));
    placeBadge(*roomBadge, FooterButton::room);
    placeBadge(*materialBadge, FooterButton::materialShop);
    return true;
}

SmartButton* Fan::button(FooterButton which) const {
    const int index = indexOf(which);
    return index < std::ssize(buttons_) ? buttons_[index] : nullptr;
}

Vec2 Fan::placeOf(FooterButton button) const {
    // A toggle 100 wide gives steps of 80 + 10 = 90, so the first entry lies 90 from home and the
    // second 180.
    return home_ + Vec2{(menuToggle->size().w * buttonScale + gap) * float(indexOf(button) + 1), 0};
}

void Fan::menuAnimation() {
    open_ = !open_;
    menuToggle->setPictures(open_ ? "btn_menu_close.png" : "btn_menu_open.png");
    menuToggle->stopAll();
    // Both moves have fixed targets, so a quick second press still ends exactly at home.
    menuToggle->run(sequence(moveTo(0.1, home_ + Vec2{open_ ? 10 : -10, 0}), moveTo(0.1, home_)));

    for (const Entry& entry : entries) {
        Node& node = *button(entry.button);
        node.stopAll();
        // Opening always starts from the folded state, even when it interrupts a closing; closing
        // starts from wherever the button is.
        if (open_) fold(node, home_);
        node.run(together(scaleTo(slideSeconds, open_ ? buttonScale : 0), fadeTo(slideSeconds, open_ ? 255 : 0),
                          moveTo(slideSeconds, open_ ? placeOf(entry.button) : home_)));
    }
    placeBadge(*roomBadge, FooterButton::room);
    placeBadge(*materialBadge, FooterButton::materialShop);
}

// While its own button is folded away, the toggle wears it.
void Fan::placeBadge(Node& badge, FooterButton owner) {
    badge.stopAll();
    badge.position = (open_ ? placeOf(owner) : home_) + menuToggle->middle() - Vec2{20, 20};
    bob(badge, {0, -5}, 0.3);
}
