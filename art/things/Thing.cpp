/*
 * Supplies the measures and basic parts that models draw with, and the placing of repeated parts.
 * Building a Thing takes the animation step from the picture's name; the helpers then answer from
 * the look and paint on the shared canvas. Look and picture are held by reference, so both must
 * outlive the Thing. Ring, grid and strew collect their places first and sort them, so that nearer
 * parts are painted over farther ones.
 */
#include "things/Thing.h"

#include <cairo.h>

#include <algorithm>

namespace art::things {
namespace {

template <class Place, class Depth>
void callInOrder(std::vector<std::pair<Place, int>> places, Depth depth, const std::function<void(Place, int)>& call) {
    // Stable, so places of equal depth keep the order they were made in. The index travels with
    // its place and still tells the original position.
    std::ranges::stable_sort(places, {}, [&](const auto& place) { return depth(place.first); });
    for (const auto& [place, index] : places) call(place, index);
}

double depthOf(Spot spot) { return spot.x + spot.y; }

}  // namespace

Thing::Thing(Canvas& canvas, const Look& look, const Picture& picture)
    : c(canvas), iso(canvas, {}), random(look.seed), look_(look), picture_(picture) {
    // Names count from 1: a last number of 3 gives step 2, and a name without numbers gives step
    // 0.
    step = std::max(numberFromEnd(0) - 1, 0);
    for (const auto& [list, length] : picture.filling.length)
        if (list >= 'i' && list <= 'k') steps = length;
    // The "frames" option overrides the length found in the lists; with neither there are 2 steps.
    steps = int(number("frames", std::max(steps, 2)));
}

Color Thing::color(int index) const {
    return look_.colors.empty() ? color::wood : look_.colors[index % look_.colors.size()];
}

Color Thing::accent(int index, int skipped) const {
    const int left = int(look_.colors.size()) - skipped;
    // Three colours with one skipped leave 2, so index 3 gives colour 1 + 3 % 2 = 2. With none
    // left the rainbow steps in.
    return left > 0 ? look_.colors[skipped + index % left] : color::rainbow[index % std::size(color::rainbow)];
}

std::string_view Thing::symbol(int index) const {
    return look_.emoji.empty() ? std::string_view() : look_.emoji[index % look_.emoji.size()];
}

int Thing::numberFromEnd(int index) const {
    const std::vector<int> numbers = numbersIn(picture_.name);
    return size_t(index) < numbers.size() ? numbers.rbegin()[index] : 1;
}

Box Thing::box(Spot foot, double sizeX, double sizeY, double height, Color color) const {
    const Box box = Box::on(foot, sizeX, sizeY, height);
    iso.box(box, color);
    return box;
}

void Thing::post(Spot foot, double height, double width, Color color) const {
    const Point base = at(foot);
    c.rect(base.x - width / 2, base.y - height, width, height + width / 4, width / 3).column(color);
}

void Thing::stand(Point foot, double size, int index) const { c.emojiOn(symbol(index), foot, size, {.outline = 1.4}); }

void Thing::badge(Point centre, double size, int index) const {
    c.emoji(symbol(index), centre, size, {.outline = 1.2});
}

void Thing::shine(const Drawing& drawing) {
    hasShone_ = true;
    c.lit(drawing);
}

void Thing::glow(Point centre, double radius, Color color, double strength) {
    if (!lightsOn()) return;
    // Set before the room is measured: on the 1 by 1 canvas of hasOwnLight no glow fits, but the
    // lamp must still count.
    hasShone_ = true;
    Point pixel = centre, reach{radius, 0};
    cairo_user_to_device(c.cairo(), &pixel.x, &pixel.y);
    cairo_user_to_device_distance(c.cairo(), &reach.x, &reach.y);
    const double room = std::min({pixel.x, pixel.y, c.width() - pixel.x, c.height() - pixel.y});
    // Shrinks the radius to the nearest edge: with 50 pixels of room and a reach of 200, a quarter
    // remains.
    if (room > 1) c.glow(centre, radius * std::min(1., room / reach.length()), color, strength * (1 + .16 * sway()));
}

void spread(int count, double first, double last, const std::function<void(double, int)>& call) {
    // A single call gets the middle of the range, which also avoids dividing by zero.
    for (int i = 0; i < count; ++i) call(first + (last - first) * (count > 1 ? i / (count - 1.) : .5), i);
}

void ring(int count, double radius, const std::function<void(Spot, int)>& call, double turn) {
    std::vector<std::pair<Spot, int>> places;
    for (int i = 0; i < count; ++i) {
        const Point place = polar(radius, 2 * pi * (i + turn) / count);
        places.push_back({{place.x, place.y, 0}, i});
    }
    callInOrder(places, depthOf, call);
}

void grid(int countX, int countY, double reach, const std::function<void(Spot, int)>& call) {
    std::vector<std::pair<Spot, int>> places;
    spread(countX, -reach, reach, [&](double x, int i) {
        spread(countY, -reach, reach, [&](double y, int j) { places.push_back({{x, y, 0}, i * countY + j}); });
    });
    callInOrder(places, depthOf, call);
}

void strew(int count, Point centre, double radiusX, double radiusY, const std::function<void(Point, int)>& call) {
    constexpr double goldenAngle = 2.39996;
    std::vector<std::pair<Point, int>> places;
    for (int i = 0; i < count; ++i) {
        // The root gives each point an equal share of the area; without it they would crowd in the
        // middle.
        const Point unit = polar(std::sqrt((i + .3) / count), i * goldenAngle + 1);
        places.push_back({centre + Point{unit.x * radiusX, unit.y * radiusY}, i});
    }
    callInOrder(
        places, [](Point point) { return point.y; }, call);
}

}  // namespace art::things
