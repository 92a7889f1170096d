/*
 * Reads pairs of an option and its value into Options, starting from the defaults. A single line
 * is first parted by Words, so quotes keep a value with blanks together, and then takes the same
 * path as a list of arguments. Pairs apply in order: a later value replaces an earlier one, while
 * device values other than the safe area add up in a list.
 */
#include "driver/Options.h"

#include <algorithm>
#include <stdexcept>

#include "driver/Words.h"

namespace {

// Lets Words do the parting: 1136x640 becomes "1136 640".
Words split(std::string text, char separator) {
    std::ranges::replace(text, separator, ' ');
    return Words(text);
}

void setScreen(Options& options, const std::string& value) {
    Words sides = split(value, 'x');
    options.screenWidth = sides.integer();
    options.screenHeight = sides.integer();
    if (options.screenWidth < 1 || options.screenHeight < 1) throw std::runtime_error("no such screen: " + value);
}

void setDeviceValue(Options& options, const std::string& pair) {
    // Only the first equals sign parts the pair, so the value may hold more of them.
    const size_t equals = pair.find('=');
    if (equals == pair.npos) throw std::runtime_error("--device takes NAME=VALUE");
    const std::string name = pair.substr(0, equals), value = pair.substr(equals + 1);
    // Other names are kept unchecked; Session throws if the device does not know one.
    if (name != "safe") return options.device.push_back({name, value});
    Words numbers = split(value, ',');
    // safe=0,20,1136,600 is an area at 0, 20 that is 1136 wide and 600 high.
    const engine::Vec2 origin = numbers.point(), size = numbers.point();
    options.safeArea = {origin.x, origin.y, size.x, size.y};
}

// The seed passes through a signed 64-bit number, so that -1 wraps to 4294967295; a negative
// double has no defined direct conversion to an unsigned type.
void set(Options& options, const std::string& name, const std::string& value) {
    if (name == "--screen") return setScreen(options, value);
    if (name == "--device") return setDeviceValue(options, value);
    // clang-format off
    if (name == "--data") options.data = value;
    else if (name == "--cloud") options.cloud = value;
    else if (name == "--ads") options.ads = value;
    else if (name == "--clock") options.clock = int64_t(numberOf(value));
    else if (name == "--zone") options.zone = numberOf(value);
    else if (name == "--seed") options.seed = uint32_t(int64_t(numberOf(value)));
    else if (name == "--scene" && value == "gallery") options.gallery = true;
    else throw std::runtime_error("unknown option: " + name + " " + value);
    // clang-format on
}

}  // namespace

Options Options::parse(const std::vector<std::string>& arguments) {
    if (arguments.size() % 2) throw std::runtime_error("every option takes one value");
    Options options;
    for (size_t i = 0; i < arguments.size(); i += 2) set(options, arguments[i], arguments[i + 1]);
    return options;
}

Options Options::parse(std::string_view line) {
    std::vector<std::string> arguments;
    for (Words words(line); !words.atEnd();) arguments.push_back(words.text());
    return parse(arguments);
}
