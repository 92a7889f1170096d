#pragma once

#include "engine/files/Value.h"
#include "engine/net/Downloader.h"

// A pop-up with another of the maker's games: at most one in a run, and another at each launch.
class AdsCrossPromotion {
public:
    explicit AdsCrossPromotion(int counter) : counter_(counter) {}  // 0 shows none

    void request(const std::string& listUrl);
    void load(const std::string& imageUrl, const std::string& storeUrl);

private:
    void choose(const engine::Value& list);

    int counter_;
    engine::Downloader downloader_;
};
