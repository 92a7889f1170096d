/*
 * Starts a program with posix_spawnp, which searches PATH for it, and leaves a detached thread
 * waiting for its end.
 */
#include "platform/desktop/Launcher.h"

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <thread>

#include "engine/core/Log.h"

bool launchProgram(const std::vector<std::string>& command) {
    std::vector<char*> arguments;
    // These pointers borrow the memory of the command's words, which therefore has to last until
    // the spawn returns.
    for (const std::string& word : command) arguments.push_back(const_cast<char*>(word.c_str()));
    arguments.push_back(nullptr);

    pid_t child = 0;
    if (posix_spawnp(&child, arguments.front(), nullptr, nullptr, arguments.data(), environ) != 0) {
        engine::logLine("cannot start " + command.front());
        return false;
    }
    std::thread([child] { waitpid(child, nullptr, 0); }).detach();  // or it would stay a zombie
    return true;
}
