#pragma once

#include <string>

#include "engine/core/Service.h"

// Copies of the two saved values that every frame tests. Whoever saves one of them sets its copy too.
class CheckingManager : public engine::Service<CheckingManager> {
public:
    static constexpr auto outGameCheckKey = "out_game_check";
    static constexpr auto badGimmickTimeKey = "Bad_Gimmick_Time";

    CheckingManager() { reload(); }
    void reload();

    bool outGameCheck = false;
    std::string badGimmickTime;
};
