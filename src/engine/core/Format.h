#pragma once

#include <concepts>
#include <initializer_list>
#include <string>
#include <string_view>
#include <variant>

namespace engine {

struct FormatArgument {
    std::variant<long long, double, std::string_view> value;

    FormatArgument(std::integral auto number) : value((long long)number) {}
    FormatArgument(std::floating_point auto number) : value(double(number)) {}
    FormatArgument(std::string_view text) : value(text) {}
    FormatArgument(const std::string& text) : value(std::string_view(text)) {}
    FormatArgument(const char* text) : value(std::string_view(text)) {}
};

std::string formatList(std::string_view pattern, std::initializer_list<FormatArgument> arguments);

// Fills %s, %d, %ld, %lld and %f (with width, leading zeros and precision) and %%. Patterns may come from
// translations: a placeholder without a fitting argument stays as text.
template <class... Arguments>
std::string fillIn(std::string_view pattern, const Arguments&... arguments) {
    return formatList(pattern, {FormatArgument(arguments)...});
}

}  // namespace engine
