#pragma once

void loadMissions();  // forgets and reads anew; needs `progress.openAreaCount`
