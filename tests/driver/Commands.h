#pragma once

#include <span>
#include <string_view>

#include "driver/Session.h"
#include "driver/Words.h"

// A command answers what it has to say beside "ok", or throws std::runtime_error.
using Reply = engine::Value::Members;

struct Command {
    std::string_view name;
    Reply (*run)(Session&, Words&);
};

// A file each.
std::span<const Command> fingerCommands();  // time and touches
std::span<const Command> screenCommands();  // what can be seen and heard
std::span<const Command> deviceCommands();  // life cycle, clock, services, network
std::span<const Command> townCommands();    // the save and the town

engine::Vec2 placeOfTile(int tile);  // its middle, on the screen

// Does what the line says, and answers {"ok": true, ...} or {"error": "..."}. Null for a blank line or a comment.
engine::Value obey(Session& session, std::string_view line);
