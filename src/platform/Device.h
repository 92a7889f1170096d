#pragma once

#include <string>

#include "engine/core/Service.h"
#include "engine/files/Value.h"

struct DeviceCall {
    std::string method;
    std::string signature;  // such as "(Ljava/lang/String;I)Z"
    engine::Value::List arguments;

    std::string text(size_t argument) const { return std::string(arguments.at(argument).text().value_or("")); }
};

// The service object behind CommonFunction: all that the game asks of the machine it runs on.
// It outlives the App, and reports back through the natives of CommonFunction. The game also runs without one.
class Device : public engine::Service<Device> {
public:
    virtual ~Device() = default;

    // Null from a method that has no result, or that this device lacks.
    virtual engine::Value call(const DeviceCall& call) = 0;
};
