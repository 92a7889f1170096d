#pragma once

namespace engine {

enum class Ease { linear, exponentialIn, exponentialOut, sineOut, backIn, backOut, bounceIn };

// How far a move has come when `share` of its time has passed; exactly 0 at 0 and 1 at 1.
float eased(Ease curve, float share);

}  // namespace engine
