/*
 * Creates textures with empty storage and fills parts of them with pixels, whose red and blue are
 * exchanged first where GL does not take BGRA. The order is chosen at construction and must stay,
 * as storage and uploads share one format.
 */
#include "engine/draw/Texture.h"

#include <GLES2/gl2.h>
#include <GLES2/gl2ext.h>

#include <cstring>

namespace engine {
namespace {

GLenum formatOf(Texture::Order order) { return order == Texture::Order::bgra ? GL_BGRA_EXT : GL_RGBA; }

}  // namespace

Texture::Order Texture::bestOrder() {
    const char* extensions = reinterpret_cast<const char*>(glGetString(GL_EXTENSIONS));
    return extensions && std::strstr(extensions, "GL_EXT_texture_format_BGRA8888") ? Order::bgra : Order::rgba;
}

int Texture::largestSide() {
    GLint side = 0;
    glGetIntegerv(GL_MAX_TEXTURE_SIZE, &side);
    return side;
}

Texture::Texture(PixelSize size, Order order) : size_(size), order_(order) {
    const GLenum format = formatOf(order);
    glGenTextures(1, &id_);
    glBindTexture(GL_TEXTURE_2D, id_);
    // The default filter for shrinking needs mipmaps, without which the texture would count as
    // incomplete.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glTexImage2D(GL_TEXTURE_2D, 0, GLint(format), size.width, size.height, 0, format, GL_UNSIGNED_BYTE, nullptr);
}

Texture::~Texture() { glDeleteTextures(1, &id_); }

void Texture::upload(int x, int y, const Pixels& pixels) {
    Pixels swapped;
    // The caller's pixels are constant, so the exchange works on a copy; BGRA is uploaded without
    // one.
    if (order_ == Order::rgba) swapRedAndBlue(swapped = pixels);
    const uint32_t* data = (order_ == Order::rgba ? swapped : pixels).data.data();
    glBindTexture(GL_TEXTURE_2D, id_);
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, pixels.width, pixels.height, formatOf(order_), GL_UNSIGNED_BYTE, data);
}

void swapRedAndBlue(Pixels& pixels) {
    // Alpha and green stay in place: 0x80112233 becomes 0x80332211, and a second call restores it.
    for (uint32_t& pixel : pixels.data) pixel = (pixel & 0xff00ff00) | (pixel & 0xff) << 16 | (pixel >> 16 & 0xff);
}

}  // namespace engine
