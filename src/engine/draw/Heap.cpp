#include "engine/draw/Heap.h"

#include <malloc.h>
#include <sys/mman.h>

#include <cstdint>
#include <cstdlib>

namespace engine {

void prepareHeap() {
#ifdef __GLIBC__
    constexpr uintptr_t reserved = 384 << 20, hugePage = 2 << 20;
    // Else a software GL gives its memory back to the system after every frame.
    mallopt(M_TRIM_THRESHOLD, 1 << 30);
    // Textures come from the heap too, and the heap from huge pages. They are only reserved here, not touched.
    mallopt(M_MMAP_MAX, 0);
    void* block = std::malloc(reserved);
    if (!block) return;
    const uintptr_t aligned = (reinterpret_cast<uintptr_t>(block) + hugePage - 1) & ~(hugePage - 1);
    madvise(reinterpret_cast<void*>(aligned), reserved - hugePage, MADV_HUGEPAGE);
    std::free(block);
    // On a large screen that is used up. What is large then gets memory of its own, and leaves no hole behind.
    mallopt(M_MMAP_MAX, 64);
    mallopt(M_MMAP_THRESHOLD, 2 << 20);
#endif
}

void warmHeap(size_t bytes) {
    constexpr size_t page = 4096;
    void* block = std::malloc(bytes);
    for (size_t at = 0; block && at < bytes; at += page) static_cast<volatile char*>(block)[at] = 0;
    std::free(block);
}

}  // namespace engine
