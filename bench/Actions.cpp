// A large tree with many running actions, without drawing.
#include "engine/action/Actions.h"

#include "Measure.h"
#include "Rig.h"
#include "engine/draw/DrawList.h"
#include "engine/sprite/Sprite.h"

using namespace engine;

void benchActions() {
    Rig rig;
    // Two frames, so that switching pictures really changes what a sprite shows.
    const FrameRef first = Frame::fromPixels(Pixels(8, 8)), second = Frame::fromPixels(Pixels(8, 8));
    const Action kinds[] = {
        forever(sequence(moveBy(0.7, {30, 15}), mirror(true), moveBy(0.7, {-30, -15}), mirror(false))),
        forever(pictures({first, second}, 0.3)),
        forever(sequence(together(scaleTo(0.2, 1.2f), fadeOut(0.2)), scaleTo(0, 1), fadeIn(0.1), wait(0.25))),
        forever(ease(Ease::sineOut, rotateBy(1.5, 360))),
    };
    // Each figure gets a child and a grandchild, as `add` returns the node it added, which makes
    // 3000 nodes. Only the figure runs an action, so each of the four kinds runs 250 times.
    for (int i = 0; i < 1000; ++i) {
        Sprite* figure = rig.scene().add(make<Sprite>(first), Vec2(i, i % 640), i % 97);
        figure->add(make<Sprite>(second))->add(make<Sprite>(second));
        figure->run(kinds[i % std::size(kinds)]);
    }
    report("3000 nodes with 1000 actions, a step", medianMilliseconds(600, [&] { rig.step(); }), "ms");
    // Measured after the 600 steps, so the list is written from figures in the middle of their
    // actions.
    report("3000 nodes, writing the draw list", medianMilliseconds(600, [&] { rig.layer.stage.drawList(); }), "ms");
}
