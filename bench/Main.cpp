// bench [FILTER] prints one line "name: value" for each figure of the subjects whose name holds FILTER.
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <string_view>

#include "Measure.h"
#include "engine/draw/Heap.h"

// Each subject has a file of its own.
void benchActions();
void benchSheets();
void benchStore();
void benchSampleFrames();
void benchRules();
void benchBadges();
void benchWaits();
void benchTownFrames();
void benchCatalogue();
void benchScreens();
void benchWeather();
void benchMemory();
void benchLargeScreen();

namespace {

struct Subject {
    std::string_view name;
    void (*run)();
};

constexpr Subject subjects[] = {
    {"actions", benchActions},     {"sheets", benchSheets},   {"store", benchStore},     {"sample", benchSampleFrames},
    {"rules", benchRules},         {"badges", benchBadges},   {"waits", benchWaits},     {"town", benchTownFrames},
    {"catalogue", benchCatalogue}, {"screens", benchScreens}, {"weather", benchWeather}, {"memory", benchMemory},
    {"large", benchLargeScreen},
};

// In a process of its own, so that it finds neither the memory nor the warm caches of the one before.
bool runApart(const Subject& subject) {
    const pid_t child = fork();
    if (child == 0) {
        engine::prepareHeap();
        subject.run();
        std::exit(EXIT_SUCCESS);
    }
    int status = 0;
    return child > 0 && waitpid(child, &status, 0) == child && status == 0;
}

}  // namespace

int main(int argc, char** argv) {
    const std::string_view filter = argc > 1 ? argv[1] : "";
    double load = 0;
    getloadavg(&load, 1);
    report("load of the machine", load);

    bool found = false;
    for (const Subject& subject : subjects) {
        if (subject.name.find(filter) == std::string_view::npos) continue;
        found = true;
        if (runApart(subject)) continue;
        std::fprintf(stderr, "%s failed\n", subject.name.data());
        return EXIT_FAILURE;
    }
    if (!found) std::fprintf(stderr, "no subject is named so\n");
    return found ? EXIT_SUCCESS : EXIT_FAILURE;
}
