/*
 * Builds the line that names a calendar's gift. A Line appends pictures and words from left to
 * right and adds up their widths. centered then moves the parts to both sides of the origin and
 * shrinks a line that is too wide. makeGiftCaption decides the order: fireworks, item, gold,
 * tickets, money, closing words.
 */
#include "ui/login/GiftCaption.h"

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "kit/Celebration.h"
#include "kit/Dialogs.h"
#include "kit/MoneyRow.h"
#include "kit/MoneyText.h"
#include "town/Catalogue.h"
#include "town/GameLanguage.h"

using namespace engine;

namespace {

constexpr float pictureHeight = 40, gap = 8, widest = 560;

// Pictures and words, from left to right.
class Line {
public:
    Line(float fontSize, Color ink) : fontSize_(fontSize), ink_(ink) {}

    void addItem(Item item) {
        Sprite* picture = addItemPicture(*node_, item, {.scale = 1, .most = {90, pictureHeight}});
        // Counts the painted width, so that empty margins in the item's picture do not widen the
        // gaps.
        append(*picture, paintedBounds(*picture).w);
    }

    void addIcon(std::string_view frame) {
        Sprite* icon = node_->add(Sprite::frame(frame));
        scaleToHeight(*icon, pictureHeight);
        append(*icon, icon->bounds().w);
    }

    void addWords(std::string_view words) {
        SmartText* text = node_->add(makeText(words, fontSize_));
        text->setTextColor({ink_});
        append(*text, text->size().w);
    }

    void addReward(std::string_view icon, std::string_view amount) {
        // The plus is written only when something already stands in the line, so the first reward
        // goes without.
        if (width_ > 0) addWords("+");
        addIcon(icon);
        addWords(amount);
    }

    Ref<Node> centered() {
        for (const Ref<Node>& child : node_->children()) child->position.x -= width_ / 2;
        node_->setScale(std::min(1.f, widest / width_));
        return node_;
    }

private:
    void append(Node& part, float width) {
        // Adds to x instead of setting it, which keeps the offset a picture came with. Parts 40
        // and 60 wide land at 20 and 78, as the second starts after 40 and the gap of 8.
        part.position.x += width_ + width / 2;
        width_ += width + gap;
    }

    const Ref<Node> node_ = make<Node>();
    const float fontSize_;
    const Color ink_;
    float width_ = 0;
};

}  // namespace

Ref<Node> makeGiftCaption(const SeasonLogin& login, float fontSize) {
    const auto& [item, gold, tickets, money] = login.gift;
    const bool june = login.calendar == Calendar::june;
    Line line(fontSize, june ? hex("264da5") : getLabelColor());

    const bool fireworks = login.calendar == Calendar::anniversary && login.day == 0;
    if (fireworks) line.addIcon("btn_fireworks_on.png");
    if (item) {
        // addItem writes no plus of its own, unlike addReward, so the one after the fireworks is
        // set here.
        if (fireworks) line.addWords("+");
        line.addItem(*item);
        line.addWords(getBuildName(item->type, item->number));
    }
    if (gold > 0) line.addReward(june ? "gold_blu.png" : "gold.png", fillIn("x%d", gold));
    if (tickets > 0) line.addReward("miketicket.png", fillIn("x%d", tickets));
    if (money > 0) line.addReward("money.png", moneyText(money) + (isEnglish() ? "" : LocalizedString("YEN")));
    line.addWords(LocalizedString("OUT_GAME", {2}));
    return line.centered();
}
