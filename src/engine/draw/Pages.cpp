#include "engine/draw/Pages.h"

#include <algorithm>
#include <utility>

#include "engine/draw/Heap.h"

namespace engine {
namespace {

// Each picture is ringed by a copy of its edge, so that filtering never reaches its neighbours.
constexpr int border = 1;
// And all keep clear of their page's edge: a software GL, which paints several pixels at a time, rounds differently
// where the last of them would reach beyond it.
constexpr int margin = 12;
// From these sizes on a picture would crowd a page. Opaque ones are backgrounds, which are slow to read again. All that
// is animated is smaller: on pages of their own its pictures would displace each other for ever.
constexpr int64_t largeTexels = 576 * 1024, largeOpaqueTexels = 128 * 1024;
constexpr int framesBetweenSweeps = 30;
// Five seconds: in that time most animations have shown all their pictures.
constexpr int framesOfAnimations = 300;

int64_t areaOf(PixelSize size) { return int64_t(size.width) * size.height; }

PixelSize withBorder(PixelSize size) { return {size.width + 2 * border, size.height + 2 * border}; }

PixelSize withMargin(PixelSize size) { return {size.width + 2 * margin, size.height}; }

// In strips: a whole copy of a large picture would cost megabytes of fresh memory.
void uploadWithBorder(const Pixels& picture, Texture& texture, const PixelRect& rect) {
    constexpr int rowsPerStrip = 64;
    Pixels strip(rect.width, std::min(rowsPerStrip, rect.height));
    for (int top = 0; top < rect.height; top += rowsPerStrip) {
        strip.height = std::min(rowsPerStrip, rect.height - top);
        for (int y = 0; y < strip.height; ++y) {
            const int source = std::clamp(top + y - border, 0, picture.height - 1);
            const uint32_t* row = &picture.data[size_t(source) * picture.width];
            strip.at(0, y) = row[0];
            std::copy_n(row, picture.width, &strip.at(border, y));
            strip.at(strip.width - 1, y) = row[picture.width - 1];
        }
        texture.upload(rect.x, rect.y + top, strip);
    }
}

bool isOpaque(const Pixels& picture) {
    return std::ranges::all_of(picture.data, [](uint32_t pixel) { return pixel >> 24 == 255; });
}

int levelThatFits(PixelSize size, int level, int largestSide) {
    const auto longerSide = [&] { return (std::max(size.width, size.height) >> level) + 1 + 2 * (border + margin); };
    while (level + 1 < levelCount && longerSide() > largestSide) ++level;
    return level;
}

}  // namespace

int levelFor(const Transform& world, float pixelsPerPoint) {
    const float squared = std::max(world.a * world.a + world.b * world.b, world.c * world.c + world.d * world.d);
    float scale = std::sqrt(squared) * pixelsPerPoint;
    int level = 0;
    for (; level + 1 < levelCount && scale <= 0.5f; ++level) scale *= 2;
    return level;
}

Pages::Page::Page(PixelSize size, Texture::Order order)
    : texture(size, order), shelves({margin, 0, size.width - 2 * margin, size.height}) {}

Pages::Pages(const Limits& limits) : usual_(limits) {}

void Pages::provide(std::span<Request> requests, Fill fill, PixelSize frame) {
    limits_ = limitsFor(frame);
    if (frame_ % framesBetweenSweeps == 0 || fill == Fill::exact) {
        forgetDeadImages();
        // Animations come back to pictures that they do not show just now. An exact frame stands for itself.
        trimSharedPages(fill == Fill::exact ? frame_ : frame_ - framesOfAnimations);
    }
    ++frame_;
    filled_ = 0;
    budget_ = limits_.texelsPerFrame;
    // This ends, for a page is displaced only to be rid of what the frame does not draw.
    do {
        answerAll(requests, fill);
    } while (std::exchange(displaced_, false));
    trimOwnPages(limits_.ownTexels);
}

// What the fullest town needs grows steeply up to the large screen, where its pictures show in their largest levels,
// and hardly beyond.
Pages::Limits Pages::limitsFor(PixelSize frame) const {
    constexpr PixelSize wideScreen{3440, 1440}, largeScreen{3840, 2160};
    constexpr int timesThePages = 3, timesTheTexels = 4;
    const int64_t way = areaOf(largeScreen) - areaOf(wideScreen);
    const int64_t done = std::clamp<int64_t>(areaOf(frame) - areaOf(wideScreen), 0, way);
    Limits limits = usual_;
    limits.sharedPages += int(usual_.sharedPages * (timesThePages - 1) * done / way);
    limits.ownTexels += usual_.ownTexels * (timesTheTexels - 1) * done / way;
    return limits;
}

void Pages::answerAll(std::span<Request> requests, Fill fill) {
    // First everything that is there is marked as drawn, so that filling takes no page from it.
    std::vector<Request*> missing, stoodIn;
    for (Request& request : requests) {
        Entry& entry = entryOf(*request.image);
        request.place = {};
        request.level = levelThatFits((*request.image)->size, request.level, largestSide_);
        if (answer(request, entry, request.level) || entry.unreadable) continue;
        if (fill == Fill::withinBudget) answerWithStandIn(request, entry);
        (request.place.texture ? stoodIn : missing).push_back(&request);
    }
    standIns_ = 0;
    for (Request* request : missing) {
        if (fill == Fill::withinBudget && budget_ <= 0) askForLessIfLarge(*request);
        complete(*request);
    }
    for (Request* request : stoodIn) {
        if (budget_ > 0)
            complete(*request);
        else if (!answer(*request, entryOf(*request->image), request->level))
            ++standIns_;
    }
}

void Pages::forget() {
    for (auto& [image, entry] : entries_)
        for (Slot& slot : entry.slots) release(slot);
}

void Pages::growPool() {
    const PixelSize size{limits_.pageSide, limits_.pageSide};
    if (std::ssize(shared_) < limits_.sharedPages)
        shared_.emplace_back(size, order_);
    else if (!std::exchange(heapWarmed_, true))
        warmHeap(2 * usual_.ownTexels * sizeof(uint32_t));  // for the large pictures, and for reading them
}

Pages::Statistics Pages::statistics() const {
    return {int(shared_.size()), int(own_.size()), int(entries_.size()), filled_, standIns_};
}

Pages::Entry& Pages::entryOf(const ImageRef& image) {
    Entry& entry = entries_[image.get()];
    if (!entry.image.expired()) return entry;
    // New, or left by a dead image at the same address.
    for (Slot& slot : entry.slots) release(slot);
    return entry = {image};
}

bool Pages::answer(Request& request, Entry& entry, int level) {
    Slot& slot = entry.slot(level, request.shade);
    if (!slot.page) return false;
    Page& page = *slot.page;
    page.lastDrawn = slot.lastDrawn = frame_;
    request.place = {&page.texture, slot.rect.x + border, slot.rect.y + border, level, slot.opaque, slot.filling};
    return true;
}

// The nearest level, and of two the sharper one.
void Pages::answerWithStandIn(Request& request, Entry& entry) {
    for (int distance = 1; distance < levelCount; ++distance)
        for (const int level : {request.level - distance, request.level + distance})
            if (level >= 0 && level < levelCount && answer(request, entry, level)) return;
}

// Two large pictures that slide into view together would make the frame stutter.
void Pages::askForLessIfLarge(Request& request) {
    const bool large = areaOf(sizeAtLevel((*request.image)->size, request.level)) > limits_.texelsPerFrame;
    if (!large || request.level + 1 == levelCount) return;
    ++request.level;
    ++standIns_;
}

// Answers with the level asked for, and pays for it from the budget.
void Pages::complete(Request& request) {
    Entry& entry = entryOf(*request.image);
    if (answer(request, entry, request.level) || entry.unreadable) return;
    Pixels picture = (*request.image)->read(request.level);
    entry.unreadable = picture.empty();
    if (entry.unreadable) return;

    bake(picture.data, request.shade);
    Slot slot = roomFor(withBorder({picture.width, picture.height}), request.level, isOpaque(picture));
    uploadWithBorder(picture, slot.page->texture, slot.rect);
    ++slot.page->pictures;
    slot.page->texelsTaken += areaOf(slot.rect.size());
    ++filled_;
    slot.filling = ++fillings_;
    entry.slot(request.level, request.shade) = slot;
    answer(request, entry, request.level);
    budget_ -= std::ssize(picture.data);
}

Pages::Slot Pages::roomFor(PixelSize size, int level, bool opaque) {
    const bool large = areaOf(size) > (opaque ? largeOpaqueTexels : largeTexels);
    if (large || withMargin(size).width > limits_.pageSide || size.height > limits_.pageSide)
        return {&emptyOwnPage(withMargin(size)), {margin, 0, size.width, size.height}, opaque};
    // A page holds one level only, for what is drawn together mostly has the same: the texture changes seldom.
    for (Page& page : shared_) {
        if (page.pictures == 0 || page.level != level) continue;
        if (const auto rect = page.shelves.take(size)) return {&page, *rect, opaque};
    }
    Page& page = emptySharedPage();
    page.level = level;
    return {&page, *page.shelves.take(size), opaque};
}

// An idle page of that size is used again before another is dropped: the heap cannot fit a new texture into the hole
// that an equal one has left.
Pages::Page& Pages::emptyOwnPage(PixelSize size) {
    const int64_t allowed = limits_.ownTexels - areaOf(size);
    Page* alike = nullptr;
    for (Page& page : own_)
        if (page.texture.size() == size && page.lastDrawn < (alike ? alike->lastDrawn : frame_)) alike = &page;
    if (alike && (alike->pictures == 0 || ownTexels() > allowed)) {
        vacate(*alike);
        return *alike;
    }
    trimOwnPages(allowed);
    return own_.emplace_back(size, order_);
}

Pages::Page& Pages::emptySharedPage() {
    if (const auto empty = std::ranges::find(shared_, 0, &Page::pictures); empty != shared_.end()) return *empty;
    Page* spare = std::ssize(shared_) >= limits_.sharedPages ? sparePage(frame_) : nullptr;
    if (!spare) return shared_.emplace_back(PixelSize{limits_.pageSide, limits_.pageSide}, order_);
    displaced_ |= spare->lastDrawn == frame_;
    vacate(*spare);
    return *spare;
}

// One that was not drawn since that frame. While the view slides, every page soon holds a little of what is drawn, and
// there is none. Then the one that holds most else is spare, if that is worth filling the little anew.
Pages::Page* Pages::sparePage(int64_t since) {
    if (Page* idle = idlePage(shared_, since)) return idle;
    countWaste(since);
    Page& page = *std::ranges::max_element(shared_, {}, &Page::waste);
    return page.waste > areaOf(page.texture.size()) / 4 ? &page : nullptr;
}

void Pages::countWaste(int64_t since) {
    for (Page& page : shared_) page.waste = page.texelsTaken;
    for (const auto& [image, entry] : entries_)
        for (const Slot& slot : entry.slots)
            if (slot.page && slot.lastDrawn >= since) slot.page->waste -= areaOf(slot.rect.size());
}

// The one not drawn for longest; none when all were drawn since that frame.
Pages::Page* Pages::idlePage(std::list<Page>& pages, int64_t since) {
    const auto oldest = std::ranges::min_element(pages, {}, &Page::lastDrawn);
    return oldest != pages.end() && oldest->lastDrawn < since ? &*oldest : nullptr;
}

void Pages::release(Slot& slot) {
    if (slot.page && --slot.page->pictures == 0) {
        slot.page->shelves.clear();
        slot.page->texelsTaken = 0;
    }
    slot = {};
}

void Pages::vacate(Page& page) {
    for (auto& [image, entry] : entries_)
        for (Slot& slot : entry.slots)
            if (slot.page == &page) release(slot);
}

void Pages::drop(Page& page, std::list<Page>& from) {
    vacate(page);
    from.remove_if([&](const Page& each) { return &each == &page; });
}

void Pages::forgetDeadImages() {
    for (auto& [image, entry] : entries_)
        if (entry.image.expired())
            for (Slot& slot : entry.slots) release(slot);
    std::erase_if(entries_, [](const auto& known) { return known.second.image.expired(); });
}

void Pages::trimSharedPages(int64_t since) {
    Page* spare = std::ssize(shared_) > limits_.sharedPages ? sparePage(since) : nullptr;
    if (spare) drop(*spare, shared_);
}

void Pages::trimOwnPages(int64_t texelsAllowed) {
    own_.remove_if([](const Page& page) { return page.pictures == 0; });
    while (ownTexels() > texelsAllowed) {
        Page* idle = idlePage(own_, frame_);
        if (!idle) return;
        drop(*idle, own_);
    }
}

int64_t Pages::ownTexels() const {
    int64_t texels = 0;
    for (const Page& page : own_) texels += areaOf(page.texture.size());
    return texels;
}

}  // namespace engine
