/*
 * Lists lifetime totals and, below them, the player's rank with a button for the leaderboard. A
 * table ties each title to a saved amount and its unit; init() lays out one line per entry and
 * then the rank line. A repeating callback reads the saved amounts and the ranking again, so the
 * texts follow changes while the node is open. The Ranking is borrowed by pointer and has to
 * outlive this node.
 */
#include "ui/room/Records.h"

#include "foundation/LocaleManager.h"
#include "foundation/SaveKeys.h"
#include "kit/Dialogs.h"
#include "kit/MoneyText.h"
#include "platform/Commas.h"
#include "town/GameLanguage.h"
#include "town/Wallet.h"

using namespace engine;

namespace {

constexpr float titleX = 180, valueX = 600, firstLineY = 430, lineHeight = 50, widestValue = 385;
constexpr float fontSize = 28;

struct Total {
    std::string_view titleKey;
    const char* saveKey;
    std::string_view unitKey;
};

// The order here is the order on the screen, and process() pairs entry i with values_[i].
constexpr Total totals[] = {
    {"RECORD_TOTAL_MONEY_GOT", saveKey::totalMoney, "YEN"},
    {"RECORD_TOTAL_MONEY_SPEND", saveKey::totalSpent, "YEN"},
    {"RECORD_TOTAL_GOLD_GOT", saveKey::totalGold, "PIECE"},
    {"RECORD_TOTAL_TAP", saveKey::gimmicksTapped, "TIMES"},
    {"RECORD_TOTAL_KOMI_KILLED", saveKey::hindrancesFought, "TIMES"},
    {"RECORD_WATCH_VIDEO", saveKey::videosSeen, "TIMES"},
};

std::string textOf(const Total& total) { return moneyText(loadAmount(total.saveKey)) + LocalizedString(total.unitKey); }

}  // namespace

bool Records::init(const Ranking& ranking) {
    ranking_ = &ranking;
    // The size is read before the push, so the first line is number 0 at y 430, the next lies at
    // 380. After six entries the rank line gets number 6 and y 130.
    for (const Total& total : totals) values_.push_back(addLine(total.titleKey, int(values_.size())));
    for (SmartText* value : values_) value->fitInto({widestValue, 44}, Align::left);
    rankLabel_ = addLine("RECORD_RANKING_TEXT", int(values_.size()));
    showRankingButton_ = add(makeOnOffButton(inLanguage("btn_show"), Ranking::showLeaderboard));
    showRankingButton_->anchor.x = 0;
    process();
    every(0, [this](float) { process(); });
    return true;
}

// Answers the label of its value.
SmartText* Records::addLine(std::string_view titleKey, int line) {
    const float y = firstLineY - lineHeight * float(line);
    add(makeText(LocalizedString(titleKey), fontSize), {titleX, y})->anchor.x = 0;
    SmartText* value = add(makeText("", fontSize), {valueX, y});
    value->anchor.x = 0;
    return value;
}

void Records::process() {
    for (size_t line = 0; line < values_.size(); ++line) values_[line]->setText(textOf(totals[line]));
    showRank();
}

void Records::showRank() {
    const bool ranked = ranking_->scorePosted;
    // Rank 0 means that there is none to show yet: the label reads "no.--" in English and "--位"
    // otherwise.
    const std::string place = ranking_->rank == 0 ? "--" : std::to_string(ranking_->rank);
    const std::string rank = isEnglish() ? "no." + place : place + "位";
    rankLabel_->setText(ranked ? rank : LocalizedString("RANKING_IF_SCORE_IS_TOO_LOW"));
    rankLabel_->setFontSize(ranked ? fontSize : 18);
    rankLabel_->setTextColor({ranked ? getLabelColor() : Color{252, 95, 38}});
    showRankingButton_->visible = ranked;
    // The label's width depends on its text and font size, so the button can be placed only after
    // both are set.
    showRankingButton_->position = rankLabel_->position + Vec2{rankLabel_->size().w + 20, 0};
}

void Records::addComma(Label& number) { number.setText(withCommas(number.text())); }
