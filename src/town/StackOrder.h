#pragma once

// How high an item lies on others, and which way it faces for them.

int getNumberOfSameMaterial(int i, bool countAll);  // how high the item lies
bool getTurnOfSameMaterial(int i);                  // the facing it takes from those under it
