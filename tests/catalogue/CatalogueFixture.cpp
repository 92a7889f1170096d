/*
 * Works the catalogue window for the tests, partly by taps and partly by reading the scene.
 * Nothing is remembered between calls: the list is looked up by the window's frame and a card by
 * the item's name, each time anew. partOf, buttonOf and isCovered use the card without a test for
 * null, so the item has to be in view, which scrollTo sees to.
 */
#include "catalogue/CatalogueFixture.h"

#include <stdexcept>

#include "driver/Finder.h"
#include "driver/Owning.h"
#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "kit/Dialogs.h"
#include "services/Game.h"
#include "town/Catalogue.h"

using namespace engine;

namespace {

// The space in front lets the point be joined straight to a command: "tap" and " 130.0 80.0" make
// "tap 130.0 80.0".
std::string pointOn(const Node& node, Vec2 local) {
    const Vec2 point = node.toWorld(local);
    return fillIn(" %.1f %.1f", point.x, point.y);
}

}  // namespace

void CatalogueFixture::restartWithEverything(int shopLevel) {
    raiseEveryShop(shopLevel);
    combineEverything();
    ownEverything();
    play("set townLv 23; set open_area_count 13; restart; wait 2.2");
    // Comes after the restart, so that the area the new run shows is the one emptied.
    clearArea();
}

void CatalogueFixture::open(int menu, int tile) {
    // Indexed by `menu`, so the order must follow the values of BuildMenu.
    constexpr const char* buttons[] = {"btn_put_shop.png", "btn_put_town_material.png", "btn_public_facility.png"};
    tapTile(tile);
    press(inLanguage(buttons[menu]));
}

void CatalogueFixture::close() {
    press("btn_close.png");
    press("5 100");
}

void CatalogueFixture::change(const std::string& button) { play("tap " + button + "; wait 0.55"); }

TableView& CatalogueFixture::list() {
    for (Node* node : visibleNodes("UI/frame_operaton.png")) {
        TableView* table = nullptr;
        // The assignment is also the answer: a table ends the visit, and any other node sets the
        // pointer back to null. A frame without a table thus leaves null, and the next frame is
        // tried.
        node->visitFromFront([&](Node& each) { return (table = dynamic_cast<TableView*>(&each)); });
        if (table) return *table;
    }
    throw std::runtime_error("the catalogue is not open");
}

void CatalogueFixture::turnWheel(float notches) {
    session->send({.kind = Event::Kind::wheel, .position = Game::SCREEN_CENTER, .notches = notches});
}

Node* CatalogueFixture::cardOf(Item item) {
    const std::vector<Node*> names = visibleNodes(getBuildName(item.type, item.number));
    // The name has to hang directly on the card, as its parent is taken for the card.
    return names.empty() ? nullptr : names.front()->parent();
}

void CatalogueFixture::scrollTo(Item item) {
    // Begins at the left end and moves on by half a width, so that no card can slip through
    // between two positions. At 100 percent the search gives up.
    list().setOffset({});
    while (!cardOf(item) && list().percent() < 100) list().setOffset({offset() - list().size().w / 2, 0});
    if (!cardOf(item)) throw std::runtime_error(fillIn("%d:%d is not listed", item.type, item.number));
    // Brings the card's cell to the left edge: a cell at 400 needs an offset of -400.
    list().setOffset({-cardOf(item)->parent()->position.x, 0});
}

std::string CatalogueFixture::partOf(Item item, std::string_view pictureStart) {
    // Looks at the card's direct children alone; a part nested deeper is not found.
    for (const Ref<Node>& part : cardOf(item)->children()) {
        if (part->describe().picture.starts_with(pictureStart)) return pointOn(*part, part->middle());
    }
    throw std::runtime_error("the card has no " + std::string(pictureStart));
}

std::string CatalogueFixture::buttonOf(Item item) { return pointOn(*cardOf(item), {cardOf(item)->middle().x, 50}); }

bool CatalogueFixture::isCovered(Item item) {
    const auto isCover = [](Node* part) {
        return part->visible && part->color == black && part->describe().picture == "btn_buy.png";
    };
    // The cover is the button's own picture in black, two levels below the card.
    return std::ranges::any_of(cardOf(item)->children(),
                               [&](Node* part) { return std::ranges::any_of(part->children(), isCover); });
}
