#pragma once

#include "kit/Iso.h"
#include "kit/Random.h"

namespace art {

inline constexpr int backgroundWidth = 2304, backgroundHeight = 1536;

// A rectangle of the tile grid, which goes on beyond the town: u counts columns to the upper right, v rows to the
// upper left, both from the town's lowest corner.
struct Region {
    double u0, v0, u1, v1;

    double distanceTo(Point cell) const;
};

struct Islet {
    Point centre;
    double radius;
};

enum class Terrain { Land, Water, Taken };

// Something that stands in the landscape, drawn round the pen's origin at the size it would have in the town.
struct Prop {
    double radius, height;
    std::function<void(const Iso&, Random&)> draw;
};

// The land round an area's tiles, in the pixels of its whole background. Ground is painted as it is laid, each
// over the last; what stands on it waits for finish(). The canvas shows only the part `view` begins at.
class Landscape {
public:
    Landscape(Canvas& canvas, int area, Point view);

    double columns() const { return columns_; }
    double rows() const { return rows_; }
    Point at(double u, double v) const;

    void ground(Color color, Terrain terrain = Terrain::Land);
    // The town's outline, grown by a margin in tiles.
    void rim(double margin, Color color, Terrain terrain);
    // The ground under the tiles, with a line round them. Where a tablet enlarges the picture more, some of it shows.
    void kerb(Color ground, Color line);
    // Shallows, surf and sand round the town, `margin` tiles of it dry.
    void island(double margin, Color sand, const std::vector<Islet>& islets);
    void oval(Point centre, double radius, Color color, Terrain terrain);
    void patch(Region region, Color color, Terrain terrain = Terrain::Taken);
    void water(Region region, Color bank = color::sand, Color color = color::water);
    void road(Region region, Color color);
    // Rows of plants along u, taking the colours in turn.
    void field(Region region, Color soil, const std::vector<Color>& crops);
    // Cuts the region into fields, each with its own choice of the colours.
    void fields(Region region, Color soil, const std::vector<Color>& crops);
    // Hides all above the horizon; `distance` draws what stands behind it. By night the moon shows at least `moonRise`
    // above it.
    void sky(Color high, Color hills, const Drawing& distance = {}, double moonRise = 26);
    double horizonAt(double x) const;

    void put(Point foot, const Prop& prop, double scale = 1);
    // As many as find room, at most `count`, in the part of the picture between the two corners.
    void scatter(int count, const Prop& prop, Terrain on = Terrain::Land, Point low = {},
                 Point high = {backgroundWidth, backgroundHeight});
    void line(Point fromCell, Point toCell, double spacing, const Prop& prop);
    void finish();

    Canvas& c;

private:
    struct Zone {
        Terrain terrain;
        std::function<bool(Point)> covers;
    };
    struct Standing {
        Point foot;
        Prop prop;
        double scale;
    };

    Point cellAt(Point pixel) const;
    double distanceToTown(Point pixel) const;
    Terrain terrainAt(Point pixel) const;
    bool hasRoom(Point foot, const Prop& prop, Terrain on) const;
    bool inView(Point pixel, double reach) const;
    void fillRegion(Region region, double grow, double rounding, Color color);
    void paintDetails();

    Point view_, corner_, tabletCorner_;
    double columns_, rows_, scale_;  // scale_: pixels for a point of the map
    double tabletShrink_;            // of the town within the picture
    bool hasSky_ = false;
    Random random_;
    std::vector<Region> town_;
    std::vector<Zone> zones_;
    std::vector<Standing> standing_;
};

}  // namespace art
