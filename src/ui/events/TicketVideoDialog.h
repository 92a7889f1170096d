#pragma once

#include "kit/Dialog.h"

// Offers the video that brings tickets, or counts down to it.
class TicketVideoDialog : public Dialog {
public:
    void init(std::function<void()> playVideo);
};
