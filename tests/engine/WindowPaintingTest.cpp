// A window that keeps its picture is painted directly, and must look like any other.
#define EGL_NO_X11
#include <EGL/egl.h>
#include <GLES2/gl2.h>

#include "engine/draw/OffscreenContext.h"
#include "engine/draw/Painter.h"
#include "support/engine/Colors.h"

using namespace engine;

namespace {

// Its buffer takes the place of a window's. The context is its own, for that must match.
class OffscreenWindow {
public:
    // Asks for a pixel buffer config with at least 24 bits of colour, then makes the buffer and
    // the context current. What is created after this object, a Painter above all, puts its GL
    // objects into this context, so the window has to come first in a test and be destroyed last.
    explicit OffscreenWindow(PixelSize size) : size_(size) {
        const EGLint wishes[] = {EGL_SURFACE_TYPE, EGL_PBUFFER_BIT, EGL_BUFFER_SIZE, 24, EGL_NONE};
        const EGLint sides[] = {EGL_WIDTH, size.width, EGL_HEIGHT, size.height, EGL_NONE};
        constexpr EGLint version[] = {EGL_CONTEXT_CLIENT_VERSION, 2, EGL_NONE};
        EGLConfig config = nullptr;
        EGLint found = 0;
        eglChooseConfig(display_, wishes, &config, 1, &found);
        context_ = eglCreateContext(display_, config, EGL_NO_CONTEXT, version);
        buffer_ = eglCreatePbufferSurface(display_, config, sides);
        eglMakeCurrent(display_, buffer_, buffer_, context_);
    }
    // Lets go of the buffer and the context before destroying them, since EGL puts off destroying
    // what is still current. This body runs before the members go, so the display is still open.
    ~OffscreenWindow() {
        eglMakeCurrent(display_, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
        eglDestroySurface(display_, buffer_);
        eglDestroyContext(display_, context_);
    }

    PixelSize size() const { return size_; }

    // Binds framebuffer 0, as a painter may have left one of its own bound, and leaves it bound
    // afterwards. The rows are then swapped in pairs from outside in: of 400 rows, 0 with 399 down
    // to 199 with 200.
    Pixels read() const {
        Pixels picture(size_.width, size_.height);
        glBindFramebuffer(GL_FRAMEBUFFER, 0);
        glReadPixels(0, 0, size_.width, size_.height, GL_RGBA, GL_UNSIGNED_BYTE, picture.data.data());
        // OpenGL ES 2 promises RGBA for reading bytes, whereas the pictures compared here have red
        // and blue the other way round.
        swapRedAndBlue(picture);
        // A window's rows count from the bottom.
        for (int top = 0, bottom = size_.height - 1; top < bottom; ++top, --bottom)
            std::swap_ranges(&picture.at(0, top), &picture.at(0, top) + size_.width, &picture.at(0, bottom));
        return picture;
    }

private:
    // Has to stay above display_: members are initialised in the order of their declaration, and
    // display_ asks for the display that this context has made current.
    OffscreenContext opensDisplay_;
    EGLDisplay display_ = eglGetCurrentDisplay();
    EGLContext context_ = nullptr;
    EGLSurface buffer_ = nullptr;
    PixelSize size_;
};

// The defaults are the plain scene, so a case names just what differs from it.
struct Case {
    const char* name;
    float walker = 100, turn = 0;
    bool stencil = false;
    PixelSize frame{600, 400};
};

// One painter goes through the cases in this order, and each starts from what the former left in
// the buffer. The still case therefore follows an equal one, and the full frame returns after a
// smaller one. The second painter paints the same list on its canvas for comparison.
TEST(WindowPainting, LooksLikeTheCanvas) {
    const OffscreenWindow window({600, 400});
    Painter painter({.pageSide = 256}, true), onCanvas({.pageSide = 256});
    const FrameRef tile = Frame::fromPixels(quarters(80, 80));
    for (const auto& [name, walker, turn, stencil, frame] : {
             Case{"a whole frame"},
             Case{"a still one"},
             Case{"a change", 120},
             Case{"a turned picture, clipped", 120, 0.5f},
             Case{"a stencil", 130, 0, true},
             Case{"without it again", 140},
             Case{"a smaller frame", 140, 0, false, {500, 300}},
             Case{"one that fits again", 150},
         }) {
        DrawList list;
        list.reset(View::fit(frame.width, frame.height, Size(frame.width, frame.height)));
        // Nine columns 70 apart and eight rows 60 apart, of tiles 80 wide and high, overlap and
        // reach to 640 by 500, beyond the largest frame. The last, i = 71, lies at 560, 420.
        list.ground({}, [&] {
            for (int i = 0; i < 72; ++i)
                list.picture(*tile, {.tx = 70.f * float(i % 9), .ty = 60.f * float(i / 9)}, {});
        });
        list.picture(*tile, {.a = 0.9f, .d = 0.9f, .tx = walker, .ty = 90}, {});
        list.endMap();
        list.pushClip({200, 30, 100, 50});
        list.picture(*tile, {.b = turn, .tx = 220, .ty = 20}, {white, 180});
        list.popClip();
        if (stencil) {
            // A stencil is taken off with popClip, just as a clip is.
            list.pushStencil(0, [&] { list.picture(*tile, {.b = 0.1f, .tx = 350, .ty = 20}, {}); });
            list.solid({0, 0, 500, 300}, {}, {hex("ff8000")});
            list.popClip();
        }
        // Centres the frame in the window: 500 by 300 gives {50, 50, 500, 300}, and 600 by 400
        // leaves no bars.
        const PixelRect middle{(600 - frame.width) / 2, (400 - frame.height) / 2, frame.width, frame.height};
        painter.show(list, window.size(), middle);
        const Pixels shown = window.read();
        onCanvas.paint(list, Pages::Fill::exact);
        EXPECT_EQ(distance(cropped(shown, middle), onCanvas.read()), 0) << name;
        // The frames before filled the window, so the bars must have been blackened over their
        // remains. 5, 5 lies in the corner where the left and the upper bar meet.
        if (middle.x > 0) {
            EXPECT_EQ(pixelAt(shown, 5, 5), blackPixel) << name;
        }
    }
}

// What is painted again covers the red that the buffer was filled with meanwhile.
TEST(WindowPainting, BetweenBarsOnlyTheSquareRoundATurningPictureIsPaintedAgain) {
    const OffscreenWindow window({600, 400});
    Painter painter({.pageSide = 256}, true);
    if (!paintsInSoftware()) GTEST_SKIP() << "a graphics card paints whole frames";
    const FrameRef flake = Frame::fromPixels(quarters(40, 40));
    // Between two calls just the angle changes. The blue ground is the same, so the flake, turning
    // about its corner at 200, 100, is all that needs new paint.
    const auto show = [&](float angle) {
        const float c = std::cos(angle), s = std::sin(angle);
        DrawList list;
        list.reset(View::fit(500, 300, {500, 300}));
        list.ground({}, [&] { list.solid({0, 0, 500, 300}, {}, {hex("0000ff")}); });
        list.endMap();
        list.picture(*flake, {c, s, -s, c, 200, 100}, {});
        painter.show(list, window.size(), {50, 50, 500, 300});
        return window.read();
    };
    show(0.2f);
    glClearColor(1, 0, 0, 1);
    // Reaches the window's buffer because show ends with window.read(), which leaves framebuffer 0
    // bound.
    glClear(GL_COLOR_BUFFER_BIT);
    const Pixels after = show(0.3f);
    const auto repainted = std::ssize(after.data) - std::ranges::count(after.data, redPixel);
    // The box round the flake at 0.2 and 0.3 together is about 51 wide, 40 * (cos 0.2 + sin 0.3),
    // and 50 high, 40 * (cos 0.3 + sin 0.3). That is a little over 2500 pixels. The upper bound
    // leaves room for a margin, but not for the 90000 pixels of the bars.
    EXPECT_GT(repainted, 50 * 50);
    EXPECT_LT(repainted, 70 * 70);

    // The angle stays at 0.3, so nothing in the list calls for new paint. That the red is gone
    // from the bar at 5 and from the ground at 60 is due to the forgetting alone.
    painter.forgetFrame();
    const Pixels anew = show(0.3f);
    EXPECT_EQ(pixelAt(anew, 5, 200), blackPixel);
    EXPECT_EQ(pixelAt(anew, 60, 200), bluePixel);
}

TEST(WindowPainting, ABufferThatLosesItsPictureIsFoundOut) {
    const OffscreenWindow window({10, 10});
    EXPECT_TRUE(windowKeepsPicture([] {}));
    int swaps = 0;
    // The picture is lost at the third swap, so a check that stopped after one or two would
    // wrongly answer yes.
    EXPECT_FALSE(windowKeepsPicture([&] {
        if (++swaps == 3) Surface{{10, 10}}.clear();  // by another buffer's picture
    }));
}

}  // namespace
