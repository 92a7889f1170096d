#pragma once

// What leads from the settings out of the game.
enum class Link { mail, officialPage, promotionPage, review, otherTowns, cloudHelp };

void follow(Link link);
// The addresses are settings, or texts, and nobody has filled this one in. Whoever follows it all the same is told so.
bool leadsNowhere(Link link);

// It has social networks of its own.
bool isSimplifiedChinese();
