#pragma once

#include "engine/core/Service.h"

namespace engine {
struct HttpAnswer;
}

// Tells the maker's server once a run which device is playing, and keeps the id that it answers.
// Off unless the settings name the user and the password.
class MORVA : public engine::Service<MORVA> {
public:
    void logIn();

private:
    void onHttpRequestCompleted(const engine::HttpAnswer& answer);

    bool inFlight_ = false, applied_ = false;
};
