#pragma once

#include <set>

#include "kit/Dialog.h"
#include "kit/MoneyRow.h"
#include "town/Item.h"

// What the mission menus and the combine menu are made of.

inline constexpr NumberStrip rewardStrip{"UI/num/num_lv.png", {20, 27}, '0'};
inline constexpr engine::Color conditionColor = engine::hex("139447");

// A text that shrinks to stay within `box`.
SmartText* addTextIn(engine::Node& parent, const engine::Rect& box, std::string_view text, float size,
                     engine::Align align = engine::Align::left);
// The same, centred on a point.
SmartText* addCaption(engine::Node& parent, engine::Vec2 at, engine::Size box, std::string_view text, float size);

// By the middle of its left edge, or of its right edge.
engine::Node* addFromLeft(engine::Node& parent, const engine::Ref<engine::Node>& node, engine::Vec2 at, int z = 0);
engine::Node* addFromRight(engine::Node& parent, const engine::Ref<engine::Node>& node, engine::Vec2 at, int z = 0);
// Side by side, ending at `right`. Answers where the row begins.
engine::Vec2 addRow(engine::Node& parent, engine::Vec2 right, std::initializer_list<engine::Ref<engine::Node>> nodes);

engine::Ref<engine::Sprite> wordPicture(std::string_view frame);  // in the language in force
engine::Ref<engine::Node> makeCheckBox(bool ticked, std::function<void()> onClick);
void addNewMark(engine::Node& parent, engine::Vec2 at);
void addRewardFigure(engine::Node& button, int amount, const NumberStrip& strip = rewardStrip);

// The large frame of both mission menus, and the tabs along its top.
engine::Sprite* addMenuFrame(engine::Node& parent, std::function<void()> onClose);
engine::Node* addMenuTab(engine::Node& frame, int place, std::string_view label, bool chosen,
                         std::function<void()> onClick);

void playClaimSound();

// A dialog that shows buildings. It loads the sheets of just those, and gives them back when it leaves.
class ShowcaseDialog : public Dialog {
public:
    void leaseSheetsOf(Item item);

private:
    std::set<Item> leased_;
};
