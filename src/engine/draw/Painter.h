#pragma once

#include "engine/draw/Batches.h"
#include "engine/draw/Brush.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/KeptFrame.h"
#include "engine/draw/KeptGround.h"
#include "engine/draw/RasterThreads.h"

namespace engine {

bool paintsInSoftware();  // the current GL context, for want of a graphics card

// Paints draw lists. It lives and ends within one current GL context. In software, a map that stands still and what
// floats over it are painted again only where they have changed.
class Painter {
public:
    explicit Painter(const Pages::Limits& limits = {}, bool windowKeepsPicture = false);

    void paint(const DrawList& list, Pages::Fill fill);  // on a canvas of its own
    Pixels read() const;                                 // what was painted there last
    // In that area of the current window, with black round it.
    void show(const DrawList& list, PixelSize window, const PixelRect& area);
    void forgetFrame();                        // the next one is painted whole
    void forgetGround() { ground_.forget(); }  // and so is the landscape, which outlives many frames
    void loadAnew();                           // whatever GL should still hold
    // Uses every way of drawing once, for GL compiles each at its first use.
    void warmUp(const View& view);

    int repairedQuads() const { return int(repairs_.vertices().size() / 4); }  // of the kept ground
    Pages& pages() { return pages_; }
    int callCount() const { return int(batches_.calls().size()); }

private:
    void paintOn(const Surface& target, const DrawList& list, Pages::Fill fill);
    void providePictures(const DrawList& list, Pages::Fill fill);
    void layGround(const DrawList& list);
    bool keepMap(const DrawList& list);
    void gather(const DrawList& list, size_t first, size_t end);
    void finishWithin(std::span<const PixelRect> areas);
    void drawOnTarget();

    Pages pages_;
    std::vector<Pages::Request> requests_;
    const bool inSoftware_ = paintsInSoftware(), windowKeepsPicture_;
    Batches batches_{inSoftware_}, repairs_{inSoftware_};
    KeptGround ground_;
    Vec2 groundOrigin_;
    KeptFrame mapFrame_, frame_;  // what the map's canvas shows, and what the target does
    RasterThreads threads_;
    std::optional<Canvas> mapCanvas_, canvas_;
    Surface target_;  // of the last frame, which it shows
    Brush brush_{inSoftware_};
    ImageRef white_ = imageInMemory(Pixels(1, 1, 0xffffffff));  // for solid rectangles
};

}  // namespace engine
