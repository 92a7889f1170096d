/*
 * Feeds gathered quads to GL: the vertices go up in one upload, then each call picks its program,
 * texture and switches from its state. Vertices must be taken before calls are drawn; the draw
 * that is given whole batches does both. One index buffer serves all quads, so quads beyond its
 * reach are drawn by moving the place where the vertices start. Drawing ends with colour writes on
 * and stencil and scissor off, and copy relies on that, for it sets none of them.
 */
#include "engine/draw/Brush.h"

#include <GLES2/gl2.h>

#include <utility>

#include "engine/draw/Canvas.h"

namespace engine {
namespace {

using Role = DrawList::Role;

// As many as 16-bit indices reach, and some room for the call that begins among the last of them.
constexpr int indexedQuads = 65536 / 4, quadsPerBlock = indexedQuads - Batches::quadsPerCall;

// Both triangles share the diagonal from corner 0 to corner 2: quad 1 gives 4, 5, 6, 4, 6, 7. The
// last index is 65535, the most that 16 bits hold.
std::vector<uint16_t> quadIndices() {
    std::vector<uint16_t> indices;
    for (int quad = 0; quad < indexedQuads; ++quad)
        for (const int corner : {0, 1, 2, 0, 2, 3}) indices.push_back(uint16_t(4 * quad + corner));
    return indices;
}

void switchTo(GLenum ability, bool on) { on ? glEnable(ability) : glDisable(ability); }

void drawQuads(int first, int count) {
    glDrawElements(GL_TRIANGLES, 6 * count, GL_UNSIGNED_SHORT, reinterpret_cast<void*>(6 * first * sizeof(uint16_t)));
}

void applyStencil(const Batches::State& state) {
    const bool shown = state.role == Role::shown;
    glColorMask(shown, shown, shown, shown);
    switchTo(GL_STENCIL_TEST, state.usesStencil());
    if (!state.usesStencil()) return;
    // Only pixels whose count equals the depth pass. An opener at depth 0 raises 0 to 1, and a
    // second one over the same pixel no longer matches, so overlapping openers count once. What
    // they clip tests for 1, and closers at depth 1 lower it to 0 again.
    glStencilFunc(GL_EQUAL, state.depth, 0xff);
    glStencilOp(GL_KEEP, GL_KEEP, shown ? GL_KEEP : state.role == Role::opensStencil ? GL_INCR : GL_DECR);
}

void applyBlendAndScissor(const Batches::State& state, const Surface& target) {
    switchTo(GL_BLEND, state.blended);
    switchTo(GL_SCISSOR_TEST, state.turned);
    if (state.turned) target.cutTo(state.scissor);
}

}  // namespace

Brush::Brush(bool inSoftware) : inSoftware_(inSoftware) {
    glGenBuffers(1, &vertexBuffer_);
    glGenBuffers(1, &indexBuffer_);
    loadIndices();
    // This expects colours that are already multiplied by their alpha.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDisable(GL_DITHER);

    // A software GL rounds differently up to its first call: that must not be in a picture that is read.
    const Canvas first({1, 1});
    copy(first.texture(), first.surface(), {});
}

Brush::~Brush() {
    glDeleteBuffers(1, &vertexBuffer_);
    glDeleteBuffers(1, &indexBuffer_);
}

void Brush::loadIndices() const {
    const auto indices = quadIndices();
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer_);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, std::span(indices).size_bytes(), indices.data(), GL_STATIC_DRAW);
}

void Brush::draw(const Batches& batches, const Surface& target) const {
    if (batches.calls().empty()) return;
    take(batches.vertices());
    draw(batches.calls(), target);
}

void Brush::take(std::span<const Vertex> vertices) const {
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer_);
    glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer_);
    glBufferData(GL_ARRAY_BUFFER, vertices.size_bytes(), vertices.data(), GL_STREAM_DRAW);
    Program::readVerticesFrom(0);
}

void Brush::draw(std::span<const Batches::Call> calls, const Surface& target) const {
    target.bind();
    const Program* used = nullptr;
    // No block has this number, so the first call sets the vertex start whatever was drawn before.
    int block = -1;
    bool turned = false;
    for (const auto& [state, firstQuad, quads] : calls) {
        // What a software GL paints together with a turned picture, it rounds differently: each kind is flushed apart.
        if (std::exchange(turned, state.turned) != state.turned && inSoftware_) glFlush();
        // GL passes by a switch that changes nothing, but not these two.
        const Program& program = state.role != Role::shown ? stencil_ : state.tinted ? tinted_ : plain_;
        // The stencil program is set up anew for each call, since the alpha threshold may differ
        // between calls that share it.
        if (std::exchange(used, &program) != &program || used == &stencil_) program.use(target, state.alphaThreshold);
        // Quad 20000 lies in block 1, whose vertices start at 4 * 16214 = 64856, and is drawn as
        // quad 3786 of that block.
        if (std::exchange(block, firstQuad / quadsPerBlock) != firstQuad / quadsPerBlock)
            Program::readVerticesFrom(4 * block * quadsPerBlock);
        glBindTexture(GL_TEXTURE_2D, state.texture->id());
        applyStencil(state);
        applyBlendAndScissor(state, target);
        drawQuads(firstQuad % quadsPerBlock, quads);
    }
    // Clearing obeys these too.
    applyStencil({});
    applyBlendAndScissor({}, target);
}

void Brush::copy(const Texture& opaque, const Surface& target, const PixelRect& area) const {
    const auto left = float(area.x), top = float(area.y);
    const float right = left + float(area.width), bottom = top + float(area.height);
    take({{{left, top, 0, 0}, {right, top, 1, 0}, {right, bottom, 1, 1}, {left, bottom, 0, 1}}});
    target.bind();
    plain_.use(target);
    glBindTexture(GL_TEXTURE_2D, opaque.id());
    // This stays off afterwards; draw sets blending again for each call.
    glDisable(GL_BLEND);
    drawQuads(0, 1);
}

}  // namespace engine
