/*
 * Keeps a stack of scenes and changes it at one point of the frame. Requests are queued as
 * functions and carried out by advance(), which also moves a fade along. During a fade the new
 * scene is already on top of the stack, while the old one is held by the fade until it ends.
 */
#include "engine/scene/Scenes.h"

#include "engine/action/Step.h"
#include "engine/draw/DrawList.h"

namespace engine {

void Scenes::replace(Ref<Scene> scene, double fadeSeconds) {
    if (scene) asked_.push_back([=, this] { replaceNow(scene, fadeSeconds); });
}

void Scenes::push(Ref<Scene> scene) {
    if (!scene) return;
    asked_.push_back([=, this] {
        if (Scene* below = running()) {
            below->leaving();
            // The scene below is taken off the screen but not ended; pop() enters it again.
            below->setInScene(false);
        }
        stack_.push_back(scene);
        enter(*scene);
    });
}

void Scenes::pop() {
    asked_.push_back([this] {
        // Checked when the change is made, not when it is asked for: of two pops on two scenes,
        // the second does nothing.
        if (stack_.size() < 2) return;
        running()->leaving();
        end(*running());
        stack_.pop_back();
        enter(*running());
    });
}

bool Scenes::advance(double dt) {
    fade_.passed += dt;
    if (fade_.passed >= fade_.seconds - timeTolerance) finishFade();
    if (asked_.empty()) return false;
    // The hooks of one change may ask for the next.
    while (!asked_.empty()) {
        // The list is taken out first, so that hooks can append to asked_ while this loop runs.
        for (const auto& change : std::exchange(asked_, {})) {
            // A fade still under way is cut short, so the scene it brought in has arrived before
            // it is replaced or covered.
            finishFade();
            change();
        }
    }
    return true;
}

void Scenes::replaceNow(const Ref<Scene>& scene, double fadeSeconds) {
    if (stack_.empty()) {
        stack_.push_back(scene);
        return enter(*scene);
    }
    running()->leaving();
    fade_ = {std::exchange(stack_.back(), scene), exactSeconds(fadeSeconds)};
    scene->setInScene(true);
    // Ending it at once also keeps paint() from dividing by zero.
    if (fade_.seconds == 0) finishFade();
}

void Scenes::finishFade() {
    if (!fading()) return;
    // The fade is emptied before the old scene ends, so its hooks already find fading() false; the
    // temporary holds the scene until end() returns.
    end(*std::exchange(fade_, {}).from);
    running()->arrived();
}

void Scenes::enter(Scene& scene) {
    scene.setInScene(true);
    scene.arrived();
}

void Scenes::end(Scene& scene) {
    keepThroughFrame(&scene);
    scene.setInScene(false);
    scene.endSubtree();
}

void Scenes::endAll() {
    if (fading()) end(*std::exchange(fade_, {}).from);
    for (; !stack_.empty(); stack_.pop_back()) end(*running());
    // Also drops what the ending scenes have just asked for.
    asked_.clear();
}

void Scenes::paint(DrawList& list) const {
    if (!running()) return;
    if (!fading()) return running()->paint(list, {});
    // A quarter through, the old scene shows under half darkness; at one half all is black and the
    // new scene takes over.
    const double share = fade_.passed / fade_.seconds;
    (share < 0.5 ? fade_.from.get() : running())->paint(list, {});
    const double darkness = 1 - std::abs(2 * share - 1);
    list.solid({{}, list.view().size}, {}, {black, uint8_t(std::lround(255 * darkness))});
}

}  // namespace engine
