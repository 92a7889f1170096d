#pragma once

#include "catalogue/CatalogueMemory.h"
#include "engine/node/Node.h"

class MenuWindow;

// The build catalogue. The map keeps one for the whole run; it shows one window at a time.
class MenuLayer {
public:
    bool isOpen() const;

    // `kind` is a BuildMenu: shops, materials or facilities. With `riverOnly`, just what may stand on a river.
    void createMenu(int kind, engine::Node& parent, bool riverOnly);
    // The few items that go on top of one placed item. `variant` picks their look, or is -1.
    void createSPMenu(int kind, engine::Node& parent, int variant);
    void createFullShopDialog(engine::Node& parent);  // tells that the area has no room for more shops
    void showTutorFinger();                           // holds the list still, at the item that the tutorial asks for

    void process(float dt);
    void leaveMenu();  // as its close button does
    void closeMenu();  // at once

private:
    void open(const engine::Ref<MenuWindow>& window, engine::Node& parent);

    CatalogueMemory memory_;
    engine::Ref<MenuWindow> window_;
    engine::Ref<engine::Node> fullShopDialog_;
};
