/*
 * Makes the controls of the settings pages: volume sliders, language buttons, headings and link
 * buttons. Tables drive the sliders and the language buttons, so an entry's place in the table
 * sets its place on the page. The sliders act on the AudioManager directly, while a language
 * choice is set first and then reported, because the caller has to rebuild what is on show. Link
 * buttons get their face by link and language, and their default action from follow().
 */
#include "ui/settings/SettingControls.h"

#include "engine/sprite/Pictures.h"
#include "engine/sprite/Sprite.h"
#include "engine/widget/Slider.h"
#include "kit/SingleClickButton.h"
#include "services/AudioManager.h"
#include "town/GameLanguage.h"

using namespace engine;

namespace {

// Pointers to the AudioManager's methods let one slider serve both music and effects. The flag of
// `set` is true when the value is to be stored.
struct Volume {
    std::string_view icon;
    float (AudioManager::*get)() const;
    void (AudioManager::*set)(float, bool);
    std::string_view sample;  // an effect that shows what was chosen; the music plays anyway
};

// The sliders' callbacks refer to these entries for as long as they live, so the table must stay
// static.
constexpr Volume volumes[] = {
    {"bgn.png", &AudioManager::getBgmVolume, &AudioManager::setBgmVolume, ""},
    {"se.png", &AudioManager::getSfxVolume, &AudioManager::setSfxVolume, "BTN_SEF"},
};

// The index goes to setLanguage(), so the order may not change on its own. `folder` is compared
// with getLanguageFile() to mark the current language.
struct LanguageButton {
    std::string_view stem, folder;
};

// By LanguagePage.
constexpr LanguageButton languageButtons[] = {
    {"btn_jp", ""}, {"btn_ch1", "sh/"}, {"btn_ch2", "zh/"}, {"btn_english_s", "en/"}};

// It is heard while it is dragged, and stored when it is let go.
void volumeSliderCallback(const Slider& slider, SliderEvent event, const Volume& volume) {
    if (event == SliderEvent::pressed || event == SliderEvent::cancelled) return;
    // Back from the slider's steps to a volume: 53 of 100 gives 0.53.
    const float value = float(slider.percent()) / float(slider.maxPercent());
    const bool letGo = event == SliderEvent::released;
    (AudioManager::get().*volume.set)(value, letGo);
    // Played after the new volume is set, so that the player hears the result, and once per drag,
    // not at each move.
    if (letGo) AudioManager::get().playSfx(volume.sample);
}

Ref<Slider> makeVolumeSlider(const Volume& volume, const VolumeLook& look) {
    constexpr float slack = 0.001f;  // 0.53 is a little less as a float, and must come back as 53
    Pictures& pictures = Pictures::get();
    const Ref<Slider> slider = make<Slider>(Slider::Look{
        .bar = pictures.file(look.bar), .ball = pictures.frame("knob.png"), .progress = pictures.file(look.fill)});
    // int() cuts off the fraction: without the slack 52.9999 would show as 52, and the slider
    // would stand one step too low.
    slider->setPercent(int((AudioManager::get().*volume.get)() * 100 + slack));
    // The slider holds this callback, so it captures a plain reference to itself; a Ref would keep
    // the slider alive through its own member.
    slider->onSlide = [&slider = *slider, &volume](SliderEvent event) { volumeSliderCallback(slider, event, volume); };
    return slider;
}

// File pictures and frames are set in different ways, and on-off buttons by showOnOff(), hence one
// case for each link.
void showFace(SmartButton& button, Link link) {
    const auto showFile = [&](std::string_view file) { button.setPictures(file, "", "", PictureSource::file); };
    switch (link) {
    case Link::mail: return showOnOff(button, inLanguage("btn_mail"));
    case Link::officialPage:
        return showFile(isSimplifiedChinese() ? "missing_plist/btn_weibo_setting.png"
                                              : "missing_plist/official_twitter.png");
    case Link::promotionPage: return button.setPictures("btn_fb.png");
    case Link::review: return showOnOff(button, inLanguage("btn_review"));
    case Link::otherTowns: return button.setPictures("btn_watch_everyone_towns.png");
    case Link::cloudHelp: return showOnOff(button, "btn_data_help");
    }
}

}  // namespace

void addVolumeSliders(Node& parent, Vec2 left, const VolumeLook& look) {
    for (const Volume& volume : volumes) {
        parent.add(Sprite::frame(volume.icon), left)->anchor.x = 0;
        parent.add(makeVolumeSlider(volume, look), left + Vec2{80, 0})->anchor.x = 0;
        left.y -= look.rowHeight;
    }
}

void addLanguageButtons(Node& parent, Vec2 topLeft, const std::function<void()>& onChosen) {
    for (int page = 0; page < std::ssize(languageButtons); ++page) {
        // Captures copies, as the click comes long after the loop variable and the caller's
        // function are gone.
        const auto languageBtnCallback = [=] {
            // Set before onChosen(), which rebuilds the page and reads the language again.
            setLanguage(page, false);
            onChosen();
        };
        SmartButton* button = parent.add(makeButton("", withButtonSound(languageBtnCallback)));
        const auto& [stem, folder] = languageButtons[page];
        showOnOff(*button, stem, folder == getLanguageFile());
        button->anchor = {0, 1};
        // Odd pages go right, and each pair starts a new row. With buttons of 100 by 40, page 3
        // lies at {110, -45} from topLeft.
        button->position = topLeft + Vec2{page % 2 * (button->size().w + 10), -(page / 2) * (button->size().h + 5)};
    }
}

SmartText* addHeading(Node& parent, std::string_view words, float size, Vec2 left) {
    SmartText* heading = parent.add(makeText(words, size), left);
    heading->setBold(true);
    heading->anchor.x = 0;
    return heading;
}

void dim(Node& node) { node.color = hex("9a9a9a"); }

Ref<SmartButton> makeLinkButton(Link link, std::function<void()> onClick) {
    // A handler given by the caller is used as it is, so it has to bring its own click sound.
    if (!onClick) onClick = withButtonSound([link] { follow(link); });
    const Ref<SmartButton> button = make<SingleClickButton>("", std::move(onClick));
    showFace(*button, link);
    // The cloud help stays bright even without a page, because follow() then explains things in an
    // alert.
    if (leadsNowhere(link) && link != Link::cloudHelp) dim(*button);
    return button;
}
