#pragma once

#include "kit/Fittings.h"
#include "kit/MoneyRow.h"

// What the two mission menus are made of.

inline constexpr NumberStrip rewardStrip{"UI/num/num_lv.png", {20, 27}, '0'};
inline constexpr engine::Color conditionColor = engine::hex("139447");

// Side by side, ending at `right`. Answers where the row begins.
engine::Vec2 addRow(engine::Node& parent, engine::Vec2 right, std::initializer_list<engine::Ref<engine::Node>> nodes);

engine::Ref<engine::Node> makeCheckBox(bool ticked, std::function<void()> onClick);
void addRewardFigure(engine::Node& button, int amount, const NumberStrip& strip = rewardStrip);

// The large frame of both mission menus, and the tabs along its top.
engine::Sprite* addMenuFrame(engine::Node& parent, std::function<void()> onClose);
engine::Node* addMenuTab(engine::Node& frame, int place, std::string_view label, bool chosen,
                         std::function<void()> onClick);

// In place of a list without entries.
void addEmptyNote(engine::Node& frame, bool allDone);

void playClaimSound();
