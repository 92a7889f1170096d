#pragma once

#include <vector>

#include "engine/node/Node.h"

// The news, one below the other at the left of the screen. An entry stays until it is tapped or the rules end it.
class NewsTicker : public engine::Node {
public:
    // Entries that would reach below `floor` wait out of sight until others have gone.
    NewsTicker(engine::Vec2 upperLeft, float floor) : left_(upperLeft.x), top_(upperLeft.y), floor_(floor) {}

    void takeNews();               // all that the rules have queued or ended
    void resetNewsPos(float top);  // the entries follow when it changes
    void forgetEntries();

private:
    void showNews(int id);
    void cancelNews(int id);
    void newsBtnCallback(int id);
    void restack(size_t from, double delay);
    bool fits(const engine::Node& entry, size_t index) const;
    engine::Vec2 placeOf(const engine::Node& entry, size_t index) const;

    std::vector<engine::Node*> newsEntries_;  // the oldest first; tagged with their ids
    float left_, top_, floor_;
};
