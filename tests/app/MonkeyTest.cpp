// A rich town in the hands of someone who taps anything, with two fingers and faster than the menus open and close.
// More seeds: MONKEY_SEEDS=200 build/game_tests --gtest_filter='*Monkey*'

#include <random>

#include "app/TownWatch.h"
#include "catalogue/CatalogueFixture.h"
#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "engine/net/Http.h"
#include "kit/Dialogs.h"
#include "platform/dialog/DialogButton.h"
#include "services/Game.h"
#include "ui/footer/Footer.h"

using namespace engine;
using enum Event::Kind;

namespace {

constexpr int rounds = 12, movesPerRound = 60;

constexpr const char* devices[] = {"", "--screen 2048x1536 --device tablet=1",
                                   "--screen 2436x1125 --device memory=1024"};
constexpr int shopLevels[] = {1, 98, 498, 97};  // the last three meet the question before a new design

bool isBackdrop(const Node& node) { return node.describe().picture == "UI/bg_blackout.png"; }
Vec2 middleOf(const Node& node) { return node.toWorld(node.middle()); }

// From the front, down to the first backdrop.
std::vector<Node*> controlsInReach() {
    std::vector<Node*> controls;
    for (Node* node : visibleNodes()) {
        if (!dynamic_cast<Button*>(node) || !node->touchable()) continue;
        controls.push_back(node);
        if (isBackdrop(*node)) break;
    }
    return controls;
}

class Monkey : public CatalogueFixture, public testing::WithParamInterface<int> {
protected:
    Monkey() {
        enterTown(format("--seed %d %s", GetParam(), devices[GetParam() % std::size(devices)]));
        play("set save_gold 100000; set save_money 1" + std::string(100, '0'));
        game().setLanguage(GetParam() / 2 % 4, false);
        game().endTutor(TutorialId::displayMode);
        ownEverything(shopLevels[GetParam() % std::size(shopLevels)]);
        play("area 2; fill " + std::to_string(GetParam()) + "; area 4; step");
        for (int shop = 0; shop < 6; ++shop) put({BuildType::shop, shop}, 9 * (shop + 1));
        play("step");  // saves them: the first move may be a crash
    }

    void moveAtRandom() {
        struct Move {
            int weight;
            void (Monkey::*make)();
        };
        // clang-format off
        constexpr Move moves[] = {
            {60, &Monkey::tapControl}, {30, &Monkey::tapMap},     {10, &Monkey::tapTwice},    {10, &Monkey::pressTwo},
            {12, &Monkey::drag},        {10, &Monkey::carry},      { 4, &Monkey::pinch},       { 4, &Monkey::holdControl},
            { 8, &Monkey::restThumb},   { 2, &Monkey::spinWheel}, {12, &Monkey::goShopping}, { 6, &Monkey::raiseAShop},
            { 2, &Monkey::travel},      { 1, &Monkey::lookAway},   { 1, &Monkey::switchNight}, { 1, &Monkey::meetTrouble},
            { 1, &Monkey::hearOfSeason}, { 1, &Monkey::startAgain}, { 3, &Monkey::openAMenu}};
        // clang-format on
        int total = 0;
        for (const Move& each : moves) total += each.weight;
        int lot = below(total);
        (this->*std::ranges::find_if(moves, [&](const Move& each) { return (lot -= each.weight) < 0; })->make)();
        frames(below(2) ? 20 : below(25));
        nameTheTownIfAsked();
    }

    // With nothing but what the screen offers.
    void findTheWayOut() {
        if (thumb_) restThumb();
        nameTheTownIfAsked();
        for (int tries = 0; tries < 30; ++tries) {
            frames(70);
            const std::optional<Vec2> exit = nextExit();
            if (!exit) break;
            tap(*exit);
        }
        ASSERT_TRUE(hud().isHome());
        EXPECT_EQ(count("UI/bg_blackout.png") + count("ground_target.png") + count("btn_decision_on.png"), 0);
        watch_.expectEverythingShown();
    }

    // The map is not only idle: it answers.
    void tapATile() {
        map().view->setCenter(-1);
        for (int tile = 0; tile < map().layout.grid.tileCount(); ++tile) {
            const Vec2 point = map().tileToPos(tile);
            if (map().layout.grid.isDisabled(tile) || (point - Game::SCREEN_CENTER).length() > 200) continue;
            const auto takesTheTap = [&](Node& node) {
                return dynamic_cast<FigureSprite*>(&node) && node.touchable() && node.covers(point);
            };
            if (layer().visitFromFront(takesTheTap)) continue;
            tap(point);
            if (layer().menuMode != MenuMode::none || !hud().isHome()) return;  // else a figure has taken the tap
        }
        ADD_FAILURE() << "the map does not answer";
    }

private:
    int below(int n) { return int(chance_() % n); }
    Vec2 anywhere() { return {below(int(Game::SCREEN_SIZE.w)), below(int(Game::SCREEN_SIZE.h))}; }

    // Mostly where something stands, or next to the last choice.
    Vec2 somewhereOnTheMap() {
        const int built = game().getBuildPileSize(), near = layer().choiceTile() + below(3) - 1;
        const int tile = built > 0 && below(3) == 0 ? game().getBuildLocation(below(built)) : near;
        const Vec2 point = map().tileToPos(std::max(tile, 0));
        return below(3) && Rect{{}, Game::SCREEN_SIZE}.contains(point) ? point : anywhere();
    }

    // The header is always there, and would get most of the taps.
    Vec2 someControl() {
        std::vector<Node*> controls = controlsInReach();
        if (below(8)) std::erase_if(controls, [](Node* node) { return middleOf(*node).y > Game::SCREEN_SIZE.h - 55; });
        return controls.empty() ? somewhereOnTheMap() : middleOf(*controls[below(int(controls.size()))]);
    }

    std::optional<Vec2> nextExit() {
        for (const Node* node : visibleNodes())
            if (dynamic_cast<const DialogButton*>(node)) return middleOf(*node);
        for (const char* onlyWayOn : {"missing_plist/btn_recive.png", "btn_stop_off.png"})
            for (const Node* button : visibleNodes(inLanguage(onlyWayOn)))
                if (button->touchable() && isReached(*button)) return middleOf(*button);
        const std::vector<Node*> controls = controlsInReach();
        for (const Node* control : controls) {
            const std::string picture = control->describe().picture;
            for (const char* exit : {"btn_close.png", "btn_cancel_on.png", "btn_hide_close.png", "btn_display_on.png"})
                if (picture.ends_with(exit)) return middleOf(*control);
        }
        for (const Node* claim : visibleNodes(inLanguage("btn_recieve.png"))) return middleOf(*claim);
        if (hud().isHome() && !hud().dialogs[Container::gacha].visible) return {};  // a draw may outlast its panel
        for (const Node* control : controls) {
            const bool leadsToAreaMap =
                game().nowArea == pearlIsland && !game().inRoom && control->isWithin(*hud().footer);
            if (control->describe().picture.ends_with("btn_back.png") && !leadsToAreaMap) return middleOf(*control);
        }
        // Beside the menu and a lifted building, or on a backdrop, which may close or turn a page.
        Vec2 point = anywhere();
        const auto isTaken = [&](const Node* node) { return !isBackdrop(*node) && node->covers(point); };
        while (std::ranges::any_of(controls, isTaken) ||
               (game().placement.isMoving && game().isTouchBuilding(map().posToTile(point))))
            point = anywhere();
        return point;
    }

    void frames(int count) {
        for (int i = 0; i < count && !HasFailure(); ++i) watch_.during([&] { session->step(); });
    }

    void send(Event::Kind kind, int finger, Vec2 at) {
        session->send({kind, finger, at});
        if (kind != up) return;
        for (const Node* remove : visibleNodes(inLanguage("btn_remove.png")))
            if (remove->covers(at)) watch_.allowRemoval();
    }

    void stroke(Vec2 from, Vec2 to, int steps) {
        send(down, 0, from);
        for (int i = 1; i <= steps; ++i) {
            frames(1);
            send(move, 0, from + (to - from) * (float(i) / float(steps)));
        }
        frames(1);
        send(up, 0, to);
        frames(1);
    }

    void tap(Vec2 at) { stroke(at, at, 0); }
    void tapControl() { tap(someControl()); }
    void tapMap() { tap(somewhereOnTheMap()); }

    void tapTwice() {
        const Vec2 at = someControl();
        tap(at);
        frames(below(15));
        tap(at);
    }

    void holdControl() {
        const Vec2 at = someControl();
        stroke(at, at, 30 + below(60));
    }

    void drag() {
        const Vec2 from = anywhere();
        stroke(from, anywhere(), 1 + below(12));
    }

    void carry() {
        const Vec2 to = somewhereOnTheMap();
        stroke(map().tileToPos(game().getBuildingLocation()), to, 1 + below(6));
    }

    void twoFingers(Vec2 first, Vec2 second, Vec2 spread, int pause) {
        send(down, 0, first);
        send(down, 1, second);
        frames(1);
        send(move, 0, first - spread);
        send(move, 1, second + spread);
        frames(1);
        send(up, 0, first - spread);
        frames(pause);
        send(up, 1, second + spread);
        frames(1);
    }

    void pressTwo() {
        const Vec2 first = someControl(), second = below(3) ? someControl() : somewhereOnTheMap();
        twoFingers(first, second, {}, below(2) ? 0 : below(30));
    }

    void pinch() {
        const Vec2 middle = anywhere(), spread{below(200) - 60, 0};
        twoFingers(middle - Vec2{80, 0}, middle + Vec2{80, 0}, spread, 0);
    }

    // It comes down, and stays through the moves that follow until it is lifted the same way.
    void restThumb() {
        if (thumb_) {
            send(up, 2, *std::exchange(thumb_, std::nullopt));
        } else {
            thumb_ = below(2) ? someControl() : somewhereOnTheMap();
            send(down, 2, *thumb_);
        }
        frames(1);
    }

    // Chance alone seldom gets as far as paying. These know the way, but press in haste and do not look at the result.
    void pressOneOf(std::initializer_list<std::string_view> pictures) {
        frames(15 + below(20));
        std::vector<Node*> controls = controlsInReach();
        std::erase_if(controls, [&](const Node* node) {
            const std::string own = node->describe().picture;
            return std::ranges::none_of(pictures, [&](std::string_view picture) { return own.ends_with(picture); });
        });
        if (controls.empty()) return;
        const Vec2 at = middleOf(*controls[below(int(controls.size()))]);
        below(4) ? tap(at) : twoFingers(at, someControl(), {}, below(3));
    }

    void goShopping() {
        tapMap();
        pressOneOf({"btn_put_shop.png", "btn_put_town_material.png", "btn_public_facility.png"});
        pressOneOf({"btn_buy.png", "btn_set.png", "frame_thumbnail.png"});
        for (int copies = below(5); copies > 0; --copies) pressOneOf({"btn_decision_on.png"});
    }

    void raiseAShop() {
        const auto shop = std::ranges::find(game().builds, BuildType::shop, &Build::getType);
        if (shop != game().builds.end()) tap(map().tileToPos(shop->getLocation()));
        for (int times = below(6); times > 0; --times) pressOneOf({"btn_put_shop_lvup.png", "btn_yes.png"});
    }

    void openAMenu() {
        pressOneOf({"btn_menu_open.png"});
        pressOneOf({"btn_menu_shop_lvup.png", "btn_menu_area.png", "btn_achievement.png", "btn_pearlshop.png"});
    }

    void spinWheel() { turnWheel(float(below(13) - 6)); }

    void command(const std::string& script) {
        watch_.during([&] { play(script); });
    }

    void travel() {
        constexpr int favourites[] = {2, 4, 10};
        command(format("area %d", below(4) ? favourites[below(3)] : below(areaTotal) + 1));
    }

    void nameTheTownIfAsked() {
        for (const std::string& method : session->device.takeMethods())
            if (method == "showNameDialog") command("answer name %s{tag=; step");
    }

    void switchNight() { command(format("night %d", !game().nightMode)); }
    void lookAway() { command(format("background; clock +%d; foreground", below(5000))); }
    void meetTrouble() { game().getGimmickNum() < 0 ? void(game().randGimmick()) : game().cancelGimmick(); }

    void hearOfSeason() {
        watch_.during([] {
            game().onEventFromJsonRequestCompleted({.success = true, .status = 200, .body = R"({"summer2021":true})"});
        });
    }

    void startAgain() {
        thumb_.reset();
        command(below(2) ? "kill; wait 2.2" : "restart; wait 2.2");
    }

    std::mt19937 chance_{uint32_t(GetParam())};
    std::optional<Vec2> thumb_;
    TownWatch watch_;
};

TEST_P(Monkey, LosesNothingPaysForNothingTwiceAndIsNeverStuck) {
    for (int round = 0; round < rounds && !HasFailure(); ++round) {
        SCOPED_TRACE(format("round %d", round));
        for (int i = 0; i < movesPerRound && !HasFailure(); ++i) moveAtRandom();
        if (!HasFailure()) findTheWayOut();
        if (!HasFailure()) tapATile();
    }
    if (HasFailure()) play(format("shot %smonkey-%d.png", testing::TempDir(), GetParam()));
}

int seedCount() {
    const char* wanted = std::getenv("MONKEY_SEEDS");
    return wanted ? std::atoi(wanted) : 4;
}

INSTANTIATE_TEST_SUITE_P(Seeds, Monkey, testing::Range(0, seedCount()));

}  // namespace
