#pragma once

#include "engine/draw/Batches.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/KeptFrame.h"
#include "engine/draw/KeptGround.h"
#include "engine/draw/Program.h"

namespace engine {

bool paintsInSoftware();  // the current GL context, for want of a graphics card

// Turns draw lists into GL calls, on a canvas of its own. It lives and ends within one current GL context. In software,
// a map that stands still is painted again only where it has changed.
class Painter {
public:
    explicit Painter(const Pages::Limits& limits = {});
    ~Painter();

    void paint(const DrawList& list, Pages::Fill fill);
    void forgetFrame() { frame_.forget(); }  // the next one is painted whole
    // Uses every way of drawing once, for GL compiles each at its first use.
    void warmUp(const View& view);

    // What was painted last.
    Pixels read() const;
    void present(PixelSize window, const PixelRect& area);  // into that area of the window, with black round it

    int repairedQuads() const { return int(repairs_.vertices().size() / 4); }  // of the kept ground
    Pages& pages() { return pages_; }
    int callCount() const { return int(batches_.calls().size()); }

private:
    void providePictures(const DrawList& list, Pages::Fill fill);
    void layGround(const DrawList& list);
    void finishBatches(const DrawList& list);
    void drawBatches();
    void send(std::span<const Vertex> vertices) const;
    void drawCalls(std::span<const Batches::Call> calls, PixelSize target) const;

    Pages pages_;
    std::vector<Pages::Request> requests_;
    const bool inSoftware_ = paintsInSoftware();
    Batches batches_{inSoftware_}, repairs_{inSoftware_};
    KeptGround ground_;
    Vec2 groundOrigin_;
    KeptFrame frame_;
    std::optional<Canvas> canvas_;
    Program plain_{Program::Kind::plain}, tinted_{Program::Kind::tinted}, stencil_{Program::Kind::stencil};
    ImageRef white_ = imageInMemory(Pixels(1, 1, 0xffffffff));  // for solid rectangles
    unsigned vertexBuffer_ = 0, indexBuffer_ = 0;
};

}  // namespace engine
