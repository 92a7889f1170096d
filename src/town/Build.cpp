#include "town/Build.h"

#include <cstdlib>
#include <utility>

#include "engine/core/Random.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/tables/AreaTables.h"
#include "town/tables/PlacementTables.h"

using namespace items;

namespace {

constexpr Item withFourAnimations = obstacleCourse;
constexpr Item withAnimationBehind = templeBellTower;
constexpr int stillPercent = 71;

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
    turn_ = false;
    isLightOn_ = true;
    runAni_ = -1;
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
    const int own = force ? 0 : fixedSize(getItem(), grid_.area);
    size_ = own > 0 ? own : size;
    const Footprint footprint = footprintOf(getItem(), size_);
    height_ = turn_ ? footprint.width : footprint.height;
    width_ = turn_ ? footprint.height : footprint.width;
}

void Build::setTurn() {
    turn_ = !turn_;
    setSize(size_, false);
    setStartLocation(location_);
    std::swap(blocked_[0], blocked_[2]);
    std::swap(blocked_[1], blocked_[3]);
}

void Build::face(bool turned) {
    if (turn_ != turned) setTurn();
}

int Build::getLargeNum() const { return size_ > 0 ? getTileNum(size_ - 1) : 0; }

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
    if (tile >= 0) location_ = anchorFor(tile, touchCell);
    return false;
}

void Build::setStartLocation(int tile) { location_ = fitsAt(tile) ? tile : getInsideTile(tile); }

int Build::getInsideTile(int tile) const {
    int anchor = tile;
    for (int cell = 0; cell < size_; ++cell) {
        anchor = stepOffDisabledRuns(anchor, cell);
        if (size_ > 1) anchor = stepInFromEdges(anchor, cell);
    }
    return grid_.contains(anchor) ? anchor : location_;
}

int Build::stepOffDisabledRuns(int anchor, int cell) const {
    const int tile = tileOf(cell, anchor);
    for (const DisabledRun& run : DISABLE_TILE) {
        const int rowStart = run.row * grid_.width;
        if (run.area != grid_.area || tile < rowStart + run.firstColumn || tile > rowStart + run.lastColumn) continue;
        anchor = rowStart + run.lastColumn - run.firstColumn + (run.firstColumn == 0 ? 1 : -1);
    }
    return anchor;
}

int Build::stepInFromEdges(int anchor, int cell) const {
    int tile = 0;
    do {
        tile = tileOf(cell, anchor);
        const int rowsAhead = tile / grid_.width - (tile - cell % width_) / grid_.width;
        if (rowsAhead > 0) {
            --anchor;
        } else if (rowsAhead < 0 || tile < 0) {
            ++anchor;
        }
        if (tile >= grid_.tileCount()) anchor -= grid_.width;
        if (tile < -1) anchor += grid_.width;
    } while (tile < 0);
    return anchor;
}

bool Build::overlaps(const Build& other) const {
    for (int cell = 0; cell < size_; ++cell) {
        if (other.covers(getTileNum(cell), true)) return true;
    }
    return false;
}

bool Build::isCovered(const Build& upper, bool riverOk, bool seaOk) const {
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
            runAni_ = -1;  // from the next call on
        } else {
            answer = runAni_ = item == withFourAnimations ? random.below(4) : 0;
        }
    }
    const bool hasTileBehind = turn_ ? location_ % grid_.width > 0 : location_ >= grid_.width;
    return item == withAnimationBehind && !hasTileBehind ? -1 : answer;
}

void Build::process(float dt) {
    if (timer_ < 0 || isGainReady_) return;
    elapsed_ += dt;
    if (elapsed_ <= timer_) return;
    isGainReady_ = true;
    elapsed_ = 0;
}

bool Build::takeGain() { return std::exchange(isGainReady_, false); }
