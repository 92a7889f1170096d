/*
 * Checks that missing standard streams are filled at the start, so that a file opened later cannot
 * get number 0, 1 or 2.
 */
#include "engine/core/StandardStreams.h"

#include <gtest/gtest.h>

TEST(StandardStreams, NoFileGetsTheNumberOfOneThatWasClosed) {
    // The bits of closed name the streams: 5 closes 0 and 2.
    for (int closed = 0; closed < 8; ++closed) {
        const auto start = [&] {
            for (const int stream : {0, 1, 2})
                if (closed >> stream & 1) close(stream);
            engine::openMissingStreams();
            const bool takesOutput = write(1, "", 1) == 1 && write(2, "", 1) == 1;
            _exit(takesOutput && open("/dev/null", O_RDONLY) > 2 ? EXIT_SUCCESS : EXIT_FAILURE);
        };
        // Runs start in a child process, so the test's own streams stay open.
        EXPECT_EXIT(start(), testing::ExitedWithCode(EXIT_SUCCESS), "") << closed;
    }
}
