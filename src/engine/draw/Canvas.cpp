/*
 * Keeps a texture that can be painted on through two framebuffers, one plain and one with a
 * stencil. Both hold the same texture, so what is painted through one shows in the other. The
 * second is made when a stencil is first asked for, and then kept.
 */
#include "engine/draw/Canvas.h"

#include <GLES2/gl2.h>

namespace engine {

Canvas::Canvas(PixelSize size) {
    // Some drivers read BGRA but cannot draw into it.
    for (const Texture::Order order : {Texture::bestOrder(), Texture::Order::rgba}) {
        // In the first round this is zero, which GL ignores; in the second it is the framebuffer
        // that proved incomplete.
        glDeleteFramebuffers(1, &plain_);
        texture_.emplace(size, order);
        plain_ = newFramebuffer();
        // The new framebuffer is still bound, so the check is about that one.
        if (glCheckFramebufferStatus(GL_FRAMEBUFFER) == GL_FRAMEBUFFER_COMPLETE) break;
    }
}

Canvas::~Canvas() {
    glDeleteFramebuffers(1, &plain_);
    glDeleteFramebuffers(1, &stencilled_);
    glDeleteRenderbuffers(1, &stencil_);
}

unsigned Canvas::newFramebuffer() const {
    GLuint framebuffer = 0;
    glGenFramebuffers(1, &framebuffer);
    glBindFramebuffer(GL_FRAMEBUFFER, framebuffer);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture_->id(), 0);
    return framebuffer;
}

Surface Canvas::withClearedStencil() {
    if (!stencilled_) {
        stencilled_ = newFramebuffer();
        glGenRenderbuffers(1, &stencil_);
        glBindRenderbuffer(GL_RENDERBUFFER, stencil_);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_STENCIL_INDEX8, size().width, size().height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_STENCIL_ATTACHMENT, GL_RENDERBUFFER, stencil_);
    }
    glBindFramebuffer(GL_FRAMEBUFFER, stencilled_);
    // Clearing obeys the scissor, so that test must be off for the whole stencil to become 0.
    glClear(GL_STENCIL_BUFFER_BIT);
    return {size(), stencilled_};
}

Pixels Canvas::read() const {
    Pixels picture(size().width, size().height);
    surface().bind();
    glReadPixels(0, 0, picture.width, picture.height, GL_RGBA, GL_UNSIGNED_BYTE, picture.data.data());
    swapRedAndBlue(picture);
    for (uint32_t& pixel : picture.data) pixel |= 0xff000000;
    return picture;
}

}  // namespace engine
