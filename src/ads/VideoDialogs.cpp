/*
 * Builds what the player reads around a video: the speech frame of an offer, the help dialog and
 * the gift dialog. The texts are fetched by index and the looks by type, while bringsGifts()
 * switches wording and buttons between watching a video and taking a gift. The frame decides
 * nothing about the play itself and just wires the callbacks it is given. Both dialogs build their
 * content in init() on the panel that addCatPanel makes.
 */
#include "ads/VideoDialogs.h"

#include "ads/AdsManager.h"
#include "foundation/LocaleManager.h"
#include "kit/Guide.h"
#include "kit/MoneyRow.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr int moneyLabelText = 4;
constexpr double growSeconds = 0.3;

std::string offerText(int index) { return LocalizedString("VIDEO_TEXT", {index}); }

std::string bodyOf(VideoType type) {
    // A gift's text is found by the type's number, a video's by the index after its title: balloon
    // has 0 and 1, band 2 and 3, pearl 5 and 6, circus 7 and 8. Index 4 is the label of the money
    // preview.
    return bringsGifts() ? LocalizedString("GIFT_TEXT", {int(type)}) : offerText(lookOf(type).text + 1);
}

void addMoneyPreview(Node& frame, Vec2 at) {
    GameManager& game = GameManager::get();
    Node* place = frame.add(make<Node>(), at);
    const float width =
        setTrillionImg(MoneyRow::addTo(frame, moneyStrip), game.videoAddMoney(videoIncomeSeconds, false), *place,
                       {.digitWidth = 20, .align = MoneyAlign::left, .currencyMark = true});
    // The width of the amount moves the label, so that it starts 10 behind the last digit however
    // long the number is; the anchor at 0 makes at its left end.
    frame.add(makeText(offerText(moneyLabelText), 23), at + Vec2{width + 10, 0})->anchor.x = 0;
}

// The cat looks over its upper edge.
Sprite* addCatPanel(Node& dialog, const Ref<Sprite>& cat, std::string_view title) {
    Sprite* panel = dialog.add(Sprite::frame("small_dialog.png"), 5);
    panel->add(cat, {cat->middle().x + 110, panel->size().h + cat->middle().y - 7}, 20);
    addTitle(*panel, title)->setFontSize(21);
    return panel;
}

}  // namespace

bool bringsGifts() { return AdsManager::get().isSkipAds(); }

Ref<Sprite> makeOfferFrame(VideoType type, const OfferButtons& buttons) {
    const bool onTheLeft = type == VideoType::circus;  // of its offer
    const Ref<Sprite> frame = Sprite::frame(onTheLeft ? "ad_movie_frame_r.png" : "ad_movie_frame.png");
    const auto [width, height] = frame->size();
    const bool english = isEnglish();
    // The circus's frame has its content further left: the close button and body move by the full
    // 40, the title by half. In a frame 400 wide the title goes from 215 to 195 and the body from
    // 225 to 185.
    const float shift = onTheLeft ? -40 : 0;
    addCornerCloseButton(*frame, {25 + shift, 15}, buttons.close);
    frame->add(makeText(offerText(lookOf(type).text), english ? 23 : 24), {width / 2 + 15 + shift / 2, height - 20})
        ->fitInto({width - 120, 30});

    SmartText* body = frame->add(makeText(bodyOf(type), 23), {width / 2 + 25 + shift, height - 150});
    body->setTextAreaSize({width - 80, 200});
    if (!getLanguageFile().empty()) body->setLineSpacing(getLanguageLineSpace());
    colorMarkedWords(*body);
    // Of the four offers the band alone previews an amount. The height follows the language, as
    // the row has to meet the body text.
    if (type == VideoType::band) addMoneyPreview(*frame, {65, height - (english ? 149 : 137)});

    const char* agree = bringsGifts() ? "btn_ad_gift.png" : "btn_ad_movie.png";
    frame->add(makeButton(inLanguage(agree), buttons.watch), body->position - Vec2{0, 60});
    // With gifts there is no help button, so buttons.help goes unused and may be null.
    if (!bringsGifts()) frame->add(makeButton("btn_movie_info.png", buttons.help), {width - 40 + shift, 40});
    return frame;
}

void VideoHelpDialog::init() {
    const auto text = [](int index) { return LocalizedString("VIDEO_INFOR_TEXT", {index}); };
    popOpen(*this, growSeconds);
    addBackdrop();
    Sprite* panel = addCatPanel(*this, Sprite::frame("cat_info.png"), text(0));
    addCornerCloseButton(*panel, {20, 20}, [this] { close(); });
    const Node* line = panel->add(makeText(text(1), 21), {panel->middle().x, panel->size().h - 73});
    Sprite* note = panel->add(Sprite::frame("fre_frame.png"));
    note->position = line->position - Vec2{0, note->middle().y + 25};
    SmartText* words = note->add(makeText(text(2), 19), note->middle() + Vec2{5, 0});
    words->setTextColor({hex("03ab1a")});
    words->fitInto({note->size().w - 60, note->size().h - 20});
}

void NoAdsDialog::init(std::function<void()> onGift) {
    popOpen(*this, growSeconds);
    addBackdrop();
    Sprite* panel =
        addCatPanel(*this, Sprite::file("missing_plist/cat_mike.png"), LocalizedString("VIDEO_NO_ADS_TEXT", {0}));
    // Text 0 is the title, 1 the greeting when no ad could be had, and 2 the one for a game
    // without ads.
    const std::string greeting = LocalizedString("VIDEO_NO_ADS_TEXT", {bringsGifts() ? 2 : 1});
    SmartText* words = panel->add(makeText(greeting, 21), panel->middle() + Vec2{0, 10});
    words->fitInto({450, 130});
    words->setLineSpacing(getLanguageLineSpace());
    // onGift is copied into the button, because the tap comes after init() has returned. A tap
    // before the dialog has settled does nothing.
    addAgreeButton(*panel, "missing_plist/btn_recive.png", [this, onGift] {
        if (settled()) onGift();
    });
}
