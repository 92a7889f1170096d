// A real window, on a desktop that SDL keeps in memory.
#include "engine/window/Window.h"

#include <GLES2/gl2.h>
#include <SDL_events.h>
#include <SDL_video.h>

#include "engine/draw/DrawList.h"
#include "support/engine/Colors.h"
#include "support/engine/Variable.h"

using namespace engine;

namespace {

// Tests compare whole pictures read back from one real window, after spoiling what the graphics
// card holds for it.
class WindowTest : public testing::Test {
protected:
    void SetUp() override {
        // Has to be set before the window opens, since SDL picks its video driver when video
        // starts.
        const Variable driver("SDL_VIDEODRIVER", "offscreen");
        window = Window::open({.name = "window", .program = "test", .design = {600, 400}, .size = PixelSize{600, 400}});
        if (!window) GTEST_SKIP() << "this SDL has no such desktop";
        window->poll();
    }

    // Land with a house on it, which alone is drawn anew in every frame.
    Pixels picture() {
        DrawList list;
        list.reset(window->frameFor(window->view()));
        // Stretches the land of 100 by 100 to 600 by 400, so that it fills the design.
        list.ground({}, [&] { list.picture(*land, {.a = 6, .d = 4}, {}); });
        list.picture(*house, {.tx = 250, .ty = 150}, {});
        return window->read(list);
    }

    // As some graphics cards do while the computer sleeps: at best, only what was painted is gone.
    static void forgetPaintings() {
        // OpenGL hands out small numbers as names, so the painter's own framebuffers are found by
        // trying them. Names not in use are passed over.
        for (GLuint id = 1; id < 100; ++id)
            if (glIsFramebuffer(id)) blacken(id);
    }
    static void forgetTextures() {
        GLuint framebuffer = 0;
        glGenFramebuffers(1, &framebuffer);
        for (GLuint id = 1; id < 100; ++id) {
            if (!glIsTexture(id)) continue;
            // OpenGL ES 2 cannot clear a texture directly, so each is hung on a framebuffer and
            // cleared through it. The binding is renewed in every round because the next call
            // attaches to whatever is bound.
            glBindFramebuffer(GL_FRAMEBUFFER, framebuffer);
            glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, id, 0);
            blacken(framebuffer);
        }
        glDeleteFramebuffers(1, &framebuffer);
    }
    static void blacken(GLuint framebuffer) {
        glBindFramebuffer(GL_FRAMEBUFFER, framebuffer);
        glClearColor(0, 0, 0, 1);
        glClear(GL_COLOR_BUFFER_BIT);
    }

    // Queues the event a desktop sends when a window is uncovered, and polls at once so that the
    // window takes it in.
    void expose() {
        SDL_Event event{.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_EXPOSED}};
        SDL_PushEvent(&event);
        window->poll();
    }
    // Twenty polls without an exposure are enough for the window to take the exposures as over.
    void rest() {
        for (int frame = 0; frame < 20; ++frame) window->poll();
    }

    // Declared before the window, so they outlive it. The same frames serve for every picture, and
    // differences can only come from what the card holds.
    FrameRef land = Frame::fromPixels(quarters(100, 100)), house = Frame::fromPixels(Pixels(100, 100, whitePixel));
    std::unique_ptr<Window> window;
};

TEST_F(WindowTest, TheLandIsPaintedAgainOnceExposuresHaveComeToRest) {
    // Lets exposures from the opening pass first, or they could set off a repaint in the middle of
    // the test.
    rest();
    const Pixels whole = picture();
    forgetPaintings();
    const Pixels blank = picture();
    EXPECT_GT(distance(blank, whole), 100);
    // While exposures keep coming, the repaint is put off, so the land stays black through all
    // thirty pictures.
    for (int i = 0; i < 30; ++i) {
        expose();
        EXPECT_EQ(distance(picture(), blank), 0) << i;
    }
    rest();
    EXPECT_EQ(distance(picture(), whole), 0);
    // Rest alone repaints nothing: without an exposure before it, the blackened land remains.
    forgetPaintings();
    rest();
    EXPECT_EQ(distance(picture(), blank), 0);
}

TEST_F(WindowTest, LoadsAllAnewForACardThatHasForgottenIt) {
    const Pixels whole = picture();
    forgetTextures();
    EXPECT_GT(distance(picture(), whole), 100);
    // The frames still have their pixels in memory, from which the textures can be filled again.
    window->loadAnew();
    EXPECT_EQ(distance(picture(), whole), 0);
}

// As one that was maximised is to SDL when it has been minimised.
TEST_F(WindowTest, AHiddenWindowSleepsUntilItIsShown) {
    EXPECT_FALSE(window->poll().minimised);
    // The fixture's window does not show its SDL handle here, but its context is current, which
    // leads to it.
    SDL_HideWindow(SDL_GL_GetCurrentWindow());
    EXPECT_TRUE(window->poll().minimised);
    EXPECT_FALSE(window->live());
    SDL_ShowWindow(SDL_GL_GetCurrentWindow());
    EXPECT_FALSE(window->poll().minimised);
}

}  // namespace
