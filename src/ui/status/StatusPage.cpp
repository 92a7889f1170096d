/*
 * Builds the rank page from the town's progress and then keeps it current. fill() clears and
 * rebuilds everything for one level; follow() touches just the stamps, the bar and the remaining
 * percentage, and is called again and again by the timer that init() starts. When the level
 * changes under the open page, that timer calls fill() instead. Below the highest rank,
 * addProgress() sets the pointers that follow() needs, so it has to run first.
 */
#include "ui/status/StatusPage.h"

#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "foundation/SaveKeys.h"
#include "kit/Guide.h"
#include "kit/MoneyText.h"
#include "kit/RankText.h"
#include "kit/Tutorial.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/tables/RankTables.h"

using namespace engine;

namespace {

constexpr Vec2 leftMiddle{0, 0.5f}, upperLeft{0, 1};
constexpr Color green{50, 205, 50};
constexpr float portraitScale = 0.7f, lineWidth = 500;

bool opensAreaNext(int level) { return level % 2 == 1 && level < maxTownLevel; }
// So only the even levels 0 to 14 and level 18 also ask for missions and shops.
bool asksOnlyForMoney(int level) { return level % 2 == 1 || level == 16 || level > 19; }

std::string inGreen(std::string_view words) { return "{tag=\"green\"}" + std::string(words) + "{/tag}"; }

void colorLine(SmartText& line) {
    line.setTextColor({getLabelColor()});
    line.setTextColor("green", green);
}

// By TownTarget.
std::vector<std::string> conditionsOf(const TownProgress& progress) {
    const auto pattern = [](int entry) { return LocalizedString("STATUS_PAGE_TEXT", {entry}); };
    const std::string money = fillIn(pattern(2), moneyText(progress.targetMoney));
    if (asksOnlyForMoney(progress.townLv)) return {money};

    // At least one area has to be open, since the target tables are read at this count less one:
    // with 3 open areas, entry 2.
    const int towns = progress.openAreaCount;
    const std::string newestArea = LocalizedString("AREA_NAME", {areaOpenedAs(towns) - 1});
    return {money, fillIn(pattern(0), AREA_TARGET_MISSION[towns - 1]),
            fillIn(pattern(1), AREA_TARGET_SHOP[towns - 1], newestArea)};
}

// Money alone does not fill the bar.
int percentDone(const GameManager& game) {
    const auto& met = game.progress.targetFlags;
    // With the town's percentage at 100 but a flag still unset, the bar stops at 99.
    const bool all = met[TownTarget::money] && met[TownTarget::missions] && met[TownTarget::shops];
    return std::min(game.getTownPercent(), all ? 100 : 99);
}

void pointAt(Node& label) {
    label.setZ(10);
    Sprite* line = label.add(Sprite::frame("line_red.png"), {0, -3}, 5);
    line->anchor = upperLeft;
    // At the line's end: below it stands the next goal.
    addFinger(label, Finger::left, line->position + Vec2{line->size().w + 40, 5}, {10, -10});
}

}  // namespace

void StatusPage::init() {
    fill();
    every(0, [this](float) { GameManager::get().progress.townLv == level_ ? follow() : fill(); });
    after(0.5, [] { Tutorial::get().report(Cue::statusOpened); });
}

void StatusPage::fill() {
    const GameManager& game = GameManager::get();
    clear();
    level_ = game.progress.townLv;
    // clear() took the old text away. Null makes follow() return early, which also keeps it off
    // the old statusBar_, as that is not reset here.
    remaining_ = nullptr;
    // No percentage shown equals -1, so the next follow() writes the new bar and text.
    shownPercent_ = -1;
    statusStamps_.clear();

    addBackdrop(game.currentTutorial == TutorialId::levelUp ? 0 : dimOpacity);  // that one brings its own veil
    frame_ = add(Sprite::frame("frame_m.png"));
    add(makeWayOut("btn_close.png", [this] { close(); }), frame_->middle() - Vec2{15, 55});
    add(Sprite::frame(inLanguage("status.png")), {0, frame_->middle().y - 35});

    const Vec2 first = addPortrait();
    std::string rank = rankText(level_);
    std::ranges::replace(rank, '\n', ' ');
    addLine(LocalizedString("NOW_RANK"), first);
    addLine(inGreen(rank), first - Vec2{0, 40});
    if (level_ < maxTownLevel) addProgress(first - Vec2{0, 85});
    follow();
}

Vec2 StatusPage::addPortrait() {
    // Without a saved gender the default of 0 gives the girl.
    const bool girl = DataManager::get().loadData(saveKey::gender, 0) == 0;
    Sprite* portrait = frame_->add(Sprite::frame(girl ? "girl_07.png" : "boy_07.png"));
    portrait->setScale(portraitScale);
    portrait->position = {portrait->middle().x + 50, frame_->middle().y - 20};
    const Rect box = portrait->bounds();
    if (opensAreaNext(level_)) {
        const Vec2 overHead{portrait->position.x, box.top() - 20};
        frame_->add(Sprite::frame(inLanguage("new_area_open_notice.png")), overHead)->anchor = {0.5f, 0};
    }
    return {box.right() + 50, box.top() - 20};
}

SmartText* StatusPage::addLine(std::string_view markup, Vec2 at) {
    SmartText* line = frame_->add(makeText(markup, 25), at);
    line->anchor = leftMiddle;
    line->fitInto({lineWidth, 36}, Align::left);
    colorLine(*line);
    return line;
}

void StatusPage::addProgress(Vec2 at) {
    remaining_ = addLine("", at);
    Sprite* base = frame_->add(Sprite::frame("soundbar_base.png"), at - Vec2{0, 20});
    base->anchor = upperLeft;
    // The base hangs from its upper left corner, so the bar, held by its left middle, goes about
    // half the base's height lower.
    statusBar_ = frame_->add(Bar::frame("soundbar.png"), base->position - Vec2{1, base->middle().y - 0.5f});
    statusBar_->anchor = leftMiddle;
    statusBar_->scale.y = 1.05f;
    addConditions(base->position - Vec2{0, base->middle().y + 25});
}

void StatusPage::addConditions(Vec2 corner) {
    const GameManager& game = GameManager::get();
    Sprite* box = frame_->add(Sprite::file(inLanguage("missing_plist/status_condition.png")), corner);
    box->anchor = upperLeft;
    for (const std::string& condition : conditionsOf(game.progress)) {
        // The number of stamps so far is this condition's index, as conditionsOf() lists them in
        // the order of TownTarget.
        const int target = int(statusStamps_.size());
        Sprite* stamp = box->add(Sprite::file(inLanguage("missing_plist/crear_stamp.png")), 1);
        // Rows go down by a stamp's height plus 3: with stamps 40 high, the third one stands 86
        // below the first.
        stamp->position = {stamp->middle().x + 20, box->size().h - 53 - (stamp->size().h + 3) * float(target)};
        statusStamps_.push_back(stamp);
        box->add(Sprite::file("UI/stamp_place.png"), stamp->position);

        SmartText* label = box->add(makeText(condition, 21), {stamp->bounds().right() + 5, stamp->position.y});
        label->anchor = leftMiddle;
        label->fitInto({box->size().w - label->position.x - 10, 30}, Align::left);
        if (target == TownTarget::missions && game.currentTutorial == TutorialId::rankMissions) pointAt(*label);
    }
}

void StatusPage::follow() {
    // At the highest rank there is no text, bar or stamp to update.
    if (!remaining_) return;
    const GameManager& game = GameManager::get();
    // A level that asks only for money has one stamp, so only the first flag is read.
    for (size_t target = 0; target < statusStamps_.size(); ++target)
        statusStamps_[target]->visible = game.progress.targetFlags[target];
    if (game.getTownPercent() >= 100) statusStamps_[TownTarget::money]->visible = true;

    const int percent = percentDone(game);
    if (std::exchange(shownPercent_, percent) == percent) return;
    statusBar_->setPercent(float(percent));
    // The bar shows what is done and the text what is left: 37 percent reads as 63%.
    remaining_->setString(LocalizedString("NEXT_LV_TEXT") + " " + inGreen(fillIn("%d%%", 100 - percent)));
    colorLine(*remaining_);
}
