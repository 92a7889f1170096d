/*
 * Runs the pages that follow a rise in rank. showPage() draws one page, and a tap or the claim
 * button brings townUpBtnCallback(), which turns to the next page, pays the gold or closes. The
 * level and the state of the mission bonus decide how far the pages run. What happens outside the
 * dialog, such as the guide, the payment and the gift, goes through the exits, which init() stores
 * before it draws because the first page may already call one.
 */
#include "ui/townup/TownUpDialog.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "kit/Fittings.h"
#include "kit/Guide.h"
#include "kit/RankText.h"
#include "missions/Achievements.h"
#include "missions/Missions.h"
#include "services/AudioManager.h"
#include "town/GameLanguage.h"
#include "ui/rewards/RewardPanels.h"

using namespace engine;

namespace {

constexpr int rankGold = 10;
constexpr int ibisIsle = 11, snowPeaks = 13;  // one picture of each is named unlike the others
constexpr int firstPresent = 9;               // objects, in the order in which their areas open
constexpr Vec2 upperLeft{0, 1};

// The letters of the friend's name, with which the description begins in Japanese and Chinese.
constexpr int RED_NUM[] = {6, 4, 6, 5, 4, 4, 5, 8, 2, 3, 4, 6};

// Answers where the words beside it begin.
float addAtLeft(Node& panel, std::string_view figure) {
    Sprite* sprite = panel.add(Sprite::frame(figure));
    sprite->position = {sprite->middle().x + 30, panel.middle().y - 10};
    return sprite->bounds().right() + 10;
}

SmartText* addWords(Node& panel, std::string_view words, Vec2 corner, Size box) {
    SmartText* text = panel.add(makeText(words, 20), corner);
    text->anchor = upperLeft;
    text->fitInto(box, Align::left);
    return text;
}

}  // namespace

std::string friendPicture(int area) {
    // Area 5 gives chara_gift_05.png.
    return area == ibisIsle ? "icon_people_051.png" : fillIn("chara_gift_%02d.png", area);
}

void TownUpDialog::init(int page, int level, Exits exits) {
    level_ = level;
    exits_ = std::move(exits);
    showPage(page);
}

// Two levels share an area: 4 and 5 both have order 2, the third area to open.
int TownUpDialog::area() const { return areaOpenedAs(order() + 1); }

void TownUpDialog::showPage(int page) {
    // The friend's arrival turns only by its claim button, so the backdrop gets no tap function.
    page == friendComes ? startPage({}) : startPage([this, page] { townUpBtnCallback(page); });
    switch (page) {
    case rank: showRank(); break;
    case friendComes: showFriendComing(); break;
    case friendSpeaks: showFriendSpeaking(); break;
    // Returns here, as celebrate() has played its own sound and the button sound would come on
    // top.
    case presentShines: return celebrate(makePresent(), presentText("PERESENT_NAME"), presentText("PERESENT_DEC"));
    case present:
        fillWithPicture(*addPanel(LocalizedString("GET_MATERIAL")), makePresent(), presentText("PERESENT_NAME"));
        break;
    default:
        panel_ = addPanel(LocalizedString("GET_GOLD"));
        fillWithGold(*panel_, rankGold);
        return AudioManager::get().playSfx("RECEIVED_SEF");
    }
    playButtonSound();
}

void TownUpDialog::showRank() {
    Sprite& panel = *addPanel(LocalizedString("TOWN_LV_UP"));
    panel_ = &panel;
    const float left = addAtLeft(panel, happyPlayerPicture());
    // The new rank begins 98 below the old, so a height of 56 leaves 42 between them for the arrow
    // and the mark.
    const Size box{panel.size().w - left - 50, 56};
    const float top = panel.middle().y + 75;

    addWords(panel, rankText(level_), {left, top}, box);
    panel.add(makeText("↓", 30), {panel.middle().x + 20, top - 78});
    panel.add(Sprite::frame("up.png"), {left, top - 63})->anchor = upperLeft;
    addWords(panel, rankText(level_ + 1), {left, top - 98}, box);
    addNextArrow(panel);
    if (level_ == 0) callParents(0);
}

void TownUpDialog::showFriendComing() {
    Sprite& panel = *addPanel(LocalizedString("TOWN_LV_UP"));
    const Vec2 corner{addFriend(panel), panel.middle().y + 70};
    SmartText* text = addWords(panel, LocalizedString("SP_ACH_DEC", {order()}), corner, {190, 180});
    // The table has twelve entries, so the level may not pass 23.
    if (!isEnglish()) text->colorLetters(0, RED_NUM[order()], hex("ff0000"));

    SmartButton* claim = panel.add(makeButton(inLanguage("btn_recieve.png"), [this] {
        // startPage() checks settled() only for taps on the backdrop, so the button has to ask for
        // itself.
        if (settled()) townUpBtnCallback(friendComes);
    }));
    claim->position = {panel.size().w - 15 - claim->middle().x, panel.middle().y - 20};
}

void TownUpDialog::showFriendSpeaking() {
    Sprite& panel = *addPanel(LocalizedString("SP_CHARA", {order()}));
    const Vec2 corner{addFriend(panel), panel.middle().y + 75};
    addWords(panel, LocalizedString("SP_ACH_COMMENT", {order()}), corner, {300, 180});
    addNextArrow(panel);
}

float TownUpDialog::addFriend(Node& panel) { return addAtLeft(panel, friendPicture(area())); }

Ref<Sprite> TownUpDialog::makePresent() {
    // Objects are numbered by the order of opening, while the pictures below go by the area's own
    // number.
    leaseSheetsOf({BuildType::object, firstPresent + order()});
    return Sprite::frame(fillIn(area() == snowPeaks ? "limited_gift_%02d.png" : "limited_gift_l_%02d.png", area()));
}

std::string TownUpDialog::presentText(std::string_view key) const {
    // The texts count from 0, and past pearlIsland the index falls one further behind the area's
    // number.
    return LocalizedString(key, {area() - (area() > pearlIsland ? 2 : 1)});
}

void TownUpDialog::townUpBtnCallback(int page) {
    if (level_ % 2 != 0) {  // the next area follows
        dismiss();
        return playButtonSound();
    }
    const int reward = getMissionBonus(level_, true, false);
    // A reward claimed before leaves out the last two pages, so the gold is not offered again.
    const int lastPage = reward == MissionState::claimed ? presentShines : gold;
    if (page < lastPage) return showPage(page + 1);

    // On the last page, a reward in a state other than complete just closes the dialog.
    reward == MissionState::complete ? claimGold() : void(dismiss());
    playButtonSound();
}

void TownUpDialog::claimGold() {
    getMissionBonus(level_, true, true);
    exits_.paid(rankGold);
    AudioManager::get().playSfx("RECEIVED_SEF");
    // After the very first rise the parents speak, and the gift exit is not called from here.
    level_ == 0 ? callParents(1) : runAfter(0.4, exits_.gift);
}

// The panel makes way: their balloon would cover its last line.
void TownUpDialog::callParents(int page) {
    panel_->run(moveTo(popSeconds, {0, 100}));
    exits_.guide(page);
}

void TownUpDialog::runAfter(double seconds, std::function<void()> deed) {
    mover().run(sequence(wait(seconds), call(std::move(deed))), popTag);
}
