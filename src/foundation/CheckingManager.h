#pragma once

#include <string>

#include "engine/core/Service.h"

// Copies of the two saved values that every frame tests. Whoever saves one of them sets its copy too.
class CheckingManager : public engine::Service<CheckingManager> {
public:
    CheckingManager() { reload(); }
    void reload();

    bool outGameCheck = false;
    std::string badGimmickTime;
};
