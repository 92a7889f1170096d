/*
 * Builds the two dialogs that stand in for another app, with their texts from deviceWords; only
 * the one about sharing reports back to the game.
 */
#include "platform/desktop/DesktopDialogs.h"

#include "platform/CommonFunction.h"
#include "platform/dialog/DeviceDialog.h"
#include "platform/dialog/DeviceWords.h"

void sayThereIsNoAddress() {
    const DeviceWords& words = deviceWords();
    DeviceDialog::show(
        {.key = "NoAddress", .title = words.notAvailable, .message = words.noAddress, .yes = words.close});
}

// The callback runs when the player closes the dialog, after this function has returned, so it
// holds its own copy of `saved`. The game receives "1" or "0" under "GameShare".
void sayHowSharingWent(bool saved, const std::string& message) {
    const DeviceWords& words = deviceWords();
    DeviceDialog::show(
        {.key = "GameShare",
         .title = saved ? words.pictureSaved : words.pictureNotSaved,
         .message = message,
         .yes = words.close,
         .onYes = [saved](const std::string&) { CommonFunction::onCommonCallback("GameShare", saved ? "1" : "0"); }});
}
