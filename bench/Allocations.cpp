// Takes the place of the program's operator new, only to count.
#include <cstdlib>
#include <new>

#include "Measure.h"

namespace {
thread_local long allocations = 0;
}

long allocationsSoFar() { return allocations; }

void* operator new(size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size ? size : 1)) return memory;
    throw std::bad_alloc();
}

void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, size_t) noexcept { std::free(memory); }
