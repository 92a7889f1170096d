/*
 * Sets a person's act in its surroundings. stageScene looks up the words of the shot's scene in a
 * table and calls the staging found there, or plays the act on plain ground. A staging gets its
 * own copy of the act, changes pose, prop or lift, and paints its things before or after one of
 * the play methods, which decides whether they end up behind or before the person. Last come a
 * small sign beside the head, chosen by the beat or else by the scene, and a cloud of smoke.
 */
#include "figures/people/Stage.h"

#include <algorithm>

#include "figures/Framing.h"
#include "figures/Props.h"
#include "figures/animals/Animal.h"

namespace art {
namespace {

using namespace color;

struct Scene {
    Canvas& c;
    const Person& person;
    // A copy, unlike the rest: a staging may change it, while stageScene still places the sign by
    // the act as it came.
    Act act;
    const Shot& shot;

    void play(const Drawing& underFoot = {}) const { perform(c, person, act, underFoot); }
    // For those who touch the ground. The shadow goes first, to lie under the feet, and is as wide
    // as the build asks.
    void playOnGround() const {
        groundShadow(c, person.width + 9);
        play();
    }
    // Moved aside for something that stands before it.
    void playBehind() const {
        c.at({13, 0}, 1, [&] { playOnGround(); });
    }
    // Only what is above a height, sunk by `sink`.
    void playAbove(double height, double sink = 0) const {
        // The clip is set before the shift, so the cut stays at its height while the figure sinks
        // through it.
        c.rect(-100, -200, 200, 200 - height).clip([&] { c.at({0, sink}, 1, [&] { play(); }); });
    }
};

void skis(Scene s) {
    // The skis point down to the left for someone coming and up to the left for someone going
    // away, as in walking. At .3 the ski runs from -6 at its tail to 4.8, and the last 4 bend the
    // tip up.
    const double slope = s.act.pose.back ? -.35 : .3;
    s.play([&] { s.c.curve({{20, -20 * slope}, {-16, 16 * slope}, {-25, 22 * slope - 4}}).tube(red, 4.6); });
    if (s.shot.beat.has("brakes|slips")) s.c.puff({-30, -6}, 14, 9, 7).ball(snow);
}

// The game lets some ride higher than others, below the same rope.
void chairLift(Scene s) {
    // The longer the hanger, the lower the chair hangs from the rope: with 123 it is 11 lower than
    // with the usual 112.
    const double rope = s.shot.scene.has("far below") ? 123 : s.shot.scene.has("close below") ? 100 : 112;
    s.c.line({{-26, -12}, {-35, -20}, {-35, -84}, {-27, -92}, {-27, -rope}}).tube(slate, 5);
    s.c.rect(-30, -15, 60, 10, 4).paint(red);
    skis(s);
    // After the rider, to cover the lap, while the panel above was painted before and stays
    // behind.
    s.c.rect(-33, -32, 46, 19, 5).paint(red);
}

void skates(Scene s) {
    // Makes room for the blades, which lie 3.4 below each foot. Change the two together.
    s.act.lift = 3;
    s.play([&] { s.c.curve({{7, 3.4}, {-7, 3.4}, {-11, 1}}).tube(silver, 3); });
}

void sled(Scene s) {
    const bool wheeled = s.shot.scene.has("wheels");
    // Lifts the rider onto the seat, which is painted first and reaches from 4 to 13 above the
    // ground.
    s.act.lift = 9;
    s.c.path({26, 0}).lineTo({-24, 2}).curveTo({-36, 2}, {-33, -10}).tube(red, 3.6);
    s.c.rect(-28, -13, 54, 9, 4).column(wood);
    if (wheeled) bothSides(s.c, [&] { s.c.circle({17, -2}, 6).fill(silver).tube(black, 3); });
    s.play();
}

void tub(Scene s) {
    s.act.prop = s.person.carried;
    drawRipples(s.c, 44);
    // The inside comes first, then the bather, then the front wall, so that the body seems to
    // stand in the tub.
    s.c.ellipse({0, -22}, 34, 10).paint(timber);
    s.playAbove(18);
    drawTubWall(s.c, 34, 22);
}

void canoe(Scene s) {
    s.act.prop = Phrase("paddle");
    drawRipples(s.c, 66);
    s.c.ellipse({0, -19}, 60, 8).paint(timber);
    // The hull painted next dips to 16 above the water at its middle and rises to both ends, so it
    // hides the cut at 13.
    s.playAbove(13);
    s.c.path({-70, -30})
        .curveTo({0, -2}, {70, -30})
        .curveTo({62, 0}, {30, 0})
        .lineTo({-30, 0})
        .curveTo({-62, 0}, {-70, -30})
        .close()
        .paint(red);
}

void seatedInside(Scene s) { s.playAbove(13); }

void water(Scene s) {
    // How far the hips go below the ground line. For someone standing at the usual build, 2 leaves
    // the upper body out of the water, 36 sinks the neck to 2 below the line so that only the head
    // shows, and 62 takes even the middle of the head 6 below it.
    const double depth = s.shot.beat.has("bubbles|dives") ? 62 : s.shot.beat.has("dish") ? 36 : 2;
    drawRipples(s.c, 38 + s.shot.swing() * 4);
    s.playAbove(4, s.person.legs + depth);
    // Painted over the swimmer, and open at the far side, where the body would hide it.
    if (s.shot.scene.has("ring")) s.c.arc({0, -9}, 24, 8, -.5, pi + .5).tube(yellow, 11);
}

void withCat(Scene s) {
    const Phrase& beat = s.shot.beat;
    Stance stance{
        .posture = Posture::Sitting, .mood = s.act.pose.mood, .stride = s.shot.swing(), .wag = s.shot.swing()};
    // Later words win: a beat that names both a lap and rolling gives a cat on its back.
    if (beat.has("lap|strokes|yawn|sleep|brushes")) stance.posture = Posture::Curled;
    if (beat.has("rolls")) stance.posture = Posture::OnBack;
    if (beat.has("waves")) stance.paw = s.shot.swing();
    // A waving beat itself names the thing to hold. In others the hands are empty.
    s.act.prop = beat.has("waves") ? beat : Phrase();
    s.playBehind();
    s.c.at({-27, 3}, .62, [&] { s.c.mirrored(0, [&] { drawAnimal(s.c, Animal(familyCat), stance); }); });
}

void hatTrick(Scene s) {
    s.act.prop = s.person.carried;
    s.playBehind();
    // Nothing shows up to frame 3, then the cat rises by 7 a frame until it stops at 28 in frame
    // 7. The hat must come after it, to hide what is still inside.
    const double rise = std::clamp(s.shot.frame - 3, 0, 4) * 7;
    if (rise > 0)
        s.c.at({-28, 2 - rise}, .55, [&] { drawAnimal(s.c, Animal(familyCat), {.posture = Posture::Peeking}); });
    s.c.rect(-42, -24, 28, 25, 4).column(black);
    s.c.rect(-47, -27, 38, 6, 3).paint(black);
}

void loveSeat(Scene s) {
    const Person mother("woman, slim; light; brown bun; -; coral dress, white apron, brown shoes; -");
    Act hers{
        .pose = {.hands = hands::chest, .legs = legs::seated, .mood = mood::content, .tilt = s.shot.swing() * .08}};
    if (s.shot.frame > 1) hers.prop = Phrase("chocolate heart");
    // Hers is the only gift, so the person's own prop is put away. He or she sits 6 higher in the
    // picture, thus farther off, and is painted first.
    s.act.prop = {};
    s.c.at({22, -6}, .82, [&] { s.play(); });
    // Figures face left, so she is mirrored to look at the person beside her.
    s.c.at({-22, 0}, .82, [&] { s.c.mirrored(0, [&] { perform(s.c, mother, hers); }); });
}

void easel(Scene s) {
    s.playBehind();
    s.c.line({{-44, 2}, {-34, -62}, {-24, 3}}).tube(wood, 3.4);
    s.c.rect(-48, -58, 26, 30, 2).paint(white);
    s.c.emoji("🌳", {-35, -43}, 19);
}

void snowman(Scene s) {
    const int frame = s.shot.frame;
    // Grows from 9 to 18 by frame 3. The centre rises with it, which keeps the ball's foot at 2.
    const double radius = 9 + std::min(frame, 3) * 3;
    s.playBehind();
    s.c.circle({-28, 2 - radius}, radius).ball(snow);
    if (frame < 4) return;
    // The body's top is at -34 and the head reaches down to -29, so the two overlap without a gap.
    // Face, hat and arm then join one by one and stay.
    s.c.circle({-28, -42}, 13).ball(snow);
    if (frame > 5) drawFace(s.c, {-29, -43}, .4);
    if (frame > 6) s.c.polygon({{-37, -51}, {-34, -64}, {-22, -64}, {-19, -51}}).column(red);
    if (frame > 8) s.c.line({{-42, -24}, {-49, -36}}).tube(timber, 3);
}

void spinningTop(Scene s) {
    // The top leaves the hand in the same frame in which it appears on the ground, so there are
    // never two and never none.
    if (s.shot.frame > 2) s.act.prop = {};
    s.playBehind();
    if (s.shot.frame < 3) return;
    turnedAt(s.c, {-30, 2}, s.shot.swing() * .3, [&] {
        s.c.polygon({{0, 0}, {-11, -11}, {11, -11}}).column(wood);
        s.c.ellipse({0, -12}, 11, 4).paint(red);
    });
}

void hoop(Scene s) {
    // The hoop starts 5 above the hips and is 16 above them from frame 5 on.
    const Point centre{s.shot.swing() * 10, -s.person.legs - (s.shot.frame > 4 ? 16 : 5)};
    s.act.prop = {};
    s.act.pose.hands = s.shot.beat.has("arms up") ? hands::up : hands::wide;
    // Leans away from the side to which the hoop swings.
    s.act.pose.lean = -s.shot.swing() * .12;
    // The far half goes behind the person and the near half, below, in front.
    s.c.arc(centre, 32, 9, pi, 2 * pi).tube(yellow, 3.6);
    s.playOnGround();
    s.c.arc(centre, 32, 9, 0, pi).tube(yellow, 3.6);
}

void puppetShow(Scene s) {
    const Phrase& beat = s.shot.beat;
    const double hop = s.shot.swing() * 4, chase = beat.has("chase") ? std::sin(s.shot.sinceBeat * .9) * 8 : 0;
    s.act.prop = {};
    // The hands carry the same hop and chase as the puppets below, so each puppet stays 10 above
    // its hand. Change both places together. While the curtain is shut or someone peeps, the hands
    // keep the act's pose and no puppets show.
    if (!beat.has("curtain|peeps")) s.act.pose.hands = {{{-32 + chase, 6 + hop}, {32 + chase, 6 - hop}}};
    s.playOnGround();
    if (beat.has("curtain|peeps")) return;
    const double y = -s.person.legs - s.person.torso - 4;
    s.c.emoji("🐱", {-33 + chase, y + hop - (beat.has("boo") ? 18 : 0)}, 25, {.outline = 1});
    if (!beat.has("strolls")) s.c.emoji(s.shot.frame < 48 ? "👻" : "🐭", {33 + chase, y - hop}, 25, {.outline = 1});
}

void broomFlight(Scene s) {
    s.act.pose.legs = legs::seated;
    s.act.pose.hands = hands::low;
    s.act.lift = 14;
    turnedAt(s.c, {8, -25}, -pi / 2 + .12, [&] { drawProp(s.c, s.person.carried); });
    s.c.line({{-40, -31}, {0, -26}}).tube(wood, 3.6);
    s.play();
}

void vanishing(Scene s) {
    // From the word "log" on the beat, the log stands in the person's place, without a shadow.
    if (!s.shot.beat.has("log")) return s.playOnGround();
    s.c.emojiOn("🪵", {}, 42);
}

void onlyArms(Scene s) {
    // Where the hand of a usual build would be, counted from the ground, though no body is
    // painted.
    const Point hand = s.act.pose.hands[0] - Point{0, s.person.legs + s.person.torso};
    s.c.at(hand, 1, [&] { drawProp(s.c, s.act.prop); });
    s.c.circle(hand, 4.6).paint(s.person.skin);
}

void onlyProp(Scene s) {
    s.c.at({3, -6}, 1.3, [&] { drawProp(s.c, s.shot.scene); });
}

// Without the shadow, which would put the person on the ground.
void offTheGround(Scene s) { s.play(); }

struct Staging {
    std::string_view words;
    void (*draw)(Scene);
};

// clang-format off
constexpr Staging stagings[] = {
    {"not the boy", onlyProp}, {"only the arms", onlyArms}, {"chair lift", chairLift}, {"skis", skis}, {"skates", skates},
    {"sled|on a tray", sled}, {"tub", tub}, {"canoe", canoe}, {"drives", seatedInside}, {"swims|bathes", water}, {"cat from his hat", hatTrick},
    {"ground with a cat|brush a cat", withCat}, {"love seat", loveSeat}, {"easel", easel}, {"snowman", snowman},
    {"wooden top", spinningTop}, {"hoop", hoop}, {"puppet show", puppetShow}, {"on her broom", broomFlight},
    {"in the bamboo", vanishing}, {"sits|rides|slides|flies|bench|string|lies", offTheGround},
};

struct Effect {
    std::string_view words, emoji;
    Point at;  // from the middle of the head
    double size;
    bool thin = false;  // and lost before dark things without a light rim
};

constexpr Effect effects[] = {
    {"sings|singing|hums|yodels|strums|music|accordion|horn|baton|to the beat|drum", "🎵", {-41, -46}, 16, true},
    {"hearts|cheeks red|chocolate heart", "💕", {34, -36}, 19}, {"sleep|nods off", "💤", {41, -45}, 16, true},
    {"flash|shining|amazed|lit", "✨", {-36, -22}, 22}, {"cherry trees", "🌸", {35, -36}, 13},
    {"first snow", "❄", {-35, -32}, 15}, {"wipes his brow|slips|runs|misses", "💦", {-35, -26}, 15},
    {"bubbles rise", "🫧", {-36, -26}, 20},
};
// clang-format on

void drawEffect(Canvas& c, const Effect& effect, Point at) {
    const Drawing sign = [&] { c.emoji(effect.emoji, at, effect.size); };
    // The rim is drawn only for thin signs, which need it to show up on dark things.
    effect.thin ? c.outlined(sign, 1.6, white) : sign();
}

}  // namespace

void stageScene(Canvas& c, const Person& person, const Act& act, const Shot& shot) {
    const Scene scene{c, person, act, shot};
    // No matching words give null, and then the act plays on the ground.
    const Staging* staging = shot.scene.firstOf(stagings);
    staging ? staging->draw(scene) : scene.playOnGround();
    // Follows the pose roughly: a lean moves the head sideways, and a low hip brings it down by .8
    // of the difference. Seated, with the hip at 17 and not 24, the signs come 5.6 lower.
    const Point head{std::sin(act.pose.lean) * (person.torso + 22),
                     -person.headHeight() + (legs::standing.hip - act.pose.legs.hip) * .8};
    // What happens at the moment counts for more than where it happens, so the scene is asked only
    // if the beat names no sign.
    const Effect* effect = shot.beat.firstOf(effects);
    if (!effect) effect = shot.scene.firstOf(effects);
    if (effect) c.above([&] { drawEffect(c, *effect, head + effect->at + Point{0, shot.swing() * 4}); });
    // Last, since it has to hide the person. A beat that names a ball as well as smoke gets no
    // cloud.
    if (shot.beat.has("smoke") && !shot.beat.has("ball")) c.puff({0, -50}, 46, 52, 9).ball(white);
}

}  // namespace art
