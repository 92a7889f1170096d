#pragma once

#include <string>

#include "engine/core/Clock.h"
#include "engine/core/Format.h"

// The device's local date as the save keeps days: "2021/1/31".
inline std::string todayText() {
    const engine::LocalTime today = engine::Clock::get().local();
    return engine::fillIn("%d/%d/%d", today.year, today.month, today.day);
}
