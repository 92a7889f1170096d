/*
 * Leads from a title page through the cylinder's show to a drawn card, under a garland that stays
 * throughout. page_ holds the title page and then the show, while the card is added to the dialog
 * itself. The draw button notes the day and takes the gift before the show begins; giftDue_
 * carries the gift to closing, which hands it out. The steps are chained by delays and by the
 * callback that the show calls at its end.
 */
#include "ui/events/Fortune.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "foundation/Chance.h"
#include "foundation/LocaleManager.h"
#include "kit/Celebration.h"
#include "kit/Motions.h"
#include "missions/NewYearFortune.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "town/GameLanguage.h"
#include "ui/events/FortuneShow.h"

using namespace engine;

namespace {

constexpr int cardCount = 5, sheetCount = 3;
constexpr double cardAlone = 1;  // seconds, before its buttons come

Sprite* fadingIn(Sprite* sprite) {
    sprite->opacity = 0;
    sprite->run(fadeIn(0.5));
    return sprite;
}

}  // namespace

bool Fortune::isDue() { return isFortuneDue(); }

void Fortune::init(Exits exits) {
    exits_ = std::move(exits);
    for (int i = 0; i < sheetCount; ++i) lease(fillIn("plist/9_ui/ui_fortune2022-%d.plist", i));
    addBackdrop();
    Sprite* garland = fadingIn(add(Sprite::frame("bg_fortune.png"), {0, Game::SCREEN_CENTER.y + 30}, 10));
    garland->anchor = {0.5f, 1};
    // Scaled to the screen's width: a garland 500 wide on a screen of 600 gets 1.2, in height as
    // well.
    garland->setScale(Game::SCREEN_SIZE.w / garland->size().w);
    showTitlePage();
}

void Fortune::showTitlePage() {
    page_ = add(make<Node>());
    Sprite* frame = fadingIn(page_->add(Sprite::frame("frame_fortune.png"), {0, -70}));
    page_->add(Sprite::frame(inLanguage("title_fortune.png")), {0, frame->bounds().top() + 20});

    // The label, the description and the plate are placed by these bounds, so they follow the
    // picture when a language has one of another size.
    const Rect top =
        fadingIn(frame->add(Sprite::frame(inLanguage("img_top_fortune_2022.png")), frame->middle() + Vec2{0, 50}))
            ->bounds();
    fadingIn(frame->add(Sprite::frame(inLanguage("newyear_limitedtime.png")), {top.x - 10, top.top()}))->anchor.x = 0;
    addDescription(*frame, {top.middle().x, top.y - 36});
    Sprite* plate = frame->add(Sprite::file("missing_plist/tag_base.png"), {top.right(), top.top() + 5});
    plate->anchor = {1, 0};
    plate->add(makeText(LocalizedString("FORTUNE_LIMIT"), 20), plate->middle())->setTextColor({white});

    SmartButton* draw = frame->add(makeButton(inLanguage("btn_fortune.png"), [this] { fortuneBtnCallback(); }));
    draw->position = {frame->middle().x, draw->middle().y + 30};
    addCornerCloseButton(*frame, {20, 20}, [this] { close(); });
}

void Fortune::addDescription(Node& frame, Vec2 at) {
    const Vec2 stretch{isEnglish() ? 1.2f : 1, 5 / 7.f};
    // Whoever owns the ground gets other words, without the line behind them.
    if (!ownsFortuneGround()) fadingIn(frame.add(Sprite::frame("green_line.png"), at))->scale = stretch;
    SmartText* text =
        frame.add(makeText(LocalizedString(ownsFortuneGround() ? "NEWYEAR_DEC2" : "NEWYEAR_DEC"), 17), at);
    text->setAlign(Align::center);
    text->setLineSpacing(getLanguageLineSpace());
    text->setTextColor("colorG", hex("ff262b"));
}

void Fortune::fortuneBtnCallback() {
    if (!settled()) return;
    playButtonSound();
    // Noted here and again in closing, so leaving the title page without a draw uses up the day
    // too.
    noteFortuneDay();
    giftDue_ = takeFortuneGift();  // saved with the draw, and shown when the card is closed
    // The draw and close buttons are children of the frame, so the search goes two levels below
    // page_.
    for (const Ref<Node>& part : page_->children())
        for (const Ref<Node>& piece : part->children())
            if (piece->touchable()) piece->remove();
    fadeAll(*page_, 0.5);
    // Waits for the half second of fading, then empties page_ so that the show has it to itself.
    after(0.5, [this] {
        page_->clear();
        playFortuneShow(*page_, [this] { showCard(); });
    });
}

void Fortune::showCard() {
    fadeAll(*page_, 0.3);
    AudioManager::get().playSfx("FORTUNE_SEF2");
    // Counts from 0 while the pictures count from 1: result 2 shows 2022_fortune_03.png. The share
    // callback gets the number that counts from 0.
    fortuneResult_ = dice(cardCount);
    const auto picture = [this](std::string_view pattern) {
        return Sprite::frame(fillIn(pattern, fortuneResult_ + 1));
    };
    // The verse's height on the card depends on the language: English first, then an empty
    // language file, then the rest.
    const float verseHeight = isEnglish() ? 180 : getLanguageFile().empty() ? 140 : 130;

    Sprite* card = add(Sprite::frame(inLanguage("fortune_result.png")));
    const Size size = card->size();
    card->add(picture("2022_fortune_0%d.png"), {size.w - 300, size.h / 2});
    card->add(picture("tx_title_0%d.png"), {size.w - 50, 145});
    card->add(picture(inLanguage("tx_fortune_0%d_01.png")), {240, size.h - 60});
    card->add(picture(inLanguage("tx_fortune_0%d_02.png")), {243, verseHeight});
    addConfetti(*this, {});

    showAfter(*addCornerCloseButton(*card, {20, 20}, [this] { close(); }), cardAlone);
    shareButton_ = add(makeButton(inLanguage("btn_share.png"), [this] {
        if (settled()) exits_.share(fortuneResult_);
    }));
    // Heights count from the screen's centre. With a button 80 high and a centre at 480, 40 + 20 -
    // 480 puts its middle at -420 and its lower edge 20 above the screen's bottom.
    shareButton_->position.y = shareButton_->middle().y + 20 - Game::SCREEN_CENTER.y;
    showAfter(*shareButton_, cardAlone);
}

Dialog::Leave Fortune::closing() {
    noteFortuneDay();
    // The flag is cleared as it is read, so the gift is handed over once even if closing runs
    // again.
    if (std::exchange(giftDue_, false)) {
        AudioManager::get().playSfx("RECEIVED_SEF");
        exits_.gift(fortuneShop);
    }
    return Leave::fade;
}
