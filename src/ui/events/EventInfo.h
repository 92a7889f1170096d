#pragma once

#include "kit/Dialog.h"

// The banner of the running season, shown once. Christmas has a second page.
class EventInfo : public Message {
public:
    static bool isDue(int page);

    void init() { showPage(0); }

private:
    Leave closing() override;
    void showPage(int page);
};
