// Chance alone seldom gets as far as paying, or to a window behind others. These moves know the way, but press in
// haste and do not look at the result.

#include "app/monkey/Monkey.h"
#include "driver/Finder.h"
#include "map/AreaMap.h"
#include "services/Game.h"
#include "sprites/sheets/Sheets.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Prices.h"

using namespace engine;
using namespace items;

namespace {

using Press = std::initializer_list<std::string_view>;  // any of these buttons; it is skipped if none shows

// Compared with the end of a node's picture name, so a folder in front of it does no harm.
constexpr auto fan = "btn_menu_open.png";
constexpr auto yes = "btn_yes.png", decide = "btn_decision_on.png";

// clang-format off
const std::initializer_list<Press> errands[] = {
    {{fan}, {"btn_menu_shop_lvup.png"}, {"btn_charge.png"}, {"btn_charge.png", yes}},
    {{fan}, {"btn_menu_area.png", "btn_back.png"}},
    {{fan}, {"btn_menu_myroom.png"}, {}, {"btn_databook.png", "btn_record_01.png"}},
    {{fan}, {"btn_menu_share.png", "btn_weibo.png"}},
    {{fan}, {"btn_menu_setting.png"}},
    {{fan}, {"btn_townmaterial_shop.png"}},
    {{"btn_pearlshop.png"}, {"btn_synthesis.png"}, {"btn_synthesis.png"}},
    {{"btn_achievement.png", "btn_present.png", "btn_erea_yokai.png"}},
    {{"btn_mission.png"}, {"btn_achivement_receive.png"}},
};
// clang-format on

// What it points at has been dragged away, or lies at the very edge.
bool isAFingerOutOfView() {
    // The strip cut off at the top and at the bottom. A finger whose middle lies within 35 units
    // of either edge counts as out of view, even though part of it may show.
    constexpr float bob = 35;
    const Rect view{0, bob, Game::SCREEN_SIZE.w, Game::SCREEN_SIZE.h - 2 * bob};
    return std::ranges::any_of(visibleNodes(), [&](const Node* node) {
        return node->describe().picture.starts_with("finger-object") && !view.contains(node->toWorld(node->middle()));
    });
}

}  // namespace

// Waits 15 to 34 frames for the buttons to appear, then presses one of those that match. The
// result tells whether a press was sent, not whether it had any effect.
bool Monkey::pressOneOf(Pictures pictures) {
    frames(15 + below(20));
    // Noted before the press, which may close the very window that is showing.
    noteWhatShows();
    const Controls controls = controlsInReach(pictures);
    if (controls.empty()) return false;
    const Vec2 at = middleOf(*oneOf(controls));
    // Once in five times a second finger lands on some other control and is lifted up to two
    // frames after the first.
    if (oneIn(5)) {
        const Vec2 other = someControl();
        twoFingers(at, other, {}, below(3));
    } else {
        tap(at);
    }
    return true;
}

// No step depends on the one before having worked: a button that does not show is passed over. At
// the end the item is put down up to four times.
void Monkey::goShopping() {
    tapMap();
    pressOneOf({"btn_put_shop.png", "btn_put_town_material.png", "btn_public_facility.png"});
    if (oneIn(2)) pressOneOf({"btn_nature_off.png", "btn_public_property_off.png", "btn_object_off.png"});
    pressOneOf({"btn_buy.png", "btn_set.png", "frame_thumbnail.png"});
    for (int copies = below(5); copies > 0; --copies) pressOneOf({decide});
}

// Taps the first shop in the list of builds. The presses, up to five, take either button, so they
// can answer a question with yes as well as ask for the next level.
void Monkey::raiseAShop() {
    const auto shop = std::ranges::find(game().builds, BuildType::shop, &Build::getType);
    if (shop != game().builds.end()) tap(map().tileToPos(shop->getLocation()));
    for (int times = below(6); times > 0; --times) pressOneOf({"btn_put_shop_lvup.png", yes});
}

// The family has something to say about these, which lie deep in the catalogue.
void Monkey::buyACuriosity() {
    constexpr Item rabbitGoddess = rabbitGoddessStatue, catHouse = tofuCatHouse;
    const Item item = oneIn(2) ? rabbitGoddess : catHouse;
    const auto onAFreeTile = [] { return isIdle() && !controlsInReach({"btn_put_shop.png"}).empty(); };
    // The tap may hit a building or bare edge, so it gets three tries, each with 25 frames for the
    // button of a free tile to come into reach.
    for (int tries = 0; tries < 3 && !onAFreeTile(); ++tries) {
        tapMap();
        frames(25);
    }
    // What follows calls the game directly instead of going through the catalogue, so it needs the
    // idle town and the chosen tile that the screen would otherwise have ensured.
    if (!onAFreeTile()) return;
    if (getBuildGoldIfCan(item.type, item.number) > 0) canBuyBuild(item.type, item.number, true);
    addBuildPlist(item.type, item.number, false);
    game().buyShop(item.number, item.type);
    pressOneOf({decide});
}

void Monkey::tapABuilding() {
    // An empty list has to be kept from oneOf, which would divide by its size of zero.
    if (!game().builds.empty()) tap(map().tileToPos(oneOf(game().builds).getLocation()));
}

void Monkey::workOnABuilding() {
    tapABuilding();
    // Three times in four it only tries the harmless buttons; otherwise it asks for removal and
    // confirms.
    if (!oneIn(4)) return void(pressOneOf({"btn_put_town_material.png", "btn_light_on.png", "btn_light_off.png"}));
    pressOneOf({"btn_allremove.png"});
    pressOneOf({yes});
}

void Monkey::runAnErrand() {
    // Every step is tried even if an earlier one found nothing. An empty step matches no button
    // and so serves as a mere pause.
    for (const Press& step : oneOf(errands)) pressOneOf(step);
}

// Handles three situations in turn: the opening before the town, a lesson without the decision
// button, and a building waiting to be put down.
void Monkey::followTheLesson() {
    if (!inTown()) {  // the opening
        pressOneOf({"btn_girl_off.png", "btn_boy_off.png"});
        if (!pressOneOf({"btn_decide_jp_off.png", "btn_decide_en_off.png", "btn_decide.png"})) tap(anywhere());
        return;
    }
    if (controlsInReach({decide}).empty()) {
        // Obeying needs a finger that can be reached. If one is out of view, a drag may bring the
        // map back, or another control may help.
        if (!isAFingerOutOfView()) return obeyOnce();
        return oneIn(2) ? drag() : tapControl();
    }
    // Where the building in hand cannot stay, a random tile is tried first. The button is pressed
    // either way, so a refusal gets its turn too.
    if (!game().canMove()) tap(map().tileToPos(below(map().layout.grid.tileCount())));
    pressOneOf({decide});
}
