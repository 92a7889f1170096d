/*
 * Paints the landscape round the town for thirteen areas and cuts it into pieces. paintBackground
 * finds where a piece lies in the whole picture, shifts the canvas there and runs the area's
 * painter, so a painter works on the full picture whichever piece is wanted. The painters share
 * one order: ground, water and roads, then the town edge, then the sky, then props at chosen
 * places, and scattered props last. Regions and land.at count in tiles, with the town from 0 to
 * columns() and 0 to rows(); plain points are places in the picture.
 */
#include "land/Backgrounds.h"

#include "land/Props.h"

namespace art {
namespace {

using namespace color;
using namespace prop;

constexpr Color meadow = 0x93CC6B, ocean = 0x52BBE6, daySky = 0x8FD2F5, lane = 0xE9D7AE, pavement = 0xD9D2CA,
                farRock = 0x9DB4DC;
// noHills goes to sky() in place of a hill colour where the horizon is to show the sea, a skyline
// or nothing.
constexpr Color noHills = white.faded(0), tilled = 0xB8946A;
constexpr double far = 60;         // tiles: beyond the picture
constexpr double overRoofs = 235;  // where the moon stands in a city

Prop townhouse(Colors walls, Colors roofs) {
    return house(Front::Curtain, Walls::Timbered, Roof::Gable, Cover::Tiles, walls, roofs);
}
Prop farmhouse() { return house(Front::Curtain, Walls::Planks, Roof::Hip, Cover::Thatch, {cream, wood}, {straw}); }
Prop greenTree() { return tree({leaf, green, 0x86C55A}); }

// The way round the town.
void paintTownEdge(Landscape& land, Color way, double width = .6) {
    // The darker rim is laid first and .06 wider, so that the second one leaves a thin dark edge
    // showing: .66 under .6 by default. In the other order it would cover the way. Both are marked
    // Taken, while the scatters that name a terrain ask for Land or Water.
    land.rim(width + .06, way.darker(.16), Terrain::Taken);
    land.rim(width, way, Terrain::Taken);
    land.kerb(way, way.darker(.3));
}

// Hills hide their feet, but not out at sea: there they follow the horizon.
void paintRange(Landscape& land, std::initializer_list<Point> placesAndHeights, Color rock, Color cap,
                bool atSea = false) {
    // The points are not places: x is one across the picture and the second number is a height.
    // Mountains are painted in list order, so a later one overlaps an earlier one.
    for (const auto [x, height] : placesAndHeights) {
        // The fall of the horizon is measured across the whole foot and divided by its width to
        // give the slope at sea: a height of 60 has a half-width of 90, so a fall of 9 over 180
        // gives .05. The height must not be zero there, as it ends up in the divisor.
        const double halfWidth = height * 1.5, fall = land.horizonAt(x + halfWidth) - land.horizonAt(x - halfWidth);
        mountain(land.c, {x, land.horizonAt(x)}, halfWidth, height, rock, cap, atSea ? fall / (2 * halfWidth) : 0);
    }
}

void coralIsle(Landscape& land) {
    land.ground(ocean, Terrain::Water);
    // An islet is a centre and a radius in the picture. The one at {2110, 490} carries the
    // lighthouse put at {2110, 495} below, so the two have to move together.
    land.island(2.1, sand,
                {{{270, 1270}, 170}, {{2060, 1290}, 150}, {{2110, 490}, 120}, {{180, 480}, 130}, {{1720, 1400}, 70}});
    paintTownEdge(land, 0xB9DE84, .35);
    land.sky(daySky, noHills, [&] { paintRange(land, {{330, 70}, {480, 46}, {1900, 60}}, 0x86CDB4, 0x9AD8AE, true); });
    land.put({2110, 495}, lighthouse());
    land.scatter(9, house(Front::Curtain, Walls::Stone, Roof::Hip, Cover::Tiles, {cream}, {coral}));
    land.scatter(70, palm());
    land.scatter(14, parasol());
    land.scatter(30, bush({red, pink}));
    land.scatter(9, swimmer({"⛵", "🐬", "🐳", "⛵"}, 190), Terrain::Water);
    land.scatter(26, swimmer({"🪸", "🪸", "🐠", "🐢"}, 90), Terrain::Water);
}

void northFarms(Landscape& land) {
    const double w = land.columns(), h = land.rows();
    land.ground(0xA3D276);
    land.fields({-1, -8.4, 9, -1.1}, tilled, {lilac, purple, purple, yellow, white});
    land.water({-6.4, 6.2, -3.6, 8.6});
    land.field({w + 1.2, -1, w + 4.4, 2}, tilled, {straw});
    land.road({-far, 3, 0, 3.7}, lane);
    paintTownEdge(land, lane, .5);
    land.sky(daySky, 0x7DBE7A, [&] {
        paintRange(land, {{240, 200}, {620, 170}, {1640, 160}, {2040, 230}}, farRock, snow);
    });
    const Prop barn = house(Front::Arches, Walls::Planks, Roof::Vault, Cover::Boards, {red}, {slate, navy});
    // Points written in tiles, which land.at turns into places in the picture; w and h keep the
    // first two barns beyond the town if its size changes.
    for (const Point cell : {Point{4.5, h + 2}, {w + 2, 4}, {-3.4, 1.6}}) land.put(land.at(cell.x, cell.y), barn, 1.15);
    // The last points of a scatter bound it, low corner first. The animals keep to y of 850 and
    // more, the nearer part of the picture, and the firs below to 760 and less.
    land.scatter(16, emoji({"🐄", "🐑", "🐑", "🐎"}, 105), Terrain::Land, {0, 850});
    land.scatter(44, fir(), Terrain::Land, {}, {backgroundWidth, 760});
    land.scatter(8, greenTree());
    land.scatter(18, bush({white, lilac}));
    land.scatter(2, swimmer({"🦢"}, 90), Terrain::Water);
}

void hotSprings(Landscape& land) {
    land.ground(0xA3CF78);
    land.water({-far, -4.4, far, -2.9}, stone, 0x8ADCDD);
    land.road({-far, 7, 0, 8}, pavement);
    paintTownEdge(land, 0xEBDCC4);
    land.sky(0xA9CDF0, 0x86AE78, [&] {
        paintRange(land, {{330, 240}, {1960, 190}}, 0xB396A0, 0xD98E72);
        // The smoke belongs to the mountain at x 330, which is 240 high: the first puff sits 12
        // above its top, and the fourth has drifted 138 to the side and 60 higher while growing
        // from 30 by 20 to 63 by 38. Moving the mountain means moving these numbers.
        for (int i = 0; i < 4; ++i)
            land.c.puff({330 + i * 46, land.horizonAt(330) - 252 - i * 20}, 30 + i * 11, 20 + i * 6, 7, i).fill(white);
    });
    // The bridge stands at v -3.65, the middle of the water between -4.4 and -2.9.
    land.put(land.at(7, -3.65), bridge(380, red, true));
    land.scatter(13, hotPool());
    land.scatter(20, townhouse({cream, beige}, {slate, wine, teal.darker(.4)}));
    land.scatter(70, tree({leaf, orange, coral, green}));
    land.scatter(30, fir());
    land.scatter(30, rock(0x9C9094));
}

void riverTown(Landscape& land) {
    const double w = land.columns(), h = land.rows();
    land.ground(meadow);
    land.water({-far, -2.9, far, -1.2}, stone);
    land.road({-far, 3.6, 0, 4.4}, lane);
    // This road comes in two parts, to -3.1 and on from -1, which leaves the river between -2.9
    // and -1.2 open. The bridge closes the gap from the middle of both: u 4 between 3.6 and 4.4, v
    // -2.05 between the banks.
    land.road({3.6, -far, 4.4, -3.1}, lane);
    land.road({3.6, -1, 4.4, 0}, lane);
    land.road({3.6, h, 4.4, far}, lane);
    land.road({w, 3.6, far, 4.4}, lane);
    paintTownEdge(land, lane, .5);
    land.sky(daySky, 0x7FBF7C, [&] { paintRange(land, {{430, 215}, {1750, 120}, {2020, 150}}, farRock, snow); });
    land.put(land.at(4, -2.05), bridge(420, red, true));
    land.put(land.at(w + 2.2, 1.2), pagoda(4, red, slate), .85);
    land.put(land.at(4, h + 1.3), shrineGate());
    const Prop home = townhouse({cream, white, beige}, {slate, navy.lighter(.15), brick}),
               cherry = tree({pink, 0xFBC4D6});
    land.line({-1, h + 1.8}, {w + 3, h + 1.8}, 1.7, home);
    land.line({w + 1.8, 3}, {w + 1.8, h + 1}, 1.7, home);
    land.line({-6, -3.75}, {w + 6, -3.75}, 1.15, cherry);
    land.scatter(11, home);
    land.scatter(22, cherry);
    land.scatter(46, greenTree());
    land.scatter(30, bush({pink, white, yellow}));
    land.scatter(2, swimmer({"🛶"}, 150), Terrain::Water);
    land.scatter(4, swimmer({"🦆"}, 66), Terrain::Water);
}

void teaHills(Landscape& land) {
    const double w = land.columns(), h = land.rows();
    const Colors tea{0x5DB25A, 0x74C05C, 0x4FA560};
    land.ground(0xA5D572);
    land.fields({-9.5, 0, -1.1, 8}, 0xC4B27E, tea);
    land.fields({-2, -8.5, 7, -1.1}, 0xC4B27E, tea);
    land.fields({w + 1.1, 5, w + 7.5, h + 1}, 0xC4B27E, tea);
    land.road({-far, 8.2, 0, 8.9}, lane);
    paintTownEdge(land, lane, .5);
    // Called directly because this mountain is broader than paintRange would make it: a height of
    // 250 would get a half-width of 375 there, not 480.
    land.sky(daySky, 0x74BC6C, [&] { mountain(land.c, {1900, land.horizonAt(1900)}, 480, 250, 0x8FA9DE, snow); });
    land.scatter(9, farmhouse());
    land.scatter(3, parasol());
    land.scatter(36, tree({leaf, green}, orange));
    land.scatter(26, greenTree());
    land.scatter(20, bush({white}));
}

void templeCity(Landscape& land) {
    const double w = land.columns(), h = land.rows();
    land.ground(0xA9CE74);
    land.water({-9, 7, -3.4, 13}, stone);
    land.road({10, -far, 11.4, 0}, pavement);
    land.patch({14, -7.5, 19, -3}, 0xECE8DF, Terrain::Land);
    paintTownEdge(land, 0xE2A88A, .7);
    land.sky(0xF7CFA8, 0xD9925E, [&] {
        paintRange(land, {{260, 170}, {560, 130}, {1800, 140}, {2120, 190}}, 0xC99A9A, 0xDDA890);
    });
    // Seven gates, from v -3.4 to -11.2, along the middle of the road that runs from u 10 to 11.4.
    for (double v = -3.4; v > -12; v -= 1.3) land.put(land.at(10.7, v), shrineGate());
    land.put(land.at(w + 3.4, 8), pagoda(5, red, slate));
    land.put(land.at(9, h + 3.4), pagoda(3, white, teal.darker(.4)));
    // The middle of the pond laid above, which spans -9 to -3.4 and 7 to 13.
    land.put(land.at(-6.2, 10), pagoda(2, gold, timber));
    land.scatter(22, house(Front::Curtain, Walls::Timbered, Roof::Curved, Cover::Tiles, {white, cream},
                           {slate, teal.darker(.4)}));
    land.scatter(120, tree({red, coral, orange, yellow}));
    land.scatter(36, gardenPine());
    land.scatter(8, emoji({"🦌"}, 110));
    land.scatter(16, rock());
    land.scatter(5, swimmer({"🪷"}, 70), Terrain::Water);
}

void tulipCoast(Landscape& land) {
    const double w = land.columns(), h = land.rows();
    const Colors tulips{red, yellow, pink, white, orange, rose, purple};
    land.ground(meadow);
    land.water({w + 2.4, -far, far, far}, sand, ocean);
    land.fields({-2, -9, 9, -1.2}, tilled, tulips);
    // The canal comes after the first tulip field because it cuts through it: the field begins at
    // u -2 and the canal reaches to -1.3. The second field stops at -2.9, short of the water.
    land.water({-2.4, -far, -1.3, far}, brick.lighter(.2));
    land.fields({-9, 3, -2.9, 11}, tilled, tulips);
    paintTownEdge(land, 0xE2B499, .5);
    land.sky(daySky, noHills);
    land.put(land.at(-1.85, 2), bridge(300, white, false));
    for (const Point cell : {Point{1.6, h + 2}, {w + 1.3, 2.6}, {-4.6, 1}})
        land.put(land.at(cell.x, cell.y), windmill());
    const Prop gabled =
        house(Front::Arches, Walls::Bricks, Roof::Stepped, Cover::Shingles, {brick, cream, 0xE5A96A, sky}, {navy, red});
    land.line({3.6, h + 1.7}, {w + 1.6, h + 1.7}, 1.65, gabled);
    land.scatter(6, gabled);
    land.scatter(40, greenTree());
    land.scatter(24, bush(tulips));
    land.scatter(5, swimmer({"⛵"}, 170), Terrain::Water);
}

void harborCity(Landscape& land) {
    const double w = land.columns(), h = land.rows();
    land.ground(0x4FAEDF, Terrain::Water);
    // Paints a quay as two patches: a slate copy moved by the height of the wall, then the
    // pavement over it, so that only the moved strip shows as the wall. The terrain goes with the
    // upper patch.
    const auto quay = [&](Region region, Terrain terrain) {
        constexpr double wall = .23;  // tiles, down the picture
        land.patch({region.u0 - wall, region.v0 - wall, region.u1 - wall, region.v1 - wall}, slate);
        land.patch(region, pavement, terrain);
    };
    // The piers reach to v 0, under the town's own quay, which starts at -1.6. That one has to be
    // painted last, or the slate of the piers would show as stripes across its pavement.
    for (const double at : {3., 9., 15.}) quay({at, -5.5, at + 1.2, 0}, Terrain::Taken);
    quay({-6.5, 9, 0, 10}, Terrain::Taken);
    quay({-1.6, -1.6, far, far}, Terrain::Land);
    land.patch({w + 1.4, -1, far, far}, 0xA9D184, Terrain::Land);
    land.patch({-1, h + 1.4, far, far}, 0xA9D184, Terrain::Land);
    paintTownEdge(land, 0xD59C84, .7);
    land.sky(
        daySky, noHills, [&] { skyline(land.c, land, 0xA9BFE0); }, overRoofs);
    land.put(land.at(-6, 9.5), lighthouse());
    land.put(land.at(w + 3.2, 6), emoji({"🎡"}, 520));
    // The middle of each pier, as a pier is 1.2 wide and starts at 3, 9 or 15.
    for (const double at : {3.6, 9.6, 15.6}) land.put(land.at(at, -4.6), emoji({"📦", "⚓"}, 100));
    const Prop warehouse = house(Front::Arches, Walls::Bricks, Roof::Gable, Cover::Boards, {brick}, {slate, navy});
    land.line({0, h + 2.6}, {w, h + 2.6}, 1.9, warehouse);
    land.scatter(30, highRise({white, cream, sky, 0xF3C1AE, silver}));
    land.scatter(60, greenTree());
    land.scatter(6, swimmer({"🚢", "🛳", "⛴"}, 400), Terrain::Water);
    land.scatter(12, swimmer({"⛵", "🚤"}, 160), Terrain::Water);
}

void marketCity(Landscape& land) {
    const double w = land.columns();
    land.ground(0xBCD98E);
    land.water({-3.2, -far, -1.6, far}, stone, 0x5CBFD6);
    // The road stops at u -3.4 and goes on at -1.4, clear of the canal on both sides. The first of
    // the two bridges, at v -1.75, carries it across and is of stone; the red one at v 6 stands
    // apart from the road.
    land.road({-far, -2.3, -3.4, -1.2}, 0xA9A7B4);
    land.road({-1.4, -2.3, far, -1.2}, 0xA9A7B4);
    land.patch({w + 1.2, 1, w + 6, 6}, 0xEBDDC6, Terrain::Land);
    paintTownEdge(land, 0xE0A98C, .7);
    land.sky(
        0xFBD9A6, noHills, [&] { skyline(land.c, land, 0xD3B2C6); }, overRoofs);
    for (const double v : {-1.75, 6.}) land.put(land.at(-2.4, v), bridge(390, v < 0 ? stone : red, false));
    land.put(land.at(w + 3.2, 3.4), pagoda(3, white, 0x62B59C), 1.15);
    for (const double u : {2.5, 8., 13.}) land.put(land.at(u, -1.75), emoji({"🚕", "🚚", "🛵"}, 130));
    const Colors bright{red, orange, teal, blue, purple, gold};
    const Wares food{"🦀", "🐙", "🐡", "🍢", "🍜", "🍣", "🥟", "🍡"};
    land.scatter(9, highRise({0xF3C1AE, cream, lilac, mint}), Terrain::Land, {}, {backgroundWidth, 560});
    land.scatter(
        24, house(Front::Awning, Walls::Plaster, Roof::Flat, Cover::Plain, {cream, white, 0xFFE0C2}, bright, food));
    land.scatter(16, house(Front::Market, Walls::Planks, Roof::Gable, Cover::Tiles, {wood, cream}, bright));
    land.scatter(18, parasol());
    land.scatter(40, tree({leaf, yellow}));
    land.scatter(4, swimmer({"🚤"}, 150), Terrain::Water);
}

void pearlIsland(Landscape& land) {
    constexpr Color pinkSand = 0xFCEBDD;
    land.ground(0x5CC6E8, Terrain::Water);
    land.island(.6, pinkSand, {{{250, 800}, 160}, {{390, 690}, 80}});
    land.put({190, 790}, palm());
    land.put({310, 830}, parasol());
    land.put({2170, 490}, swimmer({"🐳"}, 165));
    paintTownEdge(land, 0xF9D9DC, .12);
    land.sky(0xC3CDF7, noHills);
    const Point shoreLow{620, 200}, shoreHigh{1740, 1180};
    for (const Point cell : {Point{3.35, 1.6}, {2, 3.35}}) land.put(land.at(cell.x, cell.y), palm());

    // The two corners keep these small things near the town's shore; without them the islets on
    // the left would be open to them as well.
    land.scatter(7, emoji({"🐚", "🦀", "🌺", "⭐"}, 52), Terrain::Land, shoreLow, shoreHigh);
    // The shells take the rest of the water.
    land.scatter(8, swimmer({"🪸", "🪸", "🐠", "🐢", "🐟"}, 84), Terrain::Water, {}, {460, backgroundHeight});
}

void ibisIsle(Landscape& land) {
    land.ground(0x4AA9DC, Terrain::Water);
    // Kept in a variable because the list is used twice, for the sand and for the grass on it. The
    // gate and the farmhouses below stand on these islets by their own numbers, so a moved islet
    // leaves them behind.
    const std::vector<Islet> islets{{{290, 540}, 170}, {{1950, 1240}, 180}, {{1480, 1410}, 110}, {{690, 390}, 120}};
    land.island(.88, 0xE4CF9F, islets);
    // Grass over .84 of the radius leaves a ring of sand as the beach: for 170 the grass reaches
    // 142.8. It has to follow island(), which would otherwise cover it.
    for (const Islet& islet : islets) land.oval(islet.centre, islet.radius * .84, meadow, Terrain::Land);
    paintTownEdge(land, 0xDCC58F, .12);
    land.sky(0xF9D7B5, noHills, [&] {
        // The sun, left out at night. It is painted before the mountains so that they can stand in
        // front, and its centre is 50 above the horizon with a radius of 74, so it dips 24 below.
        if (!land.c.isNight()) land.c.circle({620, land.horizonAt(620) - 50}, 74).fill(0xFFEFB8);
        paintRange(land, {{200, 120}, {420, 80}, {1800, 70}}, 0x9DB8C9, 0xAFC9C4, true);
    });
    land.put({1950, 1240}, shrineGate(), 1.2);
    for (const Point foot : {Point{225, 525}, {340, 555}, {700, 390}, {1465, 1405}}) land.put(foot, farmhouse());
    land.scatter(50, gardenPine());
    land.scatter(14, emoji({"🐇", "🦩"}, 100));
    land.scatter(26, bush({orange, yellow}));
    land.scatter(16, rock(0x9C9AA8), Terrain::Water);
    land.scatter(9, swimmer({"🛶", "⛵", "🐬"}, 170), Terrain::Water);
}

void bonsaiTown(Landscape& land) {
    const double w = land.columns(), h = land.rows();
    land.ground(0x9CCB74);
    land.fields({3, -10, 15, -2}, tilled, {leaf, green, 0x9B6FB0});
    land.water({-4, -far, -2.5, far}, stone);
    land.road({w + 2.4, -far, w + 3.4, far}, pavement);
    land.road({-far, 6, -4.2, 7}, pavement);
    paintTownEdge(land, pavement, .8);
    land.sky(daySky, 0x7DB57E, [&] { paintRange(land, {{300, 150}, {640, 110}, {1900, 130}}, 0x9CC0C4, 0xB0D0C4); });
    // Where the road, from v 6 to 7, meets the canal, from u -4 to -2.5, the bridge takes the
    // middle of both.
    land.put(land.at(-3.25, 6.5), bridge(330, wood, false));
    land.put(land.at(10, h + 4.4), pagoda(3, brown, black.lighter(.15)), 1.1);
    const Prop storehouse = house(Front::Curtain, Walls::Tiled, Roof::Gable, Cover::Tiles, {white, white, slate},
                                  {black.lighter(.15), slate});
    land.line({0, h + 2}, {w, h + 2}, 2, storehouse);
    land.line({w + 4.7, -2}, {w + 4.7, h}, 2, storehouse);
    land.scatter(18, storehouse);
    land.scatter(110, gardenPine());
    land.scatter(50, greenTree());
    land.scatter(40, bush({rose, white}));
    land.scatter(14, rock());
}

void snowPeaks(Landscape& land) {
    land.ground(0xEAF2FB);
    // Only the town is swept: the snow lies heaped round it.
    land.rim(1.7, 0xD3E1F5, Terrain::Land);
    // Narrower than the rim before it, so a bluish band stays round the white. Both are Land; the
    // town edge painted later takes only the innermost part.
    land.rim(1.5, white, Terrain::Land);
    land.water({-10, 8, -3, 15}, white, 0x8AD0EE);
    paintTownEdge(land, 0xDCE7F7, .4);
    land.sky(0x7FBDF0, 0xDCE8F7, [&] {
        paintRange(land, {{560, 230}, {150, 270}, {1750, 220}, {2150, 300}}, 0x8EA3D0, snow);
    });
    // Four rows of trees, at v -3, -4.6, -6.2 and -7.8.
    for (double v = -3; v > -9; v -= 1.6) land.line({7, v}, {14.2, v}, 1.2, tree({leaf}, red));
    land.scatter(16, house(Front::Arches, Walls::Logs, Roof::FrontGable, Cover::Plain, {wood, brown}, {snow}));
    land.scatter(5, hotPool());
    land.scatter(12, emoji({"⛄"}, 110));
    land.scatter(170, fir(true));
    land.scatter(7, emoji({"🐒", "🦌"}, 110));
    land.scatter(14, rock(silver));
    land.scatter(3, swimmer({"🦢"}, 100), Terrain::Water);
}

// The place in this list is the area number less one, so the order is fixed: area 1 is coralIsle
// and area 13 is snowPeaks. A new area goes at the end.
constexpr void (*areas[])(Landscape&) = {coralIsle,  northFarms, hotSprings, riverTown,  teaHills,
                                         templeCity, tulipCoast, harborCity, marketCity, pearlIsland,
                                         ibisIsle,   bonsaiTown, snowPeaks};

// Three pieces above, three below, and five in the middle row.
Point cornerOf(const Picture& piece) {
    // The outer pieces of the middle row have a fixed width of 462, and the three between them
    // start after it and go by their own width: the second centre piece begins at 462 plus one
    // width.
    constexpr int rowHeight = backgroundHeight / 3, outerWidth = 462;
    const int column = piece.number('i') - 1;
    if (piece.has("left")) return {0, rowHeight};
    if (piece.has("right")) return {backgroundWidth - outerWidth, rowHeight};
    if (piece.has("center")) return {outerWidth + column * piece.width, rowHeight};
    // The rows above and below have no outer pieces, so their columns start at 0. A piece that
    // names no place at all counts as one of the lower row.
    return {column * piece.width, piece.has("up") ? 0 : 2 * rowHeight};
}

}  // namespace

void paintBackground(Canvas& c, const Picture& piece) {
    const Point corner = cornerOf(piece);
    Landscape land(c, piece.number('a'), corner);
    // Moving by the negative corner brings the piece's own corner to the origin: for the right
    // piece, x of backgroundWidth - 462 becomes 0.
    c.at(corner * -1, 1, [&] {
        // The area number has to be from 1 to 13. finish() follows the painter inside the same
        // shift, so anything it draws lands in the same coordinates.
        areas[piece.number('a') - 1](land);
        land.finish();
    });
}

}  // namespace art
