/*
 * Holds one value in a variant and hands it out by type. Look-ups that miss return references to
 * shared empty constants, so a chain of operator[] and at() runs through missing steps to a null
 * value without a check at each.
 */
#include "engine/files/Value.h"

namespace engine {
namespace {

const Value::List noElements;
const Value::Members noMembers;

template <class T, class Variant>
std::optional<T> held(const Variant& variant) {
    const T* value = std::get_if<T>(&variant);
    return value ? std::optional(*value) : std::nullopt;
}

}  // namespace

const Value Value::null;

Value::Value(bool value) : value_(value) {}
Value::Value(int value) : value_(int64_t(value)) {}
Value::Value(int64_t value) : value_(value) {}
Value::Value(double value) : value_(value) {}
// Without this one a literal would become a bool, since the built-in conversion from pointer to
// bool is preferred to building a std::string.
Value::Value(const char* value) : value_(std::string(value)) {}
Value::Value(std::string value) : value_(std::move(value)) {}
Value::Value(List value) : value_(std::move(value)) {}
Value::Value(Members value) : value_(std::move(value)) {}

// The types must match too: the integer 1 differs from the double 1.0. Objects with the same
// members in another order differ as well.
bool Value::operator==(const Value& other) const { return value_ == other.value_; }

bool Value::isNull() const { return std::holds_alternative<std::monostate>(value_); }
bool Value::isList() const { return std::holds_alternative<List>(value_); }
bool Value::isObject() const { return std::holds_alternative<Members>(value_); }

std::optional<bool> Value::flag() const { return held<bool>(value_); }
std::optional<int64_t> Value::integer() const { return held<int64_t>(value_); }

std::optional<double> Value::number() const {
    if (const auto whole = integer()) return double(*whole);
    return held<double>(value_);
}

std::optional<std::string_view> Value::text() const {
    // The view points into this value's own string, so it must not be used after the value is
    // changed or gone.
    if (const auto* text = std::get_if<std::string>(&value_)) return *text;
    return std::nullopt;
}

const Value::List& Value::list() const { return isList() ? std::get<List>(value_) : noElements; }
const Value::Members& Value::members() const { return isObject() ? std::get<Members>(value_) : noMembers; }

// Searches from the front, so the first of several members with the same name is the one found.
const Value& Value::operator[](std::string_view name) const {
    for (const auto& [key, value] : members()) {
        if (key == name) return value;
    }
    return null;
}

const Value& Value::at(size_t index) const { return index < list().size() ? list()[index] : null; }

}  // namespace engine
