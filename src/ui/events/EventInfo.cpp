/*
 * Shows the banner of the running event and remembers in the saved data that it was seen. isDue
 * decides whether a page should open, showPage marks it as seen and builds it, and closing asks
 * isDue for page 1, so that closing the first page can turn into opening the second. The keys
 * contain the event's number, so each event is remembered separately.
 */
#include "ui/events/EventInfo.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "kit/Motions.h"
#include "town/Ids.h"
#include "town/Season.h"

using namespace engine;

namespace {

struct Banner {
    int event;
    std::string_view frame;  // with a number in it: two that alternate
    std::string_view sheet;
};

// clang-format off
constexpr Banner banners[] = {
    { 2, "event_christmas_0%d.png",              "plist/Xmas/xmas_banner.plist"},
    { 3, "event_newyear_0%d.png",                "plist/newyear/newyear_banner.plist"},
    { 4, "event_oneyear.png",                    "plist/9_ui/oneyear_banner.plist"},
    {10, "halloween_banner_2019.png",            "plist/9_ui/halloween2019_banner.plist"},
    {11, "event_xmas2019_0%d.png",               "plist/9_ui/xmas2019_banner.plist"},
    {12, "event_newyear2020_0%d.png",            "plist/9_ui/newyear2020_banner.plist"},
    {18, "xmas20_ad_santa_banner.png"},
    {22, "event_hw_2021.png"},
    {23, "christmas_2021_event_banner_%02d.png"},
    {24, "info_banner_newyear2022_%02d.png",     "plist/9_ui/ui_fortune2022-0.plist"},
};
// clang-format on
constexpr Banner secondPage{.frame = "xmas20_ad_santa_banner.png"}, anyOther{.frame = "event_halloween.png"};
constexpr int eventsWithoutBanner[] = {13, 16, 19, SeasonEventId::summer2021};

// In event 22, page 0 is remembered as see_event_22 and page 1 as see_event_1_22.
std::string seenKey(int page) { return fillIn(page == 0 ? "see_event_%d" : "see_event_1_%d", isInEvent()); }

// Page 1 has the same picture whatever the event; on page 0 an event without a row falls back to
// anyOther.
const Banner& bannerOf(int page) {
    const auto row = std::ranges::find(banners, isInEvent(), &Banner::event);
    return page > 0 ? secondPage : row == std::end(banners) ? anyOther : *row;
}

}  // namespace

bool EventInfo::isDue(int page) {
    const int event = isInEvent();
    if (event <= 0 || isIn(event, eventsWithoutBanner)) return false;
    return (page == 0 || event == SeasonEventId::christmas2021) && !DataManager::get().loadData(seenKey(page), false);
}

void EventInfo::showPage(int page) {
    // Saved before the page is built. Once page 1 has been shown, isDue(1) is false and the next
    // closing really leaves.
    DataManager::get().saveData(seenKey(page), true);
    const Banner& banner = bannerOf(page);
    if (!banner.sheet.empty()) lease(std::string(banner.sheet));

    clear();
    addBackdrop();
    Sprite* frame = add(Sprite::frame("event_frame.png"));
    frame->add(Sprite::frame(inLanguage("notice.png")), {frame->middle().x, frame->size().h - 30});
    Sprite* picture = frame->add(Sprite::frame(fillIn(inLanguage(banner.frame), 1)), frame->middle() - Vec2{0, 25});
    // Names without a number have no second picture to alternate with.
    if (banner.frame.find('%') != banner.frame.npos)
        picture->run(forever(numberedFrames(inLanguage(banner.frame), 1, 2, 0.3)));
    addCornerCloseButton(*frame, {20, -10}, [this] { close(); });
}

Dialog::Leave EventInfo::closing() {
    if (!isDue(1)) return Leave::shrink;
    // The same dialog is emptied and refilled, so it must stay open and repeat its opening motion.
    showPage(1);
    popOpen(mover());
    return Leave::stay;
}
