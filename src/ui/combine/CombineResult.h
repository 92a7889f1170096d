#pragma once

#include "kit/Dialog.h"

// What a combination has made: a celebration once the map's effect is over, and after a tap a small summary.
class CombineResult : public Message {
public:
    void init(Item product, double delay);

private:
    void celebrate();
    void summarize();

    Item product_;
};
