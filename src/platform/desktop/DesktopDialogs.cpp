#include "platform/desktop/DesktopDialogs.h"

#include "platform/CommonFunction.h"
#include "platform/dialog/DeviceDialog.h"
#include "platform/dialog/DeviceWords.h"

void sayThereIsNoAddress() {
    const DeviceWords& words = deviceWords();
    DeviceDialog::show(
        {.key = "NoAddress", .title = words.notAvailable, .message = words.noAddress, .yes = words.close});
}

void sayWhereThePictureIs(const std::string& path, bool saved) {
    const DeviceWords& words = deviceWords();
    const size_t name = path.rfind('/') + 1;  // on a line of its own, it is not broken
    DeviceDialog::show(
        {.key = "GameShare",
         .title = saved ? words.pictureSaved : words.pictureNotSaved,
         .message = path.substr(0, name) + "\n" + path.substr(name),
         .yes = words.close,
         .onYes = [saved](const std::string&) { CommonFunction::onCommonCallback("GameShare", saved ? "1" : "0"); }});
}
