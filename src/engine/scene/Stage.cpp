/*
 * Runs one frame in a fixed order: input and posted work, timers and actions, scene changes,
 * touches, saving, drawing, and last the freeing of dropped nodes. Nodes that leave in mid-frame
 * are held in kept_, so code still running on them does not lose them. Stopping skips all of this,
 * while being unseen merely silences the sound.
 */
#include "engine/scene/Stage.h"

#include "engine/audio/Audio.h"
#include "engine/core/MainQueue.h"
#include "engine/draw/Display.h"
#include "engine/draw/DrawList.h"
#include "engine/files/Files.h"
#include "engine/net/Http.h"
#include "engine/store/Store.h"
#include "engine/widget/Button.h"

namespace engine {

// Holds a reference until freeDropped(), at the end of the frame or in clear().
void keepThroughFrame(Node* node) { Stage::get().kept_.emplace_back(node); }

Stage::Stage(const View& view) : view(view), list_(std::make_unique<DrawList>()) {}

Stage::~Stage() { clear(); }

void Stage::frame(double dt, std::span<const Event> events) {
    if (stopped_) return;
    // What this frame's handlers start, post or request waits for the next one.
    scheduler.beginFrame();
    // Taken before any handler runs, so work posted from here on stays in the queue for the next
    // frame.
    const std::vector<MainQueue::Work> posted = MainQueue::get().take();
    Http::get().deliver();
    for (const Event& event : events) handle(event);
    Audio::get().advance(dt);
    for (const MainQueue::Work& work : posted) work();
    touches.cancelLost();
    scheduler.stepTimers(dt);
    scheduler.stepActions(dt);
    timeJumped_ = scenes.advance(dt);
    // Another scene is on the screen now, so touches begun on the old one must not go on.
    if (timeJumped_) touches.cancelAll();
    scheduler.beginActions();
    touches.cancelLost();
    if (Scene* scene = scenes.running()) touches.pass(dt, *scene);
    Store::get().commit();  // before the player sees what it holds
    draw();
    freeDropped();
}

void Stage::handle(const Event& event) {
    Scene* scene = scenes.running();
    // During a fade, input is dropped and not saved up for the new scene.
    if (!scene || scenes.fading()) return;
    using enum Event::Kind;
    if (event.kind == wheel) scene->wheelHeard();
    if (event.kind != key && event.kind != text && event.kind != composing) return touches.handle(event, *scene);
    if (const auto typist = typing) return typist(event);  // a copy: it may end the typing
    // Text without a typist is dropped. The back key first tries the scene's way out and reaches
    // keyReleased() only when there is none to press.
    if (event.kind != key || (event.key == Key::back && pressWayOut(*scene))) return;
    scene->keyReleased(event.key);
}

void Stage::stop() {
    stopped_ = timeJumped_ = true;
    touches.cancelAll();
    Audio::get().suspend(true);
}

void Stage::restart() {
    stopped_ = false;
    // Restarting while nobody sees the stage leaves the sound suspended; setSeen() brings it back.
    Audio::get().suspend(!seen_);
}

void Stage::setSeen(bool seen) {
    // Repeating the present state changes nothing and cancels no touches.
    if (std::exchange(seen_, seen) == seen) return;
    touches.cancelAll();
    Audio::get().suspend(stopped_ || !seen_);
}

// Fills the same list anew at each call, so an earlier result changes with it.
const DrawList& Stage::drawList() {
    list_->reset(Display::get().frameFor(view));
    scenes.paint(*list_);
    return *list_;
}

void Stage::capture(std::string fileName, std::function<void(bool, const std::string&)> done) {
    captures_.push_back({std::move(fileName), std::move(done)});
}

void Stage::draw() {
    Display& display = Display::get();
    for (Capture& capture : std::exchange(captures_, {})) {
        const std::string path = Files::get().writableFolder() + capture.fileName;
        const Pixels picture = display.read(drawList());
        const bool success = !picture.empty() && writePng(path, picture);
        // This frame has already taken its posted work, so the report runs in the next one,
        // whether or not the file was written.
        MainQueue::get().post([done = std::move(capture.done), success, path] { done(success, path); });
    }
    if (display.live()) display.show(drawList());
}

// Destructors may drop more nodes.
void Stage::freeDropped() {
    do {
        // The nodes are moved out before they are destroyed, so that what their destructors add
        // lands in a fresh list for the next round.
        std::exchange(kept_, {}).clear();
        scheduler.sweep();
    } while (!kept_.empty());
}

// Ending the scenes puts them into kept_, and the handlers and queues emptied next may hold nodes
// as well; so freeing comes last.
void Stage::clear() {
    scenes.endAll();
    touches.cancelAll();
    touches = {};
    typing = nullptr;
    captures_.clear();
    MainQueue::get().take();  // posted work may hold nodes too
    freeDropped();
}

}  // namespace engine
