#pragma once

#include <array>

#include "kit/Dialog.h"

// One node for each family of dialogs. It is hidden and empty, or shows one dialog.
enum class Container {
    login,
    eventInfo,
    reward,
    offline,
    area,
    lvup,
    setting,
    combine,
    achievements,
    screenshot,
    gacha,
    townUp,
    status,
    areaBonus,
    clear,
    fortune,
    luckyDraw,
    ghostBook,
    count
};

// The places of the HUD's dialogs. A container's origin is the middle of the screen; that of `lvup` the middle of its
// lower edge. What else has been put into one, such as a tutorial's page, stays until its dialog closes.
class DialogContainers {
public:
    void addTo(engine::Node& hud, engine::Node& header);

    engine::Node& operator[](Container container) const { return *nodes_[int(container)]; }
    bool coverTown() const;

    // Pops it open.
    template <class T, class... Args>
    T& open(Container container, Args&&... args) {
        return put<T>(container, true, std::forward<Args>(args)...);
    }
    // As it is: for those that slide in, wait, or take the place of another.
    template <class T, class... Args>
    T& show(Container container, Args&&... args) {
        return put<T>(container, false, std::forward<Args>(args)...);
    }
    // As the next page of what shows there; without any, it pops open.
    template <class T, class... Args>
    T& turnTo(Container container, Args&&... args) {
        return put<T>(container, !(*this)[container].visible, std::forward<Args>(args)...);
    }
    // Null unless a T shows there.
    template <class T = Dialog>
    T* shown(Container container) const {
        return dynamic_cast<T*>(dialogIn(container));
    }

private:
    // The old dialog leaves before the new one is made, so that its leases cannot drop the new one's sheets.
    template <class T, class... Args>
    T& put(Container container, bool pop, Args&&... args) {
        T* dialog = new T;
        seat(container, dialog, pop);
        dialog->init(std::forward<Args>(args)...);
        return *dialog;
    }

    void seat(Container container, const engine::Ref<Dialog>& dialog, bool pop);
    Dialog* dialogIn(Container container) const;

    std::array<engine::Node*, int(Container::count)> nodes_{};
};
