/*
 * Holds one fixed look for each VideoType and hands it out by reference, good for the whole run.
 * Balloon and band share a time key, so closing either one starts the waiting time of both.
 */
#include "ads/VideoOffers.h"

#include "foundation/SaveKeys.h"

namespace {

// In the order of VideoType.
// clang-format off
constexpr VideoLook looks[] = {
    {"%smovie_trigger_baloon_%d.png", 3, {0.5f, 0.5f},   {0, 50},     0.8f, 1,    "VIDEO_SEF_2", 0, saveKey::videoTime,       "movBaloon"},
    {"movie_trigger_tindonya_%d.png", 2, {0.25f, 0.25f}, {-30, 20},   0.4f, 0.6f, "VIDEO_SEF_1", 2, saveKey::videoTime,       "movChindonya"},
    {"btn_perlfood_0%d.png",          2, {0.5f, 0.5f},   {250, -100}, 1,    1,    "VIDEO_SEF_3", 5, saveKey::pearlVideoTime,  "movPearl"},
    {"btn_admovie_circus_0%d.png",    2, {0.5f, 0.5f},   {350, 100},  0.6f, 1,    "VIDEO_SEF_2", 7, saveKey::circusVideoTime, "movCircusl"},
};
// clang-format on

}  // namespace

// The enum's number is the row, so pearl, which is 2, reads the third; a new type needs its row at
// the same place.
const VideoLook& lookOf(VideoType type) { return looks[int(type)]; }
