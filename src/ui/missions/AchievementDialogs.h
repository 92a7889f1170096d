#pragma once

#include "kit/Dialog.h"

// Offers, after one claim, to claim all else that waits.
class ClaimAllPrompt : public Message {
public:
    void init(std::function<void()> claimAll);
};

// Clues to the hidden missions that are still to be found.
class HintsDialog : public Dialog {
public:
    void init();
};
