#pragma once

#include "kit/Dialog.h"

// The banner of the running season, shown once. Christmas has a second page.
class EventInfo : public Dialog {
public:
    static bool isDue(int page);

    void init(int page) { showPage(page); }

private:
    Leave closing() override;
    void showPage(int page);
};
