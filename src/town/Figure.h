#pragma once

#include <algorithm>
#include <initializer_list>

struct FigureRange;

// Who somebody is; FigureNames.h has the names of all. The kinds of people and of animals overlap, so a bare number
// never says it.
struct Figure {
    bool isAnimal = false;
    int kind = 1;

    constexpr bool operator==(const Figure&) const = default;

    // Those whose kinds lie between theirs, both with them.
    consteval FigureRange to(Figure last) const;

    constexpr bool is(FigureRange run) const;
    constexpr bool is(std::initializer_list<FigureRange> any) const;
};

// A single figure is a run of one.
struct FigureRange {
    bool isAnimal;
    int first, last;

    constexpr FigureRange(Figure only) : FigureRange(only.isAnimal, only.kind, only.kind) {}
    constexpr FigureRange(bool isAnimal, int first, int last) : isAnimal(isAnimal), first(first), last(last) {}
};

// The kind of a person or animal in a table about one of the two, where it is written by its name.
class FigureKind {
public:
    constexpr FigureKind(Figure who) : kind_(who.kind) {}
    constexpr operator int() const { return kind_; }

private:
    int kind_;
};

// A few figures, written in place: {whiteFarmDuck.to(stripedDuckling), proudTownGoose}.
using FigureList = std::initializer_list<FigureRange>;

consteval FigureRange Figure::to(Figure last) const {
    if (last.isAnimal != isAnimal || last.kind < kind) throw "a run ends with a later figure of its sort";
    return {isAnimal, kind, last.kind};
}
constexpr bool Figure::is(FigureRange run) const {
    return isAnimal == run.isAnimal && kind >= run.first && kind <= run.last;
}
constexpr bool Figure::is(FigureList any) const {
    return std::ranges::any_of(any, [this](const FigureRange& run) { return is(run); });
}
