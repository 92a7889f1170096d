#pragma once

class People;

// The family's cat sometimes carries tickets, and gives them to whoever taps it.
bool ticketCatHasMore();
void giveTickets(People& cat);
