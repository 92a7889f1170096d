/*
 * Maps a share of time to a share of the way, with the out curves of back and the in curve of
 * bounce made by mirroring their counterparts.
 */
#include "engine/action/Ease.h"

#include <cmath>
#include <numbers>

namespace engine {
namespace {

// Dips below 0 before it rises: at 0.5 it gives about -0.088.
float backIn(float f) { return f * f * (2.70158f * f - 1.70158f); }

float bounceOut(float t) {
    const auto arc = [t](float top, float height) { return 7.5625f * (t - top) * (t - top) + height; };
    if (t < 1 / 2.75f) return arc(0, 0);
    if (t < 2 / 2.75f) return arc(1.5f / 2.75f, 0.75f);
    if (t < 2.5f / 2.75f) return arc(2.25f / 2.75f, 0.9375f);
    return arc(2.625f / 2.75f, 0.984375f);
}

}  // namespace

float eased(Ease curve, float share) {
    // The exponential curves miss their ends slightly, with 2^-10 instead of 0, so both ends are
    // fixed here.
    if (share <= 0) return 0;
    if (share >= 1) return 1;
    switch (curve) {
    case Ease::linear: break;
    case Ease::exponentialIn: return std::exp2(10 * (share - 1));
    case Ease::exponentialOut: return 1 - std::exp2(-10 * share);
    case Ease::sineOut: return std::sin(share * std::numbers::pi_v<float> / 2);
    case Ease::backIn: return backIn(share);
    case Ease::backOut: return 1 - backIn(1 - share);
    case Ease::bounceIn: return 1 - bounceOut(1 - share);
    }
    return share;
}

}  // namespace engine
