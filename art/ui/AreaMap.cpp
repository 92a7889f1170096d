#include "core/Strings.h"
#include "kit/Random.h"
#include "ui/Pieces.h"
#include "ui/Symbols.h"

// The sea chart. Every area is an island, drawn on a plan of 180 x 130 whatever the size of its frame.
namespace art::ui {
namespace {

constexpr Point islandCentre{90, 80};

// The looks of one area share the number in their names, and with it the coast.
Shape coast(const Face& f, double grown, double drop = 0) {
    const std::vector<int> numbers = numbersIn(f.picture.name);
    Random random(numbers.empty() ? 0 : numbers.front());
    Points points;
    for (int i = 0; i < 11; ++i) {
        const Point way = polar(random.between(.84, 1), i * 2 * pi / 11);
        points.push_back(islandCentre + Point{way.x * (74 + grown), way.y * (35 + grown) + drop});
    }
    return f.c.blob(points);
}

void onPlan(const Face& f, const Drawing& drawing) {
    const double scale = f.w() / 180;
    f.c.at({0, (f.h() - 130 * scale) / 2}, scale, drawing);
}

void land(const Face& f, Color ground) {
    coast(f, 4, 4).fill(color::earth);
    coast(f, 4).fill(color::sand);
    coast(f, -4, -2).vertical(ground.lighter(.25), ground).stroke(ground.darker(.3), 1.2);
}

// The icons: a landmark behind, a shop in the middle and a speciality beside it.
void sights(const Face& f, double scale) {
    const auto place = [&](size_t index, Point at, double size) {
        symbol(f, f.icon(index), at * scale + Point{0, (f.h() - 130 * scale) / 2}, size * scale);
    };
    place(0, {48, 56}, 50);
    place(2, {136, 66}, 40);
    place(1, {94, 56}, 76);
}

void island(const Face& f) {
    onPlan(f, [&] {
        if (f.on()) f.c.below([&] { coast(f, 12, 2).stroke(color::white, 3).fill(color::yellow); });
        land(f, f.on() ? f.color.lighter(.15) : f.color);
    });
    sights(f, f.w() / 180);
}

void cloudedIsland(const Face& f) {
    onPlan(f, [&] {
        land(f, color::stone);
        for (const Point at : {Point{54, 66}, {126, 62}, {92, 84}}) cloud(f.c, at, 86);
    });
    symbol(f, "lock", f.whole().at(.5, .44), f.h() * .32);
}

void surf(const Face& f) {
    f.c.setOutline(0);
    onPlan(f, [&] { coast(f, 11, 2).fill(shine.faded(.25)).stroke(shine.faded(.7), 1.6); });
}

void openSea(const Face& f) {
    f.shape(f.body(), 14).radial(f.middle(), f.w() * .6, {{0, 0x9BE0F2}, {1, 0x55B6E4}});
    Random random(f.picture.name);
    for (int i = 0; i < 60; ++i) {
        const Point at = f.whole().at((i % 10 + .5) / 10, (i / 10 + .5) / 6) + random.inBox(28, 26);
        f.c.arc(at - Point{7, 0}, 7, 4, pi, 0).arc(at + Point{7, 0}, 7, 4, pi, 0).stroke(shine.faded(.5), 2);
    }
    symbol(f, "🐋", {48, 462}, 52);
    symbol(f, "⛵", {972, 232}, 50);
    symbol(f, "🧭", {980, 40}, 46);
}

void signboardAt(const Face& f, Rect board) {
    const Rect sheet = panel(f, board, f.color, 0, card, 3.5);
    write(f, f.words, sheet.cut(8, 1, 8, 1), 21);
}

void signboard(const Face& f) { signboardAt(f, f.body()); }

// One picture with its name: its button is all but invisible.
void pearlIsland(const Face& f) {
    f.c.below([&] { coast(f, 11, 2).fill(shine.faded(.3)); });
    land(f, color::pink.lighter(.5));
    symbol(f, "🌴", {58, 52}, 58);
    symbol(f, "shellfish_harvestable_01.png", {112, 56}, 80);
    symbol(f, "pearl", {106, 50}, 19);
    signboardAt(f, f.body().cut(15, 103, 15, 0));
}

}  // namespace

Looks areaMapLooks() {
    return {{"island", island},   {"cloudedIsland", cloudedIsland}, {"surf", surf}, {"pearlIsland", pearlIsland},
            {"openSea", openSea}, {"signboard", signboard}};
}

}  // namespace art::ui
