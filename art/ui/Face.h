#pragma once

#include <algorithm>
#include <map>
#include <string>
#include <vector>

#include "kit/Canvas.h"
#include "kit/Picture.h"

namespace art::ui {

struct Rect {
    double x = 0, y = 0, w = 0, h = 0;

    constexpr Rect() = default;
    template <class X, class Y, class W, class H>
    constexpr Rect(X x, Y y, W w, H h) : x(x), y(y), w(w), h(h) {}
    static constexpr Rect around(Point centre, double w, double h) {
        return {centre.x - w / 2, centre.y - h / 2, w, h};
    }

    constexpr double right() const { return x + w; }
    constexpr double bottom() const { return y + h; }
    // By shares of its width and height.
    constexpr Point at(double across, double down) const { return {x + w * across, y + h * down}; }
    constexpr Point centre() const { return at(.5, .5); }
    constexpr Rect inset(double by) const { return cut(by, by, by, by); }
    constexpr Rect cut(double left, double top, double right, double bottom) const {
        return {x + left, y + top, w - left - right, h - top - bottom};
    }
};

// A picture of the interface while it is painted: its canvas, and what its line of interface.tsv says.
struct Face {
    Canvas& c;
    const Picture& picture;
    Color color;
    std::vector<std::string> icons;
    Language language;
    std::string words;

    double w() const { return c.width(); }
    double h() const { return c.height(); }
    Point middle() const { return c.middle(); }
    Rect whole() const { return {0, 0, w(), h()}; }
    // What leaves room for the outline.
    Rect body() const { return whole().inset(3); }
    Shape shape(Rect r, double radius = 0) const { return c.rect(r.x, r.y, r.w, r.h, radius); }
    Shape pill(Rect r) const { return shape(r, std::min(r.w, r.h) / 2); }

    bool on() const { return picture.has("on"); }
    // Of an animation: from 1, and as a share from 0 to 1.
    int frame() const { return picture.number('i'); }
    double progress() const;
    // Empty beyond the last one.
    std::string icon(size_t index = 0) const { return index < icons.size() ? icons[index] : ""; }
    // The words between bars: "title|text".
    std::string part(size_t index) const;
};

// Throws on a word that is no colour.
Color paintNamed(const std::string& word);

// Drawing functions by the names that the column `look` uses.
using Looks = std::map<std::string, void (*)(const Face&)>;

Looks windowLooks();
Looks buttonLooks();
Looks letteringLooks();
Looks hudLooks();
Looks effectLooks();
Looks backdropLooks();
Looks roomLooks();
Looks goodsLooks();
Looks areaMapLooks();
Looks luckLooks();
Looks eventLooks();

}  // namespace art::ui
