/*
 * Keeps one node for each kind of dialog and seats dialogs in them. addTo must come first, since
 * the other methods follow the pointers it fills. seat removes the old dialog, resets the node and
 * adds the new one, whose init follows in put.
 */
#include "kit/DialogContainers.h"

#include "services/Game.h"

using namespace engine;

namespace {

constexpr int menuZ = 10, pageZ = 15, rewardZ = 18;

int zOf(Container container) {
    if (container == Container::reward) return rewardZ;
    // The order of the enum matters: from townUp on, containers lie at 15, earlier ones at 10, so
    // a new entry's place picks its layer.
    return container >= Container::townUp ? pageZ : menuZ;
}

Vec2 originOf(Container container) {
    return container == Container::lvup ? Vec2{Game::SCREEN_CENTER.x, 0} : Game::SCREEN_CENTER;
}

}  // namespace

void DialogContainers::addTo(Node& hud, Node& header) {
    for (int i = 0; i < int(Container::count); ++i) {
        const auto container = Container(i);
        Node& parent = container == Container::lvup ? header : hud;
        nodes_[i] = parent.add(make<Node>(), originOf(container), zOf(container));
        nodes_[i]->visible = false;
    }
}

bool DialogContainers::coverTown() const {
    return std::ranges::any_of(nodes_, [this](const Node* node) {
        return node->visible && node != &(*this)[Container::gacha] && node != &(*this)[Container::fortune];
    });
}

void DialogContainers::seat(Container container, const Ref<Dialog>& dialog, bool pop) {
    Node& node = (*this)[container];
    // Left running, the old closing motion would end in closeAtOnce and clear the container under
    // the new dialog.
    node.stop(popTag);  // a dialog that is still closing gives way
    if (Dialog* old = dialogIn(container)) old->remove();

    node.visible = true;
    node.position = originOf(container);
    // A shrinking stopped halfway leaves a smaller scale behind.
    node.setScale(1);
    if (pop) popOpen(node);
    dialog->container_ = int(container);
    node.add(dialog);
}

Dialog* DialogContainers::dialogIn(Container container) const {
    for (const Ref<Node>& child : (*this)[container].children()) {
        auto* dialog = dynamic_cast<Dialog*>(child.get());
        // Dialogs opened by openOver have no container number and are passed over.
        if (dialog && dialog->container_ != none) return dialog;
    }
    return nullptr;
}
