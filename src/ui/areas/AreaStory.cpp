#include "ui/areas/AreaStory.h"

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "kit/Guide.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "town/PromisedGold.h"
#include "town/tables/ShortList.h"

using namespace engine;

namespace {

constexpr int firstMotherCode = 6, firstCatCode = 10;
constexpr int giftRow = 0, giftPage = 1, giftGold = 10;

// Who speaks on each page, by the order in which the areas open. The first town's story is the game's opening.
constexpr ShortList<int, 6> STORY_NUM[] = {
    {3, 4, 4, 10, 8}, {3, 4, 11, 8, 5}, {4, 4, 14, 8, 2},    {1, 4, 12, 7, 5}, {4, 4, 14, 8, 5},    {1, 4, 13, 8, 5},
    {4, 4, 12, 7, 5}, {3, 3, 10, 8, 5}, {3, 3, 1, 8, 13, 5}, {4, 4, 8, 11, 5}, {4, 3, 8, 11, 4, 4},
};

std::string pictureOf(int code) {
    if (code >= firstCatCode) return "father_05.png";
    if (code >= firstMotherCode) return fillIn("mother_0%d.png", code - firstMotherCode + 1);
    return fillIn(code == 2 || code == 3 ? "tutorial_father_0%d.png" : "father_0%d.png", code);
}

}  // namespace

void AreaStory::init(ShowGold showGold) {
    showGold_ = std::move(showGold);
    row_ = openingRankOf(GameManager::get().nowArea) - 2;
    if (row_ == giftRow) promiseGold(giftGold);  // a story that is interrupted does not come again
    showPage();
}

void AreaStory::storyBtnCallback() {
    if (!ripe_) return;
    playButtonSound();
    ++page_ < std::ssize(STORY_NUM[row_]) ? showPage() : closeAtOnce();
}

void AreaStory::showPage() {
    clear();
    addPageBackdrop([this] { storyBtnCallback(); }, 0);
    ripe_ = false;
    after(1, [this] { ripe_ = true; });

    // All take the father's place, so that the frame stays still.
    const int code = STORY_NUM[row_][page_];
    const Guide guide = addGuide(*this, "father_01.png", LocalizedString("STORY_TEXT", {row_, page_}));
    guide.speaker->setFrame(pictureOf(code));
    if (code >= firstCatCode) showCat(guide, "cat_tx_06.png");

    if (row_ != giftRow || page_ != giftPage) return;
    AudioManager::get().playSfx("RECEIVED_SEF");
    showGold_(guide.speaker->position, giftGold);
    payPromisedGold();
}
