/*
 * Draws with cairo on up to three layers of equal size, which finish() joins into one picture.
 * Functions that take a Drawing change one thing, such as the transformation, the current layer or
 * the tint, run the callback and then put the old state back, so they can be nested. cairo()
 * follows current_, so a switch of layer redirects what the callback draws. finish() comes last,
 * as it moves the pixels out.
 */
#include "kit/Canvas.h"

#include <cairo.h>

#include <stdexcept>
#include <utility>

#include "core/Strings.h"

namespace art {
namespace {

constexpr Color untinted = 0xFFFFFF;

// Cairo works on the vector's own memory, so the pixels must outlive the surface and must not be
// reallocated meanwhile.
cairo_surface_t* surfaceOver(const Pixels& pixels) {
    auto* bytes = reinterpret_cast<unsigned char*>(const_cast<uint32_t*>(pixels.data.data()));
    return cairo_image_surface_create_for_data(bytes, CAIRO_FORMAT_ARGB32, pixels.width, pixels.height,
                                               pixels.width * 4);
}

void paintPixels(cairo_t* cairo, const Pixels& pixels, Point corner, double opacity = 1) {
    cairo_surface_t* surface = surfaceOver(pixels);
    cairo_save(cairo);
    cairo_set_source_surface(cairo, surface, corner.x, corner.y);
    cairo_paint_with_alpha(cairo, opacity);
    // Brings back the earlier source, so that cairo keeps no hold on pixels that may be a
    // short-lived copy.
    cairo_restore(cairo);
    cairo_surface_destroy(surface);
}

}  // namespace

struct Canvas::Layer {
    Pixels pixels;
    cairo_t* cairo;

    Layer(int width, int height, int density) : pixels(width * density, height * density) {
        cairo_surface_t* surface = surfaceOver(pixels);
        cairo = cairo_create(surface);
        cairo_surface_destroy(surface);
        cairo_scale(cairo, density, density);
        cairo_set_line_cap(cairo, CAIRO_LINE_CAP_ROUND);
        cairo_set_line_join(cairo, CAIRO_LINE_JOIN_ROUND);
    }
    ~Layer() { cairo_destroy(cairo); }

    // After one bad call cairo draws nothing more, silently.
    Pixels& drawn() {
        if (const auto status = cairo_status(cairo)) throw std::runtime_error(cairo_status_to_string(status));
        return pixels;
    }
};

Canvas::Canvas(int width, int height, Fonts& fonts, int density)
    : width_(width),
      height_(height),
      density_(density),
      fonts_(fonts),
      main_(std::make_unique<Layer>(width, height, density)),
      current_(main_.get()) {}

Canvas::~Canvas() = default;

cairo_t* Canvas::cairo() const { return current_->cairo; }

void Canvas::emoji(std::string_view symbol, Point centre, double size, const EmojiStyle& style) {
    if (symbol.empty()) return;
    Pixels pixels = fonts_.emoji(codePoints(symbol).front());
    const double scale = size / std::max(pixels.width, pixels.height);
    if (style.material) recolor(pixels, *style.material);
    if (style.outline > 0) {
        // Turns points into the emoji's pixels: 120 pixels at size 60 give a scale of .5, so a
        // width of 2 becomes 4, with 6 pixels of padding to hold it. picture() tints this outline
        // with the rest.
        pixels = padded(pixels, int(style.outline / scale) + 2);
        addOutline(pixels, style.outline / scale, color::outline);
    }
    mapped(centre, {style.mirrored ? -1 : 1, 0}, {0, 1}, [&] { picture(pixels, {}, scale); });
}

void Canvas::emojiOn(std::string_view symbol, Point foot, double size, const EmojiStyle& style) {
    if (symbol.empty()) return;
    const Pixels& pixels = fonts_.emoji(codePoints(symbol).front());
    // Lifts the centre by half the drawn height: 120 by 60 pixels at size 40 are 20 high and go up
    // by 10.
    emoji(symbol, foot - Point{0, size / 2 * pixels.height / std::max(pixels.width, pixels.height)}, size, style);
}

void Canvas::picture(const Pixels& picture, Point centre, double scale) {
    Pixels dimmed;
    if (tint_ != untinted) multiply(dimmed = picture, tint_);
    const Point corner{-picture.width / 2., -picture.height / 2.};
    at(centre, scale, [&] { paintPixels(cairo(), dimmed.empty() ? picture : dimmed, corner); });
}

void Canvas::glow(Point centre, double radius, Color color, double strength) {
    const auto halo = [&] {
        circle(centre, radius)
            .radial(centre, radius,
                    {{0, color.faded(strength)}, {.45, color.faded(strength * .35)}, {1, color.faded(0)}});
    };
    above([&] { lit(halo); });
}

void Canvas::at(Point origin, double scale, const Drawing& drawing) { mapped(origin, {scale, 0}, {0, scale}, drawing); }

void Canvas::rotated(Point pivot, double angle, const Drawing& drawing) {
    const Point xStep = polar(1, angle), yStep = polar(1, angle + pi / 2);
    // This origin keeps the pivot in place: a quarter turn about (10, 0) has xStep (0, 1) and
    // origin (10, -10), which takes (10, 0) to itself.
    mapped(pivot - xStep * pivot.x - yStep * pivot.y, xStep, yStep, drawing);
}

void Canvas::mirrored(double axisX, const Drawing& drawing) { mapped({2 * axisX, 0}, {-1, 0}, {0, 1}, drawing); }

void Canvas::mapped(Point origin, Point xStep, Point yStep, const Drawing& drawing) {
    // Parallel or zero steps flatten everything, as a scale of 0 does in at(). Cairo cannot invert
    // such a matrix and would stop drawing for good, so the drawing is skipped.
    if (xStep.x * yStep.y == xStep.y * yStep.x) return;
    const cairo_matrix_t matrix{xStep.x, xStep.y, yStep.x, yStep.y, origin.x, origin.y};
    cairo_save(cairo());
    cairo_transform(cairo(), &matrix);
    drawing();
    cairo_restore(cairo());
}

// A layer is made at first use, and later calls with the same pointer add to it. Only the
// transformation is carried over, not a clip or group of the layer left behind.
void Canvas::drawOn(std::unique_ptr<Layer>& layer, const Drawing& drawing) {
    if (!layer) layer = std::make_unique<Layer>(width_, height_, density_);
    cairo_matrix_t matrix;
    cairo_get_matrix(cairo(), &matrix);
    Layer* before = std::exchange(current_, layer.get());
    cairo_save(cairo());
    cairo_set_matrix(cairo(), &matrix);
    drawing();
    cairo_restore(cairo());
    current_ = before;
}

void Canvas::below(const Drawing& drawing) { drawOn(below_, drawing); }
void Canvas::above(const Drawing& drawing) { drawOn(above_, drawing); }

void Canvas::outlined(const Drawing& drawing, double width, Color color) {
    std::unique_ptr<Layer> layer;
    drawOn(layer, drawing);
    // addOutline works on finished pixels, past cairo's scale and the tint, so both are applied by
    // hand.
    addOutline(layer->drawn(), width * density_, color * tint_);
    cairo_save(cairo());
    // The layer already contains the current transformation, which would otherwise be applied
    // twice.
    cairo_identity_matrix(cairo());
    paintPixels(cairo(), layer->pixels, {});
    cairo_restore(cairo());
}

// The drawing is gathered in a group and faded as a whole, so overlapping parts do not show
// through each other. What it sends to below() or above() is not faded.
void Canvas::translucent(double opacity, const Drawing& drawing) {
    cairo_push_group(cairo());
    drawing();
    cairo_pop_group_to_source(cairo());
    cairo_paint_with_alpha(cairo(), opacity);
}

void Canvas::withTint(Color tint, const Drawing& drawing) {
    const Color before = std::exchange(tint_, tint);
    drawing();
    tint_ = before;
}

void Canvas::tinted(Color factor, const Drawing& drawing) { withTint(tint_ * factor, drawing); }
void Canvas::lit(const Drawing& drawing) { withTint(untinted, drawing); }

void Canvas::nightfall(Color dark) {
    night_ = true;
    tint_ = dark;
}

bool Canvas::isMirrored() const {
    cairo_matrix_t matrix;
    cairo_get_matrix(cairo(), &matrix);
    // A negative determinant means an odd number of flips: a mirror within a mirror counts as
    // none.
    return matrix.xx * matrix.yy < matrix.xy * matrix.yx;
}

void Canvas::setOutline(double width, Color color) {
    outlineWidth_ = width;
    outlineColor_ = color;
}

Pixels Canvas::finish() {
    // The outline must come before the other layers are joined, or it would also run round lights
    // and shadows.
    if (outlineWidth_ > 0) addOutline(main_->drawn(), outlineWidth_ * density_, outlineColor_ * tint_);
    if (above_) layOver(main_->drawn(), above_->drawn());
    if (below_) layOver(below_->drawn(), main_->drawn());
    return std::move((below_ ? below_ : main_)->drawn());
}

}  // namespace art
