#pragma once

#include <string>

#include "ui/missions/MissionFrames.h"

// Shop missions, which the player knows as the owners' orders.

std::vector<ListedMission> listTakenOrders();
std::vector<int> ordersOf(int shop);  // those that have opened
std::vector<int> shopsWithOrders(bool openOnly);

std::string ownerNameOf(int shop);
engine::Ref<engine::Node> makeOwner(int shop);

// The frames of the three views: an order that is taken on, a shop, and any order of one shop.
void createShopMissionSmallFrame(engine::Node& frame, const ListedMission& order, std::function<void()> switchOff);
void fillShopCell(engine::Node& cell, int shop, std::function<void()> open);  // the shop's sheets must be loaded
void fillOrderCell(engine::Node& cell, int n, std::function<void()> accept);  // marks it as seen
