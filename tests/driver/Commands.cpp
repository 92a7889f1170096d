/*
 * Finds the command that a line names in four tables, where the first match wins, runs it, and
 * turns a std::runtime_error into an error reply so that the session can go on.
 */
#include "driver/Commands.h"

#include <stdexcept>

using namespace engine;

namespace {

const Command& commandNamed(const std::string& name) {
    for (std::span<const Command> table : {fingerCommands(), screenCommands(), deviceCommands(), townCommands()})
        for (const Command& command : table)
            if (command.name == name) return command;
    throw std::runtime_error("unknown command: " + name);
}

}  // namespace

Value obey(Session& session, std::string_view line) {
    const size_t first = line.find_first_not_of(" \t\r");
    if (first == line.npos || line[first] == '#') return {};
    try {
        Words words(line);
        Reply reply = commandNamed(words.text()).run(session, words);
        // Surplus words are noticed after the command has run, so its effect remains.
        words.expectEnd();
        reply.emplace(reply.begin(), "ok", true);
        return reply;
    } catch (const std::runtime_error& error) {
        return Reply{{"error", error.what()}};
    }
}
