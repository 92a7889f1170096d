// A slow hand loses no click, and a hasty one presses nothing that has only just come.

#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "map/MapFixture.h"
#include "ui/UILayer.h"

using namespace engine;

namespace {

// Clicks at places rather than on pictures. A test works out a point once and keeps pressing there
// whatever has come to lie under it, as a hand does that has not yet seen the change.
class LateClick : public MapFixture {
protected:
    // Called again for each switch and each pause, so that gold spent or buildings placed in one
    // round do not reach the next.
    void begin() {
        enterTown("--device language=en --seed 1");
        play("set townLv 10; set save_gold 500; set save_money 9000; set area_build_data_4 0_0_0_27!; kill; wait 4");
    }
    void openMaterials() {
        tapTile(28);
        press("en/btn_put_town_material.png");
    }
    void openLotteries() {
        hud().openMaterialShop();
        play("wait 0.5");
        press("btn_tab_off.png");
    }

    // The text starts with a space so that it can be joined straight to a command: "tap" and "
    // 480.0 380.0" make "tap 480.0 380.0".
    static std::string placeOf(const Node& node) {
        const Vec2 at = node.toWorld(node.middle());
        return fillIn(" %.1f %.1f", at.x, at.y);
    }
    // Being visible is not enough, as a button may be drawn and still lie behind something that
    // takes the tap. Answers null if no node with that picture can be reached, which the cases
    // below use as "not come yet".
    static const Node* inReach(const std::string& picture) {
        const std::vector<Node*> nodes = visibleNodes(picture);
        const auto found = std::ranges::find_if(nodes, [](const Node* node) { return isReached(*node); });
        return found == nodes.end() ? nullptr : *found;
    }
    // If nothing can be reached, the sentence goes into the command in place of the coordinates
    // and so names the picture that was wanted.
    static std::string placeOf(const std::string& picture) {
        const Node* node = inReach(picture);
        return node ? placeOf(*node) : picture + " is out of reach";
    }
    // Asks hasCome before each frame and returns as soon as it holds, so the caller's next tap
    // falls as early as possible. Taps go out at frames 0, 36, 72 and so on, with plain steps
    // between them, and after 2000 frames the wait counts as failed.
    void clickUntil(const std::function<bool()>& hasCome, const std::string& place) {
        constexpr int framesBetween = 36;
        for (int frame = 0; !hasCome(); ++frame) {
            ASSERT_LT(frame, 2000);
            play(frame % framesBetween == 0 ? "tap" + place : "step");
        }
    }
};

TEST_F(LateClick, EverySlowPressOnASwitchCounts) {
    const struct {
        std::string off, on;
        std::function<void()> open = [] {};
    } switches[] = {
        {"btn_menu_open.png", "btn_menu_close.png"},
        {"btn_hide_open.png", "btn_hide_close.png"},
        {"btn_bookmark_off.png", "btn_bookmark_on.png", [this] { openMaterials(); }},
        // This one is on at first, and replaced at each press.
        {"btn_checkbox_on.png", "btn_checkbox.png", [this] { play("tap btn_achievement.png; wait 1"); }},
    };
    for (const auto& [off, on, open] : switches) {
        begin();
        open();
        // Taken once, before the first press, because the press swaps the picture and its old name
        // could no longer be found there.
        const std::string place = placeOf(off);
        const int before = count(on);
        // Odd presses must leave the switch on and even ones off, so a lost or doubled press shows
        // at once. Presses 1 and 2 are held for 0.3 with 0.2 between, 3 and 4 for 0.6 with just
        // 0.05. The count is compared with the one from before, since other boxes may show the
        // same picture.
        for (int presses = 1; presses <= 4; ++presses) {
            play("hold" + place + (presses > 2 ? " 0.6; wait 0.05" : " 0.3; wait 0.2"));
            EXPECT_EQ(count(on) - before, presses % 2) << off << ' ' << presses;
        }
    }

    begin();
    tapTile(27);
    const std::string turn = placeOf("btn_rotation_on.png");
    // Reading the sounds also clears them, so the count below covers just the six presses.
    namesOf("sounds");
    for (int presses = 0; presses < 6; ++presses) play("hold" + turn + " 0.3; wait 0.2");
    EXPECT_EQ(std::ranges::count(namesOf("sounds"), "ROUND_SEF"), 6);
}

TEST_F(LateClick, WhatHasJustComeIsNotPressed) {
    constexpr auto draw = "en/btn_kuji.png";
    const struct {
        const char* name;
        std::function<std::string()> arrange;  // answers where he clicks until it comes
        std::function<bool()> hasCome;
    } cases[] = {
        {"another draw, behind the prize of the first",
         [this] {
             // The place is taken before the first draw, because its prize then covers the button.
             openLotteries();
             const std::string place = placeOf(draw);
             play("tap" + place + "; wait 0.6");
             return place;
         },
         [] { return inReach(draw); }},
        {"the tick, where the small picture was",
         [this] {
             // The tick does not exist yet, so its place is given as a fixed point.
             openMaterials();
             press("btn_thumbnail_off.png");
             return std::string(" 480 380");
         },
         [] { return inReach("btn_decision_on.png"); }},
        {"what lies under the finger that stops a list",
         [this] {
             // The drag sets the list moving and the tap stops it. The draw button that then lies
             // at this point must not take the clicks of the same hand.
             openLotteries();
             play("drag 900 350 500 350 0.1; wait 0.2; tap 800 105");
             return std::string(" 800 105");
         },
         [] { return inReach(draw); }},
        {"the cross on the wheel's prize",
         [this] {
             hud().createLuckyDraw(true);
             play("wait 0.5; tap en/btn_stop_off.png");
             return placeOf("btn_close.png");
         },
         [this] { return count("ef_yellow.png") > 0; }},
    };
    // Holds something that each case would change if its late click got through: gold for a draw,
    // the number of buildings for the tick, and the visible dialog for the cross.
    const auto state = [] {
        return fillIn("%d gold, %d buildings, %d", game().getMyGold(), int(game().builds.size()),
                      hud().dialogs[Container::luckyDraw].visible);
    };
    for (const auto& [name, arrange, hasCome] : cases) {
        for (const double pause : {0.0, 0.4, 1.0}) {
            begin();
            const std::string place = arrange();
            clickUntil(hasCome, place);
            play(fillIn("wait %f", pause));
            // Read after the pause, so that what the earlier clicks did is left out and the last
            // tap alone is judged.
            const std::string before = state();
            play("tap" + place + "; wait 1.5");
            // After 0 and 0.4 seconds the tap must change nothing, and after 1.0 it must work. The
            // last case keeps a button that never answers from passing.
            EXPECT_EQ(state() == before, pause < 1) << name << ' ' << pause;
        }
    }
}

}  // namespace
