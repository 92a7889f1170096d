/*
 * Checks the tree of nodes: the order in which it is visited, how positions pass between a child
 * and the screen, and how long nodes live. Trees are built by adding Refs, while plain pointers
 * serve to reach nodes that the tree holds. Nodes that nobody holds are freed by step, not at
 * once.
 */
#include "engine/sprite/Sprite.h"
#include "support/engine/EngineFixture.h"

using namespace engine;

namespace {

using NodeTreeTest = EngineFixture;

Ref<Node> tagged(int tag) {
    Ref<Node> node = make<Node>();
    node->tag = tag;
    return node;
}

std::vector<int> tagsFromFront(Node& root) {
    std::vector<int> tags;
    root.visitFromFront([&](Node& node) {
        tags.push_back(node.tag);
        // Answering false lets the visit go on, so that it reaches the whole tree.
        return false;
    });
    return tags;
}

TEST_F(NodeTreeTest, OrdersByZThenByArrivalAlsoAfterZChanged) {
    const Ref<Node> root = tagged(0);
    Node* first = root->add(tagged(1), 5);
    root->add(tagged(2));
    root->add(tagged(3), -1);
    root->add(tagged(4));
    // From the front: z 5, then the two at z 0 with the later arrival first, then the root itself,
    // and last the child at z -1, behind its parent.
    EXPECT_EQ(tagsFromFront(*root), (std::vector{1, 4, 2, 0, 3}));
    first->setZ(0);
    // At z 0 the first node keeps its old arrival and falls behind 4 and 2. Added again below, it
    // counts as the latest and comes to the front.
    EXPECT_EQ(tagsFromFront(*root), (std::vector{4, 2, 1, 0, 3}));
    root->child(2)->remove();
    root->add(first);
    EXPECT_EQ(tagsFromFront(*root), (std::vector{1, 4, 0, 3}));
}

TEST_F(NodeTreeTest, ChildrenCountFromTheCornerOfTheTurnedBox) {
    struct Case {
        float scale, rotation;
        bool mirrored;
        Vec2 corner;
    };
    // The box is 40 x 20 about (100, 100), so its corner is (-20, -10) away. Scale 2 doubles that,
    // mirroring makes it (20, -10), and a turn of 90 makes it (-10, 20).
    const Case cases[] = {
        {1, 0, false, {80, 90}}, {2, 0, false, {60, 80}}, {1, 0, true, {120, 90}}, {1, 90, false, {90, 120}}};
    Sprite* box = scene().add(make<Sprite>(Frame::fromPixels({40, 20})), {100, 100});
    const Node* child = box->add(make<Node>());
    for (const Case& c : cases) {
        box->setScale(c.scale);
        box->rotation = c.rotation;
        box->mirrored = c.mirrored;
        EXPECT_LT((child->toWorld({}) - c.corner).length(), 1e-3) << c.corner.x;
        EXPECT_LT(child->toLocal(c.corner).length(), 1e-3);
    }
    box->setScale(0);
    // A scale of zero cannot be inverted; the answer is then the origin rather than a division by
    // zero.
    EXPECT_EQ(child->toLocal({3, 4}), Vec2());
    EXPECT_FALSE(box->covers({100, 100}));
}

TEST_F(NodeTreeTest, WhatNobodyHoldsGoesAtTheEndOfTheFrame) {
    struct Mortal : Node {
        explicit Mortal(int& deaths) : deaths(deaths) {}
        ~Mortal() override { ++deaths; }
        int& deaths;
    };
    int deaths = 0;
    // Nobody takes this Ref, and still the node lives until step.
    make<Mortal>(deaths);
    Node* window = scene().add(make<Mortal>(deaths));
    Ref<Node> held = window->add(make<Node>());
    window->remove();
    EXPECT_EQ(deaths, 0);
    step();
    EXPECT_EQ(deaths, 2);
    // The child is still held and outlives its window, so its pointer to the parent must have been
    // cleared.
    EXPECT_EQ(held->parent(), nullptr);
}

TEST_F(NodeTreeTest, AFailedSetUpAnswersNull) {
    struct Picky : Node {
        // What init answers decides whether make hands out the node or null.
        bool init(int value) { return value > 0; }
    };
    EXPECT_TRUE(make<Picky>(1));
    EXPECT_FALSE(make<Picky>(0));
}

}  // namespace
