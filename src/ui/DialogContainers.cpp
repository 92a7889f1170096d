/*
 * Keeps one node for each family of dialogs, pops it open over a backdrop and shuts it with the
 * side effects that belong to its tag. addTo must run first, since it creates the nodes that the
 * other methods use. A tag is turned into a node through the closings table or, failing that,
 * through the nodes given to setNode. The node is emptied and hidden only when its shutting
 * animation is over, so a dialog stays in place while it shrinks.
 */
#include "ui/DialogContainers.h"

#include "engine/action/Actions.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "ui/Dialogs.h"

using namespace engine;

namespace {

constexpr int menuZ = 10, pageZ = 15, rewardZ = 16;

// The order of the enum decides the layer: containers from townUp on lie at 15, earlier ones at
// 10. The reward comes before townUp but must lie above both, so it is picked out first.
int zOf(Container container) {
    if (container == Container::reward) return rewardZ;
    return container >= Container::townUp ? pageZ : menuZ;
}

void playReceived() { AudioManager::get().playSfx("RECEIVED_SEF"); }
void playAreaMusic() { GameManager::get().setBGM(); }
void releaseShops() { GameManager::get().removePlistWithType(BuildType::shop); }

void releaseRecipes() {
    releaseShops();
    for (int type = BuildType::ground; type <= BuildType::object; ++type) GameManager::get().removeCombinePlist(type);
}

// What happens besides the animation when a tag is closed. Either function may be null.
struct Closing {
    DialogTag tag;
    Container container;
    void (*atOnce)() = nullptr;
    // Runs after the dialog has been cleared, so what its nodes were showing is not released under
    // them.
    void (*whenShut)() = nullptr;
};

// clang-format off
constexpr Closing closings[] = {
    {DialogTag::lvup,         Container::lvup,         nullptr,       releaseShops},
    {DialogTag::area,         Container::area},
    {DialogTag::achievements, Container::achievements, nullptr,       releaseShops},
    {DialogTag::login,        Container::login},
    {DialogTag::setting,      Container::setting},
    {DialogTag::status,       Container::status},
    {DialogTag::offline,      Container::offline},
    {DialogTag::clear,        Container::clear},
    {DialogTag::eventInfo,    Container::eventInfo},
    {DialogTag::combine,      Container::combine,      nullptr,       releaseRecipes},
    {DialogTag::loginReward,  Container::reward,       playReceived},
    {DialogTag::luckyDraw,    Container::luckyDraw,    playAreaMusic},
    {DialogTag::areaBonus,    Container::areaBonus},
    {DialogTag::ghostBook,    Container::ghostBook},
    {DialogTag::reward,       Container::reward},
};
// clang-format on

const Closing* closingOf(DialogTag tag) {
    // Tags are unique here, but containers are not: loginReward and reward share one node, and
    // only the first plays the received sound.
    const auto found = std::ranges::find(closings, tag, &Closing::tag);
    return found == std::end(closings) ? nullptr : found;
}

void shut(Node& node, const Closing* closing) {
    // The callback outlives this call. It can keep the pointer because the rows of closings are
    // static.
    popShut(node, change([closing](Node& dialog) {
                dialog.clear();
                dialog.visible = false;
                if (closing && closing->whenShut) closing->whenShut();
            }));
    if (closing && closing->atOnce) closing->atOnce();
}

}  // namespace

// Only the gacha container starts visible, which is why coverTown has to leave it out.
void DialogContainers::addTo(Node& hud, Node& header) {
    for (int i = 0; i < int(Container::count); ++i) {
        const auto container = Container(i);
        Node& parent = container == Container::lvup ? header : hud;
        nodes_[i] = parent.add(make<Node>(), zOf(container));
        nodes_[i]->visible = container == Container::gacha;
    }
}

bool DialogContainers::coverTown() const {
    return std::ranges::any_of(nodes_, [this](const Node* node) {
        return node->visible && node != &(*this)[Container::gacha] && node != &(*this)[Container::fortune];
    });
}

Node& DialogContainers::open(Container container, std::function<void()> onBackdrop) {
    Node& node = (*this)[container];
    node.stopAll();  // a dialog that is still closing gives way
    node.clear();
    node.visible = true;
    node.position = Game::SCREEN_CENTER;
    popOpen(node);
    SmartButton* backdrop = node.add(makeBackdrop());
    // Without a callback the backdrop gets no click action here, so a tap on it does not close the
    // dialog.
    if (onBackdrop) backdrop->onClick = [onBackdrop](Button&) { onBackdrop(); };
    return node;
}

// A busy node returns before the sound. A tag without a node, or with a hidden one, still gets the
// sound.
void DialogContainers::close(DialogTag tag) {
    Node* node = nodeOf(tag);
    if (node && node->busy()) return;
    if (node && node->visible) shut(*node, closingOf(tag));
    AudioManager::get().playSfx("CLOSE_SEF");
}

// The table wins over setNode. orderDetail, for example, has no row, so its node comes from
// ownNodes_, or is null if none was ever set.
Node* DialogContainers::nodeOf(DialogTag tag) const {
    if (const Closing* closing = closingOf(tag)) return &(*this)[closing->container];
    const auto own = ownNodes_.find(tag);
    return own == ownNodes_.end() ? nullptr : own->second.get();
}
