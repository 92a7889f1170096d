#pragma once

#include <array>
#include <list>
#include <span>
#include <unordered_map>

#include "engine/core/Geometry.h"
#include "engine/draw/Shade.h"
#include "engine/draw/Shelves.h"
#include "engine/draw/Texture.h"
#include "engine/sprite/Image.h"

namespace engine {

// The smallest level that is not stretched on the screen.
int levelFor(const Transform& world, float pixelsPerPoint);

// The pictures that GL can draw now. Each is copied into a shared texture at its first drawing, at the level and with
// the shade in which it is wanted; large ones get a texture of their own.
class Pages {
public:
    struct Limits {  // for frames up to the size of a wide screen; larger ones have more
        int pageSide = 2048;
        int sharedPages = 8;            // exceeded only while a single frame needs more
        int64_t ownTexels = 8'000'000;  // likewise
        int64_t texelsPerFrame = 300'000;
    };
    enum class Fill {
        exact,
        withinBudget,  // where another level is at hand it stands in, once the frame's texels are spent
    };

    struct Place {
        const Texture* texture = nullptr;  // none when the pixels cannot be read
        int x = 0, y = 0, level = 0;
        bool opaque = false;
        uint64_t filling = 0;  // the same number means the same texels
    };
    struct Request {
        const ImageRef* image;
        int level;
        Shade shade;
        Place place;  // the answer; good until the next call
    };
    struct Statistics {
        int sharedPages = 0, ownPages = 0, images = 0;
        int filled = 0, standIns = 0;  // in the last frame
    };

    explicit Pages(const Limits& limits);

    // All that one frame of that size draws, so that every upload comes before the first draw call.
    void provide(std::span<Request> requests, Fill fill, PixelSize frame);
    void forget();  // all pictures; the textures stay, for others
    // Makes one more page of the pool ahead of need: fresh memory is too slow to be asked for during a zoom.
    void growPool();
    Statistics statistics() const;

private:
    struct Page {
        Page(PixelSize size, Texture::Order order);

        Texture texture;
        Shelves shelves;
        int pictures = 0, level = 0;
        int64_t lastDrawn = 0;
        int64_t texelsTaken = 0;
        int64_t waste = 0;  // of a shared page, as countWaste found it last
    };
    struct Slot {
        Page* page = nullptr;
        PixelRect rect;
        bool opaque = false;
        int64_t lastDrawn = 0;
        uint64_t filling = 0;
    };
    struct Entry {
        std::weak_ptr<const Image> image;
        std::array<Slot, levelCount * shadeCount> slots;
        bool unreadable = false;

        Slot& slot(int level, Shade shade) { return slots[level * shadeCount + int(shade)]; }
    };

    Limits limitsFor(PixelSize frame) const;
    void answerAll(std::span<Request> requests, Fill fill);
    Entry& entryOf(const ImageRef& image);
    bool answer(Request& request, Entry& entry, int level);
    void answerWithStandIn(Request& request, Entry& entry);
    void askForLessIfLarge(Request& request);
    void complete(Request& request);
    Slot roomFor(PixelSize size, int level, bool opaque);
    Page& emptyOwnPage(PixelSize size);
    Page& emptySharedPage();
    Page* sparePage(int64_t since);
    void countWaste(int64_t since);
    Page* idlePage(std::list<Page>& pages, int64_t since);

    void release(Slot& slot);
    void vacate(Page& page);
    void drop(Page& page, std::list<Page>& from);
    void forgetDeadImages();
    void trimSharedPages(int64_t since);
    void trimOwnPages(int64_t texelsAllowed);
    int64_t ownTexels() const;

    const Limits usual_;
    Limits limits_ = usual_;  // of the present frame
    Texture::Order order_ = Texture::bestOrder();
    int largestSide_ = Texture::largestSide();
    std::list<Page> shared_, own_;
    std::unordered_map<const Image*, Entry> entries_;
    int64_t frame_ = 0;
    uint64_t fillings_ = 0;
    int filled_ = 0, standIns_ = 0;
    int64_t budget_ = 0;
    bool heapWarmed_ = false;
    bool displaced_ = false;  // a page was emptied after it had answered a request
};

}  // namespace engine
