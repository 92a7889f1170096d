#pragma once

// What an item that was just put down means to the missions: a table of rules for each kind of them.

void checkBuildMission();  // not for a moved item
void checkTownUnlock();    // the same; gives a first shop its first level
void checkTownFinish();
void checkDailyFinish();

// What a town mission or an order asks for may stand before it comes, or in an area that is on show only later.
void checkStanding();
