/*
 * Signs each cell on the screen from the items that touch it, and repaints a slot of the canvas
 * only where the signature differs from the kept one. gather() fits canvas and coordinates to the
 * view, signs the items, turns changed cells into repairs and then lays the canvas on the screen,
 * in this order. The kept signatures are replaced while changes are collected, so the repairs must
 * be drawn before the screen's batches.
 */
#include "engine/draw/KeptGround.h"

#include <bit>
#include <utility>

#include "engine/draw/Signature.h"

namespace engine {
namespace {

// So the list holds all of a cell that shows in part, and sliding paints each cell once.
constexpr int cellSide = DrawList::groundMargin, cellsBeyondScreen = 2;

// Rounds down, not towards zero: pixel -1 lies in cell -1, not in cell 0.
int cellAt(float pixel) { return int(std::floor(pixel / cellSide)); }

// A remainder takes the sign of the value, hence the second step: -1 in a length of 5 gives -1,
// then 4.
int wrapped(int value, int length) { return (value % length + length) % length; }

// The place counts to a quarter of a pixel only: sliding blurs its last digits.
uint64_t signatureOf(const DrawList::Item& item, const Pages::Place& place, const Transform& world) {
    const Rect& rect = item.rect;
    const Vec2 image = item.frame ? item.frame->imageOrigin : Vec2();
    uint64_t signature = mixed(place.filling, std::bit_cast<uint32_t>(premultiplied(item.tint)));
    for (const float value : {rect.x, rect.y, rect.w, rect.h, image.x, image.y, world.a, world.b, world.c, world.d})
        signature = mixed(signature, std::bit_cast<uint32_t>(value));
    // The 0.3 keeps whole and quarter pixels away from where int() cuts: 10 gives 40.3 and 9.99
    // gives 40.26, both 40.
    return mixed(mixed(signature, int(world.tx * 4 + 0.3f)), int(world.ty * 4 + 0.3f));
}

}  // namespace

int KeptGround::longestScreenSide() { return Texture::largestSide() - cellsBeyondScreen * cellSide; }

KeptGround::KeptGround() { forget(); }

void KeptGround::forget() {
    black_.upload(0, 0, Pixels(1, 1, 0xff000000));
    kept_.assign(kept_.size(), 0);
}

void KeptGround::gather(const DrawList& list, std::span<const Pages::Request> requests, Batches& repairs,
                        Batches& screen) {
    fitTo(list);
    const std::span<const DrawList::Item> items = list.groundItems();
    beginSignatures();
    for (size_t i = 0; i < items.size(); ++i) sign(items[i], requests[i].place);

    const PixelSize size = canvas_->size();
    repairs.reset(size);
    repaired_.clear();
    for (const PixelRect& run : takeChangedRuns()) {
        // A run never crosses the canvas edge, so it stays in one piece. On a canvas 1200 wide, a
        // run at -100 goes to 1100, and toSlot moves its items by 1200.
        const PixelRect slot{wrapped(run.x, size.width), wrapped(run.y, size.height), run.width, run.height};
        const Transform toSlot{.tx = float(slot.x - run.x), .ty = float(slot.y - run.y)};
        const Rect area(run.x, run.y, run.width, run.height);
        repaired_.push_back({run.x - shown_.x, run.y - shown_.y, run.width, run.height});
        // Black goes first and hides what the slot showed before; otherwise translucent items
        // would blend with the old picture.
        repairs.add({.rect = area}, {.texture = &black_, .opaque = true}, toSlot, slot);
        for (size_t i = 0; i < items.size(); ++i)
            if (bounds_[i].touches(area)) repairs.add(items[i], requests[i].place, toSlot * toPixels_, slot);
    }
    repairs.finish();
    copyTo(screen);
}

void KeptGround::fitTo(const DrawList& list) {
    const View& view = list.view();
    // A screen can begin and end inside a cell. Were cells 100 wide, a screen of 250 starting at
    // 60 would reach pixel 309 and touch 4 cells, which is 250 / 100 + 2. So no two shown cells
    // share a slot.
    const PixelSize slots{view.pixelWidth / cellSide + cellsBeyondScreen,
                          view.pixelHeight / cellSide + cellsBeyondScreen};
    if (std::exchange(slots_, slots) != slots) {
        canvas_.emplace(PixelSize{slots.width * cellSide, slots.height * cellSide});
        kept_.assign(size_t(slots.width) * slots.height, 0);
    }
    const Vec2 origin = pointsToPixels(view).apply(list.groundOrigin());
    shown_ = {-int(std::lround(origin.x)), -int(std::lround(origin.y)), view.pixelWidth, view.pixelHeight};
    toPixels_ = Transform{.tx = float(shown_.x), .ty = float(shown_.y)} * pointsToPixels(view);
    shownCells_ = {cellAt(float(shown_.x)), cellAt(float(shown_.y)), cellAt(float(shown_.x + shown_.width - 1)),
                   cellAt(float(shown_.y + shown_.height - 1))};
}

void KeptGround::beginSignatures() {
    bounds_.clear();
    // Slots off the screen keep their signature. A shown cell starts from its column and row, so
    // that a slot passing to another cell is painted anew even if both hold the same items, or
    // none.
    wanted_ = kept_;
    for (int row = shownCells_.top; row <= shownCells_.bottom; ++row)
        for (int column = shownCells_.left; column <= shownCells_.right; ++column)
            wanted_[slotOf(column, row)] = mixed(mixed(1, column), row);
}

void KeptGround::sign(const DrawList::Item& item, const Pages::Place& place) {
    const Transform world = toPixels_ * item.world;
    // Stored even for an item off the screen, for gather() looks bounds up by the item's index.
    const Rect& bounds = bounds_.emplace_back(world.bounds(item.rect));
    const Cells cells{std::max(cellAt(bounds.x), shownCells_.left), std::max(cellAt(bounds.y), shownCells_.top),
                      std::min(cellAt(bounds.right()), shownCells_.right),
                      std::min(cellAt(bounds.top()), shownCells_.bottom)};
    const uint64_t signature = signatureOf(item, place, world);
    for (int row = cells.top; row <= cells.bottom; ++row)
        for (int column = cells.left; column <= cells.right; ++column) {
            uint64_t& wanted = wanted_[slotOf(column, row)];
            wanted = mixed(wanted, signature);
        }
}

// Neighbours in a row are joined, but not across the edge of the canvas.
std::vector<PixelRect> KeptGround::takeChangedRuns() {
    std::vector<PixelRect> runs;
    for (int row = shownCells_.top; row <= shownCells_.bottom; ++row) {
        bool inRun = false;
        for (int column = shownCells_.left; column <= shownCells_.right; ++column) {
            const size_t slot = slotOf(column, row);
            const bool changed = std::exchange(kept_[slot], wanted_[slot]) != wanted_[slot];
            // If columns 3, 4 and 5 changed on a canvas 5 slots wide, 3 begins a run, 4 joins it,
            // and 5 wraps to slot 0 and begins another.
            const bool joins = std::exchange(inRun, changed) && wrapped(column, slots_.width) != 0;
            if (changed && !joins) runs.push_back({column * cellSide, row * cellSide, 0, cellSide});
            if (changed) runs.back().width += cellSide;
        }
    }
    return runs;
}

// The canvas is laid four times; what lies off the screen is cut away.
void KeptGround::copyTo(Batches& screen) const {
    const PixelSize size = canvas_->size();
    // With a canvas 1200 wide and shown_.x at -100, copies start at -1100 and 100, so the ground's
    // pixel 0 appears at 100.
    const int left = -wrapped(shown_.x, size.width), top = -wrapped(shown_.y, size.height);
    for (const int y : {top, top + size.height})
        for (const int x : {left, left + size.width}) screen.addCopy(canvas_->texture(), x, y);
}

size_t KeptGround::slotOf(int column, int row) const {
    return size_t(wrapped(row, slots_.height)) * slots_.width + wrapped(column, slots_.width);
}

}  // namespace engine
