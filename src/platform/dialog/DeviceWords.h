#pragma once

// The little that the device says by itself; the game brings all other texts along with its calls.
struct DeviceWords {
    const char* language;
    const char *close, *ok, *cancel, *name;
    const char *pictureSaved, *pictureNotSaved;
    const char *bestScore, *scoreUnit, *achievements;  // scores are whole trillions of money
    const char *notAvailable, *noAddress;
    const char *cannotWrite, *noPermission, *needsFullPath;  // a path follows
};

const DeviceWords& deviceWords();  // in the language of the game
