#include "kit/LvupDialog.h"

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "kit/Dialog.h"
#include "missions/ListedMaterials.h"
#include "services/Game.h"
#include "town/Catalogue.h"
#include "town/GameManager.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"

using namespace engine;

namespace {

constexpr int dialogZ = 100;
constexpr float aboveMiddle = 50;
constexpr int firstCombinedRow = 20;

// Asks before the two level-ups that cost gold and give a shop its next look. The frame tick carries out a yes.
class LvupDialog : public Message {
public:
    void init(int shop) {
        addBackdrop()->position.y = -aboveMiddle;
        Sprite* frame = addPanel(LocalizedString("UPGRADE_TEXT", {0}));
        addCloseButton(*frame, [this] { answer(-1); });
        addQuestion(*frame, shop);
        addAgreeButton(*frame, "missing_plist/btn_yes.png", [this, shop] { answer(shop); });
    }

private:
    static void addQuestion(Node& frame, int shop) {
        const char* stars = getShopLv(shop) == maxShopLevel - 1 ? "★★★" : "★★";
        const std::string question =
            getBuildName(BuildType::shop, shop) + fillIn(LocalizedString("UPGRADE_TEXT", {1}), stars);
        frame.add(makeText(question, 23), frame.middle() + Vec2{0, 10})->fitInto({460, 130});
    }

    // -1 for no.
    void answer(int shop) {
        if (!dismiss()) return;  // while it opens, a tap was meant for the button under it
        stopWaiting();
        if (shop >= 0) {
            GameManager::get().hud.pendingLevelUpShop = shop;
        } else {
            playButtonSound();
        }
    }

    // Its parent may be emptied before any answer.
    void left() override {
        if (waiting_) stopWaiting();
    }

    void stopWaiting() { waiting_ = GameManager::get().lvupDialogOpen = false; }

    bool waiting_ = true;
};

}  // namespace

void createLvupDialog(int id, Node& parent) {
    GameManager& game = GameManager::get();
    const bool isRow = id >= firstCombinedRow && id < firstPearlShop;
    const int shop = isRow ? getCombinedNumber(BuildType::shop, id - firstCombinedRow, false) : id;
    if (game.lvupDialogOpen || shop < 0) return;
    game.lvupDialogOpen = true;

    const Vec2 middle = Game::SCREEN_CENTER;
    const bool parentIsCentred = parent.position.x == middle.x;
    Dialog::openOver<LvupDialog>(parent, {parentIsCentred ? 0 : middle.x, middle.y + aboveMiddle}, dialogZ, shop);
}
