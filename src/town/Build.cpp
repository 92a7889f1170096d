/*
 * Keeps one item's place, footprint and traits on an area's grid, and answers whether it fits,
 * what it covers and what may stand on it. setType derives the traits and the size from the item;
 * turning and resizing then change width and height, on which all tile arithmetic rests. The place
 * is held twice, as the anchor in use and the one wanted, so that a push from the edge can be
 * undone. Apart from that, it runs the idle animation and a shop's income timer.
 */
#include "town/Build.h"

#include <cstdlib>
#include <utility>

#include "engine/core/Random.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/Stack.h"
#include "town/tables/PlacementTables.h"

using namespace items;

namespace {

constexpr Item withFourAnimations = obstacleCourse;
constexpr Item withAnimationBehind = templeBellTower;
constexpr int stillPercent = 71;

constexpr Footprint plainFootprints[] = {{1, 2}, {1, 3}, {2, 2}, {2, 3}, {3, 3}, {2, 6}, {4, 5}, {5, 5}};

// The sizes in the table are all different, so a size names one shape: 6 gives 2 by 3.
Footprint footprintOfSize(int size) {
    const Footprint* footprint = std::ranges::find(plainFootprints, size, &Footprint::size);
    return footprint == std::end(plainFootprints) ? Footprint{1, 1} : *footprint;
}

// A row in the table decides side by side; without one, flat items are open all round and others
// closed.
std::array<bool, 4> closedSides(Item item, bool flat) {
    const BlockedSides* row = rowOf(item, MATETIAL_BLOCK_DIRECTION);
    std::array<bool, 4> closed;
    for (int side = 0; side < std::ssize(closed); ++side) closed[side] = row ? row->sides.contains(side) : !flat;
    return closed;
}

}  // namespace

Build::Build(int area, int type, int num, int location) : grid_(area), location_(location) { setType(type, num); }

void Build::setType(int type, int num) {
    type_ = std::abs(type);
    num_ = num;
    wanted_ = location_;
    turn_ = false;
    isLightOn_ = true;
    runAni_ = -1;
    // Needs the new type, number and unturned state set above, since it looks up the item's own
    // footprint.
    setSize(1, false);

    const Item item = getItem();
    isRiver_ = isRiverPiece(item);
    isSea_ = isSeaPiece(item);
    isFlat_ = isGroundBuild(type_, num_);
    isBridge_ = isBridgeItem(item);
    isDoor_ = isDoorItem(item);
    blocked_ = closedSides(item, isFlat_);
}

void Build::setSize(int size, bool force) {
    const Footprint own = footprintOf(getItem(), grid_.area);
    // An item of one cell takes any size given, while a larger one gives way only to force.
    size_ = force || own.size() == 1 ? size : own.size();
    const Footprint footprint = own.size() == size_ ? own : footprintOfSize(size_);
    height_ = turn_ ? footprint.width : footprint.height;
    width_ = turn_ ? footprint.height : footprint.width;
}

void Build::setTurn() {
    turn_ = !turn_;
    // The new width and height must be set before the search for a place. That search starts from
    // the wanted anchor, so turning back at the edge returns the item to where the player put it.
    setSize(size_, false);
    location_ = getInsideTile(wanted_);
    std::swap(blocked_[0], blocked_[2]);
    std::swap(blocked_[1], blocked_[3]);
}

void Build::face(bool turned) {
    if (turn_ != turned) setTurn();
}

void Build::lieOn(const Build& host) {
    // Turning comes first because it also changes size and place, which the lines below then
    // overwrite with the host's.
    face(host.turn_);
    size_ = host.size_;
    width_ = host.width_;
    height_ = host.height_;
    location_ = wanted_ = host.location_;
}

bool Build::standsAs(const Build& other) const {
    return location_ == other.location_ && size_ == other.size_ && turn_ == other.turn_;
}

int Build::getLargeNum() const { return size_ > 0 ? getTileNum(size_ - 1) : 0; }

// On a grid 10 wide, with the anchor at 23 and a 2 by 2 footprint, tile 34 has offset 11: row 1,
// column 1, so cell 3. Tile 30 has column 7, beyond the width, and gives -1.
int Build::getTouchingPos(int tile, bool includeFlat) const {
    const int offset = tile - location_;
    if (offset < 0 || offset >= size_ * grid_.width || (isFlat_ && !includeFlat)) return -1;
    const int column = offset % grid_.width;
    const int cell = offset / grid_.width * width_ + column;
    return column < width_ && cell < size_ ? cell : -1;
}

bool Build::fitsAt(int anchor) const {
    if (anchor < 0) return false;
    for (int cell = 0; cell < size_; ++cell) {
        const int tile = tileOf(cell, anchor);
        // Without this, a footprint would wrap into the next row: at anchor 19 on a grid 10 wide,
        // a second column would land on tile 20, which is on the board.
        const bool pastRightEdge = anchor % grid_.width + cell % width_ >= grid_.width;
        if (pastRightEdge || !grid_.contains(tile) || grid_.isDisabled(tile)) return false;
    }
    return true;
}

bool Build::isOverBoard(int tile, int touchCell) const {
    return !fitsAt(tile < 0 ? location_ : anchorFor(tile, touchCell));
}

bool Build::setLocation(int tile, int touchCell) {
    if (isOverBoard(tile, touchCell)) return true;
    const int anchor = tile < 0 ? location_ : anchorFor(tile, touchCell);
    if (anchor != location_) location_ = wanted_ = anchor;  // else it may be off its wanted place, and go back there
    return false;
}

void Build::setStartLocation(int tile) {
    wanted_ = tile;
    location_ = getInsideTile(tile);
}

// Tries anchors in growing rings, counting rows plus columns. From tile 12 on a grid 10 wide, 2
// comes first after 12 itself, then 11, 13 and 22. If nothing fits, the present anchor is
// returned.
int Build::getInsideTile(int tile) const {
    const int row = tile / grid_.width, column = tile % grid_.width;
    for (int steps = 0; steps < grid_.width + grid_.height; ++steps) {
        for (int rows = -steps; rows <= steps; ++rows) {
            const int columns = steps - std::abs(rows);
            for (int x : {column - columns, column + columns}) {
                const int anchor = (row + rows) * grid_.width + x;
                if (x >= 0 && x < grid_.width && fitsAt(anchor)) return anchor;
            }
        }
    }
    return location_;
}

bool Build::overlaps(const Build& other) const {
    for (int cell = 0; cell < size_; ++cell) {
        if (other.covers(getTileNum(cell), true)) return true;
    }
    return false;
}

bool Build::isCovered(const Build& upper, bool riverOk, bool seaOk) const {
    // A flat item is in the way only of its own double, with the same turn and anchor.
    if (isFlat_) return getItem() == upper.getItem() && turn_ == upper.turn_ && location_ == upper.location_;
    if (upper.isFlat_ || (isRiver_ && riverOk) || (isSea_ && seaOk)) return false;
    return overlaps(upper) && !mayStandOn(upper.getItem(), getItem());
}

int Build::getRunAni(bool reroll) {
    const Item item = getItem();
    int answer = runAni_;
    if (reroll && (item == withFourAnimations || item == withAnimationBehind)) {
        engine::Random& random = engine::Random::get();
        if (random.below(100) < stillPercent) {
            // The answer was taken before the draw, so an animation under way is returned once
            // more; a newly drawn one is returned at once.
            runAni_ = -1;  // from the next call on
        } else {
            answer = runAni_ = item == withFourAnimations ? random.below(4) : 0;
        }
    }
    // The animation behind needs a free column to the left when turned, or a row above when not;
    // at that edge it is withheld but stays stored.
    const bool hasTileBehind = turn_ ? location_ % grid_.width > 0 : location_ >= grid_.width;
    return item == withAnimationBehind && !hasTileBehind ? -1 : answer;
}

// A negative timer means no income. Time stands still while a gain waits, and any excess over the
// timer is dropped, so rounds don't pile up.
void Build::process(float dt) {
    if (timer_ < 0 || isGainReady_) return;
    elapsed_ += dt;
    if (elapsed_ <= timer_) return;
    isGainReady_ = true;
    elapsed_ = 0;
}

// Reading the gain also clears it, which lets process count again.
bool Build::takeGain() { return std::exchange(isGainReady_, false); }
