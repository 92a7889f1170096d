/*
 * Builds one area's view, layer by layer, and sets its zoom limits. The members are made in the
 * order of their declaration, which matters: the background's size feeds the layout, and the
 * layout feeds all that stands on it.
 */
#include "map/AreaMap.h"

#include "engine/sprite/MapLayers.h"
#include "services/Game.h"

using namespace engine;

namespace {

constexpr int overlayZ = 10;

// The smallest zoom at which the map still fills the screen.
float minZoomOf(Size map) {
    const Size screen = Game::SCREEN_SIZE;
    return std::max(screen.w / map.w, screen.h / map.h);
}

}  // namespace

AreaMap::AreaMap(Node& parent, int area)
    : view(parent.add(SmartScrollView::create(Game::SCREEN_SIZE))),
      mapNode(view->add(make<Node>())),
      overlayNode(view->add(make<OverlayLayer>(), overlayZ)),
      groundNode(mapNode->add(make<GroundLayer>())),
      background(*groundNode, area),
      size(background.size()),
      layout(area, size),
      ground(*groundNode, layout),
      buildings(*mapNode, layout, ground),
      crowd(*mapNode, layout, buildings),
      cursor(*overlayNode, layout, size) {
    view->setContentSize(size);
    view->allowOverscroll = false;
    view->minZoom = minZoomOf(size);
    // A map smaller than the screen gets equal limits, so its zoom is fixed.
    view->maxZoom = std::max(view->minZoom, 1.f);
    view->setZoom(view->minZoom);
    view->setCenter(-1);
}

// With a smallest zoom of 0.5, a zoom of 0.75 gives 1.5. The test also avoids dividing by zero at
// 1.
float AreaMap::markScale() const { return view->minZoom >= 1 ? 1 : 2 - (view->zoom() - 1) / (view->minZoom - 1); }
