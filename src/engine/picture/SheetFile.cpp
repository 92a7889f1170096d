/*
 * Translates between a property list and the frames of a sheet. Reading looks up values by key,
 * turns their texts into numbers and lets absent ones fall back to defaults, then drops frames
 * whose sizes do not hold together. Writing goes the other way, for packed textures, and leaves
 * out what reading would fill in by itself.
 */
#include "engine/picture/SheetFile.h"

#include <charconv>
#include <pugixml.hpp>

namespace engine {
namespace {

using pugi::xml_node;

// A dictionary is a flat run of key, value, key, value, so the value is the node after its key. A
// missing key gives a null node, which pugixml answers with empty names and texts; lookups can
// therefore be nested without checks between them.
xml_node member(xml_node dictionary, std::string_view name) {
    for (xml_node key : dictionary.children("key"))
        if (name == key.child_value()) return key.next_sibling();
    return {};
}

// Stops at the first thing that is no number or does not fit the type, and keeps what came before:
// "3, 4 x 5" gives 3 and 4.
template <class Number>
std::vector<Number> numbersOf(xml_node value) {
    const std::string_view text = value.child_value();
    std::vector<Number> numbers;
    for (size_t at = 0; (at = text.find_first_not_of(" ,\t\n", at)) != text.npos;) {
        Number number;
        const auto [end, error] = std::from_chars(text.data() + at, text.data() + text.size(), number);
        if (error != std::errc()) break;
        numbers.push_back(number);
        // A successful read takes at least one character, so the loop moves on and ends.
        at = end - text.data();
    }
    return numbers;
}

// Missing ones are 0.
template <class Number, size_t count>
std::array<Number, count> firstNumbersOf(xml_node value) {
    const auto numbers = numbersOf<Number>(value);
    std::array<Number, count> first{};
    // Surplus numbers are ignored.
    std::copy_n(numbers.begin(), std::min(count, numbers.size()), first.begin());
    return first;
}

Mesh meshOf(xml_node entry) {
    Mesh mesh{{}, numbersOf<uint16_t>(member(entry, "triangles"))};
    const auto numbers = numbersOf<float>(member(entry, "vertices"));
    // A last x without its y is dropped: five numbers make two vertices.
    for (size_t i = 0; i + 1 < numbers.size(); i += 2) mesh.vertices.emplace_back(numbers[i], numbers[i + 1]);
    return mesh;
}

// Fills in the defaults first and replaces them where the entry says more. It does not judge the
// result; readSheetFile does that.
SheetFrame frameOf(std::string name, xml_node entry) {
    const auto [width, height] = firstNumbersOf<int, 2>(member(entry, "size"));
    // Until "stored" says otherwise, the whole untrimmed frame counts as stored.
    SheetFrame frame{std::move(name), {width, height}, {0, 0, width, height}, meshOf(entry)};
    if (const xml_node stored = member(entry, "stored")) {
        const auto [x, y, storedWidth, storedHeight] = firstNumbersOf<int, 4>(stored);
        frame.stored = {x, y, storedWidth, storedHeight};
    }
    // A missing density reads as 0 and becomes 1 here, so that it can be divided by.
    frame.density = std::max(1, firstNumbersOf<int, 1>(member(entry, "density"))[0]);
    frame.pieces = firstNumbersOf<uint32_t, levelCount + 1>(member(entry, "pieces"));
    // A frame in a packed texture is found by its pieces and has no place in a larger picture, so
    // inTexture stays empty.
    if (frame.packed()) return frame;

    const auto [x, y] = firstNumbersOf<int, 2>(member(entry, "at"));
    frame.inTexture = {x, y, frame.stored.width, frame.stored.height};
    // The value is the element <true/> itself, so its name is compared and not its text.
    frame.rotated = member(entry, "rotated").name() == std::string_view("true");
    // A stored part of 30 by 20 takes up 20 by 30 in the texture when it is turned.
    if (frame.rotated) std::swap(frame.inTexture.width, frame.inTexture.height);
    return frame;
}

// Key and value must be appended one right after the other, since member() takes the key's next
// sibling as the value.
xml_node addMember(xml_node dictionary, const std::string& name, const char* type) {
    dictionary.append_child("key").text() = name.c_str();
    return dictionary.append_child(type);
}

template <class Numbers>
void addNumbers(xml_node dictionary, const char* name, const Numbers& numbers) {
    std::string text;
    for (const auto number : numbers) {
        char digits[32];
        if (!text.empty()) text += ' ';
        // to_chars writes no closing zero, hence the end pointer. For floats it picks the shortest
        // text that reads back as the same value, whatever the locale.
        text.append(digits, std::to_chars(digits, std::end(digits), number).ptr);
    }
    addMember(dictionary, name, "string").text() = text.c_str();
}

// Writes neither "at" nor "rotated", as they describe textures that are not packed. The density is
// left out when it is 1, which is what reading assumes.
void describe(xml_node entry, const SheetFrame& frame) {
    const PixelRect& stored = frame.stored;
    addNumbers(entry, "size", std::array{frame.size.width, frame.size.height});
    addNumbers(entry, "stored", std::array{stored.x, stored.y, stored.width, stored.height});
    addNumbers(entry, "pieces", frame.pieces);
    if (frame.density > 1) addNumbers(entry, "density", std::array{frame.density});
    if (frame.mesh.empty()) return;
    std::vector<float> coordinates;
    for (const Vec2 vertex : frame.mesh.vertices) coordinates.insert(coordinates.end(), {vertex.x, vertex.y});
    addNumbers(entry, "vertices", coordinates);
    addNumbers(entry, "triangles", frame.mesh.indices);
}

}  // namespace

std::optional<SheetFile> readSheetFile(const std::string& path) {
    pugi::xml_document document;
    if (!document.load_file(path.c_str())) return {};
    const xml_node root = document.child("plist").child("dict");
    const xml_node frames = member(root, "frames");
    if (!frames) return {};

    // Without metadata the texture name is empty, and the sheet still counts as read.
    SheetFile sheet{member(member(root, "metadata"), "textureFileName").child_value()};
    for (xml_node key : frames.children("key")) {
        SheetFrame frame = frameOf(key.child_value(), key.next_sibling());
        // A frame without a readable size has 0 by 0 and is dropped here, as is one whose stored
        // part sticks out of it; the others are kept.
        if (frame.size.plausible() && frame.stored.fitsInto(frame.size)) sheet.frames.push_back(std::move(frame));
    }
    return sheet;
}

bool writePackedSheetFile(const std::string& path, const SheetFile& sheet) {
    pugi::xml_document document;
    xml_node list = document.append_child("plist");
    list.append_attribute("version") = "1.0";
    const xml_node root = list.append_child("dict");
    const xml_node frames = addMember(root, "frames", "dict");
    for (const SheetFrame& frame : sheet.frames) describe(addMember(frames, frame.name, "dict"), frame);
    addMember(addMember(root, "metadata", "dict"), "textureFileName", "string").text() = sheet.textureName.c_str();
    return document.save_file(path.c_str());
}

}  // namespace engine
