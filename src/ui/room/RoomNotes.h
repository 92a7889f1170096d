#pragma once

#include "kit/Dialog.h"

// The small dialogs about what stands in the room.

class GiftNote : public Dialog {
public:
    void init(int gift);
};

class NightNote : public Dialog {
public:
    void init();
};
