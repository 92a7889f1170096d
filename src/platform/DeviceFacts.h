#pragma once

#include <string>
#include <string_view>

#include "engine/files/Value.h"

// What a device says about itself.
struct DeviceFacts {
    std::string language = "en", country;
    std::string package = "com.ploverworks.vantreel", version = "1.0.0";
    std::string os, model, adid;
    int memory = 4096;  // megabytes
    bool tablet = false, china = false;
    bool notifications = true;  // are permitted

    // From a locale such as "zh_MY.UTF-8"; "C" and the like give English and no country.
    void setLocale(std::string_view locale);
    // By the name of the member; false for an unknown name or a value that does not fit it.
    bool set(std::string_view name, std::string_view value);
    // Takes the settings "device.<name>".
    void applySettings();

    engine::Value answer(std::string_view method) const;  // null when the method asks for no fact
};
