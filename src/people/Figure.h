#pragma once

#include <algorithm>
#include <initializer_list>

// Who somebody is. The kinds of people and of animals overlap, so a bare number never says it.
struct Figure {
    bool isAnimal = false;
    int kind = 1;

    constexpr bool operator==(const Figure&) const = default;

    constexpr bool isPerson(std::initializer_list<int> kinds) const { return !isAnimal && isOneOf(kinds); }
    constexpr bool isBeast(std::initializer_list<int> kinds) const { return isAnimal && isOneOf(kinds); }
    constexpr bool isPersonFrom(int first, int last) const { return !isAnimal && kind >= first && kind <= last; }
    constexpr bool isBeastFrom(int first, int last) const { return isAnimal && kind >= first && kind <= last; }

private:
    constexpr bool isOneOf(std::initializer_list<int> kinds) const { return std::ranges::count(kinds, kind) > 0; }
};

// Kinds that several files know.
namespace PersonKind {
enum : int {
    sled = -6,
    oxCart = -5,
    shopMascot = -3,
    portableShrine = -2,
    rabbit = -1,
    floatingChild = 51,
    circusLeader = 91,
    circusPartner = 92,
    kappa = 144,
    smallSeaGhost = 155,
    seaGhost = 156,
};
}

namespace AnimalKind {
enum : int { fireSoul = -4, ticketCat = 44, ghost = 49, duckling = 56, duck = 59, last = 115 };
}

// On the screen: up right, down left, up left, down right.
namespace Direction {
enum : int { nextColumn, previousColumn, nextRow, previousRow, count };
}

constexpr int opposite(int direction) { return direction ^ 1; }
constexpr bool facesViewer(int direction) { return direction % 2 == 1; }
constexpr bool headsRight(int direction) { return direction % 3 == 0; }
