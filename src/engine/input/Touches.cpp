#include "engine/input/Touches.h"

#include "engine/action/Step.h"
#include "engine/widget/Widget.h"

namespace engine {
namespace {

constexpr double doubleClickSeconds = 0.5;
constexpr double quickPressSeconds = 0.25;  // as in a double click
constexpr double slowPressWait = 0.2;       // after a longer one, what it has brought takes the next click so soon
constexpr double impatientSeconds = 2;      // who has clicked that lately may click on when what he waits for has come
constexpr float doubleClickPoints = 12;

bool isYoung(double age) { return age < doubleClickSeconds - timeTolerance; }

bool isNear(Vec2 a, Vec2 b) { return (a - b).length() <= doubleClickPoints; }

// As the next one of a row, which moves up when a click takes one away, or the next dialog's cross: it is expected.
bool alike(const Node& a, const Node& b) { return typeid(a) == typeid(b) && a.size() == b.size(); }

// What lies there for good: people walk by all the time, and through a shield the player sees what is behind it.
Node* widgetAt(Vec2 point, Node& screen) {
    Node* found = nullptr;
    const auto lies = [&](Node& each) {
        const auto* widget = dynamic_cast<Widget*>(&each);
        if (widget && widget->swallows && widget->touchable() && widget->hits(point)) found = &each;
        return found != nullptr;
    };
    screen.visitFromFront(lies, &point);
    return found;
}

bool reachable(const Node& node) { return node.inScene() && node.shown(); }

}  // namespace

void Touches::handle(const Event& event, Node& root) {
    cancelLost();
    if (event.kind == Event::Kind::down) return down(event, root);
    if (event.kind == Event::Kind::wheel) return wheel(event, root);
    if (dropped_ && dropped_->id == event.finger) followDropped(event, root);
    follow(event, root);
}

void Touches::pass(double seconds, Node& root) {
    lastClick_.age += seconds;
    lastClick_.unchanged += seconds;
    watchPlace(root);
    if (lastClick_.age > impatientSeconds && !isYoung(lastClick_.unchanged)) lastClick_ = {};
    if (!dropped_) return;
    rested_ = rested_ ? *rested_ + seconds : 0;
    if (!isYoung(*rested_)) beginDropped(dropped_->position, root);
}

// A press that was quicker than what has come now rests on it from here on.
void Touches::clickActsNow() {
    lastClick_.age = 0;
    rested_.reset();
}

// Whoever clicks twice has not seen what comes in between.
void Touches::watchPlace(Node& root) {
    if (lastClick_.age > impatientSeconds || !placeHasChanged(root)) return;
    lastClick_.unchanged = 0;
    rested_.reset();
}

bool Touches::placeHasChanged(Node& root) {
    if (!lastClick_.taker) return false;
    Node* now = widgetAt(lastClick_.touch->start, root);
    return now && std::exchange(lastClick_.there, now) != now;
}

void Touches::down(const Event& event, Node& root) {
    cancelWhere([&](const Hold& hold) { return hold.touch->id == event.finger; });
    if (dropped_ && dropped_->id == event.finger) dropped_ = nullptr;
    if (dropped_) beginDropped(dropped_->position, root);
    const Ref<Touch> touch = new Touch;
    touch->id = event.finger;
    touch->position = touch->previous = touch->start = event.position;
    if (Node* taker = takerAt(event.position, root)) {
        if (isStraySecondClick(*touch, *taker)) {
            dropped_ = touch;
            rested_.reset();
            return;
        }
        lastClick_ = {touch, taker, widgetAt(touch->start, root)};
    }
    begin(touch, root);
}

// What was dragged was no click.
bool Touches::isStraySecondClick(const Touch& touch, const Node& taker) const {
    if (!lastClick_.taker || !isNear(touch.start, lastClick_.touch->start) ||
        !isNear(touch.start, lastClick_.touch->position))
        return false;
    const Node& clicked = *lastClick_.taker;
    const bool hasCome = lastClick_.there == &taker && isYoung(lastClick_.unchanged) && !alike(taker, clicked);
    return (isYoung(lastClick_.age) || hasCome) && !taker.takesSecondClickOn(clicked);
}

// A drag may begin in haste where something has just been clicked.
void Touches::followDropped(const Event& event, Node& root) {
    Touch& touch = *dropped_;
    if (event.kind == Event::Kind::up) {
        dropped_ = nullptr;
    } else if (isNear(event.position, touch.start)) {
        touch.position = event.position;
    } else {
        beginDropped(touch.start, root);
    }
}

// It was no second click, nor is the one after it.
void Touches::beginDropped(Vec2 place, Node& root) {
    const Ref<Touch> touch = std::exchange(dropped_, nullptr);
    touch->position = touch->previous = touch->start = place;
    lastClick_ = {};
    begin(touch, root);
}

void Touches::begin(const Ref<Touch>& touch, Node& root) {
    // Collected first, for takers may change the tree.
    std::vector<Node*> nodes;
    const auto collect = [&](Node& node) {
        nodes.push_back(&node);
        return false;
    };
    root.visitFromFront(collect, &touch->start);

    Node* swallower = nullptr;
    for (Node* node : nodes) {
        if (swallower && !(node->watchesTouches() && swallower->isWithin(*node))) continue;
        if (!reachable(*node)) continue;
        const Take take = node->touchBegan(*touch);
        if (take != Take::no) holds_.push_back({touch, node});
        if (take == Take::swallow && !swallower) swallower = node;
    }
}

void Touches::follow(const Event& event, Node& root) {
    std::vector<Hold> holds = holds_;
    std::erase_if(holds, [&](const Hold& hold) { return hold.touch->id != event.finger; });
    if (holds.empty()) return;

    Touch& touch = *holds.front().touch;
    touch.previous = std::exchange(touch.position, event.position);
    for (const Hold& hold : holds) {
        cancelLost();  // by the taker before this one
        if (event.kind == Event::Kind::up) {
            if (release(hold)) hold.taker->touchEnded(touch);
        } else if (std::ranges::count(holds_, hold)) {
            hold.taker->touchMoved(touch);
        }
    }
    if (event.kind == Event::Kind::up && lastClick_.touch.get() == &touch) endClick(root);
}

// What a long press has asked for comes only now. But it is no half of a double click: what stays takes the next one.
void Touches::endClick(Node& root) {
    const bool changed = placeHasChanged(root);
    if (lastClick_.age <= quickPressSeconds) return;
    lastClick_.unchanged = doubleClickSeconds - slowPressWait;
    lastClick_.age = changed ? lastClick_.unchanged : doubleClickSeconds;
}

void Touches::wheel(const Event& event, Node& root) {
    Node* node = nullptr;
    const auto pick = [&](Node& candidate) {
        if (candidate.touchable() && candidate.covers(event.position)) node = &candidate;
        return node != nullptr;
    };
    root.visitFromFront(pick, &event.position);
    const auto hears = event.sideways ? &Node::wheelTilted : &Node::wheelTurned;
    while (node && !(node->*hears)(event.position, event.notches)) node = node->parent();
}

bool Touches::isHeldBy(const Node& taker) const {
    return std::ranges::any_of(holds_, [&](const Hold& hold) { return hold.taker.get() == &taker; });
}

bool Touches::release(const Hold& hold) { return std::erase(holds_, hold) > 0; }

void Touches::cancelWhere(const std::function<bool(const Hold&)>& lost) {
    for (const Hold& hold : std::vector(holds_))
        if (lost(hold) && release(hold)) hold.taker->touchCancelled(*hold.touch);
}

void Touches::claim(const Touch& touch, Node& list) {
    if (lastClick_.touch.get() == &touch) {
        if (touch.position == touch.start) {
            lastClick_.taker = &list;  // it has only stopped it: what lies there now was not clicked
        } else {
            lastClick_ = {};  // it is no click
        }
    }
    cancelWhere([&](const Hold& hold) {
        return hold.touch.get() == &touch && hold.taker.get() != &list && hold.taker->isWithin(list);
    });
}

void Touches::cancelLost() {
    cancelWhere([](const Hold& hold) { return !reachable(*hold.taker); });
}

void Touches::cancelAll() {
    dropped_ = nullptr;
    cancelWhere([](const Hold&) { return true; });
}

}  // namespace engine
