#pragma once

#include "driver/Finder.h"
#include "engine/scene/Stage.h"
#include "support/GameFixture.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Layout.h"
#include "ui/UILayer.h"
#include "ui/header/Header.h"

// The whole game, with a way to read the header.
class HudFixture : public GameFixture {
protected:
    // A town past its first start with one copy of shop 0 at that level; `settings` are `set` commands.
    void launchWithShop(int level, const std::string& settings = "") {
        launchTown();
        saveLayout(firstArea, {{items::ramenShop, 27}});
        play("set lv_0_0 " + std::to_string(level) + ";" + settings + "; kill");
        passSplash();
    }

    // What the money frame shows, from left to right: the texts of its numbers and the names of its pictures.
    static std::string moneyFrame() { return row(false); }
    static std::string moneyPopUp() { return row(true); }

private:
    static std::string row(bool aboveFrame) {
        auto nodes = hud().header->money->children();
        std::ranges::stable_sort(nodes, {}, [](const auto& node) { return node->position.x; });
        std::string shown;
        for (const auto& node : nodes) {
            const auto [picture, text] = node->describe();
            if (!node->visible || picture.empty() || node->busy() != aboveFrame) continue;
            const std::string_view folder = "missing_plist/";
            const std::string name = picture.substr(picture.starts_with(folder) ? folder.size() : 0);
            shown += (shown.empty() ? "" : " ") + (text.empty() ? name.substr(0, name.rfind('.')) : text);
        }
        return shown;
    }
};
