#pragma once

#include "engine/core/Service.h"
#include "services/Listeners.h"

// Brings the text that the player typed into the device's name dialog to the main thread.
class DialogManager : public engine::Service<DialogManager> {
public:
    ~DialogManager();

    void setDialogListener(DialogListener* listener);

private:
    static void onClickYes(const char* text);

    DialogListener* listener_ = nullptr;
};
