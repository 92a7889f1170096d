/*
 * Paints the land round a town and keeps track of what each spot is made of. Each ground method
 * paints at once and most also push a zone; terrainAt() reads the zones from the last to the
 * first, so the order of calls decides both what is seen and where things may stand. put(),
 * scatter() and line() only collect props, which finish() sorts and draws, so it has to be called
 * last. Tile coordinates and background pixels are converted by at() and cellAt(). Random numbers
 * are drawn without regard to the view, so that separate views of one area fit together.
 */
#include "land/Landscape.h"

#include <algorithm>

#include "map/TileLayout.h"
#include "map/tables/AreaLooks.h"

namespace art {
namespace {

// smallestProp is the lower limit for the scale of props: where the map is drawn smaller than .3,
// they stop shrinking with it.
constexpr double tileRise = tileSide * isoSlope, smallestProp = .3;
constexpr Color haze = Color(0xF2F7E6).faded(.12), nightHaze = Color(0x6F96FF).faded(.16);

// By chance of its own, so that the land lies the same by day and by night.
void paintNightSky(Canvas& c, Point moon) {
    Random random("stars");
    c.rect(0, 0, backgroundWidth, backgroundHeight).gradient({0, 0}, {0, 420}, {{0, 0x101C48}, {1, 0x3A5088}});
    for (int i = 0; i < 190; ++i) {
        const Point star{random.between(0, backgroundWidth), random.between(0, 420)};
        // Every ninth star is a sparkle, which makes 22 of the 190.
        const Color light = color::cream.faded(random.between(.45, 1));
        (i % 9 ? c.circle(star, random.between(1.2, 2.4)) : c.sparkle(star, 8)).fill(light);
    }
    c.circle(moon, 110).radial(moon, 110, {{.2, color::cream.faded(.3)}, {1, color::cream.faded(0)}});
    c.circle(moon, 34).fill(0xFFF3C4);
}

// One region for each row: its usable tiles are always in one piece.
std::vector<Region> usableTiles(const Grid& grid) {
    std::vector<Region> rows;
    for (int row = 0; row < grid.height; ++row) {
        // Closes in on the usable tiles from both ends. In a row of 10 with columns 0, 1 and 9
        // disabled, u0 becomes 2 and u1 becomes 9. The loops rely on the row having a usable tile,
        // as that is what stops them.
        Region region{0, double(row), double(grid.width), row + 1.};
        while (grid.isDisabled(row * grid.width + int(region.u0))) ++region.u0;
        while (grid.isDisabled(row * grid.width + int(region.u1) - 1)) --region.u1;
        rows.push_back(region);
    }
    return rows;
}

// Lays the tiles out on a screen `enlargement` times the size of the background, then divides to
// get back to background pixels. Subtracting from the height turns a y that grows upwards into one
// that grows downwards.
Point lowestCorner(int area, float enlargement) {
    const TileLayout layout(area, engine::Size{backgroundWidth, backgroundHeight} * enlargement);
    return {layout.origin.x / enlargement, backgroundHeight - (layout.origin.y - tileRise) / enlargement};
}

}  // namespace

// Zero inside and on the edge, otherwise the straight way to the nearest edge or corner, in tiles.
// From a region of 4 by 2 at the origin, the cell (7, 6) is 3 and 4 away along the axes, so 5.
double Region::distanceTo(Point cell) const {
    return std::hypot(std::max({u0 - cell.x, 0., cell.x - u1}), std::max({v0 - cell.y, 0., cell.y - v1}));
}

// Areas count from 1. Seeding random_ with the area gives the same land each time, whatever the
// view. Pixels are those of the phone's picture; the tablet's corner and shrink serve kerb()
// alone.
Landscape::Landscape(Canvas& canvas, int area, Point view) : c(canvas), view_(view), random_(area) {
    const auto [phone, tablet] = AREA_BG_SCALE[area - 1];
    const Grid grid(area);
    columns_ = grid.width;
    rows_ = grid.height;
    scale_ = 1. / phone;
    corner_ = lowestCorner(area, phone);
    tabletCorner_ = lowestCorner(area, tablet);
    tabletShrink_ = phone / tablet;
    town_ = usableTiles(grid);
}

// One step in u goes right and up, one in v left and up, so equal steps in both go straight up the
// picture.
Point Landscape::at(double u, double v) const {
    return corner_ + Point{(u - v) * tileSide, -(u + v) * tileRise} * scale_;
}

// The inverse of at(), and to be changed along with it: across is u - v and up is u + v. With up 5
// and across 1 the cell is (3, 2).
Point Landscape::cellAt(Point pixel) const {
    const double across = (pixel.x - corner_.x) / scale_ / tileSide, up = (corner_.y - pixel.y) / scale_ / tileRise;
    return {(up + across) / 2, (up - across) / 2};
}

double Landscape::distanceToTown(Point pixel) const {
    const Point cell = cellAt(pixel);
    double nearest = 1e9;
    for (const Region& row : town_) nearest = std::min(nearest, row.distanceTo(cell));
    return nearest;
}

// The zone laid last wins, as its paint lies on top. Sky, a strip of 8 pixels below the horizon,
// and pixels without a zone count as Taken, so nothing is placed there.
Terrain Landscape::terrainAt(Point pixel) const {
    if (hasSky_ && pixel.y < horizonAt(pixel.x) + 8) return Terrain::Taken;
    for (auto zone = zones_.rbegin(); zone != zones_.rend(); ++zone)
        if (zone->covers(pixel)) return zone->terrain;
    return Terrain::Taken;
}

// Only saves drawing. It must not decide whether a random number is drawn, or views of one area
// would differ.
bool Landscape::inView(Point pixel, double reach) const {
    const Point from = pixel - view_;
    return from.x > -reach && from.y > -reach && from.x < c.width() + reach && from.y < c.height() + reach;
}

// Draws in tile units, as the mapping takes one column and one row for its axes; grow and rounding
// are in tiles too. A negative grow shrinks the region, which water() uses.
void Landscape::fillRegion(Region region, double grow, double rounding, Color color) {
    c.mapped(corner_, at(1, 0) - corner_, at(0, 1) - corner_, [&] {
        c.rect(region.u0 - grow, region.v0 - grow, region.u1 - region.u0 + 2 * grow, region.v1 - region.v0 + 2 * grow,
               rounding)
            .fill(color);
    });
}

void Landscape::ground(Color color, Terrain terrain) {
    c.rect(0, 0, backgroundWidth, backgroundHeight).vertical(color.lighter(.2), color.darker(.06));
    for (int i = 0; i < 110; ++i) {
        const Point centre{random_.between(0, backgroundWidth), random_.between(0, backgroundHeight)};
        const double size = random_.between(40, 150);
        // Centre and size are drawn before this test, so a skipped puff uses up its random numbers
        // as well.
        if (inView(centre, size * 1.2))
            c.puff(centre, size, size * .4, 7, i).fill(color.toned(i % 2 ? .3 : -.2).faded(.25));
    }
    // This zone covers every pixel and would outrank those before it, so ground() belongs ahead of
    // the other layers.
    zones_.push_back({terrain, [](Point) { return true; }});
}

void Landscape::rim(double margin, Color color, Terrain terrain) {
    for (const Region& row : town_) fillRegion(row, margin, margin, color);
    // The zone looks at town_ through `this`, so it stays tied to this very object and must not
    // outlive it.
    zones_.push_back({terrain, [=, this](Point pixel) { return distanceToTown(pixel) < margin; }});
}

void Landscape::kerb(Color ground, Color line) {
    const auto outline = [&] {
        // All lines come before all grounds. Row by row, the line of one row would cut across the
        // ground of its neighbour.
        for (const Region& row : town_) fillRegion(row, .07, .07, line);
        for (const Region& row : town_) fillRegion(row, .01, 0, ground);
    };
    outline();
    // Scales the outline so that corner_ lands on tabletCorner_: the offset takes away just what
    // the scaling adds to it.
    c.at(tabletCorner_ - corner_ * tabletShrink_, tabletShrink_, outline);
}

void Landscape::island(double margin, Color sand, const std::vector<Islet>& islets) {
    struct Band {
        double tiles, isletScale;
        Color color;
        Terrain terrain;
    };
    const Band bands[] = {{1.7, 1.7, 0x72D3E6, Terrain::Water},
                          {.9, 1.35, 0x97E6E2, Terrain::Water},
                          {.3, 1.13, color::white, Terrain::Taken},
                          {.16, 1.06, sand.darker(.12), Terrain::Taken},
                          {0, 1, sand, Terrain::Land}};
    // From the outermost band to the sand, each painted over the last, and their zones likewise.
    // Town and islets share a band before the next begins, so close shores merge. A margin below 1
    // narrows the bands: with .5 the outermost reaches .5 + 1.7 * .5 = 1.35 tiles, with 2 it
    // reaches 3.7.
    for (const Band& band : bands) {
        rim(margin + band.tiles * std::min(margin, 1.), band.color, band.terrain);
        for (const Islet& islet : islets) oval(islet.centre, islet.radius * band.isletScale, band.color, band.terrain);
    }
}

void Landscape::oval(Point centre, double radius, Color color, Terrain terrain) {
    // Seeded by the centre, so the bands of one islet waver alike and lie evenly within each
    // other.
    Random random(int(centre.x));
    Points outline;
    for (int i = 0; i < 9; ++i) {
        const Point out = polar(radius * random.between(.92, 1.12), i * 2 * pi / 9);
        outline.push_back(centre + Point{out.x, out.y * isoSlope});
    }
    c.blob(outline).fill(color);
    // The outline wavers: what stands within keeps clear of it, and so does what swims outside.
    const double reach = radius * (terrain == Terrain::Taken ? 1.1 : .95);
    const auto covers = [=](Point pixel) {
        // Dividing by isoSlope undoes the flattening of the outline, which leaves a plain test
        // against a circle.
        return std::hypot(pixel.x - centre.x, (pixel.y - centre.y) / isoSlope) < reach;
    };
    zones_.push_back({terrain, covers});
}

void Landscape::patch(Region region, Color color, Terrain terrain) {
    fillRegion(region, 0, .2, color);
    // Exactly zero is a sound test, because distanceTo() yields it for the whole inside. The
    // rounded corners are ignored.
    zones_.push_back({terrain, [=, this](Point pixel) { return region.distanceTo(cellAt(pixel)) == 0; }});
}

void Landscape::water(Region region, Color bank, Color color) {
    // At most half the shorter side: a channel 1.6 tiles wide gets .8 instead of 1.2.
    const double rounding = std::min(1.2, std::min(region.u1 - region.u0, region.v1 - region.v0) / 2);
    fillRegion(region, .18, rounding + .18, bank);
    fillRegion(region, 0, rounding, bank.darker(.45));
    // The water is moved down a little, so that the dark bank shows along its upper edge and the
    // surface seems to lie lower.
    c.at({0, 14 * scale_}, 1, [&] {
        fillRegion(region, -.04, rounding, color.lighter(.35));
        fillRegion(region, -.2, rounding - .16, color);
    });
    // The wider Taken zone goes in first and the water second, which leaves a strip of .2 tiles
    // round it where nothing may stand.
    zones_.push_back({Terrain::Taken, [=, this](Point pixel) { return region.distanceTo(cellAt(pixel)) < .2; }});
    zones_.push_back({Terrain::Water, [=, this](Point pixel) { return region.distanceTo(cellAt(pixel)) == 0; }});
}

void Landscape::road(Region region, Color color) {
    fillRegion(region, .05, .2, color.darker(.14));
    patch(region, color);
}

void Landscape::field(Region region, Color soil, const std::vector<Color>& crops) {
    patch(region, soil);
    // Rows about .4 tiles apart, stretched to fill the depth: 2.1 tiles give 5 rows of .42.
    const int count = std::max(1, int((region.v1 - region.v0) / .4));
    const double step = (region.v1 - region.v0) / count, radius = 23 * scale_;
    // From the far row to the near one, and below from the far plant to the near one, so that
    // nearer plants overlap those behind.
    for (int row = count - 1; row >= 0; --row) {
        // Two rows share a colour before the next takes over, so `crops` must not be empty.
        const Color crop = crops[row / 2 % crops.size()];
        const double v = region.v0 + (row + .5) * step;
        const Point from = at(region.u0 + .2, v), to = at(region.u1 - .2, v);
        c.line({from, to}).stroke(crop.darker(.32), radius * 2);
        // Plants stand about 1.3 radii apart but are 1.76 wide, so they close into a hedge.
        const int plants = int((to - from).length() / radius / 1.3);
        for (int i = plants; i >= 0; --i) {
            const Point plant = from.towards(to, double(i) / plants) - Point{0, radius * .45};
            if (!inView(plant, radius * 2)) continue;
            c.circle(plant, radius * .88).fill(crop);
            c.circle(plant - Point{radius * .2, radius * .35}, radius * .36).fill(crop.lighter(.3));
        }
    }
}

void Landscape::fields(Region region, Color soil, const std::vector<Color>& crops) {
    // A region of 8 by 5 tiles is cut into 2 by 2 fields of 4 by 2.5, of which .25 each way stays
    // free as a path.
    const int across = std::max(1, int((region.u1 - region.u0) / 3)),
              deep = std::max(1, int((region.v1 - region.v0) / 2.4));
    const Point size{(region.u1 - region.u0) / across, (region.v1 - region.v0) / deep};
    for (int i = across * deep - 1; i >= 0; --i) {
        const Point low{region.u0 + i % across * size.x, region.v0 + i / across * size.y};
        field({low.x, low.y, low.x + size.x - .25, low.y + size.y - .25}, soil,
              {random_.pick(crops), random_.pick(crops)});
    }
}

// The land falls away to both sides of the town's far corner, which leaves room for a view.
double Landscape::horizonAt(double x) const {
    // A parabola with its top at the far corner. With the summit at y = 200 the horizon lies at
    // 200 there and sinks by 190 to 390 half a background width to either side.
    const Point summit = at(columns_ + .9, rows_ + .9);
    const double aside = (x - summit.x) / (backgroundWidth / 2);
    return std::clamp(summit.y, 130., 290.) + aside * aside * std::clamp(440 - summit.y, 50., 190.);
}

void Landscape::sky(Color high, Color hills, const Drawing& distance, double moonRise) {
    hasSky_ = true;
    Points horizon{{backgroundWidth, 0}, {0, 0}};
    // The width is a multiple of 32, so the last point falls on the right edge and the outline
    // closes there.
    for (int x = 0; x <= backgroundWidth; x += 32) horizon.push_back({x, horizonAt(x)});
    c.polygon(horizon).gradient({0, 40}, {0, 400}, {{0, high}, {1, 0xF3F8EA}}).clip([&] {
        const Point moon{1290, std::clamp(horizonAt(1290) - moonRise, 45., 150.)};
        if (c.isNight()) c.lit([&] { paintNightSky(c, moon); });
        for (int i = 0; i < 8; ++i) {
            const double x = 130 + i * 300 + random_.around(70), height = random_.between(.3, .62);
            c.cloud({x, horizonAt(x) * height}, random_.between(90, 160)).fill(color::white);
        }
        if (distance) distance();
        // The farther row comes first: shifted by 110, higher by 26 and mixed more with the sky.
        // Hills without alpha are left out altogether.
        for (const double far : {1., 0.}) {
            for (double x = far * 110; hills.a > 0 && x < backgroundWidth + 200; x += 250)
                c.ellipse({x, horizonAt(x) + 50}, 210, 50 + random_.between(14, 40) + far * 26)
                    .fill(hills.mixed(high.lighter(.4), .1 + far * .35));
        }
    });
}

// Does not ask for room, but what is put here takes up room for whatever scatter() and line() try
// later.
void Landscape::put(Point foot, const Prop& prop, double scale) {
    standing_.push_back({foot, prop, std::max(scale_, smallestProp) * scale});
}

// Tiles are drawn over the background, so nothing may reach up behind them. Nor does a boat cover a shore.
bool Landscape::hasRoom(Point foot, const Prop& prop, Terrain on) const {
    const double scale = std::max(scale_, smallestProp), radius = prop.radius * scale;
    // The foot and four points round it must lie on the wanted terrain; the reach is halved in
    // depth, as the ground is seen at a slant.
    for (const Point reach :
         {Point{}, Point{radius, 0}, Point{-radius, 0}, Point{0, radius / 2}, Point{0, -radius / 2}})
        if (terrainAt(foot + reach) != on) return false;
    // Probes behind the prop at 45 and 90 percent of its height, on both sides and in the middle.
    for (const double up : {prop.height * scale * .45, prop.height * scale * .9})
        for (const double side : {-radius, 0., radius}) {
            const Point behind = foot + Point{side, -up};
            if (distanceToTown(behind) < .15 || (on == Terrain::Water && terrainAt(behind) != on)) return false;
        }
    return std::ranges::none_of(standing_, [&](const Standing& other) {
        // A thing in front of one more than twice as wide must keep farther off. If both radii add
        // up to 85, it needs 100 pixels straight below the other, where 53 do otherwise.
        const bool wouldHide = foot.y > other.foot.y && other.prop.radius > 2 * prop.radius;
        return std::hypot(other.foot.x - foot.x, (other.foot.y - foot.y) * (wouldHide ? .85 : 1.6)) <
               radius + other.prop.radius * other.scale;
    });
}

void Landscape::scatter(int count, const Prop& prop, Terrain on, Point low, Point high) {
    const int patience = on == Terrain::Water ? 72 : 24;  // most towns have little water
    // The tries are limited, so a crowded land ends up with fewer props instead of looping on: 10
    // props on land get 240 tries.
    for (int tries = count * patience; tries > 0 && count > 0; --tries) {
        const Point foot{random_.between(low.x, high.x), random_.between(low.y, high.y)};
        if (!hasRoom(foot, prop, on)) continue;
        put(foot, prop, random_.between(.88, 1.06));
        --count;
    }
}

void Landscape::line(Point fromCell, Point toCell, double spacing, const Prop& prop) {
    // The spacing is stretched to reach both ends: 10 tiles at a spacing of 3 give 4 places, 3.33
    // apart. Places without room stay empty.
    const int count = int((toCell - fromCell).length() / spacing);
    for (int i = 0; i <= count; ++i) {
        const Point cell = fromCell.towards(toCell, double(i) / count);
        if (hasRoom(at(cell.x, cell.y), prop, Terrain::Land)) put(at(cell.x, cell.y), prop);
    }
}

void Landscape::paintDetails() {
    const double size = 30 * std::max(scale_, smallestProp);
    for (int i = 0; i < 700; ++i) {
        const Point spot{random_.between(0, backgroundWidth), random_.between(0, backgroundHeight)};
        // The smaller the scale, the more details: a scale of 1 stops after 261 spots, one of .5
        // after 521.
        if (!inView(spot, size * 2) || i > 260 / scale_) continue;
        const Terrain terrain = terrainAt(spot - Point{size, 0});
        // Both ends must lie on the same terrain, or a wave would run over a shore.
        if (terrain != terrainAt(spot + Point{size, 0})) continue;
        const Points wave{spot - Point{size, 0}, spot + Point{-size / 2, size / 5}, spot,
                          spot + Point{size / 2, size / 5}, spot + Point{size, 0}};
        if (terrain == Terrain::Water) c.curve(wave).stroke(color::white.faded(.55), size / 5);
        if (terrain == Terrain::Land)
            c.ellipse(spot, size / 3, size / 6).fill((i % 2 ? color::white : color::pine).faded(.22));
    }
}

void Landscape::finish() {
    paintDetails();
    // Things with a lower foot are nearer and are drawn later, over those behind; equal feet keep
    // the order in which they were put.
    std::ranges::stable_sort(standing_, {}, [](const Standing& thing) { return thing.foot.y; });
    for (const Standing& thing : standing_) {
        if (!inView(thing.foot, 2 * (thing.prop.radius + thing.prop.height) * thing.scale)) continue;
        // Seeded by the foot and not taken from random_, so a thing looks the same in each view,
        // however many others are skipped.
        Random random(int(thing.foot.x * 7 + thing.foot.y * 131 + 1e6));
        c.at(thing.foot, thing.scale, [&] { thing.prop.draw(Iso(c, {}), random); });
    }
    // A little haze, so that what the player builds stands out.
    c.rect(0, 0, backgroundWidth, backgroundHeight).fill(c.isNight() ? nightHaze : haze);
}

}  // namespace art
