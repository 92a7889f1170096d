#pragma once

// The sheets that the opening needs.
void loadOpeningSheets();
// Those that stay loaded for good; the opening's own sheet goes. Buildings bring theirs.
void loadMainSheets();
