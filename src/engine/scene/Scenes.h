#pragma once

#include <functional>
#include <vector>

#include "engine/scene/Scene.h"

namespace engine {

// The stack of scenes. A change takes effect after the actions of the frame, wherever it was asked for.
class Scenes {
public:
    void replace(Ref<Scene> scene, double fadeSeconds = 0);  // the first one too; fades through black
    void push(Ref<Scene> scene);
    void pop();

    Scene* running() const { return stack_.empty() ? nullptr : stack_.back().get(); }  // in a fade, the new one
    bool fading() const { return fade_.from; }

private:
    friend class Stage;

    struct Fade {
        Ref<Scene> from;
        double seconds = 0, passed = 0;
    };

    bool advance(double dt);  // answers whether another scene has come
    void paint(DrawList& list) const;
    void endAll();

    void replaceNow(const Ref<Scene>& scene, double fadeSeconds);
    void finishFade();
    static void enter(Scene& scene);
    static void end(Scene& scene);

    std::vector<Ref<Scene>> stack_;
    std::vector<std::function<void()>> asked_;
    Fade fade_;
};

}  // namespace engine
