/*
 * Shows a button for each ghost found so far, with a badge on those that are new to the book, and
 * opens a page of text from each. addGhosts reads the finds from the people's book and returns
 * their number, from which init decides about the mission for finding them all. A ghost's number
 * ties everything together: it is the row in ghosts and the offset from the first book entry and
 * the first picture, and its text is one further on.
 */
#include "ui/events/GhostBook.h"

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "foundation/SaveKeys.h"
#include "foundation/SavedList.h"
#include "missions/Achievements.h"
#include "missions/Books.h"
#include "missions/GhostPages.h"
#include "missions/MissionIds.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/Tutorials.h"

using namespace engine;

namespace {

constexpr auto textKey = "HALLOWEEN_2021_OBAKE";  // the introduction, then the ghosts: each a title and a text
constexpr int firstGhostPicture = 157;
constexpr int badgeZ = 5, pageZ = 30;

struct Ghost {
    Vec2 at;
    std::string_view portrait = "front_%03d_01.png";
};

constexpr auto facingLeft = "front_%03d_01_l.png";

// clang-format off
constexpr Ghost ghosts[ghostCount] = {
    {{840, 485}}, {{785, 335}}, {{740, 400}, facingLeft}, {{690, 215}}, {{720, 280}}, {{645, 290}},
    {{610, 220}, facingLeft}, {{395, 285}, facingLeft}, {{465, 285}}, {{450, 205}}, {{535, 220}},
    {{535, 310}, "front_%03d_04.png"}, {{360, 205}},
};
// clang-format on

class GhostPage : public Message {
public:
    // With -1, ghost + 1 gives text 0 for the introduction and text 1 for ghost 0.
    static constexpr int introduction = -1;

    void init(int ghost) {
        addClosingBackdrop();
        Sprite* panel = addPanel(LocalizedString(textKey, {ghost + 1, 0}));
        addCloseButton(*panel, [this] { close(); });
        const std::string words = LocalizedString(textKey, {ghost + 1, 1});
        // Has to return here, since the introduction has no row in ghosts.
        if (ghost == introduction) return void(addTextBlock(*panel, words, 22, {40, 35, 440, 170}));

        // The pattern comes from the ghost's row: ghost 2 has the one facing left and gives
        // front_159_01_l.png.
        Sprite* picture =
            panel->add(Sprite::frame(fillIn(ghosts[ghost].portrait, firstGhostPicture + ghost)), {75, 120});
        // Brings portraits of any width to 100: one 250 wide gets 0.4.
        picture->setScale(100 / picture->size().w);
        addTextBlock(*panel, words, 22, {140, 40, 350, 160});
    }
};

}  // namespace

void GhostBook::init() {
    addBackdrop();
    Sprite* frame = add(Sprite::frame(inLanguage("frame_erea_yokai2.png")));
    addCloseButton(*frame, [this] { close(); })->position = {frame->size().w - 80, frame->size().h - 45};

    Sprite* strip = frame->add(Sprite::frame("red_frame.png"), {185, 540}, badgeZ);
    SmartText* notice = strip->add(makeText(LocalizedString("HALLOWEEN_LIMIT_FULL"), 21), strip->middle());
    notice->fitInto({strip->size().w - 10, strip->size().h - 5});
    notice->setTextColor({white});

    GameManager& game = GameManager::get();
    const bool complete = addGhosts(*frame) == ghostCount;
    // Comes before the check below, because introduce itself changes the mission that is checked.
    if (!getTutor(TutorialId::ghostBook)) introduce();
    // They may all have been found before the book has opened their mission.
    if (complete && game.missions.hidden[HiddenMissionId::allGhosts] == 0)
        hideMissionAdd(HiddenMissionId::allGhosts, false);
    game.collection.ghostBookMark = false;
}

int GhostBook::addGhosts(Node& frame) {
    SavedList shown = SavedList::load(saveKey::shownGhosts);
    int found = 0;
    for (int ghost = 0; ghost < ghostCount; ++ghost) {
        if (isBooked(Book::people, firstGhostEntry + ghost, false) == BookPage::missing) continue;
        ++found;
        const Node* button = addGhost(frame, ghost);
        // addOnce fails for a ghost that is already in the list, which then keeps its plain
        // button. A new one gets the badge and is saved at once, so the badge appears on one visit
        // only.
        if (!shown.addOnce({ghost})) continue;
        // Half the button's height above its middle, so the badge sits on the upper edge.
        const Vec2 above = button->position + Vec2{0, button->middle().y};
        frame.add(Sprite::frame(inLanguage("discover.png")), above, badgeZ);
        shown.save(saveKey::shownGhosts);
    }
    if (found == ghostCount) frame.add(Sprite::frame(inLanguage("erea_yokai_complete.png")), {250, 450}, badgeZ);
    return found;
}

Node* GhostBook::addGhost(Node& frame, int ghost) {
    // The number is captured by value, as the button is pressed long after the loop has moved on.
    const auto showObakeDetail = [this, ghost] { openOver<GhostPage>(*this, {}, pageZ, ghost); };
    // Languages with a file of their own have the buttons 10 further left.
    const Vec2 shift{getLanguageFile().empty() ? 0 : -10, 0};
    return frame.add(
        makeButton(fillIn("btn_front_%03d.png", firstGhostPicture + ghost), withButtonSound(showObakeDetail)),
        ghosts[ghost].at + shift);
}

void GhostBook::introduce() {
    // Ends the tutorial that init asks about, so the introduction does not open by itself again.
    endTutor(TutorialId::ghostBook);
    hideMissionAdd(HiddenMissionId::allGhosts, true);
    openOver<GhostPage>(*this, {}, pageZ, GhostPage::introduction);
}
