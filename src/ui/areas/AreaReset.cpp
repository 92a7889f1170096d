/*
 * Asks for a yes, empties the area through the caller's function and plays a family crossing the
 * screen while a bar fills. Walk turns the widths of the figures into the gaps between them, and
 * the three rounds, the sounds and the bar are all timed from it. The walk is for show: emptyArea_
 * has been called by then, and nothing reports back from it. When the sounds have run out, showEnd
 * replaces the scene and adds the button that closes it.
 */
#include "ui/areas/AreaReset.h"

#include "engine/action/Actions.h"
#include "engine/sprite/Bar.h"
#include "engine/sprite/Clip.h"
#include "engine/sprite/Shapes.h"
#include "foundation/LocaleManager.h"
#include "kit/Motions.h"
#include "services/AudioManager.h"
#include "services/Game.h"

using namespace engine;

namespace {

constexpr double crossing = 3, pause = 0.5, stepSeconds = 0.3;
constexpr float pathY = 200, rim = 23;

// The father leads the way out and the cat the way back. The gaps are the seconds by which the next one follows.
struct Walk {
    Vec2 left, right;
    double parentGap, catGap;

    // Both ends lie a father's width outside the frame. For a frame of 600, a father of 100 and a
    // cat of 60, the way is 800 in 3 seconds, so the gaps are 120 and 80 points, or 0.45 and 0.3
    // seconds.
    Walk(float width, float parentWidth, float catWidth)
        : left{-parentWidth, pathY}, right{width + parentWidth, pathY} {
        const double speed = (right.x - left.x) / crossing;
        parentGap = (parentWidth + 20) / speed;
        catGap = (catWidth + 20) / speed;
    }

    // How long a parent waits on the right: until the cat has come over, paused, turned back and
    // got its gap ahead.
    double parentsRest() const { return 2 * parentGap + catGap + pause; }
    // The sum of the waits in sounds(), so that the bar is full when they end. The 10.4 is 0.2 + 3
    // + 0.5 + 3 + 0.5 + 3.2 and contains crossing and pause as plain numbers, so it must be
    // changed along with them.
    double seconds() const { return 3 * parentGap + catGap + 10.4; }
};

Action steps(std::string_view who, int first) {
    return numberedFrames(std::string(who) + "_walk_0%d.png", first, first + 1, stepSeconds);
}

Action parentsRound(const Walk& walk, std::string_view who, double late) {
    // Five rounds of two frames at 0.3 seconds last 3 seconds, just as long as the crossing.
    // Frames 1 and 2 face the way out, 3 and 4 the way back.
    const auto cross = [&](Vec2 to, int frame) { return together(moveTo(crossing, to), repeat(5, steps(who, frame))); };
    // With both crossings this adds up to 3 parent gaps, one cat gap and 7 seconds, whatever
    // `late` is. catsRound lasts as long, which keeps the three in step when they repeat.
    return sequence(wait(late), cross(walk.right, 1), wait(walk.parentsRest()), cross(walk.left, 3),
                    wait(walk.parentGap - late + pause));
}

Action catsRound(const Walk& walk) {
    // The cat has no frames for the way back, so it is mirrored, and turned again at the end for
    // the next round.
    return sequence(wait(2 * walk.parentGap), moveTo(crossing, walk.right), wait(pause), mirror(true),
                    moveTo(crossing, walk.left), wait(walk.parentGap + walk.catGap + pause), mirror(false));
}

Action sounds(const Walk& walk) {
    const Action sweep = AudioManager::playSfxWithAction("CLEAR_SEF_1");
    return sequence(wait(0.2), sweep, wait(crossing + walk.parentsRest()), sweep,
                    wait(walk.parentGap + crossing + pause), sweep, wait(3.2),
                    AudioManager::playSfxWithAction("CLEAR_SEF_2"));
}

// They show only within the frame's rim.
Walk addFamily(Node& parent, Size frame) {
    Node* window = parent.add(make<Clip>(Shapes::rectangle({rim, 0, frame.w - 2 * rim, frame.h})));
    Sprite *father = window->add(Sprite::frame("father_walk_01.png")),
           *mother = window->add(Sprite::frame("mother_walk_01.png")),
           *cat = window->add(Sprite::frame("cat_walk_01.png"));
    const Walk walk(frame.w, father->size().w, cat->size().w);
    for (Sprite* walker : {father, mother, cat}) {
        walker->anchor.y = 0;
        walker->position = walk.left;
    }
    father->run(forever(parentsRound(walk, "father", 0)));
    mother->run(forever(parentsRound(walk, "mother", walk.parentGap)));
    cat->run(forever(catsRound(walk)));
    // The cat's steps run beside its round, so its legs keep moving through the waits too.
    cat->run(forever(steps("cat", 1)));
    return walk;
}

}  // namespace

void AreaReset::init(std::function<void()> emptyArea) {
    emptyArea_ = std::move(emptyArea);
    popOpen(mover(), 0.3);

    addBackdrop();
    Sprite* panel = addPanel(LocalizedString("CLEAR_TEXT", {0}));
    panel->position.y = 50;
    addCloseButton(*panel, [this] { close(); });
    const Node* icon = panel->add(Sprite::frame("btn_allremove.png"), {60, panel->middle().y + 10});
    addTextBlock(*panel, LocalizedString("CLEAR_TEXT", {1}), 21, {110, icon->position.y - 60, 390, 120});
    addAgreeButton(*panel, "UI/btn_yes.png", [this] { clearBtnCallback(); });
}

void AreaReset::clearBtnCallback() {
    if (!settled()) return;
    showWork();
    // showWork has already cleared away the yes button, so the same dialog can't ask for this
    // twice.
    emptyArea_();
}

void AreaReset::showWork() {
    clear();
    addBackdrop(0);
    Sprite* sky = add(Sprite::file("UI/bg_blue.png"));
    // The larger ratio makes the sky cover the screen both ways; what is too much hangs over the
    // edge.
    sky->setScale(std::max(Game::SCREEN_SIZE.w / sky->size().w, Game::SCREEN_SIZE.h / sky->size().h));
    Sprite* frame = add(Sprite::frame("frame_operaton.png"));
    frame->add(Sprite::frame(inLanguage("now_allremove.png")), {frame->middle().x, frame->size().h - 36});

    Node* work = frame->add(make<Node>());
    const Walk walk = addFamily(*work, frame->size());
    Sprite* base = work->add(Sprite::frame("loadingbar_base.png"), {frame->middle().x, 100});
    base->add(Bar::frame("loadingbar_progress.png"), base->middle())->run(progress(walk.seconds(), 0, 100));
    // The sequence runs on the frame and not on its contents, because showEnd clears those.
    frame->run(sequence(sounds(walk), call([this, frame] { showEnd(*frame); })));
}

void AreaReset::showEnd(Node& frame) {
    frame.clear();
    frame.add(Sprite::frame(inLanguage("end.png")), frame.middle());
    addCornerCloseButton(frame, {20, -10}, [this] { close(); });
}
