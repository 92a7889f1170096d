/*
 * Frames the two pages of the material shop with tabs, purses and a close button. The close button
 * belongs to the window, while page, purses and tabs hang on frameSprite_ and are thrown away and
 * rebuilt by createMenu at each change of tab. The pages receive the window itself, so that they
 * can ask whether it is settled and open their dialogs over it.
 */
#include "ui/materials/MaterialLayer.h"

#include "kit/Fittings.h"
#include "kit/MoneyRow.h"
#include "kit/Tutorial.h"
#include "town/GameManager.h"
#include "ui/materials/LotteryPage.h"
#include "ui/materials/OfferPage.h"

using namespace engine;

void MaterialLayer::init(Tab tab) {
    addBackdrop(0);
    frameSprite_ = add(Sprite::frame("frame_achievement.png"), {0, -20});
    add(makeWayOut("btn_close.png", [this] { close(); }),
        frameSprite_->position + frameSprite_->middle() - Vec2{20, 10}, 5);
    createMenu(tab);
}

Dialog::Leave MaterialLayer::closing() {
    // While the tutorial does not allow the catalogue, a request to close has no effect.
    return Tutorial::get().mayAct(Control::catalogue) ? Leave::shrink : Leave::ignore;
}

void MaterialLayer::createMenu(Tab tab) {
    const Size frame = frameSprite_->size();
    // Everything on the frame goes, the old page included, so no pointer to a tab, purse or page
    // may be kept from one call to the next.
    frameSprite_->clear();
    if (tab == offers) {
        frameSprite_->add(make<OfferPage>(*this, frame));
        addPurse("ticket_amount.png", {125, frame.h - 50}, [] { return GameManager::get().getMyTicket(); });
    } else {
        frameSprite_->add(make<LotteryPage>(*this, frame));
    }
    // The frame hides the header's figure.
    addPurse("gold_amount.png", {frame.w - 125, frame.h - 50}, [] { return GameManager::get().getMyGold(); });

    addTab(offers, tab == offers);
    SmartButton* lotteryTab = addTab(lottery, tab == lottery);
    // Asked after the page is made, since a LotteryPage calls markLotterySeen in its init.
    if (!isLotteryNew()) return;
    Sprite* mark = lotteryTab->add(Sprite::frame(inLanguage("new.png")), 5);
    mark->position = {mark->middle().x + 10, lotteryTab->size().h - 10};
    bob(*mark, {0, 10});
}

SmartButton* MaterialLayer::addTab(Tab tab, bool chosen) {
    const auto choose = [this, tab] {
        // A finger may have rested here since before the page asked a question, whose answer needs that page.
        const auto isDialog = [](Node* child) { return dynamic_cast<Dialog*>(child) != nullptr; };
        if (!settled() || std::ranges::any_of(children(), isDialog)) return;
        playButtonSound();
        createMenu(tab);
    };
    SmartButton* button = frameSprite_->add(makeWindowTab(tab == offers ? "mat_shop" : "special_text", chosen, choose));
    const float width = button->size().w;
    // Tabs stand side by side with a gap of 10: at a width of 200 their centres are at 150 and
    // 360. The chosen one sits 5 lower than the other.
    button->position = {width / 2 + 50 + (width + 10) * int(tab), frameSprite_->size().h + (chosen ? 4 : 9)};
    return button;
}

void MaterialLayer::addPurse(std::string_view picture, Vec2 at, std::function<int()> count) {
    constexpr float room = 120;
    Sprite* purse = frameSprite_->add(Sprite::frame(picture), at, 10);
    purse->setScale(0.85f);
    Digits* figure = purse->add(moneyStrip.make(), {112, 21});
    figure->anchor = {0.5f, 0.5f};
    const auto refresh = [figure, count](float) {
        figure->setText(std::to_string(count()));
        // Long figures shrink to fit the purse and short ones are never enlarged: a width of 160
        // gives 0.75, one of 80 stays at 1.
        figure->setScale(std::min(1.f, room / figure->size().w));
    };
    // The first call fills in the figure at once; the repeated ones keep it right when a purchase
    // or a draw changes the amount.
    refresh(0);
    figure->every(0, refresh);
}
