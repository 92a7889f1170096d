#include "engine/draw/Painter.h"

#include <GLES2/gl2.h>

#include <array>
#include <string_view>
#include <utility>

namespace engine {
namespace {

using Role = DrawList::Role;

// As many as 16-bit indices reach, and some room for the call that begins among the last of them.
constexpr int indexedQuads = 65536 / 4, quadsPerBlock = indexedQuads - Batches::quadsPerCall;

std::vector<uint16_t> quadIndices() {
    std::vector<uint16_t> indices;
    for (int quad = 0; quad < indexedQuads; ++quad)
        for (const int corner : {0, 1, 2, 0, 2, 3}) indices.push_back(uint16_t(4 * quad + corner));
    return indices;
}

void switchTo(GLenum ability, bool on) { on ? glEnable(ability) : glDisable(ability); }

void clearToBlack() {
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
}

void drawQuads(int first, int count) {
    glDrawElements(GL_TRIANGLES, 6 * count, GL_UNSIGNED_SHORT, reinterpret_cast<void*>(6 * first * sizeof(uint16_t)));
}

void applyStencil(const Batches::State& state) {
    const bool shown = state.role == Role::shown;
    glColorMask(shown, shown, shown, shown);
    switchTo(GL_STENCIL_TEST, state.usesStencil());
    if (!state.usesStencil()) return;
    glStencilFunc(GL_EQUAL, state.depth, 0xff);
    glStencilOp(GL_KEEP, GL_KEEP, shown ? GL_KEEP : state.role == Role::opensStencil ? GL_INCR : GL_DECR);
}

void applyBlendAndScissor(const Batches::State& state) {
    switchTo(GL_BLEND, state.blended);
    switchTo(GL_SCISSOR_TEST, state.turned);
    if (state.turned) glScissor(state.scissor.x, state.scissor.y, state.scissor.width, state.scissor.height);
}

}  // namespace

bool paintsInSoftware() {
    const auto* name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    const std::string_view renderer = name ? name : "";
    return std::ranges::any_of(std::array{"llvmpipe", "softpipe", "Software"},
                               [&](const char* word) { return renderer.find(word) != renderer.npos; });
}

Painter::Painter(const Pages::Limits& limits) : pages_(limits) {
    glGenBuffers(1, &vertexBuffer_);
    glGenBuffers(1, &indexBuffer_);
    const auto indices = quadIndices();
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer_);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, std::span(indices).size_bytes(), indices.data(), GL_STATIC_DRAW);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDisable(GL_DITHER);

    // A software GL rounds differently up to its first call: that must not be in a picture that is read.
    canvas_.emplace(PixelSize{1, 1}).bind();
    send(std::array<Vertex, 4>{});
    plain_.use(canvas_->size());
    drawQuads(0, 1);
}

Painter::~Painter() {
    glDeleteBuffers(1, &vertexBuffer_);
    glDeleteBuffers(1, &indexBuffer_);
}

void Painter::paint(const DrawList& list, Pages::Fill fill) {
    const PixelSize size{list.view().pixelWidth, list.view().pixelHeight};
    if (!canvas_ || canvas_->size() != size) {
        canvas_.emplace(size);
        frame_.forget();
    }
    providePictures(list, fill);
    batches_.reset(size);
    if (!list.groundItems().empty()) layGround(list);
    const Transform toPixels = pointsToPixels(list.view());
    for (size_t i = list.groundItems().size(); i < list.items().size(); ++i) {
        const DrawList::Item& item = list.items()[i];
        batches_.add(item, requests_[i].place, toPixels, pixelsOf(item.clip, list.view()));
    }
    finishBatches(list);
    canvas_->bind();
    if (list.groundItems().empty()) clearToBlack();
    drawBatches();
}

void Painter::finishBatches(const DrawList& list) {
    const bool slides = std::exchange(groundOrigin_, list.groundOrigin()) != list.groundOrigin();
    if (inSoftware_ && !slides && !list.groundItems().empty() && batches_.divisible())
        return finishWithin(frame_.takeChanges(canvas_->size(), batches_.quads(), ground_.repaired()));
    frame_.forget();
    batches_.finish();
    threads_.spread();
}

void Painter::finishWithin(std::span<const PixelRect> areas) {
    constexpr int mostOnOneCore = 3;  // a third of the canvas
    int pixels = 0;
    for (const PixelRect& area : areas) pixels += area.width * area.height;
    const bool little = pixels * mostOnOneCore < canvas_->size().width * canvas_->size().height;
    little ? threads_.gather() : threads_.spread();
    batches_.finishWithin(areas);
}

void Painter::layGround(const DrawList& list) {
    ground_.gather(list, requests_, repairs_, batches_);
    if (repairs_.calls().empty()) return;
    ground_.canvas().bind();
    send(repairs_.vertices());
    drawCalls(repairs_.calls(), ground_.canvas().size());
}

void Painter::drawBatches() {
    const PixelSize size = canvas_->size();
    send(batches_.vertices());

    // The stencil is attached once, from the first call that needs it to the last.
    const std::span calls = batches_.calls();
    const auto usesStencil = [](const Batches::Call& call) { return call.state.usesStencil(); };
    const auto first = std::find_if(calls.begin(), calls.end(), usesStencil);
    drawCalls({calls.begin(), first}, size);
    if (first == calls.end()) return;
    const auto end = std::find_if(calls.rbegin(), calls.rend(), usesStencil).base();
    canvas_->bindWithClearedStencil();
    drawCalls({first, end}, size);
    canvas_->bind();
    drawCalls({end, calls.end()}, size);
}

void Painter::providePictures(const DrawList& list, Pages::Fill fill) {
    requests_.clear();
    for (const DrawList::Item& item : list.items()) {
        if (!item.frame) {
            requests_.push_back({&white_, 0, Shade::none});
            continue;
        }
        const ImageRef& image = item.frame->image;
        const int level = levelFor(item.world, list.view().pixelsPerPoint / float(image->density));
        requests_.push_back({&image, level, item.shade});
    }
    pages_.provide(requests_, fill);
}

void Painter::send(std::span<const Vertex> vertices) const {
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer_);
    glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer_);
    glBufferData(GL_ARRAY_BUFFER, vertices.size_bytes(), vertices.data(), GL_STREAM_DRAW);
    Program::readVerticesFrom(0);
}

void Painter::drawCalls(std::span<const Batches::Call> calls, PixelSize target) const {
    const Program* used = nullptr;
    int block = -1;
    for (const auto& [state, firstQuad, quads] : calls) {
        // GL passes by a switch that changes nothing, but not these two.
        const Program& program = state.role != Role::shown ? stencil_ : state.tinted ? tinted_ : plain_;
        if (std::exchange(used, &program) != &program || used == &stencil_) program.use(target, state.alphaThreshold);
        if (std::exchange(block, firstQuad / quadsPerBlock) != firstQuad / quadsPerBlock)
            Program::readVerticesFrom(4 * block * quadsPerBlock);
        glBindTexture(GL_TEXTURE_2D, state.texture->id());
        applyStencil(state);
        applyBlendAndScissor(state);
        drawQuads(firstQuad % quadsPerBlock, quads);
    }
    // Clearing obeys these too.
    applyStencil({});
    applyBlendAndScissor({});
}

void Painter::warmUp(const View& view) {
    const Transform turned{.b = 0.1f};
    // GL tells textures whose sides are powers of two from others: one picture for a shared page, one for its own.
    const FrameRef pictures[] = {Frame::fromPixels(Pixels(8, 8, 0xff000000)),
                                 Frame::fromPixels(Pixels(400, 400, 0xff000000)), Frame::fromPixels(Pixels(800, 800))};
    DrawList list;
    list.reset(view);
    const auto drawAll = [&] {
        for (const FrameRef& picture : pictures)
            for (const Transform& world : {Transform{.a = 20, .d = 20}, turned})
                for (const Tint tint : {Tint{}, Tint{black}, Tint{black, 128}}) list.picture(*picture, world, tint);
    };
    list.ground({}, drawAll);
    drawAll();
    list.pushStencil(0, [&] { list.picture(*pictures[0], turned, {}); });
    drawAll();
    list.popClip();
    paint(list, Pages::Fill::exact);
}

Pixels Painter::read() const { return canvas_ ? canvas_->read() : Pixels(); }

void Painter::present(PixelSize window, const PixelRect& area) {
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glViewport(0, 0, window.width, window.height);
    if (!canvas_ || area.size() != window) clearToBlack();
    if (!canvas_) return;
    // A window's rows count from the bottom.
    const float left = float(area.x), right = float(area.x + area.width);
    const float top = float(window.height - area.y), bottom = top - float(area.height);
    send({{{left, top, 0, 0}, {right, top, 1, 0}, {right, bottom, 1, 1}, {left, bottom, 0, 1}}});
    plain_.use(window);
    glBindTexture(GL_TEXTURE_2D, canvas_->texture().id());
    glDisable(GL_BLEND);
    drawQuads(0, 1);
}

}  // namespace engine
