#include "ui/header/Header.h"

#include "engine/scene/Stage.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "kit/Dialogs.h"
#include "missions/LuckyWheel.h"
#include "services/Game.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr int controlZ = 5;
constexpr float margin = 10, gap = 15;

Vec2 below(const Node& upper, const Node& node) {
    return {upper.bounds().middle().x, upper.bounds().y - gap - node.size().h / 2};
}

}  // namespace

bool Header::init(Node& hud, std::function<void(HeaderButton)> onButton) {
    onButton_ = std::move(onButton);

    // The top row needs the whole design width, which is more than the narrowed safe area of a tablet.
    const Rect safe = Stage::get().view.safeArea;
    const float right = std::min(Game::SCREEN_SIZE.w, safe.right());
    const float left = std::max(safe.x, std::min(Game::SCREEN_SAFE_LEFT, right - Game::SCREEN_BASE_SIZE.w));

    addPlayer(left);
    addWeatherButtons(left);
    addMoney(hud, right);
    addRightColumn();
    addMiniMission();
    showArea();
    return true;
}

void Header::addPlayer(float left) {
    const bool girl = DataManager::get().loadData(saveKey::gender, 0) == 0;
    playerPortrait = add(button(girl ? "user_girl.png" : "user_boy.png", HeaderButton::player), controlZ);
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
    townBonusButton->opacity = 0;
    townBonusButton->scale.x = 110 / townBonusButton->size().w;

    pearls = add(make<PearlCounter>(), controlZ);
    pearls->position = {portrait.x + pearls->size().w / 2, portrait.y - margin - pearls->size().h / 2};
}

// All on one spot: whoever shows them stacks them.
void Header::addWeatherButtons(float left) {
    const auto addHidden = [&](const Ref<SmartButton>& made) {
        made->visible = false;
        return add(made, {left + gap + made->size().w / 2, below(*playerPortrait, *made).y}, controlZ);
    };
    snowButton = addHidden(makeOnOffButton("btn_snow", {}));
    rainButton = addHidden(makeOnOffButton("btn_rain", {}));
    fireworksButton = addHidden(makeOnOffButton("btn_fireworks", {}));
    ghostButton = addHidden(makeButton("btn_erea_yokai.png", {}));
    if (GameManager::get().nowArea == pearlIsland) ghostButton->position.y -= 60;
    ghostAttention = addAttention(ghostButton->position + ghostButton->middle(), -5);
}

void Header::addMoney(Node& hud, float right) {
    const float row = townNamePlate->position.y - 5;
    money = add(make<MoneyCounter>(), controlZ);
    money->position = {right - 60 - money->size().w / 2, row};

    displayButton = add(button("", HeaderButton::display), {money->bounds().x - 40, row}, controlZ);
    displayButton->visible = false;
    showDisplayMode(false);
    hideButton = hud.add(button("", HeaderButton::hide), {money->bounds().right() + 30, row});
    setShown(true);
}

void Header::addRightColumn() {
    const float right = Game::SCREEN_SAFE_RIGHT;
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

// Closed: it grows out of the portrait.
void Header::addMiniMission() {
    miniMissionPanel = add(Sprite::frame("mini_mission.png"), playerPortrait->position, controlZ);
    miniMissionPanel->opacity = 220;
    miniMissionPanel->setScale(0);
    const Size panel = miniMissionPanel->size();

    miniMissionText = miniMissionPanel->add(makeText("", 15), {10, panel.h - 40});
    miniMissionText->anchor = {0, 0.5};
    miniMissionText->fitInto({270, 22});
    receiveButton = miniMissionPanel->add(makeOnOffButton(inLanguage("btn_receive"), {}));
    receiveButton->position = {panel.w / 2, receiveButton->size().h / 2 + 10};
}

void Header::showArea() {
    const bool island = GameManager::get().nowArea == pearlIsland;
    townNamePlate->showArea();
    money->showWallet();
    pearls->visible = island;
    pearlFeverTimer->showSign();
    missionsButton->visible = !island;
    if (island) missionsAttention->visible = false;
    luckyDrawButton->visible = !island && !GameManager::get().inRoom && luckyDay() != LuckyDay::videoGranted;
    miniMissionText->setFont(GameManager::get().getTextFile());
    showOnOff(*receiveButton, inLanguage("btn_receive"));
}

void Header::setShown(bool shown) {
    constexpr auto open = "btn_hide_open.png", closed = "btn_hide_close.png";
    visible = shown;
    hideButton->setPictures(shown ? open : closed, shown ? closed : open);
}

void Header::showDisplayMode(bool on) {
    if (std::exchange(displayMode_, on) == on) return;
    constexpr auto lit = "missing_plist/btn_display_on.png", unlit = "missing_plist/btn_display_off.png";
    displayButton->setPictures(on ? lit : unlit, on ? unlit : lit, "", PictureSource::file);
}

Ref<SmartButton> Header::button(std::string_view frame, HeaderButton type) {
    return makeButton(frame, [this, type] { onButton_(type); });
}

Node* Header::addAttention(Vec2 at, float rise) {
    Node* mark = addAttentionMark(*this, at, controlZ, rise);
    mark->visible = false;
    return mark;
}
