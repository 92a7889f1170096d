#pragma once

#include <functional>
#include <string>
#include <vector>

// Starts a program with its arguments and leaves it running; false when it cannot be started. Any thread.
using Launcher = std::function<bool(const std::vector<std::string>& command)>;

// No shell takes part, so an argument is never more than an argument.
bool launchProgram(const std::vector<std::string>& command);
