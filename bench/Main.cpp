// bench [FILTER] prints one line "name: value" for each figure of the subjects whose name holds FILTER.
#include <cstdio>
#include <cstdlib>
#include <string_view>

#include "Measure.h"
#include "engine/draw/Heap.h"

// Each subject has a file of its own.
void benchActions();
void benchSheets();
void benchStore();
void benchTown();
void benchDrawing();
void benchZoom();
void benchBadges();

namespace {

struct Subject {
    std::string_view name;
    void (*run)();
};

constexpr Subject subjects[] = {
    {"actions", benchActions}, {"sheets", benchSheets}, {"store", benchStore},   {"town", benchTown},
    {"drawing", benchDrawing}, {"zoom", benchZoom},     {"badges", benchBadges},
};

}  // namespace

int main(int argc, char** argv) {
    engine::prepareHeap();
    const std::string_view filter = argc > 1 ? argv[1] : "";
    double load = 0;
    getloadavg(&load, 1);
    report("load of the machine", load);

    bool found = false;
    for (const Subject& subject : subjects) {
        if (subject.name.find(filter) == std::string_view::npos) continue;
        found = true;
        subject.run();
    }
    if (!found) std::fprintf(stderr, "no subject is named so\n");
    return found ? EXIT_SUCCESS : EXIT_FAILURE;
}
