#pragma once

#include <string>
#include <string_view>
#include <type_traits>

#include "platform/Device.h"

// How a type is written in a method's signature.
template <class T>
constexpr std::string_view signatureOf() {
    if (std::is_void_v<T>) return "V";
    if (std::is_same_v<T, bool>) return "Z";
    if (std::is_same_v<T, int>) return "I";
    if (std::is_same_v<T, int64_t>) return "J";
    if (std::is_same_v<T, float>) return "F";
    return "Ljava/lang/String;";
}

// Calls a method of the device; the types spell its signature. Null when device or method is missing.
template <class Result = void, class... Arguments>
engine::Value callDevice(std::string_view method, const Arguments&... arguments) {
    Device* device = Device::getInstance();
    if (!device) return {};
    std::string signature = "(";
    (signature.append(signatureOf<Arguments>()), ...);
    signature.append(")").append(signatureOf<Result>());
    return device->call({std::string(method), signature, {engine::Value(arguments)...}});
}

template <class... Arguments>
bool askFlag(std::string_view method, const Arguments&... arguments) {
    return callDevice<bool>(method, arguments...).flag().value_or(false);
}

inline std::string askText(std::string_view method) {
    return std::string(callDevice<std::string>(method).text().value_or(""));
}
