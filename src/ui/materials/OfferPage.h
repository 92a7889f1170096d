/*
 * Declares the page that sells materials by category, with the state its cards and callbacks
 * share. The window must outlive the page, which holds it as a plain pointer and asks it before
 * taking an order.
 */
#pragma once

#include <array>

#include "kit/CardRow.h"
#include "kit/Dialog.h"
#include "missions/MaterialShop.h"

// The material shop's first tab: four categories of materials for gold or tickets. It has its frame's coordinates.
class OfferPage : public engine::Node {
public:
    bool init(Dialog& window, engine::Size frame);

private:
    // Covers the last category shown, which no change of category would mark as seen and release.
    void left() override { leaveCategory(); }

    void addCategoryButtons(engine::Size frame);
    void setShopScrollview(int category);
    void leaveCategory();
    engine::Ref<engine::Node> createSmallFrame(const MaterialOffer& offer);
    void buyBtnCallback(const MaterialOffer& offer);
    void goldBuyBtnCallback(const MaterialOffer& offer);
    // A closed question is still held by question_, so its parent, not the pointer, tells whether
    // it is open.
    bool takesOrders() const { return window_->settled() && !(question_ && question_->parent()); }

    Dialog* window_ = nullptr;
    std::array<SmartButton*, 4> categoryButtons_{};
    std::array<engine::Node*, 4> newMarks_{};
    CardRow* table_ = nullptr;
    engine::Node* soldOut_ = nullptr;
    engine::Ref<engine::Node> question_;
    // -1 until the first category is listed; leaveCategory then does nothing.
    int currentCategory_ = -1;
    std::vector<MaterialOffer> rows_;
};
