#pragma once

// A game that ran with a wrong date, be it once, may have saved moments that are still to come, and would wait for them
// for years. They become now: nothing takes longer than its usual pause. A fever that began then is over.
void mendMomentsToCome();  // at every start and return
