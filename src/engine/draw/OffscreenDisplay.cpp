/*
 * Turns a draw list into pixels without a window, making context and painter at the first read().
 */
#include "engine/draw/Display.h"
#include "engine/draw/OffscreenContext.h"
#include "engine/draw/Painter.h"

namespace engine {
namespace {

class OffscreenDisplay : public Display {
public:
    bool live() const override { return false; }
    void show(const DrawList& list) override {}

    Pixels read(const DrawList& list) override {
        // A failed context stays in place, so it is not tried again and read() answers empty
        // pixels.
        if (!context_ && context_.emplace().works()) painter_.emplace();
        if (!painter_) return {};
        painter_->paint(list, Pages::Fill::exact);
        return painter_->read();
    }

private:
    // Declared before the painter, so that it is destroyed after it.
    std::optional<OffscreenContext> context_;
    std::optional<Painter> painter_;
};

}  // namespace

std::unique_ptr<Display> makeOffscreenDisplay() { return std::make_unique<OffscreenDisplay>(); }

}  // namespace engine
