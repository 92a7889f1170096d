#pragma once

#include <optional>

inline constexpr int pearlSpotCount = 8;

// The gain fever doubles income; the pearl fever halves the wait of the pearl spots.
struct Fevers {
    bool gainFever = false, pearlFever = false;

    void load();
};

// What the HUD is to show of the fevers in this frame.
struct FeverTick {
    std::optional<int> pearlSecondsLeft;  // on the island, while its fever runs
    bool pearlFeverEnded = false, gainFeverEnded = false;
};
