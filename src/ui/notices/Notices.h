#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/net/Downloader.h"

struct Notice {
    std::optional<int> id;  // without one it is never new
    std::string type;       // "important", "event" or "info"
    std::string date, title, text;
    std::string image, link;  // web addresses, or empty
};

// The maker's notices as the server has sent them, and which of them the player has not opened yet.
class Notices {
public:
    void loadInfoJson();  // in the language in force; only the newest request counts

    bool isLoaded() const { return isLoaded_; }
    const std::vector<Notice>& list() const { return list_; }

    bool isNewNotice() const { return !unreadIds_.empty(); }
    bool isUnread(const Notice& notice) const;
    void markRead(const Notice& notice);

private:
    void takeAnswer(const std::string& json);

    engine::Downloader downloader_;
    int requests_ = 0;
    bool isLoaded_ = false;
    std::vector<Notice> list_;
    std::vector<int> unreadIds_;
};
