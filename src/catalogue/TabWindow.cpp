/*
 * Shared base of the windows with buttons above a list. `build` stores the memory and the tab that
 * the other methods rely on, so it must run first. On closing, the list offset is saved under the
 * tab, where `showRememberedPlace` finds it again.
 */
#include "catalogue/TabWindow.h"

#include "kit/Dialogs.h"
#include "kit/Tutorial.h"
#include "sprites/sheets/Sheets.h"

using namespace engine;

void TabWindow::TabButton::setChosen(bool chosen) const {
    showOnOff(*button, stem, chosen);
    // The chosen button is disabled, so a second tap cannot list the same rows again.
    button->setEnabled(!chosen);
}

void TabWindow::build(std::string_view title, CatalogueMemory& memory, int tab, bool riverOnly) {
    memory_ = &memory;
    tab_ = tab;
    MenuWindow::build(title, {.riverOnly = riverOnly});
}

TabWindow::TabButton TabWindow::addTabButton(std::string_view stem, int index, int count, float gap,
                                             std::function<void()> choose) {
    SmartButton* button = add(makeOnOffButton(inLanguage(stem), gated(std::move(choose))), 5);
    const float width = button->size().w;
    // With 7 buttons, index 3 stands at x = 0 and index 0 three steps of width + gap to the left.
    button->position = {(width + gap) * (index - (count - 1) / 2.f), tabHeight()};
    return {button, addAttentionMark(*this, button->position + Vec2{width / 2 - 10, button->size().h / 2}, 6),
            inLanguage(stem)};
}

std::function<void()> TabWindow::gated(std::function<void()> change) {
    return [this, change = std::move(change)] {
        // The gate is asked last, so a tap refused by the other tests never reaches it.
        if (!takesOrders() || !Tutorial::get().mayAct(Control::catalogue) || !memory_->gate.pass()) return;
        playButtonSound();
        change();
    };
}

void TabWindow::list(Rows rows, const ListLayout& layout, std::optional<float> offset) {
    // Read before the rows are moved away, as their state is unspecified afterwards.
    const bool empty = rows.empty();
    list_->show(std::move(rows), layout, offset);
    if (!empty) return;
    const auto notice = tab_ == BuildType::shop ? "tx_no_store_yet.png" : "allhide_text.png";
    list_->add(Sprite::frame(inLanguage(notice)), list_->middle());
}

void TabWindow::closing() {
    memory_->rememberPlace(tab_, list_->offset());
    removePlistWithType(tab_);
}
