/*
 * Builds and updates the controls at the top of the screen: player and town name at the left,
 * money in the upper right, and a column of buttons below each side. init creates them in an order
 * where later parts take their place from earlier ones, and presses go through onButton_. process
 * refreshes counters and the ghost button, showArea adapts the set to the current area, and
 * arrangeLeftColumn makes room for the mini mission panel. Visibility and stacking are separate
 * steps, so arrangeLeftColumn has to follow whenever a button of the left column appears or goes.
 */
#include "ui/header/Header.h"

#include "engine/action/Actions.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "kit/Dialogs.h"
#include "kit/HudArea.h"
#include "kit/SingleClickButton.h"
#include "missions/DailyMissions.h"
#include "missions/LuckyWheel.h"
#include "missions/ShopMissions.h"
#include "missions/TownMissions.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "town/Season.h"

using namespace engine;

namespace {

constexpr int controlZ = 5;
constexpr float margin = 10, gap = 15;

// Answers the middle for a node hung under another: if the upper one ends at 500 and the node is
// 80 tall, y is 500 - 15 - 40 = 445.
Vec2 below(const Node& upper, const Node& node) {
    return {upper.bounds().middle().x, upper.bounds().y - gap - node.size().h / 2};
}

}  // namespace

bool Header::init(Node& hud, std::function<void(HeaderButton)> onButton) {
    onButton_ = std::move(onButton);

    const float left = hudArea().x;
    // The order matters: addPlayer makes the column and the name plate that the next steps measure
    // from, and addRightColumn needs the hide button from addMoney.
    addPlayer(left);
    addWeatherButtons(left);
    addMoney(hud, hudArea().right());
    addRightColumn();
    miniMissionPanel = add(make<MiniMissionPanel>(*playerPortrait, *money), controlZ);
    newsCorner_.x = left;
    showArea();
    // After showArea, because the stacking depends on whether the pearls are visible.
    arrangeLeftColumn();
    return true;
}

void Header::addPlayer(float left) {
    // 0 stands for the girl, and is also taken when nothing has been saved.
    const bool girl = DataManager::get().loadData(saveKey::gender, 0) == 0;
    const auto onTap = [this] { onButton_(HeaderButton::player); };  // it opens a panel, and closes it again
    playerPortrait = add(make<SingleClickButton>(girl ? "user_girl.png" : "user_boy.png", onTap), controlZ);
    const Vec2 half = playerPortrait->middle();
    playerPortrait->position = {left + margin + half.x, Game::SCREEN_SIZE.h - margin - half.y};
    const Rect portrait = playerPortrait->bounds();
    const float row = playerPortrait->position.y;

    townNamePlate = add(make<TownPlate>(), controlZ);
    townNamePlate->position = {portrait.right() + margin + townNamePlate->size().w / 2, row};
    townNamePlate->onClick = [this](Button&) { onButton_(HeaderButton::name); };
    const Rect plate = townNamePlate->bounds();

    playerAttention = addAttention({left + 60, row}, -5);
    playerAttention->anchor = {0, 0};
    add(button("btn_namechange.png", HeaderButton::name), {plate.right() + 20, row}, controlZ);

    townBonusButton = add(button("erea_townbonus.png", HeaderButton::townBonus), {plate.x + 55, row}, controlZ);
    // Drawn fully transparent over the name plate and stretched to a width of 110; a picture 55
    // wide would get a scale of 2.
    townBonusButton->opacity = 0;
    townBonusButton->scale.x = 110 / townBonusButton->size().w;

    // Pearls and weather buttons share this parent, so that one move shifts them all when the
    // panel opens.
    column_ = add(make<Node>(), controlZ);
    pearls = column_->add(make<PearlCounter>());
    pearls->position = {portrait.x + pearls->size().w / 2, portrait.y - margin - pearls->size().h / 2};
}

// Only x is final here; resetWeatherBtnPos sets each y.
void Header::addWeatherButtons(float left) {
    const auto addHidden = [&](const Ref<SmartButton>& made) {
        made->visible = false;
        return column_->add(made, {left + gap + made->size().w / 2, 0});
    };
    const auto addSwitch = [&](std::string_view stem) {
        const Ref<SingleClickButton> made = make<SingleClickButton>("", nullptr);
        showOnOff(*made, stem);
        return addHidden(made);
    };
    snowButton = addSwitch("btn_snow");
    rainButton = addSwitch("btn_rain");
    fireworksButton = addSwitch("btn_fireworks");
    ghostButton = addHidden(button("btn_erea_yokai.png", HeaderButton::ghostBook));
    // Twice the middle is the corner opposite the button's origin. As a child, the mark moves and
    // vanishes with its button.
    ghostAttention = addAttentionMark(*ghostButton, ghostButton->middle() * 2, 0, -5);
}

void Header::addMoney(Node& hud, float right) {
    const float row = townNamePlate->position.y - 5;
    money = add(make<MoneyCounter>(), controlZ);
    // Leaves 60 free at the right edge, and the hide button's middle goes into the centre of that
    // space, 30 from either side.
    money->position = {right - 60 - money->size().w / 2, row};

    const auto makeSwitch = [this](HeaderButton type) {
        return make<SingleClickButton>("", [this, type] { onButton_(type); });
    };
    displayButton = add(makeSwitch(HeaderButton::display), {money->bounds().x - 40, row}, controlZ);
    displayButton->visible = false;
    showDisplayMode(false);
    // Added to the hud and not to the header, since setShown hides the whole header and this
    // button must remain to bring it back.
    hideButton = hud.add(makeSwitch(HeaderButton::hide), {money->bounds().right() + 30, row});
    hideButton->leavesScreen = true;
    setShown(true);
}

void Header::addRightColumn() {
    const float right = hudArea().right();
    pearlFeverTimer = add(make<PearlFeverTimer>(), controlZ);
    const Size sign = pearlFeverTimer->signSize();
    pearlFeverTimer->position = {right - margin - sign.w / 2, townNamePlate->bounds().y - sign.h - 33};

    missionsButton = add(button("btn_mission.png", HeaderButton::missions), controlZ);
    missionsButton->anchor = {1, 0.5};
    missionsButton->position = {right - 30, hideButton->position.y - 80};
    missionsAttention = addAttention(missionsButton->position - Vec2{30, 0}, 5);
    missionsAttention->anchor = {0, 0};

    luckyDrawButton = add(button("btn_mike_roulette.png", HeaderButton::luckyDraw), controlZ);
    luckyDrawButton->position = below(*missionsButton, *luckyDrawButton);
    removeAllButton = add(button("btn_allremove.png", HeaderButton::removeAll), controlZ);
    removeAllButton->position = below(*luckyDrawButton, *removeAllButton);
    removeAllButton->visible = false;
}

void Header::process(float dt) {
    const GameManager& game = GameManager::get();
    money->process(dt);
    pearls->process();
    // Sets visibility only; the buttons are not stacked again here.
    ghostButton->visible = isInEvent() == SeasonEventId::halloween2021 && !game.inRoom;
    ghostAttention->visible = game.collection.ghostBookMark;
}

void Header::arrangeLeftColumn() {
    const float drop = miniMissionPanel->isOpen() ? miniMissionPanel->size().h : 0;
    // The slide starts only when the drop has changed, so repeated calls do not restart it.
    if (std::exchange(columnDrop_, drop) != drop) {
        column_->stopAll();
        column_->run(moveTo(popSeconds, {0, -drop}));
    }
    // The stacking knows nothing of the drop, so it is taken off here. The corner gets its final
    // place at once, while the column is still sliding.
    newsCorner_.y = resetWeatherBtnPos() - drop;
}

float Header::resetWeatherBtnPos() {
    constexpr float roomForPearls = 60;
    float top = playerPortrait->bounds().y - gap - (pearls->visible ? roomForPearls : 0);
    // Hidden buttons get a place but use up no height. With top at 600, a hidden rain button and a
    // visible snow button, both 80 tall, are centred at 560, and the next one starts at 600 - 95 =
    // 505.
    for (Node* button : {rainButton, snowButton, fireworksButton, ghostButton}) {
        button->position.y = top - button->middle().y;
        if (button->visible) top -= button->size().h + gap;
    }
    return top;
}

// The missions' mark stays until all that is new has been looked at.
void Header::updateAttentionMarks() {
    const GameManager& game = GameManager::get();
    playerAttention->visible = getMiniMission() >= 0 && !miniMissionPanel->isOpen();
    // On the island and in the room the mark keeps its last state; showArea hides it on the
    // island.
    if (game.nowArea != pearlIsland && !game.inRoom)
        missionsAttention->visible = isNewTown() || isNewDaily() || isNewShopMission(0);
}

void Header::showArea() {
    const bool island = GameManager::get().nowArea == pearlIsland;
    townNamePlate->showArea();
    money->showWallet();
    pearls->visible = island;
    pearlFeverTimer->showSign();
    missionsButton->visible = !island;
    // The mark is a child of the header, not of the missions button, so it does not vanish along
    // with it.
    if (island) missionsAttention->visible = false;
    miniMissionPanel->showLanguage();
    // Hidden on the island, in the room, and while luckyDay answers videoGranted.
    luckyDrawButton->visible = !island && !GameManager::get().inRoom && luckyDay() != LuckyDay::videoGranted;
}

void Header::setShown(bool shown) {
    constexpr auto open = "btn_hide_open.png", closed = "btn_hide_close.png";
    visible = shown;
    hideButton->setPictures(shown ? open : closed, shown ? closed : open);
}

void Header::showDisplayMode(bool on) {
    // Stores the new mode and leaves early if it is the old one, so the pictures are set only on a
    // change.
    if (std::exchange(displayMode_, on) == on) return;
    constexpr auto lit = "missing_plist/btn_display_on.png", unlit = "missing_plist/btn_display_off.png";
    displayButton->setPictures(on ? lit : unlit, on ? unlit : lit, "", PictureSource::file);
}

Ref<SmartButton> Header::button(std::string_view frame, HeaderButton type) {
    // onButton_ is read at the press, not copied into each button.
    return makeButton(frame, [this, type] { onButton_(type); });
}

Node* Header::addAttention(Vec2 at, float rise) {
    Node* mark = addAttentionMark(*this, at, controlZ, rise);
    // Marks begin hidden, and updateAttentionMarks decides when they show.
    mark->visible = false;
    return mark;
}
