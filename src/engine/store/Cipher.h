#pragma once

#include <string>
#include <string_view>

namespace engine {

std::string toBase64(std::string_view bytes);
std::string fromBase64(std::string_view text);  // "" when it does not decode

// Base64 of XXTEA. The empty text stays empty, and so does whatever cannot be deciphered.
std::string encipher(std::string_view text, std::string_view key);
std::string decipher(std::string_view text, std::string_view key);

}  // namespace engine
