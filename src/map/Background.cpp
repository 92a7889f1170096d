/*
 * Lays an area's landscape out of eleven pictures, in rows from the bottom up, and swaps them
 * between day and night. The file list and the sprites follow the same order, so a piece's place
 * in one is its place in the other.
 */
#include "map/Background.h"

#include "engine/core/Format.h"
#include "engine/sprite/Pictures.h"
#include "map/tables/AreaLooks.h"
#include "platform/CommonFunction.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

const std::initializer_list<std::string_view> rowsFromBelow[] = {
    {"down_01", "down_02", "down_03"},
    {"left", "center_01", "center_02", "center_03", "right"},
    {"up_01", "up_02", "up_03"},
};

// Area 3 by night gives 1_Area_bg/Erea_03/bg_left_ef.jpeg for the piece named left.
std::vector<std::string> filesOf(int area, bool night) {
    std::vector<std::string> files;
    for (const auto& row : rowsFromBelow)
        for (std::string_view piece : row)
            files.push_back(fillIn("1_Area_bg/Erea_%02d/bg_%s%s.jpeg", area, piece, night ? "_ef" : ""));
    return files;
}

void dropFiles(int area, bool night) {
    for (const std::string& file : filesOf(area, night)) Pictures::get().dropFile(file);
}

}  // namespace

Background::Background(Node& parent, int area) : area_(area) {
    // Areas count from 1, the table from 0.
    const BackgroundScale& scales = AREA_BG_SCALE[area - 1];
    const float scale = CommonFunction::get().isTablet() ? scales.tablet : scales.phone;
    const std::vector<std::string> files = filesOf(area, GameManager::get().nightMode);
    for (const auto& row : rowsFromBelow) {
        // Each row starts at the left edge, at the height reached so far: after a row 100 high,
        // the next begins at y 100.
        Rect last{0, size_.h, 0, 0};
        for (size_t column = 0; column < row.size(); ++column) {
            Sprite* piece = parent.add(Sprite::file(files[pieces_.size()]));
            last = {{last.right(), last.y}, piece->size() * scale};
            piece->position = last.middle();
            piece->setScale(scale);
            pieces_.push_back(piece);
        }
        // The height grows with each row, while the width is that of the latest one.
        size_ = {last.right(), last.top()};
    }
}

void Background::checkNight() {
    const bool night = GameManager::get().nightMode;
    const std::vector<std::string> files = filesOf(area_, night);
    for (size_t piece = 0; piece < pieces_.size(); ++piece) pieces_[piece]->setFile(files[piece]);
    // The old pictures are dropped last, when the sprites have already taken the new ones.
    dropFiles(area_, !night);
}

void removeBg(int area) {
    for (bool night : {false, true}) dropFiles(area, night);
}
