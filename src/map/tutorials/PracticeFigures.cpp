/*
 * Puts three figures on free tiles for the player to tap away, and leads a finger to those that
 * are left. Each figure is a button whose handler takes it out of the map and out of the list, and
 * the last one reports the cue that ends the page. The list keeps the order in which they were
 * added; firstPlace reads its front and the moving finger its back, so both need at least one
 * figure. The handlers point back to this object, which must outlive the buttons.
 */
#include "map/tutorials/PracticeFigures.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "foundation/Chance.h"
#include "kit/Dialogs.h"
#include "kit/Guide.h"
#include "kit/Tutorial.h"
#include "map/AreaMap.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "town/Tiles.h"
#include "town/tables/SoundTables.h"

using namespace engine;

namespace {

constexpr int figureCount = 3;

void cry() { AudioManager::get().playSfx(BAD_GIMMICK_SEF[practiceKind]); }

// Where there are enough: those that neither the header, the father nor a building covers.
std::vector<int> tilesToStandOn(const AreaMap& map) {
    const Size screen = Game::SCREEN_SIZE;
    // Leaves margins of 150 at both sides, 250 below and 150 above: on a screen 1000 high, places
    // from 250 to 850 are clear.
    const Rect clear{150, 250, screen.w - 300, screen.h - 400};
    std::vector<int> tiles = map.crowd.streets.freeTiles();
    const auto isCovered = [&](int tile) {
        const Vec2 place = map.tileToPos(tile);
        // One tile height further down the screen, at the present zoom, lies the tile whose
        // building would rise in front of the figure. A negative result is no tile and covers
        // nothing.
        const int inFront = map.posToTile(place - Vec2{0, tileSize.h * map.view->zoom()});
        return !clear.contains(place) || (inFront >= 0 && isBuiltTile(inFront));
    };
    // Counted before anything is removed, for the filter applies as a whole or not at all. Of 10
    // free tiles with 7 covered, the 3 clear ones are kept; with 8 covered only 2 would be left,
    // so all 10 stay.
    if (std::ssize(tiles) - std::ranges::count_if(tiles, isCovered) >= figureCount) std::erase_if(tiles, isCovered);
    return tiles;
}

Vec2 placeOf(const Node& figure) { return figure.toWorld(figure.middle()); }

}  // namespace

void PracticeFigures::addTo(AreaMap& map) {
    std::vector<int> tiles = tilesToStandOn(map);
    const std::string picture = fillIn("hindrance_gimmick_%02d.png", practiceKind + 1);
    cry();
    for (int i = 0; i < figureCount; ++i) {
        const int tile = oneOf(tiles);
        // A used tile leaves the list unless it is the last one, so oneOf always has something to
        // pick from. With two free tiles, the second and third figure share one.
        if (tiles.size() > 1) std::erase(tiles, tile);
        SmartButton* figure = map.mapNode->add(makeButton(picture, nullptr), map.layout.centre(tile),
                                               map.buildings.depths().getZOrder(tile) + hindranceLead);
        // The tile is copied into the handler, since the figure itself does not know where it
        // stands.
        figure->onClick = [this, tile](Button& sender) { tutorPeopleBtnCallback(sender, tile); };
        figure->run(forever(sequence(tintTo(0.3, hindranceGlow), tintTo(0.3, {}))));
        figures_.push_back(figure);
    }
}

Vec2 PracticeFigures::firstPlace() const { return placeOf(*figures_.front()); }

void PracticeFigures::tutorPeopleBtnCallback(Node& figure, int tile) {
    cry();
    // Stored before the report, because the tutorial page that follows the chase asks for it.
    lastTile_ = tile;
    figure.remove();
    // Removing the figure takes away its parent, and that is how its entry is found here. The
    // erase may drop the last reference, so the figure is not touched afterwards.
    std::erase_if(figures_, [](const Ref<Node>& each) { return !each->parent(); });
    if (figures_.empty()) Tutorial::get().report(Cue::troublemakersGone);
}

void PracticeFigures::pointAtNext(Node& overlay) {
    Node* pointer = overlay.add(make<Node>());
    Sprite* finger = addFinger(*pointer, Finger::left, {}, {0, -35});
    // Aimed once now and then in every frame, as the map may move and the target changes when the
    // figure at the back is tapped.
    aim(*pointer, *finger);
    pointer->every(0, [=, this](float) { aim(*pointer, *finger); });
}

// At the edge of the screen it shows the way.
void PracticeFigures::aim(Node& pointer, Sprite& finger) const {
    const Size screen = Game::SCREEN_SIZE;
    const Vec2 half = finger.middle(), at = placeOf(*figures_.back()) + Vec2{35, -half.y};
    // The picture is chosen from the place before it is clamped, since afterwards it would always
    // be on the screen. On a screen 640 wide with a finger 80 wide, a target at 700 gets the
    // picture for the right edge and stands at 600. Below the screen takes precedence over the
    // right.
    finger.setFrame(at.y <= 0          ? "finger-object_under.png"
                    : at.x >= screen.w ? "finger-object_r.png"
                                       : "finger-object_l.png");
    pointer.position = {std::clamp(at.x, half.x, screen.w - half.x),
                        std::clamp(at.y, 2 * half.y, screen.h - half.y + 15)};
}
