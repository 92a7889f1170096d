#pragma once

#include "engine/node/Node.h"

// The build catalogue. The map keeps one for the whole run; it shows one window at a time.
class MenuLayer {
public:
    bool isOpen() const;

    // `kind` is a BuildMenu: shops, materials or facilities. With `riverOnly`, just what may stand on a river.
    void createMenu(int kind, engine::Node& parent, bool riverOnly);
    // The few items that go on top of one placed item. `variant` picks their look, or is -1.
    void createSPMenu(int kind, engine::Node& parent, int variant);
    void createFullShopDialog(engine::Node& parent);  // tells that the area has no room for more shops

    void process(float dt);
    void closeMenu();  // at once

private:
    engine::Ref<engine::Node> window_;
};
