/*
 * Builds the sea chart of areas and turns a tap into the caller's onChoose or into a zoomed chart
 * laid over the first. Both charts are filled through addArea, which decides whether an area is
 * locked, open or newly opened and returns the plate by which addConditionIfNext places its note.
 * The check box and the mission counts of both charts share one list of nodes, whose visibility
 * follows one saved setting. Taps on areas, the check box and the way back pass through
 * whenAllowed, so the tutorial can hold them back.
 */
#include "ui/areas/AreaMenu.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "kit/Guide.h"
#include "kit/MoneyRow.h"
#include "kit/SingleClickButton.h"
#include "kit/Tutorial.h"
#include "missions/Recipes.h"
#include "missions/TownMissions.h"
#include "town/GameManager.h"
#include "town/Tutorials.h"

using namespace engine;

namespace {

constexpr auto countsKey = "showAreaMission";
constexpr NumberStrip countStrip{"UI/num/mim_area_townmission.png", {24, 28}, '/'};
constexpr Vec2 seaPlace{0, -20};
constexpr int pictureZ = 1, zoomedZ = 5, plateZ = 15, noteZ = 20;
constexpr int noArea = 0, lastRankName = 18;
constexpr double riseSeconds = 2;

bool showsCounts() { return DataManager::get().loadData(countsKey, true); }

// Of the area itself or, for one that leads to another, of that.
bool opensAs(const ChartedArea& charted, int rank) {
    // An area with nothing beyond it has 0 there, which is ruled out before a rank is asked for.
    // On the main chart area 4 leads to 12, so its plate answers to the opening rank of either.
    return openingRankOf(charted.area) == rank || (charted.beyond != noArea && openingRankOf(charted.beyond) == rank);
}

void addConditionIfNext(Node& sea, const ChartedArea& charted, const Node& plate) {
    // The level asked for is twice the number of open areas: 3 open areas give 6. Rank names stop
    // at 18, so from there on a number is added: 9 open areas give level 18 and the number 1, 10
    // give level 20 and the number 3.
    const int open = GameManager::get().progress.openAreaCount, level = 2 * open;
    if (!opensAs(charted, open + 1)) return;
    const std::string rank = LocalizedString("TOWN_RANK", {std::min(level, lastRankName)});
    // The last areas lie behind others, so the words name them.
    const std::string words = level < lastRankName ? fillIn(LocalizedString("AREA_UNLOCK_TEXT"), rank)
                                                   : fillIn(LocalizedString("AREA_UNLOCK_TEXT_OVER"),
                                                            LocalizedString("AREA_NAME", {areaOpenedAs(open + 1) - 1}),
                                                            rank, level - lastRankName + 1);
    Sprite* panel = sea.add(Sprite::frame("area_open_conditions.png"), noteZ);
    // The lower edge of the panel overlaps the top of the plate by 10.
    panel->position = {plate.position.x, plate.bounds().top() + panel->middle().y - 10};
    panel->add(makeText(words, 20), panel->middle() + Vec2{28, 5})->fitInto({174, 45}, Align::left);
    bob(*panel, {0, 10});
}

void letRise(std::initializer_list<Node*> nodes) {
    for (Node* node : nodes) {
        node->opacity = 0;
        node->run(fadeIn(riseSeconds));
    }
}

// It bobs while there are pearls to pick, and else counts down to them.
void addPearlBalloon(Node& sea, Vec2 at) {
    Sprite* balloon = sea.add(Sprite::frame("baloon.png"), at, plateZ);
    Sprite* icon = balloon->add(Sprite::frame(inLanguage("icon_harvestable.png")), balloon->middle() + Vec2{0, 8});
    SmartText* time = balloon->add(makeText("", 20), icon->position - Vec2{0, 3});
    time->setTextColor({hex("eb917b")});
    checkAllCombine();
    // The pointers are captured by value, since the balloon keeps calling this after the function
    // has returned.
    const auto refresh = [=](float) {
        GameManager& game = GameManager::get();
        icon->visible = game.canGetPearl(-1);
        time->visible = !icon->visible;
        if (time->visible) time->setText(game.getPearlTime());
        // As this runs again and again, the busy test keeps a new bob from being started on top of
        // one that is still going.
        if (icon->visible && !balloon->busy()) bob(*balloon, {0, -10});
    };
    // Called once by hand, so that the icon and the time are right before the first tick.
    refresh(0);
    balloon->every(0, refresh);
}

}  // namespace

void AreaMenu::init(bool announce, std::function<void(int area)> onChoose) {
    announces_ = announce;
    onChoose_ = std::move(onChoose);
    const TownProgress& progress = GameManager::get().progress;
    addBackdrop();
    Sprite* frame = add(Sprite::frame(inLanguage("frame_area.png")));
    addCornerCloseButton(*frame, {10, -20}, [this] {
        // While the pearl island tutorial is on a page, the chart can't be closed with this
        // button.
        close();
    })->setEnabled(Tutorial::get().pageOf(TutorialId::pearlIsland) == 0);

    Sprite* sea = add(Sprite::frame("bg_sea.png"), seaPlace);
    addCheckBox(*sea, 15);
    for (const ChartedArea& charted : mainChart()) {
        // When announcing, the area whose rank equals the open count is the newest one. Its entry
        // on the main chart may be the area that leads to it.
        const Node* plate = addArea(*sea, charted, announce && opensAs(charted, progress.openAreaCount));
        if (!announce) addConditionIfNext(*sea, charted, *plate);
    }
    if (progress.townLv >= islandTownLevel) addPearlIsland(*sea);
    // This comes after the areas, as it can set just the nodes already in the list.
    showMissionCounts();
}

void AreaMenu::createMiniAreaMenu(int area) {
    GameManager& game = GameManager::get();
    Node* sea = add(makeButton("bg_sea_zoom.png", {}), seaPlace, zoomedZ);  // takes the touches from the chart below
    // Going back removes the zoomed chart alone; the main chart has stayed beneath it.
    sea->add(makeWayOut("btn_back.png", whenAllowed(noArea, [sea] { sea->remove(); })), {55, sea->size().h - 55});
    addCheckBox(*sea, 115);
    for (const ChartedArea& charted : zoomedChart(area)) {
        // Asking in the area itself would count as telling its story.
        const bool isNew = charted.area != area && charted.area != game.nowArea && isFirstEnter(charted.area);
        addConditionIfNext(*sea, charted, *addArea(*sea, charted, isNew));
    }
    showMissionCounts();
}

Node* AreaMenu::addArea(Node& sea, const ChartedArea& charted, bool isNew) {
    const GameManager& game = GameManager::get();
    const int area = charted.area;
    const Node* line = sea.add(Sprite::frame(charted.line), charted.place);
    // This puts the middle of the plate 3 above the lower edge of the line picture.
    const Vec2 platePlace = charted.place - Vec2{0, line->middle().y - 3};
    // A locked area gets plain sprites in place of buttons, so it takes no taps, and it returns
    // before isNew matters. With 3 areas open, rank 3 passes and rank 4 is locked.
    if (openingRankOf(area) > game.progress.openAreaCount) {
        sea.add(Sprite::frame(charted.lock), charted.place, pictureZ);
        return sea.add(Sprite::frame("btn_area_lock.png"), platePlace, plateZ);
    }

    // Entries of a zoomed chart have no area beyond them, so there the same area chooses itself
    // instead of zooming again.
    const bool zooms = leadsToZoomedChart(charted, game.progress.townLv);
    const auto press = whenAllowed(area, [=, this] { zooms ? createMiniAreaMenu(area) : onChoose_(area); });
    SmartButton* picture = sea.add(makeButton("", press), charted.place, pictureZ);
    // The picture is also lit when the player is in the area beyond: in area 12, area 4 is lit on
    // the main chart.
    showOnOff(*picture, charted.picture, game.nowArea == area || game.nowArea == charted.beyond);
    // A new area's plate is raised by one, to 16, above its neighbours.
    Node* plate = sea.add(makeButton(inLanguage(charted.plate), press), platePlace, plateZ + isNew);
    addMissionCount(*plate, area);
    if (isNew) {
        // The lock picture fades out over the same two seconds in which the area's picture, plate
        // and mark fade in, and then removes itself.
        sea.add(Sprite::frame(charted.lock), charted.place)->run(sequence(fadeOut(riseSeconds), removeSelf()));
        letRise({picture, plate, addAttentionMark(*plate, {plate->size().w, plate->size().h}, 0, 10)});
    }
    return plate;
}

void AreaMenu::addPearlIsland(Node& sea) {
    const auto press = whenAllowed(pearlIsland, [this] { onChoose_(pearlIsland); });
    sea.add(makeButton("peralisland.png", press), pearlIslandPlace)->opacity = 20;
    sea.add(makeButton(inLanguage("btn_peralisland.png"), press), pearlIslandPlace - Vec2{0, 8}, plateZ);
    addPearlBalloon(sea, pearlIslandPlace + Vec2{50, 85});
    if (Tutorial::get().pageOf(TutorialId::pearlIsland) > 0)
        addFinger(sea, Finger::down, pearlIslandPlace + Vec2{35, -5}, {0, 35}, noteZ);
}

void AreaMenu::addCheckBox(Node& sea, float left) {
    const auto toggle = [this] {
        DataManager::get().saveData(countsKey, !showsCounts());
        showMissionCounts();
    };
    SmartButton* box = sea.add(make<SingleClickButton>("", whenAllowed(noArea, toggle)));
    box->setPictures("missing_plist/checkbox.png", "", "", PictureSource::file);
    box->position = {left + box->middle().x, sea.size().h - 32};
    // The tick sits in the same list as the counts, so the two can't disagree, and a toggle on the
    // zoomed chart also changes the main one.
    shownByCheckBox_.push_back(box->add(Sprite::file("missing_plist/check.png"), box->middle()));
    const Vec2 beside{box->bounds().right() + 5, box->position.y};
    sea.add(Sprite::file(inLanguage("missing_plist/area_townmission.png")), beside)->anchor = {0, 0.5f};
}

void AreaMenu::addMissionCount(Node& plate, int area) {
    // With nothing unlocked there is no count at all, rather than 0/0.
    if (getUnlockedTown(area) < 1) return;
    const std::string text = fillIn("%d/%d", getFinishTown(area), getUnlockedTown(area));
    Node* count = plate.add(countStrip.make(text), {plate.middle().x, -16});
    count->anchor = {0.5f, 0.5f};
    shownByCheckBox_.push_back(count);
}

void AreaMenu::showMissionCounts() {
    // The list holds references, so the nodes of a zoomed chart that was closed can still be set
    // here.
    for (const Ref<Node>& node : shownByCheckBox_) node->visible = showsCounts();
}

std::function<void()> AreaMenu::whenAllowed(int area, std::function<void()> deed) {
    // Both conditions are checked at the tap and not when the button is made, since the tutorial
    // and the dialog's movement change in between.
    return [=, this] {
        if (Tutorial::get().mayAct(Control::areaChoice, area) && settled()) deed();
    };
}
