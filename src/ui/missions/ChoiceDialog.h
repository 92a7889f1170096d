#pragma once

#include "kit/Dialog.h"

// An owner asks which of three products the shop is to sell. It stores nothing: `chosen` hears of a confirmed one.
class ChoiceDialog : public Dialog {
public:
    void init(int order, std::function<void(int product)> chosen);
};
