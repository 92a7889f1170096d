#pragma once

#include "kit/Dialog.h"

// A run of pages in the town-up container, turned by taps.
class PagedShow : public Message {
protected:
    void startPage(std::function<void()> onTap);  // a bare veil; taps count only while the dialog is settled

    // An area's shop or present under the rays, over a plate that describes it.
    void celebrate(const engine::Ref<engine::Sprite>& picture, std::string_view name, std::string_view description);
};
