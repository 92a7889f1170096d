#include "platform/BasicDevice.h"

#include "engine/core/Clock.h"
#include "engine/files/Json.h"
#include "engine/store/Store.h"

using namespace engine;

Value BasicDevice::call(const DeviceCall& call) {
    const std::string& method = call.method;
    if (method == "getCurrentTime") return Clock::get().now();
    if (method == "getSavedDataJsonString") return toJson(Store::get().entries());
    if (method == "getAppSession") return inSession_;
    if (method == "setAppSession") inSession_ = call.arguments.at(0).flag().value_or(false);
    return facts.answer(method);
}
