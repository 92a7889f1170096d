/*
 * Fills one dialog with either the settings or the help and builds the page anew on each change.
 * The callback for the other towns must be stored before the first page is built, as the link
 * buttons take it from the window. Tabs and language buttons both lead back into show(), which
 * clears everything first, so pictures and texts chosen by language are looked up afresh.
 */
#include "ui/settings/SettingsWindow.h"

#include "foundation/LocaleManager.h"
#include "ui/settings/Help.h"
#include "ui/settings/SettingControls.h"

using namespace engine;

namespace {

constexpr float leftColumn = 80, rightColumn = 490;
constexpr Size tabSize{310, 56};

}  // namespace

void SettingsWindow::init(Tab tab, std::function<void()> onOtherTowns) {
    onOtherTowns_ = std::move(onOtherTowns);
    show(tab);
}

void SettingsWindow::show(Tab shown) {
    clear();
    addBackdrop();
    Sprite* frame = add(Sprite::file(shown == help ? "UI/frame_r.png" : "UI/frame_l.png"));
    addCloseButton(*frame, [this] { close(); })->position.y = frame->size().h - 45;
    for (Tab tab : {settings, help}) addTab(*frame, tab);
    shown == help ? void(frame->add(make<Help>(frame->middle().x))) : addSettings(*frame);
}

// The frame's picture has the tabs themselves.
void SettingsWindow::addTab(Node& frame, Tab tab) {
    // The enum value is the column: settings (0) stands at x 210 and help (1) at 210 + 310 = 520.
    // Reordering Tab would move the labels off the tabs in the picture.
    const Vec2 at{210 + tabSize.w * float(tab), frame.size().h - 30};
    frame.add(Sprite::frame(inLanguage(tab == help ? "help.png" : "setting.png")), at);
    frame.add(makeTapArea(tabSize, withButtonSound([this, tab] { show(tab); })), at);
}

void SettingsWindow::addSettings(Node& frame) {
    const float top = frame.size().h - 100;
    addHeading(frame, LocalizedString("SE_TEXT"), 24, {leftColumn, top});
    addVolumeSliders(frame, {leftColumn, top - 55}, {"UI/soundbar_base.png", "UI/soundbar.png", 60});
    addHeading(frame, LocalizedString("CHOICE_LANGUAGE"), 24, {rightColumn, top});
    // Building the whole page again is what brings its headings and pictures into the language
    // just chosen.
    addLanguageButtons(frame, {rightColumn, top - 30}, [this] { show(settings); });
    addLinks(frame);
}

void SettingsWindow::addLinks(Node& frame) {
    constexpr float headingY = 155, buttonY = 85;
    // These come to 160 for the mail button, 565 for the page and 735 for the other towns.
    constexpr float mailX = leftColumn + 80, pageX = rightColumn + 75, townsX = pageX + 170;
    frame.add(Sprite::frame(inLanguage("mail.png")), {leftColumn, headingY})->anchor.x = 0;
    frame.add(makeLinkButton(Link::mail), {mailX, buttonY});

    const std::string page = LocalizedString(isSimplifiedChinese() ? "TWITTER_NAME2" : "TWITTER_NAME");
    addHeading(frame, page, 22, {rightColumn, headingY})->fitInto({150, 34});
    frame.add(makeLinkButton(Link::officialPage, [] { follow(Link::officialPage); }), {pageX, buttonY});

    // The callback is passed on without a move, because the window needs it again when the page is
    // rebuilt.
    frame.add(makeLinkButton(Link::otherTowns, onOtherTowns_), {townsX, buttonY});
    Sprite* balloon = frame.add(Sprite::frame(inLanguage("balloon_watchtown.png")), {townsX, headingY - 12});
    leadsNowhere(Link::otherTowns) ? dim(*balloon) : bob(*balloon, {0, 10});
}
