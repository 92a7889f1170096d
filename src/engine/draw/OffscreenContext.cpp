/*
 * Opens EGL without a window, trying Mesa's surfaceless platform first and the default display
 * second, and makes an OpenGL ES 2 context current with no surface. A step that fails leaves the
 * context null, which works() reports.
 */
#include "engine/draw/OffscreenContext.h"

#define EGL_NO_X11
#include <EGL/egl.h>
#include <EGL/eglext.h>

#include "engine/core/Log.h"

namespace engine {
namespace {

// It is never terminated: EGL has one for the whole process, and starting it again would load the driver anew.
EGLDisplay openDisplay() {
    EGLDisplay display = eglGetPlatformDisplay(EGL_PLATFORM_SURFACELESS_MESA, EGL_DEFAULT_DISPLAY, nullptr);
    if (eglInitialize(display, nullptr, nullptr)) return display;
    display = eglGetDisplay(EGL_DEFAULT_DISPLAY);
    return eglInitialize(display, nullptr, nullptr) ? display : nullptr;
}

EGLContext openContext(EGLDisplay display) {
    constexpr EGLint wishes[] = {EGL_RENDERABLE_TYPE, EGL_OPENGL_ES2_BIT, EGL_SURFACE_TYPE, EGL_PBUFFER_BIT, EGL_NONE};
    constexpr EGLint version[] = {EGL_CONTEXT_CLIENT_VERSION, 2, EGL_NONE};
    EGLConfig config = nullptr;
    EGLint found = 0;
    // eglChooseConfig succeeds even when no configuration matches, so the count is checked too.
    if (!eglBindAPI(EGL_OPENGL_ES_API) || !eglChooseConfig(display, wishes, &config, 1, &found) || !found) return {};
    EGLContext context = eglCreateContext(display, config, EGL_NO_CONTEXT, version);
    if (!context || eglMakeCurrent(display, EGL_NO_SURFACE, EGL_NO_SURFACE, context)) return context;
    // A context that cannot be made current is of no use here and counts as a failure.
    eglDestroyContext(display, context);
    return {};
}

}  // namespace

OffscreenContext::OffscreenContext() : display_(openDisplay()), context_(display_ ? openContext(display_) : nullptr) {
    if (!context_) logLine("cannot draw: no driver for OpenGL ES 2 was found");
}

OffscreenContext::~OffscreenContext() {
    if (!context_) return;
    // EGL puts off destroying a context that is still current, so it is released first.
    eglMakeCurrent(display_, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
    eglDestroyContext(display_, context_);
}

}  // namespace engine
