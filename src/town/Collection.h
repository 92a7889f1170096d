#pragma once

#include <array>
#include <vector>

// What the player has won and not yet looked at; kept by the rules in missions/.
struct Collection {
    static constexpr int groupCount = 25, entriesPerGroup = 50;

    std::array<std::array<bool, entriesPerGroup>, groupCount> spItemOwned{};
    int setBonusCount = 0;                  // groups whose first ten prizes are all owned
    std::vector<int> miniMissions;          // the open ones
    std::array<bool, 3> newCombineMarks{};  // by RecipeKind: something can be combined
    bool ghostBookMark = false;             // a ghost that was found has not been looked at
    bool ghostBookEntryMark = false;        // all are found, and their reward waits
};
