#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace engine {

// Nothing when the text is not UTF-8.
std::optional<std::u32string> decodeUtf8(std::string_view text);
std::string encodeUtf8(std::u32string_view codePoints);

}  // namespace engine
