/*
 * Turns a draw list into quads and draws them all with one call, as a measure for the painter.
 * take rebuilds the vertices and indices in memory, and draw uploads them and renders into a
 * texture of the view's size. draw changes neither array, so it can be repeated and shows the list
 * last taken. Constructor, draw and destructor all need the same GL context to be current.
 */
#include "PlainDrawing.h"

#include <GLES2/gl2.h>
#include <GLES2/gl2ext.h>

#include "Samples.h"

using namespace engine;

namespace {

constexpr int pageSide = 2048;

// As many texels as the painter reads for the item, somewhere in the page.
Rect texelsOf(const DrawList::Item& item) {
    // An item without a picture reads a single texel from the middle of the page.
    if (!item.frame) return {pageSide / 2, pageSide / 2, 1, 1};
    // Each level halves the sides: at level 2 a rect of 400 by 200 reads 100 by 50 texels.
    const Size size = item.rect.size() * (1.f / float(1 << levelFor(item.world, 1)));
    // Hashing the name gives a picture the same place in every frame and spreads different
    // pictures over the page. Both coordinates stay below 1024: a hash of 5000 gives x = 904 and y
    // = 2.
    const size_t hash = std::hash<std::string>{}(item.frame->name);
    return {Vec2(hash % (pageSide / 2), hash / pageSide % (pageSide / 2)), size};
}

}  // namespace

PlainDrawing::PlainDrawing()
    : page_({pageSide, pageSide}, Texture::Order::rgba),
      target_({view_.pixelWidth, view_.pixelHeight}, Texture::Order::rgba) {
    page_.upload(0, 0, paintShape(Shape::house, {pageSide, pageSide}, 1));
    glGenBuffers(2, buffers_);
    glGenFramebuffers(1, &framebuffer_);
    glBindFramebuffer(GL_FRAMEBUFFER, framebuffer_);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, target_.id(), 0);
    glGenRenderbuffers(1, &depthAndStencil_);
    glBindRenderbuffer(GL_RENDERBUFFER, depthAndStencil_);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH24_STENCIL8_OES, view_.pixelWidth, view_.pixelHeight);
    // One packed renderbuffer serves both, and plain GLES2 has no attachment point for the pair.
    for (const GLenum attachment : {GL_DEPTH_ATTACHMENT, GL_STENCIL_ATTACHMENT})
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, attachment, GL_RENDERBUFFER, depthAndStencil_);
}

PlainDrawing::~PlainDrawing() {
    glDeleteRenderbuffers(1, &depthAndStencil_);
    glDeleteFramebuffers(1, &framebuffer_);
    glDeleteBuffers(2, buffers_);
}

void PlainDrawing::take(const DrawList& list) {
    vertices_.clear();
    indices_.clear();
    for (const DrawList::Item& item : list.items()) {
        if (!item.world.bounds(item.rect).touches({{}, view_.size})) continue;  // the ground's margin
        add(item, item.tint);
        // The night copy follows its item at once, so it lies below whatever comes later in the
        // list.
        if (item.shade == Shade::overlay) add(item, nightTint);
    }
}

void PlainDrawing::add(const DrawList::Item& item, Tint tint) {
    // Must run before the corners are added, while the size is still the index of the first one:
    // with 8 vertices there, the triangles are 8, 9, 10 and 8, 10, 11.
    for (const int corner : {0, 1, 2, 0, 2, 3}) indices_.push_back(uint16_t(vertices_.size() + corner));
    const Rect &rect = item.rect, texels = texelsOf(item);
    for (const Vec2 corner : {Vec2(0, 0), Vec2(1, 0), Vec2(1, 1), Vec2(0, 1)}) {
        const Vec2 place = item.world.apply({rect.x + corner.x * rect.w, rect.y + corner.y * rect.h});
        const Vec2 texel = Vec2(texels.x + corner.x * texels.w, texels.y + corner.y * texels.h) / pageSide;
        vertices_.push_back({place.x, place.y, texel.x, texel.y, premultiplied(tint)});
    }
}

void PlainDrawing::draw() const {
    glBindFramebuffer(GL_FRAMEBUFFER, framebuffer_);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
    glBindBuffer(GL_ARRAY_BUFFER, buffers_[0]);
    // Uploading is part of each draw, and so of its measured time.
    glBufferData(GL_ARRAY_BUFFER, std::span(vertices_).size_bytes(), vertices_.data(), GL_STREAM_DRAW);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers_[1]);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, std::span(indices_).size_bytes(), indices_.data(), GL_STREAM_DRAW);
    program_.use({target_.size(), framebuffer_});
    Program::readVerticesFrom(0);
    glBindTexture(GL_TEXTURE_2D, page_.id());
    glEnable(GL_BLEND);
    glDrawElements(GL_TRIANGLES, int(indices_.size()), GL_UNSIGNED_SHORT, nullptr);
    glFinish();
}
