/*
 * Reads from the words of a shot what an animal does, and paints it so. paintAnimal first builds
 * the animal with the things that this shot adds, then its stance from the table of cues, and
 * hands both to drawScene, which may put ripples or a mound of snow in the animal's place. The
 * stance is gathered in steps: defaults from the frame, then the scene's words, then the beat's.
 * Their order matters, as a later cue overrides posture and mood.
 */
#include "figures/animals/Animals.h"

#include "figures/Framing.h"

namespace art {
namespace {

using enum Posture;
using namespace mood;

constexpr int usualHeight = 100, tallHeight = 150;

// An empty posture or mood leaves the one found before, while the numbers are added to what is
// there.
struct Cue {
    std::string_view words;
    std::optional<Posture> posture;
    std::optional<Mood> mood;
    double stoop = 0, tilt = 0, paw = 0;
};

// All that match apply, later ones over earlier ones; first for the scene, then for the beat.
// clang-format off
constexpr Cue cues[] = {
    {.words = "sits|head and paws|eats at|drinks at|drinks from|fishes|bathes|plays with|looks at|rides|behind stand|crumbs|nibbles", .posture = Sitting},
    {.words = "sleeps|sinks|lies|crouches|wiggles|tucked", .posture = Curled},
    {.words = "hind legs|scratches the|rises|lifts|on the spot|bows|flaps|wings|flies|leaps", .posture = Upright},
    {.words = "rolls|on its back|kicks", .posture = OnBack},
    {.words = "swims|swim|stop", .posture = Swimming},
    {.words = "looks out|upper half|head out|hides in the grass", .posture = Peeking},
    {.words = "sleeps|asleep|eyes shut|blinks|shuts|plain wall|rests", .mood = asleep},
    {.words = "awake|looks", .mood = calm},
    {.words = "one eye|peeks", .mood = cheeky},
    {.words = "drunk|dances|honks|beak open|open|spouts|leaps|tongue|smiles|kicks", .mood = merry},
    {.words = "beak shut", .mood = calm},
    {.words = "sulks", .mood = sad},
    {.words = "sighs|squints|washes|lucky", .mood = content},
    {.words = "sneezes|yawns", .mood = singing},
    {.words = "chews|nibbles", .mood = chewing},
    {.words = "bites|head down|pecks|sniffs|digs|pulls hay|neck under|bows|hat down", .mood = asleep, .stoop = 1},
    {.words = "laps|drinks over|drinks at", .mood = Mood{Eyes::Shut, Mouth::Tongue}, .stoop = .7},
    {.words = "left paw|paw up|paw raised|licks|dips|lifts|hat up|towel left|wipes", .paw = 1},
    {.words = "right paw|towel right|scratches its|shakes it", .paw = -1},
    {.words = "left", .tilt = -.2},
    {.words = "right|turns|face", .tilt = .2},
};
// clang-format on

void follow(Stance& stance, const Phrase& text) {
    // A row counts once, however many of its words match. "left paw up" gives a paw of 1 by one
    // row and a tilt of -.2 by the row for "left"; a text with both "left paw" and "right paw"
    // ends at a paw of 0.
    for (const Cue& cue : cues) {
        if (!text.has(cue.words)) continue;
        stance.posture = cue.posture.value_or(stance.posture);
        stance.mood = cue.mood.value_or(stance.mood);
        stance.stoop += cue.stoop;
        stance.tilt += cue.tilt;
        stance.paw += cue.paw;
    }
}

// The first animals stand in their second frame, like people; the later ones in their first.
int standingFrame(const Shot& shot) { return shot.words.has("animal") ? 0 : 1; }

// Works on an Animal of its own, so the extra things last for this shot only.
Animal dressedFor(const Shot& shot) {
    Animal animal((*shot.figure)["look"]);
    if (shot.words.has("ticket")) animal.things.emplace_back("tickets");
    if (shot.beat.has("tray|on the spot") && shot.scene.has("serves")) animal.things.emplace_back("tea");
    if (shot.scene.has("walks in|walks with|walks off|jumps along|towel|wool"))
        for (const Phrase& thing : shot.scene.partedAt("with")) animal.things.push_back(thing);
    return animal;
}

void drawSnowBurrow(Canvas& c, const Shot& shot) {
    c.puff({shot.swing() * 6, -9}, 32, 12, 8).ball(color::snow);
    if (shot.beat.has("hole")) c.ellipse({0, -12}, 13, 5).fill(color::slate);
}

// In the colour of the giant fir tree, for who looks out of it.
void drawFirNeedles(Canvas& c) {
    constexpr Color fir = 0x2C7350;
    c.above([&] {
        Shape needles = c.path({-36, 5});
        // Six tips, 12 apart. The outer ones are 3 above the ground and those beside the middle
        // 7.8, so the row bulges upwards; the last notch ends at x = 36.
        for (int x = -30; x <= 30; x += 12)
            needles.lineTo({x, std::abs(x) * .2 - 9}).lineTo({x + 6, std::abs(x) * .2 - 2});
        needles.fill(fir).stroke(fir.darker(.5), 1.6);
    });
}

// The early returns go from the beats that show no animal to the fir tree, and what is left is the
// usual drawing.
void drawScene(Canvas& c, const Animal& animal, const Stance& stance, const Shot& shot) {
    if (shot.beat.has("splash|rings")) return drawRipples(c, 26 + shot.frame * 8);
    if (shot.beat.has("mound|hole|only the tail")) return drawSnowBurrow(c, shot);
    if (shot.scene.has("fir tree") && shot.beat.has("eyes|nose")) {
        // With the nose to be seen the head stays at its height; with the eyes alone it sinks by
        // 9, and the clip at the ground line cuts off what lies below.
        const double sink = shot.beat.has("nose") ? 0 : 9;
        c.rect(-60, -100, 120, 100).clip([&] { c.at({0, sink}, 1, [&] { drawAnimal(c, animal, stance); }); });
        return drawFirNeedles(c);
    }
    // For a swing from -1 to 1 this goes from 0 to 10, so the animal leaves the ground but doesn't
    // sink into it.
    const double hop = shot.scene.has("jumps") && stance.posture != Curled ? (1 + shot.swing()) * 5 : 0;
    // A back view faces the other way by itself. In a mirrored shot the two turns cancel out,
    // hence the comparison.
    c.at({0, -hop}, 1, [&] { mirroredIf(c, stance.back != shot.mirrored(), [&] { drawAnimal(c, animal, stance); }); });
}

}  // namespace

Stance stanceOf(const Shot& shot) {
    Stance stance{.stride = shot.stride(standingFrame(shot)), .wag = shot.swing(), .back = shot.back()};
    follow(stance, shot.use == Shot::Use::Scene ? shot.scene : shot.words);
    // A beat starts afresh with paw and stoop, as its cues would otherwise add to the scene's.
    // Posture, mood and tilt carry over until a cue of the beat changes them.
    if (!shot.beat.empty()) stance.paw = stance.stoop = 0;
    follow(stance, shot.beat);
    // Comes after both texts, since it needs the final posture: whoever doesn't walk sways its
    // head a little instead.
    if (stance.posture != Walking) stance.tilt += shot.swing() * .05;
    stance.headless = shot.scene.has("lower body|back and tail");
    stance.bodiless = shot.scene.has("head and paws");
    return stance;
}

void paintAnimal(Canvas& c, const Shot& shot) {
    const Animal animal = dressedFor(shot);
    const Stance stance = stanceOf(shot);
    const Sketch sketch = [&](Canvas& c) { drawScene(c, animal, stance, shot); };
    if (shot.use == Shot::Use::Portrait) return fillFrame(c, 1.2, sketch);
    // Those of a tall frame stand where they would in a low one with the same middle.
    const bool tallFrame = c.height() == tallHeight, spirit = (*shot.figure)["group"] != "animal";
    // For an animal in a tall frame this is (150 - 100) / 2 = 25. Spirits keep to the bottom and
    // are enlarged instead.
    const double rise = tallFrame && !spirit ? (tallHeight - usualHeight) / 2 : 0;
    place(c, {c.width() / 2., c.height() - groundMargin - rise}, tallFrame && spirit ? 1.2 : 1, sketch);
}

}  // namespace art
