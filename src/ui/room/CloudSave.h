#pragma once

#include "kit/Dialog.h"

// How the saving of the cloud copy went.
class CloudSaveResult : public Message {
public:
    void init(bool success, const std::string& error);

private:
    void addPlace(engine::Node& frame);
    void addHelp(engine::Node& frame);
};
