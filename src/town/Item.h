#pragma once

// Saves and tables hold these as plain numbers, so they convert to int.
struct BuildType {
    enum : int { shop, facility, ground, nature, property, object };
};

// Where the number ranges of materials begin. Shops use 1000 and up for the island's, 2000 and up for later ones.
constexpr int firstLockedNumber = 1000;
constexpr int firstSpecialNumber = 2000;
constexpr int firstCombinedNumber = 3000;

// A kind of thing that can be placed.
struct Item {
    int type = 0;
    int number = 0;

    constexpr bool operator==(const Item&) const = default;
};
