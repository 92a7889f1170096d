/*
 * Runs a town on top of the services and offers short ways to the states that tests need, such as
 * an empty area, a level or a placed item. The town depends on the services, so it is made after
 * them and dropped before they end, in `crash` as in the destructor.
 */
#include "support/TownFixture.h"

#include <cmath>

#include "driver/Builder.h"
#include "foundation/SaveKeys.h"
#include "town/ShopLevels.h"
#include "town/Tutorials.h"

TownFixture::TownFixture() { startTown(); }

TownFixture::~TownFixture() = default;

void TownFixture::startTown() {
    town_ = std::make_unique<Town>();
    game().start();
}

void TownFixture::restart() {
    layer->store->commit();
    crash();
}

void TownFixture::crash() {
    town_ = nullptr;
    ServicesFixture::crash();
    startTown();
}

void TownFixture::finishTutorials() {
    endTutor(TutorialId::firstShop);
    endTutor(TutorialId::levelUp);
}

void TownFixture::startInEmpty(int area) {
    finishTutorials();
    game().changeArea(area);
    game().resetStage(area);
}

void TownFixture::setTownLevel(int level) {
    services->data.saveData(saveKey::townLevel, level);
    // Integer division: level 7 opens 4 areas. The restart lets the game read both values anew.
    services->data.saveData(saveKey::openAreas, level / 2 + 1);
    restart();
}

void TownFixture::setSeason(int eventId) {
    http.forgetAll();
    game().eventId = eventId;
    game().reloadStage();
}

void TownFixture::giveMoney(const TrillionNumber& amount) {
    game().wallet.money += amount;
    game().saveMoney(0, false);
}

void TownFixture::raiseShop(int shop, int level) {
    // The count is taken once: from level 1 to 100 that is 99 raises, each at its own price. A
    // level at or below the present one does nothing.
    for (int left = level - getShopLv(shop); left > 0; --left) {
        atNoCost(getLvupPrice(shop), [&] { lvup(shop); });
    }
}

bool TownFixture::hold(Item item, int tile, bool turned) { return holdItem(item, tile, turned); }

bool TownFixture::place(Item item, int tile, bool turned) { return placeItem(item, tile, turned); }

int TownFixture::placeAnywhere(Item item) {
    // Takes the lowest tile that accepts the item; -1 means that none did.
    for (int tile = 0; tile < Grid(game().nowArea).tileCount(); ++tile) {
        if (place(item, tile)) return tile;
    }
    return -1;
}

void TownFixture::play(double seconds, float dt) {
    // Rounded, as a float step is not exact: 1 second at 0.1f gives 9.9999999, which would lose a
    // frame if cut off.
    for (long frames = std::lround(seconds / dt); frames > 0; --frames) {
        clock.advance(dt);
        game().process(dt);
    }
}

std::vector<int> TownFixture::takeNews() {
    std::vector<int> ids;
    for (int id = game().getNews(); id != NewsId::none; id = game().getNews()) {
        ids.push_back(id);
        // Ends each message before asking for the next, until none is left.
        game().endNews(id);
    }
    return ids;
}

// GoogleTest finds these by the type of their argument, so they must stay in its namespace.
void PrintTo(const TrillionNumber& number, std::ostream* out) { *out << number.toNumString(); }

void PrintTo(const Item& item, std::ostream* out) { *out << '(' << item.type << ", " << item.number << ')'; }
