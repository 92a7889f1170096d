#pragma once

#include "engine/sprite/Sprite.h"
#include "support/TownFixture.h"

// An empty town with the sheets that stay loaded for good, and no screen.
class SpriteFixture : public TownFixture {
protected:
    SpriteFixture();

    void useSmallPictures();  // another run, on a device with little memory
    void setDesign(int shop, int design);

    // Loads the item's sheets and puts its sprite into the middle of the scene.
    engine::Sprite* show(Item item, bool turned = false);

    static std::string frameOf(const engine::Node& node) { return node.describe().picture; }
    static std::vector<engine::Node*> overlaysOf(const engine::Node& node);
    std::vector<std::string> loadedSheets() const;  // beyond those for good, by their file names without the ending

private:
    void prepare();

    std::vector<std::string> permanentSheets_;
};
