/*
 * Carries out the steps that the tour tests are written in. enterTown() launches the game, writes
 * settings into its save, and restarts it; the tests then call see() or seeAllOfList(), which name
 * the place, wait, take a picture if wanted, and measure the labels in front. The name is kept in
 * place_, so that later complaints and failed taps can tell where they happened. Faults are
 * reported as non-fatal failures, and a walk goes on after them.
 */
#include "tour/Tour.h"

#include <gmock/gmock.h>

#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "engine/text/Label.h"
#include "engine/widget/PageView.h"
#include "foundation/SaveKeys.h"
#include "kit/Backdrop.h"
#include "missions/Unlocks.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "town/ShopIds.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"
#include "ui/UILayer.h"

using namespace engine;

namespace {

constexpr float smallestLetters = 13;  // in points
constexpr float tolerance = 2;

// What greets the player comes by itself, and would lie on top of anything else. These are the places that show it.
const struct {
    Container container;
    // Beginnings of place names, not whole ones: "rank" also admits "rank-0".
    std::vector<std::string_view> places;
} greetings[] = {
    {Container::login, {"login"}},
    {Container::offline, {"login", "reward"}},
    {Container::eventInfo, {"season"}},
    {Container::fortune, {"season"}},
    {Container::townUp, {"rank", "gift", "parents", "review"}},
};

std::string environment(const char* name, const char* otherwise = "") {
    // The fallback serves for an unset variable only; one set to nothing gives an empty string.
    const char* value = std::getenv(name);
    return value ? value : otherwise;
}

// Of the front-most window: all that lies before the first veil.
template <class T>
std::vector<T*> inFront() {
    std::vector<T*> found;
    for (Node* node : visibleNodes()) {
        // Nodes come front to back, so the first Backdrop ends the front window. With no Backdrop,
        // all visible nodes are searched.
        if (dynamic_cast<Backdrop*>(node)) break;
        if (auto* wanted = dynamic_cast<T*>(node)) found.push_back(wanted);
    }
    return found;
}

bool holds(const Rect& outer, const Rect& inner) {
    // Each side may stick out by less than the tolerance: in a frame from 0 to 100, a text from
    // -1.5 to 101.5 still fits, one starting at -2 doesn't.
    return inner.x > outer.x - tolerance && inner.right() < outer.right() + tolerance &&
           inner.y > outer.y - tolerance && inner.top() < outer.top() + tolerance;
}

bool scrolls(const Node& node) {
    return dynamic_cast<const Viewport*>(&node) || (node.parent() && scrolls(*node.parent()));
}

}  // namespace

void Tour::TearDown() { EXPECT_THAT(missing(), testing::IsEmpty()); }

void Tour::enterTown(int level, const std::string& settings, const std::string& ads) {
    Options options =
        Options::parse("--screen " + environment("TOUR_SCREEN", "1136x640") + " " + environment("TOUR_OPTIONS"));
    // Set after parsing, so the test's own choice replaces anything TOUR_OPTIONS said about ads.
    options.ads = ads;
    launch(options);
    play(fillIn("settle; set KEY_LANGUAGE %d; set language_name \"%s\"", int(GetParam().language), GetParam().folder));
    if (!environment("TOUR_NIGHT").empty()) play(fillIn("set %s 1", saveKey::night));
    // Level 4 opens 4 / 2 + 1 = 3 areas. The test's settings stand last before the kill, so they
    // have the final word on a key set earlier in the line.
    play(
        fillIn("set townLv %d; set open_area_count %d; set see_event_22 1; set see_event_23 1; set see_event_1_23 1; "
               "%s %s; kill",
               level, level / 2 + 1, storiesTold(), settings));
    passSplash();
}

void Tour::enterGrownTown(const std::string& settings) {
    constexpr int levels[] = {500, 499, 99, 137, 42, 480, 350};
    enterTown(maxTownLevel, settings);
    play("fill");
    for (int i = 0; const int shop : allShopIds) {
        if (isPearlShop(shop)) continue;
        if (!isAreaShop(shop)) unlockShop(shop);
        // Levels are dealt out in turn, skipped pearl shops not counting, so the eighth shop gets
        // 500 again. Only reaching its level ends the loop, so lvup() must be able to get there.
        for (const int level = levels[i++ % std::size(levels)]; getShopLv(shop) < level;) ShopManager::get().lvup(shop);
    }
    // Given as text because 28 digits don't fit a 64-bit integer.
    game().addMoney(TrillionNumber("8765432109876543210987654321"), true, false);
    game().addGold(12'345);
    game().addTicket(1'234);
    game().addPearl(23'456);
    play("step");
}

void Tour::see(const std::string& name, double after) {
    photograph(name, after);
    read();
}

void Tour::photograph(const std::string& name, double after) {
    place_ = name;
    play(fillIn("wait %f", after));
    const auto isHere = [this](std::string_view place) { return place_.starts_with(place); };
    // A greeting fails the test unless the place is one of its own: the offline dialog may show at
    // "login-offline", but not at "rank-0".
    for (const auto& [container, places] : greetings)
        if (hud().dialogs.shown(container) && std::ranges::none_of(places, isHere))
            ADD_FAILURE() << place_ << " lies under a greeting";
    if (const std::string folder = environment("TOUR_PICTURES"); !folder.empty())
        play(fillIn("shot \"%s/%s.%s.png\"", folder, name, GetParam().code));
}

void Tour::read() {
    for (const Label* label : inFront<Label>()) {
        if (label->text().empty()) continue;
        const Rect box = label->worldBounds(), frame = label->parent()->worldBounds();
        // The font size is scaled by how tall the label really appears: size 24 in a label 40 high
        // but shown 20 high makes 12 points, which is too small.
        const float letters = label->shownFontSize() * box.h / label->size().h;
        if (letters < smallestLetters - 0.1f) complain(label->text(), fillIn("has letters of %.1f points", letters));
        if (frame.w > 0 && !holds(frame, box)) complain(label->text(), "leaves its frame");
        // Texts inside a viewport may lie off the screen, as scrolling can bring them into view.
        if (!scrolls(*label) && !holds({{}, Game::SCREEN_SIZE}, box)) complain(label->text(), "leaves the screen");
    }
}

void Tour::seeAllOfList(const std::string& name) {
    see(name);
    ScrollView& list = *inFront<ScrollView>().at(0);
    auto* pages = dynamic_cast<PageView*>(&list);
    for (int page = 0; pages && page < pages->pageCount(); ++page) {
        pages->setPage(page);
        read();
    }
    // Moves on by one list width at a time: a content of 2500 in a list of 1000 is read at 0, 1000
    // and 2000.
    for (float x = 0; !pages && x < list.contentSize().w; x += list.size().w) {
        list.setOffset({-x, 0});
        read();
    }
    pages ? pages->setPage(0) : list.setOffset({});
}

void Tour::tap(const std::string& picture, int index) {
    const std::string name = count(inLanguage(picture)) > 0 ? inLanguage(picture) : picture;
    const Value reply = play(fillIn("tap %s %d", name, index));
    // A reply without "reached" counts as a failure too.
    EXPECT_TRUE(reply["reached"].flag().value_or(false)) << name << " lies under something else, after " << place_;
    play("wait 0.55");
}

void Tour::tapAnywhere() { play("tap 5 300"); }

void Tour::scrollTo(float x) { inFront<ScrollView>().at(0)->setOffset({-x, 0}); }

void Tour::turnTo(int page) { inFront<PageView>().at(0)->setPage(page); }

void Tour::closeDialogs() {
    for (int i = 0; i < int(Container::count); ++i) {
        Dialog* dialog = hud().dialogs.shown(Container(i));
        if (!dialog) continue;
        // Dropped before closing, or the callback could set off whatever was to follow the dialog.
        dialog->onClosed = nullptr;
        dialog->closeAtOnce();
    }
}

void Tour::complain(const std::string& text, const std::string& fault) {
    // A text is reported once per test, with the first fault found; the same text elsewhere, or
    // with a second fault, stays silent.
    if (faultyTexts_.insert(text).second) ADD_FAILURE() << place_ << ": \"" << text << "\" " << fault;
}

// The code becomes the last part of the test's name, as in In/Tour.Areas/ followed by the code, so
// codes must be unique and made of letters, digits or underscores.
INSTANTIATE_TEST_SUITE_P(In, Tour, testing::ValuesIn(languages),
                         [](const auto& info) { return std::string(info.param.code); });
