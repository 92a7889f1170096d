#pragma once

#include <array>
#include <map>

#include "engine/node/Node.h"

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

// What a close button closes.
enum class DialogTag {
    lvup = 0,
    area = 1,
    achievements = 2,
    login = 3,
    setting = 4,
    product = 7,
    status = 8,
    offline = 9,
    clear = 10,
    eventInfo = 11,
    combine = 12,
    loginReward = 13,
    luckyDraw = 15,
    missionNotice = 16,
    orderChoice = 17,
    orderDetail = 18,
    areaBonus = 19,
    ghostBook = 20,
    ghostDetail = 21,
    reward = 22,
};

// The places of the HUD's dialogs, and the one way in which they open and close.
class DialogContainers {
public:
    void addTo(engine::Node& hud, engine::Node& header);

    engine::Node& operator[](Container container) const { return *nodes_[int(container)]; }
    bool coverTown() const;

    // Pops the container open in the middle of the screen, over a backdrop; the caller adds the frame at `frameZ`.
    engine::Node& open(Container container, std::function<void()> onBackdrop = {});
    static constexpr int frameZ = 20;

    // For a dialog within a dialog, which brings its own node.
    void setNode(DialogTag tag, engine::Node& node) { ownNodes_[tag] = &node; }

    // Does nothing while the dialog is opening or closing, so it never closes twice.
    void close(DialogTag tag);

private:
    engine::Node* nodeOf(DialogTag tag) const;

    std::array<engine::Node*, int(Container::count)> nodes_{};
    std::map<DialogTag, engine::Ref<engine::Node>> ownNodes_;
};
