#pragma once

#include <functional>
#include <memory>
#include <span>
#include <string>

#include "engine/action/Scheduler.h"
#include "engine/core/Service.h"
#include "engine/input/Touches.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/View.h"

namespace engine {

// Everything that happens frame by frame. The window's loop, the driver, tests and the benchmark all call frame().
class Stage : public Service<Stage> {
public:
    explicit Stage(const View& view);
    ~Stage();

    const View view;
    Scheduler scheduler;
    Touches touches;
    Scenes scenes;
    // While set, it gets the typed text and all keys instead of the scene.
    std::function<void(const Event&)> typing;

    void frame(double dt, std::span<const Event> events = {});

    // While stopped nothing ticks, draws or sounds. Stopping cancels all touches.
    void stop();
    void restart();
    bool stopped() const { return stopped_; }
    // While nobody sees it, the frames go on without a sound.
    void setSeen(bool seen);
    bool seen() const { return seen_; }
    // The last frame or stop took a time that the game must not count: a real loop gives the next one dt 0.
    bool timeJumped() const { return timeJumped_; }

    const DrawList& drawList();  // of the present state
    // Writes the next drawn frame into the writable folder, and reports in the frame after it.
    void capture(std::string fileName, std::function<void(bool success, const std::string& path)> done);

    // Ends all scenes now, while the owners of what their nodes use are still there.
    void clear();

private:
    friend void keepThroughFrame(Node*);

    struct Capture {
        std::string fileName;
        std::function<void(bool, const std::string&)> done;
    };

    void handle(const Event& event);
    void draw();
    void freeDropped();

    std::unique_ptr<DrawList> list_;
    std::vector<Capture> captures_;
    std::vector<Ref<Node>> kept_;
    bool stopped_ = false, seen_ = true, timeJumped_ = true;
};

}  // namespace engine
