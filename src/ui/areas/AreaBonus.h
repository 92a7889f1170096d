#pragma once

#include "kit/Dialog.h"

// The items that raise the income of the area on show; those that stand there are ticked.
class AreaBonus : public Dialog {
public:
    void init();
};
