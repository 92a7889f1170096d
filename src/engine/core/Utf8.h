#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace engine {

// Nothing when the text is not UTF-8.
std::optional<std::u32string> decodeUtf8(std::string_view text);
std::string encodeUtf8(std::u32string_view codePoints);
// As it is, but with a replacement character for each byte that is out of place.
std::string mendUtf8(std::string_view text);

}  // namespace engine
