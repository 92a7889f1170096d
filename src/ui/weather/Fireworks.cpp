/*
 * Plays endless fireworks on a layer by laying out dots, bursts and colored pieces in advance and
 * letting timed actions reveal and remove them. showFireworks starts the chains through launchAny,
 * which draws a pattern and a variant and has a short-lived Firework add the nodes. Each launch
 * also leaves an action on the layer that calls launchAny again, so the number of chains stays the
 * same. The tables decide colors, pictures and recolored regions, and their row order is tied to
 * the index arithmetic in the Firework methods.
 */
#include "ui/weather/Fireworks.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "engine/core/Random.h"
#include "engine/sprite/Clip.h"
#include "engine/sprite/Shapes.h"
#include "engine/sprite/Sprite.h"
#include "foundation/Chance.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "town/tables/ShortList.h"

using namespace engine;

namespace {

constexpr int chainCount = 5, trailDots = 4, burstZ = 5;

// A firework keeps time in steps, counted from its launch.
constexpr double stepSeconds = 0.3;
// The longest bursts have six frames from step 3 on, so they are over at step 9, before the chain
// launches again at step 10, 3 seconds after its own start.
constexpr int burstStep = 3, nextLaunchStep = 10;

constexpr Color red = hex("eb3441"), yellow = hex("fff834"), blue = hex("34b0ff"), orange = hex("fbac21"),
                green = hex("31c926");

struct Patch {
    float left, bottom, right, top;  // in a burst's frame
};

// clang-format off
// A row for each variant of the second pattern, then three for each of the third.
constexpr ShortList<Color, 4> FIREWORKS3_COLOR[] = {
    {red, yellow, yellow, yellow}, {yellow, red, red},
    {yellow, red}, {blue, orange},  {red, green},
    {yellow},      {red},           {orange},
    {red, yellow}, {white, orange}, {blue, green},
};

// Where the second pattern takes other colors: two rows for each frame after the first, ten for a variant.
constexpr ShortList<Patch, 5> FIREWORKS2_COLOR_POINT[] = {
    {{210, 215, 298, 256}},
    {{180, 197, 201, 237}, {237, 259, 252, 285}, {256, 262, 272, 290}, {216, 177, 313, 216}, {316, 220, 334, 258}},
    {{180, 215, 338, 275}},
    {{137, 204, 163, 254}, {230, 282, 284, 326}, {205, 160, 335, 214}, {358, 220, 380, 270}},
    {{145, 219, 375, 308}},
    {{83, 196, 116, 271}, {212, 310, 244, 369}, {258, 316, 289, 375}, {178, 134, 363, 219}, {395, 218, 431, 289}},
    {{130, 213, 390, 313}},
    {{60, 186, 95, 271}, {165, 115, 377, 211}, {206, 316, 244, 381}, {257, 323, 294, 390}, {420, 213, 452, 290}},
    {{110, 213, 395, 313}},
    {{50, 186, 85, 271}, {165, 115, 395, 211}, {203, 316, 244, 387}, {257, 323, 294, 396}, {420, 213, 463, 290}},

    {{220, 283, 248, 307}}, {{290, 147, 353, 196}, {335, 190, 390, 261}},
    {{200, 310, 237, 338}}, {{320, 90, 402, 156}, {380, 135, 454, 245}},
    {{193, 320, 228, 355}}, {{330, 65, 427, 142}, {405, 120, 482, 245}},
    {{190, 330, 224, 364}}, {{335, 55, 435, 135}, {415, 115, 495, 245}},
};
// clang-format on

constexpr struct {
    const char* stem;
    int frameCount;
    int heartFrom;  // the frame with which a heart of the second color appears; 0 for none
} thirdPattern[] = {{"mat_ef_fireworks_08_0", 5, 2}, {"mat_ef_fireworks_09_0", 6, 0}, {"mat_ef_fireworks_10_0", 5, 1}};

using Frames = std::vector<std::string>;

// Both ends are included: the stem mat_ef_fireworks_5_0 with 1 and 6 gives six names, from
// mat_ef_fireworks_5_01.png to mat_ef_fireworks_5_06.png.
Frames numbered(std::string_view stem, int first, int last, std::string_view ending = "") {
    Frames names;
    for (int number = first; number <= last; ++number) names.push_back(fillIn("%s%d%s.png", stem, number, ending));
    return names;
}

// Declared early because rise() hands it to an action, while its body needs the complete Firework.
void launchAny(Node& layer);

// One launch: it lays out all its nodes at once, each hidden until its step.
class Firework {
public:
    explicit Firework(Node& layer) : layer_(layer) {
        Random& random = Random::get();
        const float middle = Game::SCREEN_CENTER.y;
        point_.x = float(random.below(int(Game::SCREEN_SIZE.w)));
        point_.y = middle + float(random.below(int(0.6f * Game::SCREEN_SAFE_TOP - middle)));
        // Gives 0, 2, 4 or 6 steps, up to 1.8 seconds, so chains started together drift apart.
        launchStep_ = random.below(4) * 2;
    }

    void showFireworks2ndType(int variant) {
        const auto& colors = FIREWORKS3_COLOR[variant];
        Frames names = variant == 0 ? numbered("mat_ef_fireworks_5_0", 1, 6) : numbered("mat_ef_fireworks_06_0", 1, 4);
        if (variant == 1) names.emplace_back("mat_ef_fireworks_07_01.png");
        rise(colors[0]);
        addBurst(names, colors[0], burstStep);
        for (int frame = 1; frame < std::ssize(names); ++frame) {
            for (int piece = 0; piece < 2; ++piece) {
                // Variant 0 takes its colors 1 and 2. Variant 1 reads its three from the end, so
                // its pieces take 2 and 1.
                const Color color = colors[variant == 0 ? piece + 1 : colors.size() - 1 - piece];
                // The first frame has no rows. Variant 1, frame 3, piece 1 gives 10 + 4 + 1 = row
                // 15, so a variant's number of frames and its rows must change together.
                addPiece(names[frame], color, 10 * variant + 2 * (frame - 1) + piece, burstStep + frame);
            }
        }
    }

    void showFireworks3rdType(int variant) {
        // Rows 0 and 1 belong to the second pattern. Variant 2 with a throw of 1 reads 2 + 6 + 1 =
        // row 9, white and orange.
        const auto& colors = FIREWORKS3_COLOR[2 + 3 * variant + dice(3)];
        const auto& [stem, frameCount, heartFrom] = thirdPattern[variant];
        rise(colors[0]);
        addBurst(numbered(stem, 1, frameCount), colors[0], burstStep);
        // The second color is read only for a heart, as the rows of the middle variant hold a
        // single one. A heart from frame 2 starts at step 3 + 2 - 1 = 4, together with the burst's
        // second frame.
        if (heartFrom > 0) addBurst(numbered(stem, heartFrom, frameCount, "_2"), colors[1], burstStep + heartFrom - 1);
    }

private:
    Action waitFor(int step) const { return wait((launchStep_ + step) * stepSeconds); }

    // The step becomes a plain wait at once, so the action needs nothing from the Firework, which
    // is gone as soon as launchAny returns.
    void appear(Node& node, int step, const Action& play) const {
        node.visible = false;
        node.run(sequence(waitFor(step), show(), play, removeSelf()));
    }

    void rise(Color color) {
        for (int step = 0; step < trailDots; ++step) {
            Sprite* dot = layer_.add(Sprite::frame("mat_ef_fireworks_1.png"));
            const float low = Game::SCREEN_CENTER.y - 0.75f * dot->size().h, high = point_.y - 0.25f * dot->size().h;
            // Divides by the number of dots, not by one less: the fourth dot stands three quarters
            // of the way up, and the burst takes the place after it.
            dot->position = {point_.x, low + float(step) * (high - low) / trailDots};
            dot->color = color;
            appear(*dot, step, fadeOut(0.6));
        }
        const auto sound = [](const char* name) {
            return change([name](Node& layer) {
                // Asked when the sound is due, not at the launch, so a layer that is hidden by
                // then stays silent.
                if (layer.shown()) AudioManager::get().playSfx(name);
            });
        };
        layer_.run(sequence(waitFor(0), sound("FIREWORKS_SEF1")));
        layer_.run(sequence(waitFor(burstStep), sound("FIREWORKS_SEF2")));
        // Runs on the layer because the dots and bursts remove themselves and would take the
        // action with them.
        layer_.run(sequence(waitFor(nextLaunchStep), change(launchAny)));
    }

    void addBurst(const Frames& names, Color color, int step) {
        Sprite* burst = layer_.add(Sprite::frame(names[0]), point_, burstZ);
        burst->color = color;
        appear(*burst, step, frames(names, stepSeconds));
    }

    void addPiece(const std::string& frame, Color color, int maskRow, int step) {
        const Ref<Sprite> picture = Sprite::frame(frame);
        picture->color = color;
        const Ref<Shapes> mask = make<Shapes>();
        // The table measures from the picture's corner, while the picture is centered on the clip,
        // so the mask moves back by the picture's middle.
        mask->position = -picture->middle();
        for (const auto& [left, bottom, right, top] : FIREWORKS2_COLOR_POINT[maskRow])
            mask->addRectangle({left, bottom, right - left, top - bottom});
        Clip* piece = layer_.add(make<Clip>(mask), point_, burstZ);
        piece->add(picture);
        // Lasts one step, as long as the frame of the burst that it covers.
        appear(*piece, step, wait(stepSeconds));
    }

    Node& layer_;
    Vec2 point_;  // of the burst
    int launchStep_ = 0;
};

void launchAny(Node& layer) {
    const bool third = happens(61);
    const int variant = dice(third ? 3 : 2);
    Firework firework(layer);
    third ? firework.showFireworks3rdType(variant) : firework.showFireworks2ndType(variant);
}

}  // namespace

void showFireworks(Node& layer) {
    for (int chain = 0; chain < chainCount; ++chain) launchAny(layer);
}
