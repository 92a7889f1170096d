/*
 * Registers one static callback with the device and passes each typed text, copied first, through
 * the main queue to the listener.
 */
#include "services/DialogManager.h"

#include "engine/core/MainQueue.h"
#include "platform/CommonFunction.h"

DialogManager::~DialogManager() { CommonFunction::get().setDialogCallback(nullptr); }

void DialogManager::setDialogListener(DialogListener* listener) {
    listener_ = listener;
    CommonFunction::get().setDialogCallback(onClickYes);
}

void DialogManager::onClickYes(const char* text) {
    if (!text) return;
    engine::MainQueue::get().post([typed = std::string(text)] {
        // The listener is looked up when the task runs, so one cleared meanwhile is not called.
        if (DialogListener* listener = get().listener_) listener->onClickYes(typed.c_str());
    });
}
