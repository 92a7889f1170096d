#pragma once

#include "kit/Celebration.h"
#include "kit/Dialog.h"

// A calendar's gift in its rays, until the player taps.
class GiftFlash : public Message {
public:
    void init(Item item, std::function<void()> onTap) {
        addPageBackdrop(withButtonSound(std::move(onTap)));
        leaseSheetsOf(item);
        showMaterialFlashEffet(*this, item);
    }
};
