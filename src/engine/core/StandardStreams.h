#pragma once

#include <fcntl.h>
#include <unistd.h>

#include <initializer_list>

namespace engine {

// For the first line of a program, which may have been started without them: else the next files and connections would
// bear their numbers, and get all that is printed.
inline void openMissingStreams() {
    for (const int stream : {STDIN_FILENO, STDOUT_FILENO, STDERR_FILENO})
        if (fcntl(stream, F_GETFD) < 0) open("/dev/null", O_RDWR);  // takes the lowest number that is free
}

}  // namespace engine
