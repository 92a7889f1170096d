/*
 * Draws one person as layers painted from far to near. drawPerson makes a short-lived Puppet,
 * whose draw paints what lies behind the body, then the legs, then the upper body, in one order
 * for the front view and another for the back view. Feet are placed from the ground, while the
 * upper body is drawn with the hip as its origin, so that it leans in one piece. Poses are
 * measured on the usual build below, and handAt and leg fit them to the person. walking makes the
 * pose for one moment of a step.
 */
#include "figures/people/Puppet.h"

#include <algorithm>

#include "figures/Framing.h"
#include "figures/people/Clothes.h"
#include "figures/people/Head.h"

namespace art {
namespace {

constexpr double usualLegs = 24, usualTorso = 34, usualWidth = 16;

// A soft limb that bends to one side when its ends are nearer than its length.
struct Limb {
    // The bend is the control point of a quadratic curve, so the limb itself goes only half way
    // out to it.
    Point root, bend, end;

    Limb(Point root, Point end, double length, double side) : root(root), end(end) {
        const Point along = end - root;
        // At least 1, because the bend is divided by it and both ends may meet in one point.
        const double distance = std::max(along.length(), 1.);
        // For a hand hanging down on the usual build the distance is 20.6 and the length 21.76, so
        // the slack is about 7 and the bend lies 4.2 off the middle. Ends farther apart than the
        // length give 0: a straight limb that still reaches its end.
        const double slack = std::sqrt(std::max(0., length * length - distance * distance));
        bend = root.towards(end, .5) + Point{-along.y, along.x} * (side * slack * .6 / distance);
    }
    Point at(double part) const { return root.towards(bend, part).towards(bend.towards(end, part), part); }
    // Cuts the same curve short without changing its course, so a sleeve lies exactly along the
    // arm beneath it.
    Shape upTo(Canvas& c, double part) const { return c.path(root).curveTo(root.towards(bend, part), at(part)); }
};

class Puppet {
public:
    Puppet(Canvas& c, const Person& person, const Pose& pose, const Extras& extras)
        : c(c), person(person), pose(pose), extras(extras), hip(pose.legs.hip * person.legs / usualLegs) {}

    void draw() {
        if (extras.overhead) upperBody([&] { c.at(handAt(0), 1, extras.overhead); });
        if (!pose.back) upperBody([&] { behindBody(); });
        // The foot that is lower in the picture is nearer, and its leg must come last to cover the
        // other. When both are level, the trailing leg comes last.
        const bool leadingIsNearer = pose.legs.feet[0].y > pose.legs.feet[1].y;
        leg(leadingIsNearer);
        leg(!leadingIsNearer);
        upperBody([&] { pose.back ? fromBehind() : fromFront(); });
    }

private:
    void upperBody(const Drawing& drawing) { turnedAt(c, {0, -hip}, pose.lean, drawing); }

    // The head tilts about the top of the neck, and its origin lies 22 above that, as in
    // headHeight. The headless get no hair and no headwear either, since those are drawn through
    // here too.
    void atHead(const Drawing& drawing) {
        if (person.hair.has("headless")) return;
        turnedAt(c, {0, -person.torso - pose.neck}, pose.tilt, [&] { c.at({0, -22}, 1, drawing); });
    }

    // Seen from the front this goes behind the legs and torso, seen from behind it covers them.
    void worn() {
        drawTrain(c, person, hip, pose.sway);
        if (extras.onBack) c.at({0, -person.torso}, 1, extras.onBack);
    }

    void behindBody() {
        atHead([&] { drawHairBehind(c, person, pose.sway); });
        worn();
    }

    void torso() {
        const double y = -person.torso;
        if (pose.neck > 0)
            c.path({0, y + 3})
                .curveTo({pose.neck * .6, y - pose.neck * .4}, {-pose.neck * .6, y - pose.neck * .6},
                         {0, y - pose.neck})
                .tube(person.skin, 10);
        drawTorso(c, person, hip, pose.sway, pose.back);
        if (person.hair.has("headless")) c.at({0, y}, 1, [&] { emptyCollar(); });
    }

    // With a cold flame where the head was.
    void emptyCollar() {
        c.ellipse({0, 0}, 13, 6).paint(person.skin);
        c.ellipse({0, 0}, 9, 3.6).fill(ink);
        c.lit([&] {
            for (const double size : {1., .55})
                c.path({0, 2})
                    .curveTo({-17 * size, -6 * size}, {-6 * size, -18 * size}, {(3 + pose.sway * 4) * size, -32 * size})
                    .curveTo({4 * size, -20 * size}, {17 * size, -6 * size}, {0, 2})
                    .paint(color::sky.mixed(color::white, 1.2 - size));
        });
    }

    // An arm that hangs well to the side, as at {-22, 27}, goes behind the torso, while one held
    // before the chest, as at {-13, 17}, must cover it and the head. The held thing comes between
    // arms and hands, so that the fingers close over it.
    void fromFront() {
        const bool leadingHangs = pose.hands[0].x < -17 && pose.hands[0].y > 18;
        if (leadingHangs) arm(0);
        torso();
        atHead([&] { drawHead(c, person, pose.mood); });
        if (!leadingHangs) arm(0);
        arm(1);
        held();
        hand(0);
        hand(1);
    }

    // What is held before the body is now farthest away. A trailing arm stays behind the torso if
    // its hand reaches across to the front, at x 12 or less.
    void fromBehind() {
        held();
        const bool trailingHangs = pose.hands[1].x > 12;
        wholeArm(0);
        if (!trailingHangs) wholeArm(1);
        torso();
        if (trailingHangs) wholeArm(1);
        worn();
        atHead([&] { drawHeadFromBehind(c, person, pose.sway); });
    }

    // Turns a place measured from the neck into one measured from the hip. With a width of 20 a
    // hand at x -22 moves out by the full 4, one near the middle hardly at all. Only heights below
    // the neck shrink with the torso, so raised hands keep their distance from the head.
    Point handAt(int side) const {
        const Point hand = pose.hands[side];
        const double outwards = std::clamp(hand.x / 20, -1., 1.) * (person.width - usualWidth);
        return {hand.x + outwards, hand.y * (hand.y > 0 ? person.torso / usualTorso : 1) - person.torso};
    }

    void held() {
        if (extras.atHand) c.at(handAt(0), 1, extras.atHand);
    }

    void arm(int side) {
        const double sign = side ? 1 : -1;
        const bool lifted = pose.hands[side].y < 16 && pose.hands[side].x * sign > 12;  // then the elbow points down
        const Point shoulder{sign * (person.width - 4), 9 - person.torso};
        const Limb arm(shoulder, handAt(side), person.torso * .64, lifted ? sign : -sign);
        const Cover sleeve = sleeveOf(person);
        // Skin shows only beyond a sleeve that is not full. A full one stops at .86 of the arm,
        // and the hand covers the rest.
        if (sleeve.length < 1) arm.upTo(c, 1).tube(person.skin, 7.5);
        if (sleeve.length > 0)
            arm.upTo(c, sleeve.length * .86).tube(sleeve.color.toned(side ? -.1 : .06), sleeve.width);
    }

    void wholeArm(int side) {
        arm(side);
        hand(side);
    }

    void hand(int side) {
        const Garment* gloves = person.wears("gloves|paws");
        c.circle(handAt(side), 4.6).paint(gloves ? gloves->color : person.skin);
    }

    void leg(int side) {
        const double scale = person.legs / usualLegs, stance = (person.width - usualWidth) * (side ? .3 : -.3);
        const Point step = pose.legs.feet[side];
        // The step grows with half the change in leg length: at half the usual legs, 13 becomes
        // 9.75. Heights shrink for short legs but never grow for long ones.
        const Point foot{step.x * (1 + scale) / 2 + stance, step.y * std::min(scale, 1.)};
        // The ankle is 7 above the foot, and the leg is shorter by as much. The side of 1 sends
        // the knee ahead, to negative x.
        const Limb leg({(side ? 7 : -7) + stance, -hip}, foot - Point{0, 7}, person.legs * .9 - 7, 1);
        const Cover trousers = trouserLegOf(person);
        if (extras.underFoot) c.at(foot, 1, extras.underFoot);
        if (trousers.length < 1) leg.upTo(c, 1).tube(person.skin, 8.5);
        if (trousers.length > 0)
            leg.upTo(c, trousers.length * .95).tube(trousers.color.toned(side ? -.14 : 0), trousers.width);
        shoe(foot, leg);
    }

    void shoe(Point foot, const Limb& leg) {
        const Garment* shoes = person.wears("shoes|sneakers|boots|sandals|clogs|paws|waders");
        const Garment* socks = person.wears("socks");
        const Garment* shaft = shoes && shoes->words.has("boots") ? shoes : socks;
        // Open means that the foot shows its sock or skin: in sandals, in socks alone, or barefoot
        // without trousers. With trousers and neither shoes nor socks it gets plain timber shoes.
        const bool open = shoes ? shoes->words.has("sandals") : socks || !person.wears("trousers");
        if (shaft) c.line({leg.at(.88), leg.end}).tube(shaft->color, shaft == socks ? 8.5 : 11.5);
        const Color color = !open ? (shoes ? shoes->color : color::timber) : socks ? socks->color : person.skin;
        c.at(foot, 1, [&] {
            c.path({5.5, 0}).curveTo({8, -9}, {-9, -11}, {-9, -2}).curveTo({-9, 1.5}, {2, 1.5}, {5.5, 0}).ball(color);
            if (shoes && shoes->words.has("sandals|sneakers"))
                c.path({-8, -.6}).curveTo({-2, 1.4}, {5, -.4}).stroke(open ? shoes->color : color.darker(.4), 2);
        });
    }

    Canvas& c;
    const Person& person;
    const Pose& pose;
    const Extras& extras;
    const double hip;
};

}  // namespace

// A stride runs from -1 to 1, and its sign says which foot is ahead.
Pose walking(double stride, bool back) {
    const Point step = Point{-6.5, back ? -2.6 : 2.6} * stride;
    const double reach = std::abs(stride);
    Pose pose{.tilt = stride * .045, .sway = stride, .back = back};
    // The body is highest while the legs pass each other, at 25.6, and sinks to 23 at full stride.
    // Standing still leaves it at 24.
    pose.legs.hip += reach > 0 && reach < 1 ? 1.6 : -reach;
    // The feet start 7 to either side, so a backward stride needs longer steps to cross them: at
    // -1 they land at 2.75 and -6, where plain steps of 6.5 would leave them side by side. The
    // foot behind is also lifted by 2.
    pose.legs.feet[0] = pose.legs.feet[0] + Point{step.x * (stride < 0 ? 1.5 : 1), step.y - (stride < 0) * 2};
    pose.legs.feet[1] = pose.legs.feet[1] - Point{step.x * (stride < 0 ? 2 : 1), step.y + (stride > 0) * 2};
    // The arms swing against the feet. At full stride this hand comes to -17.5, just within the
    // limit at which fromFront still takes it for hanging.
    pose.hands[0] = pose.hands[0] + Point{stride * 4.5, -reach * 2.5};
    pose.hands[1] = pose.hands[1] + Point{stride * -6, -reach * 2.5};
    return pose;
}

void drawPerson(Canvas& c, const Person& person, const Pose& pose, const Extras& extras) {
    Puppet(c, person, pose, extras).draw();
}

}  // namespace art
