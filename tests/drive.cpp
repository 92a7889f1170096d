// Plays the game without a window: one command a line on standard input, one line of JSON for each.
#include <csignal>
#include <iostream>

#include "app/App.h"
#include "driver/Commands.h"
#include "engine/files/Json.h"

namespace {

volatile std::sig_atomic_t readerHasGone = false;  // it ends the input, not the process

}  // namespace

int main(int argc, char** argv) try {
    std::signal(SIGPIPE, [](int) { readerHasGone = true; });
    Session session(Options::parse({argv + 1, argv + argc}));
    bool failed = false;
    for (std::string line; !session.quit && !readerHasGone && std::getline(std::cin, line);) {
        const engine::Value reply = obey(session, line);
        if (reply.isNull()) continue;
        std::cout << engine::toJson(reply) << std::endl;
        failed = failed || reply["ok"].isNull();
    }
    session.app->enterBackground();  // as when a player closes the window
    return failed;
} catch (const std::runtime_error& error) {
    std::cerr << "drive: " << error.what() << '\n';
    return 2;
}
