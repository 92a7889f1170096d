#pragma once

#include <memory>
#include <optional>
#include <string_view>

#include "kit/Fonts.h"
#include "kit/Raster.h"
#include "kit/Shape.h"

typedef struct _cairo cairo_t;

namespace art {

inline constexpr double outlineWidth = 2.6;

struct TextStyle {
    double size = 24;
    Color color = color::outline;
    double border = 0;  // width of a line round the letters
    Color borderColor = color::outline;
    double maxWidth = 0;  // longer texts are narrowed, then shrunk, to fit
    double align = .5;    // 0: the point is the left end, 1: the right end
    Language language = Language::Japanese;
};

// Of the lines that edge(), paint(), column(), ball() and tube() draw.
struct EdgeStyle {
    double width = edgeWidth;
    double warmth = 0;  // how far their colour leans to the outline's brown

    Color around(Color fill) const { return fill.darker(.85).mixed(color::outline.faded(fill.a), warmth); }
};

struct EmojiStyle {
    double outline = 0;  // width of a line of its own, where it stands before other things
    bool mirrored = false;
    std::optional<Color> material;  // all in one hue, as a statue
};

// A transparent picture to draw on. When it is finished, all that was drawn gets the town's brown outline; shadows
// go on a layer below and see-through things (light, steam, water spray) on a layer above, which get none.
class Canvas {
public:
    // All lengths are points; `density` pixels make one.
    Canvas(int width, int height, Fonts& fonts, int density = 1);
    ~Canvas();

    int width() const { return width_; }
    int height() const { return height_; }
    Point middle() const { return {width_ / 2., height_ / 2.}; }
    Fonts& fonts() const { return fonts_; }

    Shape path(Point start);
    Shape line(const Points& points);
    Shape polygon(const Points& corners);
    // Smooth through the points: open and closed.
    Shape curve(const Points& points);
    Shape blob(const Points& points);
    Shape rect(double x, double y, double width, double height, double cornerRadius = 0);
    Shape rectAround(Point centre, double width, double height, double cornerRadius = 0);
    Shape circle(Point centre, double radius);
    Shape ellipse(Point centre, double radiusX, double radiusY);
    Shape arc(Point centre, double radiusX, double radiusY, double fromAngle, double toAngle);
    // A rectangle with a round top.
    Shape arch(double x, double y, double width, double height);
    Shape star(Point centre, double radius, int tips = 5, double waist = .5);
    Shape sparkle(Point centre, double radius);
    Shape cloud(Point centre, double width);
    Shape heart(Point centre, double radius);
    Shape leaf(Point stem, Point tip, double width);
    // An ellipse with a scalloped edge: crowns of trees, clouds, blossoms.
    Shape puff(Point centre, double radiusX, double radiusY, int bumps, double phase = 0);
    // The outlines of a text, centred in height on the point, for fills that text() does not offer.
    Shape letters(std::string_view text, Point at, const TextStyle& style);

    // "\n" breaks lines. Text stays readable under a mirror.
    void text(std::string_view text, Point at, const TextStyle& style);
    double textWidth(std::string_view text, const TextStyle& style) const;
    // One code point such as "🍜", its longer side `size` long. It blurs beyond about 170 pixels.
    void emoji(std::string_view symbol, Point centre, double size, const EmojiStyle& style = {});
    void emojiOn(std::string_view symbol, Point foot, double size, const EmojiStyle& style = {});
    void picture(const Pixels& picture, Point centre, double scale = 1);
    // A soft round light on the layer above.
    void glow(Point centre, double radius, Color color = color::lamp, double strength = .55);

    // Each of these holds for its drawing only.
    void at(Point origin, double scale, const Drawing& drawing);
    void rotated(Point pivot, double angle, const Drawing& drawing);
    void mirrored(double axisX, const Drawing& drawing);
    void mapped(Point origin, Point xStep, Point yStep, const Drawing& drawing);
    void below(const Drawing& drawing);
    void above(const Drawing& drawing);
    // With an outline of its own, over what is there.
    void outlined(const Drawing& drawing, double width = 2, Color color = color::outline);
    void translucent(double opacity, const Drawing& drawing);
    void tinted(Color factor, const Drawing& drawing);
    // In its own colours whatever the tint: what shines at night.
    void lit(const Drawing& drawing);

    // Dims all that is drawn from now on, but for what is lit.
    void nightfall(Color dark = color::dusk);
    bool isNight() const { return night_; }
    Color tint() const { return tint_; }
    bool isMirrored() const;
    // 0 for none.
    void setOutline(double width, Color color = color::outline);
    void setEdges(const EdgeStyle& style) { edges_ = style; }
    const EdgeStyle& edges() const { return edges_; }
    cairo_t* cairo() const;

    Pixels finish();

private:
    struct Layer;
    void drawOn(std::unique_ptr<Layer>& layer, const Drawing& drawing);
    void withTint(Color tint, const Drawing& drawing);

    int width_, height_, density_;
    Fonts& fonts_;
    std::unique_ptr<Layer> below_, main_, above_;
    Layer* current_;
    Color tint_ = 0xFFFFFF, outlineColor_ = color::outline;
    double outlineWidth_ = outlineWidth;
    EdgeStyle edges_;
    bool night_ = false;
};

}  // namespace art
