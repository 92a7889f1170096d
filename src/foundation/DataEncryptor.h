#pragma once

#include <string>
#include <string_view>

#include "engine/store/Cipher.h"

// The cipher of saves and configuration files. Stored saves rely on its exact output.
struct DataEncryptor {
    static std::string encrypt(std::string_view text, std::string_view key) { return engine::encipher(text, key); }
    // "" when the text does not decipher.
    static std::string decrypt(std::string_view text, std::string_view key) { return engine::decipher(text, key); }
    // Every text of a save is, but for a few plain numbers.
    static bool isEnciphered(std::string_view text) { return text.find_first_not_of("-0123456789") != text.npos; }
};
