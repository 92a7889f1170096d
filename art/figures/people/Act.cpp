/*
 * Turns the words of a scene and of the current beat into a pose with a prop, then draws the
 * person in it. actOf looks up a verb row for the starting pose, lets the settings and cue tables
 * overwrite or add to it, moves the hand clear of the face and then adds the frame's sway. Walks
 * without a beat branch off to walkingScene, which like stroll takes its pose from walking and
 * fits the hands to the prop with grasp. Both paths yield an Act, which perform draws without
 * looking at the scene again.
 */
#include "figures/people/Act.h"

#include <algorithm>
#include <stdexcept>

#include "figures/Framing.h"
#include "figures/Props.h"

namespace art {
namespace {

using namespace hands;
using namespace legs;
using namespace mood;

// grasp puts this into Act::lift and perform takes it off y, so the body rises while the prop
// stays on the ground.
constexpr double perchHeight = 22;  // of unicycles, balls and stilts

// What a verb lets the hands hold, as propOf reads it: no prop, one named in the scene or the
// beat, or one named in the scene with the carried one as fallback. A beat that shows a prop gets
// past even Nothing.
enum class Hold { Nothing, Named, NamedOrCarried };
constexpr Hold nothing = Hold::Nothing, named = Hold::Named, any = Hold::NamedOrCarried;

// The hands move between two places as the frames go by.
struct Verb {
    std::string_view words;
    Pair from, to;
    Legs legs;
    Mood mood;
    Hold hold;
    double lean = 0;
};

// clang-format off
constexpr Verb verbs[] = {
    {"bathes",    chest,       mouth,       standing,  content, any},
    {"catches",   ahead,       raised,      apart,     glad,    any},
    {"crouches",  low,         bothAhead,   crouching, content, nothing, -.16},
    {"dances",    left,        right,       bent,      merry,   any},
    {"drinks",    chest,       mouth,       standing,  content, any},
    {"drives",    chest,       chest,       seated,    glad,    named},
    {"eats",      chest,       mouth,       standing,  glad,    any},
    {"fishes",    bothAhead,   ahead,       apart,     calm,    named},
    {"flies",     raised,      up,          leaping,   merry,   nothing},
    {"gives",     chest,       bothAhead,   standing,  content, named},
    {"hides",     folded,      folded,      bent,      sly,     nothing},
    {"holds",     chest,       ahead,       standing,  glad,    any},
    {"jumps",     wide,        up,          leaping,   merry,   nothing},
    {"lies",      chest,       lap,         standing,  content, named},
    {"looks",     chest,       mouth,       standing,  calm,    named},
    {"paints",    ahead,       raised,      standing,  intent,  named},
    {"plays",     chest,       bothAhead,   apart,     merry,   any},
    {"pounds",    raised,      low,         apart,     intent,  named},
    {"prays",     folded,      folded,      standing,  asleep,  nothing},
    {"pulls",     bothAhead,   chest,       apart,     calm,    named},
    {"reads",     chest,       chest,       standing,  calm,    named},
    {"rides",     bothAhead,   wide,        seated,    merry,   nothing},
    {"rows",      bothAhead,   chest,       seated,    glad,    named},
    {"scratches", brow,        down,        standing,  content, nothing},
    {"sings",     mouth,       ahead,       apart,     singing, any},
    {"sits",      lap,         chest,       seated,    calm,    named},
    {"skates",    wide,        ahead,       gliding,   glad,    nothing, -.16},
    {"skis",      fists,       wide,        bent,      glad,    nothing, -.1},
    {"sleeps",    lap,         lap,         onGround,  asleep,  nothing},
    {"slides",    wide,        up,          seated,    merry,   nothing},
    {"stands",    down,        down,        standing,  calm,    nothing},
    {"swims",     left,        wide,        standing,  merry,   nothing},
    {"throws",    behind,      ahead,       apart,     glad,    any},
    {"walks",     down,        down,        standing,  glad,    any},
    {"waves",     raised,      ahead,       standing,  glad,    named},
    {"works",     bothAhead,   low,         apart,     intent,  any, -.08},
};
// clang-format on

struct Cue {
    std::string_view words;
    // An empty optional leaves that part of the pose as it stood.
    std::optional<Pair> hands;
    std::optional<Legs> legs;
    std::optional<Mood> mood;
    // Added up rather than replaced, so zero needs no optional. Negative lean is forward and
    // positive is back, negative tilt lowers the head, and roll is in radians because perform
    // feeds it to std::cos.
    double lean = 0, tilt = 0, roll = 0;
};

// Where the scene takes place.
// clang-format off
constexpr Cue settings[] = {
    {.words = "bench|sitting|counter", .legs = seated},
    {.words = "picnic|fire|campfire|the ground with|sled|tray|sitting up|coconut", .legs = onGround},
    {.words = "chalk", .legs = crouching},
    {.words = "lies", .roll = 1.15},
    
};

// All that match apply, later ones over earlier ones.
constexpr Cue cues[] = {
    {.words = "stands|rests|waits|upright", .mood = calm},
    {.words = "admires|picks|unwraps|opens|peels|unfolds|dips|pours|stirs|cuts|checks|reads|tunes|winds|takes", .hands = chest, .mood = calm, .tilt = -.1},
    {.words = "bites|eats|gnaws|slurps|tastes", .hands = mouth, .mood = Mood{Eyes::Shut, Mouth::Laugh}},
    {.words = "licks|tongue|sucks", .hands = mouth, .mood = Mood{Eyes::Happy, Mouth::Tongue}},
    {.words = "sips|gulps|drinks|tips|smells|bottle up|listens", .hands = mouth, .mood = asleep, .tilt = .14},
    {.words = "blows|spits|fans|yodels|howls|murmurs|hushes", .hands = mouth, .mood = singing},
    {.words = "chews", .hands = chest, .mood = chewing},
    {.words = "holds it out|offers|reaches|arm out|cup out|holds out|casts|throws|flicks|hits|thumb out|arm s length|pulls it long", .hands = ahead, .lean = -.08},
    {.words = "lifts|holds it high|shows|points up|arm up|fan up|flask up|guitar up|ball up|high|highest|aims|hangs on", .hands = raised, .mood = glad},
    {.words = "swings back|leans back|pulls", .lean = .18},
    {.words = "strikes|scoops|mallet down|hands down|rolls the|presses|leans forward|leans in|sets it down", .hands = low, .legs = bent, .lean = -.25},
    {.words = "arms up|cheers|both fists|sticks high|claws up|for joy|great sweep", .hands = up, .mood = merry},
    {.words = "arms wide|arms out|opens her arms|whirls|top note|long note|lets go", .hands = wide},
    {.words = "claps|clap|folds|folded|on heart|hugs|hand signs|warms", .hands = folded, .mood = content},
    {.words = "hips|on hip", .hands = hips},
    {.words = "wipes|salutes|scratches|on hat|holds his head|her hair|dabs his", .hands = brow, .mood = content},
    {.words = "arms left|fan left|stick left|left hand|left stroke|picks left|spiral left", .hands = left},
    {.words = "arms right|fan right|stick right|right hand|right stroke|picks right|spiral right", .hands = right},
    {.words = "crouches|squats|kneels|creeps|ducks|picks it up", .legs = crouching, .lean = -.12},
    {.words = "sits|lowers himself|on his seat", .legs = seated},
    {.words = "jumps|hops|hangs on|dangles|leave the ground|lets go", .legs = leaping},
    {.words = "kicks|kicking|left heel|left foot|step|steps|taps his foot|one leg|hurries|runs", .legs = kicking},
    {.words = "right heel|right foot|slips", .legs = gliding},
    {.words = "lands|brakes|both feet", .legs = apart, .lean = .1},
    {.words = "bows|bow|bends", .hands = lap, .mood = asleep, .lean = -.38, .tilt = -.12},
    {.words = "rod bends", .hands = bothAhead, .mood = startled, .lean = .52, .tilt = .12},
    {.words = "nods|looks in|focuses|peeps", .tilt = -.18},
    {.words = "looks up|head back|smiles up|breathes in|breath in", .tilt = .2},
    {.words = "sways left|leans left|wobbles left|head left|flies forward", .lean = -.16},
    {.words = "sways right|leans right|wobbles right|head right|flies back", .lean = .24},
    {.words = "beams|laughs|laugh|grins|sings|singing", .mood = merry},
    {.words = "smiles|sighs|hums|cheeks red", .mood = content},
    {.words = "amazed|stares|wonders|eyes wide|misses|snaps|torn|twitches|hears|sees|slips|it hot", .mood = startled},
    {.words = "shuts|eyes shut|nods off|sleep", .mood = asleep, .tilt = -.1},
    {.words = "yawn", .mood = singing},
    {.words = "winks|one eye", .mood = cheeky},
    {.words = "legs over", .hands = up, .legs = apart, .roll = -2.6},
    {.words = "hands down", .hands = up, .legs = apart, .roll = -1},
};
// clang-format on

template <size_t count>
void follow(Act& act, const Phrase& text, const Cue (&table)[count]) {
    for (const Cue& cue : table) {
        if (!text.has(cue.words)) continue;
        act.pose.hands = cue.hands.value_or(act.pose.hands);
        act.pose.legs = cue.legs.value_or(act.pose.legs);
        act.pose.mood = cue.mood.value_or(act.pose.mood);
        // A beat with "pulls it long" matches two rows: -.08 for reaching out and .18 for pulling
        // add .10 to the verb's own lean, while the hands stay ahead because the second row names
        // none.
        act.pose.lean += cue.lean;
        act.pose.tilt += cue.tilt;
        act.roll += cue.roll;
    }
}

// Puts the hands where the prop's grip needs them, and leaves them alone when the phrase names no
// prop. It reads the pose's sway, so the pose must be built before the call. Apart from walks
// without a beat, actOf does not come through here and its acts keep a lift of 0.
void grasp(Act& act) {
    const Prop* prop = propIn(act.prop);
    if (!prop) return;
    Pair& hands = act.pose.hands;
    switch (prop->grip) {
    case Grip::Hand: hands[0] = {-29, 19 + act.pose.sway}; break;
    case Grip::Hanging: hands[0] = {-25 + act.pose.sway * 2, 23}; break;
    case Grip::Arms: hands = {{{-21, 21}, {9, 24}}}; break;
    case Grip::Raised: hands[0] = {-36, 12}; break;
    case Grip::Overhead: hands[0] = {-31, 14}; break;
    case Grip::Back: break;
    // The arms balance in opposition: a sway of 1 puts one hand at 12 + 5 = 17 and the other at 12
    // - 5 = 7.
    case Grip::Underfoot:
        hands = {{{-31, 12 + act.pose.sway * 5}, {31, 12 - act.pose.sway * 5}}};
        act.lift = perchHeight;
        break;
    }
}

// Keeps what is held from hiding the face.
void clearFace(Act& act) {
    const Prop* prop = propIn(act.prop);
    if (!prop || prop->grip == Grip::Back || prop->grip == Grip::Hanging) return;
    Point& hand = act.pose.hands[0];
    if (prop->grip == Grip::Arms) {
        // Goes 65 percent of the way to about where grasp rests this hand, so a third of the
        // verb's gesture remains.
        hand = hand.towards({-21, 22}, .65);
    } else if (prop->grip == Grip::Overhead) {
        hand = hand.towards({-31, 14}, .85);
    } else if (hand.x > -26) {
        // Moves the hand outwards and down. One at {-5, 0} is first limited to {-8, 8} and then
        // shifted to {-14, 14}; one at x -26 or farther out stays put.
        hand = {std::min(hand.x, -8.) - 6, std::max(hand.y, 8.) + 6};
    }
}

// Picks the phrase that names the prop, and the first rule that fits wins. A beat that shows
// something comes before the verb's hold, so even a verb with empty hands can present it.
Phrase propOf(const Person& person, const Shot& shot, Hold hold) {
    if (shot.beat.has("shows") && propIn(shot.beat)) return shot.beat;
    if (hold == Hold::Nothing || shot.beat.has("hands empty")) return {};
    const Prop* carried = propIn(person.carried);
    // When the scene mentions the very thing the person carries, the carried phrase is preferred,
    // so drawProp gets the words of the person's look.
    if (carried && shot.scene.has(carried->words) && !shot.scene.has("stilts")) return person.carried;
    if (propIn(shot.scene)) return shot.scene;
    // Under NamedOrCarried, a prop named in the beat alone is passed over for the carried one,
    // unless the beat shows it.
    if (hold == Hold::Named && propIn(shot.beat)) return shot.beat;
    return hold == Hold::NamedOrCarried ? person.carried : Phrase();
}

Act walkingScene(const Person& person, const Shot& shot) {
    Act act{walking(shot.stride(1), shot.back()), propOf(person, shot, Hold::NamedOrCarried)};
    grasp(act);
    if (!shot.scene.has("eats|nibbles|yodels|blows")) return act;
    // Has to follow grasp, which would overwrite the raised hand. Even frames bring the hand up
    // and odd ones leave it at the grip, so an eater bites and then chews in turn.
    if (shot.frame % 2 == 0) act.pose.hands[0] = {-22, 13};
    act.pose.mood = shot.scene.has("yodels|blows") ? singing : shot.frame % 2 ? chewing : glad;
    return act;
}

// No two frames in a row are alike, whatever their words.
void enliven(Pose& pose, double swing) {
    // Shifts what it finds, so it belongs after the cues, which replace the hands outright. The
    // hands go opposite ways: a swing of 1 moves the first 2.5 down and the second 2.5 up.
    pose.sway = swing;
    pose.tilt += swing * .07;
    pose.hands[0].y += swing * 2.5;
    pose.hands[1].y -= swing * 2.5;
}

}  // namespace

Act stroll(const Person& person, double stride, bool back) {
    Act act{walking(stride, back), person.carried};
    grasp(act);
    return act;
}

// Later steps overwrite or shift what earlier ones set, so their order is part of the result.
// Throws std::runtime_error when the scene matches no verb row.
Act actOf(const Person& person, const Shot& shot) {
    const Verb* verb = shot.scene.earliestOf(verbs);
    if (!verb) throw std::runtime_error("a scene begins with a verb that has a pose");
    // Compares with the full words of the row, so that row must stay exactly "walks". With a beat,
    // the walk is posed from the table like other verbs, on standing legs that the cues can
    // change.
    if (verb->words == "walks" && shot.beat.empty()) return walkingScene(person, shot);
    Act act{.pose = {.legs = verb->legs, .mood = verb->mood, .lean = verb->lean, .back = shot.back()},
            .prop = propOf(person, shot, verb->hold)};
    // A swing of -1 gives the from place, 0 the midpoint and 1 the to place. A shot of a single
    // frame stays at from.
    for (const int side : {0, 1})
        act.pose.hands[side] = verb->from[side].towards(verb->to[side], shot.frames > 1 ? (shot.swing() + 1) / 2 : 0);
    follow(act, shot.scene, settings);
    follow(act, shot.beat.empty() ? shot.scene : shot.beat, cues);
    // The "sits" cue has just set the legs to seated. For someone who sits by a campfire, this
    // second pass brings back onGround.
    if (shot.beat.empty() && shot.scene.has("sits")) follow(act, shot.scene, settings);
    // Comes before enliven, because the limit of 8 on y would swallow the sway of a hand held
    // higher than that.
    clearFace(act);
    enliven(act.pose, shot.swing());
    act.turnedAway = shot.beat.has("turn|looks aside|looks round|whirls");
    if (shot.beat.has("back") && shot.scene.has("pirouette")) act.pose.back = true;
    if (shot.scene.has("neck grows")) act.pose.neck = shot.frame * 11;
    return act;
}

void perform(Canvas& c, const Person& person, const Act& act, const Drawing& underFoot) {
    const Prop* prop = propIn(act.prop);
    // Without a prop the grip counts as Hand, so drawProp still receives the phrase through
    // atHand.
    const Grip grip = prop ? prop->grip : Grip::Hand;
    const Drawing thing = [&] { drawProp(c, act.prop); };
    Extras extras{.underFoot = underFoot};
    if (grip == Grip::Back) {
        extras.onBack = thing;
    } else if (grip == Grip::Overhead) {
        extras.overhead = thing;
    } else if (grip != Grip::Underfoot) {
        extras.atHand = thing;
    }
    const double waist = person.headHeight() * .55;
    // Turning about the waist would leave a tipped body hanging in the air, so it is let down.
    // With a waist at 55, a roll of 1.15 sinks it by about 19.5, and a roll of 0 by nothing. The
    // absolute value treats upside down like upright.
    const double sink = waist * (1 - std::abs(std::cos(act.roll))) * .6;
    // Unequal flags mirror the picture: a back view faces right, and a back view that is turned
    // away faces left again.
    mirroredIf(c, act.pose.back != act.turnedAway, [&] {
        // Drawn before the person and outside the lift and roll, so it stays on the ground beneath
        // the raised feet.
        if (grip == Grip::Underfoot) thing();
        c.at({0, sink - act.lift}, 1, [&] {
            c.rotated({0, -waist}, act.roll, [&] { drawPerson(c, person, act.pose, extras); });
        });
    });
}

}  // namespace art
