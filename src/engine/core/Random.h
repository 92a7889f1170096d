#pragma once

#include <cstdint>
#include <memory>

#include "engine/core/Service.h"

namespace engine {

// The game's two streams of chance, the same on every machine. The layer itself draws from neither.
class Random : public Service<Random> {
public:
    explicit Random(uint32_t seed);
    ~Random();

    void seed(uint32_t seed);

    // The plain stream.
    int rand();        // 0 to 2^31 - 1
    int below(int n);  // rand() modulo n; 0 for n under 1

    // The shared generator.
    int between(int low, int high);  // both included
    float real(float low, float high);

private:
    struct Streams;
    std::unique_ptr<Streams> streams_;
};

}  // namespace engine
