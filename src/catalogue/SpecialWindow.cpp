#include "catalogue/SpecialWindow.h"

#include "town/GameManager.h"

bool SpecialWindow::init(int kind, int variant) {
    rows_ = specialRows(GameManager::get(), kind);
    build("town_material.png", {.onHost = true, .variant = variant});
    showRows(std::nullopt);
    return true;
}

void SpecialWindow::showRows(std::optional<float> offset) { list_->show(rows_, cardLayout, offset); }

void SpecialWindow::closing() {
    for (const Item item : rows_) GameManager::get().addBuildPlist(item.type, item.number, true);
}
