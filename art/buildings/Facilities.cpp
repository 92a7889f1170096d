/*
 * Paints the public buildings, one function for each, chosen from a table by the first number in
 * the picture's name. The chosen one gets a canvas already scaled and centred on its lot, so its
 * measures are plain lot coordinates around the middle. Nothing is sorted by depth: what stands
 * further back, at lower x and y, must be painted first. Bodies, roofs and emblems build on the
 * box or spot that the previous call answers.
 */
#include "buildings/Facilities.h"

#include "buildings/Storeys.h"
#include "buildings/Yard.h"
#include "core/Strings.h"

namespace art {
namespace {

using namespace color;

// Holds references apart from the lot, so it is meant for a single paint call and must not be
// kept.
struct Site {
    Canvas& c;
    const Iso& iso;
    Box lot;
    const Picture& picture;

    // The phase of a moving picture, from its name.
    int step() const { return picture.number('i'); }
};

// Sets what the public buildings differ in; the other fields of the look keep their defaults.
Look civic(Front front, Walls walls, Color wall, Color trim, Wares wares = {""}) {
    return {.front = front, .walls = walls, .wall = wall, .trim = trim, .wares = wares};
}

// Grass covers the whole lot first, and the paving is laid over it.
void paintLawn(const Site& site, const Box& paved) {
    paintPaving(site.iso, site.lot, grass, false);
    paintPaving(site.iso, paved, 0xEBE3D6);
}

// Answers the top storey.
Box paintStoreys(const Iso& iso, Box box, const Look& look, int storeys, bool hasDoor = true) {
    paintGroundFloor(iso, box, look, hasDoor);
    // The ground floor counts as a storey, and each further one adds 62: three storeys on a ground
    // floor of 100 end at 224. The box moves up with each turn, so the last one painted is
    // answered.
    for (int storey = 1; storey < storeys; ++storey) paintUpperFloor(iso, box = box.stacked(62), look);
    return box;
}

// Lit, so that the sign keeps its colours at night.
void paintEmblem(const Site& site, Spot foot, std::string_view emoji, double size) {
    site.c.lit([&] { site.c.emojiOn(emoji, site.iso.at(foot), size, {.outline = 2}); });
}

void paintClocks(const Iso& iso, const Box& tower) {
    Canvas& c = iso.canvas;
    for (const Side side : {Side::Left, Side::Right}) {
        iso.onWall(tower, side, [&](double width, double height) {
            // A little below the middle, because paintWalls() shades the top of the wall.
            const Point centre{width / 2, height / 2 + 6};
            const double radius = std::min(width, height) * .32;
            c.lit([&] { c.circle(centre, radius).fill(white).tube(gold, 6); });
            // Comes after the face so that the hands lie on it. They show about three o'clock.
            c.line({centre + Point{0, -radius * .7}, centre, centre + Point{radius * .45, 3}}).stroke(outline, 3.5);
        });
    }
}

// Columns under a pediment, before a right wall.
void paintPortico(const Iso& iso, const Box& porch, Color roof) {
    // From the widest and lowest step to the narrowest: 16 wider up to height 5, 8 wider up to 10,
    // and the porch's own size up to 15, where the columns stand.
    for (int step = 2; step >= 0; --step)
        iso.box(porch.grown(step * 8).between(10 - step * 5, 15 - step * 5), white.darker(.08));
    // Four columns, the outer ones 10 from the ends: a porch from -80 to 60 has them at -70, -30,
    // 10 and 50.
    for (int i = 0; i < 4; ++i)
        iso.cylinder({porch.high.x - 10, porch.low.y + 10 + i * (porch.size().y - 20) / 3, 15}, 7, porch.high.z - 15,
                     white);
    iso.box(porch.stacked(12), white);
    // The box is remade to end at the top of the beam, 12 above the columns, because the roof sits
    // on the top of its box.
    paintRoof(iso, porch.between(0, porch.high.z + 12), {Roof::FrontGable, Cover::Boards, roof, white}, 40);
}

void paintFountain(const Iso& iso, Spot foot, double radius) {
    Canvas& c = iso.canvas;
    iso.cylinder(foot, radius, 16, white.darker(.08));
    c.lit([&] { iso.disc(foot + Spot{0, 0, 16}, radius - 7).paint(water); });
    const Point spout = iso.at(foot + Spot{0, 0, 16});
    // The wide pair of jets comes first, so that the narrow pair falls in front of it.
    for (const double reach : {-.9, .9, -.4, .4})
        c.lit([&] {
            c.path(spout)
                .curveTo(spout + Point{reach * radius * .4, -radius * 2.4}, spout + Point{reach * radius, 0})
                .tube(ice, 6);
        });
}

void paintPoliceBox(const Site& site) {
    const auto& [c, iso, lot, picture] = site;
    paintLawn(site, {{-80, -80, 0}, {86, 60, 0}});
    const Box top = paintStoreys(iso, {{-66, -66, 0}, {44, 44, 104}},
                                 civic(Front::Glass, Walls::Tiled, white, navy, {"🗺", "👮"}), 2);
    // The lamp is stacked on the peak: its socket is 14 high, and the red dome starts there.
    const Spot peak = paintRoof(iso, top, {Roof::Tent, Cover::Boards, blue}, 70);
    iso.cylinder(peak, 13, 14, silver);
    c.lit([&] { iso.dome(peak + Spot{0, 0, 14}, 12, 32, red); });
    // The dome is lit anyway; the halo around it belongs to the night only.
    if (c.isNight()) c.glow(iso.at(peak + Spot{0, 0, 26}), 56, red);
    c.lit([&] { c.star(iso.at({46, 46, 112}), 21).ball(gold); });
    paintBush(iso, {68, -62, 0}, 17, yellow);
    c.emojiOn("🚲", iso.at({-30, 76, 0}), 72, {.outline = 1});
}

void paintRecyclingCenter(const Site& site) {
    const auto& [c, iso, lot, picture] = site;
    paintLawn(site, {{-172, -172, 0}, {172, 120, 0}});
    const Box hall{{-160, -150, 0}, {40, 130, 112}};
    paintGroundFloor(iso, hall, civic(Front::Glass, Walls::Planks, mint, green, {"📦", "🥫", "📰", "🍾"}));
    paintEmblem(site, paintRoof(iso, hall, {Roof::Vault, Cover::Boards, cream, mint}, 64) + Spot{20, 30, -6}, "♻", 125);
    // Bins go from the back to the front, at -130, -76, -22 and 32. Each is 42 long, which leaves
    // 12 between them, or 6 between the wider lids.
    double y = -130;
    for (const auto& [color, sort] : {std::pair{blue, "📰"}, {yellow, "🥫"}, {green, "🍾"}, {red, "🔋"}}) {
        const Box bin = Box::on({132, y, 0}, 36, 42, 46);
        iso.box(bin, color);
        iso.box(bin.stacked(7).grown(3), color.darker(.2));
        iso.onWall(bin, Side::Right, [&, sort = sort](double w, double h) {
            site.c.emoji(sort, {w / 2, h / 2 + 3}, 28, {.outline = 1});
        });
        y += 54;
    }
    for (const double x : {-140, -80, -20}) paintBush(iso, {x, 158, 0}, 20, white);
    paintRoundTree(iso, {140, 150, 0}, 110);
}

void paintGreenhouse(const Site& site) {
    const auto& [c, iso, lot, picture] = site;
    paintLawn(site, {{-82, -176, 0}, {82, 160, 0}});
    const Wares plants{"🌵", "🌺", "🌴", "🌻", "🪴"};
    // Listed from the back to the front, since each bay covers part of the one behind it.
    for (const Box& bay :
         {Box{{-60, -165, 0}, {44, -60, 92}}, Box{{-72, -60, 0}, {56, 68, 130}}, Box{{-60, 68, 0}, {44, 150, 92}}}) {
        paintWalls(iso, bay, Walls::Bricks, brick, brick);
        for (const Side side : {Side::Left, Side::Right}) {
            // The panes start at 22, so that the brick below stays visible as a base.
            iso.onWall(bay.between(22, bay.high.z), side, [&](double width, double height) {
                site.c.rect(0, 0, width, height).paint(white);
                // Starting from the width lets walls of different lengths begin with different
                // plants. Each window gets a single ware, so it repeats one plant.
                size_t next = size_t(width);
                for (const Panel& pane : rowOfPanels(width, {0, 12, 34, height - 18}, 5))
                    paintShowWindow(site.c, pane, white, {plants[next++ % plants.size()]}, true);
            });
        }
        // Only the middle bay, 130 high against 92, gets the tent roof and the emblem. A change of
        // the heights must keep them on both sides of 100.
        const bool middle = bay.high.z > 100;
        const Spot top = paintRoof(
            iso, bay.grown(-5), {middle ? Roof::Tent : Roof::Vault, Cover::Glass, 0xA5E3D8, glass}, middle ? 78 : 46);
        if (middle) paintEmblem(site, top, "🌷", 76);
    }
    for (const double y : {-140, -96, 100, 140}) paintBush(iso, {70, y, 0}, 16, pink);
}

void paintSchool(const Site& site) {
    const auto& [c, iso, lot, picture] = site;
    paintPaving(iso, lot, grass, false);
    // The running track lies flat on the floor: a red oval, a white line inside it, and the lawn
    // on top, which leaves the track as a ring.
    iso.onFloor(0, [&] {
        site.c.rect(-70, -220, 310, 440, 150).fill(0xDE9873);
        site.c.rect(-48, -198, 266, 396, 133).stroke(white, 3);
        site.c.rect(-24, -174, 218, 348, 109).fill(grass.lighter(.15)).stroke(white, 3);
    });
    const Look look = civic(Front::Arches, Walls::Planks, cream, coral, {"📚", "🎨", "🌏", "🎒"});
    const RoofStyle roof{Roof::Gable, Cover::Shingles, red, cream};
    // Wing, tower and second wing follow each other along y, so each is finished with its roof
    // before the next one covers it.
    paintRoof(iso, paintStoreys(iso, {{-262, -250, 0}, {-130, -56, 100}}, look, 2, false), roof, 50);
    // The three storeys are painted here, but the clock's storey of 72 on top is only measured;
    // the next call paints it.
    const Box tower = paintStoreys(iso, {{-240, -56, 0}, {-105, 56, 100}}, look, 3).stacked(72);
    paintWalls(iso, tower, Walls::Plaster, cream, coral);
    paintClocks(iso, tower);
    paintRoof(iso, tower, {Roof::Tent, Cover::Shingles, red}, 84);
    paintRoof(iso, paintStoreys(iso, {{-262, 56, 0}, {-130, 250, 100}}, look, 2, false), roof, 50);
    paintFlag(c, iso.at({-60, -250, 0}), 200, blue, site.step());
    for (const Spot tree : {Spot{70, -254, 0}, Spot{232, -236, 0}, Spot{-60, 254, 0}})
        paintRoundTree(iso, tree, 150, pink);
    c.emojiOn("🥅", iso.at({80, -110, 0}), 84, {.outline = 1});
    // The ball lies on the ground in step 1 and is 26 up in the others.
    c.emojiOn("⚽", iso.at({90, 40, site.step() == 1 ? 0 : 26}), 34, {.outline = 1});
    for (const double x : {150, 200, 250}) paintBush(iso, {x, 254, 0}, 22, yellow);
}

void paintFerry(const Site& site) {
    const auto& [c, iso, lot, picture] = site;
    paintPaving(iso, lot, water, false);
    // The posts come before the pier, which hides their upper ends, and the ship comes after both.
    for (double y = -250; y < 260; y += 100) iso.cylinder({-50, y, 0}, 6, 22, timber);
    const Box pier{{-88, -270, 20}, {-40, 270, 28}};
    iso.box(pier, timber, wood);
    for (double y = -255; y < 270; y += 15) iso.line({{pier.low.x, y, 28}, {pier.high.x, y, 28}}).stroke(brown, 1.3);
    for (const double y : {-250, 120, 250}) paintStreetLamp(iso, {-76, y, 28});

    // Goes round from the stern's left corner: 0 and 1 are the stern, 4 is the tip of the bow, 6
    // closes the left side. The deck rises from 54 to 66 at the bow.
    const Spots deck{{-32, -220, 54}, {68, -220, 54}, {68, 130, 54}, {52, 200, 58},
                     {18, 262, 66},   {-16, 200, 58}, {-32, 130, 54}};
    // From a point of the deck (t = 0) down to the waterline (t = 1), where the hull is narrower
    // around its middle at x = 18 and shorter. The corner at 68, -220, 54 ends at 58, -202.4, 0.
    const auto lowered = [](Spot s, double t) { return s.towards({18 + (s.x - 18) * .8, s.y * .92, 0}, t); };
    // Only the sides that can be seen, with those beyond the bow first. The stern and the long
    // left side face away and are left out.
    for (const int i : {5, 4, 1, 2, 3}) {
        iso.face({deck[i], deck[i + 1], lowered(deck[i + 1], 1), lowered(deck[i], 1)}, white);
        iso.face({lowered(deck[i], .6), lowered(deck[i + 1], .6), lowered(deck[i + 1], 1), lowered(deck[i], 1)}, blue);
    }
    iso.polygon(deck).fill(wood.lighter(.3)).tube(white, 7);
    for (const Box& cabin : {Box{{-22, -180, 54}, {56, 110, 108}}, Box{{-14, -50, 114}, {48, 84, 162}}}) {
        // The funnel stands on the lower cabin's roof and behind the upper cabin, so it is painted
        // between the two.
        if (cabin.low.z > 100) {
            iso.cylinder({17, -110, 114}, 20, 62, red);
            iso.cylinder({17, -110, 176}, 20, 12, black);
        }
        iso.box(cabin, white);
        for (const Side side : {Side::Left, Side::Right}) {
            iso.onWall(cabin, side, [&](double width, double) {
                for (const Panel& port : rowOfPanels(width, {0, 16, 22, 22}, 10))
                    paintGlass(site.c, site.c.circle(port.middle(), 11).stroke(gold, 5), port);
            });
        }
        // This roof is 6 thick, which is why the upper cabin starts at 114 and the mast at 168.
        // They must move together.
        iso.box(cabin.stacked(6).grown(5), blue, sky.lighter(.5));
    }
    iso.line({{10, 10, 168}, {10, 10, 300}}).tube(silver, 5);
    for (const double y : {-120, 60}) c.emoji("🛟", iso.at({68, y, 36}), 30, {.outline = 1});
}

// Lights, flag and bow wave lie in small frames, at these places of the ferry's own.
void paintFerryPart(Canvas& c, const Picture& picture) {
    const bool flag = picture.has("flag"), wave = picture.has("water");
    // The upper left corner of the small frame within the ferry's picture.
    Point corner = flag ? Point{340, 10} : wave ? Point{125, 417} : Point{230, 170};
    // The ferry's picture is 760 wide and is mirrored when turned, so the frame's place is counted
    // from the other side: a frame 100 wide at 230 moves to 430.
    if (picture.turned()) corner.x = 760 - corner.x - picture.width;
    // The ferry's middle, seen from the frame's corner. From here on the ferry's own coordinates
    // hold, so changes to the ship must be followed here.
    const Iso iso(c, Point{380, 380} - corner, picture.turned());
    const int step = picture.number('i');
    // The foot of the flag is the top of the ferry's mast.
    if (flag) return iso.upright({10, 10, 300}, [&] { paintFlag(c, {}, 56, red, step); });
    c.setOutline(0);
    // Large and small puffs change places with each step, which makes the foam seem to run along
    // the hull.
    for (int i = 0; wave && i < 6; ++i) {
        const double size = (i + step) % 2 ? 17 : 12;
        c.puff(iso.at({68 - i * i * 1.6, 110 + i * 27, 0}), size, size / 2, 6).fill(white.faded(.9));
    }
    for (int i = 0; !wave && i < 9; ++i)
        c.lit([&] {
            // The lights sit on the edge of the lower cabin's roof: 56 for the cabin and 5 that
            // the roof sticks out make 61. Large and small ones swap with each step.
            c.circle(iso.at({61, 105 - i * 22, 113}), (i + step) % 2 ? 5 : 3).fill((i + step) % 2 ? lamp : orange);
        });
}

void paintConcertHall(const Site& site) {
    const auto& [c, iso, lot, picture] = site;
    paintLawn(site, {{-300, -300, 0}, {310, 230, 0}});
    // Three terraces of 6 each, whose front edges draw back from 150 to 136 and 122. The building
    // stands on the uppermost, at 18.
    for (int step = 0; step < 3; ++step)
        iso.box({{-290, -280, step * 6}, {150 - step * 14, 220 - step * 10, step * 6 + 6}}, white.darker(.08));
    const Look look = civic(Front::Arches, Walls::Stone, cream, wine, {"🎺", "🎻", "🥁", "🎷"});
    paintRoof(iso, paintStoreys(iso, {{-280, -270, 18}, {-110, 180, 128}}, look, 3, false),
              {Roof::Mansard, Cover::Shingles, teal}, 70);
    for (int bay = 0; bay < 3; ++bay) {
        // Three bays of 140 side by side along y. The middle one is higher and comes forward to
        // 100 instead of 70.
        const Box foyer{{-110, -255 + bay * 140, 18}, {bay == 1 ? 100 : 70, -115 + bay * 140, bay == 1 ? 250 : 180}};
        paintWalls(iso, foyer, Walls::Plaster, white, gold);
        for (const Side side : {Side::Left, Side::Right}) {
            iso.onWall(foyer, side, [&](double width, double height) {
                for (const Panel& pane : rowOfPanels(width, {0, 22, 34, height - 40}, 7))
                    paintWindow(site.c, pane, gold, true);
                // Painted after the windows, because it covers those in the middle of the wall.
                if (side == Side::Right) paintGlassDoor(site.c, {width / 2 - 28, height - 66, 56, 66}, wine);
            });
        }
        const Spot top = paintRoof(iso, foyer, {Roof::Dome, Cover::Plain, bay == 1 ? gold : teal, white}, 66);
        if (bay == 1) paintEmblem(site, top, "🎺", 120);
    }
    // The carpet follows the terraces: level at 18 as far as the upper edge at 122, sloping down
    // to the lowest edge at 150, then just above the ground.
    iso.polygon({{100, -70, 18},
                 {122, -70, 18},
                 {150, -70, 1},
                 {300, -70, 1},
                 {300, -20, 1},
                 {150, -20, 1},
                 {122, -20, 18},
                 {100, -20, 18}})
        .paint(red);
    for (const double y : {-190, 110}) paintFountain(iso, {230, y, 0}, 46);
    for (const double y : {-90, 0}) paintStreetLamp(iso, {290, y, 0});
    // The step is odd, so x is even and odd in turn and the two colours alternate.
    for (double x = -260; x < 300; x += 105) paintRoundTree(iso, {x, 275, 0}, 105, int(x) % 2 ? pink : leaf);
}

void paintCityHall(const Site& site) {
    const auto& [c, iso, lot, picture] = site;
    paintLawn(site, {{-170, -170, 0}, {176, 150, 0}});
    // Without a door of its own, since the tall one below takes its place.
    const Box top = paintStoreys(iso, {{-150, -160, 0}, {50, 140, 104}},
                                 civic(Front::Arches, Walls::Stone, beige.lighter(.4), navy), 2, false);
    const Spot roof = paintRoof(iso, top, {Roof::Mansard, Cover::Shingles, slate.lighter(.15)}, 46);
    const Box tower = Box::on(roof + Spot{6, 6, 0}, 78, 78, 60);
    paintWalls(iso, tower, Walls::Plaster, white, gold);
    paintClocks(iso, tower);
    paintRoof(iso, tower, {Roof::Dome, Cover::Plain, 0x6CC3AC, white}, 50);
    // The upper storey has the same walls as the ground floor, so its box is cut to the heights
    // from 15 to 95. The door thus starts at the portico's floor, and it comes first so that the
    // columns stand before it.
    iso.onWall(top.between(15, 95), Side::Right, [&](double width, double height) {
        paintDoor(site.c, {width / 2 - 24, 0, 48, height}, wine, true);
    });
    paintPortico(iso, {{50, -80, 0}, {112, 60, 108}}, slate.lighter(.15));
    paintFlag(c, iso.at({150, -140, 0}), 170, blue, 1);
    for (const double x : {-140, -80, -20, 40}) paintBush(iso, {x, 166, 0}, 18, red);
    paintStreetLamp(iso, {156, 120, 0});
}

// Squirrels run all over it.
void paintRoofGarden(const Iso& iso, const Box& storey) {
    // The slab sticks out by 4, and the green on it is 12 smaller on each side, which leaves a
    // cream rim.
    const Box slab = storey.grown(4).stacked(16);
    iso.box(slab, cream);
    iso.box(slab.grown(-12).stacked(2), leaf);
    for (const double y : {-170, -60, 50, 160}) iso.disc({40, y, slab.high.z + 2}, 26).paint(cream);
    for (const double y : {-235, 235}) paintBush(iso, {y < 0 ? -110. : 140., y, slab.high.z}, 20, pink);
}

// Each layer is a frame of its own, so that readers can sit between them. The top floors jut out over their terrace.
void paintLibrary(const Site& site) {
    const auto& [c, iso, lot, picture] = site;
    // The layers share these measures and must fit when laid over each other. The hall ends at
    // 128, three floors of 66 follow up to 326, and there the gallery begins.
    const Box hall{{-176, -262, 0}, {0, 250, 128}}, gallery{{-180, -275, 326}, {180, 275, 392}},
        attic = gallery.stacked(66);
    const Wares books = picture.has("b") ? Wares{"📚", "🌏", "📖"} : Wares{"📕", "📗", "📘", "📙"};
    const Look look = civic(Front::Arches, Walls::Bricks, brick.lighter(.15), pine, books);
    if (picture.has("ground")) {
        paintLawn(site, {{-180, -270, 0}, {180, 215, 0}});
        paintRoundTree(iso, {130, -170, 0}, 150);
    } else if (picture.has("middle")) {
        paintGroundFloor(iso, hall, look);
    } else if (picture.has("chair")) {
        for (const Spot seat : {Spot{56, 46, 0}, Spot{59, -41, 0}, Spot{130, -59, 0}})
            iso.cylinder(seat, 19, 24, coral);
    } else if (picture.has("infomation")) {
        iso.cylinder({108, 16, 0}, 5, 34, timber);
        iso.cylinder({108, 16, 34}, 24, 5, wood);
        c.emojiOn("📖", iso.at({114, 22, 39}), 34, {.outline = 1});
        const Box desk = Box::on({130, 170, 0}, 36, 76, 42);
        paintWalls(iso, desk, Walls::Planks, wood, wood);
        c.emojiOn("📚", iso.at(desk.top() + Spot{6, 6, 0}), 46, {.outline = 1});
        for (const double x : {-140, -70, 70, 150}) paintBush(iso, {x, 264, 0}, 19, white);
    } else if (picture.has("top")) {
        for (const double z : {128, 194, 260}) paintUpperFloor(iso, hall.between(z, z + 66), look);
        // These columns carry the front of the gallery, which reaches out to 180 while the hall
        // ends at 0.
        for (const double y : {-255, 235}) iso.cylinder({160, y, 0}, 12, gallery.low.z, cream);
        for (const Box& storey : {gallery, attic}) paintUpperFloor(iso, storey, look);
    } else {
        // Taken for names that match none of the layers above.
        paintRoofGarden(iso, attic);
        paintEmblem(site, {184, 60, gallery.low.z}, "📖", 130);
    }
}

// `picture` is compared with the first number in the name, and the tiles are the size of the lot
// on the map.
struct Facility {
    int picture, tilesX, tilesY;
    void (*paint)(const Site&);
    double lift = 0;  // makes up for the map setting it lower
    double zoom = 1;  // draws a large lot as a smaller one, enlarged
};

// An entry with zoom is painted on a smaller lot: 5 tiles at 1.47 become about 3.4, so its
// coordinates must fit that lot.
constexpr Facility facilities[] = {
    {1, 1, 1, paintPoliceBox},  {2, 2, 2, paintRecyclingCenter, 13},
    {4, 1, 2, paintGreenhouse}, {6, 3, 3, paintSchool, 10},
    {7, 1, 3, paintFerry},      {8, 5, 5, paintConcertHall, 0, 1.47},
    {12, 2, 2, paintCityHall},  {13, 2, 3, paintLibrary},
};

}  // namespace

bool paintFacility(Canvas& c, const Picture& picture) {
    const std::vector<int> numbers = numbersIn(picture.name);
    for (const Facility& facility : facilities) {
        if (numbers.empty() || facility.picture != numbers.front()) continue;
        // The ferry's moving parts share its number but have frames of their own, so they skip the
        // scaling below.
        if (facility.paint == paintFerry && !picture.choice('i').empty()) {
            paintFerryPart(c, picture);
            return true;
        }
        // Seen at this angle, a lot is as wide as its two sides together, so 1 by 3 tiles span 4
        // sides. Turning it does not change the sum.
        const double span = (facility.tilesX + facility.tilesY) * tileSide, scale = c.width() / span;
        const Iso iso(c, {}, picture.turned());
        const Box lot =
            Box::on({}, facility.tilesX * tileSide / facility.zoom, facility.tilesY * tileSide / facility.zoom, 0)
                .grown(-7);
        // The lot's lowest corner touches the bottom edge: its middle is half its height above
        // that, and `lift` raises it further.
        const Point centre{c.width() / 2., c.height() - (span * isoSlope / 2 + facility.lift) * scale};
        c.at(centre, scale * facility.zoom, [&] { facility.paint({c, iso, lot, picture}); });
        return true;
    }
    // Tells the caller to go on and look for the name among the shops' looks.
    return false;
}

}  // namespace art
