/*
 * Lists the rows of one kind, gathered once on opening, and hands each of them to `addBuildPlist`
 * on closing.
 */
#include "catalogue/SpecialWindow.h"

#include "sprites/sheets/Sheets.h"

bool SpecialWindow::init(int kind, int variant) {
    rows_ = specialRows(kind);
    build("town_material.png", {.onHost = true, .variant = variant});
    showRows(std::nullopt);
    return true;
}

void SpecialWindow::showRows(std::optional<float> offset) { list_->show(rows_, cardLayout, offset); }

void SpecialWindow::closing() {
    for (const Item item : rows_) addBuildPlist(item.type, item.number, true);
}
