// The tree: who holds whom, in which order, and the walks through it.
#include "engine/node/Node.h"

#include <cassert>

#include "engine/action/Task.h"

namespace engine {

Node::Node() = default;

// Tasks and children can outlive the node through Refs held elsewhere, so the tasks are marked
// ended and the children lose a parent pointer that would dangle.
Node::~Node() {
    for (const Ref<Task>& task : tasks_) task->ended = true;
    for (const Ref<Node>& child : children_) child->parent_ = nullptr;
}

// Where it stands, or is to stand, among its parent's children.
std::vector<Ref<Node>>::iterator Node::placeInParent() const {
    // The children are kept sorted by z, then arrival, so a binary search finds a child's own
    // entry or the gap where it belongs. Beside entries (0, 1) and (2, 2), a node with (0, 3)
    // lands between them. It needs parent_ set, and z_ and arrival_ as they were when the child
    // was inserted.
    return std::partition_point(parent_->children_.begin(), parent_->children_.end(), [this](const Ref<Node>& other) {
        return std::pair(other->z_, other->arrival_) < std::pair(z_, arrival_);
    });
}

void Node::adopt(Node* child, int z, bool asPart) {
    if (!child) return;
    assert(!isWithin(*child));
    // Detaching erases the old parent's Ref, so this one carries the child across.
    const Ref<Node> held = child;
    if (child->parent_) child->detach();
    child->parent_ = this;
    child->z_ = z;
    // A fresh number even under the same parent: a child added again goes behind its equals in z.
    child->arrival_ = ++arrivals_;
    child->isPart_ = asPart;
    children_.insert(child->placeInParent(), held);
    // Does nothing if both places are in the scene, so such a move calls neither left() nor
    // entered().
    child->setInScene(inScene_);
}

void Node::detach() {
    // The erased Ref may be the last one. parent_ is cleared last because placeInParent() reads
    // it.
    keepThroughFrame(this);
    parent_->children_.erase(placeInParent());
    parent_ = nullptr;
}

void Node::remove() {
    if (!parent_) return;
    detach();
    // The left() hooks still find the tasks and listeners, which end only afterwards.
    setInScene(false);
    endSubtree();
}

void Node::clear() {
    // A hook run by one removal may move or remove a sibling from the copied list, so each child's
    // parent is checked again.
    const Node* from = &holder();
    for (const Ref<Node>& child : children())
        if (child->parent_ == from) child->remove();
}

void Node::setZ(int z) {
    if (!parent_ || z == z_) {
        z_ = z;
        return;
    }
    const Ref<Node> held = this;
    // The search goes by z_, so the entry must be erased before z_ changes. arrival_ stays, and
    // with it the rank among equals.
    parent_->children_.erase(placeInParent());
    z_ = z;
    parent_->children_.insert(placeInParent(), held);
}

// Children are told before the node's own hook runs.
void Node::setInScene(bool inScene) {
    if (inScene_ == inScene) return;
    inScene_ = inScene;
    // The hooks may change the tree.
    for (const Ref<Node>& child : std::vector(children_))
        if (child->parent_ == this) child->setInScene(inScene_);
    inScene ? entered() : left();
}

// The children stay attached, so a removed subtree can be added again, but without its actions and
// listeners.
void Node::endSubtree() {
    for (const Ref<Task>& task : tasks_) task->ended = true;
    tasks_.clear();
    listener_ = nullptr;
    for (const Ref<Node>& child : children_) child->endSubtree();
}

std::vector<Ref<Node>> Node::children() const {
    std::vector<Ref<Node>> listed = holder().children_;
    std::erase_if(listed, [](const Ref<Node>& child) { return child->isPart_; });
    return listed;
}

int Node::childCount() const {
    return int(std::ranges::count_if(holder().children_, [](const Ref<Node>& child) { return !child->isPart_; }));
}

Node* Node::child(int tag) const {
    for (const Ref<Node>& child : holder().children_)
        if (child->tag == tag && !child->isPart_) return child;
    return nullptr;
}

bool Node::shown() const { return visible && (!parent_ || parent_->shown()); }

bool Node::isWithin(const Node& ancestor) const {
    return this == &ancestor || (parent_ && parent_->isWithin(ancestor));
}

// Runs drawWithChildren() backwards: children from z 0 up, the node itself, then those below 0.
bool Node::visitFromFront(const std::function<bool(Node&)>& visit, const Vec2* point) {
    if (!visible || (point && clipsTouch(*point))) return false;
    auto child = children_.rbegin();
    for (; child != children_.rend() && (*child)->z_ >= 0; ++child)
        if ((*child)->visitFromFront(visit, point)) return true;
    if (visit(*this)) return true;
    for (; child != children_.rend(); ++child)
        if ((*child)->visitFromFront(visit, point)) return true;
    return false;
}

void Node::paint(DrawList& list, const Transform& parentWorld) const {
    if (!visible || scale.x == 0 || scale.y == 0) return;
    drawWithChildren(list, parentWorld * transform());
}

void Node::drawWithChildren(DrawList& list, const Transform& world) const {
    auto child = children_.begin();
    for (; child != children_.end() && (*child)->z_ < 0; ++child) (*child)->paint(list, world);
    draw(list, world);
    for (; child != children_.end(); ++child) {
        // Drawing has pushed a town's thousands of nodes out of the cache since the last walk.
        if (children_.end() - child > 4) __builtin_prefetch(child[4].get());
        (*child)->paint(list, world);
    }
}

}  // namespace engine
