#pragma once

// Questions about what stands in the area on show.

bool isTargeted(int type, int count, int number, int rangeEnd, int alt1, int alt2);  // unused: 0, -1, -1
bool checkLocatiohBuild(int tile, int type, int number);
int getBuildCategory(int type, int number);
int checkCatNeedAdd(int type, int number);  // the cats that come with it, or -1
