#pragma once

// What leads from the settings out of the game. The addresses are settings, or texts.

void writeSupportMail();
void openOfficialPage();
void openPromotionPage();
void openCloudHelp();
void searchOtherTowns();

// It has social networks of its own.
bool isSimplifiedChinese();
