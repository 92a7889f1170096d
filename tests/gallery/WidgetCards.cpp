/*
 * Fills the cards with widgets that answer to touch: buttons, a slider, a text field, a list, a
 * table, pages and a map. Each function builds its widgets on the given node and attaches handlers
 * that outlive the call, so these capture node pointers by value. What a handler changes is kept
 * in the nodes themselves, such as a colour, a mirrored picture or the enabled state.
 */
#include "engine/action/Actions.h"
#include "engine/sprite/Pictures.h"
#include "engine/sprite/Shapes.h"
#include "engine/sprite/Sprite.h"
#include "engine/text/Fonts.h"
#include "engine/widget/Button.h"
#include "engine/widget/MapView.h"
#include "engine/widget/PageView.h"
#include "engine/widget/Slider.h"
#include "engine/widget/TableView.h"
#include "engine/widget/TextField.h"
#include "gallery/Cards.h"

using namespace engine;

namespace gallery {
namespace {

constexpr const char* things[] = {"house.png", "tree.png", "blue_house.png"};

Button* addButton(Node& parent, std::string_view text, Vec2 at) {
    Button* button = parent.add(Button::frames("button.png", "button_pressed.png", "button_disabled.png"), at);
    // The face lies above a lower edge of 4, so its middle is 20 in a picture whose middle is 18.
    addText(*button, text, button->middle() + Vec2{0, 2}, 14, white)->setBold(true);
    return button;
}

void addSlider(Node& card) {
    const Pictures& pictures = Pictures::get();
    const Slider::Look look{.bar = pictures.frame("track.png"),
                            .ball = pictures.frame("ball.png"),
                            .progress = pictures.frame("filling.png")};
    Slider* slider = card.add(make<Slider>(look), Vec2{94, 73});
    Label* value = addText(card, "", {220, 74}, 18);
    // The label starts empty and is written only here, so the handler is in place before the
    // percentage is first set.
    slider->onSlide = [=](SliderEvent) { value->setText(std::to_string(slider->percent()) + "%"); };
    slider->setPercent(60);
}

// '.' grass, '=' road, '0' to '2' one of the things
constexpr std::string_view town[] = {
    "1..=.1..", ".0.=2..1", "...=..0.", "========", "1.2=.1..", "...=0...", ".1.=...2", "...=1..."};

void buildTown(Node& map) {
    for (int row = 0; row < 8; ++row) {
        for (int column = 0; column < 8; ++column) {
            const char kind = town[row][column];
            // A step along a row goes right and down, a step along a column left and down. Cell 0,
            // 0 is the top at {280, 276} and cell 7, 7 the bottom at {280, 52}.
            const Vec2 at{280 + 32 * (column - row), 276 - 16 * (column + row)};
            map.add(Sprite::frame(kind == '=' ? "road.png" : (row + column) % 2 ? "grass.png" : "meadow.png"), at);
            // Past this line the kind is a digit from 0 to 2, a valid index into the things.
            if (kind == '.' || kind == '=') continue;
            // The order grows with row + column as y falls, so things nearer the viewer cover
            // those behind them.
            Button* thing = map.add(Button::frames(things[kind - '0']), at + Vec2{0, 14}, 1 + row + column);
            thing->onClick = [](Button& sender) { sender.mirrored = !sender.mirrored; };
            // Lets a drag that begins on a house still move the map.
            thing->swallows = false;
        }
    }
}

}  // namespace

void showControls(Node& card) {
    Button* opener = addButton(card, "Open", {39, 124});
    Button* closer = addButton(card, "Close", {125, 124});
    closer->setEnabled(false);
    // One handler serves both buttons: the one pressed is disabled and the other enabled, so only
    // one of them can be pressed at a time.
    opener->onClick = closer->onClick = [=](Button& sender) {
        opener->setEnabled(&sender != opener);
        closer->setEnabled(&sender != closer);
    };
    addButton(card, "Vanish", {211, 124})->onClick = [](Button& sender) { sender.remove(); };

    addSlider(card);

    addWell(card, {0, 4, room.w, 38});
    card.add(Shapes::rectangle({0, 2, room.w, 2}, teal));
    TextField* field = card.add(make<TextField>(Size{234, 38}, systemFont, 18), Vec2{125, 23});
    field->color = ink;
    field->setText("ひだまり Town");
    field->onEnter = field->onBack = [=] { field->blur(); };
}

void showScrollView(Node& card) {
    constexpr int rows = 12;
    addWell(card, {{}, room});
    ScrollView* list = card.add(make<ScrollView>(room, Axis::vertical), room.middle());
    list->setContentSize({room.w, 42 * rows + 4});
    for (int i = 0; i < rows; ++i) {
        // Row 0 needs the highest y, 42 * 12 - 19 = 485. Rows are 34 high with gaps of 8, and 6
        // stays free at both ends of the content height of 508.
        Button* row = list->add(Button::frames("row.png"), Vec2{125, 42 * (rows - i) - 19});
        row->add(Sprite::frame(things[i % 3]), Vec2{22, 17})->setScale(0.5f);
        addText(*row, "Row " + std::to_string(i + 1), {46, 17}, 15)->anchor.x = 0;
        Sprite* mark = row->add(Sprite::frame("star.png"), Vec2{218, 17});
        mark->setScale(0.55f);
        mark->color = i % 3 == 1 ? gold : well;
        // The star's colour is the only record of whether a row is marked.
        row->onClick = [=](Button&) { mark->color = mark->color == gold ? well : gold; };
    }
}

void showTableView(Node& card) {
    const auto cell = [](int index, Ref<Node> used) {
        const Ref<Node> node = used ? used : make<Node>();
        // A cell handed back for reuse still carries the pictures and text of its old index, so it
        // is emptied before being filled again.
        node->clear();
        node->add(Sprite::frame("cell.png"), Vec2{39, 73});
        node->add(Sprite::frame(things[index % 3]), Vec2{39, 92});
        addText(*node, "No. " + std::to_string(index + 1), {39, 34}, 14);
        return node;
    };
    addWell(card, {{}, room});
    const TableView::Source source{[] { return Size{72, room.h}; }, [] { return 500; }, cell};
    TableView* table = card.add(make<TableView>(room, source));
    table->onCellTouched = [=](int index) {
        table->cell(index)->run(sequence(moveBy(0.1, {0, 6}), moveBy(0.1, {0, -6})));
    };
    table->reload();
    // Shifts the content left by 2934, so that the cell of index 41, which starts at 2952, stands
    // 18 from the left edge with a strip of the one before it.
    table->setOffset({-72 * 41 + 18, 0});
}

void showPageView(Node& card) {
    constexpr Color grounds[] = {hex("fde3d3"), hex("dff1d8"), hex("dbecfb")};
    constexpr Size pageSize{room.w, 124};
    // A page height of 124 centred at 84 spans 22 to 146, leaving the strip below for the dots.
    PageView* pages = card.add(make<PageView>(pageSize), Vec2{125, 84});
    std::vector<Sprite*> dots;
    for (int i = 0; i < 3; ++i) {
        Node* page = pages->addPage();
        page->add(Shapes::rectangle({{}, pageSize}, grounds[i]));
        page->add(Sprite::frame(things[i]), Vec2{64, 60})->setScale(1.6f);
        addText(*page, "Page " + std::to_string(i + 1), {174, 74}, 26)->setBold(true);
        addCaption(*page, "← swipe →", {174, 44});
        dots.push_back(card.add(Sprite::frame("dot.png"), Vec2{107 + 18 * i, 8}));
    }
    // Copies the vector, which is gone once this function returns.
    pages->onTurn = [dots](int page) {
        for (int i = 0; i < 3; ++i) dots[i]->color = i == page ? coral : hex("e2d6c0");
    };
    // Comes after the handler is set, since the dots get their colours only there.
    pages->setPage(1);
}

void showMapView(Node& card) {
    MapView* map = card.add(make<MapView>(room));
    map->setContentSize({560, 330});
    // Added before the town so that the water lies beneath the tiles.
    map->add(Shapes::rectangle({{}, map->contentSize()}, hex("8fd3ee")));
    buildTown(*map);
    // At 0.45 the content is still 252 x 148.5, just enough to cover the room of 250 x 146.
    map->minZoom = 0.45f;
    map->maxZoom = 1.5f;
    map->setZoom(0.6f);
    // Half the smallest offset centres the map. The zoom is set first because the range of offsets
    // depends on it.
    map->setOffset(map->minOffset() / 2);
}

}  // namespace gallery
