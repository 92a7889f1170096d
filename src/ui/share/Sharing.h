#pragma once

#include "engine/node/Node.h"

// These tell the device what its share sheet is to offer.
void prepareTownShare(const std::string& imageFile);
void prepareFortuneShare(int card, const std::string& imageFile);

// Takes a picture of the screen after a moment, prepares the share with it and opens the sheet.
// `done` hears whether there was a picture. Nothing happens once `owner` has gone.
void shareScreenshot(engine::Node& owner, std::function<void(const std::string& imageFile)> prepare,
                     std::function<void(bool captured)> done);
