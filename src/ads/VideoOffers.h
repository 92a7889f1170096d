#pragma once

#include <functional>
#include <string_view>

#include "engine/core/Geometry.h"

// What comes into the town to offer a video. The numbers are saved.
enum class VideoType { balloon, band, pearl, circus };

// What a video is watched for. The first four are the types' own.
enum class VideoReward { none = -1, gold, money, pearlFever, gainFever, luckyDraw = 10, offlineMoney, eventTickets };

inline constexpr int videoGold = 10, videoIncomeSeconds = 200;

struct VideoLook {
    std::string_view frames;  // "%s" is the language's folder
    int frameCount;
    engine::Vec2 share, offset;  // of the screen's size, and from there
    float scale, scaleInDialog;
    std::string_view sound;
    int text;  // its title among the texts; its body follows
    const char *timeKey, *placement;
};

const VideoLook& lookOf(VideoType type);

// Lent to a screen that has a video of its own to offer.
struct ScreenVideo {
    std::function<void()> play;
    std::function<bool()> isUnderWay;  // the screen stays open meanwhile
};
