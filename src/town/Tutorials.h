#pragma once

// Which lessons are over, and what the first visit to an area opens.

bool getTutor(int id);
void endTutor(int id);
bool isFirstEnter(int area);  // its story is still to be told; in the area itself, asking counts as telling
void openIslandMissions();
