#pragma once

// Areas are numbered 1 to 13, and open in an order of their own.
inline constexpr int areaTotal = 13;
inline constexpr int firstArea = 4;
inline constexpr int pearlIsland = 10;

constexpr bool isArea(int area) { return area >= 1 && area <= areaTotal; }

// The town that opens as the n-th, 1 to 12; the pearl island is no town.
int areaOpenedAs(int n);
int openingRankOf(int area);  // the other way round

// The regular mission for reaching an area, of those below the island.
constexpr int missionOfArea(int area) { return area + (area < 5 ? 54 : 53); }

// The tiles of an area, numbered row by row.
struct Grid {
    int area, width, height;

    explicit Grid(int area);

    int tileCount() const { return width * height; }
    bool contains(int tile) const { return tile >= 0 && tile < tileCount(); }
    bool isDisabled(int tile) const;  // cut away by the area's outline
    int usableTileCount() const;
};
