#pragma once

#include <string>

// What the desktop tells the player where a phone would open another app.

void sayThereIsNoAddress();
void sayWhereThePictureIs(const std::string& path, bool saved);  // closing it answers the share
