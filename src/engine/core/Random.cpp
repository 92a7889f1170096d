/*
 * Draws numbers from two Mersenne Twister engines that start from the same seed; a draw from one
 * does not move the other.
 */
#include "engine/core/Random.h"

#include <random>

namespace engine {

// Only the engines of <random> are the same everywhere; its distributions are not.
struct Random::Streams {
    std::mt19937_64 plain;
    std::mt19937 shared;
};

Random::Random(uint32_t seed) : streams_(std::make_unique<Streams>()) { this->seed(seed); }

Random::~Random() = default;

void Random::seed(uint32_t seed) {
    streams_->plain.seed(seed);
    streams_->shared.seed(seed);
}

// The upper 31 of 64 bits, so never negative.
int Random::rand() { return int(streams_->plain() >> 33); }

int Random::below(int n) {
    // Drawn before n is looked at: the stream moves on by one in any case.
    const int draw = rand();
    return n < 1 ? 0 : draw % n;
}

int Random::between(int low, int high) {
    const auto draw = int64_t(streams_->shared());
    // In 64 bits, as the full range of int has 2^32 values.
    const int64_t count = int64_t(high) - low + 1;
    return count < 1 ? low : int(low + draw % count);
}

float Random::real(float low, float high) {
    return float(low + (double(high) - low) * double(streams_->shared()) / 0x1p32);
}

}  // namespace engine
