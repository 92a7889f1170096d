/*
 * Keeps one row of buttons at the lower left in step with the current area, and two corner buttons
 * at the right that outlast each change of row. process runs the upkeep: it rebuilds the row when
 * the area no longer matches row_.place, then sets season and badge visibility. Each row is built
 * through beginRow, which empties rowNode_ and row_ together, and presses of the town's and
 * island's buttons end in onButton_.
 */
#include "ui/footer/Footer.h"

#include "engine/action/Actions.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "kit/Dialogs.h"
#include "kit/HudArea.h"
#include "missions/Achievements.h"
#include "missions/EventPresents.h"
#include "missions/NewMarks.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/Season.h"
#include "town/Tutorials.h"

using namespace engine;

namespace {

constexpr float margin = 30;

bool hasCombineNews(GameManager& game) {
    return std::ranges::any_of(std::array{RecipeKind::shop, RecipeKind::facility, RecipeKind::material}, [&](int kind) {
        return game.collection.newCombineMarks[kind] || game.isNewCombineShop(kind, -1, false);
    });
}

}  // namespace

bool Footer::init(std::function<void(FooterButton)> onButton) {
    onButton_ = std::move(onButton);
    infoButton = add(make<NoticeButton>([this] { onButton_(FooterButton::notices); }));
    infoButton->position = {hudArea().right() - margin - infoButton->middle().x, hudArea().y + 20};
    presentButton = add(make<PresentButton>([this] { onButton_(FooterButton::present); }));
    // Both corner buttons are placed by their lower edge, so this one starts 10 above the top of
    // the other.
    presentButton->position = infoButton->position + Vec2{0, infoButton->size().h + 10};
    rowNode_ = add(make<Node>());
    // Comes last, because it uses both corner buttons and rowNode_.
    rebuild();
    return true;
}

float Footer::top() { return hudArea().y + 225; }

void Footer::process() {
    const GameManager& game = GameManager::get();
    const bool inRoom = row_.place == Place::room;
    // The room's row is left alone, whatever the area is. Otherwise a mismatch rebuilds: on the
    // island with the town's row still up, true differs from false.
    if (!inRoom && (game.nowArea == pearlIsland) != (row_.place == Place::island)) rebuild();

    presentButton->visible = isInEvent() == SeasonEventId::christmas2021 && !inRoom;
    if (row_.fan) row_.fan->event3rdTag->visible = isInEvent() == SeasonEventId::summer2021;
    // During a tutorial the mission and combine badges stay as they are; a fresh row has them
    // hidden.
    if (game.currentTutorial == TutorialId::none) updateBadges();
}

void Footer::updateBadges() {
    GameManager& game = GameManager::get();
    if (row_.missionBadge) row_.missionBadge->visible = isNewMission(-1);
    if (row_.combineBadge) row_.combineBadge->visible = hasCombineNews(game);
}

void Footer::refreshMaterialBadge() {
    // Not part of process, so whoever changes what is new must call this; without a fan it does
    // nothing.
    if (row_.fan) row_.fan->materialBadge->visible = isNewLockMaterial(-1);
}

void Footer::rebuild() {
    GameManager::get().nowArea == pearlIsland ? addIslandRow() : addTownRow();
    infoButton->showSeason();
    // With nothing saved yet the key counts as unseen, so the present button shakes from the
    // start.
    presentButton->shake(DataManager::get().loadData(saveKey::ticketExchangeUnseen, true) || canChangeTicket());
}

void Footer::showBackButton(std::function<void()> onBack) {
    beginRow(Place::room);
    addBackButton(*rowNode_, std::move(onBack));
}

void Footer::beginRow(Place place) {
    rowNode_->clear();
    // row_ points to children of rowNode_, so it has to be reset along with them, or process would
    // touch nodes that are gone.
    row_ = {place};
}

void Footer::addTownRow() {
    beginRow(Place::town);
    row_.fan = rowNode_->add(make<Fan>(hudArea().origin(), onButton_));
    row_.fan->roomBadge->visible = !getTutor(TutorialId::roomAtNight);
    refreshMaterialBadge();

    const Rect toggle = row_.fan->menuToggle->bounds();
    SmartButton* achievements = addButton("btn_achievement.png", FooterButton::achievements);
    achievements->setScale(Fan::buttonScale);
    // The scale is set first, because bounds().h here must be the height as drawn.
    achievements->position = {toggle.middle().x, toggle.top() + Fan::gap + achievements->bounds().h / 2};
    row_.missionBadge = addAttentionMark(*rowNode_, achievements->position + achievements->middle() * 0.6f, 0, -5);
    row_.missionBadge->visible = false;
}

void Footer::addIslandRow() {
    beginRow(Place::island);
    Vec2 corner = hudArea().origin() + Vec2{margin, margin};
    // Lays buttons from left to right: after one 80 wide the next starts 80 plus the gap of 10
    // further on.
    const auto addNext = [&](std::string_view picture, FooterButton which) {
        SmartButton* button = addButton(picture, which);
        button->position = corner + button->middle();
        corner.x += button->size().w + Fan::gap;
        return button;
    };
    addNext("btn_back.png", FooterButton::areas);
    SmartButton* combine = addNext(isEnglish() ? "en/btn_pearlshop.png" : "btn_pearlshop.png", FooterButton::combine);
    SmartButton* materials = addNext(inLanguage("btn_townmaterial_shop.png"), FooterButton::materialShop);
    // hop finds island buttons by these tags, so a button without one stays still.
    combine->tag = int(FooterButton::combine);  // these two hop
    materials->tag = int(FooterButton::materialShop);

    row_.combineBadge = addAttentionMark(*rowNode_, combine->position + combine->middle() - Vec2{20, 20}, 0, 10);
    row_.combineBadge->visible = false;
}

SmartButton* Footer::addButton(std::string_view picture, FooterButton which) {
    return rowNode_->add(makeButton(picture, [this, which] { onButton_(which); }));
}

void Footer::hop(FooterButton pressed) {
    if (pressed == FooterButton::toggle || pressed == FooterButton::settings) return;
    // May well be null, as for a button that stands outside the fan; then nothing hops.
    Node* button = row_.fan ? row_.fan->button(pressed) : rowNode_->child(int(pressed));
    // This one belongs to no row, so it is looked up apart from them.
    if (pressed == FooterButton::notices) button = infoButton;
    // One that is still on its way would come down beside its place.
    if (button && !button->busy()) button->run(sequence(moveBy(0.1, {0, 10}), moveBy(0.1, {0, -10})));
}
