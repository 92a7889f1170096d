/*
 * Looks an item up in a table and, if it has a row, makes the second sprite that goes with it,
 * while the body loses its children and, unless the row says otherwise, its running actions.
 * Pictures come from the row's pattern or, for the footbridges, from a fence item. The new sprite
 * copies the body's scale and usually its position, so the body must be placed first. It is
 * returned without a parent, and adding it to a node is up to the caller.
 */
#include "map/FrontPart.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "missions/ItemTexts.h"
#include "sprites/night/Night.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"

using namespace engine;
using namespace items;

namespace {

constexpr int frontTag = -1, lightTag = -2;

// The facing in which the front picture is mirrored.
enum class Mirror { never, turned, unturned };

struct FrontRow {
    Item item;
    std::string_view frame;  // "%s" is the facing, "%d" the step of the loop
    Mirror mirror = Mirror::never;
    // With 1 the picture stands still and the delay is not used.
    int steps = 1;
    double delay = 0;
    bool bodyKeepsMoving = false;
    std::string_view bodyFrame = {};  // a loop of the same kind for the body
    bool nightLight = false;
    // A bridge's near railing is the picture of a fence, moved from the far side of the tile.
    Item fence = {};
    // Measured from the tile's corner to the middle of the railing's foot, for the unturned
    // facing.
    Vec2 fenceShift = {};
};

// clang-format off
constexpr FrontRow frontRows[] = {
    {timeBellTower, "mat_time_bell_front.png", Mirror::turned},
    {longHangingBridge, "mat_kappa_bridge_front.png", Mirror::unturned},
    {.item = woodenFootbridge, .fence = woodenBridgeRail, .fenceShift = {21, -78}},
    {.item = redFootbridge, .fence = redBridgeRail, .fenceShift = {20, -90}},
    {brickArchBridge, "mat_ brick_bridge_front.png", Mirror::turned},
    {.item = mirrorBallStand, .frame = "mat_mirror_ball_light_0%d.png", .mirror = Mirror::turned, .steps = 4,
     .delay = 0.5, .nightLight = true},
    {.item = illuminationTunnel, .frame = "mat_illumination_tunnel_front_0%d.png", .mirror = Mirror::turned,
     .steps = 2, .delay = 0.3, .bodyKeepsMoving = true},
    {wisteriaArch, "mat_fujiwood_arch_front.png", Mirror::turned},
    {.item = swanPedalBoat, .frame = "mat_swanboat_front_%s_0%d.png", .steps = 2, .delay = 0.3,
     .bodyFrame = "mat_swanboat_back_%s_0%d.png"},
};
// clang-format on

std::string fenceFrame(Item fence) {
    // Special numbers lie above the locked ones, so they are tested first; each lookup counts from
    // zero within its own range.
    if (fence.number >= firstSpecialNumber) return getSpItemName(fence.type, fence.number - firstSpecialNumber, 1);
    return getLockedMaterialData(fence.type, fence.number - firstLockedNumber, LockedField::frame);
}

// Shows the first frame; answers the loop that it starts, if any.
Action showFrames(Sprite& sprite, std::string_view pattern, const FrontRow& row, bool turned) {
    // A turned boat gets "l" and its first step 1, which makes "mat_swanboat_front_l_01.png".
    const bool faces = pattern.find("%s") != pattern.npos;
    std::vector<std::string> names;
    for (int step = 1; step <= row.steps; ++step)
        names.push_back(faces ? fillIn(pattern, turned ? "l" : "r", step) : fillIn(pattern, step));
    sprite.setFrame(names.front());
    if (row.steps == 1) return {};
    const Action loop = forever(frames(names, row.delay));
    sprite.run(loop);
    return loop;
}

void darken(Sprite& sprite, const Build& build, const Action& loop) {
    nightBuild(&sprite, build.getType(), build.getNum(), build.getTurn(), loop);
}

}  // namespace

FrontPart splitFrontPart(Sprite& body, const Build& build, const TileLayout& layout) {
    const FrontRow* row = std::ranges::find(frontRows, build.getItem(), &FrontRow::item);
    // By day an item with a night light leaves here too, before its body is touched.
    if (row == std::end(frontRows) || (row->nightLight && !GameManager::get().nightMode)) return {};
    const bool turned = build.getTurn(), isFence = row->frame.empty();

    body.clear();
    // Has to come before showFrames, or it would stop the body's new loop as well.
    if (!row->bodyKeepsMoving) body.stopAll();
    darken(body, build, row->bodyFrame.empty() ? Action{} : showFrames(body, row->bodyFrame, *row, turned));

    const Ref<Sprite> part = make<Sprite>();
    const Action loop = showFrames(*part, isFence ? fenceFrame(row->fence) : std::string(row->frame), *row, turned);
    part->tag = row->nightLight ? lightTag : frontTag;
    part->anchor = {0.5f, 0};
    part->scale = body.scale;
    // A row marked unturned is mirrored when the build is not turned, one marked turned when it
    // is, and never matches neither.
    part->mirrored = row->mirror == (turned ? Mirror::turned : Mirror::unturned);
    part->position = body.position;
    if (isFence) {
        const Vec2 shift = row->fenceShift;
        // Turning reflects the shift within the drawn width: with a shift of 20 and a railing 100
        // wide, x goes from 20 to 80.
        const float x = turned ? part->size().w * part->scale.x - shift.x : shift.x;
        part->position = layout.corner(build.getLocation()) + Vec2{x, shift.y};
    }
    if (!row->nightLight) darken(*part, build, loop);
    return {part, row->nightLight};
}
