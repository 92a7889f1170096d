/*
 * Steps through a list of pieces, rebuilding the whole message for each, and dismisses itself on
 * the tap after the last.
 */
#include "ui/materials/PrizeDialog.h"

#include "engine/action/Actions.h"
#include "kit/Celebration.h"

using namespace engine;

PrizeDialog& PrizeDialog::present(Node& window, std::vector<Item> pieces) {
    constexpr int aboveQuestions = 15;
    return showOver<PrizeDialog>(window, {}, aboveQuestions, std::move(pieces));
}

void PrizeDialog::init(std::vector<Item> pieces) {
    pieces_ = std::move(pieces);
    showNextPiece();
}

void PrizeDialog::showNextPiece() {
    // The list must hold at least one piece, as the first is read without asking. From here on
    // shown_ is the index of the next one.
    const Item piece = pieces_[shown_++];
    clear();
    addPageBackdrop([this] {
        if (settled()) shown_ < pieces_.size() ? showNextPiece() : void(dismiss());
    });
    leaseSheetsOf(piece);
    addPrize(*this, piece);
    run(wait(0.3));  // each is seen, however quick the taps
}
