/*
 * Draws a shop from its Look, its level and an animation step. The constructor fixes the
 * projection, the lot and the house, and the painters share these, so separate pictures of one
 * shop fit together. paint() works from back to front: ground, wing, house, things on the walls,
 * subject, yard. An open-air grill and a ruin leave this path early. The neon sign, posters, fairy
 * lights and stall back are not reached from paint() but use the same boxes.
 */
#include "buildings/Shop.h"

#include <algorithm>

#include "buildings/Boat.h"
#include "buildings/Storeys.h"
#include "buildings/Yard.h"

namespace art {
namespace {

constexpr double singleStorey = 118, lowerStorey = 106, upperStorey = 60, halfTile = tileSide / 2;

// Puts the origin at the middle of the footprint, moved by the look's shift. A turned shop is a
// mirror image, so only the sideways part changes sign. With a boat the origin rises by the deck's
// height, so that z = 0 is the deck.
Iso penFor(Canvas& c, const Look& look, bool turned) {
    const Point centre = Iso::onTiles(c, turned, look.tilesX, look.tilesY).at({});
    const double lift = look.has(Extra::Boat) ? deckHeight : 0;
    return {c, centre + Point{turned ? -look.shift.x : look.shift.x, look.shift.y - lift}, turned};
}

// As much of the footprint as stays inside the frame.
Box lotFor(const Canvas& c, const Look& look) {
    // What is left beside the footprint on the tighter side; its half width on the screen is half
    // a tile for each tile of both sides. With 30 too little the lot shrinks by 15 all round,
    // which moves its outer corners in by 15 on both axes and so by 30 on the screen. It shrinks
    // by at least 7 in any case.
    const double room = c.width() / 2. - std::abs(look.shift.x) - (look.tilesX + look.tilesY) * halfTile;
    return Box::on({}, look.tilesX * tileSide, look.tilesY * tileSide, 0).grown(std::min(-7., room / 2));
}

// At the back of the lot, and on a long one at its near end, which leaves room for a wing.
Box houseOn(const Box& lot, const Look& look, int level) {
    const bool openAir = look.has(Extra::OpenAir);
    // The first open-air design is only a low counter along the back of the lot.
    if (openAir && level == 1) return {lot.low + Spot{8, 6, 0}, {lot.high.x - 20, lot.low.y + 34, 62}};
    const bool small = level == 1 && !look.has(Extra::Clerk);
    const double back = small ? 26 : 10, front = (small ? 42 : 30) * look.tilesX;
    // The third level is lower because an upper storey follows. With a clerk it keeps the full
    // height.
    const double height = level == 3 && !look.has(Extra::Clerk) ? lowerStorey : singleStorey;
    Box house{lot.low + Spot{back, back, 0}, lot.high + Spot{-front, -front, height}};
    // The near end stays and the back wall moves: on a lot two tiles long the house is 165 deep,
    // on three 255. paintWing fills the space behind it.
    if (look.tilesY > look.tilesX) house.low.y = house.high.y - (small ? 140 : 165) - (look.tilesY - 2) * 90;
    if (openAir) house.high.x -= 14;
    // Replaces everything worked out above, since the house on a boat has to fit the deck.
    if (look.has(Extra::Boat)) house = {{-44, lot.low.y + 6, 0}, {40, 10, 102}};
    return house;
}

// Round, on two posts that stand on (0, 0).
void paintSignboard(Canvas& c, const Look& look) {
    constexpr Point centre{0, -46};
    // The posts come first so that the disc hides their upper ends. Of the disc only the inner
    // face is lit; the rim stays outside.
    for (const double x : {-17, 17}) c.line({{x, centre.y}, {x, 4}}).tube(color::timber, 6);
    c.circle(centre, 43).paint(look.trim);
    c.lit([&] {
        c.circle(centre, 36).fill(c.isNight() ? color::cream : color::white);
        c.emoji(look.subject, centre, 56, look.subjectStyle(1.2));
    });
}

// What gold has bought should be seen from across the town.
void paintSunburst(Canvas& c, Point centre, double radius) {
    // Pushes the star down until its points are 5 below the top of the frame: with a radius of 90,
    // a centre at 70 moves to 95.
    centre.y = std::max(centre.y, radius + 5);
    c.lit([&] {
        c.star(centre, radius, 14, .8).paint(color::gold);
        c.circle(centre, radius * .7).radial(centre, radius * .7, {{.3, color::white}, {1, color::lamp}});
    });
}

void paintWaterWheel(const Iso& iso, Spot hub, double radius, int step) {
    Canvas& c = iso.canvas;
    iso.box(Box::on({hub.x, hub.y + 10, 0}, radius * 2.4, 36, 8), color::stone, color::water);
    // Three wheels one behind the other give it thickness. They go from the back to the front, and
    // the wood gets lighter from .5 over .25 to its full color.
    for (const double depth : {0, 8, 16}) {
        iso.onPlane(hub + Spot{0, depth, 0}, {1, 0, 0}, {0, 0, -1}, [&] {
            const Color wood = color::wood.darker(.5 - depth / 32);
            // Ten spokes stand 36 degrees apart and a step turns them by 12, so the wheel looks
            // the same again after three steps.
            for (int i = 0; i < 10; ++i) c.line({{}, polar(radius + 8, (i + step / 3.) * pi / 5)}).tube(wood, 7);
            c.circle({}, radius - 6).tube(wood, 12);
            c.circle({}, 11).paint(color::timber);
        });
    }
}

// Draws round the origin, so the caller moves the canvas first. Design 1 is one bill and any other
// number the second.
void paintBill(Canvas& c, int design) {
    c.rectAround({}, 42, 54, 2).paint(design == 1 ? color::beige : color::red);
    c.rectAround({0, 19}, 32, 6).fill(design == 1 ? color::wine : color::cream);
    c.emoji(design == 1 ? "🦖" : "🥤", {0, -6}, 32);
}

}  // namespace

// The facing is flipped when exactly one of `turned` and the swap for this time of day is set;
// both together cancel out. house_ is worked out from lot_, so lot_ must be declared before it in
// the class.
Shop::Shop(Canvas& canvas, const Look& look, bool turned, int level, int step)
    : c_(canvas),
      look_(look),
      level_(level),
      step_(step),
      iso_(penFor(canvas, look, turned != (canvas.isNight() ? look.swappedAtNight : look.swappedByDay))),
      lot_(lotFor(canvas, look)),
      house_(houseOn(lot_, look, level)) {}

void Shop::paint() const {
    paintGround();
    if (isOpenAir()) return paintOpenAirGrill();
    paintBuilding();
    if (look_.has(Extra::Ruin)) return paintDecay();
    paintYard();
}

// The wing lies behind the house and must come first. The subject comes last, on the spot that the
// roof returned, so nothing on the walls covers it.
void Shop::paintBuilding() const {
    if (look_.tilesY > look_.tilesX) paintWing();
    const Spot top = paintHouse();
    paintWallExtras();
    paintSubject(top);
}

void Shop::paintGround() const {
    constexpr Color pavings[] = {0xEADBB8, 0xE6DFD6, 0xF3E3D3};
    // Lawns and boats have a ground of their own and return here, so they get no light or shadow
    // round the house.
    if (look_.has(Extra::Public)) return paintPaving(iso_, lot_, color::grass, false);
    if (look_.has(Extra::Boat)) return paintBoat(iso_, lot_, look_);
    const bool ruined = look_.has(Extra::Ruin);
    // Takes the paving by level, which must be from 1 to 3.
    paintPaving(iso_, lot_, ruined ? color::earth : pavings[level_ - 1], !ruined);
    if (isOpenAir()) return;
    iso_.onFloor(0, [&] {
        const Color light = c_.isNight() ? color::lamp.faded(.45) : color::shadow.faded(.1);
        // The patch starts at the far corner of the house and reaches beyond it only on the two
        // near sides. At night it is a glow 20 wide, by day a shadow of 8.
        const Box rim = house_.grown(c_.isNight() ? 20 : 8);
        c_.lit([&] {
            c_.rect(house_.low.x, house_.low.y, rim.high.x - house_.low.x, rim.high.y - house_.low.y, 14).fill(light);
        });
        // The clerk and the wall behind her are pictures of their own, seen through the shop.
        if (look_.has(Extra::Clerk))
            c_.rect(lot_.low.x - 4, lot_.low.y - 4, house_.high.x - lot_.low.x, house_.high.y - lot_.low.y).erase();
    });
}

void Shop::paintWing() const {
    // Fills the lot from its back to the rear wall of the house, a little narrower and lower, so
    // that the house stands out in front.
    const Box wing{{house_.low.x + 8, lot_.low.y + (level_ == 1 ? 50 : 16), 0},
                   {house_.high.x - 12, house_.low.y, singleStorey - 8}};
    // A copy, because the wing can't use every shape: the round front and the dome give way to
    // plain ones, and a gable is turned so that its ridge runs along the wing to the house.
    Look look = look_;
    if (look.front == Front::Round) look.front = Front::Arches;
    if (look.roof.shape == Roof::FrontGable || look.roof.shape == Roof::Stepped) look.roof.shape = Roof::Gable;
    if (look.roof.shape == Roof::Dome) look.roof.shape = Roof::Flat;
    paintGroundFloor(iso_, wing, look, false);
    const Spot top = paintRoof(iso_, wing, look.roof, 42);
    if (look.roof.shape != Roof::Flat && look.roof.shape != Roof::Mansard) return;
    // Only flat tops carry a skylight. The offset roughly undoes the one in the returned spot and
    // so brings it back near the middle of the roof.
    const Box skylight = Box::on(top - Spot{12, 16, 0}, wing.size().x * .4, wing.size().y * .45, 6);
    iso_.box(skylight, color::white);
    paintRoof(iso_, skylight.grown(-9), {Roof::Gable, Cover::Glass, color::glass, color::glass}, 16);
}

Spot Shop::paintHouse() const {
    // A round house brings its own roof and returns at once, so the garland and the roof extras
    // below are not for it.
    if (look_.front == Front::Round)
        return paintRoundHouse(iso_, house_.foot(), house_.size().x * .52, look_, isTall());
    paintGroundFloor(iso_, house_, look_);
    Box top = house_;
    if (isTall()) {
        const bool open = look_.front == Front::Curtain || look_.front == Front::Stall;
        const bool skirted = open && !look_.has(Extra::Clerk);  // the eaves would hide her
        if (skirted) paintSkirtRoof(iso_, house_, look_.roof, 10);
        // Over a skirt the upper storey is 10 smaller on each side and starts at 118, just where
        // the skirt ends: 12 above the lower storey's 106. Otherwise it stands flush on the walls.
        top = skirted ? house_.grown(-10).between(lowerStorey + 12, lowerStorey + upperStorey + 6)
                      : house_.stacked(upperStorey);
        paintUpperFloor(iso_, top, look_);
    }
    const bool steep =
        look_.roof.shape == Roof::FrontGable || look_.roof.shape == Roof::Stepped || look_.roof.shape == Roof::Tent;
    // Steep shapes rise 64 and others 54, with 30 more for each further tile in x and 8 less on a
    // tall house. A tall gable on two tiles gets 54 + 30 - 8 = 76.
    const Spot peak =
        paintRoof(iso_, top, look_.roof, (steep ? 64 : 54) + (look_.tilesX - 1) * 30 - (isTall() ? 8 : 0));
    const bool festive =
        look_.front != Front::Curtain && look_.roof.cover != Cover::Stripes && !look_.has(Extra::Public);
    if (isTall() && festive) paintGarland(iso_, top, top.high.z - 2, 6);
    paintRoofExtras(top);
    return peak;
}

void Shop::paintRoofExtras(const Box& top) const {
    // The left and right corners as seen on the screen, some way in from the walls. They are at
    // the height of the wall's top, so each extra adds what it needs to rise out of the roof.
    const Spot left{top.low.x + 24, top.high.y - 22, top.high.z}, right{top.high.x - 22, top.low.y + 24, top.high.z};
    if (look_.has(Extra::Chimney)) {
        // A front gable has its chimney on the left corner instead of the right.
        const bool gableInFront = look_.roof.shape == Roof::FrontGable;
        const Box chimney = Box::on((gableInFront ? left : right) + Spot{0, 0, 18}, 19, 19, 44);
        paintWalls(iso_, chimney, Walls::Bricks, color::brick, color::brick);
        iso_.box(chimney.stacked(6).grown(2), color::stone, color::black);
        paintSmoke(c_, iso_.at(chimney.top()), step_);
    }
    if (look_.has(Extra::Smoke))
        for (const Spot vent : {left, right}) paintSmoke(c_, iso_.at(vent + Spot{0, 0, 26}), step_);
    if (look_.has(Extra::Steeple)) {
        const Box tower = Box::on(left + Spot{0, 0, 10}, 34, 34, 58);
        paintUpperFloor(iso_, tower, look_);
        paintRoof(iso_, tower.grown(-6), {Roof::Tent, Cover::Plain, look_.roof.color}, 52);
    }
    if (!look_.has(Extra::Ears)) return;
    for (const Spot root : {left, right}) {
        iso_.upright(root + Spot{0, 0, 16}, [&] {
            // Each ear leans outwards, the left one being where x is smaller than y. In step 2
            // they lean 22 instead of 10, which makes them twitch.
            const double lean = (root.x < root.y ? -1 : 1) * (step_ == 2 ? 22 : 10);
            c_.path({-27, 0})
                .curveTo({-20 + lean, -44}, {lean, -58})
                .curveTo({20 + lean, -44}, {27, 0})
                .curveTo({0, 10}, {-27, 0})
                .paint(look_.roof.color);
            c_.polygon({{-14, -5}, {lean * .8, -40}, {14, -5}}).fill(color::pink);
        });
    }
}

void Shop::paintSubject(Spot foot) const {
    if (look_.subject.empty()) return;
    const Point at = iso_.at(foot);
    // The picture stands on `at` and grows upwards, so its height is limited by the room up to the
    // frame's top. With `at` 100 down and step 0, the 102 of a small shop becomes 92. Moving steps
    // keep 13 free instead of 8, because tilting needs more room.
    const double size = std::min((level_ == 3 ? 122. : 102.) + (look_.tilesX - 1) * 44, at.y - (step_ ? 13 : 8));
    // Steps 1, 2 and 3 give no tilt, .14 and -.14; step 0 is upright as well.
    const double rock = step_ ? (step_ % 3 - 1) * .14 : 0;
    // From level 2 on the subject stands free on the roof in front of its sunburst. Level 1 has it
    // on a signboard, enlarged when the shop is wider than one tile in x.
    if (level_ > 1) {
        if (c_.isNight()) c_.glow(at - Point{0, size / 2}, size * .55, color::lamp, .22);
        if (!look_.has(Extra::Public)) paintSunburst(c_, at - Point{0, size / 2}, size * .76);
        c_.rotated(at, rock, [&] { c_.lit([&] { c_.emojiOn(look_.subject, at, size, look_.subjectStyle(2)); }); });
        return;
    }
    c_.at(at, look_.tilesX == 1 ? 1 : 1.45, [&] { paintSignboard(c_, look_); });
}

void Shop::paintWallExtras() const {
    // The lanterns hang just outside the corners of the box. A round wall lies well inside these
    // corners, so there they move about a quarter of the way to the middle.
    const auto [low, high] = house_;
    if (look_.has(Extra::Lanterns)) {
        for (const Spot at :
             {Spot{low.x + 8, high.y + 9, 80}, Spot{high.x + 9, low.y + 8, 80}, Spot{high.x + 7, high.y + 7, 82}})
            paintLantern(c_,
                         iso_.at(look_.front == Front::Round ? at.towards(house_.foot() + Spot{0, 0, 40}, .24) : at));
    }
    if (look_.has(Extra::Marquee)) {
        // A board round the band from 80 to 108, so 28 high. Bulbs run along its upper and lower
        // edge every 11, and stars between them every 24.
        iso_.onWall(house_.grown(7).between(80, 108), Side::Right, [&](double width, double height) {
            c_.rect(0, 0, width, height, 4).paint(color::red);
            c_.lit([&] {
                c_.rect(8, 8, width - 16, height - 16).fill(color::cream);
                for (double x = 6; x < width; x += 11)
                    for (const double y : {4., height - 4}) c_.circle({x, y}, 2.6).fill(color::lamp);
                for (double x = 24; x < width - 16; x += 24) c_.star({x, height / 2}, 5.5).fill(color::red);
            });
        });
    }
    // The hub is 72 high and the spokes reach 70, so the lowest one ends at 2, inside the trough
    // that is 8 high.
    if (look_.has(Extra::Wheel)) paintWaterWheel(iso_, {house_.foot().x - 20, high.y + 14, 72}, 62, step_);
}

// Goes from the far right corner to the near left one, so that nearer things cover farther ones.
// On a boat there is no yard.
void Shop::paintYard() const {
    if (look_.has(Extra::Boat)) return;
    const auto [low, high] = lot_;
    const Spot left{low.x + 20, high.y - 15, 0}, right{high.x - 15, low.y + 20, 0};
    const Spot front{house_.high.x - 26, high.y - 14, 0};
    const bool eastern = look_.front == Front::Curtain;

    if (look_.has(Extra::OpenAir)) paintStools();
    // Only one thing stands in this corner. Trees and parasols named by the look come before the
    // banner of a curtain front, and what the level brings is used only if none of these apply.
    if (look_.has(Extra::Firs))
        paintFir(iso_, right + Spot{-8, 4, 0}, 70 + 18 * level_);
    else if (look_.has(Extra::Palms))
        paintPalm(iso_, right + Spot{-4, 4, 0}, 100 + 16 * level_);
    else if (look_.has(Extra::Parasol))
        paintParasol(iso_, right + Spot{-6, 14, 0}, look_.trim);
    else if (level_ > 1 && eastern)
        paintBanner(iso_, right, look_.trim);
    else if (level_ == 3)
        paintStreetLamp(iso_, right);
    else if (level_ == 2)
        paintPottedTree(iso_, right, color::brick);
    else
        paintBush(iso_, right, 17);
    // Fills the long side beside the wing, one piece every 62. On a lot that isn't longer in y the
    // house begins before the first place, so the loop does nothing.
    for (double y = right.y + 70; y < house_.low.y; y += 62)
        look_.has(Extra::Parasol) ? paintParasol(iso_, {right.x - 6, y + 14, 0}, look_.trim)
                                  : paintBush(iso_, {right.x, y, 0}, 16, look_.trim.lighter(.4));

    // Crates take up the whole front of a market, so it gets nothing from below this block. The
    // wares repeat when there are more places than wares.
    if (look_.front == Front::Market) {
        size_t next = 0;
        for (double x = left.x + 12; x < house_.high.x; x += 37)
            paintCrate(iso_, {x, house_.high.y + 15, 0}, look_.wares[next++ % look_.wares.size()]);
        return;
    }
    if (look_.has(Extra::Barrels))
        for (int i = 0; i <= level_; ++i) paintBarrel(iso_, left + Spot{i * 27, -1, 0});
    else if (level_ > 1 && eastern)
        paintBench(iso_, left + Spot{34, 0, 0}, color::red);
    else
        paintBush(iso_, left, 14 + level_ * 2, level_ > 1 ? std::optional(color::pink) : std::nullopt);
    if (look_.has(Extra::Public))
        paintFlag(c_, iso_.at(left + Spot{34, 2, 0}), 130, look_.trim, 1);
    else if (look_.front != Front::Stall && !look_.has(Extra::Barrels))
        paintChalkboard(iso_, front, look_.wares.back());
}

// Two counters without a house.
void Shop::paintOpenAirGrill() const {
    if (c_.isNight())
        iso_.onFloor(0, [&] {
            c_.lit([&] { c_.rect(house_.low.x, house_.low.y, 118, 118, 20).fill(color::lamp.faded(.45)); });
        });
    // Posts and beam stand at the back of the counter and are drawn before it. The subject is
    // placed on the middle of this beam.
    const Spot ends[] = {{house_.low.x, house_.low.y + 4, 0}, {house_.high.x, house_.low.y + 4, 0}}, up{0, 0, 160};
    for (const Spot end : ends) iso_.line({end, end + up}).tube(color::timber, 8);
    iso_.line({ends[0] + up, ends[1] + up}).tube(color::timber, 8);
    for (const double along : {.15, .5, .85})
        paintLantern(c_, iso_.at(ends[0].towards(ends[1], along) + up) + Point{0, 20});
    const Box wing{{house_.low.x, house_.high.y, 0}, {house_.low.x + 28, 40, house_.high.z}};
    // Both walls first, then both slabs, so that the tops run over the corner without a wall
    // cutting through.
    for (const Box& counter : {house_, wing}) paintWalls(iso_, counter, Walls::Bricks, color::brick, look_.trim);
    for (const Box& counter : {house_, wing}) iso_.box(counter.stacked(5).grown(2), color::slate, color::black);
    c_.lit([&] {
        for (const double x : {-46, 0, 46})
            c_.emojiOn(look_.wares[0], iso_.at(house_.top() + Spot{x, 0, 5}), 36, {.outline = 1.3});
        for (const double y : {-24, 20})
            c_.emojiOn(look_.wares[1], iso_.at(wing.top() + Spot{0, y, 5}), 30, {.outline = 1.3});
    });
    paintSmoke(c_, iso_.at(house_.top() + Spot{24, 0, 20}), step_);
    paintSubject(ends[0].towards(ends[1], .5) + up);
    for (const double x : {22, 50}) paintBarrel(iso_, {lot_.low.x + x, lot_.high.y - 20, 0});
    paintStools();
}

// Under the guests of the open-air bar, by its design. The game seats them (src/sprites/animations/ShopRows.cpp).
void Shop::paintStools() const {
    // Two seats for each of the three levels. They must stay in step with where the game puts the
    // guests.
    constexpr Spot seats[3][2] = {
        {{-20, -18, 0}, {37, -33, 0}}, {{86, -11, 0}, {68, 37, 0}}, {{85, -2, 0}, {66, 40, 0}}};
    for (const Spot seat : seats[level_ - 1]) paintStool(iso_, seat, look_.trim);
}

void Shop::paintDecay() const {
    const auto board = [&](Point from, Point to) { c_.line({from, to}).tube(color::wood.darker(.15), 10); };
    for (const Side side : {Side::Left, Side::Right}) {
        iso_.onWall(house_, side, [&](double width, double height) {
            // A crossed pair of boards near each end of the wall: each is 44 wide and starts 10
            // from the edge, which is why the second begins at width - 54.
            for (const double x : {10., width - 54}) {
                board({x, height - 58}, {x + 44, height - 30});
                board({x + 2, height - 26}, {x + 42, height - 54});
            }
        });
    }
    const Point hole = iso_.at(house_.top() + Spot{38, -6, 24});
    c_.star(hole, 21, 6, .6).fill(color::outline);
    c_.line({hole - Point{17, 4}, hole + Point{15, -8}}).tube(color::wood, 5);
    c_.above([&] {
        c_.emoji("🕸", iso_.at({house_.low.x + 22, house_.high.y + 14, 72}), 46, {.material = color::white});
    });
    iso_.line({{0, 70, 2}, {44, 62, 2}}).tube(color::wood.darker(.3), 9);
    // Five leaves from each root, the outer ones first and the upright one last, on top. Blade 2
    // leans .84 from the vertical, about 48 degrees.
    for (const Spot weed : {Spot{-70, 70, 0}, Spot{72, -66, 0}, Spot{-24, 76, 0}, Spot{72, 60, 0}})
        for (const int blade : {-2, 2, -1, 1, 0})
            c_.leaf(iso_.at(weed), iso_.at(weed) + polar(27, blade * .42 - pi / 2), 6).paint(0x93AC5C);
}

void Shop::paintNeonSign() const {
    const Spot foot{lot_.low.x + 22, lot_.high.y - 14, 0};
    const Point centre = iso_.at(foot) - Point{0, 128};
    iso_.line({foot, foot + Spot{0, 0, 90}}).tube(color::slate, 7);
    c_.lit([&] {
        c_.rectAround(centre, 58, 112, 16).paint(look_.trim);
        c_.rectAround(centre, 38, 92, 8).paint(color::cream);
        // Two columns of seven bulbs: the remainder of i picks the side and i / 2 the row, from 42
        // above the centre to 42 below. Rows light up in turn, and an odd change of step swaps
        // them.
        for (int i = 0; i < 14; ++i) {
            const bool on = (i / 2 + step_) % 2;
            c_.circle(centre + Point{i % 2 ? 24 : -24, (i / 2 - 3) * 14}, on ? 4.2 : 3)
                .fill(on ? color::white : color::gold);
        }
        c_.emoji(look_.subject, centre - Point{0, 22}, 36);
        c_.star(centre + Point{0, 22}, 16).paint(step_ % 2 ? color::gold : color::coral);
    });
}

void Shop::paintPoster(int design) const {
    iso_.onWall(house_, Side::Left, [&](double width, double height) {
        c_.at({width * .42, height - 46}, 1, [&] { paintBill(c_, design); });
    });
}

// The game lays this picture half a tile beside the cinema's, which makes up for that.
void Shop::paintCinemaPosters() const {
    // As far back in x as forward in y, which is a move straight sideways on the screen.
    constexpr Spot aside{-tileSide / 2, tileSide / 2, 0};
    iso_.onWall({house_.low + aside, house_.high + aside}, Side::Right, [&](double width, double height) {
        // The bills are centred 120 and 50 from the right edge. Enlarged they are about 55 wide,
        // so some 15 stays free between them.
        for (const int design : {1, 2})
            c_.at({width - 190 + 70 * design, height - 44}, 1.3, [&] { paintBill(c_, design); });
    });
}

void Shop::paintFairyLights() const {
    // Turns off the canvas's outline for whatever is drawn afterwards, not only for this garland.
    c_.setOutline(0);
    paintGarland(iso_, house_, 96, 10);
}

// Uses only the lowest 84 of the house, so neither the roof nor the upper storey appears here.
void Shop::paintBack() const {
    paintPaving(iso_, lot_, color::beige);
    paintStallBack(iso_, house_.between(0, 84), look_);
}

}  // namespace art
