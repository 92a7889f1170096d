#pragma once

// It stands in the room, and takes half an hour to fill.
bool isPiggyBankFull();
void emptyPiggyBank();  // pays its money
