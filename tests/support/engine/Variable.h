/*
 * Keeps an environment variable's old value while another is set, and puts it back at the end of
 * the scope.
 */
#pragma once

#include <cstdlib>
#include <optional>
#include <string>

// Gives an environment variable another value for a while.
class Variable {
public:
    Variable(const char* name, const std::string& value) : name_(name) {
        // Copied before setenv, which may make the pointer invalid.
        if (const char* present = std::getenv(name)) before_ = present;
        setenv(name, value.c_str(), true);
    }
    // A variable that did not exist before is removed, not left empty.
    ~Variable() { before_ ? setenv(name_, before_->c_str(), true) : unsetenv(name_); }
    Variable(const Variable&) = delete;
    Variable& operator=(const Variable&) = delete;

private:
    // Only the pointer is kept, so the text must outlive this object.
    const char* name_;
    std::optional<std::string> before_;
};
