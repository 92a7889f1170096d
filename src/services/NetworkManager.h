#pragma once

#include <string>

#include "engine/core/Service.h"
#include "services/Listeners.h"
#include "services/Receiver.h"

// Finds out whether an address answers at all, whatever it says.
class NetworkManager : public engine::Service<NetworkManager> {
public:
    void setListener(NetworkConnectionListener* listener) { receiver_.set(listener); }
    void checkConnection(const std::string& url);

private:
    Receiver<NetworkConnectionListener> receiver_;
};
