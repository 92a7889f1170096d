#pragma once

#include <string>
#include <string_view>

// Tells the player when something is wrong with the save.
class SaveNotices {
public:
    // False when the save cannot be used: then the reason is on the screen, and no game may begin.
    bool start();
    bool refused() const { return refused_; }

private:
    bool refuse(std::string_view textKey, const std::string& more = "");  // answers false
    void watch();

    std::string_view waiting_;  // the key of a text that the player has not answered yet
    int quietLooks_ = 0;        // until failing writes are news again
    bool refused_ = false;
};
