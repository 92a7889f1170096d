#include "map/Background.h"

#include "engine/core/Format.h"
#include "engine/sprite/Pictures.h"
#include "engine/sprite/Sprite.h"
#include "map/tables/AreaLooks.h"
#include "platform/CommonFunction.h"

using namespace engine;

namespace {

const std::initializer_list<std::string_view> rowsFromBelow[] = {
    {"down_01", "down_02", "down_03"},
    {"left", "center_01", "center_02", "center_03", "right"},
    {"up_01", "up_02", "up_03"},
};

std::string fileOf(int area, std::string_view piece) { return format("1_Area_bg/Erea_%02d/bg_%s.jpeg", area, piece); }

}  // namespace

Size addBackground(Node& parent, int area) {
    const BackgroundScale& scales = AREA_BG_SCALE[area - 1];
    const float scale = CommonFunction::get().isTablet() ? scales.tablet : scales.phone;
    Size whole;
    for (const auto& row : rowsFromBelow) {
        Rect last{0, whole.h, 0, 0};
        for (std::string_view name : row) {
            Sprite* piece = parent.add(Sprite::file(fileOf(area, name)));
            last = {{last.right(), last.y}, piece->size() * scale};
            piece->position = last.middle();
            piece->setScale(scale);
        }
        whole = {last.right(), last.top()};
    }
    return whole;
}

void removeBg(int area) {
    for (const auto& row : rowsFromBelow)
        for (std::string_view name : row) Pictures::get().dropFile(fileOf(area, name));
}
