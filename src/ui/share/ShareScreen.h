#pragma once

#include "kit/Dialog.h"

// The town with nothing over it but a shutter and a way back. The map can still be moved and zoomed.
class ShareScreen : public Dialog {
public:
    void init();
    void leave();

private:
    Leave closing() override;
    void shutterBtnCallback();
    void addSceenshotEffect();
};
