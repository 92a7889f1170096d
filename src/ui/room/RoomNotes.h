#pragma once

#include "kit/Dialog.h"

// The small dialogs about what stands in the room.

class GiftNote : public Message {
public:
    void init(int gift);
};

class NightNote : public Message {
public:
    void init();
};
