#pragma once

#include <array>

#include "town/Area.h"
#include "town/Item.h"

// One item on the grid of an area, or in the player's hand. It draws nothing.
class Build {
public:
    Build(int area, int type, int num, int location);

    Item getItem() const { return {type_, num_}; }
    int getType() const { return type_; }
    int getNum() const { return num_; }
    // Makes it another item, unturned. (-1, -1) empties it: test the number for that.
    void setType(int type, int num);

    bool isRiver() const { return isRiver_; }
    bool isSea() const { return isSea_; }
    bool isFlat() const { return isFlat_; }
    bool isBridge() const { return isBridge_; }
    bool isDoor() const { return isDoor_; }
    bool isBlocked(int side) const { return blocked_[side]; }  // to people; sides 0 to 3

    // The footprint: `size` cells, laid out row by row from the anchor tile.
    int getLocation() const { return location_; }
    int getSize() const { return size_; }
    int getWidth() const { return width_; }
    int getHeight() const { return height_; }
    bool getTurn() const { return turn_; }
    int getTileNum(int cell) const { return tileOf(cell, location_); }
    int getLargeNum() const;                               // the largest tile that it covers
    int getTouchingPos(int tile, bool includeFlat) const;  // the cell on that tile, or -1
    bool covers(int tile, bool includeFlat) const { return getTouchingPos(tile, includeFlat) >= 0; }
    void setSize(int size, bool force);  // unless forced, a large item keeps its own
    void setTurn();                      // turns it over, where the player put it or next to that at the edge
    void face(bool turned);
    void lieOn(const Build& host);  // takes its place, footprint and facing
    bool standsAs(const Build& other) const;

    // With that cell on that tile; a negative tile asks about where it stands.
    bool isOverBoard(int tile, int touchCell) const;
    bool setLocation(int tile, int touchCell);  // true when that is over the board, and it stayed
    void setStartLocation(int tile);            // or next to that at the edge
    int getInsideTile(int tile) const;          // the nearest anchor at which it is on the board
    void checkTile() const {}  // nothing to check: the footprint is worked out whenever it is asked for

    bool overlaps(const Build& other) const;
    // Whether it stands in the way of `upper`, which may or may not be fit for rivers and the sea.
    bool isCovered(const Build& upper, bool riverOk, bool seaOk) const;

    bool isLightOn() const { return isLightOn_; }
    void setLight() { isLightOn_ = !isLightOn_; }
    int getRunAni(bool reroll);  // the idle animation, -1 for none
    void setRunAni(int index) { runAni_ = index; }

    // A shop's round of income; the next one starts when the gain has been taken.
    void setTimer(float seconds) { timer_ = seconds; }
    void process(float dt);
    bool takeGain();

private:
    int tileOf(int cell, int anchor) const { return anchor + cell / width_ * grid_.width + cell % width_; }
    int anchorFor(int tile, int touchCell) const { return tile - tileOf(touchCell, 0); }
    bool fitsAt(int anchor) const;

    Grid grid_;
    int type_ = 0, num_ = 0;
    int location_, wanted_;  // its anchor; the one that the player chose, which the edge may refuse
    int size_ = 1, width_ = 1, height_ = 1;
    bool turn_ = false;
    bool isRiver_ = false, isSea_ = false, isFlat_ = false, isBridge_ = false, isDoor_ = false;
    std::array<bool, 4> blocked_{};
    bool isLightOn_ = true;
    int runAni_ = -1;
    bool isGainReady_ = false;
    float elapsed_ = 0, timer_ = -1;
};
