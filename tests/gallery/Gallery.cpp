/*
 * Builds the gallery scene: a background over the whole view, a board of fixed size in its middle,
 * and one titled card for each entry of a table. Each entry names its grid cell and the function
 * that fills it, so a new card needs only a row there and that function. The helpers for text,
 * captions and wells are shared with the card files.
 */
#include "gallery/Gallery.h"

#include "engine/scene/Stage.h"
#include "engine/sprite/Shapes.h"
#include "engine/sprite/Sprite.h"
#include "engine/text/Fonts.h"
#include "gallery/Cards.h"

using namespace engine;

namespace gallery {

Label* addText(Node& parent, std::string_view text, Vec2 at, float size, Color color) {
    Label* label = parent.add(Label::make(text, systemFont, size), at);
    label->ink = {color};
    return label;
}

void addCaption(Node& parent, std::string_view text, Vec2 at) { addText(parent, text, at, 11, faint); }

void addWell(Node& parent, const Rect& rect) { parent.add(Shapes::rectangle(rect, well)); }

}  // namespace gallery

using namespace gallery;

namespace {

constexpr Size designSize{1136, 640};
constexpr float rowPitch = 196;

constexpr struct {
    int row, column;
    const char* title;
    void (*fill)(Node& card);
    // The wide picture is 550 across, one card of 270 plus one pitch of 280, so an entry using it
    // must leave the next column free.
    const char* picture = "card.png";
} cards[] = {
    {0, 0, "Sprites", showSprites},
    {0, 1, "Clipping, bars, digits", showClipping},
    {0, 2, "Actions", showActions},
    {0, 3, "Easing", showEasing},
    {1, 0, "Text: wrapped, coloured, shrunk to fit", showLanguages, "wide_card.png"},
    {1, 2, "Lettering", showLettering},
    {1, 3, "Buttons, slider, text field", showControls},
    {2, 0, "Scroll view", showScrollView},
    {2, 1, "Table view", showTableView},
    {2, 2, "Page view", showPageView},
    {2, 3, "Map view", showMapView},
};

void addTitle(Node& parent, std::string_view text, Vec2 at, float size, Color color) {
    Label* title = addText(parent, text, at, size, color);
    title->anchor.x = 0;
    title->setBold(true);
}

}  // namespace

Ref<Scene> makeGallery() {
    // Has to come first, since the cards below look up their pictures by frame name.
    preparePictures();
    const Ref<Scene> scene = make<Scene>();
    const Size screen = Stage::get().view.size;
    scene->add(Shapes::rectangle({{}, screen}, navy));
    Node* board = scene->add(make<Node>(), screen.middle() - designSize.middle());

    addTitle(*board, "The 2D layer", {23, 617}, 22, white);
    addText(*board, "Everything here is alive: tap, drag, pinch, turn the wheel, type.", {1113, 615}, 13, hex("a9c1d9"))
        ->anchor.x = 1;
    for (const auto& [row, column, title, fill, picture] : cards) {
        // The y axis points up, so row 0 gets the largest y: 10 + 196 * 2 = 402. Column 3 starts
        // at 853 and ends at 1123, which leaves the same 13 at the right as at the left.
        const Vec2 corner{13 + columnPitch * column, 10 + rowPitch * (2 - row)};
        board->add(Sprite::frame(picture), corner)->anchor = {};
        addTitle(*board, title, corner + Vec2{10, 171}, 14, teal);
        fill(*board->add(make<Node>(), corner + Vec2{10, 10}));
    }
    return scene;
}
