/*
 * Turns JSON text into Value trees and back. Reading goes through two trees: rapidjson fills its
 * own document, then treeOf copies that into a Value and gives up as a whole when the nesting is
 * too deep. Writing walks a Value with the write overloads, which feed one rapidjson writer over a
 * string buffer.
 */
#include "engine/files/Json.h"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <cmath>

#include "engine/core/Utf8.h"

namespace engine {
namespace {

using Writer = rapidjson::Writer<rapidjson::StringBuffer>;

// The length is passed along because a JSON string may hold an escaped zero character, where a C
// string would end.
std::string textOf(const rapidjson::Value& json) { return {json.GetString(), json.GetStringLength()}; }

Value plainValue(const rapidjson::Value& json) {
    if (json.IsString()) return textOf(json);
    if (json.IsBool()) return json.GetBool();
    // Asked before IsNumber, which is true for whole numbers too: 3 becomes an integer, while 3.0
    // and 18446744073709551615, too large for int64_t, become doubles.
    if (json.IsInt64()) return json.GetInt64();
    if (json.IsNumber()) return json.GetDouble();
    return {};
}

std::optional<Value> treeOf(const rapidjson::Value& json, size_t depth) {
    // The root has depth 0, so a value inside 128 nested arrays still passes, and one inside 129
    // turns the whole text down.
    if (depth > Value::deepestNesting) return std::nullopt;
    if (json.IsArray()) {
        Value::List list;
        for (const auto& element : json.GetArray()) {
            auto value = treeOf(element, depth + 1);
            if (!value) return std::nullopt;
            list.push_back(std::move(*value));
        }
        return list;
    }
    if (json.IsObject()) {
        Value::Members members;
        for (const auto& member : json.GetObject()) {
            auto value = treeOf(member.value, depth + 1);
            if (!value) return std::nullopt;
            members.emplace_back(textOf(member.name), std::move(*value));
        }
        return members;
    }
    return plainValue(json);
}

// JSON is UTF-8, whatever a text holds.
void write(Writer& writer, std::string_view text) {
    const std::string mended = mendUtf8(text);
    writer.String(mended.data(), rapidjson::SizeType(mended.size()));
}

void write(Writer& writer, const Value& value) {
    if (value.isList()) {
        writer.StartArray();
        for (const Value& element : value.list()) write(writer, element);
        writer.EndArray();
    } else if (value.isObject()) {
        writer.StartObject();
        for (const auto& [name, member] : value.members()) {
            // Without the cast the call would be ambiguous, as a string converts to a Value as
            // well as to a view.
            write(writer, std::string_view(name));
            write(writer, member);
        }
        writer.EndObject();
    } else if (const auto text = value.text()) {
        write(writer, *text);
    } else if (const auto flag = value.flag()) {
        writer.Bool(*flag);
    } else if (const auto whole = value.integer()) {
        // Asked before number(), which answers for integers too and would have 5 written as 5.0.
        writer.Int64(*whole);
    } else if (const auto real = value.number(); real && std::isfinite(*real)) {
        writer.Double(*real);
    } else {
        writer.Null();
    }
}

}  // namespace

std::optional<Value> parseJson(std::string_view text) {
    // The parser would take a zero byte for the end.
    if (text.empty() || text.find('\0') != text.npos) return std::nullopt;
    rapidjson::Document document;
    // The iterative parser does not recurse, so deep nesting, which treeOf measures only
    // afterwards, cannot exhaust the call stack here.
    document.Parse<rapidjson::kParseIterativeFlag>(text.data(), text.size());
    if (document.HasParseError()) return std::nullopt;
    return treeOf(document, 0);
}

std::optional<Value> parseJsonAnswer(std::string_view text) {
    constexpr size_t longestAnswer = 1 << 20;
    return text.size() > longestAnswer ? std::nullopt : parseJson(text);
}

std::string toJson(const Value& value) {
    rapidjson::StringBuffer buffer;
    Writer writer(buffer);
    write(writer, value);
    return {buffer.GetString(), buffer.GetSize()};
}

}  // namespace engine
