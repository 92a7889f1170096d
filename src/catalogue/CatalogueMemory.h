#pragma once

#include <algorithm>
#include <array>
#include <optional>

#include "town/Item.h"

// Lets one change of tab, view or filter through each half second.
class ChangeGate {
public:
    void advance(float dt) { shutFor_ = std::max(0.f, shutFor_ - dt); }
    bool pass() {
        if (shutFor_ > 0) return false;
        shutFor_ = 0.5f;
        return true;
    }

private:
    float shutFor_ = 0;
};

// What the catalogue keeps from one opening to the next; none of it is saved.
// A tab is named by the BuildType that it lists.
class CatalogueMemory {
public:
    int shopCategory = 0;      // 0: all
    bool subMenuOpen = false;  // the materials' category panel is unfolded
    ChangeGate gate;

    int materialTab() const { return lastMaterialTab_.value_or(BuildType::ground); }

    void rememberPlace(int tab, float offset) {
        offsets_[slotOf(tab)] = offset;
        if (isMaterialType(tab)) lastMaterialTab_ = tab;
    }

    // Until the player has been to the materials, every list opens at what is new instead.
    std::optional<float> placeOf(int tab) const {
        return lastMaterialTab_ ? std::optional(offsets_[slotOf(tab)]) : std::nullopt;
    }

private:
    static int slotOf(int tab) { return std::min<int>(tab, BuildType::ground); }  // the materials share one

    std::array<float, BuildType::ground + 1> offsets_{};
    std::optional<int> lastMaterialTab_;
};
