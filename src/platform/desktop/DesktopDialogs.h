#pragma once

#include <string>

// What the desktop tells the player where a phone would open another app.

void sayThereIsNoAddress();
void sayHowSharingWent(bool saved, const std::string& message);  // closing it answers the share
