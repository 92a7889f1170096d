#pragma once

#include "kit/Dialog.h"

// Asks for a review in the store, while three squirrels hop about on its frame.
class ReviewPrompt : public Message {
public:
    void init();

private:
    void reviewBtnCallback(bool agreed);
};
