// Which people perform, watch and play at which items.
#include "foundation/Chance.h"
#include "map/TileLayout.h"
#include "map/crowd/venues/Venue.h"
#include "people/roles/Roles.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Season.h"
#include "town/TakenPlaces.h"

using namespace engine;
using namespace items;
using namespace roles;

namespace {

constexpr int fatherSlot = 0, motherSlot = 1, sweetsTileSlot = 5, heartTileSlot = 6;  // of the rare people

// The depth comes from the exit tile, not from the venue, so a walker on its way out is sorted
// with the ground it steps on to.
Exit exitTo(const Venue& v, int tile, int direction) {
    return {v.streets.standingPoint(tile), tile, direction, v.streets.z(tile) + 2};
}

// Takes the places of those rare people, if all are free.
bool takeSlots(std::initializer_list<int> slots) {
    // Every slot is tested before one is taken. If the father is free but the mother is not,
    // neither is counted, and no half couple blocks the next try.
    if (std::ranges::any_of(slots, [&](int slot) { return isOverLimit(slot); })) return false;
    for (const int slot : slots) addPeopleLimit(slot);
    return true;
}

// Only the topmost item of a stack is considered, since people standing on a covered ground would
// be hidden by what lies above.
void snowyGround(const Venue& v) {
    if (v.isTopmost() && happens(5)) setSnowPeople(v.onMap(v.z + 6), v.centre);
}

void valentineGround(const Venue& v) {
    // The rule table sends milkChocolateTile to macaronTile here. Those from whiteChocolateTile on
    // show the heart scene and the rest the sweets scene, and the two use separate slots.
    const bool hearts = whiteChocolateTile.to(macaronTile).contains(v.build.getItem());
    // takeSlots must stay last. It counts the slot as soon as it succeeds, so before the other
    // tests it would use up the slot without a scene appearing.
    if (!v.isTopmost() || !happens(15) || !takeSlots({hearts ? heartTileSlot : sweetsTileSlot})) return;
    setValentineAction(v.onMap(v.z + 6), v.offset({0, tileSize.h / 4}),
                       hearts ? Valentine::onHearts : Valentine::onSweets);
}

void loveSeat(const Venue& v) {
    if (happens(15) && takeSlots({fatherSlot, motherSlot}))
        setValentineAction(v.onTop(v.z + 6), v.offset({24, 26}), Valentine::couple);
}

// Unlike the love seat this takes no slot, so people on one bench do not keep those on another
// away.
void giftBench(const Venue& v) {
    if (happens(15)) setValentineAction(v.onTop(v.z + 6), v.offset({0, 30}), Valentine::atBench);
}

void pavilion(const Venue& v) {
    if (!happens(50)) return;
    const auto standAt = [&](float x) {
        People& guest = v.onItem();
        // Only the middle of the sprite is divided by the guest's scale; x and the height go in as
        // they are. With a middle of 100 and a scale of 0.5 the guest at x = -50 gets 150.
        guest.setStandPeople({v.sprite().middle().x / guest.scale.x + x, 190}, false, -1);
    };
    // Either a single guest stands in the middle, or two stand 100 apart.
    if (happens(40)) return standAt(0);
    standAt(-50);
    standAt(50);
}

// Listeners on one tile, with their backs to the viewer: up to four side by side, and the others in a second line.
void audience(const Venue& v, int tile, bool facesRight, int count, bool darkened) {
    // With count 6, the guests 0 to 3 form the first line with shares 0, 0.25, 0.5 and 0.75, and 4
    // and 5 the second with 0.5 and 1. The share moves a guest along half the tile's width and
    // height, so fewer people stand further apart. More than 8 would not make a third line but
    // crowd the second.
    constexpr int perLine = 4;
    if (!v.streets.isFree(tile)) return;
    for (int i = count - 1; i >= 0; --i) {  // the farthest first
        const bool second = i >= perLine;
        const float inLine = float(second ? count - perLine : std::min(count, perLine));
        const float share = float(second ? i - perLine + 1 : i) / inLine;
        const Vec2 start = second ? Vec2{tileSize.w / 6, 0} : Vec2{tileSize.w / 4, tileSize.h / 4};
        Vec2 place = start + Vec2{-tileSize.w / 2, tileSize.h / 2} * share;
        // Mirroring turns the line to the other side. The first line also moves on by one gap,
        // which is half the tile's height divided by the people in it.
        if (!facesRight) place = {-place.x, place.y + (second ? 0 : tileSize.h / 2 / inLine)};
        v.onMap(v.streets.z(tile) + (second ? 2 : 0))
            .setStandPeople(v.streets.centre(tile) + place, darkened, facesRight ? 0 : 1);
    }
}

void smallStage(const Venue& v) {
    // The two items are drawn facing opposite ways: a turned djBooth and an unturned
    // carolChoirStage both have listeners that face right. The audience is 2 to 4 people, so it
    // stays in one line.
    const bool facesRight = v.turned == (v.build.getItem() == djBooth);
    const int tile = v.streets.step(v.tile, facesRight ? Direction::previousColumn : Direction::previousRow);
    audience(v, tile, facesRight, dice(3) + 2, true);
}

void liveStage(const Venue& v) {
    // Two tiles in front of the stage are filled, each with its own draw of 2 to 8 people, which
    // is the most that two lines hold. If one tile is built on, the other still gets its
    // listeners.
    for (const int cell : {1, 2})
        audience(v, v.streets.step(v.streets.step(v.tile, v.along, cell), v.front), v.turned, dice(7) + 2, false);
}

void danceGround(const Venue& v) {
    // Offsets from v.tile, as columns and rows. They go round a block of two by two cells and
    // leave out the corner {2, -1}.
    constexpr std::pair<int, int> ring[] = {{-1, -1}, {0, -1}, {1, -1}, {2, 0},  {2, 1}, {2, 2},
                                            {1, 2},   {0, 2},  {-1, 2}, {-1, 1}, {-1, 0}};
    if (!GameManager::get().nightMode) return;
    for (const auto& [columns, rows] : ring) {
        const int tile =
            v.streets.step(v.streets.step(v.tile, Direction::nextColumn, columns), Direction::nextRow, rows);
        // Each tile is tested for itself, so buildings beside the tower thin out the ring but do
        // not stop the dance.
        if (v.streets.isFree(tile)) v.onMap(v.streets.z(tile) + 2).setDancePeople(v.streets.standingPoint(tile));
    }
}

void snowHill(const Venue& v) {
    if (happens(40)) v.onTop(v.z + 2).setSnowmoun(v.streets.standingPoint(v.tile), !v.turned, v.z + 2);
}

void bellTower(const Venue& v) {
    const int tile = v.streets.step(v.tile, v.front);
    // The visitor leaves by the tile in front, so that tile must be free before anyone is added. A
    // negative getRunAni also keeps the tower empty, as does night mode.
    if (GameManager::get().nightMode || v.build.getRunAni(false) < 0 || !v.streets.isFree(tile)) return;
    setBellTower(v.crowd.addWalker(v.z + 2), v.offset({0, tileSize.h + 15}), exitTo(v, tile, v.front));
}

void shrine(const Venue& v) {
    if (!isInNewYear()) return;
    // entry is one cell along the shrine, before is the tile in front of it, and beside holds the
    // two neighbours of before. People who worship at the side need only their own tile, while the
    // one who walks out needs before to be free.
    const int entry = v.streets.step(v.tile, v.along), before = v.streets.step(entry, v.front);
    std::vector<int> beside = {v.streets.step(before, opposite(v.along)), v.streets.step(before, v.along)};
    std::erase_if(beside, [&](int tile) { return !v.streets.isFree(tile); });
    // The list can be empty once the blocked tiles are gone, and oneOf needs something to draw
    // from.
    if (happens(40) && !beside.empty()) {
        const int tile = oneOf(beside);
        setWorship2(v.onMap(v.streets.z(tile)), v.streets.standingPoint(tile));
    }
    if (happens(80) && v.streets.isFree(before))
        setWorship(v.crowd.addWalker(v.z + 2), v.streets.standingPoint(entry), exitTo(v, before, v.front));
}

// Hemmed in, the athlete stays at the finish.
void athleticCourse(const Venue& v) {
    const int act = v.build.getRunAni(false);
    if (act < 0) return;
    const Vec2 finish = v.streets.standingPoint(v.tile) - Vec2{0, 30};
    // The exit starts as the finish itself. An exit.tile equal to v.tile therefore means that no
    // way out has been found yet.
    Exit exit{finish, v.tile, Direction::nextColumn, v.z + 2};
    using namespace Direction;
    for (const int direction : v.turned ? std::array{previousRow, nextColumn, previousColumn}
                                        : std::array{previousColumn, previousRow, nextRow}) {
        const int tile = v.streets.step(v.tile, direction);
        // The first free direction wins and later ones do not replace it. For an unturned course
        // with previousColumn blocked, previousRow is taken even if nextRow is free too.
        if (exit.tile == v.tile && v.streets.isFree(tile)) exit = exitTo(v, tile, direction);
    }
    setAthletic(v.crowd.addWalker(v.z + 2), act, v.turned, finish, exit);
}

void circusStage(const Venue& v) {
    if (!happens(40)) return;
    const Vec2 stage = v.offset({110, 180});
    const int act = dice(circusActs);
    setCircus(v.onTop(v.z + 2), stage, v.turned, act);
    // A duet is two figures at the same stage point, so the partner is added with the same
    // position and turn.
    if (act == circusDuet) setCircus(v.onTop(v.z + 2), stage, v.turned, circusDuetPartner);
}

// Before the circusTheater it is always full, and all look that way.
void spectatorBench(const Venue& v) {
    constexpr Vec2 facingViewer[] = {{-30, 120}, {50, 70}}, facingAway[] = {{-60, 120}, {40, 80}};
    // The tile looked at is the next one in column or row, depending on the turn, which is where
    // the bench's sitters look when seen from behind.
    const bool atCircus =
        v.isOn(v.streets.step(v.tile, v.turned ? Direction::nextColumn : Direction::nextRow), circusTheater);
    for (const int seat : {0, 1}) {
        // Elsewhere the two seats are drawn separately, so a bench can hold nobody, one person or
        // two, and they may face different ways.
        if (!atCircus && !happens(40)) continue;
        const bool away = atCircus || happens(50);
        v.onTop(v.z + 2).setSitPeople(v.offset((away ? facingAway : facingViewer)[seat]), v.turned, away);
    }
}

void fishingRock(const Venue& v) {
    if (!happens(40)) return;
    // This is null if nothing is built there, so it is tested before isRiver. Only with a river
    // behind the rock can the second argument become true.
    const Build* behind =
        v.streets.itemOn(v.streets.step(v.tile, v.turned ? Direction::nextColumn : Direction::nextRow));
    setFishing(v.onItem(20), behind && behind->isRiver() && happens(50));
}

void rink(const Venue& v) {
    for (const int skater : {0, 1, 2}) {
        // Numbers 0 to 2 are used on a turned rink and 3 to 5 on an unturned one. Each skater has
        // a separate draw, so the rink may also stay empty.
        if (happens(40)) setSkatingPeopole(v.onItem(), skater + (v.turned ? 0 : 3));
    }
}

void ferrisWheel(const Venue& v) {
    for (const int seat : {0, 1, 2}) {
        if (happens(40)) setFerris(v.onItem(), seat);
    }
}

void skiResort(const Venue& v) {
    // Nothing is drawn by chance here: the skier and the three chairs come with every resort.
    setSki(v.onItem(20));
    for (const int seat : {0, 1, 2}) setSkiChair(v.onItem(10), seat);
}

void swanBoat(const Venue& v) {
    if (!happens(50)) return;
    // The passenger at {30, 140} is the optional one, so a boat in use has somebody at {100, 110}
    // in any case.
    if (happens(60)) v.onTop(v.z + 1).setBoatPeople(v.offset({30, 140}), v.turned);
    v.onTop(v.z + 1).setBoatPeople(v.offset({100, 110}), v.turned);
}

// Pairs items with the function that fills them. The items:: prefix is needed where a function
// above has the same name, because the plain name would mean the function.
const VenueRule rules[] = {
    {{items::snowyGround, freshSnowGround}, snowyGround},
    {{milkChocolateTile.to(macaronTile)}, valentineGround},
    {{sweetheartLoveSeat}, loveSeat},
    {{ribbonGiftBench}, giftBench},
    {{chineseRestPavilion}, pavilion},
    {{djBooth, carolChoirStage}, smallStage},
    {{liveMusicStage}, liveStage},
    {{festivalDanceTower}, danceGround},
    {{snowSlideHill}, snowHill},
    {{templeBellTower}, bellTower},
    {{newYearShrine}, shrine},
    {{obstacleCourse}, athleticCourse},
    {{circusTheater}, circusStage},
    {{items::spectatorBench}, spectatorBench},
    {{items::fishingRock}, fishingRock},
    {{iceSkatingRink}, rink},
    {{items::ferrisWheel}, ferrisWheel},
    {{items::skiResort}, skiResort},
    {{swanPedalBoat}, swanBoat},
};

}  // namespace

std::span<const VenueRule> visitorRules() { return rules; }
