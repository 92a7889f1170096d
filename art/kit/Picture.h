#pragma once

#include <functional>

#include "core/Braces.h"
#include "core/Table.h"
#include "kit/Fonts.h"

namespace art {

class Canvas;

// The finished work of all painters, trimmed, for pictures that show other pictures. What does not exist throws.
class Portfolio {
public:
    struct Sample {
        engine::Pixels pixels;
        int density;
    };

    virtual const Sample& frame(const std::string& path) = 0;
    // As "nature:roundLeafTree". By day, unturned, at its first design level.
    virtual const Sample& item(const std::string& name) = 0;

protected:
    ~Portfolio() = default;
};

// One frame or loose image to paint: a line of frames.tsv or images.tsv with its braces filled.
struct Picture {
    std::string name;  // without language folder and extension: "shop_01_r_lv2_ef", "UI/btn_yes"
    int width = 0, height = 0;
    Language language = Language::Japanese;
    const Row* row = nullptr;
    Filling filling;
    // The lines of items.tsv that the description begins with: "nature 17, 1019: rolling acorn".
    std::vector<const Row*> items;

    std::string path;                 // as the game asks for it
    std::vector<std::string> sheets;  // none for a loose image; else one, or the HD and the SD one
    int density = 1;                  // pixels to a point of its size
    Portfolio* portfolio = nullptr;   // whoever uses it `borrows` the other painters' folders

    const std::string& what() const { return (*row)["what"]; }
    // Whether the word stands in the name between underscores: has("ef"), has("front").
    bool has(std::string_view word) const;
    bool turned() const { return has("l"); }
    // What the list of that name chose, or nothing.
    std::string choice(char list) const;
    // The same as a number; `otherwise` without such a list.
    int number(char list, int otherwise = 1) const;
};

// Draws the picture on a canvas of its size; false if it does not know it, which stops the run.
// Called from many threads at once.
using Painter = std::function<bool(Canvas&, const Picture&)>;

}  // namespace art
