#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/action/Action.h"
#include "engine/core/Color.h"
#include "engine/core/Geometry.h"
#include "engine/core/Ref.h"
#include "engine/input/Touch.h"

namespace engine {

class DrawList;
struct Task;

inline constexpr int none = -1;

using Timer = Ref<Task>;

// A place in the tree of what is shown and touched.
// A node that is new, or has left the tree, lives at least to the end of the frame: plain pointers are good that
// long, and a handler may remove anything, itself included. To keep a node longer, hold a Ref.
class Node : public Counted {
public:
    // Plain data: transforms are worked out when they are needed, so nothing can be stale.
    Vec2 position;  // from the lower left corner of the parent's box
    Vec2 anchor;    // share of the size; scale, rotation and mirroring turn about it
    Vec2 scale{1, 1};
    float rotation = 0;  // degrees, clockwise
    bool mirrored = false, visible = true;
    uint8_t opacity = 255;  // like the colour, it does not pass to children
    Color color;
    int tag = none;

    Node();
    ~Node() override;

    void setScale(float both) { scale = {both, both}; }
    float uniformScale() const { return scale.x == scale.y ? scale.x : 1; }
    Tint tint() const { return {color, opacity}; }

    // The tree. Children are drawn by ascending z, then in the order of adding; below z 0 behind their parent.
    template <class T>
    T* add(T* child, int z = 0) {  // moves one that has a parent, actions and all; ignores null
        holder().adopt(child, z, false);
        return child;
    }
    template <class T>
    T* add(const Ref<T>& child, int z = 0) {
        return add(child.get(), z);
    }
    template <class T>
    T* add(const Ref<T>& child, Vec2 at, int z = 0) {
        if (child) child->position = at;
        return add(child.get(), z);
    }
    void remove();  // actions, timers and listeners of the whole subtree end
    void clear();   // removes all children
    void setZ(int z);
    int z() const { return z_; }
    Node* parent() const { return parent_; }
    std::vector<Ref<Node>> children() const;  // a copy: whoever walks it may add and remove
    int childCount() const;
    Node* child(int tag) const;
    template <class T>
    T* child(int tag) const {
        return dynamic_cast<T*>(child(tag));
    }
    bool inScene() const { return inScene_; }
    bool shown() const;  // visible, and so are all above it
    bool isWithin(const Node& ancestor) const;

    // Geometry.
    virtual Size size() const { return {}; }
    Vec2 middle() const { return size().middle(); }  // of its own box: where a centred child stands
    Transform transform() const;                     // into the parent's space
    Transform worldTransform() const;
    Rect bounds() const;  // in the parent's space
    Rect worldBounds() const;
    Vec2 toWorld(Vec2 local) const;
    Vec2 toLocal(Vec2 world) const;
    bool covers(Vec2 world) const;  // its box does; never under a scale of 0

    // Actions and timers run while the node is in the running scene, and wait while it is not.
    void run(const Action& action, int tag = none);
    void stop(int tag);
    void stopAll();  // its own actions; timers go on
    int actionCount() const;
    bool busy() const { return actionCount() > 0; }
    Timer every(double seconds, std::function<void(float dt)> callback);  // 0: each frame, from the next one on
    Timer after(double seconds, std::function<void()> callback);
    void cancel(const Timer& timer);  // also from inside its call; a null or ended one is passed by

    // Hears every touch that reaches this node's place in the order, wherever it lies. Replaces the last listener.
    void listen(TouchListener listener);

    // For tools and tests that look at the tree.
    struct Description {
        std::string picture, text;
    };
    virtual Description describe() const { return {}; }
    virtual bool touchable() const { return false; }  // a control that takes the touches on its box now
    // Whether it is meant by the second click of a double click whose first one came to `first`.
    virtual bool takesSecondClickOn(const Node& first) const { return this == &first; }
    // Goes through what is visible, front-most first, until `visit` answers true. With a point, passes by what is
    // clipped away there. The tree must not change meanwhile.
    bool visitFromFront(const std::function<bool(Node&)>& visit, const Vec2* point = nullptr);

    // Writes the subtree into the list; `parentWorld` leads from the parent's space to the screen.
    void paint(DrawList& list, const Transform& parentWorld) const;

protected:
    // A piece of the node itself: drawn and run like a child, but neither listed nor cleared as one.
    template <class T>
    T* addPart(const Ref<T>& part, int z = 0) {
        adopt(part, z, true);
        return part;
    }
    // Where children are added, found and cleared: lists answer their inner node.
    virtual Node& holder() const { return const_cast<Node&>(*this); }

    virtual void draw(DrawList& list, const Transform& world) const {}  // its own picture
    virtual void drawWithChildren(DrawList& list, const Transform& world) const;
    virtual void entered() {}
    virtual void left() {}

    // Touches; unless overridden they go to the listener.
    virtual Take touchBegan(const Touch& touch);
    virtual void touchMoved(const Touch& touch);
    virtual void touchEnded(const Touch& touch);
    virtual void touchCancelled(const Touch& touch);             // also comes once the node is hidden or removed
    virtual bool clipsTouch(Vec2 world) const { return false; }  // nothing in the subtree is touched there
    virtual bool watchesTouches() const { return false; }        // is asked even when a node inside swallows
    // Offered to the touchable node under the pointer, then to those above it, until one answers true.
    virtual bool wheelTurned(Vec2 world, float notches) { return false; }
    virtual bool wheelTilted(Vec2 world, float notches) { return false; }  // sideways; to the left is positive

private:
    friend class Scenes;
    friend class Touches;

    void adopt(Node* child, int z, bool asPart);
    void detach();
    void setInScene(bool inScene);
    void endSubtree();
    Timer start(Timer task);
    std::vector<Ref<Node>>::iterator placeInParent() const;

    Node* parent_ = nullptr;
    int z_ = 0;
    uint64_t arrival_ = 0, arrivals_ = 0;  // its number among the parent's children, and the count of its own
    bool inScene_ = false, isPart_ = false;
    std::vector<Ref<Node>> children_;  // parts too, in drawing order
    std::vector<Ref<Task>> tasks_;
    std::shared_ptr<const TouchListener> listener_;
};

void keepThroughFrame(Node* node);

// Makes a node. A class with a public init(args...) is constructed plainly and then set up by it (children,
// handlers and actions belong there), and null comes back when it answers false. Others get args as constructor's.
template <class T, class... Args>
Ref<T> make(Args&&... args) {
    constexpr bool hasInit = requires(T & node) { node.init(std::forward<Args>(args)...); };
    Ref<T> node;
    if constexpr (hasInit) {
        node = new T();
        if (!node->init(std::forward<Args>(args)...)) return nullptr;
    } else {
        node = new T(std::forward<Args>(args)...);
    }
    keepThroughFrame(node);
    return node;
}

}  // namespace engine
