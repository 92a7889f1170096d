#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Geometry.h"

// The words of a command, taken one after the other. A missing or unfit one throws std::runtime_error.
class Words {
public:
    explicit Words(std::string_view line);  // parted by blanks; double quotes keep a word together

    bool atEnd() const { return next_ == words_.size(); }
    bool numberFollows() const;  // and is not in quotes
    std::string text();
    std::string textOr(std::string fallback) { return atEnd() ? fallback : text(); }
    double number();
    double numberOr(double fallback) { return atEnd() ? fallback : number(); }
    double seconds();  // not below 0
    int integer() { return int(number()); }
    engine::Vec2 point();
    void expectEnd() const;

private:
    struct Word {
        std::string text;
        bool quoted;
    };

    std::vector<Word> words_;
    size_t next_ = 0;
};

double numberOf(std::string_view text);  // throws when it is none
