/*
 * Fills one cell of the achievements menu with an icon, a text and a button, all chosen by the
 * entry's kind and state. The icon goes to the left and the button to the right, and the text
 * takes what is left between them. Counts are read from the game's state when the cell is built,
 * so a claim shows only after the cell is made again.
 */
#include "ui/missions/AchievementFrame.h"

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "missions/Achievements.h"
#include "missions/Rewards.h"
#include "town/GameManager.h"
#include "town/tables/AreaTables.h"
#include "town/tables/MissionTables.h"
#include "ui/missions/MissionPieces.h"
#include "ui/townup/TownUpDialog.h"

using namespace engine;
using enum Achievement::Kind;

namespace {

// Regular missions whose text leaves out the count, whatever their target.
constexpr int missionsWithoutProgress[] = {14, 15, 16, 18, 19, 35, 36, 37, 41, 42, 43, 44};

// Not for ranks, which would fall through to the hidden missions' table; callers sort them out
// first. The result serves as an index into the three medals and into goldByRarity.
int rarityOf(const Achievement& entry) {
    if (entry.kind == regular) return MISSION_RARE[entry.id];
    return entry.kind == newer ? NEWT_MISSION_DATA[entry.id].rarity : HIDE_MISSION_DATA[entry.id].rarity;
}

std::string iconOf(const Achievement& entry) {
    constexpr const char* medals[] = {"icon_copper.png", "icon_silver.png", "icon_gold.png"};
    if (entry.kind != rank) return entry.achieved() ? medals[rarityOf(entry)] : "question.png";

    // Rank ids start at 0 while areaOpenedAs is asked from 1: entry 0 asks for 1.
    const int area = areaOpenedAs(entry.id + 1);
    return entry.achieved() ? friendPicture(area) : fillIn("chara_gift_unknown_%02d.png", area);
}

// Gives no line for a target below 2 or a count below shownFrom. The count is capped, so 7 of 5
// reads 5/5. The tag is what createAchFrame colours.
std::string progressLine(int count, int target, int shownFrom = 0) {
    if (target < 2 || count < shownFrom) return "";
    return fillIn("\n{tag=\"colorAch\"}%d/%d{/tag}", std::min(count, target), target);
}

std::string textOf(const Achievement& entry) {
    GameManager& game = GameManager::get();
    const int id = entry.id;
    switch (entry.kind) {
    case regular:
        return LocalizedString("ACH_NAME", {id}) +
               (isIn(id, missionsWithoutProgress) ? "" : progressLine(game.missions.regular[id], MISSION_MAX[id]));
    case newer:
        // The 2 hides the count of a newer mission until it has reached two.
        return LocalizedString("NEW_ACH_NAME", {id}) +
               progressLine(game.missions.newer[id], NEWT_MISSION_DATA[id].target, 2);
    case hidden:
        return LocalizedString("HIDE_ACH_NAME", {id}) +
               progressLine(getHideMission(id, false), HIDE_MISSION_DATA[id].target);
    case rank: break;
    }
    // Only ranks get here. One not yet reached shows neither its name nor its description.
    if (!entry.achieved()) return "???";
    return LocalizedString("SP_ACH_NAME", {id}) + ":\n" + LocalizedString("SP_ACH_DEC", {id});
}

Ref<Node> makeEntryButton(const Achievement& entry, std::function<void()> onClick) {
    if (!entry.achieved()) return Sprite::frame("btn_achivement_lock.png");
    // The order of the cases matters: what is not achieved has been dealt with above, so a
    // regular, newer or hidden entry that cannot be claimed must have been claimed already. A rank
    // is never claimable and must pass on to get its gift button. The two plain pictures drop
    // onClick.
    if (entry.kind != rank && !entry.claimable()) return wordPicture("btn_achivement_received.png");

    const Ref<SmartButton> button = makeButton("", std::move(onClick));
    if (entry.kind == rank) {
        button->setPictures(inLanguage("missing_plist/btn_view_gift.png"), "", "", PictureSource::file);
    } else {
        button->setPictures(inLanguage("btn_achivement_receive.png"));
        addRewardFigure(*button, goldByRarity[rarityOf(entry)]);
    }
    return button;
}

}  // namespace

void createAchFrame(Node& frame, const Achievement& entry, std::function<void()> onButton) {
    const float y = frame.middle().y;
    // The text needs both neighbours first: it starts 5 after the icon's right edge and ends 3
    // before the button's left edge. Its box is 108 high, centred on the frame.
    const float left = addFromLeft(frame, Sprite::frame(iconOf(entry)), {15, y})->bounds().right() + 5;
    const Node* button = addFromRight(frame, makeEntryButton(entry, std::move(onButton)), {frame.size().w - 15, y});
    addTextBlock(frame, textOf(entry), 20, {left, y - 54, button->bounds().x - 3 - left, 108})
        ->setTextColor("colorAch", hex("ffac2a"));
}
