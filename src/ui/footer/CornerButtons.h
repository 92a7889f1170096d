#pragma once

#include <functional>

#include "engine/sprite/Sprite.h"
#include "foundation/widgets/SmartButton.h"

// The two buttons at the lower right. Both begin hidden, and stand on the middle of their lower edge.

class NoticeButton : public SmartButton {
public:
    bool init(std::function<void()> onPress);

    void show(bool listLoaded, bool unread);
    void showSeason();  // the first anniversary has a look of its own

private:
    engine::Node *noticeBadge_ = nullptr, *balloon_ = nullptr;
};

// Leads to the ticket exchange of the Christmas season.
class PresentButton : public SmartButton {
public:
    bool init(std::function<void()> onPress);

    void shake(bool on);  // something waits there

private:
    engine::Sprite* presentPicture_ = nullptr;
};
