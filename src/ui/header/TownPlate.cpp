/*
 * Shows the area's name beside the name that the player gave the town there. showArea redoes
 * pictures, fonts, texts and places together, so it serves a change of area as well as one of
 * language. rename saves first and then writes the label.
 */
#include "ui/header/TownPlate.h"

#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "foundation/SaveKeys.h"
#include "kit/Dialogs.h"
#include "missions/Achievements.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr int namingMission = 1;

// The key depends on the area on show, so each area keeps a town name of its own.
std::string nameKey() { return saveKey::townName(GameManager::get().nowArea); }

}  // namespace

bool TownPlate::init() {
    areaNameLabel_ = add(makeText("", 17));
    areaNameLabel_->setLineHeight(18);
    playerNameLabel_ = add(makeText("", 18));
    playerNameLabel_->fitInto({240, 30});
    showArea();
    return true;
}

void TownPlate::showArea() {
    const GameManager& game = GameManager::get();
    const bool island = game.nowArea == pearlIsland;
    // The pictures come first, as the label positions below are worked out from the plate's size.
    setPictures(inLanguage(island ? "erea_townname.png" : "erea_townname_new.png"));

    // English names take two lines; the others would break inside a word.
    areaNameLabel_->fitInto({island ? 56 : 66, isEnglish() ? 34 : 19});
    areaNameLabel_->setFont(getTextFile());
    areaNameLabel_->setText(LocalizedString("AREA_NAME", {game.nowArea - 1}));
    areaNameLabel_->position = {island ? 35 : 69, size().h / 2};
    playerNameLabel_->setFont(getTextFile());
    playerNameLabel_->setText(DataManager::get().loadData(nameKey(), LocalizedString("START_NAME")));
    // The player's name is centred in what the area chip leaves free: a plate 305 wide with a chip
    // of 105 puts it at 205.
    const float chipWidth = island ? 70 : 105;
    playerNameLabel_->position = {(chipWidth + size().w) / 2, 19};
}

// Unlike showArea, this does not fall back on START_NAME, so a town without a name can be told
// apart.
std::string TownPlate::givenName() const { return DataManager::get().loadData(nameKey(), std::string()); }

void TownPlate::rename(const std::string& name) {
    DataManager::get().saveData(nameKey(), name);
    playerNameLabel_->setText(name);
    missionAdd(namingMission, -1, 1);
}
