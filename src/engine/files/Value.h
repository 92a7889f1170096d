#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

namespace engine {

// A tree read from JSON or a property list. Reads are typed: a value of another type counts as missing.
class Value {
public:
    using List = std::vector<Value>;
    using Members = std::vector<std::pair<std::string, Value>>;  // in the order of the file

    static constexpr size_t deepestNesting = 128;  // readers refuse more: a tree is copied and ended by recursion
    static const Value null;

    Value() = default;
    Value(bool value);
    Value(int value);
    Value(int64_t value);
    Value(double value);
    Value(const char* value);
    Value(std::string value);
    Value(List value);
    Value(Members value);

    bool operator==(const Value&) const;

    bool isNull() const;
    bool isList() const;
    bool isObject() const;

    std::optional<bool> flag() const;
    std::optional<int64_t> integer() const;
    std::optional<double> number() const;  // whole numbers too
    std::optional<std::string_view> text() const;
    const List& list() const;        // empty for other types
    const Members& members() const;  // empty for other types

    // A null value when there is no such member or element, so that look-ups can be chained.
    const Value& operator[](std::string_view name) const;
    const Value& at(size_t index) const;

private:
    std::variant<std::monostate, bool, int64_t, double, std::string, List, Members> value_;
};

}  // namespace engine
