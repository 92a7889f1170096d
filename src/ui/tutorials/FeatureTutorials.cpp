// The short ones, with which a feature explains itself when it first comes.

#include "engine/action/Actions.h"
#include "foundation/LocaleManager.h"
#include "kit/Motions.h"
#include "map/gimmicks/GoodGimmick.h"
#include "services/Game.h"
#include "town/Ids.h"
#include "town/Season.h"
#include "town/Tutorials.h"
#include "ui/UILayer.h"
#include "ui/header/Header.h"
#include "ui/tutorials/Pages.h"
#include "ui/tutorials/Scripts.h"

using namespace engine;

namespace {

// The page's lambda keeps only a view of `key`, so the characters must outlive the script; both
// callers pass literals. Entry 0 under the key is the title, entry 1 the words.
TutorialScript oneNote(int id, std::string_view key) {
    const auto popUp = [key](Node& overlay) { popOpen(*addNote(overlay, key, 0, 1).panel, 0.3); };
    return {.id = id, .pages = {{.dim = true, .extra = popUp}}};
}

// A note whose words stand right of a picture.
NotePanel addPictureNote(Node& overlay, std::string_view key, const Ref<Sprite>& picture) {
    const NotePanel note = addNote(overlay, key, 0, 1);
    note.arrow->remove();
    note.panel->add(picture, {25 + picture->middle().x, note.body->position.y + 10});
    // The picture has to be in place by now, because its right edge decides where the words begin.
    // With a picture 100 wide on a panel 400 wide, the picture spans 25 to 125, the words start at
    // 140 and get 400 - 25 - 140 = 235, and their centre goes to 257.5.
    const float left = picture->bounds().right() + 15, width = note.panel->size().w - 25 - left;
    note.body->fitInto({width, 170}, Align::left);
    note.body->position = {left + width / 2, picture->position.y};
    return note;
}

void showOtherTownsButton(Node& overlay) {
    const NotePanel note =
        addPictureNote(overlay, "SEE_TOWN_TUTOR_TEXT", Sprite::frame("btn_watch_everyone_towns.png"));
    note.panel->position += Vec2{30, 100};
    note.body->setTextColor({hex("039fef")});
}

// On these pages the arrow stands lower, and shows at once.
TutorialPage tellOfOtherTowns(const char* speaker, int text) {
    // The lambda runs after this function has returned, so it copies `speaker` and `text`. It sets
    // up the guide itself instead of naming one in the page, which gives it hold of the arrow.
    // Only text 0 also brings the button's picture.
    return {.extra = [=](Node& overlay) {
        Node& arrow = *addGuide(overlay, speaker, LocalizedString("TUTORIAL_SEETOWN", {text})).arrow;
        arrow.position.y -= 15;
        arrow.visible = true;
        if (text == 0) showOtherTownsButton(overlay);
    }};
}

void explainDisplayButton(UILayer& hud, Node& overlay) {
    overlay.add(makeBackdrop());
    // The button's copy and the finger hang from one plain node, so that one switch shows both
    // late and hides both when the note closes.
    Node* pointer = overlay.add(make<Node>());
    pointAt(*pointer, *hud.header->displayButton, Finger::left);
    showAfter(*pointer, popSeconds);
    Sprite* panel = addPictureNote(overlay, "TRANS_TEXT", Sprite::file("missing_plist/icon_display.png")).panel;
    popOpen(*panel);
    addCloseButton(*panel, [panel, pointer] {
        // A press is dropped while the tutorial is not ripe or the panel is busy, so the closing
        // starts only from a panel at rest.
        if (!Tutorial::get().isRipe() || panel->busy()) return;
        playButtonSound();
        pointer->visible = false;
        popShut(*panel, call([] { Tutorial::get().report(Cue::noteClosed); }));
    });
}

void pointAtMissions(UILayer& hud, Node& overlay) {
    // The first page of rankMissionTutor opened the status page. If it is still up it goes now; a
    // null pointer means there is nothing to dismiss.
    if (Dialog* status = hud.dialogs.shown(Container::status)) status->dismiss();
    pointAt(overlay, *hud.header->missionsButton, Finger::right);
}

}  // namespace

TutorialScript goodGimmickTutor(UILayer& hud) {
    GoodGimmick& gimmick = *hud.happyGimmick;
    // Makes the extra of one page. `step` is copied because the inner lambda outlives this call,
    // while the gimmick is held by reference and has to live as long as the script.
    const auto finger = [&gimmick](TutorFingerStep step) {
        return [&gimmick, step](Node&) {
            if (step == TutorFingerStep::create) gimmick.showGoodGimmick();
            gimmick.setTutorFinger(step);
        };
    };
    return {.id = TutorialId::goodGimmick,
            .textKey = "TUTORIAL_GOODGIMMICK",
            .pages = {{.guide = fatherWonders, .text = 0, .extra = finger(TutorFingerStep::create)},
                      {.guide = fatherWonders, .text = 1, .extra = finger(TutorFingerStep::hide)},
                      {.extra = finger(TutorFingerStep::show), .until = {Cue::happyGimmickGone}},
                      {.guide = fatherExplains, .text = 2, .dim = true},
                      {.guide = fatherExplains, .text = 3, .dim = true},
                      {.guide = fatherExplains, .cat = "cat_tx_06.png", .dim = true}},
            .correct = [&gimmick](int page) { return page == 2 && !gimmick.gimmickShown() ? 3 : page; }};
}

TutorialScript townMissionTutor(UILayer&) {
    return {TutorialId::townMissions,
            "TUTORIAL_TOWNMISSION",
            {{.guide = father, .text = 0},
             {.guide = father, .text = 1},
             {.guide = fatherExplains, .text = 2},
             {.guide = father, .cat = "cat_tx_06.png"}}};
}

TutorialScript seeTownTutor(UILayer&) {
    return {.id = TutorialId::seeTheTown,
            .pages = {tellOfOtherTowns(father, 0),
                      tellOfOtherTowns(father, 1),
                      tellOfOtherTowns(fatherExplains, 2),
                      {.guide = fatherExplains, .cat = "cat_tx_03.png"}}};
}

TutorialScript showTransDialog(UILayer& hud) {
    const auto explain = [&hud](Node& overlay) { explainDisplayButton(hud, overlay); };
    return {.id = TutorialId::displayMode, .pages = {{.extra = explain, .until = {Cue::noteClosed}}}};
}

TutorialScript materialyaTutor(UILayer&) {
    return {
        TutorialId::materialShop,
        "LOCK_TUTOR_TEXT",
        {{.guide = father, .text = 0}, {.guide = fatherLaughs, .text = 1}, {.guide = father, .cat = "cat_tx_06.png"}}};
}

TutorialScript shareTutor(UILayer& hud) {
    const auto pointAtShutter = [](Node& overlay) {
        addFinger(overlay, Finger::right, {Game::SCREEN_SIZE.w - 95, Game::SCREEN_SIZE.h - 130}, downAndBack);
    };
    // Runs when the share lesson has ended: in the summer event the screenshot lesson follows
    // directly, unless getTutor says it has been had. Otherwise nothing follows.
    const auto goOnInSummer = [&hud] {
        if (isInEvent() == SeasonEventId::summer2021 && !getTutor(TutorialId::screenshot))
            hud.stepTutorial(TutorialId::screenshot);
    };
    return {.id = TutorialId::share,
            .textKey = "TUTORIAL_SHARE",
            .pages = {{.guide = father, .text = 0},
                      {.guide = father, .text = 1},
                      {.guide = fatherLaughs, .text = 2, .extra = pointAtShutter},
                      {.guide = fatherLaughs, .cat = "cat_tx_03.png"}},
            .ended = goOnInSummer};
}

TutorialScript luckyDrawTutor(UILayer& hud) {
    // Static, so the lambdas below can name it without a capture and it is still there when they
    // run.
    static constexpr auto key = "TUTORIAL_LUCKYDRAW";
    const auto point = [&hud](Node& overlay) { pointAt(overlay, *hud.header->luckyDrawButton, Finger::right); };
    const auto showTheShop = [&hud](Node& overlay) {
        // The shop opened here stays for the last page and is closed by `ended`, so the two must
        // be changed together.
        hud.openMaterialShop();
        addNote(overlay, key, 8, 10).arrow->remove();
    };
    // The cat's page stands where text 3 would be, so texts 4 to 7 match their places in the list
    // counted from zero. The two closing notes share entry 8 as their title and take 9 and 10 as
    // words.
    return {.id = TutorialId::luckyDraw,
            .textKey = key,
            .pages = {{.guide = father, .text = 0, .extra = point},
                      {.guide = fatherExplains, .text = 1},
                      {.guide = fatherLaughs, .text = 2},
                      {.guide = father, .cat = "cat_tx_03.png"},
                      {.guide = fatherExplains, .text = 4},
                      {.guide = fatherExplains, .text = 5},
                      {.guide = mother, .text = 6},
                      {.guide = fatherLaughs, .text = 7},
                      {.extra = [](Node& overlay) { addNote(overlay, key, 8, 9).arrow->remove(); }},
                      {.extra = showTheShop}},
            .ended = [&hud] { hud.closeMaterialShop(); }};
}

// The menu may open on its town tab at once, so the last two pages take either cue.
TutorialScript rankMissionTutor(UILayer& hud) {
    const std::vector either{Cue::missionsButtonPressed, Cue::townTabOpened};
    // The first page opens the status page, the third dismisses it and points at the missions
    // button. The last has no extra and only waits for a cue.
    return {.id = TutorialId::rankMissions,
            .pages = {{.extra = [&hud](Node&) { hud.showPlayerStatus(); }},
                      {.dim = true, .extra = [](Node& overlay) { addNote(overlay, "TUTORIAL_RANK_MISSION", 0, 1); }},
                      {.dim = true, .extra = [&hud](Node& overlay) { pointAtMissions(hud, overlay); }, .until = either},
                      {.until = either}}};
}

TutorialScript pearlMaterialTutor(UILayer&) {
    // Title 0 is shared with the island lesson, whose notes use bodies 1 to 5 under the same key.
    const auto explain = [](Node& overlay) { addNote(overlay, "TUTORIAL_PEARL_ISLAND_DIALOG", 0, 6); };
    return {.id = TutorialId::pearlMaterial, .pages = {{.dim = true, .extra = explain}}};
}

TutorialScript shopMissionTutor(UILayer&) { return oneNote(TutorialId::shopMissions, "SHOP_MISSION_TUTOR_TEXT"); }

TutorialScript show3rdScreenShotTutor(UILayer&) {
    return oneNote(TutorialId::screenshot, "TUTORIAL_3RD_SCREEN_EFFECT");
}
