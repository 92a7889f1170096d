#include "catalogue/Rows.h"
#include "town/GameManager.h"
#include "town/tables/PlacementTables.h"

using namespace itemWords;

namespace {

enum Shown { always, ifOwned };

struct SpecialKind {
    int kind;
    Shown shown;
    ItemList items;
};

constexpr int seaKind = 32;  // lists the tables of what may stand in the sea

// clang-format off
const SpecialKind specialKinds[] = {
    { 0, ifOwned, {property(2027, 2028), property(2033)}},
    { 1, ifOwned, {property(1031, 1032)}},
    { 2, ifOwned, {property(1033, 1034)}},
    { 3, always,  {object(1010)}},
    { 4, always,  {nature(2030)}},
    { 5, ifOwned, {property(2107), object(2054), object(2057, 2058), nature(2046), object(2060)}},
    { 6, always,  {nature(2031, 2033)}},
    { 7, always,  {property(2081)}},
    { 8, always,  {property(2103)}},
    { 9, always,  {property(2102)}},
    {10, always,  {object(2049, 2050)}},
    {11, always,  {nature(2034), object(2050)}},
    {12, always,  {nature(2034), object(2049)}},
    {13, always,  {nature(2046)}},
    {14, always,  {nature(2045)}},
    {15, always,  {object(2061, 2062)}},
    {16, always,  {object(2007)}},
    {17, always,  {object(2012)}},
    {18, always,  {object(2060)}},
    {19, ifOwned, {nature(2046), object(2060)}},
    {20, ifOwned, {nature(2009), object(2022), object(2024), object(2026, 2027)}},
    {21, ifOwned, {property(1052, 1054)}},
    {22, always,  {nature(0)}},
    {23, always,  {nature(1)}},
    {24, always,  {property(0)}},
    {25, always,  {property(3)}},
    {26, always,  {property(9)}},
    {27, ifOwned, {property(1020, 1021)}},
    {28, always,  {nature(1037)}},
    {29, always,  {property(1058)}},
    {30, always,  {property(1059)}},
    {31, always,  {object(2083)}},
    {33, ifOwned, {nature(2058, 2059), property(2150, 2152), object(2081)}},
    {34, ifOwned, {property(2107), object(2054), object(2057, 2058), nature(2046), object(2060), property(3000),
                   object(3000)}},
    {35, ifOwned, {object(2095, 2096)}},
    {36, ifOwned, {property(1067, 1069), property(1072, 1074)}},
    {37, ifOwned, {object(1020), object(1022), object(1024)}},
    {38, ifOwned, {nature(1039, 1040)}},
    {39, always,  {property(1076)}},
    {40, ifOwned, {object(102, 103)}},
    {41, always,  {property(2224, 2225)}},
    {42, ifOwned, {object(2120)}},
    {43, always,  {object(2122)}},
    {44, ifOwned, {property(2224, 2225), object(2122)}},
    {45, ifOwned, {property(2236, 2239)}},
    {46, always,  {property(2235)}},
    {47, always,  {object(2121)}},
    {48, ifOwned, {property(2235, 2239), object(2121)}},
    {49, ifOwned, {nature(2046), object(2124)}},
    {50, always,  {property(1084, 1085)}},
    {51, always,  {property(1086, 1087)}},
    {52, ifOwned, {object(1030, 1031), object(1034, 1035)}},
    {53, ifOwned, {property(1089, 1091)}},
};
// clang-format on

}  // namespace

Rows specialRows(const GameManager& game, int kind) {
    Rows rows;
    const auto offer = [&](Item item, Shown shown) {
        if (shown == always || game.ownsMaterial(item)) rows.push_back(item);
    };
    if (kind == seaKind) {
        for (const Item item : SEA_MATERIAL) offer(item, ifOwned);
        for (const Item item : SEA_ONLY_MATERIAL) offer(item, ifOwned);
    }
    const SpecialKind* row = std::ranges::find(specialKinds, kind, &SpecialKind::kind);
    if (row == std::end(specialKinds)) return rows;
    for (const ItemRange& range : row->items) {
        for (int number = range.first; number <= range.last; ++number) offer({range.type, number}, row->shown);
    }
    return rows;
}
