#pragma once

#include "foundation/widgets/SmartButton.h"

namespace engine {
class Label;
}

// The sign with the name of the area and the name that the player gave its town.
class TownPlate : public SmartButton {
public:
    bool init();

    void showArea();  // the one on show, in the language in force
    void rename(const std::string& name);
    std::string givenName() const;  // "" before the first

private:
    engine::Label* areaNameLabel_ = nullptr;
    engine::Label* playerNameLabel_ = nullptr;
};
