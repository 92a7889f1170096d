#pragma once

// How high an item lies on others of its anchor tile. By that the map chooses among slots (ItemPlaces.cpp), and the
// second morning glory gets its picture (BuildSprites.cpp). Nothing else asks.
int getNumberOfSameMaterial(int i, bool countAll);

// The facing it would take from those under it. The map does not ask: there a line of small items faces as its first
// one (ItemPosition.cpp), and what hangs or sits on another item faces as that (Stack.cpp).
bool getTurnOfSameMaterial(int i);
