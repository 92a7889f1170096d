/*
 * Paints a draw list with OpenGL ES 2, on a canvas or straight into the window. For each frame the
 * pictures are provided first; then ground, map and the rest are gathered in this order and drawn.
 * requests_ runs parallel to the list's items, so one index serves both. Under a software GL a map
 * that stands still is kept as a picture, and only changed areas are painted, which relies on the
 * target still showing the last frame.
 */
#include "engine/draw/Painter.h"

#include <GLES2/gl2.h>

#include <array>
#include <string_view>
#include <utility>

namespace engine {
namespace {

PixelSize sizeOf(const View& view) { return {view.pixelWidth, view.pixelHeight}; }

// Answers whether that took a new one.
bool fit(std::optional<Canvas>& canvas, PixelSize size) {
    if (canvas && canvas->size() == size) return false;
    canvas.emplace(size);
    return true;
}

}  // namespace

bool paintsInSoftware() {
    const auto* name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    const std::string_view renderer = name ? name : "";
    return std::ranges::any_of(std::array{"llvmpipe", "softpipe", "Software"},
                               [&](const char* word) { return renderer.find(word) != renderer.npos; });
}

Painter::Painter(const Pages::Limits& limits, bool windowKeepsPicture)
    : pages_(limits), windowKeepsPicture_(windowKeepsPicture) {}

void Painter::paint(const DrawList& list, Pages::Fill fill) {
    fit(canvas_, sizeOf(list.view()));
    paintOn(canvas_->surface(), list, fill);
}

// Empty before the first paint(), and after show() has drawn straight into the window.
Pixels Painter::read() const { return canvas_ ? canvas_->read() : Pixels(); }

// A window that keeps its picture, and the black round it, needs no canvas, unless for a stencil.
void Painter::show(const DrawList& list, PixelSize window, const PixelRect& area) {
    const bool hasBars = area.size() != window;
    if (windowKeepsPicture_ && sizeOf(list.view()) == area.size() && !list.usesStencil()) {
        canvas_.reset();
        const Surface betweenBars = Surface::inWindow(window, area);
        // The window keeps its bars too, so they are cleared only for a new target. This must be
        // asked before paintOn() stores it in target_.
        if (hasBars && target_ != betweenBars) betweenBars.clear();
        return paintOn(betweenBars, list, Pages::Fill::withinBudget);
    }
    paint(list, Pages::Fill::withinBudget);
    const Surface whole{window};
    if (hasBars) whole.clear();
    brush_.copy(canvas_->texture(), whole, area);
}

void Painter::forgetFrame() {
    mapFrame_.forget();
    // An empty target differs from the next real one, so paintOn() will forget frame_ as well.
    target_ = {};
}

void Painter::loadAnew() {
    pages_.forget();
    brush_.loadIndices();
    forgetGround();
    forgetFrame();
}

void Painter::paintOn(const Surface& target, const DrawList& list, Pages::Fill fill) {
    if (std::exchange(target_, target) != target) frame_.forget();
    providePictures(list, fill);
    batches_.reset(target.size);
    // The ground's copies cover the whole target. Without a ground it is cleared and must then be
    // painted in full, which follows because keepMap() answers false.
    list.groundItems().empty() ? target.clear() : layGround(list);
    // Counts serve as indices here: mapItems() includes the ground, so 100 ground items and 130
    // map items make this take items 100 to 129.
    gather(list, list.groundItems().size(), list.mapItems().size());
    const bool keepsMap = keepMap(list);
    gather(list, list.mapItems().size(), list.items().size());
    if (keepsMap && batches_.divisible()) {
        // The map is now a single quad that looks the same each frame, so the areas repainted on
        // its canvas are passed along.
        finishWithin(frame_.takeChanges(target.size, batches_.quads(), mapFrame_.changes()));
    } else {
        frame_.forget();
        batches_.finish();
        threads_.spread();
    }
    drawOnTarget();
}

void Painter::providePictures(const DrawList& list, Pages::Fill fill) {
    requests_.clear();
    for (const DrawList::Item& item : list.items()) {
        if (!item.frame) {
            requests_.push_back({&white_, 0, Shade::none});
            continue;
        }
        const ImageRef& image = item.frame->image;
        // For an unscaled item, 1 pixel per point and a density of 2 make a scale of 0.5, for
        // which levelFor() gives level 1.
        const int level = levelFor(item.world, list.view().pixelsPerPoint / float(image->density));
        requests_.push_back({&image, level, item.shade});
    }
    pages_.provide(requests_, fill, sizeOf(list.view()));
}

void Painter::layGround(const DrawList& list) {
    ground_.gather(list, requests_, repairs_, batches_);
    brush_.draw(repairs_, ground_.canvas().surface());
}

// A map that stands still becomes one picture as well, for what floats over it changes most of all.
bool Painter::keepMap(const DrawList& list) {
    const bool slides = std::exchange(groundOrigin_, list.groundOrigin()) != list.groundOrigin();
    if (!inSoftware_ || slides || list.groundItems().empty() || !batches_.divisible()) {
        mapFrame_.forget();
        return false;
    }
    if (fit(mapCanvas_, target_.size)) mapFrame_.forget();
    finishWithin(mapFrame_.takeChanges(target_.size, batches_.quads(), ground_.repaired()));
    brush_.draw(batches_, mapCanvas_->surface());
    batches_.reset(target_.size);
    batches_.addCopy(mapCanvas_->texture(), 0, 0);
    return true;
}

void Painter::gather(const DrawList& list, size_t first, size_t end) {
    const Transform toPixels = pointsToPixels(list.view());
    for (size_t i = first; i < end; ++i) {
        const DrawList::Item& item = list.items()[i];
        batches_.add(item, requests_[i].place, toPixels, pixelsOf(item.clip, list.view()));
    }
}

void Painter::finishWithin(std::span<const PixelRect> areas) {
    constexpr int mostOnOneCore = 3;  // a third of the canvas
    int pixels = 0;
    for (const PixelRect& area : areas) pixels += area.width * area.height;
    // The areas do not overlap, so their sum is what gets painted. Of the 2073600 pixels of a 1920
    // by 1080 target, 600000 count as little, for three times that is 1800000; 700000 do not.
    const bool little = pixels * mostOnOneCore < target_.size.width * target_.size.height;
    little ? threads_.gather() : threads_.spread();
    batches_.finishWithin(areas);
}

// The stencil is attached once, from the first call that needs it to the last.
void Painter::drawOnTarget() {
    const std::span calls = batches_.calls();
    const auto usesStencil = [](const Batches::Call& call) { return call.state.usesStencil(); };
    const auto first = std::ranges::find_if(calls, usesStencil);
    if (first == calls.end()) return brush_.draw(batches_, target_);
    // With stencils in calls 2 and 4 of 0 to 5, first is 2 and end is 5, one past the last. Call 3
    // is drawn in the middle part as well.
    const auto end = std::find_if(calls.rbegin(), calls.rend(), usesStencil).base();
    brush_.take(batches_.vertices());
    brush_.draw({calls.begin(), first}, target_);
    // There is a canvas here, for show() sends a list that uses a stencil through paint().
    brush_.draw({first, end}, canvas_->withClearedStencil());
    brush_.draw({end, calls.end()}, target_);
}

// At level 0 and with its border, the 400 by 400 picture takes 161604 texels, more than the 131072
// up to which an opaque one may share a page.
void Painter::warmUp(const View& view) {
    const Transform turned{.b = 0.1f};
    // GL tells textures whose sides are powers of two from others: one picture for a shared page, one for its own.
    const FrameRef pictures[] = {Frame::fromPixels(Pixels(8, 8, 0xff000000)),
                                 Frame::fromPixels(Pixels(400, 400, 0xff000000)), Frame::fromPixels(Pixels(800, 800))};
    DrawList list;
    const auto drawAll = [&] {
        for (const FrameRef& picture : pictures)
            for (const Transform& world : {Transform{.a = 20, .d = 20}, turned})
                for (const Tint tint : {Tint{}, Tint{black}, Tint{black, 128}}) list.picture(*picture, world, tint);
    };
    const auto drawTwice = [&] {
        list.reset(view);
        list.ground({}, drawAll);
        drawAll();
    };
    drawTwice();
    list.pushStencil(0, [&] { list.picture(*pictures[0], turned, {}); });
    drawAll();
    list.popClip();
    paint(list, Pages::Fill::exact);
    // The reset drops the stencil, so show() can go straight to the window if that keeps its
    // picture.
    drawTwice();
    show(list, sizeOf(view), {0, 0, view.pixelWidth, view.pixelHeight});
}

}  // namespace engine
