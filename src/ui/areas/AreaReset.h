#pragma once

#include "kit/Dialog.h"

// Asks before the area on show is emptied. That is done at the tap; the family's walk only follows it.
class AreaReset : public Message {
public:
    void init(std::function<void()> emptyArea);

private:
    void clearBtnCallback();
    void showWork();
    void showEnd(engine::Node& frame);

    std::function<void()> emptyArea_;
};
