#pragma once

#include "foundation/CheckingManager.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "foundation/TimeManager.h"
#include "platform/CommonFunction.h"
#include "services/AudioManager.h"
#include "services/ConsentManager.h"
#include "services/DialogManager.h"
#include "services/Game.h"
#include "services/HapticManager.h"
#include "services/MORVA.h"
#include "services/NetworkManager.h"
#include "services/NotificationManager.h"

// The managers below the town, for one run of the game: made in this order and ended in reverse.
// They need the Engine with its search paths set, and the Device and GameServices, which outlive the run.
// Making them reads the store and the strings file; it writes nothing and sends nothing.
struct Services {
    CommonFunction bridge;
    DataManager data;
    CheckingManager checking;
    TimeManager time;
    LocaleManager locale;
    AudioManager audio;
    NotificationManager notifications;
    ConsentManager consent;
    DialogManager dialogs;
    HapticManager haptics;
    NetworkManager network;
    MORVA login;
    Game game;
};
