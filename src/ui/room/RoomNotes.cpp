/*
 * Builds two small dialogs of a titled panel, a picture and a text: one describes the gift with
 * the given number, the other introduces the night mode, with title and body taken from parts 0
 * and 1 of one text.
 */
#include "ui/room/RoomNotes.h"

#include "foundation/LocaleManager.h"
#include "kit/Celebration.h"
#include "ui/room/Gifts.h"

using namespace engine;

namespace {

constexpr float row = 120;  // the middle of the panel below its title

}  // namespace

void GiftNote::init(int gift) {
    addClosingBackdrop(0);
    Sprite* panel = addPanel(LocalizedString("PERESENT_NAME", {gift}));
    addCloseButton(*panel, [this] { close(); });
    addMapPicture(*panel, Sprite::frame(giftFrame(gift, 'r')), {.at = {95, row}, .scale = 0.3f, .most = {140, 180}});
    // The box reaches from 45 to 195, so its middle is level with the picture at 120.
    addTextBlock(*panel, LocalizedString("PERESENT_DEC", {gift}), 22, {180, row - 75, 320, 150});
}

void NightNote::init() {
    addBackdrop(0);
    Sprite* panel = addPanel(LocalizedString("NIGHT_TUTOR_TEXT", {0}));
    addCloseButton(*panel, [this] { close(); });
    panel->add(Sprite::frame("img_clock.png"), {75, row});
    addTextBlock(*panel, LocalizedString("NIGHT_TUTOR_TEXT", {1}), 22, {140, row - 90, 360, 180});
}
