/*
 * Draws what a figure holds, carries on its back or stands on, chosen by the words of its
 * description. drawProp() asks propIn() for the table row named earliest in the text, then either
 * calls the row's shape function with a colour or places its emoji by the grip. For things held,
 * the origin is the place of the hold; y grows downwards, so negative y lies above it. Parts are
 * painted from back to front and a later part hides the ends of an earlier one, so keep that order
 * when changing a shape.
 */
#include "figures/Props.h"

#include "figures/Framing.h"
#include "figures/animals/Animal.h"

namespace art {
namespace {

using namespace color;

// Its upper end at (-7, -20) is where wand, round fan, streamer and torch fix their heads; move it
// and they have to follow.
void stick(Canvas& c, Color color) { c.line({{2, 5}, {-7, -20}}).tube(color, 3.4); }
void staff(Canvas& c, Color color) {
    c.path({-3, 36}).lineTo({0, -8}).curveTo({0, -18}, {-11, -17}, {-10, -9}).tube(color, 3.8);
}
// The lower end stays at y 26 and only the top moves: callers choose it to suit the head or blade
// they add.
void pole(Canvas& c, double top = -42) { c.line({{1, 26}, {-3, top}}).tube(wood, 3.6); }

void wand(Canvas& c, Color color) {
    stick(c, black);
    c.star({-8, -23}, 7).paint(color);
}

void pitchfork(Canvas& c, Color color) {
    // Carried up to y -50, the pole becomes the middle prong between the two ends of the curve at
    // x -10 and 4.
    pole(c, -50);
    c.path({-10, -50}).curveTo({-10, -30}, {5, -30}, {4, -51}).tube(color, 3);
}

void spade(Canvas& c, Color color) {
    pole(c, -26);
    c.rectAround({1, 27}, 15, 20, 5).column(color);
}

void broom(Canvas& c, Color color) {
    pole(c, -30);
    c.polygon({{-3, 16}, {5, 16}, {11, 37}, {-9, 37}}).column(color);
    c.line({{-3, 19}, {5, 19}}).stroke(red, 2.4);
}

void mallet(Canvas& c, Color color) {
    c.line({{2, 8}, {-4, -26}}).tube(wood, 4);
    // The handle leans 6 across on 34 up, about .175 radians, so a head turned by -.18 sits square
    // on it.
    turnedAt(c, {-4, -28}, -.18, [&] { c.rectAround({}, 25, 13, 4).column(color); });
}

void net(Canvas& c, Color color) {
    c.line({{2, 12}, {-3, -26}}).tube(wood, 3.2);
    c.ellipse({-4, -36}, 10, 12)
        .fill(color)
        .clip([&] {
            // Five threads each way, 5 apart around the centre (-4, -36): upright at x -14 to 6,
            // level at y -46 to -26. They overshoot the ellipse; the clip trims them and the rim,
            // painted last, covers the cut ends.
            for (int i = -2; i <= 2; ++i)
                c.line({{i * 5 - 4, -50}, {i * 5 - 4, -20}})
                    .moveTo({-20, i * 5 - 36})
                    .lineTo({9, i * 5 - 36})
                    .stroke(grey, .8);
        })
        .tube(green, 2.6);
}

void rod(Canvas& c, Color color) {
    c.path({4, 7}).curveTo({-6, -26}, {-17, -42}).tube(color, 2.8);
    c.above([&] { c.line({{-17, -42}, {-17, 12}}).stroke(white, 1); });
    c.circle({-17, 14}, 3).paint(red);
}

// The colour goes unused, as the emoji has its own; the parameter is there because the table takes
// one type of function.
void lanternPole(Canvas& c, Color) {
    pole(c, -52);
    for (const Point at : {Point{-9, -44}, {-7, -25}}) c.emoji("🎃", at, 17, {.outline = 1});
}

void umbrella(Canvas& c, Color color) {
    c.line({{0, 6}, {-3, -8}, {16, -76}}).tube(timber, 2.6);
    turnedAt(c, {16, -70}, -.22, [&] {
        Shape canopy = c.path({-44, 6}).curveTo({-36, -30}, {36, -30}, {44, 6});
        // Four scallops run back along the lower edge from x 44, each 22 wide: they end at x 22,
        // 0, -22 and -44, where the outline began. Their control points lie halfway between, at 33
        // for the first.
        for (int i = 1; i <= 4; ++i) canopy.curveTo({55 - i * 22, -1}, {44 - i * 22, 6});
        canopy.ball(color);
        bothSides(c, [&] { c.path({0, -20}).curveTo({17, -14}, {22, 5}).stroke(color.darker(.4), 1); });
    });
}

void furled(Canvas& c, Color color) {
    // The named colour goes to the cloth below; the stick keeps its timber. The cloth tapers to y
    // 34, just short of the staff's foot at y 36.
    staff(c, timber);
    c.polygon({{-6, 5}, {5, 5}, {-3, 34}}).column(color);
}

void leafUmbrella(Canvas& c, Color color) {
    c.path({0, 8}).curveTo({-4, -40}, {18, -66}).tube(leaf, 3);
    turnedAt(c, {24, -68}, .1, [&] { c.puff({}, 42, 13, 9).ball(color); });
}

void fan(Canvas& c, Color color) {
    c.path({0, 2}).arc({0, 2}, 21, 21, -2.7, -.9).close().paint(color);
    // The fan opens from -2.7 to -.9 radians, so its middle line runs at -1.8; the dot lies on
    // that line, about 13 out of the 21 to the rim.
    c.circle({-3, -11}, 4).fill(red);
}

void roundFan(Canvas& c, Color color) {
    stick(c, wood);
    c.circle({-6, -17}, 10).paint(color);
    c.circle({-6, -17}, 4).fill(white);
}

void streamer(Canvas& c, Color color) {
    stick(c, white);
    c.curve({{-7, -20}, {-15, -28}, {-4, -37}, {-15, -46}, {0, -55}}).tube(color, 4);
}

void torch(Canvas& c, Color) {
    stick(c, timber);
    c.lit([&] { c.emoji("🔥", {-8, -26}, 19); });
}

void sign(Canvas& c, Color color) {
    pole(c, -20);
    c.rectAround({-4, -30}, 26, 22, 4).paint(color);
    c.star({-4, -30}, 7).fill(red);
}

void rings(Canvas& c, Color) {
    for (int i = 0; i < 3; ++i) c.circle({-5 + i % 2 * 4, -6 - i * 15}, 7).tube(rainbow[i * 2], 3.2);
}

void hoop(Canvas& c, Color color) { c.ellipse({-2, 8}, 12, 20).tube(color, 3.6); }
void ball(Canvas& c, Color color) { c.circle({-2, -4}, 8.5).ball(color); }
void board(Canvas& c, Color color) {
    c.ellipse({-4, -8}, 11, 42).column(color);
    c.line({{-4, -46}, {-4, 30}}).stroke(white, 3.4);
}

void towel(Canvas& c, Color color) {
    c.rect(-8, -3, 14, 19, 3).paint(color);
    c.line({{-7, 11}, {5, 11}}).stroke(blue, 2);
}

void bag(Canvas& c, Color color) {
    // The upper half of an ellipse centred at y 8 and 8 high peaks at y 0, right in the hand. Its
    // ends at y 8 vanish behind the bag, which begins at y 6.
    c.arc({0, 8}, 6, 8, pi, 2 * pi).tube(color.darker(.3), 2.6);
    c.rect(-11, 6, 22, 16, 5).ball(color);
    c.circle({0, 12}, 1.8).fill(gold);
}

void bucket(Canvas& c, Color color) {
    c.arc({0, 8}, 8, 8, pi, 2 * pi).tube(grey, 2.2);
    c.polygon({{-10, 7}, {10, 7}, {7.5, 23}, {-7.5, 23}}).column(color);
    c.line({{-8.6, 13}, {8.6, 13}}).stroke(color.darker(.5), 1.4);
}

void sack(Canvas& c, Color color) { c.blob({{2, 2}, {20, -4}, {37, 10}, {33, 32}, {8, 32}}).ball(color); }

void pack(Canvas& c, Color color) {
    c.rect(-7, 5, 32, 28, 9).ball(color);
    c.rect(0, 19, 18, 10, 3).paint(color.darker(.2));
}

void box(Canvas& c, Color color) {
    c.rect(-6, -14, 28, 20, 3).column(color);
    c.line({{-5, -8}, {21, -8}}).stroke(color.darker(.5), 1.2);
}

void stack(Canvas& c, Color color) {
    // Boxes 9 high at steps of 9 touch without a gap. Odd ones are black and shifted by 2, so for
    // red the pile reads red, black, red, black from below.
    for (int i = 0; i < 4; ++i) c.rectAround({i % 2 * 2 - 2, -7 - i * 9}, 24, 9, 2).column(i % 2 ? black : color);
}

void presents(Canvas& c, Color) {
    for (int i = 0; i < 2; ++i) c.emoji("🎁", {8, 4 - i * 19}, 32 - i * 9, {.outline = 1});
}

void tray(Canvas& c, Color color) { c.ellipse({-1, -5}, 14, 3.6).paint(color); }

void bundle(Canvas& c, Color color) {
    turnedAt(c, {6, -5}, -.25, [&] {
        // Tubes 7 thick at steps of 6 overlap by 1, so no background shows between them.
        for (const double y : {-6, 0, 6}) c.line({{-16, y}, {16, y}}).tube(color, 7);
        c.line({{0, -9}, {0, 9}}).stroke(timber, 2.4);
    });
}

void mug(Canvas& c, Color color) {
    // The handle goes first: the mug, reaching to x 3, then hides the part of the ring that would
    // lie inside it.
    c.circle({4, -6}, 4).tube(color, 2.6);
    c.rect(-10, -13, 13, 14, 3).column(color);
    c.above([&] { c.curve({{-4, -17}, {-6, -21}, {-3, -25}, {-5, -29}}).stroke(white.faded(.85), 2); });
}

void tofu(Canvas& c, Color color) {
    tray(c, wine);
    c.rect(-9, -18, 16, 12, 2).column(color);
}

void helm(Canvas& c, Color color) {
    c.path({1, -28}).curveTo({6, -46}, {26, -38}, {24, -18}).curveTo({17, -28}, {9, -28}, {1, -28}).paint(red);
    c.arch(-15, -31, 30, 32).ball(color);
    c.rect(-16, -20, 22, 8, 3).fill(black);
    c.lit([&] {
        for (const double x : {-10, -1}) c.circle({x, -16}, 2.4).fill(lamp);
    });
    for (const double x : {-11, -6, -1}) c.line({{x, -8}, {x, -4}}).stroke(black, 1.6);
}

void wheel(Canvas& c, Color color) { c.ellipse({8, 0}, 15, 9).tube(color, 3.6); }

void pet(Canvas& c, std::string_view look) {
    // A whole animal at about half size, built from a look text. Posture and mood are fixed, so it
    // sleeps curled up whatever its bearer does.
    c.at({6, 9}, .55, [&] { drawAnimal(c, Animal(look), {.posture = Posture::Curled, .mood = mood::asleep}); });
}
void lamb(Canvas& c, Color) { pet(c, "sheep; small; white; -"); }
void kitten(Canvas& c, Color) { pet(c, "kitten; small; orange striped; -"); }

// What is stood on is 22 high.
void unicycle(Canvas& c, Color color) {
    // Here y 0 is the ground instead of a hand. The wheel, 11 in radius around y -12, spans y -23
    // to -1, which gives the 22; the post goes on to y -40, past the feet standing on it.
    c.circle({0, -12}, 11).fill(silver).tube(black, 4);
    c.line({{0, -12}, {0, -40}}).tube(color, 3.6);
}

void starBall(Canvas& c, Color color) {
    c.circle({0, -12}, 15).ball(color);
    c.star({-2, -11}, 9).fill(yellow);
}

void stilts(Canvas& c, Color color) {
    // The footrest lies at y -20, and half of the tube's thickness of 4 brings its top to the 22.
    bothSides(c, [&] { c.line({{13, 0}, {21, -62}}).moveTo({15, -20}).lineTo({4, -20}).tube(color, 4); });
}

constexpr Grip hand = Grip::Hand, hanging = Grip::Hanging, arms = Grip::Arms, raised = Grip::Raised;

constexpr Prop drawn(std::string_view words, Grip grip, void (*shape)(Canvas&, Color), Color color = wood) {
    // drawProp() returns before it reads emoji or size when a row has a shape, so these need no
    // value here. The colour counts just when the text names none.
    return {words, grip, {}, shape, 0, color};
}

// Of two that begin at the same word, the earlier row holds.
// clang-format off
constexpr Prop props[] = {
    drawn("walking stick|crook|hiking pole", hand, staff), drawn("wand|sceptre|thermometer", hand, wand, yellow),
    drawn("drumstick|baton|rolling pin|clappers|sword|plectrum|chalk|match|flute|straw|skewers|icicle|stilts on", hand, stick),
    drawn("pitchfork|fork", hand, pitchfork, silver), drawn("shovel|paddle", hand, spade, red),
    drawn("broom", hand, broom, straw), drawn("mallet|pounds", hand, mallet), drawn("net|strainer", hand, net, white),
    drawn("rod|fishes at|fishes in", hand, rod), drawn("pole of|lantern pole", hand, lanternPole),
    drawn("leaf umbrella", Grip::Overhead, leafUmbrella, leaf), drawn("lost umbrella|black umbrella", hand, furled, navy),
    drawn("clear umbrella", Grip::Overhead, umbrella, ice), drawn("umbrella|parasol", Grip::Overhead, umbrella, coral),
    drawn("round fan|battledore|hand mirror", hand, roundFan, sky), drawn("fan", hand, fan, cream),
    drawn("long ribbon|the ribbon|feather toy", hand, streamer, pink), drawn("torches", hand, torch),
    drawn("sign|plaque", hand, sign, white), drawn("rings", hand, rings), drawn("hoop", hand, hoop, yellow),
    drawn("bowling ball|a ball|fireworks ball|snowball", hand, ball, snow), drawn("surfboard", hand, board, orange),
    drawn("towel|cloth|handkerchief", hanging, towel, white),
    drawn("handbag|bag|briefcase|pouch|paint box|folding chair", hanging, bag, brown),
    drawn("bucket|milk can|barrel", hanging, bucket), drawn("sack", Grip::Back, sack, beige),
    drawn("backpack", Grip::Back, pack), drawn("tower of lunch|stack", raised, stack, red),
    drawn("tower of presents", arms, presents), drawn("box|steamer|stove|sieve", arms, box),
    drawn("hay bale|armful", raised, bundle, straw), drawn("firewood", arms, bundle, brown),
    drawn("leeks", raised, bundle, lime), drawn("mug|cup of|paper cup|small cup|hot can", hand, mug, red),
    drawn("tofu", raised, tofu, white), drawn("round tray", raised, tray, silver), drawn("own helmet", raised, helm, silver),
    drawn("drives", arms, wheel, black), drawn("lamb", arms, lamb), drawn("kitten", arms, kitten),
    drawn("unicycle", Grip::Underfoot, unicycle, red), drawn("star ball", Grip::Underfoot, starBall, blue),
    drawn("stilts", Grip::Underfoot, stilts, lime),
    {"basket of tulips|basket of lavender|sunflowers", hand, "💐", nullptr, 30}, {"basket", hanging, "🧺", nullptr, 26},
    {"lute", arms, "🪕", nullptr, 42}, {"guitar", arms, "🎸", nullptr, 44}, {"accordion", arms, "🪗", nullptr, 38},
    {"keyboard", arms, "🎹", nullptr, 30}, {"drum", arms, "🥁", nullptr, 34}, {"trumpet|horn", hand, "🎺", nullptr, 28},
    {"microphone", hand, "🎤"}, {"camera", arms, "📷"}, {"magnifying", hand, "🔍"}, {"telescope", hand, "🔭"},
    {"book", arms, "📖", nullptr, 28}, {"map", arms, "🗺", nullptr, 28}, {"newspaper", hand, "📰"}, {"list", hand, "📋"},
    {"letter", hand, "✉", nullptr, 20}, {"cards", hand, "🃏"}, {"tickets", hand, "🎫", nullptr, 28}, {"coin", hand, "🪙", nullptr, 14},
    {"watch", hand, "⏱", nullptr, 16}, {"compass", hand, "🧭", nullptr, 17}, {"beads", hanging, "📿", nullptr, 20},
    {"axe", hand, "🪓", nullptr, 30}, {"hammer", hand, "🔨"}, {"scissors|punch", hand, "✂", nullptr, 18}, {"key", hand, "🔑", nullptr, 30},
    {"brush|paints", hand, "🖌"}, {"pencil", hand, "✏", nullptr, 18}, {"crystal ball", arms, "🔮", nullptr, 28},
    {"lantern", hanging, "🏮"}, {"flame", hand, "🔥"}, {"kite", hand, "🪁", nullptr, 32}, {"arrow", hand, "🏹", nullptr, 26},
    {"doll", hand, "🪆"}, {"toy horse", hand, "🎠"}, {"toy train", hand, "🚂", nullptr, 28}, {"sled", hanging, "🛷", nullptr, 28},
    {"cup and ball|wooden top", hand, "🪀", nullptr, 18}, {"bubble", hand, "🫧"}, {"puppets", hand, "👻"}, {"balloon", raised, "🎈", nullptr, 30},
    {"present|gift|ribboned box", arms, "🎁", nullptr, 27}, {"chocolate heart", arms, "💝"}, {"a shell|shell comb", hand, "🐚", nullptr, 18},
    {"orchid", arms, "🪴", nullptr, 28}, {"tulip", hand, "🌷"}, {"flower", hand, "🌼", nullptr, 18}, {"maple", hand, "🍁"},
    {"fir tree", hand, "🌲"}, {"toilet roll", hand, "🧻", nullptr, 20}, {"door", arms, "🚪", nullptr, 44}, {"sock", hanging, "🧦"},
    {"plug", hand, "🔌"}, {"spray can", hand, "🧯"}, {"watering can", hand, "🫖"}, {"salt", hand, "🧂"}, {"monkey", Grip::Back, "🐒", nullptr, 34},
    {"ibis", raised, "🦩", nullptr, 34}, {"beetle", hand, "🪲", nullptr, 18}, {"boot", hanging, "🥾"}, {"frog", hanging, "🐸", nullptr, 20},
    {"tuna|crate of fish", raised, "🐟", nullptr, 42}, {"fish|carp|trout|salmon|bream", hanging, "🐟", nullptr, 26}, {"goldfish", hand, "🐠", nullptr, 18},
    {"squid", hand, "🦑"}, {"pine cone|walnut", hand, "🌰", nullptr, 18}, {"cone", hand, "🍦"}, {"parfait", raised, "🍨"},
    {"shaved ice", hand, "🍧"}, {"pancakes", hand, "🥞", nullptr, 27}, {"rice ball", hand, "🍙", nullptr, 19}, {"rice cake|dumpling|marshmallow", hand, "🍡"},
    {"sweet potato", hand, "🍠"}, {"potato|croquette", hand, "🥔", nullptr, 18}, {"noodles", hand, "🍜"}, {"soup|stew|pot|wok", hand, "🍲"},
    {"berries", hand, "🍓", nullptr, 17}, {"snack|rolls", hand, "🥐", nullptr, 20}, {"candy|lollipop|sweets", hand, "🍭"}, {"corn", hand, "🌽"},
    {"hamburger", hand, "🍔"}, {"sandwich", hand, "🥪"}, {"egg", hand, "🥚", nullptr, 16}, {"pickle|cucumber", hand, "🥒", nullptr, 20},
    {"cheese", arms, "🧀", nullptr, 28}, {"apple", hand, "🍎", nullptr, 19}, {"mandarin|citrus", hand, "🍊", nullptr, 18}, {"watermelon", hand, "🍉"},
    {"banana", hand, "🍌"}, {"radish", hand, "🥕", nullptr, 30}, {"sausages", hand, "🌭"}, {"gingerbread|biscuit", hand, "🍪", nullptr, 20},
    {"honey", hand, "🍯"}, {"skewer", hand, "🍢"}, {"frying pan", hand, "🍳", nullptr, 30}, {"dough", arms, "🫓", nullptr, 28},
    {"tea", hand, "🍵", nullptr, 20}, {"sake", hand, "🍶", nullptr, 20}, {"milk", hand, "🥛", nullptr, 20}, {"soda", hand, "🥤"},
    {"juice", hand, "🧃", nullptr, 20}, {"coconut", hand, "🥥", nullptr, 20}, {"wool", hand, "🧶", nullptr, 20},
};
// clang-format on

// The colour that stands right before the thing's name.
Color colorOf(const Prop& prop, const Phrase& text) { return text.colorOf(prop.words).value_or(prop.color); }

}  // namespace

// Rows compete by where they match, then by their order. For "milk can" both "milk can" and "milk"
// match at the same place, and the bucket wins as its row stands higher; so put a longer name
// before a shorter one that it begins with. The pointer leads into the static table and stays
// valid.
const Prop* propIn(const Phrase& text) { return text.earliestOf(props); }

void drawProp(Canvas& c, const Phrase& text) {
    const Prop* prop = propIn(text);
    // A text that names nothing from the table draws nothing.
    if (!prop) return;
    if (prop->shape) return prop->shape(c, colorOf(*prop, text));
    const double half = prop->size / 2;
    // Hanging puts the upper edge at y -1: a basket of 26 has its centre at y 12. Hand and Raised
    // put the lower edge at y 3: with 24 the centre is at y -9. Arms and Back have a fixed centre,
    // whatever the size. No emoji row uses Overhead or Underfoot, which would end up in the last
    // case.
    const Point centre = prop->grip == Grip::Hanging ? Point{0, half - 1}
                         : prop->grip == Grip::Arms  ? Point{7, -1}
                         : prop->grip == Grip::Back  ? Point{26, 8}
                                                     : Point{-2, 3 - half};
    c.emoji(prop->emoji, centre, prop->size, {.outline = .9});
}

}  // namespace art
