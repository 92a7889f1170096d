/*
 * Builds a town in constant motion from pictures it paints itself. init writes and loads the
 * sheets first, because the sprites look up their pictures by name; then it fills the map and adds
 * the sparks beside it. setZoom scales the map alone, so the sparks keep their size. addShaded
 * remembers its sprites in shaded_, from which nightFalls gives each a dark overlay. Those
 * pointers do not own their sprites, so a shaded sprite must stay in the tree. setZoom and
 * nightFalls need init to have run.
 */
#include "SampleTown.h"

#include "Samples.h"
#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "engine/core/Random.h"
#include "engine/draw/Shade.h"
#include "engine/picture/SheetWriter.h"
#include "engine/scene/Stage.h"
#include "engine/sprite/MapLayers.h"
#include "engine/sprite/Pictures.h"
#include "engine/sprite/Shapes.h"
#include "engine/widget/MapView.h"

using namespace engine;

namespace {

constexpr int columns = 25, rows = 28, tileCount = columns * rows;
constexpr int sheetCount = 60, buildingsPerSheet = 8, figureCount = 100, sparkCount = 252;
constexpr float backgroundScale = 4.4f;
constexpr PixelSize backgroundPiece{768, 512};
constexpr int tileZ = 1;

std::string buildingName(int number) { return fillIn("building_%d", number); }
std::string figureName(int sheet, int pose) { return fillIn("figure_%d_%d", sheet % sheetCount, pose); }
std::string backgroundName(int piece) { return fillIn("background_%d.jpg", piece); }

void makeSheet(const std::string& folder, int sheet) {
    SheetWriter writer;
    for (int i = 0; i < buildingsPerSheet; ++i) {
        // Neighbouring numbers lie on different sheets: sheet 5 holds the buildings 5, 65, 125 and
        // so on up to 425.
        const int number = i * sheetCount + sheet;
        // Heights vary from 240 to 459: building 24 is 570 wide and 240 + 888 % 220 = 248 high.
        const PixelSize size{number % 12 == 0 ? 570 : 380, 240 + number * 37 % 220};
        writer.add(buildingName(number), paintShape(number % 3 ? Shape::house : Shape::ball, size, number), {});
    }
    for (int pose = 0; pose < 2; ++pose)
        writer.add(figureName(sheet, pose), paintShape(Shape::ball, {100 + 10 * pose, 150}, sheet), {});
    writer.add(fillIn("limb_%d", sheet), paintShape(Shape::ball, {40, 50}, sheet + 1), {});
    writer.add(fillIn("tile_%d", sheet), paintShape(Shape::diamond, {380, 180}, sheet), {});
    writer.add(fillIn("spark_%d", sheet), paintShape(Shape::diamond, {24, 24}, sheet), {});
    const std::string path = fillIn("%ssheet_%d.plist", folder, sheet);
    writer.write(path);
    // The sheet can be loaded only once it is written.
    Pictures::get().loadSheet(path);
}

Vec2 placeOfTile(int tile) {
    const int column = tile % columns, row = tile / columns;
    // Steps of half a tile, 190 by 90, join the diamonds without gaps. Tile 27 is column 2, row 1,
    // and lies at (380, -1980).
    return {190 * (column - row + 1), 90 * (column + row - columns)};
}

// Earlier tiles come in front: tile 0 gets 702 and tile 699 gets 3, still above tileZ.
int zOfTile(int tile) { return tileZ + 1 + tileCount - tile; }

// The two ways cancel out, so a node does not drift however long it runs.
Action thereAndBack(double seconds, Vec2 way) { return forever(sequence(moveBy(seconds, way), moveBy(seconds, -way))); }

}  // namespace

bool SampleTown::init(const std::string& assetsFolder) {
    for (int sheet = 0; sheet < sheetCount; ++sheet) makeSheet(assetsFolder, sheet);
    for (int piece = 0; piece < 9; ++piece)
        writeJpeg(assetsFolder + backgroundName(piece), paintShape(Shape::meadow, backgroundPiece, piece), 85);

    const Size screen = Stage::get().view.size;
    MapView* view = add(make<MapView>(screen));
    view->setOffset(screen.middle());
    map_ = &view->content();
    // The whole map sways, so even tiles and buildings without an action of their own change place
    // in each frame.
    map_->run(thereAndBack(1.3, {55, 35}));
    ground_ = map_->add(make<GroundLayer>());
    addBackground();
    addTilesAndBuildings();
    for (int i = 0; i < figureCount; ++i) addFigure(i);
    // Sparks are children of the town and not of the map, added after the view and so drawn over
    // it.
    for (int i = 0; i < sparkCount; ++i) addSpark(i);
    return true;
}

void SampleTown::nightFalls() {
    const Size map = Size(backgroundPiece.width, backgroundPiece.height) * (3 * backgroundScale);
    // One rectangle darkens the background, whose nine pieces are not in shaded_.
    ground_->add(Shapes::rectangle({-map.middle(), map}, nightTint.color, nightTint.opacity));
    for (Sprite* host : shaded_) {
        // As a child of its host, the overlay follows the host's movement.
        Sprite* overlay = host->add(make<Sprite>(host->picture()), host->middle());
        overlay->color = nightTint.color;
        overlay->opacity = nightTint.opacity;
        // A figure changes its frame, and so must its overlay.
        if (host->busy()) overlay->run(forever(change([=](Node&) { overlay->setPicture(host->picture()); })));
    }
}

void SampleTown::addBackground() {
    for (int piece = 0; piece < 9; ++piece) {
        // Centres the nine pieces on the origin: piece 0 is at (-768, -512), piece 4 at (0, 0),
        // both before scaling.
        const Vec2 place((piece % 3 - 1) * backgroundPiece.width, (piece / 3 - 1) * backgroundPiece.height);
        ground_->add(Sprite::file(backgroundName(piece)), place * backgroundScale)->setScale(backgroundScale);
    }
}

void SampleTown::addTilesAndBuildings() {
    // Six tiles of seven share one picture; of the rest, tile 63 shows tile_3.
    for (int tile = 0; tile < tileCount; ++tile)
        addShaded(*ground_, fillIn("tile_%d", tile % 7 ? 0 : tile % sheetCount), placeOfTile(tile), tileZ);
    for (int number = 0; number < sheetCount * buildingsPerSheet; ++number) {
        // 311 and 700 have no common factor, so the 480 buildings all stand on different tiles:
        // number 3 on tile 233.
        const int tile = number * 311 % tileCount;
        Sprite* building = addShaded(*map_, buildingName(number), placeOfTile(tile) - Vec2(0, 90), zOfTile(tile));
        building->anchor.y = 0;
        building->mirrored = number % 3 == 1;
    }
}

void SampleTown::addFigure(int number) {
    const int tile = Random::get().below(tileCount);
    Node* figure = map_->add(make<Node>(), placeOfTile(tile), zOfTile(tile));
    // Moves the empty parent, and body and limbs go with it; one way takes 2, 3 or 4 seconds.
    figure->run(thereAndBack(2 + number % 3, {190, 90}));
    // Body and limbs run actions, so nightFalls finds them busy and keeps their overlays in step.
    addShaded(*figure, figureName(number, 0), {}, 0)
        ->run(forever(frames({figureName(number, 0), figureName(number, 1)}, 0.3)));
    for (const Vec2 joint : {Vec2(-45, 0), Vec2(45, 0), Vec2(-20, -70), Vec2(20, -70)})
        addShaded(*figure, fillIn("limb_%d", number % sheetCount), joint, 0)->run(thereAndBack(0.3, {0, 8}));
}

void SampleTown::addSpark(int number) {
    const Vec2 start = Stage::get().view.size.middle(),
               way(Random::get().real(-400, 400), Random::get().real(-280, 280));
    Sprite* spark = add(Sprite::frame(fillIn("spark_%d", number % sheetCount)), start);
    const double seconds = 0.6 + 0.1 * (number % 7);
    // The two steps of no duration put the spark back at the start and make it visible. Without
    // them each round would begin where the last ended, already faded out.
    spark->run(forever(sequence(moveTo(0, start), fadeIn(0), together(moveBy(seconds, way), fadeOut(seconds)))));
    // Runs beside the flight as a second action.
    if (number % 4 == 0) spark->run(forever(rotateBy(1, 360)));
}

Sprite* SampleTown::addShaded(Node& parent, const std::string& frame, Vec2 at, int z) {
    return shaded_.emplace_back(parent.add(Sprite::frame(frame), at, z));
}
