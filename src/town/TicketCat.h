#pragma once

// The family's cat sometimes carries tickets, and gives them to whoever taps it.
bool catBringsTickets();  // by chance, when it comes
int takeCatTickets();     // answers how many; 0 when it has given enough that day
void refillTicketCat();   // for a new day
