/*
 * Builds what the scripts share: notes, fingers that point at a copy of a button, and the two
 * pages that lead through the footer's fan. The pages keep `hud` by reference and look up the fan
 * only when their `extra` runs, so the layer must outlive the script.
 */
#include "ui/tutorials/Pages.h"

#include "foundation/LocaleManager.h"
#include "kit/Motions.h"
#include "services/Game.h"
#include "ui/UILayer.h"
#include "ui/footer/Footer.h"

using namespace engine;

namespace {

void pointDownAt(Node& overlay, const Node& copy) {
    addFinger(overlay, Finger::down, copy.position + Vec2{0, copy.bounds().h + 35}, downAndBack);
}

}  // namespace

NotePanel addNote(Node& overlay, std::string_view key, int title, int body) {
    return addNotePanel(overlay, Game::SCREEN_CENTER, LocalizedString(key, {title}), LocalizedString(key, {body}));
}

void pointAt(Node& overlay, const Button& button, Finger finger) {
    const Sprite* copy = addCopy(overlay, button);
    // Right of the centre for a left finger, left of it for the others.
    addFinger(overlay, finger, copy->position + Vec2{finger == Finger::left ? 35 : -35, -45}, downAndBack);
}

TutorialPage openTheFan(UILayer& hud) {
    const auto point = [&hud](Node& overlay) {
        pointDownAt(overlay, *addCopy(overlay, *hud.footer->fan()->menuToggle));
    };
    return {.dim = true, .extra = point, .until = {Cue::fanToggled}};
}

// The fan may still be on its way out.
TutorialPage pressInFan(UILayer& hud, FooterButton button, Cue pressed) {
    const auto point = [&hud, button](Node& overlay) {
        const Fan& fan = *hud.footer->fan();
        // Placed where the button comes to rest, not where it is while the fan still moves.
        Sprite* copy = overlay.add(make<Sprite>(fan.button(button)->picture()), fan.toWorld(fan.placeOf(button)));
        copy->setScale(Fan::buttonScale);
        if (!fan.isOpen()) showAfter(*copy, 0.2);
        pointDownAt(overlay, *copy);
    };
    return {.dim = true, .extra = point, .until = {pressed}};
}

// A missing fan counts as closed.
bool isFanOpen(const UILayer& hud) { return hud.footer->fan() && hud.footer->fan()->isOpen(); }
