// The way to the pearl island, and what is done there.

#include "foundation/LocaleManager.h"
#include "kit/Celebration.h"
#include "map/MainLayer.h"
#include "map/gimmicks/PearlShells.h"
#include "missions/Achievements.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "ui/UILayer.h"
#include "ui/rewards/RewardPanels.h"
#include "ui/tutorials/Pages.h"
#include "ui/tutorials/Scripts.h"

using namespace engine;
using namespace items;

namespace {

// `fanPage` and `arrivalPage` count from one in the list of pearlIslandTutor: the second opens the
// fan, the fifth is the first after the wait for Cue::islandReached. They must follow when pages
// are added or taken out.
constexpr int fanPage = 2, arrivalPage = 5, islandMission = 84;
constexpr Item islandGround = pearlSand;

NotePanel addIslandNote(Node& overlay, int body) { return addNote(overlay, "TUTORIAL_PEARL_ISLAND_DIALOG", 0, body); }

// Answers where the picture goes, left of the words.
Vec2 makeRoomForPicture(const NotePanel& note) {
    // Changes the note before answering: the words are narrowed and moved 85 to the right. A
    // second call on the same note would move them again.
    note.body->fitInto({300, 150}, Align::left);
    note.body->position.x += 85;
    return {100, note.body->position.y};
}

void explainShells(Node& overlay) {
    const NotePanel note = addIslandNote(overlay, 1);
    Sprite* shell = note.panel->add(make<Sprite>(), makeRoomForPicture(note) + Vec2{0, 10});
    shell->setScale(1.5f);
    showFullShell(*shell);
}

void explainPearlShop(Node& overlay) {
    const NotePanel note = addIslandNote(overlay, 2);
    const auto picture = isEnglish() ? "en/btn_pearlshop.png" : "btn_pearlshop.png";
    const Sprite* button = note.panel->add(Sprite::frame(picture), makeRoomForPicture(note) - Vec2{0, 25});
    // The finger hangs from the panel and not from the overlay, because the button's position is
    // counted within the panel.
    addFinger(*note.panel, Finger::down, {button->position.x, button->bounds().top() + 45}, {0, -20});
}

// The first recipe, which points at its own parts, stays clear.
void explainRecipes(UILayer& hud, Node& overlay, int body) {
    // Used on two pages, with bodies 3 and 5. explainPlacing, which stands between them, closes
    // the recipes and switches the pearl tutor off, so both are set up anew each time.
    hud.mainLayer->showPearlTutor(true);
    hud.createCombine(true, RecipeKind::shop);
    addIslandNote(overlay, body).panel->position += Vec2{260, -60};
}

void explainPlacing(UILayer& hud, Node& overlay) {
    hud.closeBtnCallback(Container::combine);
    hud.mainLayer->showPearlTutor(false);
    Sprite* panel = addIslandNote(overlay, 4).panel;
    // Half its height plus 100 puts the panel's lower edge 100 above the bottom of the screen: a
    // panel 300 high is centred at 250.
    panel->position.y = panel->middle().y + 100;
}

class IslandGift : public Dialog {
public:
    void init(bool named) {
        // The sheets are leased before either branch, since both show the item.
        leaseSheetsOf(islandGround);
        // revealGround asks for the flash alone, nameGround on the next page for the panel with
        // its title.
        if (!named) return showMaterialFlashEffet(*this, islandGround);
        fillWithItems(*addPanel(LocalizedString("GET_MATERIAL")), std::array{islandGround}, false);
    }
};

void revealGround(UILayer& hud, Node& overlay) {
    hud.closeBtnCallback(Container::combine);
    AudioManager::get().playSfx("RECEIVED_SEF");
    Dialog::showOver<IslandGift>(overlay, Game::SCREEN_CENTER, 15, false);
}

void nameGround(UILayer& hud, Node& overlay) {
    Dialog::showOver<IslandGift>(overlay, Game::SCREEN_CENTER, 15, true);
    hud.mainLayer->showCombineHints();
}

int skipWhatIsDone(const UILayer& hud, int page) {
    // On the island the way there is skipped: page 1 becomes 5, while page 9 stays 9, because max
    // never goes back. Elsewhere only page 2 changes, to 3, when the fan is already open.
    if (GameManager::get().nowArea == pearlIsland) return std::max(page, arrivalPage);
    return page == fanPage && isFanOpen(hud) ? page + 1 : page;
}

}  // namespace

TutorialScript pearlIslandTutor(UILayer& hud) {
    // `.textKey` serves the guides' texts 0 to 10; the notes after the cat draw on their own key
    // through addIslandNote. The fourth page shows nothing and waits until the island is reached.
    return {
        .id = TutorialId::pearlIsland,
        .textKey = "TUTORIAL_PEARL_ISLAND",
        .pages =
            {
                {.guide = fatherWonders, .text = 0},
                openTheFan(hud),
                pressInFan(hud, FooterButton::areas, Cue::areaButtonPressed),
                {.until = {Cue::islandReached}},
                {.guide = fatherWonders, .text = 1},
                {.guide = mother, .text = 2},
                {.guide = fatherLaughs, .text = 3},
                {.guide = fatherWorries, .text = 4},
                {.guide = fatherLaughs, .text = 5},
                {.guide = fatherLaughs, .text = 6},
                {.guide = fatherLaughs, .text = 7},
                {.guide = mother, .text = 8},
                {.guide = fatherLaughs, .text = 9},
                {.guide = motherSmiles, .text = 10},
                {.guide = fatherLaughs, .cat = "cat_tx_03.png"},
                {.dim = true, .extra = explainShells},
                {.dim = true, .extra = explainPearlShop},
                {.extra = [&hud](Node& overlay) { explainRecipes(hud, overlay, 3); }},
                {.extra = [&hud](Node& overlay) { explainPlacing(hud, overlay); }},
                {.extra = [&hud](Node& overlay) { explainRecipes(hud, overlay, 5); }},
                {.dim = true, .extra = [&hud](Node& overlay) { revealGround(hud, overlay); }},
                {.dim = true, .extra = [&hud](Node& overlay) { nameGround(hud, overlay); }},
            },
        .correct = [&hud](int page) { return skipWhatIsDone(hud, page); },
        .ended = [] { missionAdd(islandMission, -1, 1); },
    };
}
